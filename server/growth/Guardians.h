// Guardians and transforms: everybody begins with a few, with copies to spare. They are summoned or worn for an hour,
// awakened, and taken apart for experience and stones, which make others grow. Four files serve them:
//
//     Guardians.cpp         what there is of them, collections, and what they give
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

// A type is SpiritKind::Guardian or SpiritKind::Transform.
constexpr int OwnLook = KnownLook::Own; // the transform that everybody has

struct HeldSpirit {
    int Count = 1, Step = 0, Exp = 0; // experience towards the next step
};
// The one of a type that is summoned or worn.
struct CalledSpirit {
    int Used = 0, Last = 0; // 0 none
    uint32_t Until = 0;
    int Look = 0; // of another one, in place of its own; 0 none
    int Seen() const { return Look != 0 ? Look : Used; }
};
struct Spirits {
    std::map<int, HeldSpirit> Guardians{{101, {7}}, {102, {3}}, {103, {1}},    {104, {2}}, {105, {1}},
                                        {201, {5}}, {202, {1}}, {301, {3, 1}}, {402, {1}}, {501, {1}}};
    std::map<int, HeldSpirit> Transforms{{101, {5}}, {102, {5}}, {103, {1}}, {104, {2}},    {105, {1}},
                                         {201, {2}}, {302, {1}}, {401, {1}}, {OwnLook, {1}}};
    CalledSpirit GuardianCall, TransformCall;
    int Points = 100;  // for awakening
    int PetExp = 1000; // for guardians to grow
    std::array<int, 9> QuickSlots{};
    std::array<int, 4> Placed{}; // in the slots beside that of the summoned one: two main ones, two others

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

// Takes the place of the last one; 0 only sends that away.
void CallSpirit(GameServer& server, Session& session, int type, int index);
void ShowSpirit(GameServer& server, Session& session, int type); // its looks have changed, if one is in use
// How long it stays; the client counts down.
void TellTimeOfSpirit(const GameServer& server, Session& session, int type);
void TellGuardianQuickSlots(Session& session);
void TellGuardianSlots(Session& session, int result = SUCCESS);

} // namespace Server
