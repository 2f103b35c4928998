// Brings back equipment that broke during an enhancement or was thrown away. It costs a ticket from the store, and
// comes by mail with all that was done to the item.
#include "protocol/Events.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/OlderWindows.h"
#include "server/Feature.h"
#include "server/Pages.h"
#include "server/items/Bag.h"

namespace Server {

namespace {
constexpr int Usual = static_cast<int>(RestoreType::Normal), OfTheShop = static_cast<int>(RestoreType::Cash);

struct Lost {
    List<OwnedItem> Things; // the newest first
};

// The ItemDetailType for the kind that the client names. Most have the same number.
int KindOf(int asked) {
    static const std::map<int, ItemDetailType> changed{
        {ReturnKind::Fist, ItemDetailType::FIST}, {ReturnKind::Bow, ItemDetailType::BOW},
        {ReturnKind::Fan, ItemDetailType::FAN},   {ReturnKind::Staff, ItemDetailType::MONK},
        {ReturnKind::Gun, ItemDetailType::GUN},   {ReturnKind::Shield, ItemDetailType::SHIELD},
        {ReturnKind::Belt, ItemDetailType::BELT}};
    const auto kind = changed.find(asked);
    return kind == changed.end() ? asked : static_cast<int>(kind->second);
}
// Items from the cash shop need the better ticket.
bool IsFor(const ItemKind& kind, int type) {
    const bool isOfShop = kind.Rank == static_cast<int>(enum_ItemRank_Harvolen::Cash);
    return type == OfTheShop ? isOfShop : !isOfShop;
}
bool IsAskedFor(const ItemKind& kind, const CP_RestoreEvent_Process& request) {
    if (!IsFor(kind, request.m_iType)) return false;
    const bool asksForAll = RestoreMainTab{request.m_wCategorie_1} == RestoreMainTab::All;
    return asksForAll || kind.Kind == KindOf(request.m_wCategorie_2);
}

void ListLost(GameServer& server, Session& session, const CP_RestoreEvent_Process& request) {
    List<ItemInfo> found;
    for (const OwnedItem& thing : session.Playing->Self->Of<Lost>().Things) {
        const auto kind = server.world.Items.find(thing.Index); // none if it is retired, see Retired.h
        if (kind == server.world.Items.end() || !IsAskedFor(kind->second, request)) continue;
        ItemInfo item;
        item.index = thing.Index;
        item.qtx = 1;
        item.reinforcement = thing.Step;
        item.u64ItemUnique = thing.Unique;
        found.Add(item);
    }
    SP_RestoreEvent_List answer;
    FillPage(answer, answer.ItemLiveData, request.m_iRequestPageNum, found);
    session.Send(answer);
}

int Return(GameServer& server, Session& session, const CP_RestoreEvent_Process& request) {
    List<OwnedItem>& lost = session.Playing->Self->Of<Lost>().Things;
    const int ticket = request.m_iRequestPageNum; // this request has the ticket in place of the page
    const bool isUsual = ticket == KnownItem::ReturnTicket;
    if (!isUsual && ticket != KnownItem::ShopReturnTicket) return ENUM_ALL_ERROR_FAILED;
    const uint64_t unique = request.u64ItemUnique;
    const OwnedItem* wanted = lost.Find(
        [&](const OwnedItem& thing) { return thing.Unique == unique && server.world.Items.contains(thing.Index); });
    if (!wanted || !IsFor(server.world.Items.at(wanted->Index), isUsual ? Usual : OfTheShop) ||
        !Spend(*session.Playing, ticket, 1))
        return ENUM_ALL_ERROR_FAILED;
    OwnedItem thing = *wanted;
    thing.IsBound |= isUsual; // an item that comes back for the usual ticket can't be passed on any more
    lost.RemoveAll([unique](const OwnedItem& one) { return one.Unique == unique; });
    SendMail(*session.Playing, MailFrom::KeeperOfThings, "잃어버린 물건을 찾았소.", {Gift::OwnThing(thing)});
    return SUCCESS;
}

void Answer(GameServer& server, Session& session, const CP_RestoreEvent_Process& request) {
    if (request.m_iType != CP_RestoreEvent_Process::BringBack) return ListLost(server, session, request);
    SP_RestoreEvent_Process answer;
    answer.m_iType = request.m_iType;
    session.Send(answer, Return(server, session, request));
}
const Answers<Answer> lostThings(Stage::Playing);
} // namespace

void NoteLoss(Hero& hero, const World& world, const OwnedItem& thing) {
    constexpr int MostKept = 100;
    if (!world.Items.at(thing.Index).IsWorn) return;
    List<OwnedItem>& lost = hero.Of<Lost>().Things;
    lost.Insert(0, thing);
    if (lost.Count() > MostKept) lost.RemoveAt(MostKept);
}

} // namespace Server
