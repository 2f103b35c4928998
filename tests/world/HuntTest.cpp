// Automatic hunting: whom it chooses, where it goes, and whom it leaves alone.
#include "world/ControlTest.h"

#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "map/MapInfo.h"
#include "protocol/World.h"
#include "tables/TableReader.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/control/Journey.h"

class HuntTest : public ControlTest {
protected:
    void SetUp() override {
        ControlTest::SetUp();
        hunt = Game().autoPlay;
    }
    // The id of whatever the hunt would fight or pick up next; 0 for nothing.
    uint32_t Next() { return hunt->FindTarget_New(true) ? control->GetClickedTarget()->unique : 0; }
    // Long ways are only found over the tiles of a map. Here all tiles are free.
    static void LoadGround() {
        constexpr int Width = 256;
        Game().AllTiles = List<const Tile*>::Sized(Width * Width);
        Game().BoundSizeX = Width;
    }
    // Lets the character walk, while the server confirms each step.
    void WalkFor(int seconds) {
        constexpr int Tenths = 10;
        for (int i = 0; i < seconds * Tenths; ++i) {
            Pass(1.f / Tenths);
            own->SetServerPosition(own->curtilexy);
        }
    }
    // The story asks for some hares, which live at this place.
    QuestData_Main& StoryWantsHares(const List<int>& place) {
        LoadGround();
        own->_Job = JOB_TYPE::SWORDMAN;
        quest.iQuest_Index = Story;
        quest.iQuest_GoalLocationMapIDX = Game().MyMapIndex;
        quest.iQuest_GoalLocation1 = place;
        QuestTargetInfo goal;
        goal.iQuest_Goal_Type = ToInt(GoalType::Kill);
        for (int job = ToInt(JOB_TYPE::SWORDMAN); job < ToInt(JOB_TYPE::COUNT); ++job)
            goal.iQuest_Goal_Target.Add(HareKind); // the same goal for each class
        goal.iQuest_Goal_Var = Wanted;
        quest.List_QuestTarget.Add(goal);
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Set(Story, &quest);
        Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = Story;
        return *Game().mainQuest;
    }
    static void Prefers(Settings::Targeting kind) {
        SettingsArrive();
        Settings::ComesFirst(kind).Write(1);
    }
    // Adds another kind of monster than hares, which the story doesn't ask for.
    void Know(NpcType type) {
        other = row;
        other.iNPC_Index = OtherKind;
        other.iNPC_Type = ToInt(type);
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(OtherKind, &other);
    }

    static constexpr int Story = 2, Side = 3, Wanted = 5; // two quests, and how many hares the first one wants
    static constexpr int OtherKind = 9998;
    static constexpr int FirstTurn = 100 + Journey::Leg; // where the first part of a long way to the east ends
    Ref<AutoPlay> hunt;
    _TextData_QuestInfo_New quest;
    _TextData_NPCInfo_New other;
};

TEST_F(HuntTest, TheHuntLeadsToTheMonstersOfTheStoryAndPastStrawMen) {
    constexpr uint32_t StrawMan = 12, Prey = 13;
    Know(NpcType::TrainingDummy);
    QuestData_Main& story = StoryWantsHares({130, 100});
    Appears(StrawMan, {102, 100}, OtherKind);
    EXPECT_EQ(Next(), StrawMan) << "who trains may strike it";
    story.bProgress = true;
    EXPECT_EQ(Next(), 0u);
    hunt->StartAutoPlay();
    Pass(6);
    EXPECT_EQ(own->curtilexy, Int3(FirstTurn, 100))
        << "on the way to the monsters, which the server has to hear of first";
    story.iGoalCnt1 = Wanted;
    Hare(Prey, own->curtilexy.X + 2, 100);
    EXPECT_EQ(Next(), Prey);
    hunt->StopAutoPlay();
}

TEST_F(HuntTest, ByHandStrawMenComeLastUnlessAQuestAsksForThem) {
    constexpr uint32_t StrawMan = 12, Fox = 13;
    Know(NpcType::Monster);
    row.iNPC_Type = ToInt(NpcType::TrainingDummy);
    QuestData_Main& story = StoryWantsHares({104, 100}); // which are straw men here
    Hare(StrawMan, 102, 100);
    Appears(Fox, {106, 100}, OtherKind);
    for (const bool isAskedFor : {false, true}) {
        story.bProgress = isAskedFor;
        control->ClearAllAction();
        ASSERT_TRUE(control->SelectNearest());
        EXPECT_EQ(control->GetClickedTarget()->unique, isAskedFor ? StrawMan : Fox);
    }
}

