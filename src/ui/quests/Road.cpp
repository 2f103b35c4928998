/*
 * Finds the nearest entry above a given level for each of four kinds of content. RoadFrom runs
 * through the tables and offers their rows to one collector per kind, which keeps the lowest level
 * it has accepted. Names come from callbacks, so they are built only for rows that could still
 * win. What was found is then sorted by level.
 */
#include "ui/quests/Road.h"

#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillTeaching.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TowerTables.h"

namespace {
// Mark.Level 0 means that nothing has been found yet.
struct NearestMark {
    int Above;
    RoadMark Mark;
    template <typename F>
    void Offer(int level, F name) { // name: returns an empty text if this isn't for the player
        // Above itself doesn't count, and of equal levels the first one offered stays. With Above
        // 50, offers of 60, 55, 55 and 50 leave the first 55.
        if (level <= Above || (Mark.Level != 0 && level >= Mark.Level)) return;
        // A row without a name leaves the mark as it was, so a row of a higher level can still
        // take it.
        if (std::string found = name(); !found.empty()) Mark = {level, std::move(found)};
    }
};

std::string NameOfSkill(int index) {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    return skills.IsCanLearn(index) ? HeldSkills::Title() + " " + skills.GetBasicSkillData(index)->Skill_Name : "";
}
} // namespace

std::string RoadMark::Line() const {
    return OpensAtText(Level) + BetweenFacts + Name;
}

List<RoadMark> RoadFrom(int level) {
    NearestMark skill{level, {}}, ground{level, {}}, raid{level, {}}, floor{level, {}};
    for (const auto& [index, terms] : TextData_SkillTeaching::Table().All())
        if (terms.ComesByItself()) skill.Offer(terms.Level, [index = index] { return NameOfSkill(index); });
    for (const auto& [index, goal] : TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelPopUp)
        if (goal->iDungeon != 0) ground.Offer(goal->iLevel, [goal = goal] { return goal->strContent_Name; });
    const TextData_BossRaidInfo& raids = TextDataHolder::GetTextData_BossRaidInfo();
    for (const int index : raids.m_dicTextData_BossRaidDungeonInfo.Keys())
        if (const _TextData_BossRaidInfo* first = raids.FirstFloorOf(index))
            raid.Offer(first->iDungeon_LimitLevel,
                       [first] { return fmt::format("{} {}", Words("UI.TODAY.RAID"), first->strBoss_Name); });
    for (const auto& [number, row] : TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower)
        floor.Offer(row->i32RecommnedMyungHo, [number = number, row = row] {
            // Floors without a boss return an empty text and so drop out in Offer.
            return row->HasBoss() ? fmt::format("{} {}", Words("UICon_InfinityTower"), FloorText(number)) : "";
        });
    List<RoadMark> marks;
    for (const NearestMark& nearest : {skill, ground, raid, floor})
        if (nearest.Mark.Level != 0) marks.Add(nearest.Mark);
    // Marks of the same level keep the order skill, ground, raid, floor.
    std::ranges::stable_sort(marks, {}, &RoadMark::Level);
    return marks;
}
