// The older look of the main screen: its menu, and the panels that replace newer ones.
#include "ui/older/OlderScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/OlderSiegeRecords.h"
#include "map/MapInfo.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/PartyActions.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderBadge.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/castles/CastleTopUICon.h"
#include "ui/older/castles/CastleWarpUIContainer.h"
#include "ui/older/dungeons/DungeonUIContainer.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/screen/LeftTabUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/screen/QuickViewUIContainer.h"
#include "ui/older/screen/ScheduleAndPushCon.h"
#include "ui/older/social/TopQuickMenuCon.h"
#include "ui/quests/ListItem_QuestTapCon.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/settings/BaseScreenKeyGuide.h"

#include <optional>
#include <set>

namespace {
// Checks how the older main screen lives beside the newer one: both exist at once, and the older
// panels hide, replace or read parts of the newer screen. Tests change the game state or let a
// packet arrive, run some frames, and look at what is shown. The menu looks at the state again
// from time to time while it is open, so most checks of it need frames in between. Things that
// slide need frames as well before they count as hidden.
class OlderMainScreenTest : public OlderScreenTest {
protected:
    BaseScreenUI& Newer() { return *manager->BaseScreenUI_; }
    MainUIContainer& Older() { return *root->MainUIContainer_; }
};
} // namespace

TEST_F(OlderMainScreenTest, TheMenuFollowsTheStateWhileItIsOpen) {
    Game().money = 1000;
    root->InnerMainOn();
    App::RunFrames(2);
    EXPECT_EQ(Older().Text_Coin->GetText(), "1,000");
    Game().money = 2500;
    // The attack switch belongs to the newer screen. The older button has to take over its state,
    // as it does with the money, without being told.
    Newer().Toggle_Attack->SetSilently(true);
    App::RunFrames(4, 0.1);
    EXPECT_EQ(Older().Text_Coin->GetText(), "2,500");
    EXPECT_TRUE(Older().Button_Type2_Attack->IsOn());
    root->InnerMainOff();
    Game().money = 1;
    App::RunFrames(4, 0.1);
    // The menu is closed, so it no longer follows: the money is 1, but the text keeps the last
    // amount it showed.
    EXPECT_EQ(Older().Text_Coin->GetText(), "2,500");
}

TEST_F(OlderMainScreenTest, SkillsAreNamedAfterTheClass) {
    root->InnerMainOn();
    // The menu stays open while the class changes, so the name has to be chosen anew at each look
    // and not just on opening.
    for (const auto& [job, name] : {std::pair{JOB_TYPE::ARCHER, "무공"}, std::pair{JOB_TYPE::DOCTOR, "도술"}}) {
        me->_Job = job;
        App::RunFrames(4, 0.1);
        EXPECT_EQ(Older().Text_Main_Skill->GetText(), name);
    }
}

TEST_F(OlderMainScreenTest, WhoRidesGetsOffByTheSameButton) {
    root->InnerMainOn();
    me->_HorseIndex = Character::Rides;
    App::RunFrames(4, 0.1);
    EXPECT_EQ(Older().Image_Horse->SpriteName(), "Icon_ride_on_01");
    Sent().Clear();
    root->HorseRide();
    // HorseRide is the same call for getting on and off. The state of the character decides, and
    // for a rider the type sent is 0.
    EXPECT_EQ(Sent<CP_Ride>().iType, 0);
}

