/*
 * Shows one held skill in detail and raises it with a stone. Open stores the skill, and the lines,
 * the button and the later request all read it from there. The skill's type decides which lines
 * are shown and which are folded away. One check decides whether the skill can rise: it sets the
 * look of the button, answers a press on it, and runs again after the player has confirmed, just
 * before the request goes out.
 */
#include "ui/older/skills/MugongCon_Detail_Info.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/SkillText.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillUpgradeInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/skills/MugongCon_SkillInfo.h"

COMPONENT(SkillInfoText_Set, Component, FIELDS(Kind, Value), ACTIONS())
COMPONENT(MugongCon_Detail_Info, Component,
          FIELDS(ItemIcon_NewSkill, Image_UpgradeButton, Text_UpgradeButton, TextSkillName,
                 skillInfoText_Set_Atk_Parent, skillInfoText_Set_Def_Parent, skillInfoText_Set_Type,
                 skillInfoText_Set_Atk_Job, skillInfoText_Set_Atk_Mana, skillInfoText_Set_Atk_CoolTime,
                 skillInfoText_Set_Atk_Value, skillInfoText_Set_Atk_Range, skillInfoText_Set_Def,
                 skillInfoText_Set_Effect, Test, NeedTest),
          ACTIONS(Click_Upgrade, Close))
OPTIONAL(MugongCon_Detail_Info, Test, NeedTest)

using Result = MugongCon_Detail_Info::Check_CanUprageSkill_Result;

// A layout may lack some of these lines. Tell and Fold then do nothing, so the code that fills the
// panel needn't ask.
static void Tell(const Ref<SkillInfoText_Set>& line, const std::string& value) {
    if (line) line->Show(value);
}
static void Fold(const Ref<SkillInfoText_Set>& line) {
    if (line) line->Hide();
}

void SkillInfoText_Set::Show(const std::string& value) {
    // Fold may have hidden this line for the skill shown before, so it has to be switched on
    // again.
    Object().SetActive(true);
    Value->SetText(value);
}

// --- The lines of the panel

void MugongCon_Detail_Info::Open(int iSkillIndex) {
    // Set before anything else, since the lines and the button are worked out from it.
    iSelected_SkillID = iSkillIndex;
    // Name and icon of the former skill are cleared before the test, so that they don't remain if
    // the panel closes instead.
    ShowPart(TextSkillName, false);
    ItemIcon_NewSkill->SetDirectly("", 0, AtlasType::BundleUIAtlas);
    const _TextData_SKillInfo_New* first = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(iSkillIndex, 1);
    if (!HeldSkills::Find(iSkillIndex) || !first) return Close();
    ShowPart(TextSkillName, true);
    TextSkillName->SetText(first->Skill_Name);
    ItemIcon_NewSkill->SetSkill(first->iSkill_Index, 0);
    ShowLines();
    ShowButton();
    Object().SetActive(true);
}
void MugongCon_Detail_Info::Close() {
    // 0 stands for no chosen skill. The panel around this one is told as well, also when Open
    // itself closes because the skill isn't held or has no first row.
    iSelected_SkillID = 0;
    Object().SetActive(false);
    if (const auto around = Object().GetComponentInParent<MugongCon_SkillInfo>()) around->MugongCon_Detail_InfoClosed();
}

