// A run of the tutorial over things to press: what it points at can be reached, everything else can't.
#include "ui/ScreenTest.h"

#include "engine/Files.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "game/records/Quests.h"
#include "game/records/Skills.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/Quests.h"
#include "protocol/enums/QuestTutorial.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemsFixture.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "ui/tutorial/Tutorial_Control.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"

namespace {
class Fallen : public PC {
    void Die(float, bool) override {}
};

class TutorialTest : public ScreenTest {
protected:
    static constexpr int Quest = 1;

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
        Templates::Make("Targets", manager->UIParent[0])->SetAsLastSibling();
    }
    // The window as it ships, with other steps.
    void Begin(const std::string& steps) {
        const std::string shipped = *Files::Read("content/layout/tutorial/Tutorial.layout");
        Templates::SetLayout("Tutorial", shipped.substr(0, shipped.find("  Tutorial_Control")) +
                                             "  Tutorial_Control QuestIndex=1\n" + steps);
        manager->TutorialStartCall(Quest, 0);
        Pass(0.5);
        editor = manager->Find<TutorialEditor>(enum_UICon::Tutorial);
        run = editor->dic_Tutorial[Quest];
    }
    static int Step() { return Game().tutorialData->iTutorialSubIndex; }
    Ref<UICon> Question() const { return manager->Find<UICon>(enum_UICon::UICon_Confirm_Type1); }

    _TextData_QuestInfo_New quest;
    Ref<TutorialEditor> editor;
    Ref<Tutorial_Control> run;
};
} // namespace

TEST_F(TutorialTest, LeadsFromStepToStep) {
    int presses = 0;
    const Ref<SceneObject> first = SceneObject::Find("First"), other = SceneObject::Find("Other"),
                           toggle = SceneObject::Find("Switch");
    first->GetComponent<Button>()->OnClick.Add([&] { ++presses; });
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n"
          "    TutorialInfo tutorialType=클릭 FindName=Nowhere\n"
          "    TutorialInfo tutorialType=토글 FindName=Switch isSquare=false\n");
    EXPECT_TRUE(editor->CheckMove());
    EXPECT_TRUE(IsShown(first->FindBelow("Image_Selected_Square")));
    EXPECT_FALSE(Tap(other));
    EXPECT_TRUE(Tap(first));
    EXPECT_EQ(presses, 1);

    Pass(0.5); // what can't be found is passed over
    EXPECT_EQ(Step(), 2);
    EXPECT_TRUE(HasLogged("Nowhere"));
    EXPECT_FALSE(Tap(first));
    EXPECT_TRUE(IsShown(toggle->FindBelow("Image_Selected_Circle")));
    EXPECT_TRUE(Tap(toggle));
    EXPECT_TRUE(run->TutorialCheck);
    EXPECT_EQ(Step(), 0);
    EXPECT_FALSE(editor->CheckMove());
    EXPECT_TRUE(Tap(other));
    EXPECT_TRUE(Tap(first));
    EXPECT_EQ(presses, 2);
    EXPECT_EQ(first->SiblingIndex(), 0);
}

TEST_F(TutorialTest, AFreeStepLetsOtherThingsBeDoneFirst) {
    const Ref<SceneObject> first = SceneObject::Find("First"), other = SceneObject::Find("Other");
    for (const bool isPressed : {true, false}) {
        Begin("    TutorialInfo tutorialType=클릭 FindName=First IsFree=true\n"
              "    TutorialInfo tutorialType=클릭 FindName=Other\n");
        EXPECT_TRUE(IsShown(first->FindBelow("Image_Selected_Square")));
        EXPECT_TRUE(Tap(other));
        EXPECT_EQ(Step(), 0);
        isPressed ? void(Tap(first)) : first->SetActive(false); // closed in another way
        Pass(1);
        EXPECT_EQ(Step(), 1);
        EXPECT_FALSE(Tap(first));
        run->CurTutorialExit();
    }
}

TEST_F(TutorialTest, TheBackKeyClosesWindowsButLeadsNotOutOfIt) {
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n");
    const auto ask = [this] {
        manager->ConfirmWin_Type1(enum_BtnType::TwoBtn, nullptr, "?");
        Pass(0.5);
        ASSERT_TRUE(IsShown(Question()));
    };
    ask();
    manager->EscapeController();
    EXPECT_TRUE(IsShown(Question())) << "a step is shown, which may need it";
    manager->UIClose(enum_UICon::UICon_Confirm_Type1);
    ASSERT_TRUE(Tap(SceneObject::Find("First")));
    ASSERT_FALSE(editor->CheckMove());
    ask();
    manager->EscapeController();
    EXPECT_FALSE(IsShown(Question()));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(manager->ExitMessage));
}

