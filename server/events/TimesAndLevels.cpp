// Two events: one for the time played in a day, and one for reaching levels.
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Badges.h"
#include "server/Days.h"
#include "server/Mornings.h"
#include "server/events/Gifts.h"

namespace Server {

// Both sets hold positions in Minutes and Levels, the same numbers that EventReward carries as
// Place. Reordering either array would make marks already set stand for other steps.
struct Steps {
    static constexpr Lasts Kept = EventsLast;
    uint32_t Played = 0;         // seconds played today
    std::set<int> Times, Levels; // the steps whose reward was taken
};
// Adds one at each call, whether or not the event is running, so Played counts seconds only while
// this is called once a second.
static const EachSecond playing([](GameServer&, Session& session) { ++session.Playing->Self->Of<Steps>().Played; });
// Only one character of an account gets the rewards for levels each day: the one that claims first.
struct ChosenForLevels {
    // The choice has to be seen from each character of the account; kept by character, each would
    // find nobody chosen and could claim.
    static constexpr bool IsOfAccount = true;
    // Nothing clears an old choice at the end of a day. ChosenOf compares On with today and
    // ignores it.
    uint32_t Unique = 0, On = 0; // Unique: that character, 0: none yet; On: the day
};
static constexpr int Minutes[]{5, 15, 30, 60, 120, 180};
static constexpr int Levels[]{1, 5, 10, 15, 20, 30, 40, 50};

// A reward that is useful at that level: potions that fit it, or stones.
static EventInfo_2 RewardOfLevel(int step) {
    constexpr int Stone = KnownItem::EnhancingStone;
    // Runs parallel to Levels: step 2 stands for level 10 and gives 2 stones. A new level needs an
    // entry here at the same position, or the last entries are filled with item 0 and count 0.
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
    const ChosenForLevels& chosen = session.Playing->Self->Of<ChosenForLevels>();
    const bool isOfToday = chosen.On == Days::OfPlayers(server.Clock());
    // A choice of another day counts as none. So does one whose character the accounts no longer
    // find, which lets another character claim on the same day.
    return isOfToday && server.accounts.Numbered(chosen.Unique) ? chosen.Unique : 0;
}
// Overwrites whatever was chosen, without a check. It relies on RewardsForLevels, which shows
// steps as reached only to the chosen character or while there is none.
static void ChooseForLevels(const GameServer& server, const Session& session) {
    session.Playing->Self->Of<ChosenForLevels>() = {session.Playing->Self->Unique, Days::OfPlayers(server.Clock())};
}
static const EachMorning newSteps([](GameServer&, Session& session) { TellBadge(session, BadgeNews::AccessTimeOver); });
// Lists all steps, also those not reached or already taken, with Place equal to the position in
// Minutes. Step 2 needs 30 * 60 = 1800 seconds, so at 1799 it isn't reached yet.
static List<EventReward> RewardsForTime(GameServer& server, Session& session) {
    const Steps& own = session.Playing->Self->Of<Steps>();
    List<EventReward> all;
    for (int i = 0; i < static_cast<int>(std::size(Minutes)); ++i)
        all.Add({i,
                 own.Played >= static_cast<uint32_t>(Minutes[i]) * 60,
                 own.Times.contains(i),
                 {RewardOf(server, session, i)}});
    return all;
}
// Only marks the step as taken; it neither checks that the step was reached nor hands over the
// item.
static void TakeForTime(GameServer&, Session& session, const EventReward& reward) {
    session.Playing->Self->Of<Steps>().Times.insert(reward.Place);
}
static void AnswerForTime(GameServer&, Session& session, const EventReward&) {
    AnswerEvent(session, EventAnswer::PlayedTime);
}
static void TellTimes(GameServer& server, Session& session, SP_EventList& list) {
    list.m_AccessSum = Running(server, EventId::PlayedTime);
    PlayedTimeEvent{list.m_AccessSum}.Seconds = session.Playing->Self->Of<Steps>().Played;
    for (const EventReward& reward : RewardsForTime(server, session)) {
        EventInfo_2& told = list.m_AccessSumRewardItemList[reward.Place];
        told = reward.Told();
        // Has to follow the assignment of Told(), which replaces the whole entry. The client gets
        // the goal in seconds, like Played.
        told.iVar3 = Minutes[reward.Place] * 60;
    }
}

static List<EventReward> RewardsForLevels(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const uint32_t chosen = ChosenOf(server, session);
    // While nobody is chosen, each character of the account sees his steps as reached. After the
    // first claim the others see none as reached, whatever their level.
    const bool isForHim = chosen == 0 || chosen == hero.Unique;
    List<EventReward> all;
    // A chosen hero of level 17 has reached steps 0 to 3, for levels 1, 5, 10 and 15.
    for (int i = 0; i < static_cast<int>(std::size(Levels)); ++i)
        all.Add({i, isForHim && hero.Level >= Levels[i], hero.Of<Steps>().Levels.contains(i), {RewardOfLevel(i)}});
    return all;
}
// The first claim of the day also binds the account to this character; his later claims that day
// write the same choice again.
static void TakeForLevel(GameServer& server, Session& session, const EventReward& reward) {
    session.Playing->Self->Of<Steps>().Levels.insert(reward.Place);
    ChooseForLevels(server, session);
}
static void TellLevels(GameServer& server, Session& session, SP_EventList& list) {
    list.m_LevelUpEventData = Running(server, EventId::Levels);
    const uint32_t chosen = ChosenOf(server, session);
    LevelEvent{list.m_LevelUpEventData}.WhoseLevels = chosen == 0                               ? LevelsOf::Nobody
                                                      : chosen == session.Playing->Self->Unique ? LevelsOf::This
                                                                                                : LevelsOf::Another;
    // The name is filled in only when a character is found for the number.
    if (const auto hero = server.accounts.Numbered(chosen)) list._wcLevelUpCharName = hero->Name;
    for (const EventReward& reward : RewardsForLevels(server, session)) {
        EventInfo_2& told = list.m_LevelUpEventData_Reward[reward.Place];
        told = reward.Told();
        told.iVar3 = Levels[reward.Place];
        // Set after Told() for the same reason as iVar3: each entry carries the number of the
        // event itself.
        told.uEUnique = list.m_LevelUpEventData.uEUnique;
    }
}
static const RunningEvent times({.Id = EventId::PlayedTime,
                                 .Tell = TellTimes,
                                 .Claims = {EventClaim::PlayedTime},
                                 .Rewards = RewardsForTime,
                                 .Take = TakeForTime,
                                 .Answer = AnswerForTime});
static const RunningEvent levels({.Id = EventId::Levels,
                                  .Tell = TellLevels,
                                  .Claims = {EventClaim::Level},
                                  .Rewards = RewardsForLevels,
                                  .Take = TakeForLevel});

} // namespace Server
