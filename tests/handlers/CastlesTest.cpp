// News of battles for castles.
#include "handlers/CastlesTest.h"

#include "game/rules/SiegeRules.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Castles.h"
#include "tables/castles/CastleTables.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"
#include "world/auto/AutoPlay.h"

// Feeds news of castle battles to the handlers of the network process and checks what they leave
// in the game's state, on the main screen, in toasts and in dialogs. The phases of the home castle
// and of the castle of servers come in different packets, so this fixture sends both through one
// function, while a later fixture plays the tower of the player's own server. State lasts from one
// piece of news to the next within a test, and many expectations rest on that, so the order of the
// calls matters.
class CastlePhasesTest : public CastlesTest {
protected:
    static constexpr int Tax = 7;

    // The server tells which phase a castle is in, and whether the player may join the battle that is near.
    void Tell(int castle, int phase, bool mayJoin = true) {
        // The two packets are of different types but name these fields alike, so one generic
        // lambda fills either. It takes the handler as a pointer to a member function, because
        // each castle has its own.
        const auto tell = [&](auto packet, auto receive) {
            packet.stSaveData._i32CastleIndex = castle;
            packet.stSaveData._eState = phase;
            packet.i32CastleBattleType = mayJoin ? BattleJoining::CanJoin : BattleJoining::TooLate;
            packet.i32CastleDiaTariff = Tax;
            (process->*receive)(packet);
        };
        if (castle == CastleOfServers)
            tell(SP_WORLD_TAVRIN_CASTLE_INFO(), &NetworkProcess::ReceiveWorldCastleInfo);
        else
            tell(SP_TAVRIN_CASTLE_INFO(), &NetworkProcess::ReceiveTavrinCastleInfo);
    }
};

// Until a battle is near, everybody is offered the way to it; then only who may join.
TEST_F(CastlePhasesTest, BothCastlesOfferTheirWayInTime) {
    constexpr int NoCastle = 0;
    constexpr bool CanJoin = true, CantJoin = false, Offered = true, Closed = false;
    struct Case {
        int Castle, Phase;
        bool MayJoin;
        int Counted;    // the castle whose times the main screen counts down
        bool IsOffered; // whether the main screen offers the way to Castle
    };
    using enum CASTLE_TIME_STATE;
    using enum WORLD_CASTLE_TIME_STATE;
    // The cases build on each other and can't be reordered. In the sixth, the castle of servers
    // has no phase, but the home castle was left at the end of its battle and is still counted. In
    // the last one the roles are swapped. Being too late to join closes the way only in the ten
    // minutes before a battle: in the earlier phases the way is offered all the same.
    const Case cases[]{
        {HomeCastle, ToInt(CTS_NONE), CanJoin, NoCastle, Closed},
        {HomeCastle, ToInt(CTS_DECLARE_START), CantJoin, HomeCastle, Offered},
        {HomeCastle, ToInt(CTS_READY_TEN_MIN), CantJoin, HomeCastle, Closed},
        {HomeCastle, ToInt(CTS_BATTLE), CanJoin, HomeCastle, Offered},
        {HomeCastle, ToInt(CTS_BATTLE_END), CanJoin, HomeCastle, Closed},
        {CastleOfServers, ToInt(WORLD_CTS_NONE), CanJoin, HomeCastle, Closed}, // the other castle is still in a phase
        {CastleOfServers, ToInt(WORLD_CTS_ARMY_JOIN_END), CantJoin, CastleOfServers, Offered},
        {CastleOfServers, ToInt(WORLD_CTS_READY_TEN_MIN), CantJoin, CastleOfServers, Closed},
        {CastleOfServers, ToInt(WORLD_BATTLE_START), CanJoin, CastleOfServers, Offered},
        {CastleOfServers, ToInt(WORLD_BATTLE_END), CanJoin, CastleOfServers, Closed},
        {HomeCastle, ToInt(CTS_NONE), CanJoin, CastleOfServers, Closed},
    };
    for (const auto& [castle, phase, mayJoin, counted, isOffered] : cases) {
        SCOPED_TRACE(fmt::format("castle {} in phase {}", castle, phase));
        Tell(castle, phase, mayJoin);
        EXPECT_EQ(Game()._iCastleTimeIndex, counted);
        EXPECT_EQ(screen->_Dic_CastleWarp.Get(castle), isOffered);
    }
    EXPECT_EQ(Game()._CastleInfoData->i32TempCastleDiaTariff, Tax) << "without news of the next tax it stays";
}

