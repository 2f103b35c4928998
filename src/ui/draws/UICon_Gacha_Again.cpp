// Drawing again: with another item of the same kind, or for the same price. The player asks for it himself, with the
// box of the last draw, which the game's state has noted (isaveSummonindex); or it belongs to a run, which has its own
// stack (DrawRun).
#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/GachaPerformance.h"
#include "ui/draws/GachaResultCon.h"
#include "ui/draws/UICon_Alchemy.h"
#include "ui/draws/UICon_Confirm_Gacha.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/UICon_CashShop.h"

// Names the box "don't ask again" of the question before another item is used.
static constexpr const char* UsesUnasked = "ConfirmNoneCheckBox";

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
    // A copy, as the call may open this window anew and replace draw._GachaReceive.
    if (const Delegate_GachaReceive call = draw._GachaReceive) call();
}
void UICon_Gacha::ClickAutoReGacha() {
    UIManager::instance->BeginSyntheses();
    ClickReGacha();
}
void UICon_Gacha::ClickAutoGachaCancle() {
    Close();
}
void UICon_Gacha::AutoReGacha() {
    Start(ShowSoon());
}
Routine UICon_Gacha::ShowSoon() {
    constexpr float Soon = 0.333f;
    co_await Seconds(Soon);
    _ResultCon->AutoPerformanceSkip();
    if (const auto* show = _PerformanceList.Find([](const auto& each) { return IsShown(each); })) (*show)->ClickSkip();
    co_await Seconds(Soon);
    if (IsShown(_ResultCon)) _ResultCon->ClickAllOpen();
}
void UICon_Gacha::ReOpen_Shop() {
    if (_IsSendGacha) return;
    if (UIManager::instance->IsConfirmSkipCheck(UsesUnasked)) return UseItemAgain();
    AskAboutItem();
}
void UICon_Gacha::AskAboutItem() {
    const auto item = Game().inventoryItems_New.Get(Game().isaveSummonUnique);
    if (!item) return;
    const auto answer = [this](bool confirm, bool isChecked) {
        if (!confirm) return;
        UIManager::instance->SetConfirmSkip(UsesUnasked, isChecked);
        UseItemAgain();
    };
    UIManager::instance->Confirm_Win_ItemCheck_IncludeCheckBox({this, answer},
                                                               {.Item = item,
                                                                .Count = item->qtx,
                                                                .Title = Words("UI.GachaResult.Retry"),
                                                                .Text = Words("UI.GACHA.RETRY.ASK.2"),
                                                                .No = Words("UI.ConFirm.Cancel"),
                                                                .Yes = Words("UI.ConFirm.Check")},
                                                               Words("UI.CONFIRM.RETRY_CHECK"), false);
}
void UICon_Gacha::UseItemAgain() {
    SendGacha([&game = Game()] {
        game.networkMain->SendItemUse_New(game.isaveSummonindex, game.isaveSummonUnique, game.bSaveSummonBoundType);
    });
}

// --- The cash shop, where the draw may have been bought

void UICon_Gacha::ShowShop(bool on) {
    const auto shop = UIManager::instance->Find<UICon_CashShop>(enum_UICon::UICon_CashShop);
    if (!shop) return;
    if (!on) return ShowPart(shop, false);
    shop->UICon::Open(); // a death or battery saving may have taken the screen from it meanwhile
    shop->ClickSubTab(shop->subtab);
    ShowPart(shop->Control_GoodsDetail, false);
}
void UICon_Gacha::AutoGachaActive() {
    DrawRun& run = *UIManager::instance;
    if (draw.IsPaidWithItem) {
        const auto item = Game().inventoryItems_New.Get(run.StackOfDraws());
        if (!item) return; // the player has lost it meanwhile
        run.BeginNextDraw();
        return SendGacha([&] { Game().networkMain->SendItemUse_New(item->index, item->unique, item->boundType); });
    }
    // The player has agreed to the sum of all draws when he bought them (Control_GoodsDetail::ClickBuy).
    run.BeginNextDraw();
    SendGacha([this] { Game().networkMain->BuyCashShop(draw.iSaveIndex, 1); });
}

// --- Whether the player can have another draw

UICon_Gacha::Again UICon_Gacha::AnotherDraw() const {
    if (draw._SummonType == SummonType::Synthesis) return AnotherForPieces();
    return draw.IsPaidWithItem ? AnotherForItem() : AnotherForMoney();
}
UICon_Gacha::Again UICon_Gacha::AnotherForPieces() const {
    const SynthesisCon_Interface* panel = SynthesisPanel();
    const bool isLeft = panel && panel->CheckListCnt();
    return {.IsOffered = isLeft, .IsPossible = isLeft};
}
UICon_Gacha::Again UICon_Gacha::AnotherForMoney() const {
    return {.IsOffered = draw.HasPrice() && UIManager::instance->CanBuyAgain(),
            .IsPossible = BalanceFor(draw.enGoods_Type).value_or(0) >= draw.Goobs};
}
UICon_Gacha::Again UICon_Gacha::AnotherForItem() const {
    const int index = Game().isaveSummonindex;
    if (index == 0) return {}; // a reward
    const bool isLeft = Game().inventoryItems_New.Contains(Game().isaveSummonUnique);
    int items = isLeft ? Game().GetInvenItemCount(index) : 0;
    const auto maxGemBoxUseCount = TextDataHolder::GetTextData_GemInfo().CheckGemBoxUseCount(index);
    if (draw._SummonType == SummonType::Summon && maxGemBoxUseCount) items = std::min(items, *maxGemBoxUseCount);
    return {.IsOffered = isLeft || draw._SummonType == SummonType::Redraw, .IsPossible = items >= 1, .Items = items};
}
std::string UICon_Gacha::TakenFrom(const Again& again) {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(Game().isaveSummonindex);
    if (!item) return {};
    const std::string counts = Words("GachaResultCon.OfferSameItem.Counts");
    return item->GetName(false) + ReplaceAll(counts, "#", PiecesInText(again.Items));
}
void UICon_Gacha::ShowPrice(const Ref<Image>& currency, const Ref<Text>& price) const {
    ShowPart(currency, draw.HasPrice());
    ShowPart(price, draw.HasPrice());
    if (!draw.HasPrice()) return;
    ShowPriceIcon(currency, draw.enGoods_Type);
    PriceLook::ShowPrice(price, draw.Goobs, CurrencyOf(draw.enGoods_Type));
}
