// The connection is cut wherever it can be: each time the player goes on, or is told why not.
#include "boot/PlayTest.h"
#include "engine/App.h"
#include "game/GameMain.h"
#include "net/CNetworkManager.h"
#include "net/NetworkMain.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/PROTOCOL.h"
#include "server/BareClient.h"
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

    // The player is asked and says yes.
    static constexpr const char* Answer = "wait text \"재접속을 시도합니다.\" 30\npress \"확인\"\nwait 1\n";
    // What the login script does from one line to another; without the first it begins at the start.
    static std::string Part(const char* from, const char* upTo) {
        const std::string script = *Files::Read("scripts/drive/login.drive");
        const size_t start = *from ? script.find(from) : 0;
        return script.substr(start, script.find(upTo, start) - start);
    }
    void CutOn(int request) {
        server.Set([&](Server::Faults& faults) { faults.CutOn = request; });
    }
    void ToTheFieldFrom(const char* line) { PlayText(Part(line, "picture build/pictures/field.png"), "to the field"); }
    void ExpectToPlay(const char* where) {
        SCOPED_TRACE(where);
        PlayText("wait gone ReConnectLoading 30\nwait text \"임무\" 30\nwait 3", where);
        ASSERT_TRUE(GameMain::Instance && Game()._FieldObjectManage->GetMyPC());
        EXPECT_EQ(Game().networkMain->currentOrder, ProcessOrder::regen);
        EXPECT_FALSE(Game().playerControl->IsLock());
        EXPECT_FALSE(Requests::IsLocked());
    }
};

TEST_F(ConnectionLossTest, OnTheWayIntoTheWorld) {
    // The server can't be reached at first.
    PlayText(Part("", "press \"접속\""), "title");
    const Ref<CNetworkManager> network = Game().networkMain->network_manager;
    Preferences().SetInt("SERVER_PORT", 1);
    PlayText("press \"접속\"\nwait text \"서버에 연결되어 있지 않습니다.\"\nwait gone ReConnectLoading 30\npress "
             "\"다시 연결\"\n"
             "wait object ReConnectLoading\nwait 2",
             "no server");
    network->SERVER_PORT = server.GamePort();
    PlayText("wait text \"서버 선택\" 30", "server");

    server.CloseConnections();
    PlayText(std::string(Answer) + "wait gone ReConnectLoading 30\nwait text \"서버 선택\"\nwait 1", "server list");

    CutOn(PROTOCOL::CM_CHANNELSELECT);
    PlayText("press \"접속하기\"", "choice of the server");
    PlayText(Answer, "choice of the server");
    CutOn(0);
    PlayText("wait gone ReConnectLoading 30\nexpect gone Panel_Loading\npress SelectServerManager_\nwait text \"캐릭터 "
             "생성\" "
             "20\nwait 2",
             "choice of the server again");

    server.CloseConnections();
    PlayText(
        std::string(Answer) +
            "wait gone ReConnectLoading 30\nwait 2\npress SelectServerManager_\nwait text \"캐릭터 생성\" 20\nwait 2",
        "creation");

    CutOn(PROTOCOL::CM_CHARCREATE);
    PlayText(Part("press \"궁수\"", "wait gone LoginUI") + Answer, "making the character");
    CutOn(0);
    PlayText(
        "wait gone ReConnectLoading 30\nwait 2\npress SelectServerManager_\nwait text \"캐릭터 생성\" 20\nwait 2\n" +
            Part("press \"궁수\"", "wait scene"),
        "making the character again");

    // The map loads.
    server.CloseConnections();
    PlayText(Answer, "map load");
    ToTheFieldFrom("wait scene");
    ExpectToPlay("map load");
    ExpectNoFailures();
}

TEST_F(ConnectionLossTest, InTheWorld) {
    Play("scripts/drive/login.drive");

    PlayText("open UICon_Inven\nwait 2", "window");
    server.CloseConnections();
    PlayText(Answer, "window");
    ExpectToPlay("with a window open");

    PlayText(ToTheField, "fight");
    Live(20);
    server.CloseConnections();
    PlayText(Answer, "fight");
    ExpectToPlay("fighting");

    // Each new connection is lost in its sign-in, and again in the overlay.
    CutOn(PROTOCOL::CM_CHARTOKEN);
    server.CloseConnections();
    PlayText(Answer, "sign-in");
    Live(20);
    PlayText("expect object ReConnectLoading\nexpect gone UICon_Confirm_ConnectType", "tries");
    CutOn(0);
    ExpectToPlay("cut while connecting again");

    // Somebody else has played the account meanwhile: the character must be chosen anew.
    server.CloseConnections();
    {
        BareClient other(server.GamePort());
        CP_Login login;
        login.token = server.TokenFor("test7");
        other.Send(login);
        EXPECT_TRUE(other.Await<SP_JWT>());
    }
    PlayText(std::string(Answer) + "wait text \"접속할 서버\" 60\npress \"접속\"\nwait object SelectServerManager_ "
                                   "30\nwait 2\npress SelectServerManager_\nwait text "
                                   "\"캐릭터 삭제\" 30\nwait 2\n"
                                   "press \"게임 시작\"\nwait scene Map_Scene_Game 30",
             "forgotten");
    ExpectToPlay("forgotten by the server");

    // It never comes back.
    Game().networkMain->network_manager->SERVER_PORT = 1;
    server.CloseConnections();
    PlayText(std::string(Answer) + "wait text \"서버에 다시 접속하지 못했습니다.\" 120", "gone for good");
    EXPECT_FALSE(App::IsQuitting());
    PlayText("press \"확인\"", "end");
    EXPECT_TRUE(App::IsQuitting());
    ExpectNoFailures();
}
