// Players put tablets into slots for stats and a mount, and take surplus ones apart. How tablets grow is in
// TabletGrowth.cpp.
#include "server/growth/Tablets.h"
#include "protocol/Clans.h"
#include "protocol/MountStats.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "server/ForTrying.h"
#include "server/Retired.h"
#include "server/Table.h"
#include "server/field/Looks.h"
#include "server/growth/ClassChange.h"
#include "server/growth/Pieces.h"
#include "server/growth/TabletState.h"
#include "server/items/Bag.h"
#include "server/shops/CashShop.h"

namespace Server {

// Sends the whole state again rather than a difference: the tablets in the order of their numbers,
// the slots, the engraving and the look.
void ListTablets(GameServer& server, Session& session) {
    const Tablets& own = session.Playing->Self->Of<Tablets>();
    SP_MAPAE_LIST list;
    int place = 0;
    for (const auto& [index, tablet] : own.Held)
        list._mapaeInven[place++] = TabletRecord(TabletRulesOf(server), index, tablet);
    std::ranges::copy(own.Places, list._equipSlot.begin());
    std::ranges::copy(own.Steps, list._subSlotEnchant.begin());
    list._i32SkinMapaeIndex = own.Look;
    session.Send(list);
}

namespace {
void SendCollection(Session& session, const Tablets& own) {
    SP_MAPAE_COLLECTION collection;
    int place = 0;
    // Collected isn't lowered when copies are used up, so this can name tablets that the player no
    // longer holds.
    for (const auto& [index, count] : own.Collected) {
        collection._i32CollectionIndex[place] = index;
        collection._i32CollectionCount[place] = count;
        ++place;
    }
    session.Send(collection);
}
// Adds the stats of the tablets in slots. Slots after the main ones only pass on a part of them.
void AddPlaces(const GameServer& server, Tablets& own, Hero::Gain& gain) {
    for (int place = 0; place < Tablets::Slots; ++place) {
        const int index = own.In(place);
        // A slot can name a tablet that isn't held any more; the at() for it below would throw.
        if (index == 0 || !own.Held.contains(index)) continue;
        // Negative for a main slot. The slots after them count from 0, as the keys of the rules'
        // Steps do.
        const int slot = place - Tablets::MainSlots;
        // Main slots count in full. For the others the pair of slot and step must be in the rules,
        // or at() throws; the check at sign-in lowers steps that are too high.
        const int part = slot < 0 ? 100 : TabletRulesOf(server).Steps.at({slot, own.StepOf(slot)}).Part;
        const MapaeInfo record = TabletRecord(TabletRulesOf(server), index, own.Held.at(index));
        for (int i = 0; i < record._i32option.Count(); ++i)
            gain.Add(record._i32option[i], Limits::CountedOfTablet(record._i32optionValue[i], part));
    }
}
// Adds the stats for having got a tablet often enough.
void AddCollections(const World& world, const Tablets& own, Hero::Gain& gain) {
    constexpr int Steps = 4;
    for (const Table::Row& row : world.ClientTable("MapaeCollectionInfo").Rows()) {
        const auto collected = own.Collected.find(row.Int("tablet"));
        if (collected == own.Collected.end()) continue;
        const List<int> needed = row.Ints("steps");
        // Every step that is reached adds its own stats: 5 collected with steps at 1, 3, 5 and 10
        // bring the first three. Each step has two columns, so the third begins four after stats1.
        for (int step = 0; step < Steps; ++step)
            if (const int stats = row.Place("stats1") + 2 * step; collected->second >= needed[step])
                for (const auto& [stat, value] : row.Pairs(stats, stats + 1)) gain.Add(stat, value);
    }
}
// Adds the stats of complete collections of mounts.
void AddMounts(const World& world, const Tablets& own, Hero::Gain& gain) {
    for (const Table::Row& set : world.ClientTable("CollectionInfo").Rows()) {
        const List<int> mounts = set.Ints("mounts");
        // It is enough to have got each mount once, even if the tablet is gone by now.
        if (!std::ranges::all_of(mounts, [&](int mount) { return own.Collected.contains(mount); })) continue;
        // Mounts number their stats in their own way, so the number is translated first; one that
        // MountStats doesn't know is passed over.
        for (const auto& [number, value] : set.Pairs("stats", "values"))
            if (const MountStats::Row* stat = MountStats::Find(number)) gain.Add(static_cast<int>(stat->Stat), value);
    }
}
} // namespace

void CountTabletStats(GameServer& server, Session& session) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    // Everything is counted afresh from an empty gain, so nothing has to be subtracted when a
    // tablet leaves a slot.
    Hero::Gain gain;
    AddPlaces(server, own, gain);
    AddCollections(server.world, own, gain);
    AddMounts(server.world, own, gain);
    SetGain(*session.Playing, server.world, GainOf::Tablets, gain);
}

