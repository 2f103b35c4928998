/*
 * Lets the player choose with a slider how much experience one skill gets, and previews the stage
 * this reaches. SetInfo picks the skill and calls UpdateExp, which sets the slider's range;
 * changes then pass through OnSliderValueChange to LevelCheck, which redraws the bars and texts.
 * The plus buttons don't change the chosen amount themselves but move the slider. ClickGrowUp only
 * asks, and the request goes out from ClickUpgradeConfirm.
 */
#include "ui/skills/SkillGrowUpCon.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/SkillText.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/Slider_Animation.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/skills/Mugong_Detail_TextSet.h"

COMPONENT(SkillGrowUpCon, Component,
          FIELDS(SkillIcon, CurrentExp, ExpectExp, Text_SkillName, Text_SkillGrade, Text_CurrentLevel, Text_CurrentExp,
                 Text_ExpectLevel, Text_ExpectExp, Text_CurrentGain, Text_ExpectGain, Text_HoldExp, Text_CurValue,
                 _slider_Animation_GrowExp),
          ACTIONS(ClickPlus, ClickPlusLevel, ClickMax, ClickGrowUp, Close))

static std::string Percent(float part) {
    return ExpPartText(part, {.All = true});
}

void SkillGrowUpCon::Created() {
    _slider_Animation_GrowExp->ChooseNumber(this, &SkillGrowUpCon::OnSliderValueChange);
}
void SkillGrowUpCon::Disabled() {
    // Closing the panel forgets the skill, so SetInfo has to be called at each opening.
    currentIdx = useExp = 0;
}

int SkillGrowUpCon::Stages() const {
    return skillInfo ? skillInfo->iEachSkill_NeedExp.Count() : 0;
}
// Gives 0 outside the table and also while skillInfo is null. The loop in UpdateExp relies on this
// to end.
int SkillGrowUpCon::Need(int stage) const {
    return stage >= 0 && stage < Stages() ? skillInfo->iEachSkill_NeedExp[stage] : 0;
}

void SkillGrowUpCon::SetInfo(int index) {
    currentIdx = index;
    SkillIcon->SetSkill(index, 0);
    // Needs the new currentIdx, and runs before the row is looked up, so the slider is set even
    // when there is no name to show.
    UpdateExp(0);
    const _TextData_SKillInfo_New* row = HeldSkills::Row(index);
    if (!row) return;
    Text_SkillName->SetText(SkillText(row->Skill_Name, row->iSkill_Level));
    Text_SkillGrade->SetText(GameNames::GetGradeName(row->iSkill_Grade) +
                             HeldSkills::InWordsOfOwnClass(Words("SkillGrowUpCon.SetSkillText.89.25"),
                                                           Words("SkillGrowUpCon.SetSkillText.94.25"),
                                                           Words("SkillGrowUpCon.SetSkillText.97.25")));
}

void SkillGrowUpCon::PoolChanged() {
    // Passing the present value keeps the player's choice, cut down if the pool no longer covers
    // it.
    UpdateExp(_slider_Animation_GrowExp->slider->Value());
}
// With needs of 100, 200 and 300, a skill at stage 1 with 50 experience lacks 200 - 50 + 300 =
// 450. If the player has 400 to spend, the slider ends at 400.
void SkillGrowUpCon::UpdateExp(float chosen) {
    skillInfo = HeldSkills::Training(currentIdx);
    needExp = 0;
    const std::shared_ptr<SkillData> held = HeldSkills::Find(currentIdx);
    if (!held) return;
    const int stage = held->iSkillProficiencyLevel;
    if (stage < Stages()) needExp = Need(stage) - static_cast<int>(held->iSkillExp);
    for (int next = stage + 1; Need(next) >= 1; ++next) needExp += Need(next);
    // The lower bound keeps the range from turning negative when the skill holds more than its
    // stages still need.
    const auto most = static_cast<float>(std::max(0, std::min(Game().skillExp, needExp)));
    _slider_Animation_GrowExp->slider->SetRange(0, most);
    _slider_Animation_GrowExp->SliderAnimStop_Immediately(std::min(chosen, most));
    // Called directly, so that the texts follow a changed pool even where the slider's value stays
    // the same.
    OnSliderValueChange(_slider_Animation_GrowExp->slider->Value());
}

