// The monster book: what hunting brings in is handed in for rewards.
#include "ui/books/MonsterBookFixture.h"

#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/MonsterKills.h"
#include "protocol/Collections.h"
#include "protocol/World.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/books/MonsterCollectInfoCon.h"
#include "ui/books/MonsterGroupInfoCon.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/MenuDot.h"
#include "ui/hud/screen/TargetHunt.h"
#include "ui/rewards/UICon_Confirm_StatReward.h"

using MonsterBookTest = MonsterBookFixture;

// Follows one monster through two exchanges with the server: first the items are handed in, then
// the reward is asked for. Each tap merely sends a request; the window moves on when the answer
// arrives, so the answers have to come in this order.
TEST_F(MonsterBookTest, AMonsterIsCollectedAndGivesItsReward) {
    OwnSome(HareTail, 4);
    Open();
    EXPECT_EQ(Cards(), "1 2 3 4 5 ");
    EXPECT_TRUE(IsShown(book->SubTab_Badge[0]) && IsShown(Card(0)->Obj_MonsterBadge));
    EXPECT_FALSE(IsShown(Card(1)->Obj_MonsterBadge));
    ASSERT_TRUE(Tap(&Card(0)->Object()));
    const auto panel = book->Go_InfoCon;
    // Four tails are in the bag but three are needed, and the button counts no further than the
    // need.
    EXPECT_EQ(panel->Text_BtnText->GetText(), "수집하기 (3/3)");
    // The tab of drops stays shut until the monster is collected, so this tap brings a toast. The
    // same tap succeeds further down, after the tails have been handed in.
    ASSERT_TRUE(Tap(panel->Obj_MonsterInfoTabSelected[MonsterCollectInfoCon::Drops]->Parent()));
    EXPECT_TRUE(HasToast("UICon_Book_NPC.MonsterInfo.SujibFailed"));
    ASSERT_TRUE(Tap(&panel->Btn_RewardReceive->Object()));
    EXPECT_EQ(Sent<CP_MONSTER_DOGAM_INPUT>().iDogamIndex, Hare);

    SP_MONSTER_DOGAM_INPUT handedIn;
    handedIn.i32DogamIndex = Hare;
    // Three is the whole need of the hare, so this one answer completes it and the button turns
    // from collecting to the reward.
    handedIn.i32Count = 3;
    Arrives(handedIn);
    EXPECT_EQ(panel->Text_BtnText->GetText(), "보상 받기");
    EXPECT_TRUE(IsShown(Card(0)->_Obj_CompleteEff));
    ASSERT_TRUE(Tap(panel->Obj_MonsterInfoTabSelected[MonsterCollectInfoCon::Drops]->Parent()));
    EXPECT_TRUE(IsShown(panel->Obj_MonsterInfo_DropList_ScrollView));
    ASSERT_TRUE(Tap(panel->Obj_MonsterInfoTabSelected[MonsterCollectInfoCon::Information]->Parent()));
    ASSERT_TRUE(Tap(&panel->Btn_RewardReceive->Object()));
    const auto request = Sent<CP_MONSTER_DOGAM_REWARD>();
    EXPECT_EQ(request.i32Type, RewardOf::OneMonster);
    EXPECT_EQ(request.i32DogamIndex, Hare);

    SP_MONSTER_DOGAM_REWARD paid;
    paid.i32DogamIndex = Hare;
    paid.i32Count = 3;
    Arrives(paid);
    // One paid monster out of the five in the group: 1 / 5 is 20%.
    EXPECT_EQ(book->Text_AreaProgress[0]->GetText(), "20%");
    EXPECT_EQ(book->Go_StatCon->Text_Process->GetText(), "1 / 5");
    EXPECT_FALSE(IsShown(book->SubTab_Badge[0]));
    // The call works as a switch: the first one hides the finished hare, the second brings it
    // back.
    book->Go_StatCon->ClickExceptCompletedItems();
    EXPECT_EQ(Cards(), "2 3 4 5 ");
    book->Go_StatCon->ClickExceptCompletedItems();
    EXPECT_EQ(Cards(), "1 2 3 4 5 ");
}