namespace {
void Greet(GameServer& server, Session& session) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    ListTablets(server, session);
    // A change of 0 only sends the present number of shards.
    ChangeShards(session, own, 0);
    SendCollection(session, own);
    CountTabletStats(server, session);
}

// --- Places, taking apart, looks

int Equip(const Hero& hero, Tablets& own, int index, int place) {
    // The place comes from the client and is an index into two arrays below, so its range is
    // checked first.
    if (place < 0 || place >= Tablets::Slots) return ENUM_ALL_ERROR_MAPAE_EQUIP_SLOT_INDEX;
    if (hero.Level < Limits::TabletLevels[static_cast<size_t>(place)]) return ENUM_ALL_ERROR_MAPAE_EQUIP_LEVEL;
    // A full slot isn't swapped; the tablet in it has to be taken out first.
    if (own.In(place) != 0) return ENUM_ALL_ERROR_MAPAE_EQUIP_ALREADY;
    // Copies in other slots are used already: with 3 held and 2 placed, one more can go in, and
    // then none.
    if (own.Spare(index) < 1) return ENUM_ALL_ERROR_MAPAE_INVEN;
    own.In(place) = index;
    return SUCCESS;
}
// Why the tablet can't be taken apart, or SUCCESS.
int WhyNotScrap(const Tablets& own, int index) {
    const auto tablet = own.Held.find(index);
    if (tablet != own.Held.end() && tablet->second.IsLocked) return ENUM_ALL_ERROR_MAPAE_AUTO_DECOMPOSITION_LOCK;
    // A tablet that isn't held has 0 spare copies. Copies in slots don't count as spare either;
    // Limits::SparePieces says how many of the rest may go.
    return Limits::SparePieces(own.Spare(index)) < 1 ? ENUM_ALL_ERROR_MAPAE_DECOMPOSITION_COUNT : SUCCESS;
}
// Takes so many copies apart, and returns the shards that they give.
int Scrap(const GameServer& server, Tablets& own, int index, int count) {
    // The tablet must be held, and the caller must have checked the count. Unlike Take, this
    // leaves the entry in place, with its level, bonus and lock.
    own.Held.at(index).Count -= count;
    return count * TabletRulesOf(server).Tablets.at(index).Scraps;
}
int Unequip(Tablets& own, int index, int place) {
    // Index 0 is refused because an empty slot holds 0 too and would match. The tablet must be the
    // one in the slot, so a request that is out of date doesn't empty it.
    if (place < 0 || place >= Tablets::Slots || index == 0 || own.In(place) != index)
        return ENUM_ALL_ERROR_MAPAE_UNEQUIP_EMPTY_SLOT;
    own.In(place) = 0;
    return SUCCESS;
}
// Others see the new look while he rides.
void ShowLookOfMount(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    // MountLookOf is 0 when there is neither a chosen look nor a tablet in the first slot; then
    // there is nothing to show.
    if (hero.Of<Looks>().Mount != 0 && MountLookOf(hero) != 0) ShowMount(server, session);
}
void Process(GameServer& server, Session& session, const CP_MAPAE& request) {
    using enum ENUM_MAPAE_REQUEST_TYPE;
    Hero& hero = *session.Playing->Self;
    Tablets& own = hero.Of<Tablets>();
    const int index = request.i32MapaeIndex, place = request.i32MapaeSlotIndex;
    SP_MAPAE answer;
    answer.i32RequestType = request.i32RequestType;
    answer.i32MapaeIndex = index;
    answer.i32MapaeSlotIndex = place;
    // Each case sends exactly one answer, with the reason if the request is refused.
    switch (ENUM_MAPAE_REQUEST_TYPE{request.i32RequestType}) {
    case ENUM_MAPAE_EQUIP:
        session.Send(answer, Equip(hero, own, index, place));
        // This runs after a refusal too, where it counts the same slots again.
        return CountTabletStats(server, session);
    case ENUM_MAPAE_UNEQUIP: session.Send(answer, Unequip(own, index, place)); return CountTabletStats(server, session);
    case ENUM_MAPAE_DECOMPOSITION:
        if (const int reason = WhyNotScrap(own, index); reason != SUCCESS) return session.Send(answer, reason);
        // Despite its name, this field carries the shards gained, not the number of copies. Slots
        // and Collected stay as they are, so the stats aren't counted again.
        answer.i32DecompositionCount = Scrap(server, own, index, 1);
        ChangeShards(session, own, answer.i32DecompositionCount);
        return session.Send(answer);
    case ENUM_MAPAE_LOCK: {
        const auto tablet = own.Held.find(index);
        if (tablet == own.Held.end()) return session.Send(answer, ENUM_ALL_ERROR_MAPAE_INVEN);
        // The request doesn't say which state it wants: each one flips the lock, and the answer
        // tells the result. The lock holds for all copies of the tablet.
        tablet->second.IsLocked = !tablet->second.IsLocked;
        answer.bLock = tablet->second.IsLocked;
        return session.Send(answer);
    }
    case ENUM_MAPAE_EQUIP_SKIN:
        // A look needs only a tablet that was once collected, not one that is still held.
        if (!own.Collected.contains(index)) return session.Send(answer, ENUM_ALL_ERROR_MAPAE_SKIN_COLLECTION);
        own.Look = index;
        session.Send(answer);
        return ShowLookOfMount(server, session);
    case ENUM_MAPAE_UNEQUIP_SKIN:
        if (own.Look == 0) return session.Send(answer, ENUM_ALL_ERROR_MAPAE_UNEQUIP_SKIN_EMPTY);
        // From here on MountLookOf falls back to the tablet in the first slot, so the look is
        // cleared before it is shown.
        own.Look = 0;
        session.Send(answer);
        return ShowLookOfMount(server, session);
    default: session.Send(answer, ENUM_ALL_ERROR_FAILED);
    }
}
// Takes all surplus copies apart.
void ScrapMany(GameServer& server, Session& session, const CP_MAPAE_AUTO& request) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    SP_MAPAE_AUTO answer;
    int count = 0, shards = 0;
    for (int index : request.i32MapaeDecompositionIndex) {
        // Tablets that can't be taken apart are left out without an error. An index that comes
        // twice is judged again by the copies left after the first time.
        if (WhyNotScrap(own, index) != SUCCESS) continue;
        shards += Scrap(server, own, index, Limits::SparePieces(own.Spare(index)));
        // The count moves on only for tablets that were taken apart, so the answer has no gaps.
        answer.i32MapaeDecompositionIndex[count] = index;
        // This is how many copies are left, not how many were taken.
        answer.i32MapaeDecompositionCount[count] = own.Held[index].Count;
        ++count;
    }
    // It fails only if not one of the tablets could be taken apart; the shards are then 0 and the
    // total stays the same.
    answer.i32Result = count == 0 ? ENUM_ALL_ERROR_MAPAE_AUTO_DECOMPOSITION_COUNT : SUCCESS;
    answer.i32PieceCount = shards;
    answer.i32ScrapCount = count;
    ChangeShards(session, own, shards);
    session.Send(answer);
}
void ShowFlag(GameServer& server, Session& session, const CP_HORSE_FLAG& request) {
    Hero& hero = *session.Playing->Self;
    SP_HORSE_FLAG answer;
    answer._i32Type = request._i32Type;
    if (!hero.OwnClan) answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    // Without a clan of his own the player gets only the refusal, and nobody else hears of it.
    if (!hero.OwnClan) return;
    hero.HasFlag = request._i32Type == SP_HORSE_FLAG_APPEAR::Shows;
    SP_HORSE_FLAG_APPEAR news;
    news._dwFieldUnique = session.Playing->Id;
    news._i32Type = request._i32Type;
    session.Send(news);
    server.FieldOf(session).TellAbout(session.Playing->Id, news);
}

