// Makes the slots of zodiac stones stronger, a level at a time or by itself up to a chosen level.
#pragma once

#include "engine/Containers.h"
#include "net/Requests.h"
#include "ui/framework/UICon.h"

class Button;
class Control_ZodiacStoneEnforce_Multy;
class Image;
class InfinitScroll;
class Text;
class UICon_ZodiacStone;
class ZodiacStoneIcon;
class _TextData_ZodiacStoneSlotInfo;

class ZodiacStoneSlotCon : public UICon {
public:
    using Row = _TextData_ZodiacStoneSlotInfo;

    void OpenSound() override {}
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    // --- For the window
    void ClearSlotCon();
    void UpdateTotalAbility();
    void SetBasicList();                                     // what all slots give
    void ClickSelectIndex(const Ref<ZodiacStoneIcon>& icon); // chooses the slot of that icon
    void CloseEnchant();
    bool IsBusy() const { return b_BeingAutoEnchantProgress || autoStopCheck; }
    void EnchantNetworkResult(int result, int slot, int level);

    // --- Presses
    void ClickSlot(int slot);
    void ClickSelectZodiacStoneClear();
    void ClickSkipBtn();
    void ClickEnchant();
    void ClickAutoEnchant();
    void ClickNotifyBtn(); // all levels of the slot
    void AllSlotInfoClose();

    int iCurClickSlotIndex = -1; // that was chosen last: its effect isn't played again

    List<Ref<ZodiacStoneIcon>> _zodiacSlotList;
    List<Ref<SceneObject>> Obj_Arrow;          // by slot
    Ref<ZodiacStoneIcon> selectZodiacStonSIot; // the chosen one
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
    int ChosenSlot() const; // -1 for none
    const Row* NextLevel() const;
    static bool CanPay(const Row* next);                     // null: there is none
    void ShowLevels(int slot);                               // what it gives now, and after its next level
    void SetClickList(const Row* info, const Row* nextinfo); // null: no level yet; none any more
    void ShowChance();                                       // of its next level, and what that costs
    void SetEnchantButton();                                 // whether it can be tried for
    void ShowNewLevel(int slot, int level);
    List<Row*> allSlotInfo;

    // --- Tries. Each one goes this way:
    //   1. startEnchant sends it.
    //   2. Its answer is shown for a while: _autoEnchantFuncCo runs.
    //   3. GoOnOrEnd starts the next try of a run (b_BeingAutoEnchantProgress), or ends the work.
    // A try by hand locks the input up to its end (working). A run can be stopped meanwhile; until the answer to its
    // last try was shown, nothing new begins (autoStopCheck).
    void SendOne(); // by hand
    void ConfirmRun();
    void startAutoEnchant();
    void startEnchant();
    Routine NetworkResultAfterBasicEffect(int result, bool hasRisen, int slot);
    void GoOnOrEnd(int level);
    void StopRun();
    void ShowRunButton();
    InputLock working;
    RunningRoutine _autoEnchantFuncCo;
    bool b_BeingAutoEnchantProgress = false, autoStopCheck = false;
    bool bSkipCheck = false; // it isn't asked whether he is sure
};
