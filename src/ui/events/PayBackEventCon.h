// The page that tells how many diamonds come back for what was paid.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class PayBackEventCon : public Component {
public:
    void Open();
    void ClickPayBackRequest();

    Ref<Text> _Text_Payment, _Text_PayBackDia, Text_PayBackTitle, Text_Request, _Text_EventPeriod;
    Ref<Image> Button_Request;
    Ref<SceneObject> _OpenLockCon; // while the event doesn't run

    PayBackEventCon() : Component(Steps::None) {}
};
