// The map of a siege with its buttons, the way to those who carry a sacred object's power, and notices of sieges.
#include "ui/ScreenTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/records/BuffRecords.h"
#include "game/records/Social.h"
#include "game/rules/SiegeRules.h"
#include "game/rules/SiegeTabs.h"
#include "map/MapInfo.h"
#include "map/MusicOfTests.h"
#include "map/PlainMap.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/SiegeRest.h"
#include "protocol/WarsAhead.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/SiegeNews.h"
#include "ui/castles/PackedLives.h"
#include "ui/castles/notices/UICon_Confirm_BossAppearMsg.h"
#include "ui/castles/notices/UICon_Confirm_CastleEnd.h"
#include "ui/castles/notices/UICon_Confirm_CastleMsg.h"
#include "ui/castles/siege/Castle_FindPath.h"
#include "ui/castles/siege/Castle_WorldMap.h"
#include "ui/castles/siege/Sinmul_HitAnimation.h"
#include "ui/castles/siege/UICon_QuickCastle.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/framework/MessageTurns.h"
#include "ui/framework/widgets/WaitAndFadeOut.h"
#include "ui/hud/death/UICon_Death.h"
#include "world/FieldNews.h"

namespace {
constexpr int Castle = 901;
constexpr int FirstObject = 0, SecondObject = 1; // places of the white tiger and the blue dragon in all lists
using MapState = SP_CASTLE_WORLDMAPINFO;
constexpr int Defends = MapState::Defends, Attacks = MapState::Attacks, Watches = MapState::LooksOn;

class CastleMapTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Game().realTimeSinceGameStart = 1'000'000;
        here = StandOnMap(Castle);
        here->MapType = enum_MapType::CastleMap;
        here->MapSize = enum_MapSize::Small_128;
        here->MainGroupNum = 0;
        here->InnerMapInfo_[0].i_Group = 0;
        me->finaltilexy = {10, 20, 0};
        window = Open<Uicon_Siege>(enum_UICon::UICon_Siege);
        map = window->control_SiegeMove->Castle_WorldMap;
        window->TabClick(SiegeTab::Ways);
        Forget();
    }
    void Forget() {
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
    }
    struct State {
        int Side = Attacks;
        std::array<uint32_t, 3> Gates{50, 50, 50}; // percent
        uint32_t Objects = AllWhole;
        uint32_t Wait = 0;  // seconds until the player may go there again
        std::string Holder; // who has the power of the second object
    };
    void Tell(const State& state) {
        SP_CASTLE_WORLDMAPINFO message;
        message.iMapIndex = Castle;
        message.ui32CastleGate = message.Side.Of(state.Side);
        for (int bit = message.FirstGate; const uint32_t gate : state.Gates) {
            message.ui32CastleGate |= gate << bit;
            bit += 8;
        }
        message.ui32CastleSinmul = state.Objects;
        message._ui32WarpLimitTick = state.Wait;
        message.SinmulBuffInfos[SecondObject].name = state.Holder;
        Arrives(message);
        App::RunFrames(2);
    }
    std::string Button() const { return map->Text_Warp_RemainTime->GetText(); }

    std::shared_ptr<MapInfo> here;
    Ref<Uicon_Siege> window;
    Ref<Castle_WorldMap> map;
};
} // namespace

TEST_F(CastleMapTest, TheButtonLeadsWhereTheSideMayGo) {
    using enum enum_MapType;
    using enum DeadOrAlive;
    using CastlePlace::SouthCamp, CastlePlace::YardOfDefenders, CastlePlace::LowerCourt;
    using SiegeRules::Attackers, SiegeRules::Defenders, SiegeRules::NoSide;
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
    const Request comeBack{CastleAction::ComeBack, SouthCamp, SouthCamp},
        toCamp{CastleAction::Move, SouthCamp, SouthCamp}, toYard{CastleAction::Move, YardOfDefenders, 0},
        toCourt{CastleAction::Move, LowerCourt, 0};
    const Case cases[]{
        {Attacks, CastleMap, ALIVE, "UI.SIEGE.WARPUSE.MSG.1", {}},
        {Attacks, CastleMap, DEAD, "UI.SIEGE.WARPUSE.MSG.2", comeBack},
        {Attacks, Normal, ALIVE, "UI.SIEGE.WARPUSE.MSG.4", toCamp},
        {Defends, CastleMap, ALIVE, "UI.SIEGE.WARPUSE.MSG.3", toCourt},
        {Defends, Normal, DEAD, "UI.SIEGE.WARPUSE.MSG.3", toYard},
        {Watches, Normal, ALIVE, "UI.CASTLE.MERCENARY_ACCESS.TITLE", {}},
        {Watches, CastleMap, ALIVE, "Castle_WorldMap.WarpUse_Check.395.41", {}},
    };
    for (const Case& now : cases) {
        SCOPED_TRACE(fmt::format("{} {} {}", now.Side, ToInt(now.Where), now.Text));
        here->MapType = now.Where;
        me->deadOrAlive = now.State;
        Tell({.Side = now.Side});
        EXPECT_EQ(me->castleteam, teamOf(now.Side));
        EXPECT_EQ(Button(), GameMain::GetAutoTranslate(now.Text));
        Forget();
        EXPECT_TRUE(Tap(&map->Image_Warp->Object())); // also tells why it does nothing
        ASSERT_EQ(Sent().Count(), now.Asks ? 1 : 0);
        if (!now.Asks) continue;
        const auto sent = Sent<CP_CastleProcess>();
        EXPECT_EQ(int{sent._i32Type}, now.Asks->Type);
        EXPECT_EQ(int64_t{sent._i64Value1}, now.Asks->First);
        EXPECT_EQ(int{sent._i32Value2}, now.Asks->Second);
        Forget();
    }
}

