#include "ui/message_popup.h"

#include "helpers/lettering.h"
#include "helpers/sprite_helper.h"

MessagePopup::MessagePopup(const std::string& tapSound, float textSize)
    : Popup("MsgPop.png"),
      picture(SH.GetSprite(panel, 1, NoNetwork.picture, {250, 268})),
      messageTitle(write(panel, "", {243, 468}, {.font = PanelFont, .size = 38, .outline = Orange, .outlineWidth = 1,
                                                 .shadow = {2, -2}})),
      messageText(write(panel, "", {250, 250},
                        {.font = PanelFont, .size = textSize, .color = PanelText, .area = {450, 275}})),
      okayButton(addButton("MsgOkay.png", {250, 60}, [this, tapSound] {
          press(okayButton, tapSound);
          close();
          if (okay) okay();
      })) {
    okayButton.atOnce = false;
    write(okayButton, "Okay", okayButton.middle(), buttonText(33, {36, 89, 20}));
}

void MessagePopup::show(const Message& message, std::function<void()> whenOkay) {
    rewrite(messageTitle, message.title, 210);
    messageText.setText(message.text);
    picture.setPicture(message.picture);
    okay = std::move(whenOkay);
    open();
}
