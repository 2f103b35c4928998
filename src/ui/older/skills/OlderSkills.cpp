/*
 * Builds rows in the older form from the newer skill table and makes the texts of the older
 * windows from them. Table() translates everything once per reading of the newer table, and Find
 * and OfOwnClass look things up in the result. What the player has learned is asked from the
 * game's data at each call and isn't kept in the rows. The Explain methods join lines made by
 * small helpers; energy and pause are asked from the newer row again, because the older one only
 * has the plain numbers of the table.
 */
#include "ui/older/skills/OlderSkills.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/ClassMask.h"
#include "protocol/Pauses.h"
#include "protocol/SkillTerms.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/EffectTexts.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <deque>

namespace {
// Needs the player's own character to exist; there is no check for null.
int OwnJob() {
    return ToInt(OwnCharacter()->Job());
}

// The order of the tests decides. Only the first effect is looked at for healing, and it goes
// before the type: a passive skill that starts with RECOVERY_HP becomes Heals, and so stands in
// the tab ActiveOnes. What matches no test counts as Strengthens.
OlderSkills::Row::Kind KindOf(const _TextData_SKillInfo_New& skill) {
    const auto& effects = skill.SkillEffectList;
    if (!effects.Empty() && effects[0]._EffectType == Skill_Option_Harvolen::RECOVERY_HP) return OlderSkills::Heals;
    if (skill._SkillDetailType == SkillType_New::Passive) return OlderSkills::Passive;
    if (skill._SkillDetailType == SkillType_New::Debuff) return OlderSkills::Weakens;
    return skill.IsAttackTypeSkill() ? OlderSkills::Attacks : OlderSkills::Strengthens;
}

OlderSkills::Row Translate(const _TextData_SKillInfo_New& skill, int place) {
    OlderSkills::Row row;
    row.iSkill_Index = skill.iSkill_Index;
    row.iSkill_Level = skill.iSkill_Level;
    const bool isListed = skill.IsListed();
    row.iSkill_Job = isListed ? skill.iSkill_Job : 0; // without a class the skill is in no list
    row.iSkill_Type = KindOf(skill);
    row.iSkill_Target = skill.iSkill_Target;
    row.Skill_RangeTile = skill.Skill_RangeTile;
    row.Skill_Cost_Dosul = skill.Skill_Cost_Mana;
    row.Skill_Type_CoolTime = skill.Skill_Type_CoolTime;
    row.Skill_Own_CoolTime = skill.Skill_Own_CoolTime;
    // The older row has room for one duration, so the longest effect counts: 3000 and 5000 give
    // 5000.
    for (const SkillEffect& effect : skill.SkillEffectList)
        row.Skill_DurationTime = std::max(row.Skill_DurationTime, effect._EffectTime);
    // Here too there is room for only one skill; of several, the last is kept.
    if (const List<int> besides = skill.SkillsBesides(); !besides.Empty()) row.Skill_AttachedSID = besides.Last();
    row.Skill_Name = skill.Skill_Name;
    row.Skill_Explain = skill.Skill_Explain;
    row.Skill_Icon = skill.Skill_Icon;
    row.Skill_MaxLevelByPoint = skill.iSkill_MaxLevel;
    // newer rows have one order for all classes
    for (int job = 0; job < ClassCount; ++job) row.Skill_ListItemPos.Add(place);
    return row;
}
} // namespace

// The table holds pointers into rows. A deque fits because adding at its end doesn't move the rows
// that are already there, as a vector could. A new reading destroys all rows, so callers mustn't
// keep a pointer from Find over it. As long as Readings is 0, the table stays empty.
Dictionary<int, Dictionary<int, OlderSkills::Row*>>& OlderSkills::Table() {
    static std::deque<Row> rows;
    static Dictionary<int, Dictionary<int, Row*>> table;
    static int madeFrom = 0; // the reading of the newer table: with the next one, its texts may be in another language
    if (madeFrom == TextData_SKillInfo::Readings) return table;
    madeFrom = TextData_SKillInfo::Readings;
    // The pointers go before the rows that they point to.
    table.Clear();
    rows.clear();
    int place = 0;
    for (const auto& [index, levels] : TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New) {
        // Counted per skill and not per level, so all levels of a skill share one place in the
        // list.
        ++place;
        for (const auto& [level, row] : levels)
            table.Ensure(index).Add(level, &rows.emplace_back(Translate(*row, place)));
    }
    return table;
}

