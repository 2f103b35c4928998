#include "ui/inventory/ListItem_MiniInven.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/Columns.h"
#include "tables/growth/SinSuTables.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_MiniInven, ListItem,
          FIELDS(_ItemIcon, _Text_ItemName, _Text_ItemStats, _Text_Count, _Text_MaxLock, _Image_Blur, _Image_Selected,
                 _Obj_ItemExplain),
          ACTIONS(ClickListItem))

using Kind = enum_UICon;
using Lines = std::array<std::string, 3>;

static std::string Line(const char* key, const char* text) {
    return GameMain::GetAutoTranslate(std::string("ListItem_MiniInven.") + key, text);
}

// --- What it shows

void ListItem_MiniInven::SetListItem(int iItemIndex, bool bBoundType) {
    if (Show(iItemIndex, bBoundType))
        _ItemIcon->SetItemIcon(iItemIndex, bBoundType, 0, true, enum_ItemIcon_Type::Basic);
}
void ListItem_MiniInven::SetListItem(const std::shared_ptr<ItemLiveData_New>& LiveData) {
    if (Show(LiveData ? LiveData->index : 0, LiveData && LiveData->boundType))
        _ItemIcon->SetItemIcon(LiveData, enum_ItemIcon_Type::Equip);
}

bool ListItem_MiniInven::Show(int index, bool isBound) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    Object().SetActive(row != nullptr);
    DataKey = row ? index : 0;
    if (!row) return false;
    _Text_ItemName->SetText(row->GetName(isBound));
    Explain(index);
    return true;
}

void ListItem_MiniInven::On_Off_BlurObj(bool IsOn, bool) {
    ShowPart(_Image_Blur, IsOn);
    ShowPart(_Image_Selected, !IsOn);
}
void ListItem_MiniInven::Check_On_Off(bool bOnOff) {
    ShowPart(_Image_Selected, bOnOff);
}

void ListItem_MiniInven::ClickListItem() {
    if (const auto picker = UIManager::instance->Find<UICon>(Kind::UICon_MiniInven)) picker->ClickListItem(&Object());
}

// --- What it does as a material, which depends on the window behind

void ListItem_MiniInven::Explain(int index) {
    const Lines lines = EffectOf(index);
    const Ref<Text> labels[] = {_Text_ItemStats, _Text_Count, _Text_MaxLock};
    for (size_t i = 0; i < lines.size(); ++i) {
        ShowPart(labels[i], !lines[i].empty());
        labels[i]->SetText(lines[i]);
    }
    ShowPart(_Obj_ItemExplain, !lines[0].empty());
}

static Lines EffectOnTraits(int index) {
    const OptionRoll* roll = TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo.Get(index);
    if (!roll) roll = TextDataHolder::GetTextData_DoonGapJadeInfo().m_dicTextData_DoongapJadeInfo.Get(index);
    if (!roll) return {};
    return {FormatText(Line("Set_SinSungDetailInfo.225.50", "부여 효과 : {0} ~ {1}"), roll->iEnchantCountMin,
                       roll->iEnchantCountMax),
            FormatText(Line("Set_SinSungDetailInfo.226.46", "소모 개수 : {0}"),
                       roll->EnchantLockList.Empty() ? 1 : roll->EnchantLockList[0]),
            FormatText(Line("Set_SinSungDetailInfo.227.48", "최대 잠금 횟수 : {0}"), roll->iMaxLockCount)};
}

static Lines EffectOnEnhancement(int index, const UpgradeCon& panel) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const _TextData_ItemInfo_New* material = items.Find(index);
    if (!material) return {};
    const std::string count = Line("Set_Upgrade_MaterialDetailInfo.280.52", "소모 개수: 1");
    const std::string one = Line("Set_Upgrade_MaterialDetailInfo.269.58", "강화 단계 증가 +1");
    if (!panel.isEquipTap) return {one, "", count};
    const auto item = panel._itemIcon_Equip ? panel._itemIcon_Equip->LiveData : nullptr;
    const _TextData_ItemInfo_New* row = item ? items.Find(item->index) : nullptr;
    const auto* step = TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(index, row ? row->iItem_ItemRank : 1,
                                                                                 row ? item->reinforcement + 1 : 1);
    constexpr int lowers = 7; // a group of stones
    if (!step || step->iEnchant_Per_Perfect != 0)
        return {Line("Set_Upgrade_MaterialDetailInfo.277.58", "강화 단계 증가 +1 ~ 2"), "", count};
    if (material->iSpecialIndex == lowers)
        return {Line("Set_Upgrade_MaterialDetailInfo.273.58", "강화 단계 감소 -1"), "", count};
    return {one, "", count};
}

Lines ListItem_MiniInven::EffectOf(int index) const {
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(Kind::UICon_Confirm_Sinsung)) return EffectOnTraits(index);
    const auto enhancement = windows.Find<UICon_Upgrade>(Kind::UICon_Upgrade);
    if (!IsShown(enhancement) || windows.CheckUIActive(Kind::UICon_Confirm_OptionTrade) ||
        IsShown(enhancement->_RepairCon))
        return {};
    return EffectOnEnhancement(index, *enhancement->UpgradeCon);
}
