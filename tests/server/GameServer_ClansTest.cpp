// Clans and their stations.
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "Wanderer.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Days.h"
#include "server/clans/Clan.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

TEST(GameServer, KeepsClans) {
    Server::StandIn server;
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    auto act = [](Wanderer& player, int type, uint32_t unique) {
        CP_Munpa request;
        request.iType = type;
        request.uUnique = unique;
        player.Send(request);
        return *player.Await<SP_Munpa>();
    };
    using namespace ClanAction;
    CP_Munpa_List all;
    one.Send(all);
    const auto list = one.Await<SP_Munpa_List>()->MunpaList;
    const uint32_t open = list[0].uMUnique, careful = list[1].uMUnique, closed = list[2].uMUnique;
    EXPECT_NE(act(one, Apply, closed).iResult, 0);
    EXPECT_EQ(act(one, Apply, careful).iType, Apply);
    EXPECT_EQ(act(one, Withdraw, careful).iResult, 0);
    EXPECT_NE(act(one, Withdraw, careful).iResult, 0);

    const SP_Munpa joined = act(one, Apply, open);
    EXPECT_EQ(joined.iType, Joined);
    EXPECT_EQ(joined._Munpa_Info.munpaUnique, open);
    server.Pass(1100);
    two.Settle();
    EXPECT_EQ(two.All<SP_Munpa_Appear>().Last()._Munpa_Info.munpaUnique, open);
    EXPECT_NE(act(one, Expel, 900'000'002).iResult, 0); // a plain member
    one.Send(CP_Munpa_Member_List());
    const auto members = one.Await<SP_Munpa_Member_List>()->MunpaMemberList;
    EXPECT_TRUE(std::any_of(members.begin(), members.end(), [](const auto& slot) { return slot.name == "홍길동"; }));
    ASSERT_TRUE(one.SignOut());
    const auto shown = one.ChooseServer();
    ASSERT_TRUE(shown && one.Enter(shown->charInfo.charunique));
    EXPECT_EQ(shown->charInfo.gName, std::string(list[0].name));
    EXPECT_EQ(act(one, Leave, 0).iResult, 0);
    one.Send(CP_Munpa_Info());
    EXPECT_EQ(one.Await<SP_Munpa_Info>()->iResult, 7);
}

