// News of battles for castles, and of what clans keep there.
#include "ui/ScreenTest.h"

#include "game/records/Castles.h"
#include "game/records/Clans.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/ClanActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/castles/CastleTables.h"
#include "tables/clans/ClanRaids.h"
#include "tables/clans/TextData_GuildArmory.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

namespace {
// What the server tells of battles for castles reaches the game and the main screen without any window.
class CastlesTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Game().realTimeSinceGameStart = 1'000'000;
        Game().bsystemmsg = true;
        process = Game().networkProcess.get();
    }
    static uint32_t Now() { return Game().GetTImestampNowRealTime(); }
    static bool HasWarning() {
        return Toasts().Contains(GameMain::GetTranslationFile("SYSTEM.WORLD_CASTLE.TOP_WARNNING_ALARM"));
    }

    NetworkProcess* process = nullptr;
};
} // namespace

TEST_F(CastlesTest, BothCastlesOfferTheirWayInTime) {
    constexpr int NoCastle = 0;
    constexpr bool CanJoin = true, CantJoin = false, Offered = true, Closed = false;
    struct Case {
        int Castle, Phase;
        bool CanJoin;   // the battle that is near
        int Counted;    // whose times the main screen counts down
        bool IsOffered; // the way to that castle
    };
    using enum CASTLE_TIME_STATE;
    using enum WORLD_CASTLE_TIME_STATE;
    const Case cases[]{
        {ServerCastle, ToInt(CTS_NONE), CanJoin, NoCastle, Closed},
        {ServerCastle, ToInt(CTS_DECLARE_START), CantJoin, ServerCastle, Offered},
        {ServerCastle, ToInt(CTS_READY_TEN_MIN), CantJoin, ServerCastle, Closed},
        {ServerCastle, ToInt(CTS_BATTLE), CanJoin, ServerCastle, Offered},
        {ServerCastle, ToInt(CTS_BATTLE_END), CanJoin, ServerCastle, Closed},
        {CastleOfServers, ToInt(WORLD_CTS_NONE), CanJoin, ServerCastle, Closed}, // the other one is still in a phase
        {CastleOfServers, ToInt(WORLD_CTS_ARMY_JOIN_END), CantJoin, CastleOfServers, Offered},
        {CastleOfServers, ToInt(WORLD_CTS_READY_TEN_MIN), CantJoin, CastleOfServers, Closed},
        {CastleOfServers, ToInt(WORLD_BATTLE_START), CanJoin, CastleOfServers, Offered},
        {CastleOfServers, ToInt(WORLD_BATTLE_END), CanJoin, CastleOfServers, Closed},
        {ServerCastle, ToInt(CTS_NONE), CanJoin, CastleOfServers, Closed},
    };
    for (const Case& now : cases) {
        SCOPED_TRACE(fmt::format("castle {} in phase {}", now.Castle, now.Phase));
        const auto tell = [&](auto packet, auto receive) {
            packet.stSaveData._i32CastleIndex = now.Castle;
            packet.stSaveData._eState = now.Phase;
            packet.i32CastleBattleType = now.CanJoin ? 0 : 1;
            packet.i32CastleDiaTariff = 7;
            (process->*receive)(packet);
        };
        if (now.Castle == CastleOfServers)
            tell(SP_WORLD_TAVRIN_CASTLE_INFO(), &NetworkProcess::ReceiveWorldCastleInfo);
        else
            tell(SP_TAVRIN_CASTLE_INFO(), &NetworkProcess::ReceiveTavrinCastleInfo);
        EXPECT_EQ(Game()._iCastleTimeIndex, now.Counted);
        EXPECT_EQ(screen->_Dic_CastleWarp.Get(now.Castle), now.IsOffered);
    }
    // Each castle has a hundred, and in it its phases.
    EXPECT_EQ(Game()._List_StateAlarm, (List<int>{101, 102, 104, 105, 106, 201, 204, 205, 206, 207}))
        << "each phase of each castle is told of once";
    process->ReceiveWorldCastleBattleEnd({});
    EXPECT_EQ(Game()._List_StateAlarm, (List<int>{101, 102, 104, 105, 106})) << "the other castle's aren't news";
    EXPECT_EQ(Game()._CastleInfoData->i32TempCastleDiaTariff, 7) << "it stays";
}

