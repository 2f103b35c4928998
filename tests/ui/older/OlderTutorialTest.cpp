// Lessons on the older screen. The player can press what is lifted and nothing else, and never stays in the dark.
#include "ui/older/OlderScreenTest.h"

#include "GivenStats.h"
#include "ItemNumbers.h"
#include "engine/Preferences.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "game/records/GrowthRecords.h"
#include "game/records/Skills.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "map/PlainMap.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/screen/LeftTabUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialSpots.h"
#include "ui/older/tutorial/TutorialSteps.h"
#include "ui/older/tutorial/TutorialUIContainer.h"
#include "ui/quests/ListItem_QuestTapCon.h"
#include "ui/quests/QuestTapCon.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

using Step = enum_TutorialProcess;

namespace {
// Follows the lessons of a player of level 10 who is in quest 4 and has learnt nothing. While Pass
// lets time go by, the tutorial looks for a lesson that can begin and notices what interrupts it.
// IsExplaining tells whether the explanation can be seen. IsLeading of the tutorial also holds
// while a lesson merely waits behind a question.
class OlderTutorialTest : public OlderScreenTest {
protected:
    static constexpr int Quest = 4;

    void SetUp() override {
        OlderScreenTest::SetUp();
        // What was learnt is kept in the preferences, which could still hold the lessons of an
        // earlier test.
        ForgetLessons();
        Game().inventoryCnt = 100;
        Game().isOlderScreen = true;
        Game().mainQuest->QuestStart(Quest, true);
        me->level = 10;
        tutorial = root->TutorialUIContainer_;
    }
    void TearDown() override {
        // The game outlives the test, so other tests would find themselves on the older screen.
        Game().isOlderScreen = false;
        OlderScreenTest::TearDown();
    }
    bool IsExplaining() const { return IsShown(tutorial->MainUIContainer); }
    void AnswerAQuestion() { // while it is open, no lesson begins
        OlderQuestion("?", nullptr);
        Pass(2);
        TakeQuestion();
    }
    bool IsLedIn(int quest) const { // whether a lesson begins in that quest of the story
        Game().mainQuest->iQuestIndex = quest;
        // Three seconds are enough for the tutorial to notice the new quest and begin.
        Pass(3);
        return tutorial->IsLeading();
    }
    // Numbers of learnt lessons stand between slashes, as in "/60/66/", and a single slash means
    // none. With a slash on both sides, 6 can't be mistaken for a part of 60.
    void ForgetLessons(const char* learnt = "/") {
        Preferences().SetText(LearntKey(), learnt);
        // The second entry is deleted too, or what an earlier round had reached would still count
        // after the lessons are forgotten.
        Preferences().Delete(LearntKey() + ".Reached");
    }
    // The key contains the character's number, so each character learns for himself.
    static std::string LearntKey() { return "OlderTutorial." + std::to_string(Game()._PlayData->CharUnique); }
    Ref<SceneObject> InMenu(const char* name) { return root->TopRightUI_InnerMain->FindBelow(name); }

    Ref<TutorialUIContainer> tutorial;
};
} // namespace

TEST_F(OlderTutorialTest, TheLessonOfAQuestLeadsFromTheMenuToTheThing) {
    // Without a thing to put on, the lesson would have nothing to lead to.
    Own(Sword);
    Pass(3);
    ASSERT_TRUE(IsExplaining());
    EXPECT_EQ(tutorial->enum_Process, Step::ArmorEquip1);
    EXPECT_FALSE(Tap(InMenu("Older_Gear"))) << "only the lifted button can be pressed";
    ASSERT_TRUE(Tap(InMenu("Older_Bag")));
    Pass(1.5f);
    EXPECT_EQ(tutorial->enum_Process, Step::Equip2);
    EXPECT_TRUE(IsShown(root->InvenUIContainer_));
}

