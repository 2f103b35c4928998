// Dialogs that offer quests, and how they are answered automatically.
#include "ui/hud/OnScreenFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "map/PlainMap.h"
#include "protocol/Quests.h"
#include "protocol/enums/Quests.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "ui/framework/EnterKey.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_QuestAccept.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestEndings.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

namespace {
using Kind = enum_UICon;

class QuestDialogsTest : public OnScreenFixture {
protected:
    static constexpr int SwordQuest = 4; // a later quest of the story
    // Opens the question, lets it run for five frames and hands back the dialog, which may already
    // be closed again. Each answer appends a letter to answers, so "yn" means a yes followed by a
    // no, and a second answer to the same question would show up as an extra letter.
    Ref<UICon_ConfirmWin_QuestAccept> Offer(int quest) {
        manager->ConfirmWin_QuestAccept(quest, [this](bool yes) { answers += yes ? "y" : "n"; });
        App::RunFrames(5);
        return manager->Find<UICon_ConfirmWin_QuestAccept>(Kind::UICon_Confirm_QuestAccept);
    }
    std::string answers;
};
} // namespace

TEST_F(QuestDialogsTest, AQuestIsShownWithWhatItGives) {
    TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    auto dialog = Offer(Hares);
    EXPECT_EQ(dialog->Text_Title->GetText(), quests.Find(Hares)->strQuest_Name);
    EXPECT_NE(dialog->Text_GoalExplain->GetText().find("( 0 / 5 )"), std::string::npos);
    EXPECT_EQ(dialog->Text_RewardCoin->GetText(), "150");
    // Two rewards fill the first two places, so the background with index 1 is shown and the one
    // with index 2 isn't.
    EXPECT_EQ(dialog->arr, 2);
    EXPECT_TRUE(dialog->Image_IconBg[1]->ActiveSelf() && !dialog->Image_IconBg[2]->ActiveSelf());
    dialog->Click_Confirm();
    constexpr int InNoTable = 99999;
    // A quest without a row in the table can't be shown. Its dialog closes without any press and
    // answers no, which is the "n" after the "y" of the first quest.
    EXPECT_FALSE(Offer(InNoTable)->Object().ActiveSelf());
    EXPECT_EQ(answers, "yn");
}

TEST_F(QuestDialogsTest, SpaceTakesWhatAQuestBringsOnceThatCouldBeSeen) {
    manager->Object().AddComponent<EnterKey>();
    manager->ConfirmWin_Reward_AfterDraw(Hares, nullptr);
    const auto reward = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
    // Strikes the key, gives the dialog half a second to close, and tells whether it has gone.
    const auto strike = [&] {
        Input::Key(KeyCode::Space);
        Pass(0.5);
        return !IsShown(reward);
    };
    // This stroke comes right after the reward has opened, so it is ignored. The next one comes
    // 1.5 seconds after it and counts.
    EXPECT_FALSE(strike()) << "he still means his foe";
    Pass(1);
    EXPECT_TRUE(strike());
}

TEST_F(QuestDialogsTest, EnterConfirmsRewardsAsQuicklyAsItIsPressed) {
    manager->Object().AddComponent<EnterKey>();
    const auto press = [] {
        Input::Key(KeyCode::Return);
        Pass(0.3);
    };
    constexpr int Rewards = 4;
    int confirmed = 0;
    // Each confirmed reward opens the next one from within its own callback. The first three
    // answers bring another reward, and the fourth brings a question about a quest. The function
    // captures itself by reference, which is why it needs a name and a declared type.
    std::function<void()> next = [&] {
        if (++confirmed < Rewards)
            manager->ConfirmWin_Reward_AfterDraw(Hares, next);
        else
            Offer(Hares);
    };
    manager->ConfirmWin_Reward_AfterDraw(Hares, next);
    // The first reward has been visible for only a tenth of a second when the key is pressed, so
    // confirmed stays at 0.
    Pass(0.1);
    press();
    EXPECT_EQ(confirmed, 0) << "he can't have seen it";
    Pass(1);
    // Only the first reward of a row needs its time to be seen. Those after it are confirmed by
    // presses that follow each other after 0.3 seconds.
    for (int i = 1; i <= Rewards; ++i) {
        press();
        EXPECT_EQ(confirmed, i);
    }
    // The quest was offered by the press before, so this one comes too early, although a reward
    // would have taken it. After another second the same key is accepted.
    press();
    EXPECT_EQ(answers, "") << "a question is more than a reward";
    Pass(1);
    press();
    EXPECT_EQ(answers, "y");
}

