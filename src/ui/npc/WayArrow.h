// The arrow that points the way.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;

class WayArrow {
public:
    void Active_DirectionArrow_Object(bool OnOff);
    void ClearDirectionArrow();
    void SetDirectionArrow_Transform(const Ref<SceneObject>& transform, const Ref<SceneObject>& object = nullptr);
    void SetFindPosArrow_Transform(int iWarpIndex);
    void SetFindPosArrow_Only_Transform(const Int3& tile, bool bLoop);
    void SetDirectionArrow_Object(int iWarpIndex, const Ref<SceneObject>& object);
    void DirectionArrowCheck();
};
