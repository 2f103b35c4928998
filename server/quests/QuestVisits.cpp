// Places that are open only for a special quest. The player has ten minutes for it, and is then taken outside.
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/quests/Quests.h"

namespace Server {

struct QuestVisit {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Quest = 0;
    uint32_t Until = 0;
};

// Whether the hero is in such a place for this quest. These maps have no exits, unlike the open field, where other
// special quests lead.
static bool IsThereFor(const Hero& hero, const World& world, int quest) {
    const auto known = world.Quests.find(quest);
    return known != world.Quests.end() && hero.Special.Index == quest && hero.Special.IsTaken &&
           known->second.Map == hero.Map && world.Maps.at(hero.Map).Exits.Empty();
}
static void TellTimeLimit(Session& session, int quest, uint32_t seconds) {
    TellQuest(*session.Playing, QUEST_MSG_TYPE::QUEST_MSG_KILLTIMEATTACK, quest, static_cast<int>(seconds * 1000));
}
static void BeginVisit(GameServer& server, Session& session) {
    constexpr uint32_t Time = 600; // seconds
    Hero& hero = *session.Playing->Self;
    QuestVisit& visit = hero.Of<QuestVisit>();
    visit = {};
    if (!IsThereFor(hero, server.world, hero.Special.Index)) return;
    visit = {hero.Special.Index, server.Clock() + Time};
    TellTimeLimit(session, visit.Quest, Time);
}
static void WatchVisit(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    QuestVisit& visit = hero.Of<QuestVisit>();
    if (visit.Quest == 0) return;
    if (!IsThereFor(hero, server.world, visit.Quest)) {
        TellTimeLimit(session, visit.Quest, 0);
        visit = {};
        return;
    }
    if (server.Clock() < visit.Until) return;
    LeaveQuestPlace(server, session);
}
static const Greeting questTime(BeginVisit);
static const EachSecond questClock(WatchVisit);

} // namespace Server
