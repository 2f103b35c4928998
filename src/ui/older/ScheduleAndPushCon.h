// What a level will open and who will be summoned stays on the screen until the player has read it.
#pragma once

#include "engine/Component.h"

class Text;

class ListItem_Schedule : public Component {
public:
    void SetPush(const std::string& title, const std::string& content);
    void ClickListItem(); // shows it in a dialog, whose answer closes it
    void ClickClose();

    Ref<Text> Text_Title, Text_Content;

    ListItem_Schedule() : Component(Steps::None) {}
};

class ScheduleAndPushCon : public Component {
public:
    void SetPushNotice(const std::string& title, const std::string& content); // a level
    void SetSchedule(const std::string& title, const std::string& content);   // somebody who comes

    Ref<::ListItem_Schedule> ListItem_PushNotice, ListItem_Schedule;

    ScheduleAndPushCon() : Component(Steps::None) {}
};