TEST_F(OlderMainScreenTest, ItsPanelsTakeThePlaceOfTheNewerOnes) {
    QuestTapCon& tracker = *Newer().questTapCon;
    // The newer tracker is covered by its opacity and not switched off, so being active says
    // nothing about whether the player sees it.
    const auto isCovered = [&] { return CanvasGroup::OpacityOf(tracker.Object()) == 0; };
    EXPECT_FALSE(IsShown(root->MiniMapContainer_));
    // This call switches between the two looks: the first one turns the older panels on, the one
    // at the end of the test turns them off.
    root->ClickOlderScreen();
    EXPECT_TRUE(IsShown(root->MiniMapContainer_));
    EXPECT_TRUE(isCovered());
    EXPECT_TRUE(IsShown(Older().Image_Menu)) << "lessons begin there";
    // Opening and closing are both tried, since the map also has to come back by itself when the
    // newer menu closes.
    for (const bool isOpen : {true, false}) {
        Newer().MenuActive(isOpen);
        EXPECT_EQ(IsShown(root->MiniMapContainer_), !isOpen) << "it would lie over the newer menu";
    }
    for (const bool isOpen : {true, false}) {
        Newer().ShowobjETCGoldCon(isOpen);
        EXPECT_EQ(IsShown(root->MiniMapContainer_), !isOpen) << "it would lie over the list of money";
    }
    // The key hints belong to the newer screen but lie beside the older map, so they have to
    // vanish and return together with its buttons.
    const Ref<SceneObject> keysBelowMap = Newer().KeyGuide->Object().FindBelow("MapSideKeys");
    EXPECT_TRUE(IsShown(keysBelowMap));
    root->InnerMainOn();
    EXPECT_FALSE(IsShown(root->MiniMapContainer_));
    EXPECT_FALSE(IsShown(keysBelowMap)) << "their buttons are hidden, too";
    // The newer menu is opened over the older one, which has to give way. When it closes, the
    // hints by the map are back, so the older menu is no longer in their place.
    Newer().MenuActive(true);
    EXPECT_FALSE(IsShown(root->TopRightUI_InnerMain)) << "it would lie over the newer menu";
    Newer().MenuActive(false);
    EXPECT_TRUE(IsShown(keysBelowMap));
    root->ClickOlderScreen();
    EXPECT_FALSE(IsShown(root->LeftTabUIContainer_));
    EXPECT_FALSE(isCovered());
}

TEST_F(OlderMainScreenTest, AQuestionStaysBehindWithItsPlace) {
    OlderNotice("이겼습니다.");
    root->MapEntered();
    EXPECT_TRUE(IsShown(root->ConfirmManager_)) << "he may not have read it yet";
    // Starts without a value, so a question that vanishes without calling back would not pass for
    // a no.
    std::optional<bool> answer;
    OlderQuestion("나가시겠습니까?", [&](bool isYes) { answer = isYes; });
    // Entering a map closes a question and answers it with no. The notice above survived the same
    // call, since nothing depends on its answer.
    root->MapEntered();
    EXPECT_FALSE(IsShown(root->ConfirmManager_));
    EXPECT_EQ(answer, false);
}

TEST_F(OlderMainScreenTest, LostThingsHaveAButtonOnlyWhileThereAreSome) {
    root->InnerMainOn();
    App::RunFrames(4, 0.1);
    EXPECT_FALSE(IsShown(Older().Button_Restore));
    // The button follows this flag at the menu's next look; nothing else tells the menu about it.
    Game().restore = true;
    App::RunFrames(4, 0.1);
    EXPECT_TRUE(IsShown(Older().Button_Restore));
}

// The answer to a notice comes when its row may show another one.
TEST_F(OlderMainScreenTest, AReadNoticeLeavesTheList) {
    root->InnerMainOn();
    ScheduleAndPushCon::SetPushNotice("점검");
    ScheduleAndPushCon::Open();
    const auto list = root->TopRightUI_InnerMain->GetComponentInChildren<ScheduleAndPushCon>(true);
    list->ListItem_Schedule[0]->ClickListItem();
    // The festival joins the list while the notice is still open. Confirming must remove the
    // notice that was read, not whatever the first row shows by then.
    ScheduleAndPushCon::SetSchedule("등불 축제");
    root->ConfirmManager_->ClickConfirm();
    const ListItem_Schedule& row = *list->ListItem_Schedule[0];
    EXPECT_EQ(row.Text_Content->GetText(), "등불 축제");
    // One entry is left: it has moved up without the picture of a notice, and the second row is
    // empty.
    EXPECT_FALSE(IsShown(row.Image_Push) || IsShown(list->ListItem_Schedule[1]));
    list->ListItem_Schedule[0]->ClickClose();
    // Sliding takes a while, so the list is still shown right after the click.
    App::RunFrames(15, 0.1);
    EXPECT_FALSE(IsShown(list)) << "it slides out with the last one";
}

