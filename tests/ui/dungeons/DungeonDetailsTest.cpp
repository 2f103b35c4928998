// The details of a dungeon: its floors and who may enter them, what its scores pay, and what is found there.
#include "ui/dungeons/DungeonsFixture.h"

#include "ItemNumbers.h"
#include "game/News.h"
#include "protocol/enums/DungeonActions.h"
#include "ui/dungeons/Control_BossDungeonInfo.h"
#include "ui/dungeons/Control_BossRaidInfo.h"
#include "ui/dungeons/Control_DPSDungeonInfo.h"
#include "ui/dungeons/Control_DropItem.h"
#include "ui/dungeons/Control_WaveDungeonInfo.h"
#include "ui/dungeons/ListItem_DropItemAccordion.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

using DungeonDetailsTest = DungeonsFixture;

// Opens the details of each kind of dungeon and checks their tabs, rewards and the button to
// enter, mostly against level, money, remaining time or score. The state of the player is set in
// Game and me. An open window hears of changes by News, while other cases open it again. Presses
// on the button are then compared with the request that is sent. The last tests go through the
// list of things found in a dungeon, in which the same sections are filled anew for every list.
TEST_F(DungeonDetailsTest, AFloorIsEnteredByWhoMay) {
    manager->Confirm_DungeonInfo(Cave);
    const auto details = Shown<Control_DungeonInfo>(Kind::UICon_Confirm_DungeonInfo);
    EXPECT_EQ(details->Text_DungeonTitle_Floor->GetText(), "도깨비굴 1층");
    EXPECT_EQ(details->DungeonSubTab[2]->Text_SubTab->GetText(), "3층");
    EXPECT_TRUE(IsShown(details->ItemIcon_New[3]));
    EXPECT_FALSE(IsShown(details->ItemIcon_New[4]));
    // One level below what the second floor asks for: 11 turns the demand red and stops the
    // button, 12 lets the player in.
    me->level = 11;
    ASSERT_TRUE(Tap(&details->DungeonSubTab[1]->Object()));
    EXPECT_EQ(details->Text_NowMyongHo->GetColor(), Color::Red);
    EXPECT_FALSE(details->Button_Go->TakesTouches);
    me->level = 12;
    News::Tell(Refresh::Level);
    EXPECT_EQ(details->Button_Go->SpriteName(), "UI_Btn2");
    // Remembers the money and takes it away, to see the button refuse for this reason alone. It is
    // given back below, as the entry tested afterwards has to be paid.
    const int64_t money = std::exchange(Game().money, 0);
    News::Tell(Refresh::Coins);
    EXPECT_FALSE(details->Button_Go->TakesTouches);
    Game().money = money;
    News::Tell(Refresh::Coins);

    Sent().Clear();
    // Being in a dungeon already doesn't stop the button from being pressed. The press is answered
    // with a message, and nothing is sent.
    Game().bCurDungeon = true;
    ASSERT_TRUE(Tap(&details->Button_Go->Object()));
    EXPECT_TRUE(Sent().Empty());
    EXPECT_TRUE(HasToast("UI.DUNGEON.ERROR.MSG.3"));
    Game().bCurDungeon = false;
    details->ClickGO();
    const auto request = Sent<CP_Dungeon_Start>();
    // The second tab, index 1, is sent as floor 2: floors are counted from 1.
    EXPECT_EQ(std::pair(int(request.iDungeonID), int(request.iDungeonFloor)), std::pair(Cave, 2));
}

TEST_F(DungeonDetailsTest, ABossWaitsOnlyWhileTimeIsLeft) {
    // Sets both kinds of remaining time, opens the dialog again and tells whether its button can
    // be pressed. One kind above zero is enough.
    const auto mayEnter = [&](uint32_t basic, uint32_t charged) {
        Game().dic_SD_BasicRemainT_Sec.Set(FoxDen, basic);
        Game().dic_SD_ChargeRemainT_Sec.Set(FoxDen, charged);
        manager->Confirm_DungeonInfo(FoxDen);
        return Shown<Control_BossDungeonInfo>(Kind::UICon_Confirm_BossDungeonInfo)->Button_Go->TakesTouches;
    };
    EXPECT_TRUE(mayEnter(600, 0));
    EXPECT_TRUE(mayEnter(0, 600));
    EXPECT_FALSE(mayEnter(0, 0));
    manager->Confirm_DungeonInfo(Throne); // it is noon, and this dungeon is closed then
    EXPECT_FALSE(Shown<Control_BossDungeonInfo>(Kind::UICon_Confirm_BossDungeonInfo)->Button_Go->TakesTouches);
}

