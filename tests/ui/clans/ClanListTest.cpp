// Finding a clan, or founding one.
#include "ui/clans/ClanFixture.h"

#include "engine/draw/RichText.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "protocol/enums/ClanActions.h"
#include "tables/ResultCodes.h"
#include "ui/clans/MunpaFoundationCon.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/MunpaListCon.h"
#include "ui/hud/dialogs/InputDialogs.h"

namespace {
class ClanListTest : public ClanFixture {
protected:
    static constexpr int Founding = UICon_Munpa::Founding; // the last tab, for a player without a clan
    // The recommended clans, as a player without a clan sees them.
    MunpaListCon& OpenList() {
        MunpaListCon& clans = *Open().MunpaListCon;
        TellClans(MunpaListType::Recommend);
        TellClans(MunpaListType::Recommend); // the window asks a second time, with its filter
        return clans;
    }
};
} // namespace

TEST_F(ClanListTest, ClansTellHowTheyAreJoined) {
    MunpaListCon& clans = OpenList();
    EXPECT_EQ(Row(clans.InfinitScroll, "문파0")->Text_BtnText->GetText(), "즉시 가입");
    EXPECT_EQ(Row(clans.InfinitScroll, "문파1")->Text_BtnText->GetText(), "가입 신청");
    EXPECT_FALSE(Row(clans.InfinitScroll, "문파2")->Button_Type1_Munpa->TakesTouches);
    // The filter takes away the clan that wants an application, but the one that takes nobody
    // stays.
    clans.ClickImmediately();
    EXPECT_FALSE(Row(clans.InfinitScroll, "문파1"));
    EXPECT_TRUE(Row(clans.InfinitScroll, "문파2"));
}

TEST_F(ClanListTest, WhatWasFoundGivesWayToTheRecommendedOnes) {
    MunpaListCon& clans = OpenList();
    TellClans(MunpaListType::Search);
    // Called for what it does and not for its text: requests still open are ended, so that the
    // refresh can ask anew.
    Asked();
    clans.ClickRefresh();
    EXPECT_EQ(Sent<CP_Munpa_List>().iType, ToInt(MunpaListType::Recommend));
}

TEST_F(ClanListTest, AnApplicationIsTakenBackWithTheSameButton) {
    MunpaListCon& clans = OpenList();
    Asked();
    clans.ClickMunpaBtn(TakesApplicants);
    App::RunFrames(5);
    manager->Find<UICon_ConfirmWin_Input>(enum_UICon::UICon_Confirm_Input)->Click_RightBtn();
    EXPECT_EQ(Asked(), About(TakesApplicants, ClanAction::Apply));
    // The reply names no clan, so the page itself must know which one it asked about: clan 12 the
    // first time, and clan 11 when the same message arrives again below.
    SP_Munpa applied;
    applied.iType = ClanAction::Apply;
    Arrives(applied);
    EXPECT_EQ(Row(clans.InfinitScroll, "문파1")->Text_BtnText->GetText(), "신청 취소");
    clans.ClickMunpaBtn(TakesApplicants);
    EXPECT_EQ(Asked(), About(TakesApplicants, ClanAction::Withdraw)) << "without a question";

    // Clan 11 lets players in at once, so the press asks for a plain yes and not for a text. The
    // server then answers with Apply instead of Joined, and the row must follow the answer.
    clans.ClickMunpaBtn(TakesAnybody);
    Agree();
    Arrives(applied);
    EXPECT_EQ(Row(clans.InfinitScroll, "문파0")->Text_BtnText->GetText(), "신청 취소")
        << "meanwhile it only takes applicants";
}

