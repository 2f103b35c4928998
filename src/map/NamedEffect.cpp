#include "map/NamedEffect.h"

#include "art/ElementLooks.h"
#include "art/RankLooks.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/draw/ArtPen.h"
#include "engine/ui/Canvas.h"
#include "engine/world/ParticleSystem.h"

COMPONENT(NamedEffect, Component, FIELDS(), ACTIONS())

namespace {
enum class Stay {
    Once,  // plays one round
    Flies, // somebody moves the effect, and stops it where it arrives
    Lasts, // plays until whoever shows the effect takes it away
};
// How an effect looks and how long it stays. The first word of the list that the effect's name contains decides; an
// effect without any of these words glows once.
struct Look {
    const char* Word;
    EffectShape Shape;
    float Length, Size; // seconds of one round; width in units of the world
    Stay How;
    float Alpha = 1;
};
const Look looks[] = {
    // Marks of something that lasts, such as a buff or a thing on the ground
    {"EFF_Buff_", EffectShape::Aura, 1.6f, 1, Stay::Lasts},
    {"SinsuBuff", EffectShape::Glow, 1.2f, 0.5f, Stay::Lasts},
    {"EFF_Awake_", EffectShape::Aura, 1.2f, 1.25f, Stay::Lasts},
    {"UI_DropItem_", EffectShape::Beam, 1.8f, 0.7f, Stay::Lasts},
    {"EFF_Quest_icon_", EffectShape::Glow, 1.6f, 0.75f, Stay::Lasts},
    {"UI_arrow", EffectShape::Ring, 0.9f, 0.9f, Stay::Lasts},
    {"Signboard", EffectShape::Beam, 2, 1.2f, Stay::Lasts},
    {"Move_Dust", EffectShape::Smoke, 0.5f, 0.5f, Stay::Lasts},
    {"Move_PvP", EffectShape::Smoke, 0.5f, 0.6f, Stay::Lasts},
    {"Move_Water", EffectShape::Ring, 0.6f, 0.8f, Stay::Lasts},
    {"Weather_Fog", EffectShape::Mist, 10, 14, Stay::Lasts},
    // States that hold a character or harm him for a while
    {"State_Stun", EffectShape::Stars, 1, 0.55f, Stay::Lasts},
    {"State_Blind", EffectShape::Smoke, 1.2f, 0.7f, Stay::Lasts},
    {"State_Freeze", EffectShape::Block, 1, 1.1f, Stay::Lasts, 0.6f},
    {"State_Stone", EffectShape::Smoke, 1.8f, 0.7f, Stay::Lasts},
    {"State_Sleep", EffectShape::Doze, 1, 0.6f, Stay::Lasts},
    {"State_Bound", EffectShape::Ropes, 1, 1, Stay::Lasts},
    {"State_", EffectShape::Aura, 1.6f, 1, Stay::Lasts},
    // Shots and other things that fly
    {"_Shot", EffectShape::Bolt, 1, 0.7f, Stay::Flies},
    {"EFF_Arrow_", EffectShape::Bolt, 1, 0.35f, Stay::Flies},
    {"EFF_Bullet_", EffectShape::Bolt, 1, 0.3f, Stay::Flies},
    {"EFF_Needle_", EffectShape::Bolt, 1, 0.3f, Stay::Flies},
    {"EFF_Charm_", EffectShape::Bolt, 1, 0.6f, Stay::Flies},
    {"EFF_FoxFire_", EffectShape::Bolt, 1, 0.7f, Stay::Flies},
    // Single events, such as a hit or a death
    {"EFF_Use_", EffectShape::Column, 0.9f, 1, Stay::Once},
    {"EFF_Critical", EffectShape::Burst, 0.45f, 1.95f, Stay::Once},
    {"_Critical", EffectShape::Burst, 0.35f, 1.43f, Stay::Once},
    {"Hit", EffectShape::Burst, 0.35f, 1.1f, Stay::Once},
    {"Swing", EffectShape::Slash, 0.35f, 1.6f, Stay::Once},
    {"Cast", EffectShape::Ring, 0.6f, 1.6f, Stay::Once},
    {"Buff", EffectShape::Column, 1.3f, 1.2f, Stay::Once},
    {"Defence", EffectShape::Ring, 0.5f, 1.4f, Stay::Once},
    {"Die", EffectShape::Smoke, 0.8f, 1.6f, Stay::Once},
    {"Warp", EffectShape::Column, 1, 1.3f, Stay::Once},
    {"LVUP", EffectShape::Column, 1.8f, 1.6f, Stay::Once},
    {"Respawn", EffectShape::Column, 0.8f, 1.1f, Stay::Once},
    {"ummon", EffectShape::Column, 0.9f, 1.3f, Stay::Once}, // Summon, summon
    {"EightSton", EffectShape::Column, 1.4f, 1.6f, Stay::Once},
    {"Form_Change", EffectShape::Column, 1.2f, 1.5f, Stay::Once},
    {"GoOut", EffectShape::Column, 0.9f, 1.3f, Stay::Once},
    {"Ride", EffectShape::Smoke, 0.9f, 1.5f, Stay::Once},
    {"castlegate", EffectShape::Smoke, 1.6f, 3, Stay::Once},
    {"Touch", EffectShape::Ring, 0.5f, 0.6f, Stay::Once},
    {"Archer_Attack", EffectShape::Burst, 0.25f, 0.6f, Stay::Once},
    {"Gunner_Attack", EffectShape::Burst, 0.2f, 0.8f, Stay::Once},
    {"Doctor_Attack", EffectShape::Burst, 0.25f, 0.6f, Stay::Once},
    {"Attack", EffectShape::Slash, 0.35f, 1.6f, Stay::Once},
    {"Slash", EffectShape::Slash, 0.35f, 1.6f, Stay::Once},
    {"Claw", EffectShape::Slash, 0.3f, 1.1f, Stay::Once},
    {"Club", EffectShape::Slash, 0.35f, 1.4f, Stay::Once},
};
const Look& LookOf(std::string_view name) {
    static const Look plain{"", EffectShape::Glow, 1, 1, Stay::Once};
    for (const Look& look : looks)
        if (Contains(name, look.Word)) return look;
    return plain;
}

// The colours of effects. The first of these words that the effect's name contains decides.
const std::pair<const char*, uint32_t> tints[] = {
    {"Critical", 0xFFD040},
    {"State_Stun", 0xFFE060},
    {"State_Blind", 0x4A4058},
    {"State_Freeze", 0x8CD0FF},
    {"State_Stone", 0x9C988E},
    {"State_Sleep", 0xD8E4FF},
    {"State_Curse", 0x9A50C8},
    {"State_Slow", 0xB08850},
    {"State_Bound", 0xD9B26A},
    {"FoxFire", 0x7CB8FF},
    {"Fire", ElementLooks::Fire.Light},
    {"Ice", ElementLooks::Ice.Light},
    {"Wind", ElementLooks::Wind.Light},
    {"Thunder", ElementLooks::Thunder.Light},
    {"Poison", ElementLooks::Poison.Light},
    {"Light", ElementLooks::Light.Light},
    {"Dark", ElementLooks::Dark.Light},
    {"Earth", ElementLooks::Earth.Light},
    {"Water", ElementLooks::Water.Light},
    {"Needle", 0xE8E8FF},
    {"Charm", 0xC89CFF},
    {"Magician", 0xC89CFF},
    {"Monk", 0xFFD68A},
    {"Doctor", 0xB4F0D0},
    {"Gunner", 0xFFC878},
    {"Dust", 0xD8C8A0},
    {"Die", 0xC8C4BC},
    {"Warp", 0x8CD8FF},
    {"LVUP", 0xFFE07A},
    {"Respawn", 0xC8E8C8},
    {"Fog", 0xDCE4E8},
    {"arrow", 0xFFD65C},
    {"Claw", 0xFFB0A0},
    {"Ride", 0xD8C8A0},
    {"PvP", 0xFF7060},
    {"Use_Life", 0xFF9A8A},
    {"Use_Energy", 0x8AB8FF},
    {"Use_Meal", 0xFFD68A},
    {"Use_Incense", 0xE0B8FF},
    {"icon_03", 0x80FFFF},
    {"icon_04", 0x80FFFF},
    {"icon_Q03", 0x80FFFF},
    {"icon_Q04", 0x80FFFF},
    {"JuJag", 0xFF7A50},
    {"HyunMoo", 0x7A90FF},
    {"BackHoe", 0xF0F4FF},
    {"Yellowdragon", 0x4FA8E8},
};
uint32_t TintOf(std::string_view name) {
    // What belongs to a thing or a beast shines in the colour of its rank.
    for (const RankLook& rank : rankLooks)
        if (*rank.Word && Contains(name, rank.Word)) return rank.Light;
    for (const auto& [word, rgb] : tints)
        if (Contains(name, word)) return rgb;
    return 0xFFECC0;
}
} // namespace

void NamedEffect::Apply(std::string_view name, ParticleSystem& to) {
    const Look& look = LookOf(name);
    // An effect that flies disappears almost at once when it arrives.
    const float fade = look.How == Stay::Flies ? 0.1f : look.Length * 0.4f;
    to.Shape = look.Shape;
    to.Duration = look.Length - fade;
    to.Lifetime = fade;
    to.StartSize = look.Size;
    to.Loops = look.How != Stay::Once;
    to.StartColor = Hex(TintOf(name), look.Alpha);
}

float NamedEffect::LifeOf(std::string_view name) {
    constexpr float longestFlight = 3;
    const Look& look = LookOf(name);
    return look.How == Stay::Lasts ? 0 : look.How == Stay::Flies ? longestFlight : look.Length;
}

void NamedEffect::Enabled() {
    const Ref<ParticleSystem> particles = GetComponent<ParticleSystem>();
    if (!particles) return;
    const Ref<Canvas> canvas = Object().GetComponentInParent<Canvas>();
    if (canvas && canvas->RenderMode != Canvas::Mode::World)
        particles->Clear();
    else
        Apply(Object().Name(), *particles);
}
