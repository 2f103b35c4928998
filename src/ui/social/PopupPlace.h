// Where the small popups about other players open.
#pragma once

#include "engine/Ref.h"

class RectTransform;
class SceneObject;

// Moves the popup to the last press, but not beyond the screen, nor right to its lower edge. Its pivot is the middle of
// its own lower edge.
void StandAtPress(SceneObject& body);
// Stretches the button over the whole screen right behind the popup, so that a press beside the popup closes it.
void CoverScreenBehind(const Ref<RectTransform>& button, SceneObject& body);
