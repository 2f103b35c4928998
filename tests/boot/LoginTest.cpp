// The login scene without a server: what its panels show and send, and what they make of each answer.
#include "protocol/Login.h"
#include "engine/Ciphers.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "engine/world/Skeleton.h"
#include "game/ComeBackTo.h"
#include "handlers/NetworkProcess.h"
#include "map/MapManage.h"
#include "net/ConnectedTest.h"
#include "net/DEFINE_URL.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_PCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/LoginBgEffects.h"
#include "ui/login/LoginCharView.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/Panel_ServerSelect.h"
#include "ui/login/Panel_ServerSelect_New.h"
#include "ui/login/SelectCharManager.h"
#include "ui/login/SelectServerManager.h"
#include "ui/login/SocialLoginControler.h"
#include "ui/login/Tavrin_login_title_Controler.h"
#include "ui/login/UICon_Confirm_Security.h"

class LoginTest : public ConnectedTest {
protected:
    void SetUp() override {
        ConnectedTest::SetUp();
        Templates::ReadFolder("content/layout");
        for (const char* pack : {"spine_prefab/any", "login_bg_effects/LoginBGEffects"}) {
            std::string path = pack, name = path.substr(path.find('/') + 1);
            Templates::SetLayout(name, *Files::Read("content/packs/" + path + ".template"));
        }
        AnimationTable::ReadFolder();
        TextDataHolder::GetTextData_PCInfo().ReadTextData(*Files::Read("content/tables/Harvolen_PCInfo.txt"));
        TextDataHolder::GetTextData_Define().ReadTextData(*Files::Read("content/tables/Harvolen_Define.txt"));
        Templates::SetLayout("Hero_Sword_Woman", *Files::Read("content/packs/spine_prefab/any.template"));

        Game().networkProcess = std::make_shared<NetworkProcess>();
        Game().mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
        net->network_manager = network;
        DEFINE_URL::select_server = 0;
        DEFINE_URL::strVerifyTokenURL = "http://web/token";
        DEFINE_URL::device_security_url = "http://web/sms";
        DEFINE_URL::device_security_message_url = "http://web/certify";
        screen = SceneObject::Create("Canvas")->AddComponent<Canvas>();
        login = LoginUIMnanger::instance = Templates::Make<LoginUIMnanger>("LoginUI", &screen->Object());
        UIManager::instance->Object().SetActive(false); // as in this scene, or it takes the back key
        App::RunFrames(2);
    }

    NetworkProcess& Handlers() { return *Game().networkProcess; }
    // What the dialog says; empty while none is shown.
    std::string Said() const {
        return login->ConfirmManager->Object().ActiveSelf() ? login->ConfirmManager->Text_Content->GetText() : "";
    }
    static std::string Translated(const char* key) { return GameMain::GetTranslationFile(key); }
    static std::string TokenThatEnds(int inSeconds) {
        std::string claims = Json::Object({{"exp", LoginUIMnanger::GetTimestamp() + inSeconds}}).Write();
        return "e30." + Ciphers::ToBase64(claims) + ".sign";
    }

    void ReceiveServer(int place, int count, int index, uint32_t state) {
        SP_ChannelInfo packet;
        packet.SelectedServer = 2;
        packet.curChannel = place;
        packet.totalCnt = count;
        packet.ChannelInfo.Index = index;
        packet.ChannelInfo.WorldName = index == 3 ? "한라" : "백두";
        packet.ChannelInfo.ServerName = fmt::format("백두{}", index);
        packet.ChannelInfo.uState = state;
        Handlers().ReceiveChannelInfo(packet);
    }
    void ReceiveCharacter(int number, int count, uint32_t deletedAt = 0) {
        SP_CharINFO packet;
        packet.CurCharNum = number;
        packet.CharCnt = count;
        packet.CharSlotCnt = 3;
        packet.charInfo.charunique = 100 + static_cast<uint32_t>(number);
        packet.charInfo.charJob = number;
        packet.charInfo.pcIndex = 2;
        packet.charInfo.charLv = 10 * number;
        packet.charInfo.name = fmt::format("협객{}", number);
        packet.charInfo.uDeleteTime = deletedAt;
        Handlers().ReceiveCharINFO(packet);
    }
    // The list of two characters, the second waiting for its deletion.
    void ShowCharacters() {
        ReceiveCharacter(1, 2);
        ReceiveCharacter(2, 2, Game().GetTImestampNowRealTime() + 3600);
        App::RunFrames(150);
        Sent().Clear();
    }

