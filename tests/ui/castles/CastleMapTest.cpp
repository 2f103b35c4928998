// The map of a siege with its buttons, the way to those who carry a sacred object's power, and notices of sieges.
#include "ui/castles/SiegeMapFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/records/BuffRecords.h"
#include "game/records/SocialRecords.h"
#include "game/rules/SiegeRules.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeSchedule.h"
#include "ui/castles/notices/UICon_Confirm_BossAppearMsg.h"
#include "ui/castles/notices/UICon_Confirm_CastleEnd.h"
#include "ui/castles/notices/UICon_Confirm_CastleMsg.h"
#include "ui/castles/siege/Castle_FindPath.h"
#include "ui/castles/siege/Sinmul_HitAnimation.h"
#include "ui/castles/siege/UICon_QuickCastle.h"
#include "ui/framework/widgets/Alarm.h"
#include "world/FieldNews.h"

using CastleMapTest = SiegeMapFixture;

// Each case sets the map and the state of life first and then tells the side, so the button is
// worked out with them in place. A living attacker on the castle map can go nowhere, for example,
// while a fallen one there is offered the way back to SouthCamp.
TEST_F(CastleMapTest, TheButtonLeadsWhereTheSideMayGo) {
    using enum enum_MapType;
    using enum DeadOrAlive;
    using CastlePlace::SouthCamp, CastlePlace::YardOfDefenders, CastlePlace::LowerCourt;
    using SiegeRules::Attackers, SiegeRules::Defenders, SiegeRules::NoSide;
    // Turns the side used by the news into the team kept for the player. A side that neither
    // attacks nor defends, such as Watches, ends as NoSide.
    const auto teamOf = [](int side) { return side == Attacks ? Attackers : side == Defends ? Defenders : NoSide; };
    struct Request {
        int Type, First, Second; // an action and its values
    };
    struct Case {
        int Side;
        enum_MapType Where;
        DeadOrAlive State;
        const char* Text;
        std::optional<Request> Asks;
    };
    // The way to the camp carries SouthCamp in both values, whether by ComeBack or by Move; the
    // moves of defenders leave the second value 0. Both values are compared below, so a mix-up of
    // the two forms shows.
    const Request comeBack{CastleAction::ComeBack, SouthCamp, SouthCamp},
        toCamp{CastleAction::Move, SouthCamp, SouthCamp}, toYard{CastleAction::Move, YardOfDefenders, 0},
        toCourt{CastleAction::Move, LowerCourt, 0};
    const Case cases[]{
        {Attacks, CastleMap, ALIVE, "UI.SIEGE.WARPUSE.MSG.1", {}},
        {Attacks, CastleMap, DEAD, "UI.SIEGE.WARPUSE.MSG.2", comeBack},
        {Attacks, Normal, ALIVE, "UI.SIEGE.WARPUSE.MSG.4", toCamp},
        {Defends, CastleMap, ALIVE, "UI.SIEGE.WARPUSE.MSG.3", toCourt},
        {Defends, Normal, DEAD, "UI.SIEGE.WARPUSE.MSG.3", toYard},
        {Watches, Normal, ALIVE, "Castle_WorldMap.WarpUse_Check.395.41", {}},
        {Watches, CastleMap, ALIVE, "Castle_WorldMap.WarpUse_Check.395.41", {}},
    };
    for (const Case& now : cases) {
        SCOPED_TRACE(fmt::format("{} {} {}", now.Side, ToInt(now.Where), now.Text));
        here->MapType = now.Where;
        me->deadOrAlive = now.State;
        Tell({.Side = now.Side});
        EXPECT_EQ(me->castleteam, teamOf(now.Side));
        EXPECT_EQ(Button(), GameMain::GetAutoTranslate(now.Text));
        // Drops what was sent while the side was told, so the count after the tap covers the tap
        // alone.
        Forget();
        EXPECT_TRUE(Tap(&map->Image_Warp->Object())); // also tells why it does nothing
        // This has to stop the test when the count is wrong, because a packet is read from the
        // record just below.
        ASSERT_EQ(Sent().Count(), now.Asks ? 1 : 0);
        if (!now.Asks) continue;
        const auto sent = Sent<CP_CastleProcess>();
        // The braces copy the field and refuse a narrowing conversion, so a packet field that grew
        // wider than int would no longer compile here.
        EXPECT_EQ(int{sent._i32Type}, now.Asks->Type);
        EXPECT_EQ(int64_t{sent._i64Value1}, now.Asks->First);
        EXPECT_EQ(int{sent._i32Value2}, now.Asks->Second);
        Forget();
    }
}

