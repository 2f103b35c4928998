// The progress of the story, and the NPCs and places to which it leads the player.
#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tools/play/Surroundings.h"
#include "ui/npc/NpcQuests.h"
#include "world/FirstShape.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/QuestPrey.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
const TextData_QuestInfo& Quests() {
    return TextDataHolder::GetTextData_QuestInfo();
}
bool IsToBeKilled(const NPC& npc, const _TextData_QuestInfo_New& quest) {
    return std::ranges::any_of(quest.List_QuestTarget, [&](const QuestTargetInfo& goal) {
        const bool isKill = goal.iQuest_Goal_Type == ToInt(GoalType::Kill) && goal.iQuest_Goal_Target.Has(0);
        return isKill && goal.iQuest_Goal_Target[0] == npc.Index();
    });
}
// The player's character; none as long as it has no story, as during the sign-in.
Ref<PC> WhoFollowsStory() {
    return GameMain::Instance && Game().mainQuest ? OwnCharacter() : nullptr;
}
// Whether the story waits until the character has a higher level: to begin the quest, or as its goal.
bool WaitsForLevel(const QuestData_Main& held) {
    return held.bProgress ? Quests().LevelUP_MissonCheck() : !Quests().CheckQuestCondition_New(held.iQuestIndex);
}
} // namespace

std::optional<Vector2> Surroundings::FindWhoIsSought() {
    if (!GameMain::Instance || !Game().mainQuest || !Game().mainQuest->bProgress) return {};
    const auto* quest = Quests().Find(Game().mainQuest->iQuestIndex);
    if (!quest) return {};
    // Outside of villages automatic hunting finds the monsters.
    const bool seeksPrey = IsInVillage() && !Quests().IsClear(*Game().mainQuest);
    return FindInView([&](const NPC& npc) {
        return (seeksPrey && IsToBeKilled(npc, *quest)) ||
               NpcQuests::WantsTalk(*quest, npc.Index(), quest->List_QuestTarget.Count());
    });
}

bool Surroundings::IsWhereStoryIsFought() {
    if (!GameMain::Instance || !Game().mainQuest || IsInVillage()) return false;
    const QuestData_Main& held = *Game().mainQuest;
    const auto* quest = Quests().Find(held.iQuestIndex);
    if (!quest) return false;
    if (!held.bProgress) return WaitsForLevel(held);
    const bool isThere = quest->iQuest_GoalLocationMapIDX == Game().MyMapIndex;
    if (!isThere || Quests().MustUseFirst(*quest) || Quests().IsClear(held)) return false;
    return quest->IsNeedActivityAutoFight() || quest->BeginsWith(GoalType::Clear_Dungeon) || WaitsForLevel(held);
}
bool Surroundings::MustBeginFight() {
    const auto* quest = IsWhereStoryIsFought() ? Quests().HuntOfStory() : nullptr;
    if (!quest || !IsFoughtByHand(*quest)) return false;
    const Ref<NPC> foe = Game().playerControl->GetClickedTarget().As<NPC>();
    return !foe || !IsWantedBy(*Game().mainQuest, FirstShape::Of(*foe));
}

bool Surroundings::IsStoryOver() {
    return WhoFollowsStory() && !Quests().Find(Game().mainQuest->iQuestIndex);
}
std::string Surroundings::PlaceInStory() {
    const Ref<PC> own = WhoFollowsStory();
    if (!own) return "the way in";
    if (IsStoryOver()) return "the end of the story";
    const QuestData_Main& quest = *Game().mainQuest;
    return fmt::format("quest {}{}, {} of its first goal, level {}{}", quest.iQuestIndex,
                       quest.bProgress ? " begun" : "", quest.iGoalCnt1, own->level,
                       own->deadOrAlive == DeadOrAlive::DEAD ? ", dead" : "");
}
std::string Surroundings::StepOfStory() {
    const Ref<PC> own = WhoFollowsStory();
    if (!own || IsStoryOver()) return PlaceInStory();
    const QuestData_Main& quest = *Game().mainQuest;
    return fmt::format("{} {} {} {} {} {} {}, level {}", quest.iQuestIndex, quest.bProgress, quest.iGoalCnt1,
                       quest.iGoalCnt2, quest.iGoalCnt3, quest.iGoalCnt4, quest.iGoalCnt5,
                       WaitsForLevel(quest) ? own->level : 0);
}
