// Small panels of the older main screen that tell of events and pushes. What they show goes into the chat as well; a
// press shows it whole in the dialog, and its answer closes them.
#pragma once

#include "engine/Component.h"

class Animation;
class Text;

class EventScheduleManager : public Component {
public:
    void SetPush(const std::string& title, const std::string& content);
    void ClickPush();
    void ConfirmRecive(bool bConfirm);
    void Close();
    void SetOff();

    Ref<Text> Text_Title, Text_Content;
    Ref<Animation> anim;
    std::string strTitle, strContent;

    EventScheduleManager() : Component(Steps::None) {}
};

class ForegroundPushManager : public EventScheduleManager {
public:
    void SetPush(const std::string& title, const std::string& content, bool push = true);

    Ref<SceneObject> Image_Push;
};

// --- Both in one panel

class ListItem_Schedule : public Component {
public:
    void SetPush(const std::string& title, const std::string& content, bool push = true);
    void ClickListItem();
    void ConfirmRecive(bool bConfirm);
    void ClickClose();

    Ref<Text> Text_Title, Text_Content;
    Ref<SceneObject> Image_Push;
    bool bOpen = false; // shows a push that nobody has closed

    ListItem_Schedule() : Component(Steps::None) {}

private:
    void Show(const std::string& title, const std::string& content, bool push);
};

class ScheduleAndPushCon : public Component {
public:
    void ListItemClose(); // a row has closed

    Ref<::ListItem_Schedule> ListItem_PushNotice, ListItem_Schedule;
    Ref<Animation> anim;

    ScheduleAndPushCon() : Component(Steps::None) {}
};
