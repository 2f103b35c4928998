// Lets the player choose one of the items in a box. The window stays open until the server has answered.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/DialogWindow.h"

class Button;
class ListItem_Item_S;
class Text;

class UICon_ConfirmWin_SelectItemBox : public DialogWindow {
public:
    void Open() override;
    // unique: the boxes' id in the bag; i32Count of them will be opened.
    void Set(uint64_t unique, int i32SelectBoxIndex, int i32Count);
    // Called when the server has answered, even if the window has been closed: shows what the player has got.
    static void ResultProcess(int i32Result, int i32SelectedItemIndex, bool bBoundType, int i32Count);
    void Close() override;

    // --- Presses
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void Click_ListItem(const Ref<ListItem_Item_S>& itemIcon_New);
    void ClickItemIcon(int i32ItemIndex, bool bBoundType);
    void ClickDetailOpen();
    void ClickConfirm();
    void ClickCancle();

    Ref<SceneObject> Obj_SelectEff; // the frame around the chosen item
    Ref<Button> _Button_Confirm, _Button_ItemDetail;
    Ref<Text> _Text_ItemName;
    List<Ref<ListItem_Item_S>> _List_ListItem;

private:
    void ChooseNothing();

    // --- The chosen item; its index is 0 while none is chosen
    int _i32_Select_ItemIndex = 0;
    bool _b_Select_ItemBoundType = false;
    // --- The boxes: their unique id, and how many of them are opened
    uint64_t _ui64_Select_Itemunique = 0;
    int _i32_Select_ItemCount = 0;
};
