/*
 * Turns presses on an NPC's goods and on the player's bag into choices, and further presses into
 * entries of a deal. Handlers set on the rows lead to ClickGoods and ClickCell, which first bring
 * the window into the fitting mode, then choose the pressed thing or, if it is chosen already,
 * call DealAdd. A change between buying and selling empties DealItemList, so that purchases and
 * sales don't mix. Lists reuse their rows, so SetShopList and ShowItems drop a choice that
 * belonged to the old content before they fill them. Changes of items and of the tax arrive
 * through two static registrations.
 */
#include "ui/older/shops/NpcShopUIContainer.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/OlderWindows.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_NPCSpine.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/ThingsInBag.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemIconSimpleExplain.h"
#include "ui/older/items/OlderItems.h"
#include "ui/shops/LimitTexts.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/StoreGoods.h"

COMPONENT(NpcShopListItem, Component, FIELDS(ItemIcon, Text_Name, Text_Price, Image_Coin, Image_Limit, Text_Limit),
          ACTIONS(ClickItem, ClickInfo))
COMPONENT(NpcShopCell, NpcShopListItem, FIELDS(), ACTIONS())
COMPONENT(NpcShopUIContainer, Component,
          FIELDS(TitleContainer, SpineCon, InnerDetailUIContainer, Text_Title, Text_TaxRate, Text_BuyOrSell, Text_Coin,
                 Text_Weight, Text_DealBtn, Text_Mode, Image_Coin, Weight_Fill, Button_Deal, Button_Add, Image_Tab,
                 Image_InvenTab, ShopList, NpcShopListItem_List, NpcShopListItem_Inven, InvenListItem_List,
                 NpcShopDealListItem_List, Image_ShopSelected, Image_ItemSelected, DealContainer, BundleDeleteBg,
                 Button_Type1_BundleDelete, Image_Checkmark_Grade, Text_BundleDelete_Grade, Text_BundleSum,
                 Button_Bundle, MainContainer, Button_AutoBuy, Image_Arrow, Image_AlphaEff),
          ACTIONS(AutoBuy, AutoBuySetting, AutoBuyHelp, Open, Close, CallUIAllOff, NpcShopReset, SetShopList,
                  ClickShopMode, ClickInvenItemAll, ClickInvenItemEquip, ClickInvenItemEtc, DealAdd, BuyOrSell,
                  ClickBundleDeleteState, ClickBundleDeleteCencel, ClickBundleDeleteGrade, ClickBundleDelete))

static const bool shopFollowsItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    // A hidden shop can skip this, since Open lists the goods and the bag afresh.
    if (IsShown(windows.NpcShopUIContainer_)) windows.NpcShopUIContainer_->NpcShopReset();
});

// Whether the item is ticked with those that aren't equipment. Stones and other things that make the player stronger
// aren't.
static bool IsPlainMaterial(const OlderItems::Row& row) {
    const ItemDetailType kind{row.iItem_DetailType};
    return OlderItems::IsMaterial(row) && (kind == ItemDetailType::ETC || kind == ItemDetailType::Product_Item ||
                                           kind == ItemDetailType::Material_Item);
}

// --- A row of goods

