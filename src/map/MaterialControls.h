// Parts of templates that keep properties of materials at values which animations change. Each works on a copy of its
// own, so that others with the same material stay as they are.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Image;
class Material;
class ParticleSystem;
class Renderer;
enum class MATERIAL_PARAM_TYPE : int32_t;

// One property by name: a number, or a colour that is multiplied by the number.
class MaterialControl : public Component {
public:
    MATERIAL_PARAM_TYPE _ParamType{};
    std::string _ParamName;
    float _ParamValue = 0;
    Color _ParamColor;

protected:
    static void Set(Material& material, MATERIAL_PARAM_TYPE type, const std::string& name, float value,
                    const Color& color);
    void SetMaterial(Material& material) const { Set(material, _ParamType, _ParamName, _ParamValue, _ParamColor); }
};

class RendererMaterialControl : public MaterialControl {
public:
    Ref<Renderer> _Renderer;

protected:
    void Step() override;
};

// Particles and images have no material of their own; a colour is theirs.
class ParticleMaterialControl : public MaterialControl {
public:
    Ref<ParticleSystem> _ParticleRenderer;

protected:
    void Step() override;
};

// Has a second property, which counts for more.
class ImageMaterialControl : public MaterialControl {
public:
    Ref<Image> _Image;
    MATERIAL_PARAM_TYPE _ParamType2{};
    std::string _ParamName2;
    float _ParamValue2 = 0;
    Color _ParamColor2;

protected:
    void Step() override;
};

// The same for a whole material, by up to three numbers and a colour.
class ShaderParamChg_Float : public Component {
public:
    void Fun_ShaderValueChange(const std::string& name, float value);
    void Fun_ShaderColorValueChange(const std::string& name, const Color& color, float hdr);

    std::shared_ptr<Material> _TargetMaterial;
    float _fValue_Params = 0, _fValue_Params2 = 0, _fValue_Params3 = 0, _fHDR = 1;
    std::string _str_ParamsName, _str_ParamsName2, _str_ParamsName3, _str_ParamsName4_Color;
    Color _fValue_Params4_Color;

protected:
    void Step() override;
};

// Drawn with the ground, below all others.
class PlayerSkipObject : public Component {
public:
    List<Ref<Renderer>> _Renderers;

    PlayerSkipObject() : Component(Steps::None) {}

protected:
    void Enabled() override;
};

class SetSortLayer : public Component {
public:
    std::string layerName = "default";
    int layerOrder = 0;

protected:
    void Started() override;
};
