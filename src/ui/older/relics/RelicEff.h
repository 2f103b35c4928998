// A constellation that lights up star by star, one for each group of relics, and again every half minute. It begins
// with the relics that the player has begun to restore.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animator;

class RelicEff : public Component {
public:
    void SetEffect(uint32_t _RelicFlag, bool _bStart); // bit by relic, from 1

    Ref<SceneObject> ContentsObject;
    List<Ref<Animator>> Stars, Lines; // a line joins a star with the next

protected:
    void Enabled() override;
    void Step() override;

private:
    void ComputeStarList();
    void Light(int star, const char* trigger); // with the line to the next
    bool HasRelics(int group) const { return StarList.Has(group) && StarList[group] > 0; }

    List<int> StarList; // relics by group
    int StarIndex = 0;
    bool bStart = false;
    uint32_t StarFlag = 0;
    float time = 0;
};
