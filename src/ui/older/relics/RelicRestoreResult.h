// What restoring a part has brought, in the older window: the part lights up, then shines by its outcome or grows dark,
// and a list tells what it gives. Left early, a short message tells the result.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class RectTransform;

enum class RelicResult { Restore, RestoreBack, Fail };

class RelicRestoreResult : public Component {
public:
    // Over the part's slot; without one the result is told at once.
    void SetResult(int _RelicPartsIndex, RelicResult _Result, const Ref<RectTransform>& _EffParent);

    Ref<RectTransform> EffRectTr;
    // It lights up; then one by the outcome of a part with steps, the third for all others; the last for a failure.
    List<Ref<SceneObject>> EffObjects;
    Ref<SceneObject> LockObject; // nothing can be pressed until the result is told

protected:
    void Step() override;
    void Disabled() override;

private:
    enum class State { Open, Result, End };
    enum Effect { NoEffect = -1, LightsUp = 0, Best = 3, Failure = 4 }; // the places of EffObjects; 1 to 3 the outcomes
    void ShowEffect(int effect);
    int EffectOfResult() const;
    void ShowPartAnew(); // in the window around it
    void PrintEffect();
    void PrintResult();
    List<std::string> Gains() const;
    std::string Title() const;

    State state = State::End;
    RelicResult Result = RelicResult::Fail;
    int RelicPartsIndex = 0;
    float time = 0, ResultTime = 0; // seconds in the state, and those of the result's effect
};
