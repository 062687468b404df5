#include <SDL.h>
#include <gtest/gtest.h>

#include "bridge/ad_helper.h"
#include "bridge/app_activity.h"
#include "bridge/connectivity.h"
#include "bridge/custom_class.h"
#include "bridge/desktop.h"
#include "bridge/local_notification.h"
#include "tests/test_game.h"

#if __has_include(<jni.h>)
#include "bridge/java_machine.h"
#endif

namespace {

class Bridge : public testing::Test {
protected:
    ~Bridge() override { useJava(std::make_unique<Desktop>(true)); }
};

TEST_F(Bridge, ADesktopRewardsEachVideoOnceAfterAMoment) {
    TestGame game;
    for (int video = 0; video < 2; ++video) {
        ASSERT_TRUE(CustomClass::ISVIDEOLOADED());
        CustomClass::ShowAdmobRewarded();
        EXPECT_FALSE(AdHelper::GetReward());
        EXPECT_FALSE(CustomClass::ISVIDEOLOADED());
        game.play(2);
        EXPECT_TRUE(AdHelper::GetReward());
        EXPECT_FALSE(AdHelper::GetReward());
    }
}

TEST_F(Bridge, ADesktopCanBeOffline) {
    TestGame game;
    useJava(std::make_unique<Desktop>(false));
    EXPECT_FALSE(isConnectedToInternet());
    EXPECT_FALSE(isConnectionTypeFast());
    EXPECT_FALSE(CustomClass::ISVIDEOLOADED());
    CustomClass::ShowAdmobRewarded();
    game.play(2);
    EXPECT_FALSE(AdHelper::GetReward());
}

#if __has_include(<jni.h>)

// Each of the classes in tests/java writes down how it was called.
class RealJava : public Bridge {
protected:
    RealJava() { useJava(std::make_unique<JavaMachine>(machine())); }

    static JavaVM& machine() {
        static JavaVM& only = []() -> JavaVM& {
            std::string classes = "-Djava.class.path=" + std::string(SDL_GetBasePath()) + "java_side.jar";
            JavaVMOption options[]{{classes.data(), nullptr}};
            JavaVMInitArgs settings{JNI_VERSION_1_6, 1, options, JNI_FALSE};
            JavaVM* made = nullptr;
            void* env;
            if (JNI_CreateJavaVM(&made, &env, &settings) != JNI_OK) throw std::runtime_error("no Java machine");
            return *made;
        }();
        return only;
    }
    static std::string lastCall() {
        JNIEnv* env;
        machine().GetEnv(reinterpret_cast<void**>(&env), JNI_VERSION_1_6);
        jclass calls = env->FindClass("org/vantor/cpp/Calls");
        jmethodID take = env->GetStaticMethodID(calls, "take", "()[B");
        auto text = static_cast<jbyteArray>(env->CallStaticObjectMethod(calls, take));
        std::string call(env->GetArrayLength(text), ' ');
        env->GetByteArrayRegion(text, 0, static_cast<jsize>(call.size()), reinterpret_cast<jbyte*>(call.data()));
        return call;
    }
};

TEST_F(RealJava, HearsEveryCall) {
    struct {
        void (*call)();
        const char* heard;
    } const cases[] = {
        {AdHelper::InitializeAds, "ADActivity.AdsInitialize"},
        {AdHelper::init, "ADActivity.AdsInitialize"},
        {CustomClass::init, "ADActivity.AdsInitialize"},
        {AdHelper::LoadRewardedAd, "ADActivity.LoadRewardedVideoAd"},
        {AdHelper::ShowRewardedAd, "ADActivity.ShowRewardedVideoAd"},
        {AdHelper::ShowMessage, "ADActivity.ShowMessage"},
        {AdHelper::ShareApp, "ADActivity.shareinfonew"},
        {showReview, "AppActivity.showReview"},
        {ShareApp, "AppActivity.ShareApp"},
        {ShareAppNow, "AppActivity.ShareApp"},
        {[] { LocalNotification::show("", 1, 1); }, "NotifyManager.showLocalNotification '' 1 1"},
        {[] { LocalNotification::show("Größe ∞ 🔧", 2, 3); }, "NotifyManager.showLocalNotification 'Größe ∞ 🔧' 2 3"},
        {[] { LocalNotification::cancel(7); }, "NotifyManager.cancelLocalNotification 7"},
        {[] { java().call("org/vantor/cpp/Nobody", "isThere", "()V"); }, ""},
        {[] { java().call("org/vantor/cpp/ADActivity", "AdsInitialize", "(I)V", {1}); }, ""},
    };
    for (auto& test : cases) {
        test.call();
        EXPECT_EQ(lastCall(), test.heard);
    }
}

TEST_F(RealJava, AnswersEveryQuestion) {
    struct {
        bool (*ask)();
        const char* method;
    } const cases[] = {
        {AdHelper::IsRewardedLoaded, "ADActivity.IsRewardedLoaded"},
        {CustomClass::ISVIDEOLOADED, "ADActivity.IsRewardedLoaded"},
        {AdHelper::GetReward, "ADActivity.ISREWARDGRANT"},
        {isConnectedToInternet, "Connectivity.isConnectedToInternet"},
        {isConnectionTypeFast, "Connectivity.isConnectionTypeFast"},
        {ISRATEUS, "AppActivity.israte"},
        {CheckUpdateAvail, "AppActivity.CheckUpdate"},
    };
    for (auto& test : cases) {
        SCOPED_TRACE(test.method);
        EXPECT_TRUE(test.ask());            // the classes answer yes and no in turn
        EXPECT_FALSE(test.ask());
        EXPECT_EQ(lastCall(), test.method);
    }
}

TEST_F(RealJava, FaultsOnTheOtherSideStopNobody) {
    EXPECT_EQ(java().call("org/vantor/cpp/Calls", "fail", "()I"), 0);
    EXPECT_TRUE(isConnectedToInternet());
    EXPECT_FALSE(isConnectedToInternet());
}

#else

TEST_F(Bridge, RealJava) { GTEST_SKIP() << "There is no Java here: its side was left out."; }

#endif

}  // namespace
