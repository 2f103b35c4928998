// How tablets get stronger: they grow at stations, five fully grown tablets can become a better one, and the slots
// beside the main ones are engraved.
#include "protocol/Clans.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Feature.h"
#include "server/clans/Stations.h"
#include "server/growth/Pieces.h"
#include "server/growth/TabletState.h"
#include "server/items/Bag.h"
#include "server/shops/CashShop.h"

namespace Server {

namespace {
// Takes the price and returns SUCCESS, or returns why it can't be paid.
int TakePrice(Session& session, Tablets& own, const TabletPrice& price) {
    Hero& hero = *session.Playing->Self;
    // The three checks come before the first payment, so a price that can't be paid in full takes
    // nothing.
    if (own.Shards < price.Pieces) return ENUM_ALL_ERROR_MAPAE_UPGRADE_PIECE;
    if (!CanPay(hero, Currency::Rubies, price.Diamonds)) return ENUM_ALL_ERROR_MAPAE_UPGRADE_DIA;
    if (!CanPay(hero, Currency::Coins, price.Coins)) return ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    if (price.Pieces != 0) ChangeShards(session, own, -price.Pieces);
    Pay(*session.Playing, Currency::Coins, price.Coins);
    Pay(*session.Playing, Currency::Rubies, price.Diamonds);
    return SUCCESS;
}

// The station as it is at its present level, since the rules hold one entry for each index and
// level. Null when the index has no level listed.
const StationKind* StationOf(const GameServer& server, int index) {
    const auto& levels = StationLevels(server.world);
    const auto level = levels.find(index);
    return level == levels.end() ? nullptr : &TabletRulesOf(server).Stations.at({index, level->second});
}

// Only those who hold the station get its discount. Callers pass just the station's own fee here,
// so what the tablet itself costs is never reduced.
int PriceAt(const GameServer& server, const StationKind& station, int index, const Hero& hero, int price) {
    return HoldsStation(server, hero, index) ? Limits::PriceAtOwnStation(price, station.Discount) : price;
}

// Brings a tablet back to level 1 for diamonds. The bonus gathered while growing is lost, and
// nothing spent on growth is returned.
int ResetGrowth(Session& session, Tablets& own, const TabletKind& kind, Tablet& tablet) {
    // A tablet at level 1 has nothing to reset, so it is refused before the price is taken.
    if (kind.Rank < Limits::LeastTabletToReset || tablet.Level < 2) return ENUM_ALL_ERROR_MAPAE_UPGRADE_GROWTH_DATA;
    const int why = TakePrice(session, own, TabletPrice{.Diamonds = CP_MAPAE_UPGRADE::ResetPrice});
    if (why != SUCCESS) return why;
    tablet.Level = 1;
    tablet.Bonus = 0;
    return SUCCESS;
}
int Grow(GameServer& server, Session& session, const CP_MAPAE_UPGRADE& request) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    const auto tablet = own.Held.find(request.i32MapaeIndex);
    if (tablet == own.Held.end()) return ENUM_ALL_ERROR_MAPAE_UPGRADE_INVEN;
    const TabletKind& kind = TabletRulesOf(server).Tablets.at(tablet->first);
    // Branches off before the station is looked up, so a reset works without one.
    if (request.i32RequestType == TabletGrowth::Reset) return ResetGrowth(session, own, kind, tablet->second);
    const StationKind* station = StationOf(server, request.i32StationIndex);
    // Rank must be at least 1, because the station's prices are indexed by Rank - 1.
    if (!station || station->Resets || kind.Rank < 1) return ENUM_ALL_ERROR_MAPAE_UPGRADE_STATION_DATA;
    // Makes sure that there is a next level; otherwise Levels.at below would throw.
    if (tablet->second.Level >= kind.MostLevel()) return ENUM_ALL_ERROR_MAPAE_UPGRADE_LEVEL;
    // A copy, so adding the station's fee doesn't change the rules that all players share.
    TabletPrice price = kind.Levels.at(tablet->second.Level + 1).Cost;
    price.Coins +=
        PriceAt(server, *station, request.i32StationIndex, *session.Playing->Self, station->Prices[kind.Rank - 1]);
    if (const int why = TakePrice(session, own, price); why != SUCCESS) return why;
    // The price is already paid here: bad luck costs it, but leaves level and bonus untouched.
    if (!session.Playing->Succeeds(station->Chance, station->Certain)) return SP_MAPAE_UPGRADE::NoLuck;
    ++tablet->second.Level;
    // The bonus adds up over the levels and depends on where each was gained: one level at a
    // station with a bonus of 2 and one at a station with 3 make 5.
    tablet->second.Bonus += station->Bonus;
    return SUCCESS;
}
void AnswerGrowth(GameServer& server, Session& session, const CP_MAPAE_UPGRADE& request) {
    SP_MAPAE_UPGRADE answer;
    answer.i32Result = Grow(server, session, request);
    answer.i32MapaeIndex = request.i32MapaeIndex;
    answer.i32RequestType = request.i32RequestType;
    const Tablets& own = session.Playing->Self->Of<Tablets>();
    // The tablet is looked up again because the request may name one that the player doesn't hold.
    // One that is held is described after a failure too, in its unchanged state.
    if (const auto tablet = own.Held.find(request.i32MapaeIndex); tablet != own.Held.end())
        answer.NewMapae = TabletRecord(TabletRulesOf(server), tablet->first, tablet->second);
    session.Send(answer);
    CountTabletStats(server, session);
}

// Whether the tablets are as many different ones of a grade as are needed, all fully grown and not in use.
bool CanEvolve(const TabletRules& rules, const Tablets& own, const std::set<int>& used, int main) {
    const auto becoming = rules.Tablets.find(main);
    // A tablet named twice counts once in the set, so the size falls short and the request is
    // refused. Becomes is 0 for tablets that don't evolve.
    if (used.size() != size_t{Limits::TabletsToEvolve} || becoming == rules.Tablets.end() ||
        becoming->second.Becomes == 0)
        return false;
    // Spare must be asked first: the at() calls after it would throw for a tablet that isn't held.
    // The main one is in the set as well and has to meet the same conditions.
    return std::ranges::all_of(used, [&](int index) {
        return own.Spare(index) > 0 && rules.Tablets.at(index).Rank == becoming->second.Rank &&
               own.Held.at(index).Level == rules.Tablets.at(index).MostLevel();
    });
}
// Takes the price of an evolution and returns SUCCESS, or returns why it can't begin.
int PayForEvolution(GameServer& server, Session& session, const CP_MAPAE_EVOLUTION& request,
                    const std::set<int>& used) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    const StationKind* station = StationOf(server, request._i32StationIndex);
    // The order matters: CanEvolve finds out whether the main tablet is known at all, and the at()
    // below relies on that.
    if (!station || !station->Evolves || !CanEvolve(TabletRulesOf(server), own, used, request._i32MainMapeIndex))
        return ENUM_ALL_ERROR_MAPAE_EVOLUTION_STATION;
    const TabletKind& kind = TabletRulesOf(server).Tablets.at(request._i32MainMapeIndex);
    TabletPrice price = kind.EvolutionCost;
    price.Coins += PriceAt(server, *station, request._i32StationIndex, *session.Playing->Self,
                           station->EvolutionPrices[kind.Rank - 1]);
    return TakePrice(session, own, price);
}
// Returns the new tablet, or 0 when the evolution fails. A failure costs the four other tablets, but not the main one.
int TryToEvolve(GameServer& server, Session& session, const StationKind& station, int main, const std::set<int>& used) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    const TabletKind& kind = TabletRulesOf(server).Tablets.at(main);
    // Like the prices, the chances are listed by rank from 1 on.
    const int chance = station.EvolutionChances[kind.Rank - 1];
    const bool evolves = session.Playing->Succeeds(chance, station.Certain);
    // With success the main tablet goes too, as the new one replaces it.
    for (int index : used)
        if (evolves || index != main) own.Take(index);
    if (evolves) return DrawFrom(server, kind.Becomes);
    // Only failures count towards the gift, under the rank of the main tablet.
    CountTowardsGift(*session.Playing->Self, RewardType::Mapae, kind.Rank);
    return 0;
}
void Evolve(GameServer& server, Session& session, const CP_MAPAE_EVOLUTION& request) {
    const int main = request._i32MainMapeIndex;
    // Main and materials go into one set, so CanEvolve checks them together and repeated ones
    // merge.
    std::set<int> used{main};
    used.insert(request._i32MaterialIndex.begin(), request._i32MaterialIndex.end());
    SP_MAPAE_EVOLUTION answer;
    answer._i32Result = PayForEvolution(server, session, request, used);
    if (answer._i32Result == SUCCESS) {
        // Can't be null here, since PayForEvolution returns SUCCESS only when it has found this
        // station.
        const StationKind& station = *StationOf(server, request._i32StationIndex);
        answer._i32NewMapaeIndex = TryToEvolve(server, session, station, main, used);
        answer._bEvlolution = answer._i32NewMapaeIndex != 0;
    }
    session.Send(answer);
    // The new tablet is handed over only after the answer has gone out. The list that follows is
    // sent even when the request was refused.
    if (answer._bEvlolution) TakeDrawn(server, session, PieceKind::Tablets, answer._i32NewMapaeIndex);
    ListTablets(server, session);
}

