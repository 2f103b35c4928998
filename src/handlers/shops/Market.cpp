// The market between players. Its windows send the requests; the answers come here.
#include "handlers/shops/ShopPackets.h"

#include "engine/ui/ShowPart.h"
#include "game/state/Waiting.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/market/ExcgangeCon_Control_Enrollment.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ItemDetailCon_ExchangeCon.h"
#include "ui/market/UICon_Exchange.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/market/ExchangeUIContainer.h"

using Kind = enum_UICon;

namespace {
using enum MarketAction::What;

Ref<UICon_Exchange> Market() {
    return Opened<UICon_Exchange>(Kind::UICon_Exchange);
}

// null while the older market is closed.
Ref<ExchangeUIContainer> OlderMarket() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    return root && IsShown(root->ExchangeUIContainer_) ? root->ExchangeUIContainer_ : nullptr;
}

void TellInDialog(const std::string& text, std::function<void()> then = {}) {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::OneBtn,
        [then = std::move(then)](auto&&...) {
            if (then) then();
        },
        text);
}

// --- How the player is told of a refusal. Refusals that aren't in this list have a text in the table of errors

enum class Telling {
    Toast,
    Dialog,
    AndClose,       // the same dialog, while the market closes
    AndAskOwnSales, // the same dialog, while the player's own sales are asked for again
    AndRefresh      // the same dialog; when the player has closed it, the market searches again
};
struct Refusal {
    int Action, Result;
    Telling How;
    const char* Text;
};
constexpr int AnyOther = -1;
constexpr Refusal Refusals[]{
    {Register, ENUM_ALL_ERROR_TRADE_ALL_FAILD, Telling::Toast, "UI.EXCAHNGE.PROCESS.MSG.5"},
    {Register, ENUM_ALL_ERROR_TRADE_USE_ERROR, Telling::AndClose, "UI.EXCAHNGE.PROCESS.MSG.10"},
    {Register, ENUM_ALL_ERROR_TRADE_REG_NOT_COST, Telling::AndAskOwnSales, "SYSTEM.ERROR.Coin.Use.1"},
    {Register, ENUM_ALL_ERROR_TRADE_REG_NOT_ITEM, Telling::AndAskOwnSales, "SYSTEM.ERROR.Coin.Use.1"},
    {Register, ENUM_ALL_ERROR_TRADE_REG_ITEM_EQUIP, Telling::Toast, "UI.EXCAHNGE.PROCESS.MSG.6"},
    {Register, ENUM_ALL_ERROR_TRADE_REG_WORLD_RANK, Telling::Dialog, "UI.EXCAHNGE.PROCESS.MSG.8"},
    {Register, ENUM_ALL_ERROR_TRADE_REG_TAXCOIN_COUNT, Telling::Dialog, "UI.EXCAHNGE.PROCESS.MSG.9"},
    {Register, ENUM_ALL_ERROR_TRADE_BUY_INVENTORY_MASS, Telling::Dialog, "UI.EXCAHNGE.PROCESS.MSG.7"},
    {Register, AnyOther, Telling::Dialog, "UI.EXCAHNGE.PROCESS.MSG.11"},
    {TakeBack, ENUM_ALL_ERROR_TRADE_USE_ERROR, Telling::AndClose, "UI.EXCAHNGE.PROCESS.MSG.10"},
    {TakeBack, ENUM_ALL_ERROR_TRADE_BUY_INVENTORY, Telling::Dialog, "SYSTEM.INVENTORY.ERROR.MSG.1"},
    {TakeBack, ENUM_ALL_ERROR_TRADE_BUY_MONEY, Telling::Dialog, "SYSTEM.INVENTORY.ERROR.MSG.1"},
    {TakeBack, ENUM_ALL_ERROR_TRADE_ITEM_NOW_TRAD, Telling::Dialog, "UI.EXCAHNGE.PROCESS.MSG.12"},
    {TakeBack, ENUM_ALL_ERROR_TRADE_ITEM_TRADE_COM, Telling::AndAskOwnSales, "UI.EXCAHNGE.PROCESS.MSG.13"},
    {Buy, ENUM_ALL_ERROR_FAILED, Telling::AndRefresh, "UI.EXCAHNGE.PROCESS.MSG.15"},
    {Buy, ENUM_ALL_ERROR_TRADE_USE_ERROR, Telling::AndClose, "UI.EXCAHNGE.PROCESS.MSG.10"},
    {Buy, ENUM_ALL_ERROR_TRADE_BUY_INVENTORY, Telling::Toast, "SYSTEM.INVENTORY.ERROR.MSG.1"},
    {Buy, ENUM_ALL_ERROR_TRADE_BUY_INVENTORY_MASS, Telling::Toast, "SYSTEM.INVENTORY.ERROR.MSG.1"},
    {Buy, ENUM_ALL_ERROR_TRADE_ITEM_NOW_TRAD, Telling::Dialog, "UI.EXCAHNGE.PROCESS.MSG.16"},
    {Buy, ENUM_ALL_ERROR_TRADE_BUY_MINE, Telling::Toast, "UI.EXCAHNGE.PROCESS.MSG.17"},
    {Buy, ENUM_ALL_ERROR_TRADE_BUY_MONEY, Telling::Toast, "SYSTEM.ERROR.NotEnoughGoods"},
    {Buy, ENUM_ALL_ERROR_TRADE_BUY_TIME, Telling::Dialog, "UI.EXCAHNGE.PROCESS.MSG.18"},
    {Collect, ENUM_ALL_ERROR_TRADE_USE_ERROR, Telling::AndClose, "UI.EXCAHNGE.PROCESS.MSG.10"},
    {Collect, AnyOther, Telling::Dialog, "UI.EXCAHNGE.PROCESS.MSG.20"},
};