TEST(GameServer, ANewClanBeginsSmallAndEarnsItsCoins) {
    constexpr int Done = 1; // the place of a mission that is done at the start of each day
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Order(Wanderer::Money, 400'000);
    CP_Munpa_Make clan;
    clan.strName = "달빛문";
    player.Send(clan);
    EXPECT_EQ(player.Await<SP_Munpa_Make>()->iResult, ENUM_ALL_ERROR_MUNPA_MAKE_LEVEL);
    player.Order(Wanderer::Level, CP_Munpa_Make::LeastLevel);
    player.Send(clan);
    ASSERT_EQ(player.Await<SP_Munpa_Make>()->iResult, SUCCESS);
    const auto now = [&] {
        player.Send(CP_Munpa_Info());
        return *player.Await<SP_Munpa_Info>();
    };
    EXPECT_EQ(now().uMunpaInfo2 & 255, 1u) << "its level";
    EXPECT_EQ(int64_t{now().uMunpaCoin}, 0);
    player.Send(CP_BANGPA_MISSION_LIST());
    CP_BANGPA_MISSION_REWARD reward;
    reward._i32RewardIndex = player.Await<SP_MUNPA_MISSION_LIST>()->_MunpaMissionList[Done]._i32Index;
    player.Send(reward);
    ASSERT_EQ(player.Await<SP_BANGPA_MISSION_REWARD>()->_i32Result, SUCCESS);
    EXPECT_GT(int64_t{now().uMunpaCoin}, 0);
    EXPECT_GT(int{now().iExp}, 0);
    player.Send(CP_Munpa_Request_List());
    EXPECT_NE(player.Await<SP_Munpa_Request_List>()->MunpaRequestList[0].uCUnique, 0u) << "somebody wants to join";
}

TEST(GameServer, ClansMakeTheirMembersStronger) {
    using ClanAction::Apply, ClanAction::Leave;
    constexpr int IronFist = 1, OfBuffs = 10, OfArmories = 13;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    const auto act = [&](int type) {
        CP_Munpa request;
        request.iType = type;
        request.uUnique = clan;
        member.Send(request);
        return int{member.Await<SP_Munpa>()->iResult};
    };
    const auto powers = [&] {
        server.Pass(1100);
        member.Settle();
        const SP_USER_CONTENTS_POWER power = member.All<SP_USER_CONTENTS_POWER>().Last();
        return std::pair(int{power.i32ContentsPower[OfBuffs]}, int{power.i32ContentsPower[OfArmories]});
    };
    CP_MUNPA_BUFF_UPGRADE technique;
    technique._i32BuffIndex = IronFist;
    master.Send(technique);
    ASSERT_EQ(master.Await<SP_MUNPA_BUFF_UPGRADE>()->_i32Result, SUCCESS);
    const auto onMonsters = [&] {
        constexpr auto Part = static_cast<int64_t>(BALANCE_POWER_PARTS32::INCREASE_PVE_POWER);
        return int{member.All<SP_CharStat>().Last().balanceInfo._i32PartsArray[Part]};
    };
    EXPECT_EQ(powers(), std::pair(0, 0));
    const int alone = onMonsters();
    ASSERT_EQ(act(Apply), SUCCESS);
    EXPECT_EQ(powers(), std::pair(120, 0));
    EXPECT_EQ(onMonsters(), alone + 12);
    CP_GUILD_ARMORY armory;
    armory._ui32Type = 1;
    master.Send(armory);
    ASSERT_EQ(master.Await<SP_GUILD_ARMORY>()->_ui32Result, 0u);
    EXPECT_EQ(powers(), std::pair(120, 144));
    ASSERT_EQ(act(Leave), SUCCESS);
    EXPECT_EQ(powers(), std::pair(0, 0));
    EXPECT_EQ(act(Apply), ENUM_ALL_ERROR_MUNPA_JOIN_COOLTIME_ERROR);
}

TEST(GameServer, ANewWeekRewardsMembersOfClansAndPlacesInRankings) {
    constexpr uint32_t MailWaits = 1 << 2;
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts.json";
    uint32_t hero = 0;
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        hero = player.Own.dwCharacterUnique;
        CP_Munpa request;
        request.iType = ClanAction::Apply;
        request.uUnique = 1;
        player.Send(request);
        ASSERT_EQ(player.Await<SP_Munpa>()->iType, ClanAction::Joined);
        server.Pass(1100);
    }
    options.Date = Server::Options::Present + 8 * 24 * 3600;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn() && player.ChooseServer() && player.Enter(hero));
    EXPECT_TRUE(player.Own.dwBadgeInfo & MailWaits);
    player.Send(CP_Mail_List());
    const auto mails = player.Await<SP_Mail_List>()->m_MailList;
    EXPECT_EQ(std::ranges::count_if(mails, [](const Mail& mail) { return mail.m_wszSendName == "청룡문"; }), 1);
    EXPECT_EQ(std::ranges::count_if(mails, [](const Mail& mail) { return mail.m_wszSendName == "순위"; }), 3)
        << "nothing for the waves, where nobody was";

    const auto season =
        std::ranges::find_if(mails, [](const Mail& mail) { return mail.m_wszComment == "지난주 시즌 15위 보상"; });
    ASSERT_NE(season, mails.end());
    CP_Mail take;
    take.m_iType = MailTaking::One;
    take.m_NoteUnique = season->m_MailUnique;
    player.Send(take);
    EXPECT_EQ(player.Await<SP_Mail>()->m_iResult, SUCCESS);
    EXPECT_EQ(player.All<SP_Silver>().Last().iSilver, 300 + 10);
}

