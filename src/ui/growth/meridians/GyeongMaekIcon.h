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
    bool bComplete() const { return State == RelicIconState::Open; }
    bool bWait() const { return State == RelicIconState::Unlock; } // see Wait
    void Fail();                 // closes the point, or clears it before it is lit anew
    void GmIconReset();          // the same after a reset, with a flash
    void Wait();                 // the point has just been opened: it glimmers until its turn comes to light up
    void Complete();             // opens the point; with a flash if it has waited
    void SubComplete();          // opens the point of a small icon
    void SubFail();              // closes it
    void WaitCheck(bool bCheck); // marks the point that opens next
    void OnceEffect();           // a burst, when all points have been opened
    void AllComplete();          // the glow that all points have from then on
    void AllEffectOff();

    void SetLine(const Ref<GyeongMaekIcon>& GymkIcon); // lays the line to the next point; null hides it
    // The line shows the state of the point. As it joins two points, that of an open one glows only from when the next
    // one is open, too.
    void LineUpdate();

    std::string strName;
    Ref<RelicLine> Line;
    // What marks the point, and glows around it. Some layouts lack some of these.
    Ref<SceneObject> Obj_Complete, Obj_Activate;                // it is open
    Ref<SceneObject> Obj_Closed, Image_Sub;                     // the point of this small icon is closed
    Ref<SceneObject> Obj_Next;                                  // it opens next
    Ref<SceneObject> Obj_Wait;                                  // see Wait
    Ref<SceneObject> Obj_MasterLoop;                            // all points are open
    Ref<SceneObject> Obj_Success, Obj_Reset, Obj_MasterSuccess; // short flashes: see Complete, GmIconReset, OnceEffect
    Ref<Text> Text_Name;

    GyeongMaekIcon() : Component(Steps::None) {}

private:
    void ShowSub(bool bSubFail); // bSubFail: the point of this small icon is closed

    RelicIconState State = RelicIconState::Lock;
};
