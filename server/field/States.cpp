// States such as a stun. Players and monsters who are stunned, frozen, turned to stone or asleep can neither walk nor
// fight, and those turned to stone can't be hurt. Who is bound can't walk, but can fight. This file also has the
// shields that take damage before a player's life does.
#include "protocol/Combat.h"
#include "protocol/StateRules.h"
#include "server/field/Field.h"
#include "server/field/Shield.h"

namespace Server {

// Whether one of these buffs is a state to which that applies.
template <typename Test>
static bool IsInStateThat(const World& world, const std::map<int, int64_t>& buffs, int64_t now, const Test& applies) {
    return std::ranges::any_of(buffs, [&](const auto& lasting) {
        return now < lasting.second && applies(RulesOf(world.Buffs.at(lasting.first).State));
    });
}
bool IsStunned(const Player& player, const World& world) {
    return IsInStateThat(world, player.Self->Buffs, player.Now,
                         [](const StateRules& rules) { return rules.State == e_StateModifiers::Stun; });
}
bool Field::IsHeld(const Lasting& buffs) const {
    return IsInStateThat(world, buffs, now, [](const StateRules& rules) { return rules.Holds; });
}
bool Field::IsKeptFrom(uint32_t act, const Lasting& buffs) const {
    return IsInStateThat(world, buffs, now, [act](const StateRules& rules) { return rules.Prevents(act); });
}
bool Field::StatesAllow(const Lasting& by, const Lasting& on) const {
    return !IsHeld(by) && !IsInStateThat(world, on, now, [](const StateRules& rules) { return rules.Protects; });
}

void Field::Wake(Lasting& buffs) const {
    for (auto& [buff, end] : buffs)
        if (world.Buffs.at(buff).State == e_StateModifiers::Sleep) end = now;
}

void Field::TakeLife(Player& player, uint32_t damage) {
    if (damage > 0) player.LastBlows.Taken = now;
    Hero& hero = *player.Self;
    int& shield = hero.Of<Shield>().Left;
    const int taken = std::min(shield, static_cast<int>(damage));
    hero.Hp = std::max(0, hero.Hp - static_cast<int>(damage) + taken);
    if (taken == 0) return;
    shield -= taken;
    if (shield == 0)
        for (auto& [buff, end] : hero.Buffs)
            if (world.EffectOf(buff, Effect::Shield) > 0) end = now; // the shield is used up, so its buff ends
    TellShield(player);
}

void Field::FollowShield(Player& player) {
    int& shield = player.Self->Of<Shield>().Left;
    if (shield == 0 || world.EffectOfAll(player.Self->Buffs, Effect::Shield) > 0) return;
    shield = 0;
    TellShield(player);
}

void Field::TellShield(Player& player) {
    SP_SHEILD_SET news;
    news.i32Sheild = player.Self->Of<Shield>().Left;
    news.i32Type = news.i32Sheild > 0 ? news.Holds : news.Gone;
    player.Link.Send(news);
}

} // namespace Server
