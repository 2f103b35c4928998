/*
 * Moves a hero's quests forward. A deed comes in through Count, a level or possession through
 * CountStanding, and CountForAll passes both to each taken quest and then to the requests. For a
 * quest, CountFor lets CountGoals change the counters and tell the client. Once all goals are
 * reached it either puts the next quest of a chain in the same slot through GoOn and Begin, or
 * announces that the quest is complete. Items and rewards change hands only in HandOver and
 * PayQuest. All of this shares the hero's HeldQuest records, whose Counts run parallel to the
 * Goals of the quest's table entry.
 */
#include "server/quests/Quests.h"

#include "protocol/KnownNumbers.h"
#include "protocol/QuestConditions.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "server/clans/Clan.h"
#include "server/growth/Callings.h"
#include "server/growth/Trials.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"
#include "tables/ResultCodes.h"

namespace Server {

HeldQuest* FindQuest(Hero& hero, int index) {
    // 0 marks an empty slot, as in Story after the last quest. Without this line a search for 0
    // would find such a slot and return it as a quest.
    if (index == 0) return nullptr;
    if (hero.Story.Index == index) return &hero.Story;
    if (hero.Special.Index == index) return &hero.Special;
    return hero.SideQuests.Find([&](const HeldQuest& quest) { return quest.Index == index; });
}

// The goal number starts at 0 here, while the client's numbers start at 1.
static bool IsGoalReached(const QuestKind& quest, const HeldQuest& held, int goal) {
    return held.Counts[static_cast<size_t>(goal)] >= quest.Goals[goal].Amount;
}
bool HasAllBefore(const QuestKind& quest, const HeldQuest& held, int goal) {
    // The goal itself is left out: for goal 0 nothing is checked and the answer is true. IsReached
    // passes the number of goals, so that all of them are checked.
    for (int i = 0; i < goal; i++)
        if (!IsGoalReached(quest, held, i)) return false;
    return true;
}
bool IsReached(const QuestKind& quest, const HeldQuest& held) {
    // A quest that is merely on offer is not reached, even if it has no goals.
    return held.IsTaken && HasAllBefore(quest, held, quest.Goals.Count());
}

// Calls `look` with the quest and the goal for each goal of a taken quest that is still below its
// amount. A taken quest must exist in the world's table, since at() throws otherwise.
template <typename Look>
static void ForEachOpenGoal(const Hero& hero, const World& world, const Look& look) {
    ForEachTaken(hero, [&](const HeldQuest& held) {
        const QuestKind& quest = world.Quests.at(held.Index);
        for (int i = 0; i < quest.Goals.Count(); i++)
            if (!IsGoalReached(quest, held, i)) look(quest, quest.Goals[i]);
    });
}

// The target must match exactly here. The wider matches of IsMeant, such as 0 for any weapon,
// don't apply.
bool IsWaitedFor(const Hero& hero, const World& world, GoalType deed, int target) {
    bool isWaitedFor = false;
    ForEachOpenGoal(hero, world, [&](const QuestKind& quest, const QuestGoal& goal) {
        if (goal.Type != deed || goal.TargetFor(hero.Job) != target) return;
        const bool isBound = goal.Within > 0;
        // Several quests may ask for the same deed, so one fitting goal is enough and a later one
        // must not reset the answer. With Within at 5, the hero must be on the quest's map and at
        // most 5 steps from its place; with 0 he may be anywhere.
        isWaitedFor |= !isBound || (hero.Map == quest.Map && hero.At.StepsTo(quest.Place) <= goal.Within);
    });
    return isWaitedFor;
}

bool IsNeeded(const Hero& hero, const World& world, int item) {
    // In hero.Requests the key is the request's index and the value is what has been counted so
    // far.
    return IsWaitedFor(hero, world, GoalType::Get, item) || std::ranges::any_of(hero.Requests, [&](const auto& held) {
               const LocalRequest& request = world.Requests.at(held.first);
               return request.IsCollecting && request.Item == item && held.second < request.Amount;
           });
}

// Goals already reached are skipped, so the drops stop once enough has been counted. Two quests
// that want the same item add one entry each.
List<Drop> DropsForQuests(const Hero& hero, const World& world, int npc) {
    List<Drop> drops;
    ForEachOpenGoal(hero, world, [&](const QuestKind& quest, const QuestGoal& goal) {
        if (goal.Type == GoalType::Get && goal.Holder == npc && quest.DropItem != 0 &&
            goal.TargetFor(hero.Job) == quest.DropItem)
            drops.Add({quest.DropItem, quest.DropPercent, 1, 1});
    });
    return drops;
}

// Story quests are judged by their number alone: with quest 12 as the present one, 11 counts as
// done and 12 doesn't. Index 0 means that the story is over and all of it is done. This relies on
// the story's quests being numbered in their order.
bool HasDone(const Hero& hero, const QuestKind& quest) {
    if (quest.Type != QuestType_New::Main) return hero.DoneQuests.contains(quest.Index);
    return hero.Story.Index == 0 || hero.Story.Index > quest.Index;
}
int ReasonAgainst(const Hero& hero, const QuestKind& quest, const World& world) {
    using enum QuestOfferConditionType;
    // The first condition that isn't met decides the answer, so the order in the table matters
    // when several fail.
    for (const auto& [type, value] : quest.Conditions) {
        // The value is the index of a quest for PrecedingQuest. For the other types HasIt is
        // filled by taking it as the index of an item.
        const QuestCondition condition{.Type = type,
                                       .Value = value,
                                       .Level = hero.Level,
                                       .Grade = GradeOf(hero),
                                       .HasIt = type == PrecedingQuest ? HasDone(hero, world.Quests.at(value))
                                                                       : hero.CountOf(value) > 0};
        if (IsConditionMet(condition)) continue;
        return type == LimitLevel ? ENUM_ALL_ERROR_QUEST_ERROR_LEVEL
                                  : ENUM_ALL_ERROR_QUEST_ERROR_QUEST_PREREQUISITE_ERROR;
    }
    const bool isOver = hero.DoneQuests.contains(quest.Index) && !quest.IsRepeatable;
    return isOver ? ENUM_ALL_ERROR_QUEST_ERROR_CREAR_ERROR : SUCCESS;
}

void TellQuest(Player& player, QUEST_MSG_TYPE what, int quest, int goal, int value) {
    SP_Quest_Process news;
    news.iType = static_cast<int>(what);
    news.iQIDX = quest;
    news.iGoalNum = goal;
    news.iVar = value;
    player.Link.Send(news);
}

// For the client, a talk halfway to a goal has the goal's number, from 1 on.
static void StartTalk(Player& player, const QuestKind& quest, int talk) {
    TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_QuestActionOn, quest.Index, talk);
    player.Listen();
}
// CountFor also calls this with 0, when no goal has just been half reached.
static void TalkHalfway(Player& player, const QuestKind& quest, int goal) {
    if (quest.TalksHalfway.contains(goal)) StartTalk(player, quest, goal);
}

