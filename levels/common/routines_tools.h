// How a tool comes in. Up to level 33 it mostly does the work itself: r.tool().moveTo(...). Later it is mostly handed
// over, and a larger one in the scene works; docs/levels.md shows an example.
#pragma once

#include "levels/common/plan.h"
#include "levels/common/story.h"

// ---- handing over
// The dropped tool hops to a place and is gone after 0.55 s.
void handOver(Repair&, Vec2 to, const Hop& how = {});
// A higher hop without a swish, after 0.5 s: handOver(r, door.position, Silently).
inline const Hop Silently{.height = 50, .sound = "", .fade = .15f};
// A higher hop that is heard at once.
inline const Hop HighHop{.height = 50, .soundAt = 0};
// No hop: it glides there in 0.5 s, and goes at 0.75 s, when what takes its place is all there.
inline const Hop Gliding{.height = 0, .sound = "", .fadeAt = .75f};
// What takes over shows the tool, too. The tool lands exactly there, in that size, and covers it while it fades in,
// from 0.5 to 0.6 s: handOver(r, {502, 238}, covering(1.09f)).
inline Hop covering(Scale size, Hop how = {}) {
    how.fadeAt = .5f;
    how.size = size;
    return how;
}
// It hops onto a hidden helper in the scene, and is as large as that when it lands, if not said otherwise. There the
// helper takes over: its act goes on from there, at 0.5 s.
Act& handOverTo(Repair&, Node& helper, Hop how = {});
// The same for several, as dustpan and brush: it lands between them, as large as the largest.
void handOverTo(Repair&, const Several& helpers, Hop how = {});
// It glides there without a hop, and the helper's act goes on at 1 s.
Act& passInto(Repair&, Node& helper);
// What it turns into waits hidden in the scene, in one piece or several, and takes over at this moment: the tool moves
// there meanwhile, and grows as large.
void changeInto(Repair&, const Several& larger, float at);

// ---- working: r.tool(), or a helper, that has arrived
struct Work {
    Act doing;                          // what it does there ...
    std::string sound;                  // ... and what is heard as long
    Vec2 leave{};                       // then it backs off this way, or rests, ...
    float leaving = .35f;               // ... and is gone 0.2 s later: mostly the moment when the repair finishes
};
void work(Repair&, Act& worker, const Work& how);
