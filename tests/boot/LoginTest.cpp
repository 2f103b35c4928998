// The sign-in: with the web service, which gives a token, and with the game server, which takes it.
#include "boot/LoginTest.h"

#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "game/ClientInfo.h"
#include "game/PublisherBridge.h"
#include "map/MapManage.h"
#include "net/DEFINE_URL.h"
#include "protocol/enums/WebAnswers.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_PCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/login/LoginBgEffects.h"
#include "ui/login/UICon_Confirm_Security.h"

// Builds the login scene without a server and plays both the web service and the game server to
// it. Web answers come from functions that tests put into Http::StandIn; the server's answers are
// packets given to the handlers directly or through Arrives. What follows is read from the dialog,
// the panels, the kept token and preferences, and the packets sent. Requests and panels need
// frames to go on, so tests run some between an action and its check. LoginRefusalTest and
// NewDeviceTest begin in this same scene, but with a token already kept.
void LoginTest::SetUp() {
    ConnectedTest::SetUp();
    Templates::ReadFolder("content/layout");
    const auto readLayout = [](const char* name, const std::string& path) {
        Templates::SetLayout(name, *Files::Read("content/packs/" + path + ".template"));
    };
    const char* figure = "spine_prefab/any"; // the layout of every figure
    readLayout("any", figure);
    readLayout("Hero_Sword_Woman", figure);
    readLayout("LoginBGEffects", "login_bg_effects/LoginBGEffects");
    AnimationTable::ReadFolder();
    TextDataHolder::GetTextData_PCInfo().ReadTextData(*Files::Read("content/tables/Harvolen_PCInfo.txt"));
    TextDataHolder::GetTextData_Define().ReadTextData(*Files::Read("content/tables/Harvolen_Define.txt"));

    Game().networkProcess = std::make_shared<NetworkProcess>();
    Game().mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
    net->network_manager = network;
    DEFINE_URL::select_server = DEFINE_URL::ForPlayers;
    DEFINE_URL::strVerifyTokenURL = "http://web/token";
    DEFINE_URL::device_security_url = "http://web/sms";
    DEFINE_URL::device_security_message_url = "http://web/certify";
    LoginBgEffects::HasIntro = false;
    screen = SceneObject::Create("Canvas")->AddComponent<Canvas>();
    login = LoginUIMnanger::instance = Templates::Make<LoginUIMnanger>("LoginUI", &screen->Object());
    UIManager::instance->Object().SetActive(false); // as in this scene; else it would take the back key
    App::RunFrames(2);
}

// Places count from 1, so a list of three arrives as 1 of 3, 2 of 3 and 3 of 3, one packet for
// each server.
void LoginTest::ReceiveServers(std::initializer_list<ListedServer> list) {
    int place = 0;
    for (const ListedServer& server : list) ReceiveServer(++place, static_cast<int>(list.size()), server);
}
void LoginTest::ReceiveServer(int place, int count, const ListedServer& server) {
    SP_ChannelInfo packet;
    // Sent with each server, even if the list doesn't contain the one chosen last, as with {{1}}.
    packet.SelectedServer = ChosenLast;
    packet.curChannel = place;
    packet.totalCnt = count;
    packet.ChannelInfo.Index = server.Index;
    const char* world = server.Index == 3 ? "한라" : "백두";
    packet.ChannelInfo.WorldName = world;
    packet.ChannelInfo.ServerName = fmt::format("{}{}", world, server.Index);
    packet.ChannelInfo.uState = server.State;
    Handlers().ReceiveChannelInfo(packet);
}

// Makes a token of three dotted parts, as in a JWT, with the claims in the middle. Its end is
// counted from the clock of LoginUIMnanger: 60 gives a token that holds for another minute, -1 one
// that ended a second ago. The last part is a fixed word, not a computed signature.
static std::string TokenThatEnds(int inSeconds) {
    std::string claims = Json::Object({{"exp", LoginUIMnanger::GetTimestamp() + inSeconds}}).Write();
    return "e30." + Ciphers::ToBase64(claims) + ".sign";
}

