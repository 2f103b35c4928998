// Whether the player fights: what comes by itself doesn't take the field from him then, nor between
// two foes, nor before he has seen what a boss has left him.
#pragma once

constexpr float AttackerSeconds = 10; // how long a hit counts

bool IsFighting();
// The same in short fights, for what he should hear soon: hunting by itself goes on for hours.
bool IsInFight();
