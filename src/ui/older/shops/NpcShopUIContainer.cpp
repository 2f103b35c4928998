#include "ui/older/shops/NpcShopUIContainer.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Shops.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_NPCSpine.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemIconSimpleExplain.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"

COMPONENT(NpcShopListItem, Component, FIELDS(ItemIcon, Text_Name, Text_Price, Image_Coin, Image_Limit, Text_Limit),
          ACTIONS(ClickItem, ClickInfo))
COMPONENT(NpcShopCell, NpcShopListItem, FIELDS(), ACTIONS())
COMPONENT(NpcShopUIContainer, Component,
          FIELDS(TitleContainer, SpineCon, InnerDetailUIContainer, Text_Title, Text_TaxRate, Text_BuyOrSell, Text_Coin,
                 Text_Weight, Text_DealBtn, Text_Mode, Image_Coin, Weight_Fill, Button_Deal, Image_Tab, Image_InvenTab,
                 ShopList, NpcShopListItem_List, NpcShopListItem_Inven, InvenListItem_List, NpcShopDealListItem_List,
                 Image_ShopSelected, Image_ItemSelected, DealContainer, BundleDeleteBg, Button_Type1_BundleDelete,
                 Image_Checkmark_Grade, Text_BundleDelete_Grade, Text_BundleSum, Button_Bundle),
          ACTIONS(Open, Close, CallUIAllOff, NpcShopReset, SetShopList, ClickShopMode, ClickInvenItemAll,
                  ClickInvenItemEquip, ClickInvenItemEtc, DealAdd, BuyOrSell, ClickBundleDeleteState,
                  ClickBundleDeleteCencel, ClickBundleDeleteGrade, ClickBundleDelete))

namespace {
constexpr int MostPlainGrade = 1; // rarer things are asked about twice

const char* WeightWord(float share) {
    switch (MainUIContainer::LoadOf(share)) {
    case MainUIContainer::Load::Light: return "SYSTEM.WEIGHT_LOW";
    case MainUIContainer::Load::Heavy: return "SYSTEM.WEIGHT_OVER";
    case MainUIContainer::Load::Most: break;
    }
    return "SYSTEM.WEIGHT_MAX";
}
// Stones and other things that the player grows by stay.
bool IsPlainMaterial(const OlderItems::Row& row) {
    const ItemDetailType kind{row.iItem_DetailType};
    return OlderItems::IsMaterial(row) && (kind == ItemDetailType::ETC || kind == ItemDetailType::Product_Item ||
                                           kind == ItemDetailType::Material_Item);
}
} // namespace

// --- A row of goods

void NpcShopListItem::Set(const _TextData_NPCShopInfo_New& goods) {
    NpcShopIndex = goods.iNPCShop_Index;
    ItemIcon->Init();
    ItemIcon->SetItemIcon(goods.iNPCShop_ItemIndex, 0, true);
    if (const auto* item = OlderItems::RowOf(goods.iNPCShop_ItemIndex);
        item && !Game().CheckJobBit_New(item->iItem_Job))
        ShowPart(ItemIcon->Image_NotWearable, true);
    Image_Coin->SetSprite(MoneyFor(goods));
    Text_Price->SetText(PriceLook::SumText(goods.GetNpcShop_PriceWithTax()));
}
void NpcShopListItem::ShowLimit(int inDeal) {
    const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(NpcShopIndex);
    if (!goods) return;
    const auto* item = OlderItems::RowOf(goods->iNPCShop_ItemIndex);
    const std::string name = item ? item->GetName(goods->bNPCShop_ItemBoundType) : "";
    const int most = goods->iCashShop_LimitCnt;
    const int* bought = most > 0 ? Game().dic_NpcShopInfo_Limit.Find(NpcShopIndex) : nullptr;
    const int taken = bought ? std::min(*bought + inDeal, most) : 0;
    const std::string share = fmt::format("{}/{}", taken, most);
    Text_Name->SetText(bought ? name + " (" + share + ")" : name);
    Text_Limit->SetText(Words("SYSTEM.SHOP.LIMIT_CHAR_CNT") + share);
    ShowPart(Image_Limit, bought && taken == most);
}
void NpcShopListItem::ClickItem() {
    if (!IsShown(Image_Limit)) OnTap.Fire(this);
}
void NpcShopListItem::ClickInfo() {
    OnInfo.Fire(this);
}

