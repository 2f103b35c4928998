// People whom nobody plays, who go along with a player. Somebody who comes alone to a place for several players gets
// companions there, until another player comes. In the story, characters that can heal others meet somebody to heal:
// world/helpers.txt. Invented members of his clan come when the player invites them, and volunteers in a siege. How
// companions fight is in field/Companions.cpp.
#include "server/dungeons/Followers.h"
#include "protocol/Limits.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/Invented.h"
#include "server/castles/War.h"
#include "server/clans/ClanTalk.h"
#include "server/dungeons/Places.h"
#include "server/field/Looks.h"
#include "server/field/Villains.h"
#include "server/quests/Quests.h"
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
// Somebody who is to go along.
struct Follower {
    std::string Name;
    int Job = 1, Gender = 0;
    int Form = 0; // his disguise, since in the clothes of his class he would look like the player
    Field::Manner Ways;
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

Follower Somebody(const std::string& name, int job, int gender, const Field::Manner& ways) {
    // for each class a look that fits its way to fight
    constexpr std::array forms{Constable, Hunter, Conjurer, Wanderer, Wanderer, Wrestler, Herbalist};
    const int known = std::clamp(job, 1, static_cast<int>(forms.size()));
    return {name, known, gender, forms.at(static_cast<size_t>(known - 1)), ways};
}
Follower Somebody(int person, const Field::Manner& ways) { // person: one of Invented::People
    return Somebody(Invented::People[person], Invented::JobOf(person), Invented::GenderOf(person), ways);
}
Follower Somebody(const Clan::Member& mate, const Field::Manner& ways) {
    return Somebody(mate.Name, mate.Job, mate.Gender, ways);
}

constexpr int Lost = 20, Anywhere = std::numeric_limits<int>::max(); // tiles
// Lets just these people go along with the player: sends the others away, brings who is missing, and shows them in the
// list of his party. Whoever is farther away is replaced by a new one beside the player. False when nothing has
// changed.
bool Keep(GameServer& server, Session& session, const List<Follower>& wanted, int farthest = Anywhere) {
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
        field.BringCompanion(player, Equip(server.world, each, player.Self->Level), each.Ways);
        hasChanged = true;
    }
    if (!hasChanged) return false;
    if (wanted.Empty()) EndCompanyParty(session);
    const bool hasList = !wanted.Empty() || !PartyOf(session).Empty(); // players of his party stay in the list
    if (hasList) ListCompanions(server, session);
    return true;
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

// --- Helpers in the story

struct Helper {
    int Story = 0; // the quest of the story in which he helps
    int Quest = 0; // the side quest to heal him, if he comes wounded; 0: he comes to fight
    int Job = 0, Form = 0;
    std::string Name;
    Field::Manner Ways;
    bool IsWounded() const { return Quest != 0; }
};
struct Helpers {
    explicit Helpers(const World& world) {
        for (const Table::Row& row : world.OwnTable("helpers").Rows()) {
            Helper one{.Story = row.Int("story"),
                       .Quest = row.Int("quest"),
                       .Job = row.Int("job"),
                       .Form = row.Int("form"),
                       .Name = row.Text("name")};
            one.Ways = {.Life = row.Int("life"),
                        .Waits = one.IsWounded(),
                        .GoesFirst = !one.IsWounded(),
                        .Comes = row.Text("comes"),
                        .Thanks = row.Text("thanks")};
            All.Add(one);
        }
    }
    List<Helper> All;
};
struct Healed {
    std::set<int> Quests; // side quests of the wounded helpers who have come, whether or not they were healed
};

bool IsAlong(GameServer& server, const Session& session, const Helper& helper) {
    const List<Field::Companion> there = server.FieldOf(session).CompanionsOf(*session.Playing);
    return std::ranges::any_of(there, [&](const Field::Companion& each) {
        return each.Self->Name == helper.Name && each.At.StepsTo(session.Playing->Self->At) <= Lost;
    });
}
// Whether a helper who goes along does so further on, over the whole map: a wounded one until he was healed, even if
// the story has gone on by then, and one who fights also while the player is on his way to take the quest.
bool Stays(const World& world, Hero& hero, const Helper& helper) {
    if (hero.Map != world.Quests.at(helper.Story).Map) return false;
    return helper.IsWounded() ? FindQuest(hero, helper.Quest) != nullptr : hero.Story.Index == helper.Story;
}
// Whether a helper who isn't there comes now. He waits where the quest of the story leads.
bool Comes(const World& world, const Player& player, const Helper& helper) {
    constexpr int Near = 12; // tiles
    Hero& hero = *player.Self;
    const QuestKind& story = world.Quests.at(helper.Story);
    if (hero.Map != story.Map || hero.At.StepsTo(story.Place) > Near) return false;
    const bool hasRoom = hero.SideQuests.Count() < Limits::SideQuests; // for the quest to heal him
    if (player.Listens() || !hasRoom) return false;
    const bool hasCome = hero.Of<Healed>().Quests.contains(helper.Quest); // wounded, and the player has lost him
    return hasCome ? FindQuest(hero, helper.Quest) != nullptr : hero.Story.Index == helper.Story && hero.Story.IsTaken;
}
const Helper* HelperFor(GameServer& server, const Session& session) {
    const World& world = server.world;
    const Player& player = *session.Playing;
    Hero& hero = *player.Self;
    if (PartyOf(session).Count() > 1 || IsExiled(hero) || !world.IsHealer(hero.Job)) return nullptr;
    for (const Helper& one : world.Of<Helpers>().All)
        if (IsAlong(server, session, one) ? Stays(world, hero, one) : Comes(world, player, one)) return &one;
    return nullptr;
}
void BeginHealing(Player& player, const World& world, int quest) {
    Hero& hero = *player.Self;
    std::set<int>& begun = hero.Of<Healed>().Quests;
    if (quest == 0 || begun.contains(quest)) return;
    begun.insert(quest);
    hero.SideQuests.Add({.Index = quest, .IsTaken = true});
    TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_AREA_ACCEPT, quest);
    Begin(player, world, world.Quests.at(quest));
}
void KeepHelper(GameServer& server, Session& session) {
    const Helper* helper = HelperFor(server, session);
    List<Follower> wanted;
    if (helper) {
        if (!IsAlong(server, session, *helper)) BeginHealing(*session.Playing, server.world, helper->Quest);
        constexpr int Man = static_cast<int>(PCSex::Man);
        wanted.Add({helper->Name, helper->Job, Man, helper->Form, helper->Ways});
    }
    Keep(server, session, wanted, Lost);
}

