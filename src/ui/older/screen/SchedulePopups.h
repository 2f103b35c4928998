// Small panels that slide into the older main screen with a title and a text. The text also goes into the chat. A press
// shows it whole in the older dialog, whose answer closes the panel.
#pragma once

#include "engine/Component.h"

class Animation;
class Text;

class EventScheduleManager : public Component {
public:
    void SetPush(const std::string& title, const std::string& content); // "|" begins a new line
    void ClickPush();
    void Close();
    void SetOff();

    Ref<Text> Text_Title, Text_Content;
    Ref<Animation> anim;

    EventScheduleManager() : Component(Steps::None) {}
};

// The same with a mark for messages that were pushed.
class ForegroundPushManager : public EventScheduleManager {
public:
    void SetPush(const std::string& title, const std::string& content, bool push = true);

    Ref<SceneObject> Image_Push;
};
