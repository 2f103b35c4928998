/*
 * Plays a character by sending the requests of a client to the server and reading its answers, in
 * time that the test moves on. Prepare comes first, because the gear, skills and potions that it
 * collects are what a fight uses. A fight then runs in ticks: he first drinks or steps out of
 * marked tiles, and otherwise walks up to the foe and strikes. All deadlines, such as walksAt,
 * strikesAt and those of skills and potions, are compared with the same clock, now, which starts
 * at 0 in each fight.
 */
#include "Fighter.h"

#include "protocol/PackedDetails.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Items.h"
#include "server/Hero.h"

void Fighter::Prepare(int level, int way) {
    job = PersonDetail::Job.In(Own._PC_Info.dwDetail);
    // The level must be raised before the rest, as gear, points and skills all depend on it.
    Order(Level, level);
    const List<CP_Equip> gear = BuyGear(level);
    SpendPoints(level);
    LearnSkills(level);
    constexpr int LevelOfWay = 20;
    // A way of 0 means that he has chosen none.
    if (way != 0) Order(OperatorOrder::SetSkillLevel, way, LevelOfWay);
    soup = BuyPotions(ItemDetailType::HEALTHPOTION, Item_Option::ITO_HP_RECOVERY, level);
    pills = BuyPotions(ItemDetailType::MANAPOTION, Item_Option::ITO_MP_RECOVERY, level);
    PutOnly(gear);
    Settle();
    // All 40 rounds are run, 200 seconds of the server's time, without a look at his life.
    constexpr int Recoveries = 40, RecoveryMs = 5000; // until his life is full again
    for (int i = 0; i < Recoveries; i++) {
        server.Pass(RecoveryMs);
        Settle();
    }
}

List<CP_Equip> Fighter::BuyGear(int level) {
    // At level 30 he takes pieces of the levels 21 to 30, the best for each place.
    constexpr int MostBelow = 9; // how many levels below his own a piece may be
    List<CP_Equip> gear;
    for (const auto& [place, item] : BestGear(job, level - MostBelow, level)) {
        gear.Add({});
        gear.Last().iIndex = place;
        gear.Last().u64ItemUnique = Give(item->Index);
    }
    return gear;
}
// Two thirds of the points make his blows stronger, the others give him life.
void Fighter::SpendPoints(int level) {
    // The division rounds down and life gets the remainder, so that the sum is always the number
    // of points sent: 50 points become 33 and 17. At level 1 there are none.
    const int points = Server::Hero::PointsPerLevel * (level - 1), strong = points * 2 / 3;
    CP_CharStatUp stats;
    switch (TheWorld().Jobs.at(job).Attacks) {
    case Server::Power::Melee: stats._iSTR = strong; break;
    case Server::Power::Ranged: stats._iDEX = strong; break;
    default: stats._iINT = strong; break;
    }
    stats._iCON = points - strong;
    stats._iAddStat = points;
    Send(stats);
}
void Fighter::LearnSkills(int level) {
    server.Pass(SecondMs); // the techniques of his level come by themselves
    for (const auto& [index, skill] : TheWorld().Skills) {
        if (!skill.IsFor(job) || skill.Does != Server::Effect::Damage || skill.Grade == 0) continue;
        // At level 30 this is 2 + 30 / 6 = 7, unless the skill has fewer levels.
        const int affordable = std::min(skill.Levels.Count(), 2 + level / 6);
        // A skill joins the rotation of GoAndStrike only once the server has accepted it.
        if (RaiseSkill(index, affordable).iResult == SUCCESS) skills.Add(index); // other skills are taught by books
    }
}
// Those potions that restore the most among all that he may drink.
Fighter::Potion Fighter::BuyPotions(ItemDetailType kind, Item_Option gain, int level) {
    const Server::ItemKind* best = nullptr;
    for (const auto& [index, item] : TheWorld().Items)
        if (item.Is(kind) && item.Special == 0 && item.MainPotionFrom <= level &&
            (!best || item.Stat(ToInt(gain)) > best->Stat(ToInt(gain))))
            best = &item;
    // Stack is the unique number of the 500 potions, which Drink must name along with the kind.
    return {.Item = best->Index, .Stack = Give(best->Index, 500)};
}
// Takes off all that he wears, and puts on this gear.
void Fighter::PutOnly(const List<CP_Equip>& gear) {
    for (const ItemInfo_New& item : Own.ItemLiveData) {
        CP_Dequip piece;
        piece.u64ItemUnique = item.i64unique;
        // A unique number of 0 marks an empty place.
        if (item.i64unique != 0) Send(piece);
    }
    for (const CP_Equip& piece : gear) {
        Send(piece);
        // Each answer tells the power with the gear worn so far, so the last one leaves the power
        // of the whole set.
        if (const auto worn = Await<SP_myEquip>())
            Strength = worn->balanceInfo._i32PartsArray[ToInt(BALANCE_POWER_PARTS32::BATTLE_POINT)];
    }
}

