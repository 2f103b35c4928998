// The slots beside the summoned guardian: which guardians fight there, and what is saved.
#include "ui/growth/GuardiansFixture.h"

#include "engine/ui/ShowPart.h"
#include "protocol/Growth.h"
#include "tables/ResultCodes.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/Control_SuhoGrow_Grow.h"
#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"
#include "ui/growth/guardians/Control_SuhoGrow_Restart.h"
#include "ui/growth/guardians/Control_SuhoGrow_Select.h"
#include "ui/growth/guardians/UICon_Suho.h"

namespace {
// Opens the panel of slots through the guardian window, plays the server with Arrives and reads
// back the requests that were sent. The tests weigh the choice held in the panel against what the
// server has confirmed: saving sends the difference, an answer makes it final, a refusal takes it
// back. Guardians are put into the player's records before the window opens.
class GuardianSlotsTest : public GuardiansFixture {
protected:
    // A failed tap is noted with EXPECT_TRUE because ASSERT_TRUE can't be used in a function that
    // returns a value. Callers therefore check the panel themselves before they use it.
    Ref<Control_SuhoGrow_Select> OpenSlots(const UICon_Suho& window) {
        EXPECT_TRUE(Tap(&window.Control_SuhoInfo_Combine->_Image_Grow->Object()));
        return window.Object().GetComponentInChildren<Control_SuhoGrow_Select>();
    }
    // Place 0 is the summoned guardian, places 1 and 2 are the slots beside it, and 0 as a value
    // means an empty slot.
    static List<int> MainSlots(const Control_SuhoGrow_Select& slots) {
        return {slots.UserSelectSuhoId_Main.begin(), slots.UserSelectSuhoId_Main.end()};
    }
};
} // namespace

TEST_F(GuardianSlotsTest, TheBestAreChosenForOpenSlots) {
    Hold(Dog);
    Hold(BlueDragon, 1, 1);
    const auto window = OpenGuardians();
    const auto slots = OpenSlots(*window);
    ASSERT_TRUE(slots);
    EXPECT_FALSE(IsShown(slots->listItem_Control_SuhoGrow_Selects_Main[0]->_Image_OFF));
    EXPECT_TRUE(IsShown(slots->listItem_Control_SuhoGrow_Selects_Main[1]->_Image_OFF));
    slots->Click_Auto();
    App::RunFrames(60, 0.02f);
    // Both guardians are held, but just one slot is open. The 602 of grade 6 wins over the 101 of
    // grade 1, and the closed slots stay 0.
    EXPECT_EQ(MainSlots(*slots), (List<int>{BlueDragon, 0, 0}));
    EXPECT_TRUE(slots->CheckAnyChange());
    slots->OnClickSave();
    EXPECT_EQ(Sent<CP_SINSUSELECT>().i32SinsuIndex, BlueDragon);
    Summoned(BlueDragon);
    EXPECT_EQ(slots->_E_State, Control_SuhoGrow_Select::State::_Idle);
    EXPECT_FALSE(slots->CheckAnyChange());
    EXPECT_EQ(window->AppearanceCon->Text_CurrentTransformSkinName->GetText(), "청룡");
}

TEST_F(GuardianSlotsTest, WhatIsntSavedStaysWhenASlotOpensAndGoesWhenItIsRefused) {
    Hold(Dog);
    Hold(BlueDragon);
    Summoned(BlueDragon);
    const auto slots = OpenSlots(*OpenGuardians());
    ASSERT_TRUE(slots);
    constexpr int ThirdSlot = 2;
    SP_SINSUSOKET open; // the server tells at which level a slot opens
    // With 40 the third slot stays closed here, while the second, whose level isn't set, opens.
    open._i32ArrLevel[ThirdSlot] = 40;
    Arrives(open);
    EXPECT_FALSE(IsShown(slots->listItem_Control_SuhoGrow_Selects_Main[1]->_Image_OFF));
    EXPECT_TRUE(IsShown(slots->listItem_Control_SuhoGrow_Selects_Main[2]->_Image_OFF));
    // Written straight into the choice, so nothing is sent. The next packet about slots must not
    // wipe it.
    slots->UserSelectSuhoId_Main[1] = Dog;
    open._i32ArrLevel[ThirdSlot] = 0;
    Arrives(open);
    EXPECT_EQ(MainSlots(*slots), (List<int>{BlueDragon, Dog, 0}));
    slots->OnClickSave();
    EXPECT_EQ(Sent<CP_SINSUSOKET>()._i32ArrSinsuId[0], Dog); // the first slot beside the summoned guardian
    // The request ends before the packet comes, so the choice {602, 101, 0} still differs from the
    // saved {602, 0, 0}.
    Requests::EndAll(RequestEnd::TimedOut);
    Arrives(open);
    EXPECT_TRUE(slots->CheckAnyChange()) << "it wasn't saved, so the player can try again";
    slots->OnClickSave();
    // This time the request is still waiting, so the failure is its answer and Dog leaves the
    // second place.
    open._i32Result = ENUM_ALL_ERROR_FAILED;
    Arrives(open);
    EXPECT_EQ(MainSlots(*slots), (List<int>{BlueDragon, 0, 0}));
}

TEST_F(GuardianSlotsTest, APressedSlotTakesThePickedOneAtOnce) {
    Hold(Dog);
    Hold(BlueDragon);
    Summoned(BlueDragon);
    const auto window = OpenGuardians();
    const auto slots = OpenSlots(*window);
    ASSERT_TRUE(slots);
    slots->OnClickSave();
    EXPECT_TRUE(Sent().Empty()) << "nothing has changed";
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, Dog));
    ASSERT_TRUE(Tap(&slots->listItem_Control_SuhoGrow_Selects_Main[1]->Object()));
    EXPECT_TRUE(Sent().Empty()) << "that one is closed";
    ASSERT_TRUE(Tap(&slots->listItem_Control_SuhoGrow_Selects_Main[0]->Object()));
    EXPECT_EQ(SentAt<CP_SINSUSELECT>(0).i32SinsuIndex, Dog);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(GuardianSlotsTest, WhatIsEngravedIntoTheSummonedOneCounts) {
    constexpr int RangedDefence = 22, OfTheDog = 4, Engraved = 3, ItsEngraving = 30; // rows of the tables
    Hold(Dog);
    // The summoned Dog gives 4 of this stat and its engraving 3, so the first line has to show 7.
    Game().dicSinSu_HoldData[Dog]->_i32EngraveIndex = ItsEngraving;
    Summoned(Dog);
    const auto slots = OpenSlots(*OpenGuardians());
    ASSERT_TRUE(slots);
    EXPECT_EQ(slots->_Text_Effect[0]->GetText(), TextData_ItemInfo::GetStatData(RangedDefence, OfTheDog + Engraved));
}

TEST_F(GuardianSlotsTest, TheBackKeyClosesTheWindowWithThePanelOfSlots) {
    Hold(Dog);
    const auto window = OpenGuardians();
    const auto slots = OpenSlots(*window);
    ASSERT_TRUE(IsShown(slots));
    manager->EscapeController();
    EXPECT_FALSE(IsShown(window));
    // The earlier references are used again below: the same window returns, but its panel of slots
    // must not.
    OpenGuardians();
    EXPECT_TRUE(IsShown(window));
    EXPECT_FALSE(IsShown(slots));
}