    // States of servers.
    static constexpr uint32_t Closed = ServerDetail::State.Of(SelectServerManager::Closed),
                              Recommended = ServerDetail::IsRecommended.Of(1),
                              OneCharacter = ServerDetail::Characters.Of(1);

    Ref<Canvas> screen;
    Ref<LoginUIMnanger> login;
};

TEST_F(LoginTest, ServersKeepTheirOrderWhileTheLogoIsAwaited) {
    login->bLogoCheck = false;
    ReceiveServer(1, 2, 1, 0);
    login->bLogoCheck = true; // in the same frame, before the first one has gone on
    ReceiveServer(2, 2, 2, 0);
    App::RunFrames(2);
    EXPECT_EQ(login->SelectServerManager_->m_dicServerInfo.Count(), 2);
    EXPECT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
}

TEST_F(LoginTest, TokenAnswersLeadOnOrSayWhy) {
    struct Case {
        int Result;
        std::string Says; // nothing: on to the game server
        bool IsKept;
    };
    const Case cases[] = {{0, "", true},
                          {2, Translated("LoginUIMnanger._GetToken.793.54"), false},          // maintenance
                          {3, Translated("LoginUIMnanger._GetToken.801.54"), false},          // no new accounts
                          {4, Translated("LoginUIMnanger._GetToken.809.54"), false},          // a refused address
                          {7, Translated("LoginUIMnanger._GetToken.850.54") + " : 7", false}, // anything else
                          {10, Translated("LoginUIMnanger._GetToken.841.58"), true}};         // a new device
    const std::string token = TokenThatEnds(60);
    for (const Case& one : cases) {
        SCOPED_TRACE(one.Result);
        std::string asked;
        Http::StandIn = [&](const HttpCall& call) {
            for (const HttpField& field : call.Fields) asked += field.Name + "=" + field.Value + " ";
            return HttpAnswer{200, Json::Object({{"result", one.Result}, {"acc_jwt", token}}).Write(), ""};
        };
        SecureStore().Delete("Token_JWT");
        Preferences().Delete("SocialLoginType");
        login->ConfirmManager->Object().SetActive(false);
        login->Tavrin_login_title->SocialLoginControler_->LoginSuccess("user7/secret/rest");
        App::RunFrames(3);
        EXPECT_NE(asked.find("token=secret user_id=user7"), asked.npos) << asked;
        EXPECT_NE(asked.find("loginType=Google os=ANDROID"), asked.npos) << asked;
        EXPECT_EQ(Said(), one.Says);
        EXPECT_EQ(SecureStore().GetText("Token_JWT"), one.IsKept ? token : "");
        EXPECT_EQ(Preferences().Has("SocialLoginType"), one.IsKept);
    }
    for (const LogEntry& entry : Logged) EXPECT_EQ(entry.Text.find("secret"), std::string::npos) << entry.Text;
}

TEST_F(LoginTest, WhoCannotSignInTwiceStartsTheClientAnew) {
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("AppRestart", "1");
    Http::StandIn = [](const HttpCall&) { return HttpAnswer{0, "", "no network"}; };
    const auto signIn = [&] {
        login->Tavrin_login_title->SocialLoginControler_->LoginSuccess("user7/secret/rest");
        App::RunFrames(3);
    };
    signIn();
    EXPECT_EQ(Said(), Translated("LoginUIMnanger._GetToken.749.46"));
    login->ConfirmManager->ClickConfirm();
    EXPECT_FALSE(App::IsRestarting());
    signIn();
    EXPECT_NE(Said().find(Translated("GameMain.FB_Google_Error.Restart")), std::string::npos) << Said();
    login->ConfirmManager->ClickConfirm();
    EXPECT_TRUE(App::IsRestarting());
}