TEST_F(OlderTutorialTest, WhatCameBetweenEndsItForAWhile) {
    Own(Sword);
    Pass(3);
    ASSERT_TRUE(IsExplaining());
    // The menu with the lifted button closes under the lesson. That interrupts it but doesn't
    // count as learnt.
    root->InnerMainOff();
    Pass(1);
    EXPECT_FALSE(IsExplaining());
    // The first pause lasts 30 seconds, so the same lesson must be back after 35.
    Pass(35);
    EXPECT_TRUE(IsExplaining());
}

TEST_F(OlderTutorialTest, AStepWithNothingToPointAtIsPassedOver) {
    Game().mainQuest->iQuestIndex = 30;      // a quest without a lesson
    tutorial->TutorialProcess(Step::Equip2); // there is no weapon in the bag
    Pass(5);
    EXPECT_FALSE(tutorial->IsLeading());
    // A number without a step must end quietly and leave no lesson under way.
    tutorial->TutorialProcess(Step{1000}); // there is no such step
    EXPECT_FALSE(tutorial->IsLeading());
}

TEST_F(OlderTutorialTest, NothingOpensForWhatThePlayerHasDoneBefore) {
    Wear(Own(HempJacket), ItemEquipPos_New::ITEM_POS_TOP);
    // Looking each second also catches a window that opens for a moment and closes again.
    for (int seconds = 0; seconds < 15; ++seconds) { // the lesson looks for other clothes, too
        Pass(1);
        EXPECT_FALSE(root->IsAnyWindowOpen());
    }
    // The lesson counts as learnt because the jacket is already worn, though it never showed
    // anything.
    EXPECT_EQ(Preferences().GetText(LearntKey()), "/9/");
}

TEST_F(OlderTutorialTest, TheLessonAboutEnhancingWaitsForAStone) {
    // Quest 22 has three lessons. Two of them are marked as learnt, which leaves the one about
    // enhancing.
    Preferences().SetText(LearntKey(), "/60/66/");
    Game().mainQuest->iQuestIndex = 22;
    // The weapon alone isn't enough. The lesson must wait until there is a stone to use on it.
    Own(Sword);
    Pass(3);
    EXPECT_FALSE(tutorial->IsLeading());
    Own(UpgradeStone);
    Pass(3);
    EXPECT_EQ(tutorial->enum_Process, Step::Upgrade1);
    EXPECT_TRUE(IsExplaining());
}

TEST_F(OlderTutorialTest, WhatIsntOnTheMapIsntSpokenOf) {
    Game().mainQuest->iQuestIndex = 30;                // a quest without a lesson
    tutorial->TutorialProcess(Step::AttackOperation1); // about a tree
    Pass(1);
    EXPECT_FALSE(IsExplaining());
    // After about six seconds without a tree, the step is given up and the next one takes its
    // place. During the wait no explanation may speak of something that isn't there.
    Pass(5);
    EXPECT_EQ(tutorial->enum_Process, Step::AttackOperation2);
    EXPECT_TRUE(IsExplaining());
}

TEST_F(OlderTutorialTest, APressThatDoesNothingEndsItsStepToo) {
    Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
    tutorial->TutorialProcess(Step::AttackOperation2);
    Pass(2);
    ASSERT_TRUE(IsExplaining());
    ASSERT_TRUE(Tap(InMenu("Button_Type2_Attack")));
    // With no foe the attack doesn't switch on, so the step can't wait for the switch. The press
    // itself has to end it.
    Pass(1);
    EXPECT_FALSE(UIManager::instance->BaseScreenUI_->Toggle_Attack->IsOn()) << "no foe is chosen";
    EXPECT_FALSE(IsExplaining());
    EXPECT_FALSE(root->IsAnyWindowOpen()) << "the menu would cover the fight";
}

TEST_F(OlderTutorialTest, ADeadButtonIsPassedOver) {
    constexpr int Talisman = 2201;
    // A join takes four, so the button this step points at stays dead.
    OwnSome(Talisman, 3); // too few to be joined
    tutorial->TutorialProcess(Step::BuJeogCombine4);
    Show(root->BuJeogUIContainer_).ClickPage(BuJeogUIContainer::Joining);
    Pass(5);
    // The steps between, which need a join, are skipped as well. The lesson goes straight to
    // leaving the window.
    EXPECT_EQ(tutorial->enum_Process, Step::BuJeogCombine8);
    EXPECT_TRUE(IsExplaining()) << "the way out";
}

