// A flag looks different from the front, from behind and from the edge.
#pragma once

#include "engine/Component.h"

class Camera;
class Renderer;
enum class FlagCullSetter_State : int32_t;

class FlagCullSetter : public Component {
public:
    std::string frontShader, backShader, bothShader;
    Ref<Renderer> renderer; // its second material is the cloth
    FlagCullSetter_State state{};

protected:
    void Enabled() override;
    void Step() override;

private:
    Ref<Camera> targetCam;
};
