// Covers the screen while a request is pending. A sign appears only when it takes longer.
#pragma once

#include "engine/Component.h"

class Text;

class UILoadingControler : public Component {
public:
    Ref<SceneObject> Image_LoadingSpriteAnim;
    Ref<Text> Text_Lock;   // shown only for the first moment; empty in the usual layout
    bool bLoading = false; // the back key does nothing while this is true

    void UIStartLoading();
    void UIEndLoading();
    void SpriteAnimOn();

    UILoadingControler() : Component(Steps::None) {}
};
