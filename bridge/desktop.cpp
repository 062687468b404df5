#include "bridge/desktop.h"

#include <cstdio>

#include "engine/stage.h"

static std::unique_ptr<Java>& answering() {
    static std::unique_ptr<Java> current = std::make_unique<Desktop>(true);
    return current;
}

Java& java() { return *answering(); }
void useJava(std::unique_ptr<Java> next) { answering() = std::move(next); }

int Desktop::call(const std::string&, const std::string& method, const std::string&,
                  const std::vector<Argument>& arguments) {
    constexpr double videoLasts = 1;
    if (method == "isConnectedToInternet" || method == "isConnectionTypeFast") return online;
    if (method == "IsRewardedLoaded") return online && !videoEnds;
    if (method == "ShowRewardedVideoAd") {
        std::puts("A rewarded video is shown.");
        videoEnds = stage().moment() + videoLasts;
    } else if (method == "ISREWARDGRANT") {
        if (!videoEnds || stage().moment() < *videoEnds) return 0;
        videoEnds.reset();
        return 1;
    } else if (method == "showReview") {
        std::puts("The store asks for a rating.");
    } else if (method == "ShareApp" || method == "shareinfonew") {
        std::puts("The game is offered for sharing.");
    } else if (method == "showLocalNotification") {
        std::printf("A notification is planned: \"%s\"\n", std::get<std::string>(arguments[0]).c_str());
    }
    return 0;
}
