// What the handlers of signing in share.
#pragma once

#include "game/enums/Interface.h"

// Nothing before the windows exist.
void LockInput(UILock reason);
void UnlockInput();
