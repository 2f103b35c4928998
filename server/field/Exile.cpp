// Exile. The worst villains come back to life on an island. They can leave it when time has made them lesser villains,
// or earlier when they have picked up enough litter there: more of it each time they are sentenced. Their side quests
// wait until they are free.
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/field/Villains.h"
#include "server/quests/Quests.h"

namespace Server {

namespace {
constexpr int ExileWork = KnownQuest::Exile, Litter = 3699;

struct Sentence {
    int Count = 0;          // how often he was sentenced so far
    bool IsServing = false; // the last of them isn't over yet
    List<HeldQuest> Aside;  // the side quests that wait

    void ReadOlder(const Json& from) { // older servers have called that IsServed
        if (from.Has("IsServed")) IsServing = from["IsServed"].Int() != 0;
    }
};

void BeginWork(Player& player, Sentence& sentence) {
    List<HeldQuest>& quests = player.Self->SideQuests;
    for (const HeldQuest& quest : quests) {
        sentence.Aside.Add(quest);
        TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_AREA_DECLINE, quest.Index);
    }
    quests.Clear();
    quests.Add({.Index = ExileWork, .IsTaken = true});
    TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_AREA_ACCEPT, ExileWork);
}

void GoFree(Player& player, const World& world, QUEST_MSG_TYPE how) {
    Hero& hero = *player.Self;
    Sentence& sentence = hero.Of<Sentence>();
    sentence.IsServing = false;
    hero.SideQuests.RemoveAll([](const HeldQuest& quest) { return quest.Index == ExileWork; });
    TellQuest(player, how, ExileWork);
    for (const HeldQuest& quest : std::exchange(sentence.Aside, {})) {
        if (!world.Quests.contains(quest.Index) || hero.SideQuests.Count() >= Limits::SideQuests) {
            sentence.Aside.Add(quest); // the tables may have lost it meanwhile, or he has got back another one
            continue;
        }
        hero.SideQuests.Add(quest);
        TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_AREA_ACCEPT, quest.Index);
        for (int i = 0; i < static_cast<int>(quest.Counts.size()); ++i)
            if (const int count = quest.Counts[static_cast<size_t>(i)])
                TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_GOAL, quest.Index, i + 1, count);
    }
}

void FollowExile(GameServer& server, Session& session) {
    constexpr int LiesAbout = 15;
    Player& player = *session.Playing;
    Sentence& sentence = player.Self->Of<Sentence>();
    if (!sentence.IsServing || session.At != Stage::Playing) return;
    if (!IsExiled(*player.Self)) return GoFree(player, server.world, QUEST_MSG_TYPE::QUEST_MSG_AREA_DECLINE);
    if (!FindQuest(*player.Self, ExileWork)) BeginWork(player, sentence);
    if (player.Self->Map == ExileMap) server.FieldOf(session).Scatter(server.world.Items.at(Litter), LiesAbout);
}
const EachSecond work(FollowExile);
const OwnPart sentences([](Hero& hero, const World&, SP_MyCharacterInfo_New& own) {
    own.exConvictCnt = SentencesOf(hero);
});
} // namespace

void BeginSentence(Hero& hero) {
    Sentence& sentence = hero.Of<Sentence>();
    if (!IsExiled(hero) || sentence.IsServing) return;
    sentence.IsServing = true;
    ++sentence.Count;
}
int SentencesOf(Hero& hero) {
    return hero.Of<Sentence>().Count;
}

bool IsLitter(int item) {
    return item == Litter;
}
bool PickUpLitter(Player& player, const World& world) {
    Hero& hero = *player.Self;
    HeldQuest* held = FindQuest(hero, ExileWork);
    if (!held || !IsExiled(hero)) return false;
    const int count = ++held->Counts[0];
    if (count < Limits::LitterOfExile(hero.Of<Sentence>().Count)) {
        TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_GOAL, ExileWork, 1, count);
        return true;
    }
    hero.Of<Villainy>().Step = Villainy::Worst - 1;
    GoFree(player, world, QUEST_MSG_TYPE::QUEST_MSG_ELSE_REWARD);
    PayQuest(player, world, world.Quests.at(ExileWork));
    return true;
}

} // namespace Server
