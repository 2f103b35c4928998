// How the player sees the field: the camera that follows him, and the damage that appears over characters.
#include "FieldTest.h"

#include "engine/ContentPack.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Camera.h"
#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "tools/debug/CameraWayBack.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "world/DamageUI.h"
#include "world/HudManage.h"
#include "world/camera/BasicCameraFollow.h"

// Checks the field camera and the damage texts in a scene built by hand, with the HUD, the follow
// rig and the maps entered in Game(). The tests give an order, let time run through Pass or
// App::RunFrame, and look at where things stand. CameraActionTest adds the data of one camera
// action, a hero to follow and an elder to look at. It notes the camera's place beforehand, so
// that its tests can tell whether an action has been undone.
class FieldCameraTest : public FieldTest {
protected:
    void SetUp() override {
        FieldTest::SetUp();
        Templates::ReadFolder("content/layout/field");
        Ref<SceneObject> canvas = SceneObject::Create("Canvas");
        canvas->AddComponent<Canvas>();
        windows = RectTransform::Create("Windows", canvas)->Object().AddComponent<UIManager>();
        windows->GetComponent<RectTransform>()->Stretch();
        windows->_MainCanvasTr = canvas->GetComponent<RectTransform>();
        auto hud = RectTransform::Create("Hud", &windows->Object());
        hud->Stretch();
        Game()._HudManage = hud->Object().AddComponent<HudManage>();
        Game()._HudManage->_MainCanvasTr = windows->_MainCanvasTr;
        rig = BasicCameraFollow::Make("Rig");
        Game().basicCameraFollow = rig;
        Game().mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
        App::RunFrame(0);
    }
    Ref<UIManager> windows;
    Ref<BasicCameraFollow> rig;
};

TEST_F(FieldCameraTest, DamageFloatsOverItsPointAndIsUsedAgain) {
    HudManage& hud = *Game()._HudManage;
    auto shown = [&] { return hud.Object().GetComponentsInChildren<DamageUI>().Count(); };
    // The second round must count the same as the first. If new texts were made instead of using
    // the old ones again, the count with hidden objects would be 3 + 3 + 1 = 7.
    for (int round = 0; round < 2; ++round) {
        for (int i = 0; i < 3; ++i) hud.SetDamage(HudManage::Damage, std::to_string(i), Color::White, {0, 0, 0});
        EXPECT_EQ(shown(), 3);
        EXPECT_EQ(hud.Object().GetComponentsInChildren<DamageUI>(true).Count(), 4); // three texts and their template
        auto text = hud.Object().GetComponentInChildren<DamageUI>();
        auto corners = text->_RectTr->WorldCorners();
        Vector3 point = rig->_Camera->WorldToScreen({});
        // Corners 0 and 2 lie diagonally opposite, so half their sum is the middle of the text.
        // The depth of the projected point is left out, as the screen has none.
        EXPECT_LT(((corners[0] + corners[2]) / 2 - Vector3(point.X, point.Y)).Length(), 1);
        Pass(1);
        EXPECT_EQ(shown(), 0);
    }
    hud.SetDamage("Unknown", "1", Color::White, {});
    EXPECT_EQ(shown(), 0);
}

TEST_F(FieldCameraTest, TheCameraFollowsAndComesToRestAfterAShake) {
    Ref<SceneObject> hero = SceneObject::Create("Hero");
    hero->SetPosition({30, 2, 12});
    rig->followTarget = hero;
    rig->ImmediatelyPos();
    App::RunFrame(0.02);
    EXPECT_EQ(rig->Object().Position(), hero->Position());
    EXPECT_EQ(Game().gameOption->fieldOfViewX, 16) << "tiles on most maps";
    Vector3 seen = rig->_Camera->WorldToViewport(hero->Position());
    EXPECT_NEAR(seen.X, 0.5f, 0.01f);
    EXPECT_GT(seen.Z, 20);

    // The camera's object hangs below the rig, and a shake moves it there. Zero as its local
    // position therefore means rest, wherever the rig has gone.
    const SceneObject& eye = rig->_Camera->Object();
    rig->CameraShake(0.5f);
    Pass(0.06);
    EXPECT_NE(eye.LocalPosition(), Vector3());
    Pass(0.4);
    EXPECT_EQ(eye.LocalPosition(), Vector3());
    Game()._PlayData->_CameraShakeValue = 0; // the player has switched shaking off
    rig->CameraShake(0.5f);
    Pass(0.06);
    EXPECT_EQ(eye.LocalPosition(), Vector3());
}

