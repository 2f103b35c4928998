// Clones of players: they hunt around the place where they were called, fight beside their master, or defend him.
#include "protocol/Combat.h"
#include "protocol/World.h"
#include "protocol/enums/World.h"
#include "server/field/Field.h"

namespace Server {

// The clone starts on the first free tile of the list that is not another clone's home, and on its
// master's own tile if there is none. Later steps read the master through the plain pointer kept
// here, so the clone must be dismissed before that player goes.
uint32_t Field::CallClone(Player& master, const std::string& name, const CloneOrders& orders, int life) {
    const uint32_t id = nextId++;
    CloneOf clone;
    clone.Id = id;
    clone.Master = &master;
    clone.Name = name;
    clone.Orders = orders;
    clone.Life = life;
    clone.Home = clone.At = master.Self->At;
    for (const auto& [x, y] : {std::pair{1, -1}, {-1, 1}, {1, 1}, {-1, -1}, {2, 0}, {0, 2}, {-2, 0}, {0, -2}}) {
        const Spot beside{master.Self->At.X + x, master.Self->At.Y + y};
        // Homes are compared, not present places, because a clone strolls while its home stays.
        // With a master at (10, 10) on open ground, the first clone gets (11, 9) and the next one
        // (9, 11).
        const bool isTaken =
            std::ranges::any_of(clones, [&](const auto& other) { return other.second.Home == beside; });
        if (!IsFree(beside) || isTaken) continue;
        clone.Home = clone.At = beside;
        break;
    }
    clones.emplace(id, clone);
    return id;
}

void Field::OrderClone(uint32_t id, const CloneOrders& orders) {
    if (const auto found = clones.find(id); found != clones.end()) found->second.Orders = orders;
}
Field::CloneNews Field::NewsOfClone(uint32_t id) {
    const auto found = clones.find(id);
    if (found == clones.end()) return {};
    CloneOf& clone = found->second;
    // Reading the news also clears the blow and the kills, so each is reported once. A second
    // reader would miss what the first has taken.
    return {clone.Life, std::exchange(clone.HasStruck, false), std::exchange(clone.Slain, {})};
}

void Field::DismissClone(uint32_t id) {
    // Erasing comes first, so nothing is told for an unknown id or a clone that is already
    // dismissed.
    if (clones.erase(id) > 0) Vanish(id, Departure::Fades);
}

void Field::NameClone(uint32_t id, const std::string& name) {
    const auto found = clones.find(id);
    if (found == clones.end()) return;
    found->second.Name = name;
    SP_ChangeUserAppear news;
    news.m_dwFieldUnique = id;
    news.m_strChangeName = name;
    TellAbout(id, news);
}

bool Field::MoveClone(CloneOf& clone, Spot to) {
    // Only single steps are allowed. The clone's own tile is 0 steps away and is refused too,
    // which lets WalkTo go on to its next choice.
    if (!IsFree(to) || clone.At.StepsTo(to) != 1) return false;
    clone.At = to;
    SP_Move step;
    step.dwFieldUnique = clone.Id;
    step.serverTm = static_cast<uint64_t>(now);
    step._poition = step._TargetPoition = to.Packed();
    TellMove(clone.Id, to, step, [&](Player& player) { Show(player, clone); });
    return true;
}

// Its home moves with its master, who may go a few steps without it.
static constexpr int Beside = 3; // tiles
void Field::FollowMaster(CloneOf& clone) {
    const Spot master = clone.Master->Self->At;
    // At 3 tiles the home stays where it is; at 4 it jumps to the master's tile, and StayAtHome
    // then walks the clone there.
    if (clone.Home.StepsTo(master) > Beside) clone.Home = master;
}
void Field::StayAtHome(CloneOf& clone) {
    if (clone.At.StepsTo(clone.Home) <= Beside)
        Stroll(clone);
    else
        WalkTo(clone, clone.Home, 1);
}
void Field::Stroll(CloneOf& clone) {
    constexpr std::array<std::pair<int, int>, 8> round{
        {{1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}, {0, -1}, {1, -1}}};
    constexpr uint32_t stays = 3; // seconds at each place of the round
    // Adding the id makes clones with neighbouring ids take their steps in different seconds.
    const uint32_t turn = Seconds() + clone.Id;
    // Turn 24 gives 24 / 3 % 8 = 0, the place east of home, and turn 27 gives the next one.
    // Neighbours in the list lie one step apart, since MoveClone refuses longer steps.
    const auto [x, y] = round[turn / stays % round.size()];
    if (turn % stays == 0) MoveClone(clone, {clone.Home.X + x, clone.Home.Y + y});
}

// --- Whom they fight

static constexpr int CloneSight = 8; // tiles

// The player whom a clone attacks: only clones with that role do so, and only players whom their master could attack.
Player* Field::FoeOf(const CloneOf& clone) const {
    if (clone.Orders.Role != CloneRole::FightsPlayers) return nullptr;
    const auto isFoe = [&](const Player* other) {
        // Sight is measured from the home, not from where the clone stands, so a chase can't draw
        // it ever farther away. The first match in the list of players is taken, not the closest.
        return other->IsAlive() && other->Self->At.StepsTo(clone.Home) <= CloneSight &&
               MayFight(*clone.Master, *other) && StatesAllow(clone.Buffs, other->Self->Buffs);
    };
    const auto found = std::ranges::find_if(players, isFoe);
    return found == players.end() ? nullptr : *found;
}
// The monster that a clone attacks. In a dungeon it attacks none, since only the master's own kills count there.
Field::Npc* Field::PreyOf(const CloneOf& clone) {
    const Player& master = *clone.Master;
    if (master.Self->Dungeon.Place) return nullptr;
    const auto isPrey = [&](const Npc& npc) {
        if (npc.Kind->Attack == 0 || !IsFoe(master, npc, clone.Buffs) || npc.At.StepsTo(clone.Home) > CloneSight)
            return false;
        // Owner 0 means that the monster belongs to nobody. A clone that spares others leaves a
        // stranger's monster alone even if that monster is attacking it.
        const bool isOfOthers = npc.Owner != 0 && npc.Owner != master.Id;
        if (clone.Orders.SparesOthers && isOfOthers) return false;
        const bool fightsUs = npc.Target == &master || npc.Clone == clone.Id;
        // Without the role of a hunter, a clone only answers monsters that are after its master or
        // itself.
        return fightsUs || clone.Orders.Role == CloneRole::Hunts;
    };
    return Closest(npcs, clone.At, isPrey);
}

void Field::StepClones() {
    for (Player* player : players) ShowClones(*player);
    // A fallen clone stays in the map without acting, so NewsOfClone can still report its life of
    // 0 and its last kills.
    for (auto& [id, clone] : clones)
        if (clone.IsCompanion())
            StepCompanion(clone);
        else if (clone.Life > 0)
            StepClone(clone);
}
void Field::WalkTo(CloneOf& clone, Spot goal, int within) {
    constexpr int Runs = 2; // tiles a second
    for (int i = 0; i < Runs && clone.At.StepsTo(goal) > within; ++i) {
        const Spot at = clone.At, closer = at.StepCloserTo(goal);
        // From (5, 5) with (6, 6) as the closer tile, it tries (6, 6), then (6, 5), then (5, 6).
        for (const Spot next : {closer, {closer.X, at.Y}, {at.X, closer.Y}}) // or around what is in the way
            if (MoveClone(clone, next)) break;
    }
}
void Field::StepClone(CloneOf& clone) {
    if (now >= clone.RestsFrom) clone.Recover();
    // Players come before monsters: PreyOf is only asked when there is no player to fight.
    Target foe{.Person = FoeOf(clone)};
    if (!foe) foe.Monster = PreyOf(clone);
    // Hunters keep the home where they were called; the others take it along with their master.
    if (clone.Orders.Role != CloneRole::Hunts) FollowMaster(clone);
    if (!foe) return StayAtHome(clone);
    const int range = world.Jobs.at(clone.Master->Self->Job).Range;
    WalkTo(clone, foe.At(), range);
    if (clone.At.StepsTo(foe.At()) > range) return;
    // Set before the blow is rolled, so a miss counts as a strike as well.
    clone.HasStruck = true;
    if (foe.Person)
        StrikePlayer(clone, *foe.Person);
    else
        StrikePrey(clone, *foe.Monster);
}

void Field::StrikePlayer(CloneOf& clone, Player& foe) {
    const Hero& hero = *clone.Master->Self;
    const HeroStats stats = foe.Self->Stats(world);
    const int defence = stats.Defence[static_cast<size_t>(world.Jobs.at(hero.Job).Attacks)];
    // The empty braces stand for the striker's buffs, so the clone's own buffs don't change this
    // roll. Its luck stays at the default too.
    const Swing swing = SwingOf(hero, Target{.Person = &foe}.LifeWithShield(),
                                [&] { return Roll(clone.Orders.Stats.Attack, defence, {}, foe.Self->Buffs); });
    Land(foe, *clone.Master, swing, &clone);
}
void Field::StrikePrey(CloneOf& clone, Npc& prey) {
    const Hero& hero = clone.Body();
    const int defence = StrengthOf(prey, *clone.Master).DefenceAgainst(world.Jobs.at(hero.Job).Attacks);
    const Swing swing = SwingOf(hero, prey.Hp, [&] {
        Blow blow = Roll(clone.Orders.Stats.Attack, defence, {}, prey.Buffs);
        blow.Damage = Felt(prey, *clone.Master, blow.Damage);
        return blow;
    });
    Land(prey, *clone.Master, swing, &clone);
}

bool Field::FightClone(Npc& npc) {
    if (npc.Clone == 0) return false;
    const auto found = clones.find(npc.Clone);
    // The clone was dismissed or has fallen. The monster forgets it but keeps its owner, and false
    // tells the caller that no clone holds it any more.
    if (found == clones.end() || found->second.Life == 0) {
        npc.Clone = 0;
        SetOwner(npc.Id, npc.Owner, 0);
        return false;
    }
    CloneOf& clone = found->second;
    if (!Reaches(npc, clone.At)) {
        if (now >= npc.NextStepAt) WalkTowards(npc, clone.At, true);
        // True even while the monster waits for its next step, because it is still busy with the
        // clone.
        return true;
    }
    if (now < npc.AttacksAt) return true;
    npc.RestAfterBlow(now);
    Land(clone, npc, Roll(npc.Kind->Attack, clone.DefenceAgainst(npc.Kind->Attacks), npc.Buffs, clone.Buffs));
    return true;
}
void Field::Land(CloneOf& victim, const Npc& by, Blow blow) {
    Deal(by, {.Clone = &victim}, blow);
    if (victim.Life == 0) TellAbout(victim.Id, DeathOf(victim.Id, {.By = by.Id, .Row = by.Kind->Index}));
}

// --- Players who attack clones

// Whoever can attack the master can attack his clone.
bool Field::MayFight(const Player& player, const CloneOf& clone) const {
    // The check on the master covers his tile but not the clone's, which may be some tiles away
    // and is tested here.
    return !clone.IsCompanion() && clone.Life > 0 && MayFight(player, *clone.Master) && !map.IsSafe(clone.At);
}
void Field::TakeLife(CloneOf& clone, uint32_t damage) {
    constexpr int64_t PauseMs = 5000;
    // Each blow moves the pause on, so StepClone lets the clone recover only after 5 seconds
    // without one.
    clone.RestsFrom = now + PauseMs;
    clone.Life = std::max(0, clone.Life - static_cast<int>(damage));
}

} // namespace Server
