// Fights: who can fight whom, blows, deaths and what they cost.
#include "server/field/Field.h"

#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/Pauses.h"
#include "protocol/PlayerFights.h"
#include "protocol/StatFormulas.h"
#include "protocol/StateRules.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/World.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Factions.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/dungeons/Places.h"
#include "server/field/Deaths.h"
#include "server/field/FightBook.h"
#include "server/field/Looks.h"
#include "server/field/Shield.h"
#include "server/field/Villains.h"
#include "server/growth/Bonuses.h"
#include "server/items/LostItems.h"
#include "server/social/Parties.h"
#include "tables/ResultCodes.h"

#include <cmath>

namespace Server {

// --- Who fights whom

uint32_t Field::Target::Id() const {
    // One of the three pointers must be set, since the last case reads Monster without a check.
    // FoeCalled can return an empty target, so test it before calling any of these methods.
    return Person ? Person->Id : Clone ? Clone->Id : Monster->Id;
}
int Field::Target::Life() const {
    return Person ? Person->Self->Hp : Clone ? Clone->Life : Monster->Hp;
}
int Field::Target::LifeWithShield() const {
    return Life() + (Person ? Person->Self->Of<Shield>().Left : 0);
}
int Field::Target::MostLife(const World& world) const {
    return Person ? Person->Self->Stats(world).MaxHp : Clone ? Clone->Orders.Stats.MaxHp : Monster->MaxHp();
}
int Field::Target::LifePercent(const World& world) const {
    return Monster ? Monster->HpPercent() : LifeInPercent(Life(), MostLife(world));
}
Field::Lasting& Field::Target::Buffs() const {
    return Person ? Person->Self->Buffs : Clone ? Clone->Buffs : Monster->Buffs;
}
Spot Field::Target::At() const {
    return Person ? Person->Self->At : Clone ? Clone->At : Monster->At;
}
Item_Option Field::Target::Against() const {
    // Clones count as players here, so the bonus against players applies to them.
    return Monster ? Item_Option::ITO_ADD_PVE_ATTACK : Item_Option::ITO_ADD_PVP_ATTACK;
}
int Field::Target::Resistance(const World& world) const {
    return Person ? Bonuses(*Person->Self, world).Of(Item_Option::ITO_DEBUFF_REGIST) : 0;
}

// Whether a player can attack another one. He must have switched such fights on. Members of his party, his side or his
// faction can't be attacked, and nobody in villages. In a ring everybody can fight.
bool Field::MayFight(const Player& player, const Player& other) const {
    const Spot own = player.Self->At, his = other.Self->At;
    const bool isOfOwnFaction = FactionOf(*player.Self) == FactionOf(*other.Self);
    // The victim's tile decides whether the ground is disputed. Elsewhere, a common faction alone
    // doesn't put two players on one side.
    const PlayersMeeting meeting{.WantsToFight = player.FightsPlayers,
                                 .AreInParty = PartyOf(player.Link).Contains(other.Self->Unique),
                                 .AreOnOneSide = map.IsDisputed(his) && isOfOwnFaction};
    if (&player == &other || WhyNoFight(meeting)) return false;
    // One of the two on safe ground or in a court is enough for that flag, but a ring needs both:
    // nobody strikes into it from outside as a fighter of the ring.
    const GroundOfFight ground{.IsSafe = map.IsSafe(own) || map.IsSafe(his),
                               .AreInRing = map.IsRing(own) && map.IsRing(his),
                               .IsCourt = map.IsCourt(own) || map.IsCourt(his)};
    if (IsSafeGround(ground)) return false;
    return war == War::None || !AreAllies(player, other);
}
// The striker's buffs come separately from the player, because PreyOf asks on behalf of a clone,
// whose own states count instead of its master's.
bool Field::IsFoe(const Player& player, const Npc& npc, const Lasting& striker) const {
    return npc.Kind->IsMonster && npc.IsAlive() && StatesAllow(striker, npc.Buffs) && MayStrike(player, npc);
}
// Players are searched first, then clones, then monsters. An id that is found but can't be
// attacked gives an empty target at once, without a look at the later groups.
Field::Target Field::FoeCalled(uint32_t id, const Player& by) {
    if (Player* other = PlayerCalled(id)) {
        const bool isFoe = other->IsAlive() && MayFight(by, *other) && StatesAllow(by.Self->Buffs, other->Self->Buffs);
        return {.Person = isFoe ? other : nullptr};
    }
    if (const auto found = clones.find(id); found != clones.end()) {
        CloneOf& clone = found->second;
        return {.Clone = MayFight(by, clone) && StatesAllow(by.Self->Buffs, clone.Buffs) ? &clone : nullptr};
    }
    return {.Monster = npcs.Find([&](const Npc& npc) { return npc.Id == id && IsFoe(by, npc, by.Self->Buffs); })};
}
// Allows some tiles more than clients do, since the target may have moved.
bool Field::IsInRange(Spot from, Spot target, int range) {
    constexpr int Steps = 2;
    // A range of 1 therefore accepts targets up to 3 tiles away.
    return target.StepsTo(from) <= range + Steps;
}

// --- Blows

// One blow, by chance. Blind attackers miss more often, cursed victims suffer more, and sleeping ones wake up.
Blow Field::Roll(int attack, int defence, const Lasting& by, Lasting& on, Luck luck) {
    constexpr int Misses = 6, Weakest = 85, Hardest = 115; // percent
    // An empty blow, with damage 0, is a miss. Better hits lower the chance: with 4 of them it is
    // 6 - 4 = 2 percent. A miss returns before Wake, so it doesn't wake a sleeping victim.
    if (chance.Percent(Misses - luck.Hits)) return {};
    // The effect is a fraction: 0.3 becomes 30 percent, and 10 hits reduce that to 20. This is a
    // second chance to miss, after the usual one.
    const int blindness = static_cast<int>(std::lround(100 * world.EffectOfAll(by, Effect::Blindness)));
    if (blindness > 0 && chance.Percent(blindness - luck.Hits)) return {};
    const bool isCritical = chance.Percent(StatFormulas::CriticalChance(luck.Criticals));
    const auto through = Blow::Through<int64_t>(attack, defence);
    // With 200 getting through the defence and a roll of 90, the damage is 200 * 90 / 100 = 180.
    int damage = static_cast<int>(through * chance.Range(Weakest, Hardest) / 100);
    if (isCritical) damage = Blow::Critical(damage);
    // The curse works on the damage after a critical hit: 0.2 on 180 adds 36 and makes 216.
    damage += static_cast<int>(damage * world.EffectOfAll(on, Effect::Curse));
    Wake(on);
    // A blow that hits does at least 1, however strong the defence, so that 0 keeps meaning a
    // miss.
    return {static_cast<uint32_t>(std::max(1, damage)), isCritical};
}

Field::Assault Field::AssaultOn(const Target& target, Player& by, const Bonuses& own, int attack) const {
    const Power attacks = world.Jobs.at(by.Self->Job).Attacks;
    // Against monsters the attack is scaled by StrengthAgainst and the defence depends on the
    // attacker, too. Clones and players meet the attack as it was given.
    if (target.Monster)
        return {by, own, target, attack * StrengthAgainst(by, *target.Monster),
                StrengthOf(*target.Monster, by).DefenceAgainst(attacks)};
    if (target.Clone) return {by, own, target, attack, target.Clone->DefenceAgainst(attacks)};
    const Hero& other = *target.Person->Self;
    // The defence is picked by the kind of power with which the attacker's job strikes, and the
    // victim's bonus against players comes on top.
    return {by, own, target, attack,
            other.Stats(world).Defence[static_cast<size_t>(attacks)] +
                Bonuses(other, world).Of(Item_Option::ITO_ADD_PVP_DEF)};
}
Blow Field::BlowOf(const Assault& assault) {
    using enum Item_Option;
    const auto& [by, own, target, attack, defence, isSkill] = assault;
    // Left empty for monsters and clones. It later also tells whether the blow has to be softened.
    std::optional<Bonuses> ofVictim; // only players have some
    if (target.Person) ofVictim.emplace(*target.Person->Self, world);
    // The victim's bonus against criticals is taken from the attacker's: 15 against 5 leaves 10.
    // For a skill, the bonus for skill hits is added to the usual one.
    const Luck luck{.Hits = own.Of(ITO_HIT) + (isSkill ? own.Of(ITO_SKILL_HIT) : 0),
                    .Criticals = own.Of(ITO_CRITICAL_PERSENT) - (ofVictim ? ofVictim->Of(ITO_CRITICAL_MISS) : 0)};
    Blow blow = Roll(attack, defence, by.Self->Buffs, target.Buffs(), luck).Sharpened(own);
    // Monsters leave here, before rank and the victim's bonuses play a part. Clones go one step
    // further: rank counts against them, but nothing softens the blow.
    if (target.Monster) {
        blow.Damage = Felt(*target.Monster, by, blow.Damage);
        return blow;
    }
    blow = blow.Ranked(*by.Self);
    if (!ofVictim) return blow;
    // Hits work against evasion as well as against the misses in Roll: 12 evasion against 5 hits
    // passes 7 to Softened.
    const int evades = ofVictim->Of(ITO_MISS) + (isSkill ? ofVictim->Of(ITO_SKILL_MISS) : 0);
    return blow.Softened(*ofVictim, *target.Person->Self, evades - luck.Hits);
}

static void RefuseAttack(Player& player, uint32_t target) {
    SP_Attack refused;
    refused.dwFieldUnique = player.Id;
    refused.dwFieldUnique_Target = target;
    refused._result = ENUM_ALL_ERROR_ATTACK_NOT_TARGET;
    player.Link.Send(refused);
}
// Half the time of a blow. Clients send requests early to keep their rhythm.
static int PauseAfterBlow(const HeroStats& stats) {
    constexpr int HalfBlowMs = 500;
    // A speed of 100 gives 500 ms, and 125 gives 500 * 100 / 125 = 400 ms. The speed must not be
    // 0.
    return HalfBlowMs * 100 / stats.AttackSpeed;
}

void Field::Attack(Player& player, uint32_t id) {
    const Hero& hero = *player.Self;
    const Target target = FoeCalled(id, player);
    // The empty target has to be tested first, since target.At() would otherwise read a null
    // pointer. All checks come before any change, so a refused attack costs no pause.
    if (!target || !player.IsAlive() || IsKeptFrom(StateRules::Blows, hero.Buffs) || now < player.StrikesAt ||
        !IsInRange(hero.At, target.At(), world.Jobs.at(hero.Job).Range))
        return RefuseAttack(player, id);

    const HeroStats stats = hero.Stats(world);
    const Bonuses own(hero, world);
    const Assault assault =
        AssaultOn(target, player, own, stats.Attack + AddedAttack(hero, world, own, target.Against()));
    // The shield is included, as the swing has to get through it before it takes life.
    const Swing swing = SwingOf(hero, target.LifeWithShield(), [&] { return BlowOf(assault); });
    // A swing of 3 blows at speed 100 blocks the next attack for 1500 ms. This must stand before
    // the returns below, or blows on players and monsters would cost no pause.
    player.StrikesAt = now + PauseAfterBlow(stats) * swing.Count;
    if (target.Person) return Land(*target.Person, player, swing);
    if (target.Monster) return Land(*target.Monster, player, swing);

    // Only clones get here. Their life must be taken before the record is built, because the
    // record carries the percentage that is left.
    Hurt(target, player, swing.Damage());
    Tell(player.Id, RecordOf(player.Id, hero.Job, id, target.At(), swing, target.LifePercent(world)));
    if (target.Life() == 0) TellAbout(id, DeathOf(id, {.By = player.Id, .Row = hero.Job, .Hits = swing.Count}));
}
void Field::Stagger(Npc& npc, const Player& by) {
    // what is left of an earlier stagger
    const int64_t left = std::clamp<int64_t>(npc.StaggersUntil - now, 0, StaggerMs);
    // Only the missing part of the stagger is added, so quick criticals renew the delay without
    // piling it up. If StaggerMs were 1000 and 400 were left, the next step would move by 600. A
    // step that is overdue is counted from now.
    npc.NextStepAt = std::max(npc.NextStepAt, now) + StaggerMs - left;
    npc.StaggersUntil = now + StaggerMs;
    SP_STIFFNESS stagger;
    stagger._dwFieldUnique = npc.Id;
    stagger._dwAttackerFieldUnique = by.Id;
    Tell(by.Id, stagger);
}
void Field::Land(Player& victim, Player& by, const Swing& swing, const CloneOf* clone) {
    const Hero& hero = *by.Self;
    // Onlookers see the clone strike, while the damage, the right of defence and the death are put
    // down to its master.
    const uint32_t attacker = clone ? clone->Id : by.Id;
    Hurt(victim, by, swing.Damage());
    Tell(attacker,
         RecordOf(attacker, hero.Job, victim.Id, victim.Self->At, swing, Target{.Person = &victim}.LifePercent(world)));
    TellVictim(victim, by);
    // The master's id is given even for a clone's blow, because Die looks for the winner among the
    // players.
    if (!victim.IsAlive()) Die(victim, {.By = by.Id, .Row = hero.Job, .Hits = swing.Count});
}
void Field::Land(Npc& victim, Player& by, const Swing& swing, CloneOf* clone) {
    const uint32_t attacker = clone ? clone->Id : by.Id;
    const int row = clone ? clone->Body().Job : by.Self->Job;
    Hurt(victim, by, swing.Damage(), clone);
    Tell(attacker, RecordOf(attacker, row, victim.Id, victim.At, swing, victim.HpPercent()));
    // Only a player's own critical blows stagger, and only a monster that survives them.
    if (!clone && swing.IsCritical() && victim.Hp > 0) Stagger(victim, by);
    // Here the killer is the clone itself if it struck, unlike in the death of a player.
    AfterBlow(victim, by, {.By = attacker, .Row = row, .Hits = swing.Count}, clone);
}

void Field::NoteBlow(Player& by) const {
    by.LastBlows.Given = now;
}
void Field::TellVictim(Player& other, const Player& by) {
    constexpr uint32_t DefenceMs = 60'000;
    SendHealth(other);
    // Whoever strikes back doesn't give his attacker a new right of defence; otherwise each answer
    // would turn the roles round.
    if (by.MayStrikeBackAt(other)) return; // he only defends himself
    // A further blow by the same attacker overwrites the entry, so the 60 seconds start again.
    other.Attackers[by.Id] = other.Now + DefenceMs;
    SP_Self_Defence_Appear right;
    right._uin32FieldUnique = by.Id;
    right._uin32ResetSecond = DefenceMs;
    other.Link.Send(right);
}

void Field::Hurt(const Target& target, Player& by, uint32_t damage) {
    if (target.Person)
        Hurt(*target.Person, by, damage);
    else if (target.Monster)
        Hurt(*target.Monster, by, damage);
    else {
        NoteBlow(by);
        TakeLife(*target.Clone, damage);
    }
}
void Field::Hurt(Player& other, Player& by, uint32_t damage) {
    constexpr int NoMonster = 0; // a player counts as much as a soldier
    NoteBlow(by);
    const int before = other.Self->Hp;
    TakeLife(other, damage);
    // The life that was really lost is counted, since a blow may be harder than what was left.
    const int lost = before - other.Self->Hp;
    if (war != War::None) CountBlow(*by.Self, OlderCastle::Main, NoMonster, lost, other.Self->Stats(world).MaxHp);
}
// Counts kills and damage for the dungeon that the player has entered. lost: the life that his blow has taken
static void CountInPlace(const World& world, const OnMap::Npc& npc, const Player& by, int lost) {
    Visit& visit = by.Self->Dungeon;
    // During the pause neither damage nor kills count for the visit.
    if (visit.PauseEndsAt != 0) return;
    visit.Damage += lost;
    constexpr int WorthOfBoss = 10; // a boss in the forsaken land counts as so many kills
    const bool isThere = visit.Place && visit.Place->Type == Enum_DungeonType::ForsakenLandDungeon;
    // Fresh must grow before the boss is judged below, since his own kill may complete the number.
    // With 50 kills needed, 40 in Progress and 9 in Fresh, a boss who counts as one kill is the
    // fiftieth and falls for good.
    if (npc.Hp == 0 && Places::CountsKill(world, visit, npc.Kind->Index))
        visit.Fresh += isThere && npc.Kind->IsBoss ? WorthOfBoss : 1;
    // The boss only counts as fallen when enough others have fallen before. Otherwise it is one more kill, and comes
    // back.
    visit.BossFell |=
        npc.Hp == 0 && npc.Kind->IsBoss && visit.Place && visit.Progress + visit.Fresh >= visit.Place->Kills;
    visit.HasNews = true;
}
void Field::BeginFight(Npc& npc, const Player& by) {
    if (npc.FoughtSince == 0) npc.FoughtSince = now;
    const bool fightsBack = npc.Kind->Attack != 0;
    // The first to strike becomes the owner and stays so here, however many others join in.
    // Monsters without an attack get no owner.
    if (npc.Owner == 0 && fightsBack) SetOwner(npc.Id, npc.Owner, by.Id);
}
void Field::Hurt(Npc& npc, Player& by, uint32_t damage, CloneOf* clone) {
    // This also runs for clones and companions, so their first blow can make the master the owner.
    BeginFight(npc, by);
    const bool isByCompanion = clone && clone->IsCompanion();
    const int before = npc.Hp;
    // a companion leaves the last blow to the player, who gets all that the kill brings
    TakeLife(npc, static_cast<int>(damage), isByCompanion ? 1 : 0);
    const int lost = before - npc.Hp; // a blow may be harder than that
    // Companions return before the monster takes a target and before war or dungeon count
    // anything; their damage is kept on the clone instead.
    if (isByCompanion) {
        clone->Damage += lost;
        Visit& visit = by.Self->Dungeon; // companions are in the ranking of a raid, too
        visit.HasNews |= visit.Place && visit.Place->Type == Enum_DungeonType::BossRaid;
        return;
    }
    if (clone) {
        // From now on FightClone finds this clone and lets the monster fight it. The master
        // doesn't become the target, and the blow counts neither for the war nor for his dungeon.
        npc.Clone = clone->Id;
        return;
    }
    // In a war the blows count for the main castle, otherwise for the strong point for which he
    // fights. 0 means that there is none.
    const int castle = war != War::None ? OlderCastle::Main : StrongPoints::FoughtFor(*by.Self);
    if (castle != 0) CountBlow(*by.Self, castle, npc.Kind->Index, lost, npc.MaxHp());
    by.Act();
    NoteBlow(by);
    // A monster that already has a target keeps it, whoever else strikes.
    if (!npc.Target) npc.Target = &by;
    CountInPlace(world, npc, by, lost);
}

void Field::AfterBlow(Npc& npc, Player& by, const LastBlow& blow, CloneOf* clone) {
    TellLife(npc);
    if (npc.Hp > 0)
        ShowWounds(npc);
    else if (clone) {
        // A clone's kill doesn't go through Kill. It is noted for the next NewsOfClone, and the
        // monster lies down under the clone's name.
        clone->Slain.Add(&npc.TrueKind());
        LieDown(npc, DeathOf(npc.Id, blow), clone->Name);
    } else
        Kill(npc, by, blow);
}

// --- Attacks by monsters

void Field::Strike(Npc& npc, Player& player) {
    const Bonuses bonuses(*player.Self, world);
    const int defence = player.Self->Stats(world).Defence[static_cast<size_t>(npc.Kind->Attacks)] +
                        bonuses.Of(Item_Option::ITO_ADD_PVE_DEF);
    // The player's bonus against criticals is passed as negative luck, which lowers the monster's
    // chance of one.
    const Blow blow = Roll(StrengthOf(npc, player).Attack, defence, npc.Buffs, player.Self->Buffs,
                           {.Criticals = -bonuses.Of(Item_Option::ITO_CRITICAL_MISS)});
    Land(player, npc, blow.Softened(bonuses, *player.Self, bonuses.Of(Item_Option::ITO_MISS)), 0);
}
void Field::Land(Player& victim, Npc& by, Blow blow, int skill) {
    by.RestAfterBlow(now);
    Deal(by, {.Person = &victim}, blow);
    SendHealth(victim);
    // The dead return here, so a killing blow puts no buff on them after Die has done its work.
    if (!victim.IsAlive()) return Die(victim, {.By = by.Id, .Row = by.Kind->Index, .Skill = skill});
    if (by.Kind->Buff == 0 || blow.Damage == 0 || MustLeaveGround(victim)) return; // he must be able to walk
    constexpr int StateLands = 10, OtherLands = 20;
    const int lands = world.Buffs.at(by.Kind->Buff).IsState ? StateLands : OtherLands;
    const int resists = Target{.Person = &victim}.Resistance(world);
    // A resistance of 25 turns 20 percent into 20 * 75 / 100 = 15, and the 10 percent of a state
    // into 7, since the division rounds down.
    if (chance.Percent(lands * (100 - resists) / 100)) PutBuff(victim, by.Kind->Buff, by.Id);
}

// --- Deaths

SP_Die Field::DeathOf(uint32_t dead, const LastBlow& blow) {
    SP_Die death;
    death.dwFieldUnique_kill = blow.By;
    death.dwFieldUnique_die = dead;
    // Skill 0 marks a plain blow. The index is then made from the row, which is a job for players
    // and a kind for monsters.
    death._ui32AttackType = blow.Skill != 0 ? death.BySkill : death.ByBlow;
    death._ui32AttackIndex = blow.Skill != 0 ? static_cast<uint32_t>(blow.Skill) : AttackRow::Of(blow.Row, false);
    constexpr int UsualSpeed = 100;
    death._ui32AttackAttackDetail = LastBlowDetail::SpeedPercent.Of(UsualSpeed) | LastBlowDetail::Hit.Of(blow.Hits);
    return death;
}

void Field::Die(Player& player, const LastBlow& blow) {
    // Null when the killer is no player, such as a monster. Everything that concerns a winner is
    // then left out.
    Player* const winner = PlayerCalled(blow.By);
    const bool isForHonour = winner && map.IsRing(player.Self->At);
    // sent first, since the window that opens with the death shows the losses
    player.Link.Send(LossesOf(player, blow.By, isForHonour));
    player.Self->Of<Looks>().Mount = 0;
    if (IsWaged()) player.Self->Of<WarFighter>().Fall(Seconds());
    Tell(player.Id, DeathOf(player.Id, blow));
    // A death in a ring brings the winner no reward and writes nothing down.
    if (winner && !isForHonour) Reward(*winner, player);
}
SP_DeadInfos Field::LossesOf(Player& player, uint32_t killer, bool isForHonour) {
    Hero& hero = *player.Self;
    const Player* const winner = PlayerCalled(killer);
    const DungeonKind* const place = hero.Dungeon.Place;
    // sieges and strong points can be fought again and again
    const bool isFree = isForHonour || IsWaged() || StrongPoints::FoughtFor(hero) != 0;
    const bool isInRaid = place && place->WayIn() == DungeonKind::BossRaid; // so that he can try again
    const bool isHunted = hero.Of<Villainy>().IsVillain() && war == War::None;
    const bool losesExp = !isFree && !isInRaid;
    // Monsters can cost a player a thing anywhere outside dungeons and free fights. A player who
    // wins gets that chance only against a villain, and not during a war.
    const bool losesThing = !isFree && !place && (!winner || isHunted); // players only take things from villains

    SP_DeadInfos news;
    news.uKillUnique = killer;
    news.uDeadTime = Seconds();
    if (losesExp) news.iLossExp = static_cast<int>(LoseExp(player, world));
    if (winner) news.strKillMsg = WordsAfterFight(*winner, player, FightSaying::OfWinner).value_or("");
    news.iPkPoint = hero.Of<FightBook>().Points;
    news.iLossPkPoint = winner && !isForHonour ? PointsFor(war != War::None).Loser : 0;
    const LostItem* const lost = losesThing ? LoseItem(player, world) : nullptr; // this depends on luck
    if (lost) news.restoreItem[0] = lost->Record(world);
    return news;
}
void Field::Reward(Player& winner, Player& fallen) {
    // PowerFrom gives 0 when the victory brings no buff.
    if (const int power = PowerFrom(*fallen.Self, *winner.Self)) PutBuff(winner, power, winner.Id);
    WriteDown(winner, fallen, war != War::None);
    if (map.IsDisputed(fallen.Self->At)) ServeFaction(winner, Served::Player);
    // It is no villainy to kill somebody in a dungeon or in a war.
    if (!fallen.Self->Dungeon.Place && war == War::None) JudgeKill(winner, fallen);
    // Sent last, so that both players' records already contain what JudgeKill has changed.
    for (const Player* fighter : {&winner, &fallen}) Tell(fighter->Id, TendencyOf(*fighter));
}

void Field::Recover(Player& player) {
    constexpr int EveryMs = 5000, Part = 40;
    if (now < player.RecoversAt) return;
    // The time moves on before the checks, so the dead and the unhurt also wait a full 5 seconds
    // for their next turn.
    player.RecoversAt = now + EveryMs;
    Hero& hero = *player.Self;
    const HeroStats stats = hero.Stats(world);
    if (!player.IsAlive() || (hero.Hp >= stats.MaxHp && hero.Mp >= stats.MaxMp)) return;
    const Bonuses bonuses(hero, world);
    // One fortieth of the whole: 2000 gives 50. Below 40 the division would give 0, so at least 1
    // comes back before the bonus is added.
    const int life = std::max(1, stats.MaxHp / Part) + bonuses.Of(Item_Option::ITO_ADD_HP_NATURAL_RECOVERY);
    const int energy = std::max(1, stats.MaxMp / Part) + bonuses.Of(Item_Option::ITO_ADD_MP_NATURAL_RECOVERY);
    hero.Restore(world, life, energy);
    SendHealth(player);
}

} // namespace Server
