// How much a quest, a request of the boards or a mission asks for: so many kills, things or deeds. The server counts up
// to it, and all windows show it, since both read their tables by this.
#pragma once

enum class AskedBy { Quest, Request, Mission, Guide, Pass };
struct GoalInTable {
    AskedBy Whom;
    int Goal = 0; // of quests a GoalType, of missions, guides and passes an enum_Achievement_Goal; requests have none
    int Amount = 0;
};
// Whatever changes it belongs here. Some goals aren't counted, and their amount is a level, a place or the like.
constexpr int AmountAsked(const GoalInTable& goal) {
    return goal.Amount;
}
