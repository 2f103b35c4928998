// Leads the player through the login scene: title, sign-in, connection, list of servers, choice of a character. The
// object exists as long as that scene, and LoginUIMnanger::instance points to it.
//
//     LoginStart -> intro -> title or publisher -> GetToken -> LoginOKGameStart -> login result -> server list
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/enums/Interface.h"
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
struct SP_CharINFO;
struct SP_MapLoad;
enum class SocialLoginType : int32_t;

class LoginUIMnanger : public Component {
public:
    static Ref<LoginUIMnanger> instance;

    // --- The way in (LoginUIMnanger.cpp)
    void LoginStart() { LoginStart_new(); } // called when the login scene is ready
    void LoginStart_new();                  // the same, also once another device was disconnected
    void LoginProcessStart();               // begins the sign-in again, from wherever the player was
    void LoginProcessStart_ConfirmRecive() { LoginProcessStart(); } // the same, as the answer to a notice
    void LoginProcessStart_New();                                   // called after the intro
    void CreateLoginBGEffects();                                    // makes the scenery, which has music of its own
    enum class Scenery { Hidden, Shown };
    void SetLoginBGEffects(Scenery scenery); // does nothing if it is shown, or hidden, already
    void SignInAfterIntro();       // shows the scenery; the sign-in follows its intro, or at once if that is known
    void AutoSocialLogin();        // hides the title, and signs in as the player did last
    void LoginOKGameStart();       // called after the sign-in: goes on to the game server
    static void TakeKeptAddress(); // the next connection uses the address that the device has kept
    void ConnectServer();
    // Waits fTime seconds after another device with this account was disconnected.
    void RedundantConnectWait(float fTime);

    // --- Tokens (LoginUIMnanger_Token.cpp)
    bool JWTExpCheck(); // true while the game token on this device is valid
    static bool HasEnded(const std::string& token);
    static int GetTimestamp();
    static int GetTimestamp(const DateTime& time);
    // Asks the web service for a game token, with the identity that a sign-in provider has given.
    void GetToken(SocialLoginType socialLoginType, const std::string& idToken, const std::string& UserId);
    static std::string GetDeviceUID();
    static constexpr const char* SystemToldToWeb = "ANDROID"; // web services know each client by it, on any system
    void DeviceSecurity(bool bConfirm); // the answer whether the player trusts this new device; false quits
    void SecurityCharacterCreate();     // lets the player prove his phone before he creates a character

    // --- What the server says (LoginUIMnanger_Server.cpp)
    // The result of the login, a LoginAnswer. The others are about a suspended account: the reason, the server time at
    // which the suspension ends, and its kind, such as SP_Login::ForGood.
    void IE_LoginStart(int iResult, const std::string& LockMsg, uint32_t ui32LockOffTime, int i32LockType);
    void ChannelStart(const SP_ChannelInfo& receive); // one server of the list has come
    void TakeCharacter(const SP_CharINFO& receive);   // one character has come; after the last one, all are shown
    void ShowServers();                               // shows the screen with the chosen server
    void SetLoginReady(int Count);                    // shows the player's place in the queue
    void QueueLeft();                                 // the player has left the queue and can choose a server again
    void QueueRefused(const std::string& text);
    void EnterWorld(const SP_MapLoad& order); // ends the login scene
    static Handlers<const SP_MapLoad&> Left;  // called when the login scene has ended, with the map that comes next

    // --- Between servers, characters and the creation of one (LoginUIMnanger_Characters.cpp)
    void SelectServer();                   // asks the chosen server for the player's characters
    void ShowCharactersAfterServers();     // the scenery makes room, then the characters are shown
    void OpeningEnd(bool bDelay);          // the scenery has made room: shows the characters, after a moment or at once
    void SelectCharUIView(int iSlotCnt);   // shows them after a moment; iSlotCnt: how many the player can have
    void BackServerSelect_ConfirmRecive(); // leads back from the characters to the servers
    void MoveCharacterCreate();            // leads from the servers or the characters to the creation of one
    void OpeningEnd_Create();              // the scenery has made room: shows the creation of a character

