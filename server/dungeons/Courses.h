// What the types of places do of their own in the steps of a visit, a row for each in Courses.cpp. Places.cpp has what
// is the same everywhere.
#pragma once

#include "server/Feature.h"

namespace Server::Places {

struct Course {
    using Step = void (*)(GameServer&, Session&);
    static void Nothing(GameServer&, Session&) {}

    Step Enter = Nothing;
    bool CountsOnceWon = false; // the entry; others count at once

    Step GoOn = Nothing;                                            // all the time
    int (*WorthOfKill)(const GameServer&, const Visit&) = nullptr;  // null: one
    void (*ShareKills)(GameServer&, Session&, int kills) = nullptr; // null: everybody fights for himself
    bool RanksAll = false;                                          // its panel tells each of them of the others

    Step End = Nothing;             // won or not
    Step CountVictory = CountPlace; // for quests and missions
    void (*Reward)(GameServer&, Session&, const List<Choice>& items) = HandRewards;
    Step Rest = Nothing;       // once the reward is there
    bool StaysOnceWon = false; // as long as he likes
    Step PickedUp = Nothing;   // all that lay about, or the time for it is over

    Step Leave = Nothing; // also before the end

    static void CountPlace(GameServer& server, Session& session);
    static void HandRewards(GameServer& server, Session& session, const List<Choice>& items);
};
const Course& CourseOf(const DungeonKind& place);

} // namespace Server::Places
