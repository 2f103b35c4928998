// The monster book: what hunting brings in is handed in for rewards; also its seasons and the book of kills.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Growth.h"
#include "game/records/MonsterKills.h"
#include "protocol/Collections.h"
#include "protocol/World.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_NPCBookInfo.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/books/ListItem_MonsterCon.h"
#include "ui/books/MonsterCollectInfoCon.h"
#include "ui/books/MonsterGroupInfoCon.h"
#include "ui/books/NpcBookCon.h"
#include "ui/books/SeasonMonsterInfoCon.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/dungeons/Control_DropItem.h"
#include "ui/dungeons/ListItem_DropItemAccordion.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/rewards/UICon_Confirm_StatReward.h"

namespace {
constexpr int HareTail = 3601;
constexpr int Hare = 1, Boar = 2; // rows of the book
constexpr int SeasonTab = 3;

class MonsterBookTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().bsystemmsg = true;
        Game()._curSeason = nullptr;
        Game()._seasonMonsterCollections.Clear();
        Game().monsterDogamGroupInfo = {};
        for (int group : {0, 1, 2, 50, 51, 100}) Game().monsterDogamGroupInfo.Add(group, false);
        Control_SeasonMonsterDogam::_rankupGroups.Clear();
        Control_SeasonMonsterDogam::_badgeGroups.Clear();
    }
    static _TextData_MonsterDogamInfo& Monster(int row) {
        return *TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo[row];
    }
    static void Complete(int row, bool isPaid) {
        Monster(row).iCollectedCount = Monster(row).iCollection_NeedCount;
        Monster(row).bReceive = isPaid;
    }
    void Open() {
        manager->UIOpen(enum_UICon::UICon_Book_NPC);
        App::RunFrames(Arrived);
        book = manager->Find<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC);
        ASSERT_TRUE(book);
        Sent().Clear();
    }
    Ref<ListItem_MonsterCon> Card(int place) {
        App::RunFrames(2);
        return book->InfinitScroll->list_ListItem[place].As<ListItem_MonsterCon>();
    }
    std::string Cards() {
        std::string cards;
        for (const Ref<ListItem>& row : book->InfinitScroll->list_ListItem)
            if (IsShown(row)) cards += std::to_string(row->DataKey) + " ";
        return cards;
    }
    // Groups 0 and 1 of the season have reached these grades.
    static SP_SEASON_MONSTER_COLLECTION Season(int first, int second) {
        SP_SEASON_MONSTER_COLLECTION packet;
        packet._i32Season = 1;
        packet._dwEndTime = 2'000'000'000;
        for (auto& state : packet._stSeasonMonsterCollection) state._ui16Season = 1;
        packet._stSeasonMonsterCollection[0]._ui16Step = static_cast<uint16_t>(first);
        packet._stSeasonMonsterCollection[0]._ui32Count = 4;
        packet._stSeasonMonsterCollection[1]._ui16Step = static_cast<uint16_t>(second);
        return packet;
    }

    Ref<UICon_Book_NPC> book;
};
} // namespace

TEST_F(MonsterBookTest, AMonsterIsCollectedAndGivesItsReward) {
    Own(HareTail, 0, 4);
    Open();
    EXPECT_EQ(Cards(), "1 2 3 4 5 ");
    EXPECT_TRUE(IsShown(book->SubTab_Badge[0]) && IsShown(Card(0)->Obj_MonsterBadge));
    EXPECT_FALSE(IsShown(Card(1)->Obj_MonsterBadge));
    ASSERT_TRUE(Tap(&Card(0)->Object()));
    const auto panel = book->Go_InfoCon;
    EXPECT_EQ(panel->Text_BtnText->GetText(), "수집하기 (3/3)");
    ASSERT_TRUE(Tap(panel->Obj_MonsterInfoTabSelected[1]->Parent()));
    EXPECT_TRUE(HasToast("UICon_Book_NPC.MonsterInfo.SujibFailed"));
    ASSERT_TRUE(Tap(&panel->Btn_RewardReceive->Object()));
    EXPECT_EQ(Sent<CP_MONSTER_DOGAM_INPUT>().iDogamIndex, Hare);

    SP_MONSTER_DOGAM_INPUT handedIn;
    handedIn.i32DogamIndex = Hare;
    handedIn.i32Count = 3;
    Arrives(handedIn);
    EXPECT_EQ(panel->Text_BtnText->GetText(), "보상 받기");
    EXPECT_TRUE(IsShown(Card(0)->_Obj_CompleteEff));
    ASSERT_TRUE(Tap(panel->Obj_MonsterInfoTabSelected[1]->Parent()));
    EXPECT_TRUE(IsShown(panel->Obj_MonsterInfo_DropList_ScrollView));
    ASSERT_TRUE(Tap(panel->Obj_MonsterInfoTabSelected[0]->Parent()));
    ASSERT_TRUE(Tap(&panel->Btn_RewardReceive->Object()));
    const auto request = Sent<CP_MONSTER_DOGAM_REWARD>();
    EXPECT_EQ(request.i32Type, RewardOf::OneMonster);
    EXPECT_EQ(request.i32DogamIndex, Hare);

    SP_MONSTER_DOGAM_REWARD paid;
    paid.i32DogamIndex = Hare;
    paid.i32Count = 3;
    Arrives(paid);
    EXPECT_EQ(book->Text_AreaProgress[0]->GetText(), "20%");
    EXPECT_EQ(book->Go_StatCon->Text_Process->GetText(), "1 / 5");
    EXPECT_FALSE(IsShown(book->SubTab_Badge[0]));
    book->Go_StatCon->ClickExceptCompletedItems();
    EXPECT_EQ(Cards(), "2 3 4 5 ");
    book->Go_StatCon->ClickExceptCompletedItems();
    EXPECT_EQ(Cards(), "1 2 3 4 5 ");
}

