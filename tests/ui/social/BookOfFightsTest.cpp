// The book of fights: the player's fights, who is hunted or wanted, and who kills most.
#include "ui/social/RankingsFixture.h"

#include "engine/Http.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "game/state/OwnState.h"
#include "map/PlainMap.h"
#include "protocol/Combat.h"
#include "protocol/Events.h"
#include "protocol/FightWords.h"
#include "protocol/KillReplies.h"
#include "protocol/Login.h"
#include "protocol/enums/Maps.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/social/PVPBookCon_MadChase.h"
#include "ui/social/PVPBookCon_Message.h"
#include "ui/social/PVPBookCon_Ranking.h"
#include "ui/social/PVPBookCon_Record.h"
#include "ui/social/PVPBookCon_Villain.h"
#include "ui/social/UICon_PVPBook.h"

namespace {
using BookOfFightsTest = RankingsFixture;

// The book has a death, a kill, and a help that was answered already.
class FightsTest : public RankingsFixture {
protected:
    // Opening the book asks for page 0 by itself. The answer says that page 1 is the last, so
    // there is a next page to turn to. Place 2 is left empty on purpose: the three fights stand at
    // 0, 1 and 3, and the list has to skip the gap instead of ending there.
    void SetUp() override {
        RankingsFixture::SetUp();
        book = &OpenAsking<UICon_PVPBook>(enum_UICon::UICon_PVPBook);
        panel = &*book->pVPBookCon_Record;
        EXPECT_EQ(Sent<CP_KillingBook_List>().i32Page, 0u);
        SP_KillingBook_List answer;
        answer.i32PageEnd = 1;
        // Without HasKilled the fight counts as a death, and the last number is the change of the
        // score, here a loss of 5.
        answer.m_KillingBookList[0] = Fight("임꺽정", FightDetail::Job.Of(ToInt(JOB_TYPE::MAGICIAN)), -5);
        answer.m_KillingBookList[1] = Fight("장길산", HasKilled | FightDetail::Job.Of(12), 12); // there is no class 12
        answer.m_KillingBookList[3] =
            Fight("일지매", HasKilled | FightDetail::OnlyHelped.Of(1) | FightDetail::IsAnswered.Of(1), 0);
        Arrives(answer);
        ASSERT_EQ(CountShown(panel->_infinitScroll), 3);
    }
    UICon_PVPBook* book = nullptr;
    PVPBookCon_Record* panel = nullptr;
};

// The book lists who is hunted, and has asked for the first page.
class HuntedTest : public RankingsFixture {
protected:
    // A page with this many players makes the list ask for the next one; a shorter page is the
    // last.
    static constexpr int FullPage = 10;

    void SetUp() override {
        RankingsFixture::SetUp();
        UICon_PVPBook& book = OpenAsking<UICon_PVPBook>(enum_UICon::UICon_PVPBook);
        Requests::EndAll(RequestEnd::Answered);
        book.ClickMainTab(book.Villains);
        // Changing to this tab asks for the wanted, so that is forgotten before the hunted are
        // asked for.
        Forget();
        book.ClickChase();
        // These pages count from 1, while those of the player's own fights count from 0.
        EXPECT_EQ(Sent<CP_WORLD_HAKSALLIST>()._i32Page, 1);
        list = book.pVPBookCon_MadChase->_infinitScroll;
    }
    // So many players, whose numbers follow the first one's.
    static SP_WORLD_HAKSALLIST Page(int number, uint32_t first, int players) {
        // Page(1, 200, 10) holds the players 200 to 209. Places after the last player stay as they
        // were made and give no rows.
        SP_WORLD_HAKSALLIST page;
        page._32Page = number;
        for (int i = 0; i < players; ++i)
            page._stHaksalPlayerInfo[i]._ui32CharUnique = first + static_cast<uint32_t>(i);
        return page;
    }

    Ref<InfinitScroll> list;
};
} // namespace

