// How windows open over each other and close, and how they lock the input while they wait.
#include "ui/framework/PlainWindowsFixture.h"

#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "protocol/Social.h"
#include "ui/framework/widgets/UILoadingControler.h"

using WindowsTest = PlainWindowsFixture;

TEST_F(WindowsTest, StackAndCloseByTheirKinds) {
    Open(UICon_Buff);
    Open(UICon_Chat);
    EXPECT_TRUE(Shows(UICon_Buff) && Shows(UICon_Chat));
    Open(UICon_Friend); // a window of the same group as the chat
    EXPECT_TRUE(Shows(UICon_Friend));
    EXPECT_FALSE(Shows(UICon_Chat));
    Open(UICon_Confirm_BossAppearMsg);
    Open(UICon_Confirm_CashStorePopup);
    EXPECT_TRUE(Shows(UICon_Confirm_BossAppearMsg)) << "what always stays is no group";
    Back();
    Open(UICon_Mail); // a full window, which closes all others
    EXPECT_TRUE(Shows(UICon_Mail) && Shows(UICon_Confirm_BossAppearMsg));
    EXPECT_FALSE(Shows(UICon_Buff) || Shows(UICon_Friend));
    Open(UICon_Chat);
    EXPECT_EQ(manager->list_EscapeUICon.Count(), 2);
    Back();
    EXPECT_FALSE(Shows(UICon_Chat));
    EXPECT_TRUE(Shows(UICon_Mail));
    Back();
    EXPECT_FALSE(Shows(UICon_Mail));
    Back();
    EXPECT_TRUE(manager->ExitMessage->ActiveSelf());
    Open(UICon_Chat); // as when somebody has written
    Back();
    EXPECT_FALSE(manager->ExitMessage->ActiveSelf());
    EXPECT_TRUE(Shows(UICon_Chat)) << "the question lies over it";
}

TEST_F(WindowsTest, OnlyClosedOnesGiveBackTheirMemory) {
    Open(UICon_Quest);
    const Ref<UICon> quest = manager->Find<UICon>(UICon_Quest);
    Open(UICon_Buff);
    quest->Object().SetActive(false); // as a shop does while a draw that it has sold is shown
    manager->UIReleaceClosed();
    Pass(0.1);
    EXPECT_TRUE(quest);
    quest->Object().SetActive(true);
    quest->Close();
    manager->UIReleaceClosed();
    Pass(0.1);
    EXPECT_FALSE(quest);
}

TEST_F(WindowsTest, ComeFinishedFromTheSceneThatHasThem) {
    const Ref<SceneObject> storage = SceneObject::Create("UIConStorage"),
                           finished = Templates::Make("UICon_Buff", storage);
    finished->SetName("UICon_Buff");
    finished->SetActive(false);
    Open(UICon_Buff);
    EXPECT_TRUE(Shows(UICon_Buff) && finished->ActiveInHierarchy());
}

// On a wide phone and on a tablet, a window has the height for which it was laid out.
TEST_F(WindowsTest, AreNeverCutOff) {
    manager->_MainCanvasTr = manager->Object().Parent()->GetComponent<RectTransform>();
    for (const Vector2& size : {Vector2{2400, 1080}, Vector2{1920, 1080}, Vector2{1440, 1080}}) {
        Input::SetScreenSize(size);
        App::RunFrames(3);
        Open(UICon_Mail);
        EXPECT_GE(manager->Find<UICon>(UICon_Mail)->Object().Rectangle()->Height(), 1079) << size.X;
        Back();
    }
}

TEST_F(WindowsTest, TellOnceThatTheyAreOpen) {
    int told = 0;
    manager->UIOpen(UICon_Mail, [&](enum_UICon) { throw std::runtime_error("in the way"); });
    manager->UIOpen_AddEvent(UICon_Mail, [&](enum_UICon kind) { told += kind == UICon_Mail; });
    App::RunFrames(5);
    EXPECT_EQ(told, 1);
    Open(UICon_Mail);
    EXPECT_EQ(told, 1);
    manager->UIOpen(UICon_Max, [&](enum_UICon) { told += 10; }); // there is no such window
    App::RunFrames(5);
    EXPECT_EQ(told, 11);
    EXPECT_TRUE(HasLogged("파일이 없습니다. enum_UICon : UICon_Max"));
    EXPECT_FALSE(manager->_UIOpen_Lock->ActiveSelf());

    // Two requests in a row make only one window.
    manager->UIOpen(UICon_Quest);
    manager->UIOpen(UICon_Quest);
    App::RunFrames(6);
    EXPECT_EQ(manager->Find<PlainWindow>(UICon_Quest)->Opened, 2) << "the second request opens the same window again";
    EXPECT_EQ(manager->Object().GetComponentsInChildren<PlainWindow>(true).Count(), 2) << "Mail and Quest";
}

TEST_F(WindowsTest, CoverTheScreenUntilAllAreLoaded) {
    Open(UICon_Buff);
    manager->UIOpen(UICon_Mail);
    manager->UIOpen(UICon_Buff); // is there already
    EXPECT_TRUE(manager->_UIOpen_Lock->ActiveSelf());
    App::RunFrames(5);
    EXPECT_FALSE(manager->_UIOpen_Lock->ActiveSelf());
}

TEST_F(WindowsTest, LockTheInputUntilTheLastAnswer) {
    Open(UICon_Mail);
    Vector2 middle = Input::ScreenSize() / 2;
    Requests::Await(PROTOCOL::CM_MAIL_LIST, UILock::GetMailList);
    InputLock show(UILock::None, *manager);
    App::RunFrames(40);
    ASSERT_TRUE(Pointer::TopUnder(middle));
    EXPECT_TRUE(Pointer::TopUnder(middle)->IsChildOf(manager->UILoadingControler_->Object()));
    Back();
    EXPECT_TRUE(Shows(UICon_Mail)); // the back key has to wait, too
    Arrives(SP_Mail_List());
    EXPECT_FALSE(Requests::IsLocked(UILock::GetMailList));
    EXPECT_TRUE(manager->UILoadingControler_->Object().ActiveSelf());
    show.Release();
    EXPECT_FALSE(manager->UILoadingControler_->Object().ActiveSelf());
    EXPECT_TRUE(Locks().empty());
}

TEST_F(WindowsTest, TheServerHidesOneInAnEmergency) {
    constexpr int Mail = ToInt(enum_UI_HIDE::Mail), Hidden = 0, Shown = 5; // Shown may be any number but 0
    Game().Emergency_Block_UI(Mail, Hidden);
    EXPECT_TRUE(Game().dic_HideUI[UICon_Mail]);
    Game().Emergency_Block_UI(Mail, Shown);
    EXPECT_FALSE(Game().dic_HideUI[UICon_Mail]);
}
