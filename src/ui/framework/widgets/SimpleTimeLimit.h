// The second countdown of the main screen: a message and the time in words, with the units that it begins with.
#pragma once

#include "engine/Component.h"

class Text;

class SimpleTimeLimit : public Component {
public:
    static Ref<SimpleTimeLimit> OnMainScreen(); // none before there is one

    void TimeLimit(uint32_t TimeTic, const std::string& Msg); // milliseconds; takes the place of the one that runs
    void OffTimeLimit();
    void Clear_On_MapLoad() { OffTimeLimit(); }

    Ref<Text> Text_TimeLimit, Text_TimeLimitMsg;
    Ref<SceneObject> _Obj_TimeLimit;

    // --- For developers: begins or ends one by what is set here
    void test_TimeLimit();
    uint32_t TimeTic = 0;
    bool bIsStop = false;
    std::string StrMsg;

    SimpleTimeLimit() : Component(Steps::None) {}

private:
    Routine IE_TimeLimitStart(double seconds);
    void ShowMessage(bool on);

    RunningRoutine _IE_TimeLimit;
};
