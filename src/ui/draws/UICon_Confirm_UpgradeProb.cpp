/*
 * Writes the outcomes of an item's next enhancing step into a small panel and puts it next to the
 * item. Open looks up the item's row and the step's row in the tables, Outcomes turns the step
 * into text, and the panel's height follows from that text. PlaceBeside needs this height, so it
 * comes last.
 */
#include "ui/draws/UICon_Confirm_UpgradeProb.h"

#include "engine/TextTools.h"
#include "engine/ui/Input.h"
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
// The cast keeps the fraction: between whole numbers, a rate of half of Certain would come out as
// 0.
std::string Percent(int rate) {
    return ChanceText(static_cast<double>(rate) / EnhancingChances::Certain);
}
// The group decides which outcomes are listed: five for Usual, a sixth (RisesMore) for the others,
// and for High also Damaged, which makes seven. Chances of 0 are listed too. No line break follows
// the last entry, since it would add to the measured height.
std::string Outcomes(const _TextData_ItemEnchantInfo_New& step) {
    const auto line = [](const char* key, int rate) { return Words(key) + Percent(rate); };
    // Reset and damage both name the same step, iEnchant_Reset_Level, in place of "%d".
    const auto fallsTo = [&](const char* key) {
        return ReplaceAll(Words(key), "%d", StepInText(step.iEnchant_Reset_Level));
    };
    const EnhancingChances chances = step.Terms().Chances;
    std::string text = line("UICon_Confirm_UpgradeProb.Open.33.32", chances.Rises) + "\n";
    if (step.iEnchant_ItemGrop != EnchantGroup::Usual)
        text += line("UICon_Confirm_UpgradeProb.Open.43.32", chances.RisesMore) + "\n";
    text += line("UICon_Confirm_UpgradeProb.Open.34.32", chances.Kept) + "\n" +
            line("UICon_Confirm_UpgradeProb.Open.35.32", chances.Lowered) + "\n" +
            line("UICon_Confirm_UpgradeProb.Open.36.32", chances.Reset) + fallsTo("UI.UPGRADE_RESET.PROB.RESET_STEP") +
            "\n" + line("UICon_Confirm_UpgradeProb.Open.37.32", chances.Broken);
    if (step.iEnchant_ItemGrop == EnchantGroup::High)
        text += "\n" + Words("UI.UPGRADE.RESULT_DAMAGE") + Percent(chances.Damaged) +
                fallsTo("UI.UPGRADE_DAMAGE.PROB.RESET_STEP");
    return text;
}
// The panel stands below the cell, or above one in the lower half of the screen, where the stones and charms lie below.
// It doesn't reach beyond the other cells, since the steps to choose from stand at their right.
void PlaceBeside(SceneObject& panel, const SceneObject& cell) {
    // Finds the wanted left and lower edges on the screen and moves the panel by their distance
    // from the present ones, so its pivot doesn't matter. With a cell at 900, a right end of the
    // cells at 1100 and a panel 400 wide, the left edge is min(900, 700) = 700.
    const Rect now = panel.Rectangle()->ScreenBox(), thing = cell.Rectangle()->ScreenBox(),
               cells = cell.Parent()->Rectangle()->ScreenBox();
    const bool isLow = thing.Center().Y < Input::ScreenSize().Y / 2;
    const float left = std::min(thing.X, cells.X + cells.Width - now.Width);
    const float bottom = isLow ? thing.Y + thing.Height : thing.Y - now.Height;
    const Vector3 at = panel.Position();
    panel.SetPosition({at.X + left - now.X, at.Y + bottom - now.Y, at.Z});
}
} // namespace

void UICon_Confirm_UpgradeProb::Open(const std::shared_ptr<ItemLiveData_New>& itemData,
                                     const Ref<ListItem_EnchantMaterial>& enchantMaterial,
                                     const Ref<SceneObject>& cell) {
    const auto* row = itemData ? TextDataHolder::GetTextData_ItemInfo().Find(itemData->index) : nullptr;
    // Returns before UICon::Open, so without an item, its row or a stone the panel doesn't appear.
    if (!row || !enchantMaterial) return;
    UICon::Open();
    // Unlike in GetName, the step stands behind the name, and also at +0: the panel is about the one that follows.
    _Text_Title->SetText(fmt::format("{}{} {}</color>", TextData_ItemInfo::GetItemHexColorCodes(row->iItem_ItemRank),
                                     row->GetName(itemData->boundType),
                                     PlusText(itemData->reinforcement, AtZero::Plus0)));
    // The row is that of the step to be reached: 5 for an item at +4. Steps below 0 are raised to
    // 0.
    const auto* step = TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(
        enchantMaterial->_ItemIcon->index, row->iItem_ItemRank, std::max(itemData->reinforcement + 1, 0));
    _Text_ProbExplain->SetText(step ? Outcomes(*step) : "");
    constexpr float Head = 78, Foot = 22; // the height above and below the text
    // Set before PlaceBeside measures the panel. A text 240 high gives 78 + 240 + 22 = 340.
    _rect_Main->SetHeight(Head + _Text_ProbExplain->PreferredHeight() + Foot);
    constexpr Vector2 BesideSingle{-700, 690}; // from the lower right corner
    if (cell)
        PlaceBeside(_rect_Main->Object(), *cell);
    else
        _rect_Main->SetAnchoredPosition(BesideSingle);
}
