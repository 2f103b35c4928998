// The popup that shows which stats a collection has raised for good.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/ShowPart.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/growth/SpiritSets.h"
#include "ui/rewards/UICon_Confirm_StatReward.h"

using Kind = enum_UICon;

class StatRewardTest : public ItemsFixture {};

TEST_F(StatRewardTest, StatsOfOneSourceAddUp) {
    using enum enum_StatRewardType;
    const auto& sets = TextDataHolder::GetTextData_TransformCollectionInfo().Rows;
    ASSERT_FALSE(sets.Empty());
    const int set = sets.Keys()[0];
    const auto [stat, value] = *sets[set]->Stats.begin();
    manager->Confirm_Win_StatReward({TransformSujib, set});
    const auto popup = Shown<UICon_Confirm_StatReward>(Kind::UICon_Confirm_StatReward);
    ASSERT_TRUE(popup);
    const auto first = [&] { return popup->Text_StatCount[0]->GetText(); };
    const std::string once = first();
    popup->Open({TransformSujib, set});
    EXPECT_EQ(popup->Dic_Stat[stat], 2 * value);
    EXPECT_NE(first(), once);
    popup->Close(); // the back key closes it in this way
    popup->Open({TransformSujib, set});
    EXPECT_EQ(first(), once);

    List<int> stats, values; // more stats than the popup has rows
    for (int i = 0; i < popup->Obj_Stats.Count() + 2; ++i) {
        stats.Add(stat);
        values.Add(1);
    }
    popup->Open(ItemDogam, stats, values);
    EXPECT_TRUE(IsShown(popup->Obj_StatsLast));
    EXPECT_NE(popup->Text_StatLast->GetText().find('2'), std::string::npos);
}

TEST_F(StatRewardTest, StatsOfAllSourcesWaitForTheEndOfADraw) {
    using enum enum_StatRewardType;
    const auto& book = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam;
    const auto& sets = TextDataHolder::GetTextData_TransformCollectionInfo().Rows;
    ASSERT_FALSE(book.Empty() || sets.Empty());
    const _TextData_ItemDogam& entry = *book.Values()[0];
    Dictionary<int, int> gained;
    for (const auto& [stat, value] : sets.Values()[0]->Stats) gained.Ensure(stat) += value;
    gained.Ensure(entry.iAbility) += entry.iStat;

    manager->_bGachaUIOpen = true;
    manager->Confirm_Win_StatReward({ItemDogam, 0}); // the book has no such entry
    EXPECT_FALSE(manager->_iUIStatRewardDelay()) << "it would open empty";
    manager->Confirm_Win_StatReward({TransformSujib, sets.Keys()[0]});
    manager->Confirm_Win_StatReward({ItemDogam, entry.iIndex});
    for (const auto& [stat, value] : gained) EXPECT_EQ(manager->_Dic_RewardStat.Get(stat), value) << stat;
    App::RunFrames(Arrived);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_StatReward));
}
