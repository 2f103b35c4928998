// Small parts of templates: materials, shadows, afterimages, shaking, arrows.
#include "world/FieldManageTest.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Camera.h"
#include "engine/world/Material.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Renderer.h"
#include "engine/world/Skeleton.h"
#include "map/Afterimages.h"
#include "map/DirectionArrow.h"
#include "map/MapParts.h"
#include "map/MaterialControls.h"
#include "map/ShadowEffect.h"
#include "map/SmallEffects.h"
#include "world/SpriteSizeCorrect.h"

class SmallEffectsTest : public FieldManageTest {
protected:
    void SetUp() override {
        FieldManageTest::SetUp();
        // A new object for each test, which hangs the parts it tries on it.
        object = SceneObject::Create("one");
    }
    Ref<SceneObject> object;
};

TEST_F(SmallEffectsTest, ControlsSetColoursAndNumbersThatAreThere) {
    const std::shared_ptr<Material> shared = Material::Create("Skin");
    shared->SetFloat("_Power", 1);
    shared->SetColor("_Glow", Color::White);
    const Ref<Renderer> body = object->AddComponent<MeshRenderer>();
    // The empty place checks that the controls pass over a missing material.
    body->SharedMaterials = {shared, nullptr};
    struct Case {
        MATERIAL_PARAM_TYPE Type;
        const char* Name;
    };
    using enum MATERIAL_PARAM_TYPE;
    // Four controls share one renderer. The one with an unknown name must not add a number to the
    // material, and the one of type NONE must do nothing.
    for (const auto& [type, name] : {Case{COLOR, "_Glow"}, {FLOAT, "_Power"}, {FLOAT, "_Missing"}, {NONE, "_Power"}}) {
        const auto control = object->AddComponent<RendererMaterialControl>();
        control->_ParamType = type;
        control->_ParamName = name;
        control->_ParamValue = 2;
        control->_ParamColor = {1, 0.5f, 0, 0.2f};
    }
    App::RunFrame(0.01);
    const Material& own = *body->SharedMaterials[0];
    // The colour is multiplied by the value: 1, 0.5 and 0 times 2 give 2, 1 and 0. The alpha stays
    // the 1 of the material and doesn't become 0.2 or 0.4.
    EXPECT_EQ(own.GetColor("_Glow"), Color(2, 1, 0, 1));
    EXPECT_EQ(own.GetFloat("_Power"), 2);
    EXPECT_FALSE(own.Has("_Missing"));
    // The renderer has got a copy of its own by now. A change to the shared material would
    // recolour everything else that uses it.
    EXPECT_EQ(shared->GetFloat("_Power"), 1);

    // Particles have only a colour. A clip changes by what it is multiplied.
    ASSERT_TRUE(AnimationTable::Read(
        R"({"clips": {"Shine": {"length": 1, "events": [{"at": 0.5, "call": "_ParamValue", "with": 3}]}}})"));
    const Ref<SceneObject> sparks = SceneObject::Create("sparks");
    const auto particles = sparks->AddComponent<ParticleSystem>();
    // Set to something other than the alpha of _ParamColor, to show that the control leaves the
    // particles' own alpha alone.
    particles->StartColor.A = 0.5f;
    const auto control = sparks->AddComponent<ParticleMaterialControl>();
    control->_ParamType = COLOR;
    control->_ParamValue = 1;
    control->_ParamColor = {0.2f, 0, 0, 1};
    sparks->AddComponent<Animator>()->Play("Shine");
    Pass(0.2);
    EXPECT_EQ(particles->StartColor, Color(0.2f, 0, 0, 0.5f));
    Pass(0.5);
    // At 0.7 seconds the event at 0.5 has set _ParamValue to 3, so red is 0.2 * 3 = 0.6. The
    // control must therefore work anew in each frame and not just once.
    EXPECT_NEAR(particles->StartColor.R, 0.6f, 1e-5f);
}

TEST_F(SmallEffectsTest, ShadowAndOutlineFollowThePicture) {
    const auto picture = object->AddComponent<SpriteRenderer>();
    picture->Sprite = "Icon_Bow_1";
    picture->SortingOrder = 4;
    const auto effect = object->AddComponent<ShadowEffect>();
    effect->bPC = true;
    // The outline is made in the first frame, so this wish has to be remembered until then.
    effect->ShowOutLine(); // before there is one
    App::RunFrame(0.01);
    ASSERT_EQ(object->ChildCount(), 2);
    // The shadow is the first child and the outline the second; the test tells them apart by this
    // order alone.
    const auto shadow = object->Child(0)->GetComponent<SpriteRenderer>(),
               outline = object->Child(1)->GetComponent<SpriteRenderer>();
    EXPECT_EQ(shadow->SortingLayer, Renderer::ShadowLayer);
    EXPECT_TRUE(outline->Object().ActiveSelf());
    // A lower order is drawn earlier, so the outline lies behind the picture.
    EXPECT_LT(outline->SortingOrder, picture->SortingOrder);
    picture->Sprite = "Icon_Sword_1";
    picture->Tint.A = 0;
    // The copies take over picture and alpha in the next frame, not at the moment of the change.
    App::RunFrame(0.01);
    for (const Ref<SpriteRenderer>& copy : {shadow, outline}) {
        EXPECT_EQ(copy->Sprite, "Icon_Sword_1");
        EXPECT_EQ(copy->Tint.A, 0) << "what isn't seen has no shadow";
    }
    effect->HideOutLine();
    EXPECT_FALSE(outline->Object().ActiveSelf());
}

