// Blows, deaths and what they bring.
#include "server/field/Field.h"

#include "protocol/Healing.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/World.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Factions.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/castles/WarReport.h"
#include "server/dungeons/BossAreas.h"
#include "server/dungeons/Places.h"
#include "server/field/BossMove.h"
#include "server/field/FightBook.h"
#include "server/field/Looks.h"
#include "server/field/Shield.h"
#include "server/growth/Bonuses.h"
#include "server/growth/MonsterBook.h"
#include "server/growth/SkillState.h"
#include "server/growth/Trials.h"
#include "server/items/LostItems.h"
#include "server/quests/Quests.h"
#include "server/social/Parties.h"
#include "tables/ResultCodes.h"

#include <cmath>
#include <numeric>

namespace Server {

// Half of what a player's blow takes: early requests are the client's way to keep the rhythm.
static int PauseAfterBlow(const HeroStats& stats) {
    constexpr int HalfBlowMs = 500;
    return HalfBlowMs * 100 / stats.AttackSpeed;
}

uint32_t Field::AttackOf(int attacker, bool isCritical) {
    constexpr uint32_t SecondAnimation = 1'000'000'000;
    return static_cast<uint32_t>(attacker) + (isCritical ? SecondAnimation : 0);
}

static auto Critical(auto damage) {
    return damage * 3 / 2;
}
// The blind miss more often, the cursed suffer more, and who sleeps wakes up.
Field::Blow Field::Roll(int attack, int defence, const Lasting& by, Lasting& on) {
    constexpr int Misses = 6, Criticals = 10, Weakest = 85, Hardest = 115; // percent
    if (chance.Percent(Misses)) return {};
    const int blindness = static_cast<int>(std::lround(100 * world.Sum(by, Effect::Blindness)));
    if (blindness > 0 && chance.Percent(blindness)) return {};
    const bool isCritical = chance.Percent(Criticals);
    // The attack's share of both gets through, so that no defence makes immune.
    const int64_t through = int64_t{attack} * attack / std::max(1, attack + defence);
    int damage = static_cast<int>(through * chance.Range(Weakest, Hardest) / 100);
    if (isCritical) damage = Critical(damage);
    damage += static_cast<int>(damage * world.Sum(on, Effect::Curse));
    Wake(on);
    return {static_cast<uint32_t>(std::max(1, damage)), isCritical};
}

// What a fighter's own blows have beside his attack, against monsters or players.
static int MoreDamage(const Hero& hero, const World& world, const Bonuses& bonuses, Item_Option against) {
    constexpr std::array ofKind{Item_Option::ITO_MELEE_DAMAGE, Item_Option::ITO_RANGED_DAMAGE,
                                Item_Option::ITO_SORCERY_DAMAGE}; // by Power
    return bonuses.Of(against) + bonuses.Of(ofKind[static_cast<size_t>(world.Jobs.at(hero.Job).Attacks)]);
}
// He can hit harder than others, and critically more often, which is harder still.
static auto Sharpened(auto blow, const Bonuses& bonuses, Chance& chance) {
    blow.Damage += blow.Damage * static_cast<uint32_t>(bonuses.Of(Item_Option::ITO_ADD_FINAL_DAMAGE)) / 100;
    const int percent = bonuses.Of(Item_Option::ITO_CRITICAL_PERSENT);
    if (blow.Damage != 0 && !blow.IsCritical && percent > 0 && chance.Percent(percent)) {
        blow.IsCritical = true;
        blow.Damage = Critical(blow.Damage);
    }
    if (blow.IsCritical) blow.Damage += static_cast<uint32_t>(bonuses.Of(Item_Option::ITO_CRITICAL_DAMAGE));
    return blow;
}
// Whoever stands high in the rankings of fights hits other players harder.
static auto Ranked(auto blow, Hero& fighter, uint32_t clock) {
    blow.Damage += blow.Damage * static_cast<uint32_t>(fighter.Of<FightBook>().MoreDamage(clock)) / 100;
    return blow;
}
// Who evades so many percent of all blows does so in turn, whatever his luck.
struct Evasion {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // less than one blow
    int Sum = 0;
    bool Dodges(int percent) {
        Sum += std::max(percent, 0);
        if (Sum < 100) return false;
        Sum -= 100;
        return true;
    }
};
// And some suffer less from it, but villains more from everything.
static auto Softened(auto blow, const Bonuses& victims, Hero& victim) {
    if (victim.Of<Evasion>().Dodges(victims.Of(Item_Option::ITO_MISS))) return decltype(blow){};
    const int less = victims.Of(Item_Option::ITO_CRITICAL_DAMAGE_IGNORE);
    if (blow.IsCritical && less > 0) blow.Damage -= std::min(blow.Damage - 1, static_cast<uint32_t>(less));
    constexpr int MostPercent = 90; // nobody becomes invulnerable
    const int percent = std::clamp(victims.Of(Item_Option::ITO_ADD_FINAL_DAMAGE_IGNORE), 0, MostPercent);
    blow.Damage -= blow.Damage * static_cast<uint32_t>(percent) / 100;
    blow.Damage += blow.Damage * static_cast<uint32_t>(victim.Of<Villainy>().MoreDamage()) / 100;
    return blow;
}

// By a skill, or else by a blow.
SP_Die Field::DeathOf(uint32_t dead, uint32_t killer, int kind, int skill, int hits) {
    SP_Die death;
    death.dwFieldUnique_kill = killer;
    death.dwFieldUnique_die = dead;
    death._ui32AttackType = skill != 0;
    death._ui32AttackIndex = skill != 0 ? static_cast<uint32_t>(skill) : AttackOf(kind, false);
    death._ui32AttackAttackDetail = 100 | static_cast<uint32_t>(hits) << 16; // speed in percent, number of the hit
    return death;
}

static void RefuseAttack(Player& player, uint32_t target) {
    SP_Attack refused;
    refused.dwFieldUnique = player.Id;
    refused.dwFieldUnique_Target = target;
    refused._result = ENUM_ALL_ERROR_ATTACK_NOT_TARGET;
    player.Link.Send(refused);
}

static Player* Among(const std::set<Player*>& players, uint32_t id) {
    const auto found = std::ranges::find(players, id, [](const Player* player) { return player->Id; });
    return found == players.end() ? nullptr : *found;
}

// Only who has asked for it fights other players, but not those of his party or side, and nobody in villages, unless
// both are in a ring.
bool Field::MayFight(const Player& player, const Player& other) const {
    const Spot own = player.Self->At, his = other.Self->At;
    return player.FightsPlayers && &player != &other && !PartyOf(player.Link).Contains(other.Self->Unique) &&
           ((map.IsRing(own) && map.IsRing(his)) || (!map.IsSafe(own) && !map.IsSafe(his))) && !map.IsCourt(own) &&
           !map.IsCourt(his) && (war == War::None || !AreAllies(player, other)) &&
           !(map.IsDisputed(his) && player.Self->Of<Looks>().Faction == other.Self->Of<Looks>().Faction);
}
// What a war brings is for those who have struck in it.
static void NoteBlow(Field::War war, Player& by) {
    if (war != Field::War::None) by.Self->Of<WarFighter>().HasStruck = true;
}
// Whoever is hit sees for a while who it was.
static void TellVictim(Player& other, const Player& by) {
    constexpr uint32_t DefenceMs = 60'000;
    SendHealth(other);
    SP_Self_Defence_Appear right;
    right._uin32FieldUnique = by.Id;
    right._uin32ResetSecond = DefenceMs;
    other.Link.Send(right);
}

// A little farther than clients allow themselves: the target may have moved meanwhile.
static bool IsInRange(Spot from, Spot target, int range) {
    constexpr int Steps = 2;
    return target.StepsTo(from) <= range + Steps;
}

void Field::Attack(Player& player, uint32_t target) {
    if (Player* other = Among(players, target)) return AttackPlayer(player, *other);
    if (const auto clone = clones.find(target); clone != clones.end())
        return AttackClone(player, target, clone->second);
    Npc* npc = npcs.Find([&](const Npc& one) { return one.Id == target; });
    const JobKind& job = world.Jobs.at(player.Self->Job);
    if (!player.IsAlive() || now < player.StrikesAt || !npc || !npc->Kind->IsMonster || !npc->IsAlive() ||
        !IsInRange(player.Self->At, npc->At, job.Range) || !MayStrike(player.Self->Buffs, npc->Buffs) ||
        !MayStrike(player, *npc))
        return RefuseAttack(player, target);
    const Hero& hero = *player.Self;
    const HeroStats stats = hero.Stats(world);
    const Bonuses bonuses(hero, world);
    const int attack = (stats.Attack + MoreDamage(hero, world, bonuses, Item_Option::ITO_ADD_PVE_ATTACK)) *
                       StrengthAgainst(player, *npc);
    const int defence = StrengthOf(*npc, player).DefenceAgainst(job.Attacks);
    const Swing swing = SwingOf(hero, npc->Hp, [&] {
        Blow blow = Sharpened(Roll(attack, defence, hero.Buffs, npc->Buffs), bonuses, chance);
        blow.Damage = Felt(*npc, player, blow.Damage);
        return blow;
    });
    player.StrikesAt = now + PauseAfterBlow(stats) * swing.Count;
    Hurt(*npc, player, swing.Damage());
    const SP_Attack record = RecordOf(player.Id, player.Self->Job, npc->Id, npc->At, swing, npc->HpPercent());
    Tell(player.Id, record);
    if (swing.IsCritical() && npc->IsAlive()) {
        constexpr int StaggersMs = 500; // as long as its figure stands still
        const int64_t left = std::clamp<int64_t>(npc->StaggersUntil - now, 0, StaggersMs); // of the one before
        npc->MovesAt = std::max(npc->MovesAt, now) + StaggersMs - left;
        npc->StaggersUntil = now + StaggersMs;
        SP_STIFFNESS stagger;
        stagger._dwFieldUnique = npc->Id;
        stagger._dwAttackerFieldUnique = player.Id;
        Tell(player.Id, stagger);
    }
    TellHealth(*npc, player, 0, swing.Count);
}

void Field::AttackPlayer(Player& player, Player& other) {
    const Hero &hero = *player.Self, &second = *other.Self;
    const JobKind& job = world.Jobs.at(hero.Job);
    if (!MayFight(player, other) || !MayStrike(hero.Buffs, second.Buffs) || !IsInRange(hero.At, second.At, job.Range) ||
        !player.IsAlive() || !other.IsAlive() || now < player.StrikesAt)
        return RefuseAttack(player, other.Id);
    const HeroStats own = hero.Stats(world), stats = second.Stats(world);
    const Bonuses bonuses(hero, world), others(second, world);
    const int attack = own.Attack + MoreDamage(hero, world, bonuses, Item_Option::ITO_ADD_PVP_ATTACK);
    const int defence = stats.Defence[static_cast<size_t>(job.Attacks)] + others.Of(Item_Option::ITO_ADD_PVP_DEF);
    const Swing swing = SwingOf(hero, second.Hp + other.Self->Of<Shield>().Left, [&] {
        return Softened(Ranked(Sharpened(Roll(attack, defence, hero.Buffs, other.Self->Buffs), bonuses, chance),
                               *player.Self, Seconds()),
                        others, *other.Self);
    });
    player.StrikesAt = now + PauseAfterBlow(own) * swing.Count;
    WoundPlayer(other, player, player.Id, swing);
}
void Field::AttackClone(Player& player, uint32_t id, CloneOf& clone) {
    const Hero& hero = *player.Self;
    const JobKind& job = world.Jobs.at(hero.Job);
    if (!MayFight(player, clone) || !IsInRange(hero.At, clone.At, job.Range) || !player.IsAlive() ||
        now < player.StrikesAt)
        return RefuseAttack(player, id);
    const HeroStats own = hero.Stats(world);
    const Bonuses bonuses(hero, world);
    const int attack = own.Attack + MoreDamage(hero, world, bonuses, Item_Option::ITO_ADD_PVP_ATTACK);
    const Swing swing = SwingOf(hero, clone.News.Life, [&] {
        const Blow blow = Roll(attack, clone.DefenceAgainst(job.Attacks), hero.Buffs, clone.Buffs);
        return Ranked(Sharpened(blow, bonuses, chance), *player.Self, Seconds());
    });
    player.StrikesAt = now + PauseAfterBlow(own) * swing.Count;
    HurtClone(clone, swing.Damage());
    Tell(player.Id, RecordOf(player.Id, hero.Job, id, clone.At, swing, clone.HpPercent()));
    if (clone.News.Life == 0) TellAbout(id, DeathOf(id, player.Id, hero.Job, 0, swing.Count));
}
void Field::WoundPlayer(Player& other, Player& by, uint32_t attacker, const Swing& swing) {
    const Hero &hero = *by.Self, &second = *other.Self;
    NoteBlow(war, by);
    if (war != War::None) CountBlow(*by.Self, OwnCastle, 0, swing.Damage(), second.Stats(world).MaxHp);
    Suffer(other, swing.Damage());
    Tell(attacker, RecordOf(attacker, hero.Job, other.Id, second.At, swing,
                            second.Hp * 100 / std::max(1, second.Stats(world).MaxHp)));
    TellVictim(other, by);
    if (!other.IsAlive()) Die(other, by.Id, hero.Job, 0, swing.Count);
}

void Field::Hurt(Npc& npc, Player& by, uint32_t damage) {
    const int castle = war != War::None ? OwnCastle : StrongPoints::FoughtFor(*by.Self);
    if (castle != 0) CountBlow(*by.Self, castle, npc.Kind->Index, damage, npc.Kind->Hp);
    if (npc.FoughtSince == 0) npc.FoughtSince = now;
    const bool isAboutToAct = npc.Move && IsCommon(npc); // it falls after that
    npc.Hp = std::max(isAboutToAct ? 1 : 0, npc.Hp - static_cast<int>(damage));
    by.Act();
    NoteBlow(war, by);
    if (!npc.Target) npc.Target = &by;
    if (npc.Owner == 0 && npc.Kind->Attack != 0) SetOwner(npc.Id, npc.Owner, by.Id);
    Visit& visit = by.Self->Dungeon;
    if (visit.PauseEndsAt != 0) return;
    visit.Damage += damage;
    constexpr int WorthOfBoss = 10; // in the forsaken land
    const bool isThere = visit.Place && visit.Place->Type == Enum_DungeonType::ForsakenLandDungeon;
    if (npc.Hp == 0 && Places::CountsKill(world, visit, npc.Kind->Index))
        visit.Fresh += isThere && npc.Kind->IsBoss ? WorthOfBoss : 1;
    // A boss who falls before the others counts as one of them, and comes back.
    visit.BossFell |= npc.Hp == 0 && npc.Kind->IsBoss && visit.Place && visit.Kills + visit.Fresh >= visit.Place->Kills;
    visit.HasNews = true;
}

static SP_UpdateHP_MP_NPC LifeRecord(uint32_t npc, int life) {
    SP_UpdateHP_MP_NPC health;
    health.uFieldUnique = npc;
    health.iCurHP = life;
    return health;
}
int Field::ToldLife(const Npc& npc) const {
    const int told = npc.Kind->ToldHp, most = npc.Kind->Hp;
    return told == 0 ? npc.Hp : static_cast<int>((int64_t{npc.Hp} * told + most - 1) / most);
}
void Field::TellLife(Player& player, uint32_t id) const {
    for (const Npc& npc : npcs)
        if (npc.Id == id && player.Seen.contains(id)) player.Link.Send(LifeRecord(id, ToldLife(npc)));
}
void Field::TellLife(const Npc& npc) {
    TellAbout(npc.Id, LifeRecord(npc.Id, ToldLife(npc)));
}
void Field::TellHealth(Npc& npc, Player& by, int skill, int hits) {
    TellLife(npc);
    if (npc.Hp == 0) return Kill(npc, by, skill, hits);
    ShowWounds(npc);
    GiveBack(npc, by);
}

static constexpr int Missed = 10; // the result of a skill, as clients have it

// A skill's power grows with who uses it: so many parts of 200 of what he has himself, but never less than it says.
static int Matching(double power, int own) {
    return static_cast<int>(std::max(power, power * own / 200));
}

// A skill that somebody uses, and whom it is for: a monster, a player or his clone.
struct Field::Cast {
    Cast(Player& by, const World& world, int index)
        : By(by), Index(index), Level(RaisedLevel(*by.Self, world, index)), Own(*by.Self, world) {}
    bool Helps() const { return Kind->Does != Effect::Damage; }
    const SkillKind::Level& Skill() const { return Kind->At(Level); }
    bool Reaches(Spot at) const { return IsInRange(By.Self->At, at, Skill().Range); }
    // Of whom it is for:
    int Life() const { return Other ? Other->Self->Hp : Clone ? Clone->News.Life : Monster->Hp; }
    int LifePercent(const World& world) const {
        return Other   ? Other->Self->Hp * 100 / std::max(1, Other->Self->Stats(world).MaxHp)
               : Clone ? Clone->HpPercent()
                       : Monster->HpPercent();
    }
    Lasting& Buffs() const { return Other ? Other->Self->Buffs : Clone ? Clone->Buffs : Monster->Buffs; }
    Spot Place() const { return Other ? Other->Self->At : Clone ? Clone->At : Monster->At; }

