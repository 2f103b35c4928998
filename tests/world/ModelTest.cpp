// Models, the damage that floats over them, and the camera.
#include "FieldTest.h"

#include "art/field/Figure.h"
#include "engine/ContentPack.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Camera.h"
#include "engine/world/Material.h"
#include "engine/world/Renderer.h"
#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "ui/framework/UIManager.h"
#include "world/DamageUI.h"
#include "world/HudManage.h"
#include "world/camera/BasicCameraFollow.h"

class ModelTest : public FieldTest {
protected:
    // A model with two materials, the first of which can flash.
    Ref<Model> MakeModel() {
        Ref<SceneObject> object = SceneObject::Create("Hero");
        auto mesh = SceneObject::Create("Mesh", object)->AddComponent<MeshRenderer>();
        skin = Material::Create("Skin");
        skin->SetColor("_HighlightColor", Color::White);
        skin->SetFloat("_HighlightColorPower", 0);
        mesh->SharedMaterials = {skin, Material::Create("Cloth")};
        auto model = static_cast<Model*>(&object->AddUnfilled(*ClassInfo::Find("Model")));
        model->_Renderers = {mesh, nullptr};
        object->Awaken();
        return model;
    }
    std::shared_ptr<Material> skin;
};

TEST_F(ModelTest, LooksNeverChangeSharedMaterials) {
    Ref<Model> model = MakeModel();
    model->SetColorOpacity(1);
    std::shared_ptr<Material> shown = model->_Renderers[0]->SharedMaterials[0];
    EXPECT_NE(shown, skin);
    EXPECT_EQ(shown->GetColor("_HighlightColor"), Color(1, 0, 0, 1));
    EXPECT_EQ(shown->GetFloat("_HighlightColorPower"), 5);
    EXPECT_EQ(skin->GetColor("_HighlightColor"), Color::White);
    model->SetColorOpacity(0);
    EXPECT_EQ(shown->GetColor("_HighlightColor"), Color::White);

    // A flash that isn't rolled leaves everything as it is, and the next one is rolled anew.
    model->_HitHighlightChance = 0;
    model->SetColorOpacity(1);
    EXPECT_EQ(shown->GetColor("_HighlightColor"), Color::White);
    model->SetColorOpacity(0);
    model->_HitHighlightChance = 1.2f;
    model->SetColorOpacity(0.5f);
    EXPECT_EQ(shown->GetColor("_HighlightColor"), Color(1, 0.25f, 0.25f, 1));
}

TEST_F(ModelTest, OutlinesAreMadeOnceAndGoAgain) {
    Game()._ClickableMaterialBlue = Material::Create("Blue");
    Game()._ClickableMaterialRed = Material::Create("Red");
    Ref<Model> model = MakeModel();
    auto socket = SceneObject::Create("Socket")->AddComponent<ModelSocket>();
    socket->SetToolModel(model);
    for (int i = 0; i < 2; ++i) socket->ClickObject(true, true);
    ASSERT_EQ(model->Object().ChildCount(), 2);
    auto copy = model->Object().Child(1)->GetComponent<Renderer>();
    EXPECT_EQ(copy->SharedMaterials[1]->Name, "Blue");
    socket->ChangeOutlineColor(false);
    EXPECT_EQ(copy->SharedMaterials[1]->Name, "Red");
    EXPECT_EQ(model->_Renderers[0]->SharedMaterials[0], skin);
    socket->ClickObject(false, true);
    App::RunFrame(0);
    EXPECT_EQ(model->Object().ChildCount(), 1);
}

