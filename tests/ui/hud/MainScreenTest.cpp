// The main screen: what it shows and when, and that the player can reach all of it.
#include "ui/ScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "requests/NetworkMain.h"
#include "ui/framework/widgets/ToolTip.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "world/ModelSocket.h"
#include "world/NPC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"

using MainScreenTest = ScreenTest;

// On a wide phone and on a tablet, nothing covers the controls.
TEST_F(MainScreenTest, EveryControlCanBeReached) {
    const char* const names[] = {"CharInfoBtn",   "Button_Menu",         "Button_MiniMap", "Button_Pk",
                                 "Button_Chat",   "Button_Type2_PickUp", "Toggle_Auto",    "Button_Skill",
                                 "Button_Friend", "Toggle_Attack",       "QuickSlotBtn"};
    // The ratios are 16:9, 20:9 and 4:3, all at the same height.
    for (const Vector2& size : {Vector2{1920, 1080}, Vector2{2400, 1080}, Vector2{1440, 1080}}) {
        Input::SetScreenSize(size);
        // The places of the controls have to be worked out for the new size before they are
        // measured.
        Canvas::ForceUpdate();
        App::RunFrame(0);
        std::vector<Ref<SceneObject>> controls;
        for (const char* name : names) controls.push_back(screen->Object().FindBelow(name));
        for (int shown : {1, 2, 3, 8, 9, 10, 11}) // places of the first page
            controls.emplace_back(&screen->QuickSlotUIContainer_->QuickSlotBtn[shown]->Object());
        for (const Ref<SceneObject>& control : controls) {
            // A name that is missing from the screen ends the test here, before the control is
            // used.
            ASSERT_TRUE(control);
            const Ref<SceneObject> top = Pointer::TopUnder(MiddleOf(*control));
            // A picture or text inside the control may lie on top, since a touch on it is still
            // one on the control.
            EXPECT_TRUE(top && top->IsChildOf(*control))
                << control->Name() << " at " << size.X << " lies under " << (top ? top->Name() : "nothing");
        }
    }
}

TEST_F(MainScreenTest, OneWayLeadsOut) {
    Templates::SetLayout("Ways", "Ways fill=0 bare\n"
                                 "  box name=OnMap size=90,40 with=WayOut\n"
                                 "  box name=InPanel hidden size=90,40 with=WayOut Rank=2\n");
    // Built on the canvas of the whole main screen. The parts are looked up below this object, so
    // nothing else of that screen can be taken for them.
    const Ref<SceneObject> ways = Templates::Make("Ways", canvas);
    const auto isSeen = [&](const char* name) { return CanvasGroup::OpacityOf(*ways->FindBelow(name)) > 0; };
    EXPECT_TRUE(isSeen("OnMap"));
    ways->FindBelow("InPanel")->SetActive(true);
    EXPECT_TRUE(isSeen("InPanel"));
    EXPECT_FALSE(isSeen("OnMap"));
    ways->FindBelow("InPanel")->SetActive(false);
    EXPECT_TRUE(isSeen("OnMap"));
}

TEST_F(MainScreenTest, ControlsGrowUnderTheMouse) {
    const auto point = [&](const Ref<SceneObject>& control) {
        Input::Move(MiddleOf(*control));
        // Long enough for the growing or shrinking to end and for the hint to appear.
        Pass(0.7f);
    };
    const Ref<SceneObject> bag = screen->Object().FindBelow("Rect_Inven"), bar = screen->ExplicitMouseOverObjs[0];
    point(bag);
    EXPECT_NEAR(bag->LocalScale().X, 1.09f, 0.02f);
    const Ref<ToolTip> tip = screen->Object().GetComponentInChildren<ToolTip>();
    EXPECT_TRUE(IsShown(tip->rectTransform));
    EXPECT_EQ(tip->Text_Str->GetText(), "가방");
    // The bar is a button too, but so large that it neither grows nor lights up under the mouse.
    EXPECT_FALSE(bar->GetComponent<Button>()->LightsUp);
    point(bar); // the mouse is on the bar now, from which the bag was taken out
    EXPECT_EQ(bag->LocalScale(), Vector3::One);
    EXPECT_EQ(bar->LocalScale(), Vector3::One);
    EXPECT_FALSE(IsShown(tip->rectTransform));
}

// The button goes out whatever ends the hunt, even while windows keep the other buttons as they are.
TEST_F(MainScreenTest, TheHuntsButtonGoesOutWithTheHunt) {
    Game().autoPlay = SceneObject::Create("AutoPlay")->AddComponent<AutoPlay>();
    Toggle& button = *UIManager::instance->BaseScreenUI_->Toggle_Auto;
    Game().autoPlay->StartAutoPlay();
    // Sets the button without calling its handlers, so that the hunt is started only by the line
    // above.
    button.SetSilently(true);
    // While the hunt runs, this news must leave the button on.
    PlayerControl::ButtonsChanged.Fire();
    EXPECT_TRUE(button.IsOn());
    // The hunt is ended directly and not by the button, which has to follow by itself.
    Game().autoPlay->StopAutoPlay();
    EXPECT_FALSE(button.IsOn());
}

