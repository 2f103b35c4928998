// The time limit of quests and dungeons on the main screen, with a button whose listeners are known by key.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/widgets/TimeLimitPanel.h"

class Quest_TimeLimit : public TimeLimitPanel {
public:
    using Dele_OnClickButton = std::function<void()>;

    Ref<SceneObject> _Obj_Button, _Obj_Help;
    Ref<Text> _Text_Button, Text_EscapeMsg;

    void TimeLimit(bool IsStop, int TimeTic, const std::string& Msg); // milliseconds
    void OffTimeLimit();
    void SetButton(const std::string& Button_Name, const std::string& Msg);
    void OnOffButton(bool IsOn, const std::string& Msg);
    int AddButtonLisner(const std::string& Key, Dele_OnClickButton dele_OnClickButton); // 1 when the key is taken
    int RemoveLisner(const std::string& Key);                                           // 1 when there is none
    void OnClick();
    void Clear_On_MapLoad();
    void ActiveQuestHelp(); // its button shows while the table knows help for a quest on this map
    void ClickHelp();

protected:
    std::string TimeText(double left) override;
    void TimeIsOver() override { OffTimeLimit(); }

private:
    Dictionary<std::string, Dele_OnClickButton> DicEvent;
};
