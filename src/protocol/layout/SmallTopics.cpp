// Records are sent just as they lie in memory, so a field that moves breaks the connection. These are the records of
// topics that have only a few.
#include "protocol/DungeonLevels.h"
#include "protocol/GuideWeeks.h"
#include "protocol/RaidSteps.h"
#include "protocol/Visitors.h"

static_assert(sizeof(stDungeonLevel) == 16 && offsetof(stDungeonLevel, i32Type) == 0 &&
              offsetof(stDungeonLevel, i32Dungeon) == 4 && offsetof(stDungeonLevel, i32Floor) == 8 &&
              offsetof(stDungeonLevel, i32Level) == 12);
static_assert(sizeof(SP_DUNGEON_LEVELS) == 332 && offsetof(SP_DUNGEON_LEVELS, stLevels) == 12);
static_assert(sizeof(SP_GUIDE_WEEKS) == 16 && offsetof(SP_GUIDE_WEEKS, u32NextOpens) == 12);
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
static_assert(sizeof(SP_HITS_UNTIL_GONE) == 20 && offsetof(SP_HITS_UNTIL_GONE, uFieldUnique) == 12 &&
              offsetof(SP_HITS_UNTIL_GONE, iLeft) == 16);
