// What the panel shows, and the skill points that the player spends there.
#include "ui/skills/MugongCon_SkillInfo_New.h"

#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/skills/Mugong_Detail_TextSet.h"
#include "ui/skills/SkillPlaces.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "world/control/PlayerControl.h"

COMPONENT(MugongCon_SkillInfo_New, UICon,
          FIELDS(_e_OpenType, Test, _SkillIcon, _Text_Name, _Text_Grade, _Text_SkillLevel, _Text_SkillUpgrade,
                 mugong_Detail_TextSets, _LineObject, _Button_Upgrade, _Button_GrowUp, _Button_Plus, rect_Content),
          ACTIONS(Close, ClickPlus, Click_SkillUpgrade, Click_Upgrade))
OPTIONAL(MugongCon_SkillInfo_New, Test, Click_Upgrade) // for layouts

// --- Which skill it shows

Ref<UICon_Mugong_New> MugongCon_SkillInfo_New::SkillWindow() const {
    return Object().GetComponentInParent<UICon_Mugong_New>();
}

// Takes the level from the learned skill, or the table's first level for one not learned yet, and
// then looks up the row of that level. The level is overwritten even if the row is missing;
// textdata is then null, and both callers answer that with Close.
bool MugongCon_SkillInfo_New::ReadSkill() {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(_iSelectedSkillIndex);
    _iSelectedSkillLevel =
        held ? held->iSkillLevel
             : TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_FirstLevel.Get(_iSelectedSkillIndex);
    textdata = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(_iSelectedSkillIndex, _iSelectedSkillLevel);
    return textdata;
}

// The index is stored first because ReadSkill works from it. Points planned for the previous skill
// are dropped before the skill window is told, so that it counts none of them against the new
// skill. ShowSkill and what it calls read textdata without a check, so a missing row has to end in
// Close before that.
void MugongCon_SkillInfo_New::ClickSkillListItem(int SkillIndex) {
    _iSelectedSkillIndex = SkillIndex;
    const bool isLearned = HeldSkills::Find(SkillIndex) != nullptr;
    iGrownSkillPoint = 0;
    TellPoints();
    if (!ReadSkill()) return Close();
    // Only a learned skill that may run automatically and isn't passive gets its places marked on
    // the main screen, and only when the panel is part of the skill window.
    if (isLearned && SkillWindow() && textdata->IsCanAutoAble() && textdata->_SkillDetailType != SkillType_New::Passive)
        SkillPlaces::MarkOnScreen(SkillIndex);
    Open();
    ShowSkill();
    WriteText(_Text_SkillUpgrade, HeldSkills::TrainingTitle());
}

void MugongCon_SkillInfo_New::UpdateInfo() {
    // Kept before ReadSkill overwrites it, as the comparison below is the only sign that the level
    // has changed.
    const int before = _iSelectedSkillLevel;
    // Close leaves 0 here, so a closed panel ignores changes.
    if (_iSelectedSkillIndex == 0) return;
    if (!ReadSkill()) return Close();
    if (_iSelectedSkillLevel != before) iGrownSkillPoint = 0; // the skill has risen, so the planned points are spent
    ShowSkill();
}

// Gives up the choice as well as the panel: with the index at 0 UpdateInfo does nothing, and with
// textdata null the plus button does nothing.
void MugongCon_SkillInfo_New::Close() {
    // Other windows have no list row to release and no marks to clear, and a skill window that
    // isn't shown is left alone too.
    if (const auto window = SkillWindow(); IsShown(window)) {
        window->Select_ListItem(nullptr);
        SkillPlaces::MarkOnScreen(0);
    }
    iGrownSkillPoint = 0;
    TellPoints();
    _iSelectedSkillIndex = _iSelectedSkillLevel = 0;
    textdata = nullptr;
    UICon::Close();
}

// Counts as Active while no skill is shown, so callers needn't check for a row.
SkillBaseType MugongCon_SkillInfo_New::GetCurrentSkillType() const {
    return textdata ? textdata->_SkillBaseType : SkillBaseType::Active;
}

// --- What it shows

static void RaiseTextsBy(const Ref<RectTransform>& texts, float height) {
    // Moves only the lower edge of the scrolling view around the texts and keeps its left edge.
    // Layouts without such a view stay as they are.
    const Ref<ScrollView> view = texts ? texts->Object().GetComponentInParent<ScrollView>() : nullptr;
    if (!view) return;
    RectTransform& frame = *view->GetComponent<RectTransform>();
    frame.SetOffsetMin({frame.OffsetMin().X, height});
}

