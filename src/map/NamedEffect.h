// The look and the life of an effect that has no template of its own, by the words in its name:
// "EFF_Hit_Blade_Critical", "EFF_Skill_Ice_Shot". Interface effects stay unseen.
#pragma once

#include "engine/Component.h"

class ParticleSystem;

class NamedEffect : public Component {
public:
    static void Apply(std::string_view name, ParticleSystem& to);
    // Seconds until it ends by itself; 0 for what stands for something and stays until that is over.
    static float LifeOf(std::string_view name);

    NamedEffect() : Component(Steps::None) {}

protected:
    void Enabled() override;
};