// What is lifted is all that the player can press.
TEST_F(OlderTutorialTest, AControlThatGoesDeadEndsTheLessonWithoutLearningIt) {
    Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
    tutorial->TutorialProcess(Step::ArmorEquip1);
    Pass(2);
    ASSERT_TRUE(IsExplaining());
    // The lifted button is the only thing he could press. Once it is dead, he would be stuck if
    // the lesson went on.
    InMenu("Older_Bag")->GetComponent<Button>()->SetInteractable(false);
    Pass(0.5);
    EXPECT_TRUE(IsExplaining()) << "it may be dead for a moment only";
    // Two seconds in all are too long for a passing state, so the lesson lets him go and closes
    // the menu it has opened.
    Pass(1.5f);
    EXPECT_FALSE(tutorial->IsLeading());
    EXPECT_EQ(Preferences().GetText(LearntKey()), "/");
    EXPECT_FALSE(root->IsAnyWindowOpen()) << "the lesson has opened the menu";
}

// A bundle asks what to take out of it when the next step has begun already.
TEST_F(OlderTutorialTest, AStepWaitsForTheAnswerToAQuestion) {
    Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
    // Three kinds of questions, each with the way to end it: the older question, the newer
    // confirmation and the message about leaving the game.
    const std::pair<std::function<void()>, std::function<void()>> questions[]{
        {[] { OlderQuestion("?", nullptr); }, [this] { TakeQuestion(); }},
        {[this] { manager->ConfirmWin_Type1(enum_BtnType::TwoBtn, nullptr, "?"); }, [this] { Decline(); }},
        {[this] { ShowPart(manager->ExitMessage, true); }, [this] { ShowPart(manager->ExitMessage, false); }}};
    tutorial->TutorialProcess(Step::GetEightStoneItemUse4);
    Show(root->InvenUIContainer_);
    Pass(1);
    for (const auto& [ask, answer] : questions) {
        // The lesson must be back before the next question is asked. This also shows that the
        // answer before it brought the lesson back.
        ASSERT_TRUE(IsExplaining());
        ask();
        // Five seconds would be enough to pass over a step that has nothing to point at. A
        // question must not use up that time.
        Pass(5);
        EXPECT_FALSE(IsExplaining()) << "it would cover the question";
        EXPECT_TRUE(tutorial->IsLeading());
        answer();
        Pass(1);
    }
    EXPECT_TRUE(IsExplaining());
    // Closing the bag is the last thing the lesson asks for, and only then is it noted as learnt.
    ASSERT_TRUE(Tap(root->InvenUIContainer_->Object().FindBelow("Close_Bag")));
    Pass(1);
    EXPECT_EQ(Preferences().GetText(LearntKey()), "/36/");
}

// The place of the mount leads to one of the newer windows, which would lie over the next step.
TEST_F(OlderTutorialTest, WhatAPressOnALitControlHasOpenedDoesntCoverTheNextStep) {
    // The newer window is open before the step begins, just as a press on the place of the mount
    // would leave it.
    manager->UIOpen(enum_UICon::UICon_Mapae);
    Pass(1);
    ASSERT_TRUE(manager->CheckUIActive(enum_UICon::UICon_Mapae));
    tutorial->TutorialProcess(Step::HorseEquip5);
    Pass(1);
    EXPECT_TRUE(IsExplaining());
    EXPECT_FALSE(manager->CheckUIActive(enum_UICon::UICon_Mapae));
}