TEST_F(FightsTest, AreListedPageByPage) {
    std::string rows;
    for (int i = 0; i < 3; ++i) {
        const Ref<ListItem_KillRecord> row = RowAt<ListItem_KillRecord>(panel->_infinitScroll, i);
        rows += row->_Text_Result->GetText() + row->_Text_ResultChange->GetText() + " ";
    }
    // The arrow carries the sign, so -5 reads as ↓5 and 12 as ↑12. A change of 0, as for the help,
    // is a plain dash.
    EXPECT_EQ(rows, "사망↓5 처치↑12 도움- ");
    // Nobody has clicked a row: the first fight is chosen when the list arrives, and its details
    // are shown.
    EXPECT_EQ(panel->_TargetInfoCon->_Text_Name->GetText(), "임꺽정");
    EXPECT_EQ(panel->_TargetInfoCon->_Text_Job->GetText(), "도사");

    panel->ClickNextPage();
    EXPECT_EQ(Sent<CP_KillingBook_List>().i32Page, 1u);
    SP_KillingBook_List last;
    // The present page equals the last one, which is what turns the button for the next page off.
    last.i32CurrentPage = last.i32PageEnd = 1;
    last.m_KillingBookList[0] = Fight("전우치", 0, 1);
    Arrives(last);
    EXPECT_EQ(CountShown(panel->_infinitScroll), 1);
    EXPECT_FALSE(panel->_NextPageBtn->Interactable());
    panel->ClickPrevPage();
    // No answer arrives between the click and this check, so page 0 is shown from what was kept.
    EXPECT_EQ(CountShown(panel->_infinitScroll), 3);
    book->ClickMainTab(book->Villains);
    Forget();
    book->ClickMainTab(book->Records); // this list is new enough, so it isn't asked for again
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(CountShown(panel->_infinitScroll), 3);
}

TEST_F(FightsTest, AnOpenBookAsksForADefeatAtOnce) {
    StandOnMap(1)->MapType = enum_MapType::CastleMap;
    constexpr uint32_t Foe = 5;
    const Ref<PC> killer = SceneObject::Create("Killer")->AddComponent<PC>();
    killer->myType = CharacterType::PC;
    // The killer stands in the field under the number that the death names, so the death can be
    // traced to another player.
    Game()._FieldObjectManage->liveFieldDic.Add(Foe, killer);
    SP_DeadInfos death;
    death.uKillUnique = Foe;
    Sent().Clear();
    Arrives(death);
    // A death may send other packets too, so only those that ask for the list are counted.
    EXPECT_EQ(SentAmongOthers<CP_KillingBook_List>().Count(), 1);
    book->ClickMainTab(book->Villains);
    Forget();
    Arrives(death);
    EXPECT_TRUE(SentAmongOthers<CP_KillingBook_List>().Empty()) << "the player doesn't see that list";
    book->ClickMainTab(book->Records);
    // The second defeat came while the list was hidden. It made the list out of date, so coming
    // back asks once, unlike a return without a new defeat.
    EXPECT_EQ(SentAmongOthers<CP_KillingBook_List>().Count(), 1);
}

TEST_F(FightsTest, RevengeHasItsPriceAndSaysWhereTheKillerIsHunted) {
    Game().freeDia = 0;
    // Together the two kinds make exactly the price of 100, so a check of freeDia alone would
    // refuse the revenge.
    Game().rubies = 100; // it can be paid with any kind of diamonds
    ASSERT_TRUE(Tap(&panel->_TargetInfoCon->_Btn_Revenge->Object()));
    App::RunFrames(5);
    ASSERT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Cost_Ex));
    const auto withCost = manager->Find<UICon_ConfirmWin_Cost_Ex>(enum_UICon::UICon_Confirm_Cost_Ex);
    EXPECT_EQ(withCost->Text_Cost->GetText(), "100");
    // The left button turns the offer down. Revenge can be started in two places: the details open
    // the window with a separate cost, while the button in the row opens a plain question that has
    // the price in its text.
    withCost->RunAction("Click_LeftBtn");
    App::RunFrames(5);
    ASSERT_TRUE(Tap(&RowAt<ListItem_KillRecord>(panel->_infinitScroll, 0)->_Btn_Revenge->Object()));
    App::RunFrames(5);
    const auto question = manager->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
    ASSERT_TRUE(IsShown(question));
    EXPECT_EQ(question->Text_Content1->GetText(), "다이아 100개를 내고 임꺽정님에게 복수하러 가시겠습니까?");
    question->Click_RightBtn();
    // Sent takes the packet out of those that were sent, so a later check for emptiness sees only
    // newer ones.
    EXPECT_EQ(Sent<CP_Revenge>()._i32Type, KillReply::Revenge);
}

