#include "Fighter.h"

#include "protocol/enums/GameState.h"
#include "protocol/enums/Items.h"
#include "server/Table.h"
#include "server/field/BossMove.h"

void Fighter::Prepare(int level, int way) {
    Order(Level, level);
    const List<CP_Equip> gear = BuyGear(level);
    SpendPoints(level);
    LearnSkills(level);
    if (way != 0) Order(OperatorOrder::SetSkillLevel, way, 20);
    soup = BuyPotions(ItemDetailType::HEALTHPOTION, Item_Option::ITO_HP_RECOVERY, level);
    pills = BuyPotions(ItemDetailType::MANAPOTION, Item_Option::ITO_MP_RECOVERY, level);
    PutOnly(gear);
    Settle();
    for (int i = 0; i < 40; i++) { // until he is whole again
        server.Pass(5000);
        Settle();
    }
}

// The best armour and the best weapon of his last ten levels.
List<CP_Equip> Fighter::BuyGear(int level) {
    std::map<int, const Server::ItemKind*> best; // by place
    for (const auto& [index, item] : TheWorld().Items) {
        constexpr int Weapon = ToInt(ItemEquipPos_New::ITEM_POS_WEAPON); // places before it are armour
        if (!item.IsWorn || item.Place > Weapon || item.Level > level || item.Level < level - 9 || !item.IsFor(job))
            continue;
        const Server::ItemKind*& worn = best[item.Place];
        if (!worn || item.Level > worn->Level) worn = &item;
    }
    List<CP_Equip> gear;
    for (const auto& [place, item] : best) {
        gear.Add({});
        gear.Last().iIndex = place;
        gear.Last().u64ItemUnique = Give(item->Index);
    }
    return gear;
}
// Two thirds make his blows stronger, the rest himself.
void Fighter::SpendPoints(int level) {
    const int points = 3 * (level - 1), strong = points * 2 / 3;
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
    server.Pass(1100); // the techniques of his level come by themselves
    for (const auto& [index, skill] : TheWorld().Skills) {
        if (!(skill.Jobs >> (job - 1) & 1) || skill.Does != Server::Effect::Damage || skill.Grade == 0) continue;
        const int affordable = std::min(skill.Levels.Count(), 2 + level / 6);
        if (RaiseSkill(index, affordable).iResult == SUCCESS) skills.Add(index); // others are taught by books
    }
}
// Those that give the most of what he may drink; the item and its stack.
std::pair<int, uint64_t> Fighter::BuyPotions(ItemDetailType kind, Item_Option gain, int level) {
    const Server::ItemKind* best = nullptr;
    for (const auto& [index, item] : TheWorld().Items)
        if (item.Is(kind) && item.Special == 0 && item.MainPotionFrom <= level &&
            (!best || item.Stat(ToInt(gain)) > best->Stat(ToInt(gain))))
            best = &item;
    return {best->Index, Give(best->Index, 500)};
}
// In place of what he has begun in.
void Fighter::PutOnly(const List<CP_Equip>& gear) {
    for (const ItemInfo_New& item : Own.ItemLiveData) {
        CP_Dequip piece;
        piece.u64ItemUnique = item.i64unique;
        if (item.i64unique != 0) Send(piece);
    }
    for (const CP_Equip& piece : gear) {
        Send(piece);
        if (const auto worn = Await<SP_myEquip>())
            Strength = worn->balanceInfo._i32PartsArray[ToInt(BALANCE_POWER_PARTS32::BATTLE_POINT)];
    }
}

