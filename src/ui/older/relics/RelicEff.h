// A constellation that lights up star by star, one for each group of relics, and again every half minute. It begins
// with the relics that the player has begun to restore.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animator;

class RelicEff : public Component {
public:
    void SetEffect(uint32_t _RelicFlag); // begins anew, with the relics whose bits are set (BitOf)

    Ref<SceneObject> ContentsObject;
    List<Ref<Animator>> Stars, Lines; // a line joins a star with the next

protected:
    void Enabled() override;
    void Step() override;

private:
    void ComputeStarList();
    void Light(int star); // with the line to the next
    bool HasRelics(int group) const { return StarList.Has(group) && StarList[group] > 0; }

    List<int> StarList;    // by group, how many of its relics light the star
    int StarIndex = 0;     // lit last
    bool bStart = false;   // more of them are to come
    uint32_t StarFlag = 0; // as SetEffect takes it
    float time = 0;        // seconds since the last star, or since all are lit
};
