/*
 * Lays out timed acts for the tool and the damaged objects, so that a new thing arrives just as
 * the old one gives way. Each r.on() or s.on() opens an act of its own, and these run side by
 * side; only their matching seconds hold them together, so a time changed in one must be changed
 * in the others. fitIn(), changePart(), putBulbIn() and changeWallLampBulb() leave finish() to
 * their caller, while the other repairs say it themselves.
 */
#include "levels/common/routines_renewing.h"

#include "levels/common/routines_moves.h"

void shine(Story& s, float at, const Shine& how) {
    s.puff(at, "L11_MirrorShinePar.plist", how.from,
           {.seconds = how.seconds, .turn = how.turn, .way = how.to - how.from});
}

void renew(Repair& r, Node& damage, const Renewal& how) {
    r.tool().jumpTo(how.at.value_or(r.spot), 100, .5f).also().turnBy(360, .5f).leave(.5f);
    // The seconds given in how.shine are not used: the gleam takes 1 s, from 0.5 to 1.5 s, and so
    // outlasts the damage, which has faded at 1 s.
    shine(r, .5f, {how.shine.from, how.shine.to, 1, how.shine.turn});
    r.on(damage).at(.5f).sound("ExitSFX.mp3").fadeOut(.5f);
    r.finish(2, 2);
}

void replace(Repair& r, Node& broken, Node& whole, Vec2 at, const Shine& gleam) {
    handOver(r, at, {.height = 100, .soundAt = 1, .fadeAt = .5f});
    // The whole one is all there at 0.65 s, while the broken one fades until 1 s, so no gap shows
    // between them.
    r.on(whole).at(.5f).fadeIn(.15f);
    r.on(broken).at(.5f).fadeOut(.5f);
    shine(r, 1, gleam);
    r.finish(2, 2);
}

void putBulbIn(Repair& r, Sprite& lamp, const std::string& whole, Vec2 at) {
    r.tool().jumpTo(at, 50, .5f).park();
    r.on(lamp).at(.5f).picture(whole);
    r.puff(.5f, "L11_BulbPar.plist", at);
}

// Moves the object down by what it lacks in height below its anchor, so that its foot stays put.
// Half grown, a picture 100 high and anchored in its middle sits 25 below home. When backOut
// overshoots 1, the offset turns round and the foot still stays. Home is the position at the
// moment of the call.
static Act::Change growFromFoot(Node& object) {
    return [&object, home = object.position](float grown) {
        object.resize(grown);
        object.position = home - Vec2{0, object.anchor.y * object.size.y * (1 - grown)};
    };
}

// Place and turn are set back before the growth, because growFromFoot() takes the position it
// finds as the one to end at.
void standAgain(Story& s, Sprite& object, const std::string& whole, float at) {
    s.on(object).at(at + .05f)                  // what takes the old one away until then is done with it
        .picture(whole).place(object.home).turnTo(object.homeTurn, 0).fadeIn(0)
        .sound("EntrySFX.mp3").change(.35f, growFromFoot, backOut);
}

Act& fitIn(Repair& r, Sprite& object, const std::string& whole, Vec2 at, Hop how) {
    // A fadeAt from the caller is overwritten, since the tool must cover the damage until the
    // picture changes.
    how.fadeAt = .5f;
    handOver(r, at, how);
    return r.on(object).at(.5f).picture(whole);
}

void breakWallLamp(Story& s, const WallLamp& wall, float at) {
    s.on(wall.lamp).at(at).picture("L73_Light2.png");
    s.on(wall.light).at(at).flicker({150, 200, 0});
}

void changeWallLampBulb(Repair& r, const WallLamp& wall, Hop how) {
    constexpr Vec2 bulb{224, 135};      // far from the middle of the picture, which has room for the light
    // Size and turn from the caller are overwritten. The bulb follows the scale of the lamp: at .5
    // it lands at .315.
    how.size = wall.lamp.scale * .63f;
    how.turn = 180;
    fitIn(r, wall.lamp, "L73_Light1.png", wall.lamp.position + wall.way(bulb), how);
    r.on(wall.light).at(.5f).flicker({180, 120, 255});
}

Act& changePart(Repair& r, Sprite& object, const std::string& whole, const NewPart& part) {
    r.tool().jumpTo(part.at, part.height, .5f).park();
    // Only x is looked at, so a size with x = 0 is ignored, whatever its y.
    if (part.size.x != 0) r.tool().scaleTo(part.size, .5f);
    shine(r, .5f, part.gleam);
    return r.on(object).at(.5f).picture(whole).sound("ExitSFX.mp3");
}

void changeBottle(Repair& r, Node& bottle, Node& hole, Node& drip, const Shine& gleam, Vec2 size) {
    r.tool().jumpTo(bottle.position, 50, .5f).also().scaleTo(size, .5f).at(.7f).park();     // hides the hole till then
    r.on(drip).stopEmitting();
    r.on(hole).at(.5f).hide().sound("HammerTap.mp3");
    shine(r, .5f, gleam);
    r.finish(1);
}

void breakBell(Story& s, const DeskBell& bell, float at) {
    s.on(bell.whole).at(at).hide();
    s.all({&bell.foot, &bell.spring, &bell.dome}, Act().at(at).show());
    // A copy of the scale as it is when this is planned; each round of the loop returns to it, so
    // the spring does not shrink further and further.
    Vec2 size = bell.spring.scale;
    s.on(bell.spring).at(at).forever(Act().scaleTo({size.x, .8f * size.y}, 1).scaleTo(size, 1));
    s.on(bell.dome).at(at).forever(toAndFro({0, -8}, 1));
}

