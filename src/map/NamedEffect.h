// Draws an effect that has no template of its own. The words in its name, such as "EFF_Hit_Blade_Critical" or
// "EFF_Skill_Ice_Shot", decide how it looks and how long it stays. Such effects aren't drawn in the interface.
#pragma once

#include "engine/Component.h"

class ParticleSystem;

class NamedEffect : public Component {
public:
    static void Apply(std::string_view name, ParticleSystem& to);
    // Seconds until the effect ends by itself; 0 if it stays until somebody takes it away.
    static float LifeOf(std::string_view name);

    NamedEffect() : Component(Steps::None) {}

protected:
    void Enabled() override;
};
