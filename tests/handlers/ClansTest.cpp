// News of the own clan: who belongs to it, its friends and its foes.
#include "handlers/ClansTest.h"

#include "game/records/ClanBuffs.h"
#include "game/records/SocialRecords.h"
#include "game/state/OwnClanData.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "world/field/FieldObjectManage.h"

// Hands clan packets straight to the handlers and reads what they leave in the own character's
// clan record, in the game's state and in the mission table. The membership tests begin with the
// Joined answer, because what they check next needs a clan to change, fill or lose. That answer
// names clan 30 and the rank of an elder, but who joins becomes a plain member all the same.
// ClanRelationsTest sends its single events through Happens, which tells of clan 40, and then
// looks into the dictionaries of requests, allies and foes.
TEST_F(ClansTest, WhoJoinsIsAPlainMember) {
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    ASSERT_TRUE(me->munpaInfo);
    EXPECT_EQ(me->munpaInfo->MunpaUnique, OwnClan);
    EXPECT_EQ(me->munpaInfo->iClass, ToInt(MunpaMemberClass::Member));
    EXPECT_EQ(Sent().Count(), 2) << "it asks for what the tracker shows, and which armories are open";
}

TEST_F(ClansTest, ANewRankHoldsInTheWindowsToo) {
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    me->unique = 5;
    // The packet below carries number 5 as its uUnique. The own character is entered in the field
    // under the same number, so that both mean the same one.
    Game()._FieldObjectManage->liveFieldDic.Set(me->unique, me);
    SP_Munpa_Appear promoted;
    promoted.uUnique = me->unique;
    promoted._Munpa_Info = Answer(0)._Munpa_Info; // an elder
    // Joining has left the rank at Member. The news concerns a character in the field, yet it has
    // to reach munpa_Class() as well, which is kept apart from me->munpaInfo.
    process->ReceiveMunpaAppear(promoted);
    EXPECT_EQ(Game().munpa_Class(), ToInt(MunpaMemberClass::Elder));
}

TEST_F(ClansTest, WhoIsExpelledHasNone) {
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    // This packet still carries clan 30 and its name, so the handler must go by the action. The
    // record itself stays and can be read: belonging to no clan is number 0 with an empty name.
    process->ReceiveMunpa(Answer(ClanAction::Expel));
    EXPECT_EQ(me->munpaInfo->MunpaUnique, 0U);
    EXPECT_EQ(me->munpaInfo->MunpaName, "");
}

TEST_F(ClansTest, WhoFoundsOneLeadsIt) {
    SP_Munpa_Make founded;
    founded._Munpa_Info = Answer(0)._Munpa_Info;
    founded._Munpa_Info.iclass = ToInt(MunpaMemberClass::Master);
    // Set before the packet arrives, to show that founding a clan leaves this value as it was.
    me->partisan_2914K = PCPartisan_2914K::Sapa;
    process->ReceiveMunpaMake(founded);
    EXPECT_EQ(me->munpaInfo->iClass, ToInt(MunpaMemberClass::Master));
    EXPECT_EQ(me->partisan_2914K, PCPartisan_2914K::Sapa);
    // The second argument turns the answer into a refusal with its reason. The player must be told
    // of the 24 hours in the message.
    process->ReceiveMunpa(Answer(ClanAction::Dissolve, ClanRefusal::TooYoungToDissolve));
    EXPECT_TRUE(IsTold("24시간"));
}

TEST_F(ClansTest, WhoIsInNoneAfterAllHearsSo) {
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    SP_Munpa_Info info;
    info.strName = "청룡";
    info.uMunpaInfo2 = info.OwnRank.Of(ToInt(MunpaMemberClass::Master));
    process->ReceiveMunpaInfo(info);
    EXPECT_EQ(MyMunpaData().name, "청룡");
    // Only the result changes. The packet still holds the name and the rank of a master, so the
    // handler has to clear both because of the result and must not take them over again.
    info.iResult = ClanRefusal::NoClan;
    process->ReceiveMunpaInfo(info);
    EXPECT_EQ(me->munpaInfo->MunpaUnique, 0U);
    EXPECT_EQ(MyMunpaData().name, "");
    EXPECT_EQ(Game().munpa_Class(), ToInt(MunpaMemberClass::Member));
}

