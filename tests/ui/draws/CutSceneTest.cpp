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
// Builds a small stage of three named scenes and a result board, then drives it from the first
// scene to the last box. Both tests fill listGachaGrade, start the show with a counting callback,
// let time pass in frames, and read the state through Plays, Opened and IsShown. The scenes share
// one length of a second, so the waits in the tests follow from SceneLength plus a short Moment.
class CutSceneTest : public EngineTest {
protected:
    enum Grade : int { D, C, S = 4 };                      // as GachaResult::GetGradeName calls them; only S is special
    static constexpr double SceneLength = 1, Moment = 0.1; // seconds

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
            // All scenes begin inactive, because Plays takes an active object for a playing scene.
            scene->SetActive(false);
        }
        board = stage->gachaResult = SceneObject::Create("board", root)->AddComponent<GachaResult>();
        board->objContent = SceneObject::Create("boxes", &board->Object());
        board->objGachaItem = SceneObject::Create("box", root)->AddComponent<GachaItem>();
        board->btnClose = SceneObject::Create("close", &board->Object())->AddComponent<Button>();
        // The order is that of the show: Intro gives way to Waits, whose state loops and so has no
        // end of its own.
        stage->arrStrSTargetCutSceneObjectName = {"Intro", "Waits"};
        stage->StrSResultCutSceneObjectName = "Special";
        // Comes last, after the scenes, the board and the names have been set.
        stage->SetCutSceneManager();
    }
    void TearDown() override {
        AnimationTable::Clear();
        EngineTest::TearDown();
    }
    // The order is that of the places on the board, not of the opening. Boxes C, S, D with only
    // the first and third open give "CD", and the S later appears between them.
    std::string Opened() const { // the grades of the open boxes, as they lie on the board
        std::string opened;
        for (const auto& box : board->listGachaItems)
            if (box->bIsOpened()) opened += GachaResult::GetGradeName(box->i32ItemGrade);
        return opened;
    }
    static void Pass(double seconds) { EngineTest::Pass(seconds, 1 / 60.0); } // in frames of the usual length
    bool Plays(const char* scene) const { return stage->objContainer->FindChild(scene)->ActiveSelf(); }

    Ref<CutSceneManager> stage;
    Ref<GachaResult> board;
};
} // namespace

TEST_F(CutSceneTest, LeadsToTheBoardWhereSpecialBoxesPlayTheirOwn) {
    stage->listGachaGrade = {C, S, D};
    int completed = 0;
    stage->StartCutScene([&] { ++completed; });
    EXPECT_TRUE(Plays("Intro"));
    EXPECT_FALSE(IsShown(board));
    // 1.1 seconds, just past the end of Intro.
    Pass(SceneLength + Moment);
    EXPECT_TRUE(Plays("Waits") && !Plays("Intro"));
    Pass(2 * SceneLength);
    EXPECT_EQ(completed, 0) << "it waits for the player";
    stage->ConfirmNextScene();
    Pass(Moment);
    EXPECT_EQ(completed, 1);
    ASSERT_TRUE(IsShown(board));

    const GachaPauses& pauses = stage->arrFGachaSpeed;
    board->OpenAllBox();
    EXPECT_EQ(Opened(), "C");
    Pass(pauses.UntilNext + Moment);
    EXPECT_EQ(Opened(), "CD") << "the special box comes last";
    // BeforeScene holds pauses for special grades only, so the grade is counted from FirstSpecial.
    // This pause comes on top of the usual one between boxes.
    Pass(pauses.UntilNext + pauses.BeforeScene[S - GachaResult::FirstSpecial] + Moment);
    EXPECT_EQ(Opened(), "CSD");
    EXPECT_TRUE(Plays("Special"));
    // The board gives way while the special scene plays, and is back once that scene's second is
    // over.
    EXPECT_FALSE(IsShown(board));
    Pass(SceneLength + Moment);
    EXPECT_TRUE(IsShown(board) && IsShown(board->btnClose));
}

TEST_F(CutSceneTest, CanBeSkipped) {
    stage->listGachaGrade = {D, S};
    stage->bIsGradeSorting = true;
    int completed = 0;
    stage->StartCutScene([&] { ++completed; });
    stage->SkipCutScene();
    // There are two scenes before the board, one of them endless. However they are skipped, the
    // callback must come exactly once.
    stage->SkipCutScene();
    Pass(2 * SceneLength);
    EXPECT_EQ(completed, 1);
    EXPECT_TRUE(IsShown(board));
    // Drawn as D, S and sorted, the boxes lie as S, D, so S is in place 0.
    EXPECT_EQ(board->listGachaItems[0]->i32ItemGrade, S) << "the best one comes first";
}