    // --- The connection
    static LoginUIMnanger* Shown(); // this object, or null outside the login scene
    void ShowWait();                // covers the scene until the server answers, or until that takes too long
    void AwaitServers();            // the same, unless the player can already go on from a panel
    void HideWaits();
    // Shows the text; if the player can't go on from a panel, the sign-in begins again.
    void TellRefusal(const std::string& text);
    void TellNews(const std::string& text); // the server has something to say to everybody
    void ForgetNews();                      // what the last connection has said no longer holds
    void ConnectAgain();                    // these two answer the question after a lost connection: connect again,
    void ServerDisConnect();                // or end the client
    void ClickNotice();                     // opens the news on the web site

    // --- Services
    // Every notice and question of this scene.
    void Notice(enum_BtnType btnType, const std::string& content, Delegate_ConfirmReceive dele,
                const std::string& title = UsualWords, const std::string& confirmBtn = UsualWords,
                const std::string& failBtn = UsualWords);
    // For notices whose answer is only logged.
    static Delegate_ConfirmReceive LogAnswer(const char* name);
    // The answer to AccountIsInUse. True: disconnects the other device with this account; false: logs out here.
    static void Connect_ConfirmRecive(bool bConfirm);
    // Fades the cover over the whole screen from one alpha to the other, and then calls `then`.
    void Cover(float from, float to, float seconds, std::function<void()> then);
    void CoverOff(float seconds = 0.5f); // fades the cover out and hides it
    // Shows or hides the cover, and enters the world after a moment, see LoginPanel::StartCo_FadeOut.
    void UnconnectedScreen(bool bActive, uint32_t ui32Unique, const Ref<SceneObject>& gameObject);
    void UnconnectedScreen(bool bActive, int job, int gender, int partisan, const std::string& name,
                           const Ref<SceneObject>& gameObject);

    // --- State
    bool bLogoCheck = false; // the answer to the login has been handled; the list of servers waits for that
    // On a device that is new to the web service: with what the player has proven who he is, and how he has signed in.
    std::string strDeviceGToken;
    SocialLoginType enum_SocialLoginType{};
    bool isFirst = false; // the scenery of this scene begins with its intro, see LoginBgEffects::HasIntro

    // --- The chosen server, as the list of servers has it
    bool bSetNickEvent() const; // the player can reserve a name there before it opens
    // His characters there, with a reserved name. The number that came with the characters is Game()._iCahrCnt.
    int CreatedCharCnt() const;

    // --- Panels
    Ref<SceneObject> LoginUI_SelectServer, LoginUI_SelectChar, LoginUI_CreateChar, Panel_Loading;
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
    Ref<SceneObject> _Obj_GroupWar_Hide; // shown in front of the scenery while the clans are at war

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
    bool LeadsOn() const; // true if a panel is shown from which the player can go on
    Routine EndOfLoading();
    void MakeLoginBGEffects(); // unless they are there already
    void ShowPublisherSignIn();
    Routine RequestToken(SocialLoginType type, std::string idToken, std::string userId);
    void TakeTokenAnswer(const Json& answer, SocialLoginType type, const std::string& idToken);
    struct LoginResult {
        int Answer;         // a LoginAnswer; the other fields are about a suspension of the account
        std::string Reason; // may be empty
        uint32_t Until;     // server time at which the suspension ends
        int Kind;
    };
    Routine LogoCheck(LoginResult result);
    void LoginProcess(const LoginResult& result);
    static std::string SuspensionText(const LoginResult& result);
    Routine TakeServers();
    void TakeServer(const SP_ChannelInfo& receive);
    void GoOnWithServers();
    Routine ShowCharactersSoon(int slots);
    void ShowCharacters(int slots, float seconds); // they fade in for so long
    void ShowCreation();
    Routine FillRedundantBars(float seconds);
    List<std::shared_ptr<const SP_ChannelInfo>> newServers; // servers that were received but aren't in the list yet
    bool tellsNews = false;                                 // the notice that was shown last is news of the server
    int slotCnt = 0;                                        // how many characters he can have on the chosen server
};