TEST_F(LoginTest, TokensHoldUntilTheirEnd) {
    const std::pair<std::string, bool> cases[] = {
        {TokenThatEnds(5), true}, {TokenThatEnds(0), false}, {"", false}, {"a.b.c", false}, {"e30.e30.x", false}};
    for (const auto& [token, holds] : cases) {
        SecureStore().SetText("Token_JWT", token);
        EXPECT_EQ(login->JWTExpCheck(), holds) << token;
    }
}

TEST_F(LoginTest, TestAccountsSignInByTheirNumber) {
    for (const char* id : {"test0", "test01", "Test1", "test109", "test", "guest"}) {
        login->ConfirmManager->Object().SetActive(false);
        login->Tavrin_login_title->SocialLoginControler_->ConfirmRecive(true, 0, id);
        EXPECT_EQ(Said(), Translated("SocialLoginControler.ConfirmRecive.234.75")) << id;
    }
}

TEST_F(LoginTest, LoginResultsThatEndHereAreExplained) {
    constexpr int Unknown = 77;
    const std::pair<int, const char*> cases[] = {{LoginAnswer::InUse, "SYSTEM.ACCOUNT.ERROR.MSG.2"},
                                                 {LoginAnswer::Maintenance, "SYSTEM.SERVER.MAINTAINANCE"},
                                                 {LoginAnswer::AddressRefused, "SYSTEM.ACCESS.BAN.IP"},
                                                 {Unknown, "SYSTEM.SERVER.CONNECT.FAIL"}};
    for (auto [result, key] : cases) {
        SP_Login packet;
        packet.byResult = result;
        Handlers().ReceiveLogin(packet);
        App::RunFrames(2);
        EXPECT_TRUE(Contains(Said(), Translated(key))) << result << ": " << Said();
    }
    SP_Login suspended;
    suspended.byResult = LoginAnswer::Suspended;
    suspended.i32AccLockType = 3; // for good
    Handlers().ReceiveLogin(suspended);
    App::RunFrames(2);
    EXPECT_TRUE(Contains(Said(), "기타")) << "without a reason: " << Said();
}

// Whatever the server refuses, the player sees why and has something to go on with.
TEST_F(LoginTest, ARefusalLeadsBackToTheSignIn) {
    const auto isSignIn = [&] { return login->Tavrin_login_title->SocialLoginControler_->Object().ActiveSelf(); };
    Preferences().SetInt("SocialLoginType", ToInt(SocialLoginType::Guest));
    SecureStore().SetText("Token_JWT", TokenThatEnds(60));
    Http::StandIn = [](const HttpCall&) { return HttpAnswer{0, "", "no web service"}; };
    SP_ERROR_MSG refusal;
    refusal._i32ErrorNum = 1;

    Handlers().Login();
    EXPECT_TRUE(login->Panel_Loading->ActiveSelf());
    SP_Login accepted;
    accepted.byResult = LoginAnswer::Accepted;
    Handlers().ReceiveLogin(accepted);
    App::RunFrames(3);
    EXPECT_TRUE(login->Panel_Loading->ActiveSelf()) << "the servers are still to come";
    Arrives(refusal);
    EXPECT_FALSE(login->Panel_Loading->ActiveSelf());
    EXPECT_FALSE(Said().empty());
    login->ConfirmManager->ClickConfirm();
    App::RunFrames(3);
    EXPECT_TRUE(isSignIn());

    // Where servers are shown they stay, unless the token is refused.
    login->Tavrin_login_title->AllOff();
    login->bLogoCheck = true;
    ReceiveServer(1, 1, 1, 0);
    App::RunFrames(2);
    ASSERT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
    Arrives(refusal);
    login->ConfirmManager->ClickConfirm();
    App::RunFrames(3);
    EXPECT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
    EXPECT_FALSE(isSignIn());
    SP_Login refused;
    refused.byResult = LoginAnswer::TokenRefused;
    Handlers().ReceiveLogin(refused);
    App::RunFrames(3);
    EXPECT_FALSE(login->LoginUI_SelectServer->ActiveSelf());
    EXPECT_TRUE(isSignIn());
}