TEST_F(MonsterBookTest, TheFrameGoesWithTheMonster) {
    manager->Image_Select_DogamItem = SceneObject::Create("Frame", &manager->Object());
    Open();
    ASSERT_TRUE(Tap(&Card(0)->Object()));
    const auto hasFrame = [&](int place) {
        const Ref<SceneObject>& frame = manager->Image_Select_DogamItem;
        return IsShown(frame) && frame->Parent() == Ref<SceneObject>(&Card(place)->Object());
    };
    ASSERT_TRUE(hasFrame(0));
    // Scrolling gives the rows to other monsters.
    book->SetListItem(1, Card(0), true, 0);
    EXPECT_FALSE(hasFrame(0));
    book->SetListItem(0, Card(3), true, 0);
    EXPECT_TRUE(hasFrame(3));
}

TEST_F(MonsterBookTest, AWholeGroupGivesOneMore) {
    for (int row = 1; row <= 5; ++row) Complete(row, true);
    Open();
    const auto panel = book->Go_StatCon;
    EXPECT_TRUE(IsShown(book->MainTab_Badge[0]) && IsShown(book->SubTab_Badge[0]));
    ASSERT_TRUE(Tap(&panel->Btn_Completed->Object()));
    const auto request = Sent<CP_MONSTER_DOGAM_REWARD>();
    EXPECT_EQ(request.i32Type, RewardOf::WholeGroup);
    EXPECT_EQ(request.i32DogamIndex, 0);
    SP_MONSTER_DOGAM_REWARD paid;
    paid.i32Type = RewardOf::WholeGroup;
    paid.i32Reward = 1;
    Arrives(paid);
    EXPECT_EQ(panel->Text_Btn->GetText(), "보상 지급 완료");
    EXPECT_FALSE(panel->Btn_Completed->TakesTouches || IsShown(book->SubTab_Badge[0]));
}

TEST_F(MonsterBookTest, WhatIsDueShowsInTheMenuWhileTheBookIsClosed) {
    Open();
    book->Close();
    EXPECT_FALSE(book->MonsterBook_BadgeCheck(0));
    Own(HareTail);
    EXPECT_TRUE(book->MonsterBook_BadgeCheck(0));
    Game().inventoryItems_New.Clear();
    Complete(Boar, false);
    EXPECT_TRUE(book->MonsterBook_BadgeCheck(0));
    Complete(Boar, true);
    EXPECT_FALSE(book->MonsterBook_BadgeCheck(0));
    EXPECT_TRUE(book->MonsterBook_BadgeCheck(HareTail)); // it has just come
}

TEST_F(MonsterBookTest, FiveMonstersCanBeHuntTargets) {
    manager->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
    Game().listTargetHuntNPCIndexs = {2002, 2003, 2004, 2005, 2006};
    Open();
    Card(0)->ClickMonster();
    const auto panel = book->Go_InfoCon;
    panel->Click_TargetHunt_Add_CheckBox();
    EXPECT_FALSE(IsShown(panel->obj_CheckBox));
    Card(1)->ClickMonster();
    EXPECT_TRUE(IsShown(panel->obj_CheckBox));
    panel->Click_TargetHunt_Add_CheckBox();
    EXPECT_FALSE(IsShown(Card(1)->_Obj_HuntSelectEff));
    Card(0)->ClickMonster();
    panel->Click_TargetHunt_Add_CheckBox();
    EXPECT_TRUE(IsShown(panel->obj_CheckBox) && IsShown(Card(0)->_Obj_HuntSelectEff));
    Game().listTargetHuntNPCIndexs.Clear();
}

