// Whether the player fights: what comes by itself doesn't take the field from him then.
#pragma once

bool IsFighting();
