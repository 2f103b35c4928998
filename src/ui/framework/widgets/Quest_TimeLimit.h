// The time limit of quests and dungeons on the main screen: a message and the time that is left, until it is over.
#pragma once

#include "engine/Component.h"

class Text;

class Quest_TimeLimit : public Component {
public:
    Ref<SceneObject> _Obj_TimeLimit, _Obj_Help;
    Ref<Text> Text_TimeLimit, Text_TimeLimitMsg;

    Quest_TimeLimit() : Component(Steps::None) {}
    void TimeLimit(bool IsStop, int TimeTic, const std::string& Msg); // milliseconds
    void OffTimeLimit();
    bool IsCounting() const { return _IE_TimeLimit != nullptr; }
    void ActiveQuestHelp(); // its button shows while the table knows help for a quest on this map
    void ClickHelp();

private:
    Routine IE_TimeLimitStart(double seconds);

    RunningRoutine _IE_TimeLimit;
};
