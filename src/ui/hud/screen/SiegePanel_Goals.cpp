// The present goal of the player's side in a siege: the panel shows it, and a press leads the player there.
#include "ui/hud/screen/SiegePanel.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Social.h"
#include "game/rules/AttackRules.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OwnState.h"
#include "game/state/WarsAhead.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/PackedValues.h"
#include "protocol/enums/CastleActions.h"
#include "requests/CastleOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCPosInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/MapGround.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

int SiegePanel::SideOfPlayer() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    return own ? own->castleteam : SiegeRules::NoSide;
}

// --- What there is to do

// The attackers have to break only one outer gate; then the inner gate is their goal.
static bool IsBreached(const SiegePanel& panel) {
    return std::ranges::any_of(panel.GateLife, [](float life) { return life == 0; });
}
// The signboard belongs to the side that has taken it. If it is out of view, the name of the clan decides.
static bool IsHeldByOwnSide(const SiegePanel& panel) {
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const auto* npc = dynamic_cast<const NPC*>(object.Get());
        if (npc && npc->Index() == SiegeRules::SignBoard && npc->deadOrAlive == DeadOrAlive::ALIVE)
            return SiegeRules::IsOwnSide(*npc);
    }
    const auto& clan = Game()._FieldObjectManage->GetMyPC()->munpaInfo;
    // A player without a clan is a volunteer, who fights for the clan that takes the castle.
    if (!clan) return SiegePanel::SideOfPlayer() == SiegeRules::Attackers;
    return panel.taker == PlayerText(clan->MunpaName);
}

namespace {
enum class Goal {
    Gates,  // attackers: break an outer gate
    Inner,  // attackers: break the inner gate
    Board,  // attackers: strike the signboard that shows who holds the castle
    Retake, // both sides: strike the signboard, which the other side has taken
    Defend, // defenders: guard the outer gates, and later the inner one
    DefendInner,
    Guard, // defenders: guard the signboard
    Hold   // both sides: keep the signboard, which the own side has taken, until the time is up
};
Goal GoalOf(const SiegePanel& panel) {
    const bool attacks = SiegePanel::SideOfPlayer() == SiegeRules::Attackers;
    if (panel.isBeingTaken) return IsHeldByOwnSide(panel) ? Goal::Hold : Goal::Retake;
    if (panel.isBoardThere) return attacks ? Goal::Board : Goal::Guard;
    if (IsBreached(panel)) return attacks ? Goal::Inner : Goal::DefendInner;
    return attacks ? Goal::Gates : Goal::Defend;
}
// How the player reads his goal.
struct GoalLine {
    const char* Name;
    int Step = 0; // of the attackers, who get to the castle in four steps
};
GoalLine LineFor(Goal goal) {
    switch (goal) {
    case Goal::Gates: return {"UI.SIEGE.GOAL.GATES", 1};
    case Goal::Inner: return {"UI.SIEGE.GOAL.INNER", 2};
    case Goal::Board: return {"UI.SIEGE.GOAL.BOARD", 3};
    case Goal::Retake: return {"UI.SIEGE.GOAL.RETAKE", 3};
    case Goal::Hold: return {"UI.SIEGE.GOAL.HOLD", 4};
    case Goal::Defend: return {"UI.SIEGE.GOAL.DEFEND"};
    case Goal::DefendInner: return {"UI.SIEGE.GOAL.DEFEND_INNER"};
    case Goal::Guard: return {"UI.SIEGE.GOAL.GUARD"};
    }
    return {""};
}
std::string TextOf(Goal goal) {
    const auto [name, step] = LineFor(goal);
    const bool attacks = SiegePanel::SideOfPlayer() == SiegeRules::Attackers;
    return attacks ? fmt::format("{}/4 · {}", step, Words(name)) : Words(name);
}
} // namespace

void SiegePanel::ShowGoal() {
    using enum Siege_State;
    if (IsShown(PointFightCon)) return;
    const Siege_State stage = Game().Base_SiegeState;
    const bool isAhead = stage == Ready || stage == Eve;
    const bool isTime = (isAhead || stage == Ing) && SiegeStart_LimitTime != 0 && !isDecided;
    const bool takesPart = IsOnCastleMap() && SideOfPlayer() != SiegeRules::NoSide;
    ShowPart(SiegeGoalCon, isTime && takesPart);
    if (!isTime || !takesPart) return;
    const char* soon =
        SideOfPlayer() == SiegeRules::Attackers ? "UI.SIEGE.GOAL.SOON_GATES" : "UI.SIEGE.GOAL.SOON_DEFEND";
    WriteText(Text_SiegeGoal, isAhead ? Words(soon) : TextOf(GoalOf(*this)));
}

// --- Fights for strong points, where both sides fight for a tower

