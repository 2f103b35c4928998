// One point of a meridian, and the line to the next point.
#pragma once

#include "engine/Component.h"

class RelicLine;
class Text;
enum class RelicIconState : int32_t;

class GyeongMaekIcon : public Component {
public:
    void SetName(const std::string& strName_);

    // --- How it looks. Each point has two icons: a large one that glows, and a small one in the background
    void Complete();    // the point is open
    void Fail();        // the point is closed
    void SubComplete(); // the same two for a small icon
    void SubFail();
    void WaitCheck(bool bCheck);    // marks the point that opens next
    void OnceEffect();              // a burst, when all points have been opened
    void AllComplete();             // the glow that all points have from then on
    void GmIconReset(bool wasOpen); // closes the point after a reset; wasOpen: with an effect
    void AllEffectOff();
    void ComputeState(); // finds the state out from the first three fields below, and shows it on the line
    RelicIconState GetState() const { return State; }

    void SetLine(const Ref<GyeongMaekIcon>& GymkIcon);    // draws the line to the next point; null hides it
    void LineUpdate(const Ref<GyeongMaekIcon>& GyMkIcon); // the same after this point has changed

    bool bComplete = false; // the point is open
    bool bWait = false;     // the point has just been opened, and lights up when its turn comes
    bool bSubFail = false;  // a small icon whose point is closed
    bool bReset = false;    // a reset closes the point; until its effect is shown it looks open
    std::string strName;
    int iStep = 0; // the number of the point, from 1
    Ref<RelicLine> Line;
    Ref<GyeongMaekIcon> PrevRelic; // despite its name the next point, to which the line leads
    // Some layouts lack some of these.
    Ref<SceneObject> Obj_Complete, Obj_Activate, Obj_Wait, Obj_WaitCheck, Obj_Success, Obj_Reset, Obj_MasterLoop,
        Obj_MasterSuccess, Image_Sub;
    Ref<Text> Text_Name;

    GyeongMaekIcon();

private:
    RelicIconState State;
};
