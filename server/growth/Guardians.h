// Guardians and transforms. Players summon guardians and wear transforms for an hour at a time, awaken them, and take
// spare copies apart for experience and stones, which make others grow. The functions are in four files:
//
//     Guardians.cpp         which ones a character has, collections, and the stats that they give
//     GuardianCalls.cpp     summoning and wearing them, and their slots
//     GuardianGrowth.cpp    awakening them, and taking them apart
//     GuardianDraws.cpp     joining them, and drawing again
#pragma once

#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

constexpr int OwnLook = KnownLook::Own; // the transform that shows the character's own look; everybody has it

struct HeldSpirit {
    int Count = 1;
    int Step = 0, Exp = 0; // how often it was awakened, and a guardian's experience towards the next time
};
// The guardian that is summoned, or the transform that is worn.
struct CalledSpirit {
    int Used = 0, Last = 0; // the present one, 0 for none; and the last one, which automatic slots call again
    uint32_t Until = 0;     // when it goes by itself, in seconds since 1970
    int Look = 0;           // another one whose look it shows; 0: its own
    int Seen() const { return Look != 0 ? Look : Used; }
};
struct Spirits {
    std::map<int, HeldSpirit> Guardians = GuardiansToTry(), Transforms = TransformsToTry();
    CalledSpirit GuardianCall, TransformCall;
    // Everybody begins with some points, which awakenings cost, and some experience to give to guardians.
    int Points = 100, PetExp = 1000;
    std::array<int, 9> QuickSlots{};
    // The guardians in the slots beside the summoned one: first the other main slots, then those that give less.
    static constexpr int MainPlaces = Limits::MainGuardians - 1;
    std::array<int, MainPlaces + Limits::OtherGuardians> Placed{};

    // Gives experience for guardians, up to a limit. Returns how much has come.
    int GainPetExp(int amount) {
        constexpr int Most = 1'000'000'000;
        const int before = PetExp;
        PetExp = std::clamp(PetExp + amount, 0, Most);
        return PetExp - before;
    }
    std::map<int, HeldSpirit>& All(int type) { return type == SpiritKind::Guardian ? Guardians : Transforms; }
    CalledSpirit& CallOf(int type) { return type == SpiritKind::Guardian ? GuardianCall : TransformCall; }

private:
    // Only for trying things out: players don't have them (ForTrying.h), except for OwnLook.
    static std::map<int, HeldSpirit> GuardiansToTry();
    static std::map<int, HeldSpirit> TransformsToTry();
};

// In all functions below, `type` is SpiritKind::Guardian or SpiritKind::Transform, and `index` the number of a guardian
// or transform in the client's table.

// --- For other parts of the server

int GradeOfSpirit(const GameServer& server, int type, int index);
bool HoldsSpirit(Hero& hero, int type, int index);
void GivePetExp(Session& session, int amount); // experience with which guardians can grow
// Counts anew the stats that summoned guardians, worn transforms and collections give to the character.
void CountSpirits(GameServer& server, Session& session);

// --- For the four files

Spirits& SpiritsOf(Session& session);
const Table& SpiritTable(const GameServer& server, int type);
SP_SINSUGROW GrowthOfGuardian(Session& session, int guardian);
void TellSpiritCount(Session& session, int type, int index);
void TellAwakeningPoints(Session& session); // Spirits::Points

const List<Table::Row>& SpiritCollections(const GameServer& server, int type);
List<int> MembersOfCollection(const Table::Row& collection);
bool IsWholeCollection(const std::map<int, HeldSpirit>& all, const Table::Row& collection);

bool MayUseSpirit(const GameServer& server, Session& session, int type, int index); // see SpiritUse.h
// Summons a guardian or puts on a transform in place of the present one; 0 only ends the present one.
void CallSpirit(GameServer& server, Session& session, int type, int index);
// Shows others the new look of the present one; does nothing if there is none.
void ShowSpirit(GameServer& server, Session& session, int type);
// How much longer the present one stays; the client counts down.
void TellTimeOfSpirit(const GameServer& server, Session& session, int type);
void TellGuardianQuickSlots(Session& session);
void TellGuardianSlots(Session& session, int result = SUCCESS);

} // namespace Server
