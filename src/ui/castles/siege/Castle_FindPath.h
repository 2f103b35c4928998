// The signs on the main screen for the sacred objects of a castle. They show whose power was taken, and lead the player
// to its holder: the character who now carries that power.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Castle_FindPath : public Component {
public:
    // --- Following a holder. iType is the object's place in the lists below.
    void FollowHolder(int iType); // follows this one only; if he is followed already, that ends
    void CancelFindPath_Target(int iType);
    void CancelFindPath(); // whomever the player follows

    // --- Whose power was taken
    void SinmulDetahEffect_On(int iType); // shows that somebody has taken the object's power
    void SinmulDeathEffect_Off(int iType);
    void ShowTaken() { SinmulDeathEffect_Clear(false); } // shows for each object whether somebody has taken its power
    void HideTaken() { SinmulDeathEffect_Clear(true); }  // hides these signs
    void SinmulDeathEffect_Clear(bool bAll);             // see the two above
    // Whether the player himself carries the object's power, so that there is nobody to follow.
    static bool IsCarriedByPlayer(int iType) { return MyCharFIndPath_Fail(iType); }
    static bool MyCharFIndPath_Fail(int iType); // the same

    List<Ref<SceneObject>> Effect_SinmulKill; // shown for objects whose power was taken
    List<Ref<SceneObject>> Effect_Sinmul;     // shown for the object whose holder is followed

    Castle_FindPath() : Component(Steps::None) {}

private:
    void SetFollowed(int object, bool on);
    void ArrayFindPath_Target(int iType); // begins to follow its holder: asks the server for his place
};
