/*
 * Plays its own opening sound, but only while GameMain::Instance is set.
 */
#include "ui/framework/DialogWindow.h"

#include "game/GameMain.h"

COMPONENT(DialogWindow, UICon, FIELDS(), ACTIONS())

void DialogWindow::OpenSound() {
    if (GameMain::Instance) Play_Sound("Sound_UI_Open");
}
