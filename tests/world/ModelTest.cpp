// The bodies of characters: their looks, outlines and turns.
#include "FieldTest.h"

#include "art/field/Figure.h"
#include "engine/template/Templates.h"
#include "engine/world/Material.h"
#include "engine/world/Renderer.h"

#include <numbers>

// MakeModel builds a model by hand and keeps its first material in skin. Tests can then compare
// what is shown with the material that other models might share.
class ModelTest : public FieldTest {
protected:
    // A model with two materials. Only the first one can flash.
    Ref<Model> MakeModel() {
        Ref<SceneObject> object = SceneObject::Create("Hero");
        auto mesh = SceneObject::Create("Mesh", object)->AddComponent<MeshRenderer>();
        skin = Material::Create("Skin");
        // These two properties are what a flash changes. The second material lacks them and must
        // be left out.
        skin->SetColor("_HighlightColor", Color::White);
        skin->SetFloat("_HighlightColorPower", 0);
        mesh->SharedMaterials = {skin, Material::Create("Cloth")};
        auto model = static_cast<Model*>(&object->AddUnfilled(*ClassInfo::Find("Model")));
        // The renderers are set before the object awakens, so the model finds them at its start.
        // The empty entry makes sure that a missing renderer is skipped.
        model->_Renderers = {mesh, nullptr};
        object->Awaken();
        return model;
    }
    std::shared_ptr<Material> skin;
};

TEST_F(ModelTest, LooksNeverChangeSharedMaterials) {
    Ref<Model> model = MakeModel();
    model->SetColorOpacity(1);
    // The first change has put a copy of the material into the renderer. The later checks use this
    // same pointer, so they also show that the copy is kept and not made anew for each flash.
    std::shared_ptr<Material> shown = model->_Renderers[0]->SharedMaterials[0];
    EXPECT_NE(shown, skin);
    EXPECT_EQ(shown->GetColor("_HighlightColor"), Color(1, 0, 0, 1));
    EXPECT_EQ(shown->GetFloat("_HighlightColorPower"), 5);
    EXPECT_EQ(skin->GetColor("_HighlightColor"), Color::White);
    model->SetColorOpacity(0);
    EXPECT_EQ(shown->GetColor("_HighlightColor"), Color::White);

    // When chance decides against a flash, nothing changes, and the next blow may flash again.
    model->_HitHighlightChance = 0;
    model->SetColorOpacity(1);
    EXPECT_EQ(shown->GetColor("_HighlightColor"), Color::White);
    // Ends this blow. Chance is asked when a flash begins, so the next one is decided afresh.
    model->SetColorOpacity(0);
    // Above 1, so that chance can't decide against the flash.
    model->_HitHighlightChance = 1.2f;
    model->SetColorOpacity(0.5f);
    // Green and blue fall faster than the opacity rises: an even blend from white would give 0.5
    // here. (1 - 0.5) squared is 0.25, which also fits 1 at opacity 0 and 0 at opacity 1.
    EXPECT_EQ(shown->GetColor("_HighlightColor"), Color(1, 0.25f, 0.25f, 1));
}

TEST_F(ModelTest, OutlinesAreMadeOnceAndGoAgain) {
    Game()._ClickableMaterialBlue = Material::Create("Blue");
    Game()._ClickableMaterialRed = Material::Create("Red");
    Ref<Model> model = MakeModel();
    auto socket = SceneObject::Create("Socket")->AddComponent<ModelSocket>();
    socket->SetToolModel(model);
    // The second click must find the outline of the first and not add another. Two children
    // remain: the mesh and its outline.
    for (int i = 0; i < 2; ++i) socket->ClickObject(true, true);
    ASSERT_EQ(model->Object().ChildCount(), 2);
    auto copy = model->Object().Child(1)->GetComponent<Renderer>();
    EXPECT_EQ(copy->SharedMaterials[1]->Name, "Blue");
    socket->ChangeOutlineColor(false);
    EXPECT_EQ(copy->SharedMaterials[1]->Name, "Red");
    // The outline lives on its own renderer, so the model's material is still the shared one.
    EXPECT_EQ(model->_Renderers[0]->SharedMaterials[0], skin);
    socket->ClickObject(false, true);
    // The outline leaves the model with the next frame, so one without any length runs before the
    // children are counted.
    App::RunFrame(0);
    EXPECT_EQ(model->Object().ChildCount(), 1);
}