void RecountThings(Player& player, const QuestKind& quest, HeldQuest& held) {
    // With EndsQuests a single deed fills a goal, so comparing with the bag would take that back.
    if (player.Self->Of<Trial>().EndsQuests) return; // one thing is enough
    for (int i = 0; i < quest.Goals.Count(); i++) {
        const QuestGoal& goal = quest.Goals[i];
        int& count = held.Counts[static_cast<size_t>(i)];
        const int left = CountFree(*player.Self, goal.TargetFor(player.Self->Job));
        // Counts only go down here. With 5 counted and 3 free items left the count becomes 3; with
        // 7 left it stays 5.
        if (goal.Type != GoalType::Get || left >= count) continue;
        count = left;
        TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_GOAL, quest.Index, i + 1, left);
    }
}
void HandOver(Player& player, const QuestKind& quest) {
    for (const QuestGoal& goal : quest.Goals)
        if (const int item = goal.TargetFor(player.Self->Job); goal.Type == GoalType::Get) {
            const int held = CountFree(*player.Self, item);
            // Of the quest's own drop all free items are taken, of other items no more than the
            // goal asks. With a goal of 5 and 8 held, that is 8 or 5. Fewer than the goal may be
            // held when EndsQuests has filled it, hence the minimum.
            Spend(player, item, item == quest.DropItem ? held : std::min(goal.Amount, held));
        }
}

