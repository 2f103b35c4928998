// News of the own clan: who belongs to it, what it gives, its friends and foes.
#include "ui/ScreenTest.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "game/player/PlayData.h"
#include "game/records/ClanBuffs.h"
#include "game/records/Clans.h"
#include "game/records/Social.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "tables/clans/TextData_MunpaMission.h"

namespace {
// The clan's window isn't open: what the server tells must reach the game all the same.
class ClansTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Game().realTimeSinceGameStart = 1'000'000;
        Game()._PlayData = std::make_shared<PlayData>();
        Game()._PlayData->CharUnique = 7;
        Game().bsystemmsg = true;
        me->Text_Name = SceneObject::Create("Name")->AddComponent<Text>();
        me->MunpaAllinace = me->MunpaParent = SceneObject::Create("Mark")->AddComponent<Image>();
        process = Game().networkProcess.get();
    }
    static uint32_t Now() { return Game().GetTImestampNowRealTime(); }
    SP_Munpa Answer(int type, int result = 0) {
        SP_Munpa packet;
        packet.iType = type;
        packet.iResult = result;
        packet._Munpa_Info.munpaUnique = 30;
        packet._Munpa_Info.munpaName = "청룡";
        packet._Munpa_Info.iclass = ToInt(MunpaMemberClass::Elder);
        return packet;
    }

    NetworkProcess* process = nullptr;
};
} // namespace

TEST_F(ClansTest, MembershipFollowsTheServer) {
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    ASSERT_TRUE(me->munpaInfo);
    EXPECT_EQ(me->munpaInfo->MunpaUnique, 30U);
    EXPECT_EQ(me->munpaInfo->iClass, ToInt(MunpaMemberClass::Member)) << "whoever joins is a plain one";
    EXPECT_EQ(Sent().Count(), 2) << "it asks for what the tracker shows, and which armories are open";
    process->ReceiveMunpa(Answer(ClanAction::Expel));
    EXPECT_EQ(me->munpaInfo->MunpaUnique, 0U) << "expelled while the clan's window is closed";
    EXPECT_EQ(me->munpaInfo->MunpaName, "");

    SP_Munpa_Make founded;
    founded._Munpa_Info = Answer(0)._Munpa_Info;
    founded._Munpa_Info.iclass = ToInt(MunpaMemberClass::Master);
    me->partisan_2914K = PCPartisan_2914K::Sapa;
    process->ReceiveMunpaMake(founded);
    EXPECT_EQ(me->partisan_2914K, PCPartisan_2914K::Sapa);
    EXPECT_EQ(me->munpaInfo->iClass, ToInt(MunpaMemberClass::Master));
    constexpr int TooYoung = 12;
    process->ReceiveMunpa(Answer(ClanAction::Dissolve, TooYoung));
    EXPECT_TRUE(IsTold("24시간"));
}

