// The older book of fights.
#include "ui/social/RankingsFixture.h"

#include "engine/Http.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/records/DeathNotes.h"
#include "protocol/Combat.h"
#include "protocol/FightWords.h"
#include "protocol/KillReplies.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/older/social/KillingRankContainer.h"

namespace {
class OlderBookOfFightsTest : public RankingsFixture {
protected:
    Ref<KillingBookUIContainer> OpenOlderBook() {
        // The manager is stored in the game as well as returned, so that code which looks for the
        // older screens there finds these ones.
        const Ref<PlayUIManager> root = Game().PlayUIManager_ =
            SceneObject::Create("older")->AddComponent<PlayUIManager>();
        root->ConfirmManager_ = Templates::Make<ConfirmManager>("ConfirmManager", canvas);
        root->KillingBookUIContainer_ = Templates::Make<KillingBookUIContainer>("KillingBookUIContainer", canvas);
        App::RunFrames(2, 0.1);
        root->KillingBookUIContainer_->Open();
        return root->KillingBookUIContainer_;
    }
    // The server's answer: a fight that the player has lost, and one that he has won.
    SP_KillingBook_List AnswerOlderBook() {
        SP_KillingBook_List answer;
        answer.strWinMsg = "이겼다";
        answer.strLoseMsg = "졌다";
        // Without HasKilled the entry is a defeat. The class is packed into the same number as
        // that flag.
        answer.m_KillingBookList[0] = Fight("장길산", FightDetail::Job.Of(ToInt(JOB_TYPE::MAGICIAN)), -5);
        answer.m_KillingBookList[1] =
            Fight("임꺽정", HasKilled | FightDetail::Job.Of(12), 1500); // there is no class 12
        Arrives(answer);
        return answer;
    }
};
} // namespace

TEST_F(OlderBookOfFightsTest, TheOlderBookShowsTheSameFights) {
    const Ref<KillingBookUIContainer> book = OpenOlderBook();
    EXPECT_EQ(Sent<CP_KillingBook_List>().i32Page, 0u);
    const SP_KillingBook_List answer = AnswerOlderBook();
    EXPECT_EQ(book->Text_Name->GetText(), "장길산");
    EXPECT_EQ(book->Text_LossExp->GetText(), "잃은 경험치 : -") << "another device has seen that death";
    SP_DeadInfos death;
    // The time of death ties the note on this device to the entry in the list. With another time
    // the book would go on showing "-".
    death.uDeadTime = answer.m_KillingBookList[0]._ui32TimeStamp;
    death.iLossExp = 1200;
    death.strKillMsg = "좋은 승부였소.";
    death.uKillUnique = 5;
    // The second hit packs its amount of 50 together with a flag for a critical hit. Only the
    // amount may be added, so 300 and 50 give 350.
    for (const uint32_t damage : {300u, DamageDetail::Amount.Of(50) | DamageDetail::IsCritical.Of(1)})
        DeathNote::Suffer(death.uKillUnique, damage);
    // A hit by someone else, which must not turn the 350 into 357.
    DeathNote::Suffer(death.uKillUnique + 1, 7);
    DeathNote::Keep(death);
    // The book is already open and no new list arrives, so it has to be told to look at the notes
    // again.
    book->ShowRecords();
    EXPECT_EQ(book->Text_LossExp->GetText(), "잃은 경험치 : 1,200");
    EXPECT_EQ(book->Text_Damage->GetText(), "350") << "of that killer alone";
    EXPECT_EQ(book->Text_AttackerMsg->GetText(), "좋은 승부였소.");
    EXPECT_EQ(book->Text_DeathInfoT->GetText(), "<color=#CFC2A0>패자</color>          홍길동");
    book->ListItem_KillingBook_[1]->ClickItem();
    EXPECT_EQ(book->Text_KP->GetText(), "1,500");
    // After a victory the book shows the player's own words from the answer, not those of a
    // killer.
    EXPECT_EQ(book->Text_AttackerMsg->GetText(), "이겼다");
    book->Close();
}

