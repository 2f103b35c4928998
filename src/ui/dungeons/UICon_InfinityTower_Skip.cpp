// Winning a floor of the tower several times at once, without a fight.
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"

#include "engine/Numbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "requests/NetworkMain.h"
#include "tables/dungeons/TowerTables.h"
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(UICon_InfinityTower_Skip, UICon, FIELDS(_CountSlider, _Arr_ItemIcon, _Text_Exp, _Text_Count, Text_Entries),
          ACTIONS(SliderChange, ConfirmButton, CloseButton, ClickPlus, ClickMinus))

void UICon_InfinityTower_Skip::OpenUI(const _TextData_InfinityTower& row) {
    // Just the address is kept, so the row must live as long as the window may use it.
    _TextData_TowerInfo = &row;
    UICon::Open();
    ShowFollowing(Text_Entries, Refresh::Today, UICon_Confirm_InfinityTower::EntriesText);
    _CountSlider->SetValue(_CountSlider->Min());
    // Called directly, so that the count, experience and rewards are also written for the new
    // floor when the slider already stood at its minimum.
    SliderChange();
}
void UICon_InfinityTower_Skip::SetInfo(const SP_INFINITYTOWER_INFO& info) {
    // The number of entries is both the slider's upper end and the limit that ConfirmButton
    // checks. OpenUI doesn't set the range, but uses the one that was set last.
    iChallengeCount = info.i32EnterCount;
    _CountSlider->SetRange(1, static_cast<float>(iChallengeCount));
}
void UICon_InfinityTower_Skip::CloseButton() {
    Close();
}

void UICon_InfinityTower_Skip::SliderChange() {
    // Part of a step doesn't count: 3.7 gives 3, and the experience and rewards below are then
    // those of three wins.
    iCurrentCount = TruncateToInt<int>(std::floor(_CountSlider->Value()));
    _Text_Count->SetText(ChosenText(iCurrentCount));
    if (!_TextData_TowerInfo) return;
    const _TextData_InfinityTower& floor = *_TextData_TowerInfo;
    _Text_Exp->SetText(ExpText(floor.i64AgainClearEXP * iCurrentCount));
    ShowRewardItems(_Arr_ItemIcon, RewardThings::ForClearing(floor.AgainRewards(), iCurrentCount));
}
void UICon_InfinityTower_Skip::ClickPlus() {
    _CountSlider->SetValue(_CountSlider->Value() + 1);
}
void UICon_InfinityTower_Skip::ClickMinus() {
    _CountSlider->SetValue(_CountSlider->Value() - 1);
}

void UICon_InfinityTower_Skip::ConfirmButton() {
    // With no entries left, a count of 1 is above 0 and brings a message instead of a request. The
    // window closes in either case.
    if (iCurrentCount > iChallengeCount)
        ToastWords("UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR");
    else if (_TextData_TowerInfo)
        Game().networkMain->ClickSkip(_TextData_TowerInfo->i32Floor, iCurrentCount);
    CloseButton();
}
