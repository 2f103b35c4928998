// The course of quests: a press on a quest takes its next step. The quest is offered, leads to its goal, or gives its
// reward. The server's answers also come here. The tracker (QuestTapCon) is the panel that shows the quests, and has
// all of this.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Math.h"

class _TextData_QuestInfo_New;
struct QuestData_Main;
enum class QuestType_New : int32_t;
enum class WarpOf;

// The person with whom the player has to speak next; for quests that ask for a talk.
int NextToTalkTo(const _TextData_QuestInfo_New& quest);
// The place of the first goal that is still open, if the quest leads elsewhere for it than at its beginning.
std::optional<Int3> NextPlaceApart(const _TextData_QuestInfo_New& quest);

class QuestCourse : public Component {
public:
    static constexpr int FirstQuest = 1; // the quest with which new players begin
    // A map for beginners alone, where the tracker can't be folded, and from where nobody is led away. Today's content
    // has none: new players begin in a village.
    static constexpr int BeginnersMap = 1;

    // --- Presses on quests, and the player's answers in dialogs
    // bNpcClick: the player has pressed the NPC who offers the quest. Other quests can end while a dialog is open, so
    // each dialog remembers its own quest.
    static QuestType_New FindRegistQuestType(int QuestIndex); // Null when the player doesn't have the quest
    static QuestType_New FindQuestType(int QuestIndex);
    void ClickQuest(int QuestIndex, bool bNpcClick);
    void ClickMainQuest();
    void ClickSpecialQuest(int QuestIndex, bool bNpcClick);
    void ClickSubQuest(int QuestIndex, bool bNpcClick);
    bool HuntsHere(); // begins the hunt as if a quest had just led the player here; false if none can begin by itself
    bool CheckQuestWarp(int qidx); // whether the player can be led to the goal now; a toast tells why not
    void MainQuestQuickMove_ConfirmRecive(bool bConfirm);
    void ArriveForMainQuest(); // the server has just led the player to the goal of the main quest
    void QuestQuickMove_ConfirmRecive(int QuestIndex, bool bConfirm);
    void MainQuestOfferNpcTalk_ConfirmRecive();
    void QuestOfferNpcTalk_ConfirmRecive(int QuestIndex);
    void MainQuestAccept_ConfirmRecive(bool bConfirm);
    void QuestAccept_ConfirmRecive(int QuestIndex, bool bConfirm);
    void Confirm_TutorialSkip(bool confirm);

    // --- Presses on requests and on missions of the clan (QuestCourse_Requests.cpp)
    void ClickRequest(int i32RequestIndex);
    static void ClickMunpaQuestList(int iQindex);

    // --- Reached goals, rewards, and the next quest (QuestCourse_Completion.cpp)
    void QuestComplete(int QuestIndex);
    void ReachGoals(int QuestIndex); // shows a side or special quest as done; its reward waits in the tracker
    void MainQuestComplete();
    void MainQuestAutQuestCheking(); // does the same once the gauge of automatic quests is full
    void MainQuestCompleteNextAct();
    void QuestCompleteNextAct(int QuestIndex);
    void MainQuestRewardNpcTalk_ConfirmRecive();
    void QuestRewardNpcTalk_ConfirmRecive(int QuestIndex);
    // The server has answered about a reward. result_2: SUCCESS, or 2 or 3 for a full bag; today's server has other
    // numbers for that, of which the handlers tell the player themselves. nextQidx: the quest that follows, or 0.
    void QuestReward(int result_2, int QuestIndex, int nextQidx); // ends a quest of any kind
    void MainQuestReward(int result_2, int nextQidx);
    void SpecialQuestReward(int result_2, int nextQidx);
    static void EndHuntInVillage(); // ends automatic hunting in a village, where there are no monsters
    void MainQuestAutoStart();      // offers the present main quest without being asked
    void SpecialQuestAutoStart();
    void CheckSpecialQuest();   // begins the next special quest if the player has none
    int FindNextSpecialQuest(); // a special quest that the player can accept and doesn't have; 0: none
    // Points to the goal of the main quest, or offers it if the player hasn't accepted it yet. The first quest of a
    // chapter comes with the chapter's title (QuestCourse_Episode.cpp). MQInfo: the row of the main quest.
    Routine EpisodeActionCo(const _TextData_QuestInfo_New* MQInfo);

    bool _bbMapLoadWait = false; // when the player enters the next map, the quest goes on
    // The quest that has led the player to where he first uses something: its hunt begins only then. 0: there is none.
    int huntsAfterUse = 0;
    bool bTutorialSkip = true; // whether the player can still be asked to skip the tutorial

    // --- The panel
    virtual void Update_QuestCon() = 0;               // draws the rows anew, but not while the player is pressing one
    virtual void Rebuilder_RectTransform_Quest() = 0; // lays the rows out at once

protected:
    using Quest = _TextData_QuestInfo_New;
    QuestCourse() : Component(Steps::None) {}

private:
    void OfferMainQuest(const Quest& quest);
    void LeadToMainGoal(const Quest& quest);
    void Offer(const Quest& quest); // offers a quest that isn't the main quest
    void Offer(const Quest& quest, Callback<void()> talked, Callback<void(bool)> accepted);
    // After the conversation in which it was offered: asks whether the player accepts it.
    static void EndOffer(const Quest& quest, Callback<void(bool)> accepted);
    // The next step of a side quest or of the special one, which the player has accepted.
    void GoOnWith(const Quest& quest, const QuestData_Main& held);
    void BeginHere(const Quest& quest); // the player is at the goal already: he talks, hunts, or walks the last steps
    // Asks whether the server shall bring the player to the goal, which has a price.
    void MoveTo(const Quest& quest, Callback<void(bool)> answered, WarpOf warp);
    void AfterReward();
    void LeaveChoiceToPlayer(); // ends automatic quests, since the player has to decide something

    template <typename... Values>
    Callback<void(Values...)> CallsFor(int quest, void (QuestCourse::*operation)(int, Values...)) {
        return {this, std::bind_front(operation, this, quest)};
    }
};
