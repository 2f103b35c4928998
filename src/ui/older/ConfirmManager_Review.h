// Asks the player to take part in a survey. He gets a gift for it.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"

using Delegate_ConfirmReceive_Review = Callback<void(bool bConfirm)>;

class ConfirmManager_Review : public Component {
public:
    void SetConfirm(Delegate_ConfirmReceive_Review dele);
    void ClickConfirm();
    void ClickCancel(); // doesn't close the dialog; the caller does that

    ConfirmManager_Review() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive_Review Receive;
};
