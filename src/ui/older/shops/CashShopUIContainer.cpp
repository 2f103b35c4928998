/*
 * Lists the goods of one tab at a time with a few favourites above them, and takes a purchase from
 * the dialog to the server's answer. Open hides the buttons of empty tabs and enters CashShopTab,
 * which records the tab in UITab and fills both lists from the table. Moves to other servers take
 * a longer way: their list stays empty until SetServerList receives what ReloadServerList asked
 * for. A purchase goes from AskToBuy through Buy to BuyCashShopResult; buying and count carry it
 * across the wait, and they have room for one purchase at a time.
 */
#include "ui/older/shops/CashShopUIContainer.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "protocol/Shops.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/OutsidePage.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/shops/ServerChangeUIContainer.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/ListItem_CashShop.h"

COMPONENT(CashShopUIContainer, Component,
          FIELDS(TitleContainer, Button_Tab, TabCheckmark, Text_Tab, ListItem_Goods, Foverite_ListItem_CashShop, Locker,
                 ServerChangeUI),
          ACTIONS(Open, Close, CallUIAllOff, CashShopTab, ClickLockerOpen, ClickDetail, ComingSoon))
OPTIONAL(CashShopUIContainer, ComingSoon) // for layouts with buttons of later

Ref<CashShopUIContainer> OlderCashShop() {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    return root ? root->CashShopUIContainer_ : nullptr;
}

static constexpr int WithoutTab = 0;
// The place of a tab's button. Tabs are numbered from 1, buttons from 0.
static constexpr int PlaceOf(int tab) {
    // Servers, tab 8, gives place 7. WithoutTab would give -1, so goods without a tab must not be
    // looked up by place.
    return tab - OlderShopTab::Packages;
}
// A move for which the player chooses the server himself is sold in the newer shop only.
static bool IsMoveToAny(const _TextData_CashShop& goods) {
    return GachaType{goods.iCashShop_GoodsType} == GachaType::SERVER && goods.dicCashShop_Product.Empty();
}
static List<const _TextData_CashShop*> SoldOn(int tab) {
    List<const _TextData_CashShop*> goods;
    for (const auto& [index, each] : TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop)
        if (each->iCashShop_Tab == tab && !IsMoveToAny(*each)) goods.Add(each);
    return GoodsToList(goods);
}

void CashShopUIContainer::Open(int tab) {
    LendTopBar(TitleContainer, true);
    Locker->Close();
    ServerChangeUI->Close();
    // The layout decides how many tabs there are: the loop ends at the first place for which
    // Button_Tab has no button. Text_Tab is read at the same places and so needs at least as many
    // entries.
    for (int each = OlderShopTab::Packages; Button_Tab.Has(PlaceOf(each)); ++each) {
        const bool isEmpty = SoldOn(each).Empty();
        ShowPart(Button_Tab[PlaceOf(each)], !isEmpty && each != OlderShopTab::Servers); // see SetServerTab
        if (const auto badges = OlderBadges(); badges && isEmpty) badges->ClickCashShopTab(each);
        Text_Tab[PlaceOf(each)]->SetText(Words("UI.Cashstore.MainTap_" + ToText(each)));
    }
    // A tab that has nothing to sell has no button either, so the window falls back to Packages,
    // even if that list is empty too.
    CashShopTab(SoldOn(tab).Empty() ? OlderShopTab::Packages : tab);
    Game().networkMain->SendServerMoveList();
}
void CashShopUIContainer::SetServerTab(bool isOffered) {
    const TextData_CashShop& table = TextDataHolder::GetTextData_CashShop();
    // One move that is on sale and has some left is enough. The comparison is with zero, so a
    // negative LeftOf counts as left too.
    const bool isLeft = std::ranges::any_of(table.m_ServerMapping.Values(), [&](const _TextData_CashShop* goods) {
        return goods->IsSoldNow() && table.LeftOf(*goods) != 0;
    });
    constexpr int Place = PlaceOf(OlderShopTab::Servers);
    // A layout with fewer than eight buttons has no place 7, hence the check.
    if (Button_Tab.Has(Place)) ShowPart(Button_Tab[Place], isOffered && isLeft);
    // Its dot would stay lit, since nobody could press the tab.
    if (const auto badges = OlderBadges(); badges && !(isOffered && isLeft))
        badges->ClickCashShopTab(OlderShopTab::Servers);
}
void CashShopUIContainer::Close() {
    LendTopBar(nullptr);
    CallUIAllOff();
}
void CashShopUIContainer::CallUIAllOff() {
    UICon::GoOutOfView(Object());
}

void CashShopUIContainer::CashShopTab(int tab) {
    // This must come first: SetFavorite leaves out the goods of UITab, and with the old value it
    // would repeat goods of the new tab and drop those of the tab just left.
    UITab = tab;
    if (const auto badges = OlderBadges()) badges->ClickCashShopTab(tab);
    PaintTabs(TabCheckmark, PlaceOf(tab));
    SetFavorite();
    if (tab != OlderShopTab::Servers) return ListGoods(SoldOn(tab));
    // The list is emptied before the server is asked, so that the goods of the previous tab don't
    // stand under this one during the wait.
    ListGoods({});
    ReloadServerList();
}
void CashShopUIContainer::ListGoods(const List<const _TextData_CashShop*>& goods) {
    ShowRows(ListItem_Goods, goods.Count(), [&](int i, ListItem_CashShop& row) { row.Fill(*goods[i]); });
}
// Shows goods that have no tab of their own, then those that the newer shop recommends.
void CashShopUIContainer::SetFavorite() {
    // Goods without a tab are put in first, so they win when there are more goods than places.
    List<const _TextData_CashShop*> goods = SoldOn(WithoutTab);
    for (const auto& [tab, recommended] : TextDataHolder::GetTextData_CashShop().dic_RecommandTabMapping)
        for (const _TextData_CashShop* each : recommended)
            if (each->IsSoldNow() && !goods.Contains(each)) goods.Add(each);
    // the list of the tab has these already
    goods.RemoveAll([this](const auto* each) { return each->iCashShop_Tab == UITab; });
    const int places = Foverite_ListItem_CashShop.Count();
    // The layout sets the upper bound: with two places and five goods, the first two are shown and
    // the other three are dropped.
    ShowRows(Foverite_ListItem_CashShop, std::min(goods.Count(), places),
             [&](int i, ListItem_CashShop& row) { row.Fill(*goods[i]); });
}

