// Finds the window that the player sees in front of all others, even if another one was opened later. The back key
// closes it, and Enter answers it.
#pragma once

#include "engine/Ref.h"

class SceneObject;
class UICon;

Ref<UICon> FrontWindow(); // among the windows that the back key closes; null if none is open

// True for dialogs, and for panels that ask something about their window.
bool DarkensWhatLiesBelow(const UICon& window);
// Whether the window asks something that the player has to answer before he goes on.
bool IsDialog(const UICon& window);
void CloseAsByBackKey(UICon& window); // some do more than close, such as refuse something (their action EscapeClose)

// Which buttons Enter means (EnterKey.h). They are known by the pictures that layouts give them.
namespace KnownButtons {
bool IsGolden(const SceneObject& button); // agrees
bool IsAnswer(const SceneObject& button); // the same, or a plain one, which declines, or a red one, which destroys
bool Declines(const SceneObject& button);
bool IsCross(const SceneObject& button);

Ref<SceneObject> CrossOf(const UICon& window); // the cross of the window's own frame; null if it has none
// Whether something covers that cross: a panel in the window, which has to be answered or left first.
bool IsCrossCovered(const UICon& window);
} // namespace KnownButtons
