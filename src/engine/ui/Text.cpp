/*
 * Shows a text and reports taps on links in it. Text and style live in the layout, and a change to
 * either announces a new size, while an effect only announces a new look. Drawing and link search
 * both get the layout through Layout(), which first gives it the present box.
 */
#include "engine/ui/Text.h"

#include "engine/ClassInfo.h"
#include "engine/draw/Painter.h"
#include "engine/template/Optional.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"

COMPONENT(Text, Graphic, FIELDS(), ACTIONS(SetText, SetFontSize, SetAlignment))
OPTIONAL(Text, SetAlignment) // for layouts, as in Alignment=UpperRight

Text::Text(Steps steps) : Graphic(steps) {
    layout.SetStyle(TextStyle());
}

void Text::SetText(std::string_view text) {
    // An equal text ends here, so setting the same one repeatedly causes no new layout.
    if (layout.Text() == text) return;
    layout.SetText(text);
    SizeChanged();
}
void Text::SetStyle(const TextStyle& newStyle) {
    if (layout.Style() == newStyle) return;
    layout.SetStyle(newStyle);
    SizeChanged();
}
void Text::SetFontSize(float size) {
    TextStyle changed = Style();
    changed.Size = size;
    SetStyle(changed);
}
void Text::SetAlignment(TextAnchor alignment) {
    TextStyle changed = Style();
    changed.Anchor = alignment;
    SetStyle(changed);
}
void Text::SetEffect(const TextEffect& newEffect) {
    if (effect == newEffect) return;
    effect = newEffect;
    LookChanged();
}

void Text::CopiedFrom(const Component& original, const CopyMap& copies) {
    Graphic::CopiedFrom(original, copies);
    const auto& from = static_cast<const Text&>(original);
    layout.SetText(from.GetText());
    layout.SetStyle(from.Style());
    effect = from.effect;
    OnLink.CopyBound(from.OnLink, copies);
}

float Text::PreferredWidth() const {
    return layout.PreferredWidth();
}
float Text::PreferredHeight() const {
    // The height depends on the width only if lines wrap; otherwise -1 is passed in place of a
    // width.
    return layout.PreferredHeight(Style().Wrap ? Rectangle().Width() : -1);
}
const TextLayout& Text::Layout() const {
    layout.SetBox(Rectangle().MeasuredSize());
    return layout;
}

void Text::Draw(Painter& painter, Vector2) {
    if (!GetText().empty()) painter.DrawText(Layout(), {}, ShownColor(), effect);
}

void Text::OnPointerClick(PointerData& pointer) {
    std::optional<Vector2> point = Rectangle().ToLocalPoint(pointer.Position);
    if (!point) return;
    Rect area = Rectangle().Area();
    // The layout counts from the upper left corner downwards, the rectangle upwards. In an area at
    // (-50, -20) with height 40, the point (-30, 10) becomes (20, 10).
    const std::string* link = Layout().LinkAt({point->X - area.X, area.Y + area.Height - point->Y});
    // Handlers get their own copy of the link, which stays valid if they change this text. A tap
    // beside the links is passed on.
    if (link)
        OnLink.Fire(std::string(*link));
    else
        Pointer::PassTapOn(Object(), pointer);
}
