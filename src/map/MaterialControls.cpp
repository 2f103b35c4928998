#include "map/MaterialControls.h"

#include "engine/ui/Image.h"
#include "engine/world/Material.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Renderer.h"

COMPONENT(RendererMaterialControl, Component, FIELDS(_ParamType, _ParamName, _ParamValue, _ParamColor, _Renderer),
          ACTIONS())
COMPONENT(ParticleMaterialControl, Component,
          FIELDS(_ParamType, _ParamName, _ParamValue, _ParamColor, _ParticleRenderer), ACTIONS())
COMPONENT(ImageMaterialControl, Component,
          FIELDS(_ParamType, _ParamName, _ParamValue, _ParamColor, _ParamType2, _ParamName2, _ParamValue2, _ParamColor2,
                 _Image),
          ACTIONS())
COMPONENT(ShaderParamChg_Float, Component,
          FIELDS(_fValue_Params, _str_ParamsName, _fValue_Params2, _str_ParamsName2, _fValue_Params3, _str_ParamsName3,
                 _fValue_Params4_Color, _fHDR, _str_ParamsName4_Color),
          ACTIONS())
COMPONENT(PlayerSkipObject, Component, FIELDS(_Renderers), ACTIONS())
COMPONENT(SetSortLayer, Component, FIELDS(layerName, layerOrder), ACTIONS())

static Color Brighter(const Color& color, float by) {
    return {color.R * by, color.G * by, color.B * by, 1};
}

void MaterialControl::Set(Material& material, MATERIAL_PARAM_TYPE type, const std::string& name, float value,
                          const Color& color) {
    if (!material.Has(name)) return;
    if (type == MATERIAL_PARAM_TYPE::FLOAT) material.SetFloat(name, value);
    if (type == MATERIAL_PARAM_TYPE::COLOR) material.SetColor(name, Brighter(color, value));
}

void RendererMaterialControl::Step() {
    if (!_Renderer) return;
    for (const std::shared_ptr<Material>& material : _Renderer->Materials())
        if (material) SetMaterial(*material);
}
void ParticleMaterialControl::Step() {
    if (_ParticleRenderer && _ParamType == MATERIAL_PARAM_TYPE::COLOR)
        _ParticleRenderer->StartColor = Brighter(_ParamColor, _ParamValue);
}
void ImageMaterialControl::Step() {
    if (!_Image) return;
    const auto show = [this](MATERIAL_PARAM_TYPE type, const Color& color, float value) {
        if (type == MATERIAL_PARAM_TYPE::COLOR)
            _Image->SetColor(Brighter(color, value).WithAlpha(_Image->GetColor().A));
    };
    show(_ParamType, _ParamColor, _ParamValue);
    show(_ParamType2, _ParamColor2, _ParamValue2);
}

void ShaderParamChg_Float::Fun_ShaderValueChange(const std::string& name, float value) {
    if (!name.empty() && _TargetMaterial->GetFloat(name) != value) _TargetMaterial->SetFloat(name, value);
}
void ShaderParamChg_Float::Fun_ShaderColorValueChange(const std::string& name, const Color& color, float hdr) {
    if (!name.empty()) _TargetMaterial->SetColor(name, Brighter(color, hdr));
}
void ShaderParamChg_Float::Step() {
    if (!_TargetMaterial) return;
    Fun_ShaderValueChange(_str_ParamsName, _fValue_Params);
    Fun_ShaderValueChange(_str_ParamsName2, _fValue_Params2);
    Fun_ShaderValueChange(_str_ParamsName3, _fValue_Params3);
    Fun_ShaderColorValueChange(_str_ParamsName4_Color, _fValue_Params4_Color, _fHDR);
}

void PlayerSkipObject::Enabled() {
    constexpr int WithGround = 2000;
    for (const Ref<Renderer>& renderer : _Renderers)
        if (renderer)
            for (const std::shared_ptr<Material>& material : renderer->Materials())
                if (material) material->RenderQueue = WithGround;
}

void SetSortLayer::Started() {
    const Ref<Renderer> renderer = GetComponent<Renderer>();
    if (!renderer) return;
    renderer->SortingLayer = layerName;
    renderer->SortingOrder = layerOrder;
}
