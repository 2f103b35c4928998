/*
 * Turns the blur of the field, and on request that of the interface, on and off together with its
 * object. BlurOff reads both flags anew, so they must not change between the two calls, or
 * something stays hidden or blurred.
 */
#include "ui/framework/widgets/BlurOnOff.h"

#include "game/GameMain.h"
#include "map/PostProcessManage.h"
#include "ui/framework/UIManager.h"

COMPONENT(BlurOnOff, Component, FIELDS(_bUIRemove, _bUIBlur), ACTIONS(BlurOn, BlurOff))

void BlurOnOff::BlurOn() {
    if (!GameMain::Instance) return;
    // Comes before the check for a camera action, so the interface is hidden even when the blur is
    // left to that action.
    if (_bUIRemove && UIManager::instance) UIManager::instance->UIInvisibleInut(&Object());
    Ref<PostProcessManage> field = Game()._PostProcessManage, interface = Game()._UIPostProcessManage;
    // A camera action blurs the field already.
    if (field && (field->GetSideBlurCheck() || field->GetChromaticAberrationCheck())) return;
    if (field) field->SetConfirmUI(true);
    if (_bUIBlur && interface) interface->SetConfirmUI(true);
}

void BlurOnOff::BlurOff() {
    if (!GameMain::Instance) return;
    Ref<PostProcessManage> field = Game()._PostProcessManage, interface = Game()._UIPostProcessManage;
    if (field) field->SetConfirmUI(false);
    if (_bUIBlur && interface) interface->SetConfirmUI(false);
    if (_bUIRemove && UIManager::instance) UIManager::instance->UIInvisibleRemove(&Object());
}
