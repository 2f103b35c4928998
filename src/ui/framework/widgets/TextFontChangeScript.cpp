/*
 * Switches labels between the heading font and the plain one through a flag in their style. Both
 * components end in FontReplace, either for the label on their own object or for those that the
 * search from it finds.
 */
#include "ui/framework/widgets/TextFontChangeScript.h"

#include "engine/template/Optional.h"
#include "engine/ui/Text.h"

COMPONENT(TextFontChangeScript, Component, FIELDS(_ChangeFont, _ChildChange), ACTIONS(FontChange))
OPTIONAL(TextFontChangeScript, FontChange) // for layouts
COMPONENT(FontReplaceTool, Component, FIELDS(Replacefont), ACTIONS(ChangeFont))
OPTIONAL(FontReplaceTool, ChangeFont) // for layouts

EnumMembers MembersOf(LabelFont) {
    using enum LabelFont;
    static constexpr EnumMember members[]{{AsBefore, "AsBefore"}, {Plain, "Plain"}, {Heading, "Heading"}};
    return members;
}

static void FontReplace(const Ref<Text>& label, LabelFont font) {
    // AsBefore is the default of both components, so nothing changes until a font is chosen.
    if (!label || font == LabelFont::AsBefore) return;
    // The style is read, changed and set as a whole, which keeps its other settings.
    TextStyle style = label->Style();
    style.Heading = font == LabelFont::Heading;
    label->SetStyle(style);
}
static void FontReplaceBelow(const SceneObject& object, LabelFont font) {
    for (const Ref<Text>& label : object.GetComponentsInChildren<Text>(true)) FontReplace(label, font);
}

void TextFontChangeScript::FontChange() {
    if (_ChildChange)
        FontReplaceBelow(Object(), _ChangeFont);
    else
        FontReplace(GetComponent<Text>(), _ChangeFont);
}
void FontReplaceTool::ChangeFont() {
    FontReplaceBelow(Object(), Replacefont);
}