// --- Engraving

bool HasItems(const Hero& hero, const EngravingPrice& price) {
    // Only looks, so that Engrave knows of a missing item before it takes anything.
    for (const auto& [item, count] : price.Items)
        if (CountFree(hero, item) < count) return false;
    return true;
}
void Engrave(GameServer& server, Session& session, const CP_MAPAE_SLOT_ENCHANT& request) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    const int slot = static_cast<int>(request.i32SubSlotIndex);
    SP_MAPAE_SLOT_ENCHANT answer;
    answer.i32SubSlotIndex = request.i32SubSlotIndex;
    // Stays the result unless the attempt is really made, so the early ways out needn't set it.
    answer.i32Result = ENUM_ALL_ERROR_FAILED;
    // Must come before StepOf and Steps.at, which are given the slot as it is.
    if (slot < 0 || slot >= Tablets::SubSlots) return session.Send(answer);
    int& at = own.StepOf(slot);
    const EngravingStep& step = TabletRulesOf(server).Steps.at({slot, at});
    // TakePrice stands last because it already takes the goods when it succeeds. Before HasItems,
    // it would charge players who lack the items. A step with a chance of 0 can't be tried and
    // costs nothing.
    if (step.Chance > 0 && HasItems(*session.Playing->Self, step.Cost) &&
        TakePrice(session, own, step.Cost.Goods) == SUCCESS) {
        // The items go before the draw, so bad luck costs the full price and leaves the step as it
        // was.
        for (const auto& [item, count] : step.Cost.Items) Spend(*session.Playing, item, count);
        const bool isDone = session.Playing->Succeeds(step.Chance, step.Certain);
        // A reference to the slot's step, so this is the engraving itself, and the answer below
        // reports the new step.
        if (isDone) ++at;
        answer.i32Result = isDone ? 0 : uint32_t{Failure::TabletHasNoLuck};
    }
    answer.i32SubSlotStep = static_cast<uint32_t>(at);
    session.Send(answer);
    CountTabletStats(server, session);
}

const Answers<AnswerGrowth, Evolve, Engrave> requestsOfTabletGrowth(Stage::Playing);
} // namespace

} // namespace Server
