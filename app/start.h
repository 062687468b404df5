// The game's way in from the platform.
#pragma once

// Once, when the program has started: the saved game, the screen's shape, the music and the title screen.
void StartGame(int screenWidth, int screenHeight);
void GoToBackground();
void ComeToForeground();

// The background music from its beginning, when it is switched on.
void PlaySoundBG();
