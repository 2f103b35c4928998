// The connection is cut wherever it can be: each time the player goes on, or is told why not.
#include "boot/PlayTest.h"
#include "engine/App.h"
#include "game/GameMain.h"
#include "net/CNetworkManager.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "requests/NetworkMain.h"
#include "tools/BareClient.h"
#include "ui/login/LoadingUIManager.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

class ConnectionLossTest : public PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        Scenes::Load("Harvolen_Update");
        App::RunFrame(0);
    }

    // Scripts: the connection is gone, and the player is asked; he says yes; it comes back.
    static inline const std::string IsAsked = "wait text \"재접속을 시도합니다.\" 30\n";
    static inline const std::string SaysYes = IsAsked + "press \"확인\"\n";
    static inline const std::string Again = SaysYes + "wait gone ReConnectLoading 30\nwait 2\n";
    void Lose(const char* where) {
        server.CloseConnections();
        PlayText(Again, where);
    }
    // The server cuts the connection as soon as this request comes; 0 for none.
    void CutOn(int request) {
        server.Set([&](Server::Faults& faults) { faults.CutOn = request; });
    }
    // The script sends this request, and the server cuts the connection in place of an answer.
    void LoseOn(int request, const std::string& script, const char* where) {
        CutOn(request);
        PlayText(script + "\n" + IsAsked, where);
        CutOn(0);
    }
    // Leaves the title for a server that doesn't exist, so that the client goes on searching for it.
    void SeekAServer() {
        PlayText(R"(
            play scripts/drive/parts/open-test-sign-in.drive
            play scripts/drive/parts/enter-test-account.drive "test7"
        )",
                 "title");
        Preferences().SetInt("SERVER_PORT", 1); // nothing listens there
        PlayText(R"(
            press "접속"
            wait text "서버에 연결되어 있지 않습니다."
            wait gone ReConnectLoading 30
            press "다시 연결"
            wait object ReConnectLoading
        )",
                 "no server");
    }
    // Somebody else plays the account: the server no longer knows the character.
    void LetAnotherSignIn() {
        BareClient other(server.GamePort());
        CP_Login login;
        login.token = server.TokenFor("test7");
        other.Send(login);
        EXPECT_TRUE(other.Await<SP_JWT>());
    }
    void ExpectToPlay(const char* where) {
        SCOPED_TRACE(where);
        PlayText("wait gone ReConnectLoading 30\nwait text \"퀘스트\" 30\nwait 3", where);
        const Ref<PC> me = OwnCharacter();
        ASSERT_TRUE(me);
        EXPECT_EQ(Game().networkMain->currentOrder, ProcessOrder::regen);
        EXPECT_EQ(Game().playerControl->IsLock(), me->currentHP <= 0); // hunting is dangerous
        for (int i = 0; i < 90 && Requests::IsLocked(); ++i) Frame();  // automatic hunting sends requests now and then
        for (UILock reason : Requests::Reasons()) ADD_FAILURE() << "locked by reason " << ToInt(reason);
    }

    // --- In the world
    // When the server orders the map again, the loading screen of the first time is still there.
    void LoseOnTheWayWithinTheMap() {
        LoseOn(PROTOCOL::CM_MAPLOAD_END, "warp 9", "on the way");
        PlayText(Again, "on the way");
        ExpectToPlay("on the way");
        EXPECT_FALSE(LoadingUIManager::IsLoadingScreenPlaying());
    }
    // Each new connection is cut during the sign-in, too, until the server lets one in.
    void LoseEachSignIn() {
        CutOn(PROTOCOL::CM_CHARTOKEN);
        server.CloseConnections();
        PlayText(SaysYes, "sign-in");
        Live(20);
        PlayText("expect object ReConnectLoading\nexpect gone UICon_Confirm_ConnectType", "tries");
        CutOn(0);
        ExpectToPlay("connecting again");
    }
    // The player has to choose the server and the character again.
    void LoseThePlaceToAnother() {
        server.CloseConnections();
        LetAnotherSignIn();
        PlayText(SaysYes + R"(
            wait text "접속할 서버" 60
            wait 3
            press "접속"
            wait object SelectServerManager_ 30
            wait 2
            press SelectServerManager_
            wait text "캐릭터 삭제" 30
            wait 2
            press "게임 시작"
            wait scene Map_Scene_Game 30
        )",
                 "forgotten");
        ExpectToPlay("forgotten");
    }
    void LoseForGood() {
        constexpr int Nobody = 1; // a port where nobody listens
        Game().networkMain->network_manager->SERVER_PORT = Nobody;
        server.CloseConnections();
        PlayText(SaysYes + "wait text \"서버에 다시 접속하지 못했습니다.\" 120\npress \"확인\"", "gone for good");
        Live(2);
        EXPECT_TRUE(App::IsQuitting());
    }
};

