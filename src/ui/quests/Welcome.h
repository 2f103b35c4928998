// Welcomes a player who comes back after some hours. It tells the guest of the day (WeekGuests.h) and the raid that
// there is today, and a press goes on with the story.
#pragma once

#include <cstdint>

void NoteLastVisit(uint32_t endedAt); // when the character last left the game, in server time
void WelcomeBack();                   // does nothing if the player was away only for a short time
