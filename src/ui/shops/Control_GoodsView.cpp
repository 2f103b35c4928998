/*
 * Turns the contents of an article into rows, for this window and for the details window, which
 * both use ShowContents. Each row keeps only the item's number in DataKey, and its two presses
 * look the item up again from that: one shows the item's details, the other opens the list of what
 * a box holds.
 */
#include "ui/shops/Control_GoodsView.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/RowPool.h"
#include "ui/shops/Control_ViewDetailReward.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/UICon_CashShop.h"

COMPONENT(ListItem_GoodsDetail, ListItem, FIELDS(Text_Name, Image_Icon, MagnifyingGlass),
          ACTIONS(OnClickItemDetailInfo))
COMPONENT(Control_GoodsView, UICon, FIELDS(list_GoodsDetail, _scrollRect), ACTIONS())

static const _TextData_ItemInfo_New* FindItem(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}

void ListItem_GoodsDetail::Show(const GoodsContent& content, bool canLookInside) {
    Text_Name->SetText(content.Name);
    Image_Icon->SetSprite(UIManager::instance->GetSprite(content.Icon, AtlasType::BundleIconAtlas));
    DataKey = content.Item;
    const _TextData_ItemInfo_New* item = FindItem(DataKey);
    // The glass needs three things: the caller allows it, the item is known, and it is a box. Rows
    // are used again, so it is also hidden here.
    ShowPart(MagnifyingGlass, canLookInside && item && IsBox(*item));
}

void ListItem_GoodsDetail::ClickListItem() {
    if (DataKey == 0) // money and draws have no details, so those of the last item are closed
        UIManager::instance->UIClose(enum_UICon::UICon_Item_Detail);
    else
        UIManager::instance->UIOpen_DetailItem(DataKey, false, 0, enum_UICon_Item_DetailOpenType::BaseInfo);
}

void ListItem_GoodsDetail::OnClickItemDetailInfo() {
    const _TextData_ItemInfo_New* item = FindItem(DataKey);
    const auto shop = CashShopWindow();
    // The same conditions are checked again, since the shop may be gone and DataKey may name no
    // item.
    if (!shop || !item || !IsBox(*item)) return;
    // The panel has to know whether the player chooses from the box or gets its content as a
    // package. iSpecialIndex, not the item's own number, names that content.
    const bool isChosen = ItemDetailType{item->iItem_DetailType} == ItemDetailType::SelectBox;
    shop->Control_ClickViewDetails->Open(item->iSpecialIndex,
                                         isChosen ? DetailRewardType::SelectBox : DetailRewardType::PackageBox);
}

// The list of rows is changed when it is too short, so callers pass their own list and keep the
// added rows for the next time.
void ShowContents(List<Ref<ListItem_GoodsDetail>>& rows, const List<GoodsContent>& contents, bool canLookInside) {
    ShowRows(rows, contents.Count(), [&](int i, ListItem_GoodsDetail& row) { row.Show(contents[i], canLookInside); });
}

void Control_GoodsView::Open(int index) {
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(index);
    // Unknown goods leave the window as it was, instead of opening it empty.
    if (!goods) return;
    UICon::Open();
    ShowContents(list_GoodsDetail, ContentsOf(*goods), true);
}
void Control_GoodsView::Close() {
    // Back to the top, so that the next goods don't open at the place where the last list was
    // left.
    if (_scrollRect) _scrollRect->SetVerticalPosition(1);
    UICon::Close();
}