void SkillGrowUpCon::OnSliderValueChange(float fValue) {
    const Slider& slider = *_slider_Animation_GrowExp->slider;
    // Drops the fraction, so 12.9 spends 12. The bars still get the value with its fraction.
    useExp = TruncateToInt<int>(fValue);
    Text_CurValue->SetText(ExpText(TruncateToInt<int>(slider.Value()), TruncateToInt<int>(slider.Max())));
    Text_HoldExp->SetText(ExpText(Game().skillExp - useExp));
    ShowPart(ExpectExp, true);
    LevelCheck(fValue);
}

void SkillGrowUpCon::ShowStages(int now, int reached) {
    Text_CurrentGain->SetText(HarmOfStage(skillInfo, now));
    // When the amount reaches no new stage, both sides would say the same, so only the expected
    // one stays visible.
    ShowPart(Text_CurrentGain, reached != now);
    Text_ExpectGain->SetText(HarmOfStage(skillInfo, reached));
    constexpr const char* Unit = "SkillGrowUpCon.LevelCheck.186.52";
    Text_CurrentLevel->SetText(SkillStageText(now, Unit));
    ShowPart(Text_CurrentLevel, reached != now);
    Text_ExpectLevel->SetText(SkillStageText(reached, Unit));
}

// Spends the amount stage by stage. With needs of 100, 200 and 300, a skill at stage 0 with 50
// experience and 180 chosen has 230; stage 0 takes 100, and the remaining 130 fill 65% of stage 1.
void SkillGrowUpCon::LevelCheck(float checkVal) {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(currentIdx);
    if (!held) return;
    const int stage = held->iSkillProficiencyLevel;
    int reached = stage;
    float rest = static_cast<float>(held->iSkillExp) + checkVal;
    while (reached < Stages() && rest >= static_cast<float>(Need(reached))) {
        rest -= static_cast<float>(Need(reached));
        ++reached;
    }
    // ClickPlusLevel counts on from this stage, so repeated presses climb further.
    skillAttemptUpgradeLevel = reached;
    ShowStages(stage, reached);
    const float done = HeldSkills::StageDone(currentIdx);
    CurrentExp->SetFillAmount(done);
    // After the last stage there is no next need to divide by, so the bar is simply full.
    if (reached >= Stages()) {
        ExpectExp->SetFillAmount(1);
        ShowPart(Text_CurrentExp, false);
        Text_CurrentExp->SetText("100%");
        return Text_ExpectExp->SetText("100%");
    }
    // A stage that needs 0 is passed by the loop above as long as rest isn't negative, so it
    // doesn't become the divisor here.
    const float part = rest / static_cast<float>(Need(reached));
    ExpectExp->SetFillAmount(part);
    ShowPart(Text_CurrentExp, checkVal > 0); // otherwise both are the same
    Text_CurrentExp->SetText(Percent(done));
    Text_ExpectExp->SetText(Percent(part));
}

// --- Its buttons

void SkillGrowUpCon::ClickPlus(int value) {
    _slider_Animation_GrowExp->AddValue(static_cast<float>(value));
}
void SkillGrowUpCon::ClickMax() {
    ClickPlus(std::min(Game().skillExp, needExp));
}
// With needs of 100 and 200 and 50 experience held at stage 0, the first press for one stage adds
// 50 and the next adds 200. Whatever already fills part of a later stage is carried along.
void SkillGrowUpCon::ClickPlusLevel(int value) {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(currentIdx);
    if (!held) return;
    const int from = skillAttemptUpgradeLevel, goal = std::min(from + value, Stages());
    // True at the last stage, where there is nothing to add.
    if (goal <= from) return;
    // This part of the stage is already done.
    int sum = from == held->iSkillProficiencyLevel ? -static_cast<int>(held->iSkillExp) : 0;
    for (int stage = from; stage < goal; ++stage) sum += Need(stage);
    ClickPlus(sum);
}

void SkillGrowUpCon::ClickGrowUp() {
    if (_slider_Animation_GrowExp->slider->Value() < 1) return ToastWords("SkillGrowUpCon.ClickGrowUp.310.60");
    const _TextData_SKillInfo_New* row = HeldSkills::Row(currentIdx);
    const std::string spent = GameMain::GetTranslationFile("UI.SKILL.PRACTICE_COST", {"<SKILL_NAME>", "<EXP>"},
                                                           {row ? row->Skill_Name : "", ExpText(useExp)});
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &SkillGrowUpCon::ClickUpgradeConfirm},
                                          spent + "\n" + Words("SkillGrowUpCon.ClickGrowUp.313.87"));
}
void SkillGrowUpCon::ClickUpgradeConfirm(bool confirm) {
    // Both values are read when the answer comes, not when the question was asked, so they have to
    // last until then.
    if (confirm) Game().networkMain->SkillGrowUp(currentIdx, useExp);
}
