// The steps of the tutorial. The player can reach what a step points at, but nothing else.
#include "ui/ScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ShowPart.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "protocol/Combat.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/items/ItemsFixture.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "ui/tutorial/TutorialSteps.h"
#include "ui/tutorial/Tutorial_Control.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Stands for the player's own character when his death is reported. Dying does nothing here, so
// the test sees what the tutorial makes of the message and not what the character does.
class Fallen : public PC {
    void Die(float, bool) override {}
};

// Runs short lists of steps in the project's tutorial window and checks what can be pressed
// meanwhile. SetUp starts a quest and lays out two buttons and a toggle. Begin puts the steps into
// the layout, starts the tutorial and fetches the window and the quest's control. From then on
// tests press with Tap, whose result tells whether the press got through, and let time go by with
// Pass. Step comes from the game's own record of the tutorial, while `run` tells whether the steps
// are over.
class TutorialTest : public ScreenTest {
protected:
    static constexpr int Quest = 1;
    // Step 0 wants the first button and step 1 the other one, so whichever isn't wanted shows
    // whether the rest is covered.
    static constexpr const char* FirstThenOther = "    TutorialInfo tutorialType=클릭 FindName=First\n"
                                                  "    TutorialInfo tutorialType=클릭 FindName=Other\n";

    void SetUp() override {
        ScreenTest::SetUp();
        quest.iQuest_Index = Quest;
        quest.iQuest_Tutorial = QuestTutorial::Leads;
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Set(Quest, &quest);
        Game().mainQuest->QuestStart(Quest, true);
        Templates::SetLayout("Targets", "box fill=0\n"
                                        "  button name=First anchor=left at=200,0 size=200,80\n"
                                        "  button name=Other anchor=left at=600,0 size=200,80\n"
                                        "  toggle name=Switch anchor=left at=1000,0 size=200,80\n");
        // Being the last sibling, the controls lie over the others in this layer, so that nothing
        // but the tutorial keeps a press from them.
        Templates::Make("Targets", manager->UIParent[0])->SetAsLastSibling();
        first = SceneObject::Find("First");
        other = SceneObject::Find("Other");
    }
    // Begins the tutorial in the project's own window, but with these steps.
    void Begin(const std::string& steps) {
        // The steps must be in the layout before the tutorial starts. The window is looked up only
        // after some time has passed.
        SetTutorialSteps(Quest, steps);
        manager->TutorialStartCall(Quest, 0);
        Pass(0.5);
        editor = manager->Find<TutorialEditor>(enum_UICon::Tutorial);
        run = editor->dic_Tutorial[Quest];
    }
    // This counts from 0 and goes back to 0 when the last step is done, so 0 alone doesn't tell a
    // beginning from an end.
    static int Step() { return Game().tutorialData->iTutorialSubIndex; }
    // Other questions use the same window, so this doesn't tell which question is open. Where that
    // matters, the test compares the text.
    Ref<UICon> Question() const { return manager->Find<UICon>(enum_UICon::UICon_Confirm_Type1); }

    _TextData_QuestInfo_New quest;
    Ref<SceneObject> first, other; // two buttons
    Ref<TutorialEditor> editor;
    Ref<Tutorial_Control> run;
};
} // namespace

TEST_F(TutorialTest, LeadsFromStepToStep) {
    int presses = 0;
    const Ref<SceneObject> toggle = SceneObject::Find("Switch");
    // The count shows that a press on a lifted button still does the button's own work, besides
    // ending the step.
    first->GetComponent<Button>()->OnClick.Add([&] { ++presses; });
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n"
          "    TutorialInfo tutorialType=클릭 FindName=Nowhere\n"
          "    TutorialInfo tutorialType=토글 FindName=Switch isSquare=false\n");
    EXPECT_TRUE(editor->CheckMove());
    EXPECT_TRUE(IsShown(first->FindBelow("Image_Selected_Square")));
    EXPECT_FALSE(Tap(other));
    EXPECT_TRUE(Tap(first));
    EXPECT_EQ(presses, 1);

    Pass(0.5); // a step whose part can't be found is passed over
    // Step 1 names a part that doesn't exist. It leaves a line in the log and the tutorial goes on
    // with step 2.
    EXPECT_EQ(Step(), 2);
    EXPECT_TRUE(HasLogged("Nowhere"));
    EXPECT_FALSE(Tap(first));
    EXPECT_TRUE(IsShown(toggle->FindBelow("Image_Selected_Circle")));
    EXPECT_TRUE(Tap(toggle));
    EXPECT_TRUE(run->TutorialCheck);
    // The last step is done, so the record is back at 0 and both buttons work as before.
    EXPECT_EQ(Step(), 0);
    EXPECT_FALSE(editor->CheckMove());
    EXPECT_TRUE(Tap(other));
    EXPECT_TRUE(Tap(first));
    EXPECT_EQ(presses, 2);
    // The first button is the first child of its layout. Lifting it must not leave it at another
    // place among its siblings.
    EXPECT_EQ(first->SiblingIndex(), 0) << "whatever is lifted keeps its place";
}