TEST_F(SmallEffectsTest, AfterimagesFadeAndAreUsedAgain) {
    MapParts::Make(Game());
    GOPoolManager& pool = *Game().ModelAfterimagePoolManager;
    const Ref<SceneObject> image = pool.OutPool("AfterImage", {}, {});
    ASSERT_TRUE(image);
    const auto picture = image->GetComponent<SpriteRenderer>();
    // The last argument is the time of fading in seconds: at 0.5 half of the first alpha is left,
    // and by 1.2 the image is back in the pool.
    image->GetComponent<AfterImage>()->StartAfterImage("Icon_Bow_1", {1, 2, 3}, 1);
    const float first = picture->Tint.A;
    Pass(0.5);
    EXPECT_NEAR(picture->Tint.A, first / 2, 0.1f);
    EXPECT_EQ(image->Position(), Vector3(1, 2, 3));
    Pass(0.7);
    // The pool gives out the same object again, so the image must have returned itself.
    EXPECT_EQ(pool.OutPool("AfterImage", {}, {}), image);

    // The model of a tool belongs to no pool, so it is copied itself.
    const auto tool = SceneObject::Create("Tool")->AddComponent<ModelSocket>();
    tool->SetToolModel(SceneObject::Create("Boar")->AddComponent<Model>());
    const Ref<ModelAfterimage> trace = pool.OutPool("ModelAfterimage", {}, {})->GetComponent<ModelAfterimage>();
    trace->SetToolAfterimage(tool);
    const Ref<Model> copy = trace->_ModelSocket->_Model;
    // The trace must have a model of its own. If it took that of the tool, the tool would lose it
    // when the trace ends.
    ASSERT_TRUE(copy && copy != tool->_Model);
    Pass(0.7);
    // A copy that no pool owns has to be destroyed with the trace, while the original stays.
    EXPECT_FALSE(copy);
    EXPECT_TRUE(tool->_Model);
}

TEST_F(SmallEffectsTest, WhatWasShakenIsBackAtItsPlace) {
    SceneObject::Create("Canvas")->AddComponent<Canvas>();
    Templates::SetLayout("Test", "Manage_Shake_Object bare size=100,100\n  shake_Objects x1 bare from=1 fill=5\n");
    const auto all = Templates::Make<Manage_Shake_Object>("Test", SceneObject::Find("Canvas"));
    // The list has two places, but the layout fills it from index 1 on, so index 0 has no object.
    ASSERT_EQ(all->shake_Objects.Count(), 2);
    const Ref<SceneObject> object = &all->shake_Objects[1]->Object();
    // The first frame runs before the place is noted, so that what it still arranges isn't taken
    // for shaking.
    App::RunFrame(0);
    const Vector3 place = object->LocalPosition();
    // Two indices outside the list and the empty place: all three must be ignored, and the object
    // that is there must not move.
    for (int missing : {-1, 0, 2}) all->Shake_Index_AsSettingTime(missing);
    Pass(0.1);
    EXPECT_EQ(object->LocalPosition(), place);
    // If the second shaking took the shifted position for the place to return to, the object would
    // end up beside its place.
    for (int round = 0; round < 2; ++round) { // the second one interrupts the first
        all->Shake_Index_AsSettingTime(1);
        Pass(0.15, 0.01);
        EXPECT_NE(object->LocalPosition(), place);
    }
    Pass(0.5);
    EXPECT_EQ(object->LocalPosition(), place);
    all->KeepShakeAll();
    // Still shaking after five seconds, so this kind has no end of its own and needs
    // StopAllShake(), which puts the object back at once, without another frame.
    Pass(5.03, 0.01);
    EXPECT_NE(object->LocalPosition(), place);
    all->StopAllShake();
    EXPECT_EQ(object->LocalPosition(), place);
}

TEST_F(SmallEffectsTest, EachSearchBeginsAnew) {
    const auto sphere = object->AddComponent<ParticleSystem>();
    const auto search = object->AddComponent<SearchEffect>();
    // The empty entry must be skipped.
    search->_MeshRenderers = {nullptr, sphere};
    // The second round fails if size, alpha or elapsed time are left over from the first, since
    // being shown again has to start the search from its beginning.
    for (int round = 0; round < 2; ++round) {
        object->SetActive(false);
        object->SetActive(true);
        EXPECT_EQ(sphere->StartSize, search->_StartScale / 2);
        Pass(5);
        EXPECT_NEAR(sphere->StartColor.A, 0.5f, 0.02f);
        Pass(6);
        EXPECT_EQ(sphere->StartSize, search->_EndScale / 2);
        // After 11 seconds the search is over: the sphere has its full size and can't be seen any
        // more.
        EXPECT_EQ(sphere->StartColor.A, 0);
    }
}

