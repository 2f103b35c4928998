// The nature of guardians and transforms: stats that stones roll, line by line.
#include "ui/growth/GuardiansFixture.h"

#include "engine/ui/Button.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Items.h"
#include "tables/growth/SinSuTables.h"
#include "ui/growth/guardians/UICon_Confirm_Sinsung.h"
#include "ui/items/ItemIcon_New.h"

namespace {
// Drives the window that rolls stat lines with stones, playing both the player and the server.
// OpenNature opens the window and clears the requests so far, taps or direct calls make it send
// CP_SinSung_Buyeo, and Roll or Decided deliver the server's answers. The tests then compare the
// window's widgets with the stats kept in Game(). The order matters: the guardian or transform
// must be held before its window opens, and a first roll counts at once while a later one waits
// for a decision.
class DivineNatureTest : public GuardiansFixture {
protected:
    using enum Item_Option;
    static constexpr int Guardian = Dog, Form = Constable;

    // The window asks 50 for a roll, so 1000 covers the few rolls of a test.
    void SetUp() override {
        GuardiansFixture::SetUp();
        Game().money = 1000;
        Game().rubies = 0;
    }
    // Ends the requests that opening may have started and forgets what was sent, so that a later
    // Sent() sees just what the test itself causes. Stones have to be in the bag before this call,
    // because the window picks its stone while it opens.
    Ref<UICon_Confirm_Sinsung> OpenNature(enum_SinsungType type, int index) {
        manager->ConfirmWin_Sinsung(type, index);
        App::RunFrames(4);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
        return manager->Find<UICon_Confirm_Sinsung>(enum_UICon::UICon_Confirm_Sinsung);
    }
    // Packs a stat and its value into one 32-bit word, each in its own bits, which is the form
    // that dwSinsungInfo carries.
    static uint32_t Line(Item_Option stat, int value) {
        return NatureDetail::Stat.Of(ToInt(stat)) | NatureDetail::Value.Of(value);
    }
    // A stone has rolled these lines for the guardian.
    static void Roll(std::initializer_list<uint32_t> lines) { Roll(lines, NatureRoll::Guardian, Guardian); }
    // Fills the answer from the front and leaves the other places as they were constructed, so a
    // roll may have fewer lines than the array. The list must not be longer than the array, since
    // std::copy checks no bounds.
    static void Roll(std::initializer_list<uint32_t> lines, int type, int index) {
        SP_SinSung_Buyeo answer;
        answer.iType = type;
        answer.iSinsuIndex = index;
        std::copy(lines.begin(), lines.end(), answer.dwSinsungInfo.begin());
        Arrives(answer);
        App::RunFrames(2);
    }
    // These lines count for the guardian now, after the player has decided about a roll.
    static void Decided(std::initializer_list<uint32_t> lines) {
        SP_Apply_SinSung_Buyeo answer;
        answer.iConfirm = RollAnswer::Keep;
        answer.iType = NatureRoll::Guardian;
        answer.iSinsuIndex = Guardian;
        std::copy(lines.begin(), lines.end(), answer.dwSinsungInfo.begin());
        Arrives(answer);
    }
};
} // namespace

TEST_F(DivineNatureTest, GradesAreEvenPartsOfTheRange) {
    // The range 10 to 100 in 6 grades gives steps of (100 - 10) / 6 = 15, so 10 to 24 is grade 1
    // and 25 starts grade 2. By the same sum 100 would land in grade 7, so it is held at 6, and 5,
    // which lies below the range, is held at 1.
    for (const auto& [value, grade] : {std::pair(10, 1), {24, 1}, {25, 2}, {40, 3}, {99, 6}, {100, 6}, {5, 1}})
        EXPECT_EQ(UICon_Confirm_Sinsung::FindGrade({.iMin = 10, .iMax = 100, .iMinGrade = 1, .iMaxGrade = 6}, value),
                  grade)
            << value;
    // Here a whole-number step would be (2 - 1) / 3 = 0, so the grade can't come from simply
    // dividing by the step.
    EXPECT_EQ(UICon_Confirm_Sinsung::FindGrade({.iMin = 1, .iMax = 2, .iMaxGrade = 3}, 2), 2)
        << "fewer values than grades";
}