// --- Opening

NpcShopUIContainer::NpcShopUIContainer()
    : Component(Steps::None),
      ticks(::InvenListItem::Selling,
            {InvenListItem_List, Button_Type1_BundleDelete, Image_Checkmark_Grade, Text_BundleDelete_Grade},
            IsPlainMaterial) {}

const _TextData_NPCShopInfo_New* NpcShopUIContainer::GoodsOf(int index) {
    return TextDataHolder::GetTextData_NPCShopInfo().Find(index);
}

void NpcShopUIContainer::Open(int npcIndex) {
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(npcIndex);
    if (!npc) return Close();
    OpenNpcIndex = npcIndex;
    LendTopBar(TitleContainer);
    Text_Title->SetText(npc->GetNPCName());
    const NPC_SpineData* art = TextDataHolder::GetTextData_NPCSpine().dic_Spine.Get(npcIndex);
    const Ref<Skeleton> figure = art ? Portraits.Show(*this, art->str_Spine, SpineCon) : nullptr;
    if (!art) Portraits.Hide();
    if (figure && figure->HasAnimation("idle")) figure->SetAnimation(0, "idle", true);
    Text_TaxRate->SetText(Words("SYSTEM.BASIC.LOCALTAX") + " : " + ToText(Game().itax_NpcShop) + "%");
    SetBundleDeleteState(false);
    bBuy = true;
    DealItemList.Clear();
    SetShopList(AllGoods);
    ClickInvenItemAll();
}
void NpcShopUIContainer::Close() {
    Game().StropVoice();
    CallUIAllOff();
}
void NpcShopUIContainer::CallUIAllOff() {
    LendTopBar(nullptr);
    Object().SetActive(false);
}
void NpcShopUIContainer::NpcShopReset() {
    DealItemList.Clear();
    Choose(0, 0);
    ShowItems(InvenType);
}

// --- Lists

List<const _TextData_NPCShopInfo_New*> NpcShopUIContainer::GoodsOn(ShopTab tab) const {
    List<const Goods*> shown;
    for (const auto& [index, goods] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
        const bool isHere = goods->IsSoldBy(OpenNpcIndex);
        const Row* item = isHere ? OlderItems::RowOf(goods->iNPCShop_ItemIndex) : nullptr;
        if (item && (tab == AllGoods || item->IsEquipment() == (tab == Equipment))) shown.Add(goods);
    }
    return shown;
}
void NpcShopUIContainer::SetShopList(ShopTab tab) {
    CurShopTab = tab;
    for (int i = 0; i < Image_Tab.Count(); ++i) ShowPart(Image_Tab[i], i == tab);
    const List<const Goods*> shown = GoodsOn(tab);
    // Tokens are taken as they are.
    if (tab == AllGoods)
        ShowPart(Text_TaxRate, std::ranges::any_of(shown, [](const Goods* goods) {
                     return goods->iNPCShop_PriceType == ToInt(enum_CoinType::Coin);
                 }));
    Choose(0, Selected_Unique);
    ShowPart(InnerDetailUIContainer, false);
    enum { AsRows, AsCells };
    ShowPart(ShopList[AsRows], !bShopListInven);
    ShowPart(ShopList[AsCells], bShopListInven);
    Text_Mode->SetText(Words(bShopListInven ? "UI.NPCSHOP.CHANGE_LIST_MODE" : "UI.NPCSHOP.CHANGE_INVEN_MODE"));
    if (bShopListInven)
        FillGoods(NpcShopListItem_Inven, shown);
    else
        FillGoods(NpcShopListItem_List, shown);
    ShowLimits();
}
template <typename Rows>
void NpcShopUIContainer::FillGoods(Rows& rows, const List<const Goods*>& shown) {
    ShowRows(rows, shown.Count(), [&](int i, ::NpcShopListItem& row) {
        row.Set(*shown[i]);
        row.OnTap.Clear();
        row.OnTap.Add(this, &NpcShopUIContainer::ClickGoods);
        row.OnInfo.Clear();
        row.OnInfo.Add([this](const Ref<::NpcShopListItem>& pressed) {
            const Goods* goods = GoodsOf(pressed->NpcShopIndex);
            if (!goods) return;
            ShowPart(InnerDetailUIContainer, true);
            InnerDetailUIContainer->DetailOpen(goods->iNPCShop_ItemIndex);
        });
    });
}
void NpcShopUIContainer::ShowLimits() {
    const auto show = [this](const auto& rows) {
        for (const auto& row : rows)
            if (IsShown(row)) row->ShowLimit(bBuy ? InDeal(row->NpcShopIndex) : 0);
    };
    show(NpcShopListItem_List);
    show(NpcShopListItem_Inven);
}
void NpcShopUIContainer::ClickShopMode() {
    bShopListInven = !bShopListInven;
    SetShopList(CurShopTab);
}
// Cells have no place for it.
void NpcShopUIContainer::ShowName(const Ref<ItemIcon>& icon) {
    if (const auto& names = Game().PlayUIManager_->ItemIconSimpleExplain_) names->ClickItemIcon(icon);
}