TEST_F(ClanListTest, WhoHasJoinedSeesHisClan) {
    UICon_Munpa& window = Open();
    EXPECT_TRUE(window.Text_MainTab[Founding]->Object().ActiveInHierarchy());
    EXPECT_FALSE(window.Text_MainTab[Founding + 1]->Object().ActiveInHierarchy());
    MunpaListCon& clans = OpenList();
    Asked();
    // Taps the button in the scene, while the other presses call the page's method directly, so
    // this one also proves that the button leads there. Declining must leave nothing sent.
    ASSERT_TRUE(Tap(&Row(clans.InfinitScroll, "문파0")->Button_Type1_Munpa->Object()));
    Decline();
    EXPECT_EQ(Asked(), "");
    clans.ClickMunpaBtn(TakesAnybody);
    Agree();
    // Joining at once is asked for with the same action as an application; it is the action in the
    // reply that tells the two apart.
    EXPECT_EQ(Asked(), About(TakesAnybody, ClanAction::Apply));
    SP_Munpa joined;
    joined.iType = ClanAction::Joined;
    joined._Munpa_Info.munpaUnique = TakesAnybody;
    Arrives(joined);
    EXPECT_TRUE(window.Text_MainTab[UICon_Munpa::Management]->Object().ActiveInHierarchy());
    EXPECT_TRUE(window.MunpaInfoCon->Object().ActiveInHierarchy());
    EXPECT_FALSE(clans.Object().ActiveSelf());
}

TEST_F(ClanListTest, ApplicationsOfEarlierDaysAreKnown) {
    // OpenList is not used, because the list of applications has to arrive before the recommended
    // clans. It names clan 12, so that clan's row offers to take the application back.
    const MunpaListCon& clans = *Open().MunpaListCon;
    SP_Munpa_List applied;
    applied.iType = ToInt(MunpaListType::Apply);
    applied.MunpaList[0].uMUnique = TakesApplicants;
    Arrives(applied);
    TellClans(MunpaListType::Recommend);
    TellClans(MunpaListType::Recommend);
    EXPECT_EQ(Row(clans.InfinitScroll, "문파1")->Text_BtnText->GetText(), "신청 취소");
}

TEST_F(ClanListTest, FoundsOneForItsPrice) {
    constexpr int Price = 100'000, LeastLevel = CP_Munpa_Make::LeastLevel;
    // One coin short, but with just the level that is needed: the tab shows no lock, yet the
    // button takes no touches.
    Game().money = Price - 1;
    me->level = LeastLevel;
    UICon_Munpa& window = Open();
    EXPECT_FALSE(IsShown(window.Text_FoundingLock));
    window.ClickMainTab(Founding);
    MunpaFoundationCon& page = *window.MunpaFoundationCon;
    EXPECT_FALSE(page.Button_Foundation->TakesTouches);
    page.InputField_Name->SetText("달빛");
    Game().money = Price;
    News::Tell(Refresh::Coins, enum_UICon::UICon_Munpa);
    EXPECT_TRUE(page.Button_Foundation->TakesTouches);
    EXPECT_EQ(page.InputField_Name->GetText(), "달빛") << "what he has typed stays";
    me->level = LeastLevel - 1;
    News::Tell(Refresh::Level, enum_UICon::UICon_Munpa);
    EXPECT_EQ(window.Text_FoundingLock->GetText(), fmt::format("Lv.{}", int{LeastLevel}));
    EXPECT_TRUE(page.Button_Foundation->TakesTouches) << "the press tells the level";
    // Reports whether a press brings up the question of the price. The refused cases must come
    // before the accepted one, because an open dialog would make a later answer true as well. The
    // money is enough by now, so the name and the level decide.
    auto asksForPrice = [&](const char* name, int level) {
        page.InputField_Name->SetText(name);
        me->level = level;
        page.ClickFoundation();
        App::RunFrames(5);
        return manager->CheckUIActive(enum_UICon::UICon_Confirm_Cost);
    };
    EXPECT_FALSE(asksForPrice("달", LeastLevel)) << "too short";
    EXPECT_FALSE(asksForPrice("달 빛", LeastLevel)) << "with a blank";
    EXPECT_FALSE(asksForPrice("달빛", LeastLevel - 1));
    // The check below compares the request with what the field holds, not with these 200 letters.
    // The field may shorten them, but what it keeps must be sent whole.
    page.InputField_Notice->SetText(std::string(200, 'a'));
    EXPECT_TRUE(asksForPrice("달빛", LeastLevel));
    Sent().Clear();
    Agree(enum_UICon::UICon_Confirm_Cost);
    const List<CP_Munpa_Make> asked = SentAmongOthers<CP_Munpa_Make>();
    ASSERT_EQ(asked.Count(), 1);
    EXPECT_EQ(asked[0].strIntro.Text(), page.InputField_Notice->GetText()) << "no letter is lost on the way";
    SP_Munpa_Make taken;
    taken.iResult = ENUM_ALL_ERROR_MUNPA_MAKE_SAME_NAME;
    Arrives(taken);
    EXPECT_EQ(page.InputField_Name->GetText(), "달빛") << "it can be changed";
}