TEST(GameServer, ClansBecomeAlliesAndEnemies) {
    using namespace AllianceRequest;
    using AllianceNews::HasAsked, AllianceNews::Allied, AllianceNews::AllianceEnded, AllianceNews::Hostile,
        AllianceNews::WasAsked;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    const uint32_t moon = one.FoundClan("달빛문"), sun = two.FoundClan("햇빛문");
    const auto ask = [](Wanderer& player, int type, uint32_t clan, const std::string& name = "") {
        CP_Munpa_Alliance request;
        request.iType = type;
        request.uTargetUnique = clan;
        request.strName = name;
        player.Send(request);
        const auto answer = player.Await<SP_Munpa_Alliance>();
        return answer->iResult != SUCCESS ? -1 : int{answer->iType};
    };
    const auto hears = [](Wanderer& player) { return int{player.Await<SP_Munpa_Alliance>()->iType}; };
    EXPECT_EQ(ask(two, Accept, moon), -1) << "nobody has asked";
    EXPECT_EQ(ask(one, Propose, 0, "햇빛문"), HasAsked);
    EXPECT_EQ(hears(two), WasAsked);
    EXPECT_EQ(ask(two, Accept, moon), Allied);
    EXPECT_EQ(hears(one), Allied);
    EXPECT_EQ(ask(one, DeclareEnemy, 0, "햇빛문"), -1);
    EXPECT_EQ(ask(one, EndAlliance, sun), AllianceEnded);
    EXPECT_EQ(hears(two), AllianceEnded);
    EXPECT_EQ(ask(one, DeclareEnemy, 0, "햇빛문"), Hostile);
    EXPECT_EQ(ask(two, Propose, moon), -1) << "to whom it is an enemy";
    EXPECT_EQ(ask(one, Propose, 0, "청룡문"), HasAsked);
    EXPECT_EQ(hears(one), Allied) << "invented clans agree at once";
}

TEST(GameServer, WhoeverIsDeletedWantsToJoinNoClan) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer one(server, "test1"), two(server, "test2");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정"));
    using ClanAction::Apply, ClanAction::Approve, ClanAction::Settings;
    using ClanJoining::ByApplication;
    const uint32_t clan = one.FoundClan(), applicant = two.Own.dwCharacterUnique;
    const auto act = [](Wanderer& player, int type, uint32_t unique) {
        CP_Munpa request;
        request.iType = type;
        request.uUnique = unique;
        request.iVar1 = ByApplication;
        player.Send(request);
        return int{player.Await<SP_Munpa>()->iResult};
    };
    ASSERT_EQ(act(one, Settings, 0), SUCCESS);
    ASSERT_EQ(act(two, Apply, clan), SUCCESS);
    ASSERT_TRUE(two.Delete());
    EXPECT_EQ(act(one, Approve, applicant), ENUM_ALL_ERROR_MNPAERR_NOT_IN_REQUEST);
}