TEST_F(CastlesTest, TheWayBetweenTowersCoolsDown) {
    SP_TAVRIN_CASTLE_BATTLEMAP map;
    map.i32CastleIndex = ServerCastle;
    for (const auto& [milliseconds, seconds] : {std::pair{500, 1U}, {1500, 1U}, {2999, 2U}, {0, 0U}}) {
        map.i32CastWarpCoolTime = milliseconds;
        process->ReceiveTavrinCastleBattleMap(map);
        EXPECT_EQ(Game()._uOriginCastleWarpDelayTime, seconds);
        EXPECT_EQ(Game()._uCastleWarpDelayTime, Now() + seconds);
    }
    EXPECT_EQ(Game().iNowCastleIndex, ServerCastle);
    map.i32Type = BattleMove::Leave;
    map.i32CastleIndex = CastleOfServers;
    Game()._bLoseTeam = true;
    process->ReceiveTavrinCastleBattleMap(map);
    EXPECT_EQ(Game().iNowCastleIndex, 0);
    EXPECT_TRUE(Game()._bLoseOut);
}

TEST_F(CastlesTest, TheOwnTowerIsWatched) {
    SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST towers;
    towers.byDoorNpcHPpercent = {};
    towers.byDoorNpcHPpercent[1] = 90;
    Game()._iServerNum = 1;
    process->ReceiveWorldCastleNPCHpBroadcast(towers);
    ASSERT_EQ(Game()._List_WorldTeamData.Count(), 3);
    EXPECT_FALSE(HasWarning()) << "nobody knows how it stood";
    towers.byDoorNpcHPpercent[1] = 80;
    process->ReceiveWorldCastleNPCHpBroadcast(towers);
    EXPECT_TRUE(HasWarning());
    const float next = Game()._fAttakAlarmTime;
    towers.byDoorNpcHPpercent[1] = 70;
    process->ReceiveWorldCastleNPCHpBroadcast(towers);
    EXPECT_EQ(Game()._fAttakAlarmTime, next) << "not again within seconds";

    // It falls.
    constexpr int Tower = 500, OfSecondTeam = 2;
    _TextData_CastleNpcInfo tower;
    tower.iCaslteNpc_CastleType = CastleOfServers;
    tower.iCastleNpc_Type = OfSecondTeam;
    _TextData_NPCInfo_New npc;
    TextDataHolder::GetTextData_CastleNpcInfo().m_dicTextData_CastleNpcIndexKeyInfo.Add(Tower, &tower);
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Add(Tower, &npc);
    SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST fall;
    fall.i32NpcIndex = Tower;
    process->ReceiveCastleNPCBuffBroadcast(fall);
    EXPECT_FALSE(Game()._bLoseTeam) << "it only came";
    fall.i32Type = CastleNpcNews::Falls;
    process->ReceiveCastleNPCBuffBroadcast(fall);
    EXPECT_TRUE(Game()._bLoseTeam);
}

TEST_F(CastlesTest, NewsOfABattleNameWhoHoldsTheCastle) {
    SP_TAVRIN_MESSAGE_BROADCAST news;
    news._wcOwnerClanName = "청룡";
    news.i32Type = BattleCall::ToDefenders;
    news.ui32BattleEndTimeStmap = Now() + 90;
    process->ReceiveTavrinCastleMessageBoradCast(news);
    App::RunFrames(5);
    const auto dialog = manager->Find<UICon_ConfirmWin_Reward>(enum_UICon::UICon_Confirm_Reward);
    ASSERT_TRUE(dialog);
    EXPECT_EQ(dialog->Text_MainTitle->GetText(), "수성");
    EXPECT_EQ(dialog->_uTime, Now() + 90);
    EXPECT_EQ(dialog->_strTime.find("청룡이(가) 성을 지키고 있습니다."), 0U);

    SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST ranks;
    ranks.CastleRankInfo[0]._i32MunpaUnique = 30;
    ranks.CastleRankInfo[2]._i32MunpaUnique = 31;
    ranks.CastleRankInfo[2]._wcClanName = "나";
    ranks.i32CurrentMasterMunpa = 31;
    process->ReceiveCastleRankingBroadcast(ranks);
    EXPECT_EQ(Game()._Dic_CastlePointRanking.Keys(), (List<int>{1, 3}));
    EXPECT_EQ(Game()._strDefenceName, "나");
}

