// How windows open over each other and close, which keys they take, and how they lock the input while they wait.
#include "ui/WindowFixture.h"

#include "engine/Files.h"
#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "protocol/Social.h"
#include "ui/framework/CountingButtons.h"
#include "ui/framework/DigitKeys.h"
#include "ui/framework/EnterKey.h"
#include "ui/framework/UICon.h"
#include "ui/framework/widgets/HangingList.h"
#include "ui/framework/widgets/Slider_Animation.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/hud/dialogs/ConfirmManager_Calculator.h"

namespace {
class PlainWindow : public UICon {
public:
    int Opened = 0;
    float Chosen = 0;
    void Choose(float number) { Chosen = number; }
    void Open() override {
        ++Opened;
        UICon::Open();
    }
};

class WindowsTest : public WindowFixture {
protected:
    void SetUp() override {
        WindowFixture::SetUp();
        Layout("UICon_Mail", "WinType=Full");
        Layout("UICon_Quest", "WinType=Full");
        Layout("UICon_Chat", "WinType=Small GroupIndex=3");
        Layout("UICon_Friend", "WinType=Small GroupIndex=3");
        Layout("UICon_Buff", "WinType=Small");
        const std::string staysOpen = fmt::format(" GroupIndex={}", UICon::StaysOpen);
        Layout("UICon_Death", "WinType=Full" + staysOpen);
        Layout("UICon_Confirm_BossAppearMsg", "WinType=InnerCon" + staysOpen);
        Layout("UICon_Confirm_CashStorePopup", "WinType=Small" + staysOpen);
        // The question whether to leave the game doesn't come right after another press of the back key. The time of
        // the last press is kept from test to test, but the clock starts anew. These two presses make them agree again.
        for (int i = 0; i < 2; ++i) Back();
        EXPECT_FALSE(manager->ExitMessage->ActiveSelf());
    }
    static void Layout(const std::string& name, const std::string& settings) {
        Templates::SetLayout(name, "PlainWindow " + settings + " title=\"" + name + "\"");
    }
    void Open(enum_UICon kind) {
        manager->UIOpen(kind);
        App::RunFrames(5);
    }
    bool Shows(enum_UICon kind) { return manager->IsUIConActive(kind); }
    void Back() {
        Input::Key(Input::KeyNamed("Escape"));
        App::RunFrames(3);
    }
};
using enum enum_UICon;
} // namespace
COMPONENT(PlainWindow, UICon, FIELDS(), ACTIONS())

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
    EXPECT_FALSE(manager->ExitMessage->ActiveSelf()) << "once too often in a row";
    Pass(1);
    Back();
    EXPECT_TRUE(manager->ExitMessage->ActiveSelf());
    Open(UICon_Chat); // as when somebody has written
    Back();
    EXPECT_FALSE(manager->ExitMessage->ActiveSelf());
    EXPECT_TRUE(Shows(UICon_Chat)) << "the question lies over it";
}

TEST_F(WindowsTest, TheBackKeyLeavesPanelsFirst) {
    Open(UICon_Mail);
    const Ref<SceneObject> mail = &manager->Find<UICon>(UICon_Mail)->Object();
    const auto show = [&](const std::string& layout) {
        Templates::SetLayout("Panel", layout);
        const Ref<SceneObject> panel = Templates::Make("Panel", mail);
        panel->GetComponentInChildren<Button>()->OnClick.Add([panel] { panel->SetActive(false); });
        App::RunFrames(3);
        return panel;
    };
    for (const char* layout : {"Mask fill=0 bare\n  panel anchor=center size=400,300\n    button anchor=topright "
                               "size=52,52 sprite=Icon_Close",
                               "Mask fill=0 bare\n  box fill=-600,-400,-600,-400 color=#000000 alpha=0.55\n"
                               "  button anchor=bottom at=0,300 size=200,80 sprite=UI_Btn1\n"
                               "  button anchor=bottom at=220,300 size=200,80 sprite=UI_Btn2"}) {
        const Ref<SceneObject> panel = show(layout);
        Back();
        EXPECT_FALSE(panel->ActiveSelf()) << layout;
        EXPECT_TRUE(Shows(UICon_Mail));
    }
    Back();
    EXPECT_FALSE(Shows(UICon_Mail));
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

TEST_F(WindowsTest, EnterAgreesToTheGoldenButtonOfAQuestion) {
    manager->Object().AddComponent<EnterKey>();
    int answers = 0, yes = 0;
    const auto enter = [] {
        Input::Key(KeyCode::Return);
        App::RunFrames(3);
    };
    manager->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        [&](bool confirm, auto&&...) {
            ++answers;
            yes += confirm;
        },
        "?");
    App::RunFrames(5);
    enter();
    EXPECT_EQ(answers, 0) << "it has just come up";
    Pass(0.5);
    enter();
    enter();
    EXPECT_EQ(answers, 1);
    EXPECT_EQ(yes, 1);
    Pass(1);
    Back();
    ASSERT_TRUE(manager->ExitMessage->ActiveSelf());
    Pass(0.5);
    enter();
    EXPECT_FALSE(manager->ExitMessage->ActiveSelf()) << "it stays in the game";
}

