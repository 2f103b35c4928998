// The older dialog that lists the stats that the player has gained.
#include "ui/older/OlderItemsFixture.h"
#include "ui/older/OlderRewardDialogs.h"

using OlderRewardsTest = OlderItemsFixture;

// Shows the dialog twice, with one line and then with six, and measures its height each time
// before closing it.
TEST_F(OlderRewardsTest, ItGrowsWithItsLinesAndTellsOnceThatItWasClosed) {
    constexpr float OfOneLine = 100, Highest = 300;
    int told = 0;
    const auto& stats = root->ConfirmManager_StatResult_;
    for (const auto& [lines, height] : {std::pair(1, OfOneLine), {6, Highest}}) {
        List<std::string> text;
        for (int i = 0; i < lines; ++i) text.Add("힘 +1");
        stats->SetConfirm_QuestReward([&] { ++told; }, "결과", text);
        EXPECT_EQ(stats->RectTransform->MeasuredSize().Y, height);
    }
    // Two callbacks were handed over but the dialog closes once, so the count must be 1.
    stats->Close();
    EXPECT_EQ(told, 1);
}