TEST_F(OlderMainScreenTest, OnePanelShowsTheStoryOrTheParty) {
    root->ClickOlderScreen();
    QuestTapCon& tracker = *Newer().questTapCon;
    const auto& quest = tracker.ListItem_QuestTapCon[0];
    // The older panel takes its story from the rows of the newer tracker, so the first row is
    // filled there before the page is opened.
    quest->Object().SetActive(true);
    quest->Text_QuestTitle->SetText("첫걸음");
    ShowPart(tracker.QuestCon, true);
    LeftTabUIContainer& panel = *root->LeftTabUIContainer_;
    using enum LeftTabUIContainer::LeftTab;
    panel.ClickTab(StoryPage);
    EXPECT_EQ(panel.ListItem_LeftTabUI[0]->Text_QuestName->GetText(), "첫걸음");
    // Before the mainland this click is refused and the story stays. The same click works once
    // iQuestIndex has reached it.
    panel.ClickTab(PartyPage);
    EXPECT_TRUE(IsShown(panel.QuestCon)) << "not before the mainland";
    Game().mainQuest->iQuestIndex = Mainland;
    panel.ClickTab(PartyPage);
    EXPECT_TRUE(IsShown(panel.PartyCon));
    // For a member the button for settings takes the place of the one for invitations. It can be
    // pressed, but answers with a message.
    Game().PartyState_ = PartyState::PartyMember;
    panel.ClickTab(PartyPage);
    EXPECT_TRUE(IsShown(panel.Button_Set) && !IsShown(panel.Button_Invite));
    ShowToasts();
    panel.ClickSet();
    EXPECT_TRUE(HasToast("SYSTEM.COMMUNICATION.ERROR.MSG.4")) << "members hear why not";
    // The present map is replaced by a cave, so that StartSet picks the page as it would for
    // someone who enters the game there. It chooses the story although the party page was open.
    const auto cave = std::make_shared<MapInfo>();
    cave->MapType = enum_MapType::TrainingCave;
    Game().mapManage->mapInfoDic.Set(Game().MyMapIndex, cave);
    panel.StartSet();
    EXPECT_TRUE(IsShown(panel.QuestCon)) << "for whoever signs in there";
    panel.ClickHide();
    App::RunFrames(15, 0.1);
    EXPECT_FALSE(IsShown(panel.InnerContainer)) << "it has slid out";
}

TEST_F(OlderMainScreenTest, ThatPanelFollowsTheParty) {
    constexpr uint32_t Other = 2;
    root->ClickOlderScreen();
    Game().mainQuest->iQuestIndex = Mainland;
    root->LeftTabUIContainer_->ClickTab(LeftTabUIContainer::PartyPage);
    const ListItem_LeftTabParty& row = *root->LeftTabUIContainer_->ListItem_LeftTabParty[0];
    EXPECT_FALSE(IsShown(&row.Object()));
    SP_Party_MemberInfo party;
    // One member in the first place of the message is enough to fill the first row. The page isn't
    // chosen again, so the panel has to follow the message by itself.
    party.PartyMemberInfo[0].charunique = Other;
    Arrives(party);
    EXPECT_TRUE(IsShown(&row.Object()));
    SP_Party_Info news;
    news.dwMemberUnique = Other;
    news.iType = PartyNews::Life;
    // Life comes in percent and the bar takes a share: 80 becomes 0.8.
    news.fValue = 80;
    Arrives(news);
    EXPECT_NEAR(row.Hp_Fill->FillAmount(), 0.8f, 1e-5);
    // No message arrives this time. Ending the party in the game state has to empty the rows, too.
    Game().EndParty();
    EXPECT_FALSE(IsShown(&row.Object()));
}

