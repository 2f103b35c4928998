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
constexpr int Lost = 20;       // a companion who is more tiles away is replaced by a new one beside the player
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
// A companion with the best clothes for his class and level. `form` is his disguise: in these clothes he would look
// like the player.
std::shared_ptr<Hero> Invite(const World& world, const std::string& name, int job, int gender, int level, int form) {
    const auto hero = std::make_shared<Hero>();
    hero->Name = name;
    hero->Job = job;
    hero->Gender = gender;
    hero->Level = level;
    hero->Of<Looks>().Form = form;
    std::map<int, const ItemKind*> best; // the best item for each place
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
    // Two of three points go to the stat for his kind of attack; the first stats are in the order of Power. The others
    // go to CON.
    hero->Spent.at(static_cast<size_t>(world.Jobs.at(hero->Job).Attacks)) = 2 * (level - 1);
    hero->Spent.at(static_cast<size_t>(CHARACTER_STAT::CON)) = level - 1;
    return hero;
}

std::shared_ptr<Hero> InviteByJob(const World& world, const std::string& name, int job, int gender, int level) {
    // for each class a look that fits its way to fight
    constexpr std::array forms{Constable, Hunter, Conjurer, Wanderer, Wanderer, Wrestler, Herbalist};
    const int known = std::clamp(job, 1, static_cast<int>(forms.size()));
    return Invite(world, name, known, gender, level, forms.at(static_cast<size_t>(known - 1)));
}
std::shared_ptr<Hero> InvitePerson(const World& world, int person, int level) { // person: one of Invented::People
    return InviteByJob(world, Invented::People[person], Invented::JobOf(person), Invented::GenderOf(person), level);
}

// Somebody who is to go along.
struct Follower {
    std::shared_ptr<Hero> Self;
    Field::Manner Ways;
};
// Sends away who goes along with the player, brings others, and shows them in the list of his party.
void Replace(GameServer& server, Session& session, const List<Follower>& wanted) {
    Field& field = server.FieldOf(session);
    for (const Field::Companion& each : field.CompanionsOf(*session.Playing)) field.DismissClone(each.Id);
    for (const Follower& each : wanted) field.BringCompanion(*session.Playing, each.Self, each.Ways);
    if (wanted.Empty()) EndCompanyParty(session);
    const bool hasList = !wanted.Empty() || !PartyOf(session).Empty(); // players of his party stay in the list
    if (hasList) ListCompanions(server, session);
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
    std::set<int> Quests; // quests for which a wounded helper has come
};

// Helpers wait where the quest of the story leads. Once they go along, they follow the player over the whole map.
bool IsInReach(const Hero& hero, const QuestKind& story, bool isAlong) {
    constexpr int Near = 12; // tiles
    return hero.Map == story.Map && (isAlong || hero.At.StepsTo(story.Place) <= Near);
}
bool IsNeeded(Hero& hero, const Helper& helper, bool isAlong) {
    // A wounded helper stays until he was healed, even if the story has gone on by then.
    const bool isBeingHealed = helper.IsWounded() && hero.Of<Healed>().Quests.contains(helper.Quest);
    if (isBeingHealed) return FindQuest(hero, helper.Quest) != nullptr;
    if (hero.Story.Index != helper.Story) return false;
    // A helper who fights also stays while the player is on his way to take the quest.
    return hero.Story.IsTaken || (isAlong && !helper.IsWounded());
}
const Helper* HelperFor(GameServer& server, Session& session, bool isAlong) {
    Hero& hero = *session.Playing->Self;
    const World& world = server.world;
    const Helper* helper = nullptr;
    for (const Helper& one : world.Of<Helpers>().All)
        if (IsInReach(hero, world.Quests.at(one.Story), isAlong) && IsNeeded(hero, one, isAlong)) helper = &one;
    const bool isAlone = PartyOf(session).Count() <= 1 && !IsExiled(hero);
    return helper && isAlone && world.IsHealer(hero.Job) ? helper : nullptr;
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
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const List<Field::Companion> there = server.FieldOf(session).CompanionsOf(player);
    const Helper* helper = HelperFor(server, session, !there.Empty());
    if (!there.Empty()) {
        const bool stays = helper && there[0].At.StepsTo(hero.At) <= Lost;
        if (!stays) Replace(server, session, {});
        return;
    }
    if (!helper || player.Listens() || hero.SideQuests.Count() >= Limits::SideQuests) return;
    BeginHealing(player, server.world, helper->Quest);
    constexpr int Man = static_cast<int>(PCSex::Man);
    Replace(server, session,
            {{Invite(server.world, helper->Name, helper->Job, Man, hero.Level, helper->Form), helper->Ways}});
}

// --- Members of the clan

