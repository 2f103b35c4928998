// The list of servers in groups, one for each world, with the recommended servers apart from them. It is opened from
// the list with tabs, Panel_ServerSelect_New.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/login/SelectServerManager.h"

class Image;
class ListItem_ServerSelect;
class Text;

// The servers of one world.
class GroupSeverCon : public Component {
public:
    Ref<Text> Text_ServerName;
    Ref<SceneObject> GridLayoutGroup; // holds the rows

    GroupSeverCon() : Component(Steps::None) {}
};

class Panel_ServerSelect : public Component {
public:
    void Open(const std::string& strLastConnect, int selectServer); // name and index of the chosen server
    // index: that of a server. These make a row for it, in the group of its world or among the recommended servers.
    void CreateListItem(int index);
    void CreateListItem_Referral(int index);
    void SetListItem(int index, const Ref<ListItem_ServerSelect>& listItem); // shows that server in the row
    void ServerSelect(const Ref<ListItem_ServerSelect>& listItem);           // chooses the server of that row
    void SetImage_Selected(const Ref<ListItem_ServerSelect>& listItem);      // the same; null: no server is chosen
    void ClickConnect(); // connects to the chosen server, or says why it can't be entered
    void Close() { Object().SetActive(false); }
    void ConfirmRecive(bool bConfirm); // the answer to that, which is only logged

    Ref<GroupSeverCon> Prefab_GroupSeverCon;
    Ref<ListItem_ServerSelect> Prefab_ListItem_ServerSelect;
    // The parents of the groups, and of the rows of recommended servers.
    Ref<SceneObject> VerticalLayoutGroup_Grid, GridLayoutGroup_Referral;
    Ref<Image> Image_Selected, Button_Type1_Connect;
    Ref<Text> Text_LastConnect; // the name of the chosen server
    int SelectedServerID = ServerInfo::None;
    Dictionary<std::string, Ref<GroupSeverCon>> dic_GroupSeverCon; // by world
    List<Ref<ListItem_ServerSelect>> list_ListItem_ServerSelect;
    bool bOneTime = false; // the list was opened before

    Panel_ServerSelect() : Component(Steps::None) {}

private:
    void MakeRows();
    void MarkChosen();
    void AddRow(int index, const Ref<SceneObject>& holder);
    SelectServerManager& Screen() const;
};