const _TextData_SKillInfo* OlderSkills::Find(int skill, int level) {
    const auto* levels = Table().Find(skill);
    return levels ? levels->Get(level) : nullptr;
}

// Its place in the list of a class. Skills without one stand behind the others; the present table has none of them.
static int PlaceOf(const OlderSkills::Row& skill, int job) {
    constexpr int BehindOthers = 1000;
    // Classes count from 1 and the list from 0: class 1 reads entry 0. A missing entry and a
    // negative one are treated alike.
    const int place = skill.Skill_ListItemPos.Has(job - 1) ? skill.Skill_ListItemPos[job - 1] : -1;
    return place < 0 ? BehindOthers : place;
}
List<int> OlderSkills::OfOwnClass(int tab) {
    const int job = OwnJob();
    List<int> skills;
    for (const auto& [index, levels] : Table()) {
        // Level 1 speaks for the whole skill; one without a row for it is left out.
        const Row* skill = levels.Get(1);
        if (!skill || !HasClass(skill->iSkill_Job, job)) continue;
        const Tab own = skill->iSkill_Type == Passive ? PassiveOnes : ActiveOnes;
        if (own == tab) skills.Add(index);
    }
    // Find can't give null here, because each skill in the list has passed the test for its row of
    // level 1.
    skills.Sort([job](int a, int b) { return PlaceOf(*Find(a), job) < PlaceOf(*Find(b), job); });
    return skills;
}

// The learned level alone; what items add comes from AddedLevel, and windows sum the two.
int OlderSkills::LevelOf(int skill) {
    const auto held = Game().holdSkill.Get(skill);
    return held ? held->iSkillLevel : 0;
}
int OlderSkills::AddedLevel(const Row& skill) {
    constexpr int NeverRaised = 401; // items don't raise it, unless it is passive; no skill has this number so far
    const auto held = Game().holdSkill.Get(skill.iSkill_Index);
    const bool canBeRaised = skill.iSkill_Index != NeverRaised || skill.iSkill_Type == Passive;
    return held && canBeRaised ? held->iSkillAddLevel : 0;
}

// No skill of the present table summons anything.
std::string OlderSkills::KindsOf(const Row& skill) {
    static constexpr std::pair<int, const char*> kinds[] = {
        {Passive, "SYSTEM.SKILL_TYPE_01"}, {Strengthens, "SYSTEM.SKILL_TYPE_02"}, {Weakens, "SYSTEM.SKILL_TYPE_03"},
        {Heals, "SYSTEM.SKILL_TYPE_04"},   {Attacks, "SYSTEM.SKILL_TYPE_05"},     {Summons, "SYSTEM.SKILL_TYPE_06"},
    };
    // The type is tested as a set of bits, so several names could be joined. KindOf gives each row
    // a single kind.
    List<std::string> names;
    for (const auto& [bit, key] : kinds)
        if (skill.iSkill_Type & bit) names.Add(Words(key));
    return ListText(names);
}

// Whole seconds are written without a decimal: 5000 gives 5, 1500 gives 1.5.
static std::string SecondsOf(int milliseconds) {
    return (milliseconds % 1000 == 0 ? std::to_string(milliseconds / 1000)
                                     : FormatNumber(static_cast<float>(milliseconds) / 1000, "F1")) +
           Words("UI.TEXT_SEC");
}