TEST_F(CastleMapTest, OnlyASiegeAsksTheFallenWhereToComeBack) {
    constexpr int NewerBattle = 5;
    Tell({.Side = Attacks});
    for (const auto& [battle, says] : {std::pair(0, "부활 지점 설정"), {NewerBattle, "부활하기"}}) {
        Game().iNowCastleIndex = battle;
        const auto death = Open<UICon_Death>(enum_UICon::UICon_Death);
        ASSERT_TRUE(IsShown(death));
        EXPECT_EQ(death->Text_Resurrection->GetText(), says);
        death->Close();
    }
}

TEST_F(CastleMapTest, AnOlderSiegeHidesNoWayIntoAnotherBattle) {
    const auto quick = Open<UICon_QuickCastle>(enum_UICon::UICon_QuickCastle);
    ASSERT_TRUE(quick);
    EXPECT_TRUE(IsShown(quick->_CastleListCon));
}

TEST_F(CastleMapTest, TheFallenSeesWhenHeComesBack) {
    Tell({.Side = Attacks});
    const auto death = Open<UICon_Death>(enum_UICon::UICon_Death);
    EXPECT_FALSE(IsShown(death->Text_SafePlace));
    me->deadOrAlive = DeadOrAlive::DEAD;
    FieldNews::OwnCharacterDies.Fire(true); // true: he was fighting automatically
    App::RunFrame(0.1);
    EXPECT_TRUE(IsShown(death->Text_SafePlace));
    EXPECT_EQ(death->Text_SafePlace->GetText(), "10초 뒤 진영에서 일어나 자동 전투를 이어갑니다.");
    SP_SIEGE_REST longer;
    longer.iSeconds = 15;
    Arrives(longer);
    FieldNews::OwnCharacterDies.Fire(false);
    App::RunFrame(0.1);
    EXPECT_EQ(death->Text_SafePlace->GetText(), "15초 뒤 우리 편 진영에서 일어납니다.");
}

TEST_F(CastleMapTest, FallenGatesAndObjectsVanish) {
    Tell({.Side = Defends, .Gates = {0, 60, 0}, .Objects = PackedLives({100, 0, 50, 0})});
    EXPECT_FALSE(IsShown(map->rect_CastleGate[0]));
    EXPECT_TRUE(IsShown(map->rect_CastleGate[1]));
    EXPECT_EQ(map->slider_CastleGateHP[1]->Value(), 60);
    EXPECT_FALSE(IsShown(map->rect_SubInnerGate[0]));
    EXPECT_FALSE(IsShown(map->rect_Sinmul[1]));
    EXPECT_EQ(map->slider_SinmulHP[2]->Value(), 50);
    Tell({.Side = Defends, .Gates = {0, 60, 70}}); // the inner gate stands again
    EXPECT_TRUE(IsShown(map->rect_CastleGate[2]));
    EXPECT_TRUE(IsShown(map->rect_SubInnerGate[0]));
}