TEST_F(TutorialTest, AsksWhoIsStuckAndBeginsAnew) {
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n"
          "    TutorialInfo tutorialType=클릭 FindName=Other\n");
    const Ref<SceneObject> first = SceneObject::Find("First"), other = SceneObject::Find("Other");
    constexpr double Patience = 125;
    EXPECT_TRUE(Tap(first));
    Pass(100);
    Input::Move({300, 300}); // he is still there
    Pass(100);
    EXPECT_FALSE(IsShown(Question())) << "who reads isn't asked";
    Pass(25);
    ASSERT_TRUE(IsShown(Question()));
    EXPECT_TRUE(Tap(other)) << "who goes on after all isn't asked any longer";
    EXPECT_FALSE(IsShown(Question()));
    Pass(Patience);
    EXPECT_FALSE(IsShown(Question()));

    manager->TutorialStartCall(Quest, 0);
    Pass(0.5);
    EXPECT_TRUE(Tap(first));
    Pass(Patience);
    ASSERT_TRUE(IsShown(Question()));
    Question()->RunAction("Click_LeftBtn"); // no: it waits once more
    Pass(Patience);
    ASSERT_TRUE(IsShown(Question()));
    Question()->RunAction("Click_RightBtn");
    Pass(0.5);
    EXPECT_EQ(Step(), 0);
    EXPECT_FALSE(Tap(other));
    EXPECT_TRUE(Tap(first));
}

TEST_F(TutorialTest, ShutsNobodyInWhenWhatItWantsIsGone) {
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n"
          "    TutorialInfo tutorialType=클릭 FindName=Other\n");
    const Ref<SceneObject> first = SceneObject::Find("First"), other = SceneObject::Find("Other");
    first->SetActive(false); // such as a question that was answered otherwise
    EXPECT_FALSE(Tap(other));
    Pass(5);
    EXPECT_EQ(Step(), 1);
    EXPECT_TRUE(Tap(other));
    EXPECT_TRUE(run->TutorialCheck);
}

TEST_F(TutorialTest, EndsWithItsQuestAndGoesOnWhenSomebodyIsFound) {
    Begin("    TutorialInfo tutorialType=공격 NPCIndex=7\n"
          "    TutorialInfo tutorialType=클릭 FindName=First\n");
    Pass(3);
    EXPECT_EQ(Step(), 0) << "nobody is there yet";
    const auto add = [&](uint32_t id, int x) {
        const Ref<NPC> npc = SceneObject::Create("NPC")->AddComponent<NPC>();
        npc->npcInfo = std::make_shared<NPCInfo>();
        npc->npcInfo->Index = 7;
        npc->finaltilexy = {x, 0, 0};
        Game()._FieldObjectManage->liveFieldDic.Add(id, npc);
        return npc;
    };
    add(1, 9);
    const Ref<NPC> near = add(2, 3);
    Pass(1.5);
    EXPECT_EQ(Step(), 1);
    EXPECT_EQ(run->tutorialInfo[0]->character, near);

    const Ref<SceneObject> first = SceneObject::Find("First"), other = SceneObject::Find("Other");
    EXPECT_FALSE(Tap(other));
    editor->bTutorialClear = true;
    Pass(0.2);
    EXPECT_TRUE(run->TutorialCheck);
    EXPECT_TRUE(Tap(other));
    EXPECT_FALSE(first->FindBelow("Image_Selected_Square"));
}

TEST_F(TutorialTest, LeavesTheDeadAloneAndBeginsAnewForWhoComesIn) {
    int presses = 0;
    const Ref<SceneObject> first = SceneObject::Find("First"), other = SceneObject::Find("Other");
    first->GetComponent<Button>()->OnClick.Add([&] { ++presses; });
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n"
          "    TutorialInfo tutorialType=클릭 FindName=Other\n");
    EXPECT_FALSE(Tap(other));
    const Ref<Fallen> own = SceneObject::Create("Own")->AddComponent<Fallen>();
    own->myType = CharacterType::YOU;
    Game()._FieldObjectManage->liveFieldDic.Add(1, own);
    SP_Die death;
    death.dwFieldUnique_die = 1;
    Arrives(death);
    Pass(0.5);
    EXPECT_TRUE(Tap(other));
    EXPECT_TRUE(Tap(first));
    EXPECT_EQ(Step(), 0);

    for (int times = 0; times < 2; ++times) { // a lost connection ends no step
        manager->TutorialStartCall(Quest, 0);
        Pass(0.5);
        EXPECT_FALSE(Tap(other));
    }
    EXPECT_TRUE(Tap(first));
    Pass(0.5);
    EXPECT_EQ(Step(), 1);
    EXPECT_FALSE(Tap(first));
    EXPECT_EQ(presses, 2);
}

