// Automatic hunting: whom it chooses, where it goes, and whom it leaves alone.
#include "world/ControlTest.h"

#include "game/Settings.h"
#include "map/MapInfo.h"

// The player's character stands on tile {100, 100}, so the x of a monster in the same row, less
// 100, is its distance. Most tests place targets, ask Next() whom the hunt would take, then change
// one condition and ask again. Next() leaves its choice in the control as the clicked target.
class HuntTest : public ControlTest {
protected:
    void SetUp() override {
        ControlTest::SetUp();
        hunt = Game().autoPlay;
    }
    // The id of whatever the hunt would fight or pick up next; 0 for nothing.
    uint32_t Next() { return hunt->FindTarget_New(true) ? control->GetClickedTarget()->unique : 0; }
    static void Prefers(Settings::Targeting kind) {
        // The settings arrive before the priority is written, so that the written value is the
        // last word.
        SettingsArrive();
        Settings::ComesFirst(kind).Write(1);
    }
    // Adds another kind of monster than hares.
    void Know(NpcType type) {
        // Copies the hares' row, so both kinds differ just in index and type and a test compares
        // nothing else by accident.
        other = row;
        other.iNPC_Index = OtherKind;
        other.iNPC_Type = ToInt(type);
        // The table keeps the address, which is why the row is a member and not a local variable
        // of this method.
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(OtherKind, &other);
    }

    static constexpr int OtherKind = 9998;
    Ref<AutoPlay> hunt;
    _TextData_NPCInfo_New other;
};

TEST_F(HuntTest, StrawMenComeLast) {
    constexpr uint32_t StrawMan = 12, Prey = 13;
    Know(NpcType::TrainingDummy);
    Appears(StrawMan, {102, 100}, OtherKind);
    EXPECT_EQ(Next(), StrawMan);
    // The hare is 6 tiles away and the straw man 2, so the kind outweighs the distance.
    Hare(Prey, 106, 100);
    EXPECT_EQ(Next(), Prey);
}

TEST_F(HuntTest, TheNearestThingIsPickedUp) {
    constexpr uint32_t Near = 20, Far = 21, Others = 22;
    Drops(Far, {106, 100});
    Drops(Near, {102, 100});
    Drops(Others, {101, 100});
    // The thing one tile away belongs to somebody else. Of the other two, 2 and 6 tiles away, the
    // nearer one must be taken.
    Field().liveFieldDic[Others]->ownerUnique = 99;
    Pass(1);
    EXPECT_TRUE(hunt->AppointItem());
    EXPECT_EQ(control->GetClickedTarget()->unique, Near);
}

TEST_F(HuntTest, HuntingTakesTheBestTargetAndLeavesUnreachableOnesAlone) {
    constexpr uint32_t Far = 8, Near = 9;
    Hare(Far, 108, 100);
    Hare(Near, 104, 100);
    EXPECT_EQ(Next(), Near);
    // Being an attacker has to outweigh the distance: Far is 8 tiles away, Near 4.
    Field().dic_Attacker.Set(Far, 1.f);
    Prefers(Settings::Targeting::AutoBattlePriority_AttackNpc);
    EXPECT_EQ(Next(), Far) << "who attacks comes first";

    // This concerns the target chosen last, which is Far after the call above. It is passed over
    // for a while although it still attacks.
    hunt->PathFailed();
    EXPECT_EQ(Next(), Near);
    // The target is passed over for a limited time, which must have ended after 3.1 seconds.
    Pass(3.1);
    EXPECT_EQ(Next(), Far) << "tried again";
}

TEST_F(HuntTest, HuntingWandersWhereNobodyIsToBeHunted) {
    const Ref<NPC> near = Hare(9, 104, 100);
    ASSERT_EQ(Next(), near->unique);
    // The table refers to this row, so the change reaches the hare that is already in the field.
    row.iNPC_Type = ToInt(NpcType::Peaceful);
    EXPECT_EQ(Next(), 0u) << "townspeople";
    row.iNPC_Type = ToInt(NpcType::Tree);
    control->SetClickedTarget_New(near); // a tree can't be fought, and must not hold the hunt up
    hunt->StartAutoPlay();
    Pass(3);
    EXPECT_NE(own->curtilexy, Int3(100, 100));
    // The result says whether a hunt was running, so the second call returns false.
    EXPECT_TRUE(hunt->StopAutoPlay());
    EXPECT_FALSE(hunt->StopAutoPlay());
    // Stopping also clears the way he was walking; otherwise he would go on after the hunt has
    // ended.
    EXPECT_EQ(control->GetFinalDest(), Int3());
}