TEST_F(LoginTest, TokenAnswersLeadOnOrSayWhy) {
    struct Case {
        int Result;       // an IdentityAnswer
        std::string Says; // empty: the client goes on to the game server
        bool IsKept;
    };
    // A result that none of the other cases uses; the general text must then end with its number,
    // " : 7".
    constexpr int Unknown = 7;
    const Case cases[] = {{IdentityAnswer::Accepted, "", true},
                          {IdentityAnswer::Maintenance, Translated("LoginUIMnanger._GetToken.793.54"), false},
                          {IdentityAnswer::NoNewAccounts, Translated("LoginUIMnanger._GetToken.801.54"), false},
                          {IdentityAnswer::AddressRefused, Translated("LoginUIMnanger._GetToken.809.54"), false},
                          {Unknown, Translated("LoginUIMnanger._GetToken.850.54") + " : 7", false},
                          {IdentityAnswer::NewDevice, Translated("LoginUIMnanger._GetToken.841.58"), true}};
    const std::string token = TokenThatEnds(60);
    for (const Case& one : cases) {
        SCOPED_TRACE(one.Result);
        std::string asked;
        Http::StandIn = [&](const HttpCall& call) {
            // Joins the fields as name=value with a space after each, so that one search below
            // checks two neighbouring fields and their order.
            for (const HttpField& field : call.Fields) asked += field.Name + "=" + field.Value + " ";
            return HttpAnswer{200, Json::Object({{"result", one.Result}, {"acc_jwt", token}}).Write(), ""};
        };
        // Each case starts with nothing kept and no dialog. Otherwise the token kept after the
        // accepted case would still be there in the next one, which expects none.
        SecureStore().Delete("Token_JWT");
        Preferences().Delete("SocialLoginType");
        login->ConfirmManager->Object().SetActive(false);
        // The text is taken apart at the slashes: user7 must arrive as the user_id and secret as
        // the token.
        login->Tavrin_login_title->SocialLoginControler_->LoginSuccess("user7/secret/rest");
        App::RunFrames(3);
        EXPECT_NE(asked.find("token=secret user_id=user7"), asked.npos) << asked;
        EXPECT_NE(asked.find("loginType=Google os=ANDROID"), asked.npos) << asked;
        EXPECT_EQ(Said(), one.Says);
        EXPECT_EQ(SecureStore().GetText("Token_JWT"), one.IsKept ? token : "");
        EXPECT_EQ(Preferences().Has("SocialLoginType"), one.IsKept);
    }
    // Looks through what all the cases have logged: the publisher's token must not show up in any
    // of it.
    for (const LogEntry& entry : Logged) EXPECT_EQ(entry.Text.find("secret"), std::string::npos) << entry.Text;
}

TEST_F(LoginTest, EachFailedRequestForATokenLeadsBackToTheSignIn) {
    Http::StandIn = [](const HttpCall&) { return HttpAnswer{0, "", "no network"}; };
    // The second round shows that the first failure leaves nothing behind that would hold back
    // another request or its dialog.
    for (int i = 0; i < 2; ++i) {
        login->Tavrin_login_title->SocialLoginControler_->LoginSuccess("user7/secret/rest");
        App::RunFrames(3);
        EXPECT_EQ(Said(), Translated("LoginUIMnanger._GetToken.749.46"));
        login->ConfirmManager->ClickConfirm();
        // Confirming leads back to the sign-in here; only a failure of the sign-in service itself,
        // as in the next test, is expected to restart the client.
        EXPECT_FALSE(App::IsRestarting());
    }
}

TEST_F(LoginTest, ASignInServiceThatFailsStartsTheClientAnew) {
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("AppRestart", "1");
    Game().FB_Google_Error();
    App::RunFrames(3);
    EXPECT_NE(Said().find(Translated("GameMain.FB_Google_Error.Restart")), std::string::npos) << Said();
    login->ConfirmManager->ClickConfirm();
    EXPECT_TRUE(App::IsRestarting());
}

TEST_F(LoginTest, TokensHoldUntilTheirEnd) {
    // A token that ends in the present second counts as ended, while one with five seconds left
    // holds. Texts from which no end can be read must not hold either.
    const std::pair<std::string, bool> cases[] = {
        {TokenThatEnds(5), true}, {TokenThatEnds(0), false}, {"", false}, {"a.b.c", false}, {"e30.e30.x", false}};
    for (const auto& [token, holds] : cases) {
        SecureStore().SetText("Token_JWT", token);
        EXPECT_EQ(login->JWTExpCheck(), holds) << token;
    }
}

