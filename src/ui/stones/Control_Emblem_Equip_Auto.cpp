// Engraving and changing slots again and again.
#include "ui/stones/Control_Emblem_Equip.h"

#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/Words.h"
#include "ui/stones/UICon_Confirm_EmblemSlotChange.h"
#include "ui/stones/UICon_Emblem.h"

void Control_Emblem_Equip::AskAutoEquip(bool confirmGradeDown) {
    if (!confirmGradeDown && IsWorse()) return AskWhetherWorse([this] { AskAutoEquip(true); });
    for (const auto& filter : additionalStatFilters) filter->filterType = FilterType::NotCheck;
    StatDatas stats;
    for (const auto& [stat, values] : statValueDict)
        stats.Add(std::make_shared<StatData>(StatData{stat, TextData_ItemInfo::GetStatData(stat), FilterType::Check}));
    StatFilterSettingInfo settings(
        stats, [this](const StatDatas& chosen) { return TryStartAutoEquip(chosen); }, nullptr,
        Words("Control_Emblem_Equip.OnClickAutoEquipButton.251.13",
              "원하는 스탯을 클릭하여 체크 시 해당 스탯이 등장할 때까지 자동으로 각인을 진행합니다."));
    settings.additionalOptionDatas = additionalStatFilters;
    settings.saveButtonStr = Words("Control_Emblem_Equip.OnClickAutoEquipButton.254.37", "자동 각인 시작");
    settings.titleStr = Words("Control_Emblem_Equip.OnClickAutoEquipButton.255.32", "자동 각인 설정");
    UIManager::instance->Confirm_StatFilter(settings);
}
bool Control_Emblem_Equip::TryStartAutoEquip(const StatDatas& statDatas) {
    if (std::none_of(statDatas.begin(), statDatas.end(),
                     [](const auto& stat) { return stat->filterType == FilterType::Check; })) {
        SimpleAlarmManager::Toast(
            Words("Control_Emblem_Equip.TryStartAutoEquip.274.60", "한 개 이상의 스탯을 선택해야합니다"));
        return false;
    }
    isAutoSlotEquip = true;
    Text_AutoCancle->SetText(Words("Control_Emblem_Equip.TryStartAutoEquip.279.32", "자동 각인 취소"));
    RefreshUI();
    Start(RunningAutoCo, CoAutoEquip(statDatas));
    return true;
}
void Control_Emblem_Equip::EndAuto() {
    isAutoSlotEquip = isAutoSlotChange = false;
    RefreshUI();
}
void Control_Emblem_Equip::OnClickAutoCancle() {
    Stop(RunningAutoCo);
    EndAuto();
}

Routine Control_Emblem_Equip::CoAutoEquip(StatDatas statDatas) {
    const _TextData_Emblem* emblem = curSelectTypeEmblem;
    const auto* pool = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblemOptionPool.Find(emblem->iOptionGroup);
    const auto isWanted = [&](const _TextData_EmblemOption& drawn) {
        int least = 0;
        if (pool && additionalStatFilters[0]->filterType == FilterType::Check)
            for (const _TextData_EmblemOption* option : *pool)
                if (option->iMainOption == drawn.iMainOption) least = std::max(least, option->iValue);
        return drawn.iValue >= least && std::any_of(statDatas.begin(), statDatas.end(), [&](const auto& stat) {
                   return stat->statIdx == drawn.iMainOption && stat->filterType == FilterType::Check;
               });
    };
    while (Object().ActiveInHierarchy()) {
        Engrave();
        while (!Window().ReceiveOptionGacha) co_await NextFrame();
        const Item item = Selected();
        const _TextData_EmblemOption* drawn = item ? item->_ItemInfo_New.GetOptionInfo(curSelectSlotIdx) : nullptr;
        if (!drawn) break;
        if (isWanted(*drawn)) {
            SimpleAlarmManager::Toast(Words("Control_Emblem_Equip.CoAutoEquip.327.68", "자동 각인이 완료되었습니다."),
                                      true);
            break;
        }
        if (curSelectTypeEmblem != emblem) {
            SimpleAlarmManager::Toast(Words("Control_Emblem_Equip.CoAutoEquip.334.64", "문양이 부족합니다."));
            break;
        }
        co_await Seconds(autoInterval);
    }
    EndAuto();
}

void Control_Emblem_Equip::OnClickAutoChangeButton() {
    if (!hasChangeCostItem) return ChangeSlots(); // which says so
    confirmSlotChange->Open([this](const Array<int, 4>& wanted) { StartAutoChange(wanted); }, Selected());
}
void Control_Emblem_Equip::StartAutoChange(const Array<int, 4>& selected) {
    isAutoSlotChange = true;
    Text_AutoCancle->SetText(Words("Control_Emblem_Equip.StartAutoChange.351.32", "홈 자동 변경 취소"));
    RefreshUI();
    Start(RunningAutoCo, CoAutoChange(selected));
}
Routine Control_Emblem_Equip::CoAutoChange(Array<int, 4> selected) {
    for (bool isFirst = true; hasChangeCostItem && Object().ActiveInHierarchy(); isFirst = false) {
        const Item item = Selected();
        if (!item) break;
        Array<int, 4> open;
        for (int slot = 0; slot < 4; ++slot)
            if (const int shape = ToInt(item->_ItemInfo_New.GetEmblemShape(slot)); shape >= 1 && shape <= 4)
                ++open[shape - 1];
        bool isDone = true;
        for (int shape = 0; shape < 4; ++shape) isDone &= open[shape] >= selected[shape];
        if (isDone) {
            SimpleAlarmManager::Toast(
                Words("Control_Emblem_Equip.CoAutoChange.400.64", "홈 자동 변경이 완료되었습니다."), true);
            break;
        }
        if (!isFirst) co_await Seconds(autoInterval);
        ChangeSlots();
        while (!Window().ReceiveSlotOpen) co_await NextFrame();
    }
    EndAuto();
}