TEST_F(FightsTest, TheBeatenIsMockedOnce) {
    Game().money = 5000;
    // Row 1 is the kill from SetUp; the beaten can be mocked only from such a row.
    const Ref<ListItem_KillRecord> kill = RowAt<ListItem_KillRecord>(panel->_infinitScroll, 1);
    ASSERT_TRUE(Tap(&kill->_Btn_Laugh->Object()));
    Agree();
    const auto mockery = Sent<CP_Revenge>();
    EXPECT_EQ(mockery._i32Type, KillReply::Mockery);
    // Rows and kept records have the same order here, so row 1 belongs to record 1. The packet
    // names the foe's number, not the place of the row.
    EXPECT_EQ(mockery._ui32RecordCharUnique, OwnState<FightRecords>().Newest()[1]->TargetUnique);
    kill->ClickListItem(); // he looks at other records, but the answer counts for the one he has asked about
    EXPECT_FALSE(panel->_TargetInfoCon->_Btn_Revenge->TakesTouches) << "nobody avenges himself for a kill";
    // Chooses the death before the answer comes, so the chosen record and the one asked about
    // differ.
    RowAt<ListItem_KillRecord>(panel->_infinitScroll, 0)->ClickListItem();
    // The answer is left empty and names no record, so the panel has to remember which one it
    // asked about. If it took the chosen one, the death would lose its button for revenge and the
    // kill could be mocked again.
    Arrives(SP_Revenge());
    EXPECT_FALSE(kill->_Btn_Laugh->TakesTouches);
    EXPECT_TRUE(panel->_TargetInfoCon->_Btn_Revenge->TakesTouches);
}

TEST_F(BookOfFightsTest, WhatIsSaidAfterAFightIsKept) {
    UICon_PVPBook& book = OpenAsking<UICon_PVPBook>(enum_UICon::UICon_PVPBook);
    SP_KillingBook_List answer;
    answer.strWinMsg = "내가 이겼다";
    // With every switch off the single toggle starts off. Setting it later turns AllOff into AllOn
    // in the packet.
    answer.m_dwMsgOnOff = FightWords::AllOff;
    Arrives(answer);
    // The answer has texts but no fights, so the notice for an empty list is shown.
    EXPECT_TRUE(IsShown(book.pVPBookCon_Record->_Obj_ListNone));
    book.ClickMessage();
    PVPBookCon_Message& panel = *book.pVPBookCon_Message;
    EXPECT_FALSE(panel.toggle_Check->IsOn());
    panel.toggle_Check->Set(true);
    panel.InputBg_L->SetText("두고 보자");
    Sent().Clear();
    panel.ClickConfirm();
    const auto sent = Sent<CP_KillingBook_Msg>();
    EXPECT_EQ(sent.m_dwMsgOnOff, FightWords::AllOn);
    // Only the words for a defeat were typed. The words for a victory come from the server's
    // answer and are sent along unchanged, since the packet carries both.
    EXPECT_EQ(sent.strWinMsg, "내가 이겼다");
    EXPECT_EQ(sent.strLoseMsg, "두고 보자");
    EXPECT_FALSE(IsShown(book.pVPBookCon_Message));

    // The answer counts for the texts that were sent, so new texts have to wait.
    book.ClickMessage();
    panel.InputBg_L->SetText("다음에 보자");
    panel.ClickConfirm();
    // The first request has no answer yet, so the second confirm sends nothing and leaves the
    // window open with the text in it.
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(IsShown(book.pVPBookCon_Message));
    Arrives(SP_KillingBook_Msg());
    // The answer makes the words that were sent the present ones, shown as the placeholder, and
    // doesn't touch what was typed meanwhile.
    EXPECT_EQ(panel.InputBg_L->Placeholder->GetText(), "두고 보자");
    EXPECT_EQ(panel.InputBg_L->GetText(), "다음에 보자");

    // This mix is neither AllOn nor AllOff, so one toggle can't express it. The toggle isn't
    // touched before confirming, and the value has to go back exactly as it came. The window is
    // still open with the second text, which gives the confirm something to send.
    answer.m_dwMsgOnOff = FightWords::EachAlone | FightWords::Win;
    Arrives(answer);
    Sent().Clear();
    panel.ClickConfirm();
    EXPECT_EQ(Sent<CP_KillingBook_Msg>().m_dwMsgOnOff, answer.m_dwMsgOnOff) << "other words leave the switches alone";
}

