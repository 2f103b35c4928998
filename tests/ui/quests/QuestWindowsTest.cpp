// The window of quests: how far each quest has come, and which quests are listed.
#include "ui/items/ItemsFixture.h"

#include "HoldSide.h"
#include "ItemNumbers.h"
#include "QuestNumbers.h"
#include "engine/ui/ShowPart.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestOrder.h"
#include "protocol/Quests.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/ListItem.h"
#include "ui/quests/UICon_Quest.h"

namespace {
using Kind = enum_UICon;

// Tests how the state of a quest is worked out and what the quest window makes of it: which quests
// it lists and in which order, what its button offers, and when its dots are lit. Story and
// HoldSide set the progress of the player, whose job and level decide what is open to him. The
// tests of states ask the static methods of UICon_Quest without any window; the others open one,
// and after a later change to the records they call UpdateUI or open the window again.
class QuestWindowsTest : public ItemsFixture {
protected:
    using enum QuestNumbers::Quest;
    // They fill places for side quests without bringing goals or levels of their own into a test.
    static constexpr int OneMore = 901, AnotherMore = 902; // quests that are in no table

    void SetUp() override {
        ItemsFixture::SetUp();
        me->_Job = JOB_TYPE::ARCHER;
        me->level = 3;
    }
    static void Story(int index, bool isTaken, int count = 0) { Game().mainQuest->QuestStart(index, isTaken, count); }
};
} // namespace

TEST_F(QuestWindowsTest, EachQuestOfTheStoryHasAState) {
    using Quests = UICon_Quest;
    // The quests of the story are judged by their number against the current one: with 6 offered,
    // 5 is over and 7 is yet to come. Once 6 is taken its count decides: 2 is under way, 3 meets
    // the goal.
    Story(6, false);
    EXPECT_EQ(Quests::GetQuestState(5), QuestStage::Over);
    EXPECT_EQ(Quests::GetQuestState(6), QuestStage::Offered);
    EXPECT_EQ(Quests::GetQuestState(7), QuestStage::NotYet);
    Story(6, true, 2);
    EXPECT_EQ(Quests::GetQuestState(6), QuestStage::UnderWay);
    Story(6, true, 3);
    EXPECT_EQ(Quests::GetQuestState(6), QuestStage::Claimable);
}

TEST_F(QuestWindowsTest, SideQuestsWaitForALevelAndAFreePlace) {
    using Quests = UICon_Quest;
    EXPECT_EQ(Quests::GetQuestState(Tusks), QuestStage::Offered);
    EXPECT_EQ(Quests::GetQuestState(Clothes), QuestStage::NotYet) << "the level is too low";
    HoldSide(Tusks, 5, false);
    EXPECT_EQ(Quests::GetQuestState(Tusks), QuestStage::Claimable);
    // The record of Tusks is still held with its full count, but being in the list of finished
    // quests comes first.
    Game().listCompleteSubQIDX.Add(Tusks);
    EXPECT_EQ(Quests::GetQuestState(Tusks), QuestStage::Over);

    me->level = 10;
    EXPECT_EQ(Quests::GetQuestState(Special), QuestStage::Offered);
    // With Tusks these make three held side quests.
    HoldSide(OneMore);
    HoldSide(AnotherMore);
    EXPECT_EQ(Quests::GetQuestState(Clothes), QuestStage::NotYet);
    EXPECT_FALSE(Game().HasRoomForSideQuest()) << "three are held";
    EXPECT_EQ(Quests::GetQuestState(Special), QuestStage::Offered);
    // Three side quests alone left Special on offer; three and a special one that is already held
    // don't.
    Game().specialQuest->iQuestIndex = NextSpecial;
    EXPECT_EQ(Quests::GetQuestState(Special), QuestStage::NotYet) << "with a special one it is one too many";
}