TEST_F(CastleMapTest, AnOlderSiegeHidesNoWayIntoAnotherBattle) {
    const auto quick = Open<UICon_QuickCastle>(enum_UICon::UICon_QuickCastle);
    // The next line dereferences the window, so the test must end here if it couldn't be opened.
    ASSERT_TRUE(quick);
    EXPECT_TRUE(IsShown(quick->_CastleListCon));
}

// A life of 0 hides the mark and other lives move its slider. The later news check the way back
// too: a mark that was hidden has to return when its life rises above 0.
TEST_F(CastleMapTest, FallenGatesAndObjectsVanish) {
    Tell({.Side = Defends, .Gates = {0, 60, 0}, .Objects = PackedLives({100, 0, 50, 0})});
    EXPECT_FALSE(IsShown(map->rect_CastleGate[0]));
    EXPECT_TRUE(IsShown(map->rect_CastleGate[1]));
    EXPECT_EQ(map->slider_CastleGateHP[1]->Value(), 60);
    // This mark goes with the third gate: it is hidden while that gate has 0 and shown again once
    // the gate is told with 70.
    EXPECT_FALSE(IsShown(map->rect_SubInnerGate[0]));
    EXPECT_FALSE(IsShown(map->rect_Sinmul[1]));
    EXPECT_EQ(map->slider_SinmulHP[2]->Value(), 50);
    Tell({.Side = Defends, .Gates = {0, 60, 70}}); // the inner gate stands again
    EXPECT_TRUE(IsShown(map->rect_CastleGate[2]));
    EXPECT_TRUE(IsShown(map->rect_SubInnerGate[0]));
    // NorthGate doesn't depend on the life of gate 0, which is still 0 here; it goes when the
    // gates are given as {} below.
    EXPECT_TRUE(IsShown(map->NorthGate));
    Tell({.Side = Defends, .Gates = {}});
    EXPECT_FALSE(IsShown(map->NorthGate)) << "strong points have no gates";
}

// Another holder gets a named mark beside the player's own point. When the player is the holder,
// his point gives way, and news without a holder bring the point back and remove the mark.
TEST_F(CastleMapTest, WhoCarriesThePowerIsMarkedWithIt) {
    Tell({.Holder = "설화"});
    EXPECT_TRUE(IsShown(map->rect_MyPoint));
    EXPECT_TRUE(IsShown(map->rect_SinmulBuff[1]));
    EXPECT_EQ(map->text_SinmulBuff_Name[1]->GetText(), "설화");
    const Vector2 before = map->rect_SinmulBuff[1]->AnchoredPosition();
    SP_CASTLE_WORLDMAP_POS place;
    place.Unique = 1;
    // Both coordinates travel in one number, each put into its own part by NarrowTile and joined
    // with |.
    place._poition = NarrowTile::X.Of(30) | NarrowTile::Y.Of(30);
    Arrives(place);
    EXPECT_GT(map->rect_SinmulBuff[1]->AnchoredPosition().Y, before.Y);
    // The holder is recognised by name, so the player's own name is what makes his point
    // disappear.
    Tell({.Holder = me->userName});
    EXPECT_FALSE(IsShown(map->rect_MyPoint));
    // No holder is named in this news, which has to clear the one told before.
    Tell({.Side = Attacks});
    EXPECT_FALSE(IsShown(map->rect_SinmulBuff[1]));
    EXPECT_TRUE(IsShown(map->rect_MyPoint));
}

TEST_F(CastleMapTest, ItFollowsThePlayer) {
    Tell({});
    const Vector2 before = map->rect_MyPoint->AnchoredPosition();
    // The tile is stored and also passed with the event, so the map gets the same position whether
    // it reads the player or the argument.
    me->finaltilexy = {40, 60, 0};
    FieldNews::OwnTileChanged.Fire(me->finaltilexy);
    EXPECT_NE(map->rect_MyPoint->AnchoredPosition(), before);
}

TEST_F(CastleMapTest, AnObjectIsOnTheMapWhileNobodyHasItsPower) {
    Tell({});
    // The order matters: Back proves something only after Taken has hidden the mark. The first
    // element names std::pair so that the braces after it get their type.
    for (const auto& [what, isThere] :
         {std::pair(ObjectNews::Challenged, true), {ObjectNews::Taken, false}, {ObjectNews::Back, true}}) {
        SP_CASTLE_SINMUL_BROADCAST news;
        // Objects count from one in this packet but from zero in the map's lists, hence the + 1
        // here and the plain SecondObject in the check.
        news._ui32Type = news.News.Of(ToInt(what)) | news.Object.Of(SecondObject + 1);
        news._strCharName_1 = "설화";
        Arrives(news);
        EXPECT_EQ(IsShown(map->rect_Sinmul[SecondObject]), isThere) << ToInt(what);
    }
}

