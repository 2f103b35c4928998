// The panel for developers: stages, dummies, switches and questions to the server.
#include "world/FieldManageTest.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/InputField.h"
#include "game/GameOption.h"
#include "handlers/NetworkProcess.h"
#include "net/ConnectedTest.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/GameState.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tools/DeveloperTools.h"
#include "tools/debug/Debugging_Skill_Frame.h"
#include "tools/debug/UIManager_Debuing.h"
#include "ui/framework/UIManager.h"

namespace {
// Builds the panel inside a real UIManager on a canvas, lets the player enter a field and then
// calls the methods behind the buttons. Most results are read from the labels that a developer
// would see, others from the field, the options or the running routines. Where something is
// noticed only in a later frame, a test runs frames before it looks. Answers from the server are
// handed straight to the handler here, while the fixture at the end works with a connection, to
// see what is sent.
class DeveloperPanelTest : public FieldManageTest {
protected:
    static constexpr int OwnSkill = 1101;

    void SetUp() override {
        FieldManageTest::SetUp();
        Game().gameOption = std::make_shared<GameOption>();
        auto canvas = SceneObject::Create("Canvas")->AddComponent<Canvas>();
        UIManager::instance = Game().UIManager_ = Templates::Make<UIManager>("UIManager", &canvas->Object());
        UIManager::instance->Object().FindBelow("TestUIContainer")->SetActive(true);
        panel = UIManager_Debuing::Find();
        PlayerEnters({50, 50, 0});
        skill._SkillDetailType = SkillType_New::Attack;
        auto& skills = TextDataHolder::GetTextData_SKillInfo();
        // The table is given the address of the fixture's own skill, so that object has to live as
        // long as the table is used. The skill has level 1 only, which is also entered as its
        // first level.
        skills.m_dicTextData_SKillInfo_New.Set(OwnSkill, {{1, &skill}});
        skills.m_dicTextData_SKillInfo_FirstLevel.Set(OwnSkill, 1);
    }

    Ref<UIManager_Debuing> panel;
    _TextData_SKillInfo_New skill;
};
} // namespace

TEST_F(DeveloperPanelTest, DummiesFightUntilOneIsLeft) {
    panel->ClickBebuggingButton();
    Debugging_Skill_Frame& tester = *panel->skillFrame_Tester;
    tester.AttackStart();
    // The label names what the button would do next: start a battle, or stop it while one is
    // running.
    EXPECT_EQ(tester.Text_Battle_Start->GetText(), "전투시작") << "nobody is there yet";

    tester.Clcik_AddCharacter_Ten();
    // The ids are copied before the battle, since the loop below removes dummies from the field.
    const List<uint32_t> dummies = tester.liveFieldDic.Keys();
    ASSERT_EQ(dummies.Count(), 10);
    EXPECT_EQ(tester.RandomBuffCharacterCount, 3);
    const Int3 own = Field().GetMyPC()->finaltilexy;
    std::set<std::pair<int, int>> tiles;
    constexpr uint32_t UpperHalf = 1u << 31; // of all ids
    for (uint32_t dummy : dummies) {
        EXPECT_GE(dummy, UpperHalf) << "the server may give this id to somebody";
        const Int3 tile = Field().liveFieldDic[dummy]->finaltilexy;
        // The distance is the larger of the two axes, so dummies stand within a square of 17 by 17
        // tiles around the player.
        EXPECT_LE(std::max(std::abs(tile.X - own.X), std::abs(tile.Y - own.Y)), 8);
        // Two dummies on one tile would give the same pair, and the set would end up with fewer
        // than ten.
        tiles.insert({tile.X, tile.Y});
    }
    EXPECT_EQ(tiles.size(), 10u) << "each stands on a tile of its own";

    tester.Click_Battle();
    EXPECT_EQ(tester.Text_Battle_Start->GetText(), "전투정지");
    // Starts at 1 to leave one dummy. They are taken from the field behind the tester's back, so
    // it needs the frames below to notice that nobody is left to fight.
    for (int i = 1; i < dummies.Count(); ++i) Field().RemoveFieldObject(dummies[i]);
    App::RunFrames(2);
    EXPECT_EQ(tester.Text_Battle_Start->GetText(), "전투시작");
    EXPECT_FALSE(tester.SkillFrameTest_Buff) << "it ends with the battle";
    tester.RemoveAllCharacter();
    EXPECT_EQ(tester.Text_TestLiveFieldDicCount->GetText(), "0");
}