// What the game reports for a step of each kind.
TEST_F(TutorialTest, HearsFromTheGame) {
    Begin("    TutorialInfo tutorialType=클릭 FindName=First\n"
          "    TutorialInfo tutorialType=클릭 FindName=Other\n");
    editor->TutorialEnd(Quest, 5, TutorialEditor::Pressed); // there is no such step
    EXPECT_EQ(Step(), 0);
    EXPECT_TRUE(editor->CheckMove());
    editor->TutorialEnd(Quest, 0, TutorialEditor::Pressed);
    Pass(0.5);
    EXPECT_EQ(Step(), 1);
    quest.iQuest_Tutorial = 0;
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
    EXPECT_FALSE(close->Interactable());
    Pass(3);
    EXPECT_TRUE(close->Interactable());
    EXPECT_TRUE(Tap(&close->Object())) << "it lies over the dialog";
    EXPECT_EQ(Preferences().GetInt("TutorialClear"), 1);
    EXPECT_FALSE(IsShown(editor));
    Question()->RunAction("Click_RightBtn");
    editor->TutorialClear();
    Pass(1);
    EXPECT_FALSE(IsShown(Question()));
}

// With the windows and tables that ship.
class ShippedTutorialTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        me->_Job = JOB_TYPE::SWORDMAN;
        manager->BaseScreenUI_ = screen = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
        for (int place = 0; place < 12; ++place) Game().quickSlotItem.Add(place, std::make_shared<QuickSlot_Info>());
    }
    void Begin(int quest) {
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[quest]->iQuest_Tutorial =
            QuestTutorial::Leads;
        Game().mainQuest->QuestStart(quest, true);
        manager->TutorialStartCall(quest, 0);
        Pass(1);
        run = manager->Find<TutorialEditor>(enum_UICon::Tutorial)->dic_Tutorial[quest];
    }
    static constexpr int Needles = 1504; // a doctor's; the window lists it on its second tab
    void LearnNeedles() {
        me->_Job = JOB_TYPE::DOCTOR;
        Learn(Needles);
    }
    static Ref<SceneObject> PointedAt() {
        const Ref<SceneObject> frame = SceneObject::Find("_ButtonEffect_Obj(Clone)");
        return frame ? frame->Parent() : nullptr;
    }
    Ref<BaseScreenUI> screen;
    Ref<Tutorial_Control> run;
};

TEST_F(ShippedTutorialTest, PutsTheClasssWeaponOn) {
    Own(1022); // an archer's
    const auto sword = Own(1012);
    Begin(5);
    ASSERT_TRUE(PointedAt());
    const auto cell = PointedAt()->GetComponentInParent<ListItem_Item_S>();
    ASSERT_TRUE(cell);
    EXPECT_EQ(cell->itemIcon->LiveData, sword);
    EXPECT_TRUE(IsShown(manager->Find<UICon>(enum_UICon::UICon_Item_Detail)));
    Sent().Clear();
    EXPECT_TRUE(Tap(&run->tutorialInfo[0]->button->Object())); // its details are open: that puts it on
    EXPECT_EQ(Sent<CP_Equip>().u64ItemUnique, sword->unique);
}

TEST_F(ShippedTutorialTest, EndsForWhoHasSoldTheBook) {
    me->_Job = JOB_TYPE::ARCHER;
    Begin(5);
    Pass(1);
    EXPECT_TRUE(Tap(PointedAt()));
    Pass(1);
    EXPECT_TRUE(run->TutorialCheck);
    EXPECT_FALSE(manager->Find<TutorialEditor>(enum_UICon::Tutorial)->CheckMove());
}

