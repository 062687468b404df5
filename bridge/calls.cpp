// Every call that the game makes to the Java side.
#include "bridge/ad_helper.h"
#include "bridge/app_activity.h"
#include "bridge/connectivity.h"
#include "bridge/custom_class.h"
#include "bridge/java.h"
#include "bridge/local_notification.h"

static constexpr const char* Activity = "org/vantor/cpp/AppActivity";
static constexpr const char* Notify = "org/vantor/cpp/NotifyManager";
static constexpr const char* Network = "org/vantor/cpp/Connectivity";

void AdHelper::InitializeAds() { java().call(ClassName, "AdsInitialize", "()V"); }
void AdHelper::init() { InitializeAds(); }
void AdHelper::LoadRewardedAd() { java().call(ClassName, "LoadRewardedVideoAd", "()V"); }
bool AdHelper::IsRewardedLoaded() { return java().call(ClassName, "IsRewardedLoaded", "()Z"); }
void AdHelper::ShowRewardedAd() { java().call(ClassName, "ShowRewardedVideoAd", "()V"); }
bool AdHelper::GetReward() { return java().call(ClassName, "ISREWARDGRANT", "()Z"); }
void AdHelper::ShowMessage() { java().call(ClassName, "ShowMessage", "()V"); }
void AdHelper::ShareApp() { java().call(ClassName, "shareinfonew", "()V"); }

void CustomClass::init() { AdHelper::InitializeAds(); }
bool CustomClass::ISVIDEOLOADED() { return AdHelper::IsRewardedLoaded(); }
void CustomClass::ShowAdmobRewarded() {
    if (AdHelper::IsRewardedLoaded()) AdHelper::ShowRewardedAd();
}

bool isConnectedToInternet() { return java().call(Network, "isConnectedToInternet", "()Z"); }
bool isConnectionTypeFast() { return java().call(Network, "isConnectionTypeFast", "()Z"); }

void showReview() { java().call(Activity, "showReview", "()V"); }
void ShareApp() { java().call(Activity, "ShareApp", "()V"); }
void ShareAppNow() { ShareApp(); }
bool ISRATEUS() { return java().call(Activity, "israte", "()Z"); }
bool CheckUpdateAvail() { return java().call(Activity, "CheckUpdate", "()Z"); }

void LocalNotification::show(const std::string& text, int first, int second) {
    java().call(Notify, "showLocalNotification", "(Ljava/lang/String;II)V", {text, first, second});
}
void LocalNotification::cancel(int id) { java().call(Notify, "cancelLocalNotification", "(I)V", {id}); }
