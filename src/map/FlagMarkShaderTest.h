// Paints the clan's mark on the flag of a mount. It isn't a test, despite its name.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;
class Renderer;

class FlagMarkShaderTest : public Component {
public:
    void ChangeMark(const Ref<Image>& texture_In, const Ref<Image>& texture_Out, const Color& inColor,
                    const Color& outColor);
    void Clear(); // for a player whose clan has no mark

    Ref<Renderer> mat_Flag; // its second material is the cloth; null if the flag is drawn as a Figure

    FlagMarkShaderTest() : Component(Steps::None) {}
};
