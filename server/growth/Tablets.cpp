// Tablets: everybody begins with some, sets them into places, lets them grow at stations and takes them apart. Some are
// fully grown already, so that evolving can be tried.
#include "server/growth/Tablets.h"
#include "protocol/Clans.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "server/ForTrying.h"
#include "server/Table.h"
#include "server/field/Looks.h"
#include "server/growth/ClassChange.h"
#include "server/growth/Pieces.h"
#include "server/items/Bag.h"
#include "server/shops/CashShop.h"

namespace Server {

namespace {
struct Price {
    int Coins = 0, Diamonds = 0, Pieces = 0;
    void Add(enum_CoinType kind, int amount) {
        if (kind == enum_CoinType::Coin)
            Coins += amount;
        else if (kind == enum_CoinType::Pay_Dia)
            Diamonds += amount;
        else
            Pieces += amount;
    }
};
struct Level {
    List<int> Kinds, Values; // of stats
    Price Cost;
};
struct Kind {
    int Rank = 0, Scraps = 0;
    std::map<int, Level> Levels;
    int Becomes = 0; // a group of draws
    Price EvolutionCost;
    int MostLevel() const { return Levels.rbegin()->first; }
};
struct Station {
    List<int> Prices, EvolutionPrices, EvolutionChances; // by grade
    int Chance = 0, Bonus = 0;                           // percent
    bool Evolves = false, Resets = false;
    int Discount = 0; // of a billion, for members of the clan that holds it
};
struct Step {
    int Part = 0, Chance = 0; // in percent
    std::map<int, int> Items;
    Price Cost;
};

// What the client's tables say.
struct Rules {
    std::map<int, Kind> Tablets;
    std::map<std::array<int, 2>, Station> Stations; // by number and level
    std::map<std::array<int, 2>, Step> Steps;       // by sub slot and step

    explicit Rules(const World& world) {
        constexpr int Percent = 10'000'000, SlotPercent = 100'000;
        for (const Table::Row& row : world.ClientTable("MapaeInfo").Rows()) {
            Kind& kind = Tablets[row.Int("index")];
            kind.Rank = row.Int("rank");
            kind.Scraps = row.Int("scraps");
            kind.Levels[1] = {row.Ints("stats"), row.Ints("values"), {}};
        }
        for (const Table::Row& row : world.ClientTable("MapaeGrowthInfo").Rows()) {
            Kind& kind = Tablets.at(row.Int("tablet"));
            if (row.Int("result") != 0) {
                kind.Becomes = row.Int("result");
                for (int at = row.Place("evolveMaterial1"); at < row.Place("result"); at += 2)
                    kind.EvolutionCost.Add(enum_CoinType{row.Int(at)}, row.Int(at + 1));
                continue;
            }
            Level& level = kind.Levels[row.Int("level")];
            level = {row.Ints("stats"), row.Ints("values"), {}};
            for (int at = row.Place("material1"); at < row.Place("evolveMaterial1"); at += 2)
                level.Cost.Add(enum_CoinType{row.Int(at)}, row.Int(at + 1));
        }
        for (const Table::Row& row : world.ClientTable("StationInfo").Rows())
            Stations[{row.Int("station"), row.Int("level")}] = {.Prices = row.Ints("costs"),
                                                                .EvolutionPrices = row.Ints("evolveCosts"),
                                                                .EvolutionChances = row.Ints("evolveChances"),
                                                                .Chance = row.Int("chance") / Percent,
                                                                .Bonus = row.Int("ability") / Percent,
                                                                .Evolves = row.Int("evolves") == 1,
                                                                .Resets = row.Int("resets") == 1,
                                                                .Discount = row.Int("discount")};
        for (const Table::Row& row : world.ClientTable("MapaeSlotInfo").Rows()) {
            Step& step = Steps[{row.Int("slot"), row.Int("step")}];
            step.Part = row.Int("share") / SlotPercent;
            step.Chance = row.Int("probability") / SlotPercent;
            for (int at = row.Place("type1"); at <= row.Place("type6") && row.Int(at + 2) != 0; at += 3)
                if (const enum_CoinType kind{row.Int(at)};
                    kind == enum_CoinType::Coin || kind == enum_CoinType::MapaePart)
                    step.Cost.Add(kind, row.Int(at + 2));
                else // an item
                    step.Items[row.Int(at + 1)] = row.Int(at + 2);
        }
    }
};
const Rules& RulesOf(const GameServer& server) {
    return server.world.Of<Rules>();
}

struct Tablet {
    int Count = 0, Level = 1, Bonus = 0;
    bool IsLocked = false;
};
// Those to try things out with.
struct TabletToTry {
    int Index, Count, Level;
    int Collected; // some are gone already
};
constexpr TabletToTry TabletsToTry[]{{11, 4, 5, 4},  {12, 3, 5, 3}, {13, 3, 5, 3}, {14, 3, 5, 3}, {15, 3, 5, 3},
                                     {16, 6, 1, 10}, {21, 3, 1, 5}, {22, 1, 3, 1}, {23, 2, 1, 2}, {33, 2, 1, 2},
                                     {43, 1, 5, 1},  {53, 1, 2, 1}, {71, 1, 1, 1}};
std::map<int, Tablet> FirstHeld() {
    std::map<int, Tablet> held;
    for (const TabletToTry& first : TabletsToTry) held[first.Index] = {first.Count, first.Level};
    return held;
}
std::map<int, int> FirstCollected() {
    std::map<int, int> collected;
    for (const TabletToTry& first : TabletsToTry) collected[first.Index] = first.Collected;
    return collected;
}
struct Tablets {
    std::map<int, Tablet> Held = FirstHeld();
    std::map<int, int> Collected = FirstCollected(); // how many ever, by tablet
    static constexpr int MainSlots = Limits::MainTablets, Slots = Limits::TabletLevels.size(),
                         SubSlots = Slots - MainSlots;
    std::array<int, Slots> Places{};
    std::array<int, SubSlots> Steps{};
    int Look = 0, Pieces = 500;

