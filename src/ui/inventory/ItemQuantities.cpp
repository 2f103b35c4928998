#include "ui/inventory/ItemQuantities.h"

#include "engine/Guard.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"

const _TextData_ItemInfo_New* ItemRowOf(const std::shared_ptr<ItemLiveData_New>& item) {
    return item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
}

int ItemQuantity_FromInven::Held() const {
    const auto item = Game().inventoryItems_New.Get(Unique);
    return item ? item->qtx : -1;
}

int StragyClass_SingleUse_FromInven::UICon_Confirm_ItemQtx_GetRealMaxNumber() {
    const int held = Held();
    int most = held;
    Guarded("room for gems", [&] {
        int room = 0;
        const auto item = Game().inventoryItems_New.Get(Unique);
        if (item && TextDataHolder::GetTextData_GemInfo().CheckGemBoxUseCount(item->index, room))
            most = std::min(held, std::max(room, 1));
    });
    return most;
}
