// The show before the results of a draw. It has steps, each with an animation clip and the objects that are visible
// meanwhile. A layout writes the steps like this:
//
//     _PerformanceList x1 Title=Lamp_1 Staps=Gacha_Gather:Glow,Ring@0.4|Gacha_Burst:Glow,Flash,-Ring@0.2
//
// In the first step Glow is visible at once and Ring after 0.4 seconds. In the second step Glow stays, Flash appears,
// and Ring disappears after 0.2 seconds. If a step's clip loops, the step lasts until the player goes on.
//
// What is visible at once goes with its step, unless the next one names it, too. What a time brings or takes away does
// so even if the player has gone on, and then stays like that.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

class Animation;
class Image;
struct Sprite;

struct InteractiveInfo {
    Ref<SceneObject> _Object;
    float _Time = 0; // seconds after which the object appears or disappears
};
struct PerformanceStap {
    std::string _AnimationName;
    List<Ref<SceneObject>> _ObjectList;
    List<InteractiveInfo> _ObjectActiveOn, _ObjectActiveOff;
};

class GachaPerformance : public Component {
public:
    void Open(std::function<void()> ResultCallback, const std::shared_ptr<Sprite>& Icon);
    void NextStap(int NextStap); // counts from 0; after the last step the results are shown
    void ClickNextStap() { NextStap(_CurrentStap + 1); }
    void ClickSkip();

    std::string Title, Staps;
    Ref<Animation> _Animation;
    Ref<Image> _GachaIconImgae;

    GachaPerformance() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void ReadStaps();
    // written: "Ring", "Ring@0.4" or "-Ring@0.2".
    void ReadObject(PerformanceStap& stap, const std::string& written) const;
    void PlayPerformance(int PerformanceIndex);
    Routine PerfomanceCoroutine();
    Routine Switch(InteractiveInfo info, bool on);

    List<PerformanceStap> _PerformanceList;
    int _CurrentStap = 0;
    std::function<void()> _ResultCallback;
    RunningRoutine waiting;
};
