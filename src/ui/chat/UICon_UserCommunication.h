// The popup about somebody in the window of friends. A press beside it closes it.
#pragma once

#include "engine/Component.h"
#include "ui/social/PlayerActions.h"

class RectTransform;

class UICon_UserCommunication : public Component, public PlayerActions {
public:
    void Open(uint32_t charUnique, const std::string& Name); // does nothing for the player's own character
    void Close();
    void SetPosition(); // moves the popup to the last press

    Ref<SceneObject> _obj_CommunicationUser; // the popup itself
    Ref<RectTransform> CloseButton;          // covers the screen behind the popup

    UICon_UserCommunication() : Component(Steps::None) {}

protected:
    void ActionTaken() override { Close(); }
};
