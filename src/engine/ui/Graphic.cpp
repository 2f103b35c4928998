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

RectTransform& Graphic::Rectangle() const {
    return *Object().Rectangle();
}

void Graphic::Attached() {
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
}

void Graphic::CopiedFrom(const Component& original, const CopyMap&) {
    color = static_cast<const Graphic&>(original).color;
}

void Graphic::LookChanged() const {
    InterfaceTree::LookChanged();
}
void Graphic::SizeChanged() const {
    InterfaceTree::LookChanged();
    LayoutPass::Mark(Rectangle());
}
