// Leads the player to the goal of a new main quest, and offers the next quest after a reward.
#include "handlers/quests/QuestPackets.h"

#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "handlers/NetworkProcess.h"
#include "handlers/world/Shared.h"
#include "map/StepsBetween.h"
#include "protocol/Quests.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/quests/QuestTapCon.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- A new main quest

static bool IsAtGoal(const _TextData_QuestInfo_New& quest) {
    constexpr int Near = 10; // in tiles
    const Int3 own = OwnCharacter()->finaltilexy;
    return quest.iQuest_GoalLocationMapIDX == Game().MyMapIndex &&
           std::ranges::any_of(quest.GoalTiles(), [&](const Int3& tile) { return StepsBetween(tile, own) <= Near; });
}
static bool HasWay(const _TextData_QuestInfo_New& quest) {
    return quest.HasType(GoalType::Move) || quest.HasType(GoalType::Kill) || quest.HasType(GoalType::Get) ||
           quest.HasType(GoalType::Talk);
}

// Whether the player is led to the quest's goal. Not in the middle of a chain, where he is at it already, nor in the
// tutorial, where he learns to find the way, unless automatic quests are on.
static bool IsLedThere(int index, const _TextData_QuestInfo_New& quest) {
    const bool isWithinChain = quest.IsInChain() && quest.iQuest_Link_StartIndex != index;
    const bool isOfTutorial =
        quest.iQuest_Tutorial == QuestTutorial::Leads || index < TextDataHolder::GetTextData_QuestInfo().iTutorialClear;
    return !isWithinChain && Game().MyMapIndex != QuestCourse::BeginnersMap && (!isOfTutorial || Game().bautoQuest);
}
static bool CanBeginThere() {
    const TextData_QuestInfo& rows = TextDataHolder::GetTextData_QuestInfo();
    return rows.KillORGainQuestCheck() || rows.NPCTALKTileMapCheck();
}

// If the goal is far away, the player is asked whether to go there. If it's near and automatic quests are on, the quest
// begins at once.
void QuestPackets::QuestWarpCheck() {
    const int index = Game().mainQuest->iQuestIndex;
    const _TextData_QuestInfo_New& quest = *TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[index];
    if (!IsLedThere(index, quest)) return;
    const bool isThere = IsAtGoal(quest);
    const bool goesOn = isThere ? Game().bautoQuest && CanBeginThere() : HasWay(quest);
    if (goesOn) QuestTracker().ClickMainQuest();
}

// --- After a reward: the next quest is offered; within a chain it begins without a question

void QuestPackets::TutorialProcess() {
    QuestTracker().MainQuestAutoStart();
    Game().tutorialData->iTutorialIndex = Game().mainQuest->iQuestIndex;
}
void QuestPackets::MainQuestReward_ConfirmRecive() {
    TutorialProcess();
}
void QuestPackets::SpecialQuestReward_ConfirmRecive() {
    QuestTracker().SpecialQuestAutoStart();
}
void QuestPackets::TutorialProcess_RalayQuest(QuestType_New QUestType, int NextQuest) {
    using enum QUEST_MSG_TYPE;
    SP_Quest_Process accepted; // the server doesn't send it for these quests
    accepted.iQIDX = NextQuest;
    switch (QUestType) {
    case QuestType_New::Special: accepted.iType = ToInt(QUEST_MSG_SPECIAL_QUEST_ACCEPT); break;
    case QuestType_New::Sub: accepted.iType = ToInt(QUEST_MSG_AREA_ACCEPT); break;
    case QuestType_New::Main:
        Game().tutorialData->iTutorialIndex = Game().mainQuest->iQuestIndex;
        accepted.iType = ToInt(QUEST_MSG_MAIN_ACCEPT);
        break;
    default: return;
    }
    QuestProcess_New(accepted);
}