void MugongCon_SkillInfo_New::SetBottonCon() {
    const bool onlyDescribes = _e_OpenType == enum_OpenType::e_Mugong_ItemInfo;
    // textdata must be set here unless the panel only describes an item, since IsShownOff may read
    // it. Points can raise a learned skill below its last level, but not an awakening in the
    // window of looks.
    const bool canRaise = !onlyDescribes && !IsShownOff() && CheckCanGrowUpSkill(_iSelectedSkillIndex);
    // The button that drops planned points appears only when the panel is opened as e_Mugong_Con;
    // the other two appear wherever the skill can rise.
    ShowPart(_Button_Upgrade, canRaise && _e_OpenType == enum_OpenType::e_Mugong_Con);
    ShowPart(_Button_GrowUp, canRaise);
    ShowPart(_Button_Plus, canRaise);
    constexpr float Edge = 10, AboveButtons = 126; // room below the texts
    RaiseTextsBy(rect_Content, canRaise ? AboveButtons : Edge);
    ShowUsable();
}

// The player first plans points with the plus button; before that the others do nothing.
void MugongCon_SkillInfo_New::ShowUsable() {
    // Null means that one more point can be planned on top of those already planned; ClickPlus
    // asks the same question, so the look of the button and its effect agree.
    const char* const whyNotRaise = HeldSkills::WhyNotRaise(_iSelectedSkillIndex, iGrownSkillPoint);
    const Ref<Button> plus = _Button_Plus ? _Button_Plus->GetComponentInChildren<Button>(true) : nullptr;
    if (plus) SetUsableUnless(plus->GetComponent<Image>(), whyNotRaise);
    for (const Ref<Button>& button : {_Button_Upgrade, _Button_GrowUp}) SetUsable(button, iGrownSkillPoint > 0);
}

bool MugongCon_SkillInfo_New::IsShownOff() const {
    return _e_OpenType == enum_OpenType::e_Mugong_Appearance && textdata->IsAwakening();
}
void MugongCon_SkillInfo_New::ShowSkill() {
    SetBottonCon();
    SetDetailText();
}
void MugongCon_SkillInfo_New::SetDetailText() {
    // Two levels are in play here: the detail lines use the level with additions from items and
    // gems, while the name and the level text start from the learned one.
    const std::shared_ptr<SkillData> held = HeldSkills::Find(_iSelectedSkillIndex);
    // What the skill does also depends on the levels that items and gems add.
    const int raised = held ? HeldSkills::RaisedRow(_iSelectedSkillIndex)->iSkill_Level : _iSelectedSkillLevel;
    const int last =
        TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_LastLevel.Get(_iSelectedSkillIndex, raised);
    // The preview stops at the last level in the table. With a raised level of 9, a last level of
    // 10 and 2 planned points, the lines get min(2, 10 - 9) = 1 and compare levels 9 and 10.
    for (const Ref<Mugong_Detail_TextSet>& line : mugong_Detail_TextSets)
        if (line) line->Set(_iSelectedSkillIndex, raised, std::min(iGrownSkillPoint, last - raised));
    // Has to follow the loop above: Set shows or hides each line by its value, and would bring
    // back the training line that ShowTraining hides.
    ShowTraining();
    // The lines and their texts must be final by now, as their number and length decide the
    // layout.
    if (rect_Content) rect_Content->RebuildNow();
    if (_SkillIcon) _SkillIcon->SetSkill(_iSelectedSkillIndex, 0);

    const std::string name =
        SkillText(textdata->Skill_Name, _iSelectedSkillLevel, HeldSkills::AddedLevels(_iSelectedSkillIndex));
    WriteText(_Text_Name, TextColours::InColourOfRank(textdata->iSkill_Grade, name));
    // With a learned level of 8 and 2 planned points this compares 8 with 10, followed by the
    // highest level. For a skill not learned the old text stays, but the line below hides it.
    if (held)
        WriteText(
            _Text_SkillLevel,
            fmt::format("{} {} / {}", Words("UI.BASIC.SKILLWORD"),
                        BeforeAndAfter(SkillLevelText(_iSelectedSkillLevel),
                                       SkillLevelText(_iSelectedSkillLevel + iGrownSkillPoint)),
                        SkillLevelText(TextDataHolder::GetTextData_SKillInfo().GetMaxLevel(_iSelectedSkillIndex))));
    ShowPart(_Text_SkillLevel, held && !IsShownOff());
}

