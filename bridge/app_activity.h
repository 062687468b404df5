// What the app itself can do for the game.
#pragma once

void showReview();                      // the store's own question for a rating
void ShareApp();
void ShareAppNow();
bool ISRATEUS();
bool CheckUpdateAvail();