// --- Members of the clan

struct InvitedMate {
    static constexpr Lasts Kept = Lasts::Today; // each member can be invited once a day
    uint32_t Unique = 0, Until = 0;             // who goes along, and until when; 0: nobody
    std::set<uint32_t> Before;                  // members who were invited today
};
const Clan::Member* MateOf(Hero& hero) { // the member who goes along; null when nobody does
    const uint32_t who = hero.Of<InvitedMate>().Unique;
    return who != 0 && hero.OwnClan ? hero.OwnClan->Find(who) : nullptr;
}
bool IsHunting(const Hero& hero) {
    const DungeonKind* place = hero.Dungeon.Place;
    return !place || place->Type == Enum_DungeonType::Dungeon;
}
// An invited member goes along over land and into hunting grounds, but not to war and not into exile.
void KeepMate(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    InvitedMate& own = hero.Of<InvitedMate>();
    const Clan::Member* mate = MateOf(hero);
    const bool isOver = !mate || server.Clock() >= own.Until;
    if (isOver) {
        if (mate) SayInClan(server, session, mate->Unique, "저는 이만 가 볼게요. 덕분에 즐거웠어요!");
        own.Unique = 0;
    }
    List<Follower> wanted;
    if (!isOver && hero.Map != CastleMap && !IsExiled(hero))
        wanted.Add(Somebody(*mate, {.Comes = "같이 갑시다!", .Thanks = "고마워요! 이제 살 것 같네요."}));
    Keep(server, session, wanted, Lost);
}