// Passive skills, buffs, debuffs and awakenings can't be trained, except for the stances of fighters and gunners.
static bool IsTrained(int skill, const _TextData_SKillInfo_New& level) {
    // Asked before the switch, so that a stance counts as trained whatever type its row has.
    if (TextData_SKillInfo::IsFighterOrGunnerModeSkill(skill)) return true;
    switch (level._SkillDetailType) {
    case SkillType_New::Null:
    case SkillType_New::Passive:
    case SkillType_New::Buff_New:
    case SkillType_New::Debuff:
    case SkillType_New::NomalAtt_Eff: return false;
    default: return !level.IsAwakening();
    }
}
void MugongCon_SkillInfo_New::ShowTraining() {
    const bool isTrained = IsTrained(_iSelectedSkillIndex, *textdata);
    ShowPart(_Text_Grade, isTrained);
    ShowPart(_LineObject, isTrained);
    // Only hides. For a trained skill the line keeps the state that Set gave it.
    if (!isTrained)
        for (const Ref<Mugong_Detail_TextSet>& line : mugong_Detail_TextSets)
            if (line && line->_enum_MugongDetail_Text == enum_MugongDetail_Text::UpgradeEff) ShowPart(line, false);

    const std::shared_ptr<SkillData> held = HeldSkills::Find(_iSelectedSkillIndex);
    // A skill not learned has no stage, so the text is emptied lest the previous skill's stage
    // remain.
    if (!held || IsShownOff()) return WriteText(_Text_Grade, "");
    WriteText(_Text_Grade,
              TextColours::InColourOfRank(
                  textdata->iSkill_Grade,
                  GameMain::GetAutoTranslate("MugongCon_SkillInfo_New.SetDetailText.796.132") +
                      SkillStageText(held->iSkillProficiencyLevel, "MugongCon_SkillInfo_New.SetDetailText.796.215")));
}

// --- Skill points

void MugongCon_SkillInfo_New::TellPoints() const {
    if (const auto window = SkillWindow()) window->ShowBonusPoints();
}

// Compares the learned level with the number of rows: with 10 rows a skill at level 9 can still
// rise, and one at level 10 can't. Levels added by items don't count.
bool MugongCon_SkillInfo_New::CheckCanGrowUpSkill(int SkillIndex) {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(SkillIndex);
    const auto* levels = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Find(SkillIndex);
    return held && levels && held->iSkillLevel < levels->Count();
}

void MugongCon_SkillInfo_New::ClickPlus() {
    if (!textdata || HeldSkills::WhyNotRaise(_iSelectedSkillIndex, iGrownSkillPoint)) return;
    ++iGrownSkillPoint;
    TellPoints();
    ShowSkill();
}

// Confirming without a planned point takes the same path as cancelling: the plan goes back to 0
// and the texts lose their preview.
void MugongCon_SkillInfo_New::Click_SkillUpgrade(bool isUpgrade) {
    if (isUpgrade && textdata && iGrownSkillPoint >= 1) return SpendPoints();
    iGrownSkillPoint = 0;
    TellPoints();
    if (textdata) ShowSkill();
}
void MugongCon_SkillInfo_New::SpendPoints() {
    // Copied before the request, because iGrownSkillPoint may have changed when the answer
    // arrives; UpdateInfo, for one, sets it to 0 when the level has risen. For types whose points
    // aren't told later the amount is 0.
    const int toldLater = TextData_SKillInfo::ArePointsToldLater(GetCurrentSkillType()) ? iGrownSkillPoint : 0;
    // The request names the level to reach, not the number of points: level 8 with 2 planned
    // points asks for 10.
    Requests::Ask(
        *this,
        [this] { Game().networkMain->SkillUpgrade(_iSelectedSkillIndex, _iSelectedSkillLevel + iGrownSkillPoint); },
        [this, toldLater](RequestEnd how) {
            // Without an answer nothing is deducted and the plan stays, so the player can confirm
            // again.
            if (how != RequestEnd::Answered) return;
            Game()._PlayData->_Stat.SpendSkillPoints(toldLater);
            TellPoints();
            ShowUsable();
        });
}
