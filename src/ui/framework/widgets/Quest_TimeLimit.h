// The time limit of quests and dungeons on the main screen: a message and the time that is left, until it is over, and
// a button for whoever listens to it, such as the way out of the place.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class Quest_TimeLimit : public Component {
public:
    using Dele_OnClickButton = std::function<void()>;

    Ref<SceneObject> _Obj_TimeLimit, _Obj_Button, _Obj_Help;
    Ref<Text> Text_TimeLimit, Text_TimeLimitMsg, _Text_Button, Text_EscapeMsg;

    Quest_TimeLimit() : Component(Steps::None) {}
    void TimeLimit(bool IsStop, int TimeTic,
                   const std::string& Msg); // in milliseconds; IsStop only ends the one that runs
    void OffTimeLimit();
    bool IsCounting() const { return _IE_TimeLimit != nullptr; }
    void SetButton(const std::string& Button_Name, const std::string& Msg); // shows it, with the message under it
    void OnOffButton(bool IsOn, const std::string& Msg);                    // an empty message has no label
    int AddButtonLisner(const std::string& Key, Dele_OnClickButton dele_OnClickButton); // 1 when the key is taken
    int RemoveLisner(const std::string& Key);                                           // 1 when there is none
    void OnClick();
    void Clear_On_MapLoad();
    void ActiveQuestHelp(); // its button shows while the table knows help for a quest on this map
    void ClickHelp();

private:
    Routine IE_TimeLimitStart(double seconds);

    RunningRoutine _IE_TimeLimit;
    Dictionary<std::string, Dele_OnClickButton> DicEvent;
};
