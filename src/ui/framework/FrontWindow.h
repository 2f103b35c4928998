// Finds the window that the player sees in front of all others, even if another one was opened later. The back key
// closes it, and Enter answers it.
#pragma once

#include "engine/Ref.h"

class UICon;

Ref<UICon> FrontWindow(); // among the windows that the back key closes; null if none is open

// True for dialogs, and for panels that ask something about their window.
bool DarkensWhatLiesBelow(const UICon& window);
// Whether the window asks something that the player has to answer before he goes on.
bool IsDialog(const UICon& window);
void CloseAsByBackKey(UICon& window); // some do more than close, such as refuse something (their action EscapeClose)
