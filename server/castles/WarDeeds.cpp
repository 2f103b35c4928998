// What fighters do in a war for a castle, and what it is worth: to their pay, and in points.
#include "engine/TextTools.h"
#include "server/castles/War.h"

namespace Server {

// --- Feats, which raise what the war for the server's castle pays

namespace {
struct Worth {
    WarFeat Of;
    int HalfMinutes;               // of hunting, which each adds to the pay
    int Much;                      // so many bring another mark
    const char *Told, *OfDefender; // how the report tells it, with their number for "#"
};
constexpr Worth worths[]{
    {WarFeat::Felled, 1, 10, "적 #명 처치", "적 #명 처치"},
    // defenders only strike the board, to win it back
    {WarFeat::Broken, 6, 1, "성문·현판 #개 파괴", "현판 #번 되찾음"},
};
} // namespace

int CountFeat(Hero& by, WarFeat what) {
    WarFighter& fighter = by.Of<WarFighter>();
    fighter.HasFought = true;
    return ++fighter.Feats[what];
}
int WarFighter::MinutesEarned() const {
    int halves = 0;
    for (const Worth& each : worths) halves += Did(each.Of) * each.HalfMinutes;
    return halves / 2;
}
bool WarFighter::HasDoneMuch() const {
    return std::ranges::any_of(worths, [this](const Worth& each) { return Did(each.Of) >= each.Much; });
}
std::string WarFighter::Told() const {
    List<std::string> told;
    for (const Worth& each : worths)
        if (const int count = Did(each.Of); count > 0 || each.Of == WarFeat::Felled) // "적 0명 처치"
            told.Add(ReplaceAll(Side == Defends ? each.OfDefender : each.Told, "#", std::to_string(count)));
    return Join(told, ", ");
}

// --- Points, by which armies pay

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
