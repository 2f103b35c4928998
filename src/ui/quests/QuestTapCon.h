// The quest tracker: a panel of the main screen that can be folded. It has three tabs, for the player's quests, the
// party and the search for targets. A press on a quest takes its next step: the quest is offered, leads to its goal, or
// gives its reward. The server's answers also come to this class.
//
// On the older screen it can't be seen, but goes on working: LeftTabUIContainer shows the rows of its quests there.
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
enum class WarpOf;

class QuestTapCon : public Component {
public:
    enum Tab { QuestTab, PartyTab, TargetTab };
    static constexpr int FirstMap = 1, FirstQuest = 1; // the map and the quest with which new players begin

    // --- The panel and its tabs (QuestTapCon.cpp)
    void OnOff(bool IsTryOn);
    void ClickOnOffButton() { OnOff(!_bIsOn_Real); }
    void Click_QuestPartyCon(int Click); // Click: a Tab. Unfolds the panel; a press on the open tab folds it again
    // Changes the tab, but neither unfolds nor folds the panel. On the older screen that of the quests stays open,
    // since their rows are updated only then.
    void ShowTab(int tab);

    // --- The rows of the quests
    void Update_QuestCon(); // draws the rows anew, but not while the player is pressing one
    // True when the rows have just changed, and another quest was under the mouse before. Then the press is meant for
    // that one, and is ignored.
    bool HasSlippedUnderMouse(SceneObject& row) const;
    void Rebuilder_RectTransform_Quest();                // lays the rows out at once
    void QuestResetEffect(int QuestIndex, bool IsLocal); // IsLocal: it is a request
    void QuestProgressEffect(int QuestIndex, bool IsLocal);
    void DungeonProgressEffect(); // a flash on the row of the dungeon in which the player is
    // Rows below the quests (QuestTapCon_MoreRows.cpp)
    void Update_Request();
    void Update_PartyDungeonTab(); // also for the training cave
    void Update_DaliyDungeonTab();
    void Update_BangpaRaid();
    void Update_MunpaQuest();
    void Update_Today();

    // --- Presses on quests, and the player's answers in dialogs (QuestTapCon_Clicks.cpp)
    // bNpcClick: the player has pressed the NPC who offers the quest. Other quests can end while a dialog is open, so
    // each dialog remembers its own quest.
    static QuestType_New FindRegistQuestType(int QuestIndex); // Null when the player doesn't have the quest
    static QuestType_New FindQuestType(int QuestIndex);
    void ClickQuest(int QuestIndex, bool bNpcClick);
    void ClickMainQuest();
    void ClickSpecialQuest(int QuestIndex, bool bNpcClick);
    void ClickSubQuest(int QuestIndex, bool bNpcClick);
    bool CheckQuestWarp(int qidx); // whether the server can move the player to the goal now; a toast tells why not
    void MainQuestQuickMove_ConfirmRecive(bool bConfirm);
    void QuestQuickMove_ConfirmRecive(int QuestIndex, bool bConfirm);
    void MainQuestOfferNpcTalk_ConfirmRecive();
    void QuestOfferNpcTalk_ConfirmRecive(int QuestIndex);
    void MainQuestAccept_ConfirmRecive(bool bConfirm);
    void QuestAccept_ConfirmRecive(int QuestIndex, bool bConfirm);
    void Confirm_TutorialSkip(bool confirm);

    // --- Presses on requests and on missions of the clan (QuestTapCon_Requests.cpp)
    void ClickRequest(int i32RequestIndex);
    static void ClickMunpaQuestList(int iQindex);