// --- What Pieces.h needs to know of tablets

std::map<int, int> Ranks(const GameServer& server) {
    std::map<int, int> ranks;
    // These are all tablets in the rules, whether or not anybody holds them.
    for (const auto& [index, kind] : TabletRulesOf(server).Tablets) ranks[index] = kind.Rank;
    return ranks;
}
// Gives the player one more, however he has got it. marksWindow: the window of tablets gets a red dot for one that he
// hasn't had.
void HandTablet(GameServer& server, Session& session, int index, bool marksWindow) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    // Comes first, since everything sent below reads the new counts. A tablet that wasn't held
    // gets a new entry with one copy at level 1.
    own.Gain(index);
    if (marksWindow) {
        SP_MAPAE_GET news;
        news._i32MapaeDataIndex = index;
        news._i32MapaeCount = own.Held[index].Count;
        news._i32MapaeLevel = own.Held[index].Level;
        news._i32MapaeCollectionCount = own.Collected[index];
        session.Send(news);
    }
    ListTablets(server, session);
    SendCollection(session, own);
    // Needed even though no slot has changed: one more collected can reach a step of
    // AddCollections or complete a set of mounts.
    CountTabletStats(server, session);
}

// The tables may have changed since he was last here. Tablets that they have lost leave their slots, and what stands
// above the highest level or step comes down to it.
const EachSignIn retiredTablets([](Hero& hero, const World& world) {
    const TabletRules& rules = world.Of<TabletRules>();
    Tablets& own = hero.Of<Tablets>();
    // Must come before the levels are lowered, because at() in the next line needs every held
    // tablet to be in the rules.
    SetNumbersAside(rules.Tablets, own.Held, own.Retired);
    // A tablet at level 7 whose highest level is now 5 comes down to 5.
    for (auto& [index, tablet] : own.Held) tablet.Level = std::min(tablet.Level, rules.Tablets.at(index).MostLevel());
    // An empty slot holds 0, which isn't held either, and so stays 0.
    for (int& placed : own.Places)
        if (!own.Held.contains(placed)) placed = 0;
    // Checked against the rules and not against Held, since a look may belong to a tablet that is
    // used up.
    if (!rules.Tablets.contains(own.Look)) own.Look = 0;
    for (int slot = 0; slot < Tablets::SubSlots; ++slot) {
        // Goes down until the table has the step, and stops at 0 without looking that one up. Step
        // 5 becomes 3 if the table ends at 3.
        int& step = own.StepOf(slot);
        while (step > 0 && !rules.Steps.contains({slot, step})) --step;
    }
});
const ForTrying firstTablets([](Hero& hero) {
    hero.Of<Tablets>().Held.clear();
    // Has to go along with Held, because collected tablets bring stats even when none is held.
    hero.Of<Tablets>().Collected.clear();
});
// Keep passes false, so the red dot isn't asked for; the list, the collection and the stats still
// follow.
const Pieces tablets({.Kind = PieceKind::Tablets,
                      .Numbers = {GachaType::MAPAE, ConfirmType::Mapae, RewardType::Mapae},
                      .All = Ranks,
                      .Keep = [](auto& server, auto& session, int index) { HandTablet(server, session, index, false); },
                      .ToTry = {42, 51}});
