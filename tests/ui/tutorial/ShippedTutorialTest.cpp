// The tutorial with the windows and tables of the project.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/ShowPart.h"
#include "game/records/QuestRecords.h"
#include "game/records/Skills.h"
#include "protocol/Items.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/tutorial/TutorialEditor.h"
#include "ui/tutorial/TutorialInfo.h"
#include "ui/tutorial/TutorialSteps.h"
#include "ui/tutorial/Tutorial_Control.h"

namespace {
// Plays the tutorial of a quest with the real tables and checks what it points at and when it
// ends. SetUp brings the main screen with empty quick slots. A test then gives the player things
// or skills and calls Begin, which starts the quest and its tutorial from step 0. What the player
// owns, his class and his slots decide which steps are left, so they are set before Begin.
// PointedAt finds the marked part, and `run` tells whether the tutorial is over.
class ShippedTutorialTest : public ItemsFixture {
protected:
    static constexpr int FirstSkill = 5; // in this quest the player puts on a weapon, and learns a skill from a book

    void SetUp() override {
        ItemsFixture::SetUp();
        // Tests that need another class change it before they call Begin.
        me->_Job = JOB_TYPE::SWORDMAN;
        screen = BringMainScreen();
        for (int place = 0; place < 12; ++place) Game().quickSlotItem.Add(place, std::make_shared<QuickSlot_Info>());
    }
    void Begin(int quest) {
        // The quest is marked as one that leads the player before it starts, so that the tests
        // don't depend on what the table says about it.
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[quest]->iQuest_Tutorial =
            QuestTutorial::Leads;
        Game().mainQuest->QuestStart(quest, true);
        manager->TutorialStartCall(quest, 0);
        Pass(1);
        // This is read after the start, when the tutorial's window can be found. A test may call
        // Begin again, which starts over from step 0 and renews `run`.
        run = manager->Find<TutorialEditor>(enum_UICon::Tutorial)->dic_Tutorial[quest];
    }
    static constexpr int Needles = 1504; // a skill of doctors, which the window lists on its second tab
    void LearnNeedles() {
        // The class comes first, as the skill belongs to doctors and SetUp has made a swordman.
        me->_Job = JOB_TYPE::DOCTOR;
        Learn(Needles);
    }
    // The frame is hung onto the part it marks, so its parent is that part. Without a frame the
    // result is null, which tests check before they go on.
    static Ref<SceneObject> PointedAt() {
        const Ref<SceneObject> frame = SceneObject::Find("_ButtonEffect_Obj(Clone)");
        return frame ? frame->Parent() : nullptr;
    }
    Ref<BaseScreenUI> screen;
    Ref<Tutorial_Control> run;
};
} // namespace

TEST_F(ShippedTutorialTest, PutsTheClasssWeaponOn) {
    // The bow goes into the bag first, so merely taking the first weapon would choose the wrong
    // one for a swordman.
    Own(HornBow);
    const auto sword = Own(Sword);
    Begin(FirstSkill);
    ASSERT_TRUE(PointedAt());
    // The marked part lies somewhere inside the list's cell, so the cell is looked for among its
    // parents.
    const auto cell = PointedAt()->GetComponentInParent<ListItem_Item_S>();
    ASSERT_TRUE(cell);
    EXPECT_EQ(cell->itemIcon->LiveData, sword);
    EXPECT_TRUE(IsShown(manager->Find<UICon>(enum_UICon::UICon_Item_Detail)));
    // What the start of the tutorial has sent is forgotten, so that the equip request found below
    // comes from this press.
    Sent().Clear();
    // The sword's details are open already, so this press puts it on.
    EXPECT_TRUE(Tap(&run->tutorialInfo[0]->button->Object()));
    EXPECT_EQ(Sent<CP_Equip>().u64ItemUnique, sword->unique);
}

TEST_F(ShippedTutorialTest, PointsAtTheSameThingWhateverHappensToTheList) {
    const auto sword = Own(Sword);
    // So many things make the list long enough to be scrolled away from the sword.
    for (int i = 0; i < 60; ++i) Own(HornBow);
    Begin(FirstSkill);
    const auto thing = [] {
        const auto cell = PointedAt() ? PointedAt()->GetComponentInParent<ListItem_Item_S>() : nullptr;
        return cell ? cell->itemIcon->LiveData : nullptr;
    };
    ASSERT_EQ(thing(), sword);
    // The place is kept before the drag and the turn of the wheel. Neither may move the list under
    // the mark.
    const Vector2 place = MiddleOf(*PointedAt());
    Drag(place, place + Vector2{0, 300});
    Input::Scroll({0, -9}, place);
    Pass(1);
    EXPECT_EQ(MiddleOf(*PointedAt()), place);

    const Ref<UICon_Inven> bag = manager->Find<UICon_Inven>(enum_UICon::UICon_Inven);
    // Here the list itself jumps to its far end, which the player can't do now. The mark must be
    // on the sword again a second later.
    bag->InfinitScroll->Go_ScrollView_Align_For_WantDataCount(60); // as when it is filled anew
    Pass(1);
    EXPECT_EQ(thing(), sword);
    EXPECT_TRUE(SentAmongOthers<CP_Equip>().Empty()) << "he puts it on himself";
}

