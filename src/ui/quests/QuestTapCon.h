// The quest tracker: a panel of the main screen that folds, with the player's quests, the party and the search for
// targets on three tabs. A press on a quest takes it one step on: it is offered, leads to its goal, or is paid out. The
// server's answers come back to the same object.
#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Animation;
class Button;
class Image;
class ListItem_QuestTapCon;
class ListItem_Reserch;
class ListItem_TargetHuntInfo;
class ListItem_Today;
class RectTransform;
class _TextData_QuestInfo_New;
struct QuestData_Main;
enum class QuestType_New : int32_t;

class QuestTapCon : public Component {
public:
    enum Tab { QuestTab, PartyTab, TargetTab };
    static constexpr int FirstMap = 1, FirstQuest = 1; // with which new players begin

    // --- The panel and its tabs (QuestTapCon.cpp)
    void OnOff(bool IsTryOn);
    void ClickOnOffButton() { OnOff(!_bIsOn_Real); }
    void Click_QuestPartyCon(int Click); // the player presses a Tab: it unfolds the panel, once more folds it
    void ShowTab(int tab);               // the panel stays open or folded, as it is

    // --- Its rows
    void Update_QuestCon(); // draws them anew, but never under a press
    // Until a moment ago another one was under the mouse: a press that follows is meant for that.
    bool HasSlippedUnderMouse(SceneObject& row) const;
    void Rebuilder_RectTransform_Quest();                // lays them out at once
    void QuestResetEffect(int QuestIndex, bool IsLocal); // IsLocal: of a request
    void QuestProgressEffect(int QuestIndex, bool IsLocal);
    void DungeonProgressEffect(); // of the dungeon that the player is in
    // Those below the quests (QuestTapCon_MoreRows.cpp)
    void Update_Request();
    void Update_PartyDungeonTab(); // or the training cave
    void Update_DaliyDungeonTab();
    void Update_BangpaRaid();
    void Update_MunpaQuest();
    void Update_Today();

    // --- Presses, and what the dialogs answer. bNpcClick: its NPC offers the quest. Another quest can complete while a
    // dialog is open, so each knows its own. (QuestTapCon_Clicks.cpp)
    static QuestType_New FindRegistQuestType(int QuestIndex); // Null unless the player has the quest
    static QuestType_New FindQuestType(int QuestIndex);
    void ClickQuest(int QuestIndex, bool bNpcClick);
    void ClickMainQuest();
    void ClickSpecialQuest(int QuestIndex, bool bNpcClick);
    void ClickSubQuest(int QuestIndex, bool bNpcClick);
    void ClickRequest(int i32RequestIndex);
    static void ClickMunpaQuestList(int iQindex); // of the clan
    bool CheckQuestWarp(int qidx);                // whether the player can be moved to its goal now; tells why not
    void MainQuestQuickMove_ConfirmRecive(bool bConfirm);
    void QuestQuickMove_ConfirmRecive(int QuestIndex, bool bConfirm);
    void MainQuestOfferNpcTalk_ConfirmRecive(int order);
    void QuestOfferNpcTalk_ConfirmRecive(int QuestIndex, int order);
    void MainQuestAccept_ConfirmRecive(bool bConfirm);
    void QuestAccept_ConfirmRecive(int QuestIndex, bool bConfirm);
    void Confirm_TutorialSkip(bool confirm);

    // --- Reached goals, rewards and the quest that follows (QuestTapCon_Completion.cpp)
    void QuestComplete(int QuestIndex);
    void ReachGoals(int QuestIndex); // of a side or special quest, whose reward then waits in the tracker
    void MainQuestComplete();
    void MainQuestAutQuestCheking(); // the same, after the gauge of automatic quests
    void MainQuestCompleteNextAct();
    void QuestCompleteNextAct(int QuestIndex);
    void MainQuestRewardNpcTalk_ConfirmRecive(int order);
    void QuestRewardNpcTalk_ConfirmRecive(int QuestIndex, int order);
    void MainQuestReward(int result_2, int nextQidx); // result_2: 0 paid, 2 or 3 the bag is full
    void QuestReward(int result_2, int QuestIndex, int nextQidx);
    void SpecialQuestReward(int result_2, int nextQidx);
    static void EndHuntInVillage(); // where nothing is left to hunt
    void MainQuestAutoStart();      // offers the current one by itself
    void SpecialQuestAutoStart();
    void CheckSpecialQuest();   // opens the next one when there is none
    int FindNextSpecialQuest(); // that the player can take and doesn't have; 0 none
    // Points to a running main quest, or offers a new one; the first of a chapter with the chapter's title.
    Routine EpisodeActionCo(const _TextData_QuestInfo_New* MQInfo);