TEST_F(WindowsTest, KeysMeanWhatLiesOnTop) {
    manager->Object().AddComponent<EnterKey>();
    Templates::SetLayout("UICon_Buff", "PlainWindow WinType=Small SLayer=UIHighOver bare");
    Open(UICon_Buff);
    Open(UICon_Chat); // it opens later, but in a lower layer
    Back();
    EXPECT_FALSE(Shows(UICon_Buff));
    EXPECT_TRUE(Shows(UICon_Chat));

    const Ref<SceneObject> list = SceneObject::Create("List", &manager->Object());
    HangingList::Hang(*list, nullptr, [list] { list->SetActive(false); });
    Back();
    EXPECT_FALSE(list->ActiveSelf());
    EXPECT_TRUE(Shows(UICon_Chat)) << "it hangs over the window";

    // Enter also closes a window that is only read, but not a window beside the field.
    Open(UICon_Buff);
    Pass(0.5);
    for (int i = 0; i < 2; ++i) {
        Input::Key(KeyCode::Return);
        Pass(0.5);
        EXPECT_FALSE(Shows(UICon_Buff));
        EXPECT_TRUE(Shows(UICon_Chat));
    }
}

// In whatever layer it is: some dialogs belong to a window, and are in the same layer.
TEST_F(WindowsTest, WhatDarkensAllBelowIsADialog) {
    manager->Object().AddComponent<EnterKey>();
    Templates::SetLayout("UICon_Friend",
                         "PlainWindow WinType=Small SLayer=UIMiddle frame=dialog shade=0.55 title=\"?\" "
                         "size=600,400 anchor=center\n  button sprite=UI_Btn2 size=200,80 click=Close");
    Open(UICon_Friend);
    Pass(0.5);
    Input::Key(KeyCode::Return);
    App::RunFrames(3);
    EXPECT_FALSE(Shows(UICon_Friend));

    Open(UICon_Friend);
    manager->Find<UICon>(UICon_Friend)->AsksNothing = true;
    Pass(0.5);
    Input::Key(KeyCode::Return);
    App::RunFrames(3);
    EXPECT_TRUE(Shows(UICon_Friend)) << "it says that it is none";
}

TEST_F(WindowsTest, DigitsGoWhereANumberIsAsked) {
    manager->Object().AddComponent<DigitKeys>();
    const auto type = [](std::initializer_list<KeyCode> keys) {
        for (const KeyCode key : keys) {
            Input::Key(key);
            App::RunFrames(2);
        }
    };
    using enum KeyCode;
    EXPECT_FALSE(DigitKeys::AreWanted());
    Open(UICon_Mail);
    const auto mail = manager->Find<PlainWindow>(UICon_Mail);
    Templates::SetLayout("Number", "Slider_Animation anchor=center size=400,56\n  slider fill=0");
    const auto number = Templates::Make("Number", &mail->Object())->GetComponent<Slider_Animation>();
    number->slider->SetRange(1, 250);
    App::RunFrames(2);
    EXPECT_FALSE(DigitKeys::AreWanted()) << "a volume, for example";
    number->ChooseNumber(mail.Get(), &PlainWindow::Choose);
    type({Alpha1, Keypad2, Alpha3});
    EXPECT_EQ(mail->Chosen, 123);
    type({Backspace});
    EXPECT_EQ(number->slider->Value(), 12);
    Pass(4);
    type({Alpha9, Alpha9, Alpha9});
    EXPECT_EQ(number->slider->Value(), 250) << "no more than there are";
    number->slider->SetRange(100, 250);
    Pass(4);
    type({Alpha1, Alpha2, Alpha0});
    EXPECT_EQ(number->slider->Value(), 120) << "though 1 and 12 are too few";

    int sold = 0;
    manager->UIOpen(UICon_Confirm_Calculator);
    App::RunFrames(5);
    manager->Find<ConfirmManager_Calculator>(UICon_Confirm_Calculator)
        ->Open([&](int count, int, uint64_t) { sold = count; }, 0, 1, 500);
    App::RunFrames(5);
    type({Alpha4, Alpha2, Alpha7, Backspace});
    EXPECT_EQ(number->slider->Value(), 120) << "it lies below";
    manager->Find<ConfirmManager_Calculator>(UICon_Confirm_Calculator)->ClickConfirm();
    EXPECT_EQ(sold, 42);
}

TEST_F(WindowsTest, HeldButtonsGoOnCounting) {
    manager->Object().AddComponent<CountingButtons>();
    Open(UICon_Mail);
    const auto countsWhile = [&](const std::string& layout) {
        Templates::SetLayout("Held", layout);
        const Ref<SceneObject> button = Templates::Make("Held", &manager->Find<UICon>(UICon_Mail)->Object());
        int count = 0;
        button->GetComponentInChildren<Button>()->OnClick.Add([&] { ++count; });
        App::RunFrames(2);
        Input::Press(Input::ScreenSize() / 2);
        Pass(2);
        Input::Release();
        Pass(1);
        SceneObject::Destroy(button);
        return count;
    };
    EXPECT_GT(countsWhile("box anchor=center size=80,60\n  button text=\"+10\" fill=0"), 10);
    EXPECT_EQ(countsWhile("box anchor=center size=80,60\n  button text=\"사기\" fill=0"), 1);
    const std::string box = "box anchor=center size=80,60\n", plus = "  button fill=0 sprite=Icon_Plus";
    const std::string levels =
        "  button fill=0 sprite=UI_Btn1\n    image at=0,0 size=9,9 sprite=Icon_Plus touch=false\n";
    EXPECT_GT(countsWhile(box + levels + "    text text=\"레벨\" at=0,0 size=9,9 touch=false"), 10);
    EXPECT_EQ(countsWhile(box + plus), 1) << "it opens a window";
    EXPECT_GT(countsWhile(box + "  slider at=0,0 size=10,10\n" + plus), 10);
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
    EXPECT_EQ(manager->Find<PlainWindow>(UICon_Quest)->Opened, 2);
    EXPECT_EQ(manager->Object().GetComponentsInChildren<PlainWindow>(true).Count(), 2);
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
