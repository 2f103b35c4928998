/*
 * Lists a thing in Shown while it is enabled, and draws its label centred above a given point.
 */
#include "engine/world/FieldThing.h"

#include "engine/draw/Painter.h"
#include "engine/draw/TextLayout.h"
#include "engine/world/Shown.h"

FieldThing::FieldThing() : Component(Steps::None) {}
// Defined here because the unique_ptr needs the complete TextLayout to delete it.
FieldThing::~FieldThing() = default;

void FieldThing::Enabled() {
    Shown<FieldThing>::Add(this);
}
void FieldThing::Disabled() {
    Shown<FieldThing>::Remove(this);
}

void FieldThing::DrawLabel(Painter& painter, float textSize, Vector2 head) {
    // Made at the first label, so things without one need no layout.
    if (!text) text = std::make_unique<TextLayout>();
    TextStyle style;
    style.Size = textSize;
    style.Wrap = false;
    text->SetStyle(style);
    text->SetText(Label);
    const float width = text->PreferredWidth(), height = text->PreferredHeight(-1);
    painter.DrawText(*text, {std::round(head.X - width / 2), std::round(head.Y - height)}, LabelColor,
                     {.Outline = 1.5f});
}
