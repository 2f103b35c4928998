// What is worth doing at the player's level, until it is done: today, and this week. The quest tracker lists it below
// the quests, and a press leads there.
#pragma once

#include "engine/Component.h"

#include <functional>

class Text;
class _TextData_QuestInfo_New;

struct TodaysGoal {
    enum Span { Today, ThisWeek } When = Today;
    std::string Name, Left; // what it is, and how much of it
    std::function<void()> Open;
    bool IsOfMissions = false;

    std::string WhenText() const;
};
List<TodaysGoal> TodaysGoals();
// What they go by in the bag. While that stays the same, so do they.
struct TodaysThings {
    int Marks = 0, Lanterns = 0, Stacks = 0; // marks for the weapon of the week, and all things
    bool operator==(const TodaysThings&) const = default;
};
TodaysThings CountTodaysThings();
std::string ThisWeeksGoal();           // the first of the week, in a line; empty without one
std::string GuestOfDay(int daysAhead); // who comes to the grounds today, or so many days later; empty for beginners
// For who leaves: how the story goes on, what he lacks for better gear, what the week is for and pays, and what
// tomorrow brings.
std::string WhatWaits();

// What the first one says who speaks in a quest, up to the end of his sentence: it makes curious of what is to come.
std::string FirstWordsOf(const _TextData_QuestInfo_New& quest);
// Between two chapters of the story levels are earned, at the ground that fits the player's. Empty when none is
// lacking.
List<std::string> WhereLevelsAreEarned(int quest);
void GoWhereLevelsAreEarned();

class ListItem_Today : public Component {
public:
    void Show(const TodaysGoal& goal);
    void ClickToday();

    Ref<Text> Text_When, Text_Name, Text_Left;

    ListItem_Today() : Component(Steps::None) {}

private:
    std::function<void()> open;
};
