// Converts the window system's keys to those of the game.
#pragma once

#include "engine/draw/KeyCode.h"

KeyCode KeyOf(int32_t key); // takes an SDL_Keycode; KeyCode::None for keys that the game doesn't know
