// What the panels with a time limit share: a message, and the time that is left. They hide themselves when it is over.
#pragma once

#include "engine/Component.h"

class Text;

class TimeLimitPanel : public Component {
public:
    Ref<Text> Text_TimeLimit, Text_TimeLimitMsg;
    Ref<SceneObject> _Obj_TimeLimit;

    bool IsCounting() const { return _IE_TimeLimit != nullptr; }

protected:
    TimeLimitPanel() : Component(Steps::None) {}
    void Show(double seconds, const std::string& message);
    void Hide();
    virtual std::string TimeText(double left) = 0;
    virtual void TimeIsOver() = 0;

private:
    Routine IE_TimeLimitStart(double seconds);
    RunningRoutine _IE_TimeLimit;
};
