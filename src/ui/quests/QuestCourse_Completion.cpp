// How quests end, and how the next ones begin.
#include "ui/quests/QuestCourse.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestEndings.h"
#include "ui/quests/QuestMessages.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Shows every goal as reached, even when the server's counts lag behind.
void Complete(QuestData_Main& quest) {
    // Counters and goals are paired by position, so both must stand in the same order. A count is
    // only ever raised: with a goal of 10, a count of 7 becomes 10, while 12 stays 12.
    const List<QuestTargetInfo>& goals = QuestRow(quest.iQuestIndex).List_QuestTarget;
    int place = 0;
    for (int* count : CountersOf(quest)) *count = std::max(*count, goals[place++].iQuest_Goal_Var);
    quest.IsClear = true;
}
// True when no reward was paid. If the bag is full, a toast tells so.
bool TellIfUnpaid(int result) {
    // BagIsFullToo takes the value after 2, which is 3. Any other result except 0 is also unpaid
    // but brings no toast from here: 1 returns true silently, and the caller still stops.
    enum { Paid, BagIsFull = 2, BagIsFullToo };
    if (result == BagIsFull || result == BagIsFullToo) TellRefusal(result, "UI.QUEST.TAP.ERROR.MSG.1");
    return result != Paid;
}
// A tutorial window that exists but is hidden counts as none, so callers need to test only the
// pointer.
Ref<TutorialEditor> RunningTutorial() {
    const Ref<TutorialEditor> tutorial = UIManager::instance->Find<TutorialEditor>(enum_UICon::Tutorial);
    return IsShown(tutorial) ? tutorial : nullptr;
}
// Which step ends is read from the shared tutorialData, so a caller that wants a certain step has
// to set it there first, as MainQuestReward does.
void EndTutorialStep(TutorialEditor& tutorial) {
    const TutorialData& step = *Game().tutorialData;
    tutorial.TutorialEnd(step.iTutorialIndex, step.iTutorialSubIndex, TutorialEditor::Happened);
}
} // namespace

// --- The goals are reached

void QuestCourse::QuestComplete(int QuestIndex) {
    // The kind is looked up among the quests that the player holds. The main quest leaves for its
    // own path here; side and special quests share the steps below.
    const QuestType_New kind = FindRegistQuestType(QuestIndex);
    if (kind == QuestType_New::Null) return Log::Info("퀘스트 목록에 없는 퀘스트완료");
    News::Tell(Refresh::QuestStages);
    if (kind == QuestType_New::Main) return MainQuestComplete();
    ReachGoals(QuestIndex);
    _bbMapLoadWait = false;
    QuestCompleteNextAct(QuestIndex);
}
void QuestCourse::ReachGoals(int QuestIndex) {
    // Only the special quest and the side quests are looked at. An index that is neither changes
    // nothing, and the main quest has to go through MainQuestComplete.
    if (QuestIndex == Game().specialQuest->iQuestIndex)
        Complete(*Game().specialQuest);
    else if (const auto side = Game().dic_RegistSubQuestData.Get(QuestIndex))
        Complete(*side);
}

void QuestCourse::MainQuestComplete() {
    // The counts are filled before Update_QuestCon draws the rows, otherwise the tracker would
    // still show the old numbers.
    Complete(*Game().mainQuest);
    _bbMapLoadWait = false;
    Update_QuestCon();
    if (const Ref<TutorialEditor> tutorial = RunningTutorial()) {
        EndTutorialStep(*tutorial);
        tutorial->FakeBlock(false);
    }
    MainQuestCompleteNextAct();
}
void QuestCourse::MainQuestAutQuestCheking() {
    // The detour through QuestEndings, even with a delay of 0, makes the ending wait for an open
    // conversation or a loading screen. It then comes back through QuestComplete to
    // MainQuestComplete.
    QuestEndings::MainQuestComplete(0);
}

