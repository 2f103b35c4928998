// Divine beasts of high grades in the older window: the player keeps them, or exchanges them for others.
#include "ui/older/OlderGuardiansFixture.h"

#include "engine/TextTools.h"
#include "protocol/Growth.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/guardians/SinSuConfirmation.h"
#include "ui/older/guardians/SinSuUIContainer.h"

namespace {
// A hundred beasts wait for a decision. The server has sent the first page of them, and the second beast can't be
// exchanged any more.
class OlderRedrawsTest : public OlderGuardiansFixture {
protected:
    static constexpr int OfGuardians = ToInt(ConfirmType::Sinsu);
    // A hundred entries need three pages: 0 to 47, 48 to 95 and 96 to 99. After the first page the
    // window has to go on at 48.
    static constexpr int OnPage = 48;

    void SetUp() override {
        OlderGuardiansFixture::SetUp();
        constexpr int Hour = 3600, Day = 24 * Hour;
        Game().rubies = 100;
        OpenGuardians()->Close(); // the newer window exists, too, and must not show exchanged beasts in its own way
        Open();
        // Opening the windows may have sent packets of its own; the check below is about the tab
        // alone.
        Sent().Clear();
        window->ClickMainTab(ToInt(SinSuMainTab::Confirmation));
        EXPECT_EQ(Sent<CP_REDRAWLIST>().iType, OfGuardians);
        tab = window->m_SinSuConfirmation;
        SP_REDRAWLIST list;
        list.iType = OfGuardians;
        list.iCount = 100;
        for (int i = 0; i < OnPage; ++i)
            list.stRedrawList[i] = Entry(i + 1, Haetae, i == 1 ? Limits::Redraws + 1 : 0, Day + 300);
        Arrives(list);
        EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, OnPage) << "the next page";
        // The second page never arrives in these tests. Its request is ended here, so that it
        // isn't still waiting when a test presses a button.
        Requests::EndAll(RequestEnd::Answered);
        App::RunFrames(2);
    }
    // The time left is given in seconds, but the packet holds the moment at which it ends, so it
    // is added to the present time.
    static STRUCT_REDRAWINFO Entry(int index, int guardian, int draws, int left) {
        return {.iIndex = index,
                .iGrade = 4,
                .iItemIndex = guardian,
                .iDrawCount = draws,
                .iTimestamp = static_cast<int>(Game().GetTImestampNowRealTime()) + left,
                .iNew = 1};
    }
    // The number is the entry's iIndex, which begins at 1, and not its place in the packet.
    // Choose(2) thus takes the entry that was made with i == 1, the one without exchanges left.
    void Choose(int entry) { ASSERT_TRUE(Tap(&tab->m_SinsuInfinityScroll->GetItem(entry)->Object())); }
    static void Answer(int action, int entry, int guardian) {
        SP_REDRAW answer;
        answer.iActionType = action;
        answer.iType = OfGuardians;
        answer.iRedrawIndex = entry;
        answer.iItemIndex = guardian;
        Arrives(answer);
    }

    Ref<SinSuConfirmation> tab;
};
} // namespace

TEST_F(OlderRedrawsTest, OneThatWasChangedFiveTimesCanOnlyBeKept) {
    Choose(2);
    EXPECT_FALSE(tab->m_Button_Change->TakesTouches);
    // The space before the digit matters: a count such as 10 contains a 0 as well, but not " 0".
    EXPECT_TRUE(Contains(tab->m_Text_SinSuRemainCount->GetText(), " 0"));
    EXPECT_TRUE(tab->m_Button_Confirm->TakesTouches);
}

TEST_F(OlderRedrawsTest, AnotherOneTakesThePlaceOfTheChanged) {
    Choose(1);
    // The entry has 86400 + 300 seconds left. The spare 300 keep it above a full day while the
    // test runs, so it reads as one day.
    EXPECT_TRUE(tab->m_Text_SinSuRemainTime->GetText().ends_with(" 1일"));
    ASSERT_TRUE(Tap(&tab->m_Button_Change->Object()));
    EXPECT_TRUE(IsShown(tab->m_ConfirmContainer));
    tab->ClickRedrawConfirmation(true);
    EXPECT_EQ(Sent<CP_REDRAW>().iActionType, RedrawAnswer::Change);
    // The answer names the same entry with another beast. The entry keeps its index and its
    // selection, so the open details must change to the fox and count one exchange less.
    Answer(RedrawAnswer::Change, 1, Fox);
    EXPECT_TRUE(Contains(tab->m_Text_SinSuName->GetText(), Spirits::Guardians().Find(Fox)->Name));
    EXPECT_TRUE(Contains(tab->m_Text_SinSuRemainCount->GetText(), "4"));
    // Gives the newer window time to react to the same answer. It would show the new beast in the
    // window for draws, which mustn't open here.
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Gacha));
}

TEST_F(OlderRedrawsTest, OnceOneIsKeptTheOthersAreAskedForAnew) {
    // No entry was chosen before. The answer alone empties the known list and makes the window ask
    // again from the first page.
    Answer(RedrawAnswer::Keep, 1, Haetae);
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iStartIndex, 0);
    EXPECT_TRUE(tab->m_RedrawIndexInfos.Empty());
}