TEST_F(ShippedTutorialTest, EndsForWhoHasSoldTheBook) {
    me->_Job = JOB_TYPE::ARCHER;
    // The bag is empty and no skill is learnt, so there is nothing to point at. The tutorial must
    // end by itself and not hold the player.
    Begin(FirstSkill);
    Pass(1);
    EXPECT_TRUE(run->TutorialCheck);
    EXPECT_FALSE(manager->Find<TutorialEditor>(enum_UICon::Tutorial)->CheckMove());
}

TEST_F(ShippedTutorialTest, TeachesASkillUntilItIsUsedByItself) {
    LearnNeedles();
    Begin(FirstSkill);
    Pass(2); // the steps about things are left out, since the bag is empty
    ASSERT_TRUE(PointedAt());
    const auto row = PointedAt()->GetComponentInParent<ListItem_Skill>();
    ASSERT_TRUE(row);
    EXPECT_EQ(row->SkillIndex, Needles);
    const Ref<Button> practice = row->Obj_Training->GetComponentInChildren<Button>(true);
    ASSERT_TRUE(practice);
    row->Obj_Training->SetActive(true);
    Pass(0.1);
    Tap(&practice->Object());
    // The practice button lies within the marked row, but pressing it must not open another window
    // in the middle of the step.
    EXPECT_FALSE(manager->CheckUIActive(enum_UICon::UICon_SkillUpgrade)) << "the row is what is wanted";

    constexpr int AnyPlace = 9;
    const Ref<QuickSlotBtn> slot = screen->QuickSlotUIContainer_->QuickSlotBtn[AnyPlace];
    // The skill lies in a slot and is used automatically already, so nothing is left to teach and
    // the second run ends at once.
    slot->SkillIndex = Needles;
    slot->bQuickSlotAuto = true;
    Begin(FirstSkill);
    Pass(2);
    EXPECT_TRUE(run->TutorialCheck);
    Pass(2);
    EXPECT_FALSE(SceneObject::Find("Button_Click")) << "who comes back and has learnt all isn't celebrated";

    // Now the skill could be used automatically but isn't. One step is left, and ending it as Done
    // brings the celebration that the run before must not show.
    slot->bQuickSlotAuto = false;
    slot->bQuickSlotAuto_Able = true;
    Begin(FirstSkill);
    Pass(2);
    manager->Find<TutorialEditor>(enum_UICon::Tutorial)->EndPresentStep(TutorialEditor::Done); // it was switched on
    Pass(2);
    EXPECT_TRUE(SceneObject::Find("Button_Click")) << "the last step of all is celebrated";
}

TEST_F(ShippedTutorialTest, TurnsToThePageOfTheSkillThatIsToBeSwitchedOn) {
    constexpr int OnSecondPage = 13;
    LearnNeedles();
    const Ref<QuickSlotBtn> slot = screen->QuickSlotUIContainer_->QuickSlotBtn[OnSecondPage];
    slot->SkillIndex = Needles;
    slot->bQuickSlotAuto_Able = true;
    Begin(FirstSkill);
    Pass(2);
    ASSERT_TRUE(slot->Object().FindBelow("Image_Hand"));
    // Pages count from 0, so 1 is the second page. The tutorial has turned to it, as no test code
    // does.
    EXPECT_EQ(slot->Object().GetComponentInParent<PageScroller>()->CurrentPage(), 1);
}

TEST_F(ShippedTutorialTest, ChoosesAnEmptyPlaceAndShowsHowToSwitchItOn) {
    constexpr int Quest = 2;
    constexpr float Aside = 5000; // so far is the other page moved out of the screen
    // The first step is a click on a quick slot, the second shows the drag that switches the skill
    // on. Both name the same container, and the tutorial picks the slot in it.
    SetTutorialSteps(Quest, "    TutorialInfo tutorialType=퀵슬롯클릭 FindName=QuickSlotUIContainer_Left\n"
                            "    TutorialInfo tutorialType=퀵슬롯무공드래그 FindName=QuickSlotUIContainer_Left\n");
    const auto& slots = screen->QuickSlotUIContainer_->QuickSlotBtn;
    constexpr int Skill = 1101;
    slots[0]->SkillIndex = Skill; // so that the next place is the first empty one
    Begin(Quest);
    ASSERT_TRUE(PointedAt());
    EXPECT_EQ(PointedAt(), Ref<SceneObject>(&slots[1]->Object()));
    const Ref<SceneObject> other = SceneObject::FindAny("Page_02");
    // The position is kept to see that the page is moved aside for the second step and comes back
    // to exactly this place.
    const float before = other->Rectangle()->AnchoredPosition().X;
    run->tutorialInfo[0]->button->Click();
    slots[1]->bQuickSlotAuto_Able = true; // now a skill is in that place
    Pass(1);
    EXPECT_TRUE(slots[1]->Object().FindBelow("Image_Hand"));
    EXPECT_EQ(other->Rectangle()->AnchoredPosition().X, before - Aside);
    // The 1 is the second step, as steps count from 0. It is the last, so the run is over and the
    // hand goes away.
    manager->Find<TutorialEditor>(enum_UICon::Tutorial)
        ->TutorialEnd(Quest, 1, TutorialEditor::Done); // the skill was switched on
    Pass(0.3);
    EXPECT_TRUE(run->TutorialCheck);
    EXPECT_EQ(other->Rectangle()->AnchoredPosition().X, before);
    EXPECT_FALSE(IsShown(slots[1]->Object().FindBelow("Image_Hand")));
}