TEST(GameServer, AFactionIsJoinedInItsQuestAndChangedOutsideOfClans) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    constexpr int First = 1, Choice = 11;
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
    EXPECT_EQ(joinedBy(First, 1), 0);
    EXPECT_EQ(joinedBy(Choice, 7), 0);
    EXPECT_EQ(joinedBy(Choice, 2), 2);
    EXPECT_EQ(joinedBy(Choice, 1), 0) << "once";
    EXPECT_TRUE(changesTo(1));
    constexpr int Village = 101, FoxPass = 201; // which is disputed
    ASSERT_TRUE(player.GoTo(FoxPass, {92, 47}));
    EXPECT_FALSE(changesTo(2));
    ASSERT_TRUE(player.GoTo(Village, {163, 52}));
    EXPECT_TRUE(changesTo(2));
    EXPECT_TRUE(changesTo(1));
    ASSERT_NE(player.FoundClan(), 0u);
    EXPECT_FALSE(changesTo(2));

    // Whoever was in a clan before there were factions gets his first one.
    Wanderer member(server, "test2");
    ASSERT_TRUE(member.Play("임꺽정"));
    CP_Munpa_List all;
    member.Send(all);
    CP_Munpa request;
    request.iType = ClanAction::Apply;
    request.uUnique = member.Await<SP_Munpa_List>()->MunpaList[0].uMUnique;
    member.Send(request);
    ASSERT_EQ(member.Await<SP_Munpa>()->iType, ClanAction::Joined);
    CP_DISPOSITION_CHANGE first;
    first._i32Disposition = 2;
    member.Send(first);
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
        notice.iType = 1;
        notice.strNotice = "모이자";
        player.Send(notice);
        return player.Await<SP_CAMP>()->iResult == 0;
    };
    ASSERT_TRUE(joins(1));
    EXPECT_EQ(int{ask().iMyGrade}, 1);
    EXPECT_FALSE(writes());

    constexpr int Village = 101, FoxPass = 201, Monster = 2007;
    player.GrowUp();
    ASSERT_TRUE(player.GoTo(FoxPass, {92, 47}));
    ASSERT_TRUE(player.Hunt(Monster, [] { return true; }));
    constexpr int Lord = 10;
    const stMyCampInfo now = ask();
    EXPECT_EQ(int{now.iMyGrade}, Lord);
    EXPECT_EQ(int{now.iMyRank}, 1);
    EXPECT_EQ(now.strLordName.Text(), "홍길동");
    EXPECT_TRUE(writes());
    ASSERT_TRUE(player.GoTo(Village, {163, 52}));
    EXPECT_FALSE(joins(2)) << "a lord can't leave";
}

TEST(GameServer, ClansTakeThreeDonationsADay) {
    constexpr int Membership = 1301, Pillar = 1302; // missions
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    EXPECT_EQ(player.ClaimMission(Membership), SUCCESS) << "who founds a clan belongs to one";
    const auto left = [&] {
        player.Send(CP_Munpa_Info());
        return player.Await<SP_Munpa_Info>()->uMunpaInfo2 >> 16 & 127;
    };
    for (const auto& [count, result, remain] : {std::tuple{4, int{ENUM_ALL_ERROR_MUNPA_ERROR_DONATION_COUNT}, 3},
                                                {2, int{SUCCESS}, 1},
                                                {2, int{ENUM_ALL_ERROR_MUNPA_ERROR_DONATION_COUNT}, 1},
                                                {1, int{SUCCESS}, 0}}) {
        CP_Munpa donation;
        donation.iType = ClanAction::DonateMany;
        donation.iVar1 = 1;
        donation.iVar2 = count;
        player.Send(donation);
        EXPECT_EQ(player.Await<SP_Munpa>()->iResult, result) << count;
        EXPECT_EQ(left(), remain);
    }
    EXPECT_EQ(player.MissionCount(Pillar), 3);
}