Fighter::Outcome Fighter::Fight(int kind, Spot home, Manner manner) {
    return FightOne(Nearest(kind), home, manner);
}
Fighter::Outcome Fighter::FightOne(uint32_t foe, Spot home, Manner manner, int longestMs) {
    boss = foe;
    battleground = home;
    EXPECT_NE(boss, 0u);
    Begin(manner);
    places[boss] = KnownSpotOf(boss);
    Listen();
    for (; now < longestMs && !isOver; now += Tick) {
        WaitForTick();
        soFar.Seconds = static_cast<int>(now / 1000);
        // Drinking doesn't cost him the tick, but stepping aside does. A reach of at least 1 lets
        // classes with a range of 0 strike from the next tile.
        if (!CaresForHimself()) GoAndStrike(boss, std::max(1, TheWorld().Jobs.at(job).Range));
    }
    soFar.FoeHasGone = bossHasGone;
    // If both fall, the fight isn't won.
    soFar.IsWon = bossHasFallen && life > 0;
    soFar.WholeLife = mostLife;
    soFar.PercentLeft = mostLife > 0 ? life * 100 / mostLife : 0;
    return soFar;
}

bool Fighter::SeesBossRecover() {
    constexpr int PauseMs = 8000; // a little less than the pause after which monsters recover whom nobody fights
    server.Pass(PauseMs);
    // The answer to the ping marks the end of what the server sent during the pause. An update of
    // the boss's life that comes before it counts as recovery; the boss is the foe of the last
    // FightOne.
    Send(CP_Ping());
    while (const std::string* answer = Next()) {
        if (IdOf(*answer) == SP_Ping::ProtocolId) break;
        if (IdOf(*answer) == SP_UpdateHP_MP_NPC::ProtocolId && As<SP_UpdateHP_MP_NPC>(*answer).uFieldUnique == boss)
            return true;
    }
    return false;
}

void Fighter::Begin(Manner manner) {
    stepsAside = manner == StepsAside;
    isOver = bossHasFallen = bossHasGone = false;
    refusals = 0;
    soFar = {};
    marks.Clear();
    // With all deadlines at 0, he may walk, strike and drink in the first tick.
    now = walksAt = strikesAt = soup.ReadyAt = pills.ReadyAt = 0;
    skillsReadyAt.clear();
    nextSkill = 0;
}

bool Fighter::CaresForHimself() {
    constexpr int ReactsAfterMs = 900;   // to a mark
    constexpr int Weak = 60, Tired = 60; // he drinks with less than this percentage of his life, or with less energy
    // His full life is taken to be the highest value seen so far.
    mostLife = std::max(mostLife, life);
    marks.RemoveAll([&](const Mark& mark) { return now > mark.EndsAt; });
    // Multiplying instead of dividing avoids rounding: of 1000 life, he drinks at 599 but not yet
    // at 600. Energy is compared as it stands, not as a percentage.
    if (life * 100 < mostLife * Weak) Drink(soup);
    if (energy < Tired) Drink(pills);
    // A mark seen at 2000 ms moves him from 2900 ms on; until then he goes on fighting inside it.
    // Once he moves, he avoids the other marks as well, however new they are.
    const auto threatens = [&](const Mark& mark) { return mark.Has(At) && now >= mark.SeenAt + ReactsAfterMs; };
    if (!stepsAside || !marks.Find(threatens)) return false;
    GoWhere([&](Spot at) { return !IsMarked(at); });
    return true;
}

