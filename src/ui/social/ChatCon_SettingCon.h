// The settings of the chat window, which take the place of its lines: the player's own filters, and whom he has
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

// Up to three filters, which the chat window uses as they are changed here. Those in use come first, so one can only be
// added behind them.
class ChatCon_Setting_Add_ChatType : public UICon {
public:
    using UICon::Open;
    void OpenFirst();   // without any filter it only offers to add one
    void Open(int Num); // a filter that isn't in use comes into use
    void OpenSound() override;
    void Close() override;      // keeps them for the next start
    void ClickMainTap(int Num); // the same on the open page
    void OnValueChange(enum_ChatType type);
    void ClickNameChange();
    void ClickDelete();
    bool IsEmpty() const; // none is in use

    int CurSeleted_SettingNum = 0;

    List<Ref<SceneObject>> Obj_Tab, Obj_TabSelected, Obj_TabAdd;
    List<Ref<Text>> Text_SettingName;
    Ref<SceneObject> _obj_CustumSetting; // what the chosen one shows
    Ref<InputField> _inputField_TapName;
    List<Ref<Toggle>> Lst_CheckMark; // for the channels that can be switched

private:
    UICon_Chat& Chat() const;
    CustumChatSetting& Chosen() const;
    Ref<Toggle> SwitchOf(enum_ChatType type) const;
    void OpenPage();
    void ShowKept(int Num); // or the offer to add one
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
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickBlockRelease(const std::string& BlockUserName);
    void ClickButton_BlockPlayer(); // asks for a name
    void ClickBlockPlayerConfirm(bool bConfirm);
    void BlockUserResult(int result, int type, const UserBlockList& user); // a BlockAction

    Ref<InfinitScroll> _infinitScroll;
    Ref<Text> Text_BlockCnt;
    Ref<SceneObject> _obj_AddBlockList, Obj_NoneList;
    Ref<InputField> _InputField_AddBlockList;

private:
    void ShowList();
};

class ChatCon_SettingCon : public Component {
public:
    enum Tab { Filters, Blocked };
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
    static constexpr int NoTap = -1;
    int CurMainTap = NoTap;
};
