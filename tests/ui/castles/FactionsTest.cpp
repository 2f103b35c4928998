// The factions: their window, and how the player chooses one.
#include "ui/ScreenTest.h"

#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/records/ClanRecords.h"
#include "game/rules/CampRulesCheck.h"
#include "handlers/castles/Camps.h"
#include "map/MapInfo.h"
#include "map/PlainMap.h"
#include "protocol/Castles.h"
#include "protocol/Quests.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "ui/castles/factions/CampPanels.h"
#include "ui/castles/factions/CampRankList.h"
#include "ui/castles/factions/UIcon_Camp.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/npc/NpcQuests.h"

using enum PCPartisan_2914K;

// Plays the server and the player by turns: messages go in through Camps or Arrives, taps and
// clicks go to the windows, and the checks read the texts on screen, the verdicts of the rules and
// what was sent. The player's faction and grade are kept in me, the end of the week in
// Game().campWeekEnds and the kind of ground in his map, so a test sets these before it asks a
// rule or opens a window. A window gets a few frames after its opening before it is looked up.
class FactionsTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        // The record has to exist even without a clan, because the test about leaving puts him
        // into one by writing MunpaUnique here.
        me->munpaInfo = std::make_shared<MunpaInfo>(); // he is in no clan
    }
    // Gives back what the manager finds after five frames, which needn't be a window in view:
    // without a faction the result counts as not shown.
    Ref<UIcon_Camp> Show() {
        Game().realTimeSinceGameStart = 1'000'000;
        manager->UIOpen(enum_UICon::UICon_Camp);
        App::RunFrames(5);
        return manager->Find<UIcon_Camp>(enum_UICon::UICon_Camp);
    }
    // The player leads his faction, whose period ends within the hour.
    static SP_CAMP_LAST_INFO OfLord() {
        SP_CAMP_LAST_INFO info;
        info._stCampInfo.iMyGrade = ToInt(PCCampGrade_2914K::Lord);
        info._stCampInfo.iDisPosition = ToInt(Sapa);
        // The end is reckoned from the moment of the call, 3540 seconds ahead, so advancing the
        // clock by 59 * 60 straight afterwards lands exactly on it.
        info._ui32InitTimestamp = Game().GetTImestampNowRealTime() + 59 * 60;
        return info;
    }
    // The factions' week still runs for an hour, or is over.
    static void SetPeriod(bool runs) { Game().campWeekEnds = Game().GetTImestampNowRealTime() + (runs ? 3600 : 0); }
    // Brings the player onto a new map with ground of that kind.
    static void StandOn(enum_PVP ground) { StandOnMap(1)->InnerMapInfo_[0].PVP = ground; }
};

TEST_F(FactionsTest, AFactionShowsItsBest) {
    // He has no faction yet, so opening the window leaves nothing in view; the same call succeeds
    // once he belongs to one.
    EXPECT_FALSE(IsShown(Show()));
    me->partisan_2914K = Sapa;
    const auto window = Show();
    Sent<CP_CAMP_LAST_INFO>();
    Requests::EndAll(RequestEnd::Answered);
    SP_CAMP_LAST_INFO info = OfLord();
    info._stCampInfo.iMyContribution = 1234;
    // Only the first place gets a player's number. The second stays empty, and its row must be
    // hidden further down.
    info._stRankers[0].iPcIndex = 1;
    info._stRankers[0].strName = "설화";
    info._stSapaRankerBangpas[0].strName = "현무회";
    info._stJeongpaRankerBangpas[0].strName = "청룡문";
    Camps::ReceiveLastWeek(info);
    App::RunFrames(2);
    EXPECT_EQ(window->InnerCon_CampLord->CampContribution_Text->GetText(), "1,234");
    info._stCampInfo.iMyContribution = 2345; // he has gone on fighting
    // No frame runs between this second message and the check, so the contribution has to be
    // rewritten while the message is handled.
    Camps::ReceiveLastWeek(info);
    EXPECT_EQ(window->InnerCon_CampLord->CampContribution_Text->GetText(), "2,345");
    EXPECT_FALSE(IsShown(window->InnerCon_TotalHighRanker->list_WeeklyUserRank[1]));
    const auto clans = window->InnerCon_MunpaHighRanker;
    EXPECT_EQ(clans->list_WeeklyMunpaRank[0]->MunpaName_Text->GetText(), "현무회");
    // His own faction's button comes first and its clans are listed without a tap; the other
    // faction's clans appear after one.
    EXPECT_EQ(clans->Go_Sapa->SiblingIndex(), 0);
    ASSERT_TRUE(Tap(clans->Go_Jeongpa));
    EXPECT_EQ(clans->list_WeeklyMunpaRank[0]->MunpaName_Text->GetText(), "청룡문");
}

