/*
 * Looks through the open windows for the one drawn last, and tells from layers, colours and
 * picture names what sort of window or button it is. FrontWindow compares places in the drawing
 * order, which PlaceInDrawing reads anew from the hierarchy, so nothing is remembered between
 * calls. The button checks go through PictureOn, so a layout that gives a button another picture
 * also changes what it counts as.
 */
#include "ui/framework/FrontWindow.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

// The position in the order of drawing, from the root down to the object. The object that is drawn last is in front.
static std::vector<int> PlaceInDrawing(const SceneObject& object) {
    // Sibling indices are collected from the parent upwards, then reversed, so that the root comes
    // first. Vectors compare element by element: {0, 2, 1} lies in front of {0, 1, 5}, and a child
    // in front of its own parent, as the longer of two equal beginnings is greater.
    std::vector<int> place;
    for (Ref<SceneObject> at = object.Parent(); at; at = at->Parent()) place.push_back(at->SiblingIndex());
    std::ranges::reverse(place);
    place.push_back(object.SiblingIndex());
    return place;
}

Ref<UICon> FrontWindow() {
    Ref<UICon> front;
    std::vector<int> place;
    if (!UIManager::instance) return front;
    for (const Ref<UICon>& window : UIManager::instance->list_EscapeUICon) {
        if (!window || !window->Object().ActiveInHierarchy()) continue;
        const std::vector<int> its = PlaceInDrawing(window->Object());
        if (front && its <= place) continue;
        front = window;
        place = its;
    }
    return front;
}

// The cover has to be the first child, and larger than the window in both directions; one of
// exactly the same size doesn't count. A dark grey of 0.05 per colour sums to 0.15 and passes.
bool DarkensWhatLiesBelow(const UICon& window) {
    constexpr float Black = 0.3f; // the sum of the three colours is below it
    constexpr float Opaque = 0.3f;
    const SceneObject& object = window.Object();
    if (object.ChildCount() == 0 || !object.Rectangle() || !object.Child(0)->ActiveSelf()) return false;
    const Ref<Image> cover = object.Child(0)->GetComponent<Image>();
    if (!cover) return false;
    const Color& color = cover->GetColor();
    const Vector2 size = cover->Rectangle().MeasuredSize(), own = object.Rectangle()->MeasuredSize();
    return color.R + color.G + color.B < Black && color.A >= Opaque && size.X > own.X && size.Y > own.Y;
}

bool IsDialog(const UICon& window) {
    if (window.AsksNothing) return false;
    if (window.WinType == enum_WindowType::InnerCon) return DarkensWhatLiesBelow(window); // a panel over another window
    const bool isTalk = window.SLayer == enum_SortingLayer::UITalk;
    const bool holdsOthersUp = window.SLayer >= enum_SortingLayer::UIHigh || DarkensWhatLiesBelow(window);
    return window.WinType == enum_WindowType::Small && !isTalk && holdsOthersUp;
}

void CloseAsByBackKey(UICon& window) {
    // The window's own action comes first, and the plain Close follows just when RunAction reports
    // false.
    if (!window.RunAction("EscapeClose")) window.Close();
}

// An invisible picture gives the same empty name as none at all, so it can't match a picture name.
static std::string PictureOn(const SceneObject& object) {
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
    // The first active golden child decides. If it is a button itself, the gold belongs to it and
    // not to the button around it.
    for (int i = 0; i < button.ChildCount(); ++i)
        if (button.Child(i)->ActiveSelf() && HasGold(*button.Child(i))) return !button.Child(i)->GetComponent<Button>();
    return false;
}
bool KnownButtons::IsAnswer(const SceneObject& button) {
    return PictureOn(button).starts_with("UI_Btn");
}
bool KnownButtons::Declines(const SceneObject& button) {
    return PictureOn(button) == ButtonPicture::Plain;
}
bool KnownButtons::IsCross(const SceneObject& button) {
    return PictureOn(button) == "Icon_Close";
}

Ref<SceneObject> KnownButtons::CrossOf(const UICon& window) {
    return window.Object().FindBelow("Button_Close_");
}
bool KnownButtons::IsCrossCovered(const UICon& window) {
    // A missing or hidden cross counts as not covered.
    const Ref<SceneObject> cross = CrossOf(window);
    return cross && cross->ActiveInHierarchy() && !Pointer::Reaches(*cross);
}