// Replaces a quest of a chain by the next one, without a reward.
static void GoOn(Player& player, const World& world, const QuestKind& quest, HeldQuest& held) {
    // The slot must hold the next quest before Begin runs, because Begin looks it up and counts
    // for it. `quest` still refers to the old one, as it comes from the world's table and not from
    // the slot.
    held = HeldQuest::Taken(quest.Next);
    if (quest.Type != QuestType_New::Main) player.Self->DoneQuests.insert(quest.Index);
    // Must come before Begin, or the items of the finished quest could be counted for the next
    // one.
    HandOver(player, quest);
    TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_RELAY_SETTING, quest.Index, 0, quest.Next);
    // Begin counts what the player already has, which may reach the next quest at once. Then
    // CountFor calls GoOn again, so one deed can pass several links of a chain.
    Begin(player, world, world.Quests.at(quest.Next));
}

static bool IsOfLevel(GoalType deed) {
    return deed == GoalType::LevelAttainment || deed == GoalType::LevelAttain;
}
static bool IsMeant(const QuestGoal& goal, const QuestKind& quest, const World& world, const Hero& hero, GoalType deed,
                    int target) {
    if (goal.Type != deed) return false;
    const int wanted = goal.TargetFor(hero.Job); // 0: any
    switch (deed) {
    case GoalType::LevelAttainment:
    // For levels the count itself is the level, so the target plays no part.
    case GoalType::LevelAttain: return true;
    // Without a wanted item any weapon fits, but no other equipment.
    case GoalType::Enchant: return wanted == 0 ? world.Items.at(target).IsWeapon() : wanted == target;
    case GoalType::TimeAttack: { // monsters in the quest's area
        const MapKind& map = world.Maps.at(hero.Map);
        return hero.Map == quest.Map && map.AreaOf(hero.At) == map.AreaOf(quest.Place) &&
               (wanted == 0 || wanted == target);
    }
    // Here 0 is not a wildcard: it fits only a target of 0.
    default: return wanted == target;
    }
}

namespace {
struct Progress {
    bool HasMoved = false;
    int Halfway = 0; // the number of a goal, from 1 on, that has just been half reached; 0 for none
};
} // namespace
// Counts a deed for all goals that it fits, and tells the client each new count.
static Progress CountGoals(Player& player, const World& world, HeldQuest& held, GoalType deed, int target,
                           CountChange change) {
    const QuestKind& quest = world.Quests.at(held.Index);
    // The number must be above 0 because CountStanding may report that the player has nothing,
    // which must not fill a goal. Levels have to be reached truly.
    const bool isEnough = change.Number > 0 && !IsOfLevel(deed) && player.Self->Of<Trial>().EndsQuests;
    Progress progress;
    for (int i = 0; i < quest.Goals.Count(); i++) {
        const QuestGoal& goal = quest.Goals[i];
        int& count = held.Counts[static_cast<size_t>(i)];
        if (!IsMeant(goal, quest, world, *player.Self, deed, target)) continue;
        // A goal of 10 with 8 counted and 5 more stops at 10. A standing count may also fall: if 7
        // were counted and 4 are left, it becomes 4.
        const int now = isEnough ? goal.Amount : std::min(goal.Amount, change.After(count));
        // Standing counts are reported again each second, so the client hears only of changes.
        if (now == count) continue;
        // Doubling avoids rounding: a goal of 5 is half reached on going from 2 to 3, since 4 is
        // below 5 and 6 is not. A goal of 1 passes its half and its end in one step. If several
        // goals pass their half together, the last one is kept.
        if (count * 2 < goal.Amount && now * 2 >= goal.Amount) progress.Halfway = i + 1;
        count = now;
        progress.HasMoved = true;
        TellQuest(player, QUEST_MSG_TYPE::QUEST_MSG_GOAL, quest.Index, i + 1, now);
    }
    return progress;
}
static void CountFor(Player& player, const World& world, HeldQuest& held, GoalType deed, int target,
                     CountChange change) {
    const QuestKind& quest = world.Quests.at(held.Index);
    // A reached quest is no longer counted, so it is announced once and standing counts can't
    // lower it. Only RecountThings does that.
    if (IsReached(quest, held)) return;
    const auto [hasMoved, halfway] = CountGoals(player, world, held, deed, target, change);
    if (!hasMoved) return;
    if (!IsReached(quest, held)) return TalkHalfway(player, quest, halfway);
    // In side quests the person answers before the quest is complete. Quests of the story have closing words instead.
    if (deed == GoalType::Talk && quest.Type != QuestType_New::Main) TalkHalfway(player, quest, halfway);
    // A linked quest whose successor isn't in the table ends like an ordinary one.
    if (quest.IsLinked && world.Quests.contains(quest.Next)) return GoOn(player, world, quest, held);
    TellQuest(player,
              quest.Type == QuestType_New::Special ? QUEST_MSG_TYPE::QUEST_MSG_SPECIAL_QUEST_COMP
                                                   : QUEST_MSG_TYPE::QUEST_MSG_MAIN_COMPLETE,
              quest.Index);
    player.Listen();
}

