#include "game/items/Wearable.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

bool HasSomethingToWear() {
    GameMain& game = Game();
    std::set<int> taken;
    for (const auto& [unique, place] : game.equipedSet_New.Get(game.applyingItemSet)) taken.insert(ToInt(place));
    for (const auto& [unique, item] : game.inventoryItems_New) {
        const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
        if (row && row->IsEquipment() && !taken.contains(row->iItem_EquipLoc) && game.CheckJobBit_New(row->iItem_Job))
            return true;
    }
    return false;
}