TEST_F(CastleMapTest, WhoCarriesThePowerIsMarkedWithIt) {
    Tell({.Holder = "설화"});
    EXPECT_TRUE(IsShown(map->rect_MyPoint));
    EXPECT_TRUE(IsShown(map->rect_SinmulBuff[1]));
    EXPECT_EQ(map->text_SinmulBuff_Name[1]->GetText(), "설화");
    const Vector2 before = map->rect_SinmulBuff[1]->AnchoredPosition();
    SP_CASTLE_WORLDMAP_POS place;
    place.Unique = 1;
    place._poition = NarrowTile::X.Of(30) | NarrowTile::Y.Of(30);
    Arrives(place);
    EXPECT_GT(map->rect_SinmulBuff[1]->AnchoredPosition().Y, before.Y);
    Tell({.Holder = me->userName});
    EXPECT_FALSE(IsShown(map->rect_MyPoint));
    Tell({.Side = Attacks});
    EXPECT_FALSE(IsShown(map->rect_SinmulBuff[1]));
    EXPECT_TRUE(IsShown(map->rect_MyPoint));
}

TEST_F(CastleMapTest, ItFollowsThePlayerAndTheNextWar) {
    Tell({});
    const Vector2 before = map->rect_MyPoint->AnchoredPosition();
    me->finaltilexy = {40, 60, 0};
    FieldNews::OwnTileChanged.Fire(me->finaltilexy);
    EXPECT_NE(map->rect_MyPoint->AnchoredPosition(), before);
    Forget();
    Arrives(SP_WARS_AHEAD());
    ExpectSent<CP_CASTLE_WORLDMAPINFO>();
}

TEST_F(CastleMapTest, AnObjectIsOnTheMapWhileNobodyHasItsPower) {
    Tell({});
    for (const auto& [what, isThere] :
         {std::pair(ObjectNews::Challenged, true), {ObjectNews::Taken, false}, {ObjectNews::Back, true}}) {
        SP_CASTLE_SINMUL_BROADCAST news;
        news._ui32Type = news.News.Of(ToInt(what)) | news.Object.Of(SecondObject + 1);
        news._strCharName_1 = "설화";
        Arrives(news);
        EXPECT_EQ(IsShown(map->rect_Sinmul[SecondObject]), isThere) << ToInt(what);
    }
}

TEST_F(CastleMapTest, TheWayThereIsOpenAgainAfterAWhile) {
    constexpr uint32_t Wait = 125; // seconds
    const std::string waiting = GameMain::GetTranslationFile("UI.CASTLE.WORLDMAP.WARP.COOLTIME");
    for (const auto& [side, state, text] : {std::tuple(Defends, DeadOrAlive::ALIVE, "UI.SIEGE.WARPUSE.MSG.3"),
                                            // A player who has fallen comes back to life here.
                                            std::tuple(Attacks, DeadOrAlive::DEAD, "UI.SIEGE.WARPUSE.MSG.2")}) {
        me->deadOrAlive = state;
        Tell({.Side = side, .Wait = Wait});
        EXPECT_EQ(Button(), waiting + "02:05");
        EXPECT_FALSE(map->Image_Warp->TakesTouches);
        Clock::Advance(Wait + 1);
        App::RunFrames(Arrived);
        EXPECT_EQ(Button(), GameMain::GetTranslationFile(text));
        EXPECT_TRUE(map->Image_Warp->TakesTouches);
    }
}

TEST_F(CastleMapTest, MarksGrowLessThanTheMap) {
    Tell({.Side = Defends});
    const auto scales = [&] {
        App::RunFrames(30);
        return fmt::format("{} {:.1f}", map->LocalContainer->Object().LocalScale().X,
                           map->rect_Sinmul[0]->Object().LocalScale().X);
    };
    map->PlusZoom();
    EXPECT_EQ(scales(), "3 0.5");
    map->PlusZoom();
    map->PlusZoom();
    EXPECT_EQ(scales(), "6 0.3");
    map->ClickZoom(ToInt(ZoomType::reduce));
    EXPECT_EQ(scales(), "1 1.0");
}

// --- The way to them

TEST_F(CastleMapTest, OnlyWhoHasAPowerIsFollowedAndItsObjectIsMarkedAsTaken) {
    const auto path = Templates::Make<Castle_FindPath>("Castle_FindPath", canvas);
    path->FollowHolder(SecondObject); // nobody has its power
    EXPECT_FALSE(IsShown(path->Effect_Sinmul[SecondObject]));
    Tell({.Holder = "설화"});
    Forget();
    path->FollowHolder(SecondObject);
    EXPECT_TRUE(Game().dic_SinmulBuff_OnOff.Get(SecondObject));
    Sent<CP_CASTLE_WORLDMAPINFO_POS>();
    path->ShowTaken();
    EXPECT_TRUE(IsShown(path->Effect_SinmulKill[SecondObject]));
    EXPECT_FALSE(IsShown(path->Effect_SinmulKill[FirstObject]));
}