TEST_F(OlderBookOfFightsTest, TheOlderBookLeadsToRevenge) {
    const Ref<KillingBookUIContainer> book = OpenOlderBook();
    AnswerOlderBook();
    Sent().Clear();
    // The chosen entry is the fight that was lost, the only kind that calls for revenge.
    EXPECT_TRUE(book->Button_Type1_Revenge->TakesTouches);
    // There are no free diamonds, so the price has to be covered by the 1000 of the other kind.
    Game().freeDia = 0;
    Game().rubies = 1000;
    book->ClickRevenge();
    Agree(enum_UICon::UICon_Confirm_Cost_Ex);
    EXPECT_EQ(Sent<CP_Revenge>()._i32Type, KillReply::Revenge) << "any diamonds will do";
    Requests::EndAll(RequestEnd::Refused);
    book->ListItem_KillingBook_[1]->ClickItem();
    EXPECT_FALSE(book->Button_Type1_Revenge->TakesTouches) << "the player has won that one";
    book->Close();
}

TEST_F(OlderBookOfFightsTest, TheOlderBookKeepsWhatIsSaidAfterAFight) {
    const Ref<KillingBookUIContainer> book = OpenOlderBook();
    AnswerOlderBook();
    Sent().Clear();
    book->ClickSetMsg();
    // Place 0 is what is said after a victory, place 1 what is said after a defeat. The first is
    // switched off, the second gets new words.
    book->SetKillingMsgCon->ClickOnOff(0);
    book->SetKillingMsgCon->InputBg[1]->SetText("두고 보자");
    Requests::EndAll(RequestEnd::Answered);
    book->SetKillingMsgCon->ClickConfirm();
    const auto sent = Sent<CP_KillingBook_Msg>();
    EXPECT_FALSE(FightWords::SaysAfter(FightWords::Win, sent.m_dwMsgOnOff));
    EXPECT_TRUE(FightWords::SaysAfter(FightWords::Loss, sent.m_dwMsgOnOff));
    // Switching the words off doesn't erase them: "이겼다" is still sent, and only the flag keeps it
    // from being said.
    EXPECT_EQ(sent.strWinMsg.Text() + sent.strLoseMsg.Text(), "이겼다두고 보자");
    book->Close();
}

TEST_F(OlderBookOfFightsTest, TheOlderBookRanksTheKillers) {
    const Ref<KillingBookUIContainer> book = OpenOlderBook();
    // Gives the same page for each call without looking at it. The player is in the list in second
    // place and also has a part of his own, myinfo.
    Http::StandIn = [](const HttpCall&) {
        return HttpAnswer{200,
                          R"({"result": "0", "myinfo": {"score": "12", "kill": "1", "death": "0"}, "list": [
                {"rank": "1", "cunique": "5", "cjob": "2", "cname": "설화", "gname": "청룡문", "score": "240", "kill": "25"},
                {"rank": "2", "cunique": "70", "cjob": "1", "cname": "홍길동", "score": "12", "kill": "1"}]})",
                          ""};
    };
    DEFINE_URL::strWebURL = "http://web.example/";
    book->ClickMainTab(1); // the tab with the ranking
    App::RunFrames(3);
    KillingRankContainer& ranks = *book->KillingRankContainer;
    // Before anything is clicked, the details are those of the player himself.
    EXPECT_EQ(ranks.Text_Rank->GetText() + ranks.Text_Name->GetText(), "2홍길동");
    ranks.list_ListItem_Rank_Kill[0]->ClickItem();
    EXPECT_EQ(ranks.Text_Rank->GetText() + ranks.Text_Name->GetText() + ranks.Text_Munpa->GetText(), "1설화청룡문");
    EXPECT_EQ(ranks.Text_InfoBenefit->GetText(), "PVP 추가 대미지 +10%");
    // The line for the places 11 to 50 is looked for by its text among the labels of the ranking.
    const auto labels = ranks.Object().GetComponentsInChildren<Text>(false);
    EXPECT_TRUE(std::any_of(labels.begin(), labels.end(), [](const Ref<Text>& label) {
        return label->GetText() == "11 ~ 50위";
    })) << "the book names nothing for the places after these";
    EXPECT_TRUE(IsShown(ranks.list_ListItem_Rank_Kill[0]->Image_Selected));
    // The player's own row leads back from the details of another killer to his own.
    ranks.ListItem_Rank_Kill_My->ClickItem();
    EXPECT_EQ(ranks.Text_Name->GetText(), "홍길동");
    book->Close();
}