TEST_F(DungeonDetailsTest, ARaidIsEnteredByItsFloors) {
    constexpr int Goblin = 1, Harder = 1, FirstOfHarder = 4; // Harder: a difficulty
    const auto open = [&](int difficulty) {
        manager->Confirm_BossRaidInfo(Goblin, difficulty);
        return Shown<Control_BossRaidInfo>(Kind::UICon_Confirm_BossRaidInfo);
    };
    // Floors are numbered on through the difficulties, so a higher difficulty opens at its own
    // first floor and not at 1.
    EXPECT_EQ(open(Harder)->ClickedFloor, FirstOfHarder);
    // The same raid at the lowest difficulty, where the floors begin with 1.
    const auto details = open(0);
    EXPECT_EQ(details->Text_DungeonTitle_Floor->GetText(), "외눈 도깨비 대장 1층");
    me->level = 11;
    ASSERT_TRUE(Tap(&details->DungeonSubTab[1]->Object()));
    EXPECT_FALSE(details->Button_Go->TakesTouches);
    me->level = 12;
    // Without the news the open dialog would still show the button as it was for level 11.
    News::Tell(Refresh::Level);
    Sent().Clear();
    ASSERT_TRUE(Tap(&details->Button_Go->Object()));
    const auto request = Sent<CP_ENTER_BOSS_RAID>();
    EXPECT_EQ(std::pair(int(request.i32BossIndex), int(request.i32Floor)), std::pair(Goblin, 2));
}

TEST_F(DungeonDetailsTest, EachDifficultyOfTheWavesPaysForItself) {
    // Progress is kept by difficulty, counted from 1. Only the second has any, so the first tab
    // says 0 / 5 and the second 3 / 5.
    Game().dic_rankingDungeonRewardProgress.Set(2, 3);
    Game().rankingDungeonRemainEnterance = 2;
    manager->Confirm_DungeonInfo(Waves);
    const auto waves = Shown<Control_WaveDungeonInfo>(Kind::UICon_Confirm_WaveDungeonInfo);
    EXPECT_EQ(waves->Text_RewardProgress->GetText(), "0 / 5");
    waves->DungeonSubTab[1]->ClickFloor();
    EXPECT_EQ(waves->Text_RewardProgress->GetText(), "3 / 5");
    // With three rewards reached, the marks 0 to 2 are shown and mark 3 is not.
    EXPECT_TRUE(IsShown(waves->Img_Complete[2]));
    EXPECT_FALSE(IsShown(waves->Img_Complete[3]));
    EXPECT_EQ(waves->Text_BaseTime->GetText(), "2 / 3");
    ASSERT_TRUE(Tap(&waves->DungeonSubTab[3]->Object())); // the tab with the rewards of the ranking
    // This tab isn't a difficulty, so the one chosen before must stay chosen.
    EXPECT_EQ(waves->ClickedFloor, 2);
    waves->Close();
}

TEST_F(DungeonDetailsTest, ReachedScoresAreClaimedOneByOne) {
    // Each bit is a claimed reward, the lowest one the first. With 6000 points the second goal of
    // 5,000 is reached and not yet claimed, and the third is still out of reach.
    Game().DPSDungeonPersonalReward = 0b0001;
    Game().DPSDungeonMyTotalScore = 6000;
    manager->Confirm_DungeonInfo(StrawMen);
    const auto scores = Shown<Control_DPSDungeonInfo>(Kind::UICon_Confirm_DPSDungeonInfo);
    ASSERT_TRUE(Tap(&scores->DungeonSubTab[1]->Object()));
    const auto row = [&](int i) { return scores->infinitScroll->list_ListItem[i].As<ListItem_DPSReward>(); };
    EXPECT_EQ(row(1)->Text_GoalScore->GetText(), "5,000점");
    EXPECT_TRUE(IsShown(row(0)->Img_Complete[0])); // the reward was claimed
    EXPECT_TRUE(IsShown(row(1)->_eff_Complete));   // the reward can be claimed
    EXPECT_FALSE(IsShown(row(2)->_eff_Complete));  // the reward isn't reached yet
    Sent().Clear();
    row(1)->ClickListItem();
    const auto claim = Sent<CP_DPS_DUNGEON_REWARD>();
    // Rewards are numbered from 1 in the request, so row 1 asks for number 2, and for this one
    // only.
    EXPECT_EQ(std::tuple(int(claim._i32Type), int(claim._i32Index), int(claim._i32ReceiveType)),
              std::tuple(ToInt(DamageReward::Own), 2, DamageClaim::One));
}

