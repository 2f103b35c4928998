// What the main screen shows of sieges, and of hunting grounds that are open for a while.
#include "ui/maps/MapScreenTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/records/AppliedStates.h"
#include "game/records/CastleRecords.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/SiegeRules.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Castles.h"
#include "tables/TextData_Define.h"
#include "ui/HeldServerClock.h"
#include "ui/castles/PackedLives.h"
#include "ui/castles/siege/Castle_FindPath.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

// Feeds the main screen with siege stages, news of the castle and opening times, and checks which
// signs, panels, colours and clocks it shows. The input takes two ways: a test changes the game's
// state or the table of defines and then calls a method of the screen, or it fills a message and
// passes it to Arrives as if the server had sent it. The kind of map stored under Here matters as
// well, since the castle's map shows its panel where others show a button. Most times are given
// relative to now, and then frames or seconds pass.
class SiegeScreenTest : public MapScreenTest {};

TEST_F(SiegeScreenTest, SiegeStagesCountDownAlsoBehindAHiddenSign) {
    Game().Base_SiegeState = Siege_State::Ready;
    // 3700 seconds are 1 hour, 1 minute and 40 seconds, so 01:01:40.
    screen->SiegeIcon_Setting(3700);
    EXPECT_TRUE(screen->Btn_Siege->ActiveSelf());
    EXPECT_EQ(screen->Text_Siege->GetText(), "01:01:40");
    // The countdown keeps its end and not the time left. Hiding and showing the sign must leave
    // this value alone, or the clock would start anew.
    const uint32_t end = screen->fSiege_RemainT.End;
    // On the castle's own map the button is hidden, but the repeated call that counts down goes
    // on, so the time is right when the player leaves.
    Game().mapManage->mapInfoDic.Set(Here, MakeSmallMap("{}", "CastleMap"));
    screen->SiegeIcon_FieldCheck();
    EXPECT_FALSE(screen->Btn_Siege->ActiveSelf());
    EXPECT_TRUE(screen->IsDelayed("SiegeTime_Set"));
    Game().mapManage->mapInfoDic.Set(Here, MakeSmallMap("{}"));
    screen->SiegeIcon_FieldCheck();
    EXPECT_TRUE(screen->Btn_Siege->ActiveSelf());
    EXPECT_EQ(screen->fSiege_RemainT.End, end);
    // The end of the siege stops the countdown as well, and doesn't just hide the button.
    Game().Base_SiegeState = Siege_State::End;
    screen->SiegeIcon_FieldCheck();
    EXPECT_FALSE(screen->Btn_Siege->ActiveSelf());
    EXPECT_FALSE(screen->IsDelayed("SiegeTime_Set"));
}

TEST_F(SiegeScreenTest, WhoStandsAtTheCastleSeesEachStageInItsPanel) {
    Game().mapManage->mapInfoDic.Set(Here, MakeSmallMap("{}", "CastleMap"));
    const Ref<SceneObject> panel = screen->PanelOfSiege();
    for (Siege_State stage : {Siege_State::Ready, Siege_State::Eve, Siege_State::Ing}) {
        SCOPED_TRACE(ToInt(stage));
        // Closed before each stage, so that every stage has to open the panel by itself and can't
        // profit from the one before.
        panel->SetActive(false);
        Game().Base_SiegeState = stage;
        screen->SiegeIcon_Setting(60);
        EXPECT_TRUE(panel->ActiveSelf());
        EXPECT_FALSE(screen->Btn_Siege->ActiveSelf());
    }
}

