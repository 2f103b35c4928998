#include "ui/books/StatSums.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "tables/items/TextData_ItemInfo.h"

void ShowStatSums(const Dictionary<int, int>& sums, const Ref<Text>& label, const Ref<SceneObject>& none) {
    std::string text;
    for (const auto& [stat, value] : TextData_ItemInfo::GetSortCritical(sums))
        text += TextData_ItemInfo::GetStatData(stat, value) + "\n";
    label->SetText(text);
    ShowPart(label, !text.empty());
    ShowPart(none, text.empty());
}
