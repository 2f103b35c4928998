// The older window of friends, in three tabs: friends, open requests, and players to watch. It asks the server for them
// at most every ten minutes. A menu offers what the player can do with the chosen one.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class Image;
class ListItem_OlderFriend;
class Text;
struct FriendData_New;

// The pages of the window.
enum class FriendTab : int32_t { Friend = 0, Request = 1, Alert = 2 };

class FriendUIContainer : public Component {
public:
    void FriendOpen();
    void Close();
    void ClickTab(int tab); // tab: a FriendTab
    void MainTab(FriendTab tab);
    void GetFriendListResult(); // the server has sent the lists, and they count as new for some time
    void SetListItem();         // lists the people of the tab
    void UpdateList();          // the lists have changed, or a player his name

    // --- The menu for the chosen player
    void SelectedFriend(uint32_t unique, const Ref<ListItem_OlderFriend>& listItem);
    void FriendClickedConClose();
    void ClickParty();
    void ClickWhisper();
    void ClickInfo() {} // does nothing: this button is never shown
    void ClickFriendDel();
    void ClickRequestAccept();
    void ClickRequestReject();
    void ClickRequestCancel();
    void ClickAlertDel();
    void AcceptError(); // takes the chosen player's request out of the list; the server isn't told

    // --- Adding a player by name
    void ClickAdd();
    void Add_ConfirmRecive(int type, const std::string& name); // type: an enum_FriendOrAlert

    static std::string GetLogoutPassedTime(uint32_t uLogoutTime); // "3시간 전"; uLogoutTime: server time

    List<Ref<SceneObject>> Image_Tab;
    Ref<SceneObject> TitleContainer, Image_Selected;
    List<Ref<ListItem_OlderFriend>> ListItem_Friend;
    Ref<SceneObject> FriendClickedCon;
    enum Choice { Party, Whisper, Info, Remove, Accept, Reject, Cancel, Unwatch };
    List<Ref<SceneObject>> FriendClickedBtn; // in the order of Choice
    Ref<Text> Text_Add, Text_FriendCnt, Text_RequestedCnt, Text_Nobody;

    FriendTab enum_FriendTab{};        // the chosen tab
    uint32_t uClickedFriendUnique = 0; // the player whom the menu is for
    uint32_t RefreshTime = 0;          // server time; from then on a tab asks the server for the lists again

    FriendUIContainer() : Component(Steps::None) {}

private:
    using People = Dictionary<uint32_t, std::shared_ptr<FriendData_New>>;

    List<std::pair<uint32_t, std::shared_ptr<FriendData_New>>> PeopleOfTab() const;
    struct Menu {
        const People& Where; // the list that must have the player whom the menu is for
        List<int> Offered;   // each a Choice
    };
    Menu MenuOf(int requestType) const; // for a row of the shown tab; requestType: its ReqeustType
    // kind: an enum_FriendOrAlert. Sends it for the chosen player, who must be in this list.
    void Request(const People& list, int kind);
};

// A friend, a request or a watched player.
class ListItem_OlderFriend : public Component {
public:
    void ClickBg();

    uint32_t uCUnique = 0; // his character
    int ReqeustType = 0;   // who has asked, as FriendData_New::byType has it; 0: this is no request
    Ref<Image> Background, Image_JobIcon;
    Ref<Text> Text_Name, Text_LoginTime;
    Ref<SceneObject> _obj_Badge_Parent_ListItem;

    ListItem_OlderFriend() : Component(Steps::None) {}
};