TEST_F(LoginTest, APublisherThatAnswersTheSignOutIsntAskedAgain) {
    const Ref<SocialLoginControler> signIn = login->Tavrin_login_title->SocialLoginControler_;
    int asked = 0;
    PublisherBridge::Current().Logout = [&] {
        // The publisher answers from within the call that asks it. If that answer led to another
        // request, the two would call each other without end; the limit stops this at the third
        // request, so that the count below fails instead of the stack running out.
        if (++asked < 3) signIn->LogoutSucess("");
    };
    for (const bool byPublisher : {false, true}) {
        ClientInfo::KeepSignIn("kept", SocialLoginType::Google);
        asked = 0;
        // The sign-out may begin with the publisher's own word or with the player. Either way the
        // publisher is asked exactly once and the kept token is gone.
        byPublisher ? signIn->LogoutSucess("") : Game().Logout();
        EXPECT_EQ(asked, 1) << byPublisher;
        EXPECT_TRUE(ClientInfo::KeptToken().empty());
    }
    // The function refers to locals of this test, so it must not stay in the bridge after they are
    // gone.
    PublisherBridge::Current().Logout = {};
}

TEST_F(LoginTest, WhatAServerSaysEndsWithItsConnection) {
    SP_Server_ErrorNotice news;
    news.ServerMsg = "곧 종료됩니다.";
    Arrives(news);
    EXPECT_EQ(Said(), "곧 종료됩니다.");
    Arrives(SP_Connected());
    EXPECT_EQ(Said(), "");
    Arrives(news);
    // This comes after the server's news, so the dialog now holds the client's own words. A new
    // connection closes the former but must leave the latter open.
    login->TellRefusal("?");
    Arrives(SP_Connected());
    EXPECT_EQ(Said(), "?") << "the player has to know";
}

TEST_F(LoginTest, OnlyTestAccountsSignInByTheirName) {
    for (const char* id : {"test0", "test01", "Test1", "test109", "test", "guest"}) {
        // Closed before each name, so that the text left by the one before can't satisfy the
        // check.
        login->ConfirmManager->Object().SetActive(false);
        login->Tavrin_login_title->SocialLoginControler_->ConfirmRecive(0, id);
        EXPECT_EQ(Said(), Translated("SocialLoginControler.ConfirmRecive.234.75")) << id;
    }
}

TEST_F(LoginTest, LoginResultsThatEndHereAreExplained) {
    constexpr int Unknown = 77;
    const std::pair<int, const char*> cases[] = {{LoginAnswer::InUse, "SYSTEM.ACCOUNT.ERROR.MSG.2"},
                                                 {LoginAnswer::Maintenance, "SYSTEM.SERVER.MAINTAINANCE"},
                                                 {LoginAnswer::AddressRefused, "SYSTEM.ACCESS.BAN.IP"},
                                                 {Unknown, "SYSTEM.SERVER.CONNECT.FAIL"}};
    // Contains is enough here, as the dialog may say more than the translated text, such as
    // details around it.
    for (auto [result, key] : cases) {
        SP_Login packet;
        packet.byResult = result;
        Handlers().ReceiveLogin(packet);
        App::RunFrames(2);
        EXPECT_TRUE(Contains(Said(), Translated(key))) << result << ": " << Said();
    }
    SP_Login suspended;
    suspended.byResult = LoginAnswer::Suspended;
    // A suspension needs its kind besides the result. No reason is filled in, and the dialog must
    // then fall back on the word 기타.
    suspended.i32AccLockType = SP_Login::ForGood;
    Handlers().ReceiveLogin(suspended);
    App::RunFrames(2);
    EXPECT_TRUE(Contains(Said(), "기타")) << "without a reason: " << Said();
}

// Whatever the server refuses, the player sees why and has something to go on with. There is no web service.
class LoginRefusalTest : public LoginTest {
protected:
    // The kept guest sign-in and a token with a minute left let Login start without the web
    // service, where each call now fails.
    void SetUp() override {
        LoginTest::SetUp();
        Preferences().SetInt("SocialLoginType", ToInt(SocialLoginType::Guest));
        SecureStore().SetText("Token_JWT", TokenThatEnds(60));
        Http::StandIn = [](const HttpCall&) { return HttpAnswer{0, "", "no web service"}; };
    }
    // Goes to the login handler directly and runs frames, so the panels have settled when it
    // returns. Refuse runs none of its own, which is why tests call Confirm after it before they
    // look at the panels.
    static void Answer(int result) {
        SP_Login answer;
        answer.byResult = result;
        Handlers().ReceiveLogin(answer);
        App::RunFrames(3);
    }
    static void Refuse() {
        SP_ERROR_MSG refusal;
        refusal._i32ErrorNum = 1;
        Arrives(refusal);
    }
    void Confirm() {
        login->ConfirmManager->ClickConfirm();
        App::RunFrames(3);
    }
};

