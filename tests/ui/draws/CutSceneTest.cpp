// Scenes before the results of a draw.
#include "EngineTest.h"
#include "engine/App.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "ui/draws/cutscene/CutSceneManager.h"

namespace {
class CutSceneTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        ASSERT_TRUE(AnimationTable::Read(R"({"controllers": {
            "Scene": {"first": "Play", "states": {"Play": {"length": 1}}},
            "Waits": {"first": "Play", "states": {"Play": {"loop": true}}}}})"));
        stage = SceneObject::Create("stage")->AddComponent<CutSceneManager>();
        const Ref<SceneObject> root = &stage->Object();
        stage->objContainer = SceneObject::Create("scenes", root);
        for (const char* name : {"Intro", "Waits", "Special"}) {
            const Ref<SceneObject> scene = SceneObject::Create(name, stage->objContainer);
            scene->AddComponent<Animator>()->SetController(name == std::string("Waits") ? "Waits" : "Scene");
            scene->SetActive(false);
        }
        board = stage->gachaResult = SceneObject::Create("board", root)->AddComponent<GachaResult>();
        board->objContent = SceneObject::Create("boxes", &board->Object());
        board->objGachaItem = SceneObject::Create("box", root)->AddComponent<GachaItem>();
        board->btnClose = SceneObject::Create("close", &board->Object())->AddComponent<Button>();
        stage->arrStrSTargetCutSceneObjectName = {"Intro", "Waits"};
        stage->StrSResultCutSceneObjectName = "Special";
        stage->SetCutSceneManager();
    }
    void TearDown() override {
        AnimationTable::Clear();
        EngineTest::TearDown();
    }
    std::string Opened() const {
        std::string opened;
        for (const auto& box : board->listGachaItems)
            if (box->bIsOpened()) opened += GachaResult::GetGradeName(box->i32ItemGrade);
        return opened;
    }
    bool Plays(const char* scene) const { return stage->objContainer->FindChild(scene)->ActiveSelf(); }

    Ref<CutSceneManager> stage;
    Ref<GachaResult> board;
};
} // namespace

TEST_F(CutSceneTest, LeadsToTheBoardWhereSpecialBoxesPlayTheirOwn) {
    stage->listGachaGrade = {1, 4, 0};
    int completed = 0;
    stage->StartCutScene([&] { ++completed; });
    EXPECT_TRUE(Plays("Intro"));
    EXPECT_FALSE(IsShown(board));
    App::RunFrames(66);
    EXPECT_TRUE(Plays("Waits") && !Plays("Intro"));
    App::RunFrames(120);
    EXPECT_EQ(completed, 0);
    stage->ConfirmNextScene();
    App::RunFrames(2);
    EXPECT_EQ(completed, 1);
    ASSERT_TRUE(IsShown(board));

    board->OpenAllBox();
    EXPECT_EQ(Opened(), "C");
    App::RunFrames(66);
    EXPECT_EQ(Opened(), "CSD"); // the special scene came last
    EXPECT_TRUE(Plays("Special"));
    EXPECT_FALSE(IsShown(board));
    App::RunFrames(70);
    EXPECT_TRUE(IsShown(board) && IsShown(board->btnClose));
}

TEST_F(CutSceneTest, CanBeSkipped) {
    stage->listGachaGrade = {0, 4};
    stage->bIsGradeSorting = true;
    int completed = 0;
    stage->StartCutScene([&] { ++completed; });
    stage->SkipCutScene();
    stage->SkipCutScene();
    App::RunFrames(120);
    EXPECT_EQ(completed, 1);
    EXPECT_TRUE(IsShown(board));
    EXPECT_EQ(board->listGachaItems[0]->i32ItemGrade, 4);
}