// These handlers use session.Playing without a check, so they belong to the stage in which there
// is a character.
const Answers<Process, ScrapMany, ShowFlag> requestsOfTablets(Stage::Playing);
const Greeting greetingOfTablets(Greet);
} // namespace

bool GiveTablet(GameServer& server, Session& session, int index) {
    // Asked before anything is handed out, because Gain would make an entry for any number, and
    // TabletRecord would then throw for it.
    if (!TabletRulesOf(server).Tablets.contains(index)) return false;
    HandTablet(server, session, index, true);
    return true;
}

int MountOf(const Hero& hero) {
    return hero.Of<Tablets>().Places[0];
}
int MountLookOf(const Hero& hero) {
    const Tablets& own = hero.Of<Tablets>();
    return own.Look != 0 ? own.Look : own.Places[0];
}

// Counts the copies in slots too, unlike Spare.
int CountTablets(Hero& hero, int index) {
    const auto& held = hero.Of<Tablets>().Held;
    const auto found = held.find(index);
    return found == held.end() ? 0 : found->second.Count;
}
bool ChangeTablet(Hero& hero, int from, int to) {
    Tablets& own = hero.Of<Tablets>();
    const auto held = own.Held.find(from);
    if (held == own.Held.end() || to == 0) return false;
    // A copy, because erasing the entry ends the life of what the iterator points to.
    const Tablet old = held->second;
    own.Held.erase(held);
    // A new entry starts with 0 copies, not one, so that the sum below is right; an entry that
    // exists is kept.
    Tablet& changed = own.Held.try_emplace(to, Tablet{0}).first->second;
    // Two copies at level 3 with bonus 5 join one at level 4 with bonus 2 as three at level 4 with
    // bonus 5. A lock on either one locks them all.
    changed = {changed.Count + old.Count, std::max(changed.Level, old.Level), std::max(changed.Bonus, old.Bonus),
               changed.IsLocked || old.IsLocked};
    // The slots follow, so that Placed and Spare still fit the count. Collected and the look stay
    // as they were, and the stats are left to the caller.
    std::replace(own.Places.begin(), own.Places.end(), from, to);
    return true;
}

} // namespace Server
