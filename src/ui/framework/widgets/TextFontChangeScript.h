// Gives labels another font.
#pragma once

#include "engine/Component.h"

class TextFontChangeScript : public Component {
public:
    void FontChange(); // of its own label

    std::string _ChangeFont;
    bool _ChildChange = false; // those below it, too

    TextFontChangeScript() : Component(Steps::None) {}

private:
    void ChangeIn(const Ref<SceneObject>& object);
};
