// News of dungeons: their times, their bosses and their rankings.
#include "ui/ScreenTest.h"

#include "game/records/Events.h"
#include "game/records/Social.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Dungeons.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/DungeonActions.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/dungeons/WaveTables.h"
#include "ui/dungeons/DungeonPanels.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"
#include "world/auto/AutoPlay.h"

namespace {
using Kind = enum_UICon;

// Counts how often it is asked to fill itself and draws nothing, so a test can tell a refresh from
// none.
class CountingPanel : public Control_Dungeon_Boss {
public:
    void GetDataResult() override { ++Fills; }
    int Fills = 0;
};

// The tables of each test are its own.
class DungeonsTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        // The clock starts far from 0, because 0 is what the tests expect where no end is set.
        Game().realTimeSinceGameStart = 1'000'000;
        Game().autoPlay = SceneObject::Create("AutoPlay")->AddComponent<AutoPlay>();
        process = Game().networkProcess.get();
    }
    static uint32_t Now() { return Game().GetTImestampNowRealTime(); }
    // A dungeon with one floor, on the map of its number.
    void AddDungeon(_TextData_SpecialDungeonInfo& row, int index) {
        // One number serves as dungeon and as map. Being on the map of that number is therefore
        // the same as being in the dungeon.
        row.iDungeon_Index = row.iDungeon_MapID = index;
        // The table keeps the address of the row, which belongs to the test. The inner key 1 is
        // the floor.
        TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo.Add(index, {{1, &row}});
    }

    NetworkProcess* process = nullptr;
};
} // namespace

TEST_F(DungeonsTest, TheDaysValuesReachTheListThatIsShown) {
    _TextData_SpecialDungeonInfo row;
    AddDungeon(row, 7);
    const auto window = SceneObject::Create("Dungeons")->AddComponent<UICon_Dungeon>();
    const auto shown = SceneObject::Create("Shown")->AddComponent<CountingPanel>();
    manager->dic_UICon.Set(Kind::UICon_Dungeon, window);
    window->_Control_Dungeon_Boss = shown;

    SP_Dungeon_Info packet;
    packet.stDungeonTimeInfo[0] = {7, 600, 60};
    packet.stDungeonTimeInfo[1] = {8, 1, 1}; // no such dungeon
    // The dungeon is named a second time, and the later values replace the earlier ones: 50 is
    // expected below, not 60.
    packet.stDungeonTimeInfo[2] = {7, 500, 50};
    // One hexadecimal digit for each step, the lowest for step 1. The highest digit makes the
    // number negative, so the handler must not carry the sign along: step 8 is 15 and not -1.
    packet._i32WaveDungeonRewardProgress = static_cast<int>(0xF7654321);
    process->ReceiveDungeonInfo(packet);
    EXPECT_EQ(Game().dic_SD_BasicRemainT_Sec.Keys(), List<int>{7});
    EXPECT_EQ(Game().dic_SD_ChargeRemainT_Sec[7], 50U);
    for (int step = 1; step <= 8; ++step)
        EXPECT_EQ(Game().dic_rankingDungeonRewardProgress[step], step == 8 ? 15 : step);
    EXPECT_EQ(shown->Fills, 1);
    // A hidden list isn't filled again, so the count stays at 1 after the same packet.
    shown->Object().SetActive(false);
    process->ReceiveDungeonInfo(packet);
    EXPECT_EQ(shown->Fills, 1);

    _TextData_SpecialDungeonInfo other;
    other.iDungeon_BasicTime = 3600;
    AddDungeon(other, 9);
    SP_Dungeon_Info full = packet;
    // Every place is taken by a dungeon the table doesn't know. Dungeon 9 isn't mentioned, so it
    // gets the whole basic time of its row.
    for (int i = 0; i < full.stDungeonTimeInfo.Count(); ++i) full.stDungeonTimeInfo[i] = {100 + i, 1, 1};
    process->ReceiveDungeonInfo(full);
    EXPECT_EQ(Game().dic_SD_BasicRemainT_Sec[9], 3600U) << "there was no room for it";
}