TEST_F(ModelTest, TurnsTheShorterWay) {
    auto socket = SceneObject::Create("Socket")->AddComponent<ModelSocket>();
    auto yaw = [&] { return socket->GetModelAngle().Y; };
    socket->Object().SetRotation(Quaternion::Euler(0, 350, 0));
    float time = 0;
    socket->MoveNonTimeDirection({std::sin(0.1745329f), 5, std::cos(0.1745329f)}, time);
    EXPECT_NEAR(time, 20.f / 360, 1e-3f);
    Pass(0.04);
    EXPECT_TRUE(yaw() > 350 || yaw() < 10) << yaw();
    Pass(0.1);
    EXPECT_NEAR(yaw(), 10, 0.05f);
    const std::pair<int, float> ways[] = {{1, 90}, {2, 270}, {4, 0}, {5, 45}, {6, 315}, {8, 180}, {9, 135}, {10, 225}};
    for (auto [flags, angle] : ways) {
        socket->MoveDirection(flags, 0.1f);
        Pass(0.14);
        EXPECT_NEAR(std::abs(DeltaAngle(yaw(), angle)), 0, 0.05f) << flags;
        socket->MoveDirection(3, 0.1f); // leads nowhere
        Pass(0.14);
        EXPECT_NEAR(std::abs(DeltaAngle(yaw(), angle)), 0, 0.05f) << flags;
    }
}

// What the packs hold for every name makes a body that can be seen.
TEST_F(ModelTest, EveryNameHasABody) {
    Templates::SetLayout("Boar", "Model bare");
    Ref<Model> boar = Templates::Make<Model>("Boar");
    ASSERT_TRUE(boar);
    EXPECT_EQ(boar->Object().ChildCount(), 0);
    for (auto [type, name, kind] : {std::tuple{MODEL_TYPE::NPC, "Boar", Figure::Kind::Monster},
                                    std::tuple{MODEL_TYPE::NPC, "Innkeeper", Figure::Kind::Person},
                                    std::tuple{MODEL_TYPE::PC, "Archer_f", Figure::Kind::Person},
                                    std::tuple{MODEL_TYPE::HORSE, "Horse_01", Figure::Kind::Mount}}) {
        boar->SetFigure(type, name);
        EXPECT_EQ(boar->GetComponent<Figure>()->Shape(), kind) << name;
    }
    boar->SetFigure(MODEL_TYPE::PC, "Archer_f");
    EXPECT_EQ(boar->GetComponent<Figure>()->Look.Job, 2);
    EXPECT_TRUE(boar->GetComponent<Figure>()->Look.IsWoman);
    boar->ClickObject(true, false);
    EXPECT_GT(boar->GetComponent<Figure>()->Mark.A, 0);
    boar->SetDissolveAmount(1);
    EXPECT_EQ(boar->GetComponent<Figure>()->Tint.A, 0);
}

