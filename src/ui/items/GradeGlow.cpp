#include "ui/items/GradeGlow.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "tables/items/TextData_ItemInfo.h"

void ShowGradeGlow(const Ref<Image>& glow, int grade) {
    static constexpr int FirstGood = ToInt(enum_ItemRank_Harvolen::Rare);
    // For FirstGood and the two ranks above it.
    static constexpr std::array materials{"ItemRank_Rare", "ItemRank_Hero", "ItemRank_Legend"};
    if (!glow) return;
    const bool isGood = grade >= FirstGood && grade < FirstGood + static_cast<int>(materials.size());
    glow->Material = isGood ? materials[static_cast<size_t>(grade - FirstGood)] : "";
    glow->SetColor(TextData_ItemInfo::GetItemColor(grade).WithAlpha(0.4f));
    ShowPart(glow, isGood);
}
bool IsPrecious(const _TextData_ItemInfo_New& item) {
    using enum enum_ItemRank_Harvolen;
    const int rank = item.iItem_ItemRank;
    return rank == ToInt(Cash) || rank >= ToInt(Rare);
}
