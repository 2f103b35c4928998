// The older window of quests: what its lists say, and what its buttons ask for.
#include "ui/older/OlderScreenTest.h"

#include "QuestNumbers.h"
#include "game/News.h"
#include "protocol/Quests.h"
#include "protocol/enums/Quests.h"
#include "tables/ResultCodes.h"
#include "tables/quests/TextData_Request.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/quests/OlderQuestRows.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

namespace {
// Opens the older window of quests in a chosen state and reads it back as text. Open sets the
// story before it shows the window, OpenWithDone does the same with finished missions, and
// AnswerClaim plays the server for a claim that the window has sent. Records are written straight
// into the game's data, so a test that changes them while the window is open has to cause a redraw
// itself.
class OlderQuestsTest : public OlderScreenTest {
protected:
    using enum QuestNumbers::Quest;
    using enum QuestNumbers::Mission;
    using enum QuestNumbers::Request;

    QuestUIContainer& Open(QuestData_Main story) {
        *Game().mainQuest = story;
        return Show(root->QuestUIContainer_);
    }
    // The rows in view, from top to bottom, each as "name: button|".
    static std::string Rows(const QuestUIContainer& window) {
        // Hidden children and those without a quest row are skipped. Two quests give a text such
        // as "들판 순찰: 포기|멧돼지 엄니: 다시 보기|", so one comparison checks order, names and buttons
        // together.
        std::string rows;
        const Ref<SceneObject>& list = window.RectTransform_QuestType1;
        for (int i = 0; i < list->ChildCount(); ++i)
            if (const auto row = list->Child(i)->GetComponent<ListItem_QuestType1>(); row && IsShown(list->Child(i)))
                rows += row->Text_QuestName->GetText() + ": " + row->Text_Btn->GetText() + "|";
        return rows;
    }
    // Opens the missions with these done.
    QuestUIContainer& OpenWithDone(std::initializer_list<int> missions) {
        me->_Job = JOB_TYPE::SWORDMAN;
        for (const int mission : missions) {
            // Each record starts with a count of 30, is then marked as clear and is stored under
            // its mission's own index. This happens before the window opens, so the first drawing
            // already offers the rewards.
            const auto record = std::make_shared<QuestData>();
            record->QuestStart(mission, 30);
            record->IsClear = true;
            Game().dicQuest_Achieve.Add(mission, record);
        }
        QuestUIContainer& window = Show(root->QuestUIContainer_);
        window.Open(QuestType::Achieve);
        App::RunFrames(1);
        return window;
    }
    void AnswerClaim(int result) {
        SP_Quest_Process answer;
        answer.iResult = result;
        answer.iType = ToInt(QUEST_MSG_TYPE::Mission_Reward);
        // The index comes from the claim itself. The answer thus fits whichever mission the window
        // asked for, and a test needn't repeat the order of the claims.
        answer.iQIDX = Sent<CP_Quest_Process>().iQIDX;
        answer.bAnswer = true;
        Arrives(answer);
        App::RunFrames(Arrived);
    }
    static constexpr int Pause = 30; // frames after a reward
    // The place counts all children of the list, hidden ones too, while Rows leaves those out. The
    // two agree only as long as no hidden row stands before the wanted one.
    static Ref<SceneObject> ButtonOf(const QuestUIContainer& window, int place) {
        const auto row = window.RectTransform_QuestType1->Child(place)->GetComponent<ListItem_QuestType1>();
        return &row->Button_Type1_Quest->Object();
    }
};
} // namespace

