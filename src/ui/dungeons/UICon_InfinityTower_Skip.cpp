#include "engine/Numbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TowerTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_InfinityTower_Skip, UICon, FIELDS(_CountSlider, _Arr_ItemIcon, _Text_Exp, _Text_Count, Text_Entries),
          ACTIONS(SliderChange, ConfirmButton, CloseButton, ClickPlus, ClickMinus))

void UICon_InfinityTower_Skip::OpenUI(const _TextData_InfinityTower& row) {
    _TextData_TowerInfo = &row;
    UICon::Open();
    WriteText(Text_Entries, UICon_Confirm_InfinityTower::EntriesText());
    _CountSlider->SetValue(0); // the least there is
    SliderChange();
}
void UICon_InfinityTower_Skip::SetInfo(const SP_INFINITYTOWER_INFO& info) {
    iChallengeCount = info.i32EnterCount;
    _CountSlider->SetRange(1, static_cast<float>(iChallengeCount));
}
void UICon_InfinityTower_Skip::CloseButton() {
    Close();
}

void UICon_InfinityTower_Skip::SliderChange() {
    iCurrentCount = TruncateToInt<int>(std::floor(_CountSlider->Value()));
    _Text_Count->SetText(std::to_string(iCurrentCount));
    if (!_TextData_TowerInfo) return;
    const _TextData_InfinityTower& floor = *_TextData_TowerInfo;
    _Text_Exp->SetText(Amount(floor.i64AgainClearEXP * iCurrentCount));
    for (int i = 0; i < _Arr_ItemIcon.Count(); ++i) {
        const int item = floor.strAgainRewardID.Has(i) ? ParseNumberOr(floor.strAgainRewardID[i], 0) : 0;
        const int count = floor.strAgainRewardCount.Has(i) ? ParseNumberOr(floor.strAgainRewardCount[i], 0) : 0;
        const bool isKnown = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Contains(item);
        if (item != 0 && !isKnown) Log::Info("없는 아이템 인덱스 : {}", item);
        ShowPart(_Arr_ItemIcon[i], isKnown);
        if (isKnown)
            _Arr_ItemIcon[i]->SetItemIcon(item, i < 4 && floor.strAgainRewardBoundType[i], count * iCurrentCount, true,
                                          enum_ItemIcon_Type::Basic);
    }
}
void UICon_InfinityTower_Skip::ClickPlus() {
    if (_CountSlider->Value() < _CountSlider->Max()) _CountSlider->SetValue(_CountSlider->Value() + 1);
}
void UICon_InfinityTower_Skip::ClickMinus() {
    if (_CountSlider->Value() > _CountSlider->Min()) _CountSlider->SetValue(_CountSlider->Value() - 1);
}

void UICon_InfinityTower_Skip::ConfirmButton() {
    if (iCurrentCount > iChallengeCount)
        ToastWords("UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR");
    else if (_TextData_TowerInfo)
        Game().networkMain->ClickSkip(_TextData_TowerInfo->i32Floor, iCurrentCount);
    CloseButton();
}
