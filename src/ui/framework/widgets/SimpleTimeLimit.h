// The second countdown of the main screen: a message, and the time that is left in words. The whole time decides
// whether these are hours and minutes, minutes and seconds, or seconds.
#pragma once

#include "engine/Component.h"

class Text;

class SimpleTimeLimit : public Component {
public:
    static Ref<SimpleTimeLimit> OnMainScreen(); // null while there is no main screen

    void TimeLimit(uint32_t TimeTic, const std::string& Msg); // milliseconds; replaces a countdown that is running
    void OffTimeLimit();
    void Clear_On_MapLoad() { OffTimeLimit(); }

    Ref<Text> Text_TimeLimit, Text_TimeLimitMsg;
    Ref<SceneObject> _Obj_TimeLimit;

    // --- For developers: test_TimeLimit begins a countdown with these values, or ends it if bIsStop is set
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