TEST_F(ClansTest, TheOwnRankAndItsMoneyAreTold) {
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    // More than 32 bits can hold (4,294,967,295), so the money would come out wrong if it were
    // narrowed on its way.
    constexpr int64_t Coins = 5'000'000'000;
    SP_Munpa_Info info;
    info.uMunpaInfo2 = SP_Munpa_Info::OwnRank.Of(ToInt(MunpaMemberClass::Elder));
    info.uMunpaCoin = Coins;
    process->ReceiveMunpaInfo(info);
    EXPECT_EQ(Game().munpa_Level, 1);
    EXPECT_EQ(Game().munpa_Class(), ToInt(MunpaMemberClass::Elder));
    EXPECT_EQ(Game().munpa_Coin, Coins);
}

TEST_F(ClansTest, MembersAreListedOnceUntilTheEndOfTheMembership) {
    using Member = MunpaMemberList;
    constexpr int Body = 200;
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    SP_Munpa_Member_List list;
    // Place 1 stays empty between filled ones, and the second player stands in places 2 and 3. Two
    // records must come of the three entries.
    for (const auto& [place, who] : {std::pair(0, Own), {2, Other}, {3, Other}}) {
        list.MunpaMemberList[place].uCUnique = who;
        // The name is the number of the place, which shows later which of the two entries was
        // kept.
        list.MunpaMemberList[place].name = std::to_string(place);
        // Four values share one number. Each Of puts its value into its own bits, and the handler
        // has to take them apart again.
        list.MunpaMemberList[place].uMemberInfo = Member::Rank.Of(ToInt(MunpaMemberClass::ViceMaster)) |
                                                  Member::Job.Of(ToInt(PCJob::Doctor)) |
                                                  Member::Gender.Of(ToInt(PCSex::Woman)) | Member::Body.Of(Body);
    }
    process->ReceiveMunpaMemberList(list);
    ASSERT_EQ(Game().dicMunpaMemberData.Keys(), (List<uint32_t>{Own, Other}));
    const MunpaMemberData& mine = *Game().dicMunpaMemberData[Own];
    EXPECT_EQ(mine.mClass, ToInt(MunpaMemberClass::ViceMaster));
    EXPECT_EQ(mine.mJob, ToInt(PCJob::Doctor));
    EXPECT_EQ(mine.mSex, ToInt(PCSex::Woman));
    EXPECT_EQ(mine.iPcindex, Body);
    EXPECT_FALSE(mine.bAccess);
    EXPECT_EQ(Game().dicMunpaMemberData[Other]->name, "2") << "the first one counts";
    // The answer names no player, so it is about the own one. The reference taken above sees the
    // change, as the record is updated and not replaced.
    process->ReceiveMunpa(Answer(ClanAction::Attend));
    EXPECT_TRUE(mine.bAccess);
    // This empties the dictionary, so the reference to the own record must not be read from here
    // on.
    process->ReceiveMunpa(Answer(ClanAction::Leave));
    EXPECT_TRUE(Game().dicMunpaMemberData.Empty());
}

TEST_F(ClansTest, WhatAMemberHasGivenIsKnownBeforeTheWindowOpens) {
    process->ReceiveMunpa(Answer(ClanAction::Joined));
    SP_Munpa_Member_List list;
    list.MunpaMemberList[0].uCUnique = Other;
    // The list comes first, as the gifts below are noted in the record it makes for this player.
    process->ReceiveMunpaMemberList(list);
    SP_MUNPACONTRIBUTE given;
    given._ui64CharUnique = Other;
    given._ui64CharContribute = 70;
    given._ui64CharWeekContribute = 20;
    process->ReceiveMunpaContribute(given);
    const MunpaMemberData& member = *Game().dicMunpaMemberData[Other];
    EXPECT_EQ(std::pair(member.contribution, member.WeeklyContribution), std::pair(70, 20));
}

