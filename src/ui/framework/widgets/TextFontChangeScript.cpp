#include "ui/framework/widgets/TextFontChangeScript.h"

#include "engine/SceneObject.h"
#include "engine/ui/Text.h"

COMPONENT(TextFontChangeScript, Component, FIELDS(_ChangeFont, _ChildChange), ACTIONS())

void TextFontChangeScript::FontChange() {
    FontChange(&Object());
}
void TextFontChangeScript::FontChange(const Ref<SceneObject>& ChangeObject) {
    if (!ChangeObject || _ChangeFont.empty()) return;
    if (const Ref<Text> label = ChangeObject->GetComponent<Text>()) label->Font = _ChangeFont;
    for (int i = 0; _ChildChange && i < ChangeObject->ChildCount(); ++i) FontChange(ChangeObject->Child(i));
}
