#include "ui/framework/widgets/TextFontChangeScript.h"

#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Text.h"

COMPONENT(TextFontChangeScript, Component, FIELDS(_ChangeFont, _ChildChange), ACTIONS(FontChange))
OPTIONAL(TextFontChangeScript, FontChange) // for layouts to bind

void TextFontChangeScript::FontChange() {
    if (!_ChangeFont.empty()) ChangeIn(&Object());
}
void TextFontChangeScript::ChangeIn(const Ref<SceneObject>& object) {
    if (const Ref<Text> label = object->GetComponent<Text>()) label->Font = _ChangeFont;
    for (int i = 0; _ChildChange && i < object->ChildCount(); ++i) ChangeIn(object->Child(i));
}