// Null if the player isn't in such a fight. The older screen has a bar of its own for it.
static const SP_POINT_FIGHT* FightForPoint() {
    const SP_POINT_FIGHT& fight = OwnState<PointFight>().Now;
    const bool isThere = IsOnCastleMap() && !Game().isOlderScreen && CountDown::SecondsUntil(fight.ui32End) > 0;
    return isThere ? &fight : nullptr;
}
void SiegePanel::ShowPointFight() {
    constexpr const char* EachSecond = "ShowPointFight";
    const SP_POINT_FIGHT* fight = FightForPoint();
    const bool wasShown = IsShown(PointFightCon);
    ShowPart(PointFightCon, fight != nullptr);
    if (fight || wasShown) ShowPart(SiegeGoalCon, fight != nullptr);
    if (!fight) return Screen().CancelDelayed(EachSecond);
    const bool attacks = fight->i32Side == SiegeRules::Attackers;
    const int64_t untilStart = CountDown::SecondsUntil(fight->ui32Start);
    WriteText(Text_SiegeGoal, Words(attacks ? "UI.SIEGE.GOAL.TOWER" : "UI.SIEGE.GOAL.DEFEND_TOWER"));
    WriteText(Text_PointFight, Words(untilStart > 0 ? "UI.SIEGE.POINT.UNTIL_START" : "UI.SIEGE.POINT.UNTIL_END"));
    WriteText(Text_PointFightTime, ClockText(untilStart > 0 ? untilStart : CountDown::SecondsUntil(fight->ui32End)));
    if (!Screen().IsDelayed(EachSecond)) Screen().Repeat(EachSecond, 1, 1, [this] { ShowPointFight(); });
}
static const int pointFightIsNews = PointFight::Changed.Add([] {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ShowPointFight();
});

// --- The way there

static int64_t SquaredWay(const Int3& tile) {
    const Int3 way = tile - Game()._FieldObjectManage->GetMyPC()->finaltilexy;
    return int64_t{way.X} * way.X + int64_t{way.Y} * way.Y;
}
// Attacks the nearest target in view for which isMeant is true. False if there is none.
static bool Strike(const std::function<bool(const Clickable& target)>& isMeant) {
    constexpr int64_t View = 8; // tiles
    Ref<Clickable> nearest;
    int64_t least = View * View + 1; // a target at the edge of the view counts, too
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        if (!object || object->deadOrAlive != DeadOrAlive::ALIVE) continue;
        const int64_t way = SquaredWay(object->finaltilexy);
        if (way >= least || !isMeant(*object)) continue;
        nearest = object;
        least = way;
    }
    if (nearest) Game().playerControl->AttackNow(nearest);
    return static_cast<bool>(nearest);
}
// Strikes the nearest such NPC in view. If there is none, the player is led to the nearest one on the map.
static void Break(const std::function<bool(int npc)>& isMeant) {
    if (Strike([&](const Clickable& target) {
            const auto* npc = dynamic_cast<const NPC*>(&target);
            return npc && isMeant(npc->Index());
        }))
        return;
    const _TextData_NPCPosInfo* nearest = nullptr;
    for (const _TextData_NPCPosInfo* place : TextDataHolder::GetTextData_NPCPosInfo().On(Game().MyMapIndex))
        if (isMeant(place->iNpcIndex) && (!nearest || SquaredWay(place->vecPos) < SquaredWay(nearest->vecPos)))
            nearest = place;
    if (nearest) MapGround::LeadTo(nearest->vecPos);
}

// Defenders can't walk through the gates either: the server takes them to their place.
static void GoToDefend(int place) {
    CastleOrders::Move(Game().curCastleIndex, place);
}
void SiegePanel::GoToGate(int gate) {
    if (SideOfPlayer() == SiegeRules::Defenders) return GoToDefend(CastlePlace::BeforeGate + gate);
    MapGround::LeadToNpc(SiegeRules::SouthGate + gate);
}
void SiegePanel::GoToObject(int object) {
    MapGround::LeadToNpc(SiegeRules::ListedObjects.at(static_cast<size_t>(object)));
}

void SiegePanel::GoToGoal() {
    const auto fightNearest = [] {
        return Strike([](const Clickable& target) {
            const bool fights = target.myType == CharacterType::NPC || target.myType == CharacterType::PC;
            return fights && AttackRules::IsOpponent(target, AttackWay::Hunt);
        });
    };
    if (const SP_POINT_FIGHT* fight = FightForPoint()) {
        if (!fightNearest()) MapGround::LeadTo(PackedValues::TileOf(fight->ui32Position));
        return;
    }
    const Goal goal = GoalOf(*this);
    // The guards of the gate are fought first.
    if ((goal == Goal::Gates || goal == Goal::Inner) && fightNearest()) return;
    switch (goal) {
    case Goal::Gates: return Break([](int npc) { return SiegeRules::IsGate(npc) && npc != SiegeRules::InnerGate; });
    case Goal::Inner: return Break([](int npc) { return npc == SiegeRules::InnerGate; });
    case Goal::Board:
    case Goal::Retake: return Break([](int npc) { return npc == SiegeRules::SignBoard; });
    case Goal::Hold:
        if (!fightNearest()) MapGround::LeadToNpc(SiegeRules::SignBoard);
        return;
    default:
        if (!fightNearest()) GoToDefend(CastlePlace::WhereNeeded);
    }
}
