// The older calendar, in which each day of attendance is stamped.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Events.h"
#include "tables/events/EventTables.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/AttendUIContainer.h"

// Gives the calendar a table of three rows, opens it and hands it the server's answer directly.
// Stamps of earlier days appear at once and today's after a while; the answer is then kept, so
// that opening again asks for nothing.
class OlderCalendarTest : public ItemsFixture {};

TEST_F(OlderCalendarTest, StampsToday) {
    using Reward = _TextData_AttendInfo::Reward;
    constexpr int EachDay = 0, InARow = 1;
    _TextData_AttendInfo first, second, twoInARow;
    TextData_AttendInfo& table = TextDataHolder::GetTextData_AttendInfo();
    table.m_dicTextData_AttendInfo.Clear();
    const auto add = [&](_TextData_AttendInfo& row, int index, int type, int day, Reward reward, int count) {
        row.iAttend_Index = index;
        row.iAttend_Type = type;
        row.iAttend_Day = day;
        row.iAttend_RewardType = ToInt(reward);
        row.iAttend_Var = count;
        // The table keeps the address of a local row, not a copy, so the rows have to outlive its
        // use.
        table.m_dicTextData_AttendInfo.Add(index, &row);
    };
    add(first, 1, EachDay, 1, Reward::Item, 5);
    first.list_RewardItemIDX = {Potion, Potion, Potion, Potion, Potion, Potion, Potion}; // an item for each class
    add(second, 2, EachDay, 2, Reward::Coins, 1500);
    add(twoInARow, 100, InARow, 2, Reward::Coins, 1500);
    const auto older = Templates::Make<AttendUIContainer>("AttendUIContainer", canvas);
    Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
    Game().PlayUIManager_->AttendUIContainer_ = older;
    older->Open();
    Sent<CP_Attend>();
    // Today is the second day, and also the second in a row, which earns the row with index 100.
    older->ServerCheckResult({.m_iAttend = 2, .m_iAttend_Continuous = 2, .m_iAttend_Continuous_Reward = 2});
    const auto isStamped = [&](const auto& rows, int place) { return IsShown(rows[place]->Image_AttendBg); };
    EXPECT_TRUE(isStamped(older->ListItem_Attend, 0));
    EXPECT_FALSE(isStamped(older->ListItem_Attend, 1) || isStamped(older->ListItem_Attend_C, 0));
    // Two and a half seconds, in which today's stamps are put on both the daily row and the one
    // for days in a row.
    App::RunFrames(25, 0.1);
    EXPECT_TRUE(isStamped(older->ListItem_Attend, 1) && isStamped(older->ListItem_Attend_C, 0));
    EXPECT_TRUE(IsShown(older->Text_TodayAttend));
    for (const auto& [place, text] : {std::pair(0, "작은 탕약 5개"), {1, "엽전 1,500"}}) {
        older->ListItem_Attend[place]->ClickInfo();
        App::RunFrames(2);
        EXPECT_EQ(older->Text_SimpleExplain->GetText(), text);
    }
    older->Open();
    EXPECT_TRUE(Sent().Empty()) << "today's answer is known";
    older->ServerCheckResult({.m_iResult = SP_Attend::Earlier + 1}); // the server has refused
    EXPECT_FALSE(IsShown(older));
    // The table is shared and would otherwise keep pointers to rows that end with this test.
    table.m_dicTextData_AttendInfo.Clear();
}
