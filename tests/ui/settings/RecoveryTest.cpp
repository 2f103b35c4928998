// What the player gets back with a coupon of the customer service.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "protocol/Login.h"
#include "protocol/ServiceCoupons.h"
#include "protocol/Shops.h"
#include "tables/ResultCodes.h"
#include "ui/enhancement/ListItem_CommonSubTab.h"
#include "ui/framework/Launch.h"
#include "ui/settings/UICon_CS.h"

// Plays the server's side of the window in which a service coupon restores lost items. Opened
// brings the window up for one coupon. The tests then feed it pages with Arrives and read with
// Sent what it asked for. A page belongs to a tab and its place in the list, so a test answers the
// open request before it clicks on, unless a late or missing answer is what it checks. Tabs, pages
// and the chosen row live in the window's ItemCSCon, which the tests mostly drive directly rather
// than by touches.
class RecoveryTest : public ItemsFixture {
protected:
    // The coupon reaches the window through the callback of Launch. The window itself is looked up
    // by its kind after five frames, so a test works on the one that the manager holds.
    Ref<UICon_CS> Opened(int coupon) { // a ServiceCoupon
        Launch<UICon_CS>(enum_UICon::UICon_CS, [coupon](UICon_CS& window) { window.Open(coupon); });
        App::RunFrames(5);
        return manager->Find<UICon_CS>(enum_UICon::UICon_CS);
    }
};

TEST_F(RecoveryTest, OnePieceComesBack) {
    constexpr int Coupon = 3571;
    // The coupons must be owned before the window opens, because the text with their count is read
    // right after opening and nothing updates it in between.
    OwnSome(Coupon, 2);
    const auto window = Opened(ServiceCoupon::Weapons);
    EXPECT_TRUE(window->Text_Choose->GetText().ends_with("(보유 2장)"));
    // Opening asks for a page by itself. It sends -1 in place of an ItemDetailType, while a tab
    // for one kind sends the number of that kind.
    EXPECT_EQ(Sent<CP_CONTROL_CS_COUPON_PAGE>()._i32DType, -1);
    ItemCSCon& list = *window->_ItemCSCon;
    // This empty page answers the request made on opening, so the tab is clicked while no answer
    // is due.
    Arrives(SP_CONTROL_CS_COUPON_PAGE());
    list.ClickSubTab(2); // the tab of bows
    EXPECT_EQ(Sent<CP_CONTROL_CS_COUPON_PAGE>()._i32DType, ToInt(ItemDetailType::BOW));
    SP_CONTROL_CS_COUPON_PAGE page;
    page._List_CSItem[0].iIndex = BambooBow;
    page._List_CSItem[0].i64unique = 77;
    page._List_CSItem[1].iIndex = 999999; // there is no item with this number
    page._i32Result = ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_END;
    Arrives(page);
    EXPECT_FALSE(list._NextButton->Interactable()) << "that was the last page";
    list.Confirm_Restore();
    // The requests for pages were read above and no longer count here, so an empty list means that
    // Confirm_Restore sent nothing.
    EXPECT_TRUE(Sent().Empty()) << "nothing is chosen";

    App::RunFrames(3);
    // The lines below read the data of this row, so the test ends here if the tap fails.
    ASSERT_TRUE(Tap(&list._List_CSItem[0]->Object()));
    EXPECT_EQ(list._CSItemInfo->Text_ItemName->GetText(), "+0 대나무 활");
    EXPECT_EQ(list._List_CSItem[1]->_Live_Data, nullptr);
    // The request is made directly with the number of the chosen row. The 77 from the page has to
    // come back unchanged, since it tells the server which piece is meant.
    Game().networkMain->ClickRestore_CSCoupon(ServiceCoupon::Weapons, list._List_CSItem[0]->_Live_Data->unique);
    EXPECT_EQ(Sent<CP_RESTORE_CS_ITEM>()._ui64Unique, 77u);
    Arrives(SP_RESTORE_CS_ITEM());
    EXPECT_FALSE(window->Object().ActiveSelf());
}

