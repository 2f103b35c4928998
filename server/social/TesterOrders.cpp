/*
 * Carries out the orders of testers and answers those it recognises. ObeyTester turns the request
 * into a TesterOrder, refuses negative values and passes the rest to Obey. Some orders only set
 * fields of the hero's Trial, while the others change his worn items, bag, skills or growth at
 * once. The answer normally follows the work and carries Obey's result, but for orders that the
 * client carries out itself it goes out first.
 */
#include "server/social/TesterOrders.h"

#include "protocol/Items.h"
#include "protocol/Social.h"
#include "protocol/enums/OperatorOrders.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"
#include "server/growth/Trials.h"
#include "server/items/Bag.h"

namespace Server {

namespace {
constexpr int TestFailed = SP_GM_Msg::Refused, BagIsFull = SP_GM_Msg::TooMany;

// The bag and the stats are sent once, after the last worn item has changed.
void ChangeWorn(GameServer& server, Session& session, const std::function<void(OwnedItem& item)>& change) {
    Player& player = *session.Playing;
    for (OwnedItem& item : player.Self->Items)
        if (player.Self->IsWearing(item.Unique)) change(item);
    TellBag(player);
    SendStats(player, server.world);
}

void SetAllSkills(GameServer& server, Session& session, int level) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    // Skills that he neither has nor can learn are passed over. With 10 levels, an order for 50
    // gives 10 and one for 0 gives 1. The inner max keeps the upper bound from falling below the
    // lower one, which std::clamp doesn't allow.
    for (const auto& [skill, kind] : server.world.Skills)
        if (hero.SkillLevel(skill) > 0 || hero.CanLearn(server.world, skill))
            SetSkill(player, server.world, skill, std::clamp(level, 1, std::max(kind.Levels.Count(), 1)));
}

int GiveSet(GameServer& server, Session& session, int set) {
    constexpr int OfItems = 0;
    const Table::Row* row = server.world.ClientTable("SetItemInfo").Find({{"index", set}});
    if (!row || row->Int("kind") != OfItems) return TestFailed;
    std::map<int, int> members; // one of each
    for (int member : row->Ints("members"))
        if (server.world.Items.contains(member)) members[member] = 1;
    // Checked for the whole set before the first gift, so a bag without enough room gets nothing
    // instead of a part.
    if (!HasRoomForAll(*session.Playing->Self, server.world, members)) return BagIsFull;
    for (const auto& [member, count] : members) GiveItem(*session.Playing, server.world.Items.at(member), count);
    return SUCCESS;
}
} // namespace

// Carries out an order. Returns SUCCESS, or why it can't be done.
static int Obey(GameServer& server, Session& session, TesterOrder order, int value) {
    using Order = TesterOrder;
    constexpr int MostPercent = 1'000'000, MostHaste = 3, MostSteps = 10;
    // Needs no lower bound, as ObeyTester lets no negative value through.
    const int steps = std::min(value, MostSteps);
    Trial& trial = session.Playing->Self->Of<Trial>();
    switch (order) {
    case Order::QuestsOn: trial.EndsQuests = true; break;
    case Order::QuestsOff: trial.EndsQuests = false; break;
    // 0 gives 1, 2 gives 3, and from 3 on it stays at 4.
    case Order::Monsters: trial.TimesSooner = 1 + std::clamp(value, 0, MostHaste); break;
    case Order::Drops: trial.Drops = std::min(value, MostPercent); break;
    case Order::Exp: trial.Exp = std::min(value, MostPercent); break;
    case Order::Steps: ChangeWorn(server, session, [=](OwnedItem& item) { item.Step = steps; }); break;
    case Order::Stones:
        ChangeWorn(server, session, [&](OwnedItem& item) { StrengthenStones(server.world, item, steps); });
        break;
    case Order::Set: return GiveSet(server, session, value);
    case Order::Skills: SetAllSkills(server, session, value); break;
    case Order::Meridians: OpenMeridians(server, session, value); break;
    case Order::Reset:
        OpenMeridians(server, session, 0);
        ForgetEightStones(server, session);
        ForgetSpirits(server, session);
        break;
    }
    return SUCCESS;
}
// The client itself makes the change of these orders when the answer comes, so what the server tells about it must come
// after the answer. They never fail.
static bool IsAnsweredFirst(TesterOrder order) {
    return order == TesterOrder::Reset || order == TesterOrder::Meridians;
}

bool ObeyTester(GameServer& server, Session& session, const CP_GM_Msg& request) {
    using Order = TesterOrder;
    const int value = request.iIndex;
    // The console has its own number for this order.
    const bool isReset =
        request.iType == OperatorOrder::ResetGrowth && value == 0 && request.iCnt == 0 && request.iCnt2 == 0;
    const auto order = isReset ? Order::Reset : Order{request.iType};
    // False tells the caller that nothing was done or answered. Reset skips the range test because
    // its order was chosen above, not read from the request.
    if (!isReset && (order < Order::QuestsOn || order > Order::Meridians)) return false;
    const bool isMeant = value >= 0;
    SP_GM_Msg answer;
    answer.iType = static_cast<int>(order);
    answer.iData = value;
    // A negative value takes the other branch even for these orders, so they are refused without
    // being run.
    if (isMeant && IsAnsweredFirst(order)) {
        answer.iFailType = SUCCESS;
        session.Send(answer);
        Obey(server, session, order, value);
    } else {
        answer.iFailType = isMeant ? Obey(server, session, order, value) : TestFailed;
        session.Send(answer);
    }
    return true;
}

} // namespace Server
