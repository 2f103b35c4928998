/*
 * Passes two presses on: one to the awakening panel's own ClickIcon, the other to UIManager, which
 * has to exist by then and opens UICon_Awakening.
 */
#include "ui/growth/BaseScreenGrowth.h"

#include "ui/character/CelebrationResult.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/awakening/BaseScreenCon_Awake.h"
#include "ui/growth/training/BSUI_TrainingInfo.h"

COMPONENT(BaseScreenGrowth, Component, FIELDS(Awakenings, Training, Celebration), ACTIONS(ClickAwakenings, ClickTree))

void BaseScreenGrowth::ClickAwakenings() {
    Awakenings->ClickIcon();
}
void BaseScreenGrowth::ClickTree() {
    UIManager::instance->UIOpen(enum_UICon::UICon_Awakening);
}