void NpcShopUIContainer::ClickInvenItemEquip() {
    ShowItems(InvenListType::Equip);
}
void NpcShopUIContainer::ClickInvenItemEtc() {
    ShowItems(InvenListType::Etc);
}
void NpcShopUIContainer::ShowItems(InvenListType type) {
    InvenType = type;
    for (int i = 0; i < Image_InvenTab.Count(); ++i) ShowPart(Image_InvenTab[i], i == ToInt(type));
    List<uint64_t> shown;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const Row* row = OlderItems::RowOf(item->index);
        if (row && (type == InvenListType::All || row->IsEquipment() == (type == InvenListType::Equip)))
            shown.Add(unique);
    }
    Choose(Selected_Index, 0);
    ShowRows(InvenListItem_List, shown.Count(), [&](int i, ::InvenListItem& cell) {
        cell.ItemInit();
        cell.SetListItem(i, shown[i], ::InvenListItem::Selling);
        cell.OnTap.Clear();
        cell.OnTap.Add(this, &NpcShopUIContainer::ClickCell);
    });
    ShowDeal();
    if (bBundleDeleteState) ShowTicks();
}

// --- Choosing

void NpcShopUIContainer::Choose(int goods, uint64_t unique) {
    Selected_Index = goods;
    Selected_Unique = unique;
    Selected_DealArr = -1;
    if (goods == 0) MoveMark(Image_ShopSelected, nullptr, &Object());
    if (unique == 0) MoveMark(Image_ItemSelected, nullptr, &Object());
}
void NpcShopUIContainer::ClickGoods(const Ref<::NpcShopListItem>& row) {
    if (bBundleDeleteState) return;
    if (bShopListInven) ShowName(row->ItemIcon);
    ChangeShopState(true);
    if (Selected_Index == row->NpcShopIndex) return DealAdd(1);
    Choose(row->NpcShopIndex, 0);
    MoveMark(Image_ShopSelected, &row->Object(), &Object());
}
void NpcShopUIContainer::ClickCell(const Ref<::InvenListItem>& cell) {
    const auto item = OlderItems::Find(cell->KeyUnique);
    if (!item) return;
    ShowName(cell->ItemIcon);
    if (bBundleDeleteState) {
        ticks.Press(item->unique);
        ShowTicks();
        return;
    }
    ChangeShopState(false);
    if (Selected_Unique == item->unique) return DealAdd(1);
    Choose(0, item->unique);
    MoveMark(Image_ItemSelected, &cell->Object(), &Object());
}
void NpcShopUIContainer::ChangeShopState(bool buys) {
    if (bBuy == buys) return;
    bBuy = buys;
    DealItemList.Clear();
    ShowDeal();
}

