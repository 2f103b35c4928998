// Welcomes a player who comes back after some hours. It tells which visiting boss and which raid there is today, and a
// press goes on with the story.
#pragma once

#include <cstdint>

void NoteLastVisit(uint32_t endedAt); // when the character last left the game, in server time
void WelcomeBack();                   // does nothing if the player was away only for a short time
