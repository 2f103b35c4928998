// The dark screen that saves power.
#include "ui/settings/SettingsFixture.h"

#include "ItemNumbers.h"
#include "engine/Display.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "tables/TextData_Define.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/settings/DragUnlockObj.h"

using DarkScreenTest = SettingsFixture;

TEST_F(DarkScreenTest, ItBeginsByItselfOnlyForWhoeverWantsIt) {
    // 301 is one second more than five minutes, so the time is up in both turns and only the
    // setting decides.
    manager->awakeSince = manager->iLastClickTime = -301;
    for (const uint32_t afterFiveMinutes : {0u, 1u}) {
        Settings::Convenience_AutoSavingMode.Write(afterFiveMinutes);
        manager->CheckAutoSaveMode();
        EXPECT_EQ(Game().SaveModeCheck, afterFiveMinutes == 1);
    }
}

TEST_F(DarkScreenTest, TheDarkScreenBorrowsPartsUntilItIsDrawnAside) {
    const Ref<SceneObject> money = screen->UI_SaveMode_GoldCon, home = money->Parent();
    const Ref<SceneObject> chatHome = screen->Button_Chat->Parent();
    const Ref<SceneObject> bag = screen->Object().FindBelow("Rect_Inven");
    // The order among siblings decides what is drawn in front and what catches a press. It is
    // noted along with the parents before anything moves, as going back to the right parent alone
    // wouldn't restore it.
    const int placeOfBag = bag->SiblingIndex(), placeOfChat = screen->Button_Chat->SiblingIndex();
    manager->SetSaveMode(true);
    App::RunFrames(2);
    EXPECT_EQ(Device().TargetFrameRate, 20);
    EXPECT_TRUE(money->IsChildOf(dark->Object()) && screen->Button_Chat->IsChildOf(dark->Object()));
    EXPECT_TRUE(
        dark->Text_MapName->GetText().ends_with(GameMain::GetTranslationFile("UI.SAVEMODE.CUR.LOCATION.STATE.3")));

    const Ref<DragUnlockObj> handle = dark->Object().GetComponentInChildren<DragUnlockObj>();
    const Vector2 middle = MiddleOf(handle->Object());
    // A drag of 144 is too short: the dark screen stays and the handle returns to the middle. That
    // is why the next drag can start from the same point; its 165 to the other side are enough.
    Drag(middle, middle + Vector2{144, 0}, 10);
    EXPECT_TRUE(Game().SaveModeCheck) << "not far enough";
    EXPECT_EQ(MiddleOf(handle->Object()), middle);
    Drag(middle, middle - Vector2{165, 0}, 10);
    EXPECT_FALSE(Game().SaveModeCheck || dark->Object().ActiveSelf());
    EXPECT_EQ(Device().TargetFrameRate, 30);
    EXPECT_TRUE(money->Parent() == home && screen->Button_Chat->Parent() == chatHome);
    EXPECT_EQ(bag->SiblingIndex(), placeOfBag) << "farther back lies what catches presses beside it";
    EXPECT_EQ(screen->Button_Chat->SiblingIndex(), placeOfChat);
}

TEST_F(DarkScreenTest, OnAnyScreenTheHandleOpensAtItsArrowsAndTheWayToTheCastleKeepsItsShape) {
    ShowPart(screen->_CastleWarpCon, true);
    // The three sizes have the shapes 20:9, 4:3 and 16:9, so a layout that fits only one of them
    // fails here.
    for (const Vector2 size : {Vector2{1600, 720}, {1024, 768}, {960, 540}}) {
        Input::SetScreenSize(size);
        App::RunFrames(2);
        // Measured after the new size has taken effect but before the dark screen borrows the
        // part, so it is the right measure for this screen.
        const Vector2 usual = screen->_CastleWarpCon->Rectangle()->MeasuredSize();
        manager->SetSaveMode(true);
        App::RunFrames(2);
        EXPECT_EQ(screen->_CastleWarpCon->Rectangle()->MeasuredSize(), usual);
        const Ref<DragUnlockObj> handle = dark->Object().GetComponentInChildren<DragUnlockObj>();
        // The drag ends at the arrows wherever the layout has put them, not after a fixed
        // distance. It must end the dark mode, or the next size would begin with it still on.
        for (const Ref<Image>& part : handle->Object().Parent()->GetComponentsInChildren<Image>())
            if (part->SpriteName() == "Icon_Right") Drag(MiddleOf(handle->Object()), MiddleOf(part->Object()), 10);
        EXPECT_FALSE(Game().SaveModeCheck) << size.X;
    }
}

TEST_F(DarkScreenTest, TheDarkScreenCountsGainsAndTheTimeSinceADeath) {
    manager->SetSaveMode(true);
    App::RunFrames(2);
    // The three potions share one row that counts to 3, each of the two hats gets a row with 0,
    // and 99999 adds no row.
    for (int item : {Potion, Hat, Potion, Hat, 99999, Potion}) dark->GetItem(item, false);
    const auto& rows = dark->list_ListItem_SaveModeItem;
    List<std::pair<int, int>> counts;
    for (const auto& row : rows) counts.Add({row->_ItemIcon->index, row->_ItemIcon->UpOrCnt});
    EXPECT_EQ(counts, (List<std::pair<int, int>>{{Potion, 3}, {Hat, 0}, {Hat, 0}})) << "only stacks are counted";
    App::RunFrames(2);
    EXPECT_TRUE(Tap(rows[0]));
    EXPECT_TRUE(dark->_itemNameText->Object().ActiveInHierarchy());
    dark->RemoveClickItem();
    constexpr int AfterGain = 1500, AfterPayment = 200; // what the player has; at first he has nothing
    constexpr uint32_t FromNobody = 0;                  // no monster has left the coins
    // The call takes the new total, not the difference: from 0 to 1500 is a gain of 1500, and from
    // there to 200 a payment of 1300, which leaves 200.
    for (const int coins : {AfterGain, AfterPayment}) Game().MoneyProcess(coins, FromNobody);
    EXPECT_EQ(dark->Text_EarnCoin->GetText(), "200") << "what he has paid is taken off";

    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("SaveMode_DieTimeOption", "1");
    dark->SetDie();
    // Each call counts as one second, so 61 of them give 01:01 without any frames running.
    for (int i = 0; i < 61; ++i) dark->UpdateUI();
    EXPECT_EQ(dark->Text_DieTime->GetText(), "사망 후 01:01 경과");

    // Turning the mode off and on hides the rows but keeps them in the list, so rows[0] can still
    // be read below.
    manager->SetSaveMode(false);
    manager->SetSaveMode(true);
    EXPECT_FALSE(rows[0]->Object().ActiveSelf() || dark->Text_DieTime->Object().ActiveSelf()) << "it begins anew";
    EXPECT_EQ(dark->Text_EarnCoin->GetText(), "0");
}

TEST_F(DarkScreenTest, TheDarkScreenFollowsTheConnection) {
    Device().Network = DeviceState::Local;
    manager->SetSaveMode(true);
    EXPECT_EQ(dark->Image_WifiOrLte->SpriteName(), "Icon_WIFI");
    Device().Network = DeviceState::Carrier;
    // The icon is right as soon as the dark screen opens; a later change of network shows when a
    // ping comes in, so each change here is followed by one.
    Game().networkMain->on_ping(40);
    EXPECT_EQ(dark->Image_WifiOrLte->SpriteName(), "Icon_LTE");
    Device().Network = DeviceState::NoNetwork;
    Game().networkMain->on_ping(40);
    EXPECT_FALSE(IsShown(dark->Image_WifiOrLte));
}