TEST_F(DungeonDetailsTest, RewardsForWhatEachPlayerHasDoneAreToldInWords) {
    // Goes through every dungeon of both kinds in the tables, so one that is added later is tested
    // too. Both windows are closed at the end of each round, so the next one starts without them.
    for (const DungeonUITab kind : {DungeonUITab::Cooperate, DungeonUITab::Lawnessless})
        for (const auto& [dungeon, floors] :
             *TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfo(ToInt(kind))) {
            manager->Confirm_DungeonInfo(dungeon);
            const auto details = Shown<Control_DungeonInfo>(Kind::UICon_Confirm_DungeonInfo);
            details->ClickRewardList();
            const auto rewards = Shown<Control_DropItem>(Kind::UICon_Confirm_DropItem);
            // The number of the dungeon is printed on failure, as the loop would not tell
            // otherwise which one it was.
            EXPECT_TRUE(IsShown(rewards->_CooperateCon)) << dungeon;
            EXPECT_EQ(rewards->_Text_CooperateRewardTitle->GetText(), Floor(dungeon).strDungeon_MapName + " 보상");
            rewards->Close();
            details->Close();
        }
}

TEST_F(DungeonDetailsTest, DropsStandInSections) {
    constexpr int Mixed = 9003; // a list with materials, a group, potions, and two books of the same name
    constexpr int Plain = 9004; // a list of materials only
    constexpr int TigerValley = 5, NoList = 123, NoItem = 999999;
    manager->Confirm_DropItem(Mixed);
    const auto window = Shown<Control_DropItem>(Kind::UICon_Confirm_DropItem);
    const auto& sections = window->_ItemGroupAccordions;
    ASSERT_EQ(sections.Count(), 4);
    EXPECT_EQ(sections[3]->_Text_Label->GetText(), "무공 비급");
    EXPECT_FALSE(IsShown(sections[0]->_InfiniteScroll)) << "beside others it begins folded";
    sections[3]->Click_ArrowButton();
    // The two books share a name but not an index, and both must be kept.
    EXPECT_EQ(sections[3]->list_DropID_Etc, (List<int>{2101, 2102}));
    App::RunFrames(40);
    sections[1]->Click_ArrowButton();
    // The group is a single entry in the list but stands for several things, which the section
    // shows one by one.
    EXPECT_EQ(sections[1]->list_DropID_Etc.Count(), 4) << "what belongs to the group";

    // The window is filled again without being closed. Sections left from the longer list must
    // disappear, and one that stands alone begins unfolded.
    window->Open(Plain);
    App::RunFrames(40);
    EXPECT_TRUE(IsShown(sections[0]->_InfiniteScroll));
    EXPECT_FALSE(IsShown(sections[1]));
    sections[0]->Click_ArrowButton();
    App::RunFrames(40);
    EXPECT_FALSE(IsShown(sections[0]->_InfiniteScroll));

    // An empty place and an item that the tables don't know are dropped, so only the potion is
    // left.
    window->Open(List<int>{0, Potion, NoItem});
    EXPECT_EQ(window->list_DropID, List<int>{Potion});
    window->OpenCooperate(TigerValley);
    EXPECT_EQ(window->_Text_CooperateRewardTitle->GetText(), "호랑이 골짜기 보상");
    // With a list that doesn't exist there is nothing to show, and the window closes instead of
    // keeping its old content.
    window->Open(NoList);
    EXPECT_FALSE(IsShown(window));
}