static void CountForAll(Player& player, const World& world, GoalType deed, int target, CountChange change) {
    // GoOn overwrites the slot in place, so this walk stays valid and doesn't pass the same deed
    // on to the quest that follows.
    ForEachTaken(*player.Self, [&](HeldQuest& held) { CountFor(player, world, held, deed, target, change); });
    CountForRequests(player, world, deed, target, change);
}
void Count(Player& player, const World& world, GoalType deed, int target, int times) {
    Count(List<Player*>{&player}, world, deed, target, times);
}
void Count(const List<Player*>& players, const World& world, GoalType deed, int target, int times) {
    for (Player* player : players) CountForAll(*player, world, deed, target, {.Number = times});
    std::map<uint32_t, List<Player*>> clans; // those of each clan, by its number
    for (Player* player : players)
        if (const auto& clan = player->Self->OwnClan) clans[clan->Unique].Add(player);
    // If two players of one clan and one of another did the deed together, each clan counts it
    // once, with `by` naming its members who took part. A group is created by adding a player, so
    // members[0] exists.
    for (const auto& [number, members] : clans) {
        Clan& clan = *members[0]->Self->OwnClan;
        List<uint32_t> by;
        for (const Player* member : members) by.Add(member->Self->Unique);
        if (!clan.Count(world, deed, target, times, by)) continue;
        for (const Player* member : members) clan.TellMissions(member->Link);
    }
}
// Goes to quests and requests only; clan missions are not told of standing counts.
void CountStanding(Player& player, const World& world, GoalType what, int target, int now) {
    CountForAll(player, world, what, target, {.Number = now, .IsStanding = true});
}

void HandReward(Player& player, const World& world, const QuestReward& reward) {
    const int item = reward.For(player.Self->Job);
    // The reward has nothing for this class.
    if (item == 0) return;
    const ItemKind& kind = world.Items.at(item);
    // For equipment the table has a step in place of the count.
    if (kind.IsWorn) return HandItem(player, kind, 1, Origin::Sold, reward.Count);
    // A count of 0 in the table still brings one item.
    HandItem(player, kind, std::max(reward.Count, 1));
}
// Neither takes the collected items nor marks the quest as done; the caller has to see to both.
void PayQuest(Player& player, const World& world, const QuestKind& quest) {
    for (const QuestReward& reward : quest.Rewards) HandReward(player, world, reward);
    if (quest.Coins > 0) GiveMoney(player, quest.Coins);
    if (quest.Exp > 0) GiveExp(player, quest.Exp, world);
}

struct FirstStones {
    std::set<int> Quests; // the quests that have already brought stones
};

