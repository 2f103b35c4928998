// One event of each kind runs always. Most begin anew every day.
#include "server/events/Events.h"
#include "protocol/LevelPay.h"
#include "protocol/Shops.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "server/Days.h"
#include "server/ForTrying.h"
#include "server/Mornings.h"
#include "server/items/Bag.h"
#include "server/items/ForLater.h"

namespace Server {

List<EventKind>& RunningEvent::All() {
    static List<EventKind> all;
    return all;
}

EventInfo_1 Running(const GameServer& server, uint32_t unique) {
    EventInfo_1 event;
    event.uEUnique = unique;
    event.uStartTime = server.Clock() - 3 * Days::Day;
    event.uEndTime = server.Clock() + 10 * Days::Day;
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

// Kinds of rewards.
static constexpr int Coins = static_cast<int>(enum_CoinType::Coin), Item = static_cast<int>(enum_CoinType::Item);

void GiveThings(GameServer& server, Session& session, int item, int count) {
    HandItem(*session.Playing, server.world.Items.at(item), count);
}
bool JoinsFeasts(const GameServer& server, const Session& session) {
    return HasPart(*session.Playing->Self, server.world, "Menu_Event");
}
struct GiftsForEvents {
    static constexpr Lasts Kept = EventsLast;
    bool AreGiven = false;
};
int HeldForEvents(GameServer& server, Session& session, int item) {
    constexpr int Beads = 300, Tickets = 40;
    Hero& hero = *session.Playing->Self;
    GiftsForEvents& gifts = hero.Of<GiftsForEvents>();
    if (JoinsFeasts(server, session) && !gifts.AreGiven) {
        gifts.AreGiven = true;
        GiveThings(server, session, FeastBead, Beads);
        GiveThings(server, session, DrawTicket, Tickets);
    }
    return CountFree(hero, item);
}
void GiveEventReward(GameServer& server, Session& session, const EventInfo_2& reward) {
    if (reward.m_byType == Coins) GiveMoney(*session.Playing, reward.iVar2, 0);
    if (reward.m_byType == Item) GiveThings(server, session, reward.iVar1, reward.iVar2);
}

static EventInfo_2 Reward(int kind, int item, int count) {
    EventInfo_2 reward;
    reward.m_byType = kind;
    reward.iVar1 = item;
    reward.iVar2 = count;
    return reward;
}

// What events give, and what the exchange sells for beads.
namespace EventGift {
enum : int {
    LifePotion = 2001, // the smallest; larger ones follow
    LargerLifePotion = 2002,
    StrongLifePotion = 2004,
    BestLifePotion = 2005,
    EnergyPotion = 2011, // the smallest
    Meal = 2073,
    Parcel = 2081,
    FeastStone = 3906, // enhances as the usual one does
    Protection = 3911, // of what is enhanced
    ReforgingStone = 3935,
    ShiningReforgingStone = 3936,
    Incense = 3951,
    BoardTicket = 3995,
    MatchTicket = 3996,
    Pouch = 30122
};
} // namespace EventGift

// The potion of that kind for whoever has that level.
static int PotionAt(const World& world, ItemDetailType kind, int level) {
    const ItemKind* best = nullptr;
    for (const auto& [index, item] : world.Items)
        if (item.Is(kind) && item.MainPotionFrom <= level && (!best || item.MainPotionFrom > best->MainPotionFrom))
            best = &item;
    return best->Index;
}
EventInfo_2 RewardOf(const GameServer& server, const Session& session, int place) {
    constexpr int AFew = 5;
    static constexpr int items[]{EventGift::LifePotion, KnownItem::EnhancingStone, EventGift::EnergyPotion,
                                 EventGift::Protection, EventGift::Meal,           EventGift::ReforgingStone,
                                 EventGift::Incense};
    constexpr int Kinds = std::size(items);
    const int item = items[place % Kinds], count = 1 + place / Kinds;
    if (item != EventGift::LifePotion && item != EventGift::EnergyPotion) return Reward(Item, item, count);
    const ItemDetailType kind =
        item == EventGift::LifePotion ? ItemDetailType::HEALTHPOTION : ItemDetailType::MANAPOTION;
    return Reward(Item, PotionAt(server.world, kind, session.Playing->Self->Level), count * AFew);
}

void ListEvents(GameServer& server, Session& session, const CP_EventList&) {
    SP_EventList list;
    for (const EventKind& event : RunningEvent::All())
        if (event.Tell) event.Tell(server, session, list);
    session.Send(list);
    TellOlderEvents(server, session);
}
static void ClaimFromEvent(GameServer& server, Session& session, const CP_Event& request) {
    for (const EventKind& event : RunningEvent::All())
        if (event.Claims.Contains(int{request.iEventType})) return event.Claim(server, session, request);
    RefuseEvent(session);
}
static const Answers<ListEvents, ClaimFromEvent> events(Stage::Playing);

// --- Coming every day: the calendar, which gives by itself, and three events that are claimed from

struct Comings {
    int Days = 2, InRow = 2; // two days are a gift
    uint32_t Last = 0;       // the day of the last one
};
static constexpr int DaysInRow[]{3, 7, 14, 21, 28}; // so many bring something more
// The calendar's list of rewards: one for each of its days, then those for days in a row, and one for all later days.
static constexpr int CalendarDays = 28, FirstInRow = CalendarDays, LaterDays = FirstInRow + std::size(DaysInRow);

static EventInfo_2 CoinsFor(const Session& session, int told) {
    return Reward(Coins, 0, static_cast<int>(CoinsAtLevel(told, session.Playing->Self->Level)));
}
static EventInfo_2 CalendarReward(const GameServer& server, const Session& session, int place) {
    constexpr int Week = 7, OfCoins = 1, CoinsOfFirstWeek = 2000; // its second day brings coins, each week more
    const bool isOfCoins = place % Week == OfCoins;
    return isOfCoins ? CoinsFor(session, CoinsOfFirstWeek * (1 + place / Week)) : RewardOf(server, session, place);
}
// The first time on each day counts.
static Comings& Come(GameServer& server, Session& session) {
    constexpr int Longest = 35; // then the calendar begins anew
    Comings& own = session.Playing->Self->Of<Comings>();
    const uint32_t today = Days::OfPlayers(server.Clock());
    if (own.Last == today) return own;
    const bool comesOn = (own.Last == 0 || own.Last + 1 == today) && own.InRow < std::ranges::max(DaysInRow);
    own.InRow = comesOn ? own.InRow + 1 : 1;
    own.Days = own.Days % Longest + 1;
    own.Last = today;
    const int ofToday = own.Days <= CalendarDays ? own.Days - 1 : LaterDays;
    GiveEventReward(server, session, CalendarReward(server, session, ofToday));
    for (int i = 0; i < static_cast<int>(std::size(DaysInRow)); ++i)
        if (DaysInRow[i] == own.InRow)
            GiveEventReward(server, session, CalendarReward(server, session, FirstInRow + i));
    return own;
}

struct AttendanceCard {
    int Days = 2;                 // two days are a gift
    uint32_t Last = 0, Taken = 0; // the day of the last one, and a bit for each reward

    uint32_t Reached() const { return (1u << Days) - 1; } // a bit for each reward, too
    bool HasTaken(int day) const { return (Taken >> day & 1) != 0; }
    void Take(int day) { Taken |= 1u << day; }
};
struct Attendances {
    std::map<uint32_t, AttendanceCard> Cards; // by event
};
enum Attendance : uint32_t { Welcome = 1, Fortnight, Week, Return };
static const std::map<uint32_t, int> attendanceDays{{Welcome, 7}, {Fortnight, 14}, {Week, 7}, {Return, 7}};

// Days count from 0.
static EventInfo_2 RewardOfDay(const GameServer& server, const Session& session, uint32_t kind, int day) {
    return RewardOf(server, session, day + static_cast<int>(kind));
}
// Each day on which the player comes counts. The day after the last one begins a new card.
static AttendanceCard& CardOf(GameServer& server, Session& session, uint32_t kind) {
    AttendanceCard& card = session.Playing->Self->Of<Attendances>().Cards[kind];
    const uint32_t today = Days::OfPlayers(server.Clock());
    if (card.Last == today) return card;
    if (card.Days >= attendanceDays.at(kind)) card = {.Days = 0};
    card.Last = today;
    ++card.Days;
    return card;
}

// Whoever was away for two weeks is welcomed back in place of the welcome, once he takes part and until all days are
// over.
struct Absence {
    uint32_t Last = 0; // the day on which the character came last
    bool IsBack = false, TakesPart = false;
};
static Absence& ComeBack(GameServer& server, Session& session) {
    constexpr uint32_t Long = 14;
    Hero& hero = *session.Playing->Self;
    Absence& own = hero.Of<Absence>();
    const uint32_t today = Days::OfPlayers(server.Clock()), before = std::exchange(own.Last, today);
    const AttendanceCard& card = hero.Of<Attendances>().Cards[Return];
    const bool wasLongAway = before != 0 && today - before >= Long;
    const bool isOver = own.TakesPart && card.Days >= attendanceDays.at(Return) && card.Last != today;
    if (wasLongAway || isOver) {
        own.IsBack = wasLongAway;
        own.TakesPart = false;
    }
    return own;
}
static const DailyGreeting returns([](GameServer& server, Session& session) { ComeBack(server, session); });
static void TakePartInReturn(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (std::exchange(hero.Of<Absence>().TakesPart, true)) return;
    hero.Of<Attendances>().Cards[Return] = {.Days = 1, .Last = Days::OfPlayers(server.Clock())};
}

static void TellCalendar(GameServer& server, Session& session, SP_EventList& list) {
    const bool isKnown = session.Playing->Self->Of<Comings>().Last == Days::OfPlayers(server.Clock());
    const Comings& own = Come(server, session);
    list.m_AttendInfo = Running(server, EventId::Calendar);
    list.m_AttendInfo.uEndTime = list.m_AttendInfo.uStartTime + (CalendarDays - 1) * Days::Day;
    list.m_AttendInfo.dwProgressInfo = static_cast<uint32_t>(own.InRow);
    list.m_AttendInfo.iVar1 = own.Days;
    list.m_AttendInfo.iVar2 = isKnown; // the client stamps only what is new
    for (int i = 0; i < list.m_AttendRewardInfo.Count(); ++i) {
        EventInfo_2& reward = list.m_AttendRewardInfo[i];
        reward = CalendarReward(server, session, i);
        const bool isForDaysInRow = i >= FirstInRow && i < LaterDays;
        if (!isForDaysInRow) continue;
        reward.iVar3 = DaysInRow[i - FirstInRow];
        reward.bReward = reward.iVar3 <= own.InRow;
    }
}
static void TellAttendances(GameServer& server, Session& session, SP_EventList& list) {
    const auto tell = [&](EventInfo_1& event, auto& rewards, Attendance kind) {
        const AttendanceCard& card = CardOf(server, session, kind);
        event = Running(server, kind);
        event.dwProgressInfo = card.Reached();
        event.dwRewardInfo = card.Taken;
        for (int i = 0; i < attendanceDays.at(kind); ++i) rewards[i] = RewardOfDay(server, session, kind, i);
    };
    const Absence& absence = ComeBack(server, session);
    if (!absence.IsBack)
        tell(list.m_NewUser7, list.m_NewUser7_Reward, Welcome);
    else if (absence.TakesPart)
        tell(list._ReturnUserInfo, list._ReturnUserRewardItemList, Return);
    else {
        list._ReturnUserInfo = Running(server, Return);
        for (int i = 0; i < attendanceDays.at(Return); ++i)
            list._ReturnUserRewardItemList[i] = RewardOfDay(server, session, Return, i);
    }
    tell(list.m_AttendanceEvent, list.m_AttendanceEvent_Reward, Fortnight);
    tell(list._SpecialAtt7DaysUserInfo, list._SpecialAtt7DaysUserRewardItemList, Week);
}
static void ClaimAttendance(GameServer& server, Session& session, const CP_Event& request) {
    static const std::map<uint32_t, int> answers{{Welcome, EventAnswer::Welcome},
                                                 {Fortnight, EventAnswer::Fortnight},
                                                 {Week, EventAnswer::Week},
                                                 {Return, EventAnswer::Return}};
    const bool isBack = ComeBack(server, session).IsBack;
    if (request.iEventType == EventClaim::TakePart) {
        if (!isBack) return RefuseEvent(session);
        TakePartInReturn(server, session);
        return AnswerEvent(session, EventClaim::TakePart);
    }
    if (request.uEUnique == Return && !isBack) return RefuseEvent(session);
    if (request.uEUnique == Return) TakePartInReturn(server, session); // by the first claim, too
    const auto answer = answers.find(request.uEUnique);
    const int day = request.iRewardOrder - 1;
    if (answer == answers.end() || day < 0) return RefuseEvent(session);
    AttendanceCard& card = CardOf(server, session, request.uEUnique);
    if (day >= card.Days) return RefuseEvent(session, NotReached);
    if (card.HasTaken(day)) return RefuseEvent(session, AlreadyTaken);
    card.Take(day);
    GiveEventReward(server, session, RewardOfDay(server, session, request.uEUnique, day));
    AnswerEvent(session, answer->second);
}
static const RunningEvent calendar({TellCalendar, {}, nullptr});
static const RunningEvent
    attendances({TellAttendances, {EventClaim::Attendance, EventClaim::TakePart}, ClaimAttendance});

// --- Playing long enough, and reaching levels

struct Steps {
    static constexpr Lasts Kept = EventsLast;
    uint32_t Played = 0; // seconds
    std::set<int> Times, Levels;
};
static const EachSecond playing([](GameServer&, Session& session) { ++session.Playing->Self->Of<Steps>().Played; });
// One character of the account gets the rewards for levels; its first claim of the day decides which.
struct ChosenForLevels {
    uint32_t Unique = 0, On = 0; // 0 nobody; the day
};
static constexpr int Minutes[]{5, 15, 30, 60, 120, 180};
static constexpr int Levels[]{1, 5, 10, 15, 20, 30, 40, 50};

// What serves at that level: potions of its own, and stones.
static EventInfo_2 RewardOfLevel(int step) {
    constexpr int Stone = KnownItem::EnhancingStone;
    static constexpr struct {
        int Item, Count;
    } rewards[std::size(Levels)]{{EventGift::LifePotion, 10},
                                 {EventGift::LargerLifePotion, 10},
                                 {Stone, 2},
                                 {EventGift::Protection, 1},
                                 {EventGift::StrongLifePotion, 20},
                                 {Stone, 4},
                                 {EventGift::BestLifePotion, 30},
                                 {Stone, 6}};
    return Reward(Item, rewards[step].Item, rewards[step].Count);
}
static uint32_t& ChosenOf(GameServer& server, const Session& session) {
    ChosenForLevels& chosen = server.accounts.Of(session.Account).Shared.Of<ChosenForLevels>();
    const uint32_t today = Days::OfPlayers(server.Clock());
    if (chosen.On != today || !server.accounts.Numbered(chosen.Unique)) chosen = {.On = today};
    return chosen.Unique;
}
static uint32_t PlayedSeconds(const GameServer& server, const Session& session) {
    constexpr uint32_t Start = 16 * 60; // a gift for the first day
    Hero& hero = *session.Playing->Self;
    const bool isNew = Days::OfPlayers(hero.MadeAt) == Days::OfPlayers(server.Clock());
    return (isNew ? Start : 0) + hero.Of<Steps>().Played;
}
static const EachMorning newSteps([](GameServer&, Session& session) { TellBadge(session, BadgeNews::AccessTimeOver); });
static void TellSteps(GameServer& server, Session& session, SP_EventList& list) {
    Steps& own = session.Playing->Self->Of<Steps>();
    list.m_AccessSum = Running(server, EventId::PlayedTime);
    list.m_AccessSum.dwProgressInfo = PlayedSeconds(server, session);
    for (int i = 0; i < static_cast<int>(std::size(Minutes)); ++i) {
        list.m_AccessSumRewardItemList[i] = RewardOf(server, session, i);
        list.m_AccessSumRewardItemList[i].iVar3 = Minutes[i] * 60;
        list.m_AccessSumRewardItemList[i].bReward = own.Times.contains(i);
    }
    list.m_LevelUpEventData = Running(server, EventId::Levels);
    uint32_t chosen = ChosenOf(server, session);
    // Where nobody else could be chosen, there is nothing to confirm.
    if (server.accounts.Of(session.Account).Heroes.Count() == 1) chosen = session.Playing->Self->Unique;
    list.m_LevelUpEventData.iVar1 = chosen == 0                               ? LevelsOf::Nobody
                                    : chosen == session.Playing->Self->Unique ? LevelsOf::This
                                                                              : LevelsOf::Another;
    if (const auto hero = server.accounts.Numbered(chosen)) list._wcLevelUpCharName = hero->Name;
    for (int i = 0; i < static_cast<int>(std::size(Levels)); ++i) {
        list.m_LevelUpEventData_Reward[i] = RewardOfLevel(i);
        list.m_LevelUpEventData_Reward[i].iVar3 = Levels[i];
        list.m_LevelUpEventData_Reward[i].uEUnique = list.m_LevelUpEventData.uEUnique;
        list.m_LevelUpEventData_Reward[i].bReward = own.Levels.contains(i);
    }
}
static void ClaimTime(GameServer& server, Session& session, const CP_Event& request) {
    Steps& own = session.Playing->Self->Of<Steps>();
    const int step = request.iRewardOrder - 1;
    if (step < 0 || step >= static_cast<int>(std::size(Minutes))) return RefuseEvent(session);
    if (PlayedSeconds(server, session) < static_cast<uint32_t>(Minutes[step]) * 60)
        return RefuseEvent(session, NotReached);
    if (!own.Times.insert(step).second) return RefuseEvent(session, AlreadyTaken);
    GiveEventReward(server, session, RewardOf(server, session, step));
    AnswerEvent(session, EventAnswer::PlayedTime);
}
static void ClaimLevel(GameServer& server, Session& session, const CP_Event& request) {
    Hero& hero = *session.Playing->Self;
    const int step = request.iRewardOrder;
    uint32_t& chosen = ChosenOf(server, session);
    if (step < 0 || step >= static_cast<int>(std::size(Levels))) return RefuseEvent(session);
    if (hero.Level < Levels[step] || (chosen != 0 && chosen != hero.Unique)) return RefuseEvent(session, NotReached);
    if (!hero.Of<Steps>().Levels.insert(step).second) return RefuseEvent(session, AlreadyTaken);
    chosen = hero.Unique;
    GiveEventReward(server, session, RewardOfLevel(step));
    AnswerEvent(session, EventAnswer::Level);
}
static const RunningEvent times({TellSteps, {EventClaim::PlayedTime}, ClaimTime});
static const RunningEvent levels({nullptr, {EventAnswer::Level}, ClaimLevel});

// --- The exchange and today's bonuses

struct Exchanges {
    static constexpr Lasts Kept = EventsLast;
    std::map<int, int> Made; // by product
};
static constexpr struct {
    int Item, Count, Price, Limit;
} Products[]{{EventGift::Protection, 1, 30, 3},
             {KnownItem::EnhancingStone, 5, 20, 5},
             {EventGift::LargerLifePotion, 10, 10, 10},
             {EventGift::ShiningReforgingStone, 1, 50, 2},
             {EventGift::Parcel, 1, 80, 1},
             {EventGift::Incense, 1, 150, 1},
             {EventGift::FeastStone, 3, 10, 5},
             {EventGift::Pouch, 1, 15, 5},
             {EventGift::BoardTicket, 1, 20, 5},
             {EventGift::MatchTicket, 1, 20, 5}};

static void TellExchange(GameServer& server, Session& session, SP_EventList& list) {
    Exchanges& own = session.Playing->Self->Of<Exchanges>();
    list.m_ExchangeEvent = Running(server, EventId::Exchange);
    list.m_ExchangeEvent.iVar1 = FeastBead;
    list.m_ExchangeEvent.iVar2 = HeldForEvents(server, session, FeastBead);
    for (int i = 0; i < static_cast<int>(std::size(Products)); ++i) {
        EventInfo_3& product = list.m_ExchangeProductList[i];
        product.m_byEventType = static_cast<uint8_t>(i + 1);
        product.iVar1 = Products[i].Item;
        product.iVar2 = Products[i].Count;
        product.iVar3 = Products[i].Price;
        product.iRewardVar1 = own.Made[i + 1];
        product.iRewardVar2 = Products[i].Limit;
    }
}
static void Exchange(GameServer& server, Session& session, const CP_Event& request) {
    Exchanges& own = session.Playing->Self->Of<Exchanges>();
    const int number = request.iRewardOrder;
    if (number < 1 || number > static_cast<int>(std::size(Products))) return RefuseEvent(session);
    const auto& product = Products[number - 1];
    if (own.Made[number] >= product.Limit) return RefuseEvent(session, ENUM_ALL_ERROR_ITEM_USE_MAX_COUNT_ERROR);
    if (!Spend(*session.Playing, FeastBead, product.Price)) return RefuseEvent(session, TooFew);
    ++own.Made[number];
    GiveThings(server, session, product.Item, product.Count);
    const int left = HeldForEvents(server, session, FeastBead);
    AnswerEvent(session, EventAnswer::Exchange, left);
    TellProgress(session, EventNumber::HeldForRoulette, left);
}
// Each of today's bonuses also gives something small, once.
struct BonusGifts {
    static constexpr Lasts Kept = EventsLast;
    std::set<int> Taken; // kinds
};
static void TellBonuses(GameServer& server, Session& session, SP_EventList& list) {
    const DayBonus today = BonusOfDay();
    const struct { int Kind, Percent; } all[]{{TodaysBonus::Exp, today.Exp}, {TodaysBonus::Money, today.Coins}};
    for (int i = 0; i < static_cast<int>(std::size(all)); ++i) {
        EventInfo_1 bonus = Running(server, EventId::FirstBonus + static_cast<uint32_t>(i));
        bonus.m_byType = static_cast<uint8_t>(all[i].Kind);
        bonus.dwProgressInfo = 0; // the hours of its day
        bonus.dwRewardInfo = 24;
        bonus.iVar1 = all[i].Percent;
        bonus.iVar2 = session.Playing->Self->Of<BonusGifts>().Taken.contains(all[i].Kind);
        list.m_TodaysBuffList[i] = bonus;
    }
}
static void ClaimBonus(GameServer& server, Session& session, const CP_Event& request) {
    if (!session.Playing->Self->Of<BonusGifts>().Taken.insert(request.iEventType).second)
        return RefuseEvent(session, AlreadyTaken);
    const bool isMoney = request.iEventType == TodaysBonus::Money;
    const EventInfo_2 gift = isMoney ? CoinsFor(session, 3000) : RewardOf(server, session, 0);
    GiveEventReward(server, session, gift);
    AnswerEvent(session, request.iEventType, isMoney ? gift.iVar2 : gift.iVar1);
}
static const RunningEvent exchange({TellExchange, {EventClaim::Exchange}, Exchange});
static const RunningEvent bonuses({TellBonuses, {TodaysBonus::Exp, TodaysBonus::Money}, ClaimBonus});

} // namespace Server