TEST_F(FactionsTest, ItsLordWritesTheNotice) {
    me->partisan_2914K = Sapa;
    const auto window = Show();
    Requests::EndAll(RequestEnd::Answered);
    Camps::ReceiveLastWeek(OfLord());
    App::RunFrames(2);
    // Whatever the opening has sent is dropped, so that the next message read is the notice.
    Sent().Clear();
    window->input_CampNotice->SetText("모이자");
    window->CampNotice();
    EXPECT_EQ(Sent<CP_CAMP>().strNotice.Text(), "모이자");
    // Without this the silence below could come from a request still waiting instead of from his
    // lower grade.
    Requests::EndAll(RequestEnd::Answered);
    me->campgrade_2914K = PCCampGrade_2914K::Hobeop;
    window->CampNotice();
    // Reading the notice with Sent<CP_CAMP>() has already taken it out of the list, so an empty
    // list means that the second call sent nothing.
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(FactionsTest, ItsPeriodEnds) {
    me->partisan_2914K = Sapa;
    const auto window = Show();
    Camps::ReceiveLastWeek(OfLord());
    EXPECT_TRUE(CampRulesCheck::bCampTimeRemaining());
    // The clock now stands exactly at the end that OfLord() gave.
    Clock::Advance(59 * 60);
    // A frame of more than a second, then one of no length, let the window notice the new time and
    // rewrite its text.
    App::RunFrame(1.1f);
    App::RunFrame(0);
    EXPECT_EQ(window->TimeRemaining_Text->GetText(), GameMain::GetTranslationFile("UI.CAMP.ALARM.MSG2"));
    EXPECT_FALSE(CampRulesCheck::bCampTimeRemaining());
    window->Close();
    // The week is worked out from the clock: it runs until the end, pauses for SecondsToCount and
    // then runs again, with the window closed and no message received.
    Clock::Advance(CampRulesCheck::SecondsToCount);
    EXPECT_TRUE(CampRulesCheck::bCampTimeRemaining()) << "the next week runs, though nobody has asked for its end";
}

TEST_F(FactionsTest, EachRankingKeepsItsPeople) {
    constexpr int All = ToInt(CampRankType::All), OfOthers = ToInt(CampRankType::JeongPa); // rankings
    me->partisan_2914K = Sapa;
    const auto window = Show();
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();
    const auto list = window->InnerCon_CampRankList;
    // Answers as the server would, with one person at the top and the player himself at rank 1
    // too. His own rank is thus filled in for both rankings, and hiding it in the other faction's
    // must come from the kind of ranking.
    const auto tell = [&](int type, const char* name, int change) {
        SP_CAMP_INFO info;
        info.iType = type;
        info._stRanking[0].iRank = info._stMyRanking.iRank = 1;
        info._stRanking[0].iChangeValue = change;
        info._stRanking[0].strName = name;
        Camps::ReceiveRanking(info);
    };
    // Looks the row up anew at each call, since the same first row shows whichever ranking is
    // chosen.
    const auto first = [&] { return list->infinitScroll->list_ListItem[0].As<Listitem_Camp_RealTimeUserRank>(); };
    window->ClickMainTab(ToInt(CampType::CampRanking));
    EXPECT_EQ(int{Sent<CP_CAMP_IFNO>().iPageType}, All);
    tell(All, "백운", -3);
    // A fall is told as a negative number and shown without its sign: -3 becomes a red arrow with
    // 3, while 0 becomes a dash.
    EXPECT_EQ(first()->BeforeRank_Text->GetText(), "<color=#FF0000>▼3</color>");
    EXPECT_TRUE(IsShown(list->RealTimeMyRank));
    list->OnClickTab(OfOthers);
    EXPECT_EQ(int{Sent<CP_CAMP_IFNO>().iPageType}, OfOthers);
    tell(OfOthers, "청하", 0);
    EXPECT_EQ(first()->BeforeRank_Text->GetText(), "-");
    EXPECT_FALSE(IsShown(list->RealTimeMyRank)); // he has no place in the other faction's ranking
    list->OnClickTab(All);                       // this ranking is new enough, so it isn't asked for again
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(first()->UserName_Text->GetText(), "백운");
    // A change of faction makes the kept rankings useless. Sapa comes second to show that
    // returning to the earlier faction doesn't revive the old answer: it is asked for again.
    for (const auto faction : {Jeongpa, Sapa}) { // he changes his faction, and changes back
        me->partisan_2914K = faction;
        list->OnClickTab(All);
        EXPECT_EQ(int{Sent<CP_CAMP_IFNO>().iPageType}, All);
    }
}

TEST_F(FactionsTest, TheirRulesDependOnThePlace) {
    const auto other = SceneObject::Create("Other")->AddComponent<PC>();
    using enum CampRules;
    using enum DisputeZoneType;
    using enum enum_PVP;
    // A number that matches no rule must end in a refusal, not in permission.
    constexpr CampRules Unknown{5};
    // Rows are built to differ in one field. The first two differ in the ground, the first and
    // third in the other's faction, the third and fourth in the zone, the fifth and sixth in the
    // period, and the seventh takes away his own faction.
    const struct {
        const char* When;
        CampRules Rule;
        DisputeZoneType Zone;
        PCPartisan_2914K Own, OfOther; // OfOther: the faction of a player whom he meets
        enum_PVP Ground;
        bool HasPeriod, IsAllowed;
    } cases[] = {
        {"he attacks his own in a disputed zone", DisputeZone, Pk, Jeongpa, Jeongpa, DisputeGround, true, false},
        {"he attacks his own elsewhere", DisputeZone, Pk, Jeongpa, Jeongpa, DangerGround, true, true},
        {"he attacks the others", DisputeZone, Pk, Jeongpa, Sapa, DisputeGround, true, true},
        {"his party has people of both", DisputeZone, Party, Jeongpa, Sapa, DisputeGround, true, true},
        {"he earns points for his own", Calculate, Pk, Jeongpa, Sapa, NormalGround, true, true},
        {"points are being counted", Calculate, Pk, Jeongpa, Sapa, NormalGround, false, false},
        {"he has none to earn points for", Calculate, Pk, Neutrality, Sapa, NormalGround, true, false},
        {"there is no such rule", Unknown, Pk, Jeongpa, Sapa, NormalGround, true, false},
    };
    for (const auto& now : cases) {
        SCOPED_TRACE(now.When);
        me->partisan_2914K = now.Own;
        other->partisan_2914K = now.OfOther;
        StandOn(now.Ground);
        SetPeriod(now.HasPeriod);
        EXPECT_EQ(CampRulesCheck::RulesCheck(now.Rule, now.Zone, now.Own, &*other), now.IsAllowed);
    }
}

TEST_F(FactionsTest, AnotherOneIsJoinedDuringItsPeriodAndOutsideOfDisputes) {
    using enum enum_PVP;
    // The first row is allowed; the second changes just the period, the third just the ground, and
    // the last two his present faction.
    const struct {
        const char* When;
        PCPartisan_2914K Own, Wanted;
        enum_PVP Ground;
        bool HasPeriod, IsAllowed;
    } cases[] = {
        {"it is his first", Neutrality, Sapa, NormalGround, true, true},
        {"points are being counted", Neutrality, Sapa, NormalGround, false, false},
        {"he stands in a disputed zone", Neutrality, Sapa, DisputeGround, true, false},
        {"he leaves the other one", Jeongpa, Sapa, NormalGround, true, true},
        {"he is in it already", Sapa, Sapa, NormalGround, true, false},
    };
    for (const auto& now : cases) {
        SCOPED_TRACE(now.When);
        me->partisan_2914K = now.Own;
        StandOn(now.Ground);
        SetPeriod(now.HasPeriod);
        // The third argument is the faction he wants to enter here, while the test above passes
        // his own. No other player takes part, so none is given.
        EXPECT_EQ(CampRulesCheck::RulesCheck(CampRules::CampJoinAndChange, {}, now.Wanted), now.IsAllowed);
    }
}

TEST_F(FactionsTest, WhoCantLeaveHisHearsWhy) {
    StandOn(enum_PVP::SafeGround);
    me->partisan_2914K = Jeongpa;
    // The message alone makes him a lord, which is what holds him back first.
    Camps::ReceiveLastWeek(OfLord()); // the window of factions isn't open
    EXPECT_STREQ(CampRulesCheck::WhyNotJoin(Sapa), "UI.CAMP.ERROR.LORD");
    // He must lose the lord's grade before the clan can be named as the reason; any clan number
    // but 0 would do for it.
    me->campgrade_2914K = PCCampGrade_2914K::Beginner;
    me->munpaInfo->MunpaUnique = 5;
    EXPECT_STREQ(CampRulesCheck::WhyNotJoin(Sapa), "ChangePartisanError_OnMunpa");
}

TEST_F(FactionsTest, InvitationsDontCrossThemInADisputedZone) {
    using enum enum_PVP;
    constexpr uint32_t Field = 77;
    me->partisan_2914K = Jeongpa;
    const auto other = SceneObject::Create("Other")->AddComponent<PC>();
    other->userName = "견우";
    other->partisan_2914K = Sapa;
    // Makes the other player known under the number 77, so that his faction can be found when the
    // invitation names just the number.
    Game()._FieldObjectManage->liveFieldDic.Set(Field, other);
    for (const auto& [ground, isSent] : {std::pair(DisputeGround, false), {NormalGround, true}}) {
        StandOn(ground);
        // One invitation goes by name with the number 0, the other by number. Both ways must meet
        // the same refusal, or the rule could be passed by choosing the other way.
        for (const auto& [unique, name] : {std::pair(0u, "견우"), {Field, ""}}) {
            Sent().Clear();
            Game().networkMain->Party(unique, PartyAction::Invite, 0, 0, name);
            EXPECT_EQ(!Sent().Empty(), isSent) << name;
            Requests::EndAll(RequestEnd::Answered);
        }
    }
}

TEST_F(FactionsTest, AQuestLetsThePlayerChoose) {
    constexpr int Quest = 12;
    constexpr auto Question = enum_UICon::UICon_Confirm_Type1;
    NpcQuests::SelectPartisan_Quest(Quest);
    App::RunFrames(5);
    const auto dialog = manager->Find<UICon>(enum_UICon::UICon_ConfirmWin_SelectPartisan);
    // Picks a faction and answers the question that follows. The ASSERT leaves only this lambda,
    // so the test itself goes on after a failure.
    const auto choose = [&](const char* faction, const char* answer) {
        dialog->RunAction(faction);
        App::RunFrames(5);
        ASSERT_TRUE(manager->IsUIConActive(Question));
        manager->Find<UICon>(Question)->RunAction(answer);
        App::RunFrames(2);
    };
    // The left button takes the choice back: the dialog stays and the server hears nothing, so he
    // can still pick the other faction.
    choose("ClickJeongPa", "Click_LeftBtn");
    EXPECT_TRUE(IsShown(dialog));
    EXPECT_TRUE(Sent().Empty());
    choose("ClickSaPa", "Click_RightBtn");
    EXPECT_FALSE(IsShown(dialog));
    const auto sent = Sent<CP_Quest_Process>();
    EXPECT_EQ(int{sent.iQIDX}, Quest);
    EXPECT_EQ(int{sent.iSelectNum}, ToInt(Sapa));

    constexpr int MayChoose = 3;
    SP_DISPOSITION_CHANGE answer;
    // The order matters: 3 arrives while he is in Sapa and must leave him there, and the last
    // answer shows that a real faction still replaces the old one.
    for (const auto& [told, now] : {std::pair(ToInt(Sapa), Sapa), {MayChoose, Sapa}, {ToInt(Jeongpa), Jeongpa}}) {
        answer._i32Disposition = told;
        Arrives(answer);
        EXPECT_EQ(me->partisan_2914K, now);
    }
}
