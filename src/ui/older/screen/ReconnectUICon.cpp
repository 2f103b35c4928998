/*
 * Asks the network object to connect again and then hides the question, whatever came of the
 * attempt.
 */
#include "ui/older/screen/ReconnectUICon.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "requests/NetworkMain.h"

COMPONENT(ReconnectUICon, Component, FIELDS(InnerContainer), ACTIONS(ClickConnect))

void ReconnectUICon::ClickConnect() {
    Game().networkMain->Reconnect();
    InnerContainer->SetActive(false);
}
