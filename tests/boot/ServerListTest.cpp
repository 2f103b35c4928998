// The choice of a server.
#include "boot/LoginTest.h"
#include "engine/ui/Image.h"
#include "game/ComeBackTo.h"
#include "protocol/PackedDetails.h"
#include "ui/login/Panel_ServerSelect.h"
#include "ui/login/Panel_ServerSelect_New.h"
#include "ui/login/SelectServerManager.h"

// Feeds states of servers to the login scene and checks which server becomes the chosen one, what
// the lists show and whether a request to enter leaves. States come in through ReceiveServer() or
// ReceiveServers(), SelectServerManager keeps them together with SelectedServer, and its two
// panels read and change that shared choice. The tests set bLogoCheck themselves, because a list
// that arrives earlier is held back. ChoiceOfServerTest builds on the first fixture and begins
// with three servers and an open list.
class ServerListTest : public LoginTest {
protected:
    // States of servers.
    static constexpr uint32_t Closed = ServerDetail::State.Of(ServerState::Closed),
                              Recommended = ServerDetail::IsRecommended.Of(1),
                              OneCharacter = ServerDetail::Characters.Of(1);

    // As if no list had come yet, and none had been opened.
    void ForgetServers() {
        // Only flags go back, in the manager and in its panel. m_dicServerInfo and SelectedServer
        // keep what an earlier round has left there.
        SelectServerManager& servers = *login->SelectServerManager_;
        servers.Panel_ServerSelect->bOneTime = servers.bOneTime = servers.bFirstCheck = false;
    }
};

TEST_F(ServerListTest, ServersKeepTheirOrderWhileTheLogoIsAwaited) {
    login->bLogoCheck = false;
    ReceiveServer(1, 2, {1});
    // The first message is still held back at this moment. If the second one overtook it, the last
    // part of the list would be taken in before the first.
    login->bLogoCheck = true; // in the same frame, before the first one has gone on
    ReceiveServer(2, 2, {2});
    App::RunFrames(2);
    EXPECT_EQ(login->SelectServerManager_->m_dicServerInfo.Count(), 2);
    EXPECT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
}

// Looking at the list doesn't change the chosen server: the one that the account has chosen last or, if it has no
// characters, the recommended one.
TEST_F(ServerListTest, TheListKeepsTheChosenServer) {
    // Server 1 is recommended in each case, and Own is the state of server 2. In the second case
    // both are recommended, and still the one with a character wins. In the third case server 2
    // has no character, so the choice falls on 1.
    const struct {
        uint32_t Own;
        int Chosen;
    } cases[]{{OneCharacter, ChosenLast}, {OneCharacter | Recommended, ChosenLast}, {0, 1}};
    login->bLogoCheck = true;
    SelectServerManager& servers = *login->SelectServerManager_;
    Panel_ServerSelect_New& list = *servers.Panel_ServerSelect;
    for (const auto& [own, chosen] : cases) {
        SCOPED_TRACE(own);
        ForgetServers();
        ReceiveServers({{1, Recommended}, {ChosenLast, own}, {3}});
        App::RunFrames(2);
        servers.Panel_ServerSelect_Open();
        // The way leads through a tab that can lack the chosen server: in the first case server 2
        // isn't recommended. Filling the rows for that tab mustn't move the choice to server 1.
        for (ServerType tab : {ServerType::All_Server, ServerType::Referral_Server, ServerType::All_Server})
            list.ClickServerType(ToInt(tab));
        EXPECT_EQ(servers.SelectedServer, chosen);
        // What is found after the tap is then surely the request of this round.
        Sent().Clear();
        ASSERT_TRUE(Tap(&list.Button_Type1_Connect->Object()));
        EXPECT_EQ(Sent<CP_ChannelSelect>().channelSelect, chosen);
        login->HideWaits();
    }
}