TEST_F(SiegeScreenTest, AFallenGateStaysGreyUntilTheNextSiege) {
    // Three percentages packed into one number, in the order south, east, north. The first value
    // has the eastern gate at 0, and the second has it whole again while the others stay the same.
    constexpr uint32_t EastFallen = PackedLives({100, 0, 50}), EastStands = PackedLives({100, 100, 50});
    SP_CASTLE_LIVE told;
    told._ui32GateAndTowerHpPer = EastFallen;
    told._ui32SinmulHpPer = AllWhole;
    told._wcSinmulCharacterName_2 = "장보고";
    Arrives(told);
    EXPECT_EQ(screen->Text_SiegeTab_RemainTime->GetText(), "-");
    EXPECT_EQ(screen->Slider_SouthCastleGateHp->Value(), 100);
    EXPECT_EQ(screen->Slider_NorthCastleGateHp->Value(), 50);
    // The later news says 100 for the east, yet the picture stays at half brightness. It becomes
    // white again only with the eve of the next siege, while the southern gate, which never fell,
    // is white throughout.
    told._ui32GateAndTowerHpPer = EastStands;
    Arrives(told);
    EXPECT_EQ(screen->Image_EastCastleGate->GetColor().R, 0.5f);
    EXPECT_EQ(screen->Image_SouthCastleGate->GetColor().R, 1);
    EXPECT_EQ(screen->Text_SinmulBuff_Char[1]->GetText(), "장보고");
    screen->SiegeMap_Msg(Siege_State::Eve, "");
    EXPECT_EQ(screen->Image_EastCastleGate->GetColor().R, 1);
}

TEST_F(SiegeScreenTest, TheSignsOfSacredObjectsComeWhenTheyTellSomething) {
    constexpr uint32_t FirstStruck = PackedLives({99, 100, 100, 100});
    // Reports the state of the sacred objects and tells whether their signs are visible
    // afterwards. The gates are always whole, so only the lives and the holder can make a
    // difference.
    const auto areShown = [&](uint32_t lives, const std::string& holder) {
        SP_CASTLE_LIVE told;
        told._ui32GateAndTowerHpPer = AllWhole;
        told._ui32SinmulHpPer = lives;
        told._wcSinmulCharacterName_1 = holder;
        Arrives(told);
        return IsShown(screen->castle_FindPath);
    };
    // With full lives and no holder there is nothing to tell. One percent of damage is enough to
    // show the signs, and so is a holder, and without both they disappear again.
    EXPECT_FALSE(areShown(AllWhole, ""));
    EXPECT_TRUE(areShown(FirstStruck, ""));
    EXPECT_TRUE(areShown(AllWhole, "장보고"));
    EXPECT_FALSE(areShown(AllWhole, ""));
    // Nothing has happened to the objects, but opening their panel shows the signs anyway.
    screen->CurCastleWar_State(SiegePanel::Objects);
    EXPECT_TRUE(IsShown(screen->castle_FindPath)) << "the player looks at them";
}

// He has missed the news of who has taken it.
TEST_F(SiegeScreenTest, WhoSignsInDuringASiegeCanFollowWhoHasAPower) {
    SP_CASTLE_LIVE told;
    told._ui32GateAndTowerHpPer = told._ui32SinmulHpPer = AllWhole;
    // Only the second object has a holder, so index 1 has the effect and index 0 hasn't. The name
    // in this report is enough for FollowHolder, without news of the taking itself.
    told._wcSinmulCharacterName_2 = "장보고";
    Arrives(told);
    const Ref<Castle_FindPath> signs = screen->castle_FindPath;
    EXPECT_FALSE(IsShown(signs->Effect_SinmulKill[0]));
    EXPECT_TRUE(IsShown(signs->Effect_SinmulKill[1]));
    signs->FollowHolder(1);
    EXPECT_TRUE(IsShown(signs->Effect_Sinmul[1]));
}

