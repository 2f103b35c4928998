// Reads the fields of a record in a content pack from its JSON. Fields that the JSON doesn't have keep their values.
//
//     TAKE(json, body, Height);   json["Height"] goes to body.Height
#pragma once

#include "engine/Json.h"
#include "engine/Math.h"

inline void Take(const Json& from, int& to) {
    to = from.Int(to);
}
inline void Take(const Json& from, float& to) {
    to = static_cast<float>(from.Real(to));
}
inline void Take(const Json& from, bool& to) {
    to = from.Bool(to);
}
inline void Take(const Json& from, std::string& to) {
    to = from.Text(to);
}
inline void Take(const Json& from, Vector2& to) {
    Take(from[0], to.X);
    Take(from[1], to.Y);
}
inline void Take(const Json& from, Vector3& to) {
    Take(from[0], to.X);
    Take(from[1], to.Y);
    Take(from[2], to.Z);
}

#define TAKE(from, to, field) Take((from)[#field], (to).field)
