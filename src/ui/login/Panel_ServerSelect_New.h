// The list in which the player picks a server: recommended ones, all, those with characters.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Image;
class RectTransform;
class SelectServerManager;
class Text;
struct ServerInfo;

class ListItem_ServerSelect : public Component {
public:
    void ClickSelect();
    void Show(const ServerInfo& server);
    // Lays the frame of the picked server into a row, or back under the panel.
    static void Mark(const Ref<Image>& frame, const Ref<ListItem_ServerSelect>& row, const Ref<SceneObject>& panel);

    Ref<RectTransform> RectTr;
    Ref<Text> Text_ServerName, Text_ServerState, Text_CharCnt;
    Ref<Image> Image_ServerState;
    Ref<SceneObject> CannotCreateCharCon, NewServerCon, WorldCastle, OfflineCon, EventCon;
    int ServerIndex = 0;

    ListItem_ServerSelect() : Component(Steps::None) {}
};

class Panel_ServerSelect_New : public Component {
public:
    // Text and colour of a server's state: 1 busy, 2 full, 3 closed, everything else free.
    static std::string GetServerState(uint8_t state);
    static Color GetServerState_Color(uint8_t state);

    void Open_New(const std::string& strLastConnect, int selectServer);
    void ClickServerType(int index);
    void ServerSelect(const Ref<::ListItem_ServerSelect>& listItem);
    void SetImage_Selected(const Ref<::ListItem_ServerSelect>& listItem); // none: nothing is picked
    void ChangeButton(bool bOnOff);
    void ClickConnect();
    // Connects to the picked server, or only closes the list. Warns before that when a character plays offline on
    // another server.
    void OfflineCheck(bool connects);
    void OfflineCheck() { OfflineCheck(false); }
    void Close() { OfflineCheck(); }
    void SeverReset();                       // hides the list
    void ClickByWorld();                     // on to the list by worlds
    void ReceiveClickConnect(bool bConfirm); // the answer to that warning; yes connects in either case
    void ConfirmRecive(bool bConfirm);

    List<Ref<Text>> Text_ServerType;
    List<Ref<SceneObject>> Obj_ServerSelected;
    List<Ref<::ListItem_ServerSelect>> ListItem_ServerSelect;
    Ref<Image> Image_Selected, Button_Type1_Connect;
    Ref<Text> Text_LastConnect;
    Ref<::ListItem_ServerSelect> SelectedSever_ListItem;
    List<Ref<::ListItem_ServerSelect>> listitem_SaveOffline; // every row ever filled
    ServerType serverType{};
    static constexpr int NoServer = -1;
    int SelectedServerID = NoServer;
    bool bOneTime = false;  // opened before
    bool bOneClick = false; // the choice is made; until then, the first row that is shown is picked

protected:
    void Created() override;
    void Step() override;

private:
    void AddListItem();
    void SetServerListItem(int row, const ServerInfo& server);
    void PickShown(); // the row of the choice, or the first one
    // The row of another server, on which a character plays offline; none without one.
    Ref<::ListItem_ServerSelect> OfflineElsewhere() const;
    void WarnOffline(const ::ListItem_ServerSelect& other, std::function<void(bool yes)> answer);
    SelectServerManager& Screen() const;
};
