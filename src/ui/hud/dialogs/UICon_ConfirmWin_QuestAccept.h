// Offers a quest: what there is to do and to earn. The caller sends the answer. While quests run automatically the
// dialog accepts by itself after a moment; the tutorial can take over before the player may answer.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/DialogWindow.h"

class ItemIcon_New;
class SaidLine;
class Slider;
class Text;
class _TextData_QuestInfo_New;

class UICon_ConfirmWin_QuestAccept : public DialogWindow {
public:
    void QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele);
    Routine SetConfirm_QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele);
    void Click_Confirm();
    void Click_Cancel();
    void EscapeClose() { Click_Cancel(); }

    int Quest = 0; // that is offered
    Ref<Text> Text_Title;
    Ref<SaidLine> Said;           // by who offers it, when he has a single sentence for it
    Ref<SceneObject> _RewardItem; // the row of rewards
    Ref<SceneObject> LeftBtn, RightBtn;
    Ref<SceneObject> Image_RewardCoinCon, Image_RewardExpCon;
    Ref<Text> Text_RewardCoin, Text_Exp;
    List<Ref<SceneObject>> Image_IconBg; // one for each icon
    List<Ref<ItemIcon_New>> ItemIcon;
    Ref<Text> Text_GoalTitle, Text_GoalExplain, Text_RewardLater;
    int arr = 0;                            // how many rewards are shown
    Ref<SceneObject> _LockImage;            // lies over the buttons while the tutorial leads
    Ref<Slider> AutoQuestGuage;             // when it is full, it accepts
    Ref<SceneObject> AutoQuest_SelectedImg; // marks the button meanwhile
    bool AutoQuestClickCheck = false;       // the gauge may still accept

private:
    void Begin();
    void LetTutorialLead(bool on);
    void ShowQuest(const _TextData_QuestInfo_New& quest);
    void ShowRewards(const _TextData_QuestInfo_New& quest);
    void StartGauge();
    RunningRoutine setUp;
    Delegate_ConfirmReceive_QuestAccept Receive;
};
