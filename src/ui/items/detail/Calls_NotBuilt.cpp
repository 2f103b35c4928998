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
