// Companions in places for several players: they come to whoever is there alone, until another player comes. The other
// reasons for company have files of their own.
#include "server/dungeons/Followers.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/Growth.h"
#include "server/Invented.h"
#include "server/dungeons/InvitedMates.h"
#include "server/dungeons/Places.h"
#include "server/field/Looks.h"
#include "server/social/Parties.h"

namespace Server {

namespace {
constexpr int WeaponPlace = 4; // the places before it are for armour
// Looks of transforms that players can have, too.
enum Disguise { Wanderer = 101, Herbalist = 102, Wrestler = 103, Hunter = 104, Conjurer = 105, Constable = 201 };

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
    hero->Of<Looks>().Form = who.Form;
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

Follower Disguised(const std::string& name, int job, int gender) {
    // for each class a look that fits its way to fight
    constexpr std::array forms{Constable, Hunter, Conjurer, Wanderer, Wanderer, Wrestler, Herbalist};
    const int known = std::clamp(job, 1, static_cast<int>(forms.size()));
    return {name, known, gender, forms.at(static_cast<size_t>(known - 1))};
}
} // namespace

Follower Somebody(int person) {
    return Disguised(Invented::People[person], Invented::JobOf(person), Invented::GenderOf(person));
}
Follower Somebody(const Clan::Member& mate) {
    return Disguised(mate.Name, mate.Job, mate.Gender);
}

bool KeepFollowers(GameServer& server, Session& session, const List<Follower>& wanted, int farthest) {
    Player& player = *session.Playing;
    Field& field = server.FieldOf(session);
    std::set<std::string> there;
    bool hasChanged = false;
    for (const Field::Companion& each : field.CompanionsOf(player)) {
        const std::string& name = each.Self->Name;
        const bool isWanted = std::ranges::count(wanted, name, &Follower::Name) > 0;
        if (isWanted && each.At.StepsTo(player.Self->At) <= farthest) {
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
    if (!hasChanged) return false;
    if (wanted.Empty()) EndCompanyParty(session);
    const bool hasList = !wanted.Empty() || !PartyOf(session).Empty(); // players of his party stay in the list
    if (hasList) ListCompanions(server, session);
    return true;
}

namespace {
int CompanyFor(const DungeonKind& place) {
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

void KeepStrangers(GameServer& server, Session& session) {
    constexpr int Swordsman = 7, Doctor = 9, Archer = 4; // by their numbers in Invented::People
    static_assert(Invented::JobOf(Swordsman) == static_cast<int>(PCJob::SwordsMan) &&
                  Invented::JobOf(Doctor) == static_cast<int>(PCJob::Doctor) &&
                  Invented::JobOf(Archer) == static_cast<int>(PCJob::Archer));
    constexpr std::array strangers{Swordsman, Doctor, Archer};
    Hero& hero = *session.Playing->Self;
    const Enum_DungeonType type = hero.Dungeon.Place->Type;
    const int wanted = IsAlone(server, session) ? CompanyFor(*hero.Dungeon.Place) : 0;
    List<Follower> company;
    if (const Clan::Member* mate = MateOf(hero); mate && wanted > 0) company.Add(Somebody(*mate));
    while (company.Count() < wanted) // a member of his clan has taken the place of the first one
        company.Add(Somebody(strangers.at(static_cast<size_t>(company.Count()))));
    const bool showsGoals = type == Enum_DungeonType::Party; // in the place of the list
    const bool comeNow = wanted > 0 && server.FieldOf(session).CompanionsOf(*session.Playing).Empty();
    if (comeNow && !showsGoals) TurnToCompanions(session);
    const bool isNews = KeepFollowers(server, session, company);
    if (isNews && type == Enum_DungeonType::BossRaid) hero.Dungeon.HasNews = true; // the panel shows how many fight
}

// The first reason for company counts.
const EachSecond keepsCompany([](GameServer& server, Session& session) {
    if (KeepMate(server, session)) return;
    if (session.Playing->Self->Dungeon.Place) return KeepStrangers(server, session);
    KeepFollowers(server, session, {});
});
} // namespace

} // namespace Server