// Its button goes out when the hunt is off while the others change.
TEST_F(HuntTest, AHuntThatBeginsAgainInTheMiddleOfAFightStaysOn) {
    Hare(8, 104, 100);
    hunt->StartAutoPlay();
    Pass(0.5);
    // The case needs a fight that is under way. Without one, what follows would prove nothing.
    ASSERT_TRUE(control->AttackButtonStatus());
    std::string seen;
    // Notes at each change of the buttons whether the hunt counts as on at that moment, because a
    // short "off" would be gone again by the time BeginAgain returns.
    const int looks = PlayerControl::ButtonsChanged.Add([&] { seen += AutoPlay::IsOn() ? "on " : "off "; });
    hunt->BeginAgain();
    // The listener refers to a local variable, so it must be removed before the test ends.
    PlayerControl::ButtonsChanged.Remove(looks);
    // "on on " passes and "on off on " fails. An empty string fails too, as the buttons must be
    // told at least once.
    EXPECT_TRUE(seen.starts_with("on ") && seen.find("off") == seen.npos) << seen;
    hunt->StopAutoPlay();
}

TEST_F(HuntTest, HuntingDoesntStandStillBeforeTheOnlyMonster) {
    const Int3 prey(106, 100);
    Hare(8, prey.X, prey.Y);
    constexpr int Away = 3; // the distance of the walls around the hare
    // Walls stand where the larger of the two distances is exactly 3. That makes a closed square
    // of 24 tiles, from x 103 to 109 and y 97 to 103. The hare is inside and the player outside,
    // so no way leads to it.
    for (int x = -Away; x <= Away; ++x)
        for (int y = -Away; y <= Away; ++y)
            if (std::max(std::abs(x), std::abs(y)) == Away) Wall({prey.X + x, prey.Y + y});
    hunt->StartAutoPlay();
    Pass(2.5);
    EXPECT_NE(own->curtilexy, Int3(100, 100)) << "it looks elsewhere";
    EXPECT_TRUE(hunt->AppointNextTarget(nullptr, true)) << "by hand it can be chosen at once";
}

TEST_F(HuntTest, AHuntDoesntStrikeFromTheSaddle) {
    Hare(8, 104, 100);
    own->SetRide(Character::Rides, 1);
    ShowMessages();
    hunt->StartAutoPlay();
    // Enough time for a first blow at a hare 4 tiles away to be tried, so the checks below don't
    // pass for want of time.
    Pass(0.5);
    EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("AutoPlay.ToggleAct.161.68")));
    EXPECT_FALSE(control->AttackButtonStatus());
    EXPECT_TRUE(own->IsHorse());
    hunt->StopAutoPlay();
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
    // Both characters share one clan record, so the number set on the next line holds for both.
    stranger->munpaInfo = own->munpaInfo = std::make_shared<MunpaInfo>();
    own->munpaInfo->MunpaUnique = 5;
    EXPECT_EQ(Next(), Prey) << "of the own clan";
    // The map of the castle makes no exception for members of the same clan.
    map.MapType = enum_MapType::CastleMap;
    EXPECT_EQ(Next(), Prey);
    // The stranger still has his clan; it is the player who has none now. He is a target again
    // because the clans differ.
    own->munpaInfo = nullptr;
    EXPECT_EQ(Next(), Player);
    JoinParty(*stranger);
    EXPECT_EQ(Next(), Prey) << "of the own party";

    // Without this mode a blow at the stranger is refused. As he is already the clicked target,
    // the hunt has to let go of him by itself and walk on to the hare 6 tiles away.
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
    // The loot still lies one tile away; just this count changes, so the full bag alone explains
    // why nothing is chosen.
    Game().inventoryCnt = 10;
    ShowMessages();
    for (int i = 0; i < 3; ++i) EXPECT_EQ(Next(), 0u) << "nobody fights with a full bag";
    // The hunt asks again and again, but three refusals in a row must give one message.
    EXPECT_EQ(std::ranges::count(Toasts(), GameMain::GetTranslationFile("UI.AUTOPLAY.LOOT_LEFT.FULL")), 1);
}
