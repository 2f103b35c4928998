/*
 * Answers questions about skills from the older skill table: which ones belong to the player's
 * class and in what order, how far they are learned, and how to describe them. OfOwnClass gives
 * skill numbers, and Find turns such a number and a level into the row that the other functions
 * read. Nothing is kept between calls; the character's class and level and the bonuses from items
 * are read anew each time. The description also draws on the newer table for the effects.
 */
#include "ui/skills/OlderSkills.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/Words.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Classes count from 1. The player's own character must exist, as it is read without a check.
static int OwnJob() {
    return ToInt(Game()._FieldObjectManage->GetMyPC()->job);
}

// Null if the table lacks the skill or that level of it.
const _TextData_SKillInfo* OlderSkills::Find(int skill, int level) {
    const auto* levels = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo.Find(skill);
    return levels ? levels->Get(level) : nullptr;
}

// Each row lists a place per class, counted from 0, so class 3 reads entry 2. A class without an
// entry gives -1.
int OlderSkills::PlaceOf(const Row& skill) {
    const int job = OwnJob() - 1;
    return skill.Skill_ListItemPos.Has(job) ? skill.Skill_ListItemPos[job] : -1;
}
// Tab 1 holds the passive skills, and any other number gives all the rest.
List<int> OlderSkills::OfOwnClass(int tab) {
    constexpr int Jobs = 7, Last = 1000;
    // Class 3 gives 1 << 2 = 4. A class outside 1 to 7 gives 0, which matches no skill, so the
    // list comes back empty.
    const int job = OwnJob(), jobBit = job >= 1 && job <= Jobs ? 1 << (job - 1) : 0;
    List<std::pair<int, int>> found;
    for (const auto& [index, levels] : TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo) {
        // The row of level 1 speaks for the whole skill; a skill without that row is left out.
        const Row* skill = levels.Get(1);
        if (!skill || (skill->iSkill_Job & jobBit) == 0 || (skill->iSkill_Type == Passive) != (tab == 1)) continue;
        const int place = PlaceOf(*skill);
        // Skills without a place get 1000 and so end up behind those with one.
        found.Add({place == -1 ? Last : place, index});
    }
    // Stable, so that skills with the same place, such as all those without one, stay in the order
    // in which the table gave them.
    std::stable_sort(found.begin(), found.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
    List<int> skills;
    for (const auto& [place, index] : found) skills.Add(index);
    return skills;
}

int OlderSkills::LevelOf(int skill) {
    const auto held = Game().holdSkill.Get(skill);
    return held ? held->iSkillLevel : 0;
}
// A negative bonus counts as 0. Passive skills take their own bonus, and the exception for one
// number applies only to the others.
int OlderSkills::AddedLevel(const Row& skill) {
    constexpr int NeverRaised = 401;
    if (skill.iSkill_Type == Passive) return std::max(Game().passiveSkillLevelAddedByItem, 0);
    return skill.iSkill_Index == NeverRaised ? 0 : std::max(Game().activeSkillLevelAddedByItem, 0);
}

std::string OlderSkills::KindsOf(const Row& skill) {
    // Each bit stands for one kind, and the order here is the order of the names. A type of 20 is
    // 16 + 4 and gives SKILL_TYPE_04 before SKILL_TYPE_05.
    static constexpr std::pair<int, const char*> kinds[] = {
        {1, "SYSTEM.SKILL_TYPE_01"},  {2, "SYSTEM.SKILL_TYPE_02"}, {8, "SYSTEM.SKILL_TYPE_03"},
        {16, "SYSTEM.SKILL_TYPE_04"}, {4, "SYSTEM.SKILL_TYPE_05"}, {32, "SYSTEM.SKILL_TYPE_06"},
    };
    List<std::string> names;
    for (const auto& [bit, key] : kinds)
        if (skill.iSkill_Type & bit) names.Add(Words(key));
    return Join(names, ", ");
}

// Whole seconds go without decimals: 3000 becomes 3, while 2500 becomes 2.5.
std::string OlderSkills::SecondsOf(int milliseconds) {
    return (milliseconds % 1000 == 0 ? std::to_string(milliseconds / 1000)
                                     : FormatNumber(static_cast<float>(milliseconds) / 1000, "F1")) +
           Words("UI.TEXT_SEC");
}

// With forLearning the cost, cool-down and duration appear even when they are 0, and the needed
// character level is left out. Without it, figures of 0 are skipped.
std::string OlderSkills::Explain(int index, int level, bool forLearning) {
    constexpr int LastBasic = 4, Chance = 2; // the first skills happen by chance
    const Row* skill = Find(index, level);
    // A level that points can't buy gets the same answer as one the table lacks, but only when the
    // text is for learning.
    if (!skill || (forLearning && skill->Skill_MaxLevelByPoint < level)) return Words("SYSTEM.SKILL_MAX_LEVEL");
    const auto coloured = [](const char* colour, const std::string& text) {
        return fmt::format("<color={}>{}</color>", colour, text);
    };
    std::string text;
    if (!forLearning && skill->iSkill_NeedCharLv > 0) {
        const std::string needed = std::to_string(skill->iSkill_NeedCharLv);
        const bool isHighEnough = Game()._FieldObjectManage->GetMyPC()->level >= skill->iSkill_NeedCharLv;
        text += Words("SYSTEM.SKILL_LIMIT_LEVEL") + (isHighEnough ? needed : coloured("#ff0000", needed));
    }
    if (forLearning || skill->Skill_Cost_Dosul > 0)
        text += Words("SYSTEM.SKILL_NEED_MANA") + std::to_string(skill->Skill_Cost_Dosul);
    if (forLearning || skill->Skill_Own_CoolTime > 0)
        text += Words("SYSTEM.SKILL_COOL_TIME") + SecondsOf(skill->Skill_Own_CoolTime);
    if (forLearning || skill->Skill_DurationTime > 0)
        text += Words("SYSTEM.SKILL_DURATION_TIME") + SecondsOf(skill->Skill_DurationTime);
    const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
    // The newer table may lack this level; the heading then stands without a text.
    const auto* effects = table.GetBasicSkillData(index, level);
    text += Words("SYSTEM.SKILL_EXPALIN") + (effects ? effects->Get_SkillEffect() : "");
    if (skill->Skill_AttachedSID != 0)
        text += Words("SYSTEM.SKILL_ATTACHED") + table.GetSideAbilityExplain(skill->Skill_AttachedSID, level);
    text += Words("SYSTEM.SKILL_TARGET") + table.GetTargetString(skill->iSkill_Target, skill->iSkill_Type);
    // The chance grows with the level: 0.05 at level 3 gives 0.15, shown as a percentage.
    if (index <= LastBasic && skill->listSkill_Var.Has(Chance))
        text += "\n" + Words("SYSTEM.SKILL_ACTIVATED") +
                coloured("#00ff00", FormatNumber(skill->listSkill_Var[Chance] * static_cast<float>(level), "P0")) +
                "\n";
    return text;
}
std::string OlderSkills::WithMargin(const std::string& text) {
    // Each "|" starts a new line that is indented by 17 spaces; the first line gets no indent.
    return ReplaceAll(text, "|", "\n" + std::string(17, ' '));
}
