// The way to those who carry the power of a castle's sacred objects, and which objects are gone.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Castle_FindPath : public Component {
public:
    void CancelFindPath();
    void FollowHolder(int iType); // of one object, and of no other; the same one again ends it

    // --- To one of the objects, by its place
    void CancelFindPath_Target(int iType);
    void ArrayFindPath_Target(int iType); // asks where its holder is, while its mark is shown
    void SinmulDetahEffect_On(int iType); // somebody has taken its power
    void SinmulDeathEffect_Off(int iType);
    void SinmulDeathEffect_Clear(bool bAll); // marks those whose power somebody has; with bAll none
    // The player carries its power himself: there is nobody to find.
    static bool MyCharFIndPath_Fail(int iType);

    List<Ref<SceneObject>> Effect_SinmulKill, Effect_Sinmul;

    Castle_FindPath() : Component(Steps::None) {}

private:
    void AllOff();
};
