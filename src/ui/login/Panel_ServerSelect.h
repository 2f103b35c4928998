// The servers grouped by world, with the recommended ones apart. The list with tabs (Panel_ServerSelect_New) leads
// here.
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
    void SetImage_Selected(const Ref<ListItem_ServerSelect>& listItem); // none: nothing is picked
    void ClickConnect();
    void Close() { Object().SetActive(false); }
    void ConfirmRecive(bool bConfirm);

    Ref<::GroupSeverCon> Prefab_GroupSeverCon;
    Ref<ListItem_ServerSelect> Prefab_ListItem_ServerSelect;
    Ref<SceneObject> VerticalLayoutGroup_Grid, GridLayoutGroup_Referral; // hold the worlds and the recommended rows
    Ref<Image> Image_Selected, Button_Type1_Connect;
    Ref<Text> Text_LastConnect;
    int SelectedServerID = 0;
    Ref<::GroupSeverCon> GroupSeverCon; // the one filled last
    Dictionary<std::string, Ref<::GroupSeverCon>> dic_GroupSeverCon;
    List<Ref<ListItem_ServerSelect>> list_ListItem_ServerSelect;
    bool bOneTime = false; // opened before

    Panel_ServerSelect() : Component(Steps::None) {}

private:
    void MakeRows();
    void AddRow(int index, const Ref<SceneObject>& holder);
    SelectServerManager& Screen() const;
};
