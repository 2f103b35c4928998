// What is special about each type of place during a visit. Courses.cpp has a row for each type; Places.cpp runs the
// visits and calls these steps.
#pragma once

#include "server/Feature.h"

namespace Server::Places {

enum class Moment;
struct PanelNews;

struct Course {
    using Step = void (*)(GameServer&, Session&);

    // --- During a visit, in this order
    Step Enter = Nothing;
    bool CountsOnceWon = false; // true: only a victory uses up one of the day's entries; false: entering does
    int (*WorthOfKill)(const GameServer&, const Visit&) = One;
    // gives the kills to other players who win with him
    void (*ShareKills)(GameServer&, Session&, int kills) = KeepKills;
    Step GoOn = Nothing; // called several times a second
    // what happens at a moment of the visit before the panel is told of it, from Begins on
    void (*OnMoment)(GameServer&, Session&, Moment) = NothingThen;
    // the panel shows the ranks of all who are there, so it is told anew for everybody when one of them has news
    bool RanksAll = false;
    // what the panel is told: before the map is loaded, and then how the visit goes; null: nothing
    void (PanelNews::*TellEntry)() = nullptr;
    void (PanelNews::*Tell)() = nullptr;

    // --- At the end of a visit
    Step End = Nothing;             // called after a victory and after a defeat
    Step CountVictory = CountPlace; // counts the victory for quests and missions
    void (*Reward)(GameServer&, Session&, const List<ItemCount>& items) = HandItems;
    Step Rest = Nothing; // called when the reward of a victory was given
    // The winner leaves when his client asks for it: the tower when he likes, others after the time of LetWinnerStay.
    bool LeavesOnceWon = false;
    Step PickedUp = Nothing; // called after a victory when that time is over

    Step Leave = Nothing; // called when he leaves, by whatever way, also before the end

    // --- What most types do
    static void Nothing(GameServer&, Session&) {}
    static void NothingThen(GameServer&, Session&, Moment) {}
    static int One(const GameServer&, const Visit&) { return 1; }
    static void KeepKills(GameServer&, Session&, int) {}
    static void CountPlace(GameServer& server, Session& session);
    static void HandItems(GameServer& server, Session& session, const List<ItemCount>& items);
};
const Course& CourseOf(const DungeonKind& place);

} // namespace Server::Places
