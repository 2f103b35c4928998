// Operations of the NPC store that are not written yet; a written one takes the place of its entry here.
#include "ui/shop/UICon_Store.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Store::ClickListItem(const Ref<ListItem_Store>&) {
    NotBuilt("UICon_Store::ClickListItem");
}
[[gnu::weak]] void UICon_Store::ClickShotListItem(const Ref<ListItem_Store>&) {
    NotBuilt("UICon_Store::ClickShotListItem");
}
