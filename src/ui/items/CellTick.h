// The tick on a cell that is chosen together with others. It is made when the cell is ticked for the first time, and
// only hidden and shown after that.
#pragma once

#include "engine/Ref.h"

class SceneObject;

// Shows the tick in front of everything else on the cell. The first time it is copied from `pattern`.
Ref<SceneObject> TickCell(const Ref<SceneObject>& cell, const Ref<SceneObject>& pattern);
void UntickCell(const Ref<SceneObject>& cell);
bool IsTicked(const SceneObject& cell);
