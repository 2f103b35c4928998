// What the handlers of the world reach often.
#pragma once

#include "engine/Ref.h"
#include "handlers/Refusals.h"

class Character;
class QuestTapCon;

QuestTapCon& QuestTracker();                   // throws outside the field
Ref<Character> FindCharacter(uint32_t unique); // items of the field are none
