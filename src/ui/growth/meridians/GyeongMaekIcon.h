// A point of a meridian, with the line to the next one.
#pragma once

#include "engine/Component.h"

class RelicLine;
class Text;
enum class RelicIconState : int32_t;

class GyeongMaekIcon : public Component {
public:
    void SetName(const std::string& strName_);

    // --- How it looks. Each point is there twice: a main one, which glows, and a small one in the background.
    void Complete();    // open
    void Fail();        // closed
    void SubComplete(); // the same for a small one
    void SubFail();
    void WaitCheck(bool bCheck);    // it is the next to open
    void OnceEffect();              // a burst, once all are open
    void AllComplete();             // the glow that stays then
    void GmIconReset(bool wasOpen); // closed again; an open one goes out
    void AllEffectOff();
    void ComputeState(); // from the first three below; its line shows it
    RelicIconState GetState() const { return State; }

    void SetLine(const Ref<GyeongMaekIcon>& GymkIcon);    // to the next one; none hides it
    void LineUpdate(const Ref<GyeongMaekIcon>& GyMkIcon); // the same, once this one has changed

    bool bComplete = false; // it is open
    bool bWait = false;     // it opened just now, and shows so in its turn
    bool bSubFail = false;  // a small point that isn't open
    bool bReset = false;    // a reset closes it: until then it keeps its look
    std::string strName;
    int iStep = 0; // from 1
    Ref<RelicLine> Line;
    Ref<GyeongMaekIcon> PrevRelic; // where its line leads: the next one
    // All of these may be missing.
    Ref<SceneObject> Obj_Complete, Obj_Activate, Obj_Wait, Obj_WaitCheck, Obj_Success, Obj_Reset, Obj_MasterLoop,
        Obj_MasterSuccess, Image_Sub;
    Ref<Text> Text_Name;

    GyeongMaekIcon();

private:
    RelicIconState State;
};