TEST(GameServer, ClansCallBossesAndShareWhatTheyBring) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    const auto process = [&](RaidProcess_Type type, int difficulty) {
        CP_MUNPA_RAID_PROCESS request;
        request._i32BossIndex = type == RaidProcess_Type::Summon ? 1 : 0;
        request._i32Raiddiff = difficulty;
        request._i32Type = static_cast<int>(type);
        player.Send(request);
        const auto answer = player.Await<SP_BANGPA_RAID_PROCESS>();
        return std::tuple(int{answer->_i32BossIndex}, int{answer->_i32Raiddiff}, answer->_ui32RemainTime != 0);
    };
    EXPECT_EQ(process(RaidProcess_Type::Summon_Check, 0), std::tuple(0, 0, false));
    process(RaidProcess_Type::Summon, 2);
    player.Settle();
    const int payments = player.All<SP_Munpa_Storage>().Count();
    process(RaidProcess_Type::Summon, 2);
    player.Settle();
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Count(), payments) << "it is there already";
    EXPECT_EQ(process(RaidProcess_Type::Summon_Check, 0), std::tuple(1, 2, true));
    EXPECT_EQ(process(RaidProcess_Type::Join, 0), std::tuple(1, 2, true));
    ASSERT_TRUE(player.EnterMap());
    const auto stage = [&] {
        const auto told = player.Await<SP_MUNPA_RAID_TIME_INFO>();
        return std::pair(int{told->_i32Type}, uint32_t{told->_dwRaidTime});
    };
    EXPECT_EQ(stage(), std::pair(1, 10u)) << "it isn't there yet";
    server.Pass(10'100);
    const auto [isThere, seconds] = stage();
    EXPECT_EQ(isThere, 2);
    EXPECT_GT(seconds, 1700u);

    // Whoever has slain it gets all that the window shows, once.
    constexpr int Boss = 2006;
    player.GrowUp();
    ASSERT_TRUE(player.Hunt(Boss, [&] { // who may stand out of sight, further in
        for (int steps = 0; steps < 8; steps++) player.StepTo({player.At.X - 1, player.At.Y});
        return true;
    }));
    server.Pass(100);
    player.Settle();
    ASSERT_EQ(player.All<SP_BANGPA_RAID_MESSAGE>().Count(), 1);
    const Server::World& world = TheWorld();
    EXPECT_EQ(world.Dungeons.at({6, 1, 2}).Rewards.Count(), 3);
    std::set<int> found;
    for (const SP_Item& news : player.All<SP_Item>()) found.insert(news.item.iIndex);
    for (const Server::Choice& reward : world.Dungeons.at({6, 1, 2}).Rewards)
        EXPECT_TRUE(found.contains(reward.Item)) << reward.Item;
    constexpr int Drawn = 502;
    EXPECT_TRUE(
        std::ranges::any_of(world.Draws.at(Drawn), [&](const auto& outcome) { return found.contains(outcome.Index); }));
    CP_MUNPA_RAID_RANK_INFO ranking;
    ranking._i32RaidIndex = 1;
    player.Send(ranking);
    EXPECT_EQ(player.Await<SP_MUNPA_RAID_RANK_INFO>()->_i32MyRankInfo._i32Point, 240u) << "120 for each difficulty";
    process(RaidProcess_Type::Exit, 0);
    ASSERT_TRUE(player.EnterMap());
    CP_MUNPA_RAID_PROCESS again;
    again._i32Type = static_cast<int>(RaidProcess_Type::Join);
    player.Send(again);
    EXPECT_EQ(player.Await<SP_BANGPA_RAID_PROCESS>()->_i32Result, ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT);

    server.Pass(31 * 60'000);
    process(RaidProcess_Type::Summon, 2);
    CP_MUNPA_RAID_INFO question;
    question._i32RaidIndex = 1;
    question._i32Raiddiff = 2;
    player.Send(question);
    EXPECT_EQ(player.Await<SP_MUNPA_RAID_INFO>()->_i32SummonCnt, 1) << "of three a day";

    process(RaidProcess_Type::Summon, 1);
    const int shown = std::get<1>(process(RaidProcess_Type::Summon_Check, 0));
    CP_MUNPA_RAID_PROCESS ofBoss;
    ofBoss._i32BossIndex = 1;
    ofBoss._i32Type = static_cast<int>(RaidProcess_Type::Summon_Check);
    player.Send(ofBoss);
    EXPECT_EQ(player.Await<SP_BANGPA_RAID_PROCESS>()->_i32Raiddiff, shown) << "the way in leads to the one shown";
}

TEST(GameServer, AllMembersHearOfRaids) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    ASSERT_EQ(member.Join(master.FoundClan()), SUCCESS);
    CP_MUNPA_RAID_PROCESS call;
    call._i32BossIndex = call._i32Raiddiff = 1;
    call._i32Type = static_cast<int>(RaidProcess_Type::Summon);
    master.Send(call);
    ASSERT_EQ(int{master.Await<SP_BANGPA_RAID_PROCESS>()->_i32Result}, SUCCESS);
    const auto news = member.Await<SP_BANGPA_RAID_MESSAGE>();
    ASSERT_TRUE(news);
    EXPECT_EQ(int{news->_i32Type}, 2);
    server.Pass(31 * 60'000);
    for (Wanderer* each : {&master, &member}) {
        each->Settle();
        EXPECT_EQ(int{each->All<SP_BANGPA_RAID_MESSAGE>().Last()._i32Type}, 4) << "nobody came in time";
    }
}

TEST(GameServer, DungeonsOfClansAreForThoseWhoHaveGiven) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    ASSERT_EQ(member.Join(master.FoundClan()), SUCCESS);
    CP_MUNPA_RAID_DUNGEON_START opening;
    opening._i3RaidIndex = 1;
    master.Send(opening);
    ASSERT_EQ(master.Await<SP_MUNPA_RAID_DUNGEON_START>()->_i32Result, SUCCESS);
    CP_MUNPA_RAID_DUNGEON_ENTER entry;
    entry._i3RaidIndex = 1;
    for (Wanderer* player : {&master, &member}) {
        player->Send(entry);
        EXPECT_EQ(player->Await<SP_MUNPA_RAID_DUNGEON_ENTER>()->_i32Result == SUCCESS, player == &master);
    }
}

