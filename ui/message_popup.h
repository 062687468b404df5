// Tells the player why something doesn't work just now.
#pragma once

#include "engine/label.h"
#include "ui/popup.h"

struct Message {
    const char *title, *text, *picture;     // the picture tells it to those who can't read
};

constexpr Message NoNetwork{"NO NETWORK", "Please Connect to the Internet!", "MsgOffline.png"};
constexpr Message NoInternet{"NO INTERNET", "Please Connect to Internet!", "MsgOffline.png"};
constexpr Message NoVideo{"NO VIDEO", "Video not Available,Try Again!", "MsgNoVideo.png"};

class MessagePopup : public Popup {
public:
    explicit MessagePopup(const std::string& tapSound = "ButtonTapSFX.mp3", float textSize = 40);

    // The function is called when the player taps Okay.
    void show(const Message& message, std::function<void()> okay = {});

private:
    Sprite& picture;
    Label &messageTitle, &messageText;
    Button& okayButton;
    std::function<void()> okay;
};