TEST_F(CastlePhasesTest, EachPhaseIsAnnouncedOnceUntilTheBattleIsOver) {
    const std::pair<int, int> home{HomeCastle, ToInt(CASTLE_TIME_STATE::CTS_BATTLE)},
        ofServers{CastleOfServers, ToInt(WORLD_CASTLE_TIME_STATE::WORLD_BATTLE_START)};
    // Both phases are told twice in turn, so the second round must find the first entries although
    // another castle was announced in between.
    for (const auto& [castle, phase] : {home, ofServers, home, ofServers}) Tell(castle, phase);
    // This is a reference, so the last check sees what the end of the battle has removed.
    const auto& announced = Game()._List_StateAlarm;
    EXPECT_EQ(announced, (List<std::pair<int, int>>{home, ofServers}));
    // The end of the battle of servers drops only the entry of that castle. The home castle stays
    // announced and would not be announced again.
    process->ReceiveWorldCastleBattleEnd({});
    EXPECT_EQ(announced, (List<std::pair<int, int>>{home}));
}

TEST_F(CastlesTest, TheWayBetweenTowersCoolsDown) {
    SP_TAVRIN_CASTLE_BATTLEMAP map;
    map.i32CastleIndex = HomeCastle;
    // Milliseconds are cut down to whole seconds, so 1500 gives 1 and 2999 gives 2. Anything above
    // 0 lasts at least one second, which is why 500 gives 1 and not 0. Only 0 means no wait.
    for (const auto& [milliseconds, seconds] : {std::pair{500, 1U}, {1500, 1U}, {2999, 2U}, {0, 0U}}) {
        map.i32CastWarpCoolTime = milliseconds;
        process->ReceiveTavrinCastleBattleMap(map);
        EXPECT_EQ(Game()._uOriginCastleWarpDelayTime, seconds);
        EXPECT_EQ(Game()._uCastleWarpDelayTime, Now() + seconds);
    }
    EXPECT_EQ(Game().iNowCastleIndex, HomeCastle);
    map.i32Type = BattleMove::Leave;
    map.i32CastleIndex = CastleOfServers;
    // Leaving after the own team has lost must be remembered as having been led out by the defeat.
    // The current castle becomes 0, whichever castle the packet names.
    Game()._bLoseTeam = true;
    process->ReceiveTavrinCastleBattleMap(map);
    EXPECT_EQ(Game().iNowCastleIndex, 0);
    EXPECT_TRUE(Game()._bLoseOut);
}

TEST_F(CastlesTest, TheNextBattleKnowsNothingOfATowerThatFellInTheLastOne) {
    Game()._bLoseTeam = true; // the time was over before the player could be led out
    SP_TAVRIN_CASTLE_BATTLEMAP map;
    map.i32CastleIndex = CastleOfServers;
    // Entering has to clear the defeat left over from the last battle. If it didn't, the leaving
    // that follows would count as being led out, as in the test before.
    for (const int move : {BattleMove::Enter, BattleMove::Leave}) {
        map.i32Type = move;
        process->ReceiveTavrinCastleBattleMap(map);
    }
    EXPECT_FALSE(Game()._bLoseOut);
}

TEST_F(CastlesTest, WhoHuntsAutomaticallyIsToldWhyHeCantMoveInTheSiege) {
    // The game needs an automatic player that is switched on, since the refusal must reach the
    // player in just that state.
    Game().autoPlay = SceneObject::Create("AutoPlay")->AddComponent<AutoPlay>();
    Game().autoPlay->autoPlaytoggle = true;
    SP_CastleProcess refused;
    refused._i32Type = CastleAction::Move;
    refused._i32Result = ToInt(WayRefusal::IsThereAlready);
    process->ReceiveCastleProcess(refused);
    EXPECT_TRUE(Toasts().Contains(GameMain::GetTranslationFile("UI.SIEGE.ERROR.MSG.17")));
}

// From his side follows where a fallen player comes back: attackers choose a camp.
TEST_F(CastlesTest, WhoGoesToABattleHasASideAtOnce) {
    constexpr int StrongPoint = 2;
    // The side stays between the rows, so their order is part of the test. The strong point is
    // first defended and then attacked, which must replace the side. The castle of servers comes
    // right after an attack, so its missing side shows that the old one is taken away and not
    // merely left unset.
    const struct {
        int Castle, Way;
        SiegeRules::Side Side;
    } ways[]{{OlderCastle::Main, CastleAction::Attack, SiegeRules::Attackers},
             {StrongPoint, CastleAction::Defend, SiegeRules::Defenders},
             {StrongPoint, CastleAction::Attack, SiegeRules::Attackers},
             {OlderCastle::OfServers, CastleAction::Attack, SiegeRules::NoSide}};
    for (const auto& [castle, way, side] : ways) {
        SP_CastleProcess answer;
        answer._i32Type = way;
        answer._i32CastleIndex = castle;
        process->ReceiveCastleProcess(answer);
        EXPECT_EQ(SiegeRules::SideOfPlayer(), side) << castle;
    }
}