TEST_F(ShippedTutorialTest, TeachesASkillUntilItIsUsedByItself) {
    LearnNeedles();
    Begin(5);
    Pass(1);
    ASSERT_TRUE(PointedAt());
    EXPECT_TRUE(Tap(PointedAt())); // to the window
    Pass(2);
    ASSERT_TRUE(PointedAt());
    const auto row = PointedAt()->GetComponentInParent<ListItem_Skill>();
    ASSERT_TRUE(row);
    EXPECT_EQ(row->SkillIndex, Needles);
    const Ref<Button> practice = row->Obj_Training->GetComponentInChildren<Button>(true);
    ASSERT_TRUE(practice);
    row->Obj_Training->SetActive(true);
    Pass(0.1);
    Tap(&practice->Object());
    EXPECT_FALSE(manager->CheckUIActive(enum_UICon::UICon_SkillUpgrade)) << "the row is what is wanted";

    const Ref<QuickSlotBtn> slot = screen->QuickSlotUIContainer_->QuickSlotBtn[9];
    slot->SkillIndex = Needles;
    slot->bQuickSlotAuto = true;
    Begin(5);
    Pass(1);
    EXPECT_TRUE(Tap(PointedAt()));
    Pass(2);
    EXPECT_TRUE(run->TutorialCheck);
    Pass(2);
    EXPECT_TRUE(SceneObject::Find("Button_Click")) << "the last step of all is celebrated";
}

TEST_F(ShippedTutorialTest, FindsTheSkillAgainBehindItsPractice) {
    LearnNeedles();
    Begin(5);
    Pass(1);
    EXPECT_TRUE(Tap(PointedAt()));
    Pass(2);
    PointedAt()->GetComponentInParent<ListItem_Skill>()->RunAction("CLickBtn"); // it lies in what is pointed at
    Pass(1);
    ASSERT_FALSE(PointedAt() && Tap(PointedAt()));
    Pass(15); // the answer that the new window waits for doesn't come here
    ASSERT_TRUE(PointedAt());
    EXPECT_EQ(PointedAt()->GetComponentInParent<ListItem_Skill>()->SkillIndex, Needles);
    EXPECT_TRUE(Tap(PointedAt()));
}

TEST_F(ShippedTutorialTest, TurnsToThePageOfTheSkillThatIsToBeSwitchedOn) {
    constexpr int OnSecondPage = 13;
    LearnNeedles();
    const Ref<QuickSlotBtn> slot = screen->QuickSlotUIContainer_->QuickSlotBtn[OnSecondPage];
    slot->SkillIndex = Needles;
    slot->bQuickSlotAuto_Able = true;
    Begin(5);
    Pass(1);
    EXPECT_TRUE(Tap(PointedAt()));
    Pass(2);
    ASSERT_TRUE(slot->Object().FindBelow("Image_Hand"));
    EXPECT_EQ(slot->Object().GetComponentInParent<PageScroller>()->CurrentPage(), 1);
    EXPECT_FALSE(manager->CheckUIActive(enum_UICon::UICon_Mugong_New)) << "the window of skills lies over the bar";
}

TEST_F(ShippedTutorialTest, ChoosesAnEmptyPlaceAndShowsHowToSwitchItOn) {
    const std::string shipped = *Files::Read("content/layout/tutorial/Tutorial.layout");
    Templates::SetLayout("Tutorial",
                         shipped.substr(0, shipped.find("  Tutorial_Control")) +
                             "  Tutorial_Control QuestIndex=2\n"
                             "    TutorialInfo tutorialType=퀵슬롯클릭 FindName=QuickSlotUIContainer_Left\n"
                             "    TutorialInfo tutorialType=퀵슬롯무공드래그 FindName=QuickSlotUIContainer_Left\n");
    const auto& slots = screen->QuickSlotUIContainer_->QuickSlotBtn;
    slots[0]->SkillIndex = 1101;
    Begin(2);
    ASSERT_TRUE(PointedAt());
    EXPECT_EQ(PointedAt(), Ref<SceneObject>(&slots[1]->Object()));
    const Ref<SceneObject> other = SceneObject::FindAny("Page_02");
    const float before = other->Rectangle()->AnchoredPosition().X;
    run->tutorialInfo[0]->button->Click();
    slots[1]->bQuickSlotAuto_Able = true; // a skill lies there now
    Pass(1);
    EXPECT_TRUE(slots[1]->Object().FindBelow("Image_Hand"));
    EXPECT_EQ(other->Rectangle()->AnchoredPosition().X, before - 5000);
    manager->Find<TutorialEditor>(enum_UICon::Tutorial)
        ->TutorialEnd(2, 1, TutorialEditor::Pressed); // it was switched on
    Pass(0.3);
    EXPECT_TRUE(run->TutorialCheck);
    EXPECT_EQ(other->Rectangle()->AnchoredPosition().X, before);
    EXPECT_FALSE(IsShown(slots[1]->Object().FindBelow("Image_Hand")));
}
