// Whether the player fights. Windows that open by themselves wait for the end of a fight, and until he has seen what a
// boss has left.
#pragma once

constexpr float AttackerSeconds = 10; // as long as that, a hit counts as recent

// True all the time while he hunts, also between two foes and during hours of automatic hunting.
bool IsFightingOrHunting();
// Only true while blows fall. For news that shouldn't wait for long.
bool IsTradingBlows();