TEST_F(CastlesTest, ArmiesTakeInWhoIsThere) {
    auto applicants = std::make_unique<SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS>();
    applicants->stWorldArmyList[0]._i32CharUnique = 7;
    applicants->stWorldArmyList[99]._i32CharUnique = 8;
    process->ReceiveWorldCastleMasterList(*applicants);
    ASSERT_EQ(Game()._List_ArmyAccessData.Count(), 2);
    applicants->i32Result = 1;
    process->ReceiveWorldCastleMasterList(*applicants);
    EXPECT_EQ(Game()._List_ArmyAccessData.Count(), 2) << "a refusal changes nothing";

    SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK history;
    history.stArmyWorldBattleHistoryData[1].i32RankNum = 4;
    history.stArmyWorldBattleHistoryData[1].wCharMunpaName = "자기";
    history.stArmyWorldBattleHistoryData[1].wJoinCarMunpaName = "남";
    process->ReceiveWorldCastleUserHistory(history);
    ASSERT_EQ(Game()._List_MercenaryRecord.Count(), 1);
    EXPECT_EQ(Game()._List_MercenaryRecord[0]->strUserMunpa_Name, "남") << "for whom it was";
}

TEST_F(CastlesTest, DungeonsAreAskedForOneByOne) {
    TextDataHolder::GetTextData_CastleDungeonInfo().m_dicTextData_CastleDungeonInfo = {{1, {}}, {2, {}}};
    SP_MUNPA_CASTLE_RAID_DUNGEON_INFO info;
    info.i32DungeonIndex = 1;
    info._i32OpenCount = 3;
    info._ui32DungeonTimeSec = 60;
    process->ReceiveCastleDungeonInfo(info);
    EXPECT_EQ(Sent<CP_MUNPA_CASTLE_RAID_DUNGEON_INFO>().i32DungeonIndex, 2);
    info.i32DungeonIndex = 2;
    process->ReceiveCastleDungeonInfo(info);
    EXPECT_TRUE(Sent().Empty()) << "that was the last one";

    SP_MUNPA_CASTLE_RAID_DUNGEON_START start;
    for (int dungeon : {1, 9}) {
        start.i32DungeonIndex = dungeon;
        process->ReceiveCastleDungeonStart(start);
    }
    EXPECT_EQ(Game().Dic_CastleDungeonTime.Keys(), (List<int>{1, 2}));
    EXPECT_EQ(Game().Dic_CastleDungeonTime[1]->iDungeon_OpenCount, 2);
    EXPECT_EQ(Game().Dic_CastleDungeonTime[1]->uDungeonTime, Now() + 60);
}

TEST_F(CastlesTest, ArmoriesCountPointsOfTheirLevel) {
    _TextData_GuildArmory levels[4];
    for (int i = 0; i < 4; ++i) levels[i].iGuildArmoryAPGap = 100 * i;
    TextDataHolder::GetTextData_GuildArmory().m_dicGuildArmoryMapping.Set(
        2, {&levels[0], &levels[1], &levels[2], &levels[3]});
    SP_GUILD_ARMORY answer;
    for (const auto& [level, sent, shown] : {std::tuple{1, 500U, 500U}, {3, 450U, 150U}, {3, 200U, 0U}, {9, 0U, 0U}}) {
        answer._stAmoryList[2] = {1, level, sent, 77};
        process->ReceiveGuildArmory(answer);
        EXPECT_EQ((*Game()._GuildArmoryList)[2]._ui32Point, shown);
    }
    EXPECT_EQ((*Game()._GuildArmoryList)[2]._dwEndTimestamp, 77U);
    answer._ui32Type = CP_GUILD_ARMORY::Open;
    answer._ui32ArmoryIndex = 9; // there is no such armory
    process->ReceiveGuildArmory(answer);
    answer._ui32Result = ClanRefusal::NotEnoughGoods;
    answer._stAmoryList[2]._i32Level = 4;
    process->ReceiveGuildArmory(answer);
    EXPECT_EQ((*Game()._GuildArmoryList)[2]._i32Level, 9);

    Sent().Clear();
    const std::vector<uint64_t> gifts(201, 5);
    Game().networkMain->SendGuildArmoryRegist(3, gifts);
    const auto sent = Sent<CP_GUILD_ARMORY_REGIST>();
    EXPECT_EQ(sent._ui32ArmoryIndex, 3U);
    EXPECT_EQ(sent._ui64RegistList[199], 5U);
}

