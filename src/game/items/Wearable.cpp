#include "game/items/Wearable.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/StatFuntion.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

static int StrengthOf(const ItemLiveData_New& item) {
    int strength = 0;
    for (const auto& [stat, line] : TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(item, false)) {
        const bool isPlenty = stat == ToInt(Item_Option::ITO_ADD_HP) || stat == ToInt(Item_Option::ITO_ADD_MP);
        strength += line.GetValue() * (isPlenty ? 1 : 10);
    }
    return strength;
}
bool IsStronger(const ItemLiveData_New& item, const ItemLiveData_New& than) {
    return StrengthOf(item) > StrengthOf(than);
}

bool HasSomethingToWear() {
    GameMain& game = Game();
    Dictionary<int, std::shared_ptr<ItemLiveData_New>> worn; // by place
    for (const auto& [unique, place] : game.equipedSet_New.Get(game.applyingItemSet))
        worn.Set(ToInt(place), game.inventoryItems_New.Get(unique));
    for (const auto& [unique, item] : game.inventoryItems_New) {
        const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
        if (!row || !row->IsEquipment() || row->IsAboveOwnLevel() || !game.CheckJobBit_New(row->iItem_Job)) continue;
        const auto* now = worn.Find(row->iItem_EquipLoc);
        if (!now || (*now && *now != item && IsStronger(*item, **now))) return true;
    }
    return false;
}
