package org.vantor.cpp;

class NotifyManager {
    static void showLocalNotification(String text, int first, int second) {
        Calls.note("NotifyManager.showLocalNotification '" + text + "' " + first + " " + second);
    }

    static void cancelLocalNotification(int id) {
        Calls.note("NotifyManager.cancelLocalNotification " + id);
    }
}