TEST_F(TutorialTest, TheBackKeyClosesNothingMeanwhile) {
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n");
    ASSERT_TRUE(Tap(first));
    ASSERT_FALSE(editor->CheckMove());
    // The step is done and the player may move again, but no time has passed since the press. The
    // back key must not ask him whether to quit yet.
    manager->EscapeController();
    EXPECT_FALSE(IsShown(manager->ExitMessage));
    manager->ConfirmWin_Type1(enum_BtnType::TwoBtn, nullptr, "?");
    Pass(0.5);
    // The same holds for a dialog that was opened since: the key leaves it as it is.
    manager->EscapeController();
    EXPECT_TRUE(IsShown(Question()));
}

TEST_F(TutorialTest, AsksWhoIsStuckAndBeginsAnew) {
    Begin(FirstThenOther);
    constexpr double Patience = 10; // seconds
    EXPECT_TRUE(Tap(first));
    // The first press has led to step 1. Nobody does what it wants for longer than the tutorial
    // waits, so it asks whether to begin anew.
    Pass(Patience + 1);
    ASSERT_TRUE(IsShown(Question()));
    EXPECT_FALSE(Tap(other)) << "the question lies over what the step has lifted";
    // This was the last step, so the tutorial is over and the open question has to go with it.
    editor->EndPresentStep(TutorialEditor::Done); // who goes on after all isn't asked any longer
    EXPECT_FALSE(IsShown(Question()));
    Pass(Patience + 1);
    EXPECT_FALSE(IsShown(Question()));

    manager->TutorialStartCall(Quest, 0);
    Pass(0.5);
    EXPECT_TRUE(Tap(first));
    Pass(Patience + 1);
    ASSERT_TRUE(IsShown(Question()));
    Question()->RunAction("Click_LeftBtn"); // he says no, so the tutorial waits once more
    EXPECT_FALSE(IsShown(Question()));
    // The wait starts again after a no, and the question comes back after the same time.
    Pass(Patience + 1);
    ASSERT_TRUE(IsShown(Question()));
    Question()->RunAction("Click_RightBtn");
    Pass(0.5);
    // A yes leads from step 1 back to step 0, where the first button is wanted again.
    EXPECT_EQ(Step(), 0);
    EXPECT_FALSE(Tap(other));
    EXPECT_TRUE(Tap(first));
}

// The question whether to begin anew uses the same dialog.
TEST_F(TutorialTest, WaitsForTheDialogThatAStepIsAbout) {
    const auto asks = [this](const char* key) {
        const auto dialog = manager->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
        // Both questions share one window, so they are told apart by their text. A null key means
        // the dialog that the test opens itself.
        return IsShown(dialog) && dialog->Text_Content1->GetText() == (key ? Words(key) : "Read it?");
    };
    constexpr const char* Anew = "UI.TUTORIAL.SAFE_CONFIRM.CONTENT";
    first->GetComponent<Button>()->OnClick.Add(
        [this] { manager->ConfirmWin_Type1(enum_BtnType::TwoBtn, nullptr, "Read it?"); });
    // The press on the first button opens the dialog, the second step just lets half a second go
    // by, and the third wants a button of that dialog.
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n"
          "    TutorialInfo tutorialType=페이드인아웃푸는용도 fShowTime=0.5\n"
          "    TutorialInfo tutorialType=클릭 FindName=RightBtn\n");
    EXPECT_TRUE(Tap(first));
    // This is longer than the ten seconds after which a stuck player is asked. While the dialog of
    // the step is open, he isn't.
    Pass(15);
    EXPECT_EQ(Step(), 2);
    EXPECT_TRUE(asks(nullptr)) << "he may read for as long as he likes";
    // He presses the other button, so the dialog closes and the step loses what it points at. The
    // tutorial asks at once.
    Question()->RunAction("Click_LeftBtn");
    Pass(0.2);
    EXPECT_TRUE(asks(Anew)) << "nothing else could be pressed";
    Question()->RunAction("Click_LeftBtn");
    Pass(2);
    EXPECT_FALSE(IsShown(Question()));
    EXPECT_TRUE(Tap(other)) << "he is free until he is asked again";
    Pass(10);
    EXPECT_TRUE(asks(Anew));
    // The run is ended while its question is still open. The no that follows must not start
    // another wait.
    run->CurTutorialExit(); // as when he dies
    Question()->RunAction("Click_LeftBtn");
    Pass(0.2);
    EXPECT_FALSE(IsShown(Question()));
}

