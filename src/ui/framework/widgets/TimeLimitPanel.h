// The base of the two countdowns on the main screen: a message, and the time that is left. At its end it hides both.
#pragma once

#include "engine/Component.h"

class Text;

class TimeLimitPanel : public Component {
public:
    void TimeLimit(int64_t TimeTic, const std::string& Msg); // milliseconds; replaces a countdown that is running
    void OffTimeLimit();

    Ref<Text> Text_TimeLimit, Text_TimeLimitMsg;
    Ref<SceneObject> _Obj_TimeLimit;

protected:
    TimeLimitPanel() : Component(Steps::None) {}
    virtual std::string TextOf(double left, double whole) const = 0; // both in seconds
    virtual void Changed() {}                                        // a countdown has begun or ended

private:
    Routine IE_TimeLimitStart(double seconds);
    RunningRoutine _IE_TimeLimit;
};