// --- Into the deal

void NpcShopUIContainer::DealAdd(int iAddType) {
    if (bBuy && Selected_Index != 0)
        StageGoods(iAddType);
    else if (!bBuy && Selected_Unique != 0)
        StageItem(iAddType);
}

bool NpcShopUIContainer::IsPaidAlike(const Goods& goods) const {
    const Goods* first = DealItemList.Empty() ? &goods : GoodsOf(DealItemList[0].Index);
    return first->iNPCShop_PriceType == goods.iNPCShop_PriceType &&
           first->iNPCShop_PriceIndex == goods.iNPCShop_PriceIndex;
}
int NpcShopUIContainer::InDeal(int goods) const {
    int count = 0;
    for (const DealItem& deal : DealItemList) count += deal.Index == goods ? deal.Cnt : 0;
    return count;
}
int NpcShopUIContainer::PlacesTaken() const {
    return Game().inventoryItems_New.Count() +
           static_cast<int>(std::ranges::count_if(DealItemList, &DealItem::bInven_Occupied));
}
void NpcShopUIContainer::StageGoods(int count) {
    const Goods* goods = GoodsOf(Selected_Index);
    const Row* item = goods ? OlderItems::RowOf(goods->iNPCShop_ItemIndex) : nullptr;
    if (!item) return;
    // Stacks grow in the place that they have in the deal, and in the bag. Each piece of anything else needs its own.
    const bool isStacked = item->iItem_OverlapMaxCnt > 1;
    DealItem* same = DealItemList.Find([&](const DealItem& deal) { return deal.Index == Selected_Index; });
    const bool growsInDeal = same && isStacked;
    const bool needsPlace = !isStacked || (!same && !Game().CheckInvenItem(item->iItem_Index));
    const bool isDealFull = DealItemList.Count() >= DealItem::Most && !growsInDeal;
    if (isDealFull || !IsPaidAlike(*goods)) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    if (needsPlace && PlacesTaken() >= Game().inventoryCnt) return ToastWords("SYSTEM.INVENTORY.ERROR.MSG.1");
    const ChosenBeside beside{Coin, AdjustWeight, InDeal(Selected_Index)};
    if (!CanBuyOne(Selected_Index, beside)) return;
    StragyClass_SingleBuy_FormShop more(nullptr, Selected_Index, beside);
    const int added = std::min(isStacked ? count : 1, more.UICon_Confirm_ItemQtx_GetRealMaxNumber());
    if (growsInDeal)
        same->Cnt += added;
    else
        DealItemList.Add({.Index = Selected_Index,
                          .Cnt = added,
                          .BoundType = goods->bNPCShop_ItemBoundType,
                          .bInven_Occupied = needsPlace});
    ShowDeal();
}

void NpcShopUIContainer::StageItem(int count) {
    const auto owned = OlderItems::Find(Selected_Unique);
    if (!owned) return;
    if (DealItem* deal = DealItemList.Find([&](const DealItem& each) { return each.Unique == Selected_Unique; }))
        deal->Cnt = std::min(deal->Cnt + std::min(count, owned->qtx), owned->qtx);
    else if (DealItemList.Count() >= DealItem::Most)
        return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    else
        DealItemList.Add({.Unique = Selected_Unique,
                          .Index = owned->index,
                          .Cnt = std::min(count, owned->qtx),
                          .BoundType = owned->boundType});
    ShowDeal();
}
void NpcShopUIContainer::ClickDealItem(int ListArrNum) {
    if (!DealItemList.Has(ListArrNum)) return;
    if (Selected_DealArr == ListArrNum) {
        DealItemList.RemoveAt(ListArrNum);
        Choose(0, 0);
        return ShowDeal();
    }
    const DealItem& deal = DealItemList[ListArrNum];
    Choose(bBuy ? deal.Index : 0, deal.Unique); // more of it can be added
    Selected_DealArr = ListArrNum;
    MoveMark(Image_ShopSelected, nullptr, &Object());
    MoveMark(Image_ItemSelected, &NpcShopDealListItem_List[ListArrNum]->Object(), &Object());
}

