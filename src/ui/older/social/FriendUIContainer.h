// The older window of friends: the friends, the requests that wait, and players to watch. The server is asked for the
// lists at most every ten minutes. A menu says what can be done with the chosen one.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class Image;
class ListItem_OlderFriend;
class Text;
struct FriendData_New;
enum class FriendTab : int32_t;

class FriendUIContainer : public Component {
public:
    void FriendOpen();
    void Close();
    void ClickTab(int tab);
    void MainTab(FriendTab tab);
    void GetFriendListResult(); // the lists have come
    void SetListItem();
    void UpdateList(); // somebody has a new name

    // --- The menu on an entry
    void SelectedFriend(uint32_t unique, const Ref<ListItem_OlderFriend>& listItem);
    void FriendClickedConClose();
    void ClickParty();
    void ClickWhisper();
    void ClickInfo() {} // its button is never offered
    void ClickFriendDel();
    void ClickRequestAccept();
    void ClickRequestReject();
    void ClickRequestCancel();
    void ClickAlertDel();

    // --- By name
    void ClickAdd();
    void Add_ConfirmRecive(bool bConfirm, int type, const std::string& name);

    static std::string GetLogoutPassedTime(uint32_t uLogoutTime);

    List<Ref<SceneObject>> Image_Tab;
    Ref<SceneObject> TitleContainer, Image_Selected;
    List<Ref<ListItem_OlderFriend>> ListItem_Friend;
    Ref<SceneObject> FriendClickedCon;
    enum Choice { Party, Whisper, Info, Remove, Accept, Reject, Cancel, Unwatch };
    List<Ref<SceneObject>> FriendClickedBtn; // by Choice
    Ref<Text> Text_Add, Text_FriendCnt, Text_RequestedCnt, Text_Nobody;

    FriendTab enum_FriendTab{};
    uint32_t uClickedFriendUnique = 0;
    uint32_t RefreshTime = 0; // server time from which a tab asks for the lists again

    FriendUIContainer() : Component(Steps::None) {}

private:
    using People = Dictionary<uint32_t, std::shared_ptr<FriendData_New>>;

    List<std::pair<uint32_t, std::shared_ptr<FriendData_New>>> PeopleOfTab() const;
    void ShowCounts();                           // of the tab, and what its button adds
    const People* ListOf(int requestType) const; // in which an entry of the shown tab is
    void Request(const People& list, int kind);  // an enum_FriendOrAlert, for the chosen one of that list
};

// A friend, a request or a watched player.
class ListItem_OlderFriend : public Component {
public:
    void ClickBg();

    uint32_t uCUnique = 0;
    enum RequestKind { None, Sent, Received };
    int ReqeustType = None;
    Ref<Image> Background, Image_JobIcon;
    Ref<Text> Text_Name, Text_LoginTime;
    Ref<SceneObject> _obj_Badge_Parent_ListItem;

    ListItem_OlderFriend() : Component(Steps::None) {}
};