TEST_F(BookOfFightsTest, AListOfTheWantedThatNeverComesIsAskedForAgain) {
    UICon_PVPBook& book = OpenAsking<UICon_PVPBook>(enum_UICon::UICon_PVPBook);
    Forget();
    book.ClickMainTab(book.Villains);
    Sent<CP_VILLAIN_RANK_LIST>();
    // A request that timed out has to take the loading sign away and leave the notice for an empty
    // list, or the page would seem to wait forever.
    Requests::EndAll(RequestEnd::TimedOut);
    EXPECT_FALSE(IsShown(book.pVPBookCon_Villain->_LodingObject));
    EXPECT_TRUE(IsShown(book.pVPBookCon_Villain->_Obj_ListNone));
    // The same tab asks again because no list has come. After a list has arrived, the same click
    // sends nothing.
    book.ClickMainTab(book.Villains);
    Sent<CP_VILLAIN_RANK_LIST>();
}

TEST_F(BookOfFightsTest, WhoIsWantedCanBeTrackedUnlessItIsOneself) {
    UICon_PVPBook& book = OpenAsking<UICon_PVPBook>(enum_UICon::UICon_PVPBook);
    Forget();
    PVPBookCon_Villain& villains = *book.pVPBookCon_Villain;
    book.ClickMainTab(book.Villains);
    ExpectSent<CP_VILLAIN_RANK_LIST>();
    SP_VILLAIN_RANK_LIST wanted;
    // Place 0 is the player himself and place 2 is someone else, with a number higher by 2. Place
    // 1 stays empty and gives no row.
    for (int place : {0, 2}) wanted._aVillainRankList[place]._dwCharunique = OwnUnique + static_cast<uint32_t>(place);
    wanted._aVillainRankList[2]._bIsPlay = true;
    Arrives(wanted);
    ASSERT_EQ(CountShown(villains._infinitScroll), 2);
    const Ref<ListItem_Villain> other = RowAt<ListItem_Villain>(villains._infinitScroll, 1);
    // The rank is the place in the answer plus one, so the second row says 3, not 2.
    EXPECT_EQ(other->Text_Rank->GetText(), "3");
    EXPECT_TRUE(other->Tracked_Button->TakesTouches);
    const Ref<ListItem_Villain> first = RowAt<ListItem_Villain>(villains._infinitScroll, 0);
    EXPECT_FALSE(IsShown(first->Tracked_Button)) << "oneself";
    EXPECT_NE(first->Text_Login->GetText(), other->Text_Login->GetText()) << "only the other one is there";
    // The player stands first in the list, yet the line about himself has no rank: it isn't worked
    // out from the list, and the answer set nothing else for it.
    EXPECT_EQ(villains._MyInfo->Text_Rank->GetText(), "-");
    book.ClickMainTab(book.Villains);
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(HuntedTest, AreListedWithWhatTheyHaveDone) {
    // The numbers start with the player's own, so row 0 is himself and row 1 is a stranger.
    SP_WORLD_HAKSALLIST page = Page(1, OwnUnique, 2);
    page._stHaksalPlayerInfo[1]._ui32ExpectReward = 123'000;
    // Kills and deaths share one number; each part is put in its own bits and has to come out
    // alone.
    page._stHaksalPlayerInfo[1]._ui32KillDeath = HuntedDetail::Kills.Of(7) | HuntedDetail::Deaths.Of(2);
    Arrives(page);
    const Ref<ListItem_PVP_MadChase> row = RowAt<ListItem_PVP_MadChase>(list, 1);
    // The reward is shown in units of ten thousand without the rest: 123,000 is 12.3 units and
    // reads as 12.
    EXPECT_EQ(row->Text_ExpectReward->GetText(), "12만");
    EXPECT_EQ(row->Text_Kill->GetText(), "7");
    EXPECT_EQ(row->Text_Death->GetText(), "2");
    EXPECT_FALSE(RowAt<ListItem_PVP_MadChase>(list, 0)->Image_Button->TakesTouches) << "oneself";
}

TEST_F(HuntedTest, ComePageByPage) {
    Arrives(Page(1, 200, FullPage));
    // A full page asks for the next one without any scrolling.
    EXPECT_EQ(Sent<CP_WORLD_HAKSALLIST>()._i32Page, 2);
    Arrives(Page(2, 300, 1));
    // The second page is added to the first: 10 + 1 = 11 rows. With one player it isn't full, so
    // nothing more is asked for.
    EXPECT_EQ(list->GetDataCnt(), FullPage + 1);
    EXPECT_TRUE(Sent().Empty()) << "that was the last page";
}

TEST_F(HuntedTest, APageThatNeverCameIsAskedForAgain) {
    Arrives(Page(1, 200, FullPage));
    EXPECT_EQ(Sent<CP_WORLD_HAKSALLIST>()._i32Page, 2);
    // The error stands in for page 2 and ends the wait for it.
    Arrives(SP_ERROR_MSG());
    list->ScrollRect->SetVerticalPosition(0);
    App::RunFrames(3);
    // Scrolling to the end asks again, and still for page 2: a page counts only when it has
    // arrived, otherwise its players would be left out.
    EXPECT_EQ(Sent<CP_WORLD_HAKSALLIST>()._i32Page, 2);
}

TEST_F(HuntedTest, APageThatBelongsToASearchLeavesNoGap) {
    Arrives(Page(1, 200, FullPage));
    // Page 2 is expected, so page 4 is dropped and the 10 rows stay. Adding it would put its
    // player right after page 1, as if pages 2 and 3 had been shown.
    Arrives(Page(4, 300, 1));
    EXPECT_EQ(list->GetDataCnt(), FullPage);
}

TEST_F(HuntedTest, AreChased) {
    Arrives(Page(1, 200, 1));
    RowAt<ListItem_PVP_MadChase>(list, 0)->ClickChase();
    Agree();
    // The warp names the player by his number, which is 200 for the first one on this page, not by
    // his row.
    EXPECT_EQ(Sent<CP_MAP_KWANGSAL_WARP>()._i32TargetUnique, 200u);
}

TEST_F(BookOfFightsTest, KillersAreRanked) {
    UICon_PVPBook& book = OpenAsking<UICon_PVPBook>(enum_UICon::UICon_PVPBook);
    Sent().Clear();
    std::string form;
    bool isThere = false;
    // The answer is chosen at each call through a reference to isThere, so the same function fails
    // first and succeeds later. It also keeps the fields of the latest call for the check below.
    Http::StandIn = [&](const HttpCall& call) {
        form = std::string(call.Field("type")) + " " + std::string(call.Field("cunique"));
        return isThere ? HttpAnswer{200,
                                    R"({"result": "0", "myinfo": {"score": "-5", "kill": "0", "death": "1"}, "list": [
                {"rank": "1", "f_width": "2", "cunique": "5", "cjob": "2", "cname": "설화", "gsymbol_idx": "3",
                 "gname": "청룡문", "score": "240", "kill": "25", "death": "12"}]})",
                                    ""}
                       : HttpAnswer{500, "", "out of order"};
    };
    DEFINE_URL::strWebURL = "http://web.example/";
    book.ClickRanking();
    App::RunFrames(3);
    // A failed call ends in the notice for an empty list.
    EXPECT_TRUE(IsShown(book.pVPBookCon_Ranking->_Obj_ListNone));
    isThere = true; // the next time the ranking is opened, it is asked for again
    book.ClickRanking();
    App::RunFrames(3);
    EXPECT_EQ(form, fmt::format("1 {}", OwnUnique));
    ASSERT_EQ(CountShown(book.pVPBookCon_Ranking->InfinitScroll), 1);
    const auto killer = RowAt<ListItem_KillngBook_Rank>(book.pVPBookCon_Ranking->InfinitScroll, 0);
    // The change of 2 places is positive, so it is a green arrow upwards.
    EXPECT_EQ(killer->Text_Var->GetText(), "<color=#00FF00>▲2</color>");
    EXPECT_EQ(killer->Text_KillCount->GetText() + "/" + killer->Text_DeathCount->GetText(), "25/12");
    EXPECT_TRUE(IsShown(killer->Image_Bangpa));
    // The player's own line comes from "myinfo", as he isn't in the list: his 1 death differs from
    // the killer's 12.
    EXPECT_EQ(book.pVPBookCon_Ranking->ListItem_Rank_My->Text_DeathCount->GetText(), "1");
}

