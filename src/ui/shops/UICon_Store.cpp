// How the store opens at an NPC, and what it shows of its goods.
#include "ui/shops/UICon_Store.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/ListItem_Store.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/ListItem_AutoShop.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/shops/ShopQuantity.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Store, UICon,
          FIELDS(SpineCon, GoodsTabs, _Text_GoodsTab, _GoodsTabSelected, _infinitScroll_Shop, _Obj_SelectedList,
                 _Image_Coin, _Text_Tax, Store_ItemList, Store_AutoBuySet, NpcShopDealListItem, ScrollRect_Deal,
                 _Text_DealTitle, _Text_BuyBtn, Text_Coin, Text_Weight, Weight_Fill, _Btn_Reset, _Btn_Deal,
                 _InvenScroll, _Text_MainTab, _MainTabSelected, _Text_InvenWeight, _Text_InvenCnt, _Image_InvenWeight,
                 _ButtonInvenSlotAdd, _Image_AllSellLock, _Button_AllSellBundle, _Button_AllSellBuy,
                 _Button_AllSellCancel, CheckBoxTemplate, _infinitScroll_AutoShop, _Button_AutoBuy,
                 _Button_AutoSetting),
          ACTIONS(BuyOrSell, DealContainerInit, ClickInvenMainTab, ClickAllSellMode, ClickSlotAdd, ClickAutoBuySetting,
                  ClickAutoBuyList, ClickGoodsTab, SetAutoShopList, AutoBuyReset, ClickBulk, ClickSellTicked))

using Kind = enum_UICon;

static bool Follows(Refresh what, void (*refresh)(UICon_Store& store)) {
    return WindowKinds::RefreshesWith<UICon_Store>(what, Kind::UICon_Store, refresh);
}
static const bool refreshes[] = {
    Follows(Refresh::Items, [](UICon_Store& store) { store.UpdateInfo(true); }),
    Follows(Refresh::Weight, [](UICon_Store& store) { store.UpdateInfo(false); }),
    Follows(Refresh::Tax, [](UICon_Store& store) { store.TaxUpdate(); }),
    Follows(Refresh::Places, [](UICon_Store& store) { store.InventoryReset(); }),
};

// --- Its life

void UICon_Store::Init() {
    _infinitScroll_AutoShop->Type = AutoRows;
    _InvenScroll->Type = Cells;
    Lst_AutoShopIndex.Clear();
    _Dic_AutoShopIndex.Clear();
    _Dic_AutoShopIndex_MaxValue.Clear();
    IsInIt = true;
}

void UICon_Store::Open(int npcIndex, uint32_t npcFUnique) {
    if (!TextDataHolder::GetTextData_NPCInfo().Find(npcIndex)) return;
    if (OpenNpcIndex != npcIndex) Selected_List = -1;
    OpenNpcIndex = npcIndex;
    OpenNpcFieldUnique = npcFUnique;
    Selected_ItemID = 0;
    const bool wasOpened = IsInIt;
    if (!IsInIt) Init();
    UICon::Open();
    FindSpineObj(npcIndex);
    ShowPanel(true);
    SetShopList();
    SetAutoBuyButton();
    if (wasOpened) SetCurCanBuy();
    BuildAutoShop();
    SetHeader();
    Game().networkMain->RequestShopAutoList();
    Game().networkMain->Tax();
    DealContainerInit();
    _iMainTab = AllKinds;
    CopyInventory();
    ClickAllSellMode(false);
    ClickInvenMainTab(AllKinds);
    ResetButtonCheck();
    SayWelcome(npcIndex);
}

void UICon_Store::Close() {
    UIManager& windows = *UIManager::instance;
    CloseBulk();
    windows.UIClose(Kind::UICon_Confirm_ItemQtx);
    Stop(_NPCTalkDelayCo);
    DealContainerInit();
    UICon::Close();
    if (const auto screen = MainScreen()) screen->SetShowCoin(enum_CostType::Coin, enum_CostType::TotalDia);
    SayFarewell(OpenNpcIndex);
    _InvenScroll->ResetLine();
}