TEST_F(QuestWindowsTest, AChainCountsAsOne) {
    using Quests = UICon_Quest;
    constexpr int Chain = 27, SideChain = 1005; // the first quests of two chains
    using States = std::vector<QuestStage>;
    // Asks each of the three by its own number, so the checks show that it doesn't matter which
    // quest of the chain is asked about.
    const auto states = [](int first) { // the states of the chain's three quests
        States all;
        for (int quest = first; quest < first + 3; ++quest) all.push_back(Quests::GetQuestState_LinkedNew(quest));
        return all;
    };
    const auto allAre = [](QuestStage state) { return States(3, state); };
    // The chain is 27 to 29. At 26 it is yet to come, and from taking 27 until the goal of 29 is
    // met it is under way. 29 with a count of 1 can be claimed, and once the story is at 30 the
    // chain is over.
    const struct {
        int Quest;
        bool IsTaken;
        int Count;
        QuestStage OfAll;
    } cases[] = {{Chain - 1, true, 1, QuestStage::NotYet},   {Chain, false, 0, QuestStage::Offered},
                 {Chain, true, 1, QuestStage::UnderWay},     {Chain + 1, true, 3, QuestStage::UnderWay},
                 {Chain + 2, true, 0, QuestStage::UnderWay}, {Chain + 2, true, 1, QuestStage::Claimable},
                 {Chain + 3, false, 0, QuestStage::Over}};
    for (const auto& each : cases) {
        Story(each.Quest, each.IsTaken, each.Count);
        EXPECT_EQ(states(Chain), allAre(each.OfAll)) << each.Quest << ' ' << each.Count;
    }
    EXPECT_EQ(states(SideChain), allAre(QuestStage::Offered));
    // Holding the last quest, 1007, changes nothing as long as 1005 and 1006 aren't finished.
    HoldSide(SideChain + 2, 1);
    EXPECT_EQ(states(SideChain), allAre(QuestStage::Offered)) << "those before it are missing";
    Game().listCompleteSubQIDX = {SideChain, SideChain + 1};
    // Here the three answers differ: with the first two finished, only the last quest tells that
    // the reward is ready.
    EXPECT_EQ(states(SideChain), (States{QuestStage::Offered, QuestStage::Offered, QuestStage::Claimable}));
    Game().listCompleteSubQIDX.Add(SideChain + 2);
    EXPECT_EQ(states(SideChain), allAre(QuestStage::Over));
}

TEST_F(QuestWindowsTest, ListsWhatCanBeDoneFirst) {
    Story(7, true, 2);
    HoldSide(Patrol, 8);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    ASSERT_TRUE(window);
    // The current quest leads, then the finished ones follow by number. Patrol is held as well,
    // but it belongs to the side tab.
    EXPECT_EQ(window->list_QuestID, (List<int>{7, 1, 2, 3, 4, 5, 6})) << "what is to come isn't told";
    EXPECT_EQ(window->Text_SubTab.Count(), 2);
    EXPECT_FALSE(window->QuestCancle_Button->ActiveSelf()) << "the story can't be given up";

    window->ClickSubTab(1); // opens the second chapter
    // The story hasn't reached this chapter, so the list is empty and a note takes the place of
    // the quest's details.
    EXPECT_TRUE(window->EmptyPanel->ActiveSelf());
    EXPECT_FALSE(window->Panel_QuesInfo->ActiveSelf());
}

TEST_F(QuestWindowsTest, TheNextQuestOfTheStoryIsListedAtOnce) {
    Story(6, true, 3);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    ASSERT_TRUE(window);
    EXPECT_FALSE(window->list_QuestID.Contains(7));
    Story(7, false);
    // Called without a quest, it builds the list anew and keeps the one that is selected.
    window->UpdateUI();
    EXPECT_TRUE(window->list_QuestID.Contains(7));
    EXPECT_EQ(window->Selected_QuestID, 6) << "he goes on reading";
}

TEST_F(QuestWindowsTest, SideQuestsThatAreHeldOrReadyComeFirst) {
    Story(7, true, 2);
    HoldSide(Patrol, 8);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    ASSERT_TRUE(window);
    window->ClickMainTab(UICon_Quest::SideTab);
    EXPECT_FALSE(window->SubTab[1]->ActiveSelf());
    const List<int>& listed = window->list_QuestID;
    const auto isReady = [](int quest) { return UICon_Quest::GetQuestState(quest) == QuestStage::Offered; };
    EXPECT_EQ(listed[0], Patrol) << "the player holds it";
    // Leaves out the first entry, which is held and therefore not Offered. Among the rest, every
    // quest that can be taken must stand before those that can't; the order within each group is
    // left open.
    EXPECT_TRUE(std::is_partitioned(listed.begin() + 1, listed.end(), isReady));
    EXPECT_TRUE(isReady(Tusks) && listed.Contains(Tusks));
    EXPECT_TRUE(!isReady(Clothes) && listed.Contains(Clothes)) << "what isn't open yet is told, too";
    constexpr int OfHealers = 1013;
    EXPECT_FALSE(listed.Contains(OfHealers)) << "the player is an archer";
    EXPECT_EQ(window->Text_FuntionButton->GetText(), "이동");
    // The first goal of Patrol is met with 8, so the text must name the boars of its second goal.
    EXPECT_NE(window->Text_GoalExplain->GetText().find("멧돼지"), std::string::npos);
    // Opening the window may have sent something; the request read below has to be the one of the
    // cancel button.
    Sent().Clear();
    window->ClickCancleButton();
    const auto request = Sent<CP_Quest_Process>();
    EXPECT_EQ(request.iType, ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_DECLINE));
    EXPECT_EQ(request.iQIDX, Patrol);
}

