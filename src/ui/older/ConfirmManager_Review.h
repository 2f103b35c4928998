// Asks the player to answer a survey, for which there is a gift.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"

using Delegate_ConfirmReceive_Review = Callback<void(bool bConfirm)>;

class ConfirmManager_Review : public Component {
public:
    void SetConfirm(Delegate_ConfirmReceive_Review dele);
    void ClickConfirm();
    void ClickCancel(); // stays open; whoever has asked closes it
    void Close() { ClickCancel(); }

    ConfirmManager_Review() : Component(Steps::None) {}

private:
    Delegate_ConfirmReceive_Review Receive;
};
