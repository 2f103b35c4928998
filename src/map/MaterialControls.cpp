/*
 * Carries values from component fields over to materials, particles, images and renderers. Most of
 * these classes write in Step, so a field that a clip changes takes effect without further calls.
 * PlayerSkipObject, WaterObject and SetSortLayer have no Step and write only when they are
 * enabled, applied or started. Where a target can't be found, the component does nothing.
 */
#include "map/MaterialControls.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/world/Camera.h"
#include "engine/world/Material.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Renderer.h"

COMPONENT(RendererMaterialControl, Component, FIELDS(_Renderer, _ParamType, _ParamName, _ParamValue, _ParamColor),
          ACTIONS())
COMPONENT(ParticleMaterialControl, Component, FIELDS(_ParticleRenderer, _ParamType, _ParamValue, _ParamColor),
          ACTIONS())
COMPONENT(ImageMaterialControl, Component,
          FIELDS(_Image, _ParamType1, _ParamValue1, _ParamColor1, _ParamType2, _ParamValue2, _ParamColor2), ACTIONS())
COMPONENT(ShaderParamChg_Float, Component,
          FIELDS(_str_ParamsName, _fValue_Params, _str_ParamsName2, _fValue_Params2, _str_ParamsName3, _fValue_Params3,
                 _str_ParamsName4_Color, _fValue_Params4_Color, _fHDR),
          ACTIONS())
COMPONENT(PlayerSkipObject, Component, FIELDS(_Renderers), ACTIONS())
COMPONENT(WaterObject, Component, FIELDS(_Renderers), ACTIONS())
COMPONENT(FlagCullSetter, Component, FIELDS(frontShader, backShader, bothShader, renderer), ACTIONS())
COMPONENT(SetSortLayer, Component, FIELDS(layerName, layerOrder), ACTIONS())

EnumMembers MembersOf(MATERIAL_PARAM_TYPE) {
    using enum MATERIAL_PARAM_TYPE;
    static constexpr EnumMember names[] = {{NONE, "NONE"}, {FLOAT, "FLOAT"}, {COLOR, "COLOR"}};
    return names;
}

// Scales the three colour parts but not the opacity, and drops the opacity of the given colour:
// (0.5, 0.2, 0, 0.3) by 2 becomes (1, 0.4, 0, 1). Callers that want to keep an opacity have to
// pass it. Results above 1 aren't cut off.
static Color Multiplied(const Color& color, float by, float alpha = 1) {
    return {color.R * by, color.G * by, color.B * by, alpha};
}

void RendererMaterialControl::Created() {
    if (!_Renderer) _Renderer = GetComponent<Renderer>();
}
void RendererMaterialControl::Step() {
    if (!_Renderer) return;
    for (const std::shared_ptr<Material>& material : _Renderer->Materials()) {
        // A renderer may mix materials, so those without this property are passed over.
        if (!material || !material->Has(_ParamName)) continue;
        if (_ParamType == MATERIAL_PARAM_TYPE::FLOAT) material->SetFloat(_ParamName, _ParamValue);
        if (_ParamType == MATERIAL_PARAM_TYPE::COLOR)
            material->SetColor(_ParamName, Multiplied(_ParamColor, _ParamValue));
    }
}

void ParticleMaterialControl::Created() {
    if (!_ParticleRenderer) _ParticleRenderer = GetComponent<ParticleSystem>();
}
void ParticleMaterialControl::Step() {
    if (!_ParticleRenderer || _ParamType != MATERIAL_PARAM_TYPE::COLOR) return;
    Color& color = _ParticleRenderer->StartColor;
    // The right side is worked out before the assignment, so color.A is still the opacity that the
    // particles had.
    color = Multiplied(_ParamColor, _ParamValue, color.A);
}

