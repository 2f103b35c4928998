// Whoever comes back after some hours is welcomed: he hears who comes to the grounds today, and one press goes on with
// what he was about to do.
#pragma once

#include <cstdint>

void NoteLastVisit(uint32_t endedAt); // of the character that is about to play, in the server's time
void WelcomeBack();                   // unless he has only just left
