/*
 * Keeps the colour of a visible part of the interface and mixes it with the tints that show the
 * state of its control. The setters return early if nothing changes and otherwise report the new
 * look to InterfaceTree. SizeChanged also marks the rectangle for LayoutPass. ShownColor works out
 * the mix at each call, so a tint never alters the stored colour.
 */
#include "engine/ui/Graphic.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/RectTransform.h"

COMPONENT(Graphic, Component, FIELDS(TakesTouches, Material), ACTIONS(SetColor, SetAlpha))

const Color Graphic::LitTint{1.25f, 1.25f, 1.25f};
const Color Graphic::PressedTint{0.75f, 0.75f, 0.75f};
const Color Graphic::DeadTint{0.62f, 0.6f, 0.58f, 0.5f};
const Color Graphic::DeadWords{0.85f, 0.85f, 0.85f, 0.65f};

void Graphic::SetColor(const Color& newColor) {
    if (color == newColor) return;
    color = newColor;
    LookChanged();
}

void Graphic::SetStateTint(StateTint tint) {
    if (stateTint == tint) return;
    stateTint = tint;
    LookChanged();
}
void Graphic::SetPale(bool on) {
    if (isPale == on) return;
    isPale = on;
    LookChanged();
}
static const Color& ColorOf(Graphic::StateTint tint) {
    switch (tint) {
    case Graphic::StateTint::None: break;
    case Graphic::StateTint::Lit: return Graphic::LitTint;
    case Graphic::StateTint::Pressed: return Graphic::PressedTint;
    case Graphic::StateTint::Dead: return Graphic::DeadTint;
    case Graphic::StateTint::DeadWords: return Graphic::DeadWords;
    }
    // None ends up here, and multiplying by white leaves the picture's own colour as it is.
    return Color::White;
}
static Color Tinted(const Color& color, const Color& tint) {
    return {color.R * tint.R, color.G * tint.G, color.B * tint.B, color.A * tint.A};
}
Color Graphic::ShownColor() const {
    if (!isPale) return Tinted(color, ColorOf(stateTint));
    const Color pale = Tinted(color, DeadTint);
    // A pale picture in the state Dead gets DeadTint once, so an alpha of 1 becomes 0.5 and not
    // 0.25. Other tints come on top: with DeadWords it is 0.5 * 0.65 = 0.325.
    return stateTint == StateTint::Dead ? pale : Tinted(pale, ColorOf(stateTint)); // not pale twice
}

RectTransform& Graphic::Rectangle() const {
    return *Object().Rectangle();
}

void Graphic::Attached() {
    // Rectangle() dereferences the result without a check, so the object must have a RectTransform
    // from here on.
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
}

void Graphic::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& from = static_cast<const Graphic&>(original);
    color = from.color;
    // The mouse or the finger is only at the original.
    const bool isTouched = from.stateTint == StateTint::Lit || from.stateTint == StateTint::Pressed;
    stateTint = isTouched ? StateTint::None : from.stateTint;
    isPale = from.isPale;
    TellsWhyDead = from.TellsWhyDead;
}

void Graphic::LookChanged() const {
    InterfaceTree::LookChanged();
}
void Graphic::SizeChanged() const {
    InterfaceTree::LookChanged();
    LayoutPass::Mark(Rectangle());
}
