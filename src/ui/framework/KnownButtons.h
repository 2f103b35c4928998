// Which buttons the keys press for the player. They are known by the pictures that layouts give them: Enter agrees with
// the golden one (EnterKey.h), and the back key leaves a panel by its cross or with the plain answer
// (UICon::LeavePanel).
#pragma once

#include "engine/Ref.h"

class SceneObject;
class UICon;

namespace KnownButtons {
bool IsGolden(const SceneObject& button); // agrees
bool IsPlain(const SceneObject& button);  // declines, or only closes
bool IsAnswer(const SceneObject& button); // one of these two, or a red one, which destroys something
bool IsCross(const SceneObject& button);

Ref<SceneObject> CrossOf(const UICon& window); // the cross of the window's own frame; null if it has none
// Whether something covers that cross: a panel in the window, which has to be answered or left first.
bool IsCrossCovered(const UICon& window);
} // namespace KnownButtons