// On the way to the next hare, the character may come past foxes.
TEST_F(HuntTest, AHuntForAQuestKeepsToItsMonsters) {
    constexpr uint32_t FarFox = 11, NearFox = 12, Prey = 13;
    const Int3 whereHaresLive(95, 100), elsewhere(120, 100); // where the player has walked by hand
    Know(NpcType::Monster);
    StoryWantsHares({90, 100}).bProgress = true;
    Game().vecSavePos = whereHaresLive;
    Appears(FarFox, {106, 100}, OtherKind);
    EXPECT_EQ(Next(), 0u) << "away from where hares live";
    Field().dic_Attacker.Set(FarFox, 1);
    EXPECT_EQ(Next(), FarFox) << "it bites";
    Field().dic_Attacker.Clear();
    Appears(NearFox, {101, 100}, OtherKind);
    EXPECT_EQ(Next(), NearFox) << "until another hare comes";
    Hare(Prey, 110, 100);
    EXPECT_EQ(Next(), Prey);
    for (const uint32_t gone : {Prey, NearFox}) Field().liveFieldDic.Remove(gone);

    Game().vecSavePos = elsewhere;
    EXPECT_EQ(Next(), FarFox) << "the player has gone elsewhere himself";
    Game().vecSavePos = whereHaresLive;
    EXPECT_EQ(Next(), 0u);
    Game().mainQuest->iGoalCnt1 = Wanted;
    EXPECT_EQ(Next(), FarFox) << "there are enough";
}

TEST_F(HuntTest, InADailyDungeonThoseComeFirstWhoWinIt) {
    constexpr int Dungeon = 900, Floor = 1, Nowhere = 0;
    constexpr uint32_t NearHare = 11, FarFox = 12;
    Know(NpcType::Monster);
    auto& floor = *NewRow<_TextData_DailyDungeon>();
    floor.iDungeon_MapIndex = Game().MyMapIndex;
    floor.ClearType = DailyDungeon_Type::Target_Kill;
    floor.iDungeon_ClearTarget = OtherKind;
    TextDataHolder::GetTextData_DailyDungeon().dic_DailyDungeon.Ensure(Dungeon).Set(Floor, &floor);
    Prefers(Settings::Targeting::AutoBattlePriority_QuestNpc);
    Hare(NearHare, 102, 100);
    Appears(FarFox, {106, 100}, OtherKind);
    for (const auto& [dungeon, first] : {std::pair{Nowhere, NearHare}, {Dungeon, FarFox}}) {
        Game().dungeonCurID = dungeon;
        Game().dungeonCurFloor = Floor;
        EXPECT_EQ(Next(), first);
    }
}

TEST_F(HuntTest, AfterASideQuestTheHuntGoesOnForTheStory) {
    StoryWantsHares({140, 100}).bProgress = true;
    _TextData_QuestInfo_New sideQuest = quest;
    sideQuest.iQuest_Index = Side;
    sideQuest.iQuest_GoalLocation1 = {100, 100};
    TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Set(Side, &sideQuest);
    const auto story = Game().mainQuest, side = std::make_shared<QuestData_Main>();
    side->iQuestIndex = Side;
    side->bProgress = true;
    Game().dic_RegistSubQuestData.Set(Side, side);
    Game().vecSavePos = {100, 100};
    EXPECT_EQ(hunt->TurnToQuest(), side);
    side->iGoalCnt1 = Wanted;
    EXPECT_EQ(hunt->TurnToQuest(), story);
    story->iGoalCnt1 = Wanted;
    EXPECT_FALSE(hunt->TurnToQuest());

    story->iGoalCnt1 = side->iGoalCnt1 = 0;
    quest.List_QuestTarget[0].iQuest_Goal_Var = 1;
    Game().vecSavePos = {100, 100};
    EXPECT_EQ(hunt->TurnToQuest(), side);
    side->iGoalCnt1 = Wanted;
    EXPECT_FALSE(hunt->TurnToQuest()) << "a single foe is the player's own";
}

