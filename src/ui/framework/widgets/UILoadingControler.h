// Covers the screen while the input is locked. A sign appears only when that takes longer.
#pragma once

#include "engine/Component.h"

class Text;

class UILoadingControler : public Component {
public:
    Ref<SceneObject> Image_LoadingSpriteAnim;
    Ref<Text> Text_Lock;   // a text of the layout, shown until the first request that takes longer; empty in ours
    bool bLoading = false; // the cover lies over the screen; the back key does nothing then

    void UIStartLoading(); // covers the screen
    void UIEndLoading();   // uncovers it
    void SpriteAnimOn();   // called by itself when it takes longer: shows the sign

    UILoadingControler() : Component(Steps::None) {}
};
