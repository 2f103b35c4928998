// The windows of the login scene.
#pragma once

#include "engine/Component.h"

class CreateCharManager;
class SelectCharManager;

class LoginUIMnanger : public Component {
public:
    void LoginStart(); // the login scene is ready

    Ref<SelectCharManager> SelectCharManager_;
    Ref<CreateCharManager> CreateCharManager_;
    Ref<SceneObject> Panel_Confirm_DisConnect, LoginReadyQueue;
};
