// The page that makes the slots of zodiac stones stronger: one level at a time, or automatically up to a chosen level.
#pragma once

#include "engine/Containers.h"
#include "net/Requests.h"
#include "ui/framework/AutoMode.h"
#include "ui/framework/UICon.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"

class Button;
class Control_ZodiacStoneEnforce_Multy;
class Image;
class InfinitScroll;
class Text;
class UICon_ZodiacStone;
class _TextData_ZodiacStoneSlotInfo;

class ZodiacStoneSlotCon : public UICon {
public:
    using Row = _TextData_ZodiacStoneSlotInfo;

    void OpenSound() override {}
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    // --- Called by the window
    void ClearSlotCon();                                     // no slot is chosen any more
    void UpdateTotalAbility();                               // shows the level of each slot
    void SetBasicList();                                     // shows the stats of all slots
    void ClickSelectIndex(const Ref<ZodiacStoneIcon>& icon); // chooses the slot of that icon
    void ShowMeans();    // the player's money has changed: shows whether he can pay for the next level
    void CloseEnchant(); // the window was closed, which ends a try or a run
    // A run is under way. A single try locks the input instead.
    bool IsBusy() const { return run.IsRunning(); }
    // Shows what came of a try. result: 0, or the code of a refusal; hasRisen: the slot has reached the next level.
    void EnchantNetworkResult(int result, int slot, bool hasRisen);

    // --- Presses
    void ClickSlot(int slot);
    void ClickSelectZodiacStoneClear(); // takes the choice back
    void ClickSkipBtn();                // see bSkipCheck
    void ClickEnchant();
    void ClickAutoEnchant();
    void ClickNotifyBtn(); // lists all levels of the slot
    void AllSlotInfoClose();

    int iCurClickSlotIndex = ZodiacStoneIcon::NoSlot; // the chosen slot, from 0

    List<Ref<ZodiacStoneIcon>> _zodiacSlotList;
    List<Ref<SceneObject>> Obj_Arrow;          // one for each slot
    Ref<ZodiacStoneIcon> selectZodiacStonSIot; // the icon of the chosen slot
    Ref<Control_ZodiacStoneEnforce_Multy> control_ZodiacStoneEnforce_Multy;
    Ref<Text> Text_Name, Text_Effect;
    Ref<SceneObject> Obj_Basic, Obj_Clicked, Obj_AllLevels, Obj_Enchant;
    Ref<Text> Text_Total, Text_SetTitle, Text_Set;
    Ref<Text> Text_SlotName, Text_CurTitle, Text_CurStat, Text_NextTitle, Text_NextStat;
    Ref<InfinitScroll> infinitScroll;
    Ref<Text> Text_MaterialCount, Text_Success, Text_Auto;
    Ref<Button> Button_Enchant, Button_Auto;
    Ref<Image> Image_Auto;
    Ref<SceneObject> Obj_SkipCheckMark, Obj_SuccessEffect, Obj_FailEffect, Obj_SelectEffect;

private:
    // --- The chosen slot
    const Row* NextLevel() const;        // null after the last level, and while no slot is chosen
    static bool CanPay(const Row* next); // next: null if there is no next level
    void ShowLevels(int slot);           // shows the stats of the slot now, and after its next level
    // info: null if the slot has no level yet; nextinfo: null after the last level.
    void SetClickList(const Row* info, const Row* nextinfo);
    void ShowChance();           // shows how likely the next level succeeds, and what it costs
    void SetEnchantButton();     // shows whether the buttons can be pressed, and what the second one does now
    void ShowNewLevel(int slot); // after a try, which costs stones even if the level is the old one
    List<Row*> allSlotInfo;

    // --- Tries. By hand, one locks the input until its result was shown. A run can be stopped meanwhile; nothing new
    // begins before the result of its last try was shown.
    void SendOne();
    void ConfirmRun(int level); // asks the player first, unless he doesn't want to be asked
    void startAutoEnchant(int level);
    void startEnchant(); // asks the server for a try
    Routine NetworkResultAfterBasicEffect(bool hasRisen, int slot);
    void HideEffects();
    InputLock working;
    RunningRoutine _autoEnchantFuncCo; // shows a result
    AutoMode run;
    bool autoStopCheck() const { return run.IsStopping(); }
    bool b_BeingAutoEnchantProgress() const { return run.IsRunning() && !run.IsStopping(); }
    bool bSkipCheck = false; // the player doesn't want to be asked before a try or a run
};