const _TextData_ItemInfo_New* NpcShopUIContainer::ItemOf(const DealItem& deal) const {
    const Goods* goods = bBuy ? GoodsOf(deal.Index) : nullptr;
    return OlderItems::RowOf(goods ? goods->iNPCShop_ItemIndex : deal.Index);
}

void NpcShopUIContainer::ShowDeal() {
    const Goods* first = nullptr;
    Coin = AdjustWeight = 0;
    for (const auto& place : NpcShopDealListItem_List) place->Clear();
    for (int i = 0; i < DealItemList.Count(); ++i) {
        DealItem& deal = DealItemList[i];
        const Goods* goods = bBuy ? GoodsOf(deal.Index) : nullptr;
        const Row* item = ItemOf(deal);
        deal.ObjArray = i;
        if (!item || !NpcShopDealListItem_List.Has(i)) continue;
        if (!first) first = goods;
        NpcShopDealListItem_List[i]->Show(deal, *item, bBuy ? nullptr : OlderItems::Find(deal.Unique));
        Coin += deal.Cnt * (goods ? goods->GetNpcShop_PriceWithTax() : int64_t{item->iItem_SellingPrice});
        AdjustWeight += item->iItem_Weight * deal.Cnt * (bBuy ? 1 : -1);
    }
    const std::string name = Words(bBuy ? "UI.STORE.Buy" : "UI.STORE.Sell");
    Text_BuyOrSell->SetText(name);
    Text_DealBtn->SetText(name);
    SetLit(Button_Deal, !DealItemList.Empty()); // pressed, it says what to choose
    Text_Coin->SetText(Amount(Coin));
    if (first)
        Image_Coin->SetSprite(MoneyFor(*first));
    else
        Image_Coin->SetSpriteName("Goods_00");
    ShowWeight();
    ShowLimits();
    CoverOffered();
}
void NpcShopUIContainer::ShowWeight() {
    const float load = Game().GetInvenWeight(AdjustWeight);
    const Color look = MainUIContainer::GetWeightColor(load);
    Text_Weight->SetText(Words(WeightWord(load)) + FormatNumber(load, "P"));
    Text_Weight->SetColor(look);
    Weight_Fill->SetFillAmount(load);
    Weight_Fill->SetColor(look);
}
void NpcShopUIContainer::CoverOffered() {
    for (const auto& cell : InvenListItem_List) {
        const auto item = OlderItems::Find(cell->KeyUnique);
        if (!item || !IsShown(cell)) continue;
        const DealItem* deal =
            bBuy ? nullptr : DealItemList.Find([&](const DealItem& each) { return each.Unique == item->unique; });
        const bool isUsable = ::InvenListItem::IsUsable(*item, ::InvenListItem::Selling);
        ShowPart(cell->Image_InActive, !isUsable || (deal && deal->Cnt >= item->qtx));
    }
}

// --- Doing it

