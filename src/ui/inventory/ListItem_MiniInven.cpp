#include "ui/inventory/ListItem_MiniInven.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SinSuTables.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/guardians/UICon_Confirm_Sinsung.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_MiniInven, ListItem,
          FIELDS(_ItemIcon, _Text_ItemName, _Text_ItemStats, _Image_Blur, _Image_Lock, _Image_Selected), ACTIONS())

using Kind = enum_UICon;

namespace {
using Lines = List<std::string>;

// What an enhancement stone does to the item in the enhancement window.
const char* EnchantEffect(const UICon_Upgrade& window, const _TextData_ItemInfo_New& stone) {
    if (!window.UpgradeCon->isEquipTap()) return "ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.284.54";
    if (stone.iSpecialIndex == EnchantGroup::Lowers) return "ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.273.58";
    const auto& target = window.UpgradeCon->Target();
    const auto* item = target ? TextDataHolder::GetTextData_ItemInfo().Find(target->index) : nullptr;
    const auto* step = TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(
        stone.iItem_Index, item ? item->iItem_ItemRank : 1, item ? target->reinforcement + 1 : 1);
    const bool mayLeap = step && step->iEnchant_Per_Perfect != 0;
    return mayLeap ? "ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.277.58"
                   : "ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.269.58";
}
Lines ExplainEnchanting(const UICon_Upgrade& window, const _TextData_ItemInfo_New& stone) {
    return {GameMain::GetAutoTranslate(EnchantEffect(window, stone)),
            GameMain::GetAutoTranslate("ListItem_MiniInven.Set_Upgrade_MaterialDetailInfo.280.52")};
}
// What a stone gives to a guardian or a transform.
Lines ExplainBlessing(int index) {
    const OptionRoll* roll = TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo.Get(index);
    if (!roll) roll = TextDataHolder::GetTextData_DoonGapJadeInfo().m_dicTextData_DoongapJadeInfo.Get(index);
    if (!roll) return {};
    std::string options = FormatText(GameMain::GetAutoTranslate("ListItem_MiniInven.Set_SinSungDetailInfo.225.50"),
                                     roll->iEnchantCountMin, roll->iEnchantCountMax);
    if (!roll->EnchantOptionList.Empty()) {
        const auto& first = roll->EnchantOptionList[0];
        options += GameMain::GetTranslationFile("UI.SINSUNG.VALUES", List<std::string>{"<MIN>", "<MAX>"},
                                                {std::to_string(first.iMin), std::to_string(first.iMax)});
    }
    std::string price = FormatText(GameMain::GetAutoTranslate("ListItem_MiniInven.Set_SinSungDetailInfo.226.46"),
                                   roll->EnchantLockList.Empty() ? 0 : roll->EnchantLockList[0]);
    const auto window = UIManager::instance->Find<UICon_Confirm_Sinsung>(Kind::UICon_Confirm_Sinsung);
    if (const int withLocks = window ? window->CostWithLocks(index) : 0; withLocks != 0)
        price += GameMain::GetTranslationFile("UI.SINSUNG.WITH_LOCKS", "<CNT>", std::to_string(withLocks));
    const std::string most =
        FormatText(GameMain::GetAutoTranslate("ListItem_MiniInven.Set_SinSungDetailInfo.227.48"), roll->iMaxLockCount);
    return {options, price, most};
}
// How many of that material a repair takes, and how many the player has.
Lines ExplainRepair(const UICon_Upgrade& window, int material, int held) {
    const auto& target = window._UpgradeCon_Repair->Target();
    const auto* item = target ? TextDataHolder::GetTextData_ItemInfo().Find(target->index) : nullptr;
    if (!item) return {};
    return {PriceLook::MaterialText(UpgradeCon_Repair::Needed(*item, material), held)};
}
// What the item is for in the window that asks for it. The first line says what it does, the others how much of it.
Lines Explain(const _TextData_ItemInfo_New& row, int held) {
    UIManager& manager = *UIManager::instance;
    if (manager.CheckUIActive(Kind::UICon_Confirm_Sinsung)) return ExplainBlessing(row.iItem_Index);
    const auto window = manager.Find<UICon_Upgrade>(Kind::UICon_Upgrade);
    if (IsShown(window) && IsShown(window->_RepairCon)) return ExplainRepair(*window, row.iItem_Index, held);
    const bool isEnchanting = IsShown(window) && !manager.CheckUIActive(Kind::UICon_Confirm_OptionTrade) &&
                              !window->_UpgradeConBase->ListsMaterials();
    return isEnchanting ? ExplainEnchanting(*window, row) : Lines();
}
} // namespace

const _TextData_ItemInfo_New* ListItem_MiniInven::ShowItem(int index, bool isBound) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    Object().SetActive(row != nullptr);
    DataKey = row ? index : 0;
    if (row) _Text_ItemName->SetText(row->GetName(isBound));
    return row;
}
// If there are no stats, their line is hidden and the name stands in the middle of the row.
void ListItem_MiniInven::SetStats(const Lines& lines) {
    _Text_ItemStats->SetText(Join(lines, "\n"));
    ShowPart(_Text_ItemStats, !_Text_ItemStats->GetText().empty());
}
void ListItem_MiniInven::SetListItem(const std::shared_ptr<ItemLiveData_New>& LiveData) {
    const auto* row = ShowItem(LiveData->index, LiveData->boundType);
    if (!row) return;
    const bool isEquipment = Game().IsEquip(LiveData->index);
    if (isEquipment && !UIManager::instance->CheckUIActive(Kind::UICon_Upgrade)) {
        // Two items of the same kind may have different stats.
        const auto stats = TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(*LiveData, true);
        SetStats({Join(StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, stats), ", ")});
    } else {
        SetStats(Explain(*row, isEquipment ? 1 : LiveData->qtx));
    }
    _ItemIcon->SetItemIcon(LiveData, enum_ItemIcon_Type::Equip);
    _ItemIcon->HideWearMarks();
    ShowPart(_ItemIcon->Image_Lock, false); // the row has a larger lock
    ShowPart(_Image_Lock, LiveData->itemLock == ItemLock::Lock);
    ShowPart(_Image_Blur, false);
}
void ListItem_MiniInven::SetListItem(int iItemIndex) {
    const auto* row = ShowItem(iItemIndex, false);
    if (!row) return;
    _ItemIcon->SetItemIcon(iItemIndex);
    ShowPart(_Image_Lock, false);
    ShowPart(_Image_Blur, true);
    Lines lines = Explain(*row, 0);
    if (lines.Count() > 1) lines.Resize(1); // what it does, but not how much of it is used
    lines.Add(Words("UI.MINIINVEN.MISSING"));
    SetStats(lines);
}
void ListItem_MiniInven::Check_On_Off(bool bOnOff) {
    ShowPart(_Image_Selected, bOnOff);
}
bool ListItem_MiniInven::Holds(uint64_t unique) const {
    return unique != 0 && _ItemIcon->LiveData && _ItemIcon->LiveData->unique == unique;
}
void ListItem_MiniInven::ClickListItem() {
    if (const auto picker = UIManager::instance->Find<UICon_MiniInven>(Kind::UICon_MiniInven))
        picker->ClickListItem(Ref<SceneObject>(&Object()));
}