void ImageMaterialControl::Created() {
    if (!_Image) _Image = GetComponent<Image>();
}
void ImageMaterialControl::Step() {
    if (!_Image) return;
    // Read anew in each step, so that a fade made by somebody else isn't undone by the new colour.
    const float alpha = _Image->GetColor().A;
    if (_ParamType2 == MATERIAL_PARAM_TYPE::COLOR)
        _Image->SetColor(Multiplied(_ParamColor2, _ParamValue2, alpha));
    else if (_ParamType1 == MATERIAL_PARAM_TYPE::COLOR)
        _Image->SetColor(Multiplied(_ParamColor1, _ParamValue1, alpha));
}

// Hands out the shared material itself, so what Step sets on it is also seen on any other renderer
// that holds the same one.
std::shared_ptr<Material> ShaderParamChg_Float::FirstOn(const SceneObject& object) {
    const Ref<Renderer> renderer = object.GetComponent<Renderer>();
    return renderer && !renderer->SharedMaterials.Empty() ? renderer->SharedMaterials[0] : nullptr;
}
void ShaderParamChg_Float::Step() {
    // Looked up in each step when no target is set, so a material that is exchanged on the
    // renderer is picked up.
    const std::shared_ptr<Material> material = _TargetMaterial ? _TargetMaterial : FirstOn(Object());
    if (!material) return;
    // The pairs hold pointers to the names, which spares copying three strings in each frame.
    for (const auto& [name, value] : {std::pair(&_str_ParamsName, _fValue_Params),
                                      {&_str_ParamsName2, _fValue_Params2},
                                      {&_str_ParamsName3, _fValue_Params3}})
        if (!name->empty()) material->SetFloat(*name, value);
    if (!_str_ParamsName4_Color.empty())
        material->SetColor(_str_ParamsName4_Color, Multiplied(_fValue_Params4_Color, _fHDR));
}

// Materials with a lower number are drawn first, so those that PlayerSkipObject sets to 2000 come
// before water at 2800.
static void DrawAt(int queue, const List<Ref<Renderer>>& renderers) {
    for (const Ref<Renderer>& renderer : renderers) {
        if (!renderer) continue;
        for (const std::shared_ptr<Material>& material : renderer->Materials())
            if (material) material->RenderQueue = queue;
    }
}
void PlayerSkipObject::Enabled() {
    constexpr int WithGround = 2000;
    DrawAt(WithGround, _Renderers);
}
// Public because MapObjectSocket::MakePieces calls it again after each piece that it makes.
void WaterObject::Apply() {
    constexpr int AfterGround = 2800;
    DrawAt(AfterGround, _Renderers);
}

void FlagCullSetter::Enabled() {
    // A flag that hangs below a camera is judged from that one, others from the main camera. The
    // choice is made only on enabling.
    targetCam = Object().GetComponentInParent<Camera>();
    if (!targetCam) targetCam = Camera::Main();
}
void FlagCullSetter::Step() {
    enum { Pole, Cloth };
    if (!targetCam || !renderer || !renderer->SharedMaterials.Has(Cloth)) return;
    constexpr float Edge = 0.17364822f; // the sine of 10 degrees
    // Both directions have length 1, so this is the sine of the angle between the view and the
    // plane of the cloth. 0.5 is the front and -0.5 the back, while 0.1 is less than Edge: the
    // cloth is seen almost from its edge and gets bothShader.
    const float turned = Vector3::Dot(targetCam->Object().Forward(), Object().Right());
    const State seen = std::abs(turned) < Edge ? State::Both : turned > 0 ? State::Front : State::Back;
    // Stores the new side and compares the old one with it, so the shader is set only when the
    // side changes. As state begins with None, the first step that gets here sets it too. A shader
    // name changed meanwhile has no effect until the flag turns.
    if (std::exchange(state, seen) == seen) return;
    if (const std::shared_ptr<Material>& cloth = renderer->Materials()[Cloth])
        cloth->Shader = seen == State::Both ? bothShader : seen == State::Front ? frontShader : backShader;
}

// The fields are read only here, so changing them afterwards doesn't move the picture.
void SetSortLayer::Started() {
    const Ref<Renderer> renderer = GetComponent<Renderer>();
    if (!renderer) return;
    renderer->SortingLayer = layerName;
    renderer->SortingOrder = layerOrder;
}
