/*
 * Sends the server a quiz move with the value Out; nothing changes on the client here.
 */
#include "ui/events/Button_QuizWarp.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "protocol/Events.h"
#include "requests/NetworkMain.h"

COMPONENT(Button_QuizWarp, Component, FIELDS(), ACTIONS(ClickWarp))

void Button_QuizWarp::ClickWarp() {
    Game().networkMain->SendQuizMove(CP_Quiz_Move::Out);
}
