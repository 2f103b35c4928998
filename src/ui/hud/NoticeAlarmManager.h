// The line that shows notices of the server, of castles and of events, one part of the text after the other.
#pragma once

#include "engine/Component.h"
#include "game/GameScreen.h"

class Text;

class NoticeAlarmManager : public Component {
public:
    // Replaces the notice that is shown. Each part of the text also goes into the chat.
    void SetAlarm(const GameScreen::Banner& banner);
    void SceneMove(); // ends the notice at once, as when the map changes

    Ref<SceneObject> Plate; // with the text, its heading and its background
    Ref<Text> Text_Notice, Text_Heading;
    Ref<SceneObject> Heading;      // the background of the heading
    Ref<SceneObject> CelebrateEff; // can be null

    NoticeAlarmManager() : Component(Steps::None) {}

private:
    void SetHeading(const std::string& heading);
    Routine Tell(GameScreen::Banner notice);
    RunningRoutine corRoutine;
};
