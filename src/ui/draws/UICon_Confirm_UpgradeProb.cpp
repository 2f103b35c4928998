#include "ui/draws/UICon_Confirm_UpgradeProb.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_UpgradeProb, UICon, FIELDS(_Text_Title, _Text_ProbExplain, _rect_Main), ACTIONS())

namespace {
std::string Percent(int rate) {
    return PercentText(static_cast<float>(rate) / 100'000);
}
std::string Outcomes(const _TextData_ItemEnchantInfo_New& step) {
    const auto line = [](const char* key, int rate) { return Words(key) + Percent(rate); };
    const auto fallsTo = [&](const char* key) {
        return ReplaceAll(GameMain::GetTranslationFile(key), "%d", std::to_string(step.iEnchant_Reset_Level));
    };
    std::string text = line("UICon_Confirm_UpgradeProb.Open.33.32", step.iEnchant_Per_Up) + "\n";
    if (step.iEnchant_ItemGrop != EnchantGroup::Usual)
        text += line("UICon_Confirm_UpgradeProb.Open.43.32", step.iEnchant_Per_Perfect) + "\n";
    text += line("UICon_Confirm_UpgradeProb.Open.34.32", step.iEnchant_Per_Keep) + "\n" +
            line("UICon_Confirm_UpgradeProb.Open.35.32", step.iEnchant_Per_Fail) + "\n" +
            line("UICon_Confirm_UpgradeProb.Open.36.32", step.iEnchant_Per_Zero) +
            fallsTo("UI.UPGRADE_RESET.PROB.RESET_STEP") + "\n" +
            line("UICon_Confirm_UpgradeProb.Open.37.32", step.iEnchant_Per_Distruction);
    if (step.iEnchant_ItemGrop == EnchantGroup::High)
        text += "\n" + GameMain::GetTranslationFile("UI.UPGRADE.RESULT_DAMAGE") + Percent(step.iEnchant_Per_Wound) +
                fallsTo("UI.UPGRADE_DAMAGE.PROB.RESET_STEP");
    return text;
}
// Places the panel, measured from the lower right corner, so that it covers neither the goals nor the protecting items.
Vector2 PlaceBeside(std::optional<int> cell, float height) {
    constexpr Vector2 Single{-700, 690}, BelowFirst{-1090, 690};
    if (!cell) return Single;
    // The sizes of the cells in the layout of the enhancement window.
    constexpr int Columns = 5, LastRow = 2;
    constexpr float ColumnWidth = 126, RowHeight = 134, CellHeight = 124, Farthest = -882;
    const int column = *cell % Columns, row = *cell / Columns;
    const float left = std::min(BelowFirst.X + static_cast<float>(column) * ColumnWidth, Farthest);
    const float below = BelowFirst.Y - static_cast<float>(row) * RowHeight, above = below + CellHeight + height;
    return {left, row < LastRow ? below : above};
}
} // namespace

void UICon_Confirm_UpgradeProb::Open(const std::shared_ptr<ItemLiveData_New>& itemData,
                                     const Ref<ListItem_EnchantMaterial>& enchantMaterial, std::optional<int> cell) {
    const auto* row = itemData ? TextDataHolder::GetTextData_ItemInfo().Find(itemData->index) : nullptr;
    if (!row || !enchantMaterial) return;
    UICon::Open();
    _Text_Title->SetText(fmt::format("{}{} +{}</color>", TextData_ItemInfo::GetItemHexColorCodes(row->iItem_ItemRank),
                                     row->GetName(itemData->boundType), itemData->reinforcement));
    const auto* step = TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(
        enchantMaterial->_ItemIcon->index, row->iItem_ItemRank, std::max(itemData->reinforcement + 1, 0));
    _Text_ProbExplain->SetText(step ? Outcomes(*step) : "");
    constexpr float Head = 78, Foot = 22; // the height above and below the text
    const float height = Head + _Text_ProbExplain->PreferredHeight() + Foot;
    _rect_Main->SetHeight(height);
    _rect_Main->SetAnchoredPosition(PlaceBeside(cell, height));
}
