// Whether the player fights, or has just won against a boss.
#pragma once

constexpr float AttackerSeconds = 10; // as long as that, a hit counts as recent

// Only true while blows fall. For news that shouldn't wait for long.
bool IsTradingBlows();
bool IsBeingStruck(); // by anybody, within the last seconds
