// Restoring the parts of relics in the older window: what comes out, and how the player hears of it.
#include "ui/older/OlderWindowsTest.h"

#include "ChangedForNow.h"
#include "engine/ui/Image.h"
#include "protocol/Growth.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/relics/RelicRegistCon.h"
#include "ui/older/relics/RelicRestoreEffectCon.h"
#include "ui/older/relics/RelicUIContainer.h"

namespace {
// Restores one part again and again and plays the server's answer. Ask opens the window, presses
// the button, confirms the question and checks the request; Answer then brings the result. They
// are separate so that a test can close the window in between. SetUp gives plenty of stones and
// energy for several rounds.
class OlderRestoringTest : public OlderWindowsTest {
protected:
    static constexpr int Stone = 3561, Part = 1;
    // The outcomes that a part can have; each gives more than the one before it.
    static constexpr int First = 1, Second = 2, Third = 3;
    void SetUp() override {
        OlderWindowsTest::SetUp();
        OwnSome(Stone, 100);
        Game().relicEnergy = 100'000;
        ShowToasts();
        SP_RELICS_LIST relics;
        relics.i32RelicsIndexList[0] = Part;
        Arrives(relics);
        window = &Show(root->RelicUIContainer_);
        panel = window->RegistCon->EffectCon;
        told = root->ConfirmManager_StatResult_;
    }
    void Ask() {
        window->Open();
        panel->SetRelicParts(Part);
        panel->ClickRestoreButton();
        Confirm();
        EXPECT_EQ(Sent<CP_RELICS_OPEN>().i32RelicsIndex, Part);
    }
    // A failure has no outcome to name, so the option stays 0 there.
    static void Answer(int code, int option = 0) {
        SP_RELICS_OPEN packet;
        packet.i32RelicsIndex = Part;
        packet.i32Result = code;
        packet.i32RelicsOption = option;
        Arrives(packet);
        App::RunFrames(Arrived); // no board is chosen, so no glow delays the result
    }
    RelicUIContainer* window = nullptr;
    Ref<RelicRestoreEffectCon> panel;
    Ref<ConfirmManager_StatResult> told;
};
} // namespace

TEST_F(OlderRestoringTest, ARestoredPartTellsWhatItGives) {
    Ask();
    Answer(ENUM_ALL_ERROR_RELICS_FAIL);
    EXPECT_FALSE(IsShown(told));
    EXPECT_TRUE(HasToast("UI.RELIC.RESTORE.FAIL"));
    // Both rounds restore the same part. The first finds it without an effect, the next one
    // replaces what it has, hence the different titles. The third outcome gives three times the
    // first: 3 becomes 9, and 9 becomes 27.
    for (const auto& [option, title, gain] :
         {std::tuple{First, "유물 효과를 얻었습니다.", "근거리공격력 + 3\n최대 체력 + 9"},
          {Third, "유물을 다시 복원했습니다.", "근거리공격력 + 9\n최대 체력 + 27"}}) {
        Ask();
        Answer(SUCCESS, option);
        ASSERT_TRUE(IsShown(told));
        EXPECT_EQ(told->Text_StatTitle->GetText(), title);
        EXPECT_EQ(told->Text_Stat->GetText(), gain);
        // Closed so that the check in the next round can't be met by the dialog of this one.
        told->ClickConfirm();
    }
}

TEST_F(OlderRestoringTest, TheFirstMaterialPaysForAPart) {
    constexpr int Other = 3562, TooMany = 1'000'000;
    _TextData_RelicPartsInfo& part = *TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo[Part];
    // The part belongs to the shared table, so its list is exchanged through an object that lives
    // until the end of the test. The material that can't be paid stands first.
    const ChangedForNow<List<RelicMaterialData>> both(part.List_RelicMaterial, {{Other, TooMany}, {Stone, 1}});
    // Exactly the needed level, so that only the materials can close the button.
    me->level = part.iNeedLevel;
    window->Open();
    panel->SetRelicParts(Part);
    EXPECT_FALSE(panel->RestoreButton->TakesTouches);
    // The same two materials in the other order. The million of the second can still not be paid,
    // yet the button opens, so only the first entry counts.
    part.List_RelicMaterial = {{Stone, 1}, {Other, TooMany}};
    panel->SetRelicParts(Part);
    EXPECT_TRUE(panel->RestoreButton->TakesTouches);
}

TEST_F(OlderRestoringTest, WhoHasClosedTheWindowHearsItInAMessage) {
    Ask();
    // The part needs an effect first, because the message expected below is the one for restoring
    // it again.
    Answer(SUCCESS, First);
    told->ClickConfirm();
    Ask();
    // Closed between the request and the answer. The result must still reach the player, but as a
    // short message instead of the dialog.
    window->Close();
    App::RunFrames(2);
    Answer(SUCCESS, Second);
    EXPECT_FALSE(IsShown(told)) << "it would lie over the field";
    EXPECT_TRUE(HasToast("UI.RELIC.RESTORE_RETRY.SUCCESS"));

    Show(root->RelicUIContainer_);
    Ask();
    window->Close();
    // What counts is whether the window is open when the answer arrives, not whether it was closed
    // in the meantime.
    Show(root->RelicUIContainer_).Open(); // opens the window again before the answer comes
    // Read after the window was opened again, so a difference below comes from the answer and not
    // from the opening.
    const std::string before = panel->RelicStatText->GetText();
    Answer(SUCCESS, Third);
    EXPECT_TRUE(IsShown(told));
    EXPECT_NE(panel->RelicStatText->GetText(), before);
}
