// Everything of the engine layer that the game's code uses all the time; the game's precompiled header.
#pragma once

#include "engine/Standard.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/SceneObject.h"
