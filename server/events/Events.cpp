// The events of the event window. One of each kind always runs, and most begin anew every day.
#include "protocol/KnownNumbers.h"
#include "protocol/Shops.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "server/Days.h"
#include "server/HuntingPay.h"
#include "server/events/Gifts.h"
#include "server/items/Bag.h"

namespace Server {

// Keeps the register of events and runs what they share: their periods, the start of each day, the
// list for the window, and the claims. Event kinds enter the register when a RunningEvent is
// constructed, and both requests walk through it afterwards. A request first begins the player's
// day, which may bring gifts, and only then looks at events that are on. A claim is matched by its
// number to one event, which either handles it itself or has its rewards checked and paid here.
// Helpers build rewards to suit the player's level.
List<EventKind>& RunningEvent::All() {
    // Made on the first call, so static RunningEvents in other source files can register in
    // whatever order they are initialized.
    static List<EventKind> all;
    return all;
}
RunningEvent::RunningEvent(const EventKind& kind) {
    // Checked before adding: ClaimFromEvent stops at the first event with a matching claim, so a
    // second one would never be reached.
    for (const int claim : kind.Claims)
        for (const EventKind& other : All())
            if (other.Claims.Contains(claim)) throw std::logic_error(fmt::format("Two events answer {}", claim));
    All().Add(kind);
}

namespace {
struct EventPeriod {
    uint32_t From = 0, Until = 0; // on the server's clock
};
} // namespace
// From when until when an event takes place. Most began three days ago and last ten more, so that there is always
// something to try. Here others have dates of their own. Outside of them an event has no page, brings nothing, and
// refuses whatever is asked of it. Only today's bonuses are there every day: DayBonus.h has their hours.
static EventPeriod PeriodOf(uint32_t event, uint32_t now) {
    // Counted from the present moment, so periods built on it move along with the clock instead of
    // running out.
    const uint32_t week = Days::WeekAt(now), began = now - 3 * Days::Day;
    const auto start = [](uint32_t of) { return Days::StartForPlayers(Days::FirstOfWeek(of)); };
    switch (event) {
    case EventId::CommonHunt: return {start(week), start(week + 1)};
    case EventId::Calendar: return {began, began + (CalendarRewards::Days - 1) * Days::Day};
    // Ids without a case, 0 included, also end up here and therefore count as on.
    default: return {began, now + 10 * Days::Day};
    }
}
bool IsEventOn(const GameServer& server, uint32_t event) {
    const EventPeriod period = PeriodOf(event, server.Clock());
    // The end is exclusive: at the moment one week of the hunt ends, only the next one is on.
    return period.From <= server.Clock() && server.Clock() < period.Until;
}
// Takes the same period that IsEventOn checks, so the window and the claims agree on it.
EventInfo_1 Running(const GameServer& server, uint32_t unique) {
    const EventPeriod period = PeriodOf(unique, server.Clock());
    EventInfo_1 event;
    event.uEUnique = unique;
    event.uStartTime = period.From;
    event.uEndTime = period.Until;
    return event;
}
void AnswerEvent(Session& session, int type, int value) {
    SP_Event answer;
    answer.iType = type;
    answer.iValue = value;
    session.Send(answer);
}
void RefuseEvent(Session& session, int why) {
    SP_Event answer;
    session.Send(answer, why);
}

void TellProgress(Session& session, int type, int value, uint32_t unique) {
    SP_Event_Process progress;
    progress.iType = type;
    progress.iVar = value;
    progress.uEUnique = unique;
    session.Send(progress);
}

// Kinds of rewards in the lists of events.
static constexpr int Coins = static_cast<int>(enum_CoinType::Coin), Item = static_cast<int>(enum_CoinType::Item);

void GiveThings(GameServer& server, Session& session, int item, int count) {
    HandItem(*session.Playing, server.world.Items.at(item), count);
}
int ItemForClass(const Hero& hero, const List<int>& items) {
    // Jobs count from 1, and one beyond the list gets the last item: with 3 items, job 5 gives
    // index min(5, 3) - 1 = 2. Needs a job of at least 1 and a list that isn't empty.
    return items[std::min(hero.Job, items.Count()) - 1];
}
void GiveEventReward(GameServer& server, Session& session, const EventInfo_2& reward) {
    const enum_CoinType kind{reward.m_byType};
    if (kind == enum_CoinType::Item) return GiveThings(server, session, reward.Item(), reward.Count());
    GiveMoneyOf(*session.Playing, kind, reward.Count());
}

static EventInfo_2 Reward(int kind, int item, int count) {
    EventInfo_2 reward;
    reward.m_byType = kind;
    reward.iVar1 = item;
    reward.iVar2 = count;
    return reward;
}
EventInfo_2 RewardOfThings(int item, int count) {
    return Reward(Item, item, count);
}
EventInfo_2 RewardOfCoins(const Session& session, int told) {
    // The amount depends on the level at this moment, so a list built after a level-up can hold
    // another sum.
    return Reward(Coins, 0, static_cast<int>(CoinsAtLevel(told, session.Playing->Self->Level)));
}

// The best potion of this kind that can lie in the potion slot at that level.
static int PotionAt(const World& world, ItemDetailType kind, int level) {
    // At least one potion of the kind must be usable at the level, as the result is read without a
    // check. Of equals, the first one found stays.
    const ItemKind* best = nullptr;
    for (const auto& [index, item] : world.Items)
        if (item.Is(kind) && item.MainPotionFrom <= level && (!best || item.MainPotionFrom > best->MainPotionFrom))
            best = &item;
    return best->Index;
}
EventInfo_2 RewardOf(const GameServer& server, const Session& session, int place, int count) {
    constexpr int Potions = 5; // for one of another thing
    struct Thing {
        int Item = 0; // 0 for potions
        ItemDetailType Potion{};
    };
    static constexpr Thing things[]{{.Potion = ItemDetailType::HEALTHPOTION},
                                    {KnownItem::EnhancingStone},
                                    {.Potion = ItemDetailType::MANAPOTION},
                                    {EventGift::Protection},
                                    {EventGift::Meal},
                                    {EventGift::ReforgingStone},
                                    {EventGift::Incense}};
    constexpr int Round = static_cast<int>(std::size(things));
    const Thing& thing = things[place % Round];
    // Place 9 with a count of 1: 9 % 7 = 2 picks mana potions, 1 + 9 / 7 = 2 times, so 2 * 5 = 10
    // potions.
    const int times = count + place / Round;
    if (thing.Item != 0) return RewardOfThings(thing.Item, times);
    return RewardOfThings(PotionAt(server.world, thing.Potion, session.Playing->Self->Level), times * Potions);
}

// Lasts as long as the daily limits do, so the flag is unset again on a new day.
struct EventDay {
    static constexpr Lasts Kept = EventsLast;
    bool HasBegun = false;
};
void BeginEventDay(GameServer& server, Session& session) {
    constexpr int Beads = 300, Tickets = 40;
    // The flag is set before anything is given, so a BeginDay that leads back here can't bring the
    // gifts twice.
    if (std::exchange(session.Playing->Self->Of<EventDay>().HasBegun, true)) return;
    const auto isOn = [&](uint32_t event) { return IsEventOn(server, event); };
    // One gift of beads serves both events, even when both are on.
    if (isOn(EventId::Exchange) || isOn(EventId::Roulette)) GiveThings(server, session, FeastBead, Beads);
    if (isOn(EventId::Draw)) GiveThings(server, session, DrawTicket, Tickets);
    for (const EventKind& event : RunningEvent::All())
        if (event.BeginDay && isOn(event.Id)) event.BeginDay(server, session);
}
// The day begins even if the event turns out to be off, so a refused request can still bring the
// day's gifts.
bool LetPlay(GameServer& server, Session& session, uint32_t event) {
    BeginEventDay(server, session);
    if (IsEventOn(server, event)) return true;
    server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    return false;
}
void ListEvents(GameServer& server, Session& session, const CP_EventList&) {
    BeginEventDay(server, session);
    SP_EventList list;
    for (const EventKind& event : RunningEvent::All())
        if (event.Tell && IsEventOn(server, event.Id)) event.Tell(server, session, list);
    session.Send(list);
    TellOlderEvents(server, session);
}
static void PayReward(GameServer& server, Session& session, const CP_Event& request, const EventKind& event) {
    // Worked out anew for each claim; the client supplies only the place, while what is reached,
    // taken and paid comes from the server.
    const List<EventReward> rewards = event.Rewards(server, session);
    const auto reward = std::ranges::find(rewards, request.Place(), &EventReward::Place);
    if (reward == rewards.end() || !reward->IsReached) return RefuseEvent(session, NotReached);
    if (reward->IsTaken) return RefuseEvent(session, AlreadyTaken);
    // Noted before paying. The reward is a copy from before this step, so Answer still sees
    // IsTaken as false.
    event.Take(server, session, *reward);
    for (const EventInfo_2& thing : reward->Things) GiveEventReward(server, session, thing);
    if (event.Answer) return event.Answer(server, session, *reward);
    AnswerEvent(session, request.iEventType);
}
static void ClaimFromEvent(GameServer& server, Session& session, const CP_Event& request) {
    for (const EventKind& event : RunningEvent::All()) {
        if (!event.Claims.Contains(int{request.iEventType})) continue;
        // LetPlay has already sent the refusal.
        if (!LetPlay(server, session, event.Id)) return;
        // An event with claims but no Rewards must have a Claim, which is called without a check.
        return event.Rewards ? PayReward(server, session, request, event) : event.Claim(server, session, request);
    }
    RefuseEvent(session);
}
static const Answers<ListEvents, ClaimFromEvent> events(Stage::Playing);

} // namespace Server
