// The guide: missions with rewards for a character's first weeks. There is one guide for newcomers, one for players who
// were away for long, and one for everybody else. Each opens another week of missions every week.
#include "protocol/Limits.h"
#include "protocol/Quests.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/QuestActions.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Mornings.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "tables/quests/TextData_GuideMissionInfo.h"

namespace Server {

namespace {
using namespace GuideKind;

struct GuideGifts {
    GuideGifts(const World& world, const Table::Row& row) {
        for (const auto& [type, reward, amount] :
             {std::tuple("type1", "reward1", "amount1"), std::tuple("type2", "reward2", "amount2"),
              std::tuple("type3", "reward3", "amount3")})
            if (enum_CoinType{row.Int(type)} == enum_CoinType::Item)
                Items.Add({world.KnownItem(row.Int(reward)), row.Int(amount)});
            else
                Coins += row.Int(amount);
    }
    List<ItemCount> Items;
    int Coins = 0;
};
struct GuideMission {
    int Index = 0, Guide = 0;
    int Week = 0, Number = 0; // the client claims its gifts by these two
    enum_Achievement_Goal Goal{};
    int Times = 0;  // how often the goal must be done
    int Points = 0; // that it brings
    GuideGifts Gifts;
};
// What a guide gives for the points of its missions.
struct PointReward {
    int Guide = 0, Number = 0;
    int Needed = 0; // points
    GuideGifts Gifts;
    int Bit() const { return 1 << (Guide * SP_GUIDE_QUEST::Rewards + Number - 1); } // in Hero::GuideRewards
};
constexpr int ForPoints = TextData_GuideMissionInfo::ForPoints; // in place of a week
struct GuideTable {
    explicit GuideTable(const World& world) {
        for (const Table::Row& row : world.ClientTable("GuideMissionInfo").Rows()) {
            const int guide = row.Int("guide"), week = row.Int("week"), number = row.Int("numberInClaim");
            if (week == ForPoints)
                Rewards.Add({.Guide = guide, .Number = number, .Needed = row.Int("amount"), .Gifts = {world, row}});
            else
                Missions.Add({.Index = row.Int("index"),
                              .Guide = guide,
                              .Week = week,
                              .Number = number,
                              .Goal = static_cast<enum_Achievement_Goal>(row.Int("goal")),
                              .Times = row.Int("amount"),
                              .Points = row.Int("points"),
                              .Gifts = {world, row}});
        }
    }
    List<GuideMission> Missions;
    List<PointReward> Rewards;
};

struct GuideOfHero {
    int Kind = Everybody;
    std::array<uint32_t, Guides> Since{}; // when each guide began, in seconds since 1970; 0: not yet
    uint32_t LastDay = 0;                 // the last day on which the character was played

