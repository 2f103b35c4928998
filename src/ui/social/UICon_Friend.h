// The friends, the requests for friendship, the players to watch and the blocked ones. It shows the lists that the
// handlers keep, and keeps none itself.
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
    void Open() override; // closes it when it is open
    void Close() override;
    void ClickTextTab(enum_FriendType type); // FriendTap shows the friends
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    using UICon::ClickListItem;
    void ClickListItem(const Ref<ListItem_Friend>& row);

    // --- What changes the lists
    void UiUpdate();   // an answer
    void UpdateList(); // somebody has another name
    void Badge_Update();

    // --- Adding by name to the list that is shown
    void ClickAddButton();
    void AddFriendResult(bool bResult);

    enum_FriendType CurType = enum_FriendType::Null;

    List<Ref<Text>> Text_FriendType; // the tabs, by enum_FriendType; the last three are those of the friends
    List<Ref<SceneObject>> Obj_MainTabSelected;
    Ref<SceneObject> _obj_Badge_Parent_MainTab, _obj_SubTap;
    Ref<RectTransform> Tr_ListCon;
    Ref<InfinitScroll> _infinitScroll;
    Ref<Text> Obj_NoneList_Text; // stands where an empty list has no rows
    Ref<Text> Text_CurLoginUserNum, Text_AddList;
    Ref<SceneObject> _obj_AddListObj;
    Ref<Text> _Text_AddListObj_Title, _Text_AddListObj_Note;
    Ref<InputField> InputField_AddList;
    Ref<UICon_UserCommunication> UICon_Comunication;

private:
    using People = Dictionary<uint32_t, std::shared_ptr<FriendData_New>>;
    const People* CurList() const; // null before a tab was chosen
    bool IsFriendType() const;
    void ShowList(); // anew, from the top
    void SetBotText();
    void AddToList(const std::string& name); // to that of the tab
    void On_ListItemChange();

    List<uint32_t> _list_CurDic_Key; // whom the rows show
};
