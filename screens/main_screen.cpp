#include "screens/main_screen.h"

#include "bridge/app_activity.h"
#include "bridge/connectivity.h"
#include "bridge/custom_class.h"
#include "bridge/local_notification.h"
#include "engine/dice.h"
#include "game/game_state.h"
#include "game/links.h"
#include "helpers/sprite_helper.h"
#include "screens/map_level_screen.h"
#include "ui/free_gift.h"
#include "ui/message_popup.h"
#include "ui/settings_popup.h"

constexpr int PopupZ = 10;

static void pulse(Node& button) {
    button.act().forever(Act().scaleTo(.95f, randomReal(1, 1.5f)).scaleTo(1, randomReal(1, 1.5f)));
}

// Another game. A tap on its picture leads to the store.
class Promotion : public Popup {
public:
    explicit Promotion(int number)
        : Popup("P" + std::to_string(number) + (isWide() ? "_Size1.png" : "_Size2.png")), number(number) {
        Button& closeButton = addButton("P_Close.png", isWide() ? Vec2{940, 444} : Vec2{840, 594}, {});
        closeButton.tapped = [this, &closeButton] {
            if (!isOpen()) return;
            press(closeButton, "ButtonTapSFX.mp3");
            leave(.35f);
        };
    }

    bool touchBegan(const Touch& touch) override {
        if (isOpen() && panel.box().contains(toLocal(touch.at))) {
            openLink(PromoUrl[number]);
            leave(.25f);
        }
        return Popup::touchBegan(touch);
    }

private:
    void leave(float seconds) {
        SH.PlaySimpleEffect("ZoomInSFX.mp3");
        close(seconds);
    }

    const int number;
};

std::unique_ptr<Scene> MainScreen::createScene() { return sceneOf<MainScreen>("MainScreen"); }

MainScreen::MainScreen()
    : message(add(std::make_unique<MessagePopup>(), PopupZ)),
      settings(add(std::make_unique<SettingsPopup>(), PopupZ)),
      counters(*this, {.lives = {IPhone10 ? -50.f : 70.f, isWide() ? 630.f : 680.f},
                       .hints = {IPhone10 ? 65.f : 185.f, isWide() ? 630.f : 680.f},
                       .coins = {IPhone10 ? 1000.f : 900.f, isWide() ? 630.f : 680.f}}, message),
      gift(add(std::make_unique<FreeGift>(Vec2{935, 125}, [this] { openGift(); }))) {
    for (Button* panel : {&counters.livesPanel, &counters.hintPanel, &counters.coinsPanel}) panel->atOnce = true;
    SH.GetSprite(*this, 1, "MS_BG.png", MiddleOfScreen, -1);
    add(std::make_unique<Particles>("MS_Par.plist"), -1).position = {512, IPhone10 ? 700.f : 800.f};
    addCharacter();
    addTitle();
    addPlayButton();

    float left = IPhone10 ? -50 : 70, right = IPhone10 ? 1070 : 950;
    pulse(addButton("MS_Share.png", {right, 525}, ShareAppNow));
    pulse(addButton("MS_Rate.png", {right, 425}, [] { openLink(RatingLink); }));
    pulse(addButton("MS_Setting.png", {left, 525}, [this] { settings.open(); }));
    pulse(addButton("MS_Shop.png", {left, 325}, [this] { counters.openShop(); }));
    addPromotion();
    updateEveryTick();
}

Button& MainScreen::addButton(const std::string& picture, Vec2 place, std::function<void()> tapped,
                              const std::string& sound) {
    Button& button = add(std::make_unique<Button>(picture));
    button.position = place;
    button.atOnce = true;
    button.tapped = [&button, sound, tapped = std::move(tapped)] {
        press(button, sound);
        stage().ignoreSecondTap();      // some lead out of the game, to a page that takes a moment to open
        tapped();
    };
    return button;
}

void MainScreen::addCharacter() {
    Sprite& character = SH.GetSprite(*this, 1, "MS_Char.png", {-320, 125});
    character.anchor = {.5f, 0};
    character.act().wait(.5f).moveBy({600, 0}, .5f, backOut);
    character.act().forever(Act().scaleTo(.99f, 1).scaleTo(1, 1));
    Sprite& closedEyes = SH.GetSprite(character, 1, "MS_Eyeblink.png", {194, 333});
    closedEyes.visible = false;
    closedEyes.act().forever(Act().wait(randomReal(2, 2.5f)).blink(1, .3f));
}

void MainScreen::addTitle() {
    Button& title = add(std::make_unique<Button>("MS_Title.png"));
    title.position = {510, 1120};
    title.act().wait(.5f).moveBy({0, -500}, .5f, backOut);
    pulse(title);
    title.atOnce = true;
    title.tapped = [&title] {
        if (title.acting("jingle")) return;
        press(title);
        title.act("jingle").sound("MS_TitleVac.mp3").wait(1);
    };
}

void MainScreen::addPlayButton() {
    Button& playButton = addButton("MS_Play.png", {630, 250}, [this] {
        if (ISNETWORK) stage().show(MapLevel_Screen::createScene(), .5f, Crossing::Blend);
        else message.show(NoNetwork);
    });
    playButton.resize(0);
    playButton.act().wait(.5f).sound("EntrySFX.mp3").scaleTo(1, .5f, backOut)
        .call([&playButton] { pulse(playButton); });
    playButton.act().forever(Act().turnTo(5, 1).turnTo(-10, 2).turnTo(0, 1));
}

void MainScreen::addPromotion() {
    if (PROMOVAL == 0) PROMOVAL = randomInt(1, 4);
    Promotion& promotion = add(std::make_unique<Promotion>(PROMOVAL), PopupZ + 1);
    std::string picture = "P" + std::to_string(PROMOVAL) + "_Btn.png";
    Button& badge = addButton(picture, {95, isWide() ? 171.f : 130.f}, [&promotion] {
        SH.PlaySimpleEffect("ZoomInSFX.mp3");
        promotion.open(.35f, .35f);
    }, "ButtonTapSFX.mp3");
    badge.anchor = {.5f, 0};
    badge.act().wait(.35f).forever(
        Act().hop(20, .8f).also().then(Act().scaleTo({.95f, 1.05f}, .4f).scaleTo(1, .4f))
            .scaleTo({1.05f, .95f}, .4f).scaleTo(1, .4f));
}

// ---- the gift

void MainScreen::openGift() {
    SH.PlaySimpleEffect("ToolTapSFX.mp3");
    if (!showVideo(GiftCoins)) message.show(ISNETWORK ? NoVideo : NoInternet);
}

// ---- the phone

void MainScreen::update(float) {
    counters.update(gift.bagPlace());
    if (SHOPENABLE) return;                     // it asks for itself
    ISNETWORK = isConnectedToInternet() && isConnectionTypeFast();
    ISREWARDLOADED = CustomClass::ISVIDEOLOADED();
}

void MainScreen::backKey() {
    LocalNotification::show("", 1, 1);
    endGame();
}