// First the player hears the person for whom he did the quest, then the server is asked for the reward. Automatic
// quests leave out this conversation.
void QuestCourse::MainQuestCompleteNextAct() {
    const Quest& quest = QuestRow(Game().mainQuest->iQuestIndex);
    QuestEndings::Forget(quest.iQuest_Index); // the player may have pressed the quest before it went on by itself
    UIManager& windows = *UIManager::instance;
    const bool isSilent = quest.List_Quest_RewardNpcTalkIdx.Empty() || Game().bautoQuest;
    // A running camera action is kept only if the quest has one of its own and a conversation
    // follows. Without a conversation nothing later on this path would give the camera back.
    if (Game()._bCamera_Action && (quest.iCameraAction_Index == 0 || isSilent)) windows.StopCameraAction();
    // This only asks. The main quest stays as it is until the answer arrives in MainQuestReward.
    if (isSilent) return AskServer(QUEST_MSG_TYPE::QUEST_MSG_MAIN_REWARD, quest.iQuest_Index);
    windows.NpcTalkUIContainer_->NpcTalkStart_Later(quest.List_Quest_RewardNpcTalkIdx,
                                                    {this, &QuestCourse::MainQuestRewardNpcTalk_ConfirmRecive});
}
void QuestCourse::QuestCompleteNextAct(int QuestIndex) {
    // An ending may still be waiting for this quest. Without stopping it, the same reward could be
    // asked for twice, once by the press and once by the routine.
    QuestEndings::Forget(QuestIndex);
    const Quest& quest = QuestRow(QuestIndex);
    // Unlike the main quest, these quests keep their conversation while automatic quests are on.
    // Only an empty list leads straight to the request, whose message depends on the kind of
    // quest.
    if (quest.List_Quest_RewardNpcTalkIdx.Empty())
        return AskServer(MessagesOf(FindQuestType(QuestIndex)).Reward, QuestIndex);
    UIManager::instance->NpcTalkUIContainer_->NpcTalkStart_Later(
        quest.List_Quest_RewardNpcTalkIdx, CallsFor(QuestIndex, &QuestCourse::QuestRewardNpcTalk_ConfirmRecive));
}
void QuestCourse::MainQuestRewardNpcTalk_ConfirmRecive() {
    // The main quest may have changed during the conversation.
    const Quest* quest = TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex);
    // Last() below needs an entry, and a main quest that has taken the place of the old one may
    // have none.
    if (!quest || quest->List_Quest_RewardNpcTalkIdx.Empty()) return;
    UIManager::instance->NpcTalkUIContainer_->NPCTalkEnd_To_Server(quest->List_Quest_RewardNpcTalkIdx.Last());
    AskServer(QUEST_MSG_TYPE::QUEST_MSG_MAIN_REWARD, quest->iQuest_Index);
}
void QuestCourse::QuestRewardNpcTalk_ConfirmRecive(int QuestIndex) {
    // The list can't be empty here: QuestCompleteNextAct opens the conversation only if it has
    // entries, and the index was bound at that moment.
    UIManager::instance->NpcTalkUIContainer_->NPCTalkEnd_To_Server(
        QuestRow(QuestIndex).List_Quest_RewardNpcTalkIdx.Last());
    AskServer(MessagesOf(FindQuestType(QuestIndex)).Reward, QuestIndex);
}

// --- The reward is paid, and the next quest replaces the finished one

void QuestCourse::MainQuestReward(int result_2, int nextQidx) {
    // This has to come before any change, so that an unpaid quest stays in its place with its
    // goals reached.
    if (TellIfUnpaid(result_2)) return;
    GameMain& game = Game();
    // The finished quest's index is kept before QuestStart moves the record on to the next one,
    // because EndTutorialStep below reads it. If quest 12 is followed by 13, the step that ends is
    // that of 12.
    game.tutorialData->iTutorialIndex = game.mainQuest->iQuestIndex;
    game.mainQuest->QuestStart(nextQidx);
    News::Tell(Refresh::QuestStages);
    if (const Ref<TutorialEditor> tutorial = RunningTutorial()) {
        UIManager::instance->AllUIClose(false);
        if (IsShown(tutorial->NPCEffcet)) EndTutorialStep(*tutorial);
    }
    AfterReward();
}

