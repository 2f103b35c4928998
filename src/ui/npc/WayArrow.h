// The arrow at the feet of the own character, which points to a goal on this map: to a thing, or to a tile, where a
// marker stands then.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;

class WayArrow {
public:
    void SetFindPosArrow_Transform(int iWarpIndex);        // to a place of the warp table, for a quest
    void SetFindPosArrow_Only_Transform(const Int3& tile); // to a tile; none leaves the arrow as it is
    void SetDirectionArrow_Object(int iWarpIndex, const Ref<SceneObject>& object); // to it, laid at that place first
    void SetDirectionArrow_Transform(const Ref<SceneObject>& transform);           // to it, where it is

    void DirectionArrowCheck();                    // to where the story goes on, if that is here
    void Active_DirectionArrow_Object(bool OnOff); // shown, unless the player doesn't want it
    void ClearDirectionArrow();
};
