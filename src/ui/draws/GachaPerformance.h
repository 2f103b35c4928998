// The show before the results of a draw. It goes in steps, each with a clip and the objects that are seen meanwhile:
//
//     _PerformanceList x1 Title=Lamp_1 Staps=Gacha_Gather:Glow,Ring@0.4|Gacha_Burst:Glow,Flash,-Ring@0.2
//
// shows Glow at once and Ring 0.4 s later; in the second step Glow stays, and Ring goes after 0.2 s. A clip that
// repeats itself keeps its step until the player goes on.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

class Animation;
class Image;
struct Sprite;

struct InteractiveInfo {
    Ref<SceneObject> _Object;
    float _Time = 0; // seconds until it is switched
};
struct PerformanceStap {
    std::string _AnimationName;
    List<Ref<SceneObject>> _ObjectList;
    List<InteractiveInfo> _ObjectActiveOn, _ObjectActiveOff;
};

class GachaPerformance : public Component {
public:
    void Open(std::function<void()> ResultCallback, const std::shared_ptr<Sprite>& Icon);
    void NextStap(int NextStap); // after the last one the results are shown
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
    void ReadObject(PerformanceStap& stap, const std::string& written) const; // "Ring", "Ring@0.4" or "-Ring@0.2"
    void PlayPerformance(int PerformanceIndex);
    Routine PerfomanceCoroutine();
    Routine Switch(InteractiveInfo info, bool on);

    List<PerformanceStap> _PerformanceList;
    int _CurrentStap = 0;
    std::function<void()> _ResultCallback;
    RunningRoutine waiting;
};
