// Who comes alone to where several fight together gets company: people whom nobody plays. They leave as soon as
// somebody else is there. How they fight is told in field/Companions.cpp.
#include "protocol/enums/Growth.h"
#include "server/Invented.h"
#include "server/dungeons/Places.h"
#include "server/social/Parties.h"

namespace Server {

namespace {
constexpr int WeaponPlace = 4; // those before it are armour

// The best that somebody of that class and level can wear.
struct Wardrobe {
    explicit Wardrobe(const World& world) {
        for (const auto& [index, item] : world.Items)
            if (item.IsWorn && item.Place <= WeaponPlace && item.Seconds == 0) All.Add(&item);
    }
    List<const ItemKind*> All;
};
std::shared_ptr<Hero> Invite(const World& world, int person, int level) {
    const auto hero = std::make_shared<Hero>();
    hero->Name = Invented::People[person];
    hero->Job = Invented::JobOf(person);
    hero->Gender = person % 2;
    hero->Level = level;
    std::map<int, const ItemKind*> best; // by place
    for (const ItemKind* item : world.Of<Wardrobe>().All) {
        const ItemKind*& worn = best[item->Place];
        if (item->IsFor(hero->Job) && item->Level <= level && (!worn || item->Level > worn->Level)) worn = item;
    }
    uint64_t unique = 0;
    for (const auto& [place, item] : best) {
        if (!item) continue;
        hero->Items.Add({.Unique = ++unique, .Index = item->Index});
        hero->Worn[0].at(static_cast<size_t>(place)) = unique;
    }
    hero->Spent.at(static_cast<size_t>(world.Jobs.at(hero->Job).Attacks)) = 2 * (level - 1);
    hero->Spent.at(static_cast<size_t>(CHARACTER_STAT::CON)) = level - 1;
    return hero;
}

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

const EachSecond keepsCompany([](GameServer& server, Session& session) {
    constexpr std::array people{7, 9, 4}; // a swordsman, a doctor, an archer
    Player& player = *session.Playing;
    const Visit& visit = player.Self->Dungeon;
    const int wanted = visit.Place && IsAlone(server, session) ? CompanyFor(*visit.Place) : 0;
    Field& field = server.FieldOf(session);
    const List<Field::Companion> there = field.CompanionsOf(player);
    if (there.Count() == wanted) return;
    for (const Field::Companion& each : there) field.DismissClone(each.Id);
    for (int i = 0; i < wanted; i++)
        field.BringCompanion(player, Invite(server.world, people.at(static_cast<size_t>(i)), player.Self->Level));
    // The goals of a party dungeon stand where the list would be.
    ShowCompanions(server, session, visit.Place && visit.Place->Type != Enum_DungeonType::Party);
});
} // namespace

} // namespace Server
