// Equipment that was lost long ago comes back by mail, for a ticket from the store.
#include "protocol/Events.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"

namespace Server {

namespace {
constexpr int Usual = 0, OfTheShop = 1, BringBack = 2, UsualTicket = 17513, ShopTicket = 17514;
constexpr uint64_t FirstUnique = 2'000'000'000'000;

struct Lost {
    std::set<int> Returned;
};

// The window numbers kinds as they once were.
int KindOf(int asked) {
    static const std::map<int, int> kinds{{6, 5}, {7, 6}, {8, 7}, {9, 10}, {60, 14}};
    const auto kind = kinds.find(asked);
    return kind == kinds.end() ? asked : kind->second;
}
// What the shop sells needs the better ticket.
bool IsLost(const ItemKind& kind, int type, const Lost& lost) {
    const bool isOfShop = kind.Rank == static_cast<int>(enum_ItemRank_Harvolen::Cash);
    return kind.IsWorn && !lost.Returned.contains(kind.Index) && isOfShop == (type == OfTheShop);
}

void ListLost(GameServer& server, Session& session, const CP_RestoreEvent_Process& request) {
    constexpr int Weapons = 1, Armour = 2, FirstAccessory = 11, PageLength = 20;
    const Lost& lost = session.Playing->Self->Of<Lost>();
    List<ItemInfo> found;
    for (const auto& [index, kind] : server.world.Items) {
        if (!IsLost(kind, request.m_iType, lost)) continue;
        const int tab = request.m_wCategorie_1;
        if (tab != 0 && kind.Kind != KindOf(request.m_wCategorie_2)) continue;
        if ((tab == Weapons || tab == Armour) && kind.Kind >= FirstAccessory) continue;
        ItemInfo item;
        item.index = index;
        item.qtx = 1;
        item.u64ItemUnique = FirstUnique + static_cast<uint64_t>(index);
        found.Add(item);
    }
    SP_RestoreEvent_List answer;
    answer.m_iCurPage = std::max(request.m_iRequestPageNum, 1);
    answer.m_iLastPage = std::max((found.Count() + PageLength - 1) / PageLength, 1);
    for (int i = 0; i < PageLength; ++i)
        if (const int64_t place = int64_t{answer.m_iCurPage - 1} * PageLength + i; found.Has(place))
            answer.ItemLiveData[i] = found[place];
    session.Send(answer);
}

int Return(GameServer& server, Session& session, const CP_RestoreEvent_Process& request) {
    Hero& hero = *session.Playing->Self;
    Lost& lost = hero.Of<Lost>();
    const int ticket = request.m_iRequestPageNum;
    const auto kind = server.world.Items.find(static_cast<int>(request.u64ItemUnique - FirstUnique));
    const bool isTicket = ticket == UsualTicket || ticket == ShopTicket;
    if (!isTicket || kind == server.world.Items.end() ||
        !IsLost(kind->second, ticket == UsualTicket ? Usual : OfTheShop, lost) || !Spend(*session.Playing, ticket, 1))
        return ENUM_ALL_ERROR_FAILED;
    lost.Returned.insert(kind->first);
    SendMail(*session.Playing, "객주 김서방", "잃어버린 물건을 찾았소.",
             {Gift{static_cast<int>(enum_CoinType::Item), kind->first, 1, ticket == UsualTicket}});
    return SUCCESS;
}

void Answer(GameServer& server, Session& session, const CP_RestoreEvent_Process& request) {
    if (request.m_iType != BringBack) return ListLost(server, session, request);
    SP_RestoreEvent_Process answer;
    answer.m_iType = request.m_iType;
    session.Send(answer, Return(server, session, request));
}
const Answers<Answer> lostThings(Stage::Playing);
} // namespace

} // namespace Server
