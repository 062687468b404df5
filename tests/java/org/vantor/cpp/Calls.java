package org.vantor.cpp;

import java.nio.charset.StandardCharsets;

/** What the game has called, for its tests. */
class Calls {
    private static String latest = "";
    private static boolean answer = false;

    static void note(String call) {
        latest = call;
    }

    /** Yes and no in turn. */
    static boolean ask(String call) {
        latest = call;
        answer = !answer;
        return answer;
    }

    static byte[] take() {
        String call = latest;
        latest = "";
        return call.getBytes(StandardCharsets.UTF_8);
    }

    static int fail() {
        throw new IllegalStateException();
    }
}
