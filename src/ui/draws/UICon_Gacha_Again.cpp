// Drawing again: with another item of the same kind, or for the same price, also in a run of purchases from the shop.
#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "ui/draws/GachaResultCon.h"
#include "ui/draws/UICon_Alchemy.h"
#include "ui/draws/UICon_Confirm_Gacha.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/UICon_CashShop.h"

// --- Drawing again

void UICon_Gacha::SendGacha(const std::function<void()>& ask) {
    _IsSendGacha = true;
    Requests::Ask(*this, ask, [this](RequestEnd) { _IsSendGacha = false; });
}
void UICon_Gacha::AskAsDraw(const std::function<void()>& ask) {
    if (const auto window = UIManager::instance->Find<UICon_Gacha>(enum_UICon::UICon_Gacha))
        window->SendGacha(ask);
    else
        ask();
}
void UICon_Gacha::ClickReGacha() {
    if (_IsSendGacha) return;
    // A copy, as the call may open this window anew and replace _GachaReceive.
    if (const Delegate_GachaReceive call = _GachaReceive) call();
}
void UICon_Gacha::ClickAutoReGacha() {
    _ResultCon->autoSynthesisCheck = true;
    ClickReGacha();
}
void UICon_Gacha::ClickAutoGachaCancle() {
    Close();
    _ResultCon->autoSynthesisCheck = false;
    UIManager::instance->needGachaSkip = false;
}
void UICon_Gacha::ReOpen_Shop() {
    if (_IsSendGacha) return;
    if (!IsPaidWithItem()) return AskAgain();
    if (_bWarring) return UseItemAgain();
    AskAboutItem();
}
void UICon_Gacha::AskAboutItem() {
    const auto item = Game().inventoryItems_New.Get(Game().isaveSummonUnique);
    if (!item) return;
    const auto text = [](const char* key) { return GameMain::GetTranslationFile(key); };
    const auto answer = [this](bool confirm, bool isChecked) {
        if (!confirm) return;
        UIManager::instance->SetConfirmCheck("ConfirmNoneCheckBox", isChecked);
        _bWarring = isChecked;
        UseItemAgain();
    };
    UIManager::instance->Confirm_Win_ItemCheck_IncludeCheckBox({this, answer},
                                                               {.Item = item,
                                                                .Count = item->qtx,
                                                                .Title = text("UI.GachaResult.Retry"),
                                                                .Text = text("UI.GACHA.RETRY.ASK.2"),
                                                                .No = text("UI.ConFirm.Cancel"),
                                                                .Yes = text("UI.ConFirm.Check")},
                                                               text("UI.CONFIRM.RETRY_CHECK"), _bWarring);
}
void UICon_Gacha::UseItemAgain() {
    SendGacha([&game = Game()] {
        game.networkMain->SendItemUse_New(game.isaveSummonindex, game.isaveSummonUnique, game.bSaveSummonBoundType);
    });
}
void UICon_Gacha::AskAgain() {
    struct Purse {
        const char* Label;
        int64_t Held;
        enum_CostType Kind;
    };
    const GameMain& game = Game();
    Purse purse;
    switch (enGoods_Type) {
    case GoodsType_Shop::Coin: purse = {"UI.BASIC.CURCOIN", game.money, enum_CostType::Coin}; break;
    case GoodsType_Shop::Silver: purse = {"UI.BASIC.CURSILVER", game.freeDia, enum_CostType::Silver}; break;
    case GoodsType_Shop::Gold: purse = {"UI.BASIC.CURGOLD", game.rubies, enum_CostType::Gold}; break;
    default: return;
    }
    UIManager::instance->ConfirmWin_Cost({.Label = GameMain::GetTranslationFile("UI.GachaResult.Retry"),
                                          .Cost = iSaveGoobs,
                                          .HeldLabel = GameMain::GetTranslationFile(purse.Label),
                                          .Held = purse.Held,
                                          .Currency = purse.Kind},
                                         {this, &UICon_Gacha::ReOpen_confirmReceive},
                                         GameMain::GetTranslationFile("UI.GACHA.RETRY.ASK.1"));
    NoteBothDiamonds(purse.Kind);
}
void UICon_Gacha::ReOpen_confirmReceive(bool confirm) {
    using enum GachaType;
    static constexpr std::array Sold{ZODIAC, SUHO, MAPAE, TRANSFORM, GEM, Emblem};
    if (confirm && std::ranges::find(Sold, _GachaType) != Sold.end()) BuyOnceMore();
}

// --- The cash shop, where the draw may have been bought

void UICon_Gacha::ShowShop(bool on) {
    const auto shop = UIManager::instance->Find<UICon_CashShop>(enum_UICon::UICon_CashShop);
    if (!shop) return;
    ShowPart(shop, on);
    if (!on) return;
    shop->ClickSubTab(shop->subtab);
    ShowPart(shop->Control_GoodsDetail, false);
}
int UICon_Gacha::DrawsOfRun() const {
    if (IsPaidWithItem()) return MainScreen() ? MainScreen()->remainGachaCnt : 0;
    if (iSaveIndex == 0) return 1; // the draw wasn't bought in the shop
    const auto shop = UIManager::instance->Find<UICon_CashShop>(enum_UICon::UICon_CashShop);
    return shop ? shop->PurchasedCnt : 1;
}
void UICon_Gacha::BuyOnceMore() {
    SendGacha([this] { Game().networkMain->BuyCashShop(iSaveIndex, 1); });
    if (const auto shop = UIManager::instance->Find<UICon_CashShop>(enum_UICon::UICon_CashShop))
        shop->PurchasedCnt = std::max(shop->PurchasedCnt - 1, 1);
}

UICon_Gacha::Again UICon_Gacha::AnotherDraw() const {
    if (_SummonType == SummonType::Synthesis) return {};
    if (!IsPaidWithItem()) // a draw without a price can't be bought again
        return {.IsOffered = _SummonType == SummonType::Summon && iSaveGoobs > 0,
                .IsPossible = BalanceFor(enGoods_Type).value_or(0) >= iSaveGoobs};
    const int index = Game().isaveSummonindex;
    if (index == 0) return {};
    const bool isLeft = Game().inventoryItems_New.Contains(Game().isaveSummonUnique);
    int items = isLeft ? Game().GetInvenItemCount(index) : 0, limit = 0;
    if (_SummonType == SummonType::Summon && TextDataHolder::GetTextData_GemInfo().CheckGemBoxUseCount(index, limit))
        items = std::min(items, limit);
    return {.IsOffered = isLeft || _SummonType == SummonType::Redraw, .IsPossible = items >= 1, .Items = items};
}
