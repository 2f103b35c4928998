// Reasons to come back, for players who are leaving or have returned.
#pragma once

#include <string>

// Tells how the story goes on, what the player needs for better equipment, the goal and the rewards of this week, and
// what tomorrow brings.
std::string WhatWaits();
// What the player is asked before he signs out, goes to his other characters or closes the window, in the text of this
// key. What all of these questions shall say, too, such as WhatWaits, belongs here.
std::string LeavingQuestion(const std::string& key);
// the guest of today (0) or of a later day (WeekGuests.h); empty below their first level
std::string GuestOfDay(int daysAhead);