Fighter::Outcome Fighter::Fight(int kind, Spot home, bool stepsAside) {
    return FightOne(Nearest(kind), home, stepsAside);
}
Fighter::Outcome Fighter::FightOne(uint32_t foe, Spot home, bool stepsAside, int patience) {
    Outcome outcome;
    boss = foe;
    lair = home;
    EXPECT_NE(boss, 0u);
    Begin();
    places[boss] = SpotOf(boss);
    Listen();
    const auto isBeside = [&](Spot at, const std::map<uint32_t, Spot>& things, int tiles) {
        const auto isNear = [&](const auto& thing) { return thing.second.StepsTo(at) <= tiles; };
        return !IsMarked(at) && std::ranges::any_of(things, isNear);
    };
    const auto isByStone = [&](Spot at) { return isBeside(at, stones, 2); };
    const auto isByEmber = [&](Spot at) { return isBeside(at, embers, 1); };
    int lain = 0;
    for (; now < patience && !isOver; now += Tick) {
        WaitForTick();
        for (const auto& [companion, left] : Company) lain += left <= 0;
        outcome.Seconds = static_cast<int>(now / 1000);
        if (CaresForHimself(stepsAside) || (stepsAside && now < letsGoUntil)) continue;
        if (stepsAside && !stones.empty() && now >= openUntil && !isByStone(At)) { // he comes there
            if (now >= walksAt) walksAt = now + StepTowards(isByStone);
            continue;
        }
        if (stepsAside && !embers.empty()) { // trodden out one after the other
            if (now >= walksAt) walksAt = now + StepTowards(isByEmber);
            continue;
        }
        const uint32_t next = stepsAside && !guards.empty() ? *guards.begin() : boss;
        GoAndStrike(next, std::max(1, TheWorld().Jobs.at(job).Range), stepsAside);
    }
    outcome.HasGone = isOver && hasGone;
    outcome.IsWon = isOver && life > 0 && !hasGone;
    outcome.Whole = whole;
    outcome.Kept = kept;
    outcome.Lesson = lesson;
    outcome.LifeLeft = whole > 0 ? life * 100 / whole : 0;
    const int64_t ticks = now / Tick * static_cast<int64_t>(Company.size());
    outcome.Lain = ticks > 0 ? static_cast<int>(lain * 100 / ticks) : 0;
    return outcome;
}

bool Fighter::SeesBossRecover() {
    server.Pass(8000);
    Send(CP_Ping());
    while (const std::string* answer = Next()) {
        if (IdOf(*answer) == SP_Ping::ProtocolId) break;
        if (IdOf(*answer) == SP_UpdateHP_MP_NPC::ProtocolId && As<SP_UpdateHP_MP_NPC>(*answer).uFieldUnique == boss)
            return true;
    }
    return false;
}

void Fighter::Begin() {
    isOver = hasGone = false;
    lesson.clear();
    refusals = kept = 0;
    marks.Clear();
    stones.clear();
    guards.clear();
    embers.clear();
    openUntil = letsGoUntil = gathersUntil = standsUntil = 0;
    isGuarded = savesSkills = isCareful = false;
    now = walksAt = strikesAt = drinksAt = swallowsAt = 0;
    ready.clear();
    next = 0;
}

bool Fighter::CaresForHimself(bool stepsAside) {
    constexpr int Reacts = 900, DrinkMs = 3000;
    whole = std::max(whole, life);
    marks.RemoveAll([&](const Mark& mark) { return now > mark.EndsAt; });
    if (life * 100 < whole * 60 && now >= drinksAt) {
        Drink(soup);
        drinksAt = now + DrinkMs;
    }
    if (energy < 60 && now >= swallowsAt) {
        Drink(pills);
        swallowsAt = now + DrinkMs;
    }
    const auto threatens = [&](const Mark& mark) { return mark.Has(At) && now >= mark.SeenAt + Reacts; };
    if (!stepsAside || !marks.Find(threatens)) return false;
    if (now >= walksAt) walksAt = now + StepTowards([&](Spot at) { return !IsMarked(at); });
    return true;
}

void Fighter::GoAndStrike(uint32_t foe, int reach, bool stepsAside) {
    constexpr int HitMs = 1400, SkillMs = 1000, StandsMs = 500;
    const Spot goal = places[foe];
    if (goal.StepsTo(At) > reach) {
        const auto isNear = [&](Spot at) { return at.StepsTo(goal) <= reach && !(stepsAside && IsMarked(at)); };
        if (now >= walksAt) walksAt = now + StepTowards(isNear);
        return;
    }
    if (now < strikesAt) return;
    walksAt = now + StandsMs;
    const int skill = skills.Has(next) ? skills[next] : 0;
    const bool leadsBack =
        skill != 0 && TheWorld().Skills.at(skill).At(1).Dash > 0 && stepsAside && (!marks.Empty() || now < standsUntil);
    const bool isSaved = stepsAside && savesSkills && now >= gathersUntil;
    if (skill != 0 && now >= ready[skill] && !leadsBack && !isSaved) {
        strikesAt = now + SkillMs;
        Cast(skill, foe);
        ready[skill] = now + TheWorld().Skills.at(skill).At(1).PauseMs;
    } else {
        strikesAt = now + HitMs * TheWorld().Jobs.at(job).Hits;
        Strike(foe);
    }
    next = (next + 1) % (skills.Count() + 1);
}

