// Big pictures on pages, turned by swipes and by arrows: the world map and the level lists.
#pragma once

#include "engine/page_view.h"
#include "ui/message_popup.h"
#include "ui/screen_layer.h"

class PagedScreen : public ScreenLayer {
public:
    using CreateScene = std::unique_ptr<Scene> (*)();
    void update(float seconds) override;

protected:
    // Where its buttons lead. An arrow past the first or the last page may lead to another screen, or nowhere.
    struct Ways {
        CreateScene back, before = nullptr, after = nullptr;
    };
    PagedScreen(const Ways& ways, float arrowHeight);

    Button& addPicture(Node& page, const std::string& picture, Vec2 place, std::function<void(Button&)> tapped);
    // It turns to this page by itself. Until then the pictures are deaf.
    void openOn(int page, float scrollSeconds);
    void celebrate(Button& chosen);
    static void soundOfChoice();
    // The first level without stars; the first of all when there is none.
    static int levelToPlay(int first, int last);

    PageView& pageView;
    MessagePopup& message;

private:
    Button& addArrow(const std::string& picture, Vec2 place, std::function<void()> tapped);
    void turnPage(Button& arrow, int by);
    static void showArrow(Button& arrow, bool leadsOn);

    const Ways ways;
    Button &nextArrow, &prevArrow, &backButton;
};