TEST_F(QuestDialogsTest, TheFirstQuestOfAChainIsWorthWhatItsEndGives) {
    constexpr int Unknown = 77777; // an unknown item, which is left out without a gap
    TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    // The chain contains both quests, with the hares at its start and quest 4 at its end. The
    // dialog for the first has to show the rewards of the last.
    quests.m_dicTextData_LinkedQuestInfo.Set(Hares, {{Hares, SwordQuest}, Hares, SwordQuest});
    // Rewards are kept for each job. Of these two items only the potion is known, so the dialog
    // counts 1 and not 2.
    quests.m_dicTextData_QuestInfo_New[SwordQuest]->dicQuest_RewardItem.Set(JOB_TYPE::SWORDMAN,
                                                                            {{Unknown, 1}, {Potion, 3}});
    const auto dialog = Offer(Hares);
    EXPECT_EQ(dialog->Text_Exp->GetText(), FormatNumber(quests.Find(SwordQuest)->iQuest_RewardExp, "#,##0"));
    EXPECT_EQ(dialog->arr, 1);
}

TEST_F(QuestDialogsTest, AutomaticQuestsAreAcceptedOnlyWhileTheyAreOffered) {
    Game().bautoQuest = true;
    auto dialog = Offer(Hares);
    EXPECT_TRUE(dialog->AutoQuest_SelectedImg->ActiveSelf());
    // One second is too short for the automatic answer, and three seconds in all are enough. The
    // test leaves open when exactly it comes in between.
    Pass(1);
    EXPECT_EQ(answers, "");
    Pass(2);
    EXPECT_EQ(answers, "y");
    EXPECT_FALSE(dialog->Object().ActiveSelf());
    Offer(Hares);
    Pass(1);
    Input::Key(Input::KeyNamed("Escape"));
    // Four seconds are longer than the automatic answer needed above. A gauge that still ran after
    // Escape would have added a "y" behind the "n".
    Pass(4);
    EXPECT_FALSE(dialog->Object().ActiveSelf());
    EXPECT_EQ(answers, "yn");
    EXPECT_FALSE(Game().bautoQuest) << "or the same question would come again";
}

TEST_F(QuestDialogsTest, AutomaticQuestsPayOnlyForTheirOwnWarps) {
    Game().bautoQuest = true;
    // Asks for 1 coin while 5 are held, so the price never stands in the way and only the purpose
    // of the warp differs. Capital letters record the answers.
    const auto ask = [this](WarpOf warp) {
        manager->ConfirmWin_Cost(
            {.Cost = 1, .Held = 5, .Currency = enum_CostType::Coin, .Warp = warp},
            [this](bool yes) { answers += yes ? "Y" : "N"; }, "");
        Shown<UICon>(Kind::UICon_Confirm_Cost);
    };
    ask(WarpOf::Quest);
    Pass(1);
    Input::Key(Input::KeyNamed("Escape"));
    Pass(4);
    EXPECT_EQ(answers, "N");
    EXPECT_FALSE(Game().bautoQuest);

    // The gauge of a question that was closed doesn't confirm the next one.
    Game().bautoQuest = true;
    ask(WarpOf::Quest);
    // Closing everything gives no answer, so answers stays at "N". The next question is opened at
    // once, while time of the old gauge would still be left.
    manager->AllUIClose(false);
    ask(WarpOf::Nobody);
    // Long enough for a gauge to fill, yet nothing is confirmed, since this warp doesn't belong to
    // a quest. The last question does, and gets its "Y" after the same time.
    Pass(4);
    EXPECT_EQ(answers, "N");
    ask(WarpOf::Quest);
    Pass(4);
    EXPECT_EQ(answers, "NY");
}

TEST_F(QuestDialogsTest, APressOnAQuestAsksForThePriceOfTheWay) {
    constexpr int Wolves = 7, Price = 20; // the quest, and what its way costs
    StandOnMap(101, 16);
    Game().mainQuest->QuestStart(Wolves, true);
    // First 19 coins, then 20. The poorer round has to come first, because nothing empties the
    // sent messages between the rounds, and it expects that there are none.
    for (const int money : {Price - 1, Price}) {
        Game().money = money;
        manager->BaseScreenUI_->questTapCon->ClickMainQuest();
        Pass(1); // the second question lies where he has pressed before
        Tap(&Shown<UICon_ConfirmWin_Cost>(Kind::UICon_Confirm_Cost)->Button_Confirm->Object());
        App::RunFrames(2);
        EXPECT_EQ(Sent().Empty(), money < Price);
        // The question is closed, so that the next round opens a new one with the other amount of
        // money.
        manager->AllUIClose(false);
    }
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_MOVE));
}