TEST_F(ModelTest, TurnsTheShorterWay) {
    constexpr float From = 350, To = 10, TurnsInASecond = 1;
    // A yaw of 0 looks along Z and grows towards X, hence the sine for X and the cosine for Z
    // below. The height of 5 in that direction must not matter.
    const float radians = To * std::numbers::pi_v<float> / 180;
    auto socket = SceneObject::Create("Socket")->AddComponent<ModelSocket>();
    auto yaw = [&] { return socket->GetModelAngle().Y; };
    socket->Object().SetRotation(Quaternion::Euler(0, From, 0));
    float time = 0;
    socket->MoveNonTimeDirection({std::sin(radians), 5, std::cos(radians)}, time);
    // From 350 to 10 are 20 degrees across zero, not 340 back. At one turn a second that takes 20
    // / 360, about 0.056 seconds.
    EXPECT_NEAR(time, (360 - From + To) / 360 / TurnsInASecond, 1e-3f);
    Pass(0.04);
    // In the middle of the turn the angle may be on either side of zero, but not between 10 and
    // 350, where the longer way would lead.
    EXPECT_TRUE(yaw() > From || yaw() < To) << yaw();
    // Longer than the rest of the turn, so it must stop at its goal and not go past it.
    Pass(0.1);
    EXPECT_NEAR(yaw(), To, 0.05f);
}

TEST_F(ModelTest, LooksWhereItsStepLeads) {
    const Int3 nowhere{};
    auto socket = SceneObject::Create("Socket")->AddComponent<ModelSocket>();
    // Just the signs of a step count: {2, -1} gives 135 like any step to the southeast, although
    // its exact angle would be about 117.
    const std::pair<Int3, float> steps[] = {{{1, 0}, 90},   {{-1, 0}, 270}, {{0, 1}, 0},    {{1, 1}, 45},
                                            {{-1, 1}, 315}, {{0, -1}, 180}, {{2, -1}, 135}, {{-1, -1}, 225}};
    // After each step comes one that leads nowhere. It has no direction and must keep the angle of
    // the step before.
    for (const auto& [step, angle] : steps)
        for (const Int3& next : {step, nowhere}) {
            socket->MoveDirection(next, 0.1f);
            Pass(0.14);
            // The difference is taken around the circle, so 359.99 and 0 count as close.
            EXPECT_NEAR(std::abs(DeltaAngle(socket->GetModelAngle().Y, angle)), 0, 0.05f) << next.X << ", " << next.Y;
        }
}

// The packs have the same template for every name. It must give a body that can be seen.
TEST_F(ModelTest, EveryNameHasABody) {
    Templates::SetLayout("Boar", "Model bare");
    Ref<Model> boar = Templates::Make<Model>("Boar");
    ASSERT_TRUE(boar);
    EXPECT_EQ(boar->Object().ChildCount(), 0);
    for (auto [type, name, kind] : {std::tuple{MODEL_TYPE::NPC, "Boar", Figure::Kind::Monster},
                                    std::tuple{MODEL_TYPE::NPC, "Innkeeper", Figure::Kind::Person},
                                    std::tuple{MODEL_TYPE::PC, "Archer_f", Figure::Kind::Person},
                                    std::tuple{MODEL_TYPE::HORSE, "Horse_01", Figure::Kind::Mount}}) {
        // One model takes on all these shapes in turn, so nothing of the former figure may remain.
        boar->SetFigure(type, name);
        EXPECT_EQ(boar->GetComponent<Figure>()->Shape(), kind) << name;
    }
    boar->SetFigure(MODEL_TYPE::PET, "Boar");
    const float sizeOfGuardian = boar->GetComponent<Figure>()->Size;
    // A state left from the old figure must be reset when a new one is set.
    boar->GetComponent<Figure>()->State = FigureState::OfStone;
    boar->SetFigure(MODEL_TYPE::NPC, "Boar");
    EXPECT_GT(boar->GetComponent<Figure>()->Size, sizeOfGuardian) << "monsters get the bodies of guardians";
    EXPECT_EQ(boar->GetComponent<Figure>()->State, FigureState::Usual);
    boar->SetFigure(MODEL_TYPE::PC, "Archer_f");
    // Job and sex come from the name: "Archer" gives the job and "_f" the woman.
    EXPECT_EQ(boar->GetComponent<Figure>()->Look.Job, ToInt(PCJob::Archer));
    EXPECT_TRUE(boar->GetComponent<Figure>()->Look.IsWoman);
    boar->ClickObject(true, false);
    EXPECT_GT(boar->GetComponent<Figure>()->Mark.A, 0);
    boar->SetDissolveAmount(1);
    // Wholly dissolved means that nothing is seen, so the opacity of the tint is 0.
    EXPECT_EQ(boar->GetComponent<Figure>()->Tint.A, 0);
}
