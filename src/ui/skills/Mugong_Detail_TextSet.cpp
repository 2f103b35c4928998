#include "ui/skills/Mugong_Detail_TextSet.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/stones/UICon_Gem.h"

COMPONENT(Mugong_Detail_TextSet, Component, FIELDS(_enum_MugongDetail_Text, Text_Key, TextValue), ACTIONS())

using Line = enum_MugongDetail_Text;
using Row = _TextData_SKillInfo_New;

namespace {
std::string CoolTime(const Row* row) {
    return row && row->Skill_Own_CoolTime != 0 ? CoolTimeText(row->Skill_Own_CoolTime) : "";
}
std::string ManaCost(const Row* row) {
    return row && row->Skill_Cost_Mana != 0 ? ToText(row->NeedMP()) : "";
}
// "12초 → 10초": the value now, and after the levels that the player is about to buy.
std::string NowAndThen(const std::string& now, const std::string& then) {
    return then.empty() || then == now ? now : now + " → " + then;
}

// The same for an effect, whose name isn't repeated: "피해 +66 → +76".
std::string EffectNowAndThen(const std::string& now, const std::string& then) {
    if (now == then) return now;
    size_t alike = 0;
    while (alike < std::min(now.size(), then.size()) && now[alike] == then[alike]) ++alike;
    const size_t blank = then.rfind(' ', alike);
    return NowAndThen(now, blank == std::string::npos ? then : then.substr(blank + 1));
}
std::string LinesNowAndThen(const std::string& now, const std::string& then) {
    const List<std::string> before = SplitLines(now), after = SplitLines(then);
    if (before.Count() != after.Count()) return then;
    List<std::string> lines;
    for (int i = 0; i < before.Count(); ++i) lines.Add(EffectNowAndThen(before[i], after[i]));
    return Join(lines, "\n");
}

std::string Effects(int skill, const Row& row) {
    const std::string text = row.Get_SkillEffect();
    const int byGems = UICon_Gem::GetSkillLvUp(skill);
    if (byGems < 1) return text;
    const std::string note = GameMain::GetAutoTranslate("Mugong_Detail_TextSet.GetKeyValue.288.39");
    return text + TextColours::RichTextColor(enum_TextColor::Rank_4, note + ToText(byGems) + ")");
}

std::string TrainingEffect(int skill) {
    const _TextData_SkillproficiencyInfo* training = HeldSkills::Training(skill);
    const std::shared_ptr<SkillData> held = HeldSkills::Find(skill);
    if (!training || !held) return {};
    const int stage = held->iSkillProficiencyLevel;
    if (!training->iEachSkill_Damage.Has(stage - 1))
        return GameMain::GetAutoTranslate("Mugong_Detail_TextSet.GetKeyValue.278.29");
    return HarmOfStage(training, stage);
}
} // namespace

std::string WithoutEmptyDecimals(std::string text) {
    constexpr std::string_view Empty = ".00";
    for (size_t at = text.find(Empty); at != text.npos; at = text.find(Empty, at + 1)) {
        const size_t after = at + Empty.size();
        if (after == text.size() || text[after] < '0' || text[after] > '9') text.erase(at, Empty.size());
    }
    return text;
}

std::string CoolTimeText(int milliseconds) {
    return ToText(static_cast<float>(milliseconds) / 1000) + GameMain::GetTranslationFile("UI.TEXT_SEC");
}

std::string HarmOfStage(const _TextData_SkillproficiencyInfo* training, int stage) {
    return GameMain::GetTranslationFile("SKO_DAMAGE") + ToText(training ? training->MoreHarmAt(stage) : 0.f) + "%";
}

void Mugong_Detail_TextSet::Set(int SkillIndex, int SkillLevel, int plusStat) {
    const Row* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(SkillIndex, SkillLevel);
    if (!row) return;
    if (_enum_MugongDetail_Text == Line::SpecialChance1 && !row->IsGetSpecialEffIndex())
        return Object().SetActive(false);
    const std::string value = WithoutEmptyDecimals(GetKeyValue(SkillIndex, SkillLevel, plusStat));
    Text_Key->SetText(GetKey(SkillIndex));
    TextValue->SetText(value);
    if (_enum_MugongDetail_Text == Line::NeedMana) // shown even if the skill costs none
        Object().SetActive(row->_SkillDetailType != SkillType_New::Passive);
    else
        Object().SetActive(!value.empty() && value != "0");
}

std::string Mugong_Detail_TextSet::GetKey(int skill) const {
    const char* name = nullptr;
    switch (_enum_MugongDetail_Text) {
    case Line::Explain: name = "UI.Skill.Tap.Explain"; break;
    case Line::Kind: name = "UI.Skill.Tap.Kind"; break;
    case Line::Job: name = "UI.Skill.Tap.Job"; break;
    case Line::Duration: name = "UI.Skill.Tap.Duration"; break;
    case Line::CoolTime: name = "UI.Skill.Tap.ReuseTime"; break;
    case Line::NeedMana: name = "UI.Skill.Tap.Mp"; break;
    case Line::Effect: name = HeldSkills::AreMagic() ? "UI.Skill.Tap.Effect" : "UI.Skill.Tap.Effect2"; break;
    case Line::UpgradeEff:
        if (HeldSkills::Training(skill) && HeldSkills::Find(skill)) name = "UI.Skill.Tap.UpgradeEff";
        break;
    case Line::SpecialChance1: name = "UI.Skill.Tap.SpecialEff"; break;
    }
    return name ? GameMain::GetTranslationFile(name) : std::string();
}

std::string Mugong_Detail_TextSet::GetKeyValue(int skill, int level, int plus) const {
    const Row* now = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, level);
    const Row* then =
        plus > 0 ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, level + plus) : nullptr;
    if (!now || (plus > 0 && !then)) return {};
    switch (_enum_MugongDetail_Text) {
    case Line::Explain: return ReplaceAll(now->Skill_Explain, "|", "\n");
    case Line::Job: return TextDataHolder::GetTextData_SKillInfo().GetSkillJob(skill);
    case Line::CoolTime: return NowAndThen(CoolTime(now), CoolTime(then));
    case Line::NeedMana: return NowAndThen(ManaCost(now), ManaCost(then));
    case Line::Effect: return LinesNowAndThen(Effects(skill, *now), Effects(skill, then ? *then : *now));
    case Line::UpgradeEff: return TrainingEffect(skill);
    case Line::SpecialChance1: {
        const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
        return LinesNowAndThen(skills.GetSpecialEffectData(skill, level),
                               skills.GetSpecialEffectData(skill, level + plus));
    }
    case Line::Kind:
    case Line::Duration: break; // these lines have no value
    }
    return {};
}