void Fighter::Drink(const std::pair<int, uint64_t>& potion) {
    CP_ItemUse request;
    request.ItemIndex = potion.first;
    request.u64ItemUnique = potion.second;
    request.ItemCount = 1;
    Send(request);
}

void Fighter::Walk(Spot to) {
    CP_Move request;
    request._position = request._TargetPoition = to.Packed();
    Send(request);
    for (const std::string* answer = Next(); answer; answer = Next()) {
        Note(IdOf(*answer), *answer);
        if (IdOf(*answer) == SP_Move::ProtocolId && As<SP_Move>(*answer).dwFieldUnique == Own.dwFieldUnique) return;
    }
}

int Fighter::StepTowards(const std::function<bool(Spot)>& isThere) {
    constexpr int Farthest = 40, StraightMs = 300, SlantingMs = 420;
    if (now < standsUntil) return StraightMs;
    std::map<std::pair<int, int>, Spot> first{{{At.X, At.Y}, At}};
    List<Spot> open{At};
    for (int i = 0; i < open.Count(); i++) {
        const Spot at = open[i], begun = first.at({at.X, at.Y});
        if (isThere(at)) {
            const bool isSlanting = begun.X != At.X && begun.Y != At.Y;
            Walk(begun);
            return isSlanting ? SlantingMs : StraightMs;
        }
        List<Spot> around;
        for (int x = -1; x <= 1; x++)
            for (int y = -1; y <= 1; y++) around.Add({at.X + x, at.Y + y});
        std::ranges::stable_sort(around, {}, [&](Spot to) { return to.StepsTo(lair); }); // not to stray
        for (const Spot to : around)
            if (to.StepsTo(At) <= Farthest && !(isCareful && IsMarked(to) && !IsMarked(At)) && !IsTaken(to) &&
                TheWorld().Maps.at(Map).IsWalkable(to) && first.try_emplace({to.X, to.Y}, at == At ? to : begun).second)
                open.Add(to);
    }
    return StraightMs;
}

bool Fighter::IsTaken(Spot at) const {
    return std::ranges::any_of(places, [&](const auto& one) { return one.second == at; });
}

bool Fighter::IsMarked(Spot at) {
    return marks.Find([&](const Mark& mark) { return mark.Has(at); }) != nullptr;
}

void Fighter::WaitForTick() {
    Listen();
    server.Pass(Tick);
    Listen();
}

void Fighter::Listen() {
    Send(CP_Ping());
    while (const std::string* answer = Next()) {
        if (IdOf(*answer) == SP_Ping::ProtocolId) return;
        Note(IdOf(*answer), *answer);
    }
}

