// The box of a talk: its lines and pages, when it waits, and what a press does.
#include "ui/npc/NpcTalkFixture.h"

#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "ui/hud/TopLeftBlock.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "world/PC.h"

using enum QUEST_MSG_TYPE;
using NpcTalkTest = NpcTalkFixture;

// Follows one talk through its three pages, forward, back and forward again, until it closes. On
// the way it checks when the server is told, where the display of the player's life hangs, and
// that the end is reported once.
TEST_F(NpcTalkTest, ShowsLineAfterLineAndPageAfterPage) {
    // An @ begins a new page, and the part from # to ^ is coloured. This line therefore has two
    // pages, and the second word of the first one is yellow.
    Line(GuardCalls).strNPCTalk_Talk = "하나 #둘^@셋";
    Line(GuardExplains).strNPCTalk_Talk = "넷";
    Line(GuardExplains).StartType = "1";
    const Ref<SceneObject> block = screen->UI_SaveMode_TopUI_LeftCon;
    int ends = 0;
    talk->fDelay = 0.02f; // so that each frame adds a letter
    talk->NpcTalkStart_Many({GuardCalls, GuardExplains}, [&] { ++ends; });
    // Three frames write two letters and the space. The colour has just been opened, so its pair
    // of marks is still empty.
    App::RunFrames(3, 0.02);
    EXPECT_EQ(Said(), "포졸: 하나 <color=#ffff00></color>") << "an open colour is closed while the letters come";
    EXPECT_TRUE(block->IsChildOf(talk->Object())) << "the own life stays in view";
    GoOn();
    EXPECT_EQ(Said(), "포졸: 하나 <color=#ffff00>둘</color>") << "the first press shows the rest of the page";
    Pass(0.3);
    GoOn();
    Pass(0.5f);
    EXPECT_EQ(Said(), "포졸: 셋");
    ASSERT_TRUE(Tap(&talk->_Button_Before_Talk->Object()));
    Pass(0.5f);
    EXPECT_NE(Said().find("하나"), std::string::npos);
    // The first press leads to the second page of the first line, which the server doesn't hear
    // of. The second press reaches GuardExplains, whose StartType was set above, and causes the
    // request.
    for (int press = 0; press < 2; ++press) {
        EXPECT_TRUE(Sent().Empty());
        ASSERT_TRUE(Tap(&talk->_Button_Next_Talk->Object()));
        Pass(1);
    }
    EXPECT_EQ(SentQuestRequest(), QUEST_MSG_NPCTALK_ON_QUEST) << "the server wants to hear of the second line";
    EXPECT_FALSE(talk->_Button_Next_Talk->Object().ActiveInHierarchy()) << "it is the last page";
    GoOn();
    Pass(0.2f);
    EXPECT_FALSE(IsOpen());
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(block->IsChildOf(talk->Object()));
}

TEST_F(NpcTalkTest, ADoublePressSkipsNothingUnread) {
    Line(GuardCalls).strNPCTalk_Talk = "하나부터 열까지 하나씩 세어 보시오.^@둘 셋 넷 다섯^@여섯";
    talk->NpcTalkStart_Many({GuardCalls}, nullptr);
    // The first press completes the page. The second follows so soon that it counts as part of a
    // double press and must not turn it, so the end of the first page is in view both times.
    for (const double pause : {0.2, 0.1}) {
        Pass(pause);
        GoOn();
        EXPECT_NE(Said().find("보시오"), std::string::npos) << Said();
    }
    Pass(0.2);
    GoOn();
    for (const char* shown : {"다섯", "여섯"}) { // the next one is meant
        // Holding the field for 0.6 seconds is one press, however long it lasts: the first leaves
        // the second page in view up to its last word, and the next one leads to the third.
        Input::Press({500, 700});
        Pass(0.6);
        Input::Release();
        Pass(0.2);
        EXPECT_NE(Said().find(shown), std::string::npos) << Said();
    }
}