// The player can leave a battle in several ways, also straight to the contest of the clans.
TEST_F(SiegeScreenTest, ABattleIsForgottenOnAnyOtherMap) {
    for (const auto& [map, isBattle] : {std::pair("CastleMap", true), {"WorldBangPa", false}, {"Normal", false}}) {
        SCOPED_TRACE(map);
        Game().mapManage->mapInfoDic.Set(Here, MakeSmallMap("{}", map));
        // Each round starts as if he were in the battle, with the castle's number set again, since
        // the round before may have cleared it. Only the castle's map keeps it when the map is
        // entered.
        Game().iNowCastleIndex = HomeCastle;
        SiegeRules::Siege_BroadCast();
        GameMain::MapEntered.Fire(false); // false: it isn't the first map
        EXPECT_EQ(Game().iNowCastleIndex, isBattle ? HomeCastle : 0);
        EXPECT_EQ(Game().signBoardCheck, isBattle);
    }
}

TEST_F(SiegeScreenTest, WhoOccupiesTheCastleIsTimed) {
    // Without a time from the server the clock begins at a minute, and the first second runs at once.
    HeldServerClock clock(1'000'000'000);
    SP_CASTLE_TIMER told;
    // This value means that no time was given. The clock starts at 60 and shows 59 at once.
    told.ui32_EndTime = 0xFFFFFFFF;
    told.ui32_MaxEndTime = 90;
    told.strGuildName = "백호";
    Arrives(told);
    EXPECT_EQ(screen->Text_SiegeTimer->GetText(), "59");
    EXPECT_EQ(screen->Slider_CastleOccupy->Max(), 90);
    // The frames below last only 0.3 seconds together. The three seconds from 59 to 56 come from
    // the server's clock, which the test moves by hand.
    clock.Now += 3;
    App::RunFrames(3, 0.1);
    EXPECT_EQ(screen->Text_SiegeTimer->GetText(), "56");
    // An end of 0 means that nobody occupies the castle any longer, and the display closes.
    told.ui32_EndTime = 0;
    Arrives(told);
    EXPECT_FALSE(screen->OccupyCon->ActiveSelf());
}

TEST_F(SiegeScreenTest, TheCastleButtonShowsTheNextStep) {
    CastleState& castles = Game();
    castles._iCastleTimeIndex = HomeCastle;
    castles._CastleStateTime = std::make_shared<CastleStateTime>();
    const uint32_t now = Game().GetTImestampNowRealTime();
    // Below an hour the clock shows minutes and seconds, so 90 becomes 01:30. From 3600 on it has
    // hours too, and 7500 seconds are 02:05:00.
    const struct {
        uint32_t Left;
        const char* Clock;
    } cases[] = {{90, "01:30"}, {3600, "01:00:00"}, {7500, "02:05:00"}};
    for (const auto& one : cases) {
        // The time for declaring war is just over, so the next step is the battle and the clock
        // counts towards its start.
        castles._CastleStateTime->_uDeclareEndTime = now;
        castles._CastleStateTime->_uBattleStartTime = now + one.Left;
        screen->SetCastleQuickTime();
        EXPECT_NE(screen->_TextCastleQuickTime->GetText().find(one.Clock), std::string::npos)
            << screen->_TextCastleQuickTime->GetText();
        EXPECT_TRUE(screen->Button_CastleOpen->ActiveSelf());
    }
    // No time is left, so the button goes and the repeated call that updates it ends too.
    castles._CastleStateTime->_uBattleStartTime = now;
    screen->SetCastleQuickTime();
    EXPECT_FALSE(screen->Button_CastleOpen->ActiveSelf());
    EXPECT_FALSE(screen->IsDelayed("CastleQuickTimeProcess"));
}

TEST_F(SiegeScreenTest, TheBannerCountsDownToTheNextSiege) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    // From a day on only the days count, so 3 days and 2 hours are D-3. Below that hours are
    // shown, and 270 seconds are just 04:30. The ">" in front of it makes sure that no hours
    // precede the minutes.
    const struct {
        uint32_t Left;
        const char* Text;
    } cases[] = {{3 * 86400 + 7200, "D-3"}, {5 * 3600 + 7 * 60 + 9, "05:07:09"}, {270, ">04:30"}};
    Dictionary<std::string, std::string>& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    for (const auto& one : cases) {
        defines.Set("CastleDday", std::to_string(now + one.Left));
        screen->ShowNextSiege();
        EXPECT_NE(screen->_Text_WorldCastleDday->GetText().find(one.Text), std::string::npos) << one.Text;
    }
}

