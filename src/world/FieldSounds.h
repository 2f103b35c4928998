// Sounds that come from somebody or from a place in the field. How loud each kind is, the player has set.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Clickable;
enum class LoudAs : int32_t;

// As loud as the player has set for characters of this kind.
void PlaySoundOf(const Clickable& who, const std::string& clip);
void PlaySoundAt(const Vector3& place, const std::string& clip); // as LoudAs::AllElse
// Whose sound a blow or a skill is; either of them may be gone.
LoudAs LoudInFight(const Ref<Clickable>& attacker, const Ref<Clickable>& victim);