TEST_F(DivineNatureTest, AStoneRollsLinesForAGuardian) {
    Hold(Guardian);
    // Two kinds of stone would fit. The lock on the good one leaves the plain stone as the
    // window's choice.
    const auto good = OwnSome(GoodStone, 9);
    good->itemLock = ItemLock::Lock;
    const auto stone = OwnSome(Stone, 9);
    const auto window = OpenNature(enum_SinsungType::Sinsu, Guardian);
    EXPECT_TRUE(IsShown(window->_Obj_NonSinsung));
    EXPECT_EQ(window->SinsungItemUnique, stone->unique) << "the other is locked";
    EXPECT_EQ(window->Text_Cost->GetText(), "50");
    // Nothing has been rolled yet, so there is nothing to keep.
    EXPECT_FALSE(IsUsable(window->_Button_Keep));
    ASSERT_TRUE(Tap(&window->_Button_Enchant->Object()));
    const auto request = Sent<CP_SinSung_Buyeo>();
    EXPECT_EQ(request.iType, NatureRoll::Guardian);
    EXPECT_EQ(request.iSinsuIndex, Guardian);
    EXPECT_EQ(request.iLockBit, 0);
    EXPECT_EQ(request.u64ItemUnique, stone->unique);

    // The second and the fourth line name the same stat. The window has a row for each line, but
    // the dictionary has one entry for each stat, so four lines leave three keys and the value 15
    // isn't replaced by 1.
    Roll({Line(ITO_MELEE_ATTACK, 3), Line(ITO_ADD_FINAL_DAMAGE, 15), Line(ITO_RANGED_ATTACK, 4),
          Line(ITO_ADD_FINAL_DAMAGE, 1)});
    const auto& lines = window->SinSung_Stat_Before;
    EXPECT_EQ(lines[1]->_Text_StatValue->GetText(), "+15%");
    EXPECT_EQ(lines[1]->GetGrade(), 6);
    const Dictionary<int, int>& nature = Game().dicSinSu_HoldData[Guardian]->dic_SinSungStat;
    EXPECT_EQ(nature.Keys(),
              (List<int>{ToInt(ITO_MELEE_ATTACK), ToInt(ITO_ADD_FINAL_DAMAGE), ToInt(ITO_RANGED_ATTACK)}));
    EXPECT_EQ(nature.Get(ToInt(ITO_ADD_FINAL_DAMAGE)), 15) << "the first counts";
    EXPECT_FALSE(IsShown(window->_Obj_NonSinsung));

    ASSERT_TRUE(Tap(&window->_Button_Enchant->Object()));
    EXPECT_TRUE(Sent().Empty()) << "it asks first: the good line would be lost";
}

TEST_F(DivineNatureTest, LockedLinesStay) {
    Hold(Guardian);
    OwnSome(Stone, 9);
    const auto window = OpenNature(enum_SinsungType::Sinsu, Guardian);
    Roll({Line(ITO_MELEE_ATTACK, 3), Line(ITO_ADD_FINAL_DAMAGE, 15), Line(ITO_RANGED_ATTACK, 4)});
    const auto& lines = window->SinSung_Stat_Before;
    // Two of the three lines get locked, which raises the price to 3 stones. A third lock is
    // refused with a toast, so at least one line remains to be rolled.
    for (int place : {1, 2}) ASSERT_TRUE(Tap(&lines[place]->_Image_Lock->Object()));
    EXPECT_TRUE(window->Text_ConsumeCount->GetText().ends_with("3"));
    ASSERT_TRUE(Tap(&lines[0]->_Image_Lock->Object()));
    EXPECT_TRUE(HasToast("UI.SINSUNG.LOCK_MAX_ERROR"));
    window->ClickSinSungEnchant();
    // Bit n stands for the line at place n: places 1 and 2 give 0b110.
    EXPECT_EQ(Sent<CP_SinSung_Buyeo>().iLockBit, 0b110);
    // The answer puts the two kept lines first. The locks have to move with their stats from
    // places 1 and 2 to 0 and 1, or the next request would protect the wrong lines.
    Roll({Line(ITO_ADD_FINAL_DAMAGE, 15), Line(ITO_RANGED_ATTACK, 4), Line(ITO_MELEE_DEF, 1)});
    EXPECT_TRUE(lines[0]->_bLock && lines[1]->_bLock && !lines[2]->_bLock) << "the locked ones stand first now";
    EXPECT_FALSE(IsShown(lines[3]));

    // The player decides for the roll, and another time for the lines before it.
    for (int place : {1, 2}) ASSERT_TRUE(Tap(&lines[place]->_Image_Lock->Object()));
    Decided({Line(ITO_ADD_FINAL_DAMAGE, 15), Line(ITO_RANGED_ATTACK, 4), Line(ITO_MELEE_DEF, 1)});
    window->ChangeSinsungEnchant();
    // Places 0 and 1 were locked. The taps freed place 1 and locked place 2, which leaves bits 0
    // and 2.
    EXPECT_EQ(Sent<CP_SinSung_Buyeo>().iLockBit, 0b101);
    Requests::EndAll(RequestEnd::Answered);
    // The locks were on final damage and melee defence. Neither is among these lines, so no bit
    // may survive, even though place 0 is filled again.
    Decided({Line(ITO_MELEE_ATTACK, 2)});
    window->ChangeSinsungEnchant();
    EXPECT_EQ(Sent<CP_SinSung_Buyeo>().iLockBit, 0) << "none of the locked lines is left";
}