TEST(GameServer, ClansBeginTheirDayWhereverTheirMembersAre) {
    constexpr int Boars = 5002;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    CP_BANGPA_MISSION_REWARD claim;
    claim._i32RewardIndex = Boars;
    player.Send(claim);
    ASSERT_EQ(player.Await<SP_BANGPA_MISSION_REWARD>()->_i32Result, SUCCESS);
    player.Order(Wanderer::LaterOn, 1);
    player.Settle();
    server.Pass(1100);
    player.Settle();
    const auto told = player.All<SP_MUNPA_MISSION_LIST>();
    ASSERT_EQ(told.Count(), 1) << "once";
    EXPECT_FALSE(told[0]._MunpaMissionList[1]._bReward);
}

TEST(GameServer, TheHighestBidWinsABuffAndOthersGetAPartOfIt) {
    constexpr int Bid = 1, Contested = 1, Free = 3;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("홍길동") && second.Play("임꺽정"));
    ASSERT_TRUE(first.FoundClan("달빛문") != 0 && second.FoundClan("햇빛문") != 0);
    const auto bids = [](Wanderer& player, int buff) {
        CP_BANGPA_BUFF_BID request;
        request._i32Type = Bid;
        request._i32BuffIndex = buff;
        request._ui32Bidbond = 50'000'000;
        player.Send(request);
        return player.Await<SP_BANGPA_BUFF_BID>()->iResult == 1;
    };
    ASSERT_TRUE(bids(first, Contested) && bids(second, Free));
    first.Order(Wanderer::LaterOn, 1);
    server.Pass(1100);
    const auto last = [](Wanderer& player, int buff) {
        player.Settle();
        return player.All<SP_BANGPA_AUCTION_BUFF_APPEAR>().Last()._stLastWeekCoinBangpaList[buff - 1];
    };
    EXPECT_EQ(last(first, Contested)._strBangpaName, "청룡문");
    EXPECT_EQ(last(first, Contested)._i32Rank, 2);
    EXPECT_EQ(last(second, Free)._i32Rank, 1);
    EXPECT_EQ(last(first, Free)._strBangpaName, "햇빛문");
    EXPECT_EQ(last(first, Free)._i32IsActive, 0);
}