TEST_F(OlderTutorialTest, ALessonWaitsBehindTheLoadingPicture) {
    Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
    const auto loading = Templates::Make<LoadingUIManager>("LoadingUIManager", canvas);
    loading->SetRandomPrefab(true);
    tutorial->TutorialProcess(Step::ArmorEquip1);
    // Not even the menu may open behind the picture, or the player would find it there after
    // loading.
    Pass(3);
    EXPECT_FALSE(root->IsAnyWindowOpen());
    loading->SetRandomPrefab(false);
    Pass(1);
    EXPECT_TRUE(IsExplaining());
    // The pointer is static and outlives this test, so the next one would find a loading picture
    // that is gone.
    LoadingUIManager::instance = nullptr;
}

// What can't be done can't be learnt either.
TEST_F(OlderTutorialTest, ALessonWaitsUntilThePlayerCanDoWhatItAsks) {
    // They are static so that the lambdas can use them without a capture, even where a reference
    // is bound to them.
    static constexpr int Mount = 11, Stone = 1101, Bundle = 2051;
    const struct {
        Step First;
        int Quest;
        const char* Learnt; // the other lessons of that quest
        std::function<void()> Enable;
    } lessons[]{
        {Step::MiniMapUse1, 9, "/", [] { MainScreen()->MenuActive(false); }},
        {Step::StatUp1, 7, "/53/99/", [] { GivenStats::BonusStatPoint() = 1; }},
        {Step::HorseEquip1, 22, "/66/68/", [] { Game().dicMapae_HoldData.Set(Mount, std::make_shared<MapaeData>()); }},
        {Step::HorseRide, 22, "/60/68/", [] { Game().listMapae_RegistData = {Mount}; }},
        {Step::GetEightStoneItemUse1, 23, "/40/", [this] { Own(Bundle); }},
        {Step::EightStone1, 23, "/36/",
         [] { Game().dicEightStone_HoldData.Set(Stone, std::make_shared<EightStoneData>(EightStoneData{1})); }}};
    MainScreen()->MenuActive(true); // which hides the minimap
    for (const auto& lesson : lessons) {
        // With the others learnt, only the lesson of this row can begin, so the checks can't be
        // met by a different one.
        ForgetLessons(lesson.Learnt);
        Game().mainQuest->iQuestIndex = lesson.Quest;
        Pass(3);
        EXPECT_FALSE(tutorial->IsLeading()) << ToInt(lesson.First);
        lesson.Enable();
        Pass(3);
        EXPECT_TRUE(tutorial->IsLeading()) << ToInt(lesson.First);
        EXPECT_EQ(tutorial->enum_Process, lesson.First);
        Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
        // Switching the tutorial off and on ends the lesson under way. Together with the quest
        // without a lesson and the closed menu, this lets the next row start from nothing.
        tutorial->Object().SetActive(false);
        tutorial->Object().SetActive(true);
        root->InnerMainOff();
    }
}

TEST_F(OlderTutorialTest, ARiderLearnsToFightOnceHeHasGotOff) {
    // The other lesson of this quest is marked as learnt, so riding is the only thing that can
    // hold up the one about fighting.
    Preferences().SetText(LearntKey(), "/21/");
    Game().mainQuest->iQuestIndex = 6;
    me->SetEnabled(false); // it has no mount that could carry it
    me->_HorseIndex = Character::Rides;
    Pass(3);
    EXPECT_FALSE(tutorial->IsLeading());
    me->_HorseIndex = Character::OnFoot;
    Pass(3);
    EXPECT_TRUE(tutorial->IsLeading());
}