void mendBell(Repair& r, const DeskBell& bell, const Hop& how) {
    handOver(r, bell.whole.position, how);
    r.tool().scaleTo(.75f, .5f);
    // The endless bobbing is stopped first, or it would work against the pressing. Spring and dome
    // go down together in the last 0.2 s before fadeAt, from 0.3 to 0.5 s by default, so fadeAt
    // must be at least .2.
    r.on(bell.spring).stopOthers().at(how.fadeAt - .2f).scaleTo({bell.spring.scale.x, 0}, .2f);
    r.on(bell.dome).stopOthers().at(how.fadeAt - .2f).moveBy({0, -38}, .2f);
    r.all({&bell.foot, &bell.spring, &bell.dome}, Act().at(how.fadeAt).hide());
    r.on(bell.whole).at(how.fadeAt).show().sound("L30_DeskBellSnd.mp3");
    r.finish(how.fadeAt + .5f);
}

void spillBooks(Story& s, const BookBasket& books, float at) {
    s.on(books.row).at(at).moveTo(books.basket.position + Vec2{11, -103}, .5f);
    // A second act for the row, so that it fades from 0.4 s on while it is still moving; the
    // fallen books appear from the same moment.
    s.on(books.row).at(at + .4f).fadeOut(.2f);
    s.all(books.fallen, Act().at(at + .4f).fadeIn(.5f));
}

void putBooksInBasket(Repair& r, const BookBasket& books) {
    const Vec2 place = books.basket.position;
    fitIn(r, books.basket, "L37_BookBasketE.png", place, {.height = 50, .sound = "", .size = .89f}).fadeIn(0)
        .at(1.15f).picture("L37_BookBasketF.png");
    // The books set off at 0.4 s and land at 1.2 s. The basket takes its full picture at 1.15 s,
    // just before that, so they seem to stay in it.
    r.all(books.fallen, Act().setZ(6).at(.4f).hopInto(place + Vec2{0, 20}, {.height = 100, .seconds = .8f, .sound = "",
                                                                            .fadeAt = .7f, .fade = .1f, .size = .55f}));
    r.finish(1.95f);
}

void breakAirConditioner(Story& s, const AirConditioner& ac, float at) {
    s.on(ac.flap).at(at).picture("L68_ACD2.png");
    s.on(ac.signal).at(at).picture("L68_ACLight2.png");
    s.on(ac.glow).at(at).forever(Act().fadeTo(120, .5f).fadeIn(.5f));
    s.on(ac.leak).at(at).startEmitting();
}

void changeAirFilter(Repair& r, const AirConditioner& ac, float arriving) {
    const Vec2 middle = ac.body.position;
    // Everything hangs on the arrival. With .35 the body opens at 0.35 s, shuts at 1.25 s, the
    // signal is well again at 1.6 s, and the repair finishes at 2.1 s.
    const float open = arriving, shut = open + .9f, ready = open + 1.25f;
    r.tool().moveTo(middle + Vec2{-138, -2}, arriving).hopInto(middle + Vec2{-33, -5}, {.fadeAt = .5f});
    r.tool().at(open).turnTo(38, .5f).also().scaleTo({.9f, .6f}, .5f);      // along the wall
    r.on(ac.body).at(open).picture("L68_AC2.png").at(shut).picture("L68_AC1.png");
    r.on(ac.flap).at(open).hide().at(shut).picture("L68_ACD1.png").show();
    r.on(ac.filter).at(open).fadeIn(0).at(open + .5f).picture("L68_ACNet1.png").at(shut).hide();
    r.on(ac.leak).at(open + .35f).stopEmitting();
    r.on(ac.signal).at(open).hide().at(ready).picture("L68_ACLight1.png").show();
    // The pulsing from breakAirConditioner() must be stopped before the glow is set to 120, or it
    // would go on changing it.
    r.on(ac.glow).at(open).hide().at(ready).stopOthers().fadeTo(120, 0).show();
    r.finish(open + 1.75f);
}

void switchOn(Repair& r, Node& televisionPicture, const SwitchingOn& how) {
    r.tool().moveTo(how.from, .5f).at(1.5f).moveTo(how.layDown, .5f).also().scaleTo(how.lying, .5f)
        .setZ(1);
    r.puff(.5f, "L10_TVOnPar.plist", r.spot, {.seconds = .35f});
    r.at(.5f).sound("L10_TVRemoteSnd1.mp3").at(1.5f).sound("L10_TVRemoteSnd2.mp3");
    // The picture is all there at 1.5 s, just when the remote control is taken away to be laid
    // down.
    r.on(televisionPicture).at(.5f).fadeIn(1);
    r.finish(2);
}

void switchOver(Repair& r, Sprite& television, const std::string& flicker, const std::string& next) {
    handOver(r, television.position);
    // What still runs on the television is stopped first, so that it cannot replace these
    // pictures.
    r.on(television).stopOthers().at(.35f).picture(flicker).at(.7f).picture(next);
    r.finish(1.05f);
}

void chargePhone(Repair& r, Sprite& phone, Vec2 charger) {
    r.tool().moveTo(charger, .1f).setZ(1).sound("item_move.mp3").sound("beep_01.mp3");
    // The loop begins at the moment of finish() and has no end, so the phone goes on charging
    // afterwards.
    r.on(phone).at(.5f).forever(Act().frames("L20_Mobile_%d.png", 3, 4, .3f).picture("L20_Mobile_1.png").wait(.6f));
    r.finish(.5f, .5f);
}