TEST_F(TutorialTest, EndsWithItsQuestAndGoesOnWhenSomebodyIsFound) {
    Begin("    TutorialInfo tutorialType=공격 NPCIndex=7\n"
          "    TutorialInfo tutorialType=클릭 FindName=First\n");
    // A step about an NPC waits until one appears, unlike a step whose named part is missing,
    // which is passed over.
    Pass(3);
    EXPECT_EQ(Step(), 0) << "nobody is there yet";
    const auto add = [&](uint32_t id, int distance) {
        const Ref<NPC> npc = SceneObject::Create("NPC")->AddComponent<NPC>();
        npc->npcInfo = std::make_shared<NPCInfo>();
        npc->npcInfo->Index = 7; // the NPC that the first step names
        npc->finaltilexy = {distance, 0, 0};
        Game()._FieldObjectManage->liveFieldDic.Add(id, npc);
        return npc;
    };
    // Two NPCs with the wanted number stand at distances 9 and 3, the farther one added first. The
    // step must take the nearer one.
    add(1, 9);
    const Ref<NPC> near = add(2, 3);
    Pass(1.5);
    EXPECT_EQ(Step(), 1);
    EXPECT_EQ(run->tutorialInfo[0]->character, near);

    EXPECT_FALSE(Tap(other));
    // The quest ends in the middle of a step. The cover and the frame around the button must both
    // go.
    editor->EndWithQuest();
    Pass(0.2);
    EXPECT_TRUE(run->TutorialCheck);
    EXPECT_TRUE(Tap(other));
    EXPECT_FALSE(first->FindBelow("Image_Selected_Square"));
}

TEST_F(TutorialTest, LeavesTheDeadAloneAndBeginsAnewForWhoComesIn) {
    int presses = 0;
    first->GetComponent<Button>()->OnClick.Add([&] { ++presses; });
    Begin(FirstThenOther);
    EXPECT_FALSE(Tap(other));
    const Ref<Fallen> own = SceneObject::Create("Own")->AddComponent<Fallen>();
    // The type marks him as the player's own character, and his number in the field is the one
    // that the death message names.
    own->myType = CharacterType::YOU;
    Game()._FieldObjectManage->liveFieldDic.Add(1, own);
    SP_Die death;
    death.dwFieldUnique_die = 1;
    Arrives(death);
    Pass(0.5);
    EXPECT_TRUE(Tap(other));
    EXPECT_TRUE(Tap(first));
    // The press after his death reached the button but didn't count for the step.
    EXPECT_EQ(Step(), 0);

    // The second round starts the tutorial while it is already running. The step must begin anew
    // without being doubled, so one press leads to step 1 and no further.
    for (int times = 0; times < 2; ++times) { // after a lost connection the step begins again
        manager->TutorialStartCall(Quest, 0);
        Pass(0.5);
        EXPECT_FALSE(Tap(other));
    }
    EXPECT_TRUE(Tap(first));
    Pass(0.5);
    EXPECT_EQ(Step(), 1);
    EXPECT_FALSE(Tap(first));
    // One press came after the death and one in the new run. The last try was held back.
    EXPECT_EQ(presses, 2);
}

// What is lifted is all that the player can press.
TEST_F(TutorialTest, ShutsNobodyInWithADeadControl) {
    Begin(FirstThenOther);
    EXPECT_FALSE(Tap(other));
    const Ref<CanvasGroup> group = first->AddComponent<CanvasGroup>();
    // The button is still visible but can't be pressed any more, and everything else is covered.
    // The tutorial has to let go by itself.
    group->Interactable = false;
    Pass(4);
    EXPECT_TRUE(Tap(other));
    EXPECT_TRUE(run->bCurTutorilExit());

    group->Interactable = true;
    manager->TutorialStartCall(Quest, 0);
    Pass(0.5);
    // Here the button is gone altogether. The step is then passed over, and the next one lifts the
    // other button.
    first->SetActive(false);
    Pass(2);
    EXPECT_EQ(Step(), 1) << "without it the step is passed over";
    EXPECT_TRUE(Tap(other));
}

