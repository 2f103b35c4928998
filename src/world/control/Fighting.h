// Whether the player fights: what comes by itself doesn't take the field from him then, nor between
// two foes.
#pragma once

bool IsFighting();
