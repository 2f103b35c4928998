// Two events: one for the time played in a day, and one for reaching levels.
#include "protocol/enums/Badges.h"
#include "server/Days.h"
#include "server/Mornings.h"
#include "server/events/Gifts.h"

namespace Server {

struct Steps {
    static constexpr Lasts Kept = EventsLast;
    uint32_t Played = 0;         // seconds played today
    std::set<int> Times, Levels; // the steps whose reward was taken
};
static const EachSecond playing([](GameServer&, Session& session) { ++session.Playing->Self->Of<Steps>().Played; });
// Only one character of an account gets the rewards for levels each day: the one that claims first.
struct ChosenForLevels {
    uint32_t Unique = 0, On = 0; // Unique: that character, 0: none yet; On: the day
};
static constexpr int Minutes[]{5, 15, 30, 60, 120, 180};
static constexpr int Levels[]{1, 5, 10, 15, 20, 30, 40, 50};

// A reward that is useful at that level: potions that fit it, or stones.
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
    return RewardOfThings(rewards[step].Item, rewards[step].Count);
}
// The character that gets the rewards today; 0: none was chosen yet.
static uint32_t ChosenOf(const GameServer& server, const Session& session) {
    const ChosenForLevels& chosen = server.accounts.Of(session.Account).Shared.Of<ChosenForLevels>();
    const bool isOfToday = chosen.On == Days::OfPlayers(server.Clock());
    return isOfToday && server.accounts.Numbered(chosen.Unique) ? chosen.Unique : 0;
}
static void ChooseForLevels(const GameServer& server, const Session& session) {
    server.accounts.Of(session.Account).Shared.Of<ChosenForLevels>() = {session.Playing->Self->Unique,
                                                                        Days::OfPlayers(server.Clock())};
}
static uint32_t PlayedSeconds(const GameServer& server, const Session& session) {
    constexpr uint32_t Start = 16 * 60; // new characters begin with 16 minutes as a gift
    Hero& hero = *session.Playing->Self;
    const bool isNew = Days::OfPlayers(hero.MadeAt) == Days::OfPlayers(server.Clock());
    return (isNew ? Start : 0) + hero.Of<Steps>().Played;
}
static const EachMorning newSteps([](GameServer&, Session& session) { TellBadge(session, BadgeNews::AccessTimeOver); });
static void TellTimes(GameServer& server, Session& session, SP_EventList& list) {
    const Steps& own = session.Playing->Self->Of<Steps>();
    list.m_AccessSum = Running(server, EventId::PlayedTime);
    PlayedTimeEvent{list.m_AccessSum}.Seconds = PlayedSeconds(server, session);
    for (int i = 0; i < static_cast<int>(std::size(Minutes)); ++i) {
        list.m_AccessSumRewardItemList[i] = RewardOf(server, session, i);
        list.m_AccessSumRewardItemList[i].iVar3 = Minutes[i] * 60;
        list.m_AccessSumRewardItemList[i].bReward = own.Times.contains(i);
    }
}
static void TellLevels(GameServer& server, Session& session, SP_EventList& list) {
    const Steps& own = session.Playing->Self->Of<Steps>();
    list.m_LevelUpEventData = Running(server, EventId::Levels);
    uint32_t chosen = ChosenOf(server, session);
    // If the account has only one character, the client needn't ask which one to choose.
    if (server.accounts.Of(session.Account).Heroes.Count() == 1) chosen = session.Playing->Self->Unique;
    LevelEvent{list.m_LevelUpEventData}.WhoseLevels = chosen == 0                               ? LevelsOf::Nobody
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
    const int step = request.Place();
    if (step < 0 || step >= static_cast<int>(std::size(Minutes))) return RefuseEvent(session);
    if (PlayedSeconds(server, session) < static_cast<uint32_t>(Minutes[step]) * 60)
        return RefuseEvent(session, NotReached);
    if (!own.Times.insert(step).second) return RefuseEvent(session, AlreadyTaken);
    GiveEventReward(server, session, RewardOf(server, session, step));
    AnswerEvent(session, EventAnswer::PlayedTime);
}
static void ClaimLevel(GameServer& server, Session& session, const CP_Event& request) {
    Hero& hero = *session.Playing->Self;
    const int step = request.Place();
    const uint32_t chosen = ChosenOf(server, session);
    if (step < 0 || step >= static_cast<int>(std::size(Levels))) return RefuseEvent(session);
    if (hero.Level < Levels[step] || (chosen != 0 && chosen != hero.Unique)) return RefuseEvent(session, NotReached);
    if (!hero.Of<Steps>().Levels.insert(step).second) return RefuseEvent(session, AlreadyTaken);
    ChooseForLevels(server, session);
    GiveEventReward(server, session, RewardOfLevel(step));
    AnswerEvent(session, EventClaim::Level);
}
static const RunningEvent times({TellTimes, {EventClaim::PlayedTime}, ClaimTime});
static const RunningEvent levels({TellLevels, {EventClaim::Level}, ClaimLevel});

} // namespace Server
