// The wizard that changes the class: whom it offers, what it costs, and what it asks the server for.
#include "ui/character/JobChangeFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "game/News.h"
#include "protocol/Growth.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/jobchange/JobChangeCon_FinalConfirm.h"
#include "ui/character/jobchange/JobChangeCon_Held.h"
#include "ui/character/jobchange/JobChangeCon_JobSelect.h"

using enum PCJob;
using JobChangeTest = JobChangeFixture;

// Follows the wizard from the choice of a class to the packet that asks for the change. The stages
// are passed in order, and the way to the last one is closed until the cost can be paid. There the
// player must choose a sex and type a text before the request leaves. The last two tests look at
// the tables behind it: what the prices are paid with, and what is shown if a registered entry has
// no counterpart.
TEST_F(JobChangeTest, OtherClassesAreOffered) {
    Begin(Monk, Gunner);
    const auto cards = Stage<JobChangeCon_JobSelect>();
    // The character's own class, the monk, is left out.
    EXPECT_EQ(cards->jobList, (List<PCJob>{SwordsMan, Archer, Magician, Doctor, Fighter, Gunner}));
    EXPECT_EQ(window->TargetJob, Gunner);
    EXPECT_TRUE(IsShown(window->CheckImages_MainTab[0]));
    ASSERT_TRUE(Press("이전 단계"));
    // Going back also takes away the check mark of the stage that is open again.
    EXPECT_FALSE(IsShown(window->CheckImages_MainTab[0]));
    const auto& first = cards->ListItems_JobSelect[0];
    EXPECT_TRUE(Tap(&first->Object()));
    EXPECT_TRUE(IsShown(first->Button_NextStage));
    EXPECT_TRUE(Tap(&first->Object())); // a second press takes the choice back
    EXPECT_FALSE(IsShown(first->Button_NextStage));
}

TEST_F(JobChangeTest, ItIsPaidAndConfirmedBeforeItIsAskedFor) {
    Hold(Rooster);
    Begin(SwordsMan, Archer);
    const auto guardians = GoTo<JobChangeCon_Sinsu>();
    ASSERT_TRUE(Tap(&guardians->LeftListItems[0]->Object()));
    // None is held and one is needed, for the one guardian that was tapped.
    EXPECT_EQ(window->exchangeCost->Text_Value->GetText(), "0 / 1");
    // GoTo gives up as soon as a press doesn't move the wizard on, so the stage returned here may
    // still be hidden.
    const auto last = GoTo<JobChangeCon_FinalConfirm>();
    EXPECT_FALSE(IsShown(last)) << "it can't be paid";
    EXPECT_TRUE(HasToast("UICon_JobChange.OnNextStageClick.315.60"));
    Own(Token);
    window->RefreshCost();
    GoTo<JobChangeCon_FinalConfirm>();
    ASSERT_TRUE(IsShown(last));
    EXPECT_EQ(last->confirmExchangeCost->Text_Value->GetText(), "1 / 1");
    Own(Token);
    // The last stage is already open, so it has to follow the news about items to show the second
    // token.
    News::Tell(Refresh::Items);
    EXPECT_EQ(last->confirmExchangeCost->Text_Value->GetText(), "2 / 1");

    ASSERT_TRUE(Press("직업 변경"));
    // No sex is chosen yet, so the press brings a message instead of the question.
    EXPECT_FALSE(IsShown(last->Obj_Confirm));
    EXPECT_TRUE(HasToast("JobChangeCon_FinalConfirm.OnClickJobChangeButton.118.60"));
    EXPECT_TRUE(IsShown(last->Text_Missing));
    ASSERT_TRUE(Tap(&last->Toggle_Male->Object()));
    EXPECT_FALSE(IsShown(last->Text_Missing));
    ASSERT_TRUE(Tap(&last->Toggle_Female->Object()));
    // The two toggles exclude each other; the later one counts, and the request below must say so.
    EXPECT_FALSE(last->Toggle_Male->IsOn());
    ASSERT_TRUE(Press("직업 변경"));
    ASSERT_TRUE(IsShown(last->Obj_Confirm));
    // The player must type exactly the text that the wizard asks for.
    for (const char* typed : {"", "궁수 변경 ", "궁수"}) {
        // A space too many or a missing word is enough to keep the button locked.
        last->ConfirmInput->SetText(typed);
        EXPECT_FALSE(last->Button_Confirm->Interactable()) << typed;
    }
    last->ConfirmInput->SetText("궁수 변경");
    // Earlier packets are removed, so the one read below comes from this tap.
    Sent().Clear();
    ASSERT_TRUE(Tap(&last->Button_Confirm->Object()));
    const auto request = Sent<CP_CHANGE_JOB>();
    EXPECT_EQ(request._i32ChangeJobCode, ToInt(Archer));
    EXPECT_EQ(request._i32ChangeGender, ToInt(PCSex::Woman));
    EXPECT_EQ(request._i64UseItemUnique, Ticket);
    EXPECT_EQ(request._stSinsuList[0]._i32ChangeIndex, Hawk);
    // The lock is still held after sending, as no answer has arrived in this test.
    EXPECT_TRUE(Locks().contains(UILock::JobChange));
}

// The wizard adds up the prices of all stages.
TEST_F(JobChangeTest, OneItemPaysForEverything) {
    // The window keeps one total for the cost, which makes sense only if each row is paid with the
    // same item.
    for (const auto& [index, row] : TextDataHolder::GetTextData_ChangeJobInfo().m_dicTextData_ChangeJob)
        EXPECT_EQ(row->iCostItem, Token) << index;
}

TEST_F(JobChangeTest, ContradictingTablesStopIt) {
    TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam.Set(Entry::Sword, true);
    // The sword's entry is registered, but without these rows nothing says what it turns into.
    TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[_TextData_ChangeJob::ItemBook].Clear();
    Begin(SwordsMan, Archer);
    EXPECT_TRUE(IsShown(window->Text_Debug->Object().Parent()));
    EXPECT_NE(window->Text_Debug->GetText().find(fmt::format("변경가능한데 ChangeJob에 없음{}", Entry::Sword)),
              std::string::npos);
    // With such a contradiction no stage may stay open, so the player can't go on to a request.
    for (const Ref<JobChangeCon>& stage : window->jobChangeCons) EXPECT_FALSE(IsShown(stage));
}
