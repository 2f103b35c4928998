// Which guardians and transforms a character has, the collections that they complete, and the stats that they give.
#include "server/growth/Guardians.h"

#include "protocol/Login.h"
#include "server/ForTrying.h"
#include "server/field/Looks.h"
#include "server/growth/ClassChange.h"
#include "server/growth/DivineNature.h"
#include "server/growth/Pieces.h"
#include "server/growth/Trials.h"

namespace Server {

using namespace SpiritKind;

namespace {
// What differs between guardians and transforms.
struct SpiritTraits {
    const char *Table, *Collections; // tables of the client
    GainOf Gain;
    // A pointer to a member, so that ExchangeSpirit can clear the right field of Looks for either
    // type without a branch.
    int Looks::*Seen; // the one that others see
};
const SpiritTraits& TraitsOf(int type) {
    // Both are static because the function returns a reference to them. Any type other than
    // Guardian gets the traits of transforms.
    static constexpr SpiritTraits guardians{"SinSuInfo", "SinSuCollectionInfo", GainOf::Guardians, &Looks::Guardian};
    static constexpr SpiritTraits transforms{"TransformInfo", "TransformCollectInfo", GainOf::Transforms, &Looks::Form};
    return type == Guardian ? guardians : transforms;
}
} // namespace

// Each entry is an index with its Count and, if given, its Step: 301 starts with 3 copies and one
// awakening. Values left out are 0.
std::map<int, HeldSpirit> Spirits::GuardiansToTry() {
    return {{101, {7}}, {102, {3}}, {103, {1}},    {104, {2}}, {105, {1}},
            {201, {5}}, {202, {1}}, {301, {3, 1}}, {402, {1}}, {501, {1}}};
}
std::map<int, HeldSpirit> Spirits::TransformsToTry() {
    return {{101, {5}}, {102, {5}}, {103, {1}}, {104, {2}},    {105, {1}},
            {201, {2}}, {302, {1}}, {401, {1}}, {OwnLook, {1}}};
}
Spirits& SpiritsOf(Session& session) {
    // Returns the character's own data, not a copy. Playing isn't checked, so a character must be
    // present.
    return session.Playing->Self->Of<Spirits>();
}
void TellSpiritCount(Session& session, int type, int index) {
    SP_SinSu news;
    news.iType = type;
    news.iSinsuIndex = index;
    // Throws if the index isn't in the map, so add an entry before telling its count. An entry
    // whose count is 0 is fine.
    news.iCount = SpiritsOf(session).All(type).at(index).Count;
    session.Send(news);
}
void TellAwakeningPoints(Session& session) {
    SP_AWAKENING_POINT points;
    points.i32AwakenPoint = SpiritsOf(session).Points;
    session.Send(points);
}
const Table& SpiritTable(const GameServer& server, int type) {
    return server.world.ClientTable(TraitsOf(type).Table);
}
int GradeOfSpirit(const GameServer& server, int type, int index) {
    const Table::Row* spirit = SpiritTable(server, type).Find({{"index", index}});
    // An index that isn't in the table has grade 0.
    return spirit ? spirit->Int("grade") : 0;
}
static const OwnSubPart lastCalled([](Hero& hero, SP_MYCHARACTERINFO_SUB& to) {
    to.i32LastSinsu = hero.Of<Spirits>().GuardianCall.Last;
    to.i32LastTransform = hero.Of<Spirits>().TransformCall.Last;
});

SP_SINSUGROW GrowthOfGuardian(Session& session, int guardian) {
    const Spirits& own = SpiritsOf(session);
    SP_SINSUGROW news;
    news._i32SinsuId = guardian;
    news._i32PetExp = own.PetExp;
    // A guardian that isn't held leaves experience and stars at their defaults. Callers pass 0 to
    // tell only PetExp, the experience not yet given to any guardian.
    if (const auto held = own.Guardians.find(guardian); held != own.Guardians.end()) {
        news._i32Exp = held->second.Exp;
        news._i32Star = held->second.Step;
    }
    return news;
}
static void FillSpirits(const auto& spirits, auto& held, auto& awakened) {
    // Both lists share one place, so entry n of each is about the same spirit. Nothing here checks
    // the room in them: they must hold as many entries as the map, and indexes must fit into 16
    // bits.
    int place = 0;
    for (const auto& [index, spirit] : spirits) {
        held[place].iIndex = index;
        held[place].iCount = spirit.Count;
        awakened[place] = {static_cast<int16_t>(index), static_cast<int16_t>(spirit.Step)};
        ++place;
    }
}
static void TellSpirits(GameServer& server, Session& session) {
    const Spirits& own = SpiritsOf(session);
    SP_SinSu_List list;
    FillSpirits(own.Guardians, list.stSinsuList, list.stSinsuAwakenList);
    FillSpirits(own.Transforms, list.stTransformList, list.stTransformAwakenList);
    list.i32SinsuSkinIndex = own.GuardianCall.Look;
    list.i32AvatarSKinIndex = own.TransformCall.Look;
    PutNature(*session.Playing->Self, list);
    session.Send(list);
    TellWaitingRoll(session);
    TellEngravings(session);
    // Number 0 carries the experience that is still to be given. After it, only guardians with
    // experience of their own need a message.
    session.Send(GrowthOfGuardian(session, 0));
    for (const auto& [index, held] : own.Guardians)
        if (held.Exp != 0) session.Send(GrowthOfGuardian(session, index));
    TellGuardianQuickSlots(session);
    TellGuardianSlots(session);
    TellAwakeningPoints(session);
    SP_SINSUSELECT summoned;
    summoned._i32UseSinsuId = own.GuardianCall.Used;
    if (own.GuardianCall.Used != 0) session.Send(summoned);
    for (int type : {Guardian, Transform}) ShowSpirit(server, session, type);
    for (int type : {Guardian, Transform}) TellTimeOfSpirit(server, session, type);
    CountSpirits(server, session);
}
static const Greeting greetingOfGuardians(TellSpirits);

// --- Collections

const List<Table::Row>& SpiritCollections(const GameServer& server, int type) {
    return server.world.ClientTable(TraitsOf(type).Collections).Rows();
}
// The members are in the columns after the collection's name.
List<int> MembersOfCollection(const Table::Row& collection) {
    constexpr int Most = 8;
    List<int> members;
    // Reads the eight columns right after "name". An empty cell is skipped and doesn't end the
    // list, so gaps between members are allowed.
    for (int i = 1; i <= Most; ++i)
        if (const int member = collection.Int(collection.Place("name") + i); member != 0) members.Add(member);
    return members;
}
bool IsWholeCollection(const std::map<int, HeldSpirit>& all, const Table::Row& collection) {
    // Only the presence of an entry matters, not its count or step. all_of is true for an empty
    // list, so a row without members counts as whole.
    return std::ranges::all_of(MembersOfCollection(collection), [&](int member) { return all.contains(member); });
}

// --- The stats that they give to the character

constexpr int StatsOfEach = 8; // each row of the tables has room for so many

// Guardians in main slots beside the summoned one give their whole stats, those in other slots a part of them.
static void AddPlaced(const GameServer& server, Session& session, Hero::Gain& gain) {
    // Adding 99 before the integer division rounds up values above 0. If the percentage were 30, a
    // value of 15 would give (450 + 99) / 100 = 5, not 4.
    const auto partOf = [](int value) { return (value * Limits::PercentOfOtherGuardians + 99) / 100; }; // rounded up
    const Spirits& own = SpiritsOf(session);
    for (int slot = 0; slot < static_cast<int>(own.Placed.size()); ++slot)
        for (const Table::Row& row : SpiritTable(server, Guardian).Rows()) {
            const int guardian = own.Placed[static_cast<size_t>(slot)];
            // The summoned guardian may also be in a slot. It is skipped here because AddCalled
            // has already counted its whole stats.
            if (row.Int("index") != guardian || guardian == own.GuardianCall.Used) continue;
            // Stats and their values alternate: the stat is in one column and its value in the
            // next, so each step moves by two.
            for (int i = 0, column = row.Place("stat1"); i < StatsOfEach; i++, column += 2)
                if (const int stat = row.Int(column); stat != 0) {
                    const int value = row.Int(column + 1);
                    gain.Add(stat, slot < Spirits::MainPlaces ? value : partOf(value));
                }
        }
}

// The stats of the summoned guardian or worn transform, and of each step of its awakening.
static void AddCalled(const GameServer& server, Session& session, int type, Hero::Gain& gain) {
    // Takes Used and not Seen(): the stats come from the one that was called, even while it shows
    // the look of another.
    const int chosen = SpiritsOf(session).CallOf(type).Used;
    const auto& all = SpiritsOf(session).All(type);
    const auto held = all.find(chosen);
    // Also ends here when nothing is called, as long as there is no entry for 0.
    if (held == all.end()) return;
    const auto& awakenings = server.world.ClientTable("AwakeningInfo").Rows();
    for (const Table::Row& row : SpiritTable(server, type).Rows()) {
        if (row.Int("index") != chosen) continue;
        gain.Add(row, "stat1", StatsOfEach);
        // Awakenings add up. With Step 2, the rows named in "group1" and in the column after it
        // both count. NextAwakening finds the row of the step to come in the same columns.
        for (int step = 0; step < held->second.Step; ++step)
            for (const Table::Row& stat : awakenings)
                if (stat.Int("group") == row.Int(row.Place("group1") + step)) gain.Add(stat, "stat", 1);
    }
    AddNature(server, *session.Playing->Self, type, chosen, gain);
}

// Counts the stats of the summoned guardian, those in slots, the worn transform and complete collections.
void CountSpirits(GameServer& server, Session& session) {
    for (const int type : {Guardian, Transform}) {
        const auto& all = SpiritsOf(session).All(type);
        // Each type's gain is built anew from nothing instead of being adjusted, so this can be
        // called after any change. The types are passed on separately, each under its own GainOf.
        Hero::Gain gain;
        AddCalled(server, session, type, gain);
        for (const Table::Row& row : SpiritCollections(server, type))
            if (IsWholeCollection(all, row)) gain.Add(row, "stat1", 3);
        if (type == Guardian) {
            AddPlaced(server, session, gain);
            // Sets of all guardians of one grade.
            for (const Table::Row& row : server.world.ClientTable("SinSuSujibInfo").Rows())
                if (IsWholeCollection(all, row)) gain.Add(row, "stat", 1);
        }
        SetGain(*session.Playing, server.world, TraitsOf(type).Gain, gain);
    }
}

// --- Exchanging, giving and taking away

// Turns all copies of a guardian or transform into another one. If the hero has that one already, the copies are added
// up.
static bool ExchangeSpirit(Hero& hero, int type, int from, int to) {
    Spirits& own = hero.Of<Spirits>();
    auto& all = own.All(type);
    const auto held = all.find(from);
    // Nothing has changed yet when this returns false. Since `to` can't be 0 from here on, the
    // slots below are not emptied by the replacement.
    if (held == all.end() || to == 0) return false;
    // Must be a copy, because erasing the entry ends the life of the original.
    const HeldSpirit old = held->second;
    all.erase(held);
    // Starts at 0 copies instead of the default 1. Otherwise 3 exchanged copies would become 4.
    HeldSpirit& changed = all.try_emplace(to, HeldSpirit{0}).first->second;
    // Copies are added, but step and experience are each the higher of the two. {2, 1, 50} and {3,
    // 2, 10} become {5, 2, 50}.
    changed = {changed.Count + old.Count, std::max(changed.Step, old.Step), std::max(changed.Exp, old.Exp)};
    CalledSpirit& call = own.CallOf(type);
    // The present call ends instead of passing to the new one, whereas Last moves on to it. A
    // borrowed look of the old one is dropped.
    if (call.Used == from) {
        call.Used = 0;
        hero.Of<Looks>().*TraitsOf(type).Seen = 0;
    }
    if (call.Last == from) call.Last = to;
    if (call.Look == from) call.Look = 0;
    if (type == Guardian) {
        std::ranges::replace(own.QuickSlots, from, to);
        // May leave the new one in two slots, which would count its stats twice: {from, 0, to}
        // becomes {to, 0, to}, and the step below makes it {to, 0, 0}.
        std::ranges::replace(own.Placed, from, to);
        // If the other one was in a slot already, it stays only in the first of the two.
        if (const auto first = std::ranges::find(own.Placed, to); first != own.Placed.end())
            std::replace(std::next(first), own.Placed.end(), to, 0);
    }
    MoveNature(hero, type, from, to);
    return true;
}
void GivePetExp(Session& session, int amount) {
    // GainPetExp limits the total, so less than the amount may arrive. The message therefore tells
    // the new total.
    SpiritsOf(session).GainPetExp(amount);
    session.Send(GrowthOfGuardian(session, 0));
}
void ForgetSpirits(GameServer& server, Session& session) {
    Spirits& own = SpiritsOf(session);
    // The present ones are ended first, while the maps and calls still describe them. Only then is
    // everything cleared.
    for (int type : {Guardian, Transform})
        if (own.CallOf(type).Used != 0) CallSpirit(server, session, type, 0);
    own.Guardians.clear();
    // OwnLook stays because everybody has it. Points and PetExp are not reset here.
    own.Transforms = {{OwnLook, {1}}};
    own.GuardianCall = {};
    own.TransformCall = {};
    own.QuickSlots = {};
    own.Placed = {};
    // Sends the emptied lists and slots and, through CountSpirits, takes the old stats into
    // account no longer.
    TellSpirits(server, session);
}
bool HoldsSpirit(Hero& hero, int type, int index) {
    return hero.Of<Spirits>().All(type).contains(index);
}
bool ChangeGuardian(Hero& hero, int from, int to) {
    return ExchangeSpirit(hero, Guardian, from, to);
}
bool ChangeTransform(Hero& hero, int from, int to) {
    return ExchangeSpirit(hero, Transform, from, to);
}
// Empties what GuardiansToTry and TransformsToTry have put in, apart from OwnLook. Points, calls
// and slots stay as they are.
const ForTrying firstSpirits([](Hero& hero) {
    hero.Of<Spirits>().Guardians.clear();
    std::erase_if(hero.Of<Spirits>().Transforms, [](const auto& held) { return held.first != OwnLook; });
});

} // namespace Server