TEST_F(CastleMapTest, TheWayThereIsOpenAgainAfterAWhile) {
    // 125 seconds are 2 minutes and 5 seconds, so the expected "02:05" also shows that both parts
    // are padded to two digits.
    constexpr uint32_t Wait = 125; // seconds
    const std::string waiting = GameMain::GetTranslationFile("UI.CASTLE.WORLDMAP.WARP.COOLTIME");
    for (const auto& [side, state, text] : {std::tuple(Defends, DeadOrAlive::ALIVE, "UI.SIEGE.WARPUSE.MSG.3"),
                                            // A player who has fallen comes back to life here.
                                            std::tuple(Attacks, DeadOrAlive::DEAD, "UI.SIEGE.WARPUSE.MSG.2")}) {
        // The state must be set before the news, since it decides which text returns after the
        // wait.
        me->deadOrAlive = state;
        Tell({.Side = side, .Wait = Wait});
        EXPECT_EQ(Button(), waiting + "02:05");
        EXPECT_FALSE(map->Image_Warp->TakesTouches);
        // Goes one second past the wait; the frames that follow let the button notice it. The
        // second round then has to lock the opened button again.
        Clock::Advance(Wait + 1);
        App::RunFrames(Arrived);
        EXPECT_EQ(Button(), GameMain::GetTranslationFile(text));
        EXPECT_TRUE(map->Image_Warp->TakesTouches);
    }
}

TEST_F(CastleMapTest, MarksGrowLessThanTheMap) {
    Tell({.Side = Defends});
    // Waits 30 frames for the zoom before it reads. The map's scale is written in full and must
    // land exactly on 3, 6 or 1, while the mark's is rounded to a tenth.
    const auto scales = [&] {
        App::RunFrames(30);
        return fmt::format("{} {:.1f}", map->LocalContainer->Object().LocalScale().X,
                           map->rect_Sinmul[0]->Object().LocalScale().X);
    };
    // At scale 3 a mark has 0.5, together 1.5; at scale 6 it has about 0.3, together about 1.8. So
    // marks still grow, but far less than the map.
    map->PlusZoom();
    EXPECT_EQ(scales(), "3 0.5");
    map->PlusZoom();
    map->PlusZoom();
    EXPECT_EQ(scales(), "6 0.3");
    // A single reduce goes from 6 straight back to 1, not one step down.
    map->ClickZoom(ToInt(ZoomType::reduce));
    EXPECT_EQ(scales(), "1 1.0");
}

// --- The way to them

TEST_F(CastleMapTest, OnlyWhoHasAPowerIsFollowedAndItsObjectIsMarkedAsTaken) {
    const auto path = Templates::Make<Castle_FindPath>("Castle_FindPath", canvas);
    path->FollowHolder(SecondObject); // nobody has its power
    EXPECT_FALSE(IsShown(path->Effect_Sinmul[SecondObject]));
    Tell({.Holder = "설화"});
    // Without this the request read below could be one that the news caused, not the one from
    // FollowHolder.
    Forget();
    path->FollowHolder(SecondObject);
    EXPECT_TRUE(Game().dic_SinmulBuff_OnOff.Get(SecondObject));
    Sent<CP_CASTLE_WORLDMAPINFO_POS>();
    // ShowTaken gets no index: it marks the object that was followed last, and the others stay
    // unmarked.
    path->ShowTaken();
    EXPECT_TRUE(IsShown(path->Effect_SinmulKill[SecondObject]));
    EXPECT_FALSE(IsShown(path->Effect_SinmulKill[FirstObject]));
}

TEST_F(CastleMapTest, NobodyLooksForHimself) {
    const auto path = Templates::Make<Castle_FindPath>("Castle_FindPath", canvas);
    // The object has another holder here, so a refusal to follow can't come from a missing name;
    // it has to come from the player's own buff.
    Tell({.Holder = "설화"});
    Forget();
    // The buff's number depends on both object and side. Its key alone counts for the check, so
    // nullptr will do as the value.
    me->dicApplyBuff.Add(SiegeRules::BuffOf(SiegeRules::BlueDragon, SiegeRules::Attackers), nullptr);
    EXPECT_TRUE(Castle_FindPath::IsCarriedByPlayer(SecondObject));
    EXPECT_FALSE(Castle_FindPath::IsCarriedByPlayer(FirstObject));
    path->FollowHolder(SecondObject);
    EXPECT_FALSE(IsShown(path->Effect_Sinmul[SecondObject]));
    EXPECT_EQ(Sent().Count(), 0);
    // The attackers' buff is still in the list, but with the changed team another number is looked
    // up and not found.
    me->castleteam = SiegeRules::Defenders;
    EXPECT_FALSE(Castle_FindPath::IsCarriedByPlayer(SecondObject)) << "defenders get another buff";
}

