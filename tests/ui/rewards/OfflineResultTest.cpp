// What the character has found while the player was away.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "protocol/Growth.h"
#include "protocol/enums/PeopleActions.h"
#include "ui/framework/InfinitScroll_Horizontal.h"
#include "ui/rewards/UICon_ConfirmWin_OfflineResult.h"

using Kind = enum_UICon;

class OfflineResultTest : public ItemsFixture {};

TEST_F(OfflineResultTest, OfflinePlayIsSummedUp) {
    constexpr int Unknown = 999999, Seconds = 3600 + 2 * 60 + 5, Experience = 0, Money = 12345;
    int answers = 0;
    List<stOfflinePickUpItem> found;
    const auto add = [&](int item, int count) {
        stOfflinePickUpItem one;
        one._i32ItemIndex = item;
        one._i32ItemCount = count;
        found.Add(one);
    };
    add(Potion, 3);
    add(Sword, 1);
    add(Unknown, 1);
    add(Potion, 4); // these potions join the first stack
    add(Sword, 1);  // swords don't stack
    add(0, 0);      // an empty entry ends the list
    add(Potion, 9);
    manager->ConfirmWin_OfflineResult([&] { ++answers; }, found, Seconds, Experience, Money);
    Pass(1); // a talk could begin
    const auto popup = Shown<UICon_ConfirmWin_OfflineResult>(Kind::UICon_Confirm_OfflineMode_Result);
    ASSERT_TRUE(popup);
    EXPECT_EQ(popup->Text_OfflinePlayTime->GetText(), "오프라인 모드 1시간 2분");
    EXPECT_EQ(popup->Text_MoneyResult->GetText(), "12,345");
    EXPECT_EQ(popup->infinitScroll->GetDataCnt(), 3) << "the potions and two swords";
    manager->EscapeController(); // does the same as a press on the popup
    popup->ClickBg();
    EXPECT_EQ(answers, 1);
    EXPECT_EQ(Sent<CP_Auto_Client>().Int32Type, OfflinePlay::ResultSeen);
}
