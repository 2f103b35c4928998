// Whether the player may sign out, or go back to the choice of a character.
#pragma once

#include "engine/Standard.h"

// Why he can't, in words for him; empty if he can. All buttons for it ask this, so one more reason belongs here.
// afterFight: the text for a fight with players, which has a key for each of them.
std::string WhyNotSignOut(const char* afterFight);

// What he is asked before he leaves, wherever that is, also by closing the client's window, which he can do before he
// has signed in. What he is reminded of then belongs here, such as rewards of today. key: the text of the question.
std::string SignOutQuestion(const char* key);