TEST_F(ServerListTest, TheOpenListFollowsTheServers) {
    login->bLogoCheck = true;
    SelectServerManager& servers = *login->SelectServerManager_;
    Panel_ServerSelect_New& list = *servers.Panel_ServerSelect;
    // Sends the whole list again, in which only the state of server 2 differs. Two frames let the
    // scene take it in.
    const auto receive = [&](uint32_t state) {
        ReceiveServers({{1}, {2, state}});
        App::RunFrames(2);
    };
    receive(0);
    servers.Panel_ServerSelect_Open();
    list.ClickServerType(ToInt(ServerType::All_Server));
    // Rows count from 0, so this chooses server 1, and the change that follows concerns a row that
    // isn't chosen.
    list.ServerSelect(list.ListItem_ServerSelect[0]);
    receive(Closed);
    // No tab was clicked since the new state came: the open list has to repaint its rows by
    // itself.
    EXPECT_EQ(list.ListItem_ServerSelect[1]->Image_ServerState->GetColor(),
              Panel_ServerSelect_New::GetServerState_Color(ServerState::Closed));
    list.Close();
    servers.SelectedServer = 2; // as if chosen in the other list
    servers.SetServerSelectBtn();
    servers.Panel_ServerSelect_Open();
    // The mark is one image that is hung under the chosen row, so its parent tells which row that
    // is.
    EXPECT_EQ(list.Image_Selected->Object().Parent().Get(), &list.ListItem_ServerSelect[1]->Object());
}

TEST_F(ServerListTest, ARefusedQueueLeadsToTheServers) {
    login->bLogoCheck = true;
    // With this wish the client enters the server without a press, as soon as the list is there.
    ComeBackTo::Characters.Want(true);
    ReceiveServers({{2}});
    App::RunFrames(2);
    EXPECT_EQ(Sent<CP_ChannelSelect>().channelSelect, 2) << "that of before";
    SP_LOGIN_READY_QUEUE refused;
    refused.i32Result = 1;
    Arrives(refused);
    EXPECT_FALSE(Said().empty());
    EXPECT_EQ(login->SelectServerManager_->Text_LastConnect->GetText(), "백두2");
    // The same list comes once more. Were the wish still alive after the refusal, the client would
    // go straight back into the queue that has just turned it away.
    ReceiveServers({{2}});
    App::RunFrames(2);
    EXPECT_TRUE(Sent().Empty()) << "it isn't chosen again by itself";
}

TEST_F(ServerListTest, TheListOpensWhenItIsComplete) {
    login->bLogoCheck = true;
    // This is the first of two messages. No frame runs between an arrival and its checks, so with
    // bLogoCheck set the list is handled within the call.
    ReceiveServer(1, 2, {1, Recommended});
    EXPECT_FALSE(login->LoginUI_SelectServer->ActiveSelf());
    ReceiveServer(2, 2, {ChosenLast, OneCharacter});
    EXPECT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
    EXPECT_EQ(login->SelectServerManager_->Text_LastConnect->GetText(), "백두2") << "chosen last";
    // The world is the name without the number: "백두2" belongs to "백두".
    EXPECT_EQ(login->SelectServerManager_->strSelectedWorld(), "백두");
}

// On the recommended server a character plays on by itself. The second one is chosen, and the third one is closed.
class ChoiceOfServerTest : public ServerListTest {
protected:
    // Shut follows Chosen and so becomes 3. The numbers have to run from 1 without a gap, because
    // Choose() finds the row by them.
    enum { Hunting = 1, Chosen = ChosenLast, Shut };

    void SetUp() override {
        ServerListTest::SetUp();
        login->bLogoCheck = true;
        ReceiveServers({{Hunting, Recommended | OneCharacter | ServerDetail::HuntsOffline.Of(1)},
                        {Chosen, OneCharacter},
                        {Shut, Closed | ServerDetail::TakesNobodyNew.Of(1)}});
        Servers().Panel_ServerSelect_Open();
    }
    SelectServerManager& Servers() { return *login->SelectServerManager_; }
    Panel_ServerSelect_New& List() { return *Servers().Panel_ServerSelect; }
    // Rows that a tab doesn't need stay in the list but are hidden, so only active ones count.
    // Each number is followed by a space, also the last: "1 2 ".
    std::string Shown() {
        std::string numbers;
        for (const auto& row : List().ListItem_ServerSelect)
            if (row->Object().ActiveSelf()) numbers += std::to_string(row->ServerIndex) + " ";
        return numbers;
    }
    // The tab comes first, because only there each server has a row. Server 3 is then in row 2.
    void Choose(int server) {
        List().ClickServerType(ToInt(ServerType::All_Server));
        List().ServerSelect(List().ListItem_ServerSelect[server - 1]);
    }
    // The list by worlds tells the same with a text of another key.
    std::string NoticeOfShut() const { return Translated("UI.CREATE.CHAR.ERROR.MSG.7"); }
};

