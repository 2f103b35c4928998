// Buffs on players and monsters: they come, change what somebody can, and end.
#include "protocol/World.h"
#include "server/Days.h"
#include "server/field/Field.h"

namespace Server {

static SP_BUFF_APPEAR BuffOn(uint32_t id, int buff, int64_t milliseconds, uint32_t by) {
    SP_BUFF_APPEAR news;
    news.uFieldUnique = id;
    news.dwCasterFieldUnique = by;
    news.iBuffIndex = buff;
    news.uRemainTime = static_cast<uint32_t>(std::max<int64_t>(1, milliseconds));
    return news;
}

void Field::ShowBuffs(Player& player, uint32_t id, const std::map<int, int64_t>& buffs) const {
    for (const auto& [buff, end] : buffs) player.Link.Send(BuffOn(id, buff, end - now, 0));
}

void Field::PutBuff(uint32_t id, std::map<int, int64_t>& buffs, int buff, uint32_t by) {
    const BuffKind& kind = world.Buffs.at(buff);
    for (auto& [other, end] : buffs)
        if (other != buff && world.Buffs.at(other).Base == kind.Base) end = now; // another level gives way
    EndBuffs(id, buffs, true);
    buffs[buff] = now + kind.LastsMs;
    Tell(id, BuffOn(id, buff, kind.LastsMs, by));
}
void Field::PutBuff(Player& player, int buff, uint32_t by) {
    PutBuff(player.Id, player.Self->Buffs, buff, by);
    FollowBuffs(player);
}

bool Field::EndBuffs(uint32_t id, std::map<int, int64_t>& buffs, bool isAlive) {
    constexpr int64_t Day = Days::Day * int64_t{1000};
    const size_t ended = std::erase_if(buffs, [&](const auto& lasting) {
        const bool isContract = lasting.second - now > Day; // what was bought for days outlives a death
        if (now < lasting.second && (isAlive || isContract)) return false;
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

// What is worn and grown changes them, too.
void Field::FollowSpeed(Player& player) {
    const HeroStats stats = player.Self->Stats(world);
    if (player.Speeds != std::array{stats.Speed, stats.AttackSpeed}) TellSpeed(player);
}

// It takes life each second, but never the last of it.
void Field::Poison(uint32_t id, int& hp, const std::map<int, int64_t>& buffs) {
    for (const auto& [buff, end] : buffs) {
        const int damage = static_cast<int>(world.Of(buff, Effect::Poison));
        if (damage == 0 || hp <= 0) continue;
        hp = std::max(1, hp - damage);
        SP_Debuff_UpdateHP news;
        news.Ui32_FieldUnique = id;
        news.iCurHP = hp;
        news.iDamage = static_cast<uint32_t>(damage);
        news.DebuffType = buff;
        Tell(id, news);
    }
}

} // namespace Server
