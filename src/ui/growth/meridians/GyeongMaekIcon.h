// A point of a meridian, with the line to the next one.
#pragma once

#include "engine/Component.h"

class RelicLine;
class Text;
enum class RelicIconState : int32_t;

class GyeongMaekIcon : public Component {
public:
    void SetName(const std::string& strName_);
    void AllEffectOff();
    void ComputeState();
    void OnceEffect();
    void AllComplete();
    void Complete();
    void SubComplete();
    void SubFail();
    void Fail();
    void GmIconReset(bool bType);
    void SetLine(const Ref<GyeongMaekIcon>& GymkIcon); // none hides it
    void LineUpdate(const Ref<GyeongMaekIcon>& GyMkIcon);
    RelicIconState GetState() const { return State; }
    void WaitCheck(bool bCheck);

    bool bComplete = false;
    bool bWait = false;    // it opened just now, and shows so in its turn
    bool bSubFail = false; // a small point that isn't open
    bool bReset = false;
    std::string strName;
    int iStep = 0; // from 1
    Ref<RelicLine> Line;
    Ref<GyeongMaekIcon> PrevRelic;
    // All of these may be missing.
    Ref<SceneObject> Obj_Complete, Obj_Activate, Obj_Wait, Obj_WaitCheck, Obj_Success, Obj_Reset, Obj_MasterLoop,
        Obj_MasterSuccess, Image_Sub;
    Ref<Text> Text_Name;

    GyeongMaekIcon();

private:
    RelicIconState State;
};
