// The skull that marks lines of villains, in the chat and on the main screen.
#pragma once

#include "engine/Ref.h"

class SceneObject;
class Text;

// Shows or hides the mark. The words begin behind it, or in its place while it is hidden. In their layout both begin at
// the same place.
void ShowVillainMark(const Ref<SceneObject>& mark, const Text& words, bool isVillain);
