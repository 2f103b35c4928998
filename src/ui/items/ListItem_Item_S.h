// A cell of the inventory or of a similar grid: an icon with the item's cool-downs, the time until it expires, and a
// cover if it can't be chosen. Presses go to the window that the cell belongs to.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/items/LifeLeft.h"

class Image;
class ItemIcon_New;
class Text;
enum class enum_UICon : int32_t;

class ListItem_Item_S : public ListItem {
public:
    void SetUICon(enum_UICon Chgenum_CallUiCon) { enum_CallUiCon = Chgenum_CallUiCon; }
    void ClickListItem() override;
    void SelectListItem() override; // gets the frame of the chosen item, which covers both times
    // Called when the cell has been filled: shows the frame if its item is the chosen one, or else removes it.
    void FollowChoice(uint64_t chosen);
    // Covers an item that can't be chosen. With IsRaycastOn the cover takes the presses.
    void On_Off_BlurObj(bool IsOn, bool IsRaycastOn = false);

    // --- Cool-downs: of the item itself, and of its group. Each has a cover that gets smaller until the time is over.
    void SetCool(); // shows the cool-downs of the item in this cell
    enum Cool { Both, Own, Share };
    void StopCool(Cool iType);

    // --- The time until the item expires, written anew each second
    void StartRemainTimeUpdate();
    void StopRemainTimeUpdate(); // the text stays as it is
    void SetRemainTime();        // writes it now

    Ref<ItemIcon_New> itemIcon;
    uint64_t UlDataKey = 0; // by this key the window knows what the cell shows
    enum_UICon enum_CallUiCon{};
    Ref<Image> _image_Blur, _image_Badge, _CashItemEquipOutline;
    Ref<Image> _image_CoolTime_Own, _image_CoolTime_Share;
    RunningRoutine IE_CoolTime_Own, IE_CoolTime_Share;
    Ref<Text> _Text_Time, _Text_RemainTime;
    Ref<Image> _Image_Time;

private:
    bool IsChosen() const;                              // it has the frame
    void StartCool(Cool cool, float left, float whole); // seconds
    Routine TypeCoolTime(Cool cool, float left, float whole);
    void StopOne(RunningRoutine& routine, const Ref<Image>& cover);
    void WriteTime(const std::string& time);

    LifeLabel remainTime;
};