// --- Volunteers in a siege

// The invented clan whose volunteers go along with the player: the clan for which he fights, or a third clan if he
// alone attacks an invented clan for his own. Null when nobody goes along, for example because there is no war.
const Invented::Clan* ClanOfVolunteers(GameServer& server, const Session& session) {
    const Player& player = *session.Playing;
    const WarFighter& fighter = player.Self->Of<WarFighter>();
    const bool fights = player.Self->Map == CastleMap && player.Copy.IsShared() && fighter.Side != WarFighter::Watches;
    if (!fights || !IsWarFought(server, session.Channel)) return nullptr;
    if (const Invented::Clan* own = InventedClan(fighter.Banner)) return own;
    const Invented::Clan* owner = InventedClan(OwnerOn(server, session.Channel).Banner);
    const bool hasOthers = std::ranges::any_of(server.Players(), [&](const Session* other) {
        return other != &session && other->Channel == session.Channel && other->Playing->Self->Map == CastleMap &&
               other->Playing->Self->Of<WarFighter>().Banner == fighter.Banner;
    });
    if (!owner || fighter.Side != WarFighter::Attacks || hasOthers) return nullptr;
    return &Invented::ClanOf(Invented::PersonOf(*owner, 0) + 1); // the next one of the list
}
// Brings three volunteers of the clan to the player while the war goes on.
void KeepVolunteers(GameServer& server, Session& session, const Invented::Clan& clan) {
    constexpr int Volunteers = 3;
    List<Follower> volunteers;
    for (int i = 1; i <= Volunteers; i++) // 0 would be the clan's master
        volunteers.Add(Somebody(Invented::PersonOf(clan, i), {.Comes = i == 1 ? "의용대도 함께 가겠소!" : ""}));
    Keep(server, session, volunteers);
}

// --- Places for several players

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
    if (const Clan::Member* mate = MateOf(hero); mate && wanted > 0) company.Add(Somebody(*mate, {}));
    while (company.Count() < wanted) // a member of his clan has taken the place of the first one
        company.Add(Somebody(strangers.at(static_cast<size_t>(company.Count())), {}));
    const bool showsGoals = type == Enum_DungeonType::Party; // in the place of the list
    const bool comeNow = wanted > 0 && server.FieldOf(session).CompanionsOf(*session.Playing).Empty();
    if (comeNow && !showsGoals) TurnToCompanions(session);
    const bool isNews = Keep(server, session, company);
    if (isNews && type == Enum_DungeonType::BossRaid) hero.Dungeon.HasNews = true; // the panel shows how many fight
}

// The first reason to have company counts, also while nobody comes for it.
const EachSecond keepsCompany([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (const Invented::Clan* clan = ClanOfVolunteers(server, session)) return KeepVolunteers(server, session, *clan);
    if (IsHunting(hero) && hero.Of<InvitedMate>().Unique != 0) return KeepMate(server, session);
    if (hero.Dungeon.Place) return KeepStrangers(server, session);
    KeepHelper(server, session);
});
} // namespace

bool TakeMateAlong(GameServer& server, Session& session, const Clan::Member& mate) {
    constexpr uint32_t Time = 30 * Days::Minute;
    InvitedMate& own = session.Playing->Self->Of<InvitedMate>();
    if (own.Unique == 0 && !own.Before.contains(mate.Unique)) {
        own.Before.insert(mate.Unique);
        own.Unique = mate.Unique;
        own.Until = server.Clock() + Time;
        return true;
    }
    SayInClan(server, session, mate.Unique,
              own.Unique != 0 ? "벌써 같이 다니는 분이 계시네요. 다음에 불러 주세요!"
                              : "오늘은 좀 쉬어야겠어요. 내일 또 불러 주세요!");
    return false;
}
bool SendMateHome(Session& session) {
    Hero& hero = *session.Playing->Self;
    if (!MateOf(hero) || !IsHunting(hero)) return false;
    hero.Of<InvitedMate>().Until = 0;
    return true;
}

} // namespace Server
