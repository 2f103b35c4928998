/*
 * Shows the season pass in a plainer way than its base class: the level with two bars, the period
 * in brackets, and a taken reward just by its state.
 */
#include "ui/events/SeasonPassCon.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "protocol/Events.h"
#include "tables/events/EventTables.h"
#include "ui/framework/looks/GoalBar.h"

COMPONENT(SeasonPassCon, UICon_SeasonPass, FIELDS(Img_StepProgress), ACTIONS())
OPTIONAL(SeasonPassCon, Img_StepProgress) // the layout of the window has no such bar

void SeasonPassCon::Close() {
    // Names UICon and not the direct base, so nothing that UICon_SeasonPass does on closing runs
    // here.
    UICon::Close();
}

void SeasonPassCon::ShowLevel(const stSeasonPassSendInfo& info, const Levels& steps) {
    constexpr float Full = 1;
    const _TextData_SeasonPass_Reward* next = steps.Get(iPassLevel + 1); // null at the highest level
    Text_PassLevel->SetText(PassStageText(iPassLevel, "SeasonPassCon.SetPassInfo.188.63"));
    ShowGoalBar(Img_PassExp, info._i32Exp, next ? next->_i32NeedEXP : 0, Full);
    // Levels count from 0, so the goal is one less than the number of rows: with 11 rows, level 5
    // is 5 of 10.
    ShowGoalBar(Img_StepProgress, iPassLevel, List_PassSteps.Count() - 1, Full);
}
void SeasonPassCon::ShowPeriods(const _TextData_SeasonPass& pass) {
    const PassSeason season = pass.Season();
    Text_SeasonPassPeriod->SetText("(" + PeriodText(season.Start, season.End, true) + ")");
}
void SeasonPassCon::ShowTaken(SeasonPassStepReward& reward) {
    reward.SetStepState(true, false);
}
