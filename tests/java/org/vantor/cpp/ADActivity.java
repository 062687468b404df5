package org.vantor.cpp;

class ADActivity {
    static void AdsInitialize() {
        Calls.note("ADActivity.AdsInitialize");
    }

    static void LoadRewardedVideoAd() {
        Calls.note("ADActivity.LoadRewardedVideoAd");
    }

    static boolean IsRewardedLoaded() {
        return Calls.ask("ADActivity.IsRewardedLoaded");
    }

    static void ShowRewardedVideoAd() {
        Calls.note("ADActivity.ShowRewardedVideoAd");
    }

    static boolean ISREWARDGRANT() {
        return Calls.ask("ADActivity.ISREWARDGRANT");
    }

    static void ShowMessage() {
        Calls.note("ADActivity.ShowMessage");
    }

    static void shareinfonew() {
        Calls.note("ADActivity.shareinfonew");
    }
}
