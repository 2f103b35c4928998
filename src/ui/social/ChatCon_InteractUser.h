// The popup about the author of a chat line. It opens where the player has pressed, and a press beside it closes it.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/social/PlayerActions.h"

class RectTransform;

class ChatCon_InteractUser : public UICon, public PlayerActions {
public:
    using UICon::Open;
    void Open(int ChatDicKey); // stays closed for the player's own lines
    void Close() override;

    Ref<RectTransform> CloseButton; // covers the screen behind the popup, so that a press there closes it

protected:
    void ActionTaken() override { Close(); }
};
