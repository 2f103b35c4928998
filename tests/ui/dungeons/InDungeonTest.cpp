// The panel that the main screen shows inside of dungeons: its parts, its times and the way out.
#include "ui/dungeons/OnMapFixture.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/CastleRecords.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/TimeTexts.h"
#include "protocol/Dungeons.h"
#include "protocol/Login.h"
#include "protocol/enums/DungeonActions.h"
#include "ui/castles/contests/UICon_Confirm_ForsakenLandReward.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/BSUI_TimeOut.h"
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
using Map = enum_MapType;

// A single panel is made for each test and led through maps and times. The tests write ends of
// time into Game(), set the type of the map and let MapCheck choose the parts and the countdown.
// After that seconds pass frame by frame, and the texts, the shown parts or the requests sent are
// compared. A test that enters several maps keeps the same panel, so leftovers of the map before
// would be noticed.
class InDungeonTest : public OnMapFixture {
protected:
    void SetUp() override {
        OnMapFixture::SetUp();
        // The panel is put on the canvas of the base, so the base has to be set up first.
        panel = Templates::Make<BSUI_DugeonInfo>("BSUI_DugeonInfo", canvas);
    }
    // Ends are written relative to this clock, as the panel's countdowns are measured against the
    // same game time.
    uint32_t Now() { return Game().GetTImestampNowRealTime(); }
    // The main screen does this when the player appears on a map.
    void Enter(Map type) {
        CurrentMap()->MapType = type;
        // MapCheck reads the type of the current map, so the type has to be set before it.
        panel->MapCheck();
        App::RunFrames(2);
    }
    // The countdowns go on in steps, so the time is cut into frames of one second. One long frame
    // would not give them the same number of steps.
    static void PassSeconds(int seconds) { // one in each frame
        for (int i = 0; i < seconds; ++i) App::RunFrame(1);
    }

    Ref<BSUI_DugeonInfo> panel;
};
} // namespace

TEST_F(InDungeonTest, ADungeonCountsItsBasicThenItsChargedTimeAndLeadsOut) {
    Game().dungeonCurID = Game().dungeonCurFloor = 1;
    Game().dungeonEndTimeStamp = Now() + 5;
    Game().dungeonEndTimeStamp_Charge = Now() + 5 + 3599; // is shown as a whole hour
    Enter(Map::SpecialDungeon);
    EXPECT_TRUE(IsShown(panel->DungeonCon) && IsShown(panel->BasicTimeCon) && IsShown(panel->ChargeTimeCon));
    // The charged time is the distance between the two ends, 3599 seconds, and not the 3604
    // seconds from now. It stands still while the basic time runs.
    EXPECT_EQ(panel->Text_ChargeTime->GetText(), DurationText(3600));
    // Six seconds are one more than the basic time has, so that one is over and red while the
    // charged time has begun to run.
    PassSeconds(6);
    EXPECT_EQ(panel->Text_BasicTime->GetText(), "-");
    EXPECT_EQ(panel->Text_BasicTime->GetColor(), Color::Red);
    EXPECT_NE(panel->Text_ChargeTime->GetText(), "-");

    // Now both times are over. The request to leave doesn't come at once: there is none after two
    // seconds and exactly one after four more, so it must not be repeated with each step either.
    Game().dungeonEndTimeStamp_Charge = Now();
    Sent().Clear();
    PassSeconds(2);
    EXPECT_EQ(panel->Text_ChargeTime->GetText(), "-");
    EXPECT_EQ(Sent().Count(), 0);
    PassSeconds(4);
    EXPECT_EQ(Sent().Count(), 1); // the request to leave the dungeon
}