void MugongCon_Detail_Info::ShowLines() {
    // The type comes from the raised row, while the name and the icon in Open come from the row of
    // level 1.
    const _TextData_SKillInfo_New* raised = HeldSkills::RaisedRow(iSelected_SkillID);
    switch (raised ? raised->_SkillDetailType : SkillType_New{}) {
    case SkillType_New::Attack:
    case SkillType_New::Tranning: return SetSkillInfo_AttackPreSet();
    case SkillType_New::Special: return SetSkillInfo_DeffensePreSet();
    case SkillType_New::ETC: return SetSkillInfo_ETCPreSet();
    case SkillType_New::Passive: return SetSkillInfo_PassivePreSet();
    default: return;
    }
}
// Shows the one group of lines that is passed and hides the other; with nullptr both are hidden.
// The line for the type lies outside this choice and is always told.
void MugongCon_Detail_Info::ShowKind(const Ref<SceneObject>& itsLines) {
    for (const Ref<SceneObject>& lines : {skillInfoText_Set_Atk_Parent, skillInfoText_Set_Def_Parent})
        ShowPart(lines, lines == itsLines);
    Tell(skillInfoText_Set_Type, TextDataHolder::GetTextData_SKillInfo().GetSkillType(iSelected_SkillID));
}
void MugongCon_Detail_Info::SetSkillInfo_AttackPreSet() {
    ShowKind(skillInfoText_Set_Atk_Parent);
    const _TextData_SKillInfo_New& row = *HeldSkills::Row(iSelected_SkillID);
    Tell(skillInfoText_Set_Atk_Job, TextDataHolder::GetTextData_SKillInfo().GetSkillJob(iSelected_SkillID));
    Tell(skillInfoText_Set_Atk_CoolTime, CoolTimeText(row.PauseMs()));
    Fold(skillInfoText_Set_Atk_Value);
    Tell(skillInfoText_Set_Atk_Mana, EnergyText(row.NeedMP()));
    Tell(skillInfoText_Set_Atk_Range, RangeText(row));
    SetText_AblityExplain();
}
void MugongCon_Detail_Info::SetSkillInfo_DeffensePreSet() {
    ShowKind(skillInfoText_Set_Def_Parent);
    const _TextData_SKillInfo_New& row = *HeldSkills::Row(iSelected_SkillID);
    // In spite of their names, the lines for cooldown and mana serve defensive skills too. That is
    // why the kinds without them have to fold them explicitly.
    Tell(skillInfoText_Set_Atk_CoolTime, CoolTimeText(row.PauseMs()));
    Tell(skillInfoText_Set_Atk_Mana, EnergyText(row.NeedMP()));
    Fold(skillInfoText_Set_Def);
    SetText_AblityExplain();
}
void MugongCon_Detail_Info::SetSkillInfo_ETCPreSet() {
    ShowKind(nullptr);
    Fold(skillInfoText_Set_Atk_CoolTime);
    Fold(skillInfoText_Set_Atk_Mana);
    SetText_AblityExplain();
}
void MugongCon_Detail_Info::SetSkillInfo_PassivePreSet() {
    ShowKind(nullptr);
    Fold(skillInfoText_Set_Atk_CoolTime);
    Fold(skillInfoText_Set_Atk_Mana);
    SetText_AblityExplain();
}
void MugongCon_Detail_Info::SetText_AblityExplain() {
    const int level = HeldSkills::Find(iSelected_SkillID)->iSkillLevel;
    const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
    const std::pair<const char*, std::string> effects[]{
        {"UI.SKILLUPGRADE.SPAICALSKILL.WORD", table.GetSkillAbilityExplain(iSelected_SkillID, level)},
        {"UI.Tap.BuffList.Effect", WithoutEmptyDecimals(table.GetSkillEffecive(iSelected_SkillID, level))}};
    // All lines are folded first, because the new skill may have fewer effects than the last one.
    for (const Ref<SkillInfoText_Set>& line : skillInfoText_Set_Effect) Fold(line);
    int place = 0;
    for (const auto& [kind, effect] : effects) {
        // The tables give an empty text or "0" when there is nothing to tell. Such an effect takes
        // up no line: if the first is empty and the second is "12", the second stands in the first
        // line.
        const bool isTold = !effect.empty() && effect != "0";
        if (!isTold || !skillInfoText_Set_Effect.Has(place)) continue;
        skillInfoText_Set_Effect[place]->Kind->SetText(Words(kind));
        // With NeedTest the value starts with as many spaces as its heading has UTF-16 units, so a
        // heading of 6 units pushes the text 6 spaces to the right.
        const std::string indent(NeedTest ? Utf16Length(Words(kind)) : 0, ' ');
        Tell(skillInfoText_Set_Effect[place], indent + effect);
        ++place;
    }
}

// --- Raising a skill with a stone

namespace {
struct Answer {
    std::string OnButton, Toast; // Toast: what a press on the button says while the skill can't rise
};
Answer InWords(Result result, int skill) {
    // For results whose button and toast say the same.
    const auto both = [](const char* key) { return Answer{Words(key), Words(key)}; };
    const std::string level = SkillLevelText(DEFINE::SKILL_LV_Need_Item);
    switch (result) {
    // Needs no toast, since the callers show one only for the other results.
    case Result::CanUpgrade: return {Words("MugongCon_Detail_Info.Open.112.43"), ""};
    case Result::Error_HoldSkill: return both("MugongCon_Detail_Info.Open.116.43");
    case Result::CanNotUpgrade_Not_Enough_Level:
        return {Words("MugongCon_Detail_Info.Open.120.43") + level + Words("MugongCon_Detail_Info.Open.120.81"),
                GameMain::GetTranslationFile("UI.MUGONG.DETAIL.MSG.3", "<SKILL_LV>", level)};
    case Result::CanNotUpgrade_EXP: return both("MugongCon_Detail_Info.Open.124.43");
    // The row can be read without a test here, because the check gives this result only after it
    // has found that row.
    case Result::CanNotUpgrade_Not_Enough_Item:
        return {Words("MugongCon_Detail_Info.Open.128.43"),
                Words("MugongCon_Detail_Info.Check_CanUprageSkill.372.64") +
                    std::to_string(HeldSkills::Row(skill)->iSkill_Grade) +
                    Words("MugongCon_Detail_Info.Check_CanUprageSkill.372.100")};
    case Result::CanNotUpgrade_MaxLevel:
        return {Words("MugongCon_Detail_Info.Open.132.43"), Words("UI.ALREADY.MAXIMUM")};
    // Faults in the tables end up here: the button stays without a text, and a press tells the
    // number of the result.
    default: return {"", "ErrorMsg-" + std::to_string(ToInt(result))};
    }
}
} // namespace