void QuestCourse::QuestReward(int result_2, int QuestIndex, int nextQidx) {
    // The main and the special quest are handed on before the result is looked at, since their
    // handlers call TellIfUnpaid themselves. Checking it here first would show the toast for a
    // full bag twice.
    const QuestType_New kind = FindRegistQuestType(QuestIndex);
    if (kind == QuestType_New::Main) return MainQuestReward(result_2, nextQidx);
    if (kind == QuestType_New::Special) return SpecialQuestReward(result_2, nextQidx);
    // Stands before the test for Null, so the player hears of a full bag even if the quest isn't
    // in his list.
    if (TellIfUnpaid(result_2)) return;
    if (kind == QuestType_New::Null) return Log::Info("퀘스트 목록에 없는 퀘스트완료");
    GameMain& game = Game();
    // others may still hold this object, so it also has to show that the quest is over
    game.dic_RegistSubQuestData[QuestIndex]->QuestStart(nextQidx);
    game.dic_RegistSubQuestData.Remove(QuestIndex);
    if (const Quest* quest = TextDataHolder::GetTextData_QuestInfo().Find(QuestIndex)) game.NoteDone(*quest);
    News::Tell(Refresh::QuestStages);
    AfterReward();
}

void QuestCourse::SpecialQuestReward(int result_2, int nextQidx) {
    if (TellIfUnpaid(result_2)) return;
    Game().specialQuest->QuestStart(nextQidx);
    News::Tell(Refresh::QuestStages);
    AfterReward();
}

// The common end of all three reward handlers. It runs after the records have changed, so that the
// tracker and the icons over the NPCs are drawn from the new state.
void QuestCourse::AfterReward() {
    Update_QuestCon();
    Game()._FieldObjectManage->SetNpcQuestIcon();
    EndHuntInVillage();
}
void QuestCourse::EndHuntInVillage() {
    // Outside a village, or while there is no current map, the toggles stay as they are and the
    // hunt goes on.
    if (CurrentMap() && (IsInVillage() || Game().MyMapIndex == BeginnersMap)) MainScreen()->ReleaseAllToggle();
}

// --- Quests that start by themselves

void QuestCourse::MainQuestAutoStart() {
    Rebuilder_RectTransform_Quest();
    const QuestData_Main& held = *Game().mainQuest;
    const Quest* quest = TextDataHolder::GetTextData_QuestInfo().Find(held.iQuestIndex);
    if (!quest) return;
    if (!held.bProgress && held.iQuestIndex == FirstQuest) ClickMainQuest();
    // A quest in which the player selects his class needs his own decision, so it isn't offered by
    // the routine, and automatic quests end instead.
    if (quest->iQuest_Tutorial != QuestTutorial::SelectsClass) {
        Start(EpisodeActionCo(quest));
    } else if (Game().bautoQuest) {
        LeaveChoiceToPlayer();
    }
}
void QuestCourse::LeaveChoiceToPlayer() {
    Game().StopAutoQuest();
    ToastWords("UI.AUTO.QUEST.PROCESS.MSG.3");
}
void QuestCourse::SpecialQuestAutoStart() {
    Rebuilder_RectTransform_Quest();
    const QuestData_Main& held = *Game().specialQuest;
    // Index 0 means that there is no special quest. One that is already accepted is left alone, so
    // this can be called again without a second offer.
    if (held.iQuestIndex != 0 && !held.bProgress && TextDataHolder::GetTextData_QuestInfo().Find(held.iQuestIndex))
        ClickSpecialQuest(held.iQuestIndex, false);
}

void QuestCourse::CheckSpecialQuest() {
    QuestData_Main& held = *Game().specialQuest;
    // The search runs only while the place of the special quest is empty; a quest held there, even
    // one merely offered, is never replaced.
    const int next = held.iQuestIndex == 0 ? FindNextSpecialQuest() : 0;
    if (next == 0) return;
    Log::Info("특수퀘스트 오픈{}", next);
    held.iQuestIndex = next;
    // The quest is only offered so far. SpecialQuestAutoStart relies on this, as it skips quests
    // in progress.
    held.bProgress = false;
    News::Tell(Refresh::QuestStages);
    Update_QuestCon();
}
int QuestCourse::FindNextSpecialQuest() {
    const int held = Game().specialQuest->iQuestIndex;
    // The first match in the table's order wins. The conditions are checked last, so only for
    // special quests that are neither held nor done.
    for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
        if (quest->iQuest_Type == ToInt(QuestType_New::Special) && index != held &&
            !TextDataHolder::GetTextData_QuestInfo().HasDone(index) &&
            TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(index))
            return index;
    return 0;
}
