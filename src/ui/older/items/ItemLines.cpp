#include "ui/older/items/ItemLines.h"

#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"

std::string NameWithStep(const _TextData_ItemInfo_New& row, int step) {
    return row.GetName(false, step);
}
void ShowItemName(const Ref<Text>& label, const _TextData_ItemInfo_New& row, int step) {
    label->SetText(NameWithStep(row, step));
    PaintInGrade(label, row.iItem_ItemRank);
}
void ShowItemIcon(const Ref<ItemIcon>& icon, int index, int stepOrCount) {
    if (icon) icon->SetItemIcon(index, stepOrCount, true);
}
std::string DescribeItem(const _TextData_ItemInfo_New& row, int step, const std::string& own,
                         const std::string& effectCaption, const char* between) {
    std::string text;
    const auto add = [&](const std::string& line) { text += line.empty() ? "" : line + between; };
    add(row.GetExplain());
    add(own);
    add(OlderItems::StatsUnder(effectCaption, row, step));
    return text + OlderItems::RightsOf(row);
}