    int& In(int slot) { return Places[static_cast<size_t>(slot)]; }
    int& StepOf(int subSlot) { return Steps[static_cast<size_t>(subSlot)]; }
    int Placed(int index) const { return static_cast<int>(std::count(Places.begin(), Places.end(), index)); }
    int Spare(int index) const {
        const auto tablet = Held.find(index);
        return tablet == Held.end() ? 0 : tablet->second.Count - Placed(index);
    }
    void Take(int index) {
        if (--Held[index].Count <= 0) Held.erase(index);
    }
};

MapaeInfo Record(const Rules& rules, int index, const Tablet& tablet) {
    MapaeInfo record;
    record._i32Index = index;
    record._i32Count = tablet.Count;
    record._i32Level = tablet.Level;
    record._bDecompositionLock = tablet.IsLocked;
    record._i32BonusPercent = tablet.Bonus;
    const Level& level = rules.Tablets.at(index).Levels.at(tablet.Level);
    for (int i = 0; i < record._i32option.Count(); ++i) {
        const int value = level.Values[i];
        record._i32option[i] = level.Kinds[i];
        record._i32optionValue[i] = value + value * tablet.Bonus / 100;
    }
    return record;
}

void SendPieces(Session& session, Tablets& own, int change) {
    own.Pieces += change;
    SP_MAPAE_PIECE pieces;
    pieces._i32MapaePiece = own.Pieces;
    session.Send(pieces);
}
void SendCollection(Session& session, const Tablets& own) {
    SP_MAPAE_COLLECTION collection;
    int place = 0;
    for (const auto& [index, count] : own.Collected) {
        collection._i32CollectionIndex[place] = index;
        collection._i32CollectionCount[place] = count;
        ++place;
    }
    session.Send(collection);
}
void SendList(GameServer& server, Session& session) {
    const Tablets& own = session.Playing->Self->Of<Tablets>();
    SP_MAPAE_LIST list;
    int place = 0;
    for (const auto& [index, tablet] : own.Held) list._mapaeInven[place++] = Record(RulesOf(server), index, tablet);
    std::ranges::copy(own.Places, list._equipSlot.begin());
    std::ranges::copy(own.Steps, list._subSlotEnchant.begin());
    list._i32SkinMapaeIndex = own.Look;
    session.Send(list);
}
// Sets of mounts number their stats in a way of their own.
int OptionOfSet(int stat) {
    using enum Item_Option;
    static const std::map<int, Item_Option> options{
        {1, ITO_ADD_HP},
        {2, ITO_ADD_MP},
        {3, ITO_ADD_MASS},
        {4, ITO_MELEE_ATTACK},
        {5, ITO_RANGED_ATTACK},
        {6, ITO_SORCERY_ATTACK},
        {7, ITO_MELEE_DEF},
        {8, ITO_SORCERY_DEF},
        {51, ITO_EXP_UP},
        {52, ITO_HP_RECOVERY_PERSENT},
        {53, ITO_MP_RECOVERY_PERSENT},
    };
    return static_cast<int>(options.at(stat));
}
// Of those in places; sub slots pass on a part of it.
void AddPlaces(const GameServer& server, Tablets& own, Hero::Gain& gain) {
    for (int place = 0; place < Tablets::Slots; ++place) {
        const int index = own.In(place);
        if (index == 0 || !own.Held.contains(index)) continue;
        const int slot = place - Tablets::MainSlots;
        const int part = slot < 0 ? 100 : RulesOf(server).Steps.at({slot, own.StepOf(slot)}).Part;
        const MapaeInfo record = Record(RulesOf(server), index, own.Held.at(index));
        for (int i = 0; i < record._i32option.Count(); ++i)
            gain.Add(record._i32option[i], record._i32optionValue[i] * part / 100);
    }
}
// Of collections, as far as they have come.
void AddCollections(const World& world, const Tablets& own, Hero::Gain& gain) {
    constexpr int Steps = 4;
    for (const Table::Row& row : world.ClientTable("MapaeCollectionInfo").Rows()) {
        const auto collected = own.Collected.find(row.Int("tablet"));
        if (collected == own.Collected.end()) continue;
        const List<int> needed = row.Ints("steps");
        for (int step = 0; step < Steps; ++step)
            if (const int stats = row.Place("stats1") + 2 * step; collected->second >= needed[step])
                gain.Add(row.Pairs(stats, stats + 1));
    }
}
// Of sets of mounts that are complete.
void AddMounts(const World& world, const Tablets& own, Hero::Gain& gain) {
    for (const Table::Row& set : world.ClientTable("CollectionInfo").Rows()) {
        const List<int> mounts = set.Ints("mounts");
        if (!std::ranges::all_of(mounts, [&](int mount) { return own.Collected.contains(mount); })) continue;
        for (const auto& [stat, value] : set.Pairs("stats", "values")) gain.Add(OptionOfSet(stat), value);
    }
}
void TellStats(GameServer& server, Session& session) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    Hero::Gain gain;
    AddPlaces(server, own, gain);
    AddCollections(server.world, own, gain);
    AddMounts(server.world, own, gain);
    SetGain(*session.Playing, server.world, GainOf::Tablets, gain);
}
void Greet(GameServer& server, Session& session) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    SendList(server, session);
    SendPieces(session, own, 0);
    SendCollection(session, own);
    TellStats(server, session);
}