    // --- The search for targets, and what automatic hunting prefers (QuestTapCon_Targets.cpp)
    void Update_ReserchCon();                // lists who was found
    void Delete_ReserchCon(uint32_t unique); // takes one out of the list
    void Update_Reserch_Distance();
    void Reserch_AttackerCheck(); // marks who has hit the player
    void Reserch_TargetCheck();   // marks the target of the player
    void OnClickNextTarget();
    void SetTargetHuntView();
    void ClickTargetHuntSetting();
    void ClickTargetHuntDelete(); // asks whether to prefer none any more

    Ref<RectTransform> RectTransform_Quest; // around the rows
    Ref<SceneObject> QuestCon, SearchPartyCon, ReserchCon;
    List<Ref<SceneObject>> List_TabObjects; // shows which tab is chosen
    List<Ref<Image>> Image_Back_Of_Btn;
    List<Ref<::ListItem_QuestTapCon>> ListItem_QuestTapCon; // the main quest, three side quests and the special one
    List<Ref<::ListItem_QuestTapCon>> ListItem_RequestTapCon, ListItem_MunpaTapCon;
    Ref<::ListItem_QuestTapCon> Tab_PartyDungeon, Tab_DailyDungeon, Tab_BangpaRaid;
    List<Ref<::ListItem_Today>> ListItem_Today;
    List<Ref<ListItem_Reserch>> listItem_Reserch;
    Ref<Button> Button_TargetHuntSetting; // shown while nothing is preferred
    Ref<SceneObject> Obj_TargetHuntListView;
    List<Ref<ListItem_TargetHuntInfo>> ListItem_TargetHuntInfos;
    Ref<Animation> Anim; // around what is folded away
    int i32LastSelectTab = QuestTab;
    bool _bIsOn_Real = false;    // as it is
    bool _bbMapLoadWait = false; // the next entering of a map goes on with the quest
    bool bTutorialSkip = true;   // leaving out the tutorial can still be offered

    QuestTapCon() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    using Quest = _TextData_QuestInfo_New;
    void Slide(float seconds);
    void FillRow(::ListItem_QuestTapCon& row, const Quest& quest, const QuestData_Main& data);
    static void ShowLines(::ListItem_QuestTapCon& row, const Quest& quest, const QuestData_Main& data);
    bool FillQuests();
    bool IsRowPressed() const;
    void NoteAim();
    int QuestIn(SceneObject& row) const;
    void OfferMainQuest(const Quest& quest);
    void LeadToMainGoal(const Quest& quest);
    void Offer(const Quest& quest); // other than the main quest
    void Offer(const Quest& quest, Callback<void(int)> talked, Callback<void(bool)> accepted);
    void AskToMove(const Quest& quest, const std::string& costTitle, const std::string& moneyTitle,
                   Callback<void(bool)> answered);
    void AfterReward();
    void LeaveChoiceToPlayer(); // ends automatic quests

    template <typename Argument>
    Callback<void(Argument)> CallsFor(int quest, void (QuestTapCon::*operation)(int, Argument)) {
        return {this, std::bind_front(operation, this, quest)};
    }
    float openAt = 0; // where the folding part stands when it is open
    struct Aim {
        Ref<SceneObject> Row;
        int Quest = 0;
        Vector2 Mouse;
        float Until = 0;    // real time
    } aim;                  // of the mouse, as the rows last changed
    int questInVillage = 0; // whose choice waits for the player there; it isn't offered once more by itself
};
