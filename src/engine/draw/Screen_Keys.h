// Keys as the window system tells of them.
#pragma once

#include "engine/draw/KeyCode.h"

KeyCode KeyOf(int32_t key); // an SDL_Keycode; none for keys that the game doesn't know
