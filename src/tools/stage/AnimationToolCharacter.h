// The figure that the animation tool shows, with its horse and flag.
#pragma once

#include "engine/Component.h"

class Model;
class ModelSocket;
enum class MODEL_EFFECT_TYPE : int32_t;
enum class TOOL_ANIMATION_TYPE : int32_t;

class AnimationToolCharacter : public Component {
public:
    void Initialize(const Ref<Model>& CharacterModel);
    void SetHorse(const Ref<Model>& Horse, const Ref<Model>& Flag); // null: the figure gets off
    // Starts a movement. One that is already running goes on, unless it is a single action such as a blow, which starts
    // again.
    void SetAnimation(TOOL_ANIMATION_TYPE AnimationType);

    float _MoveAnimationSpeed = 1; // see ToolStage::PaceOf

    AnimationToolCharacter() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Seat();
    void PlayIdle(float way);
    void PlayOnce(const char* animation, std::optional<MODEL_EFFECT_TYPE> effect);
    // A movement for the figure, its horse and its flag together. Without a value for Run or Idle the last one remains.
    struct Riding {
        std::optional<float> Run, Idle;
        const char* Animation = nullptr;
    };
    void OnHorse(const Riding& movement);
    Routine ModelEffectStop();

    Ref<ModelSocket> _ModelSocket, _HorseModelSocket, _FlagModelSocket;
    TOOL_ANIMATION_TYPE _CurrentAni{};
};
