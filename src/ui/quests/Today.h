// What is worth doing today and this week at the player's level. The quest tracker lists these goals below the quests;
// a press on one leads there.
#pragma once

#include "engine/Component.h"

#include <functional>

class Text;

struct TodaysGoal {
    enum Span { Today, ThisWeek } When = Today;
    std::string Name, Left; // the goal; what is left to do for it
    std::function<void()> Open;
    std::string OnTheWay; // the next smaller reward before it, as the end of a line; empty if there is none

    std::string WhenText() const;
};
List<TodaysGoal> TodaysGoals();

int LanternsHeld(); // lanterns that the guests of the week have dropped (WeekGuests.h)

// Each returns one line, which is empty when there is nothing to tell.
std::string ThisWeeksGoal(); // the first goal of this week
std::string WeeksPay();      // the rewards that this week's missions still bring
std::string NextGear();      // the next item to buy, and how many coins the player still needs for it

class ListItem_Today : public Component {
public:
    void Show(const TodaysGoal& goal);
    void ClickToday();

    Ref<Text> Text_When, Text_Name, Text_Left;

    ListItem_Today() : Component(Steps::None) {}

private:
    std::function<void()> open;
};