// Why it can't be paid, or SUCCESS once it is.
int Pay(Session& session, Tablets& own, const Price& price) {
    Hero& hero = *session.Playing->Self;
    if (own.Pieces < price.Pieces) return ENUM_ALL_ERROR_MAPAE_UPGRADE_PIECE;
    if (hero.Rubies < price.Diamonds) return ENUM_ALL_ERROR_MAPAE_UPGRADE_DIA;
    if (hero.Money < price.Coins) return ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    if (price.Pieces != 0) SendPieces(session, own, -price.Pieces);
    Pay(*session.Playing, Currency::Coins, price.Coins);
    Pay(*session.Playing, Currency::Rubies, price.Diamonds);
    return SUCCESS;
}

// --- Places, taking apart, looks

int Equip(const Hero& hero, Tablets& own, int index, int place) {
    if (place < 0 || place >= Tablets::Slots) return ENUM_ALL_ERROR_MAPAE_EQUIP_SLOT_INDEX;
    if (hero.Level < Limits::TabletLevels[static_cast<size_t>(place)]) return ENUM_ALL_ERROR_MAPAE_EQUIP_LEVEL;
    if (own.In(place) != 0) return ENUM_ALL_ERROR_MAPAE_EQUIP_ALREADY;
    if (own.Spare(index) < 1) return ENUM_ALL_ERROR_MAPAE_INVEN;
    own.In(place) = index;
    return SUCCESS;
}
// Why it can't be taken apart, or SUCCESS. One of each stays.
int WhyNotScrap(const Tablets& own, int index) {
    const auto tablet = own.Held.find(index);
    if (tablet != own.Held.end() && tablet->second.IsLocked) return ENUM_ALL_ERROR_MAPAE_AUTO_DECOMPOSITION_LOCK;
    return own.Spare(index) < 2 ? ENUM_ALL_ERROR_MAPAE_DECOMPOSITION_COUNT : SUCCESS;
}
// What becomes of the request: why not, or SUCCESS.
int Act(GameServer& server, Session& session, const CP_MAPAE& request, SP_MAPAE& answer) {
    using enum ENUM_MAPAE_REQUEST_TYPE;
    Hero& hero = *session.Playing->Self;
    Tablets& own = hero.Of<Tablets>();
    const int index = request.i32MapaeIndex, place = request.i32MapaeSlotIndex;
    switch (ENUM_MAPAE_REQUEST_TYPE{request.i32RequestType}) {
    case ENUM_MAPAE_EQUIP: return Equip(hero, own, index, place);
    case ENUM_MAPAE_UNEQUIP:
        if (place < 0 || place >= Tablets::Slots || index == 0 || own.In(place) != index)
            return ENUM_ALL_ERROR_MAPAE_UNEQUIP_EMPTY_SLOT;
        own.In(place) = 0;
        return SUCCESS;
    case ENUM_MAPAE_DECOMPOSITION:
        if (const int reason = WhyNotScrap(own, index); reason != SUCCESS) return reason;
        own.Take(index);
        answer.i32DecompositionCount = RulesOf(server).Tablets.at(index).Scraps;
        SendPieces(session, own, answer.i32DecompositionCount);
        return SUCCESS;
    case ENUM_MAPAE_LOCK: {
        const auto tablet = own.Held.find(index);
        if (tablet == own.Held.end()) return ENUM_ALL_ERROR_MAPAE_INVEN;
        tablet->second.IsLocked = !tablet->second.IsLocked;
        answer.bLock = tablet->second.IsLocked;
        return SUCCESS;
    }
    case ENUM_MAPAE_EQUIP_SKIN:
        if (!own.Collected.contains(index)) return ENUM_ALL_ERROR_MAPAE_SKIN_COLLECTION;
        own.Look = index;
        return SUCCESS;
    case ENUM_MAPAE_UNEQUIP_SKIN:
        if (own.Look == 0) return ENUM_ALL_ERROR_MAPAE_UNEQUIP_SKIN_EMPTY;
        own.Look = 0;
        return SUCCESS;
    default: return ENUM_ALL_ERROR_FAILED;
    }
}
void Process(GameServer& server, Session& session, const CP_MAPAE& request) {
    SP_MAPAE answer;
    answer.i32RequestType = request.i32RequestType;
    answer.i32MapaeIndex = request.i32MapaeIndex;
    answer.i32MapaeSlotIndex = request.i32MapaeSlotIndex;
    const int result = Act(server, session, request, answer);
    session.Send(answer, result);
    if (result != SUCCESS) return;
    using enum ENUM_MAPAE_REQUEST_TYPE;
    constexpr int Riding = 1;
    const ENUM_MAPAE_REQUEST_TYPE type{request.i32RequestType};
    Hero& hero = *session.Playing->Self;
    if (type == ENUM_MAPAE_EQUIP || type == ENUM_MAPAE_UNEQUIP) TellStats(server, session);
    const bool isLook = type == ENUM_MAPAE_EQUIP_SKIN || type == ENUM_MAPAE_UNEQUIP_SKIN;
    if (isLook && hero.Of<Looks>().Mount != 0 && MountLookOf(hero) != 0) ShowMount(server, session, Riding);
}
// One of each stays.
void ScrapMany(GameServer& server, Session& session, const CP_MAPAE_AUTO& request) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    SP_MAPAE_AUTO answer;
    int count = 0, pieces = 0;
    for (int index : request.i32MapaeDecompositionIndex) {
        const int spare = own.Spare(index) - 1;
        if (index == 0 || spare < 1 || own.Held[index].IsLocked) continue;
        own.Held[index].Count -= spare;
        pieces += spare * RulesOf(server).Tablets.at(index).Scraps;
        answer.i32MapaeDecompositionIndex[count] = index;
        answer.i32MapaeDecompositionCount[count] = own.Held[index].Count;
        ++count;
    }
    answer.i32Result = count == 0 ? ENUM_ALL_ERROR_MAPAE_AUTO_DECOMPOSITION_COUNT : SUCCESS;
    answer.i32PieceCount = pieces;
    answer.i32ScrapCount = count;
    SendPieces(session, own, pieces);
    session.Send(answer);
}
void ShowFlag(GameServer& server, Session& session, const CP_HORSE_FLAG& request) {
    Hero& hero = *session.Playing->Self;
    SP_HORSE_FLAG answer;
    answer._i32Type = request._i32Type;
    if (!hero.OwnClan) answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (!hero.OwnClan) return;
    constexpr int Shows = 1;
    hero.HasFlag = request._i32Type == Shows;
    SP_HORSE_FLAG_APPEAR news;
    news._dwFieldUnique = session.Playing->Id;
    news._i32Type = request._i32Type;
    session.Send(news);
    server.FieldOf(session).TellAbout(session.Playing->Id, news);
}

