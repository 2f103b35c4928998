// The friends, the requests for friendship, the players to watch and the blocked ones. The lists themselves are kept in
// GameMain.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/Social.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class InputField;
class ListItem_Friend;
class RectTransform;
class Text;
class UICon_UserCommunication;
struct FriendData_New;

class UICon_Friend : public UICon {
public:
    void Open() override; // a second call closes the window
    void Close() override;
    void ClickTextTab(enum_FriendType type); // FriendTap shows the friends
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    using UICon::ClickListItem;
    void ClickListItem(const Ref<ListItem_Friend>& row);

    // --- What changes the lists
    void UiUpdate();    // fills the list anew after a change
    void UpdatePopup(); // what the popup about one of them offers
    void UpdateList();  // after somebody has changed his name
    void Badge_Update();

    // --- Adding by name to the list that is shown
    void ClickAddButton();
    void AddFriendResult(bool bResult);

    enum_FriendType CurType = enum_FriendType::Null;

    List<Ref<Text>> Text_FriendType; // by enum_FriendType; the last three tabs stand below that of the friends
    List<Ref<SceneObject>> Obj_MainTabSelected;
    Ref<SceneObject> _obj_Badge_Parent_MainTab, Obj_Badge_Accept; // on the tabs of all friends and of those who ask
    Ref<SceneObject> _obj_SubTap;                                 // the three tabs of the friends
    Ref<RectTransform> Tr_ListCon;
    Ref<InfinitScroll> _infinitScroll;
    Ref<Text> Obj_NoneList_Text; // shown in place of an empty list
    Ref<Text> Text_CurLoginUserNum, Text_AddList;
    Ref<SceneObject> _obj_AddListObj;
    Ref<Text> _Text_AddListObj_Title, _Text_AddListObj_Note;
    Ref<InputField> InputField_AddList;
    Ref<UICon_UserCommunication> UICon_Comunication;

private:
    using People = Dictionary<uint32_t, std::shared_ptr<FriendData_New>>;
    const People* CurList() const; // null before a tab was chosen
    bool IsFriendType() const;
    void ShowList(); // fills it anew, from the top
    void SetBotText();
    void AddToList(const std::string& name); // to the list of the open tab
    void On_ListItemChange();

    List<uint32_t> _list_CurDic_Key; // the people in the rows
};