// The map is told nothing here, so the broadcast is the one source of the holder's name.
TEST_F(CastleMapTest, WhoTakesAPowerCanBeFollowedBeforeTheMapTellsOfHim) {
    const auto path = Templates::Make<Castle_FindPath>("Castle_FindPath", canvas);
    SP_CASTLE_SINMUL_BROADCAST news;
    news._ui32Type = news.News.Of(ToInt(ObjectNews::Taken)) | news.Object.Of(SecondObject + 1);
    news._strCharName_1 = "설화";
    Arrives(news);
    path->FollowHolder(SecondObject);
    EXPECT_TRUE(IsShown(path->Effect_Sinmul[SecondObject]));
}

TEST_F(CastleMapTest, AnObjectFlashesWhenItIsHit) {
    const auto flash = Templates::Make<Sinmul_HitAnimation>("Sinmul_HitAnimation", canvas);
    flash->HitAnimation();
    // Three frames lie within the flash, when green has dropped below its full value; 60 more must
    // bring the picture back to exact white.
    App::RunFrames(3);
    const Color now = flash->Img_My->GetColor();
    EXPECT_LT(now.G, 1);
    App::RunFrames(60);
    EXPECT_EQ(flash->Img_My->GetColor(), Color::White);
}

// --- Notices

TEST_F(CastleMapTest, TheSameNoticeWaitsAWhile) {
    const auto banner = Templates::Make<UICon_Confirm_CastleMsg>("UICon_Confirm_CastleMsg", canvas);
    // Hides the alarm before each call, so the result tells whether this very notice was shown and
    // not whether an earlier one is still there.
    const auto tell = [&](const char* text, bool canRepeatAtOnce) {
        banner->alarmObj->Object().SetActive(false);
        banner->Set(text, canRepeatAtOnce, CastleMsg_EffType::None, CastleMsg_ImgType::CastleGate_South);
        return IsShown(banner->alarmObj);
    };
    const auto colour = [&] { return banner->alarmObj->Text->GetColor(); };
    EXPECT_TRUE(tell("남문", false));
    // The tone differs along with the repeat flag: the notice shown with false is Bad, the later
    // one with true is Good.
    EXPECT_EQ(colour(), Alarm::ColourOf(MessageTone::Bad));
    Clock::Advance(1);
    // One second after its first showing the same text is held back; the calls with true below get
    // past that wait, even twice in a row.
    EXPECT_FALSE(tell("남문", false));
    EXPECT_TRUE(tell("남문", true));
    EXPECT_TRUE(tell("남문", true));
    EXPECT_EQ(colour(), Alarm::ColourOf(MessageTone::Good));
    // The text was first shown 5 seconds ago and last shown 4 seconds ago, which is long enough
    // for it to be accepted again.
    Clock::Advance(4);
    EXPECT_TRUE(tell("남문", false));
    App::RunFrames(150);
    EXPECT_FALSE(IsShown(banner->alarmObj));
}

TEST_F(CastleMapTest, AVictoryGlowsOnlyBehindItsOwnNotice) {
    const auto banner = Templates::Make<UICon_Confirm_BossAppearMsg>("UICon_Confirm_BossAppearMsg", canvas);
    const Ref<SceneObject> glow = banner->EffCon[ToInt(CastleMsg_EffType::Win)];
    banner->Set("쓰러뜨렸다", CastleMsg_EffType::Win);
    EXPECT_TRUE(IsShown(glow));
    Pass(1.1); // notices are shown one after the other
    banner->Set("나타났다", CastleMsg_EffType::None);
    // The second notice is checked a frame later, when its turn has come; the glow of the first
    // must be gone by then.
    App::RunFrames(1);
    EXPECT_FALSE(IsShown(glow));
}

TEST_F(CastleMapTest, TheEndOfASiegeIsToldForFiveSeconds) {
    const auto end = Templates::Make<UICon_Confirm_CastleEnd>("UICon_Confirm_CastleEnd", canvas);
    end->Set(CastleMsg_EffType::Win, "이겼다");
    EXPECT_TRUE(IsShown(end->WinEffect));
    // The same victory is told outside the castle map, where DrawEffect has to take the place of
    // WinEffect.
    here->MapType = enum_MapType::Normal;
    end->Set(CastleMsg_EffType::Win, "이겼다");
    EXPECT_FALSE(IsShown(end->WinEffect));
    EXPECT_TRUE(IsShown(end->DrawEffect));
    // Closing right after the notice has no visible effect: the window stays until its time is
    // over.
    end->Close();
    EXPECT_TRUE(IsShown(end));
    // Five seconds are 300 frames at 60 a second; the 10 more leave room at the end.
    App::RunFrames(310);
    EXPECT_FALSE(IsShown(end));
}
