// The panel in the window of training that shows all stages of the chosen skill.
#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/KnownNumbers.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/skills/SkillGrowUpCon.h"
#include "ui/skills/UICon_SkillUpgrade.h"

COMPONENT(SkillUpgradeCon, Component,
          FIELDS(Text_SkillGradeEffScroll, Text_SkillGradeEffValueScroll, Text_SkillGradeEffValuePerScroll,
                 Img_SkillResetButton, Img_SkillLearnButton, Confirm_growUp, _SkillUpgradeEff, _RectEffectLine,
                 _ScrollRect),
          ACTIONS(ClickUpgrade, ClickReset))

static constexpr float LineHeight = 39; // one line for each stage

// Spaces the lines of the three columns so that each stage is as high as its mark.
void SkillUpgradeCon::Created() {
    // The spacing is a factor of the font's own line height: a line measured at 26 needs 39 / 26 =
    // 1.5. Measuring takes some text, hence the "0" that is cleared afterwards.
    for (const Ref<Text>& column :
         {Text_SkillGradeEffScroll, Text_SkillGradeEffValueScroll, Text_SkillGradeEffValuePerScroll}) {
        column->SetText("0");
        TextStyle style = column->Style();
        style.LineSpacing = LineHeight / column->PreferredHeight();
        column->SetStyle(style);
        column->SetText("");
    }
}
void SkillUpgradeCon::MarkStage(int stage) {
    // Stage 0 is the top line, so stage 3 puts the mark 117 below the start. This fits the columns
    // only while both use LineHeight.
    if (_RectEffectLine) _RectEffectLine->SetAnchoredPosition({0, -LineHeight * static_cast<float>(stage)});
}

void SkillUpgradeCon::SkilInfoSet(int index) {
    if (!TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Contains(index)) return;
    // The panel may still be open for the skill chosen before.
    ShowPart(Confirm_growUp, false);
    currentIdx = index;
    // No stage is -1, so the next SkillEffectSet scrolls to the stage of the new skill even if its
    // number is the same as before.
    shownStage = -1;
    ShowTraining();
}
void SkillUpgradeCon::ShowTraining() {
    SkillEffectSet();
    ShowPart(_SkillUpgradeEff, false);
    LightTraining();
}
void SkillUpgradeCon::LightTraining() {
    const int resetItemCount = Game().CountToSpend(KnownItem::TrainingCharm);
    SetUsable(Img_SkillResetButton, resetItemCount > 0);
    SetUsable(Img_SkillLearnButton, HeldSkills::Find(currentIdx) != nullptr);
    if (Game().skillExp < 1) SetLit(Img_SkillLearnButton, false); // a press says what is missing
}

// First moves the mark and the scroll position, then rewrites the columns. A skill that isn't
// learned still gets its columns, but no mark and no coloured line.
void SkillUpgradeCon::SkillEffectSet() {
    const _TextData_SkillproficiencyInfo* row = HeldSkills::Training(currentIdx);
    if (!row) return;
    const std::shared_ptr<SkillData> held = HeldSkills::Find(currentIdx);
    if (held) {
        const int last = row->iEachSkill_Damage.Count(), stage = held->iSkillProficiencyLevel;
        MarkStage(stage);
        // Stores the new stage and compares it with the old one in one step, so a refresh at the
        // same stage leaves the scroll position alone.
        const bool isOther = std::exchange(shownStage, stage) != stage; // otherwise the player may be reading elsewhere
        if (_ScrollRect && isOther)
            _ScrollRect->SetVerticalPosition(static_cast<float>(last - stage) / static_cast<float>(last));
    }
    // A stage without a value: the columns stay as they are.
    if (std::ranges::count(row->iEachSkill_Damage, 0) > 0) return;
    ShowPart(_RectEffectLine, held != nullptr);
    WriteColumns(*row, held ? held->iSkillProficiencyLevel : -1);
}

// Writes one more line than there are values, because stage 0 comes first. All three columns get a
// line in each round, which keeps a stage at the same height in each of them. A present of -1
// matches no stage and colours nothing.
void SkillUpgradeCon::WriteColumns(const _TextData_SkillproficiencyInfo& row, int present) {
    // The value has a column of its own, so its placeholder is cut out together with the percent
    // sign before the name is filled in.
    std::string effect = ReplaceAll(Words("UI.SKILL_UPGRADE.STEP_EFF"), "<SKILL_VALUE>%", "");
    effect = ReplaceAll(effect, "<SKILL_NAME>", row.strSkillName);
    std::string stages, effects, values;
    for (int stage = 0; stage <= row.iEachSkill_Damage.Count(); ++stage) {
        const auto add = [&](std::string& column, enum_TextColor colour, const std::string& text) {
            column += (stage == present ? TextColours::RichTextColor(colour, text) : text) + "\n";
        };
        add(stages, enum_TextColor::Yellow, SkillStageText(stage, "UI.SKILL_UPGRADE.STEP"));
        add(effects, enum_TextColor::White, effect);
        // nothing yet at first, but as wide as most of what follows
        const std::string more = stage == 0 ? PercentText(0, "F1") : PercentText(row.MoreHarmAt(stage));
        add(values, enum_TextColor::Yellow, more);
    }
    Text_SkillGradeEffScroll->SetText(stages);
    Text_SkillGradeEffValueScroll->SetText(effects);
    Text_SkillGradeEffValuePerScroll->SetText(values);
}

void SkillUpgradeCon::ClickUpgrade() {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(currentIdx);
    const _TextData_SkillproficiencyInfo* row = HeldSkills::Training(currentIdx);
    // Comes first, so a player without experience to spend is told that, even if the skill isn't
    // learned either.
    if (Game().skillExp < 1) return ToastWords("SkillUpgradeCon.ClickUpgrade.240.60");
    if (!held || !row) return ToastWords("SkillUpgradeCon.ClickUpgrade.246.60");
    // The table has one need for each step up, so a stage equal to its count is the last one.
    if (held->iSkillProficiencyLevel >= row->iEachSkill_NeedExp.Count())
        return ToastWords("SkillUpgradeCon.ClickUpgrade.252.60");
    ShowPart(Confirm_growUp, true);
    // Needed at every opening, since the panel forgets its skill when it is disabled.
    Confirm_growUp->SetInfo(currentIdx);
}

void SkillUpgradeCon::ClickReset() {
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &SkillUpgradeCon::ClickResetConfirm},
                                          Words("SkillUpgradeCon.ClickReset.263.85"));
}
void SkillUpgradeCon::ClickResetConfirm(bool confirm) {
    // Resets the skill that is chosen when the answer comes.
    if (confirm) Game().networkMain->SkillReset(currentIdx);
}
