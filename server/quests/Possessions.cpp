// Some goals of quests and requests ask for what a player has, wears, knows or has set up. Because that changes in many
// places, it is checked every second.
#include "game/Settings.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"
#include "server/quests/Quests.h"

namespace Server {

// How much of the goal the hero fulfils at the moment. Nothing for goals that are counted when something is done.
static std::optional<int> Standing(Hero& hero, const World& world, GoalType deed, int target) {
    switch (deed) {
    case GoalType::Get: return CountFree(hero, target); // however the items came into the bag
    case GoalType::Wear:
        return std::ranges::any_of(hero.Items, [&](const OwnedItem& item) { // target 0 means any weapon
            return hero.IsWearing(item.Unique) &&
                   (target == 0 ? world.Items.at(item.Index).IsWeapon() : item.Index == target);
        });
    case GoalType::Potion_Auto:
        return hero.HasSet(Settings::Convenience_HpPotionAutoUse) || hero.HasSet(Settings::Convenience_MpPotionAutoUse);
    case GoalType::SkillBookUse: return hero.SkillLevel(target) > 0;
    case GoalType::SkillSlotDrag:
        return std::ranges::any_of(
                   hero.Of<SkillBar>().Places,
                   [&](const SkillBar::Place& place) { return place.Skill == target && place.IsAuto; }) ||
               std::ranges::any_of(hero.QuickSlots, [&](const QuickSlot& slot) {
                   return slot.Type == SlotContent::Skill && slot.Index == target && slot.IsAuto;
               });
    case GoalType::EightStoneEquip: {
        const auto gain = hero.Gains.find(static_cast<int>(GainOf::EightStones));
        return gain != hero.Gains.end() && gain->second != Hero::Gain();
    }
    case GoalType::LevelAttain:
    case GoalType::LevelAttainment: return hero.Level;
    default: return std::nullopt;
    }
}

void CountPossessions(Player& player, const World& world) {
    Hero& hero = *player.Self;
    std::set<std::pair<GoalType, int>> wanted; // each with its target
    ForEachTaken(hero, [&](const HeldQuest& held) {
        for (const QuestGoal& goal : world.Quests.at(held.Index).Goals)
            wanted.insert({goal.Type, goal.TargetFor(hero.Job)});
    });
    for (const auto& [index, count] : hero.Requests)
        if (const LocalRequest& request = world.Requests.at(index); request.IsCollecting)
            wanted.insert({GoalType::Get, request.Item});
    for (const auto& [deed, target] : wanted)
        if (const auto now = Standing(hero, world, deed, target)) CountStanding(player, world, deed, target, *now);
}
static const EachSecond watching([](GameServer& server, Session& session) {
    CountPossessions(*session.Playing, server.world);
});

} // namespace Server
