/*
 * Copies a MarketRequest into the packet that goes to the server and hands it to the network,
 * either replaceable by newer requests or alone. Both ways build the packet at the call, so later
 * changes to the request don't reach it.
 */
#include "ui/market/MarketRequest.h"

#include "game/GameMain.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"

static CP_Trade_Process PacketOf(const MarketRequest& request) {
    CP_Trade_Process packet;
    packet.m_iWorld = ToInt(request.Zone);
    packet.m_iType = request.Type;
    packet.strSearch = request.Search;
    packet.m_wCategorie_1 = request.Category;
    // A detail type goes out only with a category: 0 and 3 are sent as 0 and 0.
    packet.m_wCategorie_2 = request.Category != 0 ? request.DetailType : 0;
    packet.m_byEnchantMin = request.LeastStep;
    packet.m_byEnchantMax = request.MostStep;
    packet.m_bySort = static_cast<uint8_t>(request.Sort);
    packet.m_iRequestPageNum = request.Page;
    packet.m_ProductID = request.Sale;
    packet.m_iItemIndex = request.Item;
    packet.u64ItemUnique = request.Unique;
    packet.m_itemCount = request.Count;
    packet.m_Price = request.Price;
    packet._i32TradeType = request.TradeType;
    packet.strSpecialPass = request.Password;
    // Read at the call too, so a choice made during the pause of SendAlone comes too late for this
    // packet.
    const std::array<int, 4>& emblems = Game().networkMain->EmblemSlotSelected;
    packet.m_byEmblemTypeCnt_1 = static_cast<uint8_t>(emblems[0]);
    packet.m_byEmblemTypeCnt_2 = static_cast<uint8_t>(emblems[1]);
    packet.m_byEmblemTypeCnt_3 = static_cast<uint8_t>(emblems[2]);
    packet.m_byEmblemTypeCnt_4 = static_cast<uint8_t>(emblems[3]);
    return packet;
}
void MarketRequest::Send() const {
    Game().networkMain->ExchangeProcess_New(PacketOf(*this));
}
void MarketRequest::SendAlone(float pause) const {
    Game().networkMain->SendAlone(PacketOf(*this), pause);
}
