// The time limit of quests and dungeons on the main screen: a message, and the time that is left. It also has a button
// for other classes, such as one that leads out of the dungeon.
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
    void TimeLimit(int TimeTic, const std::string& Msg); // milliseconds; replaces a countdown that is running
    void OffTimeLimit();
    bool IsCounting() const { return _IE_TimeLimit != nullptr; }
    // Shows the button, with the message under it.
    void SetButton(const std::string& Button_Name, const std::string& Msg);
    void OnOffButton(bool IsOn); // shows or hides the button and its message
    bool AddButtonLisner(const std::string& Key, Dele_OnClickButton dele_OnClickButton); // false when the key is in use
    bool RemoveLisner(const std::string& Key); // false when the key is unknown
    void OnClick();
    void Clear_On_MapLoad();
    void ActiveQuestHelp(); // shows the help button if the table has help for a quest on this map
    void ClickHelp();

private:
    Routine IE_TimeLimitStart(double seconds);

    RunningRoutine _IE_TimeLimit;
    Dictionary<std::string, Dele_OnClickButton> DicEvent;
};