void UICon_Store::ReOpen() {
    if (!_IE_ReOpen.IsRunning()) Start(_IE_ReOpen, OpenAgain(OpenNpcIndex, OpenNpcFieldUnique));
}
Routine UICon_Store::OpenAgain(int npcIndex, uint32_t npcFUnique) {
    co_await Seconds(0.5f);
    Open(npcIndex, npcFUnique);
}

void UICon_Store::TaxUpdate() {
    ShowTax();
    UpdateInfo(false);
}
// Only coins are taxed. What else is paid with has nothing but a picture, so it is named.
void UICon_Store::ShowTax() {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(_iPriceIndex);
    std::string paidIn;
    switch (static_cast<enum_CoinType>(_iPriceType)) {
    case enum_CoinType::Coin:
        return _Text_Tax->SetText(NamedText(Words("SYSTEM.BASIC.LOCALTAX"), ToText(Game().itax_NpcShop) + "%"));
    case enum_CoinType::WorldHuntGoods: paidIn = Words("UI.ALL_GOODS_TYPE.WorldHunt"); break;
    case enum_CoinType::IntegrationWorldHuntGoods: paidIn = Words("UI.ALL_GOODS_TYPE.IntegrationWorldHuntGoods"); break;
    case enum_CoinType::Item:
        if (item) paidIn = item->GetName(false);
        break;
    default: break;
    }
    _Text_Tax->SetText(paidIn.empty() ? "" : ReplaceAll(Words("UI.STORE.PAID_IN"), "<NAME>", paidIn));
}

void UICon_Store::UpdateInfo(bool bReset) {
    if (IsShown(Store_ItemList)) _infinitScroll_Shop->RefreshListItem(false);
    if (IsShown(Store_AutoBuySet) && !bReset) _infinitScroll_AutoShop->RefreshListItem(false);
    if (bReset) {
        CopyInventory();
        RenewTicks();
        InventoryReset();
        if (!bBuy) RenewDeal();
    } else {
        _InvenScroll->RefreshListItem(false);
    }
    const auto screen = MainScreen();
    if (!screen) return;
    if (_iPriceType == ToInt(enum_CoinType::Item))
        screen->SetSpecialCoin(_iPriceIndex);
    else
        screen->SetSpecialCoin(static_cast<enum_CoinType>(_iPriceType));
}

void UICon_Store::ShowPanel(bool goods) {
    ShowPart(Store_ItemList, goods);
    ShowPart(Store_AutoBuySet, !goods);
}

// --- Its goods

static const _TextData_ItemInfo_New* ItemOfGoods(int id) {
    const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(id);
    return goods ? TextDataHolder::GetTextData_ItemInfo().Find(goods->iNPCShop_ItemIndex) : nullptr;
}

constexpr int FirstSuits = 20; // gear of other classes isn't for sale from that level on

// Gear and potions are made for tens of levels. What is for the own ones stands first, then the gear to save for, and
// last the books that only other classes read.
enum class GoodsOrder { ForNow, ForLater, Others, ForOthers };
static GoodsOrder OrderOf(const _TextData_ItemInfo_New* item, int level, const List<int>& all) {
    using enum GoodsOrder;
    constexpr int Tens = 10;
    if (!item) return Others;
    if (item->IsEquipment()) {
        const int tiersAhead = item->iItem_UseLimitLevel / Tens - level / Tens;
        if (item->iItem_UseLimitLevel < FirstSuits || tiersAhead < 0 || tiersAhead > 1) return Others;
        return tiersAhead == 0 ? ForNow : ForLater;
    }
    const auto kind = static_cast<ItemDetailType>(item->iItem_DetailType);
    if (kind == ItemDetailType::Skill_Book) return Game().CheckJobBit_New(item->iItem_Job) ? Others : ForOthers;
    if (kind != ItemDetailType::HEALTHPOTION && kind != ItemDetailType::MANAPOTION) return Others;
    const auto isBetter = [&](int id) {
        const _TextData_ItemInfo_New* other = ItemOfGoods(id);
        return other && IsBetterPotion(*other, *item, level);
    };
    const bool suits = item->iItem_RegistLimitLevel >= FirstSuits && item->iItem_RegistLimitLevel <= level;
    return suits && std::ranges::none_of(all, isBetter) ? ForNow : Others;
}

