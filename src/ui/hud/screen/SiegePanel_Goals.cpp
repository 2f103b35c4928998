// The present goal of the player's side in a siege: the panel shows it, and a press leads the player there.
#include "ui/hud/screen/SiegePanel.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/AttackRules.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OwnState.h"
#include "game/state/WarsAhead.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "map/StepsBetween.h"
#include "protocol/PackedValues.h"
#include "protocol/enums/CastleActions.h"
#include "requests/CastleOrders.h"
#include "ui/framework/CountDown.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/MapGround.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

using SiegeRules::Goal;

// --- What there is to do

namespace {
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
    const bool attacks = SiegeRules::SideOfPlayer() == SiegeRules::Attackers;
    return attacks ? GoalCountText(step, 4, OutOf::Tight) + BetweenFacts + Words(name) : Words(name);
}
} // namespace

void SiegePanel::ShowGoal() {
    using enum Siege_State;
    if (IsShown(PointFightCon)) return;
    const Siege_State stage = Game().Base_SiegeState;
    const bool isAhead = stage == Ready || stage == Eve;
    const bool isTime = (isAhead || stage == Ing) && SiegeStart_LimitTime.End != 0 && !isDecided;
    const bool takesPart = IsOnCastleMap() && SiegeRules::SideOfPlayer() != SiegeRules::NoSide;
    ShowPart(SiegeGoalCon, isTime && takesPart);
    if (!isTime || !takesPart) return;
    const char* soon =
        SiegeRules::SideOfPlayer() == SiegeRules::Attackers ? "UI.SIEGE.GOAL.SOON_GATES" : "UI.SIEGE.GOAL.SOON_DEFEND";
    WriteText(Text_SiegeGoal, isAhead ? Words(soon) : TextOf(SiegeRules::GoalNow()));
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
    const int64_t untilStart = CountDown::SecondsUntil(fight->ui32Start),
                  left = untilStart > 0 ? untilStart : CountDown::SecondsUntil(fight->ui32End);
    WriteText(Text_SiegeGoal, Words(attacks ? "UI.SIEGE.GOAL.TOWER" : "UI.SIEGE.GOAL.DEFEND_TOWER"));
    WriteText(Text_PointFight, Words(untilStart > 0 ? "UI.SIEGE.POINT.UNTIL_START" : "UI.SIEGE.POINT.UNTIL_END"));
    CountDown::Write(Text_PointFightTime, left, TimeLeftText(left, TimeForm::Clock));
    if (!Screen().IsDelayed(EachSecond)) Screen().Repeat(EachSecond, 1, 1, [this] { ShowPointFight(); });
}
static const int pointFightIsNews = PointFight::Changed.Add([] {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ShowPointFight();
});

// --- The way there

// Attacks the nearest target in view for which isMeant is true. False if there is none.
static bool Strike(const std::function<bool(const Clickable& target)>& isMeant) {
    constexpr int64_t View = 8; // tiles
    const Int3 here = OwnCharacter()->finaltilexy;
    Ref<Clickable> nearest;
    int64_t least = View * View + 1; // a target at the edge of the view counts, too
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        if (!object || object->deadOrAlive != DeadOrAlive::ALIVE) continue;
        const int64_t way = SquaredDistance(object->finaltilexy, here);
        if (way >= least || !isMeant(*object)) continue;
        nearest = object;
        least = way;
    }
    if (nearest) Game().playerControl->AttackNow(nearest);
    return static_cast<bool>(nearest);
}
// Strikes the building that the goal is about. If none is in view, the player is led to the nearest one.
static void Break(Goal goal) {
    const bool isStruck = Strike([goal](const Clickable& target) {
        const auto* npc = dynamic_cast<const NPC*>(&target);
        return npc && SiegeRules::IsBuildingOf(goal, npc->Index());
    });
    const std::optional<Int3> place = isStruck ? std::nullopt : SiegeRules::PlaceOf(goal);
    if (place) MapGround::LeadTo(*place);
}

void SiegePanel::GoToGate(int gate) {
    // Defenders can't walk through the gates either: the server takes them to their place.
    if (SiegeRules::SideOfPlayer() == SiegeRules::Defenders)
        return CastleOrders::Move(Game().curCastleIndex, CastlePlace::BeforeSouthGate + gate);
    MapGround::LeadToNpc(SiegeRules::OuterGates.at(static_cast<size_t>(gate)));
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
    const Goal goal = SiegeRules::GoalNow();
    // The guards of the gate are fought first.
    if ((goal == Goal::Gates || goal == Goal::Inner) && fightNearest()) return;
    switch (goal) {
    case Goal::Gates:
    case Goal::Inner:
    case Goal::Board:
    case Goal::Retake: return Break(goal);
    case Goal::Hold:
        if (!fightNearest()) MapGround::LeadToNpc(SiegeRules::SignBoard);
        return;
    default:
        if (!fightNearest()) SiegeRules::GoToFront();
    }
}
