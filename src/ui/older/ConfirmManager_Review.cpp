/*
 * Keeps one callback, which a later SetConfirm replaces, and passes it the player's answer;
 * without a callback the answer is dropped.
 */
#include "ui/older/ConfirmManager_Review.h"

#include "engine/SceneObject.h"
#include "ui/framework/UICon.h"

COMPONENT(ConfirmManager_Review, Component, FIELDS(), ACTIONS(ClickConfirm, ClickCancel))

void ConfirmManager_Review::SetConfirm(Delegate_ConfirmReceive_Review dele) {
    Receive = std::move(dele);
}
void ConfirmManager_Review::ClickConfirm() {
    UICon::GoOutOfView(Object());
    if (Receive) Receive(true);
}
void ConfirmManager_Review::ClickCancel() {
    if (Receive) Receive(false);
}
