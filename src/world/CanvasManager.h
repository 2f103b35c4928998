// Gathers the name plates of the field under one parent while their owners are there, and sends them home afterwards.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Camera;

class CanvasManager : public Component {
public:
    static Ref<CanvasManager> instance; // the newest one

    // --- By the owner's id in the field (CanvasManager.cpp)
    void CanvasIn(uint32_t unique);
    void CanvasOut(uint32_t unique);
    bool CanvasCheck(uint32_t unique) const { return dic_CanvasGroup.Contains(unique); }
    // The plate, what it follows, and where it belongs; none for what has no plate.
    Ref<SceneObject> FieldCheck_Canvas(uint32_t unique);
    Ref<SceneObject> FieldCheck_Pos(uint32_t unique);
    Ref<SceneObject> FieldCheck_Parent(uint32_t unique);

    Ref<Camera> Camera_UI;
    Ref<SceneObject> tr_Parent;
    Dictionary<uint32_t, Ref<SceneObject>> dic_CanvasGroup; // the gathered ones

    CanvasManager() : Component(Steps::None) {}

protected:
    void Created() override;
};
