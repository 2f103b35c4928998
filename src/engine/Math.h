// Small value types of space and colour. The world has y as its height; tiles lie on x and z. Angles are degrees.
#pragma once

#include "engine/Standard.h"

struct Vector2 {
    float X = 0, Y = 0;
    Vector2 operator+(Vector2 o) const { return {X + o.X, Y + o.Y}; }
    Vector2 operator-(Vector2 o) const { return {X - o.X, Y - o.Y}; }
    Vector2 operator*(float f) const { return {X * f, Y * f}; }
    Vector2 operator/(float f) const { return {X / f, Y / f}; }
    Vector2 operator-() const { return {-X, -Y}; }
    Vector2& operator+=(Vector2 o) { return *this = *this + o; }
    Vector2& operator-=(Vector2 o) { return *this = *this - o; }
    bool operator==(const Vector2&) const = default;
    float Length() const { return std::sqrt(X * X + Y * Y); }
    // The same direction with length 1. A vector without a length stays as it is.
    Vector2 Normalized() const;
    static float Distance(Vector2 a, Vector2 b) { return (a - b).Length(); }
    static Vector2 Lerp(Vector2 a, Vector2 b, float t);
};

struct Vector3 {
    float X = 0, Y = 0, Z = 0;
    Vector3() = default;
    constexpr Vector3(float x, float y, float z = 0) : X(x), Y(y), Z(z) {}
    Vector3(Vector2 v) : X(v.X), Y(v.Y) {} // on the screen; for a place on the ground write {v.X, 0, v.Y}
    Vector3 operator+(const Vector3& o) const { return {X + o.X, Y + o.Y, Z + o.Z}; }
    Vector3 operator-(const Vector3& o) const { return {X - o.X, Y - o.Y, Z - o.Z}; }
    Vector3 operator*(float f) const { return {X * f, Y * f, Z * f}; }
    Vector3 operator/(float f) const { return {X / f, Y / f, Z / f}; }
    Vector3 operator-() const { return {-X, -Y, -Z}; }
    Vector3& operator+=(const Vector3& o) { return *this = *this + o; }
    Vector3& operator-=(const Vector3& o) { return *this = *this - o; }
    bool operator==(const Vector3&) const = default;
    Vector2 XY() const { return {X, Y}; }
    Vector2 XZ() const { return {X, Z}; }
    Vector3 OnGround() const { return {X, 0, Z}; }
    Vector3 Scaled(const Vector3& o) const { return {X * o.X, Y * o.Y, Z * o.Z}; }
    float SquaredLength() const { return X * X + Y * Y + Z * Z; }
    float Length() const { return std::sqrt(SquaredLength()); }
    Vector3 Normalized() const;
    static float Distance(const Vector3& a, const Vector3& b) { return (a - b).Length(); }
    static float Dot(const Vector3& a, const Vector3& b) { return a.X * b.X + a.Y * b.Y + a.Z * b.Z; }
    static Vector3 Lerp(const Vector3& a, const Vector3& b, float t);
    // Moves towards the target by `step`, but never past it.
    static Vector3 MoveTowards(const Vector3& from, const Vector3& to, float step);
    static const Vector3 Zero, One, Up, Forward, Right;
};

// A tile, or another place in whole numbers.
struct Int3 {
    int X = 0, Y = 0, Z = 0;
    Int3() = default;
    Int3(int x, int y, int z = 0) : X(x), Y(y), Z(z) {}
    Int3 operator+(const Int3& o) const { return {X + o.X, Y + o.Y, Z + o.Z}; }
    Int3 operator-(const Int3& o) const { return {X - o.X, Y - o.Y, Z - o.Z}; }
    bool operator==(const Int3&) const = default;
};
template <>
struct std::hash<Int3> {
    size_t operator()(const Int3& v) const {
        return std::hash<uint64_t>()((uint64_t(uint32_t(v.X)) << 32 | uint32_t(v.Y)) ^ uint64_t(uint32_t(v.Z)) << 13);
    }
};

// A rotation. In parent * child, the child's rotation comes first.
struct Quaternion {
    float X = 0, Y = 0, Z = 0, W = 1;
    Quaternion operator*(const Quaternion& o) const;
    Vector3 operator*(const Vector3& v) const;
    bool operator==(const Quaternion&) const = default;
    Quaternion Inverse() const { return {-X, -Y, -Z, W}; }
    // Degrees around x, y and z, each from 0 to 360. y is the direction on the ground: clockwise from +z, as seen from
    // above.
    Vector3 EulerAngles() const;
    static Quaternion Euler(const Vector3& degrees);
    static Quaternion Euler(float x, float y, float z) { return Euler(Vector3(x, y, z)); }
    static Quaternion LookRotation(const Vector3& forward);
    static Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t);
};

struct Color {
    float R = 1, G = 1, B = 1, A = 1;
    bool operator==(const Color&) const = default;
    Color WithAlpha(float alpha) const { return {R, G, B, alpha}; }
    static Color Lerp(const Color& a, const Color& b, float t);
    // Reads "#RRGGBB", "#RRGGBBAA", "#RGB" or a common name. Nothing for other texts.
    static std::optional<Color> Parse(std::string_view text);
    static Color Bytes(int r, int g, int b, int a = 255) { return {r / 255.f, g / 255.f, b / 255.f, a / 255.f}; }
    static const Color White, Black, Red, Green, Blue, Yellow, Gray, Clear;
};

// X and Y are its corner with the lowest values: the lower left one in the interface, the upper left one where y points
// down.
struct Rect {
    float X = 0, Y = 0, Width = 0, Height = 0;
    bool operator==(const Rect&) const = default;
    bool Contains(Vector2 p) const { return p.X >= X && p.Y >= Y && p.X < X + Width && p.Y < Y + Height; }
    bool Holds(const Rect& other) const {
        return other.X >= X && other.Y >= Y && other.X + other.Width <= X + Width &&
               other.Y + other.Height <= Y + Height;
    }
    bool Overlaps(const Rect& other) const {
        return X < other.X + other.Width && other.X < X + Width && Y < other.Y + other.Height && other.Y < Y + Height;
    }
    Vector2 Center() const { return {X + Width / 2, Y + Height / 2}; }
};
// Distances from the sides of a rectangle towards its inside. A negative one reaches beyond it.
struct Margins {
    float Left = 0, Top = 0, Right = 0, Bottom = 0;
    bool operator==(const Margins&) const = default;
    // What is left of a box, with y up.
    Rect Inside(const Rect& box) const {
        return {box.X + Left, box.Y + Bottom, std::max(box.Width - Left - Right, 0.f),
                std::max(box.Height - Top - Bottom, 0.f)};
    }
};

float Clamp01(float value);
float Lerp(float a, float b, float t);
// The difference between two angles on the shorter way, from -180 to 180 degrees.
float DeltaAngle(float from, float to);
