#include "ui/items/NewMark.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/items/Wearable.h"
#include "game/state/NewItems.h"

void ShowNewMark(const Ref<Image>& mark, uint64_t item) {
    if (mark) mark->SetSpriteName("Icon_New");
    ShowPart(mark, NewItems::IsContainsItem_Inven(item));
}
void ShowWearMark(const Ref<Image>& mark, const std::shared_ptr<ItemLiveData_New>& item) {
    if (mark) mark->SetSpriteName("Icon_Wearable");
    ShowPart(mark, item && IsWorthWearing(*item));
}
