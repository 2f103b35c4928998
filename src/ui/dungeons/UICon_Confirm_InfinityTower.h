// How a floor of the tower ended, and where to go from there. Who has chosen to keep going needn't press.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class ItemIcon_New;
class Text;
struct RewardThings;

class UICon_Confirm_InfinityTower : public UICon {
public:
    enum Result { Cleared, Failed };

    static bool KeepsGoing(); // as the player has chosen on the way in
    static void KeepGoing(bool on);
    static bool IsNextTooHard();      // the floor above the current one asks for a higher level
    static int TriumphSeconds();      // before the reward of the current floor; 0 where no lord falls
    static std::string EntriesText(); // what a floor costs, and how many entries are left

    void Confirm_InfinityTower(int iResult, const RewardThings& things, int64_t iEXP);
    void ClickNext();
    void ClickQuit();
    void ClickAccept();
    void ClickRetry();
    void EscapeClose() { ClickQuit(); }

    Ref<Text> _Text_EXP, _Text_Confirm;
    List<Ref<SceneObject>> _Arr_Reward_Item_Parents;
    List<Ref<ItemIcon_New>> _Arr_Reward_Item;
    Ref<SceneObject> _Btn_Next, _Btn_Quit, _Btn_Accept, _Btn_Retry;
    Ref<Text> Text_Title;
    Ref<Text> Text_Why; // a floor was lost
    Ref<Text> Text_Entries;
    Ref<SceneObject> Con_Exp; // of a won one

private:
    void UI_Setting(int iResult, int64_t iEXP);
    void Answer(int action); // TowerAction
    Routine DelayForWarp(int iResult);
    RunningRoutine waiting;
};