TEST_F(ChoiceOfServerTest, TabsShowOwnRecommendedAndAllServers) {
    EXPECT_EQ(Shown(), "1 2 ") << "those with characters, of which one is chosen";
    List().ClickServerType(ToInt(ServerType::Referral_Server));
    EXPECT_EQ(Shown(), "1 ");
    List().ClickServerType(ToInt(ServerType::All_Server));
    EXPECT_EQ(Shown(), "1 2 3 ");
}

TEST_F(ChoiceOfServerTest, AClosedOneSaysSo) {
    Choose(Shut);
    // Called directly, this goes on to the check of the server at once. A tap on the button asks
    // about the character on server 1 first, as the next test shows.
    List().ClickConnect();
    EXPECT_EQ(Said(), NoticeOfShut());
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(ChoiceOfServerTest, WhoseCharacterPlaysOnElsewhereIsAsked) {
    Choose(Shut);
    // Closing the list also confirms the choice, so the question comes here as well as with the
    // button.
    List().Close();
    EXPECT_TRUE(Contains(Said(), "백두1"));
    login->ConfirmManager->ClickCancel();
    EXPECT_FALSE(List().Object().ActiveSelf());
    // Cancelling has closed the list but kept server 3 as the choice, else the last notice
    // couldn't come.
    Servers().Panel_ServerSelect_Open();
    ASSERT_TRUE(Tap(&List().Button_Type1_Connect->Object()));
    EXPECT_TRUE(Contains(Said(), "백두1"));
    login->ConfirmManager->ClickConfirm();
    EXPECT_EQ(Said(), NoticeOfShut()) << "it follows the question";
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(ChoiceOfServerTest, ServersAreListedByTheirWorlds) {
    Choose(Shut);
    List().ClickByWorld();
    Panel_ServerSelect& worlds = *Servers().ServersByWorld;
    // 백두1 and 백두2 share a world, and the third server stands in another: two groups for three
    // servers.
    ASSERT_EQ(worlds.dic_GroupSeverCon.Count(), 2);
    EXPECT_EQ(worlds.dic_GroupSeverCon["백두"]->GridLayoutGroup->ChildCount(), 2);
    EXPECT_EQ(worlds.GridLayoutGroup_Referral->ChildCount(), 1);
    // Server 3 was chosen in the other list. This panel knows of it because both use the same
    // choice.
    worlds.ClickConnect();
    EXPECT_EQ(Said(), Translated("Panel_ServerSelect.ClickConnect.119.75")) << "it is closed here, too";
    // The list arrives while the panel is open. Server 4 belongs to 백두, so that group grows from
    // two to three without being opened again.
    ReceiveServers({{Hunting}, {Chosen}, {Shut}, {4}});
    EXPECT_EQ(worlds.dic_GroupSeverCon["백두"]->GridLayoutGroup->ChildCount(), 3)
        << "with the one that has joined them";
}

TEST_F(ChoiceOfServerTest, ARefusalIsRemembered) {
    Choose(Hunting);
    List().ClickConnect();
    EXPECT_EQ(Sent<CP_ChannelSelect>().channelSelect, Hunting);
    SP_ChannelSelect refused;
    // The state of this server said nothing of the kind, so the mark checked below can only come
    // from the answer.
    refused.iResult = ServerAnswer::NoNewCharacters;
    Handlers().ReceiveChannelSelect(refused);
    EXPECT_TRUE(Servers().m_dicServerInfo[Hunting]->bCannotCreateChar);
    EXPECT_FALSE(login->Panel_Loading->ActiveSelf());
}