const Refusal* FindRefusal(int action, int result) { // null if the refusal isn't in the list
    const Refusal* found = std::ranges::find_if(Refusals, [&](const Refusal& known) {
        return known.Action == action && (known.Result == result || known.Result == AnyOther);
    });
    return found == std::end(Refusals) ? nullptr : found;
}

void TellMarketRefusal(ShopPackets& process, UICon_Exchange& market, int action, int result) {
    const Refusal* refusal = FindRefusal(action, result);
    if (!refusal) {
        if (!TextDataHolder::GetTextData_ErrorMsg().UseMsg(result) && action == Buy)
            ToastWords("UI.EXCAHNGE.PROCESS.MSG.19");
        return;
    }
    if (refusal->How == Telling::Toast) return ToastWords(refusal->Text);
    TellInDialog(GameMain::GetTranslationFile(refusal->Text), [&process, how = refusal->How] {
        if (how == Telling::AndRefresh) process.TradeUpdate_ConfirmRecive();
    });
    if (refusal->How == Telling::AndAskOwnSales) market.AskOwnSales();
    if (refusal->How == Telling::AndClose) market.Close();
}

void TellOlderRefusal(ExchangeUIContainer& market, int action, int result) {
    const Refusal* refusal = FindRefusal(action, result);
    if (refusal)
        ToastWords(refusal->Text);
    else if (!TextDataHolder::GetTextData_ErrorMsg().UseMsg(result))
        ToastWords("UI.EXCAHNGE.PROCESS.MSG.19");
    if (refusal && refusal->How == Telling::AndRefresh) market.ClickRefresh();
}

std::string LockedUntil(const SP_Trade_Process& packet) {
    const auto text = [](const char* key) { return GameMain::GetTranslationFile(key); };
    return GameMain::GetAutoTranslate("NetworkProcess.ReceiveTradeProcess.274.99") + "<color=#FF0000>" +
           text("SYSTEM.BAN.REASON") + packet._strTradeLockMsg.Text() + "\n" + text("SYSTEM.BAN_RELESE_TIME") + " : " +
           DateTimeText(packet._ui32TradeLockTime) + " </color>";
}

void TellFailure(ShopPackets& process, UICon_Exchange& market, const SP_Trade_Process& packet) {
    ExchangeCon_Register& own = *market._exchangeCon_Register;
    const int action = packet.m_iType, result = packet.m_iResult;
    if (own.GetReBuy.IsRunning()) {
        if (result == ENUM_ALL_ERROR_TRADE_USER_NOW_TRADE)
            ToastWords("SYSTEM.ERROR.EXCHANGE_REGIST.AUTO_REBUY_ERROR_USER_NOW_TRADE");
        own.StopAutoRegist();
    }
    own.MyListItemProcessResult(action, result); // ends "collect all"
    const auto close = [&process] { process.ExchangeClose_ConfirmRecive(); };
    if (result == ENUM_ALL_ERROR_TRADE_LOCK_TIME) return TellInDialog(LockedUntil(packet), close);
    if (result == ENUM_ALL_ERROR_TRADE_LOCK)
        return TellInDialog(GameMain::GetTranslationFile("UI.EXCAHNGE.PROCESS.MSG.4") + packet._strTradeLockMsg.Text(),
                            close);
    if (action == Buy) market.ExchangePurchaseResult(result);
    TellMarketRefusal(process, market, action, result);
}
} // namespace

void ShopPackets::ExchangeClose_ConfirmRecive() {
    if (const auto market = Market()) market->Close();
}
void ShopPackets::TradeUpdate_ConfirmRecive() {
    if (const auto market = Market()) market->ClickRefresh();
}