void NpcShopListItem::Set(const _TextData_NPCShopInfo_New& goods) {
    // ShowLimit and the handlers of a press find the goods again through this index, so it has to
    // be set before either can work.
    NpcShopIndex = goods.iNPCShop_Index;
    ItemIcon->SetItemIcon(goods.iNPCShop_ItemIndex, 0, true);
    Image_Coin->SetSprite(MoneyFor(goods));
    Text_Price->SetText(PriceLook::CostText(PriceOf(goods, 1), CurrencyOf(goods)));
}
void NpcShopListItem::ShowLimit(int inDeal) {
    const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(NpcShopIndex);
    if (!goods) return;
    const std::string name = goods->GetName();
    const int most = goods->iCashShop_LimitCnt;
    // Stays null for goods without a limit, and also for limited goods that have no entry in the
    // dictionary; in both cases the name stands without numbers.
    const int* bought = most > 0 ? Game().dic_NpcShopInfo_Limit.Find(NpcShopIndex) : nullptr;
    // Capped at the limit: with 3 bought, 4 in the deal and a limit of 5, the row shows 5 and not
    // 7.
    const int taken = bought ? std::min(*bought + inDeal, most) : 0;
    const std::string share = LimitTexts::InOlderStore(taken, most);
    Text_Name->SetText(bought ? name + " (" + share + ")" : name);
    Text_Limit->SetText(Words("SYSTEM.SHOP.LIMIT_CHAR_CNT") + share);
    ShowPart(Image_Limit, !WhyNotSold(*goods, inDeal).empty());
}
void NpcShopListItem::ClickItem() {
    // The cover doubles as the record of whether more can be bought. ShowLimit therefore has to
    // run after a change of the deal or of the limits, or presses would be judged by the old
    // state.
    if (!IsShown(Image_Limit)) OnTap.Fire(this);
}
void NpcShopListItem::ClickInfo() {
    if (!IsShown(Image_Limit)) OnInfo.Fire(this);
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

Ref<NpcShopUIContainer> NpcShopUIContainer::TakeAnswer(uint16_t request) {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    const Ref<NpcShopUIContainer> shop = root ? root->NpcShopUIContainer_ : nullptr;
    return shop && shop->Asked.TakeAnswer(request) ? shop : nullptr;
}

void NpcShopUIContainer::Open(int npcIndex) {
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(npcIndex);
    if (!npc) return Close();
    // Must be set before the goods are listed, because GoodsOn reads it.
    OpenNpcIndex = npcIndex;
    LendTopBar(TitleContainer);
    Text_Title->SetText(npc->GetNPCName());
    const NPC_SpineData* art = TextDataHolder::GetTextData_NPCSpine().dic_Spine.Get(npcIndex);
    const Ref<Skeleton> figure = art ? Portraits.Show(*this, art->str_Spine, SpineCon) : nullptr;
    // Without this, an NPC that has no picture would appear with the one of the NPC visited
    // before.
    if (!art) Portraits.Hide();
    if (figure && figure->HasAnimation("idle")) figure->SetAnimation(0, "idle", true);
    ChangeShopState(Mode::Buying);
    // ChangeShopState returns early if the window was already in the mode Buying, and then leaves
    // the deal of the last visit in place. So it is emptied here in any case.
    DealItemList.Clear();
    SetShopList(AllGoods);
    // Together with SetShopList this clears every old choice: that call lets only a choice in the
    // bag survive, and this one only a choice among the goods. It also draws the emptied deal.
    ClickInvenItemAll();
}
void NpcShopUIContainer::Close() {
    Game().StropVoice();
    CallUIAllOff();
}
void NpcShopUIContainer::CallUIAllOff() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}
void NpcShopUIContainer::NpcShopReset() {
    DealItemList.Clear();
    // Needed although ShowItems drops choices too, because that one would keep chosen goods.
    Choose(0, 0);
    ShowItems(InvenType);
}
void NpcShopUIContainer::ShowTerms() {
    const auto shop = OpenedOlder(&PlayUIManager::NpcShopUIContainer_);
    if (!shop) return;
    // Calls ShowGoods directly, because SetShopList would drop chosen goods and hide the details
    // the player may be reading.
    shop->ShowGoods();
    shop->ShowDeal();
}
static const bool shopFollowsTax = News::Hears(Refresh::Tax, NpcShopUIContainer::ShowTerms);

// --- Lists

