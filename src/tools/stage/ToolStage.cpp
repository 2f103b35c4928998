/*
 * Sets up a separate scene when a tool is created and undoes this when the tool is destroyed.
 * Created remembers the main camera, the canvases it switched off and the player control, and
 * Destroyed puts back what still exists. Derived tools must call the base Created before they use
 * Stage or Eye. The rest are helpers for making a meadow and figures.
 */
#include "tools/stage/ToolStage.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "map/MapObject.h"
#include "protocol/enums/World.h"
#include "world/Model.h"
#include "world/control/PlayerControl.h"

COMPONENT(ToolStage, Component, FIELDS(), ACTIONS(CloseTool))

// The question before the client ends and the message about a lost connection must be visible over every tool.
static bool IsForAll(const std::string& canvas) {
    return canvas == "Canvas_Quit" || canvas == "Canvas_Connection";
}

void ToolStage::Created() {
    // 6000 / 1.5 is 4000 tiles.
    constexpr float Far = 6000; // beyond every map; a whole number of tiles
    Stage = SceneObject::Create("ToolStage");
    Stage->KeepAcrossScenes();
    Stage->SetPosition({Far, 0, Far});
    // Must be read before SetMain replaces it, or Destroyed would have no camera to return to.
    eyeBefore = Camera::Main();
    Eye = CreateFieldCamera(Stage);
    Camera::SetMain(Eye);
    for (Canvas* canvas : Canvas::Sorted()) {
        // The canvas that holds the tool itself has to stay on, or the tool would hide its own
        // controls.
        if (Object().IsChildOf(canvas->Object()) || IsForAll(canvas->Object().Name())) continue;
        canvas->SetEnabled(false);
        hidden.Add(canvas);
    }
    // Without a running game there is no instance to ask. A control that was already off isn't
    // stored, so closing the tool doesn't switch it on.
    if (GameMain::Instance && Game().playerControl && Game().playerControl->IsEnabled()) control = Game().playerControl;
    if (control) control->SetEnabled(false);
}
void ToolStage::Destroyed() {
    for (const Ref<Canvas>& canvas : hidden)
        if (canvas) canvas->SetEnabled(true);
    if (control) control->SetEnabled(true);
    // The old camera becomes the main one before the stage is destroyed, because Eye was made for
    // that stage.
    if (eyeBefore) Camera::SetMain(eyeBefore);
    if (Stage) SceneObject::Destroy(Stage);
}
void ToolStage::CloseTool() {
    SceneObject::Destroy(&Object());
}

// 1.5 * 40 / 2 gives (30, 0, 30), relative to the stage.
const Vector3 ToolStage::MiddleOfMeadow = Vector3(1, 0, 1) * (TileSide * MeadowSide / 2);

void ToolStage::MakeMeadow() {
    MapObject::Make(0, fmt::format("bounds 0 0 {0} {0}\nrows\n", MeadowSide), Stage);
}

std::span<const ToolStage::Choice> ToolStage::Figures() {
    // The array is static because the returned span only points to it.
    static constexpr Choice figures[] = {
        {MODEL_TYPE::PC, "Sword_m", "무사 (남)"},    {MODEL_TYPE::PC, "Sword_f", "무사 (여)"},
        {MODEL_TYPE::PC, "Archer_m", "궁사 (남)"},   {MODEL_TYPE::PC, "Archer_f", "궁사 (여)"},
        {MODEL_TYPE::PC, "Magician_m", "술사 (남)"}, {MODEL_TYPE::PC, "Magician_f", "술사 (여)"},
        {MODEL_TYPE::PC, "Monk_m", "승려 (남)"},     {MODEL_TYPE::PC, "Monk_f", "승려 (여)"},
        {MODEL_TYPE::PC, "Doctor_m", "의원 (남)"},   {MODEL_TYPE::PC, "Doctor_f", "의원 (여)"},
        {MODEL_TYPE::PC, "Fighter_m", "투사 (남)"},  {MODEL_TYPE::PC, "Fighter_f", "투사 (여)"},
        {MODEL_TYPE::NPC, "villager_1", "주민"},     {MODEL_TYPE::NPC, "Wolf", "늑대"},
        {MODEL_TYPE::NPC, "Tiger", "호랑이"},        {MODEL_TYPE::NPC, "Boar", "멧돼지"},
        {MODEL_TYPE::NPC, "Goblin", "도깨비"},       {MODEL_TYPE::NPC, "Ghost", "귀신"},
        {MODEL_TYPE::PC, "Gunner_m", "포수 (남)"},   {MODEL_TYPE::PC, "Gunner_f", "포수 (여)"}};
    return figures;
}

float ToolStage::PaceOf(MODEL_TYPE type) {
    return type == MODEL_TYPE::PC ? 1.7f : 1;
}

Ref<Model> ToolStage::MakeModel(MODEL_TYPE type, const std::string& name) {
    // The object is created without a parent; the caller has to hand the model on.
    const auto model = SceneObject::Create(name)->AddComponent<Model>();
    model->SetFigure(type, name);
    return model;
}
