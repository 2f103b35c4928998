// Functions that the handlers of fights share.
#pragma once

#include "engine/Ref.h"
#include "protocol/PackedDetails.h"

class Character;
class TextData_SKillInfo;

// The result of a blow or a skill, packed into one number.
struct HitWord {
    uint32_t Value;
    int Outcome() const { return HitDetail::Outcome.In(Value); }
    int Life() const { return HitDetail::LifePercent.In(Value); }
    int Animation() const { return HitDetail::Animation.In(Value); }
    // only of blows: of skills, the outcome is a SKILL_ACTION_ERROR
    bool IsRefused() const { return Outcome() == HitDetail::Refused; }
    bool HasMissed() const { return Outcome() >= HitDetail::Missed; }
    HitWord With(int outcome) const {
        HitWord changed = *this;
        HitDetail::Outcome.Put(outcome, changed.Value);
        return changed;
    }
};

// Who a character is. All are false for null.
bool IsOwn(const Ref<Character>& character);    // the player's own
bool IsPlayer(const Ref<Character>& character); // another player
bool IsNPC(const Ref<Character>& character);    // a monster, somebody of the village, or a tree

// Whether the damage that `who` does to the victim is shown as numbers.
bool ShowsNumbers(uint32_t who, const Ref<Character>& victim);

// Notes that somebody attacks the own character, so that he can strike back, and what the character suffers; damage: a
// DamageDetail, 0 when the attack has missed. If a player hurts the character, battery saving ends.
void NoteAttacker(const Character& attacker, uint32_t damage);

// The player fights another player: for a while, he can't leave a dungeon that has a time limit.
void HoldInDungeon();
// Offers offline play if the own character has attacked a training dummy. Any other NPC ends the offer.
void OfferOfflinePlay(const Ref<Character>& attacker, const Ref<Character>& victim);

const TextData_SKillInfo& Skills();

// Another player attacks the own character. If the player has chosen so in the settings, player killing is switched on
// to strike back, and for a while he can't leave a dungeon that has a time limit.
void AnswerPlayerKiller();
