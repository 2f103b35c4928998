// A constellation with one star for each group of relics. Its stars light up one after the other, and again every half
// minute. When it comes into view, a star shines if the player has begun to restore relics of its group.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animator;

class RelicEff : public Component {
public:
    // Shows the constellation for other relics: bit 0 stands for relic 1, and so on; without any it hides. _bStart: its
    // stars light up in turn; otherwise all shine at once.
    void SetEffect(uint32_t _RelicFlag, bool _bStart);
    void LightInTurn(int relics) { SetEffect(static_cast<uint32_t>(relics), true); }
    void LightAtOnce(int relics) { SetEffect(static_cast<uint32_t>(relics), false); }

    Ref<SceneObject> ContentsObject;
    List<Ref<Animator>> Stars, Lines; // each line joins a star with the next one

    RelicEff() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    Routine Replay(bool _bStart); // lights the stars, again and again
    void HideAll();
    void ComputeStarList(uint32_t StarFlag);
    // Also lights the line to the next star. state: "Start" or "Loop", which shines evenly.
    void Light(int star, const std::string& state);
    bool HasRelics(int group) const { return StarList.Has(group) && StarList[group] > 0; }

    List<int> StarList; // for each group, how many of its relics light the star
    RunningRoutine replay;
};
