// What each type of place does of its own in the steps of a visit: a row for each in Courses.cpp. What is the same
// everywhere stands in Places.cpp, which leads through these steps.
#pragma once

#include "server/Feature.h"

namespace Server::Places {

struct Course {
    using Step = void (*)(GameServer&, Session&);

    // --- In the order of a visit
    Step Enter = Nothing;
    bool CountsOnceWon = false; // the entry, of which there are so many a day; others count at once
    Step GoOn = Nothing;        // several times a second
    int (*WorthOfKill)(const GameServer&, const Visit&) = One;
    void (*ShareKills)(GameServer&, Session&, int kills) = KeepKills; // with whoever wins with him
    bool RanksAll = false; // its panel shows all who are there, so that news of one are news for each

    // --- At its end
    Step End = Nothing;             // won or not
    Step CountVictory = CountPlace; // for quests and missions
    void (*Reward)(GameServer&, Session&, const List<Choice>& items) = HandItems;
    Step Rest = Nothing;       // the reward of a victory is there
    bool StaysOnceWon = false; // as long as he likes
    Step PickedUp = Nothing;   // all that lay about, or the time for it is over

    Step Leave = Nothing; // also before the end

    // --- What most do
    static void Nothing(GameServer&, Session&) {}
    static int One(const GameServer&, const Visit&) { return 1; }
    static void KeepKills(GameServer&, Session&, int) {}
    static void CountPlace(GameServer& server, Session& session);
    static void HandItems(GameServer& server, Session& session, const List<Choice>& items);
};
const Course& CourseOf(const DungeonKind& place);

} // namespace Server::Places
