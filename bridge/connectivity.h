#pragma once

bool isConnectedToInternet();
bool isConnectionTypeFast();