TEST_F(DungeonsTest, ChargedTimeFollowsTheBasicTime) {
    _TextData_SpecialDungeonInfo row;
    AddDungeon(row, 7);
    GameMain& game = Game();
    // The answer to a start doesn't say which dungeon it is for. The number comes from here, where
    // the request has left it.
    game.networkMain->iTempID = 7;
    SP_Dungeon_Start start;
    // Any result but 0 is a refusal here, and the player must not count as being inside.
    start.iResult = 5;
    process->ReceiveDungeonStart(start);
    EXPECT_FALSE(game.bCurDungeon);
    start = {};
    start.uRemainSec = 600;
    game.rankingDungeonIdleTime = Now() + 30;
    process->ReceiveDungeonStart(start);
    EXPECT_EQ(game.rankingDungeonIdleTime, 0U) << "that was the end of the last visit";
    EXPECT_TRUE(game.bCurDungeon);
    EXPECT_EQ(game.dungeonCurID, 7);
    EXPECT_EQ(game.dungeonEndTimeStamp, Now() + 600);
    EXPECT_EQ(game.dungeonEndTimeStamp_Charge, 0U);
    // The charged time begins when the basic time is over, so its end is 600 + 300 = 900 seconds
    // away.
    start.uRemainSecAdd = 300;
    process->ReceiveDungeonStart(start);
    EXPECT_EQ(game.dungeonEndTimeStamp_Charge, Now() + 900);

    game.dic_SD_BasicRemainT_Sec.Add(7, 600);
    game.dic_SD_ChargeRemainT_Sec.Add(7, 0);
    SP_Dungeon_Proc charged;
    charged.iResult = ENUM_ALL_ERROR_DUNGEON_PROC_CHANGE_TIME;
    charged.iDungeonID = 7;
    // These are the seconds until everything is used up, the basic time included: 1000 - 600
    // leaves 400 charged ones.
    charged.uVar = 1000;
    process->ReceiveDungeonProc(charged);
    EXPECT_EQ(game.dic_SD_ChargeRemainT_Sec[7], 400U);
    EXPECT_EQ(game.dungeonEndTimeStamp_Charge, Now() + 900) << "the player is elsewhere";
    // From here on the player is inside, so the news also moves the end of the running visit.
    // Before, it only changed what is left for the dungeon.
    game.MyMapIndex = 7;
    // This is less than the 600 basic seconds noted. The values are unsigned, so the difference
    // has to stop at 0 instead of wrapping round to a huge number.
    charged.uVar = 200; // of the basic time most has been used up since it was told
    process->ReceiveDungeonProc(charged);
    EXPECT_EQ(game.dic_SD_ChargeRemainT_Sec[7], 0U);
    EXPECT_EQ(game.dungeonEndTimeStamp_Charge, Now() + 200);

    game.autoPlay->autoPlaytoggle = true;
    // An empty packet ends the visit. As auto play was on, the game notes that it has to go on
    // outside.
    process->ReceiveDungeonProc({});
    EXPECT_FALSE(game.bCurDungeon);
    EXPECT_TRUE(game._bDungeonOutAutoPlay);
    EXPECT_EQ(game.dungeonCurID, 0);
}

TEST_F(DungeonsTest, WhoComesBackToAWaveHasTheRestOfItsTime) {
    constexpr int Whole = 90, Pause = 10, Taken = 1;
    _TextData_WaveDungeonInfo wave;
    wave.iDungeon_Index = 7;
    // The row is for floor 1 and round 1, the same as the game is set to below. That is how its 90
    // seconds are found.
    wave.iStair = wave.iWaveIndex = 1;
    wave.iPlayTime = Whole;
    auto& waves = TextDataHolder::GetTextData_WaveDungeonInfo().m_dicTextData_WaveDungeonInfo;
    waves.Set(1, &wave);
    GameMain& game = Game();
    game.dungeonCurID = 7;
    game.dungeonCurFloor = game.rankingDungeonCurRound = 1;
    game.dungeonEndTimeStamp = Now() + 600;
    const auto left = [&] { return static_cast<int>(game.dungeonEndTimeStamp - Now()); };
    SP_WAVE_DUNGEON_READY pause;
    pause._dwTimestamp = Pause;
    process->ReceiveWaveDungeonReady(pause);
    // The end already includes the wave that follows the pause: 10 + 90 = 100 seconds.
    EXPECT_EQ(left(), Pause + Whole);
    // The pause is over now, so the start of the wave finds exactly 90 seconds left.
    game.realTimeSinceGameStart += Pause;
    SP_WAVE_DUNGEON_START start;
    start._i32CurrentRound = 1;
    process->ReceiveWaveDungeonStart(start);
    game.realTimeSinceGameStart += 30;
    // The same round is told again after 30 seconds. Its end must stay where it was, or coming
    // back would give a full wave: 60 seconds are left and not 90.
    process->ReceiveWaveDungeonStart(start); // the connection was lost
    EXPECT_EQ(left(), Whole - 30);
    SP_WAVE_DUNGEON_CARD_SELECT card;
    card._i32Result = Taken;
    // Taking a card closes the round. The next start is a new one, although its number is still 1,
    // and gets the whole 90 seconds.
    process->ReceiveWaveDungeonCardSelect(card);
    process->ReceiveWaveDungeonStart(start);
    EXPECT_EQ(left(), Whole);
    // The row is a local of this test, so its address must not stay in the table.
    waves.Remove(1);
}

