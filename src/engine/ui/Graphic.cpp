#include "engine/ui/Graphic.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/RectTransform.h"

COMPONENT(Graphic, Component, FIELDS(TakesTouches, Material), ACTIONS(SetColor, SetAlpha))

void Graphic::SetColor(const Color& newColor) {
    if (color == newColor) return;
    color = newColor;
    LookChanged();
}

void Graphic::SetStateTint(const Color& tint) {
    if (stateTint == tint) return;
    stateTint = tint;
    LookChanged();
}
Color Graphic::ShownColor() const {
    return {color.R * stateTint.R, color.G * stateTint.G, color.B * stateTint.B, color.A * stateTint.A};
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
    // A tint above 1 is that of the mouse, which only points at the original.
    stateTint = from.stateTint.R > 1 ? Color::White : from.stateTint;
    TellsWhyDead = from.TellsWhyDead;
}

void Graphic::LookChanged() const {
    InterfaceTree::LookChanged();
}
void Graphic::SizeChanged() const {
    InterfaceTree::LookChanged();
    LayoutPass::Mark(Rectangle());
}
