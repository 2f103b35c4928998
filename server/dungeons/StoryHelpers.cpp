// In the story, characters that can heal others meet somebody to heal, and later he helps them: world/helpers.txt.
#include "protocol/Limits.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/dungeons/Followers.h"
#include "server/field/Villains.h"
#include "server/quests/Quests.h"
#include "server/social/Parties.h"

namespace Server {

namespace {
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
        return each.Self->Name == helper.Name && each.At.StepsTo(session.Playing->Self->At) <= Follower::Lost;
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
    const bool isNear = hero.Map == story.Map && hero.At.StepsTo(story.Place) <= Near;
    if (!isNear || player.Listens()) return false;
    // The player has lost a wounded one before he was healed.
    if (hero.Of<Healed>().Quests.contains(helper.Quest)) return FindQuest(hero, helper.Quest) != nullptr;
    if (hero.Story.Index != helper.Story || !hero.Story.IsTaken) return false;
    const bool hasRoom = hero.SideQuests.Count() < Limits::SideQuests; // for the quest to heal him
    return !helper.IsWounded() || hasRoom;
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
} // namespace

void KeepHelper(GameServer& server, Session& session) {
    const Helper* helper = HelperFor(server, session);
    List<Follower> wanted;
    if (helper) {
        if (!IsAlong(server, session, *helper)) BeginHealing(*session.Playing, server.world, helper->Quest);
        constexpr int Man = static_cast<int>(PCSex::Man);
        wanted.Add({helper->Name, helper->Job, Man, helper->Form, helper->Ways});
    }
    KeepFollowers(server, session, wanted, Follower::Lost);
}

} // namespace Server
