// Functions that the handlers of fights share.
#pragma once

#include "engine/Ref.h"
#include "protocol/PackedDetails.h"

class Character;
class TextData_SKillInfo;

constexpr float LogoutHold = 10; // seconds for which a player can't leave the game after a fight

// The result of a blow or a skill, packed into one number.
struct HitWord {
    uint32_t Value;
    int Outcome() const { return HitDetail::Outcome.In(Value); }
    int Life() const { return HitDetail::LifePercent.In(Value); }
    int Animation() const { return HitDetail::Animation.In(Value); }
};

// Whether the damage that `who` does to the victim is shown as numbers.
bool ShowsNumbers(uint32_t who, const Ref<Character>& victim);

// Notes that somebody attacks the own character, so that he can strike back. If a player hurts the character, battery
// saving ends.
void NoteAttacker(const Character& attacker, bool hurts);

const TextData_SKillInfo& Skills();
