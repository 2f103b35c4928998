/*
 * Turns sums of stats into text and shows either the label or its substitute.
 */
#include "ui/books/StatSums.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "tables/items/TextData_ItemInfo.h"

std::string StatSumLines(const Dictionary<int, int>& sums) {
    std::string text;
    // Sums of 0 get no line, so if all are 0 the text is empty and `none` appears.
    for (const auto& [stat, value] : TextData_ItemInfo::GetSortCritical(sums))
        if (value != 0) text += TextData_ItemInfo::GetStatData(stat, value) + "\n";
    return text;
}
void ShowStatSums(const Dictionary<int, int>& sums, const Ref<Text>& label, const Ref<SceneObject>& none) {
    const std::string text = StatSumLines(sums);
    label->SetText(text);
    ShowPart(label, !text.empty());
    ShowPart(none, text.empty());
}
