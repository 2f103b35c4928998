// The tick on a cell that is chosen together with others. A cell keeps its tick once it has had one, and shows or hides
// it from then on.
#pragma once

#include "engine/Ref.h"

class SceneObject;

// Shows it in front of everything else on the cell; the first time it is copied from the pattern.
Ref<SceneObject> TickCell(const Ref<SceneObject>& cell, const Ref<SceneObject>& pattern);
void UntickCell(const Ref<SceneObject>& cell);
bool IsTicked(const SceneObject& cell);
