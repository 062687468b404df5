package org.vantor.cpp;

class AppActivity {
    static void showReview() {
        Calls.note("AppActivity.showReview");
    }

    static void ShareApp() {
        Calls.note("AppActivity.ShareApp");
    }

    static boolean israte() {
        return Calls.ask("AppActivity.israte");
    }

    static boolean CheckUpdate() {
        return Calls.ask("AppActivity.CheckUpdate");
    }
}