TEST_F(LoginRefusalTest, LeadsFromTheLoadingBackToTheSignIn) {
    Handlers().Login();
    EXPECT_TRUE(login->Panel_Loading->ActiveSelf());
    Answer(LoginAnswer::Accepted);
    EXPECT_TRUE(login->Panel_Loading->ActiveSelf()) << "the servers are still to come";
    // The refusal comes while the client waits for the list of servers. The loading panel must go,
    // or the player would wait for a list that doesn't come.
    Refuse();
    EXPECT_FALSE(login->Panel_Loading->ActiveSelf());
    EXPECT_FALSE(Said().empty());
    Confirm();
    EXPECT_TRUE(AsksToSignIn());
}

TEST_F(LoginRefusalTest, TakesTheServersAwayOnlyWithTheToken) {
    // The sign-in is hidden first, so that AsksToSignIn below shows only what the refusal and the
    // answer bring about.
    login->Tavrin_login_title->AllOff();
    login->bLogoCheck = true;
    ReceiveServers({{1}});
    App::RunFrames(2);
    ASSERT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
    // A general refusal leaves the token good, so the player may choose a server again. Only
    // TokenRefused takes the list away, since a new sign-in is needed then.
    Refuse();
    Confirm();
    EXPECT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
    EXPECT_FALSE(AsksToSignIn());
    Answer(LoginAnswer::TokenRefused);
    EXPECT_FALSE(login->LoginUI_SelectServer->ActiveSelf());
    EXPECT_TRUE(AsksToSignIn());
}

// Login chooses between two packets by the end of CharJWT: with 60 seconds left it sends
// CP_CharToken, a second past the end CP_Login. A text whose end can't be read is still sent as
// CP_CharToken, unlike in JWTExpCheck, which lets no such text hold.
TEST_F(LoginTest, ATokenThatHasEndedIsntSentAgain) {
    Game().CharJWT = TokenThatEnds(60);
    Handlers().Login();
    ExpectSent<CP_CharToken>();
    Game().CharJWT = TokenThatEnds(-1);
    Handlers().Login();
    ExpectSent<CP_Login>();
    Game().CharJWT = "of another kind";
    Handlers().Login();
    ExpectSent<CP_CharToken>();
}

// The sign-in waits for the intro of the first start. Who has seen it once can skip it.
TEST_F(LoginTest, TheSceneryHasAnIntroThatCanBeSkipped) {
    LoginBgEffects::Turn = 0;
    Preferences().SetInt("SocialLoginType", ToInt(SocialLoginType::Google));
    // The order matters: nothing else in the loop tells the rounds apart, so the second knows the
    // intro only because the first has shown it.
    for (const bool isKnown : {false, true}) {
        SCOPED_TRACE(isKnown);
        login->Tavrin_login_title->AllOff();
        login->ConfirmManager->Object().SetActive(false); // there is no web service
        // SetUp has turned the intro off, so this must be set before the scenery is created.
        LoginBgEffects::HasIntro = true;
        login->CreateLoginBGEffects();
        login->LoginStart();
        App::RunFrames(60);
        const Ref<LoginBgEffects> scenery = login->LoginBGEffects->GetComponent<LoginBgEffects>();
        EXPECT_TRUE(scenery->_Animator->Current().Is("Intro"));
        EXPECT_FALSE(AsksToSignIn());
        EXPECT_EQ(scenery->_SkipCanvas->ActiveSelf(), isKnown);
        // The tap ends the intro early. Without it the first round waits for 60 + 450 = 510 frames
        // in all before the loop and the sign-in are expected.
        if (isKnown)
            ASSERT_TRUE(Tap(scenery->_SkipCanvas->Child(0)));
        else
            App::RunFrames(450); // the whole intro
        EXPECT_TRUE(scenery->_Animator->Current().Is("Loop"));
        EXPECT_TRUE(AsksToSignIn());
        EXPECT_FALSE(scenery->_SkipCanvas->ActiveSelf());
    }
}

