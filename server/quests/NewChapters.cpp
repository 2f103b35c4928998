// The story may have changed since a character was saved. Who has finished it, or came to it when it was shorter, goes
// on where chapters were added; who had a quest that was taken out goes on with the next one.
#include "server/Feature.h"
#include "server/Table.h"
#include "server/growth/Callings.h"
#include "server/quests/Quests.h"

namespace Server {

// Quests of the story got new numbers when chapters were added. Characters from before that get theirs changed once.
struct StoryNumbers {
    bool AreNew = false;
};
static void NumberAnew(Hero& hero, const World& world) {
    if (std::exchange(hero.Of<StoryNumbers>().AreNew, true)) return;
    for (int* quest : {&hero.Story.Index, &hero.Of<StoryEnd>().Last})
        if (const Table::Row* row = world.OwnTable("storynumbers").Find({{"before", *quest}})) *quest = row->Int("now");
}

static void PassRetired(Hero& hero, const World& world) {
    if (hero.Story.Index == 0 || world.Quests.contains(hero.Story.Index)) return;
    const auto next = std::find_if(world.Quests.upper_bound(hero.Story.Index), world.Quests.end(),
                                   [](const auto& quest) { return quest.second.Type == QuestType_New::Main; });
    hero.Story = HeldQuest::Offered(next != world.Quests.end() ? next->first : 0);
    if (hero.Story.Index == 0) hero.Of<StoryEnd>().Last = StoryIndex(hero, world) - 1;
}

// Players who have finished the story without choosing a way get the quest that asks for it. All others who have
// finished it go on where new chapters were added.
static const EachSignIn goesOnInStory([](Hero& hero, const World& world) {
    NumberAnew(hero, world);
    PassRetired(hero, world);
    if (hero.Story.Index != 0) return;
    int next = 0;
    if (WayOf(hero) == 0)
        next = QuestOfWays(world);
    else if (const auto last = world.Quests.find(hero.Of<StoryEnd>().Last); last != world.Quests.end())
        next = last->second.Next;
    if (world.Quests.contains(next)) hero.Story = HeldQuest::Offered(next);
});

} // namespace Server