TEST_F(ConnectionLossTest, OnTheWayIntoTheWorld) {
    SeekAServer();
    PlayText("wait 2", "no server");
    Game().networkMain->network_manager->SERVER_PORT = server.GamePort();
    PlayText("wait text \"서버 선택\" 30\nwait 2", "server");
    Lose("servers");
    EXPECT_TRUE(Driver::Locate("서버 선택"));

    LoseOn(PROTOCOL::CM_CHANNELSELECT, "press \"접속하기\"", "choice of the server");
    PlayText(Again + "press SelectServerManager_\nwait text \"캐릭터 생성\" 20\nwait 2", "the same choice");
    Lose("creation");

    const std::string create = "press SelectServerManager_\n" + MakeArcher("활잡이");
    LoseOn(PROTOCOL::CM_CHARCREATE, create, "a new character");
    // The server is told that the map is loaded, and doesn't let the character in.
    LoseOn(PROTOCOL::CM_MAPLOAD_END, Again + create + "wait gone LoginUI 20", "the same character");
    EXPECT_TRUE(LoadingUIManager::IsLoadingProgressShown());
    PlayText(Again + "wait scene Map_Scene_Game 20\nplay scripts/drive/parts/skip-greeting.drive", "map");
    ExpectToPlay("map");
    ExpectNoFailures();
}

TEST_F(ConnectionLossTest, AServerWithoutAnAnswerLeadsBackToTheTitle) {
    SeekAServer();
    server.Set([](Server::Faults& faults) { faults.Login = -1; });
    Game().networkMain->network_manager->SERVER_PORT = server.GamePort();
    PlayText(R"(
        wait text "일시적인 오류" 60
        wait gone ReConnectLoading 5
        press "확인"
        wait object ConfirmManager_Request 30
    )",
             "silence");
    ExpectNoFailures();
}

TEST_F(ConnectionLossTest, WithACharacterOfBefore) {
    Play("scripts/drive/login.drive");
    PlayText(R"(
        open UICon_Setting
        wait 1
        press "계정"
        wait 0.5
        press "캐릭터 선택"
        wait 1
        press "확인"
        wait text "게임 시작" 20
        wait 1
    )",
             "characters");
    // The new connection's sign-in is lost, too.
    CutOn(PROTOCOL::CM_LOGIN);
    server.CloseConnections();
    PlayText(SaysYes, "sign-in");
    Live(10);
    const std::string choose = R"(
        wait gone ReConnectLoading 60
        wait text "화면을 터치해 주세요." 30
        wait 2
        press SelectServerManager_
        wait text "게임 시작" 20
        wait 2
        press "게임 시작"
    )";
    LoseOn(PROTOCOL::CM_CHARSELECT, choose, "choice");
    PlayText(Again + choose, "the same choice");
    ExpectToPlay("the same character");
    ExpectNoFailures();
}

TEST_F(ConnectionLossTest, InTheWorld) {
    Play("scripts/drive/login.drive");
    PlayText("open UICon_Inven\nwait 2", "window");
    Lose("a window is open");
    ExpectToPlay("a window is open");
    LoseOnTheWayWithinTheMap();
    LoseEachSignIn();
    LoseThePlaceToAnother();
    PlayText(HuntInTheField, "hunt");
    Live(20);
    server.CloseConnections();
    PlayText(IsAsked + "wait 30\n" + Again, "hunting"); // the question waits for the player
    ExpectToPlay("hunting");
    LoseForGood();
    ExpectNoFailures();
}
