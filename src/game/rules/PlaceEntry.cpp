/*
 * Answers from what the server has told and from the tables, without a request of its own.
 * EntriesInto picks the source for each kind of place and brings them all into one pair, entries
 * left and entries per day.
 */
#include "game/rules/PlaceEntry.h"

#include "game/GameMain.h"
#include "game/state/DailyDungeon.h"
#include "game/state/OwnState.h"
#include "game/state/RaidEntries.h"
#include "protocol/EntryLevel.h"
#include "protocol/enums/Dungeons.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/TextData_DPSDungeonInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Without an own character nobody is grown enough. The call inside goes to the overload that takes
// a level.
bool IsGrownForPlace(int ofTable) {
    const Ref<PC> own = OwnCharacter();
    return own && IsGrownForPlace(ofTable, own->level);
}

static PlaceEntries EntriesIntoRaids() {
    const RaidEntries& told = OwnState<RaidEntries>();
    return {told.Left, told.OfAll};
}
static PlaceEntries EntriesIntoContest(int dungeon) {
    // Without a row the limit is 0, but the entries left are still those that were told.
    const auto* contest = TextDataHolder::GetTextData_DPSDungeonInfo().m_dicTextData_DPSDungeonInfo.Get(dungeon);
    return {Game().DPSDungeonEnterCnt, contest ? contest->iEntrance_Count : 0};
}
PlaceEntries EntriesInto(DungeonUITab kind, int dungeon) {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    switch (kind) {
    // A count below 0 is shown as none left: -1 becomes 0.
    case DungeonUITab::Training: return {std::max(Game().icurrent_Count, 0), defines._i32InfTower_MaxEnterCount};
    case DungeonUITab::BossRaid: return EntriesIntoRaids();
    case DungeonUITab::DPS: return EntriesIntoContest(dungeon);
    case DungeonUITab::Wave: return {Game().rankingDungeonRemainEnterance, defines.Number("WaveDungeon_MaxCount", 3)};
    case DungeonUITab::Daily:
        return {OwnState<DailyDungeon>().dic_LimitDailyDungeon.Get(dungeon),
                defines.Number("DailyDungeon_MaxCount", 1)};
    // Other kinds give 0 and 0, which reads as not limited.
    default: return {};
    }
}
