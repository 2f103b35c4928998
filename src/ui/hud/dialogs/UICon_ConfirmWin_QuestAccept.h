// Offers a quest: shows its goals and rewards. The caller sends the answer. While quests run automatically, the dialog
// accepts by itself after a moment. A tutorial can begin at this dialog; until it is done the player can't refuse.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class ItemIcon_New;
class Slider;
class Text;
class _TextData_QuestInfo_New;

class UICon_ConfirmWin_QuestAccept : public DialogWindow {
public:
    void QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele); // qidx: the quest
    void Click_Confirm() { Answer(true); }
    void Click_Cancel() { Answer(false); }
    void EscapeClose() { Click_Cancel(); }

    int Quest = 0; // the quest that is offered
    Ref<Text> Text_Title;
    Ref<SceneObject> _RewardItem; // the row of rewards
    Ref<SceneObject> LeftBtn, RightBtn;
    Ref<SceneObject> Image_RewardCoinCon, Image_RewardExpCon;
    Ref<Text> Text_RewardCoin, Text_Exp;
    List<Ref<SceneObject>> Image_IconBg; // the frames around the icons
    List<Ref<ItemIcon_New>> ItemIcon;
    Ref<Text> Text_GoalTitle, Text_GoalExplain, Text_RewardLater;
    int arr = 0;                            // how many rewards are shown
    Ref<SceneObject> _LockImage;            // lies over the buttons while the tutorial leads the player
    Ref<Slider> AutoQuestGuage;             // fills up during automatic quests; when it is full, the quest is accepted
    Ref<SceneObject> AutoQuest_SelectedImg; // highlights the accept button while the gauge fills up
    bool AutoQuestClickCheck = false;       // false once the player has answered: then a full gauge does nothing

private:
    // Fills the dialog, then waits until the tutorial is loaded if that leads the player through the quest.
    Routine SetConfirm_QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele);
    void Begin();
    void LetTutorialLead(bool on);
    void ShowQuest(const _TextData_QuestInfo_New& quest);
    void ShowRewards(const _TextData_QuestInfo_New& quest);
    void StartGauge();
    void Answer(bool accepts);
    RunningRoutine setUp;
    Delegate_ConfirmReceive_QuestAccept Receive;
};