TEST_F(OlderTutorialTest, QuestionsAndFightsComeFirst) {
    Own(Sword);
    MainScreen()->MenuActive(true);
    Pass(3);
    EXPECT_FALSE(IsExplaining()) << "he has opened the newer menu";
    MainScreen()->MenuActive(false);
    Game().autoPlay = SceneObject::Create("AutoPlay")->AddComponent<AutoPlay>();
    Game().autoPlay->autoPlaytoggle = true;
    Pass(3);
    EXPECT_FALSE(IsExplaining()) << "the next foe is near";
    Game().autoPlay->autoPlaytoggle = false;
    OlderQuestion("?", nullptr);
    Pass(3);
    EXPECT_FALSE(IsExplaining());
    TakeQuestion();
    Pass(3);
    ASSERT_TRUE(IsExplaining());
    // An attack interrupts a lesson that has already begun, and it closes the menu along with the
    // explanation.
    Game()._FieldObjectManage->lastAttackedAt = Clock::GameTime();
    Pass(1);
    EXPECT_FALSE(IsExplaining());
    EXPECT_FALSE(root->IsAnyWindowOpen());
    // This is longer than the pause of 30 seconds after the interruption, and by then the attack
    // is long past as well.
    Pass(35);
    ASSERT_TRUE(IsExplaining());
    // Nobody has attacked him lately this time, so automatic play must be enough by itself to
    // interrupt.
    Game().autoPlay->autoPlaytoggle = true; // a quest has led him to foes that don't strike back
    Pass(1);
    EXPECT_FALSE(IsExplaining());
    // He was attacked just now and automatic play is still on. Neither may hide the one lesson
    // that needs a fight.
    Game()._FieldObjectManage->lastAttackedAt = Clock::GameTime();
    Game().mainQuest->iQuestIndex = 30;                // a quest without a lesson
    tutorial->TutorialProcess(Step::AttackOperation2); // which is about fights
    Pass(2);
    EXPECT_TRUE(IsExplaining());
}

TEST_F(OlderTutorialTest, ALessonThatIsInterruptedEachTimeComesLaterAndThenAfterTheOthers) {
    constexpr float Pause = 30; // longer by as much each time
    Own(Sword);
    Own(HempJacket);
    for (int times = 0; times < 5; ++times) {
        // The waits are 3, 33, 63, 93 and 123 seconds, as each interruption adds 30 to the pause.
        // The three seconds on top give the tutorial time to begin.
        Pass(Pause * static_cast<float>(times) + 3, 0.2);
        ASSERT_TRUE(IsExplaining());
        EXPECT_EQ(tutorial->enum_Process, Step::ArmorEquip1);
        root->InnerMainOff();
    }
    // After the fifth interruption, the lesson has lost its turn: once the wait of 153 seconds is
    // over, the one about the jacket comes before it.
    Pass(Pause * 5 + 3, 0.2);
    EXPECT_TRUE(IsExplaining());
    EXPECT_EQ(tutorial->enum_Process, Step::ArmorEquip2);
}

// With automatic quests some are over within seconds, and talks and questions fill these.
TEST_F(OlderTutorialTest, ALessonThatWasHeldUpComesAfterItsQuest) {
    Own(Sword);
    // An attack fades by itself, so nothing has to end it. The question has to be answered.
    const std::pair<std::function<void()>, std::function<void()>> others[]{
        {[] { Game()._FieldObjectManage->lastAttackedAt = Clock::GameTime(); }, [] {}},
        {[] { OlderQuestion("?", nullptr); }, [this] { TakeQuestion(); }}};
    for (const auto& [comesFirst, ends] : others) {
        ForgetLessons();
        Game().mainQuest->iQuestIndex = Quest;
        // For three seconds the lesson is due but can't begin. The cause is renewed each second so
        // that the attack stays recent.
        for (int seconds = 0; seconds < 3; ++seconds) {
            comesFirst();
            Pass(1);
        }
        Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
        EXPECT_FALSE(IsExplaining());
        ends();
        // The story has moved on to a quest without a lesson, yet the one that was held up must
        // still be made up for.
        Pass(6);
        EXPECT_TRUE(IsExplaining());
        EXPECT_EQ(tutorial->enum_Process, Step::ArmorEquip1);
        // This round's lesson has to end, or the next round would find it already under way.
        tutorial->Object().SetActive(false);
        tutorial->Object().SetActive(true);
        root->InnerMainOff();
    }
}