// --- Growing

const Station* StationOf(const GameServer& server, int index) {
    if (index < 1 || index > static_cast<int>(std::size(StationLevels))) return nullptr;
    const auto& stations = RulesOf(server).Stations;
    const auto station = stations.find({index, StationLevels[static_cast<size_t>(index - 1)]});
    return station == stations.end() ? nullptr : &station->second;
}

int PriceAt(const GameServer& server, const Station& station, int index, const Hero& hero, int price) {
    constexpr int WholePrice = 1'000'000'000;
    if (!HoldsStation(server, hero, index)) return price;
    return price - static_cast<int>(int64_t{price} * station.Discount / WholePrice);
}

int ResetGrowth(Session& session, Tablets& own, const Kind& kind, Tablet& tablet) {
    if (kind.Rank < Limits::LeastTabletToReset || tablet.Level < 2) return ENUM_ALL_ERROR_MAPAE_UPGRADE_GROWTH_DATA;
    const int why = Pay(session, own, Price{.Diamonds = CP_MAPAE_UPGRADE::ResetPrice});
    if (why != SUCCESS) return why;
    tablet.Level = 1;
    tablet.Bonus = 0;
    return SUCCESS;
}
int Grow(GameServer& server, Session& session, const CP_MAPAE_UPGRADE& request) {
    constexpr int NoLuck = 1;
    Tablets& own = session.Playing->Self->Of<Tablets>();
    const auto tablet = own.Held.find(request.i32MapaeIndex);
    if (tablet == own.Held.end()) return ENUM_ALL_ERROR_MAPAE_UPGRADE_INVEN;
    const Kind& kind = RulesOf(server).Tablets.at(tablet->first);
    if (request.i32RequestType == TabletGrowth::Reset) return ResetGrowth(session, own, kind, tablet->second);
    const Station* station = StationOf(server, request.i32StationIndex);
    if (!station || station->Resets || kind.Rank < 1) return ENUM_ALL_ERROR_MAPAE_UPGRADE_STATION_DATA;
    if (tablet->second.Level >= kind.MostLevel()) return ENUM_ALL_ERROR_MAPAE_UPGRADE_LEVEL;
    Price price = kind.Levels.at(tablet->second.Level + 1).Cost;
    price.Coins +=
        PriceAt(server, *station, request.i32StationIndex, *session.Playing->Self, station->Prices[kind.Rank - 1]);
    if (const int why = Pay(session, own, price); why != SUCCESS) return why;
    if (!server.chance.Percent(station->Chance)) return NoLuck;
    ++tablet->second.Level;
    tablet->second.Bonus += station->Bonus;
    return SUCCESS;
}
void AnswerGrowth(GameServer& server, Session& session, const CP_MAPAE_UPGRADE& request) {
    SP_MAPAE_UPGRADE answer;
    answer.i32Result = Grow(server, session, request);
    answer.i32MapaeIndex = request.i32MapaeIndex;
    answer.i32RequestType = request.i32RequestType;
    const Tablets& own = session.Playing->Self->Of<Tablets>();
    if (const auto tablet = own.Held.find(request.i32MapaeIndex); tablet != own.Held.end())
        answer.NewMapae = Record(RulesOf(server), tablet->first, tablet->second);
    session.Send(answer);
    TellStats(server, session);
}