// The price is asked for again once the player has agreed.
TEST_F(MonsterBookTest, TheWayToAMonsterCosts) {
    const auto warp = SceneObject::Create("Warp")->AddComponent<Control_BookWarp>();
    Game().money = 0;
    warp->WarpSetting(Monster(6).iMonster_BookIndex);
    App::RunFrames(Arrived);
    ASSERT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Cost));
    Sent().Clear();
    warp->ConfirmRecive(true);
    EXPECT_TRUE(IsTold("재화가 부족합니다. (엽전 0 / "));
    Game().money = 1000;
    me->deadOrAlive = DeadOrAlive::DEAD;
    warp->ConfirmRecive(true);
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.Warp.1"));
    EXPECT_TRUE(Sent().Empty());
    me->deadOrAlive = DeadOrAlive::ALIVE;
    warp->ConfirmRecive(true);
    EXPECT_EQ(Sent<CP_Warp>().iWarpIndex, Monster(6).iWarp);
}

TEST_F(MonsterBookTest, ASeasonRises) {
    Arrives(Season(1, 2));
    EXPECT_FALSE(Control_SeasonMonsterDogam::HasBadge()) << "nothing was known before";
    Open();
    EXPECT_EQ(book->Text_MainTab[SeasonTab]->GetText(), "시즌1");
    book->ClickMainTab(SeasonTab);
    const auto season = book->_SeasonDogam;
    EXPECT_FALSE(IsShown(season->_EndSeasonBlocker));
    EXPECT_EQ(season->_AllStatText->GetText(), "근거리방어력 + 2\n최대 체력 + 35\n"); // 10 and 25
    EXPECT_EQ(book->Text_AreaProgress[0]->GetText(), "25%");                          // 3 of 12

    Arrives(Season(2, 2));
    EXPECT_TRUE(IsShown(book->SubTab_Badge[0]) && IsShown(book->MainTab_Badge[SeasonTab]));
    EXPECT_TRUE(IsShown(Card(0)->Obj_MonsterBadge) && IsShown(Card(0)->_Obj_CompleteEff));
    Card(0)->ClickMonster();
    EXPECT_FALSE(Control_SeasonMonsterDogam::HasBadge() || IsShown(Card(0)->Obj_MonsterBadge));
    const std::string text = season->_MonsterInfoCon->_MonsterInfoText->GetText();
    EXPECT_NE(text.find("[도감 단계]: 2"), text.npos);
    EXPECT_NE(text.find("[다음 단계까지]: 4 / 100"), text.npos);
    EXPECT_EQ(season->_MonsterInfoCon->_CurRewardText->GetText(), "최대 체력 + 25");
    EXPECT_EQ(season->_MonsterInfoCon->_NextRewardText->GetText(), "최대 체력 + 50");

    Arrives(Season(3, 2));
    EXPECT_TRUE(IsShown(Card(0)->Obj_FrameComplete));
    EXPECT_TRUE(season->_MonsterInfoCon->Object().ActiveInHierarchy()) << "the player goes on reading";
    EXPECT_NE(season->_MonsterInfoCon->_MonsterInfoText->GetText().find("[도감 단계]: 3"), text.npos);
    auto next = Season(1, 1);
    for (auto& state : next._stSeasonMonsterCollection) state._ui16Season = 2;
    Control_SeasonMonsterDogam::_badgeGroups.Clear();
    Arrives(next);
    EXPECT_FALSE(Control_SeasonMonsterDogam::HasBadge()) << "another season begins anew";
}

// Items of all grades add up.
TEST_F(MonsterBookTest, SeasonRewardsAreSummedUp) {
    auto packet = Season(0, 0);
    packet._stSeasonMonsterCollection[2]._ui16Step = 2;
    Arrives(packet);
    Open();
    book->ClickMainTab(SeasonTab);
    Card(2)->ClickMonster();
    const auto panel = book->_SeasonDogam->_MonsterInfoCon;
    std::string items;
    for (const auto& icon : panel->_CurRewardItems)
        if (IsShown(icon)) items += fmt::format("{}x{} ", icon->index, icon->UpOrCnt);
    EXPECT_EQ(items, "2001x30 3901x1 ");
    Card(0)->ClickMonster();
    EXPECT_FALSE(IsShown(panel->_CurRewardCon));
    EXPECT_TRUE(IsShown(panel->_NextRewardCon));
}