class FieldOverlayTest : public FieldTest {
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

TEST_F(FieldOverlayTest, DamageFloatsOverItsPointAndIsUsedAgain) {
    HudManage& hud = *Game()._HudManage;
    auto shown = [&] { return hud.Object().GetComponentsInChildren<DamageUI>().Count(); };
    for (int round = 0; round < 2; ++round) {
        for (int i = 0; i < 3; ++i)
            hud.SetDamage("ETC_EFF_UI_DamageReport", std::to_string(i), Color::White, {0, 0, 0});
        EXPECT_EQ(shown(), 3);
        EXPECT_EQ(hud.Object().GetComponentsInChildren<DamageUI>(true).Count(), 4); // with the template
        auto text = hud.Object().GetComponentInChildren<DamageUI>();
        auto corners = text->_RectTr->WorldCorners();
        Vector3 point = rig->_Camera->WorldToScreen({});
        EXPECT_LT(((corners[0] + corners[2]) / 2 - Vector3(point.X, point.Y)).Length(), 1);
        Pass(1);
        EXPECT_EQ(shown(), 0);
    }
    hud.SetDamage("Unknown", "1", Color::White, {});
    EXPECT_EQ(shown(), 0);
}

TEST_F(FieldOverlayTest, TheCameraFollowsAndComesToRestAfterAShake) {
    Ref<SceneObject> hero = SceneObject::Create("Hero");
    hero->SetPosition({30, 2, 12});
    rig->followTarget = hero;
    rig->ImmediatelyPos();
    App::RunFrame(0.02);
    EXPECT_EQ(rig->Object().Position(), hero->Position());
    EXPECT_EQ(Game().gameOption->fieldOfViewX, 16);
    Vector3 seen = rig->_Camera->WorldToViewport(hero->Position());
    EXPECT_NEAR(seen.X, 0.5f, 0.01f);
    EXPECT_GT(seen.Z, 20);

    const SceneObject& eye = rig->_Camera->Object();
    rig->CameraShake(0.5f);
    Pass(0.06);
    EXPECT_NE(eye.LocalPosition(), Vector3());
    Pass(0.4);
    EXPECT_EQ(eye.LocalPosition(), Vector3());
    Game()._PlayData->_CameraShakeValue = 0;
    rig->CameraShake(0.5f);
    Pass(0.06);
    EXPECT_EQ(eye.LocalPosition(), Vector3());
}

TEST_F(FieldOverlayTest, TheCameraGoesToSomebodyAndComesBack) {
    PackWriter pack;
    pack.Add("CameraActionInfo_3", "cameraaction",
             R"({"fCamera_Speed": 0.4, "fCamera_Move": 4, "fCamera_Height": 2, "iCamera_LookAt": 1,
                 "fZoom_Speed": 0.2, "fZoom_Move": 12, "Camera_Curve": [[0, 0], [0.5, 0.9], [1, 1]]})");
    DataHolder::Instance().AssetBundle_CameraActionInfo = ContentPack::OpenBytes(pack.Bytes());
    Camera::SetMain(rig->_Camera);
    windows->_CameraActionLock = SceneObject::Create("Lock", &windows->Object());
    windows->_CameraActionLock->SetActive(false);
    Ref<SceneObject> hero = SceneObject::Create("Hero");
    rig->followTarget = hero;
    rig->ImmediatelyPos();
    App::RunFrame(0);
    auto elder = Make({4, 4}, CharacterType::NPC);
    const SceneObject& eye = rig->_Camera->Object();
    Vector3 before = eye.Position();

    windows->Start(windows->CameraActCo(3, &elder->Object()));
    EXPECT_TRUE(windows->_CameraActionLock->ActiveSelf());
    Pass(0.22);
    EXPECT_GT(Vector3::Distance(eye.Position(), before), 0.8f * Vector3::Distance(elder->Object().Position(), before));
    Pass(0.3);
    EXPECT_FALSE(windows->_CameraActionLock->ActiveSelf());
    EXPECT_EQ(rig->_Camera->FieldOfView, 12);
    EXPECT_LT((eye.Position() - elder->Object().Position() - Vector3(0, 2, 4)).Length(), 0.01f);

    windows->Start(windows->OldCameraActCo());
    Pass(1.1);
    EXPECT_FALSE(Game()._bCamera_Action);
    EXPECT_FALSE(windows->_CameraActionLock->ActiveSelf());
    EXPECT_EQ(rig->_Camera->FieldOfView, 20);
    EXPECT_LT((eye.Position() - before).Length(), 0.01f);

    // Without an answer nobody talks, and the player gets the camera back.
    Game().networkMain = windows->Object().AddComponent<NetworkMain>();
    windows->Start(windows->_CameraActCo, windows->CameraActCo(3, &elder->Object(), CameraTalk{.Quest = 1, .Npc = 8}));
    Pass(0.6);
    EXPECT_FALSE(Game()._bCamera_Action);
    EXPECT_FALSE(windows->_CameraActionLock->ActiveSelf());
    EXPECT_LT((eye.Position() - before).Length(), 0.01f);

    windows->Start(windows->CameraActCo(4, &elder->Object())); // there is no such action
    EXPECT_FALSE(Game()._bCamera_Action);
    DataHolder::Instance().AssetBundle_CameraActionInfo = nullptr;
}
