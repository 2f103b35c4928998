#include "server/Player.h"

#include "game/enums/Quests.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "server/Missions.h"
#include "server/Quests.h"

namespace Server {

void SendHealth(Player& player) {
    SP_UpdateMyHP_MP_PC health;
    health.iType = -1;
    health.iCurHP = player.Self->Hp;
    health.iCurMP = player.Self->Mp;
    player.Link.Send(health);
}

void SendStats(Player& player, const World& world) {
    SP_CharStat stats;
    stats.balanceInfo = player.Self->Balance(world);
    player.Link.Send(stats);
}

void SetBookGain(Player& player, const World& world, int book, const Hero::BookGain& gain) {
    constexpr int Altogether = 15;
    player.Self->Books[book] = gain;
    SP_USER_CONTENTS_POWER power;
    for (const auto& [place, each] : player.Self->Books) {
        power.i32ContentsPower[place] = each.Power;
        power.i32ContentsPower[Altogether] = power.i32ContentsPower[Altogether] + each.Power;
    }
    player.Link.Send(power);
    SendStats(player, world);
}

bool GiveItem(Player& player, const ItemKind& kind, int count, uint64_t& nextItem) {
    OwnedItem* item = player.Self->Take(kind, count, nextItem);
    if (!item) return false;
    SP_Item record;
    if (item->Unique == nextItem)
        nextItem++;
    else
        record.iType = 2; // a count that has changed
    record.item = item->Record();
    player.Link.Send(record);
    return true;
}

void GiveMoney(Player& player, int64_t money, uint32_t from) {
    player.Self->Money += money;
    SP_Money record;
    record.uFieldUnique = from;
    record.i64Money = player.Self->Money;
    player.Link.Send(record);
}

void GiveSilver(Player& player, int silver) {
    SP_Silver record;
    record.iSilver = player.Self->Silver += silver;
    player.Link.Send(record);
}

void GiveRubies(Player& player, int rubies) {
    SP_Ruby record;
    record.iRuby = player.Self->Rubies += rubies;
    player.Link.Send(record);
}

bool CanPay(const Hero& hero, Currency currency, int64_t price) {
    switch (currency) {
    case Currency::Coins: return price <= hero.Money;
    case Currency::Rubies: return price <= hero.Rubies;
    case Currency::Silver: return price <= hero.Silver;
    case Currency::Diamonds: return price <= int64_t{hero.Rubies} + hero.Silver;
    }
    return false;
}
bool Pay(Player& player, Currency currency, int64_t price) {
    if (price < 0 || !CanPay(*player.Self, currency, price)) return false;
    const int amount = currency == Currency::Coins ? 0 : static_cast<int>(price);
    const int silver = std::min(player.Self->Silver, currency == Currency::Rubies ? 0 : amount);
    if (price == 0) return true;
    if (currency == Currency::Coins) GiveMoney(player, -price, 0);
    if (silver > 0) GiveSilver(player, -silver);
    if (amount > silver) GiveRubies(player, silver - amount);
    return true;
}

void GiveExp(Player& player, int64_t exp, const World& world) {
    constexpr int PointsPerLevel = 3;
    Hero& hero = *player.Self;
    if (hero.Level >= world.MaxLevel()) return;
    hero.Exp += exp;
    const bool rises = hero.Exp >= world.ExpNeeded(hero.Level);
    if (rises) {
        // A new level begins with nothing: the client starts its gauge anew a moment later, whatever else it is told.
        hero.Level++;
        hero.Exp = 0;
        hero.Points += PointsPerLevel;
        hero.SkillPoints++;
        HeroStats stats = hero.Stats(world);
        hero.Hp = stats.MaxHp;
        hero.Mp = stats.MaxMp;
    }
    SP_Exp gained;
    gained.iCurExp = hero.Exp;
    player.Link.Send(gained);
    if (!rises) return;
    SP_LevelUp level;
    level.iLevel = hero.Level;
    level._TargetFieldUnique = player.Id;
    player.Link.Send(level);
    SendStats(player, world);
    SendHealth(player);
    Count(player, world, Deed::Level, 0, hero.Level);
    CountMission(player, world, enum_Achievement_Goal::Reach_Level, hero.Level);
}

int64_t LoseExp(Player& player, const World& world, uint32_t now) {
    constexpr int PartOfLevel = 20, MostKept = 5;
    constexpr uint32_t KeptFor = 24 * 60 * 60;
    Hero& hero = *player.Self;
    const int64_t lost = std::min(hero.Exp, world.ExpNeeded(hero.Level) / PartOfLevel);
    if (lost <= 0) return 0;
    hero.Exp -= lost;
    hero.Losses.RemoveAll([&](const Loss& loss) { return loss.EndsAt <= now; });
    if (hero.Losses.Count() == MostKept) hero.Losses.RemoveAt(0);
    hero.Losses.Add({hero.Losses.Empty() ? 1 : hero.Losses.Last().Id + 1, lost, now + KeptFor});
    SP_Exp left;
    left.iCurExp = hero.Exp;
    player.Link.Send(left);
    return lost;
}

} // namespace Server
