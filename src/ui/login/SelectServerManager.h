// The screen with the chosen server: it shows the server's state, leads to the list of servers, and starts the game
// when it is touched. It holds the list, which is asked for again and again while the screen is shown.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Image;
class InputField;
class LoginTitle;
class Panel_ServerSelect;
class Panel_ServerSelect_New;
class RectTransform;
class Text;
struct SP_ChannelInfo;

struct ServerInfo {
    static constexpr int None = -1; // as an index: no server, as one may have the number 0
    explicit ServerInfo(const SP_ChannelInfo& packet);

    int Index;
    std::string WorldName, ServerName;
    uint8_t byState; // a ServerState; all that it doesn't name are free
    bool bReferral;  // recommended

    bool bCannotCreateChar, bNew, bSetNickEvent; // bSetNickEvent: names can be reserved there before it opens
    int CharCnt;                                 // how many characters the account has there
    int WorldCastle;                             // not 0: the castle of all servers is there
    bool bOffline;                               // a character of the account plays offline there

    // Why the player can't enter it: because it is closed, or because he would need a new character there and can't
    // have one. Each list has words of its own for that. Null if he can enter.
    const char* WhyNotEnter(const char* wordsIfClosed, const char* wordsIfNoNewCharacters) const;
};

class SelectServerManager : public Component {
public:
    void Choose(int server); // called by a list when a server is chosen there
    // Shows the chosen server. bUpdate: also in the open list; for a new player the list opens the first time.
    void SetServerSelectBtn(bool bUpdate = true);
    void ScreenTouch();                // enters the chosen server, or says why it can't be entered
    void ServerSelectFail(int result); // result: a ServerAnswer
    void Panel_ServerSelect_Open();    // opens the list of servers
    void OpenByWorld();                // the same list, in groups
    void UpdateServerState();          // asks the game server for the list again
    void CharListClick();              // says that the list of characters isn't there yet
    void AccChangeClick();             // asks whether to use another account, and then logs out

    // --- Deleting the account: two questions, then a sentence to type (SelectServerManager_Deletion.cpp)
    void ClickAccountDel();
    void InputEditEndAccountDel();
    void ClickAccountDelConfirm();
    void CancelAccountDel();
    Routine AppleAccountDelete(std::string AccessKey);
    Routine ClearAccountData();

    Dictionary<int, std::shared_ptr<ServerInfo>> m_dicServerInfo; // by index, in the order in which they were received
    int SelectedServer = ServerInfo::None;
    std::shared_ptr<ServerInfo> SInfo; // the chosen server, as it was last shown
    std::string strSelectedServer() const { return SInfo ? SInfo->ServerName : std::string(); }
    std::string strSelectedWorld() const; // the name of its world
    bool bFirstCheck = false;             // a server is chosen: suggestions of the game server no longer count
    bool bOneTime = false;                // the player has seen the list of servers, or doesn't need it
    bool bDelete = false;                 // the account is being deleted

    Ref<Panel_ServerSelect_New> Panel_ServerSelect;
    Ref<::Panel_ServerSelect> ServersByWorld;
    Ref<Text> Text_LastConnect, Text_ServerCondition, Text_LastServerState, Text_ClientVersion;
    Ref<Image> Image_ServerState, Image_Title;
    Ref<LoginTitle> Spine_Title;
    Ref<SceneObject> MenuCon, Button_Type1_AccountDel;
    List<Ref<RectTransform>> _Button_RectTr;          // the buttons of the menu
    List<float> _fPosX_Array{60, 180, 300, 420, 540}; // the places of these buttons, from the right
    Ref<SceneObject> Panel_AccountDelConfirm;
    Ref<Text> Text_DeletionLoss;
    Ref<InputField> InputContainer;
    Ref<Image> Button_Type1_Confirm;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    bool ShowChosen();             // false if the chosen server isn't in the list
    void ShowState(uint8_t state); // shows the state of the chosen server
    int CountCharacters() const;   // of the account, on all servers
    void ShowInList();
    void UpdateLater();
    Routine AskAgain();
    void TellLoss(); // says which account is deleted, and what is lost with it
    void SetDeleteButton(bool on);
};
