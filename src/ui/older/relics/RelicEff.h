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

    RelicEff() : Component(Steps::None) {}

protected:
    void Enabled() override { Start(SetEffect()); }

private:
    Routine SetEffect(); // lights the stars, again and again
    void HideAll();
    void ComputeStarList();
    void Light(int star); // also lights the line to the next star
    bool HasRelics(int group) const { return StarList.Has(group) && StarList[group] > 0; }

    List<int> StarList; // for each group, how many of its relics light the star
};
