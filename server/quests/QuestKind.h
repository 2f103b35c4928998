// Quests, and the requests of local boards (read in World_Quests.cpp).
#pragma once

#include "engine/Containers.h"
#include "protocol/ClassMask.h"
#include "protocol/enums/Quests.h"
#include "server/field/Spot.h"

namespace Server {

using ForEachClass = std::array<int, ClassCount>; // the entry of class 1 comes first

struct QuestGoal {
    GoalType Type{};
    ForEachClass Targets{}; // who, what or where
    int Amount = 0;
    // --- Each of these belongs to one type of goals
    int Holder = 0; // Get: the monster that has the wanted item
    int Within = 0; // Use: how many tiles from the quest's place the item works; 0: everywhere

    int TargetFor(int job) const { return Targets.at(static_cast<size_t>(job - 1)); }
};
struct QuestReward {
    ForEachClass Items{}; // 0 nothing
    int Count = 0;
    int For(int job) const { return Items.at(static_cast<size_t>(job - 1)); }
};
struct QuestKind {
    int Index = 0, Next = 0;
    QuestType_New Type{};
    List<QuestGoal> Goals; // always five; those that the quest doesn't need are of type Nothing, and count as reached
    List<std::pair<QuestOfferConditionType, int>> Conditions;
    int Map = 0, MoveCost = 0;      // Map: where the quest leads; MoveCost: the price of being brought there
    Spot Place;                     // of the first goal
    std::array<Spot, 2> NextPlaces; // of the second and third goal; {} if they are reached at the same place
    int64_t Exp = 0, Coins = 0;
    List<QuestReward> Rewards;
    int DropItem = 0, DropPercent = 0; // an item that monsters leave only for players with this quest, and how likely
    int SaveWord = 0, SaveBit = 0;     // the bit by which the client knows that the quest is done
    bool IsRepeatable = false;
    bool IsLinked = false; // it belongs to a chain: Next follows at once, and the last quest pays for all
    int Tutorial = 0;      // a QuestTutorial: for example what the player has to choose; 0 for most quests
    // Talks that open by themselves: halfway to these goals, which count from 1 here, and when the quest begins.
    std::set<int> TalksHalfway;
    bool TalksAtStart = false;
};

// A request of a region's board, or from a scroll.
struct LocalRequest {
    int Index = 0, Region = 0, Level = 0; // offered from that level on
    bool IsCollecting = false;            // counts the item instead of the kills
    bool IsFromScroll = false;            // it isn't on any board
    int Npc = 0, Item = 0, Amount = 0;
    int Warp = 0, MoveCost = 0;
    int64_t Exp = 0, Coins = 0;
    QuestReward Reward;
};

} // namespace Server
