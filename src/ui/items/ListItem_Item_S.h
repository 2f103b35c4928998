// One cell of the inventory and of everything that looks like it: an item icon with its cool-downs, the rest of its
// life and a cover for what can't be chosen. It belongs to a window, which gets its presses.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class Text;
enum class enum_UICon : int32_t;

class ListItem_Item_S : public ListItem {
public:
    void SetUICon(enum_UICon Chgenum_CallUiCon) { enum_CallUiCon = Chgenum_CallUiCon; }
    void ClickListItem() override;
    void SelectListItem() override;
    // After it was filled: it gets the frame of the chosen cell, gives it up, or had none.
    void FollowChoice(uint64_t chosen);
    // Covers what can't be chosen; the cover may take the presses.
    void On_Off_BlurObj(bool IsOn, bool IsRaycastOn = false);

    // --- Cool-downs: of the item itself, and of its group. Each has a cover that runs down.
    void SetCool(); // of the item that it shows now
    enum Cool { Both, Own, Share };
    void StopCool(Cool iType);

    // --- The rest of its life, each second
    void StartRemainTimeUpdate();
    void StopRemainTimeUpdate();
    void SetRemainTime();

    Ref<ItemIcon_New> itemIcon;
    uint64_t UlDataKey = 0; // the window's key of what it shows
    enum_UICon enum_CallUiCon{};
    Ref<Image> _image_Blur, _image_Badge, _CashItemEquipOutline;
    Ref<Image> _image_CoolTime_Own, _image_CoolTime_Share;
    RunningRoutine IE_CoolTime_Own, IE_CoolTime_Share;
    Ref<Text> _Text_Time, _Text_RemainTime;
    Ref<Image> _Image_Time;

private:
    void StartCool(Cool cool, float left, float whole); // seconds
    Routine TypeCoolTime(Cool cool, float left, float whole);
    void StopOne(RunningRoutine& routine, const Ref<Image>& cover, const char* name);
    void WriteTime(const std::string& time);
    Routine UpdateRemainTime();

    RunningRoutine remainTime;
};