TEST_F(BookOfFightsTest, TheOwnRankAmongKillersGivesABonus) {
    // The panel is made without the book and without a web call, so the ranking can be handed to
    // it directly.
    const auto panel = Templates::Make<PVPBookCon_Ranking>("PVPBookCon_Ranking", canvas);
    // The first entry has a name but no player number, so it gives no row: two of the three are
    // shown.
    const KillingBookRanking_New players[] = {{.strName = "없음"},
                                              {._ui32CharUniqe = 1, ._i32Value = 1000, .strName = "임꺽정"},
                                              {._ui32CharUniqe = OwnUnique, ._i32Value = -3, .strName = "홍길동"}};
    constexpr int Kills = 4, Deaths = 5, Score = 6000;
    panel->RankingReceive(players, Kills, Deaths, Score);
    ASSERT_EQ(CountShown(panel->InfinitScroll), 2);
    const Ref<ListItem_KillngBook_Rank> first = RowAt<ListItem_KillngBook_Rank>(panel->InfinitScroll, 0);
    EXPECT_EQ(first->Text_Name->GetText(), "임꺽정");
    // The change of 1000 is shown as a new entry and not as a climb of 1000 places, while -3 is a
    // red arrow with the 3 beneath the sign.
    EXPECT_EQ(first->Text_Var->GetText(), "<color=#00FF00>신규</color>");
    // Nothing passed to the panel states the own rank or bonus. The rank is found by looking for
    // the player's number among the entries, and the 7% follows from that rank.
    EXPECT_EQ(panel->ListItem_Rank_My->Text_Rank->GetText(), "2");
    EXPECT_EQ(panel->ListItem_Rank_My->Text_Var->GetText(), "<color=#FF0000>▼3</color>");
    EXPECT_EQ(panel->ListItem_Rank_My->Text_Bouns->GetText(), "PVP 추가 대미지 +7%");
    panel->Click_PVP_Effect();
    // The explanation lists the bonuses by group of ranks; its fifth line has 1%.
    EXPECT_EQ(panel->_Text_PVPRankEffectExplain[4]->GetText(), "PVP 추가 대미지 +1%");
}
