// The choice of a character, its creation, and its way into the world.
#include "boot/LoginTest.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/world/Skeleton.h"
#include "protocol/enums/GameState.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/LoginCharView.h"
#include "ui/login/SelectCharManager.h"

// Plays the server towards the login screens, and checks what the player then sees and what is
// asked of the server. A test hands packets to the handlers, acts on the managers of the screens,
// lets frames run, and reads the messages, the sent requests or the index of the map. Frames must
// pass between the steps, because lists fade and an order to load a map is held back while the
// figure leaves. ShowCharacters is the common start of the tests of the list. CreationTest opens
// the creation instead and adds the steps of making a character.
class CharacterListTest : public LoginTest {
protected:
    static constexpr uint32_t FirstUnique = 501; // that of the first character; the others follow
    static constexpr int Village = 101;          // a map

    // One packet for each character: number counts from 1, and count is the size of the whole list
    // and the same in each packet. The other values follow from number, so that a test can tell
    // the characters apart: 2 gives the unique 502, level 20 and the name 협객2. A deletedAt of 0
    // means that no deletion is running.
    void ReceiveCharacter(int number, int count, uint32_t deletedAt = 0) {
        SP_CharINFO packet;
        packet.CurCharNum = number;
        packet.CharCnt = count;
        packet.CharSlotCnt = 3;
        packet.charInfo.charunique = FirstUnique + static_cast<uint32_t>(number) - 1;
        packet.charInfo.charJob = number;
        packet.charInfo.pcIndex = 2;
        packet.charInfo.charLv = 10 * number;
        packet.charInfo.name = fmt::format("협객{}", number);
        packet.charInfo.uDeleteTime = deletedAt;
        Handlers().ReceiveCharINFO(packet);
    }
    static SP_MapLoad OrderToVillage() {
        SP_MapLoad order;
        order.mapIndex = Village;
        return order;
    }
    // The lists and the figures in them fade in and out, which takes so many seconds at most.
    static void Await(int seconds) { App::RunFrames(60 * seconds); }
    // The list of two characters, the second waiting for its deletion.
    void ShowCharacters() {
        // In seconds, like the time it is added to. The deletion thus lies ahead during the whole
        // test, and the second character is still there.
        constexpr uint32_t Hour = 3600;
        ReceiveCharacter(1, 2);
        ReceiveCharacter(2, 2, Game().GetTImestampNowRealTime() + Hour);
        Await(3);
        // What was sent until here is forgotten, so a test sees just the requests that its own
        // steps cause.
        Sent().Clear();
    }
};

TEST_F(CharacterListTest, CharactersFillTheirSlots) {
    ShowCharacters();
    const SelectCharManager& list = *login->SelectCharManager_;
    ASSERT_TRUE(list.Object().ActiveInHierarchy());
    std::string numbers;
    // One number for each row: that of its character, 0 for a free slot, -1 for a slot that must
    // be bought. Two characters in three slots give "1 2 0 -1 ", and whatever rows follow are left
    // open.
    for (const auto& row : list.ListItem_Char) numbers += std::to_string(row->CharNum) + " ";
    EXPECT_TRUE(numbers.starts_with("1 2 0 -1 ")) << "two characters, a free slot, and those to buy: " << numbers;
    // Nobody has chosen a row yet: the first character is selected by itself, which later tests
    // build on.
    EXPECT_EQ(list.Text_Name->GetText(), "협객1");
    EXPECT_EQ(Game()._iAccCahrCnt, 2) << "he may have made them since he signed in";
    EXPECT_EQ(list.Text_LastAccess->GetText().find("TIME"), std::string::npos);
}

TEST_F(CharacterListTest, ACharacterIsDeletedAfterAQuestion) {
    ShowCharacters();
    login->SelectCharManager_->CharDelete();
    EXPECT_TRUE(Contains(Said(), "협객1"));
    // CharDelete only asks. The request must not leave before the player has confirmed.
    EXPECT_TRUE(Sent().Empty());
    login->ConfirmManager->ClickConfirm();
    const auto asked = Sent<CP_CharCreate>();
    EXPECT_EQ(asked.iType, CharacterAction::Delete);
    EXPECT_EQ(asked.iDelUnique, FirstUnique);
}

TEST_F(CharacterListTest, OneThatIsBeingDeletedCanOnlyBeKept) {
    ShowCharacters();
    SelectCharManager& list = *login->SelectCharManager_;
    // Rows count from 0, so this is the second character, whose deletion is running.
    list.ListItem_Char[1]->SelectChar();
    list.GameStart();
    EXPECT_EQ(Said(), Translated("UI.CHAR.SELECT.ERROR.MSG.3"));
    // The same call as for deleting: for a character that is waiting for its deletion it asks to
    // restore it.
    list.CharDelete();
    login->ConfirmManager->ClickConfirm();
    EXPECT_EQ(Sent<CP_CharCreate>().iType, CharacterAction::Restore);
}