    // --- Reached goals, rewards, and the next quest (QuestTapCon_Completion.cpp)
    void QuestComplete(int QuestIndex);
    void ReachGoals(int QuestIndex); // shows a side or special quest as done; its reward waits in the tracker
    void MainQuestComplete();
    void MainQuestAutQuestCheking(); // does the same once the gauge of automatic quests is full
    void MainQuestCompleteNextAct();
    void QuestCompleteNextAct(int QuestIndex);
    void MainQuestRewardNpcTalk_ConfirmRecive();
    void QuestRewardNpcTalk_ConfirmRecive(int QuestIndex);
    // The server has answered about a reward. result_2: SUCCESS, or 2 or 3 for a full bag; nextQidx: the quest
    // that follows, or 0. QuestReward is for side quests, but looks up the kind and also ends the others.
    void MainQuestReward(int result_2, int nextQidx);
    void QuestReward(int result_2, int QuestIndex, int nextQidx);
    void SpecialQuestReward(int result_2, int nextQidx);
    static void EndHuntInVillage(); // ends automatic hunting in a village, where there are no monsters
    void MainQuestAutoStart();      // offers the present main quest without being asked
    void SpecialQuestAutoStart();
    void CheckSpecialQuest();   // begins the next special quest if the player has none
    int FindNextSpecialQuest(); // a special quest that the player can accept and doesn't have; 0: none
    // Points to the goal of the main quest, or offers it if the player hasn't accepted it yet. The first quest of a
    // chapter comes with the chapter's title (QuestTapCon_Episode.cpp). MQInfo: the row of the main quest.
    Routine EpisodeActionCo(const _TextData_QuestInfo_New* MQInfo);

    // --- The search for targets, and the monsters that automatic hunting prefers (QuestTapCon_Targets.cpp)
    void Update_ReserchCon();                // lists those whom the search has found
    void Delete_ReserchCon(uint32_t unique); // removes one of them from the list
    void Update_Reserch_Distance();
    void Reserch_AttackerCheck(); // marks those who have hit the player
    void Reserch_TargetCheck();   // marks the player's target
    void OnClickNextTarget();
    void SetTargetHuntView();
    void ClickTargetHuntSetting();
    void ClickTargetHuntDelete(); // asks whether to prefer no monsters any more

    Ref<RectTransform> RectTransform_Quest; // holds the rows
    Ref<SceneObject> QuestCon, SearchPartyCon, ReserchCon;
    List<Ref<SceneObject>> List_TabObjects; // marks the chosen tab
    List<Ref<Image>> Image_Back_Of_Btn;
    List<Ref<::ListItem_QuestTapCon>> ListItem_QuestTapCon; // the main quest, the side quests, and last the special one
    List<Ref<::ListItem_QuestTapCon>> ListItem_RequestTapCon, ListItem_MunpaTapCon;
    Ref<::ListItem_QuestTapCon> Tab_PartyDungeon, Tab_DailyDungeon, Tab_BangpaRaid;
    List<Ref<::ListItem_Today>> ListItem_Today;
    List<Ref<ListItem_Reserch>> listItem_Reserch;
    Ref<Button> Button_TargetHuntSetting; // shown while automatic hunting prefers no monsters
    Ref<SceneObject> Obj_TargetHuntListView;
    List<Ref<ListItem_TargetHuntInfo>> ListItem_TargetHuntInfos;
    Ref<Animation> Anim; // holds the part that moves out of the screen when the panel is folded
    int i32LastSelectTab = QuestTab;
    bool _bIsOn_Real = false;    // whether the panel is unfolded
    bool _bbMapLoadWait = false; // when the player enters the next map, the quest goes on
    bool bTutorialSkip = true;   // whether the player can still be asked to skip the tutorial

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
    void Offer(const Quest& quest); // offers a quest that isn't the main quest
    void Offer(const Quest& quest, Callback<void()> talked, Callback<void(bool)> accepted);
    // After the conversation in which it was offered: asks whether the player accepts it.
    static void EndOffer(const Quest& quest, Callback<void(bool)> accepted);
    // The next step of a side quest or of the special one, which the player has accepted.
    void GoOnWith(const Quest& quest, const QuestData_Main& held);
    // Brings the player to the goal. He is only asked if the server takes him there and that costs something.
    void MoveTo(const Quest& quest, Callback<void(bool)> answered, WarpOf warp);
    void AfterReward();
    void LeaveChoiceToPlayer(); // ends automatic quests, since the player has to decide something

    template <typename... Values>
    Callback<void(Values...)> CallsFor(int quest, void (QuestTapCon::*operation)(int, Values...)) {
        return {this, std::bind_front(operation, this, quest)};
    }
    float openAt = 0; // the horizontal place of the moving part when the panel is unfolded
    struct Aim {
        Ref<SceneObject> Row;
        int Quest = 0;
        Vector2 Mouse;
        float Until = 0; // real time
    } aim;               // the row and quest under the mouse when the rows last changed
    // a quest for which the player has to choose something in the village; it isn't offered again without being asked
    int questInVillage = 0;
};
