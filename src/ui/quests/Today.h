// What is worth doing today at the player's level, until it is done. The quest tracker lists it below the quests, and a
// press leads there.
#pragma once

#include "engine/Component.h"

#include <functional>

class Text;

struct TodaysGoal {
    std::string Name, Left; // what it is, and how much of it
    std::function<void()> Open;
};
List<TodaysGoal> TodaysGoals();

class ListItem_Today : public Component {
public:
    void Show(const TodaysGoal& goal);
    void ClickToday();

    Ref<Text> Text_Name, Text_Left;

    ListItem_Today() : Component(Steps::None) {}

private:
    std::function<void()> open;
};