void Fighter::Note(uint16_t id, const std::string& answer) {
    if (id == SP_UpdateMyHP_MP_PC::ProtocolId) {
        const auto news = As<SP_UpdateMyHP_MP_PC>(answer);
        life = news.iCurHP;
        energy = news.iCurMP;
    } else if (id == SP_Attack::ProtocolId) {
        const auto news = As<SP_Attack>(answer);
        if (news.dwFieldUnique == Own.dwFieldUnique)
            refusals = news._result == ENUM_ALL_ERROR_ATTACK_NOT_TARGET ? refusals + 1 : 0;
        if (refusals >= 5) places[boss] = lair; // it has gone home
    } else if (id == SP_Move::ProtocolId) {     // some skills carry him to the boss
        const auto news = As<SP_Move>(answer);
        if (news.dwFieldUnique != Own.dwFieldUnique) return Hear(id, answer);
        At = Spot::Of(news._poition);
        const auto comes = [&](const Mark& mark) { return mark.Has(At) && now + Tick < mark.EndsAt; };
        if (news._result == ENUM_ALL_ERROR_MOVE_TILE_MOVE_DEBUFF && marks.Find(comes)) ++kept;
    } else if (id == SP_NPCMove::ProtocolId) {
        const auto news = As<SP_NPCMove>(answer);
        places[news.dwFieldUnique] = Spot::Of(news._position);
    } else if (id == SP_NPCAppear::ProtocolId) {
        const auto news = As<SP_NPCAppear>(answer);
        places[news.dwFieldUnique] = Spot::Of(news._position);
        if (news._NpcIndex == Glow) embers[news.dwFieldUnique] = places[news.dwFieldUnique];
        if (news._NpcIndex == Stone) stones[news.dwFieldUnique] = places[news.dwFieldUnique];
        if (isGuarded && news.dwFieldUnique != boss && TheWorld().Npcs.at(news._NpcIndex).IsMonster)
            guards.insert(news.dwFieldUnique);
    } else if (id == SP_DeadInfos::ProtocolId) {
        lesson = As<SP_DeadInfos>(answer).strKillMsg.Text();
    } else if (id == SP_Die::ProtocolId) {
        const uint32_t dead = As<SP_Die>(answer).dwFieldUnique_die;
        places.erase(dead);
        guards.erase(dead);
        isOver |= dead == boss || dead == Own.dwFieldUnique;
    } else if (id == SP_DisAppear::ProtocolId) {
        const uint32_t gone = As<SP_DisAppear>(answer).dwFieldUnique;
        guards.erase(gone);
        embers.erase(gone);
        if (gone != boss) places.erase(gone);
        if (stones.erase(gone) > 0) openUntil = now + OpenMs;
        if (!isOver && gone == boss) isOver = hasGone = true;
    } else if (id == SP_Party_Info::ProtocolId) {
        const auto news = As<SP_Party_Info>(answer);
        if (const auto one = Company.find(news.dwMemberUnique); one != Company.end()) one->second = news.iValue;
    } else if (id == SP_DEBUFF::ProtocolId) {
        const auto news = As<SP_DEBUFF>(answer);
        const bool isDizzy = news.i32Debuff == Server::BossMove::Dizzy && news.uRemainTime > 0;
        if (isDizzy) marks.RemoveAll([&](const Mark& mark) { return mark.By == news.uFieldUnique; }); // it won't come
    } else if (id == SP_Skill::ProtocolId) {
        Expect(As<SP_Skill>(answer));
    }
    Hear(id, answer);
}

void Fighter::Expect(const SP_Skill& news) {
    if (!places.contains(news.dwFieldUnique1) || news.Type != 0) return;
    const Server::SkillKind::Level& skill = TheWorld().Skills.at(static_cast<int>(news.iSkillIndex)).At(1);
    const Server::Table::Row* row =
        TheWorld().ClientTable("SkillInfo").Find({{"skill", static_cast<int>(news.iSkillIndex)}});
    const int tiles = std::max(skill.AroundUser, skill.AroundTarget);
    // Skills of bosses in later steps of raids, whose texts tell a player what to do.
    enum {
        CallsGuards = 4013,
        Darkens,
        Mirrors,
        Rams,
        Gathers,
        Watches = 4023,
        Whirls,
        RaisesBlade = 4030,
        GathersLess = 4032
    };
    const int64_t comesAt = now + row->Int("time 1");
    isCareful |= news.iSkillIndex >= CallsGuards;
    switch (static_cast<int>(news.iSkillIndex)) {
    case CallsGuards: isGuarded = true; return;
    case Watches: standsUntil = comesAt; return;
    case Whirls:
    case Darkens:
        return void(marks.Add({news.dwFieldUnique1, places[news.dwFieldUnique1], tiles, now, comesAt,
                               Spot::Of(news._position), skill.AroundTarget}));
    case RaisesBlade:
    case Mirrors: letsGoUntil = comesAt; return;
    case GathersLess:
    case Gathers:
        gathersUntil = comesAt;
        savesSkills = true;
        return;
    default: break;
    }
    if (tiles > 0)
        marks.Add({news.dwFieldUnique1, skill.AroundUser > 0 ? places[news.dwFieldUnique1] : Spot::Of(news._position),
                   tiles, now, comesAt});
}
