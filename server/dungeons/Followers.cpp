#include "server/dungeons/Followers.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/Growth.h"
#include "server/Invented.h"
#include "server/castles/Siege.h"
#include "server/dungeons/Places.h"
#include "server/field/Villains.h"
#include "server/social/Parties.h"

namespace Server {

namespace {
// Somebody who is to go along.
struct Follower {
    std::string Name;
    int Job = 1, Gender = 0;
};

constexpr int WeaponPlace = 4; // the places before it are for armour
// The items that companions can wear.
struct Wardrobe {
    explicit Wardrobe(const World& world) {
        for (const auto& [index, item] : world.Items)
            if (item.IsWorn && item.Place <= WeaponPlace && item.Seconds == 0) All.Add(&item);
    }
    List<const ItemKind*> All;
};
// His character, with the best clothes for his class and level.
std::shared_ptr<Hero> Equip(const World& world, const Follower& who, int level) {
    const auto hero = std::make_shared<Hero>();
    hero->Name = who.Name;
    hero->Job = who.Job;
    hero->Gender = who.Gender;
    hero->Level = level;
    std::map<int, const ItemKind*> best; // the best item for each place
    for (const ItemKind* item : world.Of<Wardrobe>().All) {
        const ItemKind*& worn = best[item->Place];
        if (hero->CanWear(*item) && (!worn || item->Level > worn->Level)) worn = item;
    }
    uint64_t unique = 0;
    for (const auto& [place, item] : best) {
        if (!item) continue;
        hero->Items.Add({.Unique = ++unique, .Index = item->Index});
        hero->Worn[0].at(static_cast<size_t>(place)) = unique;
    }
    // Two of three points go to the stat for his kind of attack; the first stats are in the order of Power. The others
    // go to CON.
    hero->Spent.at(static_cast<size_t>(world.Jobs.at(hero->Job).Attacks)) = 2 * (level - 1);
    hero->Spent.at(static_cast<size_t>(CHARACTER_STAT::CON)) = level - 1;
    return hero;
}

struct InvitedMate {
    uint32_t Unique = 0; // who goes along; 0: nobody
};
const Clan::Member* MateOf(Hero& hero) { // null when nobody goes along
    const uint32_t who = hero.Of<InvitedMate>().Unique;
    return who != 0 && hero.OwnClan ? hero.OwnClan->Find(who) : nullptr;
}

// How many others fight beside whoever is alone in a place for several players.
int CompanyIn(const DungeonKind& place) {
    switch (place.Type) {
    case Enum_DungeonType::BossRaid:
    case Enum_DungeonType::MunpaRaid:
    case Enum_DungeonType::Party: return 2;
    case Enum_DungeonType::Cooper: return 3;
    default: return 0;
    }
}
bool IsAlone(GameServer& server, const Session& session) {
    const Visit& visit = session.Playing->Self->Dungeon;
    return std::ranges::none_of(server.Players(), [&](const Session* other) {
        return other != &session && other->Channel == session.Channel &&
               other->Playing->Self->Dungeon.Place == visit.Place;
    });
}
Follower Stranger(int number) {
    constexpr int Swordsman = 7, Doctor = 9, Archer = 4; // by their numbers in Invented::People
    static_assert(Invented::JobOf(Swordsman) == static_cast<int>(PCJob::SwordsMan) &&
                  Invented::JobOf(Doctor) == static_cast<int>(PCJob::Doctor) &&
                  Invented::JobOf(Archer) == static_cast<int>(PCJob::Archer));
    constexpr std::array strangers{Swordsman, Doctor, Archer};
    const int person = strangers.at(static_cast<size_t>(number));
    return {Invented::People[person], Invented::JobOf(person), Invented::GenderOf(person)};
}

List<Follower> CompanyOf(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const DungeonKind* place = hero.Dungeon.Place;
    const int wanted = place && IsAlone(server, session) ? CompanyIn(*place) : 0;
    // An invited member also comes along over land and into hunting grounds, but not to war and not into exile.
    const bool isHunting = place ? place->Type == Enum_DungeonType::Dungeon : hero.Map != CastleMap;
    const Clan::Member* mate = MateOf(hero);
    List<Follower> company;
    if (mate && (wanted > 0 || (isHunting && !IsExiled(hero)))) company.Add({mate->Name, mate->Job, mate->Gender});
    while (company.Count() < wanted) company.Add(Stranger(company.Count()));
    return company;
}
const EachSecond keepsCompany([](GameServer& server, Session& session) {
    constexpr int Lost = 20; // tiles: whoever is farther away is replaced by a new one beside the player
    Player& player = *session.Playing;
    Field& field = server.FieldOf(session);
    const List<Follower> wanted = CompanyOf(server, session);
    std::set<std::string> there;
    bool hasChanged = false;
    for (const Field::Companion& each : field.CompanionsOf(player)) {
        const std::string& name = each.Self->Name;
        if (std::ranges::count(wanted, name, &Follower::Name) > 0 && each.At.StepsTo(player.Self->At) <= Lost) {
            there.insert(name);
            continue;
        }
        field.DismissClone(each.Id);
        hasChanged = true;
    }
    for (const Follower& each : wanted) {
        if (there.contains(each.Name)) continue;
        field.BringCompanion(player, Equip(server.world, each, player.Self->Level));
        hasChanged = true;
    }
    if (hasChanged) ListCompanions(server, session);
});
} // namespace

bool TakeMateAlong(Session& session, const Clan::Member& mate) {
    Hero& hero = *session.Playing->Self;
    if (MateOf(hero)) return false;
    hero.Of<InvitedMate>().Unique = mate.Unique;
    return true;
}
bool SendMateHome(Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!MateOf(hero)) return false;
    hero.Of<InvitedMate>() = {};
    return true;
}

} // namespace Server
