// Parts of templates that set how something looks anew in each frame, so that clips can change it. Materials belong to
// art that figures don't have yet (see engine/world/Material.h), so what only changes a material isn't seen.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/EnumMember.h"
#include "engine/Math.h"

class Camera;
class Image;
class Material;
class ParticleSystem;
class Renderer;

enum class MATERIAL_PARAM_TYPE : int32_t { NONE = 0, FLOAT = 1, COLOR = 2 };
EnumMembers MembersOf(MATERIAL_PARAM_TYPE);

// Sets a property of all materials of a renderer. Others with the same materials stay as they are.
class RendererMaterialControl : public Component {
public:
    Ref<Renderer> _Renderer; // null: the one on the same object, as for the next two classes
    MATERIAL_PARAM_TYPE _ParamType{};
    std::string _ParamName;
    float _ParamValue = 0; // the number or, for a colour, by how much it is multiplied
    Color _ParamColor;

protected:
    void Created() override;
    void Step() override;
};

// Particles and images have no materials, so these two set their colours, and keep their opacity.
class ParticleMaterialControl : public Component {
public:
    Ref<ParticleSystem> _ParticleRenderer;
    MATERIAL_PARAM_TYPE _ParamType{}; // only COLOR does something
    float _ParamValue = 0;
    Color _ParamColor;

protected:
    void Created() override;
    void Step() override;
};
class ImageMaterialControl : public Component {
public:
    Ref<Image> _Image;
    MATERIAL_PARAM_TYPE _ParamType1{}, _ParamType2{}; // the second colour takes the place of the first
    float _ParamValue1 = 0, _ParamValue2 = 0;
    Color _ParamColor1, _ParamColor2;

protected:
    void Created() override;
    void Step() override;
};

// Keeps up to three numbers and a colour of a material at these values. A property without a name is left alone.
class ShaderParamChg_Float : public Component {
public:
    std::shared_ptr<Material> _TargetMaterial; // null: the first one of the renderer on the same object
    std::string _str_ParamsName, _str_ParamsName2, _str_ParamsName3, _str_ParamsName4_Color;
    float _fValue_Params = 0, _fValue_Params2 = 0, _fValue_Params3 = 0;
    Color _fValue_Params4_Color;
    float _fHDR = 1; // the colour is multiplied by it

    static std::shared_ptr<Material> FirstOn(const SceneObject& object); // null if its renderer has none

protected:
    void Step() override;
};

// Puts the materials of its renderers among those that are drawn with the ground.
class PlayerSkipObject : public Component {
public:
    List<Ref<Renderer>> _Renderers; // may contain nulls

    PlayerSkipObject() : Component(Steps::None) {}

protected:
    void Enabled() override;
};
// Water is drawn after the ground below it.
class WaterObject : public Component {
public:
    void Apply();

    List<Ref<Renderer>> _Renderers; // may contain nulls

    WaterObject() : Component(Steps::None) {}

protected:
    void Enabled() override { Apply(); }
};

// Gives the cloth of a flag another shader from the front, from behind and from its edge.
class FlagCullSetter : public Component {
public:
    enum class State { None, Front, Both, Back };

    std::string frontShader, backShader, bothShader;
    Ref<Renderer> renderer; // its second material is the cloth
    State state{};          // the side that the camera sees

protected:
    void Enabled() override;
    void Step() override;

private:
    Ref<Camera> targetCam;
};

// Gives a picture in the field its place among those that stand there, see Renderer.
class SetSortLayer : public Component {
public:
    std::string layerName = "default";
    int layerOrder = 0;

protected:
    void Started() override;
};
