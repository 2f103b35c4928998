// Leads through the login scene: from the title over sign-in, connection and server list to the choice of a character.
// It lives as long as that scene and is reached as LoginUIMnanger::instance.
//
//     LoginStart -> intro -> title or publisher -> GetToken -> LoginOKGameStart -> login result -> server list
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/enums/Login.h"
#include "ui/framework/Delegates.h"

class ConfirmManager_Login;
class ConfirmManager_Request;
class ConfirmManager_Special;
class ConfirmManager_TestServer;
class ConfirmManager_WinLogin;
class CreateCharManager;
class DateTime;
class Image;
class Json;
class LoginCharView;
class LoginPanel;
class LoginReadyQueue;
class Panel_ServerSelect_New;
class SelectCharManager;
class SelectServerManager;
class Tavrin_login_title_Controler;
class UICon_Confirm_Security;
class UICon_Confirm_Security_CharacterCreate;
struct SP_ChannelInfo;
struct SP_MapLoad;
enum class SocialLoginType : int32_t;

class LoginUIMnanger : public Component {
public:
    static Ref<LoginUIMnanger> instance;

    // --- The way in (LoginUIMnanger.cpp)
    void LoginStart();            // the login scene is ready
    void LoginProcessStart();     // anew, whatever was reached before
    void LoginProcessStart_New(); // after the intro
    void CreateLoginBGEffects();
    enum class Scenery { Hidden, Shown, LeadsToSignIn }; // the last: after its intro, if that is still to come
    void SetLoginBGEffects(Scenery scenery);
    void ShowScenery();            // unless it is shown already
    void LoginOKGameStart();       // signed in: on to the game server
    static void TakeKeptAddress(); // the next connection goes there
    void ConnectServer();
    void RedundantConnectWait(float fTime); // another device was cut off for this one

    // --- Tokens (LoginUIMnanger_Token.cpp)
    bool JWTExpCheck(); // true while the kept game token holds
    static bool HasEnded(const std::string& token);
    static int GetTimestamp();
    static int GetTimestamp(const DateTime& time);
    // Turns what a sign-in provider gave into a game token.
    void GetToken(SocialLoginType socialLoginType, const std::string& idToken, const std::string& UserId);
    static std::string GetDeviceUID();
    void DeviceSecurity(bool bConfirm); // a new device has to be confirmed; false quits
    void SecurityCharacterCreate();

    // --- What the server says (LoginUIMnanger_Server.cpp)
    void IE_LoginStart(int iResult, const std::string& LockMsg, uint32_t ui32LockOffTime, int i32LockType);
    void ChannelStart(const SP_ChannelInfo& receive); // one server of the list
    void ShowServers();
    void SetLoginReady(int Count); // the place in the queue
    void QueueLeft();              // the player has given it up, and can choose a server again
    void QueueRefused(const std::string& text);
    void SelectCharUIView(int iSlotCnt);      // the characters have come
    void EnterWorld(const SP_MapLoad& order); // ends this scene
    static Handlers<const SP_MapLoad&> Left;  // it has ended, and that map is next

    // --- Between servers, characters and the creation of one (LoginUIMnanger_Characters.cpp)
    void SelectServer(); // asks for the characters on the chosen one
    void ShowCharactersAfterServers();
    void OpeningEnd(bool bDelay);          // room was made for the characters: they come in a moment, or now
    void BackServerSelect_ConfirmRecive(); // from the characters to the servers
    void MoveCharacterCreate();
    void OpeningEnd_Create(); // the scenery has made room for a new one
    int slotCnt = 0;          // places for characters on the chosen server

    // --- The connection
    static LoginUIMnanger* Shown(); // null outside the login scene
    void ShowWait();                // covers the scene until the server answers, but not for ever
    void AwaitServers();            // likewise, unless there is something already that leads on
    void HideWaits();
    void TellRefusal(const std::string& text); // and leads on where nothing else does
    void ConnectAgain();
    void ServerDisConnect();
    void ClickNotice(); // the news on the web site