void MugongCon_Detail_Info::ShowButton() {
    const Result result = Check_CanUprageSkill(iSelected_SkillID).Result;
    // The button only turns pale, since a press on it still has a use: Click_Upgrade then says why
    // the skill can't rise.
    SetPale(Image_UpgradeButton, result != Result::CanUpgrade);
    Text_UpgradeButton->SetText(InWords(result, iSelected_SkillID).OnButton);
}

// The first obstacle found is the one the player hears of, so the order matters: a skill that is
// too low is reported as such even if the stone is missing too. Only a full pass returns a stone
// along with the result.
MugongCon_Detail_Info::Check MugongCon_Detail_Info::Check_CanUprageSkill(int SkillIndex) const {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(SkillIndex);
    if (!held) return {Result::Error_HoldSkill};
    // Test skips everything but the question whether the skill is held, and no stone is looked
    // for.
    if (Test) return {Result::CanUpgrade};
    if (held->iSkillLevel < DEFINE::SKILL_LV_Need_Item) return {Result::CanNotUpgrade_Not_Enough_Level};
    const _TextData_SKillInfo_New* row = HeldSkills::Row(SkillIndex);
    if (!row) return {Result::Error_TextData};
    // The table has a row for each level, so their number is the highest level: with 10 rows a
    // skill of level 10 is finished.
    if (held->iSkillLevel == TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New[SkillIndex].Count())
        return {Result::CanNotUpgrade_MaxLevel};
    // A grade of 0 is only logged; the check goes on.
    if (row->iSkill_Grade == 0) Log::Error("Cash Skill Rank?");
    // The stone to propose, by its unique number; 0 means that no fitting one was found.
    const uint64_t stone = TextDataHolder::GetTextData_SKillInfo().StoneTakenUnasked(SkillIndex);
    if (stone == 0) return {Result::CanNotUpgrade_Not_Enough_Item};
    // Click_Upgrade reads the chances through this pointer without a test of its own and relies on
    // this one.
    if (!TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(row->iSkill_Index,
                                                                                   row->iSkill_Level))
        return {Result::Error_TextData_UpgradeInfo};
    return {Result::CanUpgrade, stone};
}

void MugongCon_Detail_Info::Click_Upgrade() {
    // Goes straight to the request, without a dialog and with 0 for the stone.
    if (Test) return Confirm_Click_Upgrade(true, 0);
    const Check check = Check_CanUprageSkill(iSelected_SkillID);
    if (check.Result != Result::CanUpgrade) return GameScreen::Toast(InWords(check.Result, iSelected_SkillID).Toast);
    const _TextData_SkillUpgradeInfo& chances =
        *TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(
            iSelected_SkillID, HeldSkills::Find(iSelected_SkillID)->iSkillLevel);
    std::string odds = Words("MugongCon_Detail_Info.Click_Upgrade.412.40");
    const auto now = chances.Chances();
    const std::pair<const char*, double> places[] = {
        {"{0}", now.fSuccessPer}, {"{1}", now.fKeepPer}, {"{2}", now.fFaildPer}};
    // Each round fills one placeholder in the text that the last round left. The table holds
    // percentages and ChanceInText is given a share, so 35 is passed as 0.35.
    for (const auto& [place, percent] : places) odds = ChanceInText(odds, place, percent / 100, {.Most = 4});
    // The stone from the check is only the proposal. The dialog hands back the stone to use, and
    // that one goes into the request.
    UIManager::instance->Confirm_SkillUpgrade(
        {this, [this](bool confirm, int, uint64_t item) { Confirm_Click_Upgrade(confirm, item); }}, iSelected_SkillID,
        check.Stone,
        {.Content = Words("MugongCon_Detail_Info.Click_Upgrade.407.31"),
         .Notes = odds,
         .Title = Words("MugongCon_Detail_Info.Click_Upgrade.406.28"),
         .Yes = Words("UI.ConFirm.Check")});
}
void MugongCon_Detail_Info::Confirm_Click_Upgrade(bool bConfirm, uint64_t ItemUnique) {
    if (!bConfirm) return;
    // Checks again because the skill or the bag may have changed while the dialog was open. The
    // result decides only whether to send; its own stone isn't used.
    const Check check = Check_CanUprageSkill(iSelected_SkillID);
    if (check.Result != Result::CanUpgrade) return GameScreen::Toast(InWords(check.Result, iSelected_SkillID).Toast);
    Game().networkMain->SkillUpgradeWith(iSelected_SkillID, ItemUnique);
}