void UICon_Store::SetShopList() {
    Lst_ShopIndex.Clear();
    const TextData_NPCShopInfo& table = TextDataHolder::GetTextData_NPCShopInfo();
    for (const auto& [id, goods] : table.m_dicTextData_NPCShopInfo_New)
        if (goods->IsSoldBy(OpenNpcIndex)) {
            const _TextData_ItemInfo_New* item = ItemOfGoods(id);
            const bool isSuit = item && item->IsEquipment() && item->iItem_UseLimitLevel >= FirstSuits;
            if (!isSuit || Game().CheckJobBit_New(item->iItem_Job)) Lst_ShopIndex.Add(id);
        }
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    std::map<int, GoodsOrder> order;
    for (const int id : Lst_ShopIndex) order[id] = OrderOf(ItemOfGoods(id), own ? own->level : 1, Lst_ShopIndex);
    std::ranges::stable_sort(Lst_ShopIndex, {}, [&](int id) { return order[id]; });
    if (const auto screen = MainScreen()) {
        const enum_CostType paidIn =
            Lst_ShopIndex.Empty() ? enum_CostType::Coin : CurrencyOf(*table.Find(Lst_ShopIndex[0]));
        screen->SetShowCoin(paidIn == enum_CostType::Null ? enum_CostType::Coin : paidIn, enum_CostType::TotalDia);
    }
    SetGoodsTabs();
}

// --- Kinds of goods

enum class GoodsKind { All, Weapon, Armour, Jewelry, Recovery, Book, Charm, Material, Other };
static constexpr std::array namesOfKinds{"UI.STORE.KIND.ALL",     "UI.STORE.KIND.WEAPON",   "UI.STORE.KIND.ARMOUR",
                                         "UI.STORE.KIND.JEWELRY", "UI.STORE.KIND.RECOVERY", "UI.STORE.KIND.BOOK",
                                         "UI.STORE.KIND.CHARM",   "UI.STORE.KIND.MATERIAL", "UI.STORE.KIND.OTHER"};
static GoodsKind KindOfGear(ItemEquipPos_New place) {
    using enum ItemEquipPos_New;
    switch (place) {
    case ITEM_POS_WEAPON:
    case ITEM_POS_SUB_WEAPON: return GoodsKind::Weapon;
    case ITEM_POS_CAP:
    case ITEM_POS_TOP:
    case ITEM_POS_BOTTOM:
    case ITEM_POS_SHOES:
    case ITEM_POS_SHOULDER:
    case ITEM_POS_GLOVE: return GoodsKind::Armour;
    default: return GoodsKind::Jewelry;
    }
}
static GoodsKind KindOfGoods(int id) {
    using enum GoodsKind;
    const _TextData_ItemInfo_New* item = ItemOfGoods(id);
    if (!item) return Other;
    if (item->IsEquipment()) return KindOfGear(static_cast<ItemEquipPos_New>(item->iItem_EquipLoc));
    switch (static_cast<ItemDetailType>(item->iItem_DetailType)) {
    case ItemDetailType::HEALTHPOTION:
    case ItemDetailType::MANAPOTION:
    case ItemDetailType::STATGAINER:
    case ItemDetailType::Food: return Recovery;
    case ItemDetailType::Skill_Book: return Book;
    case ItemDetailType::Teleport_Charm:
    case ItemDetailType::Special_Charm:
    case ItemDetailType::TransForm_Charm:
    case ItemDetailType::Sinsu_Charm: return Charm;
    default: return item->iItem_EquipType == ToInt(enum_Item_EquipType::ETC) ? Material : Other;
    }
}

