// The time limit of quests and dungeons on the main screen: a message, and the time that is left. It also has a button
// for other classes, such as one that leads out of the dungeon.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/widgets/TimeLimitPanel.h"

class Text;

class Quest_TimeLimit : public TimeLimitPanel {
public:
    using Dele_OnClickButton = std::function<void()>;

    Ref<SceneObject> _Obj_Button, _Obj_Help;
    Ref<Text> _Text_Button, Text_EscapeMsg;

    // Shows the button, with the message under it. What it does, AddButtonLisner says.
    void SetButton(const std::string& Button_Name, const std::string& Msg);
    void OnOffButton(bool IsOn); // shows or hides the button and its message
    // Keys are free names, by which a listener can be removed again.
    bool AddButtonLisner(const std::string& Key, Dele_OnClickButton dele_OnClickButton); // false when the key is in use
    bool RemoveLisner(const std::string& Key); // false when the key is unknown; without any listener the button goes
    void OnClick();                            // calls them all
    void Clear_On_MapLoad();                   // ends the countdown, and removes the button with its listeners
    void ActiveQuestHelp();                    // shows the help button if the table has help for a quest on this map
    void ClickHelp();

protected:
    std::string TextOf(double left, double whole) const override;
    void Changed() override { ActiveQuestHelp(); }

private:
    Dictionary<std::string, Dele_OnClickButton> DicEvent;
};
