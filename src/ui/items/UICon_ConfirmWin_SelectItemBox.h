// Lets the player choose one thing out of a box. It stays open until the answer.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/DialogWindow.h"

class Button;
class ListItem_Item_S;
class Text;

class UICon_ConfirmWin_SelectItemBox : public DialogWindow {
public:
    void Open() override;
    void Set(uint64_t unique, int i32SelectBoxIndex, int i32Count); // opens so many boxes of that kind
    // The answer has come, perhaps after the window was closed: tells what has come out.
    static void ResultProcess(int i32Result, int i32SelectedItemIndex, bool bBoundType, int i32Count);
    void Close() override;

    // --- Presses
    void Click_ListItem(const Ref<ListItem_Item_S>& itemIcon_New);
    void ClickItemIcon(int i32ItemIndex, bool bBoundType);
    void ClickDetailOpen();
    void ClickConfirm();
    void ClickCancle();

    Ref<SceneObject> Obj_SelectEff; // the frame of the choice
    Ref<Button> _Button_Confirm, _Button_ItemDetail;
    Ref<Text> _Text_ItemName;
    List<Ref<ListItem_Item_S>> _List_ListItem;

private:
    void ChooseNothing();

    int _i32_Select_ItemIndex = 0; // 0 none
    bool _b_Select_ItemBoundType = false;
    uint64_t _ui64_Select_Itemunique = 0; // the box
    int _i32_Select_ItemCount = 0;
};