TEST_F(MonsterBookTest, LongNamesAreBroken) {
    Open();
    const std::pair<const char*, const char*> cases[]{{"산토끼", "산토끼"},
                                                      {"일곱글자이름임", "일곱글자이\n름임"},
                                                      {"어린\n구미호", "어린\n구미호"},
                                                      {"외눈\n대장", "외눈 대장"}};
    for (const auto& [name, shown] : cases) {
        Card(0)->SetMonster("Monster_Hare", name, Monster(Hare));
        EXPECT_EQ(Card(0)->Text_MonsterName->GetText(), shown);
    }
}

TEST_F(MonsterBookTest, KillsLeadToLevels) {
    constexpr int HareNpc = 2001;
    const auto kills = [](int count) {
        SP_MONSTER_COLLECTION packet;
        packet._i32NpcIndex = HareNpc;
        packet._i32HuntCount = count;
        Arrives(packet);
    };
    MonsterKills::Forget();
    kills(48); // what is known from the start is no news
    Open();
    EXPECT_FALSE(IsShown(book->Badge_KillBook));
    kills(49);
    EXPECT_FALSE(IsShown(book->Badge_KillBook));
    kills(50);
    EXPECT_TRUE(IsShown(book->Badge_KillBook));

    ASSERT_TRUE(Tap(book->Badge_KillBook->Parent()));
    EXPECT_FALSE(IsShown(book->Badge_KillBook)) << "it is looked at";
    const Listitem_NpcBookInfo& hare = *book->KillBook->InfoCon;
    EXPECT_EQ(hare.Text_CurLevel->GetText() + hare.Text_NextLevel->GetText(), "Lv.3Lv.4");
    EXPECT_EQ(hare.Text_CurStat[0]->GetText() + "/" + hare.Text_NextStat[0]->GetText(), "20/30");
    EXPECT_EQ(hare.Text_RemainProgress->GetText(), "다음 단계까지 처치 : 150");
    kills(1000);
    EXPECT_FALSE(IsShown(hare.NextCon));
    EXPECT_EQ(hare.Text_RemainProgress->GetText(), "다음 단계까지 처치 :  -");
}

TEST_F(MonsterBookTest, TheKillBookTellsWhatAMonsterDrops) {
    Open();
    ASSERT_TRUE(Tap(book->Badge_KillBook->Parent()));
    const auto press = [this] {
        Tap(&book->KillBook->InfoCon->Button_Exhibit->Object());
        App::RunFrames(Arrived);
        return manager->IsUIConActive(enum_UICon::UICon_Confirm_DropItem);
    };
    EXPECT_FALSE(press()) << "its page isn't full";
    EXPECT_TRUE(HasToast("UICon_Book_NPC.MonsterInfo.SujibFailed"));
    Complete(Hare, false);
    book->KillBook->ShowAgain();
    ASSERT_TRUE(press());
    const auto drops = Shown<Control_DropItem>(enum_UICon::UICon_Confirm_DropItem);
    EXPECT_TRUE(drops->_ItemGroupAccordions[0]->list_DropID_Etc.Contains(HareTail));
}

TEST_F(MonsterBookTest, TheKillBookLeadsIntoDungeons) {
    constexpr int FrostWolf = 2020;
    Open();
    ASSERT_TRUE(Tap(book->Badge_KillBook->Parent()));
    const auto& entries = TextDataHolder::GetTextData_NPCBookInfo();
    Listitem_NpcBookInfo& wolf = *book->KillBook->InfoCon;
    wolf.NpcInfoSetting(*entries.m_dicTextData_NPCBookInfo[entries.m_dicTextData_NPCBookInfo_Mapping[FrostWolf]]);
    ASSERT_TRUE(Tap(&wolf.Button_Warp->Object()));
    App::RunFrames(Arrived);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Dungeon));
}

TEST_F(MonsterBookTest, AStatIsShownAsReward) {
    Open();
    SP_MONSTER_DOGAM_REWARD paid;
    paid.i32DogamIndex = Boar;
    paid.i32Count = 3;
    Arrives(paid);
    App::RunFrames(Arrived);
    const auto popup = Shown<UICon_Confirm_StatReward>(enum_UICon::UICon_Confirm_StatReward);
    ASSERT_TRUE(popup);
    EXPECT_TRUE(IsShown(popup->Obj_Stats[0]));
    EXPECT_NE(popup->Text_StatCount[0]->GetText().find(std::to_string(Monster(Boar).iReward_Count)), std::string::npos);
}
