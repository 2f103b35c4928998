// The map of the bosses' area, and the ranking of those who fight a boss in the field.
#include "ui/dungeons/OnMapFixture.h"

#include "engine/Preferences.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "protocol/Dungeons.h"
#include "protocol/Login.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "ui/dungeons/BossAreaCon_BossData.h"
#include "ui/dungeons/BossArea_BossIcon.h"
#include "ui/dungeons/BossArea_BossMap.h"
#include "ui/dungeons/UICon_BossArea.h"
#include "ui/dungeons/UICon_Control_Coop_FieldBoss.h"
#include "ui/framework/InfinitScroll.h"

using BossWindowsTest = OnMapFixture;

// Feeds answers of the server to two windows and reads back what they show. The area's map is
// tested for its loading sign, the icons of the bosses, the new request when a boss is due, and
// the button for the ticket. The ranking is tested for where the list ends and how the player's
// own place is told. Every test sends its packets through Arrives, and some need a particular
// order of them.
TEST_F(BossWindowsTest, TheMapOfABossAreaDrawsWhatTheServerTells) {
    Preferences().SetInt("PlayerPrefabsFirstCheckBit", 1); // the player has read the first explanations
    const auto window = Open<UICon_BossArea>(enum_UICon::UICon_BossArea_Develop);
    ASSERT_TRUE(window);
    const auto map = window->_BossArea_BossMap;
    EXPECT_FALSE(IsShown(map->_Obj_WarpButton));
    EXPECT_TRUE(IsShown(map->_Loading_BossData));

    constexpr int Place = 3, OtherPlace = 2; // of two bosses, counted from 1
    SP_BOSSAREA_BOSSDATA boss;
    boss.bossAreaInfo.i32GroupIndex = 1;
    boss.bossAreaInfo.i32Next_ArrayNum = 1;
    boss.bossAreaInfo.i32RegenTime = 60'000;
    boss.bossAreaInfo.charName = "길동";
    Arrives(SP_BossArea()); // the window asks for the ticket first
    // Place 1 is left out on purpose, so its icon has to stay hidden while those of places 2 and 3
    // appear. The icons are counted from 0, so place 3 is icon 2.
    for (const int place : {OtherPlace, Place}) {
        boss.bossAreaInfo.i32LocalIndex = place;
        Arrives(boss);
    }
    EXPECT_FALSE(IsShown(map->_Loading_BossData));
    EXPECT_FALSE(IsShown(map->_BossArea_BossIcon[0])); // nothing is known of the first place
    const auto icon = map->_BossArea_BossIcon[Place - 1];
    ASSERT_TRUE(IsShown(icon));
    EXPECT_EQ(icon->_Text_KillUser->GetText(), "길동");
    EXPECT_EQ(icon->_Text_Next_BossName->GetText(), "격노한 천년 구미호");

    icon->OnClick(); // shows details of the boss that comes next
    EXPECT_TRUE(IsShown(map->_bossAreaCon_BossData));
    EXPECT_EQ(map->_bossAreaCon_BossData->_Text_Name->GetText(), "격노한 천년 구미호");

    // Forgets the requests made on opening, so that only those sent while time passes are counted.
    Sent().Clear();
    // Moves on 63 seconds in steps of one, past the time at which both bosses are due.
    Pass(63, 1);
    EXPECT_EQ(SentAmongOthers<CP_BossArea>().Count(), 1) << "both bosses come at the same time";
    EXPECT_TRUE(IsShown(map->_Loading_BossData));
    // A refusal must end the waiting as well, or the loading sign would stay for good.
    Arrives(SP_ERROR_MSG());
    EXPECT_FALSE(IsShown(map->_Loading_BossData)) << "refused";

    SP_BossArea ticket;
    ticket._i32Data1 = 1;
    Arrives(ticket);
    App::RunFrames(2);
    EXPECT_EQ(map->_Text_WarpButton->GetText(), GameMain::GetTranslationFile("UI.BossArea.UserState.Warp"));
}

TEST_F(BossWindowsTest, ATicketIsOfferedAsSoonAsThereIsMoneyForIt) {
    Preferences().SetInt("PlayerPrefabsFirstCheckBit", 1);
    // Read from the table, so the test holds for whatever the ticket costs.
    const int price = TextDataHolder::GetTextData_Define()._i32_BossArea_EnterCost;
    // One coin too few, the nearest case in which nothing may be offered.
    Game().money = price - 1;
    const auto window = Open<UICon_BossArea>(enum_UICon::UICon_BossArea_Develop);
    ASSERT_TRUE(window);
    const Ref<Image> offer = window->_BossArea_BossMap->_Image_WarpButton_Block;
    Arrives(SP_BossArea());
    EXPECT_FALSE(IsShown(offer));
    Game().money = price;
    // The window isn't opened again: the news about the coins has to be enough for it to look at
    // the money anew.
    News::Tell(Refresh::Coins);
    EXPECT_TRUE(IsShown(offer));
}

TEST_F(BossWindowsTest, TheRankingOfAFieldBossEndsAtTheFirstWithoutDamage) {
    SP_COOP_BOSS_RANK_LIST ranking;
    // Place 2 keeps no damage and place 3 has some. The list must stop at the gap and show two
    // rows, not three.
    for (int i : {0, 1, 3}) ranking._stRankLIst[i]._ui64Damage = 1234567;
    ranking._stRankLIst[1]._strNic = "길동";
    ranking._stMyRank._strNic = "길동";
    me->userName = "길동";
    const auto open = [&] {
        Arrives(ranking);
        App::RunFrames(4);
        return manager->Find<UICon_Control_Coop_FieldBoss>(enum_UICon::UICon_Control_Coop_FieldBoss);
    };
    const auto window = open();
    ASSERT_TRUE(window);
    EXPECT_EQ(window->CoopRankList->Count(), 2);
    // The player is found by name at index 1, which is told as the second rank.
    EXPECT_EQ(window->my_Coop_FieldBoss->Text_Rank->GetText(), "2위");
    // The ground that marks the own row belongs to index 1 alone.
    for (const int place : {0, 1})
        EXPECT_EQ(IsShown(window->InfinitScroll->list_ListItem[place].As<ListItem_Coop_FieldBoss>()->OwnGround),
                  place == 1);
    window->Close();
    // Only the name in the player's own entry changes, and the list doesn't contain it, so no rank
    // can be told.
    ranking._stMyRank._strNic = "꺽정";
    open();
    EXPECT_EQ(window->my_Coop_FieldBoss->Text_Rank->GetText(), "순위 외");
}