TEST_F(LoginTest, ATokenThatHasEndedIsntSentAgain) {
    Game().CharJWT = TokenThatEnds(60);
    Handlers().Login();
    Sent<CP_CharToken>();
    Game().CharJWT = TokenThatEnds(-1);
    Handlers().Login();
    Sent<CP_Login>();
    Game().CharJWT = "of another kind";
    Handlers().Login();
    Sent<CP_CharToken>();
}

TEST_F(LoginTest, ServerListOpensWhenItIsCompleteAndSendsTheChoice) {
    login->bLogoCheck = true;
    ReceiveServer(1, 3, 1, Recommended | OneCharacter | ServerDetail::HuntsOffline.Of(1));
    ReceiveServer(2, 3, 2, OneCharacter);
    EXPECT_FALSE(login->LoginUI_SelectServer->ActiveSelf());
    ReceiveServer(3, 3, 3, Closed | ServerDetail::TakesNobodyNew.Of(1));
    ASSERT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
    SelectServerManager& servers = *login->SelectServerManager_;
    EXPECT_EQ(servers.Text_LastConnect->GetText(), "백두2"); // the server's suggestion
    EXPECT_EQ(servers.strSelectedWorld, "백두");

    servers.Panel_ServerSelect_Open();
    Panel_ServerSelect_New& list = *servers.Panel_ServerSelect;
    auto shown = [&] {
        std::string names;
        for (const auto& row : list.ListItem_ServerSelect)
            if (row->Object().ActiveSelf()) names += std::to_string(row->ServerIndex) + " ";
        return names;
    };
    EXPECT_EQ(shown(), "1 2 ") << "those with characters, of which one is chosen";
    list.ClickServerType(ToInt(ServerType::Referral_Server));
    EXPECT_EQ(shown(), "1 ");
    list.ClickServerType(ToInt(ServerType::All_Server));
    EXPECT_EQ(shown(), "1 2 3 ");
    list.ServerSelect(list.ListItem_ServerSelect[2]);
    list.ClickConnect();
    EXPECT_EQ(Said(), Translated("UI.CREATE.CHAR.ERROR.MSG.7"));
    login->ConfirmManager->ClickConfirm();
    list.Close();
    EXPECT_TRUE(Contains(Said(), "백두1")) << "where a character plays on";
    login->ConfirmManager->ClickCancel();
    EXPECT_FALSE(list.Object().ActiveSelf());
    servers.Panel_ServerSelect_Open();
    ASSERT_TRUE(Tap(&list.Button_Type1_Connect->Object()));
    EXPECT_TRUE(Contains(Said(), "백두1"));
    login->ConfirmManager->ClickConfirm();
    EXPECT_EQ(Said(), Translated("UI.CREATE.CHAR.ERROR.MSG.7")) << "it follows the question";
    EXPECT_TRUE(Sent().Empty());

    list.ClickByWorld();
    Panel_ServerSelect& worlds = *servers.ServersByWorld;
    ASSERT_EQ(worlds.dic_GroupSeverCon.Count(), 2);
    EXPECT_EQ(worlds.dic_GroupSeverCon["백두"]->GridLayoutGroup->ChildCount(), 2);
    EXPECT_EQ(worlds.GridLayoutGroup_Referral->ChildCount(), 1);
    worlds.ClickConnect();
    EXPECT_EQ(Said(), Translated("Panel_ServerSelect.ClickConnect.119.75"));
    worlds.Close();

    list.ServerSelect(list.ListItem_ServerSelect[0]);
    list.ClickConnect();
    EXPECT_EQ(Sent<CP_ChannelSelect>().channelSelect, 1);
    SP_ChannelSelect refused;
    refused.iResult = ServerAnswer::NoNewCharacters;
    Handlers().ReceiveChannelSelect(refused);
    EXPECT_TRUE(servers.m_dicServerInfo[1]->bCannotCreateChar);
    EXPECT_FALSE(login->Panel_Loading->ActiveSelf());
}

