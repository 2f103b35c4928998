// What only the older event window shows. Packages from the shop bring something with each level; the auction is in
// LuckyAuction.cpp.
#include "protocol/enums/EventActions.h"
#include "server/Table.h"
#include "server/events/Events.h"
#include "server/shops/CashShop.h"

namespace Server {

namespace {
struct PackageSteps {
    std::set<int> Taken; // the rows of the table whose rewards were taken
};

const List<Table::Row>& StepsOfPackages(const GameServer& server) {
    return server.world.ClientTable("GrowPackage").Rows();
}
void TellPackages(GameServer& server, Session& session, SP_OLDER_EVENTS& to) {
    const PackageSteps& own = session.Playing->Self->Of<PackageSteps>();
    List<int> packages;              // the shop's numbers of the packages
    std::map<int, List<bool>> taken; // by package: whether the reward of each step was taken
    for (const Table::Row& step : StepsOfPackages(server)) {
        const int goods = step.Int("goods");
        if (!packages.Contains(goods)) packages.Add(goods);
        taken[goods].Add(own.Taken.contains(step.Int("index")));
    }
    const int shown = std::min(packages.Count(), to.m_GrowPackage.Count()); // a test tells when the table has more
    for (int i = 0; i < shown; ++i) {
        EventInfo_1& event = to.m_GrowPackage[i];
        event = Running(server, static_cast<uint32_t>(packages[i]));
        const PackageEvent package{event};
        package.IsBought = HasBought(server, session, packages[i]);
        const List<bool>& steps = taken[packages[i]];
        for (int step = 0; step < steps.Count(); ++step)
            if (steps[step]) package.Taken |= 1u << step;
    }
}
void ClaimStep(GameServer& server, Session& session, const CP_Event& request) {
    Player& player = *session.Playing;
    const Table::Row* step = server.world.ClientTable("GrowPackage").Find({{"index", request.Place()}});
    if (!step || step->Int("goods") != static_cast<int>(request.uEUnique)) return RefuseEvent(session);
    if (player.Self->Level < step->Int("level") || !HasBought(server, session, step->Int("goods")))
        return RefuseEvent(session, NotReached);
    std::set<int>& taken = player.Self->Of<PackageSteps>().Taken;
    if (taken.contains(step->Int("index"))) return RefuseEvent(session, AlreadyTaken);
    taken.insert(step->Int("index"));
    if (step->Int("diamonds") > 0) GiveRubies(player, step->Int("diamonds"));
    if (step->Int("coins") > 0) GiveMoney(player, step->Int("coins"));
    GiveThings(server, session, ItemForClass(*player.Self, step->Ints("items")), step->Int("count"));
    AnswerEvent(session, request.iEventType);
}
const RunningEvent packages({.Claims = {EventClaim::Package}, .Claim = ClaimStep});

} // namespace

void TellOlderEvents(GameServer& server, Session& session) {
    SP_OLDER_EVENTS events;
    TellPackages(server, session, events);
    TellAuction(server, session, events);
    session.Send(events);
}

} // namespace Server