TEST_F(MainScreenTest, RefusedStonesStayAsTheyWere) {
    Game().eightStone_SetType = 0;
    screen->ChangeEightStone();
    EXPECT_EQ(Sent<CP_EightStone_Set>().iEightStoneSet, 1);
    // The new set counts at once, before the server has answered. So a refusal has to bring back
    // the old one.
    EXPECT_EQ(Game().eightStone_SetType, 1);
    Requests::EndAll(RequestEnd::Refused);
    EXPECT_EQ(Game().eightStone_SetType, 0);
}

TEST_F(MainScreenTest, DevelopersSwitchBetweenWalkingAndRunning) {
    Sent().Clear();
    OwnCharacter()->myMovementType = MovementType::Walking;
    screen->Click_MoveType();
    EXPECT_EQ(Sent<CP_Ride>().iType, ToInt(MovementType::Running));
    Requests::EndAll(RequestEnd::Refused);
    // The refused running mustn't be kept: what is asked for now is walking, as before.
    screen->Move_TypeReSet();
    EXPECT_EQ(Sent<CP_Ride>().iType, ToInt(MovementType::Walking));
}

TEST_F(MainScreenTest, TheQuestsUnfoldOnEachServer) {
    for (int server : {1, 2}) {
        // The second time the screen has been used already, and the quests have to be unfolded
        // again.
        screen->UIInit_FirstTimeOnly();
        EXPECT_TRUE(screen->questTapCon->_bIsOn_Real) << server;
    }
}

// The server takes the character offline, while the screen is covered. If the server doesn't do it, the cover goes.
TEST_F(MainScreenTest, TheWayOfflineNeverLocksThePlayerOutForGood) {
    const Ref<Clickable> trainer = SceneObject::Create("Trainer")->AddComponent<Clickable>();
    trainer->_ModelSocket = trainer->Object().AddComponent<ModelSocket>();
    Game().playerControl->SetClickedTarget_New(trainer);
    constexpr int OneHour = 3600;
    screen->GetOfflinemodeRemainSecResult(OneHour); // the server also sends this without a request
    App::RunFrames(5);
    // The time alone mustn't open the question, even though a trainer has been clicked.
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Type1));
    screen->Offline_ConfirmRecive(true);
    // After 5 seconds the cover still waits for the server. After 20 in all it has given up.
    Pass(5, 0.1);
    EXPECT_TRUE(manager->TransparentScreen->ActiveSelf());
    Pass(15, 0.1);
    EXPECT_FALSE(manager->TransparentScreen->ActiveSelf());
    // No delayed call may be left that could act on the player later.
    EXPECT_FALSE(screen->IsDelayed("OfflineTimeProcess"));
    EXPECT_FALSE(Game().networkMain->bLogout) << "he plays on";
}

// The mark is attached to a name plate, which is scaled like the field.
TEST_F(MainScreenTest, TheMarkOfThePartysTargetNeverGrows) {
    const Ref<NPC> boar = SceneObject::Create("Boar")->AddComponent<NPC>();
    boar->myType = CharacterType::NPC;
    constexpr uint32_t Boar = 9;
    boar->unique = Boar;
    boar->TargetDisPlayCon = &RectTransform::Create("Plate")->Object();
    // A mark that kept its size in the world when it was attached here would get a local scale of
    // 1 / 0.0125 = 80.
    boar->TargetDisPlayCon->SetLocalScale(Vector3::One * 0.0125f);
    // The message names only an id, and the NPC is found by it in liveFieldDic.
    Game()._FieldObjectManage->liveFieldDic.Set(Boar, boar);
    PartyTabUIContainer& party = *screen->PartyTabUIContainer_;
    Game().PartyState_ = PartyState::PartyLeader;
    // Plays the server's message about the party's target. An id of 0 means that there is none.
    const auto choose = [](uint32_t target) {
        SP_Party_Target chosen;
        chosen.uUnique = target;
        Arrives(chosen);
    };
    // Done twice, because a scale that changes with each attaching might still look right the
    // first time.
    for (int time = 0; time < 2; ++time) {
        choose(Boar);
        EXPECT_EQ(party.Image_PartyTarget->Parent(), boar->TargetDisPlayCon);
        EXPECT_EQ(party.Image_PartyTarget->LocalScale(), Vector3::One);
        choose(0);
        EXPECT_FALSE(party.Image_PartyTarget->ActiveSelf());
    }
}

TEST_F(MainScreenTest, TheDeviceKeepsWhatIsHunted) {
    // A reference, so it shows what the loading below puts into the list.
    const List<int>& hunted = Game().listTargetHuntNPCIndexs;
    Preferences().SetText("TargetHuntNPCIndexs", "5/x/7");
    // The "x" can't be read as a number. It is left out, and the 7 after it is still read.
    screen->TargetHunt_PlayerPrefs_Load();
    EXPECT_EQ(hunted, (List<int>{5, 7}));
    // 0 is no monster, 7 is marked already, and 11 is one more than the five that have room
    for (int index : {0, 7, 8, 9, 10, 11}) screen->TargetHunt_PlayerPrefs_UpdateIndex(index, true);
    // 5 goes only after 11 was turned away. Its free place stays free: 11 isn't taken up later.
    screen->TargetHunt_PlayerPrefs_UpdateIndex(5, false);
    EXPECT_EQ(Preferences().GetText("TargetHuntNPCIndexs"), "7/8/9/10");
}