// The newer tutorial points at something else then.
TEST_F(OlderTutorialTest, ALessonWaitsForTheEndOfTheNewerTutorial) {
    constexpr int LastOfTutorial = 5;
    Own(Sword);
    // Two seconds behind a question make the lesson of quest 4 due without letting it begin, so it
    // is still owed when the quest changes.
    AnswerAQuestion();
    EXPECT_FALSE(IsLedIn(LastOfTutorial));
    // Quest 5 still belongs to the newer tutorial. From quest 6 on, the lesson that is owed may
    // come.
    EXPECT_TRUE(IsLedIn(LastOfTutorial + 1));
}

// It promises a hunting ground. Later quests may lead to somebody in the village.
TEST_F(OlderTutorialTest, TheLessonAboutMaterialsWaitsForAQuestThatLeadsToAHunt) {
    constexpr int Village = 101, Meeting = 25, Hunt = 28;
    const auto map = StandOnMap(Village);
    // The quest can then lead him away from the village, which the lesson needs for its hunting
    // ground.
    map->InnerMapInfo_[0]._b_CanQuestWarp = true;
    MainScreen()->questTapCon->ListItem_QuestTapCon[0]->Object().SetActive(true);
    root->ShowOlderScreen();
    root->LeftTabUIContainer_->ShowRows();
    // The other lesson that could come up here is marked as learnt, which leaves the one about
    // materials.
    ForgetLessons("/91/");
    Game().mainQuest->iQuestIndex = 24;
    // Quest 24 makes the lesson due behind the question. It is then carried through quest 25,
    // which leads to a meeting, until 28 leads to a hunt.
    AnswerAQuestion();
    EXPECT_FALSE(IsLedIn(Meeting));
    EXPECT_TRUE(IsLedIn(Hunt));
    EXPECT_EQ(tutorial->enum_Process, Step::Gathering1);
}

// New skills come to the bar by themselves.
TEST_F(OlderTutorialTest, ASkillIsntPutOnTheBarASecondTime) {
    constexpr int First = 1102, Second = 1103, Place = 8;
    for (const int skill : {First, Second}) Learn(skill);
    // Each place needs an entry first, because the skill is put into the entry that is already
    // there.
    for (int place = 0; place < 16; ++place) Game().quickSlotItem.Set(place, std::make_shared<QuickSlot_Info>());
    const auto put = [](int place, int skill) {
        // In a lambda, the ASSERT ends only the lambda. The checks of the test would still run.
        ASSERT_TRUE(Game().quickSlotItem[place]->RegistSkill(skill, 0));
        MainScreen()->QuickSlotUIContainer_->SetSlot();
    };
    Show(root->SkillUIContainer_);
    // This carries what one step has chosen on to the next, so the same one is handed to each call
    // below.
    TutorialSpots::Own own;
    put(Place, First);
    // The first skill is on the bar already, so the step has to choose the second.
    EXPECT_TRUE(TutorialSpots::Choose(Step::SkillRegist2, own));
    EXPECT_EQ(own.Skill, Second);
    put(Place + 1, Second);
    // With both on the bar there is no skill left to put there, so this step has nothing to point
    // at.
    EXPECT_FALSE(TutorialSpots::Choose(Step::SkillRegist5, own));
    // The earlier step still finds a control, since a skill that is already in its place serves
    // just as well for the rest of the lesson.
    EXPECT_TRUE(TutorialSpots::Choose(Step::SkillRegist2, own));
    EXPECT_TRUE(own.IsSkillInSlot()) << "the lesson goes on with what is there";
}

TEST_F(OlderTutorialTest, WhoIsLedHasntLearntTheStick) {
    Game().playerControl = SceneObject::Create("Control")->AddComponent<PlayerControl>();
    Templates::Make("Joystick", canvas);
    Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
    tutorial->TutorialProcess(Step::CharOperation2);
    Pass(2);
    ASSERT_TRUE(IsExplaining());
    // His goal moves by five tiles without a touch on the stick, as when something else leads him.
    // The step must not take that for his own doing.
    me->finaltilexy = me->finaltilexy + Int3(5, 0, 0);
    Pass(1);
    EXPECT_TRUE(IsExplaining());
}

