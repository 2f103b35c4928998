// The places that the player has saved, to which a charm can take the character. The server keeps the list.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Text;
struct PersonalWarpInfo;

class ListItem_MapSave : public ListItem {
public:
    void Set(int i32DataKey); // its number in the player's list, from 0; hidden when there is no such place
    void ClickListItem() override;
    void Click_Warp();

    Ref<Text> _Text_Name;
    Ref<SceneObject> _Image_Seleted;
};

class UICon_MapSave : public UICon {
public:
    void Open() override; // does nothing where places can't be saved
    using UICon::ClickListItem;
    void ClickListItem(const Ref<ListItem_MapSave>& row); // chooses this place; null chooses none
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void UpdateUI(bool bIsOpen); // opening chooses the first place
    void UpdateUi_CharmItem();   // how many charms he has

    // --- Buttons
    void Click_WarpTry(int i32Datakey); // to the place with this number
    void Click_Delete();
    void ClickNameChange();
    void Click_SaveCurruntPos();

    // --- The server's answers. 0: it has agreed, and the player's list has changed already; otherwise nothing happens.
    void ServerRespons_SaveCurruntPos(int i32Result);
    void ServerRespons_Deleted(int i32IsOk, int i32Datakey); // i32Datakey: the number that the place had
    void ServerRespons_NameChange(int i32Result);

    Ref<Text> _Text_Title, _Text_MoveItemNum, _Text_CurruntSavedPos;
    List<Ref<ListItem_MapSave>> _List_listItem_MapSaves; // the row of each place
    Ref<SceneObject> _Obj_NoneList;
    Ref<Image> Button_Delete, Button_Rename;
    int _i32_SeletedKey = -1; // the number of the chosen place; -1 none

private:
    const PersonalWarpInfo* Chosen() const; // null without one
    void ClickNameChangeConfirm(bool bConfirm, const std::string& StrNewName);
};
