// Using skills: whom they are for, what they do, and how they push or carry somebody.
#include "server/field/Field.h"

#include "protocol/Enums.h"
#include "protocol/Healing.h"
#include "protocol/PackedDetails.h"
#include "protocol/StateRules.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/World.h"
#include "server/growth/Bonuses.h"
#include "server/growth/SkillState.h"
#include "server/quests/Quests.h"
#include "server/social/Parties.h"

#include <numeric>

namespace Server {

// A skill that somebody uses.
struct Field::Cast {
    Cast(Player& by, const World& world, int index, uint32_t target)
        : By(by), Index(index), Level(RaisedLevel(*by.Self, world, index)),
          Kind(Level > 0 ? &world.Skills.at(index) : nullptr), Own(*by.Self, world) {
        Record.iSkillIndex = static_cast<uint32_t>(index);
        Record.iSkillLv = Level;
        Record.dwFieldUnique1 = by.Id;
        Record.dwFieldUnique2 = target;
        if (const auto trained = by.Self->Trained.find(index); trained != by.Self->Trained.end())
            Record._i32SkillProficiency = trained->second.Number;
    }
    void Aim(const Target& on) {
        On = on;
        At = on.At();
        if (on.Person) Record.dwFieldUnique2 = on.Person->Id;
        Record._position = At.Packed();
    }
    bool Helps() const { return Kind->Does != Effect::Damage; }
    const SkillKind::Level& Skill() const { return Kind->At(Level); }
    bool Reaches(Spot at) const { return IsInRange(By.Self->At, at, Skill().Range); }
    // used when the skill has killed somebody
    LastBlow Blow() const { return {.By = By.Id, .Kind = By.Self->Job, .Skill = Index}; }

