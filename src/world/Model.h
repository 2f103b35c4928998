// The root of every loadable body of the field: characters, pets, mounts, flags, items. It gives the rest of the client
// a small set of looks. A model without art of its own is drawn as a figure, so each look goes to both, and only the
// one that is there shows it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "world/ModelArt.h"

class Animator;
class Figure;
class HorseModel;
class ParticleSystem;
class TrailRenderer;
struct Wear;
enum class MODEL_EFFECT_TYPE : int32_t;
enum class MODEL_TYPE : int32_t;

class Model : public Component {
public:
    // --- Looks (Model.cpp)
    void SetColorOpacity(float Opacity);       // strength of the red flash of a hit, 0 to 1
    void SetOpacity(float Opacity);            // 0 to 1
    void SetDissolveColor(const Color& color); // of the edges while it dissolves
    void SetDissolveAmount(float Amount);      // 0: whole; 1: gone
    void SetAfterimage();                      // it is only a trace of a dash
    static constexpr int UsualQueue = 2700;    // of whole figures, and of parts that dissolve
    void SetRenderQueue(int RenderQueue);
    void CutOutOnOff(bool On);                    // true: its materials can dissolve
    void ClickObject(bool bClick, bool bOurSide); // the outline of the selected object
    void ChangeOutlineColor(bool IsOurSide);
    void SetPlayer(bool IsPlayer); // true: it shows through what stands in front of it

    // Puts TargetTexture on both sides of the cloth of MunpaFlag.
    void ChangeFlagImage();
    Ref<SceneObject> MunpaFlag;
    std::string TargetTexture; // the name of a picture

    // --- Pose and effects (Model.cpp)
    void SetRide(bool IsRide);                                              // sits in the saddle
    static constexpr float FirstIdle = 0, SecondIdle = 0.5f, ThirdIdle = 1; // its ways to stand idly
    void SetIdleType(float IdleType);                                       // one of these
    void CopyModel(const Ref<Model>& model);                                // takes over its pose and its look
    void EffectOn(MODEL_EFFECT_TYPE type); // the particles that belong to this animation
    void EffectOff(MODEL_EFFECT_TYPE type);
    void EffectAllOff();
    void SetAlive(bool IsAlive); // with the particles that it has while it lives
    // The neck of a mount, see HorseModel.
    void SetAngle(float Angle);
    void ResetAngle(float EndTime);
    void Initialize();

    // --- The figure of a model without art of its own (Model_Figure.cpp)
    void SetFigure(MODEL_TYPE Type, const std::string& ModelName); // one that fits the name
    // Dresses the figure unless it is disguised. With the name of a hero it also gets the colours of that hero.
    void Dress(const Wear& wear, const std::string& hero = "");
    void Hide(bool newIsHidden);
    void SetLight(const Color& color); // around a thing on the ground

    Ref<Animator> _Animator, _OtherAnimator; // the second one only shows the death pose
    List<Ref<Renderer>> _Renderers;          // its own art; may contain nulls
    Ref<HorseModel> _HorseModel;
    List<Ref<ParticleSystem>> _Attack1Effect, _Attack2Effect, _Skill1Effect, _Skill2Effect, _MoveEffect, _Idle1Effect,
        _Idle2Effect, _Idle3Effect, _AliveEffect;
    Color _HitHighlightColor_ZeroPlus{1, 0.5f, 0.5f, 1}, _HitHighlightColor_One{1, 0, 0, 1};
    float _HitHighlightPower_Zero = 1, _HitHighlightPower_One = 5;
    float _HitHighlightChance = 1; // how likely it is that a flash is shown, 0 to 1
    float _IdleType = 0;

protected:
    // --- Life (Model.cpp)
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    std::shared_ptr<Material> FindMaterialByShader(const std::string& shaderName); // of MunpaFlag
    const List<Ref<ParticleSystem>>& EffectsOf(MODEL_EFFECT_TYPE type) const;      // those that EffectOn starts

    // Whether the flash of a hit is seen is decided by chance, once for each, when its strength rises from 0.
    void RollForFlash(float strength);
    float _prevHitT = 0;         // the last strength that was set
    bool _hitFlashPassed = true; // false until the end of a flash that isn't shown
    bool _IsClick = false, _IsPlayer = false;
    List<Ref<TrailRenderer>> _AraTrails; // behind its weapon
    ModelArt art{_Renderers};

    // --- The figure (Model_Figure.cpp)
    Ref<Figure> figure;
    bool isClothed = false; // whether it wears what its player wears; disguises don't
    void ShowOnFigure();    // gives it the looks that follow
    Color flash = Color::White, mark = Color::Clear;
    float opacity = 1, dissolved = 0;
    bool isHidden = false;
};
