// Some goals of quests ask for what a player has, wears, knows or has set up. Because that changes in many places, it
// is checked every second.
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
    case GoalType::Get: return hero.CountOf(target); // however the items came into the bag
    case GoalType::Wear:
        return std::ranges::any_of(hero.Items, [&](const OwnedItem& item) { // target 0 means any weapon
            return hero.IsWearing(item.Unique) &&
                   (target == 0 ? world.Items.at(item.Index).IsWeapon() : item.Index == target);
        });
    case GoalType::Potion_Auto:
        return hero.HasSet(Settings::Convenience_HpPotionAutoUse, world) ||
               hero.HasSet(Settings::Convenience_MpPotionAutoUse, world);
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
static const EachSecond watching([](GameServer& server, Session& session) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    std::map<std::pair<GoalType, int>, int> all;
    const auto look = [&](const HeldQuest& held) {
        if (!held.IsTaken) return;
        for (const QuestGoal& goal : world.Quests.at(held.Index).Goals)
            if (const auto now = Standing(hero, world, goal.Type, goal.TargetFor(hero.Job)))
                all[{goal.Type, goal.TargetFor(hero.Job)}] = *now;
    };
    look(hero.Story);
    look(hero.Special);
    for (const HeldQuest& held : hero.SideQuests) look(held);
    for (const auto& [deed, now] : all) CountStanding(*session.Playing, world, deed.first, deed.second, now);
});

void CountPossessions(Player& player, const World& world) {
    const Hero& hero = *player.Self;
    CountStanding(player, world, GoalType::Move, hero.Map, 1);
    std::set<int> kinds;
    for (const OwnedItem& item : hero.Items) kinds.insert(item.Index);
    for (int kind : kinds) CountStanding(player, world, GoalType::Get, kind, hero.CountOf(kind));
}

} // namespace Server
