/*
 * Does the arithmetic of vectors, angles, rotations and colours. Interpolations clamp their
 * factor, so one outside 0 to 1 gives an end value. Wrapped brings angles into one turn for
 * DeltaAngle and EulerAngles. LookRotation builds on Euler, and EulerAngles undoes the order of
 * turns that Euler sets, so these three must change together.
 */
#include "engine/Math.h"

namespace {
constexpr float DegreesToRadians = 3.14159265358979f / 180;
constexpr float RadiansToDegrees = 180 / 3.14159265358979f;

// The same direction, from 0 up to 360 degrees.
float Wrapped(float degrees) {
    degrees = std::fmod(degrees, 360.f);
    if (degrees < 0) degrees += 360;
    // Adding 360 to a tiny negative angle such as -1e-6 rounds to exactly 360, which has to become
    // 0.
    return degrees >= 360 ? 0 : degrees;
}
} // namespace

const Vector3 Vector3::Zero{0, 0, 0}, Vector3::One{1, 1, 1}, Vector3::Up{0, 1, 0}, Vector3::Forward{0, 0, 1},
    Vector3::Right{1, 0, 0};
const Color Color::White{1, 1, 1, 1}, Color::Black{0, 0, 0, 1}, Color::Red{1, 0, 0, 1}, Color::Green{0, 1, 0, 1},
    Color::Blue{0, 0, 1, 1}, Color::Yellow{1, 0.92156863f, 0.01568628f, 1}, Color::Gray{0.5f, 0.5f, 0.5f, 1},
    Color::Clear{0, 0, 0, 0};

float Clamp01(float value) {
    return value > 0 ? (value < 1 ? value : 1) : 0;
}
float Lerp(float a, float b, float t) {
    return a + (b - a) * Clamp01(t);
}
float DeltaAngle(float from, float to) {
    // From 350 to 10 is -340, wrapped 20. From 10 to 350 is 340, which becomes -20. Half a turn
    // gives 180, not -180.
    float delta = Wrapped(to - from);
    return delta > 180 ? delta - 360 : delta;
}

Vector2 Vector2::Normalized() const {
    float length = Length();
    return length > 1e-5f ? *this / length : Vector2();
}
Vector2 Vector2::Lerp(Vector2 a, Vector2 b, float t) {
    return a + (b - a) * Clamp01(t);
}

Vector3 Vector3::Normalized() const {
    float length = Length();
    return length > 1e-5f ? *this / length : Vector3();
}
Vector3 Vector3::Lerp(const Vector3& a, const Vector3& b, float t) {
    return a + (b - a) * Clamp01(t);
}
Vector3 Vector3::MoveTowards(const Vector3& from, const Vector3& to, float step) {
    Vector3 way = to - from;
    float length = way.Length();
    // A negative step moves away from the target. Without the test for 0 it would divide by zero
    // when both places are equal.
    return length <= step || length == 0 ? to : from + way * (step / length);
}

