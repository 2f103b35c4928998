// The two factions, and who leads them.
#include "Wanderer.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/World.h"

#include <gtest/gtest.h>

static constexpr int Jeongpa = ToInt(PCPartisan_2914K::Jeongpa), Sapa = ToInt(PCPartisan_2914K::Sapa);

TEST(GameServer, AFactionIsJoinedInItsQuestAndChangedOutsideOfClans) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    constexpr int First = 1, Choice = 11, NoFaction = 7; // two quests, the second of which asks
    const auto joinedBy = [&](int quest, int side) {
        const int before = player.All<SP_DISPOSITION_CHANGE>().Count();
        player.Order(Wanderer::Story, quest);
        player.Settle();
        CP_Quest_Process request;
        request.iType = QuestAction::Accept;
        request.iQIDX = quest;
        request.iSelectNum = side;
        player.Send(request);
        EXPECT_EQ(player.Await<SP_Quest_Process>()->iResult, SUCCESS);
        player.Settle();
        const auto news = player.All<SP_DISPOSITION_CHANGE>();
        return news.Count() > before ? int{news.Last()._i32Disposition} : 0;
    };
    const auto changesTo = [&](int side) {
        CP_DISPOSITION_CHANGE request;
        request._i32Disposition = side;
        player.Send(request);
        player.Settle();
        return player.All<SP_DISPOSITION_CHANGE>().Last()._i32Result == SUCCESS;
    };
    EXPECT_EQ(joinedBy(First, Jeongpa), 0);
    EXPECT_EQ(joinedBy(Choice, NoFaction), 0);
    EXPECT_EQ(joinedBy(Choice, Sapa), Sapa);
    EXPECT_EQ(joinedBy(Choice, Jeongpa), 0) << "once";
    EXPECT_TRUE(changesTo(Jeongpa));
    ASSERT_TRUE(player.GoTo(FoxPass, {92, 47}));
    EXPECT_FALSE(changesTo(Sapa));
    ASSERT_TRUE(player.GoTo(FirstMap, {163, 52}));
    constexpr int Swordsman = 3076, Rebel = 3077; // each waits there for his own side
    const auto greeter = [&] {
        player.Settle();
        SP_NPCAppear last;
        for (const SP_NPCAppear& appear : player.All<SP_NPCAppear>())
            if (appear._NpcIndex == Swordsman || appear._NpcIndex == Rebel) last = appear;
        return last;
    };
    const SP_NPCAppear swordsman = greeter();
    EXPECT_EQ(swordsman._NpcIndex, Swordsman);
    EXPECT_TRUE(changesTo(Sapa));
    EXPECT_EQ(greeter()._NpcIndex, Rebel);
    EXPECT_EQ(player.All<SP_DisAppear>().Last().dwFieldUnique, swordsman.dwFieldUnique);
    EXPECT_TRUE(changesTo(Jeongpa));
    ASSERT_NE(player.FoundClan(), 0u);
    EXPECT_FALSE(changesTo(Sapa));

    // Whoever was in a clan before there were factions gets his first one.
    Wanderer member(server, "test2");
    ASSERT_TRUE(member.Play("임꺽정"));
    CP_Munpa_List all;
    member.Send(all);
    const uint32_t first = member.Await<SP_Munpa_List>()->MunpaList[0].uMUnique;
    ASSERT_EQ(member.ActInClan(ClanAction::Apply, first).iType, ClanAction::Joined);
    CP_DISPOSITION_CHANGE change;
    change._i32Disposition = Sapa;
    member.Send(change);
    EXPECT_EQ(member.Await<SP_DISPOSITION_CHANGE>()->_i32Result, SUCCESS);
}

TEST(GameServer, WhoeverDoesTheMostLeadsHisFaction) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .AreClansRich = true}); // one monster is plenty
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto joins = [&](int side) {
        CP_DISPOSITION_CHANGE request;
        request._i32Disposition = side;
        player.Send(request);
        return player.Await<SP_DISPOSITION_CHANGE>()->_i32Result == SUCCESS;
    };
    const auto ask = [&] {
        player.Send(CP_CAMP_LAST_INFO());
        return player.Await<SP_CAMP_LAST_INFO>()->_stCampInfo;
    };
    const auto writes = [&] {
        CP_CAMP notice;
        notice.iType = CP_CAMP::Notice;
        notice.strNotice = "모이자";
        player.Send(notice);
        return player.Await<SP_CAMP>()->iResult == 0;
    };
    ASSERT_TRUE(joins(Jeongpa));
    EXPECT_EQ(int{ask().iMyGrade}, 1);
    EXPECT_FALSE(writes());

    constexpr int Monster = 2007;
    player.GrowUp();
    ASSERT_TRUE(player.GoTo(FoxPass, {92, 47}));
    ASSERT_TRUE(player.HuntHere(Monster));
    constexpr int Lord = ToInt(PCCampGrade_2914K::Lord);
    const stMyCampInfo now = ask();
    EXPECT_EQ(int{now.iMyGrade}, Lord);
    EXPECT_EQ(int{now.iMyRank}, 1);
    EXPECT_EQ(now.strLordName.Text(), "홍길동");
    EXPECT_TRUE(writes());
    ASSERT_TRUE(player.GoTo(FirstMap, {163, 52}));
    EXPECT_FALSE(joins(Sapa)) << "a lord can't leave";
}
