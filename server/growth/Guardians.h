// Guardians and transforms. Players summon guardians and wear transforms for an hour at a time, awaken them, and take
// spare copies apart for experience and stones, which make others grow. The functions are in four files:
//
//     Guardians.cpp         which ones a character has, collections, and the stats that they give
//     GuardianCalls.cpp     summoning and wearing them, and their slots
//     GuardianGrowth.cpp    awakening them, and taking them apart
//     GuardianDraws.cpp     joining them, and drawing again
#pragma once

#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

// `type` is always SpiritKind::Guardian or SpiritKind::Transform.
constexpr int OwnLook = KnownLook::Own; // the transform that shows the character's own look; everybody has it

struct HeldSpirit {
    int Count = 1, Step = 0, Exp = 0; // Exp: experience towards the next step
};
// The guardian that is summoned, or the transform that is worn.
struct CalledSpirit {
    int Used = 0, Last = 0; // the present one, 0 for none; and the last one, which automatic slots call again
    uint32_t Until = 0;
    int Look = 0; // another one whose look it shows; 0: its own
    int Seen() const { return Look != 0 ? Look : Used; }
};
struct Spirits {
    std::map<int, HeldSpirit> Guardians{{101, {7}}, {102, {3}}, {103, {1}},    {104, {2}}, {105, {1}},
                                        {201, {5}}, {202, {1}}, {301, {3, 1}}, {402, {1}}, {501, {1}}};
    std::map<int, HeldSpirit> Transforms{{101, {5}}, {102, {5}}, {103, {1}}, {104, {2}},    {105, {1}},
                                         {201, {2}}, {302, {1}}, {401, {1}}, {OwnLook, {1}}};
    CalledSpirit GuardianCall, TransformCall;
    int Points = 100;  // which awakenings cost
    int PetExp = 1000; // experience that the player can give to guardians
    std::array<int, 9> QuickSlots{};
    std::array<int, 4> Placed{}; // the guardians in the slots beside the summoned one: two main slots, then two others

    std::map<int, HeldSpirit>& All(int type) { return type == SpiritKind::Guardian ? Guardians : Transforms; }
    CalledSpirit& CallOf(int type) { return type == SpiritKind::Guardian ? GuardianCall : TransformCall; }
};

Spirits& SpiritsOf(Session& session);
const Table& SpiritTable(const GameServer& server, int type);
int GradeOfSpirit(int index);
SP_SINSUGROW GrowthOfGuardian(Session& session, int guardian);
void TellSpiritCount(Session& session, int type, int index);

const List<Table::Row>& SpiritCollections(const GameServer& server, int type);
List<int> MembersOfCollection(const Table::Row& collection);
bool IsWholeCollection(const std::map<int, HeldSpirit>& all, const Table::Row& collection);

// Summons a guardian or puts on a transform in place of the present one; 0 only ends the present one.
void CallSpirit(GameServer& server, Session& session, int type, int index);
// Shows others the new look of the present one; does nothing if there is none.
void ShowSpirit(GameServer& server, Session& session, int type);
// How much longer the present one stays; the client counts down.
void TellTimeOfSpirit(const GameServer& server, Session& session, int type);
void TellGuardianQuickSlots(Session& session);
void TellGuardianSlots(Session& session, int result = SUCCESS);

} // namespace Server
