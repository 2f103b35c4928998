// Requests to the market, and for the list of lost items, which is searched in the same way.
#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "requests/ShopRequests.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"

void ShopRequests::ExchangeProcess_New(const CP_Trade_Process& packet) {
    if (MarketAction::NeedsSoundBag(packet.m_iType) &&
        Game().Check_inventoty_Storage_UniqueOverLap("NetworkMain -ExchangeProcess_New "))
        return;
    AskMarket(packet);
}
// Unchecked: what nobody has bought is put up again this way, and would otherwise stay in the bag without a word.
void ShopRequests::SendAlone(const CP_Trade_Process& packet, float fWait) {
    Game().networkMain->Start(_ExchangeProcess_New(fWait, packet));
}

// For the older market windows, which fill fewer fields of the record.
void ShopRequests::ExchangeProcess(CP_Trade_Process packet) {
    if (packet.m_wCategorie_1 == 0) packet.m_wCategorie_2 = 0; // the second category has no meaning without the first
    AskMarket(packet);
}

// Logs the request, but not the password of a guarded sale.
static void WriteDown(const CP_Trade_Process& packet) {
    Log::Info("CM_TRADE_PROCESS1 :  / {} / {} / {} / {} / {} / {} / {} /  / {} / {} / {} / {} / {} / {}",
              packet.m_iType, packet.strSearch.Text(), packet.m_wCategorie_1, packet.m_wCategorie_2, packet.m_bySort,
              packet.m_iRequestPageNum, packet.m_ProductID, packet.m_iItemIndex, packet.u64ItemUnique,
              packet.m_itemCount, packet.m_Price, packet.m_iWorld, packet._i32TradeType);
    Log::Info("CM_TRADE_PROCESS2 :  / {} / {} / {} / {} / {}", packet.m_byQuaility, packet.m_byRank,
              packet.m_byElementType, packet.m_byElementEnchantMin, packet.m_byElementEnchantMax);
    Log::Info("CM_TRADE_PROCESS3 :  / {} / {} / {} / {} / {} / {} / {}", packet.m_byEnchantMin, packet.m_byEnchantMax,
              packet.m_bySoketCountMin, packet.m_bySoketCountMax, packet.m_byIdentity_1, packet.m_byIdentity_2,
              packet.m_byIdentity_3);
}

// The player's input is locked from now on, and for the request itself again.
static Routine SendAfter(float seconds, UILock reason, std::function<void()> send) {
    InputLock waiting(reason, *Game().networkMain);
    const LaterRequest asked;
    co_await Seconds(seconds);
    asked.Ask(send);
}
Routine ShopRequests::_ExchangeProcess_New(float fWait, CP_Trade_Process packet) {
    Log::Info("_ExchangeProcess_New");
    return SendAfter(fWait, UILock::ExchangeProcess, [this, packet] {
        if (MarketAction::IsPurchase(packet.m_iType)) {
            // The answer doesn't say what was bought.
            if (MustWaitFor(PROTOCOL::CM_TRADE_PROCESS)) return;
            PuchaseUnique = packet.m_ProductID;
        }
        Requests::Send(packet, UILock::ExchangeProcess);
        WriteDown(packet);
    });
}

void ShopRequests::Set_Trade_Favorite(int _i32type, int _i32ItemIndex, int iZone) {
    if (_i32type != MarketFavorite::Add && _i32type != MarketFavorite::Remove) return;
    if (!TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Contains(_i32ItemIndex)) return;
    CP_SET_TRADE_FAVORITE packet;
    packet._i32Type = _i32type;
    packet._i32IntemIndex = _i32ItemIndex;
    packet._i32Zone = iZone;
    Requests::Send(packet, Requests::NoLock, "CP_SET_TRADE_FAVORITE : {} / {}", _i32type, _i32ItemIndex);
}

void ShopRequests::Exchange_Trade_Favorite_Info(int iWorld, int iFavoriteItemIndex) {
    if (!TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Contains(iFavoriteItemIndex)) return;
    CP_TRADE_FAVORITE_INFO packet;
    packet._i32World = iWorld;
    packet._i32FavoriteItemIndex = iFavoriteItemIndex;
    Log::Info("CP_TRADE_FAVORITE_INFO : {}", iFavoriteItemIndex);
    Game().networkMain->SendPacket(packet);
}

// A search for the sales of an item waits until some seconds have passed since the last one, or since a list of kinds:
// for both the server goes through the whole market. All other requests are sent at once.
void ShopRequests::AskMarket(const CP_Trade_Process& packet) {
    constexpr float AtOnce = 0;
    DropQuestion();
    if (!MarketAction::IsQuestion(packet.m_iType)) return SendAlone(packet, AtOnce);
    const bool isSearch = packet.m_iType == MarketAction::SalesOfItem;
    const float wait = isSearch ? SecondsToNextSearch() : AtOnce;
    Game().networkMain->Start(SearchCoroutine, _ExchangeProcess_New(wait, packet));
    if (isSearch || packet.m_iType == MarketAction::Kinds) SpaceSearches();
}

void ShopRequests::DropQuestion() {
    Game().networkMain->Stop(SearchCoroutine);
}
float ShopRequests::SecondsToNextSearch() const {
    return std::max(fSearchableTime - Clock::RealTime(), 0.f);
}
void ShopRequests::SpaceSearches() {
    fSearchableTime = Clock::RealTime() + TextDataHolder::GetTextData_Define().Number("ExchangeListTimeInterval", 3.f);
}

// --- Lost items

static Routine AskForLostItems(float wait, const CP_RestoreEvent_Process& packet) {
    return SendAfter(wait, UILock::RestoreEventProcess, [packet] {
        Requests::Send(packet, UILock::RestoreEventProcess, "CM_RESTORE_EVENT_PROCESS :  / {} / {} / {} / {}",
                       packet.m_wCategorie_1, packet.m_wCategorie_2, packet.m_iRequestPageNum, packet.u64ItemUnique);
    });
}

static CP_RestoreEvent_Process AboutLostItems(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page) {
    CP_RestoreEvent_Process packet;
    packet.m_iType = type;
    packet.m_wCategorie_1 = Categorie_1;
    packet.m_wCategorie_2 = Categorie_2;
    packet.m_iRequestPageNum = Page;
    return packet;
}
void ShopRequests::RestoreEventProcess_Wait(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page) {
    constexpr float Interval = 3; // seconds; the number in the table is only for the market
    DropQuestion();
    Game().networkMain->Start(
        SearchCoroutine, AskForLostItems(SecondsToNextSearch(), AboutLostItems(type, Categorie_1, Categorie_2, Page)));
    fSearchableTime = Clock::RealTime() + Interval;
}

void ShopRequests::RestoreEventProcess(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page,
                                       uint64_t ItemUnique) {
    constexpr float AtOnce = 0;
    CP_RestoreEvent_Process packet = AboutLostItems(type, Categorie_1, Categorie_2, Page);
    packet.u64ItemUnique = ItemUnique;
    DropQuestion();
    Game().networkMain->Start(AskForLostItems(AtOnce, packet));
}