// For each kind of map: which parts of the panel are shown, and which countdown runs.
TEST_F(InDungeonTest, EachKindOfMapHasItsViewAndItsTime) {
    GameMain& game = Game();
    // The three ends lie far enough ahead that no countdown finishes while the table is worked
    // through.
    game.dungeonEndTimeStamp = game.bangpaRaidEndTimeStamp = game.utower_EndTimeStamp = Now() + 100;
    game.dungeonCurFloor = game.icur_Floor = 1;
    // The view is turned into one string: first the shown parts in the order of this list, then
    // the running countdowns in the order in which the class has its actions. The expected texts
    // below have to keep that order. A part counts only if the DungeonCon is shown too.
    const auto shown = [this] {
        List<std::string> names;
        for (const auto& part :
             {panel->BasicTimeCon, panel->ChargeTimeCon, panel->LimitTimeCon, panel->CooperateDungeonCon,
              panel->LawnesslessDungeonCon, panel->MunpaRaidCon, panel->BossRaidDungeonCon, panel->DPSDungeonCon,
              panel->RankingDungeonCon, panel->_CastleCon, panel->_WorldHuntGoodsInfoCon, panel->_ForsakenLandInfoCon,
              panel->QuestDungeonExitButton, panel->ExitButton})
            if (IsShown(panel->DungeonCon) && IsShown(part)) names.Add(part->Name());
        // A countdown is found by its name among the delayed actions. One that wasn't stopped when
        // the map changed would show up as an extra name in the next row.
        for (const ActionInfo& action : ClassInfo::Of(*panel).Actions)
            if (Contains(action.Name, "TimeProcess") && panel->IsDelayed(action.Name)) names.Add(action.Name);
        return Join(names, " ");
    };
    constexpr int Special = 1, Daily = 51;
    // The rows are visited in this order with the same panel, and the second value is the
    // dungeon's index, 0 for none. The order matters: the normal map at the end proves that
    // everything of the map before it is put away. Without a known dungeon a special dungeon shows
    // nothing, while a MunpaDungeon keeps its parts and just has no countdown.
    const std::tuple<Map, int, const char*> views[] = {
        {Map::Normal, 0, ""},
        {Map::SpecialDungeon, 0, ""}, // a dungeon that isn't known
        {Map::SpecialDungeon, Special, "BasicTimeCon ChargeTimeCon ExitButton DungeonTimeProcess"},
        {Map::SpecialDungeon, Daily, "BasicTimeCon ExitButton IE_DungeonTimeProcess_Daily"},
        {Map::CastleMap, 0, ""}, // the times of a battle aren't known
        {Map::TrainingCave, 0, "LimitTimeCon ExitButton InfinityTowerTimeProcess"},
        {Map::PartyDungeon, 0, ""}, // nothing is shown until the server tells its time limit
        {Map::BossArea, 0, ""},
        {Map::BangpaBossRaidField, 0, "MunpaRaidCon ExitButton MunpaRaidTimeProcess"},
        {Map::QuestDungeon, 0, "QuestDungeonExitButton"},
        {Map::CooperateDungeon, 0, "LimitTimeCon CooperateDungeonCon ExitButton CooperateDungeonTimeProcess"},
        {Map::LawnesslessDungeon, 0, "LimitTimeCon LawnesslessDungeonCon ExitButton LawnesslessDungeonTimeProcess"},
        {Map::BossRaid, 0, "BossRaidDungeonCon ExitButton BossRaidDungeonTimeProcess"},
        {Map::DPS, 0, "DPSDungeonCon ExitButton"}, // no countdown until the player begins
        {Map::RankingDungeon, 0, "LimitTimeCon RankingDungeonCon ExitButton RankingDungeonTimeProcess"},
        {Map::MunpaDungeon, Special, "BasicTimeCon ChargeTimeCon ExitButton MunpaDungeonTimeProcess"},
        {Map::MunpaDungeon, 0, "BasicTimeCon ChargeTimeCon ExitButton"},
        {Map::MunpaRaidDungeon, 0, "BasicTimeCon ExitButton MunpaRaidDungeonTimeProcess"},
        {Map::WorldHunting, Special, "BasicTimeCon ChargeTimeCon _WorldHuntGoodsInfoCon ExitButton DungeonTimeProcess"},
        {Map::IntegrationWorldHunting, Special, "BasicTimeCon ChargeTimeCon ExitButton DungeonTimeProcess"},
        {Map::ForsakenLandDungeon, 0, "LimitTimeCon _ForsakenLandInfoCon ExitButton ForsakenLandDungeonTimeProcess"},
        {Map::Normal, 0, ""},
    };
    for (const auto& [type, dungeon, parts] : views) {
        // The index is set before entering, since the view is chosen from both the type and the
        // dungeon.
        game.dungeonCurID = dungeon;
        Enter(type);
        EXPECT_EQ(shown(), parts) << ToInt(type) << " " << dungeon;
    }
}

