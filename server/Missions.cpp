/*
 * Hands out missions, counts what is done for them, pays them and goes on to the next stage of a
 * chain. All counting runs through Advance: CountMission calls it for a player in the game,
 * GreetForMissions for a sign-in, and it calls itself when a finished mission counts towards
 * another. Claim checks nothing itself, so CanClaim has to hold before it is called.
 */
#include "server/Missions.h"

#include "game/enums/Quests.h"
#include "protocol/Shops.h"

namespace Server {

void TellMissions(const Hero& hero, const World& world, SP_MyQuestInfo& to) {
    // The next free place in the array of each type. The type serves as index, so at() throws for
    // one outside 0 to 3.
    std::array<int, 4> places{};
    for (const auto& [index, held] : hero.Missions) {
        const int type = world.Missions.at(index).Type;
        int& place = places.at(static_cast<size_t>(type));
        QuestInfo record;
        record.iQIDX = index;
        record.iCur = held.Count;
        record.bReward = held.IsPaid;
        switch (static_cast<enum_Achievement_Type>(type)) {
        case enum_Achievement_Type::Day: to.quest_Mission_Day[place++] = record; break;
        case enum_Achievement_Type::Week: to.quest_Mission_Week[place++] = record; break;
        case enum_Achievement_Type::Month: to.quest_Mission_Monthly[place++] = record; break;
        case enum_Achievement_Type::Character: to.quest_Achieve[place++] = record; break;
        }
    }
}

bool CanClaim(const Hero& hero, const MissionKind& mission) {
    auto held = hero.Missions.find(mission.Index);
    return held != hero.Missions.end() && !held->second.IsPaid && held->second.Count >= mission.Amount &&
           hero.Items.Count() < hero.Places;
}

List<CountsToo::Function>& CountsToo::All() {
    // Made at the first call, so static CountsToo objects in other source files can add to it in
    // whatever order they are built.
    static List<Function> all;
    return all;
}

// Without a listener nobody is told.
static void Advance(Hero& hero, const World& world, enum_Achievement_Goal goal, int amount, Player* listener) {
    using enum enum_Achievement_Goal;
    if (listener)
        for (const CountsToo::Function count : CountsToo::All()) count(*listener, world, goal, amount);
    for (auto& [index, held] : hero.Missions) {
        const MissionKind& mission = world.Missions.at(index);
        if (mission.Goal != goal || held.Count >= mission.Amount) continue;
        // A level replaces the count, anything else is added, and neither passes the goal: 8 of 10
        // and 5 more give 10.
        held.Count = std::min(goal == Reach_Level ? amount : held.Count + amount, mission.Amount);
        const bool isDone = held.Count >= mission.Amount;
        SP_Quest_Process news;
        news.iQIDX = index;
        news.iType = static_cast<int>(isDone ? QUEST_MSG_TYPE::Miision_Clear : QUEST_MSG_TYPE::Mission_ValueChange);
        news.iVar = held.Count;
        if (listener) listener->Link.Send(news);
        if (!isDone || mission.Type == static_cast<int>(enum_Achievement_Type::Character)) continue;
        constexpr enum_Achievement_Goal allOfOne[] = {Day_MissionClear, Week_MissionClear, Month_MissionClear};
        // A finished mission counts as one clear of its type. One that itself counts such clears
        // doesn't, or it would count its own end. The inner call changes counts but adds and
        // removes no missions, so this loop can go on.
        if (goal != allOfOne[mission.Type]) Advance(hero, world, allOfOne[mission.Type], 1, listener);
    }
}
void CountMission(Player& player, const World& world, enum_Achievement_Goal goal, int amount) {
    Advance(*player.Self, world, goal, amount, &player);
    for (const GuideMissionKind& mission : world.GuideMissions)
        if (mission.Week > 0 && mission.Goal == goal) {
            int& count = player.Self->GuideMissions[mission.Index].Count;
            count = std::min(count + amount, mission.Amount);
        }
}
void GreetForMissions(Hero& hero, const World& world) {
    for (const auto& [index, mission] : world.Missions)
        if (mission.Level == 1 && !hero.Missions.contains(index) && !hero.DoneMissions.contains(index))
            hero.Missions[index] = {};
    // Comes after the new missions are in, so that they count this sign-in too. Without a listener
    // no message goes out.
    Advance(hero, world, enum_Achievement_Goal::Login_Count, 1, nullptr);
}

int Claim(Player& player, const World& world, const MissionKind& mission, uint64_t& nextItem) {
    Hero& hero = *player.Self;
    const int count = hero.Missions[mission.Index].Count;
    if (const int item = mission.Items[static_cast<size_t>(hero.Job - 1)])
        HandItem(player, world.Items.at(item), mission.ItemCount, nextItem);
    if (mission.Coins > 0) GiveMoney(player, mission.Coins, 0);
    if (mission.Silver > 0) GiveSilver(player, mission.Silver);
    if (mission.Gold > 0) GiveRubies(player, mission.Gold);
    for (const auto& [index, next] : world.Missions) {
        if (next.Type != mission.Type || next.Group != mission.Group || next.Level != mission.Level + 1) continue;
        hero.Missions.erase(mission.Index);
        hero.DoneMissions.insert(mission.Index);
        // The count carries over: 100 of 100 becomes 100 of 300 in the next stage.
        hero.Missions[index].Count = std::min(count, next.Amount);
        return count;
    }
    // The last stage stays among the held missions as paid, so GreetForMissions doesn't hand it
    // out again.
    hero.Missions[mission.Index].IsPaid = true;
    return 0;
}

} // namespace Server