TEST_F(HuntTest, WhatIsRarestIsPickedUpFirst) {
    constexpr int Pill = 501, Fan = 502;
    constexpr uint32_t NearPill = 20, FarFan = 21;
    _TextData_ItemInfo_New pill, fan;
    for (const auto& [kind, index, rank] : {std::tuple(&pill, Pill, 1), {&fan, Fan, 5}}) {
        kind->iItem_Index = index;
        kind->iItem_ItemRank = rank;
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(index, kind);
    }
    Drops(NearPill, {101, 100}, Pill);
    Drops(FarFan, {106, 100}, Fan);
    Pass(1);
    EXPECT_TRUE(hunt->AppointItem());
    EXPECT_EQ(control->GetClickedTarget()->unique, FarFan);
}

TEST_F(HuntTest, HuntingTakesTheBestTargetAndLeavesUnreachableOnesAlone) {
    constexpr uint32_t Far = 8, Near = 9;
    Hare(Far, 108, 100);
    Hare(Near, 104, 100);
    EXPECT_EQ(Next(), Near);
    Field().dic_Attacker.Set(Far, 1.f);
    Prefers(Settings::Targeting::AutoBattlePriority_AttackNpc);
    EXPECT_EQ(Next(), Far) << "who attacks comes first";

    hunt->PathFailed();
    EXPECT_EQ(Next(), Near);
    Pass(3.1);
    EXPECT_EQ(Next(), Far) << "tried again";
}

TEST_F(HuntTest, HuntingWandersWhereNobodyIsToBeHunted) {
    const Ref<NPC> near = Hare(9, 104, 100);
    ASSERT_EQ(Next(), near->unique);
    row.iNPC_Type = ToInt(NpcType::Peaceful);
    EXPECT_EQ(Next(), 0u) << "townspeople";
    row.iNPC_Type = ToInt(NpcType::Tree);
    control->SetClickedTarget_New(near); // a tree can't be fought, and must not hold the hunt up
    hunt->StartAutoPlay();
    Pass(3);
    EXPECT_NE(own->curtilexy, Int3(100, 100));
    EXPECT_TRUE(hunt->StopAutoPlay());
    EXPECT_FALSE(hunt->StopAutoPlay());
    EXPECT_EQ(control->GetFinalDest(), Int3());
}

// This also holds after the character has stepped aside from a blow, which ends what he was doing.
TEST_F(HuntTest, WhomThePlayerPressesIsFoughtUntilHeFalls) {
    const Ref<NPC> pressed = Hare(8, 108, 100), near = Hare(9, 103, 100);
    EXPECT_EQ(Next(), near->unique);
    control->ProcessObjClick_FromOut(pressed);
    EXPECT_EQ(Next(), pressed->unique);
    control->ProcessTileClick({101, 100});
    EXPECT_EQ(Next(), pressed->unique);
    control->ProcessObjClick_FromOut(near);
    EXPECT_EQ(Next(), near->unique);
    control->ProcessObjClick_FromOut(pressed);
    pressed->deadOrAlive = DeadOrAlive::DEAD;
    EXPECT_EQ(Next(), near->unique);
}

TEST_F(HuntTest, APressCountsMoreThanTheListOfPrey) {
    constexpr uint32_t Fox = 8, Prey = 9;
    Know(NpcType::Monster);
    Game().listTargetHuntNPCIndexs.Add(HareKind);
    Appears(Fox, {103, 100}, OtherKind);
    Hare(Prey, 108, 100);
    EXPECT_EQ(Next(), Prey);
    control->ProcessObjClick_FromOut(Field().liveFieldDic[Fox]);
    control->ProcessTileClick({101, 100});
    EXPECT_EQ(Next(), Fox);
}

TEST_F(HuntTest, HuntingDoesntStandStillBeforeTheOnlyMonster) {
    const Int3 prey(106, 100);
    Hare(8, prey.X, prey.Y);
    constexpr int Away = 3; // the distance of the walls around the hare
    for (int x = -Away; x <= Away; ++x)
        for (int y = -Away; y <= Away; ++y)
            if (std::max(std::abs(x), std::abs(y)) == Away) Wall({prey.X + x, prey.Y + y});
    hunt->StartAutoPlay();
    Pass(2.5);
    EXPECT_NE(own->curtilexy, Int3(100, 100)) << "it looks elsewhere";
    EXPECT_TRUE(hunt->AppointNextTarget(nullptr, true)) << "by hand it can be chosen at once";
}