    uint32_t BeganAt(int guide) const { return Since.at(static_cast<size_t>(guide)); }
    void Begin(int guide, uint32_t at) { Since.at(static_cast<size_t>(guide)) = at; }
};
constexpr uint32_t Week = 7 * Days::Day, WeeksOfGuide = 4;

struct GuideNews {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // a new client asks for the guide
    bool IsReached = false;                           // a mission was done, and the client hasn't been told yet
    int Story = 0;                                    // how far the story had come a second ago
};
} // namespace

// How often the mission's goal was done. For quests of the story, the character's place in the story tells that.
static int CountOf(const Hero& hero, const World& world, const GuideMission& mission) {
    if (mission.Goal == GuideGoal::StoryQuestDone) {
        const int present = StoryIndex(hero, world);
        const auto isDone = [&](const auto& quest) {
            return quest.second.Type == QuestType_New::Main && quest.first < present;
        };
        return std::min(static_cast<int>(std::ranges::count_if(world.Quests, isDone)), mission.Times);
    }
    const auto held = hero.GuideMissions.find(mission.Index);
    return held == hero.GuideMissions.end() ? 0 : held->second.Count;
}

static constexpr int CantClaim = ENUM_ALL_ERROR_GUIDE_QUEST_INVALID_USER_PARAM_ERROR;

static bool IsClaimed(const Hero& hero, const GuideMission& mission) {
    const auto held = hero.GuideMissions.find(mission.Index);
    return held != hero.GuideMissions.end() && held->second.IsPaid;
}
static bool IsClaimed(const Hero& hero, const PointReward& reward) {
    return (hero.GuideRewards & reward.Bit()) != 0;
}
// The points from all missions of a guide whose gifts were claimed.
static int PointsOf(const Hero& hero, const World& world, int guide) {
    int points = 0;
    for (const GuideMission& mission : world.Of<GuideTable>().Missions)
        if (mission.Guide == guide && IsClaimed(hero, mission)) points += mission.Points;
    return points;
}
static void HandGifts(Player& player, const World& world, const GuideGifts& gifts) {
    for (const auto& [item, count] : gifts.Items) HandItem(player, world.Items.at(item), count);
    if (gifts.Coins > 0) GiveMoney(player, gifts.Coins);
}
// Both return SUCCESS, or why the gifts can't be claimed.
static int ClaimGifts(Player& player, const World& world, const GuideMission& mission) {
    Hero& hero = *player.Self;
    if (IsClaimed(hero, mission) || CountOf(hero, world, mission) < mission.Times) return CantClaim;
    hero.GuideMissions[mission.Index].IsPaid = true;
    HandGifts(player, world, mission.Gifts);
    return SUCCESS;
}
static int ClaimGifts(Player& player, const World& world, const PointReward& reward) {
    Hero& hero = *player.Self;
    if (IsClaimed(hero, reward) || PointsOf(hero, world, reward.Guide) < reward.Needed) return CantClaim;
    hero.GuideRewards |= reward.Bit();
    HandGifts(player, world, reward.Gifts);
    return SUCCESS;
}

// Pays everything in a guide that the player could claim. Missions come first, since they bring the points for the
// other rewards.
static void PayAllOf(Player& player, const World& world, int guide) {
    const GuideTable& table = world.Of<GuideTable>();
    for (const GuideMission& mission : table.Missions)
        if (mission.Guide == guide) ClaimGifts(player, world, mission);
    for (const PointReward& reward : table.Rewards)
        if (reward.Guide == guide) ClaimGifts(player, world, reward);
}
static void Forget(Hero& hero, const World& world, int guide) {
    const GuideTable& table = world.Of<GuideTable>();
    for (const GuideMission& mission : table.Missions)
        if (mission.Guide == guide) hero.GuideMissions.erase(mission.Index);
    for (const PointReward& reward : table.Rewards)
        if (reward.Guide == guide) hero.GuideRewards &= ~reward.Bit();
}
// Changes to another guide. The one for everybody is never reset: players go on with it where they were.
static void ChangeGuide(Player& player, const World& world, int kind) {
    GuideOfHero& own = player.Self->Of<GuideOfHero>();
    // Otherwise rewards that weren't claimed would be lost together with the guide's window.
    if (own.Kind != Everybody) PayAllOf(player, world, own.Kind);
    own.Kind = kind;
    if (kind != Everybody || own.BeganAt(kind) == 0) own.Begin(kind, player.Clock());
    // A player who comes back a second time gets this guide from the start.
    if (kind == Returned) Forget(*player.Self, world, kind);
}
static bool IsGuideDone(const Hero& hero, const World& world, int guide) {
    const auto isDone = [&](const auto& each) { return each.Guide != guide || IsClaimed(hero, each); };
    const GuideTable& table = world.Of<GuideTable>();
    return std::ranges::all_of(table.Missions, isDone) && std::ranges::all_of(table.Rewards, isDone);
}
// Gives the first guide to a character. Characters that are older than the kinds of guides, and had claimed from the
// old one, get the guide for everybody with the three weeks that were open then.
static void BeginGuide(const Player& player, GuideOfHero& own) {
    constexpr uint32_t OpenBefore = 3;
    const bool wasLed =
        std::ranges::any_of(player.Self->GuideMissions, [](const auto& held) { return held.second.IsPaid; });
    own.Kind = wasLed ? Everybody : Newcomers;
    own.Begin(own.Kind, player.Clock() - (wasLed ? (OpenBefore - 1) * Week : 0));
}
// Gives a guide to a character that has none. Changes to the guide for everybody when all four weeks of the present one
// are open and all its rewards are claimed.
static GuideOfHero& UpdateGuide(Player& player, const World& world) {
    GuideOfHero& own = player.Self->Of<GuideOfHero>();
    const bool isNew = std::ranges::all_of(own.Since, [](uint32_t since) { return since == 0; });
    if (isNew) BeginGuide(player, own);
    const bool areAllOpen = player.Clock() >= own.BeganAt(own.Kind) + WeeksOfGuide * Week;
    if (own.Kind != Everybody && areAllOpen && IsGuideDone(*player.Self, world, own.Kind))
        ChangeGuide(player, world, Everybody);
    return own;
}
static int OpenWeeks(const GuideOfHero& own, uint32_t now) {
    return 1 + static_cast<int>((now - own.BeganAt(own.Kind)) / Week);
}

void OpenGuide(Player& player, const World& world, int weeks) {
    GuideOfHero& own = UpdateGuide(player, world);
    const int open = std::clamp(weeks, 1, static_cast<int>(WeeksOfGuide));
    const uint32_t latest = player.Clock() - static_cast<uint32_t>(open - 1) * Week;
    own.Begin(own.Kind, std::min(own.BeganAt(own.Kind), latest));
}

static void CountForGuide(Player& player, const World& world, enum_Achievement_Goal goal, int amount) {
    const int guide = UpdateGuide(player, world).Kind;
    for (const GuideMission& mission : world.Of<GuideTable>().Missions)
        if (mission.Guide == guide && mission.Goal == goal) {
            int& count = player.Self->GuideMissions[mission.Index].Count;
            const int before = std::exchange(count, std::min(CountAfter(count, goal, amount), mission.Times));
            if (before < mission.Times && count >= mission.Times) player.Self->Of<GuideNews>().IsReached = true;
        }
}
static const CountsToo counting(CountForGuide);

static int ClaimFromWeek(Player& player, const World& world, const GuideOfHero& own, int week, int number) {
    const GuideTable& table = world.Of<GuideTable>();
    if (week == ForPoints) {
        for (const PointReward& reward : table.Rewards)
            if (reward.Guide == own.Kind && reward.Number == number) return ClaimGifts(player, world, reward);
        return CantClaim;
    }
    if (week > OpenWeeks(own, player.Clock())) return CantClaim;
    for (const GuideMission& mission : table.Missions)
        if (mission.Guide == own.Kind && mission.Week == week && mission.Number == number)
            return ClaimGifts(player, world, mission);
    return CantClaim;
}
static void ListMissions(const World& world, const Hero& hero, int guide, int openWeeks, SP_GUIDE_QUEST& answer) {
    using namespace GuideMissionState;
    const GuideTable& table = world.Of<GuideTable>();
    std::map<int, int> places; // how many missions each week has so far
    for (const GuideMission& mission : table.Missions) {
        if (mission.Guide != guide) continue;
        const int place = places[mission.Week]++;
        GuideQuestData& slot = answer.stGuideQuestDataList[(mission.Week - 1) * answer.SlotsOfWeek + place];
        slot.usQuestIndex = static_cast<uint16_t>(mission.Index);
        slot.usState = mission.Week > openWeeks ? Locked : IsClaimed(hero, mission) ? Claimed : Open;
        slot.uiProgress = static_cast<uint32_t>(CountOf(hero, world, mission));
        slot.uiProgressMax = static_cast<uint32_t>(mission.Times);
    }
    for (const PointReward& reward : table.Rewards)
        if (reward.Guide == guide && IsClaimed(hero, reward)) answer.ui32RewardProcess |= 1 << (reward.Number - 1);
}
// Claims a reward if the request names one, and tells how the guide stands.
static void ServeGuide(GameServer& server, Session& session, const CP_GUIDE_QUEST& request) {
    Player& player = *session.Playing;
    const Hero& hero = *player.Self;
    const GuideOfHero& own = UpdateGuide(player, server.world);
    const int guide = own.Kind, open = OpenWeeks(own, server.Clock());
    SP_GUIDE_QUEST answer;
    const bool isClaim = request.i32Index != request.NoReward;
    if (isClaim) answer.i32Result = ClaimFromWeek(player, server.world, own, request.i32Week, request.i32Index);
    ListMissions(server.world, hero, guide, open, answer);
    answer.ui32UserType = guide;
    answer.ui32RewardPoint = PointsOf(hero, server.world, guide);
    session.Send(answer);
}

static const Answers<ServeGuide> requestsOfGuide(Stage::Playing);
// Clients ask only when they enter the game and when the player opens the guide. So that its dot doesn't wait for that,
// they are told of each mission that was done, and of each quest of the story, which some missions count.
static const EachSecond newsOfGuide([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    GuideNews& news = hero.Of<GuideNews>();
    const int story = StoryIndex(hero, server.world), before = std::exchange(news.Story, story);
    const bool isReached = std::exchange(news.IsReached, false);
    if (isReached || (before != 0 && before != story)) ServeGuide(server, session, {});
});

static const DailyGreeting comingBack([](GameServer& server, Session& session) {
    const int kind = session.Playing->Self->Of<GuideOfHero>().Kind;
    GuideOfHero& own = UpdateGuide(*session.Playing, server.world);
    const uint32_t today = Days::OfPlayers(server.Clock()), before = std::exchange(own.LastDay, today);
    if (Days::IsLongAway(before, today)) ChangeGuide(*session.Playing, server.world, Returned);
    if (own.Kind != kind) ServeGuide(server, session, {}); // the client opens the window with what it was told last
});

} // namespace Server
