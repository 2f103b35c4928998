/*
 * Shows or hides an item's mark as NewItems answers at this moment.
 */
#include "ui/items/NewMark.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/state/NewItems.h"

void ShowNewMark(const Ref<Image>& mark, uint64_t item) {
    ShowPart(mark, NewItems::IsContainsItem_Inven(item));
}