TEST_F(OlderQuestsTest, TheStoryIsAcceptedAndPaid) {
    me->_Job = JOB_TYPE::SWORDMAN;
    // The story quest isn't accepted yet. It stands first and offers 수락, while the rows below it
    // can only be read again.
    QuestUIContainer& window = Open({Skins, false});
    EXPECT_EQ(Rows(window), "부드러운 가죽: 수락|산토끼 소동: 다시 보기|달내골의 나그네: 다시 보기|");
    EXPECT_EQ(window.Text_GoalTitle->GetText(), "부드러운 가죽");
    ASSERT_TRUE(Tap(ButtonOf(window, 0)));
    EXPECT_TRUE(IsShown(root->ConfirmManager2_));
    // The tap on the row only raises the question. The request to accept goes out once that is
    // confirmed.
    root->ConfirmManager2_->ClickConfirm();
    EXPECT_EQ(Sent<CP_Quest_Process>().iType, ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_ACCEPT));

    // Two of six skins: the quest runs, but its button sends nothing. With six of six below, the
    // same button claims the reward.
    Open({Skins, true, 2});
    ASSERT_TRUE(Tap(ButtonOf(window, 0)));
    EXPECT_TRUE(Sent().Empty()) << "one is missing";
    EXPECT_TRUE(window.Text_GoalCnt[0]->GetText().ends_with("토끼 가죽 획득  ( 2 / 6 )"))
        << window.Text_GoalCnt[0]->GetText();
    Open({Skins, true, 6});
    ASSERT_TRUE(Tap(ButtonOf(window, 0)));
    // Kept in a variable because two of its fields are checked.
    const auto request = Sent<CP_Quest_Process>();
    EXPECT_EQ(request.iType, ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_REWARD));
    EXPECT_EQ(request.iQIDX, Skins);
}

TEST_F(OlderQuestsTest, WhatIsReadStaysWhileTheHuntGoesOn) {
    QuestUIContainer& window = Open({Skins, true});
    const Ref<Text>& title = window.Text_GoalTitle;
    SP_Quest_Process news;
    // One packet serves all calls, so each field that differs between them is set anew every time.
    const auto arrives = [&](QUEST_MSG_TYPE type, int goal, int value) {
        news.iType = ToInt(type);
        news.iQIDX = Skins;
        news.iGoalNum = goal;
        news.iVar = value;
        Arrives(news);
        App::RunFrames(Arrived);
    };
    // The second row isn't the present quest. News of a goal of Skins then redraws the window, and
    // the text that the player is reading must survive this.
    ASSERT_TRUE(Tap(window.RectTransform_QuestType1->Child(1)));
    EXPECT_EQ(title->GetText(), "산토끼 소동");
    arrives(QUEST_MSG_TYPE::QUEST_MSG_GOAL, 1, 1);
    EXPECT_EQ(title->GetText(), "산토끼 소동");

    // While the player reads the present quest, it is paid. Then the window shows the next one.
    ASSERT_TRUE(Tap(window.RectTransform_QuestType1->Child(0)));
    EXPECT_EQ(title->GetText(), "부드러운 가죽");
    // For a paid story quest iVar carries the number of the next one, here Skins + 1. The title
    // moves on to it because the player was reading the quest that was paid.
    arrives(QUEST_MSG_TYPE::QUEST_MSG_MAIN_REWARD, 0, Skins + 1);
    EXPECT_EQ(title->GetText(), "손에 맞는 무기");
}

TEST_F(OlderQuestsTest, SideQuestsCanBeGivenUp) {
    EXPECT_FALSE(IsShown(Open({LastOfIsland, true}).ButtonOf(QuestType::Sub))) << "only behind the pass";
    // Finished side quests are a plain list of numbers, and running ones are records with their
    // counts. The window joins both, with the running ones on top.
    Game().listCompleteSubQIDX.Add(Tusks);
    Game().dic_RegistSubQuestData.Add(Patrol, std::make_shared<QuestData_Main>(QuestData_Main{Patrol, true, 8, 3}));
    QuestUIContainer& window = Open({Mainland, true});
    ASSERT_TRUE(Tap(window.ButtonOf(QuestType::Sub)));
    EXPECT_EQ(Rows(window), "들판 순찰: 포기|멧돼지 엄니: 다시 보기|");
    ASSERT_TRUE(Tap(ButtonOf(window, 0)));
    EXPECT_TRUE(IsShown(window.MakeItemSliderCon[1])) << "it has two goals";
    EXPECT_EQ(TakeQuestion(), "'들판 순찰' 부탁을 포기하시겠습니까?\n포졸에게서 다시 맡을 수 있습니다.");
    EXPECT_TRUE(Sent().Empty());
    // Gives the answer "yes" straight to the window instead of pressing the dialog. Only now is
    // the quest given up; the tap before it sent nothing.
    window.QuestUnregist_ConfirmRecive(true);
    EXPECT_EQ(Sent<CP_Quest_Process>().iType, ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_DECLINE));

    // The second goal goes from 3 to 4 and is now reached. The first goal stood at 8 already, so
    // the quest is complete.
    Game().dic_RegistSubQuestData[Patrol]->iGoalCnt2 = 4;
    // The window isn't redrawn after the change, so the click itself has to look at the record. It
    // claims the reward at once, without the question that giving up needs.
    window.ClickListItemBtnType1(Patrol);
    EXPECT_EQ(TakeQuestion(), "");
    EXPECT_EQ(Sent<CP_Quest_Process>().iType, ToInt(QUEST_MSG_TYPE::QUEST_MSG_ELSE_REWARD))
        << "a reward that found no room can be asked for again";
}

