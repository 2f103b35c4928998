// The list in which the player chooses a server. Its tabs show the recommended servers, all servers, and those on which
// he has characters.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/login/SelectServerManager.h"

class Image;
class Text;

// The tabs: recommended servers, all servers, and those where the player has characters.
enum class ServerType : int32_t { Referral_Server = 0, All_Server = 1, MyCharacter_Server = 2 };

class ListItem_ServerSelect : public Component {
public:
    void ClickSelect();
    void Show(const ServerInfo& server);
    // Puts the frame of the chosen server into a row. If `row` is null, the frame goes back into the panel.
    static void Mark(const Ref<Image>& frame, const Ref<ListItem_ServerSelect>& row, const Ref<SceneObject>& panel);

    Ref<Text> Text_ServerName, Text_ServerState, Text_CharCnt;
    Ref<Image> Image_ServerState;
    Ref<SceneObject> CannotCreateCharCon, NewServerCon, WorldCastle, OfflineCon, EventCon;
    int ServerIndex = 0;

    ListItem_ServerSelect() : Component(Steps::None) {}
};

class Panel_ServerSelect_New : public Component {
public:
    // What is shown for a state (ServerInfo::byState): its name, its colour, and what the chosen server says below its
    // name.
    static std::string GetServerState(uint8_t state);
    static Color GetServerState_Color(uint8_t state);
    static std::string Invitation(uint8_t state);

    void Open_New(const std::string& strLastConnect, int selectServer); // name and index of the chosen server
    void ClickServerType(int index);                                    // the player presses a tab, a ServerType
    // Chooses that row's server, so that one can connect.
    void ServerSelect(const Ref<::ListItem_ServerSelect>& listItem);
    // Moves the frame to that row, and chooses its server; null: none is chosen.
    void SetImage_Selected(const Ref<::ListItem_ServerSelect>& listItem);
    void ChangeButton(bool bOnOff); // whether the button that connects can be pressed
    void ClickByWorld();            // opens the list in which servers are grouped by worlds

    // --- Leaving the list
    // Connects to the chosen server, or only closes the list. If a character plays offline on another server, the
    // player is asked first whether he wants to connect. Only this list asks: the one by worlds and a press on the
    // title connect at once.
    void OfflineCheck(bool connects);
    void ReceiveClickConnect(bool bConfirm); // his answer when he wanted to connect: no leaves the list open
    void ReceiveClickClose(bool bConfirm);   // his answer when he wanted to close the list: yes connects all the same
    void Close() { OfflineCheck(false); }
    void ClickConnect(); // connects without that question, or says why the server can't be entered
    void SeverReset();   // hides the list without that question
    void ConfirmRecive(bool bConfirm);

    List<Ref<Text>> Text_ServerType;
    List<Ref<SceneObject>> Obj_ServerSelected;
    List<Ref<::ListItem_ServerSelect>> ListItem_ServerSelect;
    Ref<Image> Image_Selected, Button_Type1_Connect;
    Ref<Text> Text_LastConnect;
    int SelectedServerID = ServerInfo::None;             // the chosen server
    Ref<::ListItem_ServerSelect> SelectedSever_ListItem; // the row that was chosen last, by the player or by a tab
    ServerType serverType{};                             // the tab that is shown
    bool bOneTime = false;                               // the list was opened before

protected:
    void Created() override;
    void Step() override;

private:
    // Fills the list with the servers of that tab, and marks the chosen one. bOneClick: there is a chosen one already;
    // otherwise the first of the tab is chosen.
    void ShowTab(ServerType tab, bool bOneClick = true);
    void AddListItem();
    void SetServerListItem(int row, const ServerInfo& server);
    // Another server on which a character plays offline; null if there is none.
    const ServerInfo* listitem_SaveOffline() const;
    SelectServerManager& Screen() const;
};
