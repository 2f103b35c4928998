/*
 * Builds the label and value of one line in a skill's description. The kind of the line picks an
 * entry in a constant table, which holds the label and a function for the value. That function
 * gets two table rows, the skill as it is and as it would be after the planned levels, so a single
 * call yields both the present value and the preview. Set ties this together and also decides
 * whether the line is visible, mostly by whether the value is empty.
 */
#include "ui/skills/Mugong_Detail_TextSet.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/stones/UICon_Gem.h"

COMPONENT(Mugong_Detail_TextSet, Component, FIELDS(_enum_MugongDetail_Text, Text_Key, TextValue), ACTIONS())

using Line = enum_MugongDetail_Text;
using Row = _TextData_SKillInfo_New;

namespace {
// The skill at the shown level, and at the level that the player is about to buy; both are the same while he buys none.
struct Levels {
    // References into the skill table, not copies; without planned levels both name the same row.
    const Row &Now, &Then;
};

// No pause gives an empty text rather than a zero.
std::string CoolTime(const Row& row) {
    return row.PauseMs() != 0 ? CoolTimeText(row.PauseMs()) : "";
}
std::string ManaCost(const Row& row) {
    return row.Skill_Cost_Mana != 0 ? EnergyText(row.NeedMP()) : "";
}

// The row after the purchase writes the text and gets the present row to compare with. If gems
// raise the skill, a coloured note with the number of levels follows.
std::string Effects(const Levels& skill) {
    const std::string text = skill.Then.Get_SkillEffect(skill.Now);
    const int byGems = UICon_Gem::GetSkillLvUp(skill.Now.iSkill_Index);
    if (byGems < 1) return text;
    const std::string note = GameMain::GetAutoTranslate("Mugong_Detail_TextSet.GetKeyValue.288.39");
    // Only the closing bracket is added here, so the translated note has to bring the opening one.
    return text + TextColours::RichTextColor(enum_TextColor::Rank_4, note + ToText(byGems) + ")");
}

std::string TrainingEffect(int skill) {
    const _TextData_SkillproficiencyInfo* training = HeldSkills::Training(skill);
    const std::shared_ptr<SkillData> held = HeldSkills::Find(skill);
    if (!training || !held) return {};
    const int stage = held->iSkillProficiencyLevel;
    // Stages count from 1 and the list from 0, so stage 3 needs entry 2. Where the list has no
    // such entry, as at stage 0, a fixed text takes the place of the percentage.
    if (!training->iEachSkill_Damage.Has(stage - 1))
        return GameMain::GetAutoTranslate("Mugong_Detail_TextSet.GetKeyValue.278.29");
    return HarmOfStage(training, stage);
}

// Another skill that may happen in addition.
std::string SpecialEffects(const Levels& skill) {
    if (!skill.Now.IsGetSpecialEffIndex()) return "";
    // The level after the purchase goes first and the present one last.
    return TextDataHolder::GetTextData_SKillInfo().GetSpecialEffectData(skill.Now.iSkill_Index, skill.Then.iSkill_Level,
                                                                        skill.Now.iSkill_Level);
}

// Value is a plain function pointer, so the lambdas in the table can't capture anything; all they
// need has to come through Levels.
struct DetailLine {
    Line Kind;
    const char* Label;
    std::string (*Value)(const Levels& skill);
    const char* LabelOfMagic = nullptr; // for classes whose skills are magic
};
// For kinds that have a label but no value to show; Set hides their lines.
std::string NoValue(const Levels&) {
    return "";
}
// A new kind of line needs an entry here, because LineOf relies on finding one. The order of the
// entries has no effect on the screen.
constexpr DetailLine detailLines[]{
    {Line::Explain, "UI.Skill.Tap.Explain",
     [](const Levels& skill) { return ReplaceAll(skill.Now.Skill_Explain, "|", "\n"); }},
    {Line::Kind, "UI.Skill.Tap.Kind", NoValue},
    {Line::Job, "UI.Skill.Tap.Job",
     [](const Levels& skill) { return TextDataHolder::GetTextData_SKillInfo().GetSkillJob(skill.Now.iSkill_Index); }},
    {Line::Duration, "UI.Skill.Tap.Duration", NoValue},
    {Line::CoolTime, "UI.Skill.Tap.ReuseTime",
     [](const Levels& skill) { return BeforeAndAfter(CoolTime(skill.Now), CoolTime(skill.Then)); }},
    {Line::NeedMana, "UI.Skill.Tap.Mp",
     [](const Levels& skill) { return BeforeAndAfter(ManaCost(skill.Now), ManaCost(skill.Then)); }},
    {Line::Effect, "UI.Skill.Tap.Effect2", Effects, "UI.Skill.Tap.Effect"},
    {Line::UpgradeEff, "UI.Skill.Tap.UpgradeEff",
     [](const Levels& skill) { return TrainingEffect(skill.Now.iSkill_Index); }},
    {Line::SpecialChance1, "UI.Skill.Tap.SpecialEff", SpecialEffects},
};
const DetailLine& LineOf(Line kind) { // the table has every kind
    return *std::ranges::find(detailLines, kind, &DetailLine::Kind);
}
} // namespace

// Null training counts as 0 percent, so the caller needn't check for it.
std::string HarmOfStage(const _TextData_SkillproficiencyInfo* training, int stage) {
    return Words("SKO_DAMAGE") + PercentText(training ? training->MoreHarmAt(stage) : 0.f);
}

void Mugong_Detail_TextSet::Set(int SkillIndex, int SkillLevel, int plusStat) {
    const Row* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(SkillIndex, SkillLevel);
    if (!row) return;
    const std::string value = GetKeyValue(*row, plusStat);
    Text_Key->SetText(GetKey());
    TextValue->SetText(value);
    // For this kind the type of the skill decides, not the value: passive skills hide the line and
    // all others show it.
    if (_enum_MugongDetail_Text == Line::NeedMana) // also a 0: the player wants to know that the skill costs none
        Object().SetActive(row->_SkillDetailType != SkillType_New::Passive);
    else
        Object().SetActive(!value.empty() && value != "0");
}

// The label for magic is used only if the entry has one and the player's skills are magic;
// otherwise the ordinary label serves.
std::string Mugong_Detail_TextSet::GetKey() const {
    const DetailLine& line = LineOf(_enum_MugongDetail_Text);
    return Words(line.LabelOfMagic && HeldSkills::AreMagic() ? line.LabelOfMagic : line.Label);
}

// At level 8 with 2 planned levels this passes the rows of levels 8 and 10. If the higher row is
// missing the value is empty, and with it the preview and the present value both disappear.
std::string Mugong_Detail_TextSet::GetKeyValue(const Row& now, int plus) const {
    const Row* then =
        plus > 0 ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(now.iSkill_Index, now.iSkill_Level + plus)
                 : &now;
    return then ? WithoutEmptyDecimals(LineOf(_enum_MugongDetail_Text).Value({now, *then})) : "";
}
