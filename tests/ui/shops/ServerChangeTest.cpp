// The window in which a player moves his character to another server.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/InputField.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/Launch.h"
#include "ui/hud/dialogs/ServerChangeDialogs.h"
#include "ui/shops/UICon_ServerChange.h"

// Opens the window for moving to another server with a list made by the test, and follows the
// player from the choice of a server to the typed confirmation. OpenWindow has to come first: it
// names the player, checks that the window asks for the list, and hands it over. The tests change
// the kept list and call SetServerChangeData again to see how the window reacts. The confirmation
// ends in the same request for permission that the diamond shop sends, so the move needs goods in
// the shop's table.
class ServerChangeTest : public ItemsFixture {
protected:
    static constexpr int WithRoom = 12, Full = 21;

    // Opens the window with two servers. One of them has room for three more characters.
    void OpenWindow() {
        ShowToasts();
        me->userName = "홍길동";
        // The window is opened through Launch and looked up some frames later, as it is not handed
        // back here.
        Launch<UICon_ServerChange>(enum_UICon::UICon_ServerChange, [](UICon_ServerChange& shown) { shown.Open(); });
        App::RunFrames(5);
        window = manager->Find<UICon_ServerChange>(enum_UICon::UICon_ServerChange);
        ASSERT_TRUE(window);
        Sent<CP_ServerMoveInfo>();
        // Server and free places share one number, each in a field of its own, joined with a
        // bitwise or.
        const auto server = [](int index, int places) {
            return SP_ServerMoveInfo::Server.Of(index) | SP_ServerMoveInfo::FreePlaces.Of(places);
        };
        servers.dwServerInfo[0] = server(0, 15); // there is no server 0
        servers.dwServerInfo[1] = server(WithRoom, 3);
        servers.dwServerInfo[2] = server(Full, 0);
        servers.dwServerInfo[3] = server(WithRoom, 1); // the list has this server already
        window->SetServerChangeData(servers);
        App::RunFrames(3);
    }

    SP_ServerMoveInfo servers;
    Ref<UICon_ServerChange> window;
};

TEST_F(ServerChangeTest, OnlyOpenServersWithRoomAreOffered) {
    OpenWindow();
    // A server with room is chosen from the start. It shows 3 places, so the first of the two
    // entries for it counts and not the later one with 1.
    EXPECT_EQ(window->_Text_SelectServer->GetText(), "백두2\n남은 캐릭터 슬롯 3개");
    EXPECT_EQ(window->_Text_Button->GetText(), "다음");
    window->SelectServerData(Full);
    EXPECT_EQ(window->_Text_Button->GetText(), "이전 불가");
    // An empty list closes the window, as there is nothing to choose.
    window->SetServerChangeData({});
    EXPECT_FALSE(window->Object().ActiveSelf()) << "no server is open";
}

TEST_F(ServerChangeTest, ThePlayerConfirmsWithTheServerAndHisName) {
    OpenWindow();
    window->SelectServerData(WithRoom);
    window->ClickNext();
    // A second window stands between the choice and the typed question.
    window->_UICon_Confirm_ServerChange->ClickNext();
    const auto question = window->_UICon_Confirm_ServerChange_Input;
    // Server and name must match exactly with a slash between them: the server alone, a blank
    // before the slash or another name sends nothing.
    const std::pair<const char*, bool> cases[] = {{"백두2", false},
                                                  {"백두2 /홍길동", false},
                                                  {"백두2/홍길순", false},
                                                  {"백두2/홍길동/x", true}, // the part after the two names is ignored
                                                  {"백두2/홍길동", true}};
    for (const auto& [typed, isRight] : cases) {
        SCOPED_TRACE(typed);
        question->Open(WithRoom);
        question->_InputField->SetText(typed);
        question->ClickOK();
        if (isRight) {
            ExpectSent<CP_Cash_Confirm>();
        } else {
            EXPECT_TRUE(Sent().Empty());
        }
    }
    EXPECT_EQ(Game().networkMain->_iServerIndex, WithRoom);
}

TEST_F(ServerChangeTest, ThePlayerIsToldWhenTheShopSellsNoMove) {
    OpenWindow();
    // Without this mapping no goods can be found for the chosen server, so even the right words
    // lead to a message.
    TextDataHolder::GetTextData_CashShop().m_ServerMapping.Clear();
    const auto question = window->_UICon_Confirm_ServerChange_Input;
    question->Open(WithRoom);
    question->_InputField->SetText("백두2/홍길동");
    question->ClickOK();
    EXPECT_TRUE(HasToast("UI.CASHSHOP.ERROR.MSG.3"));
}

TEST_F(ServerChangeTest, WhoIsInAClanStays) {
    OpenWindow();
    // The flag holds for the player and not for one server, so the button refuses although a
    // server has room.
    servers.dwMoveFlag = SP_ServerMoveInfo::IsInClan;
    window->SetServerChangeData(servers);
    EXPECT_EQ(window->_Text_Button->GetText(), "이전 불가");
    window->ClickNext();
    EXPECT_TRUE(Sent().Empty());
}
