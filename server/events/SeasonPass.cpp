// The season passes. Missions of the day, the week and the season bring a character to higher steps of a pass. Grades
// are bought in the cash shop for the whole account, and each grade gives a reward at every step.
#include "server/events/SeasonPass.h"
#include "protocol/Events.h"
#include "protocol/PassSeason.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/quests/Missions.h"
#include "server/shops/CashShop.h"

#include <cstring>

namespace Server {

struct PassRewards {
    // By pass and grade: a bit for each step whose reward was taken.
    std::map<int, std::array<uint32_t, PassGrades>> Taken;
};
struct PassSteps {
    struct Step {
        int Level = 1, Exp = 0;
    };
    struct Mission {
        int Count = 0;
        uint32_t Period = 0; // the day or the week to which Count belongs
    };
    std::map<int, Step> Steps; // by pass
    std::map<int, Mission> Missions;
    std::map<int, int> Seasons; // by pass: to which season all this belongs
    bool HasRisen = false;      // a step was reached, and the client hasn't been told yet
};

static PassSeason SeasonIn(const Table::Row& pass) {
    return {.Number = pass.Int("index"),
            .Start = static_cast<uint32_t>(pass.Number("start")),
            .End = static_cast<uint32_t>(pass.Number("end"))};
}
bool IsPassOn(const GameServer& server, int goods) {
    for (const Table::Row& pass : server.world.ClientTable("PassPeriodInfo").Rows())
        for (int grade = 0; grade < PassGrades; ++grade)
            if (pass.Int(pass.Place("goods1") + grade) == goods) return SeasonIn(pass).IsOn(server.Clock());
    return false;
}

// The present season of a pass; none while it isn't on. If it is another one than the player knows, he begins anew.
static std::optional<PassSeason> SeasonOf(Player& player, const World& world, int pass) {
    const Table::Row* row = world.ClientTable("PassPeriodInfo").Find({{"category", pass}});
    if (!row) return std::nullopt;
    const PassSeason season = SeasonIn(*row);
    if (!season.IsOn(player.Clock())) return std::nullopt;
    PassSteps& own = player.Self->Of<PassSteps>();
    const int before = std::exchange(own.Seasons[pass], season.Number);
    if (before == 0 || before == season.Number) return season; // 0: older servers haven't saved it
    own.Steps.erase(pass);
    player.Self->Of<PassRewards>().Taken.erase(pass);
    for (const Table::Row& mission : world.ClientTable("PassMissionInfo").Rows())
        if (mission.Int("category") == pass) own.Missions.erase(mission.Int("index"));
    return season;
}

static bool Owns(const GameServer& server, const Session& session, int pass, int grade) {
    const Table::Row* row = server.world.ClientTable("PassPeriodInfo").Find({{"category", pass}});
    const int goods = row && grade >= 0 && grade < PassGrades ? row->Int(row->Place("goods1") + grade) : 0;
    return goods != 0 && HasBought(server, session, goods);
}

// Takes the reward of a step. False when there is nothing to take.
static bool Take(GameServer& server, Session& session, int pass, int grade, int step) {
    if (!SeasonOf(*session.Playing, server.world, pass)) return false;
    const bool isReached = step >= 1 && step <= session.Playing->Self->Of<PassSteps>().Steps[pass].Level;
    const Table::Row* reward =
        isReached ? server.world.ClientTable("PassRewardInfo").Find({{"category", pass}, {"level", step}}) : nullptr;
    if (!reward || !Owns(server, session, pass, grade)) return false;
    uint32_t& taken = session.Playing->Self->Of<PassRewards>().Taken[pass][static_cast<size_t>(grade)];
    const uint32_t bit = stSeasonPassSendInfo::BitOf(step);
    if (taken & bit) return false;
    const int column = reward->Place("item1") + 2 * grade, item = reward->Int(column);
    HandItem(*session.Playing, server.world.Items.at(item), reward->Int(column + 1));
    taken |= bit;
    return true;
}

// --- Missions

// How much of a mission is done in its present day, week or season. A pass that never ends has missions that can only
// be done once.
static int& CountOf(Player& player, const PassSeason& season, const Table::Row& mission) {
    const uint32_t day = Days::OfPlayers(player.Clock());
    const uint32_t periods[]{day, Days::WeekOf(day), 0};
    const uint32_t now = season.End != 0 ? periods[mission.Int("tab")] : 0;
    PassSteps::Mission& own = player.Self->Of<PassSteps>().Missions[mission.Int("index")];
    if (own.Period != now) own = {0, now};
    return own.Count;
}
static void Lift(Player& player, const World& world, int pass, int points) {
    PassSteps& own = player.Self->Of<PassSteps>();
    PassSteps::Step& step = own.Steps[pass];
    step.Exp += points;
    while (step.Level < stSeasonPassSendInfo::MostSteps &&
           world.ClientTable("PassRewardInfo").Find({{"category", pass}, {"level", step.Level + 1}})) {
        const int needed =
            world.ClientTable("PassRewardInfo").Find({{"category", pass}, {"level", step.Level}})->Int("needed");
        if (step.Exp < needed) return;
        step.Exp -= needed;
        ++step.Level;
        own.HasRisen = true;
    }
}
static void CountForPasses(Player& player, const World& world, enum_Achievement_Goal goal, int amount) {
    for (const Table::Row& mission : world.ClientTable("PassMissionInfo").Rows()) {
        if (mission.Int("goal") != static_cast<int>(goal)) continue;
        const std::optional<PassSeason> season = SeasonOf(player, world, mission.Int("category"));
        if (!season) continue;
        int& count = CountOf(player, *season, mission);
        const int all = mission.Int("amount");
        if (count >= all) continue;
        count = std::min(CountAfter(count, goal, amount), all);
        if (count < all) continue;
        Lift(player, world, mission.Int("category"), mission.Int("exp"));
    }
}
static const CountsToo countingOfSeasonPass(CountForPasses);

// --- What the client asks for

static void TellPass(GameServer& server, Session& session, const CP_SEASONPASS_INFO& request) {
    const int pass = request.i32SeasonPassIndex;
    SP_SEASONPASS_INFO answer;
    Player& player = *session.Playing;
    if (!SeasonOf(player, server.world, pass)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    CountForPasses(player, server.world, enum_Achievement_Goal::Reach_Level, player.Self->Level);
    const PassSteps::Step step = player.Self->Of<PassSteps>().Steps[pass];
    answer._passInfo._i32SeasonPassActive = true;
    answer._passInfo._i32Level = step.Level;
    answer._passInfo._i32Exp = step.Exp;
    const auto& taken = session.Playing->Self->Of<PassRewards>().Taken[pass];
    for (int grade = 0; grade < PassGrades; ++grade) {
        answer._passInfo._bGradeActive[grade] = Owns(server, session, pass, grade);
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
    answer._i32Result = ENUM_ALL_ERROR_FAILED;
    const int level = session.Playing->Self->Of<PassSteps>().Steps[pass].Level;
    for (int grade = 0; grade < PassGrades; ++grade)
        for (int step = 1; step <= level; ++step)
            if (Take(server, session, pass, grade, step)) answer._i32Result = SUCCESS;
    const auto& taken = session.Playing->Self->Of<PassRewards>().Taken[pass];
    for (int grade = 0; grade < PassGrades; ++grade) answer._bReward[grade] = taken[static_cast<size_t>(grade)];
    session.Send(answer);
}

// The missions of a pass, with how far he has come. None while the pass isn't on.
static std::optional<SP_SEASONPASS_QUEST_INFO> MissionsOfPass(Player& player, const World& world, int pass) {
    const std::optional<PassSeason> season = SeasonOf(player, world, pass);
    if (!season) return std::nullopt;
    SP_SEASONPASS_QUEST_INFO missions;
    int place = 0;
    for (const Table::Row& mission : world.ClientTable("PassMissionInfo").Rows()) {
        if (mission.Int("category") != pass || place >= missions._questInfo.Count()) continue;
        stSeasonPassQuestSendInfo& told = missions._questInfo[place++];
        const int count = CountOf(player, *season, mission);
        told._i32QuestIndex = mission.Int("index");
        told._i32Value = count;
        told._bClear = count >= mission.Int("amount");
    }
    return missions;
}
struct KnownPassMissions {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // a new client shows none
    int Pass = 0;                                     // the one whose missions he has looked at last; 0: none yet
    SP_SEASONPASS_QUEST_INFO Missions;
};
static void TellPassMissions(GameServer& server, Session& session, const CP_SEASONPASS_QUEST_INFO& request) {
    const int pass = request._i32SeasonPassIndex;
    const auto missions = MissionsOfPass(*session.Playing, server.world, pass);
    if (!missions) {
        SP_SEASONPASS_QUEST_INFO refusal;
        return session.Send(refusal, ENUM_ALL_ERROR_FAILED);
    }
    session.Playing->Self->Of<KnownPassMissions>() = {pass, *missions};
    session.Send(*missions);
}
// Clients ask only once, and the player may read the list while his character goes on hunting.
static const EachSecond followingOfPassMissions([](GameServer& server, Session& session) {
    KnownPassMissions& known = session.Playing->Self->Of<KnownPassMissions>();
    if (known.Pass == 0) return;
    const auto now = MissionsOfPass(*session.Playing, server.world, known.Pass);
    if (!now || std::memcmp(&known.Missions, &*now, sizeof *now) == 0) return;
    known.Missions = *now;
    session.Send(*now);
});
static const Answers<TellPass, TakeReward, TakeAllRewards, TellPassMissions> passes(Stage::Playing);

// Whether the player can still take a reward: for a step that he has reached, and of a grade that the account has
// bought.
static bool HasRewardLeft(const GameServer& server, const Session& session, int pass) {
    if (!SeasonOf(*session.Playing, server.world, pass)) return false;
    Hero& hero = *session.Playing->Self;
    uint32_t reached = 0;
    for (int step = hero.Of<PassSteps>().Steps[pass].Level; step >= 1; --step)
        reached |= stSeasonPassSendInfo::BitOf(step);
    const auto& taken = hero.Of<PassRewards>().Taken[pass];
    for (int grade = 0; grade < PassGrades; ++grade)
        if (Owns(server, session, pass, grade) && taken[static_cast<size_t>(grade)] != reached) return true;
    return false;
}
void TellOfPassRewards(GameServer& server, Session& session) {
    for (const Table::Row& pass : server.world.ClientTable("PassPeriodInfo").Rows()) {
        SP_SEASONPASS_NOTICE notice;
        notice._i32SeasonPassIndex = pass.Int("category");
        if (HasRewardLeft(server, session, pass.Int("category"))) session.Send(notice);
    }
}
static const Greeting greeting(TellOfPassRewards);
static const EachSecond newsOfSeasonPass([](GameServer& server, Session& session) {
    if (std::exchange(session.Playing->Self->Of<PassSteps>().HasRisen, false)) TellOfPassRewards(server, session);
});

} // namespace Server
