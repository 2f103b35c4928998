// The course of a siege: what each side has to do now, and where the automatic hunt goes.
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/OlderSieges.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OwnState.h"
#include "game/state/SiegeCourse.h"
#include "map/MapManage.h"
#include "map/StepsBetween.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleNumbers.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCPosInfo.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

SiegeRules::Side SiegeRules::SideOfPlayer() {
    const Ref<PC> own = OwnCharacter();
    return own ? Side{own->castleteam} : NoSide;
}
bool SiegeRules::IsInOtherBattle() {
    return Game().iNowCastleIndex != 0;
}

// The signboard belongs to the side that has taken it. If it is out of view, the name of the clan decides, and for
// volunteers, who fight for another clan than their own, whether it is the owner of the castle.
static bool IsHeldByOwnSide(const std::string& taker) {
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const auto* npc = dynamic_cast<const NPC*>(object.Get());
        if (npc && npc->Index() == SiegeRules::SignBoard && npc->deadOrAlive == DeadOrAlive::ALIVE)
            return npc->IsOnOwnSide();
    }
    const auto castle = Game().dic_Castle.Get(OlderCastle::Main);
    const bool isVolunteer = OwnClanUnique() == 0 || (castle && castle->iMyMercenary != ArmySide::Nobody);
    if (!isVolunteer) return taker == OwnCharacter()->munpaInfo->MunpaName;
    const bool isOwners = castle && taker == castle->m_MunpaSimpleInfo.strName;
    return SiegeRules::SideOfPlayer() == (isOwners ? SiegeRules::Defenders : SiegeRules::Attackers);
}
SiegeRules::Goal SiegeRules::GoalNow() {
    const SiegeCourse& siege = OwnState<SiegeCourse>();
    const bool attacks = SideOfPlayer() == Attackers;
    if (siege.IsBeingTaken) return IsHeldByOwnSide(siege.Taker) ? Goal::Hold : Goal::Retake;
    if (siege.IsBoardThere) return attacks ? Goal::Board : Goal::Guard;
    // The attackers have to break only one outer gate; then the inner gate is their goal.
    const bool isBreached = std::ranges::any_of(siege.GateLife, [](float life) { return life == 0; });
    if (isBreached) return attacks ? Goal::Inner : Goal::DefendInner;
    return attacks ? Goal::Gates : Goal::Defend;
}

bool SiegeRules::IsBuildingOf(Goal goal, int npc) {
    switch (goal) {
    case Goal::Gates:
    case Goal::Defend: return IsGate(npc) && npc != InnerGate;
    case Goal::Inner:
    case Goal::DefendInner: return npc == InnerGate;
    default: return npc == SignBoard;
    }
}
std::optional<Int3> SiegeRules::PlaceOf(Goal goal) {
    const Int3 here = OwnCharacter()->finaltilexy;
    std::optional<Int3> nearest;
    for (const _TextData_NPCPosInfo* place : TextDataHolder::GetTextData_NPCPosInfo().On(Game().MyMapIndex))
        if (IsBuildingOf(goal, place->iNpcIndex) &&
            (!nearest || StepsBetween(here, place->vecPos) < StepsBetween(here, *nearest)))
            nearest = place->vecPos;
    return nearest;
}

// --- The automatic hunt

bool SiegeRules::CanGoToFront() {
    const Ref<PC> own = OwnCharacter();
    const bool isFought = IsOnCastleMap() && !IsInOtherBattle() && Game().Base_SiegeState == Siege_State::Ing;
    return own && isFought && own->castleteam == Defenders;
}
void SiegeRules::GoToFront() {
    CastleOrders::Move(Game().curCastleIndex, CastlePlace::WhereNeeded);
}

// Whether an attacker has come through the gate: he is nearer to the signboard.
static bool IsBehind(const Int3& who, const Int3& gate, const Int3& board) {
    return StepsBetween(who, board) < StepsBetween(gate, board);
}
bool SiegeRules::IsPassed(const Clickable& gate) {
    const Ref<PC> own = OwnCharacter();
    if (!own || own->castleteam != Attackers || !IsOnCastleMap()) return false;
    for (const _TextData_NPCPosInfo* place : TextDataHolder::GetTextData_NPCPosInfo().On(Game().MyMapIndex))
        if (place->iNpcIndex == SignBoard) return IsBehind(own->finaltilexy, gate.finaltilexy, place->vecPos);
    return false;
}

std::optional<Int3> SiegeRules::NextGoal() {
    constexpr int AtIt = 4, Defended = 8; // in tiles
    if (SideOfPlayer() == NoSide || !IsOnCastleMap()) return std::nullopt;
    const Int3 here = OwnCharacter()->finaltilexy;
    const auto outer = PlaceOf(Goal::Gates), inner = PlaceOf(Goal::Inner), board = PlaceOf(Goal::Board);
    if (!outer || !inner || !board) return std::nullopt;
    const Goal goal = GoalNow();
    if (goal == Goal::Defend || goal == Goal::DefendInner)
        return StepsBetween(here, *inner) > Defended ? inner : std::nullopt;
    // If the player stands at a gate and still hunts for a goal, the gate is already open: he may have come too late to
    // be told.
    const auto isAhead = [&](const Int3& gate) {
        return StepsBetween(here, gate) > AtIt && !IsBehind(here, gate, *board);
    };
    if (goal == Goal::Gates && isAhead(*outer)) return outer;
    if ((goal == Goal::Gates || goal == Goal::Inner) && isAhead(*inner)) return inner;
    return StepsBetween(here, *board) > AtIt ? board : std::nullopt;
}
