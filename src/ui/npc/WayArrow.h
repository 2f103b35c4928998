// The arrow at the feet of the own character. It points to a goal on the present map: an object, or a tile.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;

class WayArrow {
public:
    void SetFindPosArrow_Transform(int iWarpIndex);        // points to a place of the warp table, for a quest
    void SetFindPosArrow_Only_Transform(const Int3& tile); // points to a tile; (0, 0) changes nothing
    // Puts the object at that place, and points to it.
    void SetDirectionArrow_Object(int iWarpIndex, const Ref<SceneObject>& object);
    void SetDirectionArrow_Transform(const Ref<SceneObject>& transform); // points to an object where it is

    // Points to where the story goes on, if that is on the present map. All that begins or goes on with a quest of the
    // story asks this.
    void DirectionArrowCheck();
    // Shows or hides the arrow; it stays hidden if the player doesn't want it.
    void Active_DirectionArrow_Object(bool OnOff);
    void ClearDirectionArrow();
    // A quest is declined, or its goals are reached. Only that of the story has the arrow.
    void ClearDirectionArrowOf(int quest);
};
