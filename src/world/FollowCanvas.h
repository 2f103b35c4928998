// Keeps a name plate over its owner in the field.
#pragma once

#include "engine/Component.h"

class RectTransform;
enum class CharacterType : int32_t;

class FollowCanvas : public Component {
public:
    void SetTargetTr(const Ref<SceneObject>& Target, uint32_t ui32_unique, CharacterType type); // (FollowCanvas.cpp)

    Ref<RectTransform> rect_This, rect_UIMain;
    Ref<SceneObject> tr_Target;
    Ref<SceneObject> go_Name; // the plate stands still while it is hidden
    uint32_t unique = 0;
    CharacterType characterType{};

protected:
    void LateStep() override;
    void Disabled() override { tr_Target = nullptr; }

private:
    void Place();
};
