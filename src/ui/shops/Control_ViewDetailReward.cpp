/*
 * Gathers the contents of a package or a box into one list and hands it to ShowContents, which
 * gets the window's rows to fill. A package is read only at the place of the player's class, while
 * a box offers the same things whatever the class. An index missing from its table leaves the list
 * empty.
 */
#include "ui/shops/Control_ViewDetailReward.h"

#include "engine/ClassInfo.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "tables/shops/PackageTables.h"
#include "ui/shops/Control_GoodsView.h"
#include "ui/shops/GoodsKinds.h"

COMPONENT(Control_ViewDetailReward, UICon, FIELDS(list_GoodsDetail), ACTIONS())

static void Add(List<GoodsContent>& rewards, int index, int number, bool isBound) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (item) rewards.Add(ItemContent(*item, number, isBound));
}

void Control_ViewDetailReward::Open(int index, DetailRewardType _type) {
    UICon::Open();
    List<GoodsContent> rewards;
    if (_type == DetailRewardType::PackageBox) {
        const int job = OwnPlaceInPackages();
        if (const auto* package = TextDataHolder::GetTextData_PackageInfo().m_dicTextData_PackageInfo.Get(index))
            for (const auto& place : package->Package_Item) {
                // The first empty place ends the package for this class: items 501, 502, 0, 503
                // give two lines, not three.
                if (place[job].Item == 0) break;
                Add(rewards, place[job].Item, place[job].UpOrCount, place[job].IsBound);
            }
    } else if (const auto* box = TextDataHolder::GetTextData_SelectBoxInfo().m_dicTextData_SelectBoxInfo.Get(index)) {
        // The three lists run side by side, so the counts and bindings need an entry for each
        // item.
        for (int i = 0; i < box->_List_i32_ItemIndex.Count(); ++i)
            Add(rewards, box->_List_i32_ItemIndex[i], box->_List_i32_ItemCount[i], box->_List_i32_ItemBounType[i]);
    }
    ShowContents(list_GoodsDetail, rewards, false);
}
