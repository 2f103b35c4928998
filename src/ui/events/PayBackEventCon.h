// The page of the event window that shows how many diamonds the player gets back for his payments.
#pragma once

#include "engine/Component.h"

class Text;

class PayBackEventCon : public Component {
public:
    void Open();
    void ClickPayBackRequest();

    Ref<Text> _Text_Payment, _Text_PayBackDia, Text_PayBackTitle, Text_Request, _Text_EventPeriod;
    Ref<SceneObject> _OpenLockCon; // shown while the event doesn't run

    PayBackEventCon() : Component(Steps::None) {}
};
