// Eight stones: stones for eight directions on each of two boards. Players place them for stats, and join four of a
// grade to a better one. The server doesn't tell the client which stones lie on the boards: the client remembers them
// and places them again after each sign-in.
#include "server/growth/EightStones.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Table.h"
#include "server/growth/Pieces.h"
#include "server/growth/Trials.h"
#include "server/items/Bag.h"
#include "server/items/Sets.h"

#include <bit>

namespace Server {

namespace {
struct Kind {
    int Board = 0, Place = 0, Grade = 0; // Board: a StoneBoard; Place: on both boards together, 0 to 15
};
struct StoneKinds {
    explicit StoneKinds(const World& world) {
        for (const Table::Row& row : world.ClientTable("EightStoneInfo").Rows())
            All[row.Int("index")] = {row.Int("board"), row.Int("place"), row.Int("grade")};
    }
    std::map<int, Kind> All;
};
const std::map<int, Kind>& KindsOf(const GameServer& server) {
    return server.world.Of<StoneKinds>().All;
}

struct EightStones {
    // how many of each; everybody begins with these
    std::map<int, int> Held{{1101, 5}, {1102, 3}, {1103, 6}, {1104, 2}, {1201, 1}, {1302, 1}, {1303, 1}, {1305, 1},
                            {1306, 1}, {1407, 1}, {2101, 4}, {2102, 2}, {2105, 3}, {2208, 1}, {2304, 1}};
    // The stone in each place, first those of the black board.
    std::array<int, size_t{StoneBoard::Count * StoneBoard::Places}> Placed{};
    int Board = StoneBoard::Black; // the one in use
};

void Tell(Session& session, int stone, int count) {
    SP_EightStone record;
    record.id = stone;
    record.cnt = count;
    session.Send(record);
}
void TellEightStones(Session& session) {
    for (const auto& [stone, count] : session.Playing->Self->Of<EightStones>().Held) Tell(session, stone, count);
}
// Adds up the stats of the stones on the chosen board, and of complete sets among them.
void Count(GameServer& server, Session& session) {
    constexpr int Stats = 8;
    const EightStones& own = session.Playing->Self->Of<EightStones>();
    Hero::Gain gain;
    List<int> placed;
    for (const Table::Row& stone : server.world.ClientTable("EightStoneInfo").Rows())
        if (stone.Int("board") == own.Board &&
            own.Placed.at(static_cast<size_t>(stone.Int("place"))) == stone.Int("index")) {
            for (int i = 0, column = stone.Place("stat1"); i < Stats; i++, column += 2)
                gain.Add(stone.Int(column), stone.Int(column + 1));
            placed.Add(stone.Int("index"));
        }
    AddSets(server.world, SetOf::EightStones, placed, gain);
    SetGain(*session.Playing, server.world, GainOf::EightStones, gain);
}

void Place(GameServer& server, Session& session, const CP_EightStone_Regist& request) {
    Hero& hero = *session.Playing->Self;
    EightStones& own = hero.Of<EightStones>();
    SP_EightStone_Regist answer;
    const bool equips = request.type == request.Equip;
    for (int stone : request.id) {
        if (stone == 0) continue;
        const auto kind = KindsOf(server).find(stone);
        if (kind == KindsOf(server).end() || !own.Held.contains(stone)) {
            answer.result = ENUM_ALL_ERROR_FAILED;
            continue;
        }
        int& placed = own.Placed.at(static_cast<size_t>(kind->second.Place));
        if (equips)
            placed = stone;
        else if (placed == stone)
            placed = 0;
        else
            answer.result = ENUM_ALL_ERROR_FAILED;
    }
    Count(server, session);
    answer.balanceInfo_New = hero.Balance(server.world);
    session.Send(answer);
}
void ChooseBoard(GameServer& server, Session& session, const CP_EightStone_Set& request) {
    Hero& hero = *session.Playing->Self;
    SP_EightStone_Set answer;
    const int board = request.iEightStoneSet == StoneBoard::White ? StoneBoard::White : StoneBoard::Black;
    hero.Of<EightStones>().Board = board;
    answer.iEightStoneSet = board;
    Count(server, session);
    answer.m_Balance = hero.Balance(server.world);
    session.Send(answer);
}

// Items that the player adds to a joining. One of each is used up for each new stone, and together they raise the
// chance of a better stone by so many percent.
struct Offered {
    std::set<int> Items;
    int Chance = 0;
};
// What the player wants to join. The client has an older and a newer window for it, with different rules.
struct Order {
    List<int> Stones; // each four in a row become one stone
    Offered With;
    Limits::GradePrices Prices = Limits::JoiningPrices;
    bool GivesLastAway = false; // whether the last stone of a kind may be used up, if it isn't on a board
    bool OffersRedraw = false;  // whether the player may draw good results again before he keeps them
};

// --- What the older window asks for
Offered OfferedWith(const OlderStoneOrder& order) {
    static constexpr int chances[]{3, 6, 12, 20}; // in percent, by the order of KnownItem::StoneOfferings
    static_assert(std::size(chances) == std::size(KnownItem::StoneOfferings));
    Offered offered;
    for (size_t kind = 0; kind < std::size(chances); ++kind) {
        const int item = KnownItem::StoneOfferings[kind];
        if (std::ranges::find(order.Offerings, item) == order.Offerings.end()) continue;
        offered.Items.insert(item);
        offered.Chance += chances[kind];
    }
    return offered;
}
Limits::GradePrices OlderPrices(const GameServer& server) {
    Limits::GradePrices prices{};
    size_t grade = 0;
    for (const char* name : {"Normal", "Middle", "High", "Rare", "Hero", "Legend"})
        prices[grade++] = server.world.Define(std::string("EightStoneCombineCost_") + name);
    return prices;
}
List<int> OneByOne(const OlderStoneOrder& order) {
    constexpr int Most = decltype(CP_EightStone_Combine::EightStone_Info)::Count();
    List<int> stones;
    for (const auto& [stone, count] : order.Kinds)
        for (int n = 0; n < count && stones.Count() < Most; ++n) stones.Add(stone);
    return stones;
}
Order OrderOfOlder(const GameServer& server, const OlderStoneOrder& order) {
    return {.Stones = OneByOne(order),
            .With = OfferedWith(order),
            .Prices = OlderPrices(server),
            .GivesLastAway = true,
            .OffersRedraw = true};
}

// --- Joining

Order OrderOf(const GameServer& server, const CP_EightStone_Combine& request) {
    if (request.IsOlderOrder()) return OrderOfOlder(server, std::bit_cast<OlderStoneOrder>(request.EightStone_Info));
    return {.Stones = List<int>(request.EightStone_Info.begin(), request.EightStone_Info.end())};
}

// A random stone of that grade and board.
int DrawStone(GameServer& server, int board, int grade) {
    std::map<int, int> grades;
    for (const auto& [stone, kind] : KindsOf(server))
        if (kind.Board == board) grades[stone] = kind.Grade;
    return AnyOfGrade(server, grades, grade);
}

// How many stones of this kind may be used up.
int SpareOf(const EightStones& own, int stone, const Order& order) {
    const auto held = own.Held.find(stone);
    if (held == own.Held.end()) return 0;
    const bool isPlaced = std::ranges::find(own.Placed, stone) != own.Placed.end();
    return order.GivesLastAway && !isPlaced ? held->second : Limits::SparePieces(held->second);
}
void TakeAway(EightStones& own, const std::map<int, int>& used) {
    for (const auto& [stone, spent] : used) {
        own.Held[stone] -= spent;
        if (own.Held[stone] > 0) continue;
        own.Held.erase(stone);
        std::replace(own.Placed.begin(), own.Placed.end(), stone, 0);
    }
}
void TakeMade(GameServer& server, Session& session, int made, int grade, const Order& order) {
    if (order.OffersRedraw && grade > Limits::PlainStones)
        return OfferRedraw(server, session, PieceKind::EightStones, made);
    const int count = ++session.Playing->Self->Of<EightStones>().Held[made];
    if (grade > Limits::BestJoinedAtOnce) Tell(session, made, count);
}
bool HasEnough(const Hero& hero, const Offered& offered, int joinings) {
    return std::ranges::all_of(offered.Items, [&](int item) { return CountFree(hero, item) >= joinings; });
}
// Joins the stones, four at a time. Each new stone is for the board of the first of its four.
void Join(GameServer& server, Session& session, const CP_EightStone_Combine& request) {
    constexpr int Group = Limits::JoinedPieces, BestGrade = Limits::BestEightStone;
    EightStones& own = session.Playing->Self->Of<EightStones>();
    const std::map<int, Kind>& kinds = KindsOf(server);
    const Order order = OrderOf(server, request);
    const auto gradeOf = [&](int stone) { return kinds.contains(stone) ? kinds.at(stone).Grade : 0; };
    const auto isStone = [](int stone) { return stone != 0; };
    const int results = static_cast<int>(std::ranges::count_if(order.Stones, isStone)) / Group;
    SP_EightStone_Combine answer;
    if (!HasEnough(*session.Playing->Self, order.With, results))
        return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL);
    Joining joining =
        JoinFours(session, {.Kind = PieceKind::EightStones,
                            .Failures = RewardType::ZodiacStone, // the failures of both sorts are counted together
                            .All = order.Stones,
                            .GradeOf = gradeOf,
                            .SpareOf = [&](int stone) { return SpareOf(own, stone, order); },
                            .Prices = order.Prices});
    answer.iResult = joining.Result;
    if (joining.Result != SUCCESS) {
        session.Send(answer);
        TellEightStones(session); // the client has already removed them from its list
        return;
    }
    TakeAway(own, joining.Used);
    Count(server, session);
    for (int item : order.With.Items) Spend(*session.Playing, item, results);
    const double second = order.With.Chance / 100.0; // a second chance, which comes of what he offers
    for (int i = 0; i < joining.Grades.Count(); ++i) {
        const Kind& first = kinds.at(order.Stones[i * Group]);
        const bool hasRisen = joining.Grades[i] > first.Grade;
        if (!hasRisen && second > 0 && session.Playing->DrawTry(second, 100).IsSuccess) ++joining.Grades[i];
        const int grade = std::min(joining.Grades[i], BestGrade);
        const int made = DrawStone(server, first.Board, grade);
        answer.iResultStone[i] = made;
        TakeMade(server, session, made, grade, order);
    }
    session.Send(answer);
}
std::map<int, int> Grades(const GameServer& server) {
    std::map<int, int> grades;
    for (const auto& [stone, kind] : KindsOf(server)) grades[stone] = kind.Grade;
    return grades;
}
void Keep(GameServer&, Session& session, int stone) {
    Tell(session, stone, ++session.Playing->Self->Of<EightStones>().Held[stone]);
}

const Pieces stones({.Kind = PieceKind::EightStones,
                     .Numbers = {.Redraws = ConfirmType::Mapae},
                     .All = Grades,
                     .Keep = Keep,
                     .ToTry = {1304, 1405}});
const Answers<Place, ChooseBoard, Join> requestsOfEightStones(Stage::Playing);
// The client marks stones of which it is told in a map as new.
const FirstGreeting ownedStones([](GameServer&, Session& session) { TellEightStones(session); });
struct ToldBoard {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // a client that has just started doesn't know the board
    bool IsTold = false;
};
const Greeting greetingOfEightStones([](GameServer& server, Session& session) {
    Count(server, session);
    Hero& hero = *session.Playing->Self;
    if (std::exchange(hero.Of<ToldBoard>().IsTold, true)) return;
    SP_EightStone_Set board;
    board.iEightStoneSet = hero.Of<EightStones>().Board;
    board.m_Balance = hero.Balance(server.world);
    session.Send(board);
});
} // namespace

void ForgetEightStones(GameServer& server, Session& session) {
    EightStones& own = session.Playing->Self->Of<EightStones>();
    own.Held.clear();
    own.Placed = {};
    Count(server, session);
}

void ClearBoards(Hero& hero) {
    hero.Of<EightStones>().Placed = {};
}

} // namespace Server
