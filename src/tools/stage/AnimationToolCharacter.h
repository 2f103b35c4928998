// The figure that the animation tool shows, with its horse and flag.
#pragma once

#include "engine/Component.h"

class Model;
class ModelSocket;
enum class TOOL_ANIMATION_TYPE : int32_t;

class AnimationToolCharacter : public Component {
public:
    void Initialize(const Ref<Model>& CharacterModel);
    void SetHorse(const Ref<Model>& Horse, const Ref<Model>& Flag); // null: the figure gets off
    // Starts a movement. One that is already running goes on, unless it is a single action such as a blow, which starts
    // again.
    void SetAnimation(TOOL_ANIMATION_TYPE AnimationType);

    float _MoveAnimationSpeed = 1; // on foot; see ToolStage::PaceOf

    AnimationToolCharacter() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Seat();
    Routine ModelEffectStop();

    Ref<ModelSocket> _ModelSocket, _HorseModelSocket, _FlagModelSocket;
    TOOL_ANIMATION_TYPE _CurrentAni{};
};
