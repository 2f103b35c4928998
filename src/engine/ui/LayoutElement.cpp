/*
 * Keeps the lengths that LayoutWish::Of takes instead of the content's own, and whether layouts
 * leave the object out. Each setter, and switching on or off, ends in Changed, which marks the
 * layouts concerned to run again.
 */
#include "engine/ui/LayoutElement.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/RectTransform.h"

COMPONENT(LayoutElement, Component, FIELDS(), ACTIONS(SetLeast, SetPreferred, SetFlexible, SetIgnoresLayout))

void LayoutElement::SetLeast(Vector2 size) {
    settings.Least = size;
    Changed();
}
void LayoutElement::SetPreferred(Vector2 size) {
    settings.Preferred = size;
    Changed();
}
void LayoutElement::SetFlexible(Vector2 share) {
    settings.Flexible = share;
    Changed();
}
void LayoutElement::SetIgnoresLayout(bool on) {
    settings.Ignored = on;
    Changed();
}
void LayoutElement::Enabled() {
    Changed();
}
void LayoutElement::Disabled() {
    Changed();
}
void LayoutElement::Changed() const {
    // An object without a rectangle has no place in a layout, so nothing is marked.
    if (Object().Rectangle()) LayoutPass::Mark(*Object().Rectangle());
}
void LayoutElement::CopiedFrom(const Component& original, const CopyMap&) {
    settings = static_cast<const LayoutElement&>(original).settings;
}