TEST_F(TutorialTest, CoversNothingForLongWithoutAWayOn) {
    Begin(FirstThenOther);
    run->CurTutorialExit();
    // The run has ended, but the screen is dimmed and blocked by hand, with no step that could
    // lift the cover. It has to vanish within a short time.
    editor->Dim(*run->tutorialInfo[0]);
    editor->FakeBlock(true);
    EXPECT_FALSE(Tap(other));
    Pass(2.5);
    EXPECT_TRUE(Tap(other));
}

TEST_F(TutorialTest, WaitsForAnAnswerAndForTheEndOfAFight) {
    Begin(FirstThenOther);
    EXPECT_FALSE(Tap(other));
    // The time of the last blow is set to now, as if the player had just been hit. The cover goes
    // for the fight and returns some seconds later to the same step.
    Game()._FieldObjectManage->lastAttackedAt = Clock::GameTime();
    Pass(0.5);
    EXPECT_TRUE(Tap(other)) << "he can defend himself";
    Pass(5);
    EXPECT_FALSE(Tap(other));
    EXPECT_TRUE(Tap(first));
    // The next step is due, but an open dialog holds it back until it is answered. The question
    // about quitting does the same below.
    manager->ConfirmWin_Type1(enum_BtnType::TwoBtn, nullptr, "?");
    Pass(2);
    EXPECT_FALSE(editor->CheckMove());
    Question()->RunAction("Click_LeftBtn");
    Pass(1);
    EXPECT_TRUE(editor->CheckMove());
    ShowPart(manager->ExitMessage, true);
    Pass(5);
    EXPECT_FALSE(Tap(other));
    ShowPart(manager->ExitMessage, false);
    Pass(0.5);
    EXPECT_TRUE(editor->CheckMove()) << "he doesn't quit, and goes on";
    EXPECT_TRUE(Tap(other));
}

TEST_F(TutorialTest, WaitsBehindTheLoadingPicture) {
    const auto loading = Templates::Make<LoadingUIManager>("LoadingUIManager", canvas);
    loading->SetRandomPrefab(true);
    Begin("    TutorialInfo tutorialType=게임오브젝트 FindName=First fShowTime=2\n");
    // This is more than the two seconds that the step lasts. They must not run while the loading
    // picture hides it.
    Pass(5);
    EXPECT_FALSE(run->TutorialCheck) << "nobody would have seen it";
    loading->SetRandomPrefab(false);
    Pass(4);
    EXPECT_TRUE(run->TutorialCheck);
    // The instance is shared by the whole program, so it is cleared lest later tests find this
    // picture.
    LoadingUIManager::instance = nullptr;
}

// The game reports what ends a step.
TEST_F(TutorialTest, HearsFromTheGame) {
    Begin(FirstThenOther);
    constexpr int NoSuchStep = 5;
    // A report about a step that isn't the present one must change nothing.
    editor->TutorialEnd(Quest, NoSuchStep, TutorialEditor::Done);
    EXPECT_EQ(Step(), 0);
    EXPECT_TRUE(editor->CheckMove());
    editor->TutorialEnd(Quest, 0, TutorialEditor::Done);
    Pass(0.5);
    EXPECT_EQ(Step(), 1);
    // The table holds this very record, so the change takes effect at once. The next report then
    // ends the tutorial.
    quest.iQuest_Tutorial = 0; // the quest has no tutorial any more
    editor->TutorialEnd(Quest, 1, TutorialEditor::Happened);
    EXPECT_FALSE(editor->CheckMove());
}

TEST_F(TutorialTest, CelebratesItsEndOnce) {
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n");
    run->CurTutorialExit();
    editor->InvokeTutorialClaer();
    Pass(2);
    ASSERT_TRUE(IsShown(Question()));
    const Ref<Button> close = SceneObject::Find("Button_Click")->GetComponent<Button>();
    // The button can't be pressed at first, so that the celebration isn't closed by a hasty press.
    EXPECT_FALSE(close->Interactable());
    Pass(3);
    EXPECT_TRUE(close->Interactable());
    EXPECT_TRUE(Tap(&close->Object())) << "it lies over the dialog";
    EXPECT_EQ(Preferences().GetInt("TutorialClear"), 1);
    EXPECT_FALSE(IsShown(editor));
    // The dialog is closed first, so that the check at the end could only find a new one. The
    // stored TutorialClear keeps it from coming again.
    Question()->RunAction("Click_RightBtn");
    editor->TutorialClear();
    Pass(1);
    EXPECT_FALSE(IsShown(Question()));
}
