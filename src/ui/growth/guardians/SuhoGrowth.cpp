/*
 * Connects a panel to the guardians' window above it in the scene; the window is looked up on each
 * call, so a panel must lie beneath one.
 */
#include "ui/growth/guardians/SuhoGrowth.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "ui/growth/guardians/UICon_Suho.h"

COMPONENT(SuhoGrowth, Component, FIELDS(), ACTIONS(Open, Close, OpenOther))

UICon_Suho& SuhoGrowth::Window() const {
    return *Object().GetComponentInParent<UICon_Suho>();
}
Control_SuhoInfo_Combine& SuhoGrowth::Info() const {
    return *Window().Control_SuhoInfo_Combine;
}

void SuhoGrowth::OpenOther(const std::string& panel) {
    Window().OpenGrowth(panel);
}