void UICon_Store::SetGoodsTabs() {
    constexpr int Few = 12;
    constexpr float Below = 60, BelowTabs = 116;
    std::set<GoodsKind> kinds;
    for (const int id : Lst_ShopIndex) kinds.insert(KindOfGoods(id));
    const bool hasTabs = Lst_ShopIndex.Count() > Few && kinds.size() > 1;
    const List<GoodsKind> before = kindsOfTabs;
    kindsOfTabs = {GoodsKind::All};
    if (hasTabs)
        for (const GoodsKind kind : kinds) kindsOfTabs.Add(kind);
    ShowPart(GoodsTabs, hasTabs);
    for (int i = 0; i < _Text_GoodsTab.Count(); ++i) {
        ShowPart(_Text_GoodsTab[i]->Object().GetComponentInParent<Button>(), kindsOfTabs.Has(i));
        if (kindsOfTabs.Has(i)) _Text_GoodsTab[i]->SetText(Words(namesOfKinds[static_cast<size_t>(kindsOfTabs[i])]));
    }
    RectTransform& list = *_infinitScroll_Shop->Object().Rectangle();
    list.SetOffsetMax({list.OffsetMax().X, -(hasTabs ? BelowTabs : Below)});
    ClickGoodsTab(kindsOfTabs == before ? goodsTab : 0);
}
void UICon_Store::ClickGoodsTab(int tab) {
    PaintTabs(_Text_GoodsTab, _GoodsTabSelected, tab);
    const GoodsKind wanted = kindsOfTabs.Has(tab) ? kindsOfTabs[tab] : GoodsKind::All;
    shownGoods.Clear();
    for (const int id : Lst_ShopIndex)
        if (wanted == GoodsKind::All || KindOfGoods(id) == wanted) shownGoods.Add(id);
    if (tab != goodsTab) Selected_List = -1;
    goodsTab = tab;
    _infinitScroll_Shop->ScrollListSet(shownGoods.Count());
}

// The first goods tell what kind of store it is.
void UICon_Store::SetHeader() {
    const _TextData_NPCShopInfo_New* first =
        Lst_ShopIndex.Empty() ? nullptr : TextDataHolder::GetTextData_NPCShopInfo().Find(Lst_ShopIndex[0]);
    if (!first) return;
    _iShopType = first->iNPCShop_Type;
    _iPriceType = first->iNPCShop_PriceType;
    _iPriceIndex = first->iNPCShop_PriceIndex;
    ShowTax();
    _Image_Coin->SetSprite(MoneyFor(*first));
    const auto screen = MainScreen();
    const auto type = static_cast<enum_CoinType>(_iPriceType);
    const bool isOfHunt = type == enum_CoinType::WorldHuntGoods || type == enum_CoinType::IntegrationWorldHuntGoods;
    if (screen && isOfHunt) screen->SetSpecialCoin(type);
    if (screen && type == enum_CoinType::Item) screen->SetSpecialCoin(_iPriceIndex);
}

void UICon_Store::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    listItem->ListArr = listArr;
    UICon::SetListItem(listArr, listItem, bData, type);
    if (type == ShopRows) {
        if (const auto row = listItem.As<ListItem_Store>()) ShowGoods(listArr, row);
    } else if (type == AutoRows) {
        if (const auto row = listItem.As<ListItem_AutoShop>()) FillAutoShop(listArr, row);
    } else if (const auto cell = listItem.As<ListItem_Item_S>())
        FillCell(listArr, cell);
}

void UICon_Store::ShowGoods(int position, const Ref<ListItem_Store>& row) {
    if (!shownGoods.Has(position)) return;
    const int id = shownGoods[position];
    row->DataKey = id;
    TextData_NPCShopInfo& table = TextDataHolder::GetTextData_NPCShopInfo();
    const _TextData_NPCShopInfo_New* goods = table.Find(id);
    if (!ItemOfGoods(id)) {
        Log::Error(
            "SetListItem_Shop Error - 아이템 정보에 없는 아이템인덱스 : NPCShop의 인덱스 : {} _ 아이템 인덱스 {}", id,
            goods ? goods->iNPCShop_ItemIndex : 0);
        table.m_dicTextData_NPCShopInfo_New.Remove(id);
        row->Object().SetActive(false);
        return ReOpen();
    }
    if (position == Selected_List)
        row->SelectListItem();
    else if (_Obj_SelectedList && _Obj_SelectedList->Parent() == Ref<SceneObject>(&row->Object()))
        row->DeSelectListItem(); // only the row that has the frame gives it up
    row->SetListItem_Shop(*goods, _Dic_AutoShopIndex.Get(id) > 0);
}