TEST_F(CastleMapTest, NobodyLooksForHimself) {
    const auto path = Templates::Make<Castle_FindPath>("Castle_FindPath", canvas);
    Tell({.Holder = "설화"});
    Forget();
    me->dicApplyBuff.Add(SiegeRules::BuffOf(SiegeRules::BlueDragon, SiegeRules::Attackers), nullptr);
    EXPECT_TRUE(Castle_FindPath::IsCarriedByPlayer(SecondObject));
    EXPECT_FALSE(Castle_FindPath::IsCarriedByPlayer(FirstObject));
    path->FollowHolder(SecondObject);
    EXPECT_FALSE(IsShown(path->Effect_Sinmul[SecondObject]));
    EXPECT_EQ(Sent().Count(), 0);
    me->castleteam = SiegeRules::Defenders;
    EXPECT_FALSE(Castle_FindPath::IsCarriedByPlayer(SecondObject)) << "defenders get another buff";
}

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
    App::RunFrames(3);
    const Color now = flash->Img_My->GetColor();
    EXPECT_LT(now.G, 1);
    App::RunFrames(60);
    EXPECT_EQ(flash->Img_My->GetColor(), Color::White);
}

TEST_F(CastleMapTest, TheMusicOfAFightForAnObjectEndsWithIt) {
    HaveMusic();
    Game().audioSource->Loop = true;
    here->InnerMapInfo_[0].AudioClipName = "Castle";
    const auto heard = [] {
        Pass(4); // so that the old music fades out and the new one in
        return Game().audioSource->Clip ? Game().audioSource->Clip->Name : "";
    };
    const auto challenge = [] {
        SP_CASTLE_SINMUL_BROADCAST news;
        news._ui32Type = news.News.Of(ToInt(ObjectNews::Challenged)) | news.Object.Of(SecondObject + 1);
        Arrives(news);
    };
    const auto tellLife = [](uint32_t percent) { // of the second object
        SP_CASTLE_LIVE news;
        news._ui32SinmulHpPer = PackedLives({100, percent, 100, 100});
        Arrives(news);
    };
    challenge();
    tellLife(60);
    EXPECT_EQ(heard(), "bgm_53_original");
    tellLife(0);
    EXPECT_EQ(heard(), "Castle");

    tellLife(100); // it stands again
    challenge();
    tellLife(60);
    EXPECT_EQ(heard(), "bgm_53_original");
    Pass(30);
    EXPECT_EQ(heard(), "Castle") << "they have given up";
    DataHolder::Instance().AssetBundle_Audio = nullptr;
}

// --- Notices

TEST_F(CastleMapTest, TheSameNoticeWaitsAWhile) {
    const auto banner = Templates::Make<UICon_Confirm_CastleMsg>("UICon_Confirm_CastleMsg", canvas);
    const auto tell = [&](const char* text, bool canRepeatAtOnce) {
        banner->alarmObj->Object().SetActive(false);
        banner->Set(text, canRepeatAtOnce, CastleMsg_EffType::None, CastleMsg_ImgType::CastleGate_South);
        return IsShown(banner->alarmObj);
    };
    const auto colour = [&] { return banner->alarmObj->Text->GetColor(); };
    EXPECT_TRUE(tell("남문", false));
    EXPECT_EQ(colour(), MessageTurns::ColourOf(MessageTone::Bad));
    Clock::Advance(1);
    EXPECT_FALSE(tell("남문", false));
    EXPECT_TRUE(tell("남문", true));
    EXPECT_TRUE(tell("남문", true));
    EXPECT_EQ(colour(), MessageTurns::ColourOf(MessageTone::Good));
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
    App::RunFrames(1);
    EXPECT_FALSE(IsShown(glow));
}

TEST_F(CastleMapTest, TheEndOfASiegeIsToldForFiveSeconds) {
    const auto end = Templates::Make<UICon_Confirm_CastleEnd>("UICon_Confirm_CastleEnd", canvas);
    end->Set(CastleMsg_EffType::Win, "이겼다");
    EXPECT_TRUE(IsShown(end->WinEffect));
    here->MapType = enum_MapType::Normal;
    end->Set(CastleMsg_EffType::Win, "이겼다");
    EXPECT_FALSE(IsShown(end->WinEffect));
    EXPECT_TRUE(IsShown(end->DrawEffect));
    end->Close();
    EXPECT_TRUE(IsShown(end));
    App::RunFrames(310);
    EXPECT_FALSE(IsShown(end));
}