// The player's server is the second one, which has a tower in the castle of servers.
class OwnTowerTest : public CastlesTest {
protected:
    static constexpr int OwnServer = 1;

    void SetUp() override {
        CastlesTest::SetUp();
        // Servers are counted from 0 here, and the same number is the place of the tower in the
        // packet.
        Game()._iServerNum = OwnServer;
    }
    // The other towers are told with 0 percent each time. A warning must therefore come from the
    // place of the player's own server and from no other.
    void Stands(uint8_t percent) {
        SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST towers;
        towers.byDoorNpcHPpercent = {};
        towers.byDoorNpcHPpercent[OwnServer] = percent;
        process->ReceiveWorldCastleNPCHpBroadcast(towers);
    }
    static bool HasWarning() {
        return Toasts().Contains(GameMain::GetTranslationFile("SYSTEM.WORLD_CASTLE.TOP_WARNNING_ALARM"));
    }
};

TEST_F(OwnTowerTest, ItsDamageIsToldNowAndThen) {
    Stands(90);
    EXPECT_FALSE(HasWarning()) << "nobody knows how it stood before";
    Stands(80);
    EXPECT_TRUE(HasWarning());
    // The toast of the second news may still be there, so looking for it again would prove
    // nothing. An unchanged time of the next alarm shows instead that the fall from 80 to 70
    // raised none.
    const float next = Game()._fAttakAlarmTime;
    Stands(70);
    EXPECT_EQ(Game()._fAttakAlarmTime, next) << "not again within seconds";
}

TEST_F(OwnTowerTest, WhoseTowerFallsHasLost) {
    // The table counts teams from 1 while the player's server is counted from 0. Team 2 is
    // therefore the team of server 1, and its tower is the player's own.
    constexpr int Tower = 500, OfSecondTeam = 2;
    _TextData_CastleNpcInfo tower;
    tower.iCaslteNpc_CastleType = CastleOfServers;
    tower.iCastleNpc_Type = OfSecondTeam;
    _TextData_NPCInfo_New npc;
    // Both tables are given pointers to locals, so these rows are valid only until the end of this
    // test.
    TextDataHolder::GetTextData_CastleNpcInfo().m_dicTextData_CastleNpcIndexKeyInfo.Add(Tower, &tower);
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Add(Tower, &npc);
    Stands(100);
    SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST news;
    news.i32NpcIndex = Tower;
    process->ReceiveCastleNPCBuffBroadcast(news);
    EXPECT_FALSE(Game()._bLoseTeam) << "it only came";
    news.i32Type = CastleNpcNews::Falls;
    process->ReceiveCastleNPCBuffBroadcast(news);
    EXPECT_TRUE(Game()._bLoseTeam);
}

TEST_F(CastlesTest, DefendersAreCalledInTheNameOfTheirClan) {
    SP_TAVRIN_MESSAGE_BROADCAST call;
    call._wcOwnerClanName = "청룡";
    call.i32Type = BattleCall::ToDefenders;
    call.ui32BattleEndTimeStmap = Now() + 90;
    process->ReceiveTavrinCastleMessageBoradCast(call);
    App::RunFrames(5);
    const auto dialog = manager->Find<UICon_ConfirmWin_Reward>(enum_UICon::UICon_Confirm_Reward);
    ASSERT_TRUE(dialog);
    EXPECT_EQ(dialog->Text_MainTitle->GetText(), "수성");
    EXPECT_EQ(dialog->_uTime, Now() + 90);
    // A position of 0 means that the text starts with this sentence. What follows it is left open.
    EXPECT_EQ(dialog->_strTime.find("청룡이(가) 성을 지키고 있습니다."), 0U);
}

TEST_F(CastlesTest, RanksTellWhoDefends) {
    constexpr int Attackers = 30, Defenders = 31;
    SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST ranks;
    // Place 1 stays empty and must be left out without closing the gap. Places 0 and 2 become
    // ranks 1 and 3, and not 1 and 2.
    ranks.CastleRankInfo[0]._i32MunpaUnique = Attackers;
    ranks.CastleRankInfo[2]._i32MunpaUnique = Defenders;
    ranks.CastleRankInfo[2]._wcClanName = "나";
    // The news gives the defender only as a number. His name has to be found by looking for 31
    // among the ranks, which leads to the third place.
    ranks.i32CurrentMasterMunpa = Defenders;
    process->ReceiveCastleRankingBroadcast(ranks);
    EXPECT_EQ(Game()._Dic_CastlePointRanking.Keys(), (List<int>{1, 3}));
    EXPECT_EQ(Game()._strDefenceName, "나");
}
