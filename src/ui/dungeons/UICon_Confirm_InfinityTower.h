// Tells how a floor of the tower ended, and offers the next floor, another try, or leaving. If the player has chosen to
// keep going, this happens by itself after a while.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class ItemIcon_New;
class Text;
struct RewardThings;

class UICon_Confirm_InfinityTower : public UICon {
public:
    enum Result { Cleared, Failed };

    static constexpr int SecondsToRead = 9; // the window, before it goes on by itself
    static bool KeepsGoing();               // the player's choice when he entered the tower
    static void SetKeepsGoing(bool on);
    static bool IsNextTooHard();      // whether the next floor needs a higher level than the player has
    static int TriumphSeconds();      // how long a slain boss is shown before the reward; 0 on floors without a boss
    static std::string EntriesText(); // says how many entries are left

    void Confirm_InfinityTower(int iResult, const RewardThings& things, int64_t iEXP); // iResult: a Result
    void ClickNext();
    void ClickQuit();   // leaves the tower
    void ClickAccept(); // leaves it, too: the button that appears when there is no way on
    void ClickRetry();
    void EscapeClose() { ClickQuit(); }

    Ref<Text> _Text_EXP, _Text_Confirm;
    List<Ref<SceneObject>> _Arr_Reward_Item_Parents;
    List<Ref<ItemIcon_New>> _Arr_Reward_Item;
    Ref<SceneObject> _Btn_Next, _Btn_Quit, _Btn_Accept, _Btn_Retry;
    Ref<Text> Text_Title;
    Ref<Text> Text_Why; // says why the floor was lost
    Ref<Text> Text_Entries;
    Ref<SceneObject> Con_Exp; // the experience, shown for a floor that was won

private:
    void UI_Setting(int iResult, int64_t iEXP); // shows the experience, and the buttons that fit
    void Answer(int action);                    // action: a value of TowerAction
    Routine DelayForWarp(int iResult);          // goes on by itself
    RunningRoutine waiting;
};
