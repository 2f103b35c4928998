// How fast a clan gets on with one player of level 100 who plays an hour or two a day (docs/curve.md).
#include "Curve.h"
#include "protocol/Limits.h"
#include "protocol/enums/CastleActions.h"
#include "server/HuntingPay.h"
#include "server/clans/ClanGifts.h"

#include <gtest/gtest.h>

#include <cstdio>

namespace {
using Server::Clan;
constexpr int FounderLevel = 100;

// The missions that are offered to a clan whose members are of that level.
List<int> MissionsAt(int level) {
    constexpr int Columns = 5; // how many columns name a mission, from "missions" on
    List<int> missions;
    for (const Server::Table::Row& row : TheWorld().ClientTable("MunpaQuestInfo").Rows()) {
        if (row.Int("from") > level || row.Int("to") < level) continue;
        const int first = row.Place("missions");
        for (int column = first; column < first + Columns; ++column) missions.Add(row.Int(column));
    }
    return missions;
}

struct Day {
    int Exp = 0;
    int64_t Coins = 0;
};
// What a gift of coins brings the clan.
Day GiftOfCoins() {
    for (const ClanDonation& gift : Server::KindsOfGifts(TheWorld()))
        if (!gift.InRubies) return {gift.Brings.Exp, gift.Price};
    ADD_FAILURE() << "there is none";
    return {};
}
// What a clan gets on a day from all missions and gifts of coins. Each day one more guest comes, until there are five.
Day DayOf(int day) {
    constexpr int MostGuests = 5;
    Day sum;
    const List<int> missions = MissionsAt(FounderLevel);
    for (int i = 0; i < std::min(missions.Count(), Limits::ClanMissions); ++i) {
        sum.Coins += TheWorld().Quests.at(missions[i]).Coins * Clan::TimesCoinsOfMember;
        sum.Exp += Clan::ExpOfMission;
    }
    const Day gift = GiftOfCoins();
    sum.Exp += Limits::ClanGifts * gift.Exp;
    sum.Coins += Limits::ClanGifts * gift.Coins;
    const int guests = std::min(day - 1, MostGuests);
    sum.Exp += guests * Clan::ExpOfGuest;
    sum.Coins += guests * int64_t{Clan::CoinsOfGuest};
    return sum;
}
} // namespace

TEST(ClanProgress, OnePlayerReachesEachGradeAndAWarOnTheDayThatThePageTells) {
    constexpr int Days = 60;
    int exp = 0, declaredOn = 0; // declaredOn: the first day on which the clan can pay for a war
    int64_t coins = 0;
    std::map<int, int> reachedOn; // the day, by the clan's grade
    for (int day = 1; day <= Days; ++day) {
        const Day today = DayOf(day);
        exp += today.Exp;
        coins += today.Coins;
        if (coins >= CastleAction::LeastPaid && declaredOn == 0) declaredOn = day;
        for (const Server::Table::Row& row : TheWorld().ClientTable("MunpaLevelInfo").Rows())
            if (exp >= row.Int("experience that completes it")) reachedOn.try_emplace(row.Int("level") + 1, day);
    }
    const auto page = Server::PageOf("a clan has");
    EXPECT_EQ(page.Count(), 4) << "three grades, and the war";
    for (const auto& [name, columns] : page) {
        int grade = 0;
        const bool isGrade = std::sscanf(name.c_str(), "grade %d", &grade) == 1;
        const int told = static_cast<int>(columns.at("on day"));
        const int tolerance = (told + 3) / 7; // a day for each week, and none for what it reaches in its first days
        EXPECT_NEAR(isGrade ? reachedOn[grade] : declaredOn, told, tolerance) << name;
    }
}

TEST(ClanProgress, MissionsFitWhoIsOfferedThem) {
    constexpr int Offered = 5, AtFirst = 3;  // the first missions; the others are for members who don't like these
    constexpr int OfLevelsBefore = 1;        // the place of a mission for slightly lower levels, which pays less
    constexpr int Below = 20;                // how many levels below the members its monsters may be
    constexpr double Least = 4.5, Most = 15; // what it pays, in minutes of hunting
    for (int level = 20; level <= TheWorld().MaxLevel(); level += 5) {
        const List<int> missions = MissionsAt(level);
        EXPECT_GE(missions.Count(), Offered) << level;
        for (int i = 0; i < std::min(missions.Count(), AtFirst); ++i) {
            const Server::QuestKind& quest = TheWorld().Quests.at(missions[i]);
            const Server::NpcKind& foe = TheWorld().Npcs.at(quest.Goals[0].Targets[0]);
            EXPECT_GE(foe.Level, level - Below) << quest.Index;
            EXPECT_LE(foe.Level, level) << quest.Index;
            const auto minutes = static_cast<double>(quest.Coins) * 60 / static_cast<double>(CoinsOfHour(level));
            if (i != OfLevelsBefore) {
                EXPECT_TRUE(minutes > Least && minutes < Most) << quest.Index << " at " << level;
            }
        }
    }
}