static std::string Coloured(const char* colour, const std::string& text) {
    return fmt::format("<color={}>{}</color>", colour, text);
}
static std::string LevelLine(const OlderSkills::Row& skill) {
    // Only a lack of level colours the line as unmet. If something else is lacking, the level
    // still counts as reached.
    const bool isHighEnough = HeldSkills::LackFor(skill.iSkill_Index) != SkillLack::Level;
    return Words("SYSTEM.SKILL_LIMIT_LEVEL") +
           TextColours::NeedText(NeededLevelText(skill.iSkill_NeedCharLv()), isHighEnough);
}
// Basic skills work only with some probability. The present table has none of them.
static std::string ChanceLine(const OlderSkills::Row& skill, int level) {
    constexpr int LastBasic = 4, Chance = 2;
    if (skill.iSkill_Index > LastBasic || !skill.listSkill_Var.Has(Chance)) return "";
    // The chance grows in proportion to the level: a value of 5 at level 3 gives 15.
    const std::string chance = ChanceText(skill.listSkill_Var[Chance] * static_cast<float>(level), {.Most = 0});
    return "\n" + Words("SYSTEM.SKILL_ACTIVATED") + Coloured("#00ff00", chance) + "\n";
}
// What the skill costs the player now. The older row only has what the table says.
static SkillCost CostOf(const OlderSkills::Row& skill) {
    // Asks for the same level as the older row, so a text about the next level shows that level's
    // costs.
    const _TextData_SKillInfo_New* newer =
        TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill.iSkill_Index, skill.iSkill_Level);
    if (!newer) return {.Energy = skill.Skill_Cost_Dosul, .PauseMs = skill.Skill_Own_CoolTime};
    return {.Energy = newer->NeedMP(), .PauseMs = newer->PauseMs()};
}
static std::string ManaLine(const OlderSkills::Row& skill) {
    return Words("SYSTEM.SKILL_NEED_MANA") + EnergyText(CostOf(skill).Energy);
}
static std::string CoolTimeLine(const OlderSkills::Row& skill) {
    return Words("SYSTEM.SKILL_COOL_TIME") + CoolTimeText(CostOf(skill).PauseMs);
}
// The parts are joined without line breaks, so these have to come from the texts themselves; only
// ChanceLine brings its own.
static std::string EffectLines(const OlderSkills::Row& skill, int level) {
    const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
    std::string text;
    if (skill.Skill_DurationTime > 0) text += Words("SYSTEM.SKILL_DURATION_TIME") + SecondsOf(skill.Skill_DurationTime);
    text += Words("SYSTEM.SKILL_EXPALIN") + WithoutEmptyDecimals(table.GetSkillEffecive(skill.iSkill_Index, level));
    if (skill.Skill_AttachedSID != 0)
        text += Words("SYSTEM.SKILL_ATTACHED") +
                WithoutEmptyDecimals(table.GetSideAbilityExplain(skill.iSkill_Index, level));
    return text + Words("SYSTEM.SKILL_TARGET") + table.GetTargetString(skill.iSkill_Target, skill.iSkill_Type) +
           ChanceLine(skill, level);
}
std::string OlderSkills::Explain(int index, int level) {
    const Row* skill = Find(index, level);
    // Callers can ask for one level more than the player has: if the rows end at 10, level 11
    // gives these words. An unknown skill gives them too.
    if (!skill) return Words("SYSTEM.SKILL_MAX_LEVEL");
    std::string costs;
    if (skill->iSkill_NeedCharLv() > 0) costs += LevelLine(*skill);
    // Whether there is a mana line depends on the table's cost, but the number in it is what the
    // player pays now. The pause is tested by its present value.
    if (skill->Skill_Cost_Dosul > 0) costs += ManaLine(*skill);
    if (CostOf(*skill).PauseMs > 0) costs += CoolTimeLine(*skill);
    return costs + EffectLines(*skill, level);
}
std::string OlderSkills::ExplainToLearner(int index, int level) {
    const Row* skill = Find(index, level);
    // Stricter than Explain: rows may go on beyond the level that points can reach. With a limit
    // of 10, level 11 counts as too high even if it has a row.
    if (!skill || skill->Skill_MaxLevelByPoint < level) return Words("SYSTEM.SKILL_MAX_LEVEL");
    return ManaLine(*skill) + CoolTimeLine(*skill) + EffectLines(*skill, level);
}
std::string OlderSkills::WithMargin(const std::string& text) {
    constexpr size_t Margin = 17; // spaces
    // The first line gets no margin, since spaces are only put in where a "|" stood.
    return ReplaceAll(text, "|", "\n" + std::string(Margin, ' '));
}
