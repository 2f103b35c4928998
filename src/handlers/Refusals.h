// What the server says to what was asked.
#pragma once

// Whether it refused; the player is told why.
bool IsRefused(int result);
// For a result that is known to be a refusal.
void TellRefusal(int result);
// The same, but what has no text of its own passes in silence.
bool IsRefusedWithText(int result);