TEST_F(NpcTalkTest, WhoPressesItAwaySteersAtOnce) {
    const auto stick = Templates::Make<Joystick>("Joystick", &screen->Object());
    Line(GuardCalls).strNPCTalk_Talk = "하나";
    talk->NpcTalkStart_Many({GuardCalls}, nullptr);
    Pass(1);
    GoOn();
    const auto corners = stick->Object().Rectangle()->WorldCorners();
    // Corners 0 and 2 lie opposite each other, so their mean is the middle of the stick.
    const Vector2 middle = ((corners[0] + corners[2]) / 2).XY();
    // The finger goes down while the box is still fading. If the box took this press, the stick
    // would not follow the move and Horizontal would stay at 0.
    Input::Press(middle, 1);
    App::RunFrames(1);
    ASSERT_TRUE(IsOpen()) << "it fades";
    Input::Move(middle + Vector2{80, 0}, 1);
    Pass(0.3);
    EXPECT_FALSE(IsOpen());
    EXPECT_GT(stick->Horizontal(), 0);
}

// The display of the player's life is lent out: first to the title of a window, then to the talk
// above it. It must go back to the one that had it before, and to its own place on the screen only
// when the title is hidden too.
TEST_F(NpcTalkTest, TheWindowBelowGetsTheOwnLifeBack) {
    const Ref<SceneObject> block = screen->UI_SaveMode_TopUI_LeftCon;
    const Ref<SceneObject> title = SceneObject::Create("Title", talk->Object().Parent());
    title->AddComponent<RectTransform>();
    title->AddComponent<FaceInTitle>();
    App::RunFrames(1);
    EXPECT_TRUE(block->Parent() == title);
    talk->NpcTalkStart_Many({GuardCalls}, nullptr);
    Pass(1);
    EXPECT_TRUE(block->IsChildOf(talk->Object()));
    talk->ClickSkip();
    Pass(1);
    EXPECT_TRUE(block->Parent() == title);
    title->SetActive(false);
    EXPECT_TRUE(block->Parent() == screen->TopUI_Left_SaveModeParent);
}

TEST_F(NpcTalkTest, AKeyThatWasMeantForAFoeTurnsNoPage) {
    Line(GuardCalls).strNPCTalk_Talk = "하나";
    talk->NpcTalkStart_Many({GuardCalls}, nullptr);
    talk->ClickNext(); // the whole page
    // The talk has a single page, so a key that counts closes the box. The 0.3 seconds give it
    // time to fade before the result is read.
    const auto strike = [this] {
        Input::Key(KeyCode::Space);
        Pass(0.3);
        return !IsOpen();
    };
    // This strike comes right after the talk has appeared and is ignored. A second later the same
    // key is taken as meant for the talk.
    EXPECT_FALSE(strike());
    Pass(1);
    EXPECT_TRUE(strike());
}

TEST_F(NpcTalkTest, WhoLiesDeadIsTalkedToLater) {
    const Ref<PC> own = OwnCharacter();
    ASSERT_TRUE(own);
    own->deadOrAlive = DeadOrAlive::DEAD;
    int ends = 0;
    // The talk is kept and not refused. It opens by itself after the revival, and its end is
    // reported then.
    talk->NpcTalkStart_Many({GuardCalls}, [&] { ++ends; });
    Pass(1);
    EXPECT_FALSE(IsOpen()) << "it would lie over the way back";
    own->deadOrAlive = DeadOrAlive::ALIVE;
    Pass(1);
    ASSERT_TRUE(IsOpen());
    talk->ClickSkip();
    Pass(1);
    EXPECT_EQ(ends, 1);
}

TEST_F(NpcTalkTest, ADroppedTalkEndsWithoutConsequences) {
    const Ref<PC> own = OwnCharacter();
    int ends = 0;
    const auto begin = [&] {
        talk->NpcTalkStart_Many({GuardCalls, GuardExplains}, [&] { ++ends; });
        Pass(1);
    };
    own->deadOrAlive = DeadOrAlive::DEAD;
    begin();
    // Drop works on a talk that is still waiting as well as on one that is shown. It finds the
    // talk by its whole list of lines, which is why GuardExplains alone doesn't match below.
    talk->Drop({GuardCalls, GuardExplains});
    own->deadOrAlive = DeadOrAlive::ALIVE;
    Pass(1);
    EXPECT_FALSE(IsOpen()) << "it had waited";
    begin();
    ASSERT_TRUE(IsOpen());
    talk->Drop({GuardExplains});
    EXPECT_TRUE(IsOpen()) << "that is another one";
    talk->Drop({GuardCalls, GuardExplains});
    Pass(1);
    EXPECT_FALSE(IsOpen());
    // Neither of the dropped talks has called its function, unlike talks that are skipped or read
    // to the end.
    EXPECT_EQ(ends, 0);
    // Dropping must leave nothing behind that would keep the same talk from opening again.
    begin();
    EXPECT_TRUE(IsOpen());
}