// There are two ways to start the waves. One keeps the size of the wave and goes on when the page
// is closed; the other takes the size from the input field and stops with the page.
TEST_F(DeveloperPanelTest, OnlySomeWavesOfBuffsEndWithTheirPage) {
    panel->ClickBebuggingButton();
    Debugging_Skill_Frame& tester = *panel->skillFrame_Tester;
    tester.Clcik_AddCharacter_Ten();
    tester.Text_AutoBuffCharacterCount->SetText("5");
    const int inWave = tester.RandomBuffCharacterCount;
    // The order matters: the first round expects the old size of the wave, and the second one
    // changes it to 5.
    for (const bool goesOn : {true, false}) {
        if (goesOn)
            tester.TestToFrame_Reapeat_Buff();
        else
            tester.Click_Repeat_Buff();
        EXPECT_EQ(tester.RandomBuffCharacterCount, goesOn ? inWave : 5);
        // This press closes the page, and the one after the check opens it again for the next
        // round.
        panel->ClickBebuggingButton();
        EXPECT_EQ(tester.SkillFrameTest_Buff.IsRunning(), goesOn);
        panel->ClickBebuggingButton();
    }
}

TEST_F(DeveloperPanelTest, SwitchesTellWhatTheyDid) {
    // The label tells the state after the press. The light is on at first, so the first press
    // turns it off.
    for (const char* told : {"라이트 Off", "라이트 On", "라이트 Off"}) {
        panel->Click_LightOnOff();
        EXPECT_EQ(panel->_Text_LightOnOffOverride->GetText(), told);
    }
    panel->OnClickFogActive();
    EXPECT_EQ(panel->Fog_Text->GetText(), "현재 Fog_Active  : False\n 현재 Fog_Shader : ");
}

TEST_F(DeveloperPanelTest, KeptBodiesAreCounted) {
    App::RunFrames(2);
    UIManager& windows = *UIManager::instance;
    windows.MemoryUIActive();
    // Empties the store first, so that bodies kept since the setup don't count.
    Game().pcManage->ClearDic();
    const auto isTold = [&](int count) {
        return windows.PcCnt_Text->GetText() == fmt::format("{} / {}", count, Game().PcInfoLimitedCnt_Total);
    };
    EXPECT_TRUE(isTold(0));
    for (const char* name : {"a", "b", "c"}) Game().pcManage->GetPcInfo(name, PCSex::Man, CharacterType::YOU);
    // No frame has run since the bodies were asked for, so the label follows these calls at once.
    EXPECT_TRUE(isTold(3));
}

// While a stage is open, a press on it doesn't move the character in the field.
TEST_F(DeveloperPanelTest, AStageTakesThePresses) {
    // The same call opens the stage in the first round and closes it in the second. Closing has to
    // give the control back, or the character couldn't be moved any more.
    for (const bool isOpen : {true, false}) {
        EXPECT_EQ(DeveloperTools::Toggle("PartChangeTest"), "");
        App::RunFrames(2);
        EXPECT_EQ(Game().playerControl->IsEnabled(), !isOpen);
    }
}

TEST_F(DeveloperPanelTest, TestModesAreSwitched) {
    const Ref<PC> own = Field().GetMyPC();
    const std::string name = own->Text_Name->GetText();
    panel->SwitchTest(UIManager_Debuing::MovesInNames);
    EXPECT_NE(own->Text_Name->GetText().find("무브큐"), std::string::npos);
    panel->SwitchTest(UIManager_Debuing::MovesInNames);
    // The second switch must bring back the exact name, with nothing of the added text left in it.
    EXPECT_EQ(own->Text_Name->GetText(), name);
    const GameOption& option = *Game().gameOption;
    for (const auto mode :
         {UIManager_Debuing::StepsInChat, UIManager_Debuing::FixedSteps, UIManager_Debuing::InventedBosses})
        panel->SwitchTest(mode);
    // One switch each has turned these options on, so all three start switched off.
    EXPECT_TRUE(option.b_MoveTest_Log_On_Chat && option.b_MoveTest_FixedUpdateDelta && option._b_BossArea_ClientTest);
}

TEST_F(DeveloperPanelTest, TheServersClassIsShown) {
    const Ref<PC> own = Field().GetMyPC();
    SP_TEST answer;
    // The answer names the character it is about by its field id; class and grade are then set on
    // that one.
    answer.dwFieldunique = Own;
    answer.iJob = static_cast<int>(PCJob::Monk);
    answer.iGrade = 3;
    Game().networkProcess->ReceiveTest(answer);
    EXPECT_EQ(own->Job(), PCJob::Monk);
    EXPECT_EQ(static_cast<int>(own->grade_2914K), 3);
}

class TestClassTest : public ConnectedTest {};

TEST_F(TestClassTest, TheServerIsAskedOnceAtATime) {
    // The second call comes while the first still waits for its answer, with the Equip lock held.
    for (int i = 0; i < 2; ++i) Game().networkMain->SendTestChangeCharctor(1, 2, 3, 0);
    const CP_TEST request = Sent<CP_TEST>();
    EXPECT_EQ(std::tuple(int{request.iGroupJob}, int{request.iJob}, int{request.iGrade}, int{request.iGender}),
              std::tuple(1, 2, 3, 0));
    EXPECT_TRUE(Locks().contains(UILock::Equip));
    SP_TEST answer;
    // The lock has to go even if the answer is about nobody in the field. If it were released only
    // for a character that is found, it would stay for good.
    answer.dwFieldunique = 999; // somebody who has left the field since
    Arrives(answer);
    EXPECT_TRUE(Locks().empty());
}