// The device isn't known to the web service, which wants to send a message to a phone.
class NewDeviceTest : public LoginTest {
protected:
    // Leaves the scene where the web service has asked for proof of the device. The function notes
    // the address and gtoken of each call and answers both kinds of request with result 0, so
    // "kept" must turn up in each entry of asked.
    void SetUp() override {
        LoginTest::SetUp();
        SecureStore().SetText("Token_JWT", "kept");
        Http::StandIn = [this](const HttpCall& call) {
            asked.push_back(fmt::format("{} {}", call.Address, call.Field("gtoken")));
            return HttpAnswer{200, "{\"result\":0}", ""};
        };
        login->enum_SocialLoginType = SocialLoginType::Google;
        login->DeviceSecurity(true);
    }
    UICon_Confirm_Security& Window() { return *login->_Confirm_Security; }
    Securitys& Terms() { return *Window().Confirm[ToInt(SecurityConfirm_Type::Second)]; }
    Securitys& Phone() { return *Window().Confirm[ToInt(SecurityConfirm_Type::Third)]; }
    // Only types the number and presses the button. The test has to run frames afterwards before
    // it can judge whether a request went out.
    void AskFor(const char* number) {
        Phone().Input_PhoneNumber->SetText(number);
        Phone().ClickRequest();
    }
    void Enter(const char* code) {
        Phone().Input_MessageCode->SetText(code);
        Phone().Next();
    }

    std::vector<std::string> asked;
};

TEST_F(NewDeviceTest, IsProvenByACodeOnAPhone) {
    EXPECT_FALSE(Terms().Button_Next->TakesTouches);
    Terms().CheckBox();
    EXPECT_TRUE(Terms().Button_Next->TakesTouches);
    Terms().Next();
    ASSERT_TRUE(Phone().Object().ActiveInHierarchy());
    // The first number is too short. The other two have the same eleven digits as the accepted one
    // below, but begin with 070 and 050 instead of 010.
    for (const char* refused : {"01", "07012345678", "05012345678"}) AskFor(refused);
    App::RunFrames(2);
    EXPECT_TRUE(asked.empty());
    AskFor("01012345678");
    App::RunFrames(2);
    EXPECT_TRUE(Contains(Phone().Text_LimitTime->GetText(), " : 03")) << "minutes";
    Enter("1234"); // too short
    Enter("12345");
    App::RunFrames(3);
    // Comparing the whole list also proves that neither the refused numbers nor the code of four
    // digits caused a request: there is one for the message and one for the code of five digits.
    EXPECT_EQ(asked, (std::vector<std::string>{"http://web/sms kept", "http://web/certify kept"}));
    EXPECT_FALSE(Window().Object().ActiveSelf());
}

TEST_F(NewDeviceTest, LeadsBackToTheSignInWithoutTheProof) {
    Preferences().SetInt("SocialLoginType", ToInt(SocialLoginType::Google)); // as the first answer has left it
    login->Tavrin_login_title->AllOff();
    // Gives up at the terms, before any number is entered; the window must not leave the player
    // without a way to sign in.
    Terms().Cancel();
    App::RunFrames(3);
    EXPECT_TRUE(AsksToSignIn());
}

// The device's clock may be anything: what counts is how long the answer took. Half of that was its way back.
TEST_F(LoginTest, ServerTimeIsLearntWhateverTheDeviceShows) {
    constexpr int WayBack = 2;                                             // seconds
    constexpr uint32_t Answered = 1'900'000'000, Now = Answered + WayBack; // on the server's clock
    // Sends a request, lets the given seconds pass in frames of 1/60 second, then answers it. The
    // client's stamp goes back just as it was sent, since the client measures the delay by it.
    const auto ask = [this](uint32_t serverTime, int seconds) {
        Game().networkMain->SendTimeStampRequest();
        App::RunFrames(seconds * 60, 1.0 / 60);
        SP_TIMESTAMP_REQUEST answer;
        answer.dwTimestamp_client = Sent<CP_TIMESTAMP_REQUEST>().dwTimestamp_client;
        answer.dwTimestamp_server = serverTime;
        Handlers().ReceiveTimestampRequest(answer);
    };
    Game().differTimeStamp = 0;
    // The answer takes 4 seconds, or 240 frames. Half of that is the way back, so the server's
    // clock must now stand at 1,900,000,000 + 2. The checks allow a second either way, as the
    // stamps count whole seconds.
    ask(Answered, 2 * WayBack);
    EXPECT_NEAR(Game().GetTimestampNow_ByServer(), Now, 1);
    EXPECT_NEAR(Game().GetTImestampNowRealTime(), Now, 1);
    ask(Now, 0); // this request tells the time of the server already, which mustn't be taken for the device's
    EXPECT_NEAR(Game().GetTImestampNowRealTime(), Now, 1);
}
