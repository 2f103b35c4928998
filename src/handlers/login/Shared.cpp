/*
 * Passes the locking and unlocking of input to UIManager, if it exists.
 */
#include "handlers/login/Shared.h"

#include "ui/framework/UIManager.h"

void LockInput(UILock reason) {
    if (UIManager::instance) UIManager::instance->UILock_On(reason);
}
void UnlockInput() {
    if (UIManager::instance) UIManager::instance->UILock_Off();
}
