#include "ui/market/MarketRequest.h"

#include "game/GameMain.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"

CP_Trade_Process MarketRequest::Packet() const {
    CP_Trade_Process packet;
    packet.m_iWorld = ToInt(Zone);
    packet.m_iType = Type;
    packet.strSearch = Search;
    packet.m_wCategorie_1 = Category;
    packet.m_wCategorie_2 = Category != 0 ? DetailType : 0;
    packet.m_byEnchantMin = LeastStep;
    packet.m_byEnchantMax = MostStep;
    packet.m_bySort = Sort;
    packet.m_iRequestPageNum = Page;
    packet.m_ProductID = Sale;
    packet.m_iItemIndex = Item;
    packet.u64ItemUnique = Unique;
    packet.m_itemCount = Count;
    packet.m_Price = Price;
    packet._i32TradeType = TradeType;
    packet.strSpecialPass = Password;
    const std::array<int, 4>& emblems = Game().networkMain->EmblemSlotSelected;
    packet.m_byEmblemTypeCnt_1 = static_cast<uint8_t>(emblems[0]);
    packet.m_byEmblemTypeCnt_2 = static_cast<uint8_t>(emblems[1]);
    packet.m_byEmblemTypeCnt_3 = static_cast<uint8_t>(emblems[2]);
    packet.m_byEmblemTypeCnt_4 = static_cast<uint8_t>(emblems[3]);
    return packet;
}
void MarketRequest::Send() const {
    Game().networkMain->ExchangeProcess_New(Packet());
}
