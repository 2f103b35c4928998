// Where the automatic hunt goes in a siege.
#include "game/GameMain.h"
#include "game/rules/SiegeRules.h"
#include "map/MapManage.h"
#include "map/StepsBetween.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCPosInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool SiegeRules::CanGoToFront() {
    const Ref<PC> own = OwnCharacter();
    const bool isOlderSiege = Game().iNowCastleIndex == 0; // the battles of the newer window use the same map
    const bool isFought = IsOnCastleMap() && isOlderSiege && Game().Base_SiegeState == Siege_State::Ing;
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

// The nearest place of such an NPC, by the table of NPC positions.
template <typename Test>
static std::optional<Int3> NearestPlace(const Int3& here, Test isMeant) {
    std::optional<Int3> nearest;
    for (const _TextData_NPCPosInfo* place : TextDataHolder::GetTextData_NPCPosInfo().On(Game().MyMapIndex))
        if (isMeant(place->iNpcIndex) && (!nearest || StepsBetween(here, place->vecPos) < StepsBetween(here, *nearest)))
            nearest = place->vecPos;
    return nearest;
}
std::optional<Int3> SiegeRules::NextGoal() {
    constexpr int AtIt = 4, Defended = 8; // in tiles
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (!own || own->castleteam == NoSide || !IsOnCastleMap()) return std::nullopt;
    const Int3 here = own->finaltilexy;
    const auto outer = NearestPlace(here, [](int npc) { return IsGate(npc) && npc != InnerGate; });
    const auto inner = NearestPlace(here, [](int npc) { return npc == InnerGate; });
    const auto board = NearestPlace(here, [](int npc) { return npc == SignBoard; });
    if (!outer || !inner || !board) return std::nullopt;
    if (own->castleteam == Defenders) return StepsBetween(here, *inner) > Defended ? inner : std::nullopt;
    // If the player stands at a gate and still hunts for a goal, the gate is already open.
    const auto isAhead = [&](const Int3& gate) {
        return StepsBetween(here, gate) > AtIt && !IsBehind(here, gate, *board);
    };
    if (isAhead(*outer)) return outer;
    if (isAhead(*inner)) return inner;
    return StepsBetween(here, *board) > AtIt ? board : std::nullopt;
}
