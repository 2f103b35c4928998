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
    void SetHorse(const Ref<Model>& Horse, const Ref<Model>& Flag); // none dismounts
    // The movement that goes on already isn't begun again; those that end by themselves are.
    void SetAnimation(TOOL_ANIMATION_TYPE AnimationType);

    float _MoveAnimationSpeed = 1.7f; // of walking and running

    AnimationToolCharacter() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Seat();
    void PlayIdle(float way);
    void PlayOnce(const char* animation, std::optional<MODEL_EFFECT_TYPE> effect);
    // All three move together. Of the ways of running and of idling the last one stays where none is given.
    struct Riding {
        std::optional<float> Run, Idle;
        const char* Animation = nullptr;
    };
    void OnHorse(const Riding& movement);
    Routine ModelEffectStop();

    Ref<ModelSocket> _ModelSocket, _HorseModelSocket, _FlagModelSocket;
    TOOL_ANIMATION_TYPE _CurrentAni{};
};
