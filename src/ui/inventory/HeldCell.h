// The cell of an item on which a finger rests. After a moment a ring fills on it, and when that is full, the window
// does what holding is for.
//
//     held.Find(point, layer);                 a finger came down
//     if (held.Hold(0.85f)) ShowDetails();     in every frame while it may rest
//     held.Drop();                             it moved away, or was lifted
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class ListItem_AlchemyList;
class ListItem_Emblem_Equip;
class ListItem_Item_S;
class ListItem_Upgrade;
class SceneObject;

template <typename Row> // with an _Image_Time
class HeldRow {
public:
    // Takes the topmost cell under the point, unless something outside of the layer lies over it.
    void Find(Vector2 point, const SceneObject& layer);
    // Counts the frame; true once, when the cell has been held that long.
    bool Hold(float seconds);
    void HideRing();
    void Restart() { time = 0; }
    void Drop();

    // A cell without a ring can't be held.
    bool HasRing() const;
    Ref<Row> Cell;

private:
    float time = 0; // seconds
};

using HeldCell = HeldRow<ListItem_Item_S>;
extern template class HeldRow<ListItem_Item_S>;
extern template class HeldRow<ListItem_Upgrade>;
extern template class HeldRow<ListItem_AlchemyList>;
extern template class HeldRow<ListItem_Emblem_Equip>;
