// What was told to everybody can be read again in the older menu: what operators say, which events begin, what a level
// opens and which boss comes.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Text;

class ListItem_Schedule : public Component {
public:
    void SetPush(const std::string& title, const std::string& content);
    void ClickListItem(); // shows all of it

    Ref<Text> Text_Title, Text_Content;

    ListItem_Schedule() : Component(Steps::None) {}
};

class ScheduleAndPushCon : public Component {
public:
    static void SetPushNotice(const std::string& content); // it was just told
    static void Open();                                    // the newest first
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
