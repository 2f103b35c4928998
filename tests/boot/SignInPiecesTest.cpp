// What layouts and developers can use in the login scene beside the way that players go.
#include "boot/LoginTest.h"

#include "ChangedForNow.h"
#include "TemporaryFolder.h"
#include "boot/ContentUpdate.h"
#include "boot/PackList.h"
#include "engine/Assets.h"
#include "engine/Background.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/PackCache.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Dropdown.h"
#include "game/ClientInfo.h"
#include "game/Localization.h"
#include "net/DEFINE_URL.h"
#include "tables/DataHolder.h"
#include "ui/login/GoogleLoginManager.h"
#include "ui/login/TestLogin.h"

using SignInPiecesTest = LoginTest;

TEST_F(SignInPiecesTest, DevelopersChooseAmongTheServersThatThereAre) {
    const ChangedForNow started(Client().StartServer, std::string("10.0.0.1"));
    const ChangedForNow more(Client().TestServers, List<std::string>{"", "10.0.0.3:9", "10.0.0.4"});
    ConfirmManager_TestServer& list = *login->_ConfirmManager_TestServer;
    list.Object().SetActive(true);
    list.Open();
    std::string names;
    for (const TestServerData& server : list._TestServerList) names += server._Name + "|";
    EXPECT_EQ(names, "라이브 서버|내부테스트 서버|QA 서버|개발 1|");
    list._Dropdown->SetValue(2);
    list.ClickSelectServer();
    EXPECT_EQ(network->SERVER_IP, "10.0.0.3");
    EXPECT_EQ(network->SERVER_PORT, 9);
}

