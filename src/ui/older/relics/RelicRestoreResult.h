// Shows the result of restoring a part, in the older window. The part lights up, then it shines or grows dark depending
// on the result, and a list tells what it gives. If the player leaves early, a toast tells the result.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class RectTransform;

enum class RelicResult { Restore, RestoreBack, Fail };

class RelicRestoreResult : public Component {
public:
    // _EffParent: the part's slot, over which the effect is shown; null tells the result at once.
    void SetResult(int _RelicPartsIndex, RelicResult _Result, const Ref<RectTransform>& _EffParent);

    Ref<RectTransform> EffRectTr;
    List<Ref<SceneObject>> EffObjects; // in the order of Effect
    Ref<SceneObject> LockObject;       // covers the window until the result is shown

protected:
    void Step() override;
    void Disabled() override { EndEarly(); }

private:
    enum class State { Open, Result, End };
    // numbers of EffObjects; 1 to 3 are the outcomes of a part
    enum Effect { NoEffect = -1, LightsUp = 0, Best = 3, Failure = 4 };
    void ShowEffect(int effect);
    int EffectOfResult() const;
    void ShowPartAnew(); // draws the part anew in the window around this
    void PrintEffect();
    void PrintResult();
    void EndEarly(); // when the window has closed, or closes before the result was told
    List<std::string> Gains() const;
    std::string Title() const;

    State state = State::End;
    RelicResult Result = RelicResult::Fail;
    int RelicPartsIndex = 0;
    float time = 0;       // seconds since the state began
    float ResultTime = 0; // how many seconds the effect of the result takes
};