    Player& By;
    const int Index, Level;
    const Bonuses Own;
    const SkillKind* Kind = nullptr;
    // One of these:
    Npc* Monster = nullptr;
    Player* Other = nullptr;
    CloneOf* Clone = nullptr;
    Spot At;              // where that one stood
    int Attack = 0;       // with the skill's power
    int Left = 0;         // percent of the life, after the hit
    SP_Skill Record = {}; // which tells each step of it
};

// Who heals somebody unhurt learns nothing by it.
bool Field::IsOfUse(const Cast& cast) const {
    if (cast.Kind->Does != Effect::GivesLife) return true;
    const int most = cast.Clone ? cast.Clone->Orders.Stats.MaxHp : cast.Other->Self->Stats(world).MaxHp;
    return cast.Life() < most;
}

void Field::UseSkill(Player& player, int index, uint32_t target) {
    if (target == player.Id) target = WhoIsHealed(player, index);
    Cast cast(player, world, index);
    if (const SKILL_ACTION_ERROR why = Check(cast, target); why != SKILL_ACTION_ERROR::SKILL_ACTION_SUCCESS) {
        cast.Record._result = static_cast<uint32_t>(why);
        return player.Link.Send(cast.Record);
    }
    BeginSkill(cast);
    if (IsOfUse(cast)) Count(player, world, Deed::Cast, index);
    if (cast.Helps()) {
        Tell(player.Id, cast.Record);
        if (cast.Clone && cast.Kind->Does == Effect::GivesLife)
            Heal(target, *cast.Clone, HealedBy(cast.Skill().Power, int64_t{2} * cast.Clone->Orders.Stats.MaxHp));
        if (cast.Other) Help(*cast.Other, *cast.Kind, cast.Level, player.Id);
        SendHealth(player);
        if (cast.Other && cast.Other != &player) SendHealth(*cast.Other);
        return;
    }
    HitTarget(cast);
    if (cast.Clone) {
        if (cast.Life() == 0) TellAbout(target, DeathOf(target, player.Id, player.Self->Job, index, 1));
        return;
    }
    const int buff = BuffAfter(cast);
    if (Player* other = cast.Other) {
        NoteBlow(war, player);
        TellVictim(*other, player);
        if (buff != 0) PutBuff(*other, buff, player.Id);
        if (!other->IsAlive()) Die(*other, player.Id, player.Self->Job, index);
        return;
    }
    if (buff != 0) PutBuff(cast.Monster->Id, cast.Monster->Buffs, buff, player.Id);
    TellHealth(*cast.Monster, player, index);
    HitAround(cast);
}

// Finds whom it is for, and tells why it can't be used.
SKILL_ACTION_ERROR Field::Check(Cast& cast, uint32_t target) {
    using enum SKILL_ACTION_ERROR;
    Player& player = cast.By;
    Hero& hero = *player.Self;
    cast.Record.iSkillIndex = static_cast<uint32_t>(cast.Index);
    cast.Record.iSkillLv = cast.Level;
    cast.Record.dwFieldUnique1 = player.Id;
    cast.Record.dwFieldUnique2 = target;
    if (const auto trained = hero.Trained.find(cast.Index); trained != hero.Trained.end())
        cast.Record._i32SkillProficiency = trained->second.Number;

    const auto found = world.Skills.find(cast.Index);
    if (cast.Level == 0 || !found->second.IsUsed()) return SKILL_ACTION_INDEX_ERROR;
    cast.Kind = &found->second;
    if (!player.IsAlive() || hero.Mp < PriceOf(cast)) return SKILL_ACTION_AVAILABLE_ERROR;
    if (IsHeld(hero.Buffs)) return SKILL_ACTION_ERROR_STUNNOW;
    if (CoolDownOf(hero, world, cast.Index, now) > 0) return SKILL_ACTION_COOLTIME_ERROR;

    if (cast.Helps())
        AimAtFriend(cast, target);
    else if (!AimAtFoe(cast, target))
        return SKILL_ACTION_TARGETERROR;
    cast.At = cast.Place();
    return cast.Reaches(cast.At) ? SKILL_ACTION_SUCCESS : SKILL_ACTION_RANGE_ERROR;
}
// Somebody of the party that the client has chosen, or else its user.
void Field::AimAtFriend(Cast& cast, uint32_t target) {
    Player& player = cast.By;
    cast.Clone = CompanionFor(player, *cast.Kind, target);
    if (cast.Clone && cast.Reaches(cast.Clone->At)) return;
    cast.Clone = nullptr;
    Player* chosen = cast.Kind->HelpsParty ? Among(players, target) : nullptr;
    const bool isHelped = chosen && chosen->IsAlive() && cast.Reaches(chosen->Self->At) &&
                          PartyOf(player.Link).Contains(chosen->Self->Unique);
    cast.Other = isHelped ? chosen : &player;
    cast.Record.dwFieldUnique2 = cast.Other->Id;
}
bool Field::AimAtFoe(Cast& cast, uint32_t target) {
    const Player& player = cast.By;
    if (Player* other = Among(players, target)) {
        if (cast.Kind->IsForMonsters || !MayFight(player, *other) || !other->IsAlive()) return false;
        cast.Other = other;
    } else if (const auto clone = clones.find(target); clone != clones.end()) {
        if (cast.Kind->IsForMonsters || !MayFight(player, clone->second)) return false;
        cast.Clone = &clone->second;
    } else {
        Npc* npc = npcs.Find([&](const Npc& one) { return one.Id == target; });
        if (!npc || !npc->Kind->IsMonster || !npc->IsAlive() || !MayStrike(player, *npc)) return false;
        cast.Monster = npc;
    }
    return MayStrike(player.Self->Buffs, cast.Buffs());
}
int Field::PriceOf(const Cast& cast) {
    return std::max(0, cast.Skill().Mp - cast.Own.Of(Item_Option::ITO_MP_CONSUMPTION_REDUCTION));
}

void Field::BeginSkill(Cast& cast) {
    Hero& hero = *cast.By.Self;
    hero.Mp -= PriceOf(cast);
    hero.Of<CoolDowns>().Ends[cast.Index] = now + cast.Skill().PauseMs;
    cast.Record._position = cast.At.Packed();
    cast.Record.Type = SP_Skill::Begins;
    Tell(cast.By.Id, cast.Record);
    cast.Record.Type = SP_Skill::Hits;
}

// Whom it is aimed at, with the quick blows that follow.
void Field::HitTarget(Cast& cast) {
    Player& player = cast.By;
    const Hero& hero = *player.Self;
    if (cast.Skill().Dash > 0) Dash(player, cast.At, cast.Skill().Dash);
    const Item_Option against = cast.Monster ? Item_Option::ITO_ADD_PVE_ATTACK : Item_Option::ITO_ADD_PVP_ATTACK;
    const int plain = hero.Stats(world).Attack;
    cast.Attack = (plain + Matching(cast.Skill().Power, plain) + MoreDamage(hero, world, cast.Own, against)) *
                  TrainedDamage(hero, world, cast.Index) / 1000;
    if (cast.Monster)
        HitMonster(cast, *cast.Monster);
    else
        HitPerson(cast);
    const SP_ATTACK_EXTRA blows = FollowUp(cast.Record, hero, cast.Life());
    const uint32_t damage = std::accumulate(blows._ui32Damage.begin(), blows._ui32Damage.end(), 0u);
    if (damage > 0 && cast.Life() > 0) HurtTarget(cast, damage); // nobody falls twice
    cast.Left = cast.LifePercent(world);
    cast.Record._result =
        HitDetail::LifePercent.Of(cast.Left) | HitDetail::Outcome.Of(cast.Record.uDamage == 0 ? Missed : 0);
    Tell(player.Id, cast.Record);
    if (cast.Skill().Follows > 0) Tell(player.Id, blows);
    SendHealth(player);
}
void Field::HurtTarget(Cast& cast, uint32_t damage) {
    if (cast.Other)
        Suffer(*cast.Other, damage);
    else if (cast.Clone)
        HurtClone(*cast.Clone, damage);
    else
        Hurt(*cast.Monster, cast.By, damage);
}
void Field::HitPerson(Cast& cast) {
    Hero& hero = *cast.By.Self;
    const Power attacks = world.Jobs.at(hero.Job).Attacks;
    const auto roll = [&](int defence) {
        const Blow blow = Roll(cast.Attack, defence, hero.Buffs, cast.Buffs());
        return Ranked(Sharpened(blow, cast.Own, chance), hero, Seconds());
    };
    if (cast.Other) {
        Hero& other = *cast.Other->Self;
        const Bonuses others(other, world);
        const int defence =
            other.Stats(world).Defence[static_cast<size_t>(attacks)] + others.Of(Item_Option::ITO_ADD_PVP_DEF);
        cast.Record.uDamage = Softened(roll(defence), others, other).Damage;
    } else {
        cast.Record.uDamage = roll(cast.Clone->DefenceAgainst(attacks)).Damage;
    }
    HurtTarget(cast, cast.Record.uDamage);
}
void Field::HitMonster(Cast& cast, Npc& npc) {
    const int attack = cast.Attack * StrengthAgainst(cast.By, npc);
    const int defence = StrengthOf(npc, cast.By).DefenceAgainst(world.Jobs.at(cast.By.Self->Job).Attacks);
    Break(npc);
    const Blow blow = Roll(attack, defence, cast.By.Self->Buffs, npc.Buffs);
    cast.Record.uDamage = Felt(npc, cast.By, Sharpened(blow, cast.Own, chance).Damage);
    Hurt(npc, cast.By, cast.Record.uDamage);
}

// What the skill leaves on who was hit, by chance: some land it more often, some resist it. 0 nothing.
int Field::BuffAfter(const Cast& cast) {
    constexpr int Certain = 1'000'000'000;
    const int buff = cast.Skill().Buff;
    if (buff == 0 || cast.Record.uDamage == 0 || cast.Left <= 0) return 0;
    const int lands = 100 + cast.Own.Of(Item_Option::ITO_DEBUFF_HIT);
    const int resists = cast.Other ? Bonuses(*cast.Other->Self, world).Of(Item_Option::ITO_DEBUFF_REGIST) : 0;
    const int64_t rolled = chance.Range(1, Certain), most = world.Buffs.at(buff).Chance;
    if (rolled <= most * (lands - resists) / 100) return buff;
    SP_REGIST_UI resisted;
    resisted._i32FieldUnique = cast.Record.dwFieldUnique2;
    if (rolled <= most * lands / 100) Tell(cast.Record.dwFieldUnique2, resisted);
    return 0;
}

// Some skills hit whatever else stands around their user or the target.
void Field::HitAround(Cast& cast) {
    const SkillKind::Level& skill = cast.Skill();
    Player& player = cast.By;
    const int tiles = std::max(skill.AroundUser, skill.AroundTarget);
    const Spot middle = skill.AroundUser > 0 ? player.Self->At : cast.At;
    for (Npc& each : npcs) {
        const bool isBeside = each.Kind->Like && !each.Target; // he waits to be struck himself
        if (tiles == 0 || &each == cast.Monster || !each.Kind->IsMonster || !each.IsAlive() || isBeside ||
            each.At.StepsTo(middle) > tiles || !MayStrike(player.Self->Buffs, each.Buffs) || !MayStrike(player, each))
            continue;
        HitMonster(cast, each);
        const bool isMissed = cast.Record.uDamage == 0; // clients mark that only with the effect
        cast.Record.Type = isMissed ? SP_Skill::Hits : SP_Skill::HitsPlainly;
        cast.Record.dwFieldUnique2 = each.Id;
        cast.Record._result =
            HitDetail::LifePercent.Of(each.HpPercent()) | HitDetail::Outcome.Of(isMissed ? Missed : 0);
        Tell(player.Id, cast.Record);
        TellHealth(each, player, cast.Index);
    }
}

// What a skill does for somebody.
void Field::Help(Player& player, const SkillKind& kind, int level, uint32_t by) {
    Hero& hero = *player.Self;
    const HeroStats stats = hero.Stats(world);
    const SkillKind::Level& skill = kind.At(level);
    int power = static_cast<int>(skill.Power);
    if (kind.Does == Effect::GivesLife) power = HealedBy(skill.Power, stats.MaxHp);
    if (kind.Does == Effect::GivesLife) hero.Hp = std::min(stats.MaxHp, hero.Hp + power);
    if (kind.Does == Effect::GivesEnergy) hero.Mp = std::min(stats.MaxMp, hero.Mp + power);
    if (kind.Does == Effect::Buff) PutBuff(player, skill.Buff, by);
    if (skill.Push > 0) {
        constexpr int OnItsWay = 2000; // the client tells of it when the blow has landed
        player.Push = skill.Push;
        player.PushesUntil = now + skill.PushMs + OnItsWay;
    }
    if (kind.Does != Effect::Cleanses) return;
    for (auto& [buff, end] : hero.Buffs) {
        const int needed = world.Buffs.at(buff).CleanseLevel;
        if (power <= 0 || needed == 0 || needed > level) continue;
        --power;
        end = now;
    }
    EndBuffs(player);
}

// Straight to the target, as far as the way is free.
void Field::Dash(Player& player, Spot target, int tiles) {
    Spot at = player.Self->At;
    for (; tiles > 0 && at.StepsTo(target) > 1; tiles--) {
        const Spot next = at.StepCloserTo(target);
        if (!IsFree(next)) break;
        at = next;
    }
    Shift(player, at, Gait::Leaps);
}

// All at once.
void Field::Shift(Player& player, Spot at, Gait how) {
    if (std::exchange(player.Self->At, at) == at) return;
    for (Npc& npc : npcs) // who watches him sees a blow, not a step
        if (const auto stood = npc.Watched.find(player.Id); stood != npc.Watched.end()) stood->second = at;
    SP_Move move;
    move.dwFieldUnique = player.Id;
    move.serverTm = static_cast<uint64_t>(now);
    move._poition = move._TargetPoition = at.Packed();
    move._i32Type = static_cast<int>(how);
    player.Link.Send(move);
    move._i32Type = move._i32Type + 1;
    TellMove(
        player.Id, at, move, [&](Player& other) { Show(other, player); }, &player);
    LookAround(player);
}

// Away from somebody, as far as the way is free: straight on, else past what is in the way on either side.
Spot Field::PushedFrom(Spot from, Spot to, int tiles) const {
    for (int i = 0; i < tiles; i++) {
        const Spot at = to;
        const int x = (at.X > from.X) - (at.X < from.X), y = (at.Y > from.Y) - (at.Y < from.Y);
        const bool isSlanting = x != 0 && y != 0;
        const Spot left = isSlanting ? Spot{x, 0} : Spot{x == 0 ? 1 : x, y == 0 ? 1 : y};
        const Spot right = isSlanting ? Spot{0, y} : Spot{x == 0 ? -1 : x, y == 0 ? -1 : y};
        for (const Spot step : {Spot{x, y}, left, right})
            if (const Spot next{at.X + step.X, at.Y + step.Y}; to == at && IsFree(next)) to = next;
        if (to == at) break;
    }
    return to;
}
// Bosses and what has no feet stand firm.
void Field::KnockBack(Player& player, uint32_t target) {
    constexpr int Reach = 10, Dazed = 1000;
    const int tiles = now <= player.PushesUntil ? std::exchange(player.Push, 0) : 0;
    const Spot from = player.Self->At;
    if (tiles == 0 || !player.IsAlive()) return;
    if (Player* other = Among(players, target)) {
        const Spot at = other->Self->At;
        if (other->IsAlive() && MayFight(player, *other) && at.StepsTo(from) <= Reach)
            Shift(*other, PushedFrom(from, at, tiles), Gait::IsPushed);
        return;
    }
    Npc* npc = npcs.Find([&](const Npc& one) { return one.Id == target; });
    if (!npc || !npc->Kind->IsMonster || !npc->IsAlive() || npc->Kind->IsBoss || npc->Kind->WalkMs == 0 ||
        npc->At.StepsTo(from) > Reach)
        return;
    const Spot to = PushedFrom(from, npc->At, tiles);
    if (to == npc->At) return;
    npc->MovesAt = now + Dazed;
    MoveNpc(*npc, to, false, Gait::IsPushed);
}

void Field::Strike(Npc& npc, Player& player, int harm) {
    npc.AttacksAt = now + npc.Kind->AttackMs;
    HeroStats stats = player.Self->Stats(world);
    const Bonuses bonuses(*player.Self, world);
    const int defence =
        stats.Defence[static_cast<size_t>(npc.Kind->Attacks)] + bonuses.Of(Item_Option::ITO_ADD_PVE_DEF);
    const Blow blow = harm > 0 ? Blow{static_cast<uint32_t>(harm), true}
                               : Softened(Roll(StrengthOf(npc, player).Attack, defence, npc.Buffs, player.Self->Buffs),
                                          bonuses, *player.Self);
    Suffer(player, blow.Damage);
    const SP_Attack record = RecordOf(npc.Id, npc.Kind->Index, player.Id, player.Self->At, blow,
                                      player.Self->Hp * 100 / std::max(1, stats.MaxHp));
    TellAbout(npc.Id, record);
    SendHealth(player);
    const int skill = harm > 0 && npc.HitWith ? npc.HitWith->Skill : 0;
    if (!player.IsAlive()) return Die(player, npc.Id, npc.Kind->Index, skill);
    if (npc.Kind->Buff == 0 || blow.Damage == 0 || IsWarned(player)) return; // nothing keeps him there then
    const int lands = world.Buffs.at(npc.Kind->Buff).IsState ? 10 : 20;
    if (chance.Percent(lands * (100 - bonuses.Of(Item_Option::ITO_DEBUFF_REGIST)) / 100))
        PutBuff(player, npc.Kind->Buff, npc.Id);
}

void Field::Die(Player& player, uint32_t killer, int kind, int skill, int hits) {
    SP_DeadInfos news; // first: the window that opens with the death shows it
    news.uKillUnique = killer;
    news.uDeadTime = Seconds();
    Player* winner = Among(players, killer);
    const bool isForHonour = winner && map.IsRing(player.Self->At);
    const bool isFree = isForHonour || IsWaged(); // sieges are there to be fought again and again
    const DungeonKind* const place = player.Self->Dungeon.Place;
    const bool isInRaid = place && place->WayIn() == DungeonKind::BossRaid; // who loses there tries again
    if (!isFree && !isInRaid) news.iLossExp = static_cast<int>(LoseExp(player, world, news.uDeadTime));
    if (winner)
        if (const FightTexts& texts = winner->Self->Of<FightTexts>(); texts.SaysAfter(FightWords::Win))
            news.strKillMsg = texts.Win;
    if (!winner) LearnFrom(killer, *player.Self, news);
    news.iPkPoint = player.Self->Of<FightBook>().Points;
    news.iLossPkPoint = winner && war == War::None && !isForHonour ? FightBook::Lost : 0;
    const bool isHunted = player.Self->Of<Villainy>().Step > 0 && war == War::None;
    if ((!winner || isHunted) && !isFree && !player.Self->Dungeon.Place)
        if (const LostItem* lost = LoseItem(player, world)) news.restoreItem[0] = lost->Record(world);
    player.Link.Send(news);
    player.Self->Of<Looks>().Mount = 0;
    const SP_Die death = DeathOf(player.Id, killer, kind, skill, hits);
    Tell(player.Id, death);
    if (!winner || isForHonour) return;
    if (const int power = PowerFrom(*player.Self, *winner->Self)) PutBuff(*winner, power, winner->Id);
    WriteDown(*winner, player, war != War::None);
    if (war != War::None) CountFelled(winner->Link);
    if (map.IsDisputed(player.Self->At)) ServeFaction(*winner->Self, Seconds(), Served::Player);
    // Places are entered to fight, and a war for the castle is one.
    if (!player.Self->Dungeon.Place && war == War::None) CountVillainy(*winner, player);
    for (const Player* fighter : {winner, &player}) Tell(fighter->Id, TendencyOf(*fighter));
}

void Field::Recover(Player& player) {
    constexpr int EveryMs = 5000, Part = 40;
    if (now < player.RecoversAt) return;
    player.RecoversAt = now + EveryMs;
    Hero& hero = *player.Self;
    const HeroStats stats = hero.Stats(world);
    if (!player.IsAlive() || (hero.Hp >= stats.MaxHp && hero.Mp >= stats.MaxMp)) return;
    const Bonuses bonuses(hero, world);
    const int life = std::max(1, stats.MaxHp / Part) + bonuses.Of(Item_Option::ITO_ADD_HP_NATURAL_RECOVERY);
    const int energy = std::max(1, stats.MaxMp / Part) + bonuses.Of(Item_Option::ITO_ADD_MP_NATURAL_RECOVERY);
    hero.Hp = std::min(stats.MaxHp, hero.Hp + life);
    hero.Mp = std::min(stats.MaxMp, hero.Mp + energy);
    SendHealth(player);
}

} // namespace Server