TEST_F(SmallEffectsTest, ArrowsAndPicturesTurn) {
    const Ref<SceneObject> target = SceneObject::Create("target");
    const auto arrow = object->AddComponent<DirectionArrow>();
    // Measures from 0 with a sign, so a turn to the right gives a negative angle and not one near
    // 360.
    const auto angle = [&] { return DeltaAngle(0, object->Rotation().EulerAngles().Z); };
    arrow->speed = 90;
    arrow->SetTarget(target, object);
    // The depth of 7 must have no influence, as the arrow turns only about Z.
    target->SetPosition({-10, 0, 7}); // a quarter to the left
    Pass(0.5);
    // Half a second at 90 degrees a second gives 45.
    EXPECT_NEAR(angle(), 45, 4);
    Pass(2);
    // The arrow stops at the direction of the target plus its own axis, which makes up for the way
    // its picture is drawn.
    EXPECT_NEAR(angle(), 90 + arrow->axis, 0.1f);
    // The next parts turn the same object, so the arrow has to let go of it first.
    arrow->ClearTarget();
    object->SetRotation({});
    const auto turned = object->AddComponent<Rotation>();
    turned->RotZ = 50;
    Pass(1);
    EXPECT_NEAR(angle(), 50, 0.1f);
    turned->SetEnabled(false);
    object->AddComponent<ObjectRotatePlay>()->_RotateVector3 = {90, 0, 90};
    Pass(4);
    // Four seconds at 90 degrees a second are 360 about X and about Z. W may be 1 or -1, since
    // both stand for the same rotation, hence the absolute value.
    EXPECT_NEAR(std::abs(object->Rotation().W), 1, 0.001f) << "both angles are whole turns";
}

TEST_F(SmallEffectsTest, SkeletonsBeginAnewWhenTheyAreShown) {
    ASSERT_TRUE(AnimationTable::Read(R"({"skeletons": {"Title": {"Loop": {"length": 1}, "Rise": {"length": 1}}}})"));
    const auto skeleton = object->AddComponent<Skeleton>();
    skeleton->Art = "Title";
    const auto start = object->AddComponent<ResetSpineAni>();
    start->_SkeletonAnimation = skeleton;
    start->_ClipName_Ani = "Rise";
    skeleton->SetAnimation(0, "Loop", true);
    object->SetActive(false);
    // Being shown again is what starts the clip, in place of the loop that was set before.
    object->SetActive(true);
    EXPECT_EQ(skeleton->AnimationName(), "Rise");
}

TEST_F(SmallEffectsTest, TheClothOfAFlagDependsOnItsSide) {
    const auto camera = SceneObject::Create("Camera")->AddComponent<Camera>(); // looks along z
    Camera::SetMain(camera);
    const auto flag = object->AddComponent<FlagCullSetter>();
    flag->frontShader = "front";
    flag->backShader = "back";
    flag->bothShader = "both";
    flag->renderer = object->AddComponent<MeshRenderer>();
    // The cloth is the second material. The pole comes first and has to keep its shader.
    flag->renderer->SharedMaterials = {Material::Create("Pole", "wood"), Material::Create("Cloth")};
    // Up to 9 degrees from the line of sight both sides are drawn, and from 11 on just one, which
    // the sign of the turn decides. A turn of 171 is 9 short of 180, so it counts as near the line
    // too.
    for (const auto& [turn, shader] :
         {std::pair(0, "both"), {9, "both"}, {-11, "front"}, {11, "back"}, {171, "both"}}) {
        object->SetRotation(Quaternion::Euler(0, static_cast<float>(turn), 0));
        App::RunFrame(0.01);
        EXPECT_EQ(flag->renderer->Materials()[1]->Shader, shader) << turn;
    }
    EXPECT_EQ(flag->renderer->Materials()[0]->Shader, "wood");
}

TEST_F(SmallEffectsTest, AMaskGrowsWithItsRectangle) {
    const auto mask = object->AddComponent<SpriteSizeCorrect>();
    mask->m_RectTransform_Target = SceneObject::Create("Rectangle")->AddComponent<RectTransform>();
    object->SetLocalScale({2, 3, 1});
    // The first height, 100, goes with the scale of 3 that the object has at the start. From then
    // on the scale is 3 * height / 100: 6 for 200 and 1.5 for 50. A height of 0 is passed over and
    // leaves the 6. X and Z stay as they are.
    for (const auto& [height, scale] : {std::pair(100, 3.f), {200, 6}, {0, 6}, {50, 1.5f}}) {
        mask->m_RectTransform_Target->SetHeight(static_cast<float>(height));
        App::RunFrames(2);
        EXPECT_EQ(object->LocalScale(), Vector3(2, scale, 1)) << height;
    }
}