TEST_F(CharacterListTest, SlotsThatAreNotBoughtStayClosed) {
    ShowCharacters();
    SelectCharManager& list = *login->SelectCharManager_;
    // The fourth row is the first with -1, after two characters and the free slot.
    list.ListItem_Char[3]->SelectChar();
    EXPECT_EQ(Said(), Translated("UI.CHAR.SELECT.ERROR.MSG.1"));
    // A refused choice must not block the list: the first character can be selected and started
    // afterwards.
    list.ListItem_Char[0]->SelectChar();
    list.GameStart();
    EXPECT_EQ(Sent<CP_CharSelect>().dwSelectUnique, FirstUnique);
}

// As when a server closes while a character is being deleted: the rows that are shown have no characters any more.
TEST_F(CharacterListTest, CharactersThatNeverComeLeadBackToTheServers) {
    SP_ChannelSelect closed;
    closed.iResult = ServerAnswer::Closed;
    SP_LOGIN_READY_QUEUE full;
    full.i32Result = 1;
    // Each entry is a way in which the wait for the characters ends without them. The functions
    // refer to the packets above, which have to live as long as the array.
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"closed", [&] { Arrives(closed); }},
        {"refused", [] { Arrives(SP_ERROR_MSG()); }},
        {"no room in the queue", [&] { Arrives(full); }},
        {"no answer for 20 seconds", [] { App::RunFrames(21, 1); }},
    };
    login->bLogoCheck = true;
    for (const auto& [how, end] : ends) {
        SCOPED_TRACE(how);
        ReceiveServers({{2}});
        App::RunFrames(2);
        ShowCharacters();
        // Makes sure that the round starts in the list. Otherwise the checks at its end could pass
        // on what the round before left behind.
        ASSERT_TRUE(login->LoginUI_SelectChar->ActiveSelf() && !login->LoginUI_SelectServer->ActiveSelf());
        // Starts the wait for new characters, which the call to end() then breaks off.
        SelectCharManager::Reload();
        end();
        EXPECT_FALSE(Said().empty());
        // The way back to the servers is taken once the message is confirmed.
        login->ConfirmManager->ClickConfirm();
        EXPECT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
        EXPECT_FALSE(login->LoginUI_SelectChar->ActiveSelf());
    }
}

TEST_F(CharacterListTest, TheBackKeyWaitsForTheCharacters) {
    const auto pressBack = [] {
        Input::Key(KeyCode::Escape);
        App::RunFrames(2);
    };
    ShowCharacters();
    // The list is waiting for its characters again, and the news from the queue says that the wait
    // goes on. The back key must leave the screen as it is.
    SelectCharManager::Reload();
    SP_LOGIN_READY_QUEUE queue;
    queue.i32Type = QueueNews::Waiting;
    Arrives(queue);
    pressBack();
    EXPECT_TRUE(login->LoginUI_SelectChar->ActiveSelf()) << "in the queue";

    ReceiveCharacter(1, 1);
    Await(1);
    login->SelectCharManager_->MoveCharacterCreate();
    Await(2);
    ASSERT_TRUE(login->LoginUI_CreateChar->ActiveSelf());
    // So that the request found below can come only from the back key.
    Sent().Clear();
    pressBack(); // from the creation to the list, which is asked for anew
    ExpectSent<CP_ChannelSelect>();
    ReceiveCharacter(1, 1);
    // Only two frames pass here after the character has come, too few for the list to have faded
    // in.
    pressBack();
    EXPECT_TRUE(Sent().Empty()) << "while the list fades in";
    Await(1);
    EXPECT_TRUE(login->LoginUI_SelectChar->ActiveSelf());
}

// The map's load waits for the character to leave. Without a figure nothing would ever end the wait.
TEST_F(CharacterListTest, WorldIsEnteredOnceTheCharacterHasLeft) {
    ShowCharacters();
    // Without a figure the map would load at once, as in WorldIsEnteredWithoutAFigure, and this
    // test would show nothing about the wait.
    ASSERT_TRUE(login->LoginCharView_->CurSkeletonGraphic);
    login->SelectCharManager_->MapLoadAnimDelay(OrderToVillage());
    // Going back is tried while the figure is leaving. It must be ignored, or the player would be
    // at the servers when the map loads.
    login->SelectCharManager_->GoBackServerSelect();
    EXPECT_FALSE(login->LoginUI_SelectServer->ActiveSelf());
    EXPECT_EQ(Game().MyMapIndex, 0);
    Await(2);
    EXPECT_EQ(Game().MyMapIndex, Village);
    EXPECT_FALSE(LoginUIMnanger::instance);
}

// As when the server refuses the player's token after a reconnection.
TEST_F(CharacterListTest, WhoHasToSignInAgainCanStillEnterTheWorld) {
    ShowCharacters();
    SelectCharManager& list = *login->SelectCharManager_;
    list.MapLoadAnimDelay(OrderToVillage());
    // Ten frames are too few for the figure to have left, so signing in again meets an order that
    // is still held back.
    App::RunFrames(10);
    login->LoginProcessStart();
    login->SelectCharUIView(3);
    // Longer than the two seconds after which WorldIsEnteredOnceTheCharacterHasLeft finds the map
    // loaded, so an order that was not dropped would show by now.
    Await(4);
    EXPECT_EQ(Game().MyMapIndex, 0) << "the order is from before";
    ASSERT_TRUE(LoginUIMnanger::instance && list.Object().ActiveInHierarchy());
    // The list must be fully visible again, although the leaving was broken off in the middle.
    EXPECT_EQ(list.DetailCon->Alpha(), 1);
    list.MapLoadAnimDelay(OrderToVillage());
    Await(4);
    EXPECT_EQ(Game().MyMapIndex, Village);
}

