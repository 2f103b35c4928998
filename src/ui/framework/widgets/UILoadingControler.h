// Covers the screen while a request is pending. A sign appears only when it takes longer.
#pragma once

#include "engine/Component.h"

class Text;

class UILoadingControler : public Component {
public:
    Ref<SceneObject> Image_LoadingSpriteAnim;
    Ref<Text> Text_Lock;   // a text of the layout, shown until a request takes longer; empty in the usual layout
    bool bLoading = false; // the back key does nothing while this is true

    void UIStartLoading();
    void UIEndLoading();
    void SpriteAnimOn(); // called by itself when it takes longer: shows the sign

    UILoadingControler() : Component(Steps::None) {}
};
