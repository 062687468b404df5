// Points, boxes and transforms. Lengths are design units, y points up, positive angles turn clockwise.
#pragma once

#include <algorithm>
#include <cmath>

struct Vec2 {
    float x = 0, y = 0;

    constexpr bool operator==(const Vec2&) const = default;
    constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    constexpr Vec2 operator*(float f) const { return {x * f, y * f}; }
    constexpr Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
    constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
};

inline float length(Vec2 way) { return std::hypot(way.x, way.y); }
inline float distance(Vec2 a, Vec2 b) { return length(b - a); }

// One number for both directions, or one for each.
struct Scale : Vec2 {
    constexpr Scale(float both = 0) : Vec2{both, both} {}
    constexpr Scale(float wide, float high) : Vec2{wide, high} {}
    constexpr Scale(Vec2 each) : Vec2{each} {}
};

// The whole stage; every screen shape stretches it to the full screen.
constexpr Vec2 DesignSize{1024, 768};

// Where things stand that are out of the way: they stay alive, unseen and untouched.
constexpr Vec2 Parked{1000000, 1000000};

struct Color {
    unsigned char r = 255, g = 255, b = 255, a = 255;

    constexpr bool operator==(const Color&) const = default;
};

constexpr Color White{255, 255, 255}, Black{0, 0, 0}, Grey{166, 166, 166}, Orange{255, 127, 0};

struct Rect {
    Vec2 low, high;

    constexpr bool empty() const { return high.x <= low.x || high.y <= low.y; }
    constexpr Vec2 middle() const { return (low + high) * .5f; }
    constexpr Vec2 size() const { return high - low; }
    constexpr bool contains(Vec2 p) const {
        return !empty() && p.x >= low.x && p.x <= high.x && p.y >= low.y && p.y <= high.y;
    }
    // Grown, so that it reaches to this point, too.
    constexpr Rect with(Vec2 p) const {
        return {{std::min(low.x, p.x), std::min(low.y, p.y)}, {std::max(high.x, p.x), std::max(high.y, p.y)}};
    }
    // Boxes that only touch count; a box without an area meets nothing.
    constexpr bool meets(const Rect& o) const {
        return !empty() && !o.empty() && low.x <= o.high.x && o.low.x <= high.x && low.y <= o.high.y &&
               o.low.y <= high.y;
    }
};

// x' = a x + c y + tx,  y' = b x + d y + ty
struct Transform {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    constexpr Vec2 operator()(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }

    // First the inner one, then this.
    constexpr Transform operator*(const Transform& in) const {
        return {a * in.a + c * in.b,      b * in.a + d * in.b,      a * in.c + c * in.d,
                b * in.c + d * in.d,      a * in.tx + c * in.ty + tx, b * in.tx + d * in.ty + ty};
    }

    // What has been flattened to nothing can't be turned back: every point then lies far outside.
    Transform inverse() const {
        float det = a * d - b * c;
        if (det == 0) return {0, 0, 0, 0, Parked.x, Parked.y};
        return {d / det,  -b / det, -c / det, a / det, (c * ty - d * tx) / det, (b * tx - a * ty) / det};
    }

    Rect box(Vec2 size) const {
        Vec2 p = (*this)({0, 0}), q = (*this)({size.x, 0}), r = (*this)({0, size.y}), s = (*this)(size);
        return {{std::min({p.x, q.x, r.x, s.x}), std::min({p.y, q.y, r.y, s.y})},
                {std::max({p.x, q.x, r.x, s.x}), std::max({p.y, q.y, r.y, s.y})}};
    }
};
