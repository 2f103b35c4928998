/*
 * Keeps a list of parts with their original colours, and works out each change from that list and
 * not from what is on screen. So a new change replaces the last one instead of adding to it. Parts
 * that join the object later are left alone until DataSave runs again.
 */
#include "ui/framework/widgets/ColorChange_UIElement_Graphicss.h"

#include "engine/template/Optional.h"
#include "engine/ui/Graphic.h"

COMPONENT(ColorChange_UIElement_Graphicss, Component, FIELDS(), ACTIONS(Restore, Color_Change))
OPTIONAL(ColorChange_UIElement_Graphicss, Color_Change) // for layouts

void ColorChange_UIElement_Graphicss::DataSave() {
    // Otherwise a tint that is still on would be remembered as the original colour.
    Restore();
    saved.Clear();
    for (const Ref<Graphic>& part : Object().GetComponentsInChildren<Graphic>(true))
        saved.Add({part, part->GetColor()});
}

void ColorChange_UIElement_Graphicss::Restore() {
    for (const auto& [part, original] : saved)
        if (part) part->SetColor(original);
}

void ColorChange_UIElement_Graphicss::Color_MultiplicationWithOriginalColor(const Color& tint) {
    // An original red of 0.8 with a tint of 0.5 gives 0.4, however often this is called.
    for (const auto& [part, original] : saved)
        if (part) part->SetColor({original.R * tint.R, original.G * tint.G, original.B * tint.B, original.A * tint.A});
}

void ColorChange_UIElement_Graphicss::BrightnesChange_WithOriginColor(float BrightnesAmount) {
    Color_MultiplicationWithOriginalColor({BrightnesAmount, BrightnesAmount, BrightnesAmount, 1});
}

void ColorChange_UIElement_Graphicss::Color_Change(const Color& Changed_Color) {
    for (const auto& [part, original] : saved)
        if (part) part->SetColor(Changed_Color);
}