TEST_F(SiegeScreenTest, TheBannerGivesWayToASiegeAndThenTellsOfTheNextOne) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    Dictionary<std::string, std::string>& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    defines.Set("CastleDday", std::to_string(now + 270));
    screen->ShowNextSiege();
    // While the warp to the siege is open the banner is hidden. Closing the warp brings it back
    // without another call of ShowNextSiege.
    screen->SetCastleWarpActive(HomeCastle, true);
    EXPECT_FALSE(screen->_WorldCastleDday->ActiveSelf());
    screen->SetCastleWarpActive(HomeCastle, false);
    EXPECT_TRUE(screen->_WorldCastleDday->ActiveSelf());
    defines.Set("CastleDday", std::to_string(now - 5)); // this date is past, so the siege of all servers is next
    // The extra minute keeps the time left above two full days while the test runs, so that it
    // stays D-2.
    defines.Set("WorldCastleDday", std::to_string(now + 2 * 86400 + 60));
    screen->ShowNextSiege();
    EXPECT_NE(screen->_Text_WorldCastleDday->GetText().find("D-2"), std::string::npos);
}

TEST_F(SiegeScreenTest, APressOnTheBannerTellsOfTheSiegeThatItIsAbout) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    Dictionary<std::string, std::string>& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    defines.Set("CastleDday", std::to_string(now + 270));
    // Both sieges lie ahead, one in 270 seconds and the other in a day. The banner is about the
    // nearer one, so the press has to show its 700 and not the 5000.
    defines.Set("WorldCastleDday", std::to_string(now + 86400));
    Game()._CastleInfoData = std::make_shared<CastleInfoData>();
    Game()._CastleInfoData->i64CastleDiaBalance = 700;
    Game()._WorldCastleInfoData = std::make_shared<CastleInfoData>();
    Game()._WorldCastleInfoData->i64CastleDiaBalance = 5000;
    screen->ShowNextSiege();
    screen->ClickWorldCastleDday();
    const auto told = Shown<UICon_ConfirmWin_Reward>(enum_UICon::UICon_Confirm_Reward);
    // Stops here if no window has opened, because the next line reads through the pointer.
    ASSERT_TRUE(told);
    EXPECT_EQ(told->Text_OccupyRewardCoin->GetText(), "700");
}

// --- Hunting grounds that several servers share

TEST_F(SiegeScreenTest, AHuntingGroundIsAnnouncedAndHasAButtonWhileItIsOpen) {
    constexpr int Ground = 1, OtherGround = 2;
    constexpr uint32_t Opens = 3, Closes = 6; // so many seconds from now
    const uint32_t now = Game().GetTImestampNowRealTime();
    me->level = 1; // everybody is told of it
    // The ground opens 3 seconds from now and closes after 6, so the button must not be there yet.
    screen->SetUnionEnteranceTime(Ground, now + Opens, now + Closes);
    EXPECT_FALSE(screen->Button_Union->ActiveSelf());
    // Four seconds have passed, which is after the opening at 3 and before the closing at 6.
    Pass(Opens + 1);
    EXPECT_TRUE(manager->Find<UICon>(enum_UICon::UICon_Confirm_BossAppearMsg));
    EXPECT_TRUE(screen->Button_Union->ActiveSelf());
    screen->SetUnionEnteranceTime(OtherGround, now + 100, now + 200); // this only changes what the button opens
    EXPECT_EQ(screen->unionType, OtherGround);
    // Three more seconds make seven, past the end at 6. The button goes then, although the other
    // ground was given a much later end.
    Pass(Closes - Opens);
    EXPECT_FALSE(screen->Button_Union->ActiveSelf());
}
