// Whether the player fights: what comes by itself doesn't take the field from him then, nor before he has seen what a
// boss has left him.
#pragma once

constexpr float AttackerSeconds = 10; // how long a hit counts

// All the time that he hunts, also between two foes and for the hours that hunting by itself goes on.
bool IsFightingOrHunting();
// Only while blows fall: for what he should hear soon.
bool IsTradingBlows();