// Later he would be in the middle of a deal.
TEST_F(OlderTutorialTest, TheLessonAboutAShopBeginsWithItsWindow) {
    constexpr int Druggist = 3002;
    Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
    // The store opens while the older screen is off, so its lesson can't begin with the window.
    Game().isOlderScreen = false;
    root->NpcShopOpen(Druggist, 1);
    Game().isOlderScreen = true;
    // Being back on the older screen with the store still open isn't enough. Opening it again
    // below is what starts the lesson.
    Pass(3);
    EXPECT_FALSE(tutorial->IsLeading());
    root->NpcShopOpen(Druggist, 1);
    Pass(1);
    EXPECT_TRUE(IsExplaining());
    EXPECT_EQ(tutorial->enum_Process, Step::ItemBuy1);
}

// The teacher's window has a lesson of its own, which begins only then.
TEST_F(OlderTutorialTest, WhoTalksAsHeIsToldHasLearntThat) {
    constexpr int AnyLine = 11;
    // The lesson watches the talk window of the older screen, so the one that exists has to be
    // known there.
    root->NpcTalkUIContainer_ = manager->NpcTalkUIContainer_;
    Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
    tutorial->TutorialProcess(Step::SkillLearn0);
    Pass(2);
    ASSERT_TRUE(IsExplaining());
    // The talk is started directly. That it begins is enough for the lesson, whichever line is
    // spoken.
    root->NpcTalkUIContainer_->NpcTalkStart_Many({AnyLine}, nullptr);
    Pass(1);
    EXPECT_FALSE(tutorial->IsLeading());
    EXPECT_EQ(Preferences().GetText(LearntKey()), "/55/");
}

TEST_F(OlderTutorialTest, AnInterruptedLessonDoesntHoldUpThatOfAShop) {
    constexpr int Druggist = 3002;
    Own(Sword);
    Pass(3);
    ASSERT_TRUE(IsExplaining());
    // The lesson about the sword now has to pause for 30 seconds. The shop is opened within that
    // time, so its lesson can't share the pause.
    root->InnerMainOff();
    Pass(1);
    ASSERT_FALSE(tutorial->IsLeading());
    root->NpcShopOpen(Druggist, 1);
    Pass(1);
    EXPECT_TRUE(IsExplaining());
    EXPECT_EQ(tutorial->enum_Process, Step::ItemBuy1);
    // Closing the store interrupts the shop's lesson and starts a pause for that one too. Opening
    // it again two seconds later is too soon.
    root->AllUIOff();
    Pass(2);
    root->NpcShopOpen(Druggist, 1);
    Pass(1);
    EXPECT_FALSE(IsExplaining()) << "he was interrupted in this one just now";
}

TEST_F(OlderTutorialTest, AControlOutsideOfTheScreenIsntWaitedFor) {
    Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
    // Moved by this much, the minimap lies beyond the edge. It is still active, so the lesson has
    // to check its place as well.
    root->MiniMapContainer_->InnerContainer->SetAnchoredPosition({400, 0});
    tutorial->TutorialProcess(Step::MiniMapUse1);
    Pass(3);
    EXPECT_FALSE(IsExplaining());
}

TEST_F(OlderTutorialTest, TheBagOpensWhereTheThingLies) {
    // Each potion takes a cell of its own, which puts the sword behind twenty others.
    for (int i = 0; i < 20; ++i) Own(Potion);
    Own(Sword);
    root->SetStartNormalizedPosition(Potion);
    // A position of 1 is the top of the list and 0 its end. The potion lies at the very top, while
    // the sword at 0.8 is a fifth of the way down.
    EXPECT_FLOAT_EQ(root->InvenStartNormalizedPosition, 1);
    root->SetStartNormalizedPosition(Sword);
    EXPECT_FLOAT_EQ(root->InvenStartNormalizedPosition, 0.8f);
    Show(root->InvenUIContainer_);
    // Opening the bag uses the position up. Reset to 1, it lets the next opening start at the top
    // again.
    EXPECT_FLOAT_EQ(root->InvenStartNormalizedPosition, 1);
}

