// The game's way in from the platform.
#pragma once

// Once, when the program has started and the store is open: the saved game, the screen's shape, the music.
void prepareGame(int screenWidth, int screenHeight);
// All that, and the title screen.
void startGame(int screenWidth, int screenHeight);
void goToBackground();
void comeToForeground();
