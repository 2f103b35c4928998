// What the handlers of combat reach often.
#pragma once

#include "engine/Ref.h"
#include "protocol/PackedDetails.h"

class Character;
class TextData_SKillInfo;

constexpr float LogoutHold = 10; // seconds in which a fighter can't leave

// What the server says of a blow or a skill, in one number.
struct HitWord {
    uint32_t Value;
    int Outcome() const { return HitDetail::Outcome.In(Value); }
    int Life() const { return HitDetail::LifePercent.In(Value); }
    int Animation() const { return HitDetail::Animation.In(Value); }
};

// Whether the player sees in numbers what this one does to the victim, with blows and with skills alike.
bool ShowsNumbers(uint32_t who, const Ref<Character>& victim);

// The own character is attacked: the attacker can be struck back, and a player who hurts it wakes a resting screen.
void NoteAttacker(const Character& attacker, bool hurts);

const TextData_SKillInfo& Skills();