// Who only looks at the list stays where the characters are; who has none begins on the recommended server.
TEST_F(LoginTest, TheListKeepsTheChosenServer) {
    const struct {
        uint32_t Own;
        int Chosen;
    } cases[]{{OneCharacter, 2}, {OneCharacter | Recommended, 2}, {0, 1}};
    login->bLogoCheck = true;
    SelectServerManager& servers = *login->SelectServerManager_;
    Panel_ServerSelect_New& list = *servers.Panel_ServerSelect;
    for (const auto& [own, chosen] : cases) {
        SCOPED_TRACE(own);
        list.bOneTime = servers.bOneTime = servers.bFirstCheck = false;
        ReceiveServer(1, 3, 1, Recommended);
        ReceiveServer(2, 3, 2, own);
        ReceiveServer(3, 3, 3, 0);
        App::RunFrames(2);
        servers.Panel_ServerSelect_Open();
        for (ServerType tab : {ServerType::All_Server, ServerType::Referral_Server, ServerType::All_Server})
            list.ClickServerType(ToInt(tab));
        EXPECT_EQ(servers.SelectedServer, chosen);
        Sent().Clear();
        ASSERT_TRUE(Tap(&list.Button_Type1_Connect->Object()));
        EXPECT_EQ(Sent<CP_ChannelSelect>().channelSelect, chosen);
        login->HideWaits();
    }
}

TEST_F(LoginTest, TheOpenListFollowsTheServers) {
    login->bLogoCheck = true;
    SelectServerManager& servers = *login->SelectServerManager_;
    Panel_ServerSelect_New& list = *servers.Panel_ServerSelect;
    const auto receive = [&](uint32_t state) {
        ReceiveServer(1, 2, 1, 0);
        ReceiveServer(2, 2, 2, state);
        App::RunFrames(2);
    };
    receive(0);
    servers.Panel_ServerSelect_Open();
    list.ClickServerType(ToInt(ServerType::All_Server));
    list.ServerSelect(list.ListItem_ServerSelect[0]);
    receive(Closed);
    EXPECT_EQ(list.ListItem_ServerSelect[1]->Image_ServerState->GetColor(),
              Panel_ServerSelect_New::GetServerState_Color(Closed));
    list.Close();
    servers.SelectedServer = 2; // by the other list
    servers.SetServerSelectBtn(false);
    servers.Panel_ServerSelect_Open();
    EXPECT_EQ(list.Image_Selected->Object().Parent().Get(), &list.ListItem_ServerSelect[1]->Object());
}

// The sign-in waits for the intro of the first start. Who has seen it once can skip it.
TEST_F(LoginTest, TheSceneryHasAnIntroThatCanBeSkipped) {
    LoginBgEffects::Turn = 0;
    Preferences().SetInt("SocialLoginType", ToInt(SocialLoginType::Google));
    const auto isSignIn = [&] { return login->Tavrin_login_title->SocialLoginControler_->Object().ActiveSelf(); };
    for (const bool isKnown : {false, true}) {
        SCOPED_TRACE(isKnown);
        login->Tavrin_login_title->AllOff();
        login->ConfirmManager->Object().SetActive(false); // there is no web service
        LoginBgEffects::HasIntro = true;
        login->CreateLoginBGEffects();
        login->LoginStart();
        App::RunFrames(60);
        const Ref<LoginBgEffects> scenery = login->LoginBGEffects->GetComponent<LoginBgEffects>();
        EXPECT_TRUE(scenery->_Animator->Current().Is("Intro"));
        EXPECT_FALSE(isSignIn());
        EXPECT_EQ(scenery->_SkipCanvas->ActiveSelf(), isKnown);
        if (isKnown)
            ASSERT_TRUE(Tap(scenery->_SkipCanvas->Child(0)));
        else
            App::RunFrames(450);
        EXPECT_TRUE(scenery->_Animator->Current().Is("Loop"));
        EXPECT_TRUE(isSignIn());
        EXPECT_FALSE(scenery->_SkipCanvas->ActiveSelf());
    }
}

