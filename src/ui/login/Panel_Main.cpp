/*
 * Switches between the main panel and the inner one, hiding one and showing the other.
 */
#include "ui/login/Panel_Main.h"

#include "engine/SceneObject.h"

COMPONENT(Panel_Main, Component, FIELDS(_Panel_Main, _Panel_InnerMain), ACTIONS(InnerMainOpen, InnerMainClose))

void Panel_Main::Show(bool inner) {
    _Panel_Main->SetActive(!inner);
    _Panel_InnerMain->SetActive(inner);
}
