// Using skills: whom they are for, what they do, and how they push or carry somebody.
#include "server/field/Field.h"

#include "protocol/Enums.h"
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

// A skill that somebody uses, up to the last of those whom it hits.
struct Field::Cast {
    Cast(Field& on, Player& by, int index, uint32_t target)
        : By(by), Index(index), Level(RaisedLevel(*by.Self, on.world, index)),
          Kind(Level > 0 ? &on.world.Skills.at(index) : nullptr), Own(*by.Self, on.world), field(on), world(on.world) {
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

    // --- Step by step
    SKILL_ACTION_ERROR WhyNotNow() const; // whatever the target is
    Target FriendFor(uint32_t chosen) const;
    void Begin();
    void HitTarget(); // with the quick blows that follow
    // Puts the skill's buff on somebody whom it has hit, or lets him die. hit: what clients were told of that.
    void AfterHit(const Target& target, const SP_Skill& hit) const;
    void HitAround() const; // hits other monsters around the user or the target, if the skill does so
    void HelpTarget() const;

    Player& By;
    const int Index, Level;
    const SkillKind* const Kind; // null when he hasn't learnt the skill
    const Bonuses Own;
    Target On;            // the target
    Spot At;              // where the target stood
    int Attack = 0;       // the user's attack with the power of the skill
    SP_Skill Record = {}; // the message to clients about the user and the target

private:
    uint32_t Hit(const Target& target) const;                       // returns the damage; 0: it has missed
    int BuffAfter(const Target& target, const SP_Skill& hit) const; // the buff that it leaves; 0: none
    void Dash() const;                                              // carries the user towards the target
    void Help(Player& player) const;
    void Cleanse(Player& player, int most) const; // takes away up to `most` states

    Field& field;
    const World& world;
};

void Field::UseSkill(Player& player, int index, uint32_t target) {
    using enum SKILL_ACTION_ERROR;
    Cast cast(*this, player, index, target);
    const auto refuse = [&](SKILL_ACTION_ERROR why) {
        cast.Record._result = static_cast<uint32_t>(why);
        player.Link.Send(cast.Record);
    };
    if (const SKILL_ACTION_ERROR why = cast.WhyNotNow(); why != SKILL_ACTION_SUCCESS) return refuse(why);
    const Target on = cast.Helps() ? cast.FriendFor(target) : FoeCalled(target, player);
    const bool isOfWrongKind = cast.Kind->IsForMonsters && !cast.Helps() && !on.Monster;
    if (!on || isOfWrongKind) return refuse(SKILL_ACTION_TARGETERROR);
    if (!cast.Reaches(on.At())) return refuse(SKILL_ACTION_RANGE_ERROR);
    cast.Aim(on);
    cast.Begin();
    // Healing somebody who isn't wounded doesn't count for quests.
    const bool isOfUse = cast.Kind->Does != Effect::GivesLife || cast.On.Life() < cast.On.MostLife(world);
    if (isOfUse) Count(player, world, GoalType::Skill, index);
    if (cast.Helps()) return cast.HelpTarget();
    cast.HitTarget();
    cast.AfterHit(cast.On, cast.Record);
    if (cast.On.Monster) cast.HitAround();
}
SKILL_ACTION_ERROR Field::Cast::WhyNotNow() const {
    using enum SKILL_ACTION_ERROR;
    Hero& hero = *By.Self;
    if (!Kind || !Kind->IsUsed()) return SKILL_ACTION_INDEX_ERROR;
    if (!By.IsAlive() || hero.Mp < CostOfUse(hero, world, Index).Energy) return SKILL_ACTION_AVAILABLE_ERROR;
    if (field.IsKeptFrom(StateRules::Skills, hero.Buffs)) return SKILL_ACTION_ERROR_STUNNOW;
    return CoolDownOf(hero, world, Index, field.now) > 0 ? SKILL_ACTION_COOLTIME_ERROR : SKILL_ACTION_SUCCESS;
}
// The target of a helping skill: a member of the party if the client has chosen one, else the user himself.
Field::Target Field::Cast::FriendFor(uint32_t chosen) const {
    Player* const other = Kind->HelpsParty ? field.PlayerCalled(chosen) : nullptr;
    const bool isHelped =
        other && other->IsAlive() && Reaches(other->Self->At) && PartyOf(By.Link).Contains(other->Self->Unique);
    return {.Person = isHelped ? other : &By};
}

void Field::Cast::Begin() {
    Hero& hero = *By.Self;
    const SkillCost cost = CostOfUse(hero, world, Index);
    hero.Mp -= cost.Energy;
    hero.Of<CoolDowns>().Ends[Index] = field.now + cost.PauseMs;
    Record.Type = SP_Skill::Begins;
    field.Tell(By.Id, Record);
    Record.Type = SP_Skill::Hits;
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

void Field::Cast::HitTarget() {
    const Hero& hero = *By.Self;
    if (Skill().Dash > 0) Dash();
    const int plain = hero.Stats(world).Attack;
    Attack = (plain + Matching(Skill().Power, plain) + AddedAttack(hero, world, Own, On.Against()) +
              AddedToSkills(hero, world, Own)) *
             TrainedDamage(hero, world, Index) / 1000;
    Record.uDamage = Hit(On);
    const SP_ATTACK_EXTRA blows = field.FollowUp(Record, hero, On.LifeWithShield());
    const uint32_t damage = std::accumulate(blows._ui32Damage.begin(), blows._ui32Damage.end(), 0u);
    if (damage > 0 && On.Life() > 0) field.Hurt(On, By, damage); // the first blow may have killed it
    Record._result = OutcomeOf(Record.uDamage, On.LifePercent(world));
    field.Tell(By.Id, Record);
    if (Skill().Follows > 0) field.Tell(By.Id, blows);
    SendHealth(By);
}
uint32_t Field::Cast::Hit(const Target& target) const {
    Assault assault = field.AssaultOn(target, By, Own, Attack);
    assault.IsSkill = true;
    const uint32_t damage = field.BlowOf(assault).Damage;
    field.Hurt(target, By, damage);
    return damage;
}

void Field::Cast::AfterHit(const Target& target, const SP_Skill& hit) const {
    const LastBlow blow{.By = By.Id, .Row = By.Self->Job, .Skill = Index};
    if (target.Clone) { // buffs don't last on clones
        const uint32_t id = hit.dwFieldUnique2;
        if (target.Life() == 0) field.TellAbout(id, DeathOf(id, blow));
        return;
    }
    const int buff = BuffAfter(target, hit);
    if (Player* other = target.Person) {
        TellVictim(*other, By);
        if (buff != 0) field.PutBuff(*other, buff, By.Id);
        if (!other->IsAlive()) field.Die(*other, blow);
    } else {
        Npc& npc = *target.Monster;
        if (buff != 0) field.BeginBuff(target, buff, By.Id);
        field.AfterBlow(npc, By, blow);
    }
}
// That depends on luck: some users succeed more often, and some targets resist.
int Field::Cast::BuffAfter(const Target& target, const SP_Skill& hit) const {
    constexpr int Certain = 1'000'000'000;
    const int buff = Skill().Buff;
    if (buff == 0 || hit.uDamage == 0 || target.LifePercent(world) <= 0) return 0;
    const int lands = 100 + Own.Of(Item_Option::ITO_DEBUFF_HIT);
    const int resists = target.Resistance(world);
    const int64_t rolled = field.chance.Range(1, Certain), most = world.Buffs.at(buff).Chance;
    if (rolled <= most * (lands - resists) / 100) return buff;
    SP_REGIST_UI resisted;
    resisted._i32FieldUnique = hit.dwFieldUnique2;
    if (rolled <= most * lands / 100) field.Tell(hit.dwFieldUnique2, resisted);
    return 0;
}

void Field::Cast::HitAround() const {
    const StruckGround& ground = Skill().Ground;
    if (!ground.IsThere()) return;
    const Spot middle = ground.MiddleOf(By.Self->At, At);
    for (Npc& each : field.npcs) {
        if (&each == On.Monster || !ground.Has(middle, each.At)) continue;
        if (!field.IsFoe(By, each, By.Self->Buffs)) continue;
        SP_Skill news = Record;
        news.uDamage = Hit({.Monster = &each});
        // Clients show a miss only for this type.
        news.Type = news.uDamage == 0 ? SP_Skill::Hits : SP_Skill::HitsPlainly;
        news.dwFieldUnique2 = each.Id;
        news._result = OutcomeOf(news.uDamage, each.HpPercent());
        field.Tell(By.Id, news);
        AfterHit({.Monster = &each}, news);
    }
}

// --- Skills for friends

void Field::Cast::HelpTarget() const {
    field.Tell(By.Id, Record);
    Help(*On.Person);
    SendHealth(By);
    if (On.Person != &By) SendHealth(*On.Person);
}
void Field::Cast::Help(Player& player) const {
    Hero& hero = *player.Self;
    const int power = static_cast<int>(Skill().Power);
    if (Skill().Push > 0) {
        constexpr int OnItsWay = 2000; // the client asks for the push when the blow has landed
        player.Push = Skill().Push;
        player.PushesUntil = field.now + Skill().PushMs + OnItsWay;
    }
    switch (Kind->Does) {
    case Effect::GivesLife: hero.Restore(world, power, 0); break;
    case Effect::GivesEnergy: hero.Restore(world, 0, power); break;
    case Effect::Buff: field.PutBuff(player, Skill().Buff, By.Id); break;
    case Effect::Cleanses: Cleanse(player, power); break;
    default: break;
    }
}
void Field::Cast::Cleanse(Player& player, int most) const {
    for (auto& [buff, end] : player.Self->Buffs) {
        const int needed = world.Buffs.at(buff).CleanseLevel;
        if (most <= 0 || needed == 0 || needed > Level) continue;
        --most;
        end = field.now;
    }
    field.EndBuffs(player);
}

// --- Moving somebody

// Straight, and only as far as the way is free.
void Field::Cast::Dash() const {
    Spot at = By.Self->At;
    for (int tiles = Skill().Dash; tiles > 0 && at.StepsTo(At) > 1; tiles--) {
        const Spot next = at.StepCloserTo(At);
        if (!field.IsFree(next)) break;
        at = next;
    }
    field.Shift(By, at, MoveKind::Leap);
}

// Moves a player to a place at once.
void Field::Shift(Player& player, Spot at, MoveKind how) {
    if (player.Self->At == at) return;
    player.Self->At = at;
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