TEST_F(LoginTest, ARefusedQueueLeadsToTheServers) {
    login->bLogoCheck = true;
    ComeBackTo::Characters.Want(true);
    ReceiveServer(1, 1, 2, 0);
    App::RunFrames(2);
    EXPECT_EQ(Sent<CP_ChannelSelect>().channelSelect, 2) << "that of before";
    SP_LOGIN_READY_QUEUE refused;
    refused.i32Result = 1;
    Arrives(refused);
    EXPECT_FALSE(Said().empty());
    EXPECT_EQ(login->SelectServerManager_->Text_LastConnect->GetText(), "백두2");
    ReceiveServer(1, 1, 2, 0);
    App::RunFrames(2);
    EXPECT_TRUE(Sent().Empty()) << "it isn't chosen again by itself";
}

TEST_F(LoginTest, CharactersFillTheirSlotsAndCanBeDeletedAndKept) {
    ShowCharacters();
    SelectCharManager& list = *login->SelectCharManager_;
    ASSERT_TRUE(list.Object().ActiveInHierarchy());
    std::string numbers;
    for (const auto& row : list.ListItem_Char) numbers += std::to_string(row->CharNum) + " ";
    EXPECT_TRUE(numbers.starts_with("1 2 0 -1 ")) << numbers;
    EXPECT_EQ(list.Text_Name->GetText(), "협객1");
    EXPECT_EQ(list.Text_LastAccess->GetText().find("TIME"), std::string::npos);

    list.CharDelete();
    EXPECT_TRUE(Contains(Said(), "협객1"));
    login->ConfirmManager->ClickConfirm();
    CP_CharCreate asked = Sent<CP_CharCreate>();
    EXPECT_EQ(std::pair(asked.iType, asked.iDelUnique), std::pair(int{CharacterAction::Delete}, 101u));

    list.ListItem_Char[1]->SelectChar();
    list.GameStart();
    EXPECT_EQ(Said(), Translated("UI.CHAR.SELECT.ERROR.MSG.3"));
    list.CharDelete();
    login->ConfirmManager->ClickConfirm();
    EXPECT_EQ(Sent<CP_CharCreate>().iType, CharacterAction::Restore);

    list.ListItem_Char[3]->SelectChar();
    EXPECT_EQ(Said(), Translated("UI.CHAR.SELECT.ERROR.MSG.1"));
    list.ListItem_Char[0]->SelectChar();
    list.GameStart();
    EXPECT_EQ(Sent<CP_CharSelect>().dwSelectUnique, 101u);
}

// As when a server closes while a character is being deleted: the rows that are shown have no characters any more.
TEST_F(LoginTest, CharactersThatNeverComeLeadBackToTheServers) {
    SP_ChannelSelect closed;
    closed.iResult = ServerAnswer::Closed;
    SP_LOGIN_READY_QUEUE full;
    full.i32Result = 1;
    const std::pair<const char*, std::function<void()>> ends[] = {{"closed", [&] { Arrives(closed); }},
                                                                  {"refused", [] { Arrives(SP_ERROR_MSG()); }},
                                                                  {"no room in the queue", [&] { Arrives(full); }},
                                                                  {"no answer", [] { App::RunFrames(21, 1); }}};
    login->bLogoCheck = true;
    for (const auto& [how, end] : ends) {
        SCOPED_TRACE(how);
        ReceiveServer(1, 1, 2, 0);
        App::RunFrames(2);
        ShowCharacters();
        ASSERT_TRUE(login->LoginUI_SelectChar->ActiveSelf() && !login->LoginUI_SelectServer->ActiveSelf());
        SelectCharManager::Reload();
        end();
        EXPECT_FALSE(Said().empty());
        login->ConfirmManager->ClickConfirm();
        EXPECT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
        EXPECT_FALSE(login->LoginUI_SelectChar->ActiveSelf());
    }
}

