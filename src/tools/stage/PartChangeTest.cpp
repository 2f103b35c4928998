#include "tools/stage/PartChangeTest.h"

#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "game/SceneOrders.h"
#include "game/items/ItemLiveData_New.h"
#include "map/MapObject.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/World.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tools/stage/AnimationToolCharacter.h"
#include "world/Clothes.h"
#include "world/Model.h"

COMPONENT(PartChangeTest, ToolStage, FIELDS(Text_Worn),
          ACTIONS(rotationCap, rotationChest, rotationLeg, rotationSword, rotationBow, rotationShield, rotationHorse,
                  SceneChange, Logout))

namespace {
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
    pc = figure->AddComponent<AnimationToolCharacter>();
    BuildScene();
    Dress("");
    Eye->FieldOfView = 40;
    Eye->Object().SetPosition(figure->Position() + Vector3(4, 4.5f, 4));
    Eye->Object().LookAt(figure->Position() + Vector3(0, 1, 0));
}

void PartChangeTest::BuildScene() {
    if (ground) SceneObject::Destroy(ground);
    std::string map = fmt::format("bounds 0 0 {0} {0}\ntile = , {1}\nrows\n", MeadowSide, GroundOf(CurrentSceneName));
    for (int row = 0; row < MeadowSide; ++row) map += std::string(MeadowSide, '=') + "\n";
    ground = &MapObject::Make(0, map, Stage)->Object();
}

void PartChangeTest::Dress(const std::string& name) {
    const Ref<Model> model = MakeModel(MODEL_TYPE::PC, "Sword_m");
    model->Dress(wear);
    pc->Initialize(model);
    Text_Worn->SetText(name);
}

void PartChangeTest::Rotate(int& place, std::initializer_list<std::string_view> prefabs, WornPlace on) {
    List<const _TextData_ItemInfo_New*> pieces;
    for (const auto& [index, row] : Items().m_dicTextData_ItemInfo_New)
        for (std::string_view prefab : prefabs)
            if (row->IsEquipment() && row->strItem_Prefab.starts_with(prefab)) pieces.Add(row);
    place = (place + 1) % (pieces.Count() + 1); // after the last piece the figure wears none
    if (place == 0) {
        wear[on] = WornPiece::Nothing();
        return Dress("");
    }
    const _TextData_ItemInfo_New& piece = *pieces[place - 1];
    ItemLiveData_New item;
    item.index = piece.iItem_Index;
    wear[on] = Clothes::PieceOf(item);
    Dress(piece.strItem_Name);
}
void PartChangeTest::rotationCap() {
    Rotate(nCap, {"hat_"}, WornPlace::Cap);
}
void PartChangeTest::rotationChest() {
    Rotate(nChest, {"armor_", "robe_"}, WornPlace::Top);
}
void PartChangeTest::rotationLeg() {
    Rotate(nLeg, {"trousers_", "skirt_"}, WornPlace::Bottom);
}
void PartChangeTest::rotationSword() {
    Rotate(nSword, {"sword_", "fan_", "staff_", "needle_", "claw_", "gun_"}, WornPlace::Weapon);
}
void PartChangeTest::rotationBow() {
    Rotate(nBow, {"bow_"}, WornPlace::Weapon);
}
void PartChangeTest::rotationShield() {
    Rotate(nShield, {"shield_"}, WornPlace::Shield);
}
void PartChangeTest::rotationHorse() {
    static constexpr std::array<const char*, 5> horses{"", "Horse", "BlackWar", "Donkey", "GoldGirin"};
    nHorse = (nHorse + 1) % static_cast<int>(horses.size());
    const std::string horse = horses[static_cast<size_t>(nHorse)];
    pc->SetHorse(horse.empty() ? nullptr : MakeModel(MODEL_TYPE::HORSE, horse), nullptr);
    const _TextData_MapaeInfo* tablet =
        TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_For_ModelName.Get(horse);
    Text_Worn->SetText(tablet ? tablet->strMapae_Name : "");
}

void PartChangeTest::SceneChange() {
    CurrentSceneName = CurrentSceneName == SandyScene ? StonyScene : SandyScene;
    BuildScene();
}
void PartChangeTest::Logout() {
    SceneOrders::GoToLogin();
    CloseTool();
}