void Fighter::GoAndStrike(uint32_t foe, int reach) {
    // How long a hit of a blow and a skill take, and how long he then stands before he can walk.
    constexpr int HitMs = 1400, SkillMs = 1000, StandsMs = 500;
    const Spot goal = places[foe];
    if (goal.StepsTo(At) > reach)
        return GoWhere([&](Spot at) { return at.StepsTo(goal) <= reach && !(stepsAside && IsMarked(at)); });
    if (now < strikesAt) return;
    // He can walk again before he can strike again, which leaves him time to step aside between
    // two blows.
    walksAt = now + StandsMs;
    const int skill = skills.Has(nextSkill) ? skills[nextSkill] : 0;
    // The place after the last skill stands for a plain blow: with two skills the order is skill,
    // skill, blow. A skill that isn't ready loses its turn to a plain blow, too.
    nextSkill = (nextSkill + 1) % (skills.Count() + 1);
    const auto carriesIntoDanger = [&] {
        return stepsAside && !marks.Empty() && TheWorld().Skills.at(skill).At(1).Dash > 0;
    };
    // The check for 0 must come first, since the others look the skill up. A skill not used yet in
    // this fight has a deadline of 0 and is ready.
    if (skill != 0 && now >= skillsReadyAt[skill] && !carriesIntoDanger()) {
        strikesAt = now + SkillMs;
        Cast(skill, foe);
        skillsReadyAt[skill] = now + TheWorld().Skills.at(skill).At(1).PauseMs;
    } else {
        // A class with two hits in a blow is busy for 2800 ms.
        strikesAt = now + HitMs * TheWorld().Jobs.at(job).Hits;
        Strike(foe);
    }
}

void Fighter::Drink(Potion& potion) {
    constexpr int PauseMs = 3000;
    if (now < potion.ReadyAt) return;
    potion.ReadyAt = now + PauseMs;
    CP_ItemUse request;
    request.ItemIndex = potion.Item;
    request.u64ItemUnique = potion.Stack;
    request.ItemCount = 1;
    Send(request);
}

void Fighter::GoWhere(const std::function<bool(Spot)>& isThere) {
    // He goes one tile at a time and searches the way anew for the next, so he follows a foe or a
    // mark that has changed.
    if (now >= walksAt) walksAt = now + StepWhere(isThere);
}

void Fighter::Walk(Spot to) {
    CP_Move request;
    request._position = request._TargetPoition = to.Packed();
    Send(request);
    for (const std::string* answer = Next(); answer; answer = Next()) {
        // Answers to other things that arrive meanwhile are noted as well, or the fight would miss
        // them.
        Note(IdOf(*answer), *answer);
        if (IdOf(*answer) == SP_Move::ProtocolId && As<SP_Move>(*answer).dwFieldUnique == Own.dwFieldUnique) return;
    }
}

int Fighter::StepWhere(const std::function<bool(Spot)>& isThere) {
    constexpr int Farthest = 40; // tiles
    constexpr int StraightMs = 300, SlantingMs = 420;
    const auto canGoOver = [&](Spot tile) {
        return tile.StepsTo(At) <= Farthest && !IsTaken(tile) && TheWorld().Maps.at(Map).IsWalkable(tile);
    };
    // A breadth-first search from his own tile: the first tile found that fits is one of the
    // nearest in steps. Keeping the first step for each tile saves tracing the way back.
    std::map<std::pair<int, int>, Spot> first{{{At.X, At.Y}, At}}; // the first step of the way to each tile
    List<Spot> open{At};
    for (int i = 0; i < open.Count(); i++) {
        // Both are copies, because open and first grow further down in the loop.
        const Spot at = open[i], begun = first.at({at.X, at.Y});
        // His own tile is tested first. If it fits already, he sends a move to where he stands.
        if (isThere(at)) {
            const bool isSlanting = begun.X != At.X && begun.Y != At.Y;
            Walk(begun);
            return isSlanting ? SlantingMs : StraightMs;
        }
        List<Spot> around;
        for (int x = -1; x <= 1; x++)
            for (int y = -1; y <= 1; y++) around.Add({at.X + x, at.Y + y});
        // Among ways of equal length, those near the battleground are tried first, so he doesn't
        // drift away from it. The sort must not replace the order of the search, so it covers just
        // the neighbours of one tile.
        std::ranges::stable_sort(around, {}, [&](Spot to) { return to.StepsTo(battleground); });
        for (const Spot to : around) {
            if (first.contains({to.X, to.Y}) || !canGoOver(to)) continue;
            // A neighbour of his own tile is itself the first step; tiles farther away inherit the
            // step of the tile they were reached from.
            first[{to.X, to.Y}] = at == At ? to : begun;
            open.Add(to);
        }
    }
    // Nothing within reach fits, so he stays and may try again after the time of a straight step.
    return StraightMs;
}

bool Fighter::IsTaken(Spot at) const {
    // The foe's tile is in places, too, so he stops beside it and never plans a way through it.
    return std::ranges::any_of(places, [&](const auto& one) { return one.second == at; });
}

bool Fighter::IsMarked(Spot at) {
    return marks.Find([&](const Mark& mark) { return mark.Has(at); }) != nullptr;
}