TEST_F(ClansTest, WhoIsInNoClanAfterAllHearsSo) {
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    SP_Munpa_Info info;
    info.iResult = ClanRefusal::NoClan;
    process->ReceiveMunpaInfo(info);
    EXPECT_EQ(me->munpaInfo->MunpaUnique, 0U);
    info.iResult = 0;
    info.uMunpaInfo2 = SP_Munpa_Info::OwnRank.Of(ToInt(MunpaMemberClass::Elder));
    info.uMunpaCoin = 5'000'000'000;
    process->ReceiveMunpaInfo(info);
    EXPECT_EQ(Game().munpa_Level, 1);
    EXPECT_EQ(Game().munpa_Class, ToInt(MunpaMemberClass::Elder));
    EXPECT_EQ(Game().munpa_Coin, 5'000'000'000);
}

TEST_F(ClansTest, MembersAreListedOnceUntilTheEndOfTheMembership) {
    using Member = MunpaMemberList;
    constexpr int Body = 200;
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    SP_Munpa_Member_List list;
    for (const auto& [place, who] : {std::pair(0, 7U), {2, 8U}, {3, 8U}}) {
        list.MunpaMemberList[place].uCUnique = who;
        list.MunpaMemberList[place].name = std::to_string(place);
        list.MunpaMemberList[place].uMemberInfo = Member::Rank.Of(ToInt(MunpaMemberClass::ViceMaster)) |
                                                  Member::Job.Of(ToInt(PCJob::Doctor)) |
                                                  Member::Gender.Of(ToInt(PCSex::Woman)) | Member::Body.Of(Body);
    }
    process->ReceiveMunpaMemberList(list);
    ASSERT_EQ(Game().dicMunpaMemberData.Keys(), (List<uint32_t>{7, 8}));
    const MunpaMemberData& mine = *Game().dicMunpaMemberData[7];
    EXPECT_EQ(std::tuple(mine.mClass, mine.mJob, mine.bAccess, mine.mSex, mine.iPcindex),
              std::tuple(ToInt(MunpaMemberClass::ViceMaster), ToInt(PCJob::Doctor), false, ToInt(PCSex::Woman), Body));
    EXPECT_EQ(Game().dicMunpaMemberData[8]->name, "2") << "the first one counts";
    process->ReceiveMunpa(Answer(ClanAction::Attend));
    EXPECT_TRUE(mine.bAccess);
    process->ReceiveMunpa(Answer(ClanAction::Leave));
    EXPECT_TRUE(Game().dicMunpaMemberData.Empty());
}

TEST_F(ClansTest, WhatTheClanGaveEndsWithTheMembership) {
    GameMain& game = Game();
    const auto& missions = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData;
    for (int end : {ClanAction::Expel, ClanAction::Leave}) {
        process->ReceiveMunpa(Answer(ClanAction::Joined));
        auto buffs = std::make_unique<SP_Munpa_Buff_Appear>();
        buffs->BangPaBuffInfo[0] = {5, 2, 1, Now() + 90};
        process->ReceiveMunpaBuffAppear(*buffs);
        process->ReceiveGuildArmory(SP_GUILD_ARMORY());
        process->MunpaAllianceResult(0, AllianceNews::Hostile, 40, "백호", "두목", {}, 0);
        SP_MUNPA_MISSION_LIST list;
        list._MunpaMissionList[0]._i32Index = 1003;
        list._MunpaMissionList[0]._bAccept = true;
        process->ReceiveMunpaMissionList(list);
        ASSERT_FALSE(game.dicMunpaBuff.Empty() || game.dicEnemyMunpaData.Empty() || missions.Empty());
        ASSERT_TRUE(Game()._GuildArmoryList);

        process->ReceiveMunpa(Answer(end));
        EXPECT_TRUE(game.dicMunpaBuff.Empty() && game.dic_bangpaBuff.Empty() && game._Dic_MunpaBuffActive.Empty());
        EXPECT_FALSE(Game()._GuildArmoryList);
        EXPECT_TRUE(game.dicEnemyMunpaData.Empty());
        EXPECT_TRUE(missions.Empty() && game.dicQuest_Munpa_New.Empty());
    }
}

TEST_F(ClansTest, RelationsAreToldOnce) {
    GameMain& game = Game();
    enum Audience { ToUs, ToAll };
    const auto happens = [&](int type, int audience = ToUs) {
        process->MunpaAllianceResult(0, type, 40, "백<b>호", "두목", {}, audience);
    };
    happens(AllianceNews::HasAsked);
    EXPECT_TRUE(game.dicRequestMunpaData.Contains(40));
    EXPECT_TRUE(IsTold("호 문파에 동맹을 요청했습니다."));
    happens(AllianceNews::Allied);
    EXPECT_TRUE(game.dicAllianceMunpaData.Contains(40));
    EXPECT_TRUE(game.dicRequestMunpaData.Empty()) << "it has been answered";
    happens(AllianceNews::AllianceEnded, ToAll);
    EXPECT_TRUE(game.dicAllianceMunpaData.Empty());
    EXPECT_FALSE(IsTold("끝났습니다")) << "others are told by the server";
    happens(AllianceNews::WasAsked);
    EXPECT_EQ(game.dicRequestMunpaData[40]->iType, 1);
    happens(AllianceNews::TurnedDown);
    happens(AllianceNews::Hostile);
    EXPECT_EQ(game.dicEnemyMunpaData[40]->masterName, "두목");
    happens(AllianceNews::PeaceMade);
    EXPECT_TRUE(game.dicEnemyMunpaData.Empty());

    auto all = std::make_unique<SP_Munpa_AllianceInfo>();
    all->MunpaList_Enemy[1].uMUnique = all->MunpaList_Enemy[2].uMUnique = 41;
    all->MunpaList_Enemy[1].name = "가";
    process->ReceiveMunpaAllianceInfo(*all);
    ASSERT_EQ(game.dicEnemyMunpaData.Count(), 1);
    EXPECT_EQ(game.dicEnemyMunpaData[41]->name, "가");
}

TEST_F(ClansTest, BuffsCountFromTheServersTime) {
    GameMain& game = Game();
    auto packet = std::make_unique<SP_Munpa_Buff_Appear>();
    packet->BangPaBuffInfo[0] = {5, 2, 1, Now() + 90};
    packet->BangPaBuffInfo[2] = {6, 1, 1, Now() - 90}; // has run out
    packet->iBuffActive[2] = 1;
    process->ReceiveMunpaBuffAppear(*packet);
    EXPECT_EQ(game.dicMunpaBuff.Keys(), (List<int>{5, 6}));
    EXPECT_EQ(game.dic_bangpaBuff[5]->ui32_BuffTime, 90U);
    EXPECT_EQ(game.dic_bangpaBuff[6]->ui32_BuffTime, 0U);
    EXPECT_EQ(game._Dic_MunpaBuffActive[6], 1);

    _TextData_MunpaSpecialBuffInfo first;
    first.iMunpaBuff_Index = 9;
    first.iTab = 2;
    TextDataHolder::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo.Add(9, {{1, &first}});
    SP_MUNPA_BUFF_UPGRADE upgrade;
    for (int buff : {5, 9, 10}) { // a known one, a new one, and one that doesn't exist
        upgrade._i32BuffIndex = buff;
        upgrade._i32BuffLevel = 3;
        process->ReceiveMunpaBuff(upgrade);
    }
    EXPECT_EQ(game.dicMunpaBuff.Keys(), (List<int>{5, 6, 9}));
    EXPECT_EQ(game.dicMunpaBuff[5]->i32BuffLevel, 3);
    EXPECT_EQ(game.dicMunpaBuff[9]->i32BuffLevel, 3);
    EXPECT_EQ(game.dicMunpaBuff[9]->i32BuffType, 2);

    SP_BANGPA_AUCTION_BUFF_APPEAR won;
    won._stWeekCoinBuffList[0]._i32BuffIndex = won._stLastWeekCoinBangpaList[4]._i32BuffIndex = 3;
    won._stLastWeekCoinBangpaList[4]._i32Rank = 2;
    process->ReceiveMunpaAuctionBuffAppear(won);
    EXPECT_EQ(game.dic_bangpaBuff_Coin[3]->iRank, 2);
}

TEST_F(ClansTest, ARaidFromTheWayInToTheWayOut) {
    GameMain& game = Game();
    _TextData_BangpaRaid raid;
    raid.ui32ExitTime = 30;
    TextDataHolder::GetTextData_BangpaRaid().dic_BangpaRaidInfo.Add(4, &raid);
    SP_BANGPA_RAID_PROCESS step;
    step._i32BossIndex = 4;
    step._i32Raiddiff = 2;
    step._i32Type = ToInt(RaidProcess_Type::Join);
    step._ui32RemainTime = 600;
    process->ReceiveBangpaRaidProcess(step);
    EXPECT_EQ(std::tuple(game.dungeonCurID, game.dungeonCurLv, game.bangpaRaidEndTimeStamp),
              std::tuple(4, 2, Now() + 600));
    SP_BANGPA_RAID_MESSAGE down;
    down._i32Type = down.BossIsDown;
    process->ReceiveBangpaRaidMessage(down);
    EXPECT_EQ(game.bangpaBossValue, 1);
    EXPECT_EQ(game.bangpaRaidEndTimeStamp, Now() + 30);
    step._i32Type = ToInt(RaidProcess_Type::Exit); // 0 is no success here
    process->ReceiveBangpaRaidProcess(step);
    EXPECT_EQ(game.dungeonCurID, 4);
    step._i32Result = 1;
    process->ReceiveBangpaRaidProcess(step);
    EXPECT_EQ(game.dungeonCurID, 0);
    EXPECT_EQ(game.bangpaRaidEndTimeStamp, 0U);

    Sent().Clear();
    step._i32Type = ToInt(RaidProcess_Type::Summon); // it couldn't be done: how does it stand?
    process->ReceiveBangpaRaidProcess(step);
    EXPECT_EQ(Sent<CP_MUNPA_RAID_INFO>()._i32RaidIndex, 4);
}