// While somebody speaks, the camera looks at him and moves nearer, and the player can do nothing else.
class CameraActionTest : public FieldCameraTest {
protected:
    void SetUp() override {
        FieldCameraTest::SetUp();
        PackWriter pack;
        // The number after the underscore is Action; 4 has no entry, which makes it Unknown. The
        // curve has covered 0.9 of the way at half the time.
        pack.Add("CameraActionInfo_3", "cameraaction",
                 R"({"fCamera_Speed": 0.4, "fCamera_Move": 4, "fCamera_Height": 2, "iCamera_LookAt": 1,
                     "fZoom_Speed": 0.2, "fZoom_Move": 12, "Camera_Curve": [[0, 0], [0.5, 0.9], [1, 1]]})");
        DataHolder::Instance().AssetBundle_CameraActionInfo = ContentPack::OpenBytes(pack.Bytes());
        Camera::SetMain(rig->_Camera);
        windows->_CameraActionLock = SceneObject::Create("Lock", &windows->Object());
        windows->_CameraActionLock->SetActive(false);
        rig->followTarget = SceneObject::Create("Hero");
        rig->ImmediatelyPos();
        App::RunFrame(0);
        elder = Make({4, 4}, CharacterType::NPC);
        before = Eye();
    }
    void TearDown() override {
        // The data holder is shared and outlives the test, so the entry would otherwise still be
        // there for the next one.
        DataHolder::Instance().AssetBundle_CameraActionInfo = nullptr;
        FieldCameraTest::TearDown();
    }
    Vector3 Eye() const { return rig->_Camera->Object().Position(); }
    bool IsLocked() const { return windows->_CameraActionLock->ActiveSelf(); }
    void ExpectItIsBack() const {
        EXPECT_FALSE(Game()._bCamera_Action);
        EXPECT_FALSE(IsLocked());
        EXPECT_LT((Eye() - before).Length(), 0.01f);
    }

    static constexpr int Action = 3, Unknown = 4; // Action takes 0.4 seconds to move the camera, and 0.2 to zoom
    Ref<Walker> elder;
    Vector3 before;
};

TEST_F(CameraActionTest, GoesToSomebodyAndComesBack) {
    const Vector3 place = elder->Object().Position();
    CameraWayBack::Note(&elder->Object());
    windows->Start(windows->CameraActCo(Action, &elder->Object()));
    EXPECT_TRUE(IsLocked());
    Pass(0.22);
    // 0.22 of 0.4 seconds are 55 percent of the time. A steady movement would be little more than
    // half-way, but the curve is past 0.9 by then.
    EXPECT_GT(Vector3::Distance(Eye(), before), 0.8f * Vector3::Distance(place, before)) << "it is faster at first";
    // By now 0.52 seconds have passed. That is less than 0.4 + 0.2, so a zoom that began after the
    // movement would not be finished yet.
    Pass(0.3);
    EXPECT_FALSE(IsLocked());
    EXPECT_EQ(rig->_Camera->FieldOfView, 12);
    EXPECT_LT((Eye() - place - Vector3(0, 2, 4)).Length(), 0.01f) << "as high and as far before him as the action says";

    constexpr float UsualView = 20;
    windows->Start(CameraWayBack::OldCameraActCo());
    Pass(1.1);
    ExpectItIsBack();
    EXPECT_EQ(rig->_Camera->FieldOfView, UsualView);
}

TEST_F(CameraActionTest, TheOlderWindowsCoverNeitherItNorATalk) {
    const auto older = Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
    const Ref<SceneObject> layer = SceneObject::Create("Layer");
    older->LayWindowsInto(layer);
    const auto areSeen = [&] { return CanvasGroup::OpacityOf(*layer) > 0; };
    windows->Start(windows->_CameraActCo, windows->CameraActCo(Action, &elder->Object()));
    EXPECT_FALSE(areSeen());
    // Now the action and the talk both hide the layer. The end of one may not uncover it while the
    // other lasts.
    older->VeilWindows(&elder->Object(), true); // he begins to talk
    windows->StopCameraAction();
    EXPECT_FALSE(areSeen());
    older->VeilWindows(&elder->Object(), false);
    EXPECT_TRUE(areSeen());
}

TEST_F(CameraActionTest, ComesBackFromTwoActionsInARow) {
    const float usualView = rig->_Camera->FieldOfView;
    // Each action has arrived after 0.6 seconds, so the second begins with the camera already
    // away. The place and view to return to are those before the first, not those found when the
    // second starts.
    for (int i = 0; i < 2; ++i) {
        windows->Start(windows->_CameraActCo, windows->CameraActCo(Action, &elder->Object()));
        Pass(0.6);
    }
    windows->StopCameraAction();
    // A frame without any length is enough, as a stopped action puts the camera back at once.
    App::RunFrame(0);
    ExpectItIsBack();
    EXPECT_EQ(rig->_Camera->FieldOfView, usualView);
}

TEST_F(CameraActionTest, ComesBackWhenNobodyAnswers) {
    Game().networkMain = windows->Object().AddComponent<NetworkMain>();
    // No answer comes for this talk, and nobody stops the action; it has to undo itself within 0.6
    // seconds.
    windows->Start(windows->_CameraActCo,
                   windows->CameraActCo(Action, &elder->Object(), CameraTalk{.Quest = 1, .Npc = 8}));
    Pass(0.6);
    ExpectItIsBack();
    windows->Start(windows->CameraActCo(Unknown, &elder->Object()));
    EXPECT_FALSE(Game()._bCamera_Action);
}

TEST_F(CameraActionTest, IsBackAtItsPlaceAfterAnEvenShake) {
    const SceneObject& eye = rig->_Camera->Object();
    // The shake lasts one second. Left alone, it is looked at after 0.9 + 0.2 = 1.1 seconds;
    // stopped, after 0.92, when it would still be running by itself.
    for (const bool isStopped : {false, true}) {
        windows->Start(windows->_CameraShakeCo, windows->CameraShakeCo(1, 0.3f));
        Pass(0.9);
        EXPECT_NE(eye.LocalPosition(), Vector3());
        EXPECT_LT(eye.LocalPosition().Length(), 0.5f);
        if (isStopped) windows->StopCameraAction();
        Pass(isStopped ? 0.02 : 0.2);
        EXPECT_EQ(eye.LocalPosition(), Vector3());
    }
}
