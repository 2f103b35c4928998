// Functions that show, hide or label a part of a window. They do nothing if the window's layout doesn't have that part.
#pragma once

#include "engine/SceneObject.h"

inline void ShowPart(const Ref<SceneObject>& object, bool on) {
    if (object) object->SetActive(on);
}
template <typename Part>
void ShowPart(const Ref<Part>& part, bool on) {
    if (part) part->Object().SetActive(on);
}
// Shows or hides a text with the box that its layout has made around it: its picture, its room in a row or column, and
// where it can be pressed.
template <typename Label>
void ShowWithBox(const Ref<Label>& label, bool on) {
    if (!label) return;
    label->Object().SetActive(on);
    label->Object().Parent()->SetActive(on);
}
inline bool IsShown(const Ref<SceneObject>& object) {
    return object && object->ActiveSelf();
}
template <typename Part>
bool IsShown(const Ref<Part>& part) {
    return part && part->Object().ActiveSelf();
}
template <typename Label>
void WriteText(const Ref<Label>& label, const std::string& text) {
    if (label) label->SetText(text);
}