    Player& By;
    const int Index, Level;
    const SkillKind* const Kind; // null when he hasn't learnt the skill
    const Bonuses Own;
    Target On;            // the target
    Spot At;              // where the target stood
    int Attack = 0;       // the user's attack with the power of the skill
    SP_Skill Record = {}; // the message to clients about the user and the target
};

void Field::UseSkill(Player& player, int index, uint32_t target) {
    using enum SKILL_ACTION_ERROR;
    if (target == player.Id) target = WhoIsHealed(player, index);
    Cast cast(player, world, index, target);
    const auto refuse = [&](SKILL_ACTION_ERROR why) {
        cast.Record._result = static_cast<uint32_t>(why);
        player.Link.Send(cast.Record);
    };
    if (const SKILL_ACTION_ERROR why = WhyNotNow(cast); why != SKILL_ACTION_SUCCESS) return refuse(why);
    const Target on = cast.Helps() ? FriendFor(cast, target) : FoeCalled(target, player);
    const bool isOfWrongKind = cast.Kind->IsForMonsters && !cast.Helps() && !on.Monster;
    if (!on || isOfWrongKind) return refuse(SKILL_ACTION_TARGETERROR);
    if (!cast.Reaches(on.At())) return refuse(SKILL_ACTION_RANGE_ERROR);
    cast.Aim(on);
    BeginSkill(cast);
    // Healing somebody who isn't wounded doesn't count for quests.
    const bool isOfUse = cast.Kind->Does != Effect::GivesLife || cast.On.Life() < cast.On.MostLife(world);
    if (isOfUse) Count(player, world, GoalType::Skill, index);
    if (cast.Helps()) return HelpTarget(cast);
    HitTarget(cast);
    AfterHit(cast, cast.On, cast.Record);
    if (cast.On.Monster) HitAround(cast);
}
SKILL_ACTION_ERROR Field::WhyNotNow(const Cast& cast) {
    using enum SKILL_ACTION_ERROR;
    Hero& hero = *cast.By.Self;
    if (!cast.Kind || !cast.Kind->IsUsed()) return SKILL_ACTION_INDEX_ERROR;
    if (!cast.By.IsAlive() || hero.Mp < CostOfUse(hero, world, cast.Index).Energy) return SKILL_ACTION_AVAILABLE_ERROR;
    if (IsKeptFrom(StateRules::Skills, hero.Buffs)) return SKILL_ACTION_ERROR_STUNNOW;
    return CoolDownOf(hero, world, cast.Index, now) > 0 ? SKILL_ACTION_COOLTIME_ERROR : SKILL_ACTION_SUCCESS;
}
// The target of a helping skill: a companion or a member of the party if the client has chosen one, else the user
// himself.
Field::Target Field::FriendFor(const Cast& cast, uint32_t chosen) {
    CloneOf* const companion = CompanionFor(cast.By, *cast.Kind, chosen);
    if (companion && cast.Reaches(companion->At)) return {.Clone = companion};
    Player* const other = cast.Kind->HelpsParty ? PlayerCalled(chosen) : nullptr;
    const bool isHelped = other && other->IsAlive() && cast.Reaches(other->Self->At) &&
                          PartyOf(cast.By.Link).Contains(other->Self->Unique);
    return {.Person = isHelped ? other : &cast.By};
}

void Field::BeginSkill(Cast& cast) {
    Hero& hero = *cast.By.Self;
    const SkillCost cost = CostOfUse(hero, world, cast.Index);
    hero.Mp -= cost.Energy;
    hero.Of<CoolDowns>().Ends[cast.Index] = now + cost.PauseMs;
    cast.Record.Type = SP_Skill::Begins;
    Tell(cast.By.Id, cast.Record);
    cast.Record.Type = SP_Skill::Hits;
}

// --- Skills against foes

// What a skill adds to one of its user's stats. It grows with that stat: `power` is in 200ths of it, but also the least
// that is added.
static int Matching(double power, int own) {
    return static_cast<int>(std::max(power, power * own / 200));
}
static uint32_t OutcomeOf(uint32_t damage, int lifePercent) {
    constexpr int Missed = static_cast<int>(SKILL_ACTION_ERROR::SKILL_ACTION_RIDE_HORSE); // clients show it as a miss
    return HitDetail::LifePercent.Of(lifePercent) | HitDetail::Outcome.Of(damage == 0 ? Missed : 0);
}

// Hits the target, with the quick blows that follow.
void Field::HitTarget(Cast& cast) {
    Player& player = cast.By;
    const Hero& hero = *player.Self;
    if (cast.Skill().Dash > 0) Dash(player, cast.At, cast.Skill().Dash);
    const int plain = hero.Stats(world).Attack;
    cast.Attack = (plain + Matching(cast.Skill().Power, plain) + AddedAttack(hero, world, cast.Own, cast.On.Against()) +
                   AddedToSkills(hero, world, cast.Own)) *
                  TrainedDamage(hero, world, cast.Index) / 1000;
    cast.Record.uDamage = Hit(cast, cast.On);
    const SP_ATTACK_EXTRA blows = FollowUp(cast.Record, hero, cast.On.LifeWithShield());
    const uint32_t damage = std::accumulate(blows._ui32Damage.begin(), blows._ui32Damage.end(), 0u);
    if (damage > 0 && cast.On.Life() > 0) Hurt(cast.On, player, damage); // the first blow may have killed it
    cast.Record._result = OutcomeOf(cast.Record.uDamage, cast.On.LifePercent(world));
    Tell(player.Id, cast.Record);
    if (cast.Skill().Follows > 0) Tell(player.Id, blows);
    SendHealth(player);
}
uint32_t Field::Hit(const Cast& cast, const Target& target) {
    Assault assault = AssaultOn(target, cast.By, cast.Own, cast.Attack);
    assault.IsSkill = true;
    if (target.Monster) Break(*target.Monster);
    const uint32_t damage = BlowOf(assault).Damage;
    Hurt(target, cast.By, damage);
    return damage;
}

void Field::AfterHit(const Cast& cast, const Target& target, const SP_Skill& hit) {
    Player& player = cast.By;
    const LastBlow blow = cast.Blow();
    if (target.Clone) { // buffs don't last on clones
        const uint32_t id = hit.dwFieldUnique2;
        if (target.Life() == 0) TellAbout(id, DeathOf(id, blow));
        return;
    }
    const int buff = BuffAfter(cast, target, hit);
    if (Player* other = target.Person) {
        TellVictim(*other, player);
        if (buff != 0) PutBuff(*other, buff, player.Id);
        if (!other->IsAlive()) Die(*other, blow);
    } else {
        Npc& npc = *target.Monster;
        if (buff != 0) PutBuff(npc.Id, npc.Buffs, buff, player.Id);
        AfterBlow(npc, player, blow);
    }
}
// That depends on luck: some users succeed more often, and some targets resist.
int Field::BuffAfter(const Cast& cast, const Target& target, const SP_Skill& hit) {
    constexpr int Certain = 1'000'000'000;
    const int buff = cast.Skill().Buff;
    if (buff == 0 || hit.uDamage == 0 || target.LifePercent(world) <= 0) return 0;
    const int lands = 100 + cast.Own.Of(Item_Option::ITO_DEBUFF_HIT);
    const int resists = target.Resistance(world, buff);
    const int64_t rolled = chance.Range(1, Certain), most = world.Buffs.at(buff).Chance;
    if (rolled <= most * (lands - resists) / 100) return buff;
    SP_REGIST_UI resisted;
    resisted._i32FieldUnique = hit.dwFieldUnique2;
    if (rolled <= most * lands / 100) Tell(hit.dwFieldUnique2, resisted);
    return 0;
}

// Hits other monsters around the user or the target, if the skill does so.
void Field::HitAround(const Cast& cast) {
    const SkillKind::Level& skill = cast.Skill();
    Player& player = cast.By;
    const int tiles = std::max(skill.AroundUser, skill.AroundTarget);
    if (tiles == 0) return;
    const Spot middle = skill.AroundUser > 0 ? player.Self->At : cast.At;
    for (Npc& each : npcs) {
        // visitors only fight players who have attacked them
        const bool isBystander = each.Kind->IsVisitor() && !each.Target;
        if (&each == cast.On.Monster || isBystander || each.At.StepsTo(middle) > tiles || !IsFoe(player, each))
            continue;
        SP_Skill news = cast.Record;
        news.uDamage = Hit(cast, {.Monster = &each});
        // Clients show a miss only for this type.
        news.Type = news.uDamage == 0 ? SP_Skill::Hits : SP_Skill::HitsPlainly;
        news.dwFieldUnique2 = each.Id;
        news._result = OutcomeOf(news.uDamage, each.HpPercent());
        Tell(player.Id, news);
        AfterHit(cast, {.Monster = &each}, news);
    }
}

// --- Skills for friends

void Field::HelpTarget(Cast& cast) {
    Tell(cast.By.Id, cast.Record);
    // a companion gets as much as somebody with twice his life
    if (CloneOf* companion = cast.On.Clone; companion && cast.Kind->Does == Effect::GivesLife)
        Heal(*companion, HealedBy(cast.Skill().Power, int64_t{2} * companion->Orders.Stats.MaxHp));
    Player* const helped = cast.On.Person;
    if (helped) Help(*helped, *cast.Kind, cast.Level, cast.By.Id);
    SendHealth(cast.By);
    if (helped && helped != &cast.By) SendHealth(*helped);
}
void Field::Help(Player& player, const SkillKind& kind, int level, uint32_t by) {
    Hero& hero = *player.Self;
    const SkillKind::Level& skill = kind.At(level);
    const int power = static_cast<int>(skill.Power);
    if (skill.Push > 0) {
        constexpr int OnItsWay = 2000; // the client asks for the push when the blow has landed
        player.Push = skill.Push;
        player.PushesUntil = now + skill.PushMs + OnItsWay;
    }
    switch (kind.Does) {
    case Effect::GivesLife: hero.Restore(world, HealedBy(skill.Power, hero.Stats(world).MaxHp), 0); break;
    case Effect::GivesEnergy: hero.Restore(world, 0, power); break;
    case Effect::Buff: PutBuff(player, skill.Buff, by); break;
    case Effect::Cleanses: Cleanse(player, power, level); break;
    default: break;
    }
}
void Field::Cleanse(Player& player, int most, int level) {
    for (auto& [buff, end] : player.Self->Buffs) {
        const int needed = world.Buffs.at(buff).CleanseLevel;
        if (most <= 0 || needed == 0 || needed > level) continue;
        --most;
        end = now;
    }
    EndBuffs(player);
}

// --- Moving somebody

// Carries a player straight towards the target, as far as the way is free.
void Field::Dash(Player& player, Spot target, int tiles) {
    Spot at = player.Self->At;
    for (; tiles > 0 && at.StepsTo(target) > 1; tiles--) {
        const Spot next = at.StepCloserTo(target);
        if (!IsFree(next)) break;
        at = next;
    }
    Shift(player, at, MoveKind::Leap);
}

// Moves a player to a place at once.
void Field::Shift(Player& player, Spot at, MoveKind how) {
    if (player.Self->At == at) return;
    player.Self->At = at;
    for (Npc& npc : npcs) // this move doesn't count as walking for monsters that watch him
        if (const auto stood = npc.Watched.find(player.Id); stood != npc.Watched.end()) stood->second = at;
    SP_Move move;
    move.dwFieldUnique = player.Id;
    move.serverTm = static_cast<uint64_t>(now);
    move._poition = move._TargetPoition = at.Packed();
    move._i32Type = ToInt(how);
    player.Link.Send(move);
    move._i32Type = ToInt(how == MoveKind::Push ? MoveKind::PushOfOther : MoveKind::LeapOfOther);
    TellMove(
        player.Id, at, move, [&](Player& other) { Show(other, player); }, &player);
    LookAround(player);
}

// Where somebody ends who is pushed away, as far as the way is free. If something is in the way he is pushed past it on
// either side.
Spot Field::PushedFrom(Spot from, Spot to, int tiles) const {
    constexpr std::array<Spot, 3> fromSameTile{{{1, 1}, {-1, -1}}};
    for (int i = 0; i < tiles; i++) {
        const Spot ahead = from.StepCloserTo(to);
        const auto ways = ahead == from ? fromSameTile : StepsOn(ahead.X - from.X, ahead.Y - from.Y);
        const auto free = std::ranges::find_if(ways, [&](Spot way) { return IsFree({to.X + way.X, to.Y + way.Y}); });
        if (free == ways.end()) break;
        to = {to.X + free->X, to.Y + free->Y};
    }
    return to;
}
// Pushes the target away. Bosses and NPCs that can't walk stay where they are.
void Field::KnockBack(Player& player, uint32_t target) {
    constexpr int Reach = 10, Dazed = 1000;
    const int tiles = now <= player.PushesUntil ? std::exchange(player.Push, 0) : 0;
    const Spot from = player.Self->At;
    if (tiles == 0 || !player.IsAlive()) return;
    if (Player* other = PlayerCalled(target)) {
        const Spot at = other->Self->At;
        if (other->IsAlive() && MayFight(player, *other) && at.StepsTo(from) <= Reach)
            Shift(*other, PushedFrom(from, at, tiles), MoveKind::Push);
        return;
    }
    Npc* npc = npcs.Find([&](const Npc& one) { return one.Id == target; });
    if (!npc || !npc->Kind->IsMonster || !npc->IsAlive() || npc->Kind->IsBoss || npc->Kind->WalkMs == 0 ||
        npc->At.StepsTo(from) > Reach)
        return;
    const Spot to = PushedFrom(from, npc->At, tiles);
    if (to == npc->At) return;
    npc->NextStepAt = now + Dazed;
    MoveNpc(*npc, to, false, MoveKind::Push);
}

} // namespace Server
