// The request boards of villages. Each region offers three requests at a time; for a price, players see three others.
#include "engine/TextTools.h"
#include "protocol/enums/Quests.h"
#include "server/Mornings.h"
#include "server/Table.h"
#include "server/field/Ways.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "tables/ResultCodes.h"

namespace Server {

using enum enum_RequestProcess;

static constexpr int Offered = 3;

struct RequestsOfToday {
    static constexpr Lasts Kept = Lasts::Today; // the next day the same requests can be done again
    std::set<int> Done;
    int Refreshes = 0;              // at all boards together: each is dearer than the one before
    std::map<int, int> RefreshesAt; // by region: how far its board has moved on
};

namespace {
// The prices for seeing other requests, the first refresh first. "500_0/10_1" means 500 coins, then 10 silver.
struct RefreshPrices {
    explicit RefreshPrices(const World& world) {
        for (const Table::Row& row : world.ClientTable("Define").Rows())
            if (row.Text("key") == "Request_RefleshCostValue")
                for (const std::string& price : Split(row.Text("value"), "/"))
                    All.Add({std::atoi(price.c_str()), price.ends_with("_1")});
    }
    struct Price {
        int Amount = 0;
        bool IsSilver = false; // otherwise coins
    };
    List<Price> All;
};
} // namespace

// Requests from scrolls don't count for the most requests of a day: each has used up a scroll.
static bool IsFromScroll(const World& world, int request) {
    const auto known = world.Requests.find(request);
    return known != world.Requests.end() && known->second.IsFromScroll;
}
static int CountDone(Hero& hero, const World& world) {
    int count = 0;
    for (int request : hero.Of<RequestsOfToday>().Done) count += IsFromScroll(world, request) ? 0 : 1;
    return count;
}
static int CountTaken(const Hero& hero, const World& world) {
    int count = 0;
    for (const auto& [request, progress] : hero.Requests) count += IsFromScroll(world, request) ? 0 : 1;
    return count;
}

static bool HasAllOfToday(Hero& hero, const World& world) {
    return CountTaken(hero, world) + CountDone(hero, world) >= world.Define("Request_MaxData");
}

static bool IsOnBoardFor(const Hero& hero, const LocalRequest& request) {
    return !request.IsFromScroll && hero.Level >= request.Level;
}
// The requests that a region's board could offer the hero, those for the highest level first.
static List<const LocalRequest*> FreeIn(int region, Hero& hero, const World& world) {
    const std::set<int>& done = hero.Of<RequestsOfToday>().Done;
    List<const LocalRequest*> free;
    for (const auto& [index, request] : world.Requests)
        if (request.Region == region && IsOnBoardFor(hero, request) && !done.contains(index) &&
            !hero.Requests.contains(index))
            free.Add(&request);
    free.Sort([](const LocalRequest* a, const LocalRequest* b) { return a->Level > b->Level; });
    return free;
}

int TakeRequest(Player& player, const World& world, const LocalRequest& request) {
    Hero& hero = *player.Self;
    if (hero.Requests.contains(request.Index)) return ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_ALREADY;
    if (hero.Of<RequestsOfToday>().Done.contains(request.Index))
        return ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_ALREADY_CLEAR;
    if (!request.IsFromScroll && HasAllOfToday(hero, world)) return ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_MAX;
    hero.Requests[request.Index] = 0;
    return SUCCESS;
}

// What the player has collected may be sold or locked since. Then he has to get it again, and his client must no longer
// take the request for done.
static void RecountThings(Player& player, const World& world, const LocalRequest& request) {
    int& count = player.Self->Requests[request.Index];
    const int left = CountFree(*player.Self, request.Item);
    if (!request.IsCollecting || left >= count) return;
    count = left;
    ListRequests(player.Link, world, request.Region);
}
int PayRequest(Player& player, const World& world, const LocalRequest& request) {
    Hero& hero = *player.Self;
    RecountThings(player, world, request);
    if (hero.Requests[request.Index] < request.Amount) return ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_VALUE;
    if (hero.FreePlaces() < 1) return ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_INVENTORY;
    if (request.IsCollecting) Spend(player, request.Item, request.Amount);
    hero.Requests.erase(request.Index);
    hero.Of<RequestsOfToday>().Done.insert(request.Index);
    HandReward(player, world, request.Reward);
    GiveMoney(player, request.Coins);
    return SUCCESS;
}

// Lists the accepted and finished requests of a region, and three others, which change with each refresh.
void ListRequests(Session& session, const World& world, int region) {
    Hero& hero = *session.Playing->Self;
    RequestsOfToday& today = hero.Of<RequestsOfToday>();
    SP_Request_List list;
    list._i32Local = region;
    list._bReflesh = true;
    list._i32RefleshCount = today.Refreshes;
    list._i32ClearCount = CountDone(hero, world);
    int count = 0, done = 0;
    for (const auto& [index, request] : world.Requests) {
        if (request.Region != region) continue;
        const bool isDone = today.Done.contains(index);
        const auto taken = hero.Requests.find(index);
        if (!isDone && taken == hero.Requests.end()) continue;
        if (isDone && request.IsFromScroll) continue; // the list has only room for requests of the board
        if (!list._i32Arr_RequestIndex.Has(count)) break;
        list._i32Arr_RequestIndex[count++] = {index, isDone ? request.Amount : taken->second};
        if (isDone && list._iClearIndex.Has(done)) list._iClearIndex[done++] = index;
    }
    const List<const LocalRequest*> free = FreeIn(region, hero, world);
    for (int i = 0; i < std::min(free.Count(), Offered) && list._i32Arr_RequestIndex.Has(count); i++)
        list._i32Arr_RequestIndex[count++] = {free[(i + Offered * today.RefreshesAt[region]) % free.Count()]->Index,
                                              QuestInfo_Reqeust::IsOffered};
    session.Send(list);
}
// A board may stay open over night. In the morning all requests can be done again, in each region.
static const EachMorning requestsOfNewDay([](GameServer& server, Session& session) {
    std::set<int> regions;
    for (const auto& [index, request] : server.world.Requests) regions.insert(request.Region);
    for (const int region : regions) ListRequests(session, server.world, region);
});

void CountForRequests(Player& player, const World& world, GoalType deed, int target, CountChange change) {
    for (auto& [index, count] : player.Self->Requests) {
        const LocalRequest& request = world.Requests.at(index);
        const bool counts = request.IsCollecting ? deed == GoalType::Get && target == request.Item
                                                 : deed == GoalType::Kill && target == request.Npc;
        if (!counts || count >= request.Amount) continue;
        const int now = std::min(request.Amount, change.After(count));
        if (now == count) continue;
        count = now;
        SP_Request_Process news;
        news._i32QIDX = index;
        news._i32Type = static_cast<int>(REQUEST_MSG_GOAL);
        news._i32Var = now;
        player.Link.Send(news);
        if (now < request.Amount) continue;
        news._i32Type = static_cast<int>(REQUEST_MSG_Complete);
        player.Link.Send(news);
    }
}

// Shows other requests for a price. Returns SUCCESS, or why not.
static int Refresh(Player& player, const World& world, int region) {
    if (HasAllOfToday(*player.Self, world)) return ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_MAX; // he could accept none
    const auto& prices = world.Of<RefreshPrices>().All;
    RequestsOfToday& today = player.Self->Of<RequestsOfToday>();
    const bool hasOthers = FreeIn(region, *player.Self, world).Count() > Offered;
    if (!hasOthers || !prices.Has(today.Refreshes)) return ENUM_ALL_ERROR_REQUEST_MISSION_REFRESH_NOCHANCE;
    const auto [price, isSilver] = prices[today.Refreshes];
    if (!Pay(player, isSilver ? Currency::Silver : Currency::Coins, price))
        return isSilver ? ENUM_ALL_ERROR_REQUEST_MISSION_REFRESH_SILVER : ENUM_ALL_ERROR_REQUEST_MISSION_REFRESH_MONEY;
    ++today.Refreshes;
    ++today.RefreshesAt[region];
    return SUCCESS;
}

// --- What players do with a request. The answer comes first, then what follows from it.

static void AcceptRequest(const World& world, Session& session, const LocalRequest& request,
                          SP_Request_Process answer) {
    const int reason = IsOnBoardFor(*session.Playing->Self, request)
                           ? TakeRequest(*session.Playing, world, request)
                           : int{ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_LIST_ERROR};
    session.Send(answer, reason);
    if (reason == SUCCESS) CountPossessions(*session.Playing, world);
}
static void ClaimRequest(const World& world, Session& session, const LocalRequest& request, SP_Request_Process answer) {
    Player& player = *session.Playing;
    const int reason = PayRequest(player, world, request);
    session.Send(answer, reason);
    if (reason == SUCCESS && request.Exp > 0) GiveExp(player, request.Exp, world);
}
static int WhyNotLead(const World& world, const Player& player, const LocalRequest& request) {
    if (!MayBeLed(player, world) || !world.Warps.contains(request.Warp))
        return ENUM_ALL_ERROR_REQUEST_MISSION_WARP_STATE;
    return CanPay(*player.Self, Currency::Coins, PriceOfWay(*player.Self, world, request.MoveCost))
               ? SUCCESS
               : ENUM_ALL_ERROR_REQUEST_MISSION_WARP_COST;
}
static void LeadThere(GameServer& server, Session& session, const LocalRequest& request, SP_Request_Process answer) {
    const int reason = WhyNotLead(server.world, *session.Playing, request);
    session.Send(answer, reason);
    if (reason != SUCCESS) return;
    const WarpKind& to = server.world.Warps.at(request.Warp);
    Pay(*session.Playing, Currency::Coins, PriceOfWay(*session.Playing->Self, server.world, request.MoveCost));
    server.LoadMap(session, to.Map, to.To);
}

static void RequestProcess(GameServer& server, Session& session, const CP_Request_Process& request) {
    const World& world = server.world;
    const auto what = static_cast<enum_RequestProcess>(request._i32Type);
    const int region = request._i32QIDX; // for the list and its refresh
    if (what == REQUEST_MSG_REQUESTLIST) return ListRequests(session, world, region);
    SP_Request_Process answer;
    answer._i32Type = request._i32Type;
    answer._i32QIDX = request._i32QIDX;
    answer._bAnswer = true;
    if (what == REQUEST_MSG_REFLESH) {
        const int reason = Refresh(*session.Playing, world, region);
        session.Send(answer, reason);
        if (reason == SUCCESS) ListRequests(session, world, region);
        return;
    }
    const auto known = world.Requests.find(request._i32QIDX);
    if (known == world.Requests.end()) return session.Send(answer, ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_INDEX);
    if (what == REQUEST_MSG_ACCEPT) return AcceptRequest(world, session, known->second, answer);
    auto& taken = session.Playing->Self->Requests;
    if (what == REQUEST_MSG_DECLINE) {
        const bool isGivenUp = taken.erase(known->first) > 0;
        return session.Send(answer, isGivenUp ? SUCCESS : ENUM_ALL_ERROR_REQUEST_MISSION_DECLINE_INDEX);
    }
    if (!taken.contains(known->first)) return session.Send(answer, ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_INDEX);
    if (what == REQUEST_MSG_REWARD) return ClaimRequest(world, session, known->second, answer);
    if (what == REQUEST_MSG_WARP) return LeadThere(server, session, known->second, answer);
    session.Send(answer, ENUM_ALL_ERROR_FAILED);
}
static const Answers<RequestProcess> requests(Stage::Loading);

} // namespace Server