TEST_F(MonsterBookTest, WhatComesIntoTheBagCanBeHandedInAtOnce) {
    Open();
    ASSERT_TRUE(Tap(&Card(0)->Object()));
    const auto panel = book->Go_InfoCon;
    EXPECT_FALSE(IsShown(Card(0)->Obj_MonsterBadge) || IsShown(panel->Obj_CollectBadge));
    // Two tails are fewer than the three needed, yet the badges light, because a part can be
    // handed in too.
    OwnSome(HareTail, 2);
    News::Tell(Refresh::Items);
    EXPECT_TRUE(IsShown(Card(0)->Obj_MonsterBadge) && IsShown(panel->Obj_CollectBadge));
    EXPECT_EQ(panel->Text_BtnText->GetText(), "수집하기 (2/3)");
}

TEST_F(MonsterBookTest, APaperNamesThePageThatBringsIt) {
    constexpr int TigerHunter = 2085;
    EXPECT_EQ(TextDataHolder::GetTextData_ItemInfo().Find(TigerHunter)->GetDeed(),
              "사냥 도감의 '110~150레벨 던전' 쪽을 다 채우면 받는다.");
}

TEST_F(MonsterBookTest, TheFrameGoesWithTheMonster) {
    // There is one frame for all cards. It belongs to the manager and is hung below the card of
    // the chosen monster, so the test puts one there before the window opens.
    manager->Image_Select_DogamItem = SceneObject::Create("Frame", &manager->Object());
    Open();
    ASSERT_TRUE(Tap(&Card(0)->Object()));
    // Being shown isn't enough: the frame must also hang below the right card. It is read from the
    // manager anew at each call, since it moves between the checks.
    const auto hasFrame = [&](int place) {
        const Ref<SceneObject>& frame = manager->Image_Select_DogamItem;
        return IsShown(frame) && frame->Parent() == Ref<SceneObject>(&Card(place)->Object());
    };
    ASSERT_TRUE(hasFrame(0));
    // While the player scrolls, the same rows show other monsters.
    book->SetListItem(1, Card(0), true, 0);
    EXPECT_FALSE(hasFrame(0));
    // The first number is the monster's place in the list, and the card is whichever row shows it
    // now. The chosen monster 0 turns up on the fourth card, and the frame has to follow it there.
    book->SetListItem(0, Card(3), true, 0);
    EXPECT_TRUE(hasFrame(3));
}

TEST_F(MonsterBookTest, AWholeGroupGivesOneMore) {
    constexpr int OfGroup = 5; // the first rows form a group
    // Each of the five is already paid, so the badges below can't come from a single monster and
    // must come from the group's own reward.
    for (int row = 1; row <= OfGroup; ++row) Complete(row, true);
    Open();
    const auto panel = book->Go_StatCon;
    EXPECT_TRUE(IsShown(book->MainTab_Badge[0]) && IsShown(book->SubTab_Badge[0]));
    ASSERT_TRUE(Tap(&panel->Btn_Completed->Object()));
    const auto request = Sent<CP_MONSTER_DOGAM_REWARD>();
    EXPECT_EQ(request.i32Type, RewardOf::WholeGroup);
    // For a whole group the same field carries the number of the group, here 0, and not a row of
    // the book as it does for one monster.
    EXPECT_EQ(request.i32DogamIndex, 0);
    SP_MONSTER_DOGAM_REWARD paid;
    paid.i32Type = RewardOf::WholeGroup;
    paid.i32Reward = 1;
    Arrives(paid);
    EXPECT_EQ(panel->Text_Btn->GetText(), "보상 지급 완료");
    EXPECT_FALSE(panel->Btn_Completed->TakesTouches || IsShown(book->SubTab_Badge[0]));
}

TEST_F(MonsterBookTest, WhatIsDueShowsInTheMenuWhileTheBookIsClosed) {
    MonsterKills::Forget();
    // The dot is found by the window that its rule names. The search may end without a match, so
    // this is checked before the dot is used.
    const auto dot = std::ranges::find(MenuDot::All(), enum_UICon::UICon_Book_NPC, &MenuDot::Rule::Window);
    ASSERT_NE(dot, MenuDot::All().end());
    EXPECT_FALSE(dot->IsLit());
    Own(HareTail);
    EXPECT_TRUE(dot->IsLit());
    // Takes the tail away again, so that the light in the next check can come from the boar's
    // waiting reward alone.
    Game().inventoryItems_New.Clear();
    // Complete writes the progress straight into the game's state, and the book is never opened
    // here. The dot has to work out its answer from that state whenever it is asked.
    Complete(Boar, false);
    EXPECT_TRUE(dot->IsLit()) << "its reward waits";
    Complete(Boar, true);
    EXPECT_FALSE(dot->IsLit());
}

