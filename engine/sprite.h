// A node that shows a picture.
#pragma once

#include "engine/node.h"

class Picture;

class Sprite : public Node {
public:
    Sprite() = default;
    explicit Sprite(const std::string& file) { setPicture(file); }

    // Keeps place, scale, turn, children and acts, and takes the new picture's size. What is seen may pass into the new
    // picture within some seconds.
    void setPicture(const std::string& file, float seconds = 0);
    const std::string& pictureFile() const;
    bool seenAt(Vec2 point) const override;

    bool mirrored = false;              // the picture only, not the anchor or the children
    Vec2 revealed{1, 1};                // the share that is seen, from the lower left corner: a bar that fills

protected:
    void paint(Painter&, const Transform&, float opacity) const override;
    void actsHavePlayed() override;

private:
    std::shared_ptr<Picture> shown;

    // The one before fades where it was, and moves along from there.
    std::shared_ptr<Picture> before;
    Transform was;                      // at first its own place, then seen from the new picture
    bool placed = true;
    bool wasMirrored = false;
    double changed = 0;
    float changing = 0;
};
