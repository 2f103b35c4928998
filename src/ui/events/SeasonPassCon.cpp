#include "ui/events/SeasonPassCon.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/Events.h"
#include "tables/events/EventTables.h"
#include "ui/framework/UIManager.h"
#include "ui/settings/BadgeManager_New.h"

COMPONENT(SeasonPassCon, UICon_SeasonPass, FIELDS(Img_StepProgress), ACTIONS())

void SeasonPassCon::Close() {
    UICon::Close();
    if (const auto badges = UIManager::instance->BadgeManager()) badges->CheckSeasonPassBadge();
    Object().SetActive(false);
}

void SeasonPassCon::ShowLevel(const stSeasonPassSendInfo& info, const Levels& steps) {
    Text_PassLevel->SetText(ToText(iPassLevel) +
                            GameMain::GetAutoTranslate("SeasonPassCon.SetPassInfo.188.63", "레벨"));
    const _TextData_SeasonPass_Reward* next = steps.Get(iPassLevel + 1); // none after the last
    Img_PassExp->SetFillAmount(
        next && next->_i32NeedEXP > 0 ? static_cast<float>(info._i32Exp) / static_cast<float>(next->_i32NeedEXP) : 1);
    const int gaps = List_PassSteps.Count() - 1;
    Img_StepProgress->SetFillAmount(gaps > 0 ? static_cast<float>(iPassLevel) / static_cast<float>(gaps) : 1);
}
void SeasonPassCon::ShowPeriods(const _TextData_SeasonPass& pass) {
    Text_SeasonPassPeriod->SetText("(" + DateText(pass._ui32StartTimeStamp) + " ~ " + DateText(pass._ui32EndTimeStamp) +
                                   ")");
}

void SeasonPassCon::ShowTaken(const ListItem_PassStep& step, int grade) {
    step.List_Rewards[grade]->SetStepState(true, false);
}
void SeasonPassCon::CheckStepState(const SP_SEASONPASS_ALL_REWARD& rewards) {
    if (rewards._i32SeasonPassIndex != iPassIdx) return;
    for (int step = 0; step < List_PassSteps.Count(); ++step)
        for (int slot = 0; slot < Grades; ++slot) ShowSlot(step, slot, rewards._bReward);
}
