// The list of servers in groups, one for each world, with the recommended servers apart from them. It is opened from
// the list with tabs, Panel_ServerSelect_New.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ListItem_ServerSelect;
class SelectServerManager;
class Text;
struct ServerInfo;

// The servers of one world.
class GroupSeverCon : public Component {
public:
    Ref<Text> Text_ServerName;
    Ref<SceneObject> GridLayoutGroup; // holds the rows

    GroupSeverCon() : Component(Steps::None) {}
};

class Panel_ServerSelect : public Component {
public:
    void Open(const std::string& strLastConnect, int selectServer);
    void CreateListItem(int index);
    void CreateListItem_Referral(int index);
    void SetListItem(int index, const Ref<ListItem_ServerSelect>& listItem);
    void ServerSelect(const Ref<ListItem_ServerSelect>& listItem);
    void SetImage_Selected(const Ref<ListItem_ServerSelect>& listItem); // null: no server is chosen
    void ClickConnect();
    void Close() { Object().SetActive(false); }
    void ConfirmRecive(bool bConfirm);

    Ref<GroupSeverCon> Prefab_GroupSeverCon;
    Ref<ListItem_ServerSelect> Prefab_ListItem_ServerSelect;
    // The parents of the groups, and of the rows of recommended servers.
    Ref<SceneObject> VerticalLayoutGroup_Grid, GridLayoutGroup_Referral;
    Ref<Image> Image_Selected, Button_Type1_Connect;
    Ref<Text> Text_LastConnect;
    int SelectedServerID = 0;                                      // 0: no server is chosen
    Dictionary<std::string, Ref<GroupSeverCon>> dic_GroupSeverCon; // by world
    List<Ref<ListItem_ServerSelect>> list_ListItem_ServerSelect;
    bool bOneTime = false; // the list was opened before

    Panel_ServerSelect() : Component(Steps::None) {}

private:
    void MakeRows();
    void AddRow(int index, const Ref<SceneObject>& holder);
    SelectServerManager& Screen() const;
};