TEST(GameServer, StationsPayWhoTheyAreSharedWith) {
    constexpr int AtFirst = 500; // diamonds
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const uint32_t clan = player.FoundClan();
    player.Settle();
    const int64_t before = player.All<SP_Money>().Last().i64Money;
    player.Send(CP_STATION_DISTRIBUTION());
    const auto share = player.Await<SP_STATION_DISTRIBUTION>();
    ASSERT_TRUE(share && share->_i32Diamond > 0);
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, before + share->_i64Yepjeon);
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby, AtFirst + share->_i32Diamond);

    Wanderer next(server, "test2");
    ASSERT_TRUE(next.Play("임꺽정"));
    ASSERT_EQ(next.Join(clan), SUCCESS);
    ASSERT_EQ(player.HandClanTo(next), SUCCESS);
    next.Send(CP_STATION_DISTRIBUTION());
    EXPECT_NE(next.Await<SP_STATION_DISTRIBUTION>()->_i32Result, SUCCESS) << "it was shared out before";
}

TEST(GameServer, StationsTakeGiftsUntilShortlyBeforeTheirSeasonEnds) {
    constexpr int NineHours = 9 * 60 * 60;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    const auto give = [&] {
        CP_STATION_OBLATION gift;
        gift._i32StationIndex = 1;
        gift._i64Cost = 100'000;
        player.Send(gift);
        return int{player.Await<SP_STATION_OBLATION>()->_i32Result};
    };
    const auto end = [&] {
        player.Send(CP_STATION_INFO());
        return uint32_t{player.Await<SP_STATION_INFO>()->dwEndDate};
    };
    const uint32_t first = end();
    EXPECT_EQ(give(), SUCCESS);
    const int minutes = (static_cast<int>(first) - NewWeek - NineHours) / 60;
    player.Order(Wanderer::LaterOn, 0, 0, minutes);
    EXPECT_NE(give(), SUCCESS);
    EXPECT_EQ(end(), first);
    player.Order(Wanderer::LaterOn, 0, 9);
    EXPECT_EQ(give(), SUCCESS) << "for the next season";
    EXPECT_GT(end(), first);
}

