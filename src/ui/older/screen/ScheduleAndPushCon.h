// The list of announcements in the older menu, where the player can read them again: messages of operators, events that
// begin, what a new level opens, and bosses that appear.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class ListItem_Schedule : public Component {
public:
    void SetPush(const std::string& title, const std::string& content);
    void ClickListItem(); // shows the whole text

    Ref<Text> Text_Title, Text_Content;

    ListItem_Schedule() : Component(Steps::None) {}

private:
    std::string whole; // a count-down has several lines, of which the row shows the first
};

class ScheduleAndPushCon : public Component {
public:
    static void SetPushNotice(const std::string& content); // adds an announcement that was just made
    static void Open();                                    // shows the list; the newest announcement comes first
    void Close();

    List<Ref<::ListItem_Schedule>> ListItem_Schedule;
    Ref<SceneObject> Text_None;

    ScheduleAndPushCon() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    void Fill();

    struct Notice {
        std::string Title, Content;
    };
    List<Notice> notices;
};