TEST_F(HuntTest, AHuntOnHorsebackGetsOffForItsPrey) {
    Hare(8, 104, 100);
    Game().listMapae_RegistData = {1};
    own->SetRide(Character::Rides, 1);
    hunt->StartAutoPlay();
    Pass(0.5);
    EXPECT_FALSE(control->AttackButtonStatus());
    Game().networkProcess->ReceiveMyRide(SP_MyRide()); // the server says that he has dismounted
    Pass(2);
    EXPECT_FALSE(own->IsHorse());
    EXPECT_TRUE(AutoPlay::IsOn() && control->AttackButtonStatus());
    hunt->StopAutoPlay();
}

TEST_F(HuntTest, AWalkGoesOnAfterAFightDuringWhichItsPlayerRead) {
    LoadGround();
    bool isReading = false, hasArrived = false;
    ASSERT_TRUE(Journey::To({120, 100}, [&] { hasArrived = true; }, {.Waits = [&] { return isReading; }}));
    WalkFor(1);
    isReading = true;
    WalkFor(1);
    const Int3 stopped = own->curtilexy;
    WalkFor(12);
    EXPECT_EQ(own->curtilexy, stopped) << "nobody walks on behind a window";
    EXPECT_LT(stopped.X, FirstTurn) << "not even to the next turn";
    const Ref<NPC> hare = Hare(8, stopped.X, 104);
    control->SetClickedTarget_New(hare); // it attacks him, so he strikes back
    isReading = false;
    WalkFor(2);
    EXPECT_EQ(own->curtilexy, stopped);
    control->CheckAndRemoveTarget(hare->unique);
    WalkFor(14);
    EXPECT_TRUE(hasArrived);
}

TEST_F(HuntTest, NobodyComesToHisFoeBehindAWindow) {
    LoadGround();
    bool isOpen = true, hasArrived = false;
    const auto isNear = [this] { return own->curtilexy.X >= 104; };
    ASSERT_TRUE(Journey::To({120, 100}, [&] { hasArrived = true; },
                            {.Waits = [&] { return isOpen && isNear(); }, .IsFarEnough = isNear}));
    WalkFor(5);
    EXPECT_TRUE(isNear());
    EXPECT_FALSE(hasArrived);
    isOpen = false;
    WalkFor(1);
    EXPECT_TRUE(hasArrived);
}

// After a refused blow nothing would happen any more, and the hunt would stand still for minutes.
TEST_F(HuntTest, HuntingGoesOnPastWhoIsSpared) {
    MapInfo& map = EnterMap();
    constexpr uint32_t Prey = 8, Player = 9;
    Hare(Prey, 106, 100);
    const Ref<PC> stranger = Stranger(Player, 103, 100);
    own->IsPkOn = true;
    Field().dic_Attacker.Set(Player, 1.f);
    EXPECT_EQ(Next(), Player) << "who has attacked";
    stranger->munpaInfo = own->munpaInfo = std::make_shared<MunpaInfo>();
    own->munpaInfo->MunpaUnique = 5;
    EXPECT_EQ(Next(), Prey) << "of the own clan";
    map.MapType = enum_MapType::CastleMap;
    EXPECT_EQ(Next(), Prey);
    own->munpaInfo = nullptr;
    EXPECT_EQ(Next(), Player);
    JoinParty(*stranger);
    EXPECT_EQ(Next(), Prey) << "of the own party";

    own->IsPkOn = false;
    control->SetClickedTarget_New(stranger); // as if the player had chosen him by hand
    hunt->StartAutoPlay();
    Pass(12);
    EXPECT_EQ(control->GetClickedTarget()->unique, Prey);
    EXPECT_TRUE(control->IsNetworkLock()) << "it has struck";
}

TEST_F(HuntTest, HuntingLeavesRoomInTheBag) {
    constexpr uint32_t Loot = 10;
    SettingsArrive();
    Drops(Loot, {101, 100});
    EXPECT_EQ(Next(), Loot);
    Game().inventoryCnt = 10;
    ShowMessages();
    for (int i = 0; i < 3; ++i) EXPECT_EQ(Next(), 0u) << "nobody fights with a full bag";
    EXPECT_EQ(std::ranges::count(Toasts(), GameMain::GetTranslationFile("UI.AUTOPLAY.LOOT_LEFT.FULL")), 1);
}