TEST_F(ClanListTest, OnlyLeadersMakeEnemies) {
    // An empty record is enough, since being a key in the dictionary is what makes a clan an ally
    // or an enemy.
    auto relation = [](Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>>& clans, uint32_t unique) {
        clans.Set(unique, std::make_shared<MunpaData_Simple>());
    };
    relation(Game().dicAllianceMunpaData, TakesApplicants);
    relation(Game().dicEnemyMunpaData, TakesNobody);
    BeIn(OwnClan, Rank::Member);
    UICon_Munpa& window = Open();
    window.ClickMainTab(UICon_Munpa::Ranking);
    // For the vice master the first clan has the button to make it an enemy, the second is an ally
    // and the third an enemy. In the last case the button is missing because the first clan is the
    // player's own. A plain member sees no standings, but a player without a clan does.
    const struct {
        uint32_t Own;
        Rank As;
        const char* Shown; // the button beside the first clan, and what the other two are to the own clan
    } cases[] = {{0, Rank::Member, "- 동맹 문파 적대 문파"},
                 {OwnClan, Rank::Member, "- - -"},
                 {OwnClan, Rank::Elder, "- 동맹 문파 적대 문파"},
                 {OwnClan, Rank::ViceMaster, "적대 등록 동맹 문파 적대 문파"},
                 {TakesAnybody, Rank::Master, "- 동맹 문파 적대 문파"}};
    for (const auto& one : cases) {
        BeIn(one.Own, one.As);
        TellClans(MunpaListType::Rank);
        // Fills the rows again, so that they show the clan and rank of this case and not of the
        // one before.
        window.MunpaListCon->InfinitScroll->RefreshListItem(true);
        std::string shown;
        for (const char* name : {"문파0", "문파1", "문파2"}) {
            const auto row = Row(window.MunpaListCon->InfinitScroll, name);
            // The dash stays if the row shows neither text, and the button's text wins if it shows
            // both. Plain leaves out the markup, so that just the words are compared.
            std::string text = "-";
            if (IsShown(row->Text_Alliance)) text = row->Text_Alliance->GetText();
            if (IsShown(row->Button_Type1_Munpa)) text = row->Text_BtnText->GetText();
            shown += (shown.empty() ? "" : " ") + RichText::Parse(text).Plain;
        }
        EXPECT_EQ(shown, one.Shown) << one.Own << " " << ToInt(one.As);
    }
}

TEST_F(ClanListTest, TheOpenRankingFollowsAlliances) {
    BeIn(OwnClan, Rank::Elder);
    UICon_Munpa& window = Open();
    window.ClickMainTab(UICon_Munpa::Ranking);
    TellClans(MunpaListType::Rank);
    // Looks the row up anew on each call. No list is sent again between the calls, so the news of
    // the alliance has to change the open page by itself.
    const auto hasStanding = [&] { return IsShown(Row(window.MunpaListCon->InfinitScroll, "문파0")->Text_Alliance); };
    EXPECT_FALSE(hasStanding());
    SP_Munpa_Alliance news;
    news.uTargetUnique = TakesAnybody;
    news.broadcast = 1;
    news.iType = AllianceNews::Allied;
    Arrives(news);
    EXPECT_TRUE(hasStanding());
    news.iType = AllianceNews::AllianceEnded;
    Arrives(news);
    EXPECT_FALSE(hasStanding());
}
