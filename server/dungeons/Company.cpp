// Who comes alone to where several fight together gets company: people whom nobody plays. They leave as soon as
// somebody else is there. And whoever can heal others has somebody to heal from the beginning: world/helpers.txt. How
// they fight is told in field/Companions.cpp.
#include "protocol/Limits.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Quests.h"
#include "server/Invented.h"
#include "server/dungeons/Places.h"
#include "server/field/FightBook.h"
#include "server/field/Looks.h"
#include "server/quests/Quests.h"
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
// Each is seen in a disguise of his own: in the clothes of that level all would look like the player.
std::shared_ptr<Hero> Invite(const World& world, const std::string& name, int job, int gender, int level, int form) {
    const auto hero = std::make_shared<Hero>();
    hero->Name = name;
    hero->Job = job;
    hero->Gender = gender;
    hero->Level = level;
    hero->Of<Looks>().Form = form;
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

// --- In the story

struct Helper {
    int Story = 0, Quest = 0, Job = 0, Form = 0;
    std::string Name;
    Field::Manner Ways;
};
struct Helpers {
    explicit Helpers(const World& world) {
        for (const Table::Row& row : world.OwnTable("helpers").Rows()) {
            const int quest = row.Int("quest");
            const bool isWounded = quest != 0; // the others come to fight
            All.Add({.Story = row.Int("story"),
                     .Quest = quest,
                     .Job = row.Int("job"),
                     .Form = row.Int("form"),
                     .Name = row.Text("name"),
                     .Ways = {.Life = row.Int("life"),
                              .Waits = isWounded,
                              .GoesFirst = !isWounded,
                              .Comes = row.Text("comes"),
                              .Thanks = row.Text("thanks")}});
        }
    }
    List<Helper> All;
};
struct Healed {
    std::set<int> Quests; // that have begun with somebody wounded
};

bool HealsOthers(const World& world, int job) {
    return std::ranges::any_of(world.SkillsOf(job), [&](int index) {
        const SkillKind& skill = world.Skills.at(index);
        return skill.Does == Effect::GivesLife && skill.HelpsParty;
    });
}
// Who is wounded waits at the place of that quest of the story, also when it is over.
bool IsMeant(const World& world, Hero& hero, const Helper& helper, bool isThere) {
    constexpr int Near = 12; // tiles
    const QuestKind& story = world.Quests.at(helper.Story);
    if (hero.Map != story.Map || (!isThere && hero.At.StepsTo(story.Place) > Near)) return false;
    if (helper.Quest != 0 && hero.Of<Healed>().Quests.contains(helper.Quest)) return FindQuest(hero, helper.Quest);
    return hero.Story.Index == helper.Story && (hero.Story.IsTaken || (isThere && helper.Quest == 0));
}
const Helper* HelperFor(GameServer& server, Session& session, bool isThere) {
    Hero& hero = *session.Playing->Self;
    const Helper* helper = nullptr;
    for (const Helper& one : server.world.Of<Helpers>().All)
        if (IsMeant(server.world, hero, one, isThere)) helper = &one;
    const bool isAlone = PartyOf(session).Count() <= 1 && !IsExiled(hero);
    return helper && isAlone && HealsOthers(server.world, hero.Job) ? helper : nullptr;
}
void BeginHealing(Player& player, const World& world, int quest) {
    Hero& hero = *player.Self;
    if (quest == 0 || !hero.Of<Healed>().Quests.insert(quest).second) return;
    hero.SideQuests.Add({quest, true, {}});
    SP_Quest_Process news;
    news.iType = static_cast<int>(QUEST_MSG_TYPE::QUEST_MSG_AREA_ACCEPT);
    news.iQIDX = quest;
    player.Link.Send(news);
    Begin(player, world, world.Quests.at(quest));
}
void KeepHelper(GameServer& server, Session& session) {
    constexpr int Far = 20; // tiles: he has lost the player, and joins him anew
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    Field& field = server.FieldOf(session);
    const List<Field::Companion> there = field.CompanionsOf(player);
    const Helper* helper = HelperFor(server, session, !there.Empty());
    if (!there.Empty()) {
        if (helper && there[0].At.StepsTo(hero.At) <= Far) return;
        for (const Field::Companion& each : there) field.DismissClone(each.Id);
        HideCompanions(session);
        if (!PartyOf(session).Empty()) ShowCompanions(server, session, false); // the others see that he is gone
        return;
    }
    if (!helper || player.Listens() || hero.SideQuests.Count() >= Limits::SideQuests) return;
    BeginHealing(player, server.world, helper->Quest);
    field.BringCompanion(player, Invite(server.world, helper->Name, helper->Job, 0, hero.Level, helper->Form),
                         helper->Ways);
    ShowCompanions(server, session, false);
}

const EachSecond keepsCompany([](GameServer& server, Session& session) {
    constexpr std::array people{7, 9, 4};      // a swordsman, a doctor, an archer
    constexpr std::array forms{201, 102, 104}; // a constable, a herbalist, a hunter
    Player& player = *session.Playing;
    const Visit& visit = player.Self->Dungeon;
    if (!visit.Place) return KeepHelper(server, session);
    const int wanted = IsAlone(server, session) ? CompanyFor(*visit.Place) : 0;
    Field& field = server.FieldOf(session);
    const List<Field::Companion> there = field.CompanionsOf(player);
    if (there.Count() == wanted) return;
    for (const Field::Companion& each : there) field.DismissClone(each.Id);
    for (int i = 0; i < wanted; i++) {
        const int person = people.at(static_cast<size_t>(i));
        const auto who = Invite(server.world, Invented::People[person], Invented::JobOf(person), person % 2,
                                player.Self->Level, forms.at(static_cast<size_t>(i)));
        field.BringCompanion(player, who, {});
    }
    // The goals of a party dungeon stand where the list would be.
    ShowCompanions(server, session, visit.Place->Type != Enum_DungeonType::Party);
});
} // namespace

} // namespace Server