TEST_F(CastlesTest, ArmiesAndDeclarationsKeepTheirPlaces) {
    GameMain& game = Game();
    const auto castle = std::make_shared<class_CastleInfo>();
    castle->m_MunpaSimpleInfo.uMUnique = 30;
    castle->m_MunpaSimpleInfo_Challenge.uMUnique = 40;
    game.dic_Castle.Add(1, castle);
    SP_MercenaryRecruitList armies;
    armies.m_MercenaryRecruitList[0] = {1, 40};
    armies.m_MercenaryRecruitList[1] = {1, 30};
    armies.m_MercenaryRecruitList[2] = {1, 50}; // has no part in it
    armies.m_MercenaryRecruitList[3] = {2, 30}; // no such castle
    process->ReceiveMercenaryRecruitList(armies);
    EXPECT_EQ(game.dic_MercenaryRecruit.Keys(), (List<int>{1'000'001, 1}));
    auto army = std::make_unique<SP_MercenaryList>();
    army->iCastleID = 1;
    army->m_MercenaryList[1].uUnique = 5;
    army->m_MercenaryList[149].uUnique = 6;
    process->ReceiveMercenaryList(*army);
    EXPECT_EQ(game.dic_Mercenary[1].Keys(), (List<int>{1, 149}));

    SP_CASTLE_DECLARE_INFO declaration;
    for (uint32_t clan : {30U, 30U, 40U}) {
        declaration._ui32BangPaUnique = clan;
        process->ReceiveCastleDeclareInfo(declaration);
    }
    EXPECT_EQ(game.dic_DeclareInfo.Keys(), (List<uint32_t>{30, 40}));
}

TEST_F(CastlesTest, TaxesAreTakenWithAndWithoutSieges) {
    SP_Tax rates;
    rates.uiTax = SP_Tax::Trade.Of(1) | SP_Tax::Region.Of(2) | SP_Tax::Training.Of(3) |
                  SP_Tax::WorldTrade.Of(0xFF); // more than fits
    process->ReceiveTax(rates);
    EXPECT_EQ(std::tuple(Game().itax_Local, Game().itax_NpcShop, Game().itax_Tranning, Game().itax_WorldExchange),
              std::tuple(1, 2, 3, 31));
    SP_Castle_Tax_UI taxes;
    taxes._i32TradingTax = 4;
    taxes._i32UsableGoldTax = 5'000'000'000;
    process->ReceiveCastleTaxUI(taxes);
    EXPECT_EQ(std::pair(Game().itax_Local, Game().itax_Tranning), std::pair(4, 3)) << "it doesn't name the latter";

    auto& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    defines.Set("CastleOnOff", "0");
    const std::pair<uint32_t, std::string> cases[]{{0, "점령전 준비 중"}, {Now() - 5, "D-0"}};
    for (const auto& [start, text] : cases) {
        defines.Set("CastleDday", std::to_string(start));
        process->ReceiveCastleTaxUI(taxes);
        App::RunFrames(5);
        const auto dialog = manager->Find<UICon_ConfirmWin_Reward>(enum_UICon::UICon_Confirm_Reward);
        ASSERT_TRUE(dialog);
        EXPECT_EQ(dialog->Text_ConfirmTitle->GetText(), text);
        EXPECT_EQ(dialog->Text_OccupyRewardCoin->GetText(), "2,147,483,647") << "as much as it can show";
    }
}
