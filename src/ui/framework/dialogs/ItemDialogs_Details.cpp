// Opens the details of an item.
#include "ui/framework/dialogs/ItemDialogs.h"

#include "ui/draws/UICon_Alchemy.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/items/UICon_Item_Detail.h"

using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;
using OpenType = enum_UICon_Item_DetailOpenType;

template <typename Call>
static void WithDetails(Call call) {
    // The call is handed on and may outlive its caller's arguments, so the functions below capture
    // theirs by value.
    Inform<UICon_Item_Detail>(Kind::UICon_Item_Detail, std::move(call));
}
// Tells the cell of the goblin jar whose details were wanted that they are open. The cell then moves them to their
// place.
static void TellAlchemy() {
    UIManager& manager = *UIManager::instance;
    // The details can also be opened while the jar is closed. Then no cell is told.
    if (!manager.IsUIConActive(Kind::UICon_Alchemy)) return;
    UICon_Alchemy& jar = *manager.Find<UICon_Alchemy>(Kind::UICon_Alchemy);
    // The exchange empties the field while it takes the cell, so a cell is told once. If details
    // open again before another cell is set, nobody is told.
    if (const auto cell = std::exchange(jar._ListItem_SelectItem, nullptr)) cell->ShowItemDetail();
}

void ItemDialogs::UIOpen_DetailItem(const Item& itemLiveData_New, OpenType type) {
    WithDetails([=](UICon_Item_Detail& window) { window.DetailOpen(itemLiveData_New, type); });
}
void ItemDialogs::UIOpen_DetailItem(int index, bool bBoundType, int upOrCnt, OpenType type) {
    WithDetails([=](UICon_Item_Detail& window) { window.DetailOpen(index, bBoundType, upOrCnt, type); });
}

void ItemDialogs::UIOpen_AlchemyDetailItem_Index(int index, bool boundType, OpenType type) {
    WithDetails([=](UICon_Item_Detail& window) {
        // The caller gives neither an enhancement step nor a count, so 0 goes in as upOrCnt.
        window.DetailOpen(index, boundType, 0, type);
        // Has to follow DetailOpen within the same call, since the cell moves details that are
        // already open.
        TellAlchemy();
    });
}
void ItemDialogs::UIOpen_AlchemyDetailItem_liveData(const Item& liveData, OpenType type) {
    WithDetails([=](UICon_Item_Detail& window) {
        window.DetailOpen(liveData, type);
        TellAlchemy();
    });
}
void ItemDialogs::UIOpen_EmblemDetailItem_liveData(const Item& liveData, OpenType type) {
    UIOpen_DetailItem(liveData, type);
}