TEST_F(QuestWindowsTest, TellsWhyASideQuestCantBeTaken) {
    Story(7, true, 2);
    HoldSide(Patrol, 8);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    ASSERT_TRUE(window);
    window->ClickMainTab(UICon_Quest::SideTab);
    // Relies on the rows standing in the same order as list_QuestID, and on the quest being in
    // that list.
    const auto choose = [&](int quest) {
        window->InfinitScroll->list_ListItem[window->list_QuestID.IndexOf(quest)]->ClickListItem();
    };
    choose(Clothes); // the player hasn't reached this quest's level
    EXPECT_EQ(window->Selected_QuestID, Clothes);
    EXPECT_FALSE(window->FuntionButton->ActiveSelf() || window->QuestCancle_Button->ActiveSelf());
    EXPECT_TRUE(window->_Obj_StartLimitExplain->ActiveSelf());
    choose(Tusks);
    EXPECT_EQ(window->Text_FuntionButton->GetText(), "수락");
    // Patrol and these two take all three places, so Tusks, which could be accepted a moment ago,
    // loses its button and gets an explanation instead.
    HoldSide(OneMore);
    HoldSide(AnotherMore);
    window->UpdateUI(Tusks);
    EXPECT_FALSE(window->FuntionButton->ActiveSelf());
    EXPECT_NE(window->Text_StartLimitExplain_Help->GetText(), "") << "three are held";
}

TEST_F(QuestWindowsTest, QuestsCanBeChosenAfterAResultWasShown) {
    Story(7, true, 2);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    manager->UIOpen_UICon_Confirm_Result({Potion, 7}, "");
    App::RunFrames(4);
    manager->UIClose(Kind::UICon_Confirm_Result);
    // The second row, because the window opens with the story's own quest selected, which stands
    // first; pressing that one would prove nothing.
    window->InfinitScroll->list_ListItem[1]->ClickListItem();
    EXPECT_EQ(window->Selected_QuestID, window->list_QuestID[1]);
}

TEST_F(QuestWindowsTest, TheStoryTellsFromWhichLevelItGoesOn) {
    constexpr int Waits = 103;
    // Two levels short of the 23 that this quest asks for: it is the story's current quest, but
    // can't be accepted yet.
    me->level = 21;
    Story(Waits, false);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    EXPECT_EQ(window->Selected_QuestID, Waits) << "it opens where the story is";
    EXPECT_EQ(window->Text_StartLimitExplain_Help->GetText(), "23레벨부터 수락할 수 있습니다.");
}

TEST_F(QuestWindowsTest, TheSpecialQuestStandsAmongTheSideQuests) {
    constexpr int SideTab = UICon_Quest::SideTab;
    me->level = 10;
    Game().specialQuest->iQuestIndex = Special;
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    EXPECT_TRUE(IsShown(window->_obj_Badge_mainTap[SideTab]));
    // Closing puts out the dot only after the side tab was chosen, so the window is closed once
    // without and once with a look at that tab.
    window->Close();
    EXPECT_TRUE(IsShown(window->_obj_Badge_mainTap[SideTab])) << "its tab wasn't looked at";
    window->Open();
    window->ClickMainTab(SideTab);
    EXPECT_TRUE(window->list_QuestID.Contains(Special) && IsShown(window->_Listobj_Badge_SubTap[0]));
    window->Close();
    EXPECT_FALSE(IsShown(window->_obj_Badge_mainTap[SideTab])) << "who doesn't want it isn't reminded";

    Game().specialQuest->QuestStart(Special, true, 5);
    // Stops the test if the count of 5 doesn't meet the goal, since the dot checked below is meant
    // to come from the waiting reward.
    ASSERT_EQ(UICon_Quest::GetQuestState(Special), QuestStage::Claimable);
    window->Open();
    // The look at the tab put out the dot for the offer only; a reward to claim lights it again.
    EXPECT_TRUE(IsShown(window->_obj_Badge_mainTap[SideTab]));
}
