// How fast a clan gets on with one player of level 100 who plays an hour or two a day (docs/curve.md).
#include "TheWorld.h"
#include "protocol/LevelPay.h"
#include "protocol/Limits.h"
#include "protocol/enums/CastleActions.h"
#include "server/clans/Clan.h"

#include <gtest/gtest.h>

#include <cstdio>

namespace {
using Server::Clan;
constexpr int FounderLevel = 100;

struct Day {
    int Exp = 0;
    int64_t Coins = 0;
};
// All missions and gifts of coins; each day brings another guest, until there are five.
Day DayOf(int day) {
    Day sum;
    int offered = 0;
    for (const Server::Table::Row& row : TheWorld().ClientTable("MunpaQuestInfo").Rows())
        for (int column = 3; column < 8 && row.Int(1) <= FounderLevel && row.Int(2) >= FounderLevel; ++column)
            if (offered++ < Limits::ClanMissions) {
                sum.Coins += TheWorld().Quests.at(row.Int(column)).Coins * Clan::CoinsOfMission;
                sum.Exp += Clan::ExpOfMission;
            }
    for (const Server::Table::Row& row : TheWorld().ClientTable("Define").Rows()) {
        int exp = 0, price = 0;
        if (row.Text("key") != "MunpaDonation") continue;
        EXPECT_EQ(std::sscanf(row.Text("value").c_str(), "0/%d/%*d/%*d/%d", &exp, &price), 2);
        sum.Exp += Limits::ClanGifts * exp;
        sum.Coins += Limits::ClanGifts * price;
    }
    const int guests = std::min(day - 1, 5);
    sum.Exp += guests * Clan::ExpOfGuest;
    sum.Coins += guests * int64_t{Clan::CoinsOfGuest};
    return sum;
}
} // namespace

TEST(ClanProgress, OnePlayerIsEnoughForAllGradesAndForAWar) {
    int day = 0, exp = 0, declaredOn = 0;
    int64_t coins = 0;
    std::map<int, int> reachedOn; // by grade
    while (day < 60) {
        const Day today = DayOf(++day);
        exp += today.Exp;
        coins += today.Coins;
        if (coins >= CastleAction::LeastPaid && declaredOn == 0) declaredOn = day;
        for (const Server::Table::Row& row : TheWorld().ClientTable("MunpaLevelInfo").Rows())
            if (exp >= row.Int("experience that completes it")) reachedOn.try_emplace(row.Int("level") + 1, day);
    }
    EXPECT_EQ(reachedOn[2], 1) << "on the first evening";
    EXPECT_NEAR(reachedOn[5], 7, 1);
    EXPECT_NEAR(reachedOn[8], 21, 3);
    EXPECT_NEAR(declaredOn, 4, 1);
}

TEST(ClanProgress, MissionsFitWhoIsOfferedThem) {
    for (int level = 20; level <= 150; level += 5) {
        int offered = 0;
        for (const Server::Table::Row& row : TheWorld().ClientTable("MunpaQuestInfo").Rows())
            for (int column = 3; column < 8 && row.Int(1) <= level && row.Int(2) >= level; ++column) {
                const Server::QuestKind& quest = TheWorld().Quests.at(row.Int(column));
                const Server::NpcKind& foe = TheWorld().Npcs.at(quest.Goals[0].Targets[0]);
                ++offered;
                if (column > 5) continue; // others, for who doesn't like the first three
                EXPECT_GE(foe.Level, level - 20) << quest.Index;
                EXPECT_LE(foe.Level, level) << quest.Index;
                const auto minutes = static_cast<double>(quest.Coins) * 60 / static_cast<double>(CoinsOfHour(level));
                if (column != 4) { // that one belongs to the ten levels before
                    EXPECT_TRUE(minutes > 4.5 && minutes < 15) << quest.Index << " at " << level;
                }
            }
        EXPECT_GE(offered, 5) << level;
    }
}