// --- Moves to other servers

void CashShopUIContainer::ReloadServerList() {
    ServerChangeUI->Close();
    Game().networkMain->SendServerMoveInfo();
}
void CashShopUIContainer::SetServerList(const SP_ServerMoveInfo& _Info) {
    // The filter below reads ServerListDic, so ServerChangeUI must have the answer before the
    // moves are listed.
    ServerChangeUI->SetServerList(_Info);
    // The player may have changed the tab while the answer was on its way; without this check the
    // moves would replace the goods of the tab he sees now.
    if (UITab != OlderShopTab::Servers) return;
    List<const _TextData_CashShop*> moves = SoldOn(UITab);
    // A move stays listed if the server's answer has an entry under its goods index.
    moves.RemoveAll(
        [this](const auto* goods) { return !ServerChangeUI->ServerListDic.Contains(goods->iCashShop_Index); });
    ListGoods(moves);
}
void CashShopUIContainer::ChooseServer(int goods) {
    ServerChangeUI->Open();
    ServerChangeUI->SelectServerIndex(goods);
}

// --- The locker, and other buttons

void CashShopUIContainer::ClickLockerOpen() {
    Locker->Open();
}
void CashShopUIContainer::ShowLocker() {
    // Opening the locker is left to ClickLockerOpen; a hidden one isn't redrawn here. The badge is
    // checked in both cases, since it can be seen without the locker.
    if (IsShown(Locker)) Locker->SetLockerList();
    if (const auto badges = OlderBadges()) badges->CheckCashShopBadge();
}

void CashShopUIContainer::ClickDetail() {
    OpenOutsidePage(DEFINE_URL::cafe_url_probability);
}
void CashShopUIContainer::CashShopUpdate() {
    Game().PlayUIManager_->GetCashShopInfo(UITab);
}
void CashShopUIContainer::ComingSoon() {
    OlderNotice(Words("SYSTEM.ERROR.Ready"));
}

// --- Buying

void CashShopUIContainer::AskToBuy(const ListItem_CashShop& row) {
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(row.Index);
    if (!goods) return;
    // these goods cost real money, and a desktop has no store to pay in
    if (GoodsType_Shop{goods->iCashShop_PriceType} == GoodsType_Shop::None) return ToastWords("SYSTEM.ERROR.Wait.2");
    // Runs when the player answers, by which time the row may show other goods. It therefore keeps
    // the table's entry and not the row. While an earlier purchase waits for its answer a new one
    // is refused, because it would overwrite buying and count.
    const auto answer = [this, goods](bool confirm, int cnt) {
        if (!confirm || MustWaitFor(CP_BuyCashShop::ProtocolId)) return;
        const auto buy = [this, goods, cnt] { Buy(*goods, cnt); };
        const Ref<BaseScreenUI> screen = MainScreen();
        // For goods of the type GEM the purchase is handed on as a callback, and it is sent when
        // the screen calls it. Without a main screen it is sent at once.
        if (GachaType{goods->iCashShop_GoodsType} == GachaType::GEM && screen)
            screen->ConfirmAutoGemSynthesis(buy);
        else
            buy();
    };
    LargerOlderDialog().SetConfirm_CashShop(row, {this, answer});
}
void CashShopUIContainer::Buy(const _TextData_CashShop& goods, int cnt) {
    const bool isDraw = IsDraw(goods);
    buying = goods.iCashShop_Index;
    count = isDraw ? 1 : cnt; // of several draws each has a request of its own
    // The draws are begun before the request goes out, so that they are ready when the first
    // result comes. For five draws count is 1 and each result books one; for five packages count
    // is 5 and a single result books them all.
    if (isDraw) UIManager::instance->BeginDrawsOfOlderShop(cnt);
    Asked.Ask(
        *this, CP_BuyCashShop::ProtocolId, [&] { Game().networkMain->BuyCashShop(buying, cnt); },
        [isDraw](RequestEnd how) {
            // If the request ends without an answer no result will follow, so the draws begun
            // above have to be ended here.
            if (isDraw && how != RequestEnd::Answered) UIManager::instance->EndDraws();
        });
}
void CashShopUIContainer::BuyCashShopResult() {
    TextData_CashShop& table = TextDataHolder::GetTextData_CashShop();
    // The limits are booked before ListAnew, or the rows would be drawn with the old numbers.
    table.BuyCashCount_Limit(buying, count);
    const auto* goods = table.m_dicTextData_CashShop.Get(buying);
    if (!goods || !IsDraw(*goods)) ToastWords("UI.STORE.MESSAGE.Buy", true); // draws are shown
    Game().networkMain->GetCashShopLockerList();
    // On the tab for moves this also closes ServerChangeUI and asks the server for the list again.
    ListAnew();
    if (goods && goods->bCashShop_StorageCheck) ClickLockerOpen(); // the bought goods wait in the locker
    PackageBought(buying);
}