// UnconnectedScreen() holds a request back for a while and sends it afterwards. The test follows
// one request through its delay, its refusal, its replacement by another and its cancelling.
TEST_F(SignInPiecesTest, TheCoverHoldsBackTheWayIntoTheWorld) {
    const Ref<SceneObject> panel = login->LoginUI_SelectChar;
    login->UnconnectedScreen(true, 7, panel);
    // The delay ends between 1.5 and 1.8 seconds: now nothing has been sent, and 0.3 seconds later
    // the request is out. Until then the first child of the panel stays visible.
    Pass(1.5);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(panel->Child(0)->ActiveSelf());
    Pass(0.3);
    EXPECT_EQ(Sent<CP_CharSelect>().dwSelectUnique, 7);
    EXPECT_FALSE(panel->Child(0)->ActiveSelf());
    EXPECT_TRUE(Game().bcharAblilty);

    // A request that ends without success has to bring the panel back, else the player would be
    // stuck before an empty screen.
    Requests::EndAll(RequestEnd::Refused);
    Pass(0.1);
    EXPECT_TRUE(panel->Child(0)->ActiveSelf()) << "the player can choose another character";
    login->UnconnectedScreen(true, 7, panel);
    login->UnconnectedScreen(false, 2, 1, 0, "활잡이", panel); // takes the place of the first
    // Two seconds are longer than the delay of either call. The creation goes out with job 2 and
    // gender 1, in the order of the arguments.
    Pass(2);
    const auto made = Sent<CP_CharCreate>();
    EXPECT_EQ(made.Job, 2);
    EXPECT_EQ(made.Gender, 1);
    EXPECT_EQ(std::string(made.Name), "활잡이");
    EXPECT_FALSE(panel->Child(0)->ActiveSelf());
    SP_CharCreate refusal;
    refusal.iType = CharacterAction::Make;
    refusal.iResult = CreationAnswer::NameTaken;
    Arrives(refusal);
    Pass(0.1);
    EXPECT_TRUE(panel->Child(0)->ActiveSelf()) << "the player can try again";
    // A name that is taken leads back to the characters, not to the sign-in.
    EXPECT_FALSE(login->LoginPanel_->Object().ActiveSelf());

    login->UnconnectedScreen(true, 7, panel);
    // This comes before the delay is over, so the waiting request must be dropped. Otherwise a
    // character would enter the world while the player is signing in.
    login->LoginProcessStart(); // the player begins again
    Pass(2);
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(SignInPiecesTest, SignsInAsThePlayerDidLast) {
    const auto asksForId = [this] { return login->ConfirmManager_Request->Object().ActiveSelf(); };
    // Answers each call at once as a failed one, so the test needs no network and the Google way
    // is sure to end with a notice.
    Http::StandIn = [](const HttpCall&) { return HttpAnswer{0, "", "no network"}; };
    for (const auto way : {SocialLoginType::None, SocialLoginType::Google, SocialLoginType::Guest}) {
        SCOPED_TRACE(ToInt(way));
        ClientInfo::KeepSignIn("", way);
        // Puts away the notice of the round before. The one from Google would otherwise still be
        // there when Guest expects none.
        login->ConfirmManager->Object().SetActive(false);
        login->AutoSocialLogin();
        // The sign-in begins by itself between 0.4 and 0.7 seconds after the call. With None it
        // doesn't begin at all.
        Pass(0.4);
        EXPECT_FALSE(AsksToSignIn());
        Pass(0.3);
        EXPECT_EQ(AsksToSignIn(), way != SocialLoginType::None);
        // A guest is asked for a name first, so no notice about the web service comes up in his
        // case.
        EXPECT_EQ(asksForId(), way == SocialLoginType::Guest);
        EXPECT_EQ(Said().empty(), way != SocialLoginType::Google) << "the web service can't be reached";
    }
}

TEST_F(SignInPiecesTest, DevelopersSignInAtOnce) {
    const TemporaryFolder folder;
    const std::string tokens = folder.Path() + "/tokens";
    Files::Write(tokens, "first\nsecond\n");
    // Lines of the file count from 0, so 1 picks "second".
    const ChangedForNow chosen(Client().TestJWT, 1);
    const ChangedForNow server(DEFINE_URL::select_server, int(DEFINE_URL::ByTestId));
    const auto button = login->Object().GetComponentInChildren<FaceBookLoginManager>(true);
    ASSERT_TRUE(button);
    button->OnClickFacebookLogin();
    EXPECT_EQ(ClientInfo::KeptToken(), "") << "there are no test accounts";
    // Set only now, because the first press had to find no accounts. The same button then keeps
    // the token and goes on to the list of test servers.
    const ChangedForNow accounts(Client().TestAccounts, tokens);
    button->OnClickFacebookLogin();
    EXPECT_EQ(ClientInfo::KeptToken(), "second");
    EXPECT_TRUE(login->_ConfirmManager_TestServer->Object().ActiveSelf());
    EXPECT_FALSE(login->Panel_Loading->ActiveSelf()) << "it would cover the list of servers";
}

TEST_F(SignInPiecesTest, TheQuestionForANameCanBeLeft) {
    ConfirmManager_Request& request = *login->ConfirmManager_Request;
    request.Object().SetActive(false);
    // The question whether to end the game comes in place of the request. Cancelling it has to
    // show the request again, or the player would have nothing left to press.
    request.DelayOpen();
    EXPECT_EQ(Said(), "게임을 종료하시겠습니까?");
    login->ConfirmManager->ClickCancel();
    EXPECT_TRUE(request.Object().ActiveSelf());
}

TEST_F(SignInPiecesTest, ANoticeShowsOnlyWhatItHas) {
    const auto notice = Templates::Make<Confirm_Update>("Confirm_Update", &screen->Object());
    std::string answers;
    const auto take = [&](bool yes) { answers += yes ? "yes " : "no "; };
    // A "|" in the text becomes a line break. The size "3MB" brings up VarCon, and buttons without
    // a text of their own get "취소" and "확인".
    notice->Confirm(enum_BtnType::TwoBtn, take, "첫 줄|둘째 줄", "", "3MB");
    EXPECT_EQ(notice->Text_Content1->GetText(), "첫 줄\n둘째 줄");
    EXPECT_FALSE(notice->Text_Content2->Object().ActiveSelf());
    EXPECT_TRUE(notice->VarCon->ActiveSelf());
    EXPECT_EQ(notice->Text_LeftBtn->GetText(), "취소");
    EXPECT_EQ(notice->Text_RightBtn->GetText(), "확인");
    notice->Click_LeftBtn();
    EXPECT_FALSE(notice->Object().ActiveSelf());

    // The same notice is used a second time, so Confirm() has to set each part anew: LeftBtn and
    // VarCon are left over from the first use and must go. The single button is the right one and
    // answers yes.
    notice->Confirm(enum_BtnType::OneBtn, take, "끝", "", "", "제목", "닫기");
    EXPECT_FALSE(notice->LeftBtn->ActiveSelf() || notice->VarCon->ActiveSelf());
    EXPECT_EQ(notice->Text_RightBtn->GetText(), "닫기");
    notice->Click_RightBtn();
    EXPECT_EQ(answers, "no yes ");
}

TEST_F(SignInPiecesTest, WebPagesTakeTextsAsTheyAre) {
    // Signs with a meaning in HTML are replaced in what is passed in. A quotation mark would
    // otherwise end the src attribute early. The <br> between title and content is the page's own
    // and stays.
    const std::string page = GoogleLoginManager::GetWebUrl("a.png?x=1&y=\"", "<제목>", "내용", 1, 2, 3, 4);
    EXPECT_TRUE(Contains(page, "<title>&lt;제목&gt;</title>"));
    EXPECT_TRUE(Contains(page, "&lt;제목&gt;<br>내용"));
    EXPECT_TRUE(Contains(page, "<img src=\"a.png?x=1&amp;y=&quot;\">"));
    // CSS names the sides as top, right, bottom, left. The arguments 1, 2, 3, 4 are therefore
    // left, right, top and bottom.
    EXPECT_TRUE(Contains(page, "padding: 3px 2px 4px 1px"));
}

TEST_F(SignInPiecesTest, AllMusicCanComeInOnePack) {
    const TemporaryFolder folder;
    const ChangedForNow packs(PackCache::LocalFolder, folder.Path());
    const ChangedForNow fromFolder(Client().EditorDataType, enum_EditorDataType::스트리밍폴더에서_번들);
    auto& held = DataHolder::Instance().m_dicHold_AudioClip;
    const auto present = std::make_shared<AudioClip>();
    // One of the two clips is already held. "BGM_Old" from the pack meets it under the key
    // "bgm_old" and mustn't replace it.
    const ChangedForNow sounds(held, {{"bgm_old", present}});
    PackWriter music;
    for (const char* name : {"BGM_New", "BGM_Old"}) music.Add(name, AudioClip::PackType, "{}");
    Files::Write(folder.Path() + "/bgm_version", music.Bytes());
    const auto content = SceneObject::Create("Content")->AddComponent<ContentUpdate>();
    content->Start(content->LoadAudioDataFromBundle({}));
    for (int i = 0; i < 5; ++i) {
        // Work on other threads is finished before each frame, so five frames are enough however
        // slow the disk is.
        AwaitBackgroundWork();
        App::RunFrame(0.05);
    }
    EXPECT_TRUE(held.Contains("bgm_new")) << "music is looked for in small letters";
    EXPECT_EQ(held["bgm_old"], present);
}

TEST_F(SignInPiecesTest, ASheetCanGoIntoAllSources) {
    // The first line names the columns, and each further line gives a key and its text per
    // language. The name "Sheet" selects no single source: the text must be found in all of them.
    ContentUpdate::UpdateLangouageSouce({"Sheet", "Key,Korean\r\nTEA,차\r\n"});
    for (const LanguageSource& source : Localization::Sources()) {
        ASSERT_TRUE(source.Find("Korean", "TEA")) << source.Name;
        EXPECT_EQ(*source.Find("Korean", "TEA"), "차");
    }
    // The sources are shared by the whole program. Without this, later tests would find TEA in
    // them.
    Localization::Reset();
}
