#include "map/NamedEffect.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Canvas.h"
#include "engine/world/ParticleSystem.h"
#include "map/EffectEndEvent.h"

COMPONENT(NamedEffect, Component, FIELDS(), ACTIONS())

namespace {
// The first word that a name holds counts.
struct Look {
    const char* Word;
    EffectShape Shape;
    float Length, Size;
    bool Loops;
};
const Look looks[] = {
    {"Hit", EffectShape::Burst, 0.35f, 1.1f, false},
    {"Critical", EffectShape::Burst, 0.45f, 1.5f, false},
    {"Shot", EffectShape::Bolt, 10, 0.7f, true},
    {"Arrow_", EffectShape::Bolt, 10, 0.35f, true},
    {"Bullet_", EffectShape::Bolt, 10, 0.3f, true},
    {"Needle_", EffectShape::Bolt, 10, 0.3f, true},
    {"Charm_", EffectShape::Bolt, 10, 0.6f, true},
    {"FoxFire_", EffectShape::Bolt, 10, 0.7f, true},
    {"Swing", EffectShape::Slash, 0.35f, 1.6f, false},
    {"Cast", EffectShape::Ring, 0.6f, 1.6f, false},
    {"Dust", EffectShape::Smoke, 0.5f, 0.5f, true},
    {"Move_Water", EffectShape::Ring, 0.6f, 0.8f, true},
    {"Move_PvP", EffectShape::Ring, 0.6f, 0.8f, true},
    {"Awake", EffectShape::Glow, 1, 1.6f, true},
    {"Buff", EffectShape::Glow, 1, 1.2f, true},
    {"Defence", EffectShape::Ring, 0.5f, 1.4f, false},
    {"Die", EffectShape::Smoke, 0.8f, 1.6f, false},
    {"Warp", EffectShape::Column, 1, 1.3f, false},
    {"LVUP", EffectShape::Column, 1.6f, 1.6f, false},
    {"Respawn", EffectShape::Column, 0.8f, 1.1f, false},
    {"ummon", EffectShape::Column, 0.9f, 1.3f, false},
    {"Form_Change", EffectShape::Column, 1.2f, 1.5f, false},
    {"GoOut", EffectShape::Column, 0.9f, 1.3f, false},
    {"Ride", EffectShape::Smoke, 0.6f, 1.3f, false},
    {"Fog", EffectShape::Mist, 10, 14, true},
    {"arrow", EffectShape::Ring, 0.9f, 0.9f, true},
    {"Archer_Attack", EffectShape::Burst, 0.25f, 0.6f, false},
    {"Gunner_Attack", EffectShape::Burst, 0.2f, 0.8f, false},
    {"Doctor_Attack", EffectShape::Burst, 0.25f, 0.6f, false},
    {"Attack", EffectShape::Slash, 0.35f, 1.6f, false},
    {"Slash", EffectShape::Slash, 0.35f, 1.6f, false},
    {"Claw", EffectShape::Slash, 0.3f, 1.1f, false},
    {"Club", EffectShape::Slash, 0.35f, 1.4f, false},
};
const std::pair<const char*, int> tints[] = {
    {"Fire", 0xFF8A3C},    {"FoxFire", 0x7CB8FF}, {"Ice", 0xA8E4FF},      {"Wind", 0xB8F0C0},     {"Thunder", 0xFFF08A},
    {"Poison", 0xA6D45A},  {"Light", 0xFFF4C8},   {"Dark", 0x9A78D8},     {"Earth", 0xE0B070},    {"Water", 0x8CCBFF},
    {"Needle", 0xE8E8FF},  {"Charm", 0xC89CFF},   {"Magician", 0xC89CFF}, {"Monk", 0xFFD68A},     {"Doctor", 0xB4F0D0},
    {"Gunner", 0xFFC878},  {"Dust", 0xD8C8A0},    {"Die", 0xC8C4BC},      {"Warp", 0x8CD8FF},     {"LVUP", 0xFFE07A},
    {"Respawn", 0xC8E8C8}, {"Fog", 0xDCE4E8},     {"arrow", 0xFFD65C},    {"Critical", 0xFFD040}, {"Claw", 0xFFB0A0},
    {"Ride", 0xD8C8A0},    {"PvP", 0xFF7060},
};
Color TintOf(int rgb) {
    return Color::Bytes(rgb >> 16, rgb >> 8 & 255, rgb & 255);
}
} // namespace

void NamedEffect::Apply(std::string_view name, ParticleSystem& to) {
    to.Shape = EffectShape::Glow;
    to.StartColor = TintOf(0xFFECC0);
    for (const Look& look : looks) {
        if (!Contains(name, look.Word)) continue;
        to.Shape = look.Shape;
        to.Duration = look.Length * 0.6f;
        to.Lifetime = look.Length * 0.4f;
        to.StartSize = Contains(name, "Critical") ? look.Size * 1.3f : look.Size;
        to.Loops = look.Loops;
        break;
    }
    for (const auto& [word, rgb] : tints)
        if (Contains(name, word)) {
            to.StartColor = TintOf(rgb);
            break;
        }
}

void NamedEffect::Enabled() {
    // Marks over people, what is at their feet and the glow of an awakening stay until they are taken away.
    const std::string& name = Object().Name();
    if (const Ref<EffectEndEvent> end = GetComponent<EffectEndEvent>())
        for (const char* lasting : {"arrow", "icon", "_Move_", "Awake"})
            if (Contains(name, lasting)) end->WaitTime = 0;
    const Ref<ParticleSystem> particles = GetComponent<ParticleSystem>();
    if (!particles) return;
    const Ref<Canvas> canvas = Object().GetComponentInParent<Canvas>();
    if (canvas && canvas->RenderMode != Canvas::Mode::World)
        particles->Clear();
    else
        Apply(name, *particles);
}
