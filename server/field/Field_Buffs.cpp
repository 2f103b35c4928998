// Buffs on players and monsters: how they come, change their strength, and end.
#include "protocol/World.h"
#include "server/field/Field.h"
#include "server/field/Shield.h"

namespace Server {

// The message for buffs that are only a state, such as a stun. 0 milliseconds: the state has ended.
static SP_DEBUFF StateOf(uint32_t id, int state, int64_t milliseconds) {
    SP_DEBUFF news;
    news.i32Debuff = state;
    news.uFieldUnique = id;
    news.uRemainTime = static_cast<uint32_t>(milliseconds);
    return news;
}
static void TellBuff(const BuffKind& kind, uint32_t id, int buff, int64_t milliseconds, uint32_t by, auto tell) {
    const int64_t left = std::max<int64_t>(1, milliseconds);
    if (kind.IsState) return tell(StateOf(id, buff, left));
    SP_BUFF_APPEAR news;
    news.uFieldUnique = id;
    news.dwCasterFieldUnique = by;
    news.iBuffIndex = buff;
    news.uRemainTime = static_cast<uint32_t>(left);
    tell(news);
}

void Scene::ShowBuffs(Player& player, uint32_t id, const Lasting& buffs) const {
    for (const auto& [buff, end] : buffs)
        TellBuff(world.Buffs.at(buff), id, buff, end - now, SP_BUFF_APPEAR::BeganBefore,
                 [&](const auto& news) { player.Link.Send(news); });
}

void Field::BeginBuff(const Target& on, int buff, uint32_t by) {
    const BuffKind& kind = world.Buffs.at(buff);
    const uint32_t id = on.Id();
    Lasting& buffs = on.Buffs();
    for (auto& [other, end] : buffs)
        if (other != buff && world.Buffs.at(other).Base == kind.Base) end = now; // another level of the same buff ends
    EndBuffs(id, buffs, true);
    buffs[buff] = now + kind.LastsMs;
    TellBuff(kind, id, buff, kind.LastsMs, by, [&](const auto& news) { Tell(id, news); });
}
void Field::PutBuff(Npc& npc, int buff) {
    BeginBuff({.Monster = &npc}, buff, npc.Id);
}
void Field::PutBuff(Player& player, int buff, uint32_t by) {
    BeginBuff({.Person = &player}, buff, by);
    if (const int shield = static_cast<int>(world.EffectOf(buff, Effect::Shield)); shield > 0) {
        player.Self->Of<Shield>().Left = shield;
        TellShield(player);
    }
    FollowBuffs(player);
}

// Buffs that were bought for days last beyond a death. milliseconds: how long the buff lasts as a whole
static bool OutlastsDeath(int64_t milliseconds) {
    constexpr int64_t Day = 24 * 60 * 60 * 1000;
    return milliseconds > Day;
}
bool Field::EndBuffs(uint32_t id, Lasting& buffs, bool isAlive) {
    const size_t ended = std::erase_if(buffs, [&](const auto& lasting) {
        const BuffKind& kind = world.Buffs.at(lasting.first);
        if (now < lasting.second && (isAlive || OutlastsDeath(kind.LastsMs))) return false;
        if (kind.IsState) {
            Tell(id, StateOf(id, lasting.first, 0));
            return true;
        }
        SP_BUFF_OFF news;
        news.uFieldUnique = id;
        news.iBuffIndex = lasting.first;
        Tell(id, news);
        return true;
    });
    return ended > 0;
}
void Field::EndBuffs(Player& player) {
    if (EndBuffs(player.Id, player.Self->Buffs, player.IsAlive())) FollowBuffs(player);
}

void Field::FollowBuffs(Player& player) {
    Hero& hero = *player.Self;
    const HeroStats stats = hero.Stats(world);
    hero.Hp = std::min(hero.Hp, stats.MaxHp);
    SendStats(player, world);
    SendHealth(player);
    TellSpeed(player);
    FollowShield(player);
}

void Field::TellSpeed(Player& player) {
    const HeroStats stats = player.Self->Stats(world);
    player.Speeds = {stats.Speed, stats.AttackSpeed};
    SP_MoveSpeed walk;
    walk.uFieldUnique = player.Id;
    walk.iDetail = stats.Speed;
    Tell(player.Id, walk);
    SP_AttackSpeed attack;
    attack.uFieldUnique = player.Id;
    attack.iDetail = stats.AttackSpeed;
    Tell(player.Id, attack);
}

// The speed also depends on what he wears and has grown.
void Field::FollowSpeed(Player& player) {
    const HeroStats stats = player.Self->Stats(world);
    if (player.Speeds != std::array{stats.Speed, stats.AttackSpeed}) TellSpeed(player);
}

// Poison takes life each second, but never kills. The table's damage fits the first hunting grounds; monsters of later
// ones lose more.
void Field::Poison(uint32_t id, int& hp, const Lasting& buffs, Npc* npc) {
    constexpr int LifeOfFirst = 1200;
    for (const auto& [buff, end] : buffs) {
        int damage = static_cast<int>(world.EffectOf(buff, Effect::Poison));
        if (damage == 0 || hp <= 0) continue;
        if (const NpcKind* prey = npc ? world.PreyFor(npc->Kind->Level) : nullptr; prey && prey->Hp > LifeOfFirst)
            damage = static_cast<int>(int64_t{damage} * prey->Hp / LifeOfFirst);
        if (npc)
            TakeLife(*npc, damage, 1);
        else
            hp = std::max(1, hp - damage);
        SP_Debuff_UpdateHP news;
        news.Ui32_FieldUnique = id;
        news.iCurHP = npc ? ToldLife(*npc) : hp;
        news.iDamage = static_cast<uint32_t>(damage);
        news.DebuffType = buff;
        Tell(id, news);
    }
}

} // namespace Server
