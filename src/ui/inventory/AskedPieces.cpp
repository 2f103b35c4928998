/*
 * Writes an item's name and chosen number into a dialog, with ChosenText forming the number for
 * labels and input fields alike.
 */
#include "ui/inventory/AskedPieces.h"

#include "engine/Numbers.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "tables/items/TextData_ItemInfo.h"

void AskedPieces::ShowName(const Ref<Text>& label, const std::string& name) const {
    label->SetText(name);
    // Without a row there is no rank, and the label keeps its colour.
    if (item) PaintInGrade(label, item->iItem_ItemRank);
}
void AskedPieces::ShowCount(const Ref<Text>& number, int count) const {
    number->SetText(ChosenText(count));
}
void AskedPieces::ShowCount(const Ref<InputField>& number, int count) const {
    number->SetSilently(ChosenText(count));
}