// Five different ones of a grade, all fully grown.
bool CanEvolve(const Rules& rules, const Tablets& own, const std::set<int>& used, int main) {
    constexpr size_t Needed = 5;
    const auto becoming = rules.Tablets.find(main);
    if (used.size() != Needed || becoming == rules.Tablets.end() || becoming->second.Becomes == 0) return false;
    return std::ranges::all_of(used, [&](int index) {
        return own.Spare(index) > 0 && rules.Tablets.at(index).Rank == becoming->second.Rank &&
               own.Held.at(index).Level == rules.Tablets.at(index).MostLevel();
    });
}
// Why it can't begin, or SUCCESS once it is paid.
int PayForEvolution(GameServer& server, Session& session, const CP_MAPAE_EVOLUTION& request,
                    const std::set<int>& used) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    const Station* station = StationOf(server, request._i32StationIndex);
    if (!station || !station->Evolves || !CanEvolve(RulesOf(server), own, used, request._i32MainMapeIndex))
        return ENUM_ALL_ERROR_MAPAE_EVOLUTION_STATION;
    const Kind& kind = RulesOf(server).Tablets.at(request._i32MainMapeIndex);
    Price price = kind.EvolutionCost;
    price.Coins += PriceAt(server, *station, request._i32StationIndex, *session.Playing->Self,
                           station->EvolutionPrices[kind.Rank - 1]);
    return Pay(session, own, price);
}
// What it becomes; 0 when it fails, which costs the four that are given for it.
int TryToEvolve(GameServer& server, Session& session, const Station& station, int main, const std::set<int>& used) {
    constexpr int Percent = 10'000'000;
    Tablets& own = session.Playing->Self->Of<Tablets>();
    const Kind& kind = RulesOf(server).Tablets.at(main);
    const int grade = kind.Rank - 1;
    const bool evolves = server.chance.Percent(station.EvolutionChances[grade] / Percent);
    for (int index : used)
        if (evolves || index != main) own.Take(index);
    if (evolves) return DrawFrom(server, kind.Becomes);
    auto& failed = FailuresOf(*session.Playing->Self, RewardType::Mapae);
    if (grade < static_cast<int>(failed.size())) ++failed[static_cast<size_t>(grade)];
    return 0;
}
void Evolve(GameServer& server, Session& session, const CP_MAPAE_EVOLUTION& request) {
    const int main = request._i32MainMapeIndex;
    std::set<int> used{main};
    used.insert(request._i32MaterialIndex.begin(), request._i32MaterialIndex.end());
    SP_MAPAE_EVOLUTION answer;
    answer._i32Result = PayForEvolution(server, session, request, used);
    if (answer._i32Result == SUCCESS) {
        const Station& station = *StationOf(server, request._i32StationIndex);
        answer._i32NewMapaeIndex = TryToEvolve(server, session, station, main, used);
        answer._bEvlolution = answer._i32NewMapaeIndex != 0;
    }
    session.Send(answer);
    if (answer._bEvlolution) KeepPiece(server, session, GachaType::MAPAE, answer._i32NewMapaeIndex);
    SendList(server, session);
}

