// The season passes. Everybody is some steps up in each, and their missions stand still; grades are bought in the cash
// shop, for the whole account.
#include "protocol/Events.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

// Kept with the character, while Owns asks what the session has bought. Take sets the bits,
// TellPass and TakeAllRewards send them to the client as they are, and TellOfRewards compares them
// with a full set.
struct PassRewards {
    std::map<int, std::array<uint32_t, 2>> Taken; // a bit for each step, by pass and grade
};
static constexpr int Grades = 2, Level = 6, Exp = 90;

// Finds the first row with this value in the column. A step of 0 leaves column 2 out of the
// search. Callers have to test for nullptr.
static const Table::Row* RowOf(const GameServer& server, const char* table, int column, int value, int step = 0) {
    for (const Table::Row& row : server.world.ClientTable(table).Rows())
        if (row.Int(column) == value && (step == 0 || row.Int(2) == step)) return &row;
    return nullptr;
}
// The product of grade 0 stands in column 5, that of grade 1 in column 6, and a zero there means
// the grade can't be owned. The grade may come straight from a request, so its range is tested
// before it picks a column.
static bool Owns(const GameServer& server, const Session& session, int pass, int grade) {
    const Table::Row* row = RowOf(server, "PassPeriodInfo", 1, pass);
    return row && grade >= 0 && grade < Grades && row->Int(5 + grade) != 0 &&
           server.HasBought(session, row->Int(5 + grade));
}

// False when there is nothing to take.
static bool Take(GameServer& server, Session& session, int pass, int grade, int step) {
    // The range is tested first because RowOf would take step 0 for any step, and the shift below
    // needs a step of at least 1.
    const Table::Row* reward = step >= 1 && step <= Level ? RowOf(server, "PassRewardInfo", 1, pass, step) : nullptr;
    // Owns has also checked the grade, which is an index from here on.
    if (!reward || !Owns(server, session, pass, grade)) return false;
    uint32_t& taken = session.Playing->Self->Of<PassRewards>().Taken[pass][static_cast<size_t>(grade)];
    // Step 1 is bit 0, so steps 1 and 3 together make 1 + 4 = 5.
    const uint32_t bit = 1u << (step - 1);
    if (taken & bit) return false;
    // Item and count stand in pairs: columns 4 and 5 for grade 0, 6 and 7 for grade 1.
    const int item = reward->Int(4 + 2 * grade), count = reward->Int(5 + 2 * grade);
    // The bit is set after the item has been given, so a reward that could not be given can be
    // asked for again.
    if (!GiveItem(*session.Playing, server.world.Items.at(item), count, server.accounts.NextItem())) return false;
    taken |= bit;
    return true;
}

static void TellPass(GameServer& server, Session& session, const CP_SEASONPASS_INFO& request) {
    const int pass = request.i32SeasonPassIndex;
    SP_SEASONPASS_INFO answer;
    if (!RowOf(server, "PassPeriodInfo", 1, pass)) answer._i32Result = ENUM_ALL_ERROR_FAILED;
    answer._passInfo._i32SeasonPassActive = true;
    answer._passInfo._i32Level = Level;
    answer._passInfo._i32Exp = Exp;
    const auto& taken = session.Playing->Self->Of<PassRewards>().Taken[pass];
    for (int grade = 0; grade < Grades; ++grade) {
        answer._passInfo._bGradeActive[grade] = Owns(server, session, pass, grade);
        // The whole mask goes out; 63 means that all six steps are taken.
        answer._passInfo._bReward[grade] = taken[static_cast<size_t>(grade)];
    }
    session.Send(answer);
}
static void TakeReward(GameServer& server, Session& session, const CP_SEASONPASS_REWARD& request) {
    SP_SEASONPASS_REWARD answer;
    answer._i32SeasonPassIndex = request._i32SeasonPassIndex;
    answer._i32Grade = request._i32Grade;
    answer._i32Level = request._i32Level;
    if (!Take(server, session, request._i32SeasonPassIndex, request._i32Grade, request._i32Level))
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
}
static void TakeAllRewards(GameServer& server, Session& session, const CP_SEASONPASS_ALL_REWARD& request) {
    const int pass = request._i32SeasonPassIndex;
    SP_SEASONPASS_ALL_REWARD answer;
    answer._i32SeasonPassIndex = pass;
    // Failure stands until one reward has been given. Steps that are taken already and grades that
    // aren't owned are passed over by Take.
    answer._i32Result = ENUM_ALL_ERROR_FAILED;
    for (int grade = 0; grade < Grades; ++grade)
        for (int step = 1; step <= Level; ++step)
            if (Take(server, session, pass, grade, step)) answer._i32Result = SUCCESS;
    // Read after the loop, so that the masks hold what has just been taken.
    const auto& taken = session.Playing->Self->Of<PassRewards>().Taken[pass];
    for (int grade = 0; grade < Grades; ++grade) answer._bReward[grade] = taken[static_cast<size_t>(grade)];
    session.Send(answer);
}

static void TellMissions(GameServer& server, Session& session, const CP_SEASONPASS_QUEST_INFO& request) {
    SP_SEASONPASS_QUEST_INFO answer;
    int place = 0;
    for (const Table::Row& mission : server.world.ClientTable("PassMissionInfo").Rows()) {
        // Only missions of this pass count as places, and no more of them than the answer has room
        // for.
        if (mission.Int(1) != request._i32SeasonPassIndex || place >= answer._questInfo.Count()) continue;
        stSeasonPassQuestSendInfo& told = answer._questInfo[place++];
        // The place has already been counted up, so the first mission has 1 and is done, the
        // second has 2, the third 3. With a goal of 10 they show 10, 10 * 2 / 5 = 4 and 0, and
        // then it begins again.
        const bool isDone = place % 3 == 1;
        told._i32QuestIndex = mission.Int(0);
        told._i32Value = isDone ? mission.Int(7) : mission.Int(7) * (place % 3) / 5;
        told._bClear = isDone;
    }
    session.Send(answer);
}
static const Answers<TellPass, TakeReward, TakeAllRewards, TellMissions> passes(Stage::Playing);

// Where something can be taken, the menu has a badge.
static void TellOfRewards(GameServer& server, Session& session) {
    for (const Table::Row& pass : server.world.ClientTable("PassPeriodInfo").Rows())
        for (int grade = 0; grade < Grades; ++grade) {
            // Six steps make (1 << 6) - 1 = 63.
            constexpr uint32_t All = (1u << Level) - 1;
            const int category = pass.Int(1);
            if (!Owns(server, session, category, grade) ||
                session.Playing->Self->Of<PassRewards>().Taken[category][static_cast<size_t>(grade)] == All)
                continue;
            SP_SEASONPASS_NOTICE notice;
            notice._i32SeasonPassIndex = category;
            session.Send(notice);
            // One notice is enough for a pass, whichever grade has something left; the outer loop
            // goes on with the next pass.
            break;
        }
}
static const Greeting greeting(TellOfRewards);

} // namespace Server
