// The signs on the main screen for the sacred objects of a castle. They show whose power was taken, and lead the player
// to its holder: the character who now carries that power.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Castle_FindPath : public Component {
public:
    void CancelFindPath();
    // Leads to the holder of this object only; a second call for the same object ends that.
    void FollowHolder(int iType);

    // --- For one object; iType is its place in the lists below
    void CancelFindPath_Target(int iType);
    void ArrayFindPath_Target(int iType); // asks the server for the holder's place, if the player follows this holder
    void SinmulDetahEffect_On(int iType); // shows that somebody has taken the object's power
    void SinmulDeathEffect_Off(int iType);
    // Shows for all objects whether somebody has taken their power; bAll: hides these signs.
    void SinmulDeathEffect_Clear(bool bAll);
    // Whether the player himself carries the object's power, so that there is nobody to follow.
    static bool MyCharFIndPath_Fail(int iType);

    List<Ref<SceneObject>> Effect_SinmulKill, Effect_Sinmul;

    Castle_FindPath() : Component(Steps::None) {}

private:
    void AllOff();
};
