// What the buttons of an item's details call and nobody has written yet; a written one takes the place of its entry.
#include "engine/NotBuilt.h"
#include "ui/draws/UICon_Alchemy.h"
#include "ui/make/UICon_Make.h"
#include "ui/market/ItemDetailCon_ExchangeCon.h"
#include "ui/stones/Control_Emblem_Succession.h"
#include "ui/stones/UICon_Emblem.h"

[[gnu::weak]] void ListItem_AlchemyList::ShowItemDetail() {
    NotBuilt("ListItem_AlchemyList::ShowItemDetail");
}
[[gnu::weak]] void UICon_Make::ClickMainTab(int, MakeType) {
    NotBuilt("UICon_Make::ClickMainTab");
}
[[gnu::weak]] void UICon_Make::ClickSubTab(int) {
    NotBuilt("UICon_Make::ClickSubTab");
}
[[gnu::weak]] void UICon_Make::ClickListItem(const Ref<SceneObject>&, int) {
    NotBuilt("UICon_Make::ClickListItem");
}
