// The counts of goods that the player always wants to have. They are kept by the server, edited here in a panel of
// their own, and fill the deal with one press.
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/shops/ListItem_AutoShop.h"
#include "ui/shops/UICon_Store.h"

// --- The list

void UICon_Store::BuildAutoShop() {
    Lst_AutoShopIndex.Clear();
    _Dic_AutoShopIndex.Clear();
    for (int id : Lst_ShopIndex) {
        const _TextData_NPCShopInfo_New* goods =
            TextDataHolder::GetTextData_NPCShopInfo().Find(id); // null for goods that have left the table
        if (!goods || !goods->CanBeAlwaysWanted()) continue;
        Lst_AutoShopIndex.Add(id);
        _Dic_AutoShopIndex.Add(id, 0);
    }
    const bool hasAny = !Lst_AutoShopIndex.Empty();
    if (hasAny) _infinitScroll_AutoShop->ScrollListSet(Lst_AutoShopIndex.Count());
    ShowPart(_Button_AutoBuy, hasAny);
    ShowPart(_Button_AutoSetting, hasAny);
}

int UICon_Store::CalculateMaxBuyCount(const _TextData_NPCShopInfo_New& goods) {
    if (!goods.HasLimit()) return ListItem_AutoShop::Most;
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(goods.iNPCShop_ItemIndex);
    const bool isKnown = Game().dic_NpcShopInfo_Limit.Contains(goods.iNPCShop_Index);
    return std::max(std::min({isKnown ? goods.iCashShop_LimitCnt : 0, GetDealMaxMoney(goods), GetDealMaxWeight(item)}),
                    0);
}

UICon_Store::Counts UICon_Store::_Dic_CurCanBuy_AutoShopIndex() const {
    Counts wanted;
    for (const auto& [id, count] : _Dic_AutoShopIndex)
        if (count > 0) wanted.Add(id, count);
    return wanted;
}

void UICon_Store::SetAutoBuyButton() {
    SetUsable(_Button_AutoBuy->GetComponent<Image>(), !_Dic_CurCanBuy_AutoShopIndex().Empty());
}

void UICon_Store::SetAutoShopIndex(std::span<const int> AutoShopIndex, std::span<const int> AutoShopValue,
                                   bool IsFirstTime) {
    for (size_t i = 0; i < std::min(AutoShopIndex.size(), AutoShopValue.size()); ++i)
        if (int* count = _Dic_AutoShopIndex.Find(AutoShopIndex[i])) *count = AutoShopValue[i];
    if (IsFirstTime) {
        _Dic_ReadyChangeAutoShopIndex = _Dic_AutoShopIndex;
        _infinitScroll_AutoShop->ScrollListSet(Lst_AutoShopIndex.Count());
    }
    ShowPanel(true);
    _infinitScroll_Shop->RefreshListItem(false);
    _infinitScroll_AutoShop->RefreshListItem(false);
    SetAutoBuyButton();
}

// --- Editing it

void UICon_Store::ClickAutoBuySetting() {
    ShowPanel(false);
    _infinitScroll_AutoShop->RefreshListItem(false);
    _infinitScroll_AutoShop->ResetLine();
}

// Scrolling reuses the rows, so each one is filled with the edited count.
void UICon_Store::FillAutoShop(int position, const Ref<ListItem_AutoShop>& row) {
    if (!Lst_AutoShopIndex.Has(position)) return;
    const int id = Lst_AutoShopIndex[position];
    const int count = _Dic_ReadyChangeAutoShopIndex.Get(id, _Dic_AutoShopIndex.Get(id));
    const _TextData_NPCShopInfo_New* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id);
    if (!goods) return;
    const int _Dic_AutoShopIndex_MaxValue = CalculateMaxBuyCount(*goods);
    row->Fill(*goods, _Dic_AutoShopIndex_MaxValue, count);
}

void UICon_Store::AutoShopValueChange(int Shopindex, int Value) {
    _Dic_ReadyChangeAutoShopIndex.Set(Shopindex, Value);
}

void UICon_Store::AutoBuyReset() {
    for (int id : Lst_AutoShopIndex) _Dic_ReadyChangeAutoShopIndex.Set(id, 0);
    _infinitScroll_AutoShop->RefreshListItem(false);
}

void UICon_Store::SetAutoShopList() {
    // A request and the server's answer have room for fewer goods than some stores sell. So only changed counts are
    // sent, and the server keeps the others.
    Counts changed;
    int wanted = 0;
    for (const auto& [id, count] : _Dic_ReadyChangeAutoShopIndex) {
        if (count != _Dic_AutoShopIndex.Get(id)) changed.Add(id, count);
        wanted += count > 0;
    }
    if (std::max(changed.Count(), wanted) > ItemShopBuy::MostAtOnce) return ToastWords("UI.STORE.MESSAGE.TooManyToBuy");
    Game().networkMain->SetShopAutoList(OpenNpcFieldUnique, changed.Keys(), changed.Values());
}

void UICon_Store::ChangeAutoShopList(int i32Result) {
    if (i32Result != 0) return TellRefusal(i32Result);
    ToastWords("UI.STORE.MESSAGE.SetBuyList", true);
    const List<int> ids = _Dic_ReadyChangeAutoShopIndex.Keys(), counts = _Dic_ReadyChangeAutoShopIndex.Values();
    SetAutoShopIndex(ids, counts, false);
}

void UICon_Store::ClickListItem(const Ref<ListItem_AutoShop>& row) {
    const ItemIcon_New& icon = *row->itemIcon_New;
    UIManager::instance->UIOpen_DetailItem(icon.index, icon.boundType, 0, enum_UICon_Item_DetailOpenType::BaseInfo);
}

// --- Using it

void UICon_Store::ClickAutoBuyList() {
    const Counts wantedGoods = _Dic_CurCanBuy_AutoShopIndex();
    if (wantedGoods.Empty()) return ToastWords("UI.SHOP.ERROR.MSG.1");
    ChangeShopState(true);
    DealContainerInit();
    bool isCovered = false;
    for (const auto& [id, wanted] : wantedGoods) {
        const _TextData_NPCShopInfo_New* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id);
        const auto* item = goods ? TextDataHolder::GetTextData_ItemInfo().Find(goods->iNPCShop_ItemIndex) : nullptr;
        if (!item) continue;
        // Of goods without a purchase limit the deal only takes what the player's bag lacks. Equipment that he has,
        // such as what he wears, is no stock.
        const bool isStock = !goods->HasLimit() && !item->IsEquipment();
        const int count = wanted - (isStock ? Game().GetInvenItemCount(item->iItem_Index) : 0);
        if (count >= 1)
            TryAddBuyItem(count, id);
        else
            isCovered = true;
    }
    if (isCovered) ToastWords("UI.NPC_SHOP.AUTO_BUY.OVER");
}