TEST_F(ClansTest, WhatTheClanGaveEndsWithTheMembership) {
    GameMain& game = Game();
    // A reference to the dictionary of the table itself, so it shows what each packet below
    // changes there.
    const auto& missions = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData;
    // Both ways out must clear the same things. The second round also shows that everything can be
    // filled again after the first.
    for (int end : {ClanAction::Expel, ClanAction::Leave}) {
        process->ReceiveMunpa(Answer(ClanAction::Joined));
        auto buffs = std::make_unique<SP_Munpa_Buff_Appear>();
        // The buff has 90 seconds left, so it is the end of the membership that removes it and not
        // the clock.
        buffs->BangPaBuffInfo[0] = {.iIndex = 5, .i32BuffLevel = 1, .ui32_BuffTime = Now() + 90};
        process->ReceiveMunpaBuffAppear(*buffs);
        SP_BANGPA_AUCTION_BUFF_APPEAR won;
        won._stLastWeekCoinBangpaList[0]._i32BuffIndex = 1;
        process->ReceiveMunpaAuctionBuffAppear(won);
        process->ReceiveGuildArmory(SP_GUILD_ARMORY());
        SP_Munpa_Alliance enemy;
        enemy.iType = AllianceNews::Hostile;
        enemy.uTargetUnique = OtherClan;
        process->ReceiveMunpaAlliance(enemy);
        SP_MUNPA_MISSION_LIST list;
        list._MunpaMissionList[0]._i32Index = 1003;
        list._MunpaMissionList[0]._bAccept = true;
        process->ReceiveMunpaMissionList(list);
        // Without this the checks after the end would prove nothing, as they would hold for
        // dictionaries that were never filled.
        ASSERT_FALSE(game.dicMunpaBuff.Empty() || game.dic_bangpaBuff_Coin.Empty() || game.dicEnemyMunpaData.Empty() ||
                     missions.Empty());
        ASSERT_TRUE(Game()._GuildArmoryList);

        process->ReceiveMunpa(Answer(end));
        EXPECT_TRUE(game.dicMunpaBuff.Empty() && game._Dic_MunpaBuffActive.Empty());
        EXPECT_TRUE(game.dic_bangpaBuff_Coin.Empty());
        EXPECT_FALSE(Game()._GuildArmoryList);
        EXPECT_TRUE(game.dicEnemyMunpaData.Empty());
        EXPECT_TRUE(missions.Empty() && game.dicQuest_Munpa_New.Empty());
    }
}

// The server's news of alliances and feuds with another clan.
class ClanRelationsTest : public ClansTest {
protected:
    enum Audience { ToUs, ToAll };
    void Happens(int news, Audience audience = ToUs) {
        SP_Munpa_Alliance packet;
        packet.iType = news;
        packet.uTargetUnique = OtherClan;
        packet.name = "백<b>호"; // the name must not be read as a tag
        packet.masterName = "두목";
        packet.broadcast = audience;
        process->ReceiveMunpaAlliance(packet);
    }
};

TEST_F(ClanRelationsTest, AnAllianceFromTheRequestToItsEnd) {
    const GameMain& game = Game();
    Happens(AllianceNews::HasAsked);
    EXPECT_TRUE(game.dicRequestMunpaData.Contains(OtherClan));
    // A zero-width space (U+200B) follows the opening bracket. It can't be seen, but it keeps the
    // name from being read as a tag.
    EXPECT_TRUE(IsTold("백<\u200Bb>호에 동맹을 요청했습니다."));
    Happens(AllianceNews::Allied);
    EXPECT_TRUE(game.dicAllianceMunpaData.Contains(OtherClan));
    EXPECT_TRUE(game.dicRequestMunpaData.Empty()) << "it has been answered";
    Happens(AllianceNews::AllianceEnded, ToAll);
    EXPECT_TRUE(game.dicAllianceMunpaData.Empty());
    EXPECT_FALSE(IsTold("끝났습니다")) << "others are told by the server";
}

TEST_F(ClanRelationsTest, RequestsOfOthersWaitForAnAnswer) {
    Happens(AllianceNews::WasAsked);
    // Requests in both directions share one dictionary. IsReceived tells those of other clans from
    // the own ones.
    EXPECT_TRUE(Game().dicRequestMunpaData[OtherClan]->IsReceived());
    Happens(AllianceNews::TurnedDown);
    EXPECT_TRUE(Game().dicRequestMunpaData.Empty());
}

TEST_F(ClanRelationsTest, FoesMakePeace) {
    Happens(AllianceNews::Hostile);
    EXPECT_EQ(Game().dicEnemyMunpaData[OtherClan]->masterName, "두목");
    Happens(AllianceNews::PeaceMade);
    EXPECT_TRUE(Game().dicEnemyMunpaData.Empty());
}

TEST_F(ClanRelationsTest, AClanIsListedOnce) {
    auto all = std::make_unique<SP_Munpa_AllianceInfo>();
    // Place 0 stays empty and the same clan stands in places 1 and 2, but only place 1 gets a
    // name. The name that is found shows which one was kept.
    all->MunpaList_Enemy[1].uMUnique = all->MunpaList_Enemy[2].uMUnique = OtherClan;
    all->MunpaList_Enemy[1].name = "가";
    process->ReceiveMunpaAllianceInfo(*all);
    ASSERT_EQ(Game().dicEnemyMunpaData.Count(), 1);
    EXPECT_EQ(Game().dicEnemyMunpaData[OtherClan]->name, "가");
}
