#include "tools/stage/ToolStage.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Camera.h"
#include "protocol/enums/World.h"
#include "world/Model.h"

COMPONENT(ToolStage, Component, FIELDS(), ACTIONS(CloseTool))

void ToolStage::Created() {
    constexpr float Far = 6000; // a whole number of tiles, beyond every map
    Stage = SceneObject::Create("ToolStage");
    Stage->KeepAcrossScenes();
    Stage->SetPosition({Far, 0, Far});
    eyeBefore = Camera::Main();
    Eye = CreateFieldCamera(Stage);
    Camera::SetMain(Eye);
    for (Canvas* canvas : Canvas::Sorted()) {
        if (Object().IsChildOf(canvas->Object())) continue;
        canvas->SetEnabled(false);
        hidden.Add(canvas);
    }
}
void ToolStage::Destroyed() {
    for (const Ref<Canvas>& canvas : hidden)
        if (canvas) canvas->SetEnabled(true);
    if (eyeBefore) Camera::SetMain(eyeBefore);
    if (Stage) SceneObject::Destroy(Stage);
}
void ToolStage::CloseTool() {
    SceneObject::Destroy(&Object());
}

Ref<Model> ToolStage::MakeModel(MODEL_TYPE type, const std::string& name) {
    const auto model = SceneObject::Create(name)->AddComponent<Model>();
    model->SetFigure(type, name);
    return model;
}