TEST_F(NpcTalkTest, AnInterruptedTalkAlsoWaitsForHisRevival) {
    const Ref<PC> own = OwnCharacter();
    talk->NpcTalkStart_Many({GuardCalls}, nullptr);
    Pass(1);
    talk->Object().SetActive(false);
    own->deadOrAlive = DeadOrAlive::DEAD;
    // Switching the box on again would resume the talk. The checks come before any frame has
    // passed, so the box must not even appear for a moment.
    talk->Object().SetActive(true);
    EXPECT_FALSE(IsOpen());
    EXPECT_FALSE(screen->UI_SaveMode_TopUI_LeftCon->IsChildOf(talk->Object())) << "or his life couldn't be seen";
    own->deadOrAlive = DeadOrAlive::ALIVE;
    Pass(1);
    EXPECT_TRUE(IsOpen());
}

TEST_F(NpcTalkTest, ATalkThatMustWaitLetsTheRunningOneEnd) {
    const Ref<PC> own = OwnCharacter();
    List<int> ended;
    talk->NpcTalkStart_Many({GuardCalls}, [&] { ended.Add(GuardCalls); });
    Pass(1);
    own->deadOrAlive = DeadOrAlive::DEAD;
    // The new talk joins the queue without touching the one in view, which can still be finished
    // although the player is dead.
    talk->NpcTalkStart_Many({GuardExplains}, [&] { ended.Add(GuardExplains); });
    ASSERT_TRUE(IsOpen());
    talk->ClickSkip();
    Pass(1);
    EXPECT_EQ(ended, (List<int>{GuardCalls}));
    // The box is free now, but the second talk goes on waiting until the player is alive.
    EXPECT_FALSE(IsOpen());
    own->deadOrAlive = DeadOrAlive::ALIVE;
    Pass(1);
    ASSERT_TRUE(IsOpen());
    talk->ClickSkip();
    Pass(1);
    EXPECT_EQ(ended, (List<int>{GuardCalls, GuardExplains}));
}

TEST_F(NpcTalkTest, WhoDrawsIsTalkedToLater) {
    const Ref<SceneObject> draw = SceneObject::Create("Draw");
    // A bare window, entered under the name of the one for drawing, is enough to hold the talks
    // back while it is active.
    manager->dic_UICon.Set(enum_UICon::UICon_Gacha, draw->AddComponent<UICon>());
    int ends = 0;
    // Two talks of one line each, not one talk of two lines, so both have to wait. Counting the
    // ends after each skip shows that none is lost and that they don't end together.
    for (int line : {GuardCalls, GuardExplains}) talk->NpcTalkStart_Many({line}, [&] { ++ends; });
    Pass(1);
    EXPECT_FALSE(IsOpen()) << "it would lie over what is drawn";
    draw->SetActive(false);
    for (int talks = 1; talks <= 2; ++talks) { // they come one after the other
        Pass(2);
        ASSERT_TRUE(IsOpen());
        talk->ClickSkip();
        Pass(1);
        EXPECT_EQ(ends, talks);
    }
}

TEST_F(NpcTalkTest, WhoIsAskedIsTalkedToLater) {
    manager->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, [](bool) {}, "");
    Pass(1);
    const Ref<UICon> question = manager->Find<UICon>(enum_UICon::UICon_Confirm_Type1);
    ASSERT_TRUE(IsShown(question));
    talk->NpcTalkStart_Many({GuardCalls}, nullptr);
    Pass(1);
    EXPECT_FALSE(IsOpen()) << "it would lie over the question";
    // The question is closed without an answer, so its disappearance alone lets the talk begin.
    question->Close();
    Pass(1);
    EXPECT_TRUE(IsOpen());
}

