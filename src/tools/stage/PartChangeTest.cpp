/*
 * Builds a small stage with one player's figure on a square meadow, which can be exchanged for one
 * with another ground. CurrentSceneName alone decides the ground: SceneChange sets it, and
 * BuildScene then makes the map anew from it. The figure and the camera are set up once and stay.
 */
#include "tools/stage/PartChangeTest.h"

#include "engine/SceneObject.h"
#include "engine/world/Camera.h"
#include "game/SceneOrders.h"
#include "map/MapObject.h"
#include "protocol/enums/World.h"
#include "tools/stage/AnimationToolCharacter.h"
#include "world/Model.h"

COMPONENT(PartChangeTest, ToolStage, FIELDS(),
          ACTIONS(rotationCap, rotationChest, rotationLeg, rotationSword, rotationBow, rotationShield, SceneChange,
                  Logout))

namespace {
// Upper and lower case count here, so the name at the start matches neither scene and gives grass.
const char* GroundOf(const std::string& scene) {
    if (scene == PartChangeTest::SandyScene) return "Sand";
    return scene == PartChangeTest::StonyScene ? "Stone" : "Grass";
}
} // namespace

void PartChangeTest::Created() {
    ToolStage::Created();
    const Ref<SceneObject> figure = SceneObject::Create("pc", Stage);
    figure->SetLocalPosition(MiddleOfMeadow);
    figure->SetRotation(Quaternion::Euler(0, 45, 0));
    figure->AddComponent<AnimationToolCharacter>()->Initialize(MakeModel(MODEL_TYPE::PC, "Sword_m"));
    BuildScene();
    Eye->FieldOfView = 40;
    Eye->Object().SetPosition(figure->Position() + Vector3(4, 4.5f, 4));
    Eye->Object().LookAt(figure->Position() + Vector3(0, 1, 0));
}

void PartChangeTest::BuildScene() {
    if (ground) SceneObject::Destroy(ground);
    // The map is written as text: MeadowSide rows of as many '=' signs, and the tile line gives
    // that sign its ground.
    std::string map = fmt::format("bounds 0 0 {0} {0}\ntile = , {1}\nrows\n", MeadowSide, GroundOf(CurrentSceneName));
    for (int row = 0; row < MeadowSide; ++row) map += std::string(MeadowSide, '=') + "\n";
    ground = &MapObject::Make(0, map, Stage)->Object();
}

void PartChangeTest::SceneChange() {
    CurrentSceneName = CurrentSceneName == SandyScene ? StonyScene : SandyScene;
    BuildScene();
}
void PartChangeTest::Logout() {
    SceneOrders::GoToLogin();
    CloseTool();
}