TEST_F(LoginTest, TheBackKeyWaitsForTheCharacters) {
    const auto pressBack = [] {
        Input::Key(KeyCode::Escape);
        App::RunFrames(2);
    };
    ShowCharacters();
    SelectCharManager::Reload();
    SP_LOGIN_READY_QUEUE queue;
    queue.i32Type = QueueNews::Waiting;
    Arrives(queue);
    pressBack();
    EXPECT_TRUE(login->LoginUI_SelectChar->ActiveSelf()) << "in the queue";

    ReceiveCharacter(1, 1);
    App::RunFrames(60);
    login->SelectCharManager_->MoveCharacterCreate();
    App::RunFrames(90);
    ASSERT_TRUE(login->LoginUI_CreateChar->ActiveSelf());
    Sent().Clear();
    pressBack();
    Sent<CP_ChannelSelect>();
    ReceiveCharacter(1, 1);
    pressBack();
    EXPECT_TRUE(Sent().Empty()) << "while the list fades in";
    App::RunFrames(60);
    EXPECT_TRUE(login->LoginUI_SelectChar->ActiveSelf());
}

TEST_F(LoginTest, NamesAreCheckedBeforeACharacterIsMade) {
    login->LoginUI_CreateChar->SetActive(true);
    CreateCharManager& creation = *login->CreateCharManager_;
    creation.Open();
    App::RunFrames(60);
    EXPECT_EQ(creation._iSelectPcID, 2);
    creation.SelectJob(ToInt(SelectedJob::MAGICIAN));
    App::RunFrames(60);
    creation.SelectGender(ToInt(PCSex::Man));
    EXPECT_EQ(creation._iSelectPcID, 5);
    for (const char* name : {"홍 길동", "a-b", "똠방", "😀"}) {
        creation.InputBg->SetText(name);
        creation.CreateChar();
        EXPECT_EQ(Said(), Translated("UI.Mail.System.ForbiddenWord")) << name;
        login->ConfirmManager->Object().SetActive(false);
    }
    EXPECT_TRUE(Sent().Empty());
    creation.InputBg->SetText("홍길동7");
    creation.CreateChar();
    CP_CharCreate asked = Sent<CP_CharCreate>();
    EXPECT_EQ(asked.Name, "홍길동7");
    EXPECT_EQ(std::pair(asked.Job, asked.Gender), std::pair(ToInt(SelectedJob::MAGICIAN), ToInt(PCSex::Man)));
    Game()._iCahrCnt = 1;
    Input::Key(KeyCode::Escape);
    App::RunFrames(2);
    EXPECT_TRUE(Sent().Empty()) << "the character may be on its way into the world";
    SP_CharCreate made;
    made.iCharUnique = 55;
    Handlers().ReceiveCharCreate(made);
    EXPECT_EQ(Sent<CP_CharSelect>().dwSelectUnique, 55u);

    // Another figure would never come to the end of its way.
    creation.SelectJob(ToInt(SelectedJob::SWORDMAN));
    creation.SelectGender(ToInt(PCSex::Woman));
    App::RunFrames(60);
    SP_MapLoad order;
    order.mapIndex = 101;
    creation.MapLoadAnimDelay(order);
    App::RunFrames(2);
    EXPECT_FALSE(Tap(&creation.SelectJobButton[0]->Object()));
    creation.Back();
    App::RunFrames(240);
    EXPECT_EQ(Game().MyMapIndex, 101);
}

// The map's load waits for the character to leave. Without a figure nothing would ever end the wait.
TEST_F(LoginTest, WorldIsEnteredOnceTheCharacterHasLeft) {
    ShowCharacters();
    ASSERT_TRUE(login->LoginCharView_->CurSkeletonGraphic);
    SP_MapLoad packet;
    packet.mapIndex = 101;
    login->SelectCharManager_->MapLoadAnimDelay(packet);
    login->SelectCharManager_->GoBackServerSelect();
    EXPECT_FALSE(login->LoginUI_SelectServer->ActiveSelf());
    EXPECT_EQ(Game().MyMapIndex, 0);
    App::RunFrames(120);
    EXPECT_EQ(Game().MyMapIndex, 101);
    EXPECT_FALSE(LoginUIMnanger::instance);
}
TEST_F(LoginTest, WorldIsEnteredWithoutAFigure) {
    TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Clear();
    ShowCharacters();
    SP_MapLoad packet;
    packet.mapIndex = 101;
    login->SelectCharManager_->MapLoadAnimDelay(packet);
    EXPECT_EQ(Game().MyMapIndex, 101);
}