void NpcShopUIContainer::BuyOrSell() {
    if (DealItemList.Empty())
        return OlderNotice(Words(bBuy ? "UI.NPCSHOP.MESSAGE.REGISTER_BUY" : "UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
    const auto answer = [this, deal = DealItemList, isBuying = bBuy] {
        if (isBuying)
            Buy(deal);
        else
            SellIfSure(deal, "SYSTEM.NPCSHOP.SELL_RANK_WANNING");
    };
    OlderQuestion(Words(bBuy ? "UI.NPCSHOP.CONFIRM.BUY" : "UI.NPCSHOP.CONFIRM.SELL"), {this, answer});
}
void NpcShopUIContainer::Buy(const List<DealItem>& deal) {
    constexpr int Most = 30; // in a request
    auto wanted = List<ItemShopBuy>::Sized(Most);
    for (int i = 0; i < std::min(deal.Count(), Most); ++i) wanted[i] = {deal[i].Index, deal[i].Cnt};
    Asked.Ask(*this, CP_SHOPBUY_ALL::ProtocolId,
              [&] { Game().networkMain->NpcShopBuy_New(OpenNpcIndex, Game().PlayUIManager_->uTempFUnique, wanted); });
}

void NpcShopUIContainer::SellIfSure(const List<DealItem>& offered, const char* warningKey) {
    const bool isAnyDear = std::ranges::any_of(offered, [](const DealItem& deal) {
        const auto item = OlderItems::Find(deal.Unique);
        return item && IsDear(*item, MostPlainGrade);
    });
    if (isAnyDear)
        Start(AskAgain(Words(warningKey), offered));
    else
        Sell(offered);
}
// The dialog that was just answered closes first.
Routine NpcShopUIContainer::AskAgain(std::string question, List<DealItem> offered) {
    co_await NextFrame();
    OlderQuestion(question, {this, [this, offered] { Sell(offered); }});
}
void NpcShopUIContainer::Sell(const List<DealItem>& offered) {
    // Its answer wouldn't say which sale it is for.
    if (MustWaitFor(CP_ShopSell::ProtocolId)) return;
    auto things = List<ItemShopSell>::Sized(DealItem::MostSold);
    for (int i = 0; i < std::min(offered.Count(), things.Count()); ++i)
        things[i] = {offered[i].Index, offered[i].Cnt, offered[i].Unique};
    Asked.Ask(*this, CP_ShopSell::ProtocolId, [&] { Game().networkMain->NpcShopSell_New(OpenNpcIndex, things); });
}

void NpcShopUIContainer::BuyResult() {
    NpcShopReset();
    SetShopList(CurShopTab);
}
void NpcShopUIContainer::SellResult() {
    ToastWords("UI.STORE.MESSAGE.Sell", true);
    SetBundleDeleteState(false);
    NpcShopReset();
}

// --- Selling many

void NpcShopUIContainer::SetBundleDeleteState(bool on) {
    bBundleDeleteState = on;
    ticks.Clear();
    ShowPart(BundleDeleteBg, on);
    ShowPart(DealContainer, !on);
    ShowPart(Button_Bundle, !on);
}
void NpcShopUIContainer::ClickBundleDeleteState() {
    SetBundleDeleteState(true);
    ChangeShopState(false);
    NpcShopReset();
}
void NpcShopUIContainer::ClickBundleDeleteCencel() {
    SetBundleDeleteState(false);
    NpcShopReset();
}

void NpcShopUIContainer::ClickBundleDeleteGrade(int grade) {
    ticks.PressGroup(grade);
    ShowTicks();
}

List<DealItem> NpcShopUIContainer::Ticked() const {
    List<DealItem> offered;
    for (uint64_t unique : ticks.Chosen())
        if (const auto item = OlderItems::Find(unique))
            offered.Add({.Unique = unique, .Index = item->index, .Cnt = std::max(item->qtx, 1)});
    return offered;
}
int64_t NpcShopUIContainer::ShowTicks() {
    ticks.Show();
    int64_t total = 0;
    for (const DealItem& deal : Ticked())
        total += int64_t{OlderItems::RowOf(deal.Index)->iItem_SellingPrice} * deal.Cnt;
    Text_BundleSum->SetText(Amount(total));
    return total;
}
void NpcShopUIContainer::ClickBundleDelete() {
    const int64_t total = ShowTicks();
    const List<DealItem> offered = Ticked();
    if (total < 1) return OlderNotice(Words("UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
    const auto answer = [this, offered] { SellIfSure(offered, "SYSTEM.NPCSHOP.ALL_SELL_RANK_WANNING"); };
    OlderQuestion(ReplaceAll(Words("SYSTEM.NPCSHOP.ALL_SELL"), "<PRICE>", Amount(total)), {this, answer});
}
