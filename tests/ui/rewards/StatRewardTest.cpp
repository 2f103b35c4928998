// The popup that shows which stats a collection has raised for good.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/ShowPart.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/growth/SpiritSets.h"
#include "ui/rewards/UICon_Confirm_StatReward.h"

using Kind = enum_UICon;

// Both tests reach the popup through the fixture's manager with gains made from the loaded tables:
// one opens it at once and adds to it, the other holds the gains back during a draw.
class StatRewardTest : public ItemsFixture {};

TEST_F(StatRewardTest, StatsOfOneSourceAddUp) {
    using enum enum_StatRewardType;
    const SpiritSets& sets = TextDataHolder::GetTextData_TransformCollectionInfo();
    // Dereferencing begin() of an empty table would be undefined, so the test stops here instead.
    ASSERT_FALSE(sets.Rows.Empty());
    const auto [set, row] = *sets.Rows.begin();
    const auto [stat, value] = *row->Stats.begin();
    const GainedStats gained = GainedStats::OfSpiritCollection(TransformSujib, sets, set);
    manager->Confirm_Win_StatReward(gained);
    const auto popup = Shown<UICon_Confirm_StatReward>(Kind::UICon_Confirm_StatReward);
    ASSERT_TRUE(popup);
    const auto first = [&] { return popup->Text_StatCount[0]->GetText(); };
    const std::string once = first();
    // Opening it again without a Close in between adds to what is shown: a value of 5 becomes 10,
    // so the first row's text must change.
    popup->Open(gained);
    EXPECT_EQ(popup->Dic_Stat[stat], 2 * value);
    EXPECT_NE(first(), once);
    popup->Close(); // the back key closes it in this way
    // After a Close the sums start over, so the same gain gives the first text again and not three
    // times the value.
    popup->Open(gained);
    EXPECT_EQ(first(), once);

    GainedStats many{ItemDogam, {}}; // more stats than the popup has rows
    // With 5 rows, i would run from 1 to 7: seven different stats, two more than fit, and that 2
    // must appear in the last line.
    for (int i = 1; i <= popup->Obj_Stats.Count() + 2; ++i) many.Add(i, 1);
    popup->Open(many);
    EXPECT_TRUE(IsShown(popup->Obj_StatsLast));
    EXPECT_NE(popup->Text_StatLast->GetText().find('2'), std::string::npos);
}

TEST_F(StatRewardTest, StatsOfAllSourcesWaitForTheEndOfADraw) {
    using enum enum_StatRewardType;
    const auto& book = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam;
    const SpiritSets& sets = TextDataHolder::GetTextData_TransformCollectionInfo();
    ASSERT_FALSE(book.Empty() || sets.Rows.Empty());
    const _TextData_ItemDogam& entry = *book.Values()[0];
    Dictionary<int, int> gained;
    // Both sources may raise the same stat, so the expected values are summed by stat and not
    // listed by source.
    for (const auto& [stat, value] : sets.Rows.Values()[0]->Stats) gained.Ensure(stat) += value;
    gained.Ensure(entry.iAbility) += entry.iStat;

    manager->_bGachaUIOpen = true;
    // The empty gain goes first, so that no earlier real gain can account for the state of
    // _iUIStatRewardDelay.
    manager->Confirm_Win_StatReward(GainedStats::OfBookEntry(0)); // the book has no such entry
    EXPECT_FALSE(manager->_iUIStatRewardDelay()) << "it would open empty";
    manager->Confirm_Win_StatReward(GainedStats::OfSpiritCollection(TransformSujib, sets, sets.Rows.Keys()[0]));
    manager->Confirm_Win_StatReward(GainedStats::OfBookEntry(entry.iIndex));
    for (const auto& [stat, value] : gained) EXPECT_EQ(manager->_Dic_RewardStat.Get(stat), value) << stat;
    // The flag is still set while these frames run, so a popup that ignored it would have had time
    // to appear.
    App::RunFrames(Arrived);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_StatReward));
}
