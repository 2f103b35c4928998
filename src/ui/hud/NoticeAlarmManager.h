// The line that tells notices of the server, of castles and events, piece by piece.
#pragma once

#include "engine/Component.h"
#include "game/GameScreen.h"

class Text;

class NoticeAlarmManager : public Component {
public:
    // Takes the place of the one that is shown. Each piece goes into the chat as well. The heading tells what it is
    // about where its words don't.
    void SetAlarm(const GameScreen::Banner& banner, const std::string& heading = "");
    void LeadToSiege(); // a press on what was just told opens the ways there
    void SiegeIsOver(); // so that nothing leads there any more
    void ClickNotice(); // otherwise shows all of it
    void SceneMove();   // ends it

    Ref<SceneObject> Plate; // what is seen of it when its turn comes (MessageTurns)
    Ref<Text> Text_Notice, Text_Heading;
    Ref<SceneObject> Heading;      // the plate of that one
    Ref<SceneObject> CelebrateEff; // may be missing

    NoticeAlarmManager() : Component(Steps::None) {}

private:
    void SetHeading(const std::string& heading);
    Routine Tell(std::string notice);
    void End();
    float fWait = 0, fWaitL = 0; // seconds for each piece of the text, and for the last one
    std::string strSound, whole;
    bool isOfSiege = false;
    RunningRoutine corRoutine;
};
