// The settings of the chat window, shown in place of the chat's lines: the player's own filters, and whom he has
// blocked.
#pragma once

#include "protocol/enums/Social.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class CustumChatSetting;
class InfinitScroll;
class InputField;
class Text;
class Toggle;
class UICon_Chat;
struct UserBlockList;

// The filters of the chat that the player makes himself, where changes take effect at once. Filters in use come first,
// and a new one is added after them.
class ChatCon_Setting_Add_ChatType : public UICon {
public:
    using UICon::Open;
    void OpenFirst();                       // shows the first filter or, if there are none, the offer to add one
    void Open(int Num);                     // shows this filter, and puts it into use if it wasn't
    void Close() override;                  // saves the filters
    void ClickMainTap(int Num);             // shows this filter, as Open does
    void TickChanged(int place);            // the player has pressed this tick
    void OnValueChange(enum_ChatType type); // the same, by its channel
    void ClickNameChange();
    void ClickDelete();
    bool IsEmpty() const; // no filter is in use

    int CurSeleted_SettingNum = 0;

    List<Ref<SceneObject>> Obj_Tab, Obj_TabSelected, Obj_TabAdd;
    List<Ref<Text>> Text_SettingName;
    Ref<SceneObject> _obj_CustumSetting; // the settings of the chosen filter
    Ref<InputField> _inputField_TapName;
    List<Ref<Toggle>> Lst_CheckMark; // one for each of the FilteredChannels

private:
    UICon_Chat& Chat() const;
    CustumChatSetting& Chosen() const;
    void ShowTicks();
    void ShowKept(int Num); // shows this filter or, if there are none, the offer to add one
    void SetMainTap();
};

class ListItem_ChatCon_Setting_BlackList : public ListItem {
public:
    void ClickBlockRelease();

    std::string Name;
    Ref<Text> Text_Name;
};

class ChatCon_Setting_BlackListCon : public UICon {
public:
    static Ref<ChatCon_Setting_BlackListCon> Shown(); // null if the player doesn't see this list
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickBlockRelease(const std::string& BlockUserName);
    void ClickButton_BlockPlayer(); // asks for a name
    void ClickBlockPlayerConfirm(bool bConfirm);
    void BlockUserResult(int result, int type, const UserBlockList& user); // type: a BlockAction
    void SetSelected(int row); // frames that row of the list, from 0; -1 takes the frame away

    Ref<InfinitScroll> _infinitScroll;
    Ref<Text> Text_BlockCnt;
    Ref<SceneObject> _obj_AddBlockList, Obj_NoneList;
    Ref<InputField> _InputField_AddBlockList;
    Ref<SceneObject> _Image_Selected;

private:
    void ShowList();
};

class ChatCon_SettingCon : public Component {
public:
    enum Tab { ChatFilter, BlockList };
    void Open(Tab tab);
    void ClickMainTap(Tab tab);
    void Close();
    void CloseChildObj();

    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Obj_MainTabSelected;
    Ref<ChatCon_Setting_Add_ChatType> _chatCon_Setting_Add_ChatType;
    Ref<ChatCon_Setting_BlackListCon> _chatCon_Setting_BlackListCon;

    ChatCon_SettingCon() : Component(Steps::None) {}

private:
    std::optional<Tab> CurMainTap; // none while the settings are closed
};
