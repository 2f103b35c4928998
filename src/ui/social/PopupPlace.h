// Where the small popups on other players stand.
#pragma once

#include "engine/Ref.h"

class RectTransform;
class SceneObject;

// Moves the body, which hangs on the middle of its lower edge, to the last press; it stays on the screen.
void StandAtPress(SceneObject& body);
// Lays the button over the whole screen, but right behind the body: a press beside the popup closes it.
void CoverScreenBehind(const Ref<RectTransform>& button, SceneObject& body);
