// Eight stones: everybody begins with some of both boards, sets them into the eight directions and joins four of a
// grade to a better one. The client isn't told what was set, so that ends with its connection.
#include "server/Pieces.h"
#include "server/Table.h"

namespace Server {

namespace {
// Place numbers run through both boards: eight per board, so board 0 has 0 to 7 and board 1 has 8
// to 15. Join relies on this when it works out a place from a board and a roll.
struct Kind {
    int Board = 0, Place = 0, Grade = 0;
};
// The table is read on the first call for a world and kept under that world's address, so later
// calls only look it up. The returned reference stays good when other worlds are added, since a
// std::map doesn't move its elements.
const std::map<int, Kind>& KindsOf(const GameServer& server) {
    static std::map<const World*, std::map<int, Kind>> read;
    std::map<int, Kind>& kinds = read[&server.world];
    if (kinds.empty())
        for (const Table::Row& row : server.world.ClientTable("EightStoneInfo").Rows())
            kinds[row.Int(0)] = {row.Int(3), row.Int(4), row.Int(5)};
    return kinds;
}

struct EightStones {
    std::map<int, int> Held{{1101, 5}, {1102, 3}, {1103, 6}, {1104, 2}, {1201, 1}, {1302, 1}, {1303, 1}, {1305, 1},
                            {1306, 1}, {1407, 1}, {2101, 4}, {2102, 2}, {2105, 3}, {2208, 1}, {2304, 1}};
    // Indexed by Kind::Place, with 0 for an empty place. Setting a stone here doesn't lower its
    // count in Held.
    std::array<int, 16> Placed{};
    int Board = 0;
};

void Tell(Session& session, int stone, int count) {
    SP_EightStone record;
    record.id = stone;
    record.cnt = count;
    session.Send(record);
}
// Those set into the chosen board give their stats.
void Count(GameServer& server, Session& session) {
    constexpr int OfEightStones = 17, Stats = 8;
    const EightStones& own = session.Playing->Self->Of<EightStones>();
    Hero::Gain gain;
    for (const Table::Row& stone : server.world.ClientTable("EightStoneInfo").Rows())
        if (stone.Int(3) == own.Board && own.Placed.at(static_cast<size_t>(stone.Int(4))) == stone.Int(0))
            gain.Add(stone, 7, Stats);
    SetGain(*session.Playing, server.world, OfEightStones, gain);
}

void Greet(GameServer& server, Session& session) {
    EightStones& own = session.Playing->Self->Of<EightStones>();
    // Board and Held outlast the connection, only the set stones go. Clearing comes before Count,
    // which would otherwise still find the stones of the last connection.
    own.Placed = {};
    for (const auto& [stone, count] : own.Held) Tell(session, stone, count);
    Count(server, session);
}

// The client names only stones; the table decides where each one goes. Every id is handled by
// itself, so one bad id marks the whole answer as failed while the others still take effect.
void Place(GameServer& server, Session& session, const CP_EightStone_Regist& request) {
    constexpr int Equip = 1;
    Hero& hero = *session.Playing->Self;
    EightStones& own = hero.Of<EightStones>();
    SP_EightStone_Regist answer;
    for (int stone : request.id) {
        if (stone == 0) continue;
        const auto kind = KindsOf(server).find(stone);
        const int place = kind == KindsOf(server).end() ? -1 : kind->second.Place;
        // An unknown id has place -1 and must be caught first, before place is used as an index.
        // Taking a stone out also requires that this very stone lies there, whereas setting one
        // simply replaces what was there.
        if (place < 0 || !own.Held.contains(stone) ||
            (request.type != Equip && own.Placed[static_cast<size_t>(place)] != stone))
            answer.result = ENUM_ALL_ERROR_FAILED;
        else
            own.Placed[static_cast<size_t>(place)] = request.type == Equip ? stone : 0;
    }
    // Count goes ahead of Balance here and in ChooseBoard, so that the figures in the answer are
    // read after the change.
    Count(server, session);
    answer.balanceInfo_New = hero.Balance(server.world);
    session.Send(answer);
}
void ChooseBoard(GameServer& server, Session& session, const CP_EightStone_Set& request) {
    Hero& hero = *session.Playing->Self;
    SP_EightStone_Set answer;
    // Only 1 chooses board 1; any other number becomes 0, and the answer returns the board really
    // chosen.
    answer.iEightStoneSet = hero.Of<EightStones>().Board = request.iEightStoneSet == 1;
    Count(server, session);
    answer.m_Balance = hero.Balance(server.world);
    session.Send(answer);
}

// The first of each four says of which board the new one is.
void Join(GameServer& server, Session& session, const CP_EightStone_Combine& request) {
    constexpr int Failures = 2, Group = 4, BestGrade = 5, LastToldByAnswer = 3;
    EightStones& own = session.Playing->Self->Of<EightStones>();
    const std::map<int, Kind>& kinds = KindsOf(server);
    const List<int> wanted(request.EightStone_Info.begin(), request.EightStone_Info.end());
    const auto boardOf = [&](int place) { return kinds.contains(wanted[place]) ? kinds.at(wanted[place]).Board : -1; };
    // Unknown stones get grade 0 and unheld ones count 0. The contains check keeps the lookup from
    // adding an entry to Held for whatever id the client sends.
    const Joining joining = JoinFours(
        server, session, Failures, wanted, [&](int stone) { return kinds.contains(stone) ? kinds.at(stone).Grade : 0; },
        [&](int stone) { return own.Held.contains(stone) ? own.Held[stone] : 0; });
    SP_EightStone_Combine answer;
    answer.iResult = joining.Result;
    if (joining.Result != SUCCESS) {
        session.Send(answer);
        for (const auto& [stone, count] : own.Held) Tell(session, stone, count); // the client has put some aside
        return;
    }
    // Nothing is taken until the joining has succeeded, so the failure branch above can send Held
    // as it stands.
    for (const auto& [stone, spent] : joining.Used) own.Held[stone] -= spent;
    for (int i = 0; i < joining.Grades.Count(); ++i) {
        const int grade = std::min(joining.Grades[i], BestGrade);
        // The second result (i = 1) takes its board from wanted[4]; if that is board 1 and the
        // roll is 3, the place is 1 * 8 + 3 = 11.
        const int place = boardOf(i * Group) * 8 + server.chance.Range(0, 7);
        for (const auto& [stone, kind] : kinds)
            if (kind.Grade == grade && kind.Place == place) answer.iResultStone[i] = stone;
        // A stone not held before starts from 0 here, so its first count is 1.
        const int made = answer.iResultStone[i], count = ++own.Held[made];
        // Grades 4 and 5 get a record of their own with the new total, sent ahead of the answer;
        // lower ones appear in the answer alone.
        if (grade > LastToldByAnswer) Tell(session, made, count);
    }
    session.Send(answer);
}

// The handlers use session.Playing without checking it, so they depend on being registered for
// this stage.
const Answers<Place, ChooseBoard, Join> requests(Stage::Playing);
const Greeting greeting(Greet);
} // namespace

} // namespace Server
