/*
 * Keeps the kill counts and derives book levels from them on demand, so that a new count can be
 * compared with the one before it.
 */
#include "game/records/MonsterKills.h"

#include "tables/TextDataHolder.h"
#include "tables/books/TextData_NPCBookInfo.h"

static int LevelAt(const _TextData_NPCBookInfo& entry, int kills) {
    int level = 0;
    // Takes the highest step reached, whatever the order of the entries. If step 2 needs 10 kills
    // and step 3 needs 50, 60 kills give 3.
    for (const auto& [step, info] : entry.dic_NpcBookInfo)
        if (step > 0 && info.iKillCount > 0 && info.iKillCount <= kills) level = std::max(level, step);
    return level;
}
int MonsterKills::LevelOf(const _TextData_NPCBookInfo& entry) {
    return LevelAt(entry, Of(entry.iNpcBook_NpcIndex));
}

bool MonsterKills::UpdateMonsterKill(int iIndex, int iHuntCount) {
    const bool isKnown = monsterKillBook_prev.Contains(iIndex);
    // Has to be read before Set overwrites the count.
    const int before = Of(iIndex);
    monsterKillBook_prev.Set(iIndex, iHuntCount);
    const TextData_NPCBookInfo& book = TextDataHolder::GetTextData_NPCBookInfo();
    const int* index = book.m_dicTextData_NPCBookInfo_Mapping.Find(iIndex);
    const _TextData_NPCBookInfo* entry = index ? book.m_dicTextData_NPCBookInfo.Get(*index) : nullptr;
    // The first count of a monster is only stored, since there is nothing to compare it with.
    if (!entry || !isKnown) return false;
    const int level = LevelAt(*entry, iHuntCount);
    if (level <= FirstStep || level == LevelAt(*entry, before)) return false;
    if (!NewLevels.Contains(iIndex)) NewLevels.Add(iIndex);
    return true;
}

void MonsterKills::Forget() {
    monsterKillBook_prev.Clear();
    NewLevels.Clear();
}
