#include "ui/framework/widgets/TypeWriterEffect.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"

COMPONENT(TypeWriterEffect, Component, FIELDS(fDelay, strFullText), ACTIONS())

void TypeWriterEffect::Enabled() {
    if (GetComponent<Text>()) Start(ShowText());
}

Routine TypeWriterEffect::ShowText() {
    Ref<Text> label = GetComponent<Text>();
    for (int shown = 0; shown <= Utf16Length(strFullText); ++shown) {
        label->SetText(CutText(strFullText, shown));
        co_await Seconds(fDelay);
    }
}
