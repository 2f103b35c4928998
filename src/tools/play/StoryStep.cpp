/*
 * Turns the quest that the player holds into the one thing to do next. Next picks the first goal
 * that isn't reached yet, and StepFor and KindOf translate its row in the quest table into a
 * StoryStep. The step is a plain value that doesn't follow the game, so Next has to be asked again
 * once the quest has moved on. The other methods compare the step with the field as it is at the
 * call, and rely on the character and the quest whose presence Next has checked.
 */
#include "tools/play/StoryStep.h"

#include "game/GameMain.h"
#include "game/records/QuestCounts.h"
#include "map/StepsBetween.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/FirstShape.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/QuestPrey.h"
#include "world/field/FieldObjectManage.h"

namespace {
StoryStep::Kind KindOf(const QuestTargetInfo& goal) {
    using enum StoryStep::Kind;
    switch (static_cast<GoalType>(goal.iQuest_Goal_Type)) {
    case GoalType::Talk: return Talk;
    case GoalType::Use: return Use;
    case GoalType::Wear: return Wear;
    // An inner target of 0 names nobody who carries the thing, so it is gathered at a place
    // instead of won in a fight.
    case GoalType::Get: return goal.iQuest_InnerGoal_Target == 0 ? Gather : Hunt;
    case GoalType::Clear_Dungeon: return WinPlace;
    case GoalType::LevelAttainment:
    case GoalType::LevelAttain: return HuntForLevel;
    case GoalType::Move: return Press;
    default: return Hunt; // a skill is used meanwhile
    }
}
StoryStep StepFor(const _TextData_QuestInfo_New& quest, int number) {
    const QuestTargetInfo& goal = quest.List_QuestTarget[number];
    // Job 1 reads entry 0 of the targets. If the list has no entry for the job, the target becomes
    // 0.
    const int job = ToInt(OwnCharacter()->Job()) - 1; // the table has a target for each class
    const int target = goal.iQuest_Goal_Target.Has(job) ? goal.iQuest_Goal_Target[job] : 0;
    StoryStep step{.What = KindOf(goal), .Quest = quest.iQuest_Index, .Map = quest.iQuest_GoalLocationMapIDX};
    const bool isThing = step.What == StoryStep::Kind::Use || step.What == StoryStep::Kind::Wear;
    (isThing ? step.Thing : step.Who) = target;
    // The same table field that tells Gather from Hunt in KindOf is a distance in tiles here.
    if (step.What == StoryStep::Kind::Use) step.Reach = goal.iQuest_InnerGoal_Target;
    if (step.What == StoryStep::Kind::WinPlace) step.Map = target;
    step.Price = quest.iQuest_MoveCost;
    const auto tiles = quest.GoalTiles();
    // A goal whose own tile is all zeros borrows the tile of the first goal. If that is zero, too,
    // Place stays empty.
    const Int3 own = tiles.at(static_cast<size_t>(number)), &place = own != Int3() ? own : tiles.front();
    const bool isOnMap = step.What != StoryStep::Kind::WinPlace; // for a dungeon somebody elsewhere tells the way in
    if (place != Int3() && isOnMap) step.Place = place;
    return step;
}
} // namespace

StoryStep StoryStep::Next() {
    if (!GameMain::Instance || !Game().mainQuest || !OwnCharacter()) return {};
    const QuestData_Main& held = *Game().mainQuest;
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const auto* quest = quests.Find(held.iQuestIndex);
    if (!quest) return {};
    const StoryStep press{.What = Kind::Press, .Quest = held.iQuestIndex};
    if (!held.bProgress) {
        if (quests.CheckQuestCondition_New(held.iQuestIndex)) return press;
        // As long as the quest's condition isn't met, a press would not begin it, so the step is
        // to gain levels.
        return {.What = Kind::HuntForLevel, .Quest = held.iQuestIndex};
    }
    if (quests.IsClear(held)) return press;
    for (int i = 0; i < quest->List_QuestTarget.Count(); ++i) {
        // A row of type 0 is an empty slot and must not be taken for a goal.
        const bool isGoal = quest->List_QuestTarget[i].iQuest_Goal_Type != 0;
        if (isGoal && !quests.IsReachedAhead(held.iQuestIndex, i)) return StepFor(*quest, i);
    }
    return press;
}

bool StoryStep::IsMap() const {
    return Map == 0 || Map == Game().MyMapIndex;
}
int StoryStep::TilesAway() const {
    // 0 also comes back when the step has no Place, so it doesn't prove that he has arrived.
    return Place ? StepsBetween(OwnCharacter()->finaltilexy, *Place) : 0;
}
bool StoryStep::IsAbout(const NPC& npc) const {
    if (npc.deadOrAlive != DeadOrAlive::ALIVE) return false;
    if (What == Kind::Talk) return npc.Index() == Who;
    return What == Kind::Hunt && IsWantedBy(*Game().mainQuest, FirstShape::Of(npc));
}
Ref<NPC> StoryStep::Nearest() const {
    const Int3 own = OwnCharacter()->finaltilexy;
    Ref<NPC> nearest;
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<NPC> npc = object.As<NPC>();
        // The distance is compared before IsAbout is asked. Only a strictly smaller one replaces
        // the choice: of fitting NPCs 5, 3 and 3 tiles away, the second is returned.
        const bool isNearer =
            npc && (!nearest || StepsBetween(own, npc->finaltilexy) < StepsBetween(own, nearest->finaltilexy));
        if (isNearer && IsAbout(*npc)) nearest = npc;
    }
    return nearest;
}