// --- Engraving

void Engrave(GameServer& server, Session& session, const CP_MAPAE_SLOT_ENCHANT& request) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    const int slot = static_cast<int>(request.i32SubSlotIndex);
    SP_MAPAE_SLOT_ENCHANT answer;
    answer.i32SubSlotIndex = request.i32SubSlotIndex;
    answer.i32Result = ENUM_ALL_ERROR_FAILED;
    if (slot < 0 || slot >= Tablets::SubSlots) return session.Send(answer);
    int& at = own.StepOf(slot);
    const Step& step = RulesOf(server).Steps.at({slot, at});
    const bool hasItems = std::all_of(step.Items.begin(), step.Items.end(), [&](const auto& item) {
        return CountFree(*session.Playing->Self, item.first) >= item.second;
    });
    if (step.Chance > 0 && hasItems && Pay(session, own, step.Cost) == SUCCESS) {
        for (const auto& [item, count] : step.Items) Spend(*session.Playing, item, count);
        const bool isDone = server.chance.Percent(step.Chance);
        if (isDone) ++at;
        answer.i32Result = isDone ? 0 : uint32_t{Failure::TabletHasNoLuck};
    }
    answer.i32SubSlotStep = static_cast<uint32_t>(at);
    session.Send(answer);
    TellStats(server, session);
}

