// The progress of the story, and the NPCs and places to which it leads the player.
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tools/play/Surroundings.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
const TextData_QuestInfo& Quests() {
    return TextDataHolder::GetTextData_QuestInfo();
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