TEST_F(RecoveryTest, TellsThatNothingIsLost) {
    const auto window = Opened(ServiceCoupon::Guardians);
    SP_CONTROL_CS_COUPON_PAGE page;
    page._i32Result = ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_NULL;
    Arrives(page);
    EXPECT_TRUE(window->_ItemCSCon->_ListEmptyObject->ActiveSelf());
    EXPECT_EQ(window->Text_Btn->GetText(), "신수 복구");

    // When a page is empty, the list goes back to the page before it.
    ItemCSCon& list = *window->_ItemCSCon;
    // Choosing a tab starts again from its first page, so ClickNext below asks for the second one.
    list.ClickSubTab(0);
    page._i32Result = SUCCESS;
    Arrives(page);
    list.ClickNext();
    page._i32Result = ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_INDEX;
    Arrives(page);
    EXPECT_TRUE(list._PrevButton->Interactable() && !list._NextButton->Interactable());
    list.ClickPrev();
    // An error arrives in place of the page. The button has to stay usable, or the player couldn't
    // ask for that page again.
    Arrives(SP_ERROR_MSG());
    EXPECT_TRUE(list._PrevButton->Interactable()) << "the page before never came";
}

// This checks both directions. The kind of each visible tab must lead back to the coupon that
// shows it, and each kind of gear must have turned up under one of the four coupons.
TEST_F(RecoveryTest, EachTabHasThingsThatItsCouponBringsBack) {
    ItemCSCon& list = *Opened(ServiceCoupon::Weapons)->_ItemCSCon;
    std::set<ItemDetailType> listed;
    for (const auto& [coupon, rank] : {std::pair<int, int>{ServiceCoupon::Weapons, 1},
                                       {ServiceCoupon::Armour, 1},
                                       {ServiceCoupon::Jewels, 1},
                                       {ServiceCoupon::Trinkets, 0}}) {
        list.Open(coupon);
        for (int tab = 1; tab < list._SubTabObject.Count(); ++tab) { // the first one is for all together
            // A coupon shows only some of the tabs. The hidden ones are skipped, as a player can't
            // click them.
            if (!list._SubTabObject[tab]->Object().ActiveSelf()) continue;
            Arrives(SP_CONTROL_CS_COUPON_PAGE());
            // Without this, the request that Open made could be read below in place of the one
            // from the tab.
            Sent().Clear();
            list.ClickSubTab(tab);
            const ItemDetailType kind{int{Sent<CP_CONTROL_CS_COUPON_PAGE>()._i32DType}};
            EXPECT_EQ(ServiceCoupon::ForEquipment(kind, rank), coupon) << "tab " << tab;
            listed.insert(kind);
        }
    }
    for (const GearKind& gear : gearKinds)
        EXPECT_TRUE(listed.contains(gear.Kind)) << "equipment of kind " << ToInt(gear.Kind) << " has no tab";
}

// After ten seconds the player can go on. When the page comes later, it's still shown in the right place.
TEST_F(RecoveryTest, ALatePageIsStillOfUse) {
    ItemCSCon& list = *Opened(ServiceCoupon::Weapons)->_ItemCSCon;
    const int rows = list._List_CSItem.Count();
    // An answer holds all pages from the first one to the one that was asked for.
    const auto arrives = [&](int pages, int result) {
        SP_CONTROL_CS_COUPON_PAGE page;
        // The numbers run on through all pages, so the first row of page n has 1 + (n - 1) * rows.
        // With 5 rows, the third page would begin with 11.
        for (int i = 0; i < pages * rows; ++i) {
            page._List_CSItem[i].iIndex = BambooBow;
            page._List_CSItem[i].i64unique = 1 + i;
        }
        page._i32Result = result;
        Arrives(page);
    };
    const auto firstShown = [&] {
        // An empty row gives 0, which can't be mistaken for an item because the numbers begin with
        // 1.
        return list._List_CSItem[0]->_Live_Data ? list._List_CSItem[0]->_Live_Data->unique : 0;
    };
    arrives(1, SUCCESS);
    list.ClickNext();
    arrives(2, SUCCESS);
    list.ClickNext();
    arrives(3, ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_END);
    EXPECT_EQ(firstShown(), 1u + 2 * rows);

    list.ClickPrev();
    EXPECT_FALSE(list._ListObject->ActiveSelf());
    // Eleven steps of one second go past the ten seconds of waiting. The third page is then shown
    // again, as if the player hadn't clicked.
    App::RunFrames(11, 1);
    EXPECT_TRUE(list._ListObject->ActiveSelf() && list._PrevButton->Interactable());
    EXPECT_EQ(firstShown(), 1u + 2 * rows);
    // The late answer holds two pages, so the list moves from the third page to the second and its
    // first row has 1 + rows.
    arrives(2, SUCCESS);
    EXPECT_EQ(firstShown(), 1u + rows) << "the last page that the answer holds";
    EXPECT_TRUE(list._NextButton->Interactable());
}