TEST_F(OlderQuestsTest, MissionsAreThoseOfTheNewerWindow) {
    const auto record = std::make_shared<QuestData>();
    record->iQuestIndex = Hunt;
    // One short of the 30 that the mission asks for.
    record->iGoalCnt = 29;
    Game().dicQuest_Achieve.Add(Hunt, record);
    Game().dicQuest_Achieve.Add(Spoils, std::make_shared<QuestData>());
    QuestUIContainer& window = Show(root->QuestUIContainer_);
    window.Open(QuestType::Mission);
    // Looks the row up at each call, because a redraw may put the hunt into another row. It throws
    // when there is none, so the test fails at once instead of going on with a missing row.
    const auto hunt = [&]() -> ListItem_QuestType2& {
        for (const auto& row : window.ListItem_QuestType2)
            if (IsShown(row) && row->Qidx == Hunt) return *row;
        throw std::runtime_error("the hunt isn't listed");
    };
    EXPECT_TRUE(hunt().Text_QuestGoal->GetText().ends_with("(29/30)")) << hunt().Text_QuestGoal->GetText();
    // At 29 of 30 neither the row's button nor the one for all rewards has anything to claim.
    hunt().ClickQuestBtn();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(IsShown(window.Button_Type1_AllGet));

    // The counter goes on while the window is open.
    SP_Quest_Process answer;
    answer.iType = ToInt(QUEST_MSG_TYPE::Miision_Clear);
    answer.iQIDX = Hunt;
    // The new count itself, not an increase: 29 becomes 30, and the mission can be claimed.
    answer.iVar = 30;
    Arrives(answer);
    App::RunFrames(Arrived);
    EXPECT_TRUE(hunt().Text_QuestGoal->GetText().ends_with("(30/30)"));
    EXPECT_TRUE(IsShown(window.Button_Type1_AllGet));
    hunt().ClickQuestBtn();
    EXPECT_EQ(Sent<CP_Quest_Process>().iQIDX, Hunt);
    // The same packet again with another type; its index still names the hunt. The row stays in
    // the list after the payment and loses only its button.
    answer.iType = ToInt(QUEST_MSG_TYPE::Mission_Reward);
    Arrives(answer);
    App::RunFrames(Arrived);
    EXPECT_FALSE(IsShown(hunt().Button_Type1_Quest)) << "it is paid once";
    // Starts the mission again in the record that the game shares with this test. No packet tells
    // the window of it, so the news below is what makes it redraw.
    record->QuestStart(Hunt, 0);
    News::Tell(Refresh::Missions);
    EXPECT_TRUE(hunt().Text_QuestGoal->GetText().ends_with("(0/30)")) << "a new day begins it anew";
}

TEST_F(OlderQuestsTest, RewardsAreTakenOneAfterTheOther) {
    QuestUIContainer& window = OpenWithDone({Hunt, Attendance, Spoils});
    ASSERT_TRUE(Tap(window.Button_Type1_AllGet));
    // The first of three claims. Its dialog holds up the rest, so no second claim may be sent
    // while it is open.
    AnswerClaim(SUCCESS);
    const auto dialog = Shown<UICon_ConfirmWin_Reward>(enum_UICon::UICon_Confirm_Reward);
    ASSERT_TRUE(dialog);
    EXPECT_EQ(dialog->Text_ConfirmTitle->GetText(), "◈ 오늘의 사냥");
    EXPECT_TRUE(Sent().Empty()) << "the next one is asked for when he has seen it";
    dialog->Close(); // the back key closes it in this way
    // The next claim is sent only some frames after the dialog has closed, so AnswerClaim would
    // find nothing to answer without this wait.
    App::RunFrames(Pause);
    // A refusal opens no dialog. The claim for the third mission therefore follows without a
    // pause, and the next answer can arrive directly.
    AnswerClaim(ENUM_ALL_ERROR_QUEST_REWARD_INVENTORY_EMPTY);
    AnswerClaim(SUCCESS);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
    EXPECT_EQ(dialog->Text_ConfirmTitle->GetText(), "◈ 전리품 줍기") << "the refused one brought nothing";
    dialog->ClickConfirm();
    // Nothing is left to claim after the third answer, so the dialog must still be closed after
    // the same wait.
    App::RunFrames(Pause);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
    // The window was opened on the achievements. It changes to the missions because one claim of
    // the row was refused.
    EXPECT_EQ(window.QuestType, QuestType::Mission) << "where the refused one is left";
}

