// Which buttons Enter means (EnterKey.h). They are known by the pictures that layouts give them.
#pragma once

#include "engine/Ref.h"

class SceneObject;
class UICon;

namespace KnownButtons {
bool IsGolden(const SceneObject& button); // agrees
bool IsAnswer(const SceneObject& button); // the same, or a plain one, which declines, or a red one, which destroys
bool IsCross(const SceneObject& button);

Ref<SceneObject> CrossOf(const UICon& window); // the cross of the window's own frame; null if it has none
// Whether something covers that cross: a panel in the window, which has to be answered or left first.
bool IsCrossCovered(const UICon& window);
} // namespace KnownButtons
