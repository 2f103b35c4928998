// What fighters do in a war for a castle, in points. Armies list them.
#include "server/castles/War.h"

namespace Server {

constexpr int64_t PartsOfPoint = 1000; // they are kept in thousandths, so that small blows count
constexpr int64_t PointsOfSecondAtBoard = 15;
static int PointsOf(int npc) { // for bringing it down alone
    constexpr int Goal = 1500, Gate = 1000, SacredObject = 400, Soldier = 60;
    if (npc == SiegeRules::SignBoard || npc == SiegeRules::TowerOfPoint) return Goal;
    if (SiegeRules::IsGate(npc)) return Gate;
    return SiegeRules::IsSacredObject(npc) ? SacredObject : Soldier;
}
void CountBlow(Hero& by, int castle, int npc, int64_t lost, int64_t whole) {
    by.Of<WarDeeds>().At[castle] += PartsOfPoint * PointsOf(npc) * lost / std::max<int64_t>(whole, 1);
}
void CountSecondAtBoard(Hero& by) {
    by.Of<WarDeeds>().At[OlderCastle::Main] += PartsOfPoint * PointsOfSecondAtBoard;
}
int DeedsAt(Hero& hero, int castle) {
    return static_cast<int>(hero.Of<WarDeeds>().At[castle] / PartsOfPoint);
}

} // namespace Server
