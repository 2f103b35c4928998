/*
 * Ticks, unticks and queries a cell through a child object found by its name, so the cell needs no
 * field for its tick.
 */
#include "ui/items/CellTick.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"

static const std::string TickName = "CheckBox";

Ref<SceneObject> TickCell(const Ref<SceneObject>& cell, const Ref<SceneObject>& pattern) {
    Ref<SceneObject> tick = cell->FindChild(TickName);
    if (!tick) {
        tick = SceneObject::Copy(pattern, cell);
        tick->SetName(TickName);
        tick->Rectangle()->Stretch();
    }
    // Anything added to the cell since the last tick would otherwise lie over it.
    tick->SetAsLastSibling();
    tick->SetActive(true);
    return tick;
}
void UntickCell(const Ref<SceneObject>& cell) {
    ShowPart(cell->FindChild(TickName), false);
}
bool IsTicked(const SceneObject& cell) {
    return IsShown(cell.FindChild(TickName));
}
