/*
 * Sorts buttons by the sprite name of their picture, and finds a window's cross by the name of its
 * object.
 */
#include "ui/framework/KnownButtons.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"

static std::string PictureOn(const SceneObject& object) {
    // A missing or fully transparent picture gives an empty name, so an invisible picture on the
    // button doesn't decide what it is.
    const Ref<Image> picture = object.GetComponent<Image>();
    return picture && picture->GetColor().A > 0 ? picture->SpriteName() : "";
}
static bool HasGold(const SceneObject& object) {
    const std::string picture = PictureOn(object);
    return picture == ButtonPicture::Golden || picture == "ConnectBtnBg";
}

// Some buttons have an invisible picture and show a visible one on a child.
bool KnownButtons::IsGolden(const SceneObject& button) {
    if (HasGold(button)) return true;
    // The first active child with a golden picture decides. If that child is a button itself, the
    // gold is its own and the outer button isn't golden, whatever later children show.
    for (int i = 0; i < button.ChildCount(); ++i)
        if (button.Child(i)->ActiveSelf() && HasGold(*button.Child(i))) return !button.Child(i)->GetComponent<Button>();
    return false;
}
bool KnownButtons::IsAnswer(const SceneObject& button) {
    return PictureOn(button).starts_with("UI_Btn");
}
bool KnownButtons::IsCross(const SceneObject& button) {
    return PictureOn(button) == "Icon_Close";
}

Ref<SceneObject> KnownButtons::CrossOf(const UICon& window) {
    return window.Object().FindBelow("Button_Close_");
}
bool KnownButtons::IsCrossCovered(const UICon& window) {
    const Ref<SceneObject> cross = CrossOf(window);
    // A cross that is missing or hidden doesn't count as covered.
    return cross && cross->ActiveInHierarchy() && !Pointer::Reaches(*cross);
}
