// Relics. Players restore the parts of a relic one after the other with materials and energy. A restored part can also
// get a "climax", a further stat. The chances are in the client's tables.
#include "protocol/Relics.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/quests/Missions.h"

#include <map>
#include <optional>

namespace Server {

namespace {
struct Relics {
    int Energy = 30000;
    std::map<int, int> Options, Climaxes; // the outcome of each restored part, and its climax if it has one
    void ReadOlder(const Json&) {         // older servers also kept the parts whose first climax had failed, with 0
        std::erase_if(Climaxes, [](const auto& climax) { return climax.second == 0; });
    }
};

const Table::Row* PartOf(GameServer& server, int part) {
    return part > 0 ? server.world.ClientTable("Relics").Find({{"index", part}}) : nullptr;
}

void TellEnergy(Session& session, int energy) {
    SP_RELICS_STRENGTH packet;
    packet.i32RelicsStrength = energy;
    session.Send(packet);
}

void TellRelics(GameServer& server, Session& session) {
    const Relics& own = session.Playing->Self->Of<Relics>();
    auto list = std::make_unique<SP_RELICS_LIST>();
    // The place of each relic in the list, where its parts are, too. Climaxes lie by the relic's number instead.
    std::map<int, int> places;
    for (const Table::Row& row : server.world.ClientTable("Relics").Rows()) {
        const int relic = row.Int("relic"), part = row.Int("index"), place = row.Int("place") - 1;
        if (part <= 0) continue;
        const int at = places.try_emplace(relic, static_cast<int>(places.size())).first->second;
        list->i32RelicsIndexList[at] = relic;
        if (const auto option = own.Options.find(part); option != own.Options.end())
            list->i64RelicsList[at] |= static_cast<int64_t>(option->second) << (list->BitsOfPart * place);
        if (const auto climax = own.Climaxes.find(part); climax != own.Climaxes.end())
            list->i16ClimaxIndex[(relic - 1) * list->PartsOfRelic + place] = static_cast<int16_t>(climax->second);
    }
    session.Send(*list);
    TellEnergy(session, own.Energy);
}

// --- Tributes: things that players can give away for energy, so many each day

struct Tributes {
    static constexpr Lasts Kept = Lasts::Today; // the next day allows them again
    std::map<int, int> Offered;
};

void TellTribute(Session& session, const Table::Row& tribute) {
    SP_HUNNAP held;
    held.iHunnapIndex = tribute.Int("index");
    held.iHunnapCount = tribute.Int("a day") - session.Playing->Self->Of<Tributes>().Offered[held.iHunnapIndex];
    session.Send(held);
}
void TellTributes(GameServer& server, Session& session) {
    for (const Table::Row& tribute : server.world.ClientTable("RelicTribute").Rows()) TellTribute(session, tribute);
}

// The price and the energy of all wanted tributes; none when the list is empty or has more than today's number of one.
struct Offering {
    int64_t Coins = 0, Energy = 0;
};
std::optional<Offering> WorthOf(const GameServer& server, const Player& player, const std::map<int, int64_t>& wanted) {
    std::map<int, int>& offered = player.Self->Of<Tributes>().Offered;
    Offering all;
    for (const auto& [index, count] : wanted) {
        const Table::Row* tribute = server.world.ClientTable("RelicTribute").Find({{"index", index}});
        if (!tribute || count < 1 || count > tribute->Int("a day") - offered[index]) return std::nullopt;
        all.Coins += count * tribute->Int("coins for one");
        all.Energy += count * tribute->Int("energy of one");
    }
    return wanted.empty() ? std::nullopt : std::optional(all);
}
void Offer(GameServer& server, Session& session, const CP_RELIC_HUNNAP& request) {
    Player& player = *session.Playing;
    std::map<int, int>& offered = player.Self->Of<Tributes>().Offered;
    std::map<int, int64_t> wanted;
    for (int i = 0; i < request.iMaterialIndex.Count(); i++)
        if (request.iMaterialIndex[i] != 0)
            wanted[request.iMaterialIndex[i]] += std::max(0, int{request.iMaterialCount[i]});
    const std::optional<Offering> offering = WorthOf(server, player, wanted);
    SP_RELIC_HUNNAP answer;
    if (!offering)
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else if (!Pay(player, Currency::Coins, offering->Coins))
        answer.iResult = ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    else {
        for (const auto& [tribute, count] : wanted) offered[tribute] += static_cast<int>(count);
        Relics& relics = player.Self->Of<Relics>();
        relics.Energy += static_cast<int>(offering->Energy);
        SP_RELIC_HUNNAP_POINT points;
        points.iHunnapPoint = relics.Energy;
        session.Send(points);
    }
    session.Send(answer);
    TellTributes(server, session); // the client has already removed the offered tributes from its list
}

// --- Parts

// How many of a material a try needs; 0 when the part doesn't take it. A restoration takes the same number of any of
// its materials, a climax a number of its own for each.
int NeededToRestore(const Table::Row& part, int material) {
    const bool fits = part.Int("item1") == material || part.Int("item2") == material;
    return fits ? part.Int("count1") : 0;
}
int NeededForClimax(const Table::Row& part, int material) {
    constexpr int Materials = 4;
    int count = 0;
    for (int i = 0, column = part.Place("climaxItem1"); i < Materials; ++i, column += 2)
        if (part.Int(column) == material) count = part.Int(column + 1);
    return count;
}
bool SpendMaterial(Session& session, Relics& own, int material, int count, int energy) {
    if (material == 0 || count == 0 || own.Energy < energy || !Spend(*session.Playing, material, count)) return false;
    own.Energy -= energy;
    TellEnergy(session, own.Energy);
    return true;
}

// Whether the event of a relic is over: its parts can't be restored any more, but keep their stats.
bool HasEnded(GameServer& server, int relic) {
    const Table::Row* row = server.world.ClientTable("RelicsList").Find({{"index", relic}});
    return row && row->Int("hasEnd") != 0 && static_cast<uint32_t>(row->Int("end")) <= server.Clock();
}

constexpr int ColumnsOfOutcome = 3; // its stats, their values, and its chance

// One of up to three outcomes, from 1 on. They differ in the stats that the part gives.
int DrawOutcome(GameServer& server, const Table::Row& part) {
    const PartOfRelic drawn{.Type = part.Int("type")};
    if (drawn.Type == RelicOutcome::ByChance)
        return 1 + server.chance.Draw(std::array{0, 1, 2}, [&](int outcome) {
            return part.Int(part.Place("chance1") + ColumnsOfOutcome * outcome);
        });
    return drawn.Outcomes() > 1 ? server.chance.Range(1, drawn.Outcomes()) : 1;
}

// The result of an attempt, and the part's outcome or climax after it.
struct Attempt {
    int Result = SUCCESS;
    int Option = 0;
};
Attempt Restore(GameServer& server, Session& session, const Table::Row& part, int material) {
    Relics& own = session.Playing->Self->Of<Relics>();
    const RelicUse use{.HasEnded = HasEnded(server, part.Int("relic")),
                       .Level = session.Playing->Self->Level,
                       .LeastLevel = part.Int("level")};
    if (WhyNotRestored(use))
        return {use.Level < use.LeastLevel ? ENUM_ALL_ERROR_FORTUNE_STEP_LEVEL : ENUM_ALL_ERROR_RELICS_DATA};
    if (part.Int("before") != 0 && own.Options.count(part.Int("before")) == 0)
        return {ENUM_ALL_ERROR_RELICS_BEFORE_PARTS};
    Player& player = *session.Playing;
    // A restored part costs diamonds if the player wants another outcome.
    const int diamonds = own.Options.contains(part.Int("index")) ? part.Int("dia") : 0;
    if (!CanPay(*player.Self, Currency::Rubies, diamonds) ||
        !SpendMaterial(session, own, material, NeededToRestore(part, material), part.Int("energy")))
        return {ENUM_ALL_ERROR_RELICS_ITEM_COUNT};
    Pay(player, Currency::Rubies, diamonds);
    if (!session.Playing->Succeeds(part.Int("chance"), Chance::Millionths)) return {ENUM_ALL_ERROR_RELICS_FAIL};
    const int option = DrawOutcome(server, part);
    own.Options[part.Int("index")] = option;
    return {SUCCESS, option};
}

Attempt TryClimax(GameServer& server, Session& session, const Table::Row& part, int material) {
    Relics& own = session.Playing->Self->Of<Relics>();
    if (part.Int("climax") == 0 || own.Options.count(part.Int("index")) == 0) return {ENUM_ALL_ERROR_RELICS_DATA};
    if (!SpendMaterial(session, own, material, NeededForClimax(part, material), part.Int("climax energy")))
        return {ENUM_ALL_ERROR_RELICS_ITEM_COUNT};
    if (!session.Playing->Succeeds(part.Int("climax"), Chance::Millionths)) {
        // The part keeps the climax that it had. If it had none, clients expect a success without a climax.
        const auto kept = own.Climaxes.find(part.Int("index"));
        return kept != own.Climaxes.end() ? Attempt{ENUM_ALL_ERROR_RELICS_FAIL, kept->second} : Attempt{};
    }
    const Table::Row& drawn =
        server.chance.Draw(server.world.ClientTable("RelicClimax").Rows(), [&](const Table::Row& row) {
            return row.Has("chance") && row.Int("group") == part.Int("group") ? row.Int("chance") : 0;
        });
    own.Climaxes[part.Int("index")] = drawn.Int("index");
    return {SUCCESS, drawn.Int("index")};
}

// What the player has of each relic, by its number.
std::map<int, RelicState> RelicsOf(GameServer& server, const Relics& own) {
    const auto reached = [](const std::map<int, int>& parts, int part) {
        const auto found = parts.find(part);
        return found == parts.end() ? 0 : found->second;
    };
    const Table& climaxes = server.world.ClientTable("RelicClimax");
    std::map<int, RelicState> relics;
    for (const Table::Row& row : server.world.ClientTable("Relics").Rows()) {
        const int index = row.Int("index");
        if (index <= 0) continue;
        PartOfRelic part{
            .Type = row.Int("type"), .Outcome = reached(own.Options, index), .Climax = reached(own.Climaxes, index)};
        const int outcome = row.Place("stats1") + ColumnsOfOutcome * (part.Outcome - 1);
        if (part.Outcome != 0) part.OfOutcome = row.Pairs(outcome, outcome + 1);
        const Table::Row* climax = part.Climax != 0 ? climaxes.Find({{"index", part.Climax}}) : nullptr;
        if (climax) part.OfClimax.Add({climax->Int("stat"), climax->Int("value")});
        RelicState& relic = relics[row.Int("relic")];
        relic.Parts.Add(std::move(part));
        relic.ForWhole = row.Pairs("wholeStats", "wholeValues"); // they stand in the row of the last part
        relic.ForAllClimaxes = row.Pairs("climaxStats", "climaxValues");
    }
    return relics;
}
void CountRelics(GameServer& server, Session& session) {
    Hero::Gain gain;
    for (const auto& [index, relic] : RelicsOf(server, session.Playing->Self->Of<Relics>()))
        gain.Add(StatsOfRelic(relic).Sum());
    SetGain(*session.Playing, server.world, GainOf::Relics, gain);
}

void OpenPart(GameServer& server, Session& session, const CP_RELICS_OPEN& request) {
    const Table::Row* part = PartOf(server, request.i32RelicsIndex);
    SP_RELICS_OPEN answer;
    answer.i32RelicsIndex = request.i32RelicsIndex;
    answer.i32Type = request.i32Type;
    if (!part) return session.Send(answer, ENUM_ALL_ERROR_RELICS_DATA);
    const Attempt attempt = request.i32Type == RelicTry::Restore
                                ? Restore(server, session, *part, request.i32MaterialIndex)
                                : TryClimax(server, session, *part, request.i32MaterialIndex);
    answer.i32RelicsOption = attempt.Option;
    session.Send(answer, attempt.Result);
    if (attempt.Result != SUCCESS || attempt.Option == 0) return;
    CountRelics(server, session);
    CountMission(*session.Playing, server.world, GuideGoal::RelicRaised);
}

const Greeting greetingOfRelics(TellRelics), counting(CountRelics);
const DailyGreeting tributes(TellTributes);
const Answers<OpenPart, Offer> requestsOfRelics(Stage::Playing);
} // namespace

} // namespace Server
