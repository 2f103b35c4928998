// Lies over the screen while a request is pending. Only a longer wait shows a sign.
#pragma once

#include "engine/Component.h"

class Text;

class UILoadingControler : public Component {
public:
    Ref<SceneObject> Image_LoadingSpriteAnim;
    Ref<Text> Text_Lock;   // only for the first moment; the usual layout leaves it empty
    bool bLoading = false; // the back key does nothing meanwhile

    void UIStartLoading();
    void UIEndLoading();
    void SpriteAnimOn();

    UILoadingControler() : Component(Steps::None) {}
};
