// The guardians and transforms that players have, for Guardians.cpp, which calls them, and Guardians_Growth.cpp, where
// they grow and become others.
#pragma once

#include "protocol/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Table.h"
#include "server/growth/Pieces.h"

namespace Server {

using SpiritKind::Guardian, SpiritKind::Transform;

constexpr int OwnLook = KnownLook::Own;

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

    std::map<int, HeldSpirit>& All(int type) { return type == Guardian ? Guardians : Transforms; }
    CalledSpirit& CallOf(int type) { return type == Guardian ? GuardianCall : TransformCall; }
};

inline Spirits& SpiritsOf(Session& session) {
    return session.Playing->Self->Of<Spirits>();
}

const Table& SpiritTable(const GameServer& server, int type);
// Hundreds of their numbers say it.
constexpr int GradeOfSpirit(int index) {
    return index / 100;
}
const List<Table::Row>& SpiritCollections(const GameServer& server, int type);
bool IsWhole(const std::map<int, HeldSpirit>& all, const Table::Row& collection);
List<int> MembersOf(const Table::Row& collection);

void TellCount(Session& session, int type, int index);
SP_SINSUGROW GrowthOf(Session& session, int guardian);
// Takes the place of the last one; 0 only sends that away.
void UseSpirit(GameServer& server, Session& session, int type, int index);
void ShowSpirit(GameServer& server, Session& session, int type); // its looks have changed, if one is in use

} // namespace Server
