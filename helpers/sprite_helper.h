// Small things that every scene does in the same way: sprites, labels, particles, sounds and pointing arrows. Some
// of them have no caller yet, as those that point with a hand or lead in from beyond the screen's edge.
#pragma once

#include <string>

#include "engine/label.h"
#include "engine/particles.h"
#include "engine/sprite.h"

// Axis of SetFontScale.
enum { FitWidth = 1, FitHeight = 2 };

class SpriteHelper {
public:
    Sprite& GetSprite(Node& parent, float scale, const std::string& file, Vec2 position, int z = 0);
    Sprite& GetSprite(Node& parent);
    Vec2 GetMid(const Node& node) { return node.middle(); }
    // Makes a node smaller that is longer than it may be; one that fits keeps the scale it has.
    void SetFontScale(Node& node, int longest, int axis);

    void PlaySimpleEffect(const std::string& file);
    int PlayLoopSound(int unused, const std::string& file);     // 0 while effects are switched off
    void StopLoopSound(int id);

    Particles& PlayParticle(Node& parent, const std::string& file, Vec2 position, float seconds, int turn, int z);
    // The burst of stars when something is done, with a chime and then a cheer.
    Particles& PlayParticleComp(Node& parent, Vec2 position, bool withSound);

    Label& GetLabel(Node& parent, const std::string& text, Color color, Vec2 position, int fontSize);
    Label& GetLabel(Node& parent, const std::string& text, const std::string& font, Color color, Vec2 position,
                    int fontSize);

    // Something that points: it goes on until it is cleared.
    // It stands to the right above the place, or where the side says: {-1, -1} is to the left below.
    Sprite& SetJumpIndication(Node& parent, Vec2 position, int tag, float delay, Vec2 side = {1, 1});
    Sprite& SetScaleIndication(Node& parent, Vec2 position, float delay);
    Sprite& setMoveIndication(Node& parent, Vec2 from, Vec2 to, float delay);
    Sprite& setMoveIndication(Node& parent, Vec2 a, Vec2 b, Vec2 c, float delay);
    void ClearIndication(Node& node, int tag = HandPointer);
    void HideIndication();
    void ShowIndication();

    // In from beyond the edge of the screen, and out again: 1 left, 2 top, 3 right, 4 bottom.
    void ObjEntryEffect(Node& node, Vec2 target, int direction, float seconds, float delay, bool withSound);
    void ObjExitEffect(Node& node, int direction, float seconds, float delay, bool withSound);

private:
    static constexpr int HandPointer = 101;
    class Indication;
    Sprite& pointer(Node& parent, const std::string& file, Vec2 position, int z, int tag);
    Sprite& movePointer(Node& parent, const std::vector<Vec2>& path, float delay);

    Sprite* currentIndication = nullptr;        // the latest one, as long as it is there
};

extern SpriteHelper SH;

// The answer of a tapped button: it bounces and clicks.
void press(Node& button, const std::string& sound = "ToolTapSFX.mp3");
void bounce(Node& button, float seconds = .1f);