TEST_F(OlderMainScreenTest, TheWayToACastleOpensOnlyForWhoWaits) {
    // In the first round the request is still waiting when the castles come, and the window opens.
    // In the second it has timed out, and the late castles mustn't open a window nobody waits for.
    for (const bool isTold : {true, false}) {
        Game().dic_Castle.Clear();
        root->CastleWarpOpen();
        if (!isTold) Requests::EndAll(RequestEnd::TimedOut);
        Game().dic_Castle.Add(1, std::make_shared<class_CastleInfo>());
        root->GetCastleInfoResult();
        EXPECT_EQ(IsShown(root->CastleWarpUIContainer_), isTold);
        // Closes the window of the first round, which would otherwise still be open when the
        // second expects none.
        root->AllUIOff();
    }
}

TEST_F(OlderMainScreenTest, NamesComeBackAfterFilming) {
    me->HudCanvas = SceneObject::Create("Names");
    const Ref<CanvasGroup> names = me->HudCanvas->AddComponent<CanvasGroup>();
    // Names at alpha 0 and a hidden main screen are the state while filming. ClickMainUIOn has to
    // undo both, not just show the screen.
    names->SetAlpha(0);
    ShowPart(root->MainUIContainer_, false);
    root->ClickMainUIOn();
    EXPECT_EQ(names->Alpha(), 1);
}

TEST_F(OlderMainScreenTest, EachEntryOpensAWindowThatFillsItself) {
    // The story and the level are set far enough that none of the entries below is still closed to
    // the player.
    Game().mainQuest->iQuestIndex = Mainland;
    me->level = 100;
    Arrives(SP_SinSu_QuickSlot()); // without it the places of guardians can't be shown
    for (const char* entry :
         {"InvenOpen",   "Equip_StatOpen",  "SkillOpen",         "BuffListOpen",     "MailUIOpen",
          "RankUIOpen",  "KillingBookOpen", "ExchangeUIOpen",    "ItemMakeClick",    "EightStoneUIOpen",
          "EventUIOpen", "RelicUIOpen",     "SinSuUIOpen",       "SinSuQuickUIOpen", "QuestOpen",
          "ChatOpen",    "FriendUIOpen",    "QuickSettingClick", "SettingUIOpen",    "DungeonUIOpen"}) {
        // Without this, the window of the entry before would still be open and the check below
        // would pass for an entry that opens nothing.
        root->AllUIOff();
        EXPECT_TRUE(root->RunAction(entry)) << entry;
        App::RunFrames(2);
        EXPECT_TRUE(root->IsAnyWindowOpen()) << entry;
    }
    root->DangunClick();
    EXPECT_TRUE(IsShown(root->QuickViewUIContainer_)) << "a panel, which doesn't count as a window";
}

TEST_F(OlderMainScreenTest, ADotShowsInTheMenuUntilItsWindowWasSeen) {
    BadgeManager& dots = *root->BadgeManager_;
    // Finds the badge of a dot in the menu. A missing badge also gives false, so it takes the
    // check for a lit dot to show that there is one.
    const auto shown = [&](OlderDot dot) {
        for (const auto& badge : root->TopRightUI_InnerMain->GetComponentsInChildren<OlderBadge>(true))
            if (badge->Of == dot) return IsShown(badge->Picture);
        return false;
    };
    me->level = 100;
    Game().mainQuest->iQuestIndex = Mainland;
    dots.Look();
    dots.Light(OlderDot::Market, true);
    EXPECT_TRUE(shown(OlderDot::Market));
    // Lighting the dot of one window also lights the dot of the menu, so the player learns of it
    // while the menu is closed.
    EXPECT_TRUE(dots.IsLit(OlderDot::Menu));
    dots.Light(OlderDot::Market, false);
    EXPECT_FALSE(shown(OlderDot::Market));
}