TEST_F(NpcTalkTest, TellsTheServerOfSkippedLines) {
    // The server hears of lines that have either.
    Line(GuardExplains).StartType = "1";
    Line(ElderGreets).StartValue = "1";
    talk->NpcTalkStart_Many({GuardCalls, GuardExplains, ElderGreets}, nullptr);
    App::RunFrames(2);
    // The talk is skipped on its first line, so the other two were never shown. The server is told
    // of both all the same; GuardCalls adds nothing to the count.
    ASSERT_TRUE(Tap(&talk->_Button_Skip->Object()));
    Pass(0.2f);
    EXPECT_EQ(Sent().Count(), 2);
}

TEST_F(NpcTalkTest, ClosesAgainAfterAnInterruption) {
    constexpr int Order = 2; // a number that comes back with the answer
    int ends = 0;
    const auto start = [&] { talk->NpcTalkStart(Order, GuardCalls, [&](int order) { ends += order; }); };
    start();
    talk->EndTalk();
    // The end of the first talk is still pending when the box is switched off. The second start
    // must not be held up by it, nor report it as well.
    talk->Object().SetActive(false); // before the box has faded out
    start();
    talk->EndTalk();
    Pass(0.2f);
    EXPECT_FALSE(IsOpen());
    // Each end adds its order, so 4 would mean that both talks had reported.
    EXPECT_EQ(ends, Order) << "only one of them has ended, and says which";
}

TEST_F(NpcTalkTest, ATalkThatFollowsAnotherBeginsAgainAfterAnInterruption) {
    int ends = 0;
    // The second talk is started from inside the function that the first one calls at its end, so
    // it begins while that end is still being handled.
    talk->NpcTalkStart_Many({GuardCalls}, [&] {
        talk->NpcTalkStart_Many({ElderGreets, ElderServes}, [&] { ++ends; });
    });
    talk->EndTalk();
    Pass(5);
    ASSERT_TRUE(IsOpen());
    const std::string first = Said();
    GoOn();
    Pass(5);
    ASSERT_NE(Said(), first);
    // This happens on a later page. The talk then begins again with its first page, and its end
    // isn't reported, since nobody has finished it.
    talk->Object().SetActive(false);
    talk->Object().SetActive(true);
    Pass(5);
    EXPECT_EQ(Said(), first);
    EXPECT_EQ(ends, 0);
}

TEST_F(NpcTalkTest, InARowOfTalksThePlayerCanGoBack) {
    Line(GuardCalls).strNPCTalk_Talk = "하나@둘";
    Line(GuardExplains).strNPCTalk_Talk = "셋@넷";
    int ends = 0;
    // The two lines are shown as two talks in a row, with two pages each. The function belongs to
    // the whole row and is called once, at its end.
    talk->MainQuestRewardNpcTalk_ConfirmRecive(false, false, {{GuardCalls, GuardExplains}, [&] { ++ends; }});
    const auto shown = [this] {
        Pass(1);
        return talk->Text_Content->GetText();
    };
    EXPECT_EQ(shown(), "하나");
    EXPECT_FALSE(IsShown(talk->_Button_Before_Talk));
    // Pages count from 0, so this jumps to the second page of the first talk.
    talk->SelectTalk_Array_Index(1);
    EXPECT_EQ(shown(), "둘");
    GoOn();
    EXPECT_EQ(shown(), "셋");
    ASSERT_TRUE(Tap(&talk->_Button_Before_Talk->Object()));
    EXPECT_EQ(shown(), "둘") << "he comes back to the end of the first talk";
    GoOn();
    EXPECT_EQ(shown(), "셋");
    EXPECT_EQ(ends, 0);
    talk->ClickSkip();
    Pass(1);
    EXPECT_FALSE(IsOpen());
    EXPECT_EQ(ends, 1);

    talk->NpcTalkStart_Many({GuardCalls}, [&] { ++ends; });
    EXPECT_EQ(shown(), "하나");
    // The row above is finished and must be forgotten. Going back from the first page of a new
    // talk neither leads into the old ones nor closes the box.
    talk->ClickBeforeTalk();
    Pass(1);
    EXPECT_TRUE(IsOpen()) << "there is no talk before this one";
}
