// One point of a meridian, and the line to the next point.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/Growth.h"

class RelicLine;
class Text;

class GyeongMaekIcon : public Component {
public:
    void SetName(const std::string& strName_);

    // --- How it looks. Each point has two icons: a large one that glows, and a small one in the background
    RelicIconState GetState() const { return State; } // as its line shows it
    bool bComplete() const { return GetState() == RelicIconState::Open; }
    // The point has just been opened, and lights up when its turn comes.
    bool bWait() const { return GetState() == RelicIconState::Unlock; }
    void SetWaiting(bool waits); // changes nothing for an open point
    void Complete();             // opens the point
    void Fail();                 // closes the point; one that waits goes on waiting
    void SubComplete();          // the same two for a small icon
    void SubFail();
    void WaitCheck(bool bCheck);    // marks the point that opens next
    void OnceEffect();              // a burst, when all points have been opened
    void AllComplete();             // the glow that all points have from then on
    void GmIconReset(bool wasOpen); // closes the point after a reset; wasOpen: with an effect
    void AllEffectOff();

    void SetLine(const Ref<GyeongMaekIcon>& GymkIcon);    // lays the line to the next point; null hides it
    void LineUpdate(const Ref<GyeongMaekIcon>& GyMkIcon); // the same after this point has changed

    bool bReset = false; // a reset closes the point; until its effect is shown it looks open
    std::string strName;
    int iStep = 0; // the number of the point, from 1
    Ref<RelicLine> Line;
    // Some layouts lack some of these.
    Ref<SceneObject> Obj_Complete, Obj_Activate, Obj_Wait, Obj_WaitCheck, Obj_Success, Obj_Reset, Obj_MasterLoop,
        Obj_MasterSuccess, Image_Sub;
    Ref<Text> Text_Name;

    GyeongMaekIcon() : Component(Steps::None) {}

private:
    void ComputeState();         // shows the state on the point and on its line
    void ShowSub(bool bSubFail); // bSubFail: the point of this small icon is closed

    RelicIconState State = RelicIconState::Lock;
};
