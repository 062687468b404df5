// Rewarded videos, as the app's Java side offers them.
#pragma once

constexpr const char* ClassName = "org/vantor/cpp/ADActivity";

class AdHelper {
public:
    static void InitializeAds();
    static void init();
    static void LoadRewardedAd();
    static bool IsRewardedLoaded();
    static void ShowRewardedAd();
    static bool GetReward();            // true once for each video that was watched to its end
    static void ShowMessage();
    static void ShareApp();
};
