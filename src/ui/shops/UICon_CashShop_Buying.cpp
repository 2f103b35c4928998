// How the cash shop sells, repeats draws, and keeps what was bought in the locker.
#include "ui/shops/UICon_CashShop.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/OutsidePage.h"
#include "ui/framework/UIManager.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/ListItem_CashShop.h"

// --- Buying

// Usually only their own row changes. But goods that lead on to others may have unlocked these.
void UICon_CashShop::StepUp_Produce_Check(int sidx) {
    const bool leadsOn = TextDataHolder::GetTextData_CashShop().dic_StepUp_Product.Contains(sidx);
    // A row that the list no longer shows can't be redrawn alone, so the whole tab is loaded again
    // then too.
    if (StillShows(_SaveList_CashShop, sidx) && !leadsOn)
        SetListItem(_SaveList_CashShop, sidx);
    else
        ClickSubTab(subtab);
}

// --- Draws

void UICon_CashShop::RandomResult(std::span<const int> drawn, int goods) {
    const _TextData_CashShop* row = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(goods);
    // The kind, currency and price of the draw all come from this row, so without it no result is
    // shown.
    if (!row) return;
    Game().ForgetSummonBox();
    // The window keeps what a repeat needs: iSaveIndex holds the goods, with their price and
    // currency beside it. _GachaReceive leads to Gacha_ConfirmRecive, which reads them back from
    // the window, so the shop itself stores nothing about the last draw.
    UIManager::instance->Confirm_Gacha({.enGacha_Type = GachaType{row->iCashShop_GoodsType},
                                        ._SummonType = SummonType::Summon,
                                        .iReusltList = {drawn.begin(), drawn.end()},
                                        .Feigns = FakeType::Yes,
                                        ._GachaReceive = {this, &UICon_CashShop::Gacha_ConfirmRecive},
                                        .enGoods_Type = GoodsType_Shop{row->iCashShop_PriceType},
                                        .Goobs = PriceNow(*row),
                                        .iSaveIndex = goods});
}

static Ref<UICon_Gacha> DrawWindow() {
    return UIManager::instance->Find<UICon_Gacha>(enum_UICon::UICon_Gacha);
}

// _bWarring reads the player's choice under this key and ConfirmNoneCheck writes it, so both must
// use the same one.
static constexpr const char* DrawsUnasked = "ConfirmNoneCheck";

// True means that the player has chosen not to be asked before a repeat.
bool UICon_CashShop::_bWarring() {
    return UIManager::instance->IsConfirmSkipCheck(DrawsUnasked);
}
void UICon_CashShop::Gacha_ConfirmRecive() {
    const auto draws = DrawWindow();
    if (!draws) return;
    const int64_t cost = draws->Draw().Goobs;
    const enum_CostType currency = CurrencyOf(draws->Draw().enGoods_Type);
    // This comes before the switch, so the choice holds for coins and silver too, though only the
    // question for gold has the check box. The cost still goes through Dialogs::Pay, whose
    // callback carries on with the repeat.
    if (_bWarring()) return Dialogs::Pay(cost, currency, {this, [this] { ReOpen_confirmReceive(true); }});
    UIManager& windows = *UIManager::instance;
    const AskedPrice price{.Label = Words("UI.GachaResult.Retry"), .Cost = cost, .Currency = currency};
    const std::string title = Words("UI.GACHA.RETRY.ASK.1");
    switch (draws->Draw().enGoods_Type) {
    case GoodsType_Shop::Coin:
    case GoodsType_Shop::Silver:
        return windows.ConfirmWin_Cost(price, {this, &UICon_CashShop::ReOpen_confirmReceive}, title);
    case GoodsType_Shop::Gold:
        return windows.ConfirmWin_CostAndCheckBox(price, {this, &UICon_CashShop::ConfirmNoneCheck},
                                                  Words("UI.CONFIRM.RETRY_CHECK"), false, title);
    default: return;
    }
}

void UICon_CashShop::ConfirmNoneCheck(bool confirm, bool bCheck) {
    if (!confirm) return;
    // Stored only with a yes: a tick in a question that is turned down is lost.
    UIManager::instance->SetConfirmSkip(DrawsUnasked, bCheck);
    ReOpen_confirmReceive(true);
}

void UICon_CashShop::ReOpen_confirmReceive(bool confirm) {
    // The window is looked up again because it may have closed while the question was open; then
    // nothing is requested.
    const auto draws = DrawWindow();
    if (!confirm || !draws) return;
    const int goods = draws->Draw().iSaveIndex;
    const GachaType kind = draws->Draw().enGacha_Type;
    Object().SetActive(true);
    // Only kinds that IsDraw accepts are bought again. The callback holds its own copy of the
    // goods' number, so it can run after this method has returned.
    if (IsDraw(kind)) draws->SendGacha([goods] { Game().networkMain->BuyCashShop(goods, 1); });
}

// --- The locker

void UICon_CashShop::GetStorageData() {
    Game().networkMain->GetCashShopLockerList();
}
void UICon_CashShop::Storage_BadgeUpdate() {
    // The list is redrawn only while the locker is open, but the badge is set either way, and
    // stays lit as long as something is stored.
    if (IsShown(Control_Storage)) Control_Storage->SetLockerList();
    ShowPart(_Badge_Storage, !TextDataHolder::GetTextData_CashShop().StorageData_Empty());
}
void UICon_CashShop::ClickLockerOpen() {
    Control_Storage->Open();
}

// --- Pages

void UICon_CashShop::ClickWithdraw() {
    Control_Withdraw->Open();
}
void UICon_CashShop::ClickDetail() {
    OpenOutsidePage(DEFINE_URL::cafe_url_probability);
}
void UICon_CashShop::GoWebShop() {
    OpenOutsidePage(DEFINE_URL::web_shop_url);
}
void UICon_CashShop::ComingSoon() {
    ToastWords("SYSTEM.ERROR.Wait.2");
}