TEST_F(InDungeonTest, WhoComesOutOfTheForsakenLandHearsHowItStands) {
    Game().iForsakenLandRankInfo_MyRank = 7;
    Game().iForsakenLandRankInfo_MyScore = 12'345;
    // The result belongs to the step from the forsaken land to another map, so both maps have to
    // be entered in this order.
    const auto comesOut = [&] {
        Enter(Map::ForsakenLandDungeon);
        Enter(Map::Normal);
    };
    comesOut();
    SP_UNION_DUNGEON_RANKING ranking;
    ranking.stRankInfo[0].strNickName = "설화";
    // Server 3 leads the ranking while server 2 has the kill of the boss. With different servers
    // the check below can tell whether the two lists were mixed up.
    ranking.stServerRankInfo[0].i32Server = 3;
    ranking.stServerRankInfo[1].i32Server = 2;
    ranking.stServerRankInfo[1].i32BossKill = 1;
    Arrives(ranking);
    App::RunFrames(4);
    const auto result = manager->Find<UICon_Confirm_ForsakenLandReward>(enum_UICon::UICon_Confirm_ForsakenLandReward);
    ASSERT_TRUE(IsShown(result));
    EXPECT_EQ(result->text_FSL_MemberScoreValue->GetText(), "12,345");
    EXPECT_EQ(result->text_FSL_MemberRank_1st_UserName->GetText(), "설화");
    EXPECT_NE(result->text_FSL_ServerRank_1st_ServerName->GetText(),
              result->text_FSL_BossKillRank_1st_ServerName->GetText());
    result->Close();
    // The same answer also serves the list of rankings. Nobody has left the forsaken land since
    // the last result, so this time no window may open.
    Arrives(ranking); // this time the list of rankings has asked for it
    App::RunFrames(4);
    EXPECT_FALSE(IsShown(result));
    // Whoever has no score gets no result, so coming out must not even ask for the ranking.
    Game().iForsakenLandRankInfo_MyScore = 0;
    Sent().Clear();
    comesOut();
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(InDungeonTest, ASiegePassesFromWaitingToItsBattle) {
    // The test and the game share this object, so the times written through the pointer below are
    // those that the panel reads.
    const auto times = Game()._CastleStateTime = std::make_shared<CastleStateTime>();
    Game().iNowCastleIndex = 1;
    // The start is 31 seconds ahead, just before the second alarm is due. A flag that is still
    // true stands for an alarm to come. Four seconds later 27 are left, so the flag has to be
    // gone.
    times->_uBattleStartTime = Now() + 31;
    times->_uBattleEndTime = Now() + 40;
    Enter(Map::CastleMap);
    EXPECT_TRUE(IsShown(panel->_CastleCon));
    EXPECT_FALSE(panel->_bFirstCastleAlarm) << "its hour has passed";
    EXPECT_TRUE(panel->_bSecondCastleAlarm) << "that comes half a minute before the battle";
    EXPECT_FALSE(IsShown(panel->_CastlePointCon));
    PassSeconds(4);
    EXPECT_FALSE(panel->_bSecondCastleAlarm);
    // In all 34 seconds have passed, which lies between the start at 31 and the end at 40, so the
    // battle is on and points are shown. Ten more lead beyond the end.
    PassSeconds(30);
    EXPECT_TRUE(IsShown(panel->_CastlePointCon));
    EXPECT_EQ(panel->_Text_CastleLimitTimeT->GetText(), GameMain::GetTranslationFile("UI.CASTLE_LIMITED.TIME"));
    PassSeconds(10);
    EXPECT_EQ(panel->_Text_CastleLimitTime->GetText(), "-");
    // Without a clan there is no entry to take the points from, so the text has to be a plain
    // zero.
    panel->CastleRankingUpdate(); // the player has no clan
    EXPECT_EQ(panel->_Text_CastlePoint->GetText(), "0점");
}

TEST_F(InDungeonTest, AFloorThatWasLostToTheClockCanBeTriedAgain) {
    Game().icur_Floor = 1;
    Game().icurrent_Count = 2;
    Game().utower_EndTimeStamp = Now() + 2;
    Enter(Map::TrainingCave);
    // The end is two seconds ahead and no answer of a server arrives. The panel itself has to
    // notice the end and open the result.
    PassSeconds(4);
    const auto result = manager->Find<UICon_Confirm_InfinityTower>(enum_UICon::UICon_Confirm_InfinityTower);
    ASSERT_TRUE(IsShown(result));
    EXPECT_TRUE(IsShown(result->_Btn_Retry));
}

TEST_F(InDungeonTest, TheNextFloorIsOfferedToWhoMayEnterIt) {
    Game().icur_Floor = 5; // this floor is for level 5, the next one for level 9
    Game().icurrent_Count = 2;
    Enter(Map::TrainingCave);
    // Level 8 is just below what the next floor needs and 9 just reaches it, so the limit itself
    // is enough to enter. The button on the panel follows the level, while the one in the result
    // is shown in both rounds.
    for (const int level : {8, 9}) {
        me->level = level;
        panel->InfinityDungeonClear();
        EXPECT_EQ(IsShown(panel->NextButtonCon), level == 9);
        manager->Confirm_InfityTower_Result(UICon_Confirm_InfinityTower::Cleared);
        App::RunFrames(3);
        const auto result = manager->Find<UICon_Confirm_InfinityTower>(enum_UICon::UICon_Confirm_InfinityTower);
        EXPECT_TRUE(IsShown(result->_Btn_Next)) << "here the server refuses";
    }
}

TEST_F(InDungeonTest, OtherSectionsOfTheForsakenLandCloseWithTheDay) {
    for (const int score : {1'000'000, 0}) { // all sections are open, and then a new day begins
        Game().iForsakenLandRankInfo_MyScore = score;
        panel->Update_ForsakenLand_ScoreText();
        // The forsaken land isn't entered here, so the switch of each way is read by itself and
        // not whether it can be seen. It sits on the parent of the text, which closes the whole
        // way and not just its words.
        for (const auto& way : {panel->Text_ForsakenLand_NextFloor_Left, panel->Text_ForsakenLand_NextFloor_Right})
            EXPECT_EQ(way->Object().Parent()->ActiveSelf(), score != 0);
    }
}

// Who falls and rises there appears on the map once more.
TEST_F(InDungeonTest, ADailyDungeonKeepsItsEnd) {
    constexpr int Daily = 51;
    Game().dungeonCurID = Daily;
    Game().dungeonCurFloor = 1;
    // The end is kept in a variable as well, so that it can be compared after MapCheck has run.
    // Appearing on the map again must neither move nor clear it.
    const uint32_t end = Game().dungeonEndTimeStamp = Now() + 40;
    Enter(Map::SpecialDungeon);
    EXPECT_EQ(EndOfPlace(Map::SpecialDungeon), end);
}

TEST_F(InDungeonTest, EachPlaceTellsWhenItEnds) {
    GameMain& game = Game();
    // The numbers are all different, so each result shows which field it came from. A special
    // dungeon ends with its charged time, 20. A ranking dungeon has to give 10, although a charged
    // time is still stored. A place without an end gives 0.
    game.dungeonEndTimeStamp = 10;
    game.dungeonEndTimeStamp_Charge = 20; // of an earlier dungeon, for places that sell no time
    game.bangpaRaidEndTimeStamp = 30;
    game.utower_EndTimeStamp = 40;
    for (const auto& [type, end] : std::map<Map, uint32_t>{{Map::Normal, 0},
                                                           {Map::SpecialDungeon, 20},
                                                           {Map::RankingDungeon, 10},
                                                           {Map::BangpaBossRaidField, 30},
                                                           {Map::TrainingCave, 40}})
        EXPECT_EQ(EndOfPlace(type), end) << ToInt(type);
    game.bossraidEndTimeStamp = 50;
    game.bossRaidDungeonExitTimeStamp = 60;
    // Both times of the raid are set from the start, so the state alone decides: none while
    // players gather, 50 during the fight and 60 once it is won.
    for (const auto& [state, end] :
         {std::pair(BossRaidState::Gathers, 0U), {BossRaidState::Fights, 50U}, {BossRaidState::IsWon, 60U}}) {
        game.bossRaidDungeonState = state;
        EXPECT_EQ(EndOfPlace(Map::BossRaid), end) << state;
    }
}

TEST_F(InDungeonTest, TheTimeOfAFloorStopsWithItsVictory) {
    Game().icur_Floor = 1;
    Game().utower_EndTimeStamp = Now() + 100;
    Enter(Map::TrainingCave);
    EXPECT_NE(panel->Text_LimitTime->GetText(), "-");
    panel->InfinityTowerTimeOff();
    // About 98 seconds would still be left here. The dash has to last for two more seconds, since
    // a countdown that went on running would write a time over it.
    PassSeconds(2);
    EXPECT_EQ(panel->Text_LimitTime->GetText(), "-");
}

TEST_F(InDungeonTest, TheContestOfDamageNeverCountsUpAndShowsItsLastZero) {
    // Enter isn't used, because it runs frames, and the texts below are compared to the exact
    // second.
    CurrentMap()->MapType = Map::DPS;
    panel->MapCheck();
    const auto time = [](uint32_t seconds) { return DurationText(seconds); };
    Game().dungeonEndTimeStamp = Now() + 20;
    panel->DPSUI_SwitchToState(DamageContest::Waits);
    EXPECT_EQ(panel->Text_LimitTime->GetText(), time(20));
    // The end moves to 50 seconds ahead, but the text has to stay at 20, as the time shown may
    // never rise.
    Game().dungeonEndTimeStamp += 30;
    panel->DPSDungeonTimeProcess_IDLE();
    EXPECT_EQ(panel->Text_LimitTime->GetText(), time(20));
    // Now just 5 seconds are left (20 + 30 - 45). The text still goes from 20 to 19, because one
    // call takes it down by one step and doesn't jump to the new value.
    Game().dungeonEndTimeStamp -= 45;
    panel->DPSDungeonTimeProcess_IDLE();
    EXPECT_EQ(panel->Text_LimitTime->GetText(), time(19));
    // The end is this very moment, so zero is shown first, and the dash replaces it only when time
    // goes on.
    Game().DPSDungeonQuitTimeStamp = Now();
    panel->DPSUI_SwitchToState(DamageContest::Leaves);
    EXPECT_EQ(panel->Text_LimitTime->GetText(), time(0));
    PassSeconds(2);
    EXPECT_EQ(panel->Text_LimitTime->GetText(), "-");

    const auto asks = [this] { return manager->IsUIConActive(enum_UICon::UICon_Confirm_DPSDungeonStart); };
    // Closing all windows must not get rid of the question whether to begin. It goes away when the
    // map is another one, which MapCheck notices below.
    manager->AllUIClose(true);
    EXPECT_TRUE(asks()) << "until the player begins";
    CurrentMap()->MapType = Map::Normal;
    panel->MapCheck();
    EXPECT_FALSE(asks());
}

TEST_F(InDungeonTest, APlaceIsLeftAfterAQuestion) {
    BringMainScreen();
    for (const auto& [type, asks] : std::map<Map, bool>{{Map::Normal, false},
                                                        {Map::SpecialDungeon, true},
                                                        {Map::TrainingCave, true},
                                                        {Map::PartyDungeon, true},
                                                        {Map::BossRaid, true}}) {
        // The type is set without MapCheck, since the click itself has to decide by the current
        // map whether there is anything to leave.
        CurrentMap()->MapType = type;
        panel->ClickTimeDungeonOut();
        App::RunFrames(4);
        EXPECT_EQ(manager->IsUIConActive(enum_UICon::UICon_Confirm_Type1), asks) << ToInt(type);
        // The question is closed in each round, or the next map would seem to ask because of the
        // click before.
        manager->AllUIClose(true);
        App::RunFrames(2);
    }
}

TEST_F(InDungeonTest, NothingOfAnotherVisitIsLeft) {
    Game().dungeonEndTimeStamp = Now() + 100;
    Game().rankingDungeonIdleTime = Now() + 30;
    Enter(Map::RankingDungeon);
    EXPECT_TRUE(IsShown(panel->RankingDungeonTimeCon));
    // This changes the title of the time to that of leaving. It is done by hand, so that there is
    // something that the next visit has to put back.
    panel->DPSUI_SwitchToState(DamageContest::Leaves);
    App::RunFrame(0.1);
    EXPECT_EQ(panel->Text_LimitTimeT->GetText(), "퇴장 까지");

    Game().rankingDungeonIdleTime = 0; // as when the next visit begins
    // The type of the map is the same as before, so a change of type can't be what resets the
    // panel. Entering has to bring back the usual title and hide the time of waiting, which is now
    // 0.
    Enter(Map::RankingDungeon);
    EXPECT_FALSE(IsShown(panel->RankingDungeonTimeCon));
    EXPECT_EQ(panel->Text_LimitTimeT->GetText(), "남은 시간");
}

TEST_F(InDungeonTest, WhoComesBackIntoARaidSeesItsTime) {
    Enter(Map::BossRaid);
    EXPECT_EQ(panel->Text_BossRaidRemainTime->GetText(), "-");
    Game().bossRaidDungeonState = BossRaidState::Fights;
    Game().bossraidEndTimeStamp = Now() + 600;
    // State and end arrive after the player has entered, as they do for someone who comes back.
    // This call has to start the time without another MapCheck.
    panel->BossRaidUpdate();
    PassSeconds(3);
    EXPECT_EQ(panel->Text_BossRaidRemainTimeT->GetText(), "남은 시간");
    EXPECT_NE(panel->Text_BossRaidRemainTime->GetText(), "-");
}

TEST_F(InDungeonTest, MapsOfTheFieldThatCloseHaveTheirTimesAndExit) {
    const auto field = Templates::Make<BSUI_TimeOut>("BSUI_TimeOut", canvas);
    const auto rows = [&] {
        return std::ranges::count_if(field->_List_TextSet, [](const auto& row) { return IsShown(row); });
    };
    // A way out may be active and yet be fully transparent, so its opacity is checked as well.
    const auto isSeen = [](const Ref<SceneObject>& way) {
        return way->ActiveInHierarchy() && CanvasGroup::OpacityOf(*way) > 0;
    };
    Game().worldBangPaEndTimeStamp = Now() + 100;
    Game().worldBangPaChargeEndTimeStamp = Now() + 700;
    BringMainScreen();
    // Enter calls MapCheck on the panel alone. The other part is reached through the main screen,
    // so it has to be known there before the first map is entered.
    manager->BaseScreenUI_->BSUI_TimeOut_ = field;
    // The second value is the number of rows with times. WorldBangPa comes twice, because after a
    // map with one row the second row has to come back.
    const std::tuple<Map, int, bool> maps[] = {{Map::BossArea, 0, true},
                                               {Map::WorldBangPa, 2, true},
                                               {Map::BangpaBossRaidField, 1, true},
                                               {Map::WorldBangPa, 2, true}};
    for (const auto& [type, count, hasExit] : maps) {
        Enter(type);
        EXPECT_EQ(rows(), count) << ToInt(type);
        EXPECT_EQ(IsShown(field->_Obj_ExitButon), hasExit) << ToInt(type);
        // The two values have to differ, so exactly one of the two exits is seen: neither both at
        // once nor none at all.
        EXPECT_NE(isSeen(field->_Obj_ExitButon), isSeen(panel->ExitButton)) << ToInt(type) << ": one leads out";
    }
    // The second row shows the charged time on its own, which is 700 - 100 = 600 seconds.
    EXPECT_EQ(field->_List_TextSet[1]->_Text_Right->GetText(), DurationText(600));
    // This end lies 50 seconds before that of the basic time. The difference would be negative, so
    // a dash has to be shown instead of a duration.
    Game().worldBangPaChargeEndTimeStamp = Now() + 50; // of an earlier contest
    Enter(Map::WorldBangPa);
    EXPECT_EQ(field->_List_TextSet[1]->_Text_Right->GetText(), "-");
}