TEST_F(OlderTutorialTest, AThingFarDownInTheBagCanBePressed) {
    // The sword comes after sixty other things, so it can be seen only if the list is scrolled to
    // it.
    for (int i = 0; i < 60; ++i) Own(Potion);
    const auto sword = Own(Sword);
    Game().mainQuest->iQuestIndex = 30; // a quest without a lesson
    tutorial->TutorialProcess(Step::Equip2);
    Pass(2);
    ASSERT_TRUE(IsExplaining());
    const InvenUIContainer& bag = *root->InvenUIContainer_;
    const auto cell = std::ranges::find(bag.InvenListItem, sword->unique, &InvenListItem::KeyUnique);
    ASSERT_NE(cell, bag.InvenListItem.end());
    const Vector2 place = MiddleOf((*cell)->Object());
    // The cell must lie within the visible part of the list. Otherwise the lesson would lift
    // something he can't reach.
    EXPECT_TRUE(bag.ScrollRect->Viewport->Contains(place));

    Drag(place, place + Vector2{0, 25}); // the finger slips, but stays on the thing
    EXPECT_EQ(MiddleOf((*cell)->Object()), place) << "the list stands still";
    // Though the finger moved, the touch counts as a press on the sword, and the lesson goes on to
    // its next step.
    Pass(1);
    EXPECT_EQ(tutorial->enum_Process, Step::Equip3);
}

TEST_F(OlderTutorialTest, AFieldThatIsGoneTakesTheLessonsWindowsWithIt) {
    Own(Sword);
    Pass(3);
    ASSERT_TRUE(IsExplaining());
    // Death takes the field away in the middle of the lesson, and the menu it has opened must not
    // stay behind.
    me->deadOrAlive = DeadOrAlive::DEAD;
    Pass(1);
    EXPECT_FALSE(IsExplaining());
    EXPECT_FALSE(root->IsAnyWindowOpen()) << "or the lesson couldn't begin again";
    me->deadOrAlive = DeadOrAlive::ALIVE;
    // Alive again, he gets the lesson after the usual pause of 30 seconds.
    Pass(35);
    EXPECT_TRUE(IsExplaining());
}

TEST_F(OlderTutorialTest, AScreenThatIsHiddenTakesTheLessonsObjectOffTheMap) {
    Own(Sword);
    Pass(3);
    ASSERT_TRUE(IsExplaining());
    // The smallest map that will do: a container, its control and an object that holds the tree.
    // It is given to the game only after the lesson has begun.
    const auto container = SceneObject::Create("MapContainer")->AddComponent<MapContainer>();
    container->_MapInfoControl = SceneObject::Create("MapInfoControl")->AddComponent<MapInfoControl>();
    const auto map = SceneObject::Create("Map")->AddComponent<MapObject>();
    container->_MapInfoControl->_ObjectContainer = map;
    map->_Tuto_Tree = SceneObject::Create("Tree");
    Game()._MapContainer = container;
    // Once it is switched off, the tutorial gets no more frames, so it has to clear up the map at
    // that moment.
    tutorial->Object().SetActive(false);
    EXPECT_FALSE(map->_Tuto_Tree->ActiveSelf());
    // The game must let go of the map, since the next test shouldn't find this one.
    Game()._MapContainer = nullptr;
}

TEST_F(OlderTutorialTest, ARewardClosesOnceWhatALessonHasOpened) {
    // The step is set directly and no lesson runs, so only what CloseOpened itself does is tested.
    tutorial->enum_Process = Step::Equip3;
    // The first time, the bag is closed as the window of this step. The second time it stays open,
    // since by then the player may have opened it himself.
    for (const bool isOpenAfter : {false, true}) {
        Show(root->InvenUIContainer_);
        tutorial->CloseOpened();
        EXPECT_EQ(IsShown(root->InvenUIContainer_), isOpenAfter);
    }
}