// Counts earlier enhancements for a quest that asks for enhanced items.
static void CountSteps(Player& player, const World& world, const QuestKind& quest) {
    HeldQuest* held = FindQuest(*player.Self, quest.Index);
    const auto asks = [](const QuestGoal& goal) { return goal.Type == GoalType::Enchant; };
    if (!held || std::ranges::none_of(quest.Goals, asks)) return;
    std::map<int, int> steps; // the highest step for each kind of item
    // Of two items of the same kind with steps 2 and 5, only the 5 counts.
    for (const OwnedItem& item : player.Self->Items) steps[item.Index] = std::max(steps[item.Index], int{item.Step});
    // These counts are added up, not replaced: for a goal that takes any weapon, two kinds with
    // steps 5 and 3 give 8, up to the goal's amount.
    for (const auto& [kind, count] : steps)
        if (count > 0) CountFor(player, world, *held, GoalType::Enchant, kind, {.Number = count});
}

// The hero must already hold the quest as taken, since the counting at the end goes through his
// taken quests.
void Begin(Player& player, const World& world, const QuestKind& quest) {
    if (quest.TalksAtStart) StartTalk(player, quest, SP_Quest_Process::TalkAtStart);
    std::set<int>& withStones = player.Self->Of<FirstStones>().Quests;
    for (const QuestGoal& goal : quest.Goals) {
        if (goal.Type == GoalType::Use) { // items that the quest wants used are given with it
            // Only what is missing is given: for a goal of 5 with 2 in the bag, 3 are handed out.
            const int thing = goal.TargetFor(player.Self->Job), missing = goal.Amount - player.Self->CountOf(thing);
            if (missing > 0) HandItem(player, world.Items.at(thing), missing);
        }
        // Quests that ask for an enhancement bring the stones for it, but only the first time.
        if (goal.Type == GoalType::Enchant && !withStones.contains(quest.Index)) {
            withStones.insert(quest.Index);
            HandItem(player, world.Items.at(KnownItem::EnhancingStone), goal.Amount);
        }
    }
    CountSteps(player, world, quest);
    CountStanding(player, world, GoalType::Move, player.Self->Map, 1); // he may be there already
    CountPossessions(player, world);
}

int StoryIndex(const Hero& hero, const World& world) {
    if (hero.Story.Index != 0) return hero.Story.Index;
    int last = 0;
    for (const auto& [index, quest] : world.Quests)
        if (quest.Type == QuestType_New::Main) last = std::max(last, index);
    return last + 1;
}

SP_MyQuestInfo QuestsOf(const Hero& hero, const World& world) {
    const auto record = [](const HeldQuest& held) {
        // This needs Counts to have exactly five entries, one for each field of the record.
        const auto& [first, second, third, fourth, fifth] = held.Counts;
        QuestInfo_Main quest;
        quest.iQIDX = held.Index;
        quest.bProgress = held.IsTaken;
        quest.iCur1 = first;
        quest.iCur2 = second;
        quest.iCur3 = third;
        quest.iCur4 = fourth;
        quest.iCur5 = fifth;
        return quest;
    };
    SP_MyQuestInfo all;
    all.quest_Main = record(hero.Story);
    // Replaces the 0 that the record holds after the end of the story, which the client would take
    // for no quest done.
    all.quest_Main.iQIDX = StoryIndex(hero, world);
    all.special_Quest = record(hero.Special);
    for (int i = 0; i < hero.SideQuests.Count(); i++) all.quest_Sub[i] = record(hero.SideQuests[i]);
    for (int index : hero.DoneQuests) {
        const QuestKind& quest = world.Quests.at(index);
        // Each finished quest is one bit: SaveWord 1 and SaveBit 3 set the value 8 in the second
        // word. Special quests have words of their own, so their places may equal those of side
        // quests.
        const uint32_t bit = 1u << quest.SaveBit;
        if (quest.Type == QuestType_New::Special)
            all._ui32CompleteSpecialQuest[quest.SaveWord] |= bit;
        else
            all.CompleteSubQuest[quest.SaveWord] |= bit;
    }
    TellMissions(hero, world, all);
    return all;
}

} // namespace Server