List<const _TextData_NPCShopInfo_New*> NpcShopUIContainer::GoodsOn(ShopTab tab) const {
    List<const Goods*> shown;
    for (const int id : StoreGoods::SoldBy(OpenNpcIndex)) {
        const Goods* goods = GoodsOf(id);
        const Row* item = OlderItems::RowOf(goods->iNPCShop_ItemIndex);
        // Goods whose item has no row in the table are left out. On the two narrower tabs both
        // sides must agree: a potion gives false, which matches Others (false) but not Equipment
        // (true).
        if (item && (tab == AllGoods || item->IsEquipment() == (tab == Equipment))) shown.Add(goods);
    }
    return shown;
}
void NpcShopUIContainer::SetShopList(ShopTab tab) {
    CurShopTab = tab;
    PaintTabs(Image_Tab, tab);
    // The mark lies over a row that is about to show other goods, so a choice among the goods or
    // in the deal is given up.
    KeepOnlyThing();
    ShowPart(InnerDetailUIContainer, false);
    enum { AsRows, AsCells };
    ShowPart(ShopList[AsRows], !bShopListInven);
    ShowPart(ShopList[AsCells], bShopListInven);
    // The text names the view to which the button leads, not the one that is shown.
    Text_Mode->SetText(Words(bShopListInven ? "UI.NPCSHOP.CHANGE_LIST_MODE" : "UI.NPCSHOP.CHANGE_INVEN_MODE"));
    ShowGoods();
    // Has to follow ShowGoods, since it reads from the rows which goods they show now.
    ShowLimits();
}
void NpcShopUIContainer::ShowGoods() {
    const List<const Goods*> shown = GoodsOn(CurShopTab);
    Text_TaxRate->SetText(StoreGoods::TaxLine());
    // Only prices in coins contain a tax, prices in tokens don't.
    if (CurShopTab == AllGoods)
        ShowPart(Text_TaxRate, std::ranges::any_of(shown, [](const Goods* goods) {
                     return goods->iNPCShop_PriceType == ToInt(enum_CoinType::Coin);
                 }));
    // Only the list in view is filled. The other may hold old goods until ClickShopMode, which
    // lists them again through SetShopList.
    if (bShopListInven)
        FillGoods(NpcShopListItem_Inven, shown);
    else
        FillGoods(NpcShopListItem_List, shown);
}
template <typename Rows>
void NpcShopUIContainer::FillGoods(Rows& rows, const List<const Goods*>& shown) {
    // The two lists hold different types of rows, hence the template; both can be handled as
    // NpcShopListItem here.
    ShowRows(rows, shown.Count(), [&](int i, ::NpcShopListItem& row) {
        row.Set(*shown[i]);
        // Rows are used again, so their old handlers must go. With two of them a single press
        // would call ClickGoods twice: the first call chooses the goods, and the second finds them
        // chosen and puts one into the deal.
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
        // Pieces in the deal count towards the limit only while buying. In the other modes the
        // deal has nothing to do with the shop's limits, so 0 is passed.
        for (const auto& row : rows)
            if (IsShown(row)) row->ShowLimit(IsBuying() ? InDeal(row->NpcShopIndex) : 0);
    };
    show(NpcShopListItem_List);
    show(NpcShopListItem_Inven);
}
void NpcShopUIContainer::ClickShopMode() {
    bShopListInven = !bShopListInven;
    SetShopList(CurShopTab);
}
// Shows the item's name beside the icon, since cells have no room for it.
void NpcShopUIContainer::ShowName(const Ref<ItemIcon>& icon) {
    if (const auto& names = Game().PlayUIManager_->ItemIconSimpleExplain_) names->ClickItemIcon(icon);
}

void NpcShopUIContainer::ClickInvenItemAll() {
    ShowItems(InvenListType::All);
}
void NpcShopUIContainer::ClickInvenItemEquip() {
    ShowItems(InvenListType::Equip);
}
void NpcShopUIContainer::ClickInvenItemEtc() {
    ShowItems(InvenListType::Etc);
}
void NpcShopUIContainer::ShowItems(InvenListType type) {
    // Kept so that NpcShopReset can list the same tab again after the bag has changed.
    InvenType = type;
    PaintTabs(Image_InvenTab, ToInt(type));
    const List<uint64_t> shown = ThingsInBag([type](const Row* row) { return row && OlderItems::IsOn(type, row); });
    // Comes before the cells are filled, because the mark of a chosen item would otherwise lie
    // over whatever its cell shows next.
    KeepOnlyGoods();
    ShowRows(InvenListItem_List, shown.Count(), [&](int i, ::InvenListItem& cell) {
        cell.ItemInit();
        cell.SetListItem(i, shown[i], ::InvenListItem::Selling);
        cell.OnTap.Clear();
        cell.OnTap.Add(this, &NpcShopUIContainer::ClickCell);
    });
    ShowDeal();
    // The ticks are drawn on the cells, so they have to be renewed once these show other items.
    if (mode == Mode::Ticking) ShowTicks();
}

// --- Choosing

void NpcShopUIContainer::Choose(int goods, uint64_t unique) {
    Selected_Index = goods;
    Selected_Unique = unique;
    // A choice in the deal is undone by each call, so code that chooses a place there must set
    // Selected_DealArr after calling this.
    Selected_DealArr = -1;
    // Here the marks are only taken away. The caller moves the mark to a new choice, since it
    // knows the row that was pressed.
    if (goods == 0) MoveMark(Image_ShopSelected, nullptr, &Object());
    if (unique == 0) MoveMark(Image_ItemSelected, nullptr, &Object());
    for (const Ref<Image>& button : Button_Add) SetUsable(button, goods != 0 || unique != 0);
}
NpcShopUIContainer::NpcShopSelectedType NpcShopUIContainer::SelectedType() const {
    // Tested first, because a chosen place of the deal comes with Selected_Index or
    // Selected_Unique set as well and would otherwise pass for a choice in the shop or the bag.
    if (Selected_DealArr != -1) return NpcShopSelectedType::Deal;
    if (Selected_Index != 0) return NpcShopSelectedType::Shop;
    return Selected_Unique != 0 ? NpcShopSelectedType::Inven : NpcShopSelectedType::None;
}
void NpcShopUIContainer::KeepOnlyThing() {
    if (SelectedType() != NpcShopSelectedType::Inven) Choose(0, 0);
}
void NpcShopUIContainer::KeepOnlyGoods() {
    if (SelectedType() != NpcShopSelectedType::Shop) Choose(0, 0);
}
void NpcShopUIContainer::ClickGoods(const Ref<::NpcShopListItem>& row) {
    if (mode == Mode::Ticking) return;
    if (bShopListInven) ShowName(row->ItemIcon);
    // Comes before the choice is looked at, since it may empty the deal. After a sale was being
    // prepared Selected_Index is 0, so the first press on goods chooses them and the second adds
    // one.
    PressInto(Mode::Buying);
    if (Selected_Index == row->NpcShopIndex) return DealAdd(1);
    Choose(row->NpcShopIndex, 0);
    MoveMark(Image_ShopSelected, &row->Object(), &Object());
}
void NpcShopUIContainer::ClickCell(const Ref<::InvenListItem>& cell) {
    // The cell holds only the key of its item. If the bag no longer has that item, the press does
    // nothing.
    const auto item = OlderItems::Find(cell->KeyUnique);
    if (!item) return;
    ShowName(cell->ItemIcon);
    if (mode == Mode::Ticking) {
        // While ticking, a press changes the ticks and leaves the choice and the deal alone.
        ticks.Press(item->unique);
        ShowTicks();
        return;
    }
    PressInto(Mode::Selling);
    if (Selected_Unique == item->unique) return DealAdd(1);
    Choose(0, item->unique);
    MoveMark(Image_ItemSelected, &cell->Object(), &Object());
}
void NpcShopUIContainer::ChangeShopState(Mode wanted) {
    if (mode == wanted) return;
    const bool wasBuying = IsBuying();
    mode = wanted;
    // Runs on each change of mode, so leaving Ticking by any way also puts away what belongs to
    // it.
    SetBundleDeleteState(mode == Mode::Ticking);
    // Selling and Ticking are the same direction: a change between them keeps the deal, while one
    // from or to Buying empties it, because its entries mean goods of the shop in one case and
    // items of the bag in the other.
    if (IsBuying() == wasBuying) return;
    DealItemList.Clear();
    ShowDeal();
}
void NpcShopUIContainer::PressInto(Mode wanted) {
    const bool wasBuying = IsBuying();
    ChangeShopState(wanted);
    // Compares the direction and not the mode, so there is no flash between Selling and Ticking.
    // Open calls ChangeShopState itself and thus doesn't flash either.
    if (IsBuying() != wasBuying) Image_AlphaEff->PlayFrom("AlphaEff", 0);
}
void NpcShopUIContainer::ShowMode() {
    constexpr Color buyingBlue{0.392f, 0.796f, 1, 1}, sellingRed{0.772f, 0.38f, 0.3f, 1};
    MainContainer->SetColor(IsBuying() ? buyingBlue : sellingRed);
    // Hidden while buying and while ticking, so this button leads into Ticking from Selling alone.
    ShowPart(Button_Bundle, mode == Mode::Selling);
    Button_AutoBuy->SetSpriteName(IsBuying() ? ButtonPicture::OlderGolden : ButtonPicture::OlderDark);
    // One picture serves both directions: it is turned by 180 degrees for selling.
    for (const Ref<SceneObject>& arrow : Image_Arrow)
        arrow->SetLocalRotation(Quaternion::Euler(0, 0, IsBuying() ? 0 : 180));
}

// --- Buying automatically

static void TellNotReady() {
    OlderNotice(Words("SYSTEM.ERROR.Ready"));
}
void NpcShopUIContainer::AutoBuy() {
    TellNotReady();
}
void NpcShopUIContainer::AutoBuySetting() {
    TellNotReady();
}
void NpcShopUIContainer::AutoBuyHelp() {
    TellNotReady();
}