// --- Drawing again

std::map<int, int> Ranks(const GameServer& server) {
    std::map<int, int> ranks;
    for (const auto& [index, kind] : RulesOf(server).Tablets) ranks[index] = kind.Rank;
    return ranks;
}
void Keep(GameServer& server, Session& session, int index) {
    Tablets& own = session.Playing->Self->Of<Tablets>();
    ++own.Held[index].Count;
    ++own.Collected[index];
    SendList(server, session);
    SendCollection(session, own);
    TellStats(server, session);
}

const ForTrying firstTablets([](Hero& hero) {
    hero.Of<Tablets>().Held.clear();
    hero.Of<Tablets>().Collected.clear();
});
const Pieces tablets({RedrawKind::TabletsAndEightStones, RewardType::Mapae, {42, 51}, Ranks, Keep, GachaType::MAPAE});
const Answers<Process, ScrapMany, ShowFlag, AnswerGrowth, Evolve, Engrave> requestsOfTablets(Stage::Playing);
const Greeting greetingOfTablets(Greet);
} // namespace

bool GiveTablet(GameServer& server, Session& session, int index) {
    if (!RulesOf(server).Tablets.contains(index)) return false;
    Tablets& own = session.Playing->Self->Of<Tablets>();
    SP_MAPAE_GET news;
    news._i32MapaeDataIndex = index;
    news._i32MapaeCount = ++own.Held[index].Count;
    news._i32MapaeLevel = own.Held[index].Level;
    news._i32MapaeCollectionCount = ++own.Collected[index];
    session.Send(news);
    TellStats(server, session);
    return true;
}

int MountOf(Hero& hero) {
    return hero.Of<Tablets>().Places[0];
}
int MountLookOf(Hero& hero) {
    const Tablets& own = hero.Of<Tablets>();
    return own.Look != 0 ? own.Look : own.Places[0];
}

int CountTablets(Hero& hero, int index) {
    const auto& held = hero.Of<Tablets>().Held;
    const auto found = held.find(index);
    return found == held.end() ? 0 : found->second.Count;
}
bool ChangeTablet(Hero& hero, int from, int to) {
    Tablets& own = hero.Of<Tablets>();
    const auto held = own.Held.find(from);
    if (held == own.Held.end() || to == 0) return false;
    const Tablet old = held->second;
    own.Held.erase(held);
    Tablet& changed = own.Held.try_emplace(to, Tablet{0}).first->second;
    changed = {changed.Count + old.Count, std::max(changed.Level, old.Level), std::max(changed.Bonus, old.Bonus)};
    std::replace(own.Places.begin(), own.Places.end(), from, to);
    return true;
}

} // namespace Server