    // --- Services
    // Every notice and question of this scene.
    void Notice(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive dele,
                const std::string& title = "baseValue", const std::string& confirmBtn = "baseValue",
                const std::string& failBtn = "baseValue");
    // An answer that is only logged.
    static Delegate_ConfirmReceive LogAnswer(const char* name);
    // The full-screen cover fades from one alpha to the other and then does what comes next.
    void Cover(float from, float to, float seconds, std::function<void()> then);
    void CoverOff(float seconds = 0.5f); // fades the cover out and hides it

    // --- Answers to notices
    void LoginProcessStart_ConfirmRecive();
    void Connect_ConfirmRecive(bool bConfirm); // cuts off the other device with this account, or gives way to it

    // --- State
    bool bLogoCheck = false; // the login result is handled; the server list waits for it
    std::string strDeviceGToken;
    SocialLoginType enum_SocialLoginType{};
    bool bTokenFailed = false;  // the web service gave no answer the last time
    bool isFirst = false;       // the background's first intro is still to come
    int CreatedCharCnt = 0;     // characters on the chosen server
    bool bSetNickEvent = false; // the chosen server lets names be reserved before it opens

    // --- Panels
    Ref<SceneObject> LoginUI_SelectServer, LoginUI_SelectChar, LoginUI_CreateChar, Panel_Loading;
    Ref<SceneObject> Panel_CharSelect; // another name of LoginUI_SelectChar
    Ref<Panel_ServerSelect_New> Panel_ServerSelect;
    Ref<SelectServerManager> SelectServerManager_;
    Ref<SelectCharManager> SelectCharManager_;
    Ref<CreateCharManager> CreateCharManager_;
    Ref<LoginCharView> LoginCharView_; // the chosen character in large
    Ref<LoginPanel> LoginPanel_;       // the full-screen cover
    Ref<LoginReadyQueue> _LoginReadyQueue;
    Ref<Tavrin_login_title_Controler> Tavrin_login_title;
    Ref<SceneObject> LoginBGEffects;
    Ref<SceneObject> RedundantConnectUI;
    Ref<Image> ProgressBar_RedundantConnect, ProgressBar_UnderSlider;
    Ref<SceneObject> Panel_Confirm_DisConnect, Button_Type_Notice;
    Ref<SceneObject> _Obj_GroupWar_Hide; // hangs before the scenery while the clans are at war

    // --- Dialogs
    Ref<ConfirmManager_Login> ConfirmManager;
    Ref<::ConfirmManager_Request> ConfirmManager_Request;
    Ref<ConfirmManager_TestServer> _ConfirmManager_TestServer;
    Ref<ConfirmManager_WinLogin> _ConfirmManager_WinLogin;
    Ref<ConfirmManager_Special> _ConfirmManager_Special;
    Ref<UICon_Confirm_Security> _Confirm_Security;
    Ref<UICon_Confirm_Security_CharacterCreate> _Confirm_Security_CharacterCreate;

    LoginUIMnanger() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void GiveUpWait();
    bool LeadsOn() const; // a panel is shown from which the player can go on
    void LoginStart_new();
    Routine EndOfLoading();
    Ref<SceneObject> MakeLoginBGEffects();
    void SignInAfterIntro();
    void HideSkipButton(); // of the intro
    void ShowPublisherSignIn();
    Routine RequestToken(SocialLoginType type, std::string idToken, std::string userId);
    void TellTokenFailed();
    void TakeTokenAnswer(const Json& answer, SocialLoginType type, const std::string& idToken);
    void KeepToken(const std::string& token, SocialLoginType type);
    struct LoginResult {
        int Answer;         // a LoginAnswer; the others are of a suspension
        std::string Reason; // may be empty
        uint32_t Until;     // server time
        int Kind;
    };
    Routine LogoCheck(LoginResult result);
    void LoginProcess(const LoginResult& result);
    static std::string SuspensionText(const LoginResult& result);
    Routine TakeServers();
    void TakeServer(const SP_ChannelInfo& receive);
    Routine ShowCharacters(int slots);
    void ShowCreation();
    Routine FillRedundantBars(float seconds);
    List<std::shared_ptr<const SP_ChannelInfo>> newServers; // not in the list yet
};
