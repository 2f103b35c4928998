// What is worth doing at the player's level, until it is done: today, and this week. The quest tracker lists it below
// the quests, and a press leads there.
#pragma once

#include "engine/Component.h"

#include <functional>

class Text;

struct TodaysGoal {
    enum Span { Today, ThisWeek } When = Today;
    std::string Name, Left; // what it is, and how much of it
    std::function<void()> Open;

    std::string WhenText() const;
};
List<TodaysGoal> TodaysGoals();

// What the bag holds for these goals, and what is worn. They are made anew when it changes.
struct TodaysThings {
    int Marks = 0, Lanterns = 0; // for the weapon of the week, and of its guests
    int Stacks = 0;              // of all things
    uint64_t Piece = 0;          // to be enhanced next
    int Step = 0;                // to which one
    bool operator==(const TodaysThings&) const = default;
};
TodaysThings CountTodaysThings();
int LanternsHeld(); // of the guests of the week

// In a line each; empty when there is nothing to tell.
std::string ThisWeeksGoal(); // the first of the week
std::string WeeksPay();      // what the missions of the week still bring
std::string NextGear();      // which one is to be bought next, and what is still lacking for it

class ListItem_Today : public Component {
public:
    void Show(const TodaysGoal& goal);
    void ClickToday();

    Ref<Text> Text_When, Text_Name, Text_Left;

    ListItem_Today() : Component(Steps::None) {}

private:
    std::function<void()> open;
};
