package org.vantor.cpp;

class Connectivity {
    static boolean isConnectedToInternet() {
        return Calls.ask("Connectivity.isConnectedToInternet");
    }

    static boolean isConnectionTypeFast() {
        return Calls.ask("Connectivity.isConnectionTypeFast");
    }
}