TEST_F(QuestDialogsTest, TheQuestionAboutTheWayNamesWhoIsNext) {
    constexpr int ThreePeople = 25, Dungeon = 30;
    // One state of a quest and the person whose name the question must contain. The counts are
    // handed to QuestStart as progress already made.
    struct Case {
        int Quest;
        List<int> Counts; // of its first two goals
        const char* Name;
    };
    StandOnMap(201, 16);
    // The first goal that isn't done decides. With {0, 0} it is the first person, with {1, 0} the
    // second, and with {1, 1} both are done and the third is named.
    for (const Case& story : {Case{ThreePeople, {0, 0}, "약초꾼 순이"},
                              {ThreePeople, {1, 0}, "대장장이 무쇠"},
                              {ThreePeople, {1, 1}, "객주 김서방"},
                              {Dungeon, {0, 0}, "포졸"}}) {
        Game().mainQuest->QuestStart(story.Quest, true, story.Counts[0], story.Counts[1]);
        manager->BaseScreenUI_->questTapCon->ClickMainQuest();
        const std::string title = Shown<UICon_ConfirmWin_Cost>(Kind::UICon_Confirm_Cost)->Text_Title->GetText();
        EXPECT_EQ(title, std::string(story.Name) + "에게 이동하시겠습니까?");
        manager->AllUIClose(false);
    }
}

TEST_F(QuestDialogsTest, WhoeverAsksForADungeonTellsWhereItIs) {
    constexpr int Dungeon = 30;
    StandOnMap(101, 16);
    // The place matters: since the player already stands there, the press opens the talk instead
    // of a question about the price of a way.
    OwnCharacter()->finaltilexy = {132, 51}; // beside him
    Game().mainQuest->QuestStart(Dungeon, true);
    manager->BaseScreenUI_->questTapCon->ClickMainQuest();
    Pass(1);
    const NpcTalkUIContainer& talk = *manager->NpcTalkUIContainer_;
    EXPECT_TRUE(talk.Object().ActiveSelf());
    EXPECT_EQ(talk.NpcTalkIdx, 4273);
    EXPECT_TRUE(Sent().Empty()) << "nobody is led anywhere";
}

// He stands far from whoever asked for it, who would only tell the way in again.
TEST_F(QuestDialogsTest, NobodyIsLedAwayFromTheDungeonThatHisQuestWants) {
    constexpr int Dungeon = 30, Cave = 407;
    StandOnMap(Cave, 16);
    Game().mainQuest->QuestStart(Dungeon, true);
    manager->BaseScreenUI_->questTapCon->ClickMainQuest();
    // The press neither offers a way nor starts a talk to pay for. It switches the automatic mode
    // on where he stands.
    EXPECT_FALSE(manager->CheckUIActive(Kind::UICon_Confirm_Cost));
    EXPECT_TRUE(manager->BaseScreenUI_->Toggle_Auto->IsOn());
}

// Nobody is led out of a dungeon, but who stands where the prey lives needn't be led.
TEST_F(QuestDialogsTest, NearItsGoalAQuestGoesOnInADungeonToo) {
    constexpr int Wolves = 101, Ground = 481;
    StandOnMap(Ground, 16);
    Game().bCurDungeon = true;
    Game().mainQuest->QuestStart(Wolves, true);
    // At 20 he is too far away and the press changes nothing, at 66 it switches the automatic mode
    // on. The far place comes first, because the switch stays on after the near one.
    for (const int x : {20, 66}) {
        OwnCharacter()->finaltilexy = {x, 45};
        manager->BaseScreenUI_->questTapCon->ClickMainQuest();
        EXPECT_EQ(manager->BaseScreenUI_->Toggle_Auto->IsOn(), x == 66);
    }
    // Switched off by hand, since it is still on from the loop. Otherwise the last check couldn't
    // tell that the press of a dead player does nothing.
    manager->BaseScreenUI_->ClickAuto(false);
    OwnCharacter()->deadOrAlive = DeadOrAlive::DEAD;
    manager->BaseScreenUI_->questTapCon->ClickMainQuest();
    EXPECT_FALSE(manager->BaseScreenUI_->Toggle_Auto->IsOn()) << "he lies there until he has risen";
}

