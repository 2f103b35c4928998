/*
 * Changes what a character owns and is, and tells his client. The pattern is the same for money,
 * experience and health: first the Hero behind Player::Self changes, then a record with the new
 * total, not the difference, goes out through Player::Link. Pay takes money by calling the giving
 * functions with negative amounts. GiveExp and RaiseTo share Rise, which changes the hero
 * silently, and TellLevel, which reports the result once. Static objects hook into sign-ins,
 * mornings and seconds for what has to happen later.
 */
#include "server/Player.h"

#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/SalePrice.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/Interface.h"
#include "server/Days.h"
#include "server/Mornings.h"

#include <cmath>
#include <limits>

namespace Server {

uint64_t Player::NumberForItem() const {
    return Link.server.accounts.NumberForItem();
}
bool Player::Succeeds(int ofTable, int certain) const {
    // The factor 1.0 keeps this from being a division of whole numbers, which would turn 25 of 100
    // into 0.
    return DrawTry(1.0 * ofTable / certain, certain).IsSuccess;
}
Player::Drawn Player::DrawTry(double chance, int certain) const {
    const int number = Link.server.chance.Range(1, certain);
    // Rounded, since a chance from a table is rarely exact in binary: 0.29 * 100 comes out just
    // below 29, and cutting it off would lose one number of the 29 that succeed.
    return {.Number = number, .IsSuccess = number <= std::lround(certain * chance)};
}

void SendHealth(Player& player) {
    SP_UpdateMyHP_MP_PC health;
    health.iType = health.OfPlayer;
    health.iCurHP = player.Self->Hp;
    health.iCurMP = player.Self->Mp;
    player.Link.Send(health);
}

void SendStats(Player& player, const World& world) {
    SP_CharStat stats;
    stats.balanceInfo = player.Self->Balance(world);
    player.Link.Send(stats);
}

void LimitHealth(Player& player, const World& world) {
    Hero& hero = *player.Self;
    const HeroStats stats = hero.Stats(world);
    hero.Hp = std::min(hero.Hp, stats.MaxHp);
    hero.Mp = std::min(hero.Mp, stats.MaxMp);
    SendHealth(player);
}
void TellNewStats(Player& player, const World& world) {
    // The new limits go out first, then the health that has been cut to fit them.
    SendStats(player, world);
    LimitHealth(player, world);
}

void TellPower(Player& player, const World& world) {
    SP_USER_CONTENTS_POWER power;
    for (const auto& [place, gain] : player.Self->Gains)
        if (place < ::PowerOf::Everything) power.i32ContentsPower[place] = player.Self->PowerOf(world, gain);
    power.i32ContentsPower[::PowerOf::Everything] = player.Self->BattlePower(world);
    player.Link.Send(power);
}
// What once made a character stronger may no longer be part of the game.
static const EachSignIn formerGains([](Hero& hero, const World&) {
    // Removes all gains numbered above Standing. A new entry after Standing in GainOf has to take
    // its place here, or its gain is lost at each sign-in.
    hero.Gains.erase(hero.Gains.upper_bound(static_cast<int>(GainOf::Standing)), hero.Gains.end());
});
void SetGain(Player& player, const World& world, GainOf part, const Hero::Gain& gain) {
    Hero& hero = *player.Self;
    Hero::Gain& now = hero.Gains[static_cast<int>(part)];
    if (now == gain) return;
    // Has to be worked out before the new gain is stored, because the rise in life and magic is
    // the difference between the two.
    const HeroStats before = hero.Stats(world);
    now = gain;
    TellPower(player, world);
    SendStats(player, world);
    // When the highest life or magic rises, the present one rises by as much. It never exceeds the highest.
    const HeroStats stats = hero.Stats(world);
    // A fallen player is left at no life, since adding the rise would revive him.
    if ((stats.MaxHp == before.MaxHp && stats.MaxMp == before.MaxMp) || !player.IsAlive()) return;
    // If the highest life goes from 1000 to 1200, 500 becomes 700. If it falls to 800, nothing is
    // added and a full 1000 is cut to 800.
    hero.Hp = std::min(hero.Hp + std::max(stats.MaxHp - before.MaxHp, 0), stats.MaxHp);
    hero.Mp = std::min(hero.Mp + std::max(stats.MaxMp - before.MaxMp, 0), stats.MaxMp);
    SendHealth(player);
}

void PutMail(Hero& hero, const std::string& from, const std::string& text, List<Gift> gifts, uint32_t now,
             uint64_t number) {
    Letter mail;
    mail.Id = static_cast<uint32_t>(number);
    mail.From = from;
    mail.Text = text;
    mail.Gifts = std::move(gifts);
    mail.KeepFrom(now);
    // The newest letter stands first, whereas WriteNote adds notes at the end.
    hero.Mails.Insert(0, mail);
}
static void TellIfThere(const GameServer& server, const Hero& hero, BadgeNews news) {
    if (Session* there = server.SessionOf(hero.Unique)) TellBadge(*there, news);
}
void SendMail(GameServer& server, Hero& to, const std::string& from, const std::string& text, List<Gift> gifts) {
    PutMail(to, from, text, std::move(gifts), server.Clock(), server.accounts.NumberForItem());
    TellIfThere(server, to, BadgeNews::NewMail);
}
void SendMail(Player& player, const std::string& from, const std::string& text, List<Gift> gifts) {
    SendMail(player.Link.server, *player.Self, from, text, std::move(gifts));
}
void WriteNote(GameServer& server, Hero& to, Letter note) {
    note.Id = static_cast<uint32_t>(server.accounts.NumberForItem());
    note.KeepFrom(server.Clock());
    to.Notes.Add(std::move(note));
    TellIfThere(server, to, BadgeNews::NewNote);
}
void TellBadge(Session& session, BadgeNews news) {
    SP_New_Sync badge;
    badge.iType = static_cast<int>(news);
    session.Send(badge);
}

void GiveMoney(Player& player, int64_t money, uint32_t from) {
    player.Self->Money += money;
    SP_Money record;
    record.uFieldUnique = from;
    record.i64Money = player.Self->Money;
    player.Link.Send(record);
}

struct SilverOfWeek {
    uint32_t Week = 0;
    int Gained = 0;
};
static int& SilverThisWeek(Player& player) {
    return player.Self->OfThisWeek<SilverOfWeek>(player.Clock()).Gained;
}
static void TellSilver(Player& player) {
    SP_Silver record;
    record.iSilver = player.Self->Silver;
    record.iWeekSilver = SilverThisWeek(player);
    player.Link.Send(record);
}
// Who plays on into a new week sees the count begin anew.
static const EachMorning silverOfNewWeek([](GameServer&, Session& session) { TellSilver(*session.Playing); });
static void TellRubies(Player& player) {
    SP_Ruby record;
    record.iRuby = player.Self->Rubies;
    player.Link.Send(record);
}
// Whatever a player gains or pays in either kind of diamonds goes this way. Session::Answering tells what for.
static void ChangeDiamonds(Player& player, Currency kind, int by) {
    const bool isSilver = kind == Currency::Silver;
    (isSilver ? player.Self->Silver : player.Self->Rubies) += by;
    isSilver ? TellSilver(player) : TellRubies(player);
}
void GiveSilver(Player& player, int silver) {
    // Only gains count for the week: after 50 gained and 30 paid it still says 50. This comes
    // before ChangeDiamonds, which sends the week's count along with the silver.
    SilverThisWeek(player) += std::max(silver, 0);
    ChangeDiamonds(player, Currency::Silver, silver);
}
void GiveRubies(Player& player, int rubies) {
    ChangeDiamonds(player, Currency::Rubies, rubies);
}
void GiveMoneyOf(Player& player, enum_CoinType kind, int64_t amount) {
    // Diamonds are kept as int, so a larger amount is cut to the highest int instead of wrapping
    // round. Coins keep the full amount.
    const auto diamonds = static_cast<int>(std::min<int64_t>(amount, std::numeric_limits<int>::max()));
    switch (kind) {
    case enum_CoinType::Coin: return GiveMoney(player, amount);
    case enum_CoinType::Free_Dia: return GiveSilver(player, diamonds);
    case enum_CoinType::Pay_Dia: return GiveRubies(player, diamonds);
    default: return;
    }
}

void TellPurse(Player& player) {
    TellRubies(player);
    TellSilver(player);
    TellTraining(player);
}

bool CanPay(const Hero& hero, Currency currency, int64_t price) {
    switch (currency) {
    case Currency::Coins: return price <= hero.Money;
    case Currency::Rubies: return price <= hero.Rubies;
    case Currency::Silver: return price <= hero.Silver;
    // Added in 64 bits, since the sum of two large int values could overflow.
    case Currency::Diamonds: return price <= int64_t{hero.Rubies} + hero.Silver;
    }
    return false;
}
bool Pay(Player& player, Currency currency, int64_t price) {
    // A negative price is refused, as taking it would give money.
    if (price < 0 || !CanPay(*player.Self, currency, price)) return false;
    if (price == 0) return true;
    if (currency == Currency::Coins) {
        GiveMoney(player, -price);
        return true;
    }
    // BoughtPart says how much of the price rubies cover, and silver covers the rest: with 70 in
    // rubies for a price of 100, 30 silver are taken. Each kind that is used sends its own record.
    const auto rubies = static_cast<int>(currency == Currency::Rubies ? price : BoughtPart(price, player.Self->Silver));
    const int silver = static_cast<int>(price) - rubies;
    if (silver > 0) GiveSilver(player, -silver);
    if (rubies > 0) GiveRubies(player, -rubies);
    return true;
}

static void Rise(Player& player, const World& world) {
    // A client empties its gauge of experience a moment after a new level, whatever it was told before. So it is told
    // only then how much experience is left.
    constexpr int GaugeStartsWithin = 1000;
    Hero& hero = *player.Self;
    // Measured against the old level, so it has to come before the level goes up. RaiseTo gets
    // here without enough experience; then nothing is left over.
    const int64_t left = std::max<int64_t>(hero.Exp - world.ExpNeeded(hero.Level), 0);
    hero.Level++;
    // Stops one short of the next level, so one gain never brings two. With 2600 held, 1000 needed
    // now and 1500 at the next level, 1600 are left and 1499 are kept. At the highest level
    // nothing is kept.
    hero.Exp = hero.Level < world.MaxLevel() ? std::min(left, world.ExpNeeded(hero.Level) - 1) : 0;
    player.TellsExpAt = player.Now + GaugeStartsWithin;
    hero.Points += Hero::PointsPerLevel;
    // The table gives totals up to a level, so the difference is what this level brings.
    hero.SkillPoints += Hero::SkillPointsUpTo(hero.Level) - Hero::SkillPointsUpTo(hero.Level - 1);
    if (!player.IsAlive()) return; // a fallen player still has to be revived
    const HeroStats stats = hero.Stats(world);
    hero.Hp = stats.MaxHp;
    hero.Mp = stats.MaxMp;
}
static void TellLevel(Player& player, const World& world) {
    const Hero& hero = *player.Self;
    SP_LevelUp level;
    level.iLevel = hero.Level;
    level._TargetFieldUnique = player.Id;
    player.Link.Send(level);
    SendStats(player, world);
    SendHealth(player);
    EachRise::CallAll(player.Link.server, player);
}

// At the highest level it has no use, but is still named.
int64_t GiveExp(Player& player, int64_t exp, const World& world) {
    Hero& hero = *player.Self;
    if (hero.Level >= world.MaxLevel()) {
        constexpr int NoHigherLevel = -1;
        if (std::exchange(player.IsToldHighest, true)) return exp;
        SP_Exp refused;
        refused.iCurExp = NoHigherLevel;
        player.Link.Send(refused);
        return exp;
    }
    hero.Exp += exp;
    // Both are noted before Rise, which changes the level and the experience they come from.
    const int64_t needed = world.ExpNeeded(hero.Level), reached = hero.Exp;
    const bool rises = reached >= needed;
    if (rises) Rise(player, world);
    // What Rise threw away. In its example 2600 - 1000 - 1499 = 101, so somebody who had 100 and
    // was given 2500 really got 2399.
    const int64_t cutOff = rises ? reached - needed - hero.Exp : 0;
    SP_Exp gained;
    gained.iCurExp = hero.Exp;
    player.Link.Send(gained);
    if (rises) TellLevel(player, world);
    return exp - cutOff;
}
void RaiseTo(Player& player, int level, const World& world) {
    // Without this, TellLevel would announce a level that hasn't changed and call all listeners of
    // EachRise.
    if (player.Self->Level >= level) return;
    while (player.Self->Level < level) Rise(player, world);
    TellLevel(player, world);
}

static const EachSecond gaugeOfNewLevel([](GameServer&, Session& session) {
    Player& player = *session.Playing;
    if (player.TellsExpAt == 0 || player.Now < player.TellsExpAt) return;
    // Cleared so that it is told once. Another new level before then sets a later time, and one
    // message serves both.
    player.TellsExpAt = 0;
    SP_Exp held;
    held.iCurExp = player.Self->Exp;
    session.Send(held);
});

bool CountsInLevel(const Hero& hero, const World& world, int64_t exp) {
    constexpr int64_t Parts = 10'000;
    // For levels that need less than 10,000 the division gives 0, so zero has to be refused
    // separately. Where 2,000,000 are needed, 200 is the least that counts.
    return exp > 0 && exp >= world.ExpNeeded(hero.Level) / Parts;
}
int64_t LoseExp(Player& player, const World& world) {
    constexpr int PartOfLevel = 20; // a twentieth
    constexpr uint32_t KeptFor = Days::Day;
    const uint32_t now = player.Clock();
    Hero& hero = *player.Self;
    // Never more than he holds, so a death can't cost a level: of 1,000,000 needed, 50,000 are
    // lost, but only 20,000 if that is all he has.
    const int64_t lost = std::min(hero.Exp, world.ExpNeeded(hero.Level) / PartOfLevel);
    if (!CountsInLevel(hero, world, lost)) return 0;
    hero.Exp -= lost;
    // Expired losses go first, so that one that can still be bought back isn't pushed out for
    // them.
    hero.Losses.RemoveAll([&](const Loss& loss) { return loss.EndsAt <= now; });
    if (hero.Losses.Count() >= SP_RestoreInfo::MostOfEach) hero.Losses.RemoveAt(0); // the client can't list more
    // New losses go to the end, so the last one has the highest number and one more is free. An
    // empty list starts again at 1.
    hero.Losses.Add({hero.Losses.Empty() ? 1 : hero.Losses.Last().Id + 1, lost, now + KeptFor});
    SP_Exp left;
    left.iCurExp = hero.Exp;
    player.Link.Send(left);
    return lost;
}

} // namespace Server
