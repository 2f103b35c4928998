#include "engine/ui/Graphic.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Control.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/RectTransform.h"

COMPONENT(Graphic, Component, FIELDS(TakesTouches, Material), ACTIONS(SetColor, SetAlpha))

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
static const Color& ColorOf(Graphic::StateTint tint) {
    switch (tint) {
    case Graphic::StateTint::None: break;
    case Graphic::StateTint::Lit: return Control::LitTint;
    case Graphic::StateTint::Pressed: return Control::PressedTint;
    case Graphic::StateTint::Dead: return Control::DeadTint;
    case Graphic::StateTint::DeadWords: return Control::DeadWords;
    }
    return Color::White;
}
Color Graphic::ShownColor() const {
    const Color& tint = ColorOf(stateTint);
    return {color.R * tint.R, color.G * tint.G, color.B * tint.B, color.A * tint.A};
}

RectTransform& Graphic::Rectangle() const {
    return *Object().Rectangle();
}

void Graphic::Attached() {
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
}

void Graphic::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& from = static_cast<const Graphic&>(original);
    color = from.color;
    // The mouse or the finger is only at the original.
    const bool isTouched = from.stateTint == StateTint::Lit || from.stateTint == StateTint::Pressed;
    stateTint = isTouched ? StateTint::None : from.stateTint;
    TellsWhyDead = from.TellsWhyDead;
}

void Graphic::LookChanged() const {
    InterfaceTree::LookChanged();
}
void Graphic::SizeChanged() const {
    InterfaceTree::LookChanged();
    LayoutPass::Mark(Rectangle());
}