Quaternion Quaternion::operator*(const Quaternion& o) const {
    return {W * o.X + X * o.W + Y * o.Z - Z * o.Y, W * o.Y + Y * o.W + Z * o.X - X * o.Z,
            W * o.Z + Z * o.W + X * o.Y - Y * o.X, W * o.W - X * o.X - Y * o.Y - Z * o.Z};
}
Vector3 Quaternion::operator*(const Vector3& v) const {
    // Twice the cross product of the quaternion's X, Y, Z and v. This short form only holds for a
    // quaternion of length 1.
    const float x = (Y * v.Z - Z * v.Y) * 2, y = (Z * v.X - X * v.Z) * 2, z = (X * v.Y - Y * v.X) * 2;
    return {v.X + x * W + (Y * z - Z * y), v.Y + y * W + (Z * x - X * z), v.Z + z * W + (X * y - Y * x)};
}
Quaternion Quaternion::Euler(const Vector3& degrees) {
    auto about = [](float angle, int axis) {
        float half = angle * DegreesToRadians / 2, sine = std::sin(half);
        return Quaternion{axis == 0 ? sine : 0, axis == 1 ? sine : 0, axis == 2 ? sine : 0, std::cos(half)};
    };
    // The turn about z comes first, then x, then y.
    return about(degrees.Y, 1) * about(degrees.X, 0) * about(degrees.Z, 2);
}
Vector3 Quaternion::EulerAngles() const {
    float sine = 2 * (W * X - Y * Z);
    // Looking almost straight up or down, turns about y and z have the same effect, so yaw takes
    // all of it and roll is 0. This also keeps asin within its range. Straight up is 270, the
    // wrapped form of -90.
    if (std::fabs(sine) > 0.99999f) {
        float yaw = 2 * std::atan2(Y, W);
        return {sine > 0 ? 90.f : 270.f, Wrapped(yaw * RadiansToDegrees), 0};
    }
    float pitch = std::asin(sine);
    float yaw = std::atan2(2 * (W * Y + X * Z), 1 - 2 * (X * X + Y * Y));
    float roll = std::atan2(2 * (W * Z + X * Y), 1 - 2 * (X * X + Z * Z));
    return {Wrapped(pitch * RadiansToDegrees), Wrapped(yaw * RadiansToDegrees), Wrapped(roll * RadiansToDegrees)};
}
Quaternion Quaternion::LookRotation(const Vector3& forward) {
    Vector3 way = forward.Normalized();
    if (way == Vector3::Zero) return {};
    float yaw = std::atan2(way.X, way.Z) * RadiansToDegrees;
    // A positive turn about x lowers the forward direction, hence the minus: straight down gives
    // 90. Rounding could push way.Y beyond 1, where asin gives NaN.
    float pitch = -std::asin(std::clamp(way.Y, -1.f, 1.f)) * RadiansToDegrees;
    return Euler(pitch, yaw, 0);
}
Quaternion Quaternion::Slerp(const Quaternion& a, const Quaternion& b, float t) {
    t = Clamp01(t);
    float dot = a.X * b.X + a.Y * b.Y + a.Z * b.Z + a.W * b.W;
    // A quaternion and its negative are the same rotation. Flipping b on a negative dot product
    // takes the shorter way.
    float sign = dot < 0 ? -1.f : 1.f;
    dot = std::fabs(dot);
    float from = 1 - t, to = t;
    // For nearly equal rotations the sine is close to 0, so the plain weights stay and the
    // division by the length evens out the result.
    if (dot < 0.9995f) {
        float angle = std::acos(dot), sine = std::sin(angle);
        from = std::sin((1 - t) * angle) / sine;
        to = std::sin(t * angle) / sine;
    }
    to *= sign;
    Quaternion mixed{a.X * from + b.X * to, a.Y * from + b.Y * to, a.Z * from + b.Z * to, a.W * from + b.W * to};
    float length = std::sqrt(mixed.X * mixed.X + mixed.Y * mixed.Y + mixed.Z * mixed.Z + mixed.W * mixed.W);
    return {mixed.X / length, mixed.Y / length, mixed.Z / length, mixed.W / length};
}

Color Color::Lerp(const Color& a, const Color& b, float t) {
    t = Clamp01(t);
    return {a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t};
}
std::optional<Color> Color::Parse(std::string_view text) {
    // In windows, nearly all texts are gold (headings) or beige (what explains something, or names a value).
    static const std::pair<std::string_view, const char*> names[] = {
        {"red", "#ff0000"},      {"green", "#008000"},   {"blue", "#0000ff"},    {"white", "#ffffff"},
        {"black", "#000000"},    {"yellow", "#ffff00"},  {"grey", "#808080"},    {"gray", "#808080"},
        {"cyan", "#00ffff"},     {"magenta", "#ff00ff"}, {"orange", "#ffa500"},  {"purple", "#800080"},
        {"brown", "#a52a2a"},    {"lime", "#00ff00"},    {"silver", "#c0c0c0"},  {"navy", "#000080"},
        {"olive", "#808000"},    {"teal", "#008080"},    {"maroon", "#800000"},  {"lightblue", "#add8e6"},
        {"darkblue", "#0000a0"}, {"aqua", "#00ffff"},    {"fuchsia", "#ff00ff"}, {"gold", "#f1c77e"},
        {"beige", "#cfc2a0"}};
    for (const auto& [name, code] : names)
        if (text == name) return Parse(code);
    if (text.empty() || text[0] != '#') return std::nullopt;
    text.remove_prefix(1);
    // Short forms double each digit: "#f80" becomes ff8800 and then, with full alpha, ff8800ff.
    std::string digits;
    if (text.size() == 3 || text.size() == 4)
        for (char digit : text) digits.append(2, digit);
    else
        digits = text;
    if (digits.size() == 6) digits += "ff";
    // This has to come before std::stoi, which throws on a text without digits.
    if (digits.size() != 8 || digits.find_first_not_of("0123456789abcdefABCDEF") != std::string::npos)
        return std::nullopt;
    auto part = [&](int at) { return std::stoi(digits.substr(at, 2), nullptr, 16); };
    return Bytes(part(0), part(2), part(4), part(6));
}
