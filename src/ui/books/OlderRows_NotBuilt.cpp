// What the rows of the earlier item book still wait for.
#include "engine/NotBuilt.h"
#include "ui/older/ItemIcon.h"

[[gnu::weak]] void ItemIcon::SetItemIcon(int, int, bool) {
    NotBuilt("ItemIcon::SetItemIcon");
}