TEST_F(LoginTest, NewDeviceIsProvenByAPhoneBeforeTheConnection) {
    SecureStore().SetText("Token_JWT", "kept");
    std::vector<std::string> asked;
    Http::StandIn = [&](const HttpCall& call) {
        asked.push_back(fmt::format("{} {}", call.Address, call.Field("gtoken")));
        return HttpAnswer{200, "{\"result\":0}", ""};
    };
    login->enum_SocialLoginType = SocialLoginType::Google;
    login->DeviceSecurity(true);
    UICon_Confirm_Security& window = *login->_Confirm_Security;
    EXPECT_FALSE(window.Confirm[1]->Button_Next->TakesTouches);
    window.Confirm[1]->CheckBox();
    EXPECT_TRUE(window.Confirm[1]->Button_Next->TakesTouches);
    window.Confirm[1]->Next();
    Securitys& phone = *window.Confirm[2];
    ASSERT_TRUE(phone.Object().ActiveInHierarchy());
    for (const char* refused : {"01", "07012345678", "05012345678"}) {
        phone.Input_PhoneNumber->SetText(refused);
        phone.ClickRequest();
    }
    App::RunFrames(2);
    EXPECT_TRUE(asked.empty());
    phone.Input_PhoneNumber->SetText("01012345678");
    phone.ClickRequest();
    App::RunFrames(2);
    EXPECT_TRUE(Contains(phone.Text_LimitTime->GetText(), " : 03"));
    phone.Input_MessageCode->SetText("1234");
    phone.Next();
    phone.Input_MessageCode->SetText("12345");
    phone.Next();
    App::RunFrames(3);
    EXPECT_EQ(asked, (std::vector<std::string>{"http://web/sms kept", "http://web/certify kept"}));
    EXPECT_FALSE(window.Object().ActiveSelf());

    login->Tavrin_login_title->AllOff();
    Preferences().SetInt("SocialLoginType", ToInt(SocialLoginType::Google)); // as the first answer has left it
    login->DeviceSecurity(true);
    window.Confirm[1]->Cancel();
    App::RunFrames(3);
    EXPECT_TRUE(login->Tavrin_login_title->SocialLoginControler_->Object().ActiveSelf()) << "without the proof";
}

// The device's clock may be anything: what counts is how long the answer took.
TEST_F(LoginTest, ServerTimeIsLearntWhateverTheDeviceShows) {
    Game().differTimeStamp = 0;
    Game().networkMain->SendTimeStampRequest();
    App::RunFrames(240, 1.0 / 60);
    SP_TIMESTAMP_REQUEST answer;
    answer.dwTimestamp_client = Sent<CP_TIMESTAMP_REQUEST>().dwTimestamp_client;
    answer.dwTimestamp_server = 1'900'000'000;
    Handlers().ReceiveTimestampRequest(answer);
    EXPECT_NEAR(Game().GetTimestampNow_ByServer(), 1'900'000'002, 1);
    EXPECT_NEAR(Game().GetTImestampNowRealTime(), 1'900'000'002, 1);
    // A second question, now asked in server time, changes nothing.
    Game().networkMain->SendTimeStampRequest();
    answer.dwTimestamp_client = Sent<CP_TIMESTAMP_REQUEST>().dwTimestamp_client;
    answer.dwTimestamp_server = 1'900'000'002;
    Handlers().ReceiveTimestampRequest(answer);
    EXPECT_NEAR(Game().GetTImestampNowRealTime(), 1'900'000'002, 1);
}
