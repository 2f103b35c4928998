/*
 * Brings what the server tells about places into common forms: entries left and per day, and one
 * end time. EntriesInto chooses by the tab of the dungeon window, EndOfPlace by the kind of map,
 * and each hands the kinds that need more than one value to a helper. For the castle, EndOfPlace
 * relies on CurrentBattle, which goes by the castle where the player is now. Nothing is stored
 * here, so each call reflects the present state of the game.
 */
#include "game/rules/PlaceRules.h"

#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/state/DungeonVisits.h"
#include "game/state/OwnState.h"
#include "protocol/EntryTerms.h"
#include "protocol/enums/CastleNumbers.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Maps.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/TextData_DPSDungeonInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// False while there is no own character, so callers needn't check for one first.
bool IsGrownForPlace(int ofTable) {
    const Ref<PC> own = OwnCharacter();
    return own && IsGrownForPlace(ofTable, own->level);
}

static PlaceEntries EntriesIntoRaids() {
    const RaidEntries& told = OwnState<RaidEntries>();
    return {told.Left, told.OfAll};
}
// The number left is one for all contests, whereas the limit comes from the row of this dungeon.
static PlaceEntries EntriesIntoContest(int dungeon) {
    const auto* contest = TextDataHolder::GetTextData_DPSDungeonInfo().m_dicTextData_DPSDungeonInfo.Get(dungeon);
    return {Game().DPSDungeonEnterCnt, contest ? contest->iEntrance_Count : 0};
}
PlaceEntries EntriesInto(DungeonUITab kind, int dungeon) {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    switch (kind) {
    // The count can't fall below 0 here, whatever was stored.
    case DungeonUITab::Training: return {std::max(Game().icurrent_Count, 0), defines._i32InfTower_MaxEnterCount};
    case DungeonUITab::BossRaid: return EntriesIntoRaids();
    case DungeonUITab::DPS: return EntriesIntoContest(dungeon);
    case DungeonUITab::Wave: return {Game().rankingDungeonRemainEnterance, defines.Number("WaveDungeon_MaxCount", 3)};
    case DungeonUITab::Daily:
        return {OwnState<DailyDungeon>().dic_LimitDailyDungeon.Get(dungeon),
                defines.Number("DailyDungeon_MaxCount", 1)};
    default: return {};
    }
}

// The end means different things as the raid goes on: the end of the fight while it is fought or
// the boss is coming, and the time of leaving once it is won or lost. In other states there is
// none, so 0.
static uint32_t EndOfRaid() {
    using namespace BossRaidState;
    const int state = Game().bossRaidDungeonState;
    if (state == IsWon || state == IsLost) return Game().bossRaidDungeonExitTimeStamp;
    return state == Fights || state == BossComes ? Game().bossraidEndTimeStamp : 0;
}
static uint32_t EndOfContest() {
    const GameMain& game = Game();
    if (game.DPSDungeonState == DamageContest::Leaves) return game.DPSDungeonQuitTimeStamp;
    // In states other than fighting and leaving, the common dungeon time applies.
    return game.DPSDungeonState == DamageContest::Fights ? game.DPSDungeonEndTimeStamp : game.dungeonEndTimeStamp;
}

uint32_t EndOfPlace(enum_MapType kind) {
    const GameMain& game = Game();
    using enum enum_MapType;
    switch (kind) {
    case SpecialDungeon: // here time from items can follow
    case MunpaDungeon:
    case WorldHunting:
    // The later time counts. With 1000 and a charged time of 1600 the place ends at 1600; with a
    // charged time of 0 it stays at 1000.
    case IntegrationWorldHunting: return std::max(game.dungeonEndTimeStamp, game.dungeonEndTimeStamp_Charge);
    case CooperateDungeon:
    case LawnesslessDungeon:
    case RankingDungeon:
    case MunpaRaidDungeon:
    case ForsakenLandDungeon: return game.dungeonEndTimeStamp;
    case PartyDungeon: return game.partyDungeonEnd;
    case TrainingCave: return game.utower_EndTimeStamp;
    case BossRaid: return EndOfRaid();
    case DPS: return EndOfContest();
    case BangpaBossRaidField: return game.bangpaRaidEndTimeStamp;
    case WorldBangPa: return std::max(game.worldBangPaEndTimeStamp, game.worldBangPaChargeEndTimeStamp);
    case CastleMap: return CurrentBattle().End;
    // These kinds are listed instead of using a default, so that a compiler can warn when
    // enum_MapType gains a kind that is missing here.
    case Normal:
    case AllianceMap:
    case QuizMap:
    case InfinityTower:
    case PrivateField:
    case BossArea:
    case QuestDungeon: break; // nobody knows beforehand when these end
    }
    return 0;
}

bool CastleBattle::HasBegun() const {
    // IsKnown has to be asked too: an unknown battle has a Start of 0, which would pass as long
    // begun. End isn't looked at, so this stays true after the battle.
    return IsKnown && Start <= Game().GetTImestampNowRealTime();
}
CastleBattle CurrentBattle() {
    const CastleState& known = Game();
    // Takes either kind of castle state. If the server's state isn't there yet, the result has
    // IsKnown false and both times 0.
    const auto times = [](const auto& state) {
        return state ? CastleBattle{state->_uBattleStartTime, state->_uBattleEndTime, true} : CastleBattle();
    };
    if (Game().iNowCastleIndex == HomeCastle) return times(known._CastleStateTime);
    if (Game().iNowCastleIndex == CastleOfServers) return times(known._WorldCastleStateTime);
    // In other castles, or in none, no battle is known, and EndOfPlace gives 0 for the castle map.
    return {};
}