TEST_F(CharacterListTest, WhoHasToSignInAgainCanLeaveTheCreation) {
    ShowCharacters();
    login->SelectCharManager_->MapLoadAnimDelay(OrderToVillage());
    App::RunFrames(10);
    login->LoginProcessStart();
    // Without characters there is no list to return to, so Back has to lead to the servers.
    Game()._iCahrCnt = 0; // on the server that he chooses then
    login->LoginUI_CreateChar->SetActive(true);
    login->CreateCharManager_->Back();
    EXPECT_TRUE(login->LoginUI_SelectServer->ActiveSelf());
}

TEST_F(CharacterListTest, WorldIsEnteredWithoutAFigure) {
    // Emptied before the list is shown, so that no figure can be made for the characters.
    TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Clear();
    ShowCharacters();
    login->SelectCharManager_->MapLoadAnimDelay(OrderToVillage());
    // No frame runs between the order and this check: with no figure to wait for, the map must
    // load within the call.
    EXPECT_EQ(Game().MyMapIndex, Village);
}

// Where characters are made. It begins with the swordswoman.
class CreationTest : public CharacterListTest {
protected:
    // The creation is opened directly, without a list before it. The base comes first, because it
    // provides login.
    void SetUp() override {
        CharacterListTest::SetUp();
        login->LoginUI_CreateChar->SetActive(true);
        Creation().Open();
        Await(1);
    }
    CreateCharManager& Creation() { return *login->CreateCharManager_; }
    void Choose(SelectedJob job, PCSex sex) {
        Creation().SelectJob(ToInt(job));
        Await(1);
        Creation().SelectGender(sex);
    }
    // The name goes into the input field first, since CreateChar takes it from there.
    void Make(const char* name) {
        Creation().InputBg->SetText(name);
        Creation().CreateChar();
    }
    // The server's answer to a creation. Only the unique is set, the other fields keep their
    // defaults.
    static void IsMade(uint32_t unique) {
        SP_CharCreate made;
        made.iCharUnique = unique;
        Handlers().ReceiveCharCreate(made);
    }
};

TEST_F(CreationTest, FiguresFollowClassAndSex) {
    constexpr int Swordswoman = 2, Magician = 5; // in the table
    EXPECT_EQ(Creation()._iSelectPcID, Swordswoman);
    Choose(SelectedJob::MAGICIAN, PCSex::Man);
    EXPECT_EQ(Creation()._iSelectPcID, Magician);
}

TEST_F(CreationTest, ForbiddenNamesAreNotSent) {
    // A space, a hyphen, a Hangul syllable that the old KS X 1001 set lacks, and an emoji: each
    // must be refused before anything is sent.
    for (const char* name : {"홍 길동", "a-b", "똠방", "😀"}) {
        Make(name);
        EXPECT_EQ(Said(), Translated("UI.Mail.System.ForbiddenWord")) << name;
        // Closes the message, so that the next name starts without it.
        login->ConfirmManager->Object().SetActive(false);
    }
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(CreationTest, TheNewCharacterEntersAtOnce) {
    constexpr uint32_t New = 55;
    Choose(SelectedJob::MAGICIAN, PCSex::Man);
    Make("홍길동7");
    const auto asked = Sent<CP_CharCreate>();
    EXPECT_EQ(asked.Name, "홍길동7");
    EXPECT_EQ(asked.Job, ToInt(SelectedJob::MAGICIAN));
    EXPECT_EQ(asked.Gender, ToInt(PCSex::Man));
    // Gives the account a character, so that the back key would have a list to return to if it
    // were not held off.
    Game()._iCahrCnt = 1;
    Input::Key(KeyCode::Escape);
    App::RunFrames(2);
    EXPECT_TRUE(Sent().Empty()) << "the character may be on its way into the world";
    // The answer alone must make the client select the new character by the unique it brings, here
    // 55, with no further touch.
    IsMade(New);
    EXPECT_EQ(Sent<CP_CharSelect>().dwSelectUnique, New);
}

// If the player could still choose another figure, the map would never load.
TEST_F(CreationTest, WhoLeavesForTheWorldStaysTheSame) {
    Make("홍길동7");
    IsMade(55);
    Creation().MapLoadAnimDelay(OrderToVillage());
    App::RunFrames(2);
    // Tap tells whether the button took the touch. While the figure leaves it must not, and Back
    // on the next line must do nothing either.
    EXPECT_FALSE(Tap(&Creation().SelectJobButton[0]->Object()));
    Creation().Back();
    Await(4);
    EXPECT_EQ(Game().MyMapIndex, Village);
}
