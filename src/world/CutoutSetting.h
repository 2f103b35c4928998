// Switches the material of a part of a model between its normal kind and the one that lets it dissolve. Only models
// with materials of their own need it. None of ours has any: they are drawn as figures, which dissolve by themselves.
#pragma once

#include "engine/Component.h"

class Material;
class Renderer;

class CutoutSetting : public Component {
public:
    void CutOutOnOff(bool On); // (CutoutSetting.cpp)

    Ref<Renderer> _Renderer;                           // empty: the renderer of the same object
    std::shared_ptr<Material> _Cutout_On, _CutOut_Off; // with dissolving, and without

    CutoutSetting() : Component(Steps::None) {}

protected:
    void Started() override;

private:
    std::string onName, offName;
};
