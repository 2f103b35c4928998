// A constellation with one star for each group of relics. Its stars light up one after the other, and again every half
// minute. A star shines if the player has begun to restore relics of its group.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animator;

class RelicEff : public Component {
public:
    Ref<SceneObject> ContentsObject;
    List<Ref<Animator>> Stars, Lines; // each line joins a star with the next one

protected:
    void Enabled() override { SetEffect(); }
    void Step() override;

private:
    void SetEffect(); // begins anew with the first star
    void ComputeStarList();
    void Light(int star); // also lights the line to the next star
    bool HasRelics(int group) const { return StarList.Has(group) && StarList[group] > 0; }

    List<int> StarList;  // for each group, how many of its relics light the star
    int StarIndex = 0;   // the star that was lit last
    bool bStart = false; // more stars will light up
    float time = 0;      // seconds since the last star, or since all stars are lit
};
