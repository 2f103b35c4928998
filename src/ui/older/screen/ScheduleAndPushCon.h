// The list of announcements in the older menu, where the player can read them again: messages of operators, events that
// begin, what a new level opens, and bosses that appear.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Text;

struct KeptNotice {
    int Number = 0; // tells it from the others
    std::string Title, Content;
    bool IsPush = false; // a message of the operators
};

class ListItem_Schedule : public Component {
public:
    void SetPush(const KeptNotice& notice, bool push = true); // push: with the mark of messages
    void SetSchedule(const KeptNotice& notice) { SetPush(notice, false); }
    void ClickListItem(); // shows the whole text; who has read it closes the row
    void ClickClose();

    Ref<Text> Text_Title, Text_Content;
    Ref<SceneObject> Image_Push;

    ListItem_Schedule() : Component(Steps::None) {}

private:
    KeptNotice shown; // a count-down has several lines, of which the row shows the first
};

class ScheduleAndPushCon : public Component {
public:
    // Add an announcement that was just made: a message of the operators, or what begins, opens or comes.
    static void SetPushNotice(const std::string& content) { Add(content, true); }
    static void SetSchedule(const std::string& content) { Add(content, false); }
    static void Open();                    // shows the list; the newest announcement comes first
    static void ListItemClose(int number); // takes a notice off the list, and closes the list with the last one
    void Close();

    List<Ref<::ListItem_Schedule>> ListItem_Schedule;
    Ref<SceneObject> Text_None;
    Ref<Animation> anim; // the list slides out

    ScheduleAndPushCon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    static void Add(const std::string& content, bool isPush);
    void Fill();

    List<KeptNotice> notices;
    int lastNumber = 0;
};
