// Functions that the handlers of the field share.
#pragma once

#include "engine/Ref.h"
#include "handlers/Refusals.h"

class Character;
class QuestTapCon;

QuestTapCon& QuestTracker();                   // throws if the player isn't in the field
Ref<Character> FindCharacter(uint32_t unique); // null for items on the ground