// The thing works only at its place, from which a hunt would lead away.
TEST_F(QuestDialogsTest, WhatAQuestWantsUsedComesBeforeItsHunt) {
    constexpr int Club = 26; // to be laid down, and then there are goblins who want it
    StandOnMap(201, 16);
    // Delivers news about the quest as the server would send it. The same count goes into both the
    // goal's number and its value, as the test needs only 0 and 1.
    const auto tell = [](QUEST_MSG_TYPE step, int count) {
        SP_Quest_Process news;
        news.iType = ToInt(step);
        news.iQIDX = Club;
        news.iGoalNum = news.iVar = count;
        Arrives(news);
    };
    // The same progress arrives in both rounds, but only the second is preceded by the news of a
    // move. The round without it comes first, since the automatic mode would remain switched on.
    for (const bool isLed : {false, true}) {
        Game().mainQuest->QuestStart(Club, true);
        if (isLed) tell(QUEST_MSG_TYPE::QUEST_MSG_MAIN_MOVE, 0);
        // The move alone must not leave a hunt waiting for the map. The thing has to be used
        // first, which the news of the goal reports.
        EXPECT_FALSE(manager->BaseScreenUI_->questTapCon->_bbMapLoadWait);
        tell(QUEST_MSG_TYPE::QUEST_MSG_GOAL, 1);
        EXPECT_EQ(manager->BaseScreenUI_->Toggle_Auto->IsOn(), isLed);
    }
}

TEST_F(QuestDialogsTest, AnotherQuestCanEndWhileOneIsOffered) {
    constexpr int Offered = 1001, Ending = 1003;
    const auto held = std::make_shared<QuestData_Main>();
    held->QuestStart(Ending, true);
    Game().dic_RegistSubQuestData.Set(Ending, held);
    NpcTalkUIContainer& talk = *manager->NpcTalkUIContainer_;
    manager->BaseScreenUI_->questTapCon->ClickQuest(Offered, true);
    App::RunFrames(5);
    // The ending falls due after 0.2 seconds, so within the next second, while the talk about the
    // offered quest is still open.
    QuestEndings::_DeleySpecialQuestComplete_New(Ending, 0.2f);
    Pass(1);
    talk.ClickSkip();
    Pass(1);
    EXPECT_FALSE(talk.Object().ActiveSelf()) << "nothing speaks behind the question";
    // Accepting sends a request for quest 1001. The other quest has to wait, although its ending
    // has been due for some time.
    Shown<UICon_ConfirmWin_QuestAccept>(Kind::UICon_Confirm_QuestAccept)->Click_Confirm();
    const auto asked = Sent<CP_Quest_Process>();
    EXPECT_EQ(std::pair(int(asked.iType), int(asked.iQIDX)),
              std::pair(ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_ACCEPT), Offered));
    // Treats the open request as answered by the server. After this the closing words of quest
    // 1003 appear, and skipping them sends the message for that quest.
    Requests::EndAll(RequestEnd::Answered);
    Pass(1);
    EXPECT_TRUE(talk.Object().ActiveSelf()) << "now the other one has its closing words";
    talk.ClickSkip();
    Pass(1);
    EXPECT_EQ(Sent<CP_Quest_Process>().iQIDX, Ending);
}

// While the battery is saved no pop-up opens. It comes afterwards, so the player learns what the new level brings.
TEST_F(QuestDialogsTest, ALevelGainedInBatterySavingIsShownAfterwards) {
    const BaseScreenUI& screen = *manager->BaseScreenUI_;
    // Has to be set before the pop-up is asked for. It is then queued as the kind of window that
    // it would open, and a button on the screen offers it.
    Game().SaveModeCheck = true;
    constexpr int AboutSkills = 2; // this row of the table opens a window, whose button leads to that of skills
    manager->ConfirmWin_LevelPopup(AboutSkills);
    App::RunFrames(5);
    EXPECT_EQ(screen._Queue_OpenContent, (List<int>{ToInt(Kind::UICon_Mugong_New)}));
    EXPECT_TRUE(IsShown(screen._Button_LevelContent));
    Game().SaveModeCheck = false;
}