// The result of a trade. The player also hears of sold items while the market is closed.
void ShopPackets::ReceiveTradeProcess(const SP_Trade_Process& packet) {
    const int action = packet.m_iType, result = packet.m_iResult;
    if (action == Sold && result == 0) Waiting::Set(enum_UICon::UICon_Exchange, ZoneTab{packet.m_iWorld}, true);
    const auto market = Market();
    const auto older = market ? nullptr : OlderMarket();
    if (market && result == 0) market->TradeDone(action);
    if (market && result != 0) TellFailure(*this, *market, packet);
    if (older && result == 0) older->TradeDone(action);
    if (older && result != 0) TellOlderRefusal(*older, action, result);
}

// --- Lists

void ShopPackets::ReceiveSetTradeFavorite(const SP_SET_TRADE_FAVORITE& packet) {
    const auto keep = [&](List<int>& favourites) {
        favourites.Clear();
        for (int item : packet._i32TradeFavoriteList)
            if (item != 0 && Items().Find(item)) favourites.Add(item);
    };
    if (packet._i32Zone == ToInt(ZoneTab::World)) keep(Game().worldtradeFavorite);
    if (packet._i32Zone == ToInt(ZoneTab::Local)) keep(Game().tradeFavorite);
    if (const auto market = Market()) market->ChangeFavorite();
}

// These two messages can carry another list than usual, see OtherMarketList.
void ShopPackets::ReceiveTradeProductList(const SP_Trade_ProductList& packet) {
    if (const auto market = Market())
        market->ExchangeListResult(packet.m_ProductList, packet.m_iCurPage, packet.m_iLastPage,
                                   packet.m_iWorld >= OtherMarketList);
    else if (const auto older = OlderMarket())
        older->ExchangeListResult(packet.m_ProductList, packet.m_iCurPage, packet.m_iLastPage);
}

void ShopPackets::ReceiveTradeMyProductList(const SP_Trade_My_ProductList& packet) {
    if (const auto market = Market()) {
        market->_exchangeCon_Register->AutoRegistNetworkResult();
        market->_exchangeCon_Register->ExchangeMyListResult(packet.m_MyItemList, packet._i32MaxTradeCount);
        market->AskForDroppedPage();
    } else if (const auto older = OlderMarket())
        older->ExchangeMyListResult(packet.m_MyItemList);
}

void ShopPackets::ReceiveTradeSellList(const SP_Trade_Sell_List& packet) {
    if (const auto market = Market())
        market->ExchangeListResult(packet.m_iCurPage, packet.m_iLastPage, packet.m_ProductList);
}

void ShopPackets::ReceiveTradeIndexLogList(const SP_Trade_Index_Log_List& packet) {
    if (const auto market = Market())
        market->PastSalesResult(packet.m_ProductList, packet.m_iCurPage, packet.m_iLastPage);
}

void ShopPackets::ReceiveTradeProduceItemIndex(const SP_TRADE_PRODUCT_ITEMINDEX& packet) {
    if (const auto market = Market()) market->ExchangeListResult(packet.m_ProductList, packet.m_iType);
}

void ShopPackets::ReceiveTradeRecommandationItemIndex(const SP_TRADE_Recommandation_ItemIndex& packet) {
    if (const auto market = Market())
        market->ReQuest_Recent_RegistItem_Result(ZoneTab{packet.m_iWorld % OtherMarketList},
                                                 packet.m_iWorld >= OtherMarketList, packet.m_ProductList);
}

// The usual price of an item, for the dialog that sells it and for the item's details.
void ShopPackets::ReceiveTradePriceInfo(const SP_TRADE_PRICE_INFO& packet) {
    const auto show = [&](auto& panel) {
        panel.SetMarketPrice(packet._fAverageMonth, packet._fLastPrice, packet._fLowPrice);
    };
    if (const auto market = Market()) {
        const auto sale = Visible<ExcgangeCon_Control_Enrollment>(Kind::UICon_Confirm_Enrollment);
        const auto details = UIManager::instance->Find<UICon_Item_Detail>(Kind::UICon_Item_Detail);
        if (packet._i32Type == PriceForSale && sale) show(*sale);
        if (packet._i32Type == PriceForDetails && details) show(*details->_ItemDetailCon_Base()->_ExchangeInfoCon);
        market->AskForDroppedPage();
    }
}

static const Receives<&ShopPackets::ReceiveTradeProcess, &ShopPackets::ReceiveSetTradeFavorite,
                      &ShopPackets::ReceiveTradeProductList, &ShopPackets::ReceiveTradeMyProductList,
                      &ShopPackets::ReceiveTradeSellList, &ShopPackets::ReceiveTradeIndexLogList,
                      &ShopPackets::ReceiveTradeProduceItemIndex, &ShopPackets::ReceiveTradeRecommandationItemIndex,
                      &ShopPackets::ReceiveTradePriceInfo>
    marketMessages;
