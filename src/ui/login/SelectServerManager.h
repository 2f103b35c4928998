// The screen with the chosen server: its state, the way to the list of servers, and the touch that starts the game. It
// keeps the list, which the server sends anew every 10 seconds while the screen is shown.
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
    explicit ServerInfo(const SP_ChannelInfo& packet);

    int Index;
    std::string WorldName, ServerName;
    uint8_t byState; // see Panel_ServerSelect_New::GetServerState; SelectServerManager names those that matter
    bool bReferral;  // recommended
    bool bCannotCreateChar, bNew, bSetNickEvent; // the last: names can be reserved before it opens
    int CharCnt;                                 // the account's characters there
    int WorldCastle;                             // not 0: it has the castle of all servers
    bool bOffline;                               // a character of the account plays there by itself
    int totalCnt, curChannel;                    // servers of the list, and its place among them, from 1

    // Whether the player would have to create a character, and can't.
    bool IsFullForHim() const { return bCannotCreateChar && CharCnt == 0; }
};

class SelectServerManager : public Component {
public:
    static constexpr uint8_t Crowded = 2, Closed = 3; // of ServerInfo::byState

    void Choose(int server);               // the player has picked it in a list
    void SetServerSelectBtn(bool bUpdate); // shows the chosen server; bUpdate: and an open list anew
    void ScreenTouch();
    void ServerSelectFail(int result); // a ServerAnswer
    void Panel_ServerSelect_Open();
    void OpenByWorld();
    void UpdateServerState();
    void AccChangeClick(); // another account: asks, then logs out

    // --- Deleting the account: two questions, then a sentence to type
    void ClickAccountDel();
    void InputEditEndAccountDel();
    void ClickAccountDelConfirm();
    void CancelAccountDel();
    Routine AppleAccountDelete(std::string AccessKey);
    Routine ClearAccountData();

    Dictionary<int, std::shared_ptr<ServerInfo>> m_dicServerInfo; // by index, in the order of their arrival
    int SelectedServer = 0;
    std::shared_ptr<ServerInfo> SInfo; // the chosen one as last shown
    std::string strSelectedServer, strSelectedWorld;
    bool bFirstCheck = false; // chosen; the server's suggestions no longer count
    bool bOneTime = false;    // a server has been shown
    bool bDelete = false;     // the account is being deleted

    Ref<Panel_ServerSelect_New> Panel_ServerSelect;
    Ref<::Panel_ServerSelect> ServersByWorld;
    Ref<Text> Text_LastConnect, Text_ServerCondition, Text_LastServerState, Text_ClientVersion;
    Ref<Image> Image_ServerState, Image_Title;
    Ref<LoginTitle> Spine_Title;
    Ref<SceneObject> MenuCon, Button_Type1_AccountDel;
    List<Ref<RectTransform>> _Button_RectTr;          // what the menu holds; number 1 deletes the account
    List<float> _fPosX_Array{60, 180, 300, 420, 540}; // its places, from the right
    Ref<SceneObject> Panel_AccountDelConfirm;
    Ref<InputField> InputContainer;
    Ref<Image> Button_Type1_Confirm;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    void ShowState(uint8_t state); // of the chosen server
    bool HasAnyCharacter() const;
    void FollowInOpenList();
    void UpdateLater();
    Routine AskAgain();
    void SetDeleteButton(bool on);
};
