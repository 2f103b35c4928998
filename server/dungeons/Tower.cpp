// The endless tower. The older windows show it as the training cave.
#include "server/dungeons/Tower.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/dungeons/PanelNews.h"
#include "server/field/Blessings.h"
#include "server/items/Bag.h"

namespace Server {

namespace Places {
// Both are null when the tower has no such floor.
static const DungeonKind* FloorOfTower(const GameServer& server, int floor) {
    return Find(server, Way::Tower, 1, floor);
}
static const Table::Row* RowOfFloor(const World& world, int floor) {
    return world.ClientTable("TrainigCaveInfo").Find({{"floor", floor}});
}
// The floor must have a row in the table. Items and counts are parallel lists, so an empty slot,
// item 0, is passed over by its index and the counts still match.
VictoryPay PayOfFloor(const World& world, int floor, bool isRepeat) {
    const Table::Row& row = *RowOfFloor(world, floor);
    VictoryPay pay{.Exp = row.Int(isRepeat ? "laterExp" : "firstExp")};
    const List<int> items = row.Ints(isRepeat ? "laterItems" : "firstItems"),
                    counts = row.Ints(isRepeat ? "laterCounts" : "firstCounts");
    for (int i = 0; i < items.Count(); i++)
        if (items[i] != 0) pay.Items.Add({items[i], counts[i]});
    return pay;
}
bool HasWonFloorAgain(Hero& hero) {
    return hero.Of<Climb>().IsRepeat;
}

// The next floor, once he has tried it in the older window. Unless he wins it, that window offers him to try it once
// more for nothing.
struct TriedFloor {
    static constexpr Lasts Kept = Lasts::Today; // entries are counted by day, too
    int Floor = 0;                              // 0 none
};
void CountFloor(Hero& hero) {
    const Visit& visit = hero.Dungeon;
    if (visit.WayIn() != Way::Tower) return;
    Climb& climb = hero.Of<Climb>();
    // This must be compared before Floor is raised. With 5 as the next floor, winning 5 is no
    // repeat and makes it 6; winning 3 after that is a repeat and leaves it at 6.
    climb.IsRepeat = visit.Floor() < climb.Floor;
    climb.Floor = std::max(climb.Floor, visit.Floor() + 1);
    if (hero.Of<TriedFloor>().Floor < climb.Floor) hero.Of<TriedFloor>() = {}; // it is won
}
// The entries are read from the first floor on behalf of the whole tower; without a first floor
// there are none.
int ClimbsLeft(const GameServer& server, Hero& hero) {
    const DungeonKind* first = FloorOfTower(server, 1);
    return first ? EntriesLeft(hero, *first) : 0;
}
// The next floor to win. Floors that a player has long outgrown are skipped.
static int NextFloor(const GameServer& server, Hero& hero) {
    // A hero of level 50 passes over floors up to level 20, and one of level 21 stops him. The
    // stored climb stays as it is. A missing floor ends the loop too, so the result can be one
    // above the top.
    constexpr int Outgrown = 30; // levels
    int next = hero.Of<Climb>().Floor;
    const auto isOutgrown = [&](const DungeonKind* floor) { return floor && hero.Level >= floor->Level + Outgrown; };
    while (isOutgrown(FloorOfTower(server, next))) next++;
    return next;
}
// Null when the floors below aren't won yet.
const DungeonKind* OpenFloor(const GameServer& server, Hero& hero, int floor) {
    // Lower floors stay open for another visit. One above the top gives null, because no such
    // floor is found.
    return floor <= NextFloor(server, hero) ? FloorOfTower(server, floor) : nullptr;
}
void TellTower(GameServer& server, Session& session, const CP_INFINITYTOWER_INFO&) {
    SP_INFINITYTOWER_INFO answer;
    const int next = NextFloor(server, *session.Playing->Self);
    while (FloorOfTower(server, answer.i32MaxFloor + 1)) answer.i32MaxFloor++;
    // With 100 floors and 101 as the next, all are won, and the window is told 100 as the current
    // floor.
    answer.bMaxClear = next > answer.i32MaxFloor;
    answer.i32CurrentFloor = std::min(next, int{answer.i32MaxFloor});
    answer.i32EnterCount = ClimbsLeft(server, *session.Playing->Self);
    session.Send(answer);
}
void EnterTower(GameServer& server, Session& session, const CP_INFINITYTOWER_ENTER& request) {
    SP_INFINITYTOWER_ENTER answer;
    answer.iType = request.iType;
    if (request.iType == TowerAction::Leave) return Leave(server, session, answer);
    Hero& hero = *session.Playing->Self;
    // Any action but Enter and Leave goes on from the floor of his visit: after winning floor 7 he
    // goes to 8, otherwise to 7 again.
    const int floor = request.iType == TowerAction::Enter ? int{request.i32SelectFloor}
                                                          : hero.Dungeon.Floor() + (hero.Dungeon.IsWon() ? 1 : 0);
    Enter(server, session, OpenFloor(server, hero, floor), answer);
}
// A floor that was won before gives its smaller reward without a fight.
void SkipFloor(GameServer& server, Session& session, const CP_INFINITYTOWER_SKIP& request) {
    Player& player = *session.Playing;
    const int left = ClimbsLeft(server, *player.Self);
    const int floor = request.i32SelectFloor, times = request.i32Count;
    SP_INFINITYTOWER_SKIP answer;
    // Outgrown floors lie below the next one too, so they can be skipped without ever having been
    // fought. Each time costs an entry, hence the limit by what is left.
    if (!RowOfFloor(server.world, floor) || floor >= NextFloor(server, *player.Self) || times < 1 || times > left)
        answer.iResult = ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT;
    session.Send(answer);
    if (answer.iResult != SUCCESS) return;
    const DungeonKind& place = *FloorOfTower(server, floor);
    UseEntries(*player.Self, place, times);
    SP_INFINITYTOWER_RESULT result;
    result.iType = ENUM_ALL_ERROR_INFINITYTOWER_SKIP;
    result.iFloor = floor;
    constexpr bool IsRepeat = true;
    const VictoryPay pay = PayOf(server.world, place, player.Self->Level, IsRepeat);
    // The loop also ends when the answer has no more slots, so he is handed exactly the items that
    // he is told of. For three times, a reward of 2 becomes 6.
    for (int i = 0; i < pay.Items.Count() && result.iItemID.Has(i); i++) {
        result.iItemID[i] = pay.Items[i].Item;
        result.iItemCount[i] = pay.Items[i].Count * times;
        HandItem(player, server.world.Items.at(pay.Items[i].Item), result.iItemCount[i]);
    }
    result.iRewardEXP = GiveExp(player, pay.Exp * times, server.world);
    TellTower(server, session, {}); // there are fewer entries left
    session.Send(result);
}

// In the older window the tower is the training cave.
void TellCave(GameServer& server, Session& session, const CP_SURYUN_INFO&) {
    SP_SURYUN_INFO answer;
    answer.iCurrentFloor = NextFloor(server, *session.Playing->Self);
    answer.iTryCount = ClimbsLeft(server, *session.Playing->Self);
    // During a visit the floor to try once more isn't told.
    if (!session.Playing->Self->Dungeon.Place) answer.iRelayFloor = session.Playing->Self->Of<TriedFloor>().Floor;
    session.Send(answer);
}
// How many points of blessing it costs to try this floor.
static int PriceOfFloor(const World& world, int floor) {
    const Table::Row* row = RowOfFloor(world, floor);
    return row ? row->Int("blessing") : 0;
}
void TryCave(GameServer& server, Session& session, const CP_SURYUN_TRY& request) {
    SP_SURYUN_TRY answer;
    answer.iType = request.iType;
    answer.iFloor = request.iFloor;
    if (request.iType == CaveAction::Leave) return Leave(server, session, answer);
    Hero& hero = *session.Playing->Self;
    const int floor = request.iFloor;
    const DungeonKind* place = OpenFloor(server, hero, floor);
    // A reference, so that the assignment further down changes what is kept for the day.
    int& tried = hero.Of<TriedFloor>().Floor;
    // The test for 0 keeps a request for floor 0 from passing as a second try when nothing was
    // tried.
    const bool isSecondTry = request.iType == CaveAction::TakeUpAgain && tried != 0 && tried == floor;
    const int price = isSecondTry ? 0 : PriceOfFloor(server.world, floor);
    if (hero.Of<Blessing>().Points < price) return server.Refuse(session, ENUM_ALL_ERROR_CASH_BUY_ERROR_COST);
    if (const int reason = ReasonNotToEnter(server, session, place, isSecondTry)) return server.Refuse(session, reason);
    // This comes after the refusals, so a refused request doesn't use up the free try. A paid try
    // of the next floor, say 7, notes 7; the free one sets 0, so the try after it costs points
    // again. Floors below the next one earn no free try.
    tried = !isSecondTry && floor == NextFloor(server, hero) ? floor : 0;
    answer.iType = CaveNews::Entered;
    answer.dwEndTimestamp = server.Clock() + static_cast<uint32_t>(place->Seconds); // until TellTimeInTower tells it
    session.Send(answer);
    // The points are taken only once nothing can refuse him any more.
    if (price > 0) GiveBlessing(*session.Playing, -price);
    EnterPlace(server, session, *place, isSecondTry); // the visit that he lost has used the entry
    // TellTowerFloor reads this mark to send the older window its progress as well.
    hero.Dungeon.IsCave = true;
}

void PanelNews::TellTimeInTower() {
    SP_INFINITYTOWER_TIME_START time;
    time.ui32Tower_EndTimeStamp = server.Clock() + seconds;
    session.Send(time);
    TellTower(server, session, {});
}
// Sends the count of kills each time, the cave's progress only for a visit from the older window,
// and the result only on victory.
void PanelNews::TellTowerFloor() {
    SP_INFINITYTOWER_NPC_COUNT goal;
    goal.i32MaxCount = needed;
    goal.i32CurCount = kills;
    session.Send(goal);
    if (visit.IsCave) {
        SP_SURYUN_TRY progress;
        progress.iType = tellsVictory ? CaveNews::Cleared : CaveNews::Fights;
        // In this message the result field carries the number of kills, not an error.
        progress.iResult = goal.i32CurCount;
        progress.iFloor = visit.Floor();
        session.Send(progress);
    }
    if (!tellsVictory) return;
    SP_INFINITYTOWER_RESULT result;
    result.iFloor = visit.Floor();
    const VictoryPay pay = PayOfVisit(server, hero);
    // The experience is what the visit has recorded as earned, not pay.Exp. Unlike SkipFloor, this
    // only tells of the rewards and hands out nothing.
    result.iRewardEXP = visit.Earned;
    for (int i = 0; i < pay.Items.Count() && result.iItemID.Has(i); i++) {
        result.iItemID[i] = pay.Items[i].Item;
        result.iItemCount[i] = pay.Items[i].Count;
    }
    session.Send(result);
}

// The empty request will do, since TellTower doesn't read it.
static const DailyGreeting greetingOfTower([](GameServer& server, Session& session) {
    TellTower(server, session, {});
});
// The handlers use session.Playing without a check, so they are bound to the stage in which
// somebody is playing.
static const Answers<TellTower, EnterTower, SkipFloor, TellCave, TryCave> tower(Stage::Playing);
} // namespace Places

} // namespace Server