TEST_F(MonsterBookTest, FiveMonstersCanBeHuntTargets) {
    BringMainScreen();
    // The list belongs to the game and not to the window, so it is emptied before the test fills
    // it and again at the end.
    Game().listTargetHuntNPCIndexs.Clear();
    // As many monsters as the player may mark, without the hare.
    for (int row = Boar; row < Boar + TargetHunt::MostTargets; ++row)
        Game().listTargetHuntNPCIndexs.Add(Monster(row).iMonster_npcIndex);
    Open();
    Card(0)->ClickMonster();
    const auto panel = book->Go_InfoCon;
    // All places are taken by other monsters, so the tick for the hare is refused and the box
    // stays empty.
    panel->Click_TargetHunt_Add_CheckBox();
    EXPECT_FALSE(IsShown(panel->obj_CheckBox));
    Card(1)->ClickMonster();
    EXPECT_TRUE(IsShown(panel->obj_CheckBox));
    // The boar is among the targets, so the same click takes it off. That frees one place, and the
    // hare, refused above, is accepted below.
    panel->Click_TargetHunt_Add_CheckBox();
    EXPECT_FALSE(IsShown(Card(1)->_Obj_HuntSelectEff));
    Card(0)->ClickMonster();
    panel->Click_TargetHunt_Add_CheckBox();
    EXPECT_TRUE(IsShown(panel->obj_CheckBox) && IsShown(Card(0)->_Obj_HuntSelectEff));
    Game().listTargetHuntNPCIndexs.Clear();
}

// When the player agrees, the window checks again whether he can pay.
TEST_F(MonsterBookTest, TheWayToAMonsterCosts) {
    constexpr int FarAway = 6;
    const auto warp = SceneObject::Create("Warp")->AddComponent<Control_BookWarp>();
    Game().money = 0;
    warp->WarpSetting(Monster(FarAway).iMonster_BookIndex);
    App::RunFrames(Arrived);
    ASSERT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Cost));
    // From here on nothing may be sent until the last call. The check for an empty list further
    // down therefore covers both refusals, the one for money and the one for death.
    Sent().Clear();
    // Stands for the player's yes in the cost window. It is called three times with one obstacle
    // fewer each time: no money, then dead, then neither.
    warp->ConfirmRecive(true);
    // The expected text stops before the price, so the test doesn't depend on what the table asks
    // for this way.
    EXPECT_TRUE(IsTold("재화가 부족합니다. (엽전 0 / "));
    Game().money = 1000;
    me->deadOrAlive = DeadOrAlive::DEAD;
    warp->ConfirmRecive(true);
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.Warp.1"));
    EXPECT_TRUE(Sent().Empty());
    me->deadOrAlive = DeadOrAlive::ALIVE;
    warp->ConfirmRecive(true);
    EXPECT_EQ(Sent<CP_Warp>().iWarpIndex, Monster(FarAway).iWarp);
}

TEST_F(MonsterBookTest, LongNamesAreBroken) {
    Open();
    // Three letters stay as they are, and seven are broken after the fifth. A name that brings its
    // own break keeps it at 2 + 3 letters, but at 2 + 2 the break becomes a space.
    const std::pair<const char*, const char*> cases[]{{"산토끼", "산토끼"},
                                                      {"일곱글자이름임", "일곱글자이\n름임"},
                                                      {"어린\n구미호", "어린\n구미호"},
                                                      {"외눈\n대장", "외눈 대장"}};
    for (const auto& [name, shown] : cases) {
        Card(0)->SetMonster("Monster_Hare", name, Monster(Hare));
        EXPECT_EQ(Card(0)->Text_MonsterName->GetText(), shown);
    }
}

TEST_F(MonsterBookTest, AStatIsShownAsReward) {
    Open();
    // The answer comes without a request before it, because the popup depends on the answer alone.
    SP_MONSTER_DOGAM_REWARD paid;
    paid.i32DogamIndex = Boar;
    paid.i32Count = 3;
    Arrives(paid);
    App::RunFrames(Arrived);
    const auto popup = Shown<UICon_Confirm_StatReward>(enum_UICon::UICon_Confirm_StatReward);
    ASSERT_TRUE(popup);
    EXPECT_TRUE(IsShown(popup->Obj_Stats[0]));
    // The label holds more than the bare number, so the count is looked for inside its text.
    EXPECT_NE(popup->Text_StatCount[0]->GetText().find(std::to_string(Monster(Boar).iReward_Count)), std::string::npos);
}