TEST_F(OlderQuestsTest, ASingleRewardLeavesThePlayerWhereHeReads) {
    QuestUIContainer& window = OpenWithDone({Hunt, Spoils});
    // Claims one mission by its own row although another is ready, too. This neither goes on to
    // the other one nor changes the tab, unlike the button for all rewards.
    window.ClickListItemBtnType2(Hunt);
    AnswerClaim(SUCCESS);
    Shown<UICon_ConfirmWin_Reward>(enum_UICon::UICon_Confirm_Reward)->ClickConfirm();
    App::RunFrames(Pause);
    EXPECT_EQ(window.QuestType, QuestType::Achieve);
}

TEST_F(OlderQuestsTest, TwoRequestsOfTheRegionsHaveAPlace) {
    QuestUIContainer& window = Open({Mainland, true});
    ASSERT_TRUE(Tap(window.ButtonOf(QuestType::Area)));
    // Puts a request into the game's data and derives from the table whether it is done. The hare
    // request with 4 of 10 isn't, while the wolf request with 8 has reached its target.
    const auto hold = [](int index, bool isRunning, int count) {
        const bool isDone = count >= TextDataHolder::GetTextData_Request().Find(index)->_i32TargetValue;
        Game().dic_RegistRequestData.Set(index, std::make_shared<RequestData>(RequestData{._i32Local = 0,
                                                                                          ._i32Index = index,
                                                                                          ._i32ProcessValue = count,
                                                                                          ._bProgress = isRunning,
                                                                                          ._bClear = isDone}));
    };
    hold(HareRequest, true, 4);
    hold(TuskRequest, false, QuestNumbers::NotCountedYet);
    hold(WolfRequest, true, 8);
    // The records were changed behind the window's back, so it is told to redraw. The two lines
    // below then clear away what was sent or is still awaited, and the checks start from an empty
    // queue.
    window.ShowChanges();
    Sent().Clear();
    Requests::EndAll(RequestEnd::Answered);
    EXPECT_EQ(window.Text_BtnReward[0]->GetText(), "보상 받기") << "what can be claimed comes first";
    EXPECT_EQ(window.Text_BtnReward[1]->GetText(), "포기");
    EXPECT_TRUE(window.Text_QuestGoal[1]->GetText().ends_with("(4/10)")) << window.Text_QuestGoal[1]->GetText();

    // The hare and the wolf take both places, so a third request is turned down with a message and
    // nothing is sent.
    window.ClickListItemBtnType2(TuskRequest);
    EXPECT_EQ(TakeQuestion(), "지역 의뢰는 한 번에 두 개까지 진행할 수 있습니다.");
    EXPECT_TRUE(Sent().Empty());
    // The places are counted from one here. The 1 means the upper place, whose texts are at index
    // 0, and that is the finished wolf request.
    window.ClickProgressAreaBtn(1);
    EXPECT_EQ(Sent<CP_Request_Process>()._i32QIDX, WolfRequest);
    Requests::EndAll(RequestEnd::Answered);
    // Stands for the reward having been paid. One place is free again, and the click that was
    // refused before now sends the request to accept.
    Game().dic_RegistRequestData.Remove(WolfRequest);
    window.ClickListItemBtnType2(TuskRequest);
    EXPECT_EQ(Sent<CP_Request_Process>()._i32Type, ToInt(enum_RequestProcess::REQUEST_MSG_ACCEPT));
}
