// Switches the material of a part of a model between its normal kind and the one that lets it dissolve.
#pragma once

#include "engine/Component.h"

class Material;
class Renderer;

class CutoutSetting : public Component {
public:
    void CutOutOnOff(bool On); // (CutoutSetting.cpp)

    Ref<Renderer> _Renderer;                           // the one on the same object when left out
    std::shared_ptr<Material> _Cutout_On, _CutOut_Off; // with and without

    CutoutSetting() : Component(Steps::None) {}

protected:
    void Started() override;

private:
    std::string onName, offName;
};