TEST_F(DivineNatureTest, ARollWaitsForADecision) {
    Hold(Guardian);
    OwnSome(Stone, 9);
    auto window = OpenNature(enum_SinsungType::Sinsu, Guardian);
    // The first roll fills a guardian without lines and counts at once. The second finds lines in
    // place, so it has to wait, and it still waits after the window was closed and opened again.
    for (int value : {2, 1}) Roll({Line(ITO_MELEE_ATTACK, value)});
    window->Close();
    window = OpenNature(enum_SinsungType::Sinsu, Guardian);
    EXPECT_TRUE(IsUsable(window->_Button_Keep));
    SP_Apply_SinSung_Buyeo decision;
    decision.iConfirm = RollAnswer::Leave;
    Arrives(decision);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(DivineNatureTest, TransformsTakeTheirOwnStones) {
    HoldForm(Form);
    OwnSome(Stone, 9);
    auto window = OpenNature(enum_SinsungType::Transform, Form);
    // The player has stones, but of the kind for guardians. The window chooses none and shows the
    // jade that it would take.
    EXPECT_EQ(window->SinsungItemUnique, 0u);
    EXPECT_EQ(window->_ListItem_SinsungItem->DataKey, Jade) << "is what it takes";
    EXPECT_EQ(window->Text_Cost->GetText(), "50");
    EXPECT_EQ(window->_Button_Enchant->SpriteName(), "UI_Btn1");
    // There is no line to lock yet, so the click ends in a toast.
    window->ClickLock(*window->SinSung_Stat_Before[0]);
    EXPECT_TRUE(HasToast("UI.SINSUNG.LOCK_UNIQUE_ERROR"));
    Own(Jade);
    window = OpenNature(enum_SinsungType::Transform, Form);
    window->ClickSinSungEnchant();
    EXPECT_EQ(Sent<CP_SinSung_Buyeo>().iType, NatureRoll::Transform);
}

// Form is held and opens normally, which shows that the second window stays hidden because of the
// missing transform.
TEST_F(DivineNatureTest, TransformsThatThePlayerLacksHaveNoWindow) {
    HoldForm(Form);
    EXPECT_TRUE(IsShown(OpenNature(enum_SinsungType::Transform, Form)));
    EXPECT_FALSE(IsShown(OpenNature(enum_SinsungType::Transform, Form + 1)));
}

// The server may name the kind by either of two numbers.
TEST_F(DivineNatureTest, TransformsGetTheirStatsWithoutAWindow) {
    HoldForm(Form);
    int value = 0;
    for (const int type : {int{SpiritKind::Transform}, int{NatureRoll::Transform}}) {
        // The value grows with each pass, 1 and then 2, so the second pass can't succeed on what
        // the first one stored.
        Roll({Line(ITO_MELEE_ATTACK, ++value)}, type, Form);
        EXPECT_EQ(Game().dicTransform_HoldData[Form]->dic_SinSungStat.Get(ToInt(ITO_MELEE_ATTACK)), value);
    }
}