// --- The bosses of a raid, of a contest and of the fields

TEST_F(DungeonsTest, ARaidIsAnnouncedAndRewardedByRank) {
    constexpr int IsOver = 0, IsOpen = 1;
    _TextData_BossRaidInfo raid;
    raid.iindex = 4;
    raid.iType = 2;
    TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo.Add(4, {{3, &raid}});
    SP_BOSS_RAID_ALERT alert;
    alert._i32Type = IsOpen;
    alert._i32DungeonIndex = 4;
    alert._i32EnterableFloor = 3;
    alert._dwRemainTime = 60;
    // A siege a day ahead gives its countdown a reason to be shown. Only then does it mean
    // something that the raid hides it.
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("CastleDday", std::to_string(Now() + 86'400));
    process->ReceiveBossRaidAlert(alert);
    EXPECT_TRUE(screen->Button_BossRaid->ActiveSelf());
    EXPECT_FALSE(screen->_WorldCastleDday->ActiveSelf()) << "both stand in the same place";
    // The inner key is 2, like the iType of the raid, and the value is the floor, 3.
    EXPECT_EQ(Game().dic_bossRaidEnterableFloor[4][2], 3);
    EXPECT_EQ(Game().bossraidEnteranceTimeStamp, Now() + 60);
    alert._i32Type = IsOver;
    // The end of a raid must be handled although its floor can't be found in the table.
    alert._i32EnterableFloor = 9; // no such floor
    process->ReceiveBossRaidAlert(alert);
    EXPECT_FALSE(screen->Button_BossRaid->ActiveSelf());
    EXPECT_TRUE(screen->_WorldCastleDday->ActiveSelf()) << "the next siege is told again";
    EXPECT_TRUE(Game().dic_bossRaidEnterableFloor.Empty());

    _TextData_BossRaidRewardInfo rewards[3];
    for (int i = 0; i < 3; ++i) {
        rewards[i].iBoss_Index = 4;
        // The first two rows run from 5 to 1 and hold no rank at all. The third runs from 1 to 5
        // with both ends included, so rank 5 just fits.
        rewards[i].iRankStart = i == 2 ? 1 : 5;
        rewards[i].iRankEnd = i == 2 ? 5 : 1; // the wrong way round fits nobody
        rewards[i].rewardList = {{2, 100 * (i + 1), 0}};
        TextDataHolder::GetTextData_BossRaidRewardInfo().m_dicTextData_BossRaidReward.Add(i + 1, &rewards[i]);
    }
    SP_BOSS_RAID_CLEAR clear;
    clear._i32Index = 4;
    clear._i32Rank = 5;
    // The share is told in tenths of a percent: 123 is shown as 12.3%.
    clear._i32Contribution = 123;
    process->ReceiveBossRaidClear(clear);
    // The dialog isn't there at once, so some frames have to pass before it is looked for.
    App::RunFrames(5);
    const auto dialog = manager->Find<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
    ASSERT_TRUE(dialog);
    EXPECT_NE(dialog->Text_ConfirmTitle->GetText().find("12.3%"), std::string::npos)
        << dialog->Text_ConfirmTitle->GetText();
    EXPECT_TRUE(Game()._bBossRaidDungeon_Clear);
}

TEST_F(DungeonsTest, TheEndOfAPhaseMovesOnlyByMoreThanItsSlack) {
    struct {
        // Nothing left gives 0, whatever was known. Otherwise the new end is Now + Left = 60, and
        // a known end stays only while it differs from that by less than the slack. Known 61
        // differs by 1: with slack 1 it becomes 60, with slack 2 it stays 61.
        uint32_t Known, Left, Now, Slack, End;
    } cases[]{{100, 0, 50, 1, 0},  {0, 10, 50, 1, 60},  {60, 10, 50, 1, 60},
              {61, 10, 50, 1, 60}, {61, 10, 50, 2, 61}, {59, 10, 50, 0, 60}};
    for (const auto& [known, left, now, slack, end] : cases)
        EXPECT_EQ(NetworkProcess::DebouncedEndTs(known, left, now, slack), end) << known << " " << slack;

    SP_DPS_DUNGEON_PROCESS packet;
    // A damage below 0 is shown as a score of 0.
    packet._i32TotalDamage = -4;
    packet._i32State = DamageContest::Fights;
    packet._dwRemainTime = 90;
    process->ReceiveDPSDungeonProcess(packet);
    EXPECT_EQ(Game().DPSDungeonCurScore, 0);
    EXPECT_EQ(Game().DPSDungeonEndTimeStamp, Now() + 90);
    packet._i32State = DamageContest::Leaves;
    // Without time left the end is erased, so no old countdown goes on.
    packet._dwRemainTime = 0;
    process->ReceiveDPSDungeonProcess(packet);
    EXPECT_EQ(Game().DPSDungeonEndTimeStamp, 0U);
}

TEST_F(DungeonsTest, ABossOfAnAreaIsDeadUntilItsTime) {
    constexpr int Group = 77, Boss = 3000; // beside those of the table
    TextData_BossArea& areas = TextDataHolder::GetTextData_BossArea();
    _TextData_BossArea row;
    row._i32GroupIndex = Group;
    row._i32LocalIndex = 2;
    areas.m_dicTextData_BossArea.Set(Boss, &row);
    // The boss is found in two steps: group and local number lead to a list of boss numbers, and
    // each of these to its row. Both dictionaries are needed.
    areas.m_dicTextData_EachGroup_EachLocal_BossAreaIndex.Set(Group, {{2, {Boss}}});
    SP_BOSSAREA_BOSSDATA packet;
    packet.bossAreaInfo.i32GroupIndex = Group;
    packet.bossAreaInfo.i32LocalIndex = 2;
    // The packet counts in milliseconds, the record holds a moment in seconds: 65000 becomes Now()
    // + 65.
    packet.bossAreaInfo.i32RegenTime = 65000;
    process->ReceiveBossAreaBossData(packet);
    BossAreaInfo live;
    ASSERT_TRUE(areas.TryGetLiveBossAreaInfo(Group, 2, live));
    EXPECT_EQ(live.i32RegenTime, Now() + 65);
    // 0 means that there is nothing to wait for. It has to stay 0 and must not become the present
    // time.
    packet.bossAreaInfo.i32RegenTime = 0;
    process->ReceiveBossAreaBossData(packet);
    areas.TryGetLiveBossAreaInfo(Group, 2, live);
    EXPECT_EQ(live.i32RegenTime, 0U);
    // The group has a single boss in this place, so number 9 fits none. The packet is dropped, and
    // the number told before is kept.
    packet.bossAreaInfo.i32State_ArrayNum = 9; // no such boss
    process->ReceiveBossAreaBossData(packet);
    areas.TryGetLiveBossAreaInfo(Group, 2, live);
    EXPECT_EQ(live.i32State_ArrayNum, 0);
}

TEST_F(DungeonsTest, ListsLeaveOutTheirEmptyPlaces) {
    GameMain& game = Game();
    SP_ANARCHY_RANKING lawless;
    // Place 2 stays empty. Reading stops there, so the entry with rank 4 behind it is not listed.
    for (int i : {0, 1, 3}) {
        lawless.stRankInfo[i].i32Rank = i + 1;
        lawless.stRankInfo[i].wcName = "가";
    }
    process->ReceiveAnarchyRanking(lawless);
    EXPECT_EQ(game.dic_AnarchyRanking.Keys(), (List<int>{1, 2})) << "the first empty place ends this one";

    auto forsaken = std::make_unique<SP_UNION_DUNGEON_RANKING>();
    forsaken->stRankInfo[0].strNickName = "가";
    // Here a gap is skipped and doesn't end the list: places 0 and 2 both count.
    forsaken->stRankInfo[2].strNickName = "나";
    forsaken->stServerRankInfo[14].i32Server = 5;
    process->ReceiveForsakenLand_Ranking(*forsaken);
    EXPECT_EQ(game._ForsakenLand_RankInfoList.Count(), 2);
    EXPECT_EQ(game._ForsakenLandServer_RankInfoList.Count(), 1);

    SP_CASH_ITEM_WARP_LIST places;
    // The gaps close but the order stays, so the entry of place 9 is found at index 2.
    for (int i : {0, 2, 9}) {
        places._st_WarpList[i]._i32MapIndex = 100 + i;
        places._st_WarpList[i].m_wszName = std::to_string(i);
    }
    process->ReceiveCashItemWarpList(places);
    ASSERT_EQ(game._list_PersonalWarpInfo.Count(), 3);
    EXPECT_EQ(game._list_PersonalWarpInfo[2].Name, "9");
}

TEST_F(DungeonsTest, ZodiacStonesAreCountedBesideTheTokens) {
    constexpr int Token = 1, ZodiacStone = ToInt(enum_CoinType::ZodiacStone);
    SP_WORLD_DUNGEON_COST_INFO cost;
    cost.i32UserWorldCost = 70;
    // Both kinds come in the same packet. The stones go to a value of their own and must not
    // appear among the goods, where the token is the only key.
    for (const int goods : {ZodiacStone, Token}) {
        cost.i32GoodsType = goods;
        process->ReceiveWorldHuntingCostInfo(cost);
    }
    EXPECT_EQ(Game().zodiac_StoneCost, 70);
    EXPECT_EQ(Game().Dic_WorldHuntGoods.Keys(), List<int>{Token});
}

// The server tells of the tokens of all grounds, wherever the player hunts.
TEST_F(DungeonsTest, TheLimitOfTheDayIsToldForTheOwnGround) {
    constexpr int Ground = 103, Clouds = 8, Sunset = 9, Limit = 300;
    _TextData_SpecialDungeonInfo dungeon;
    AddDungeon(dungeon, Ground);
    _TextData_WorldHuntingInfo ground;
    ground.iDungeon_Index = Ground;
    ground.iRefill_Type = Sunset;
    ground.iDaily_Limit = Limit;
    auto& grounds = TextDataHolder::GetTextData_WorldHuntingInfo().m_dicTextData_WorldHunt;
    // The whole table is exchanged for one row, so no other ground can play a part. It is put back
    // at the end.
    const auto before = std::exchange(grounds, {{Ground, &ground}});
    if (!Game().mapManage) Game().mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
    const auto map = std::make_shared<MapInfo>();
    map->MapType = enum_MapType::IntegrationWorldHunting;
    // Sets the player's map and enters its description in one go, as both need the same number.
    Game().mapManage->mapInfoDic.Set(Game().MyMapIndex = Ground, map);
    Game()._iWorldHuntIndex = Ground;
    // The limit counts only for the kind of goods this ground gives: 300 of another kind and 297
    // of the own say nothing, 300 of the own do. The case with the message comes last, since an
    // open window would spoil the checks after it.
    for (const auto& [goods, earned, isTold] :
         {std::tuple(Clouds, Limit, false), {Sunset, Limit - 3, false}, {Sunset, Limit, true}}) {
        SP_WORLD_DUNGEON_COST_INFO tokens;
        tokens.i32GoodsType = goods;
        tokens.i32WorldDailyCostLimit = earned;
        process->ReceiveWorldHuntingCostInfo(tokens);
        App::RunFrames(2);
        EXPECT_EQ(manager->IsUIConActive(Kind::UICon_Confirm_BossAppearMsg), isTold) << goods << " " << earned;
    }
    grounds = before;
}

TEST_F(DungeonsTest, TheRanksOfAFieldBossLeaveOutWhoDidNothing) {
    auto ranks = std::make_unique<SP_COOP_BOSS_RANK_LIST>();
    // Places 0 and 2 have the same damage, with an idle place 1 between them, and yet the list
    // holds one entry and not two.
    ranks->_stRankLIst[0]._ui64Damage = ranks->_stRankLIst[2]._ui64Damage = 5;
    process->ReceiveCoopFieldBossRank(*ranks);
    EXPECT_EQ(Game().stCoopRankingInfos->Count(), 1);
}
