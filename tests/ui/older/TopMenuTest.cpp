// The older menu that opens for another player.
#include "ui/ScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/AppliedStates.h"
#include "game/records/SocialRecords.h"
#include "protocol/Clans.h"
#include "protocol/Social.h"
#include "protocol/enums/ClanActions.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/social/TopQuickMenuCon.h"

namespace {
// Sets the menu up over two players who each lead a clan, with one older dialog that starts
// hidden. The tests call the menu's click methods directly, then look at whether that dialog
// opened and which packets went out.
class TopMenuTest : public ScreenTest {
protected:
    static constexpr uint32_t Other = 77;

    void SetUp() override {
        ScreenTest::SetUp();
        menu = Templates::Make<TopQuickMenuCon>("TopQuickMenuCon", manager->UIParent[0]);
        Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
        Game().PlayUIManager_->ConfirmManager_ =
            Templates::Make<ConfirmManager>("ConfirmManager", manager->UIParent[0]);
        // Hidden from the start, since IsAsked reads nothing but this active flag and would
        // otherwise be true before any click.
        Game().PlayUIManager_->ConfirmManager_->Object().SetActive(false);
        other = SceneObject::Create("Other")->AddComponent<PC>();
        other->userName = "임꺽정";
        other->unique = Other;
        for (const Ref<PC>& player : {me, other}) {
            player->munpaInfo = std::make_shared<MunpaInfo>();
            // One more than the player's own number, 78 for the other player, so the two clans
            // differ and a clan's number can't pass for its leader's.
            player->munpaInfo->MunpaUnique = player->unique + 1;
            player->munpaInfo->iClass = ToInt(MunpaMemberClass::Master);
        }
    }
    // Whether a dialog of the older windows is open.
    static bool IsAsked() { return Game().PlayUIManager_->ConfirmManager_->Object().ActiveSelf(); }

    Ref<TopQuickMenuCon> menu;
    Ref<PC> other;
};
} // namespace

TEST_F(TopMenuTest, LeadersOfClansMakeAlliancesAtOnePlaceOnly) {
    menu->SetTopQuickMenu(other);
    EXPECT_FALSE(IsShown(menu->Button_Type2_Quick_Alliance));
    // The click is called although its button is hidden, and even then no dialog may open.
    menu->ClickAlliance();
    EXPECT_FALSE(IsAsked());

    constexpr int Map = 2, Place = 5; // the only place where clans can become allies
    Game().MyMapIndex = Map;
    Game().MyMapNum = Place;
    // The menu is set again after the move, as the button is checked right after this call with no
    // frame between.
    menu->SetTopQuickMenu(other);
    EXPECT_TRUE(IsShown(menu->Button_Type2_Quick_Alliance));
    menu->ClickAlliance();
    EXPECT_FALSE(IsAsked()) << "nothing is against it";
    EXPECT_EQ(Sent<CP_Munpa_Alliance>().iType, AllianceRequest::Propose);
    // The entry has no data behind it: the clan's number as a key is enough to make the click open
    // the dialog instead.
    Game().dicEnemyMunpaData.Set(other->munpaInfo->MunpaUnique, nullptr);
    menu->ClickAlliance();
    EXPECT_TRUE(IsAsked());
}

TEST_F(TopMenuTest, WhoIsBlockedCanBeReleased) {
    PlayUIManager& older = *Game().PlayUIManager_;
    older.MainUIContainer_ = older.Object().AddComponent<MainUIContainer>();
    // The menu has to hang here before the news is told. It isn't set again afterwards, so the new
    // label must come from the news.
    older.MainUIContainer_->TopQuickMenuCon_ = menu;
    menu->SetTopQuickMenu(other);
    EXPECT_EQ(menu->Text_NickName->GetText(), "임꺽정");
    EXPECT_EQ(menu->Text_Block->GetText(), "차단");
    // Blocked people are keyed by name. The 9 stored here is the number that the release must
    // send, not the 77 of the player in the world.
    Game().dic_BlockUser_New.Set("임꺽정", std::make_shared<BlockData_New>(BlockData_New{9}));
    News::Tell(Refresh::People);
    EXPECT_EQ(menu->Text_Block->GetText(), "차단해제");
    menu->ClickBlock();
    EXPECT_EQ(Sent<CP_UserBlock>().uCUnique, 9u);
}

TEST_F(TopMenuTest, APartyTakesSomebodyWhileItHasRoom) {
    menu->SetTopQuickMenu(other);
    Game().PartyState_ = PartyState::PartyLeader;
    // A limit equal to the present count means full; one more, further down, is enough for the
    // click to send a single packet.
    Game().LimitMemberCnt = Game().curMemberCnt();
    menu->ClickParty();
    EXPECT_TRUE(Sent().Empty()) << "the party is full";
    menu->SetParty();
    EXPECT_TRUE(menu->Image_Party->IsPale());
    ++Game().LimitMemberCnt;
    menu->ClickParty();
    EXPECT_EQ(Sent().Count(), 1);
    Sent().Clear();
    // Without a party the same click takes another path and sends CP_Party with the other player's
    // name.
    Game().PartyState_ = PartyState::None;
    menu->ClickParty();
    EXPECT_EQ(Sent<CP_Party>().strName, "임꺽정") << "it is the name that is offered to found a party for";
}

TEST_F(TopMenuTest, NobodyBefriendsHimself) {
    menu->SetTopQuickMenu(other);
    // Only the name is made equal; the menu still holds the other player's object, so the
    // comparison has to go by name.
    other->userName = me->userName;
    menu->ClickFriend();
    EXPECT_TRUE(IsAsked());
    EXPECT_TRUE(Sent().Empty());
}
