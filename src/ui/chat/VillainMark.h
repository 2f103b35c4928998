// The skull that marks lines of villains, in the chat and on the main screen.
#pragma once

#include "engine/Ref.h"

class SceneObject;
class Text;

// Shows or hides the mark. The words begin behind it, or in its place while it is hidden. Their layout says where both
// stand, and where the words end.
void ShowVillainMark(const Ref<SceneObject>& mark, const Text& words, bool isVillain);