struct InvitedMate {
    static constexpr Lasts Kept = Lasts::Today; // each member can be invited once a day
    uint32_t Unique = 0, Until = 0;             // who goes along, and until when; 0: nobody
    std::set<uint32_t> Before;                  // members who were invited today
};
std::shared_ptr<Hero> Dress(const World& world, const Clan::Member& mate, int level) {
    return InviteByJob(world, mate.Name, mate.Job, mate.Gender, level);
}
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
    const List<Field::Companion> there = server.FieldOf(session).CompanionsOf(*session.Playing);
    const Clan::Member* mate = MateOf(hero);
    if (!mate || server.Clock() >= own.Until) {
        if (mate) SayInClan(server, session, mate->Unique, "저는 이만 가 볼게요. 덕분에 즐거웠어요!");
        own.Unique = 0;
        return Replace(server, session, {});
    }
    const bool isBeside = !there.Empty() && there[0].At.StepsTo(hero.At) <= Lost;
    if (isBeside || hero.Map == CastleMap || IsExiled(hero)) return;
    Replace(server, session,
            {{Dress(server.world, *mate, hero.Level),
              {.Comes = "같이 갑시다!", .Thanks = "고마워요! 이제 살 것 같네요."}}});
}

// --- Volunteers in a siege

// The invented clan whose volunteers go along with the player: the clan for which he fights, or a third clan if he
// alone attacks an invented clan for his own. Null when nobody goes along, for example because there is no war.
const Invented::Clan* ClanOfVolunteers(GameServer& server, const Session& session) {
    const Player& player = *session.Playing;
    const WarFighter& fighter = player.Self->Of<WarFighter>();
    const bool fights = player.Self->Map == CastleMap && player.Copy.IsShared() && fighter.Side != WarFighter::Watches;
    if (!fights || !IsWarFought(server, session.Channel)) return nullptr;
    if (const Invented::Clan* own = InventedClan(fighter.Clan)) return own;
    const Invented::Clan* owner = InventedClan(OwnerOn(server, session.Channel).Clan);
    const bool hasOthers = std::ranges::any_of(server.Players(), [&](const Session* other) {
        return other != &session && other->Channel == session.Channel && other->Playing->Self->Map == CastleMap &&
               other->Playing->Self->Of<WarFighter>().Clan == fighter.Clan;
    });
    if (!owner || fighter.Side != WarFighter::Attacks || hasOthers) return nullptr;
    return &Invented::ClanOf(Invented::PersonOf(*owner, 0) + 1); // the next one of the list
}
// Brings three volunteers of the clan to the player while the war goes on.
void KeepVolunteers(GameServer& server, Session& session, const Invented::Clan& clan) {
    constexpr int Volunteers = 3;
    if (!server.FieldOf(session).CompanionsOf(*session.Playing).Empty()) return;
    List<Follower> volunteers;
    for (int i = 1; i <= Volunteers; i++) // 0 would be the clan's master
        volunteers.Add({InvitePerson(server.world, Invented::PersonOf(clan, i), session.Playing->Self->Level),
                        {.Comes = i == 1 ? "의용대도 함께 가겠소!" : ""}});
    Replace(server, session, volunteers);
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
    const Clan::Member* const mate = wanted > 0 ? MateOf(hero) : nullptr; // he takes the place of the first one
    Field& field = server.FieldOf(session);
    const List<Field::Companion> there = field.CompanionsOf(*session.Playing);
    if (there.Count() == wanted) {
        const auto isMate = [&](const Field::Companion& one) { return one.Self->Name == mate->Name; };
        if (!mate || std::ranges::any_of(there, isMate)) return;
        field.DismissClone(there[0].Id);
        field.BringCompanion(*session.Playing, Dress(server.world, *mate, hero.Level), {});
        return ListCompanions(server, session);
    }
    List<Follower> company;
    if (mate) company.Add({Dress(server.world, *mate, hero.Level), {}});
    while (company.Count() < wanted)
        company.Add({InvitePerson(server.world, strangers.at(static_cast<size_t>(company.Count())), hero.Level), {}});
    const bool showsGoals = type == Enum_DungeonType::Party; // in the place of the list
    if (wanted > 0 && !showsGoals) TurnToCompanions(session);
    Replace(server, session, company);
    if (type == Enum_DungeonType::BossRaid) hero.Dungeon.HasNews = true; // the panel shows how many fight
}

// Why people go along with a player. Only those of one kind do so at a time.
enum class FollowerKind { Helper, Mate, Volunteers, Strangers };
struct GoesAlong {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // companions stay behind when he leaves the map
    FollowerKind Kind = FollowerKind::Helper;
};
const EachSecond keepsCompany([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const Invented::Clan* const clan = ClanOfVolunteers(server, session);
    const bool hasMate = IsHunting(hero) && hero.Of<InvitedMate>().Unique != 0;
    const FollowerKind kind = clan                 ? FollowerKind::Volunteers
                              : hasMate            ? FollowerKind::Mate
                              : hero.Dungeon.Place ? FollowerKind::Strangers
                                                   : FollowerKind::Helper;
    const bool isAnother = std::exchange(hero.Of<GoesAlong>().Kind, kind) != kind;
    if (isAnother && !server.FieldOf(session).CompanionsOf(*session.Playing).Empty()) Replace(server, session, {});
    switch (kind) {
    case FollowerKind::Helper: return KeepHelper(server, session);
    case FollowerKind::Mate: return KeepMate(server, session);
    case FollowerKind::Volunteers: return KeepVolunteers(server, session, *clan);
    case FollowerKind::Strangers: return KeepStrangers(server, session);
    }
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
