// Records are sent just as they lie in memory, so a field that moves breaks the connection. These are the records of
// topics that have only a few.
#include "protocol/DungeonLevels.h"
#include "protocol/RaidSteps.h"
#include "protocol/RevivalPrice.h"
#include "protocol/SiegeReport.h"
#include "protocol/SiegeRest.h"
#include "protocol/Visitors.h"
#include "protocol/WarsAhead.h"

static_assert(sizeof(stDungeonLevel) == 16 && offsetof(stDungeonLevel, i32Type) == 0 &&
              offsetof(stDungeonLevel, i32Dungeon) == 4 && offsetof(stDungeonLevel, i32Floor) == 8 &&
              offsetof(stDungeonLevel, i32Level) == 12);
static_assert(sizeof(SP_DUNGEON_LEVELS) == 332 && offsetof(SP_DUNGEON_LEVELS, stLevels) == 12);
static_assert(sizeof(stRaidStep) == 72 && offsetof(stRaidStep, i32Raid) == 0 && offsetof(stRaidStep, i32Floor) == 4 &&
              offsetof(stRaidStep, i32IsOpen) == 8 && offsetof(stRaidStep, i32OwnSeconds) == 12 &&
              offsetof(stRaidStep, i32Record) == 16 && offsetof(stRaidStep, i32GiftItem) == 20 &&
              offsetof(stRaidStep, i32GiftCount) == 24 && offsetof(stRaidStep, strHolder) == 28 &&
              offsetof(stRaidStep, i16GrownTo) == 70);
static_assert(sizeof(stRaidRules) == 16 && offsetof(stRaidRules, i32Raid) == 0 &&
              offsetof(stRaidRules, i32Floor) == 4 && offsetof(stRaidRules, i32Skills) == 8);
static_assert(sizeof(SP_BOSS_RAID_RULES) == 988 && offsetof(SP_BOSS_RAID_RULES, i32Today) == 12 &&
              offsetof(SP_BOSS_RAID_RULES, i32Tomorrow) == 16 && offsetof(SP_BOSS_RAID_RULES, i32HereRaid) == 20 &&
              offsetof(SP_BOSS_RAID_RULES, i32HereFloor) == 24 && offsetof(SP_BOSS_RAID_RULES, stRules) == 28);
static_assert(sizeof(SP_BOSS_RAID_STEPS) == 4332 && offsetof(SP_BOSS_RAID_STEPS, stSteps) == 12);
static_assert(sizeof(SP_BOSS_RAID_PAY) == 16 && offsetof(SP_BOSS_RAID_PAY, i32IsDoubled) == 12);
static_assert(sizeof(stRaidSpoil) == 8 && offsetof(stRaidSpoil, i32Item) == 0 && offsetof(stRaidSpoil, i32Count) == 4);
static_assert(sizeof(SP_BOSS_RAID_SPOILS) == 92 && offsetof(SP_BOSS_RAID_SPOILS, stSpoils) == 12);
static_assert(sizeof(SP_REVIVAL_PRICE) == 16 && offsetof(SP_REVIVAL_PRICE, iDiamonds) == 12);
static_assert(sizeof(SP_SIEGE_REPORT) == 248 && offsetof(SP_SIEGE_REPORT, i64Coins) == 16 &&
              offsetof(SP_SIEGE_REPORT, i64Exp) == 24 && offsetof(SP_SIEGE_REPORT, i32Item) == 32 &&
              offsetof(SP_SIEGE_REPORT, i32ItemCount) == 36 && offsetof(SP_SIEGE_REPORT, i32ArmyPay) == 40 &&
              offsetof(SP_SIEGE_REPORT, strHeading) == 44 && offsetof(SP_SIEGE_REPORT, strDeeds) == 126);
static_assert(sizeof(SP_SIEGE_REST) == 16 && offsetof(SP_SIEGE_REST, iSeconds) == 12);
static_assert(sizeof(SP_HITS_UNTIL_GONE) == 20 && offsetof(SP_HITS_UNTIL_GONE, uFieldUnique) == 12 &&
              offsetof(SP_HITS_UNTIL_GONE, iLeft) == 16);
static_assert(sizeof(stWarAhead) == 20 && offsetof(stWarAhead, i32Castle) == 0 && offsetof(stWarAhead, i32Part) == 4 &&
              offsetof(stWarAhead, ui32Start) == 8 && offsetof(stWarAhead, ui32From) == 12 &&
              offsetof(stWarAhead, ui32Last) == 16);
static_assert(sizeof(stBattleTimes) == 8 && offsetof(stBattleTimes, ui32Start) == 0 &&
              offsetof(stBattleTimes, ui32End) == 4);
static_assert(sizeof(SP_WARS_AHEAD) == 116 && offsetof(SP_WARS_AHEAD, stWars) == 12 &&
              offsetof(SP_WARS_AHEAD, stBattles) == 92);
static_assert(sizeof(SP_POINT_FIGHT) == 28 && offsetof(SP_POINT_FIGHT, i32Side) == 12 &&
              offsetof(SP_POINT_FIGHT, ui32Start) == 16 && offsetof(SP_POINT_FIGHT, ui32End) == 20 &&
              offsetof(SP_POINT_FIGHT, ui32Position) == 24);
