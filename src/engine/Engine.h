// Everything of the engine layer that the game's code uses all the time; the game's precompiled header.
#pragma once

#include "engine/Standard.h"

#include "engine/Containers.h"
#include "engine/Ref.h"