TEST(GameServer, AStationGoesToWhoGivesMost) {
    constexpr int Rubies = 1;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    server.Pass(1100);
    const auto give = [&](int station, int amount) {
        CP_STATION_OBLATION gift;
        gift._i32StationIndex = station;
        gift._i32CostType = Rubies;
        gift._i64Cost = amount;
        player.Send(gift);
        return int{player.Await<SP_STATION_OBLATION>()->_i32Result};
    };
    ASSERT_EQ(give(1, 10'000), SUCCESS); // 15,000 points, more than anybody
    ASSERT_EQ(give(2, 1'000), SUCCESS);
    player.Order(Wanderer::LaterOn, 7);
    player.Settle();
    server.Pass(1100);
    player.Settle();
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia / 1'000, 14u) << "the other gift came back";
    player.Send(CP_STATION_LIST());
    const auto stations = player.Await<SP_STATION_LIST>()->_stStationInfoList;
    EXPECT_EQ(stations[0]._wMunpaName.Text(), "달빛문");
    EXPECT_NE(stations[1]._wMunpaName.Text(), "달빛문");
}

TEST(GameServer, MissionsOfAClanPayWhoHasTakenPart) {
    constexpr int Boars = 5002; // done before the member came
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    ASSERT_EQ(member.Join(master.FoundClan()), SUCCESS);
    CP_BANGPA_MISSION_REWARD claim;
    claim._i32RewardIndex = Boars;
    for (Wanderer* player : {&member, &master}) {
        player->Send(claim);
        EXPECT_EQ(player->Await<SP_BANGPA_MISSION_REWARD>()->_i32Result == SUCCESS, player == &master);
    }
}

TEST(GameServer, PaidMissionsOfAClanAreOver) {
    constexpr int Boars = 5002;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    CP_BANGPA_MISSION_REWARD claim;
    claim._i32RewardIndex = Boars;
    player.Send(claim);
    ASSERT_EQ(player.Await<SP_BANGPA_MISSION_REWARD>()->_i32Result, SUCCESS);
    player.Send(CP_BANGPA_MISSION_LIST());
    const auto list = player.Await<SP_MUNPA_MISSION_LIST>();
    ASSERT_TRUE(list);
    const MunpaMissionInfo& paid = list->_MunpaMissionList[1];
    EXPECT_EQ(paid._i32Index, Boars);
    EXPECT_TRUE(paid._bReward && !paid._bAccept);
    EXPECT_EQ(list->_i32ClearCount, 2) << "it was one of today's three";

    player.Send(CP_MUNPA_QUEST_RESET());
    ASSERT_EQ(player.Await<SP_MUNPA_QUEST_RESET>()->_i32Result, SUCCESS);
    const auto renewed = player.Await<SP_MUNPA_MISSION_LIST>();
    ASSERT_TRUE(renewed);
    EXPECT_EQ(renewed->_i32ClearCount, 2) << "others don't make it more";
    std::set<int> others;
    for (const MunpaMissionInfo& mission : renewed->_MunpaMissionList)
        if (mission._i32Index != 0 && !mission._bClear) others.insert(mission._i32Index);
    EXPECT_EQ(others, (std::set{5004, 5005, 5006})) << "not the same again, nor done already";
}

TEST(GameServer, ClansCallBossesAnewEachDay) {
    Server::Clan clan;
    const uint32_t midnight = Server::Days::StartForClans(5);
    clan.Raids.Called = {{{1, 1}, midnight - 60}, {{1, 2}, midnight + 60}};
    clan.ForgetYesterday(5);
    EXPECT_EQ(clan.Raids.Called.size(), 1u);
    EXPECT_TRUE(clan.Raids.Called.contains({1, 2}));
}

TEST(GameServer, RaisesArmoriesOfClans) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    constexpr int Sword = 1013;
    for (const auto& [type, index] : {std::pair{Wanderer::Money, 200'000},
                                      {Wanderer::Level, CP_Munpa_Make::LeastLevel},
                                      {Wanderer::Item, Sword},
                                      {Wanderer::Item, Sword}}) {
        player.Order(type, index);
        ASSERT_EQ(player.Await<SP_GM_Msg>()->iFailType, 0);
    }
    server.MakeClansRich();
    CP_Munpa_Make clan;
    clan.strName = "달빛문";
    player.Send(clan);
    ASSERT_EQ(player.Await<SP_Munpa_Make>()->iResult, 0);

    const auto open = [&](uint32_t armory) {
        CP_GUILD_ARMORY request;
        request._ui32Type = 1;
        request._ui32ArmoryIndex = armory;
        player.Send(request);
        return uint32_t{player.Await<SP_GUILD_ARMORY>()->_ui32Result};
    };
    EXPECT_NE(open(1), 0u); // the first one comes first
    EXPECT_NE(open(77), 0u);
    EXPECT_EQ(open(0), 0u);
    EXPECT_NE(open(0), 0u);

    player.Settle();
    std::vector<uint64_t> swords;
    for (const SP_Item& news : player.All<SP_Item>())
        if (news.item.iIndex == Sword) swords.push_back(news.item.i64unique);
    ASSERT_EQ(swords.size(), 2u);
    const auto give = [&](std::initializer_list<uint64_t> gifts) {
        CP_GUILD_ARMORY_REGIST request;
        std::ranges::copy(gifts, request._ui64RegistList.begin());
        player.Send(request);
        return uint32_t{player.Await<SP_GUILD_ARMORY_REGIST>()->_ui32AddPoint};
    };
    EXPECT_EQ(give({swords[0], swords[0]}), 0u); // one thing can't be given twice
    EXPECT_EQ(give({swords[0], swords[1]}), 90u);
    EXPECT_EQ(give({swords[0]}), 0u);
    player.Send(CP_GUILD_ARMORY());
    const stGuildArmory armory = player.Await<SP_GUILD_ARMORY>()->_stAmoryList[0];
    EXPECT_EQ(armory._i32Level, 2);
    EXPECT_EQ(armory._ui32Point, 90u);
}
