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
    void ShowSlot(const Row* row, const Row* next);
    int ChosenSlot() const; // -1 for none
    void SetClickList(const Row* info, const Row* nextinfo);
    void SetEnchantButton(bool isAnswered); // else the slot has just been chosen
    void AllowEnchant(bool on, const char* whyNot);
    void ShowChance(const Row* next);
    void ShowAuto(bool isRunning);
    void SendOne(); // with the input locked until its result was seen
    void startEnchant();
    void Ask();
    void startAutoEnchant();
    void StopAuto();
    void AskForAuto();
    Routine NetworkResultAfterBasicEffect(int result, bool hasRisen, int slot);
    void ShowNewLevel(int slot, int level);
    void GoOnOrEnd(int level);

    bool b_BeingAutoEnchantProgress = false; // a run goes on
    bool autoStopCheck = false;              // stopped, but the last request is without its answer
    bool bSkipCheck = false;
    RunningRoutine _autoEnchantFuncCo;
    InputLock working;
    List<Row*> allSlotInfo;
};
