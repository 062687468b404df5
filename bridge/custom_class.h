// What the screens and the top panel ask about videos.
#pragma once

class CustomClass {
public:
    static void init();
    static bool ISVIDEOLOADED();
    static void ShowAdmobRewarded();    // does nothing while no video is loaded
};
