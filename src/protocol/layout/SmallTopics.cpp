// Records are sent just as they lie in memory, so a field that moves breaks the connection. These are the records of
// topics that have only a few.
#include "protocol/GuideWeeks.h"
#include "protocol/RevivalPrice.h"
#include "protocol/SiegeReport.h"
#include "protocol/SiegeRest.h"
#include "protocol/WarsAhead.h"

static_assert(sizeof(SP_GUIDE_WEEKS) == 16 && offsetof(SP_GUIDE_WEEKS, u32NextOpens) == 12);
static_assert(sizeof(SP_REVIVAL_PRICE) == 16 && offsetof(SP_REVIVAL_PRICE, iDiamonds) == 12);
static_assert(sizeof(SP_SIEGE_REPORT) == 248 && offsetof(SP_SIEGE_REPORT, i64Coins) == 16 &&
              offsetof(SP_SIEGE_REPORT, i64Exp) == 24 && offsetof(SP_SIEGE_REPORT, i32Item) == 32 &&
              offsetof(SP_SIEGE_REPORT, i32ItemCount) == 36 && offsetof(SP_SIEGE_REPORT, i32ArmyPay) == 40 &&
              offsetof(SP_SIEGE_REPORT, strHeading) == 44 && offsetof(SP_SIEGE_REPORT, strDeeds) == 126);
static_assert(sizeof(SP_SIEGE_REST) == 16 && offsetof(SP_SIEGE_REST, iSeconds) == 12);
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
