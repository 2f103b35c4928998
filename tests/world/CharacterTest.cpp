// How characters walk, strike and stand. They do one task after another.
#include "FieldTest.h"

#include "engine/world/AnimationTable.h"
#include "game/records/AppliedStates.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/CharacterTask.h"

// Gives characters orders such as Move, Attack, Skill and PushMove, lets time run, and checks what
// becomes of their tile, place, body and task queue. A Walker gathers notes on what happens to it;
// Take() hands them over and empties them, so it is also called beforehand where earlier notes
// would disturb. CharacterTest loads the animations and resets the standby delay around each test,
// and StatesTest adds a table of three skills that bring states to an NPC.
COMPONENT(Walker, Character, FIELDS(), ACTIONS())

class CharacterTest : public FieldTest {
protected:
    void SetUp() override {
        FieldTest::SetUp();
        AnimationTable::ReadFolder();
        // The define table is shared by the tests. One of them sets a delay, so the value is put
        // back both before and after each.
        TextDataHolder::GetTextData_Define()._fStandbyDelta = -1;
    }
    void TearDown() override {
        TextDataHolder::GetTextData_Define()._fStandbyDelta = -1;
        AnimationTable::Clear();
        FieldTest::TearDown();
    }
    // The position of somebody who stands on this tile.
    static Vector3 PlaceOn(int x, int y) {
        constexpr float Side = 1.5f, Ground = 2;
        // Half a tile is added to reach its middle: tile (10, 10) gives 10.5 * 1.5 = 15.75 for X
        // and Z.
        return {(static_cast<float>(x) + 0.5f) * Side, Ground, (static_cast<float>(y) + 0.5f) * Side};
    }
    template <typename Task>
    static std::shared_ptr<Task> BlowAt(const Int3& tile) {
        auto blow = std::make_shared<Task>();
        blow->atkDest = tile;
        blow->attackTiming = 0.4f;
        return blow;
    }
};

TEST_F(CharacterTest, WalksFromTileToTileOnTheGround) {
    auto walker = Make({10, 10}, CharacterType::YOU);
    EXPECT_EQ(walker->Object().Position(), PlaceOn(10, 10));
    walker->Take();
    // Two tiles a second make this step last 0.5 seconds: 0.26 is about half-way, and 0.26 + 0.28
    // = 0.54 is just past the end.
    walker->liveSpeed = 2;
    walker->Move({11, 10}, {}, true);
    EXPECT_EQ(walker->finaltilexy, Int3(11, 10));
    EXPECT_EQ(walker->curtilexy, Int3(10, 10));
    EXPECT_TRUE(walker->IsMoving());
    Pass(0.26);
    EXPECT_NEAR(walker->Object().Position().X, (PlaceOn(10, 10).X + PlaceOn(11, 10).X) / 2, 0.1f) << "half-way";
    EXPECT_EQ(StateOf(*walker), "Run");
    // 0 looks along growing tile y and 90 along growing x.
    EXPECT_NEAR(walker->_ModelSocket->GetModelAngle().Y, 90, 0.01f);
    Pass(0.28);
    EXPECT_EQ(walker->Object().Position(), PlaceOn(11, 10));
    EXPECT_EQ(walker->curtilexy, Int3(11, 10));
    EXPECT_EQ(walker->Take(), "almost standby arrived ");
    EXPECT_TRUE(walker->IsStandby());
    EXPECT_EQ(walker->counters.QMoveQueueCount, 0);
    Pass(0.3);
    EXPECT_EQ(StateOf(*walker), "Stand");
}

TEST_F(CharacterTest, AStepThatComesEarlyFinishesTheLastOneAtOnce) {
    auto walker = Make({11, 10}, CharacterType::YOU);
    walker->liveSpeed = 2;
    walker->Move({12, 10}, {}, true);
    // No time has passed since the first step. It is completed on the spot, and the queue holds
    // the new step alone.
    walker->Move({12, 11}, {}, true);
    EXPECT_EQ(walker->curtilexy, Int3(12, 10));
    EXPECT_EQ(walker->Object().Position(), PlaceOn(12, 10));
    EXPECT_EQ(walker->taskQueue.Count(), 1);
    walker->MoveFail({10, 10});
    EXPECT_EQ(walker->Object().Position(), PlaceOn(10, 10));
    EXPECT_TRUE(walker->Take().ends_with("failed "));
}

// Clips of its body call these.
TEST_F(CharacterTest, TakesTheTileUnderItAndGoesOn) {
    auto walker = Make({10, 10}, CharacterType::YOU);
    // The shift stays within half a tile, 0.75, on both axes, so the tile under it is still (12,
    // 11). The height and the shift must both be gone afterwards.
    walker->Object().SetPosition(PlaceOn(12, 11) + Vector3(0.4f, 3, -0.6f));
    EXPECT_TRUE(walker->RunAction("InitTileLocation"));
    EXPECT_EQ(walker->curtilexy, Int3(12, 11));
    EXPECT_EQ(walker->finaltilexy, Int3(12, 11));
    EXPECT_EQ(walker->Object().Position(), PlaceOn(12, 11));

    walker->SetCurMovementStep(MovementStep::Acting);
    // Put straight into the queue without Move, so it waits there behind the acting state until
    // DelayNextTask lets it begin, and that takes effect in a later frame.
    walker->taskQueue.Add(std::make_shared<TaskMove>(PlaceOn(12, 11), Int3(13, 11), Int3()));
    EXPECT_TRUE(walker->RunAction("DelayNextTask"));
    EXPECT_TRUE(walker->IsActing());
    App::RunFrames(2);
    EXPECT_TRUE(walker->IsMoving());
}

// Their next step may still be on its way from the server, and they would stop before it.
TEST_F(CharacterTest, OthersHoldTheLastStepForOnePass) {
    auto other = Make({0, 0}, CharacterType::PC);
    other->liveSpeed = 2;
    other->Move({1, 0}, {}, true);
    const auto step = std::static_pointer_cast<TaskMove>(other->taskQueue.First());
    // The step takes 0.5 seconds. The limit of 100 frames, 2 seconds, keeps the loop from running
    // for ever if the flag isn't cleared.
    int frames = 0;
    while (step->_IsMoveDelay && ++frames < 100) App::RunFrame(0.02);
    EXPECT_EQ(other->taskQueue.Count(), 1);
    App::RunFrame(0.02);
    EXPECT_EQ(other->taskQueue.Count(), 0);
}

TEST_F(CharacterTest, RidesAnArcOfTheSameLength) {
    auto rider = Make({0, 0}, CharacterType::YOU);
    constexpr int UsualSkin = 0;
    constexpr float TilesInASecond = 5;
    rider->SetRide(Character::Rides, UsualSkin);
    rider->liveSpeed = TilesInASecond;
    rider->Move({1, 1}, {}, true);
    const auto step = std::static_pointer_cast<TaskMove>(rider->taskQueue.First());
    // A diagonal step is sqrt(2) tiles long, so it takes 1.414 / 5 = 0.283 seconds, although the
    // rider follows an arc. 0.32 seconds are enough for it.
    EXPECT_NEAR(step->MoveEndTime, std::sqrt(2.f) / TilesInASecond, 1e-4f);
    Pass(0.32);
    EXPECT_EQ(rider->curtilexy, Int3(1, 1));
    EXPECT_EQ(rider->Object().Position(), PlaceOn(1, 1));
}

// The task at the head of the queue decides what happens when another one is added.
TEST_F(CharacterTest, TheHeadOfTheQueueDecidesWhatIsAdded) {
    using Order = std::function<void(Walker&)>;
    const Order stand = [](Walker&) {};
    const Order walk = [](Walker& one) { one.Move({6, 5}, {}, true); };
    const Order walkOn = [](Walker& one) { one.Move({6, 6}, {}, true); };
    const Order stiffen = [](Walker& one) { one.Stiffness(); };
    const Order strike = [](Walker& one) { one.Attack(BlowAt<TaskAttack>({6, 5})); };
    const Order cast = [](Walker& one) { one.Skill(BlowAt<TaskSkill>({6, 5})); };
    const Order pause = [](Walker& one) { one.AttackDelay(1); };
    using Fate = std::string_view; // what becomes of the task that is added; Starts: the head makes way for it
    constexpr Fate Starts = "starts", Waits = "waits", Dropped = "is dropped";
    // Each row is a head, each column an order that is added. Behind a blow, for example, a walk,
    // another blow and a pause wait, while stiffness is dropped. In this table a pause is kept
    // only behind a blow.
    const struct {
        const char* Head;
        Order Begins;
        Fate Walk, Stiffness, Blow, Pause;
    } cases[] = {{"nothing", stand, Starts, Starts, Starts, Dropped},
                 {"a walk", walk, Starts, Waits, Waits, Dropped},
                 {"stiffness", stiffen, Starts, Dropped, Starts, Dropped},
                 {"a blow", strike, Waits, Dropped, Waits, Waits},
                 {"a skill", cast, Waits, Dropped, Waits, Dropped}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.Head);
        const auto fateOf = [&](const Order& next) {
            const Ref<Walker> one = Make({5, 5}, CharacterType::PC);
            each.Begins(*one);
            // A copy of the queue as it was. The comparison is by pointer, so a head replaced by a
            // task of the same kind still counts as a change.
            const List<std::shared_ptr<CharacterTask>> before = one->taskQueue;
            next(*one);
            if (one->taskQueue == before) return Dropped;
            // A queue that grew from one to two tasks means waiting. One that grew from empty, or
            // kept its length with another head, means that the new task has begun: a walk in
            // place of a walk leaves one task, so it starts.
            return one->taskQueue.Count() > before.Count() && !before.Empty() ? Waits : Starts;
        };
        EXPECT_EQ(fateOf(walkOn), each.Walk);
        EXPECT_EQ(fateOf(stiffen), each.Stiffness);
        EXPECT_EQ(fateOf(strike), each.Blow);
        EXPECT_EQ(fateOf(pause), each.Pause);
    }
}

TEST_F(CharacterTest, APushDropsAllButWhatChangesTheCharacterForGood) {
    const Ref<Walker> pushed = Make({5, 5}, CharacterType::PC);
    pushed->Attack(BlowAt<TaskAttack>({6, 5}));
    pushed->taskQueue.Add(std::make_shared<TaskRide>(Character::Rides, 1, 0));
    // The blow is dropped together with its count, but the ride that waited behind it is carried
    // out at once. The one task left is the push.
    pushed->PushMove({8, 5});
    EXPECT_TRUE(pushed->IsHorse());
    EXPECT_EQ(pushed->taskQueue.Count(), 1);
    EXPECT_EQ(pushed->counters.QAttackQueueCount, 0);
    Pass(3);
    EXPECT_EQ(pushed->curtilexy, Int3(8, 5));
}

TEST_F(CharacterTest, APushEndsAStagger) {
    const Ref<Walker> pushed = Make({5, 5}, CharacterType::YOU);
    pushed->liveSpeed = 2;
    pushed->Stiffness();
    pushed->PushMove({6, 5});
    Pass(3);
    pushed->Move({7, 5}, {}, true);
    Pass(0.6);
    EXPECT_EQ(pushed->curtilexy, Int3(7, 5));
}

// Only players can be transformed, so this task does nothing for an NPC.
TEST_F(CharacterTest, ATaskThatDoesNothingDoesntBlockTheNext) {
    const Ref<Walker> npc = Make({5, 5}, CharacterType::NPC);
    npc->taskQueue.Add(std::make_shared<TaskTrans>(nullptr));
    // Its 0.1 seconds can run out in time only if the task before it makes way at once.
    npc->taskQueue.Add(std::make_shared<TaskAttackDelay>(0.1f));
    npc->OnNextTask();
    Pass(0.2);
    EXPECT_TRUE(npc->taskQueue.Empty());
}

TEST_F(CharacterTest, AttacksLastAsLongAsTheirSpeedSays) {
    auto one = Make({5, 5}, CharacterType::PC);
    one->SetAtkSpeed(2);
    one->Take();
    one->Attack(BlowAt<TaskAttack>({5, 6}));
    EXPECT_EQ(one->Take(), "Attack1 ");
    EXPECT_TRUE(one->IsActing());
    EXPECT_NEAR(one->_ModelSocket->GetModelAngle().Y, 0, 0.01f);
    EXPECT_EQ(one->_ModelSocket->_Model->_Animator->Speed, 2);
    // At speed 2 the blow takes about half a second: it still runs at 0.44 and is over at 0.54.
    Pass(0.44);
    EXPECT_EQ(one->taskQueue.Count(), 1);
    Pass(0.1);
    EXPECT_TRUE(one->taskQueue.Empty());
    EXPECT_EQ(one->Take(), "standby released attacked ");
    EXPECT_EQ(one->_ModelSocket->_Model->_Animator->Speed, 1);
    for (auto [asked, kept] : {std::pair{0.1f, 0.27f}, {0.27f, 0.27f}, {10.f, 10.f}, {12.f, 10.f}}) {
        // Otherwise the message of an earlier pair could be found again. Speeds are held between
        // 0.27 and 10, and the limits themselves are allowed without a message.
        Logged.Clear();
        one->SetAtkSpeed(asked);
        EXPECT_EQ(one->atkSpeed, kept);
        EXPECT_EQ(HasLogged("attack speed exceeded limits"), asked != kept);
    }
}

TEST_F(CharacterTest, StandsAtEaseAfterTheDelay) {
    TextDataHolder::GetTextData_Define()._fStandbyDelta = 0.3f;
    auto npc = Make({0, 0}, CharacterType::NPC), own = Make({0, 0}, CharacterType::YOU);
    // The NPC comes last, so no time has gone by for it when it is found still moving; 0.34
    // seconds later its delay of 0.3 is over.
    for (const Ref<Walker>& each : {own, npc}) {
        Pass(0.4);
        each->SetCurMovementStep(MovementStep::Moving);
        each->StanbyDelay();
    }
    EXPECT_TRUE(npc->IsMoving());
    EXPECT_TRUE(own->IsStandby()) << "without a delay";
    Pass(0.34);
    EXPECT_TRUE(npc->IsStandby());
}

// Directions are counted counterclockwise on the screen. The first one points up, which is north-east on the map.
TEST_F(CharacterTest, DirectionsGoRoundTheScreen) {
    constexpr int All = 8, None = -1;
    EXPECT_EQ(Character::DirectionTo8({0, 0}, All), None);
    const Vector2 onScreen[All] = {{0, 1}, {-1, 1}, {-1, 0}, {-1, -1}, {0, -1}, {1, -1}, {1, 0}, {1, 1}};
    const Ref<Walker> one = Make({5, 5});
    for (int direction = 0; direction < All; ++direction) {
        EXPECT_EQ(Character::DirectionTo8(onScreen[direction], All), direction);
        EXPECT_EQ(one->GetNdirFromTile(Character::GetNextTileofDir({5, 5}, direction)), direction);
    }
    EXPECT_EQ(Character::GetNextTileofDir({5, 5}, All), Int3(6, 6)) << "the first one again";
}

// Three skills: the blow and the kick make somebody dizzy, and the cold freezes him.
class StatesTest : public CharacterTest {
protected:
    void SetUp() override {
        CharacterTest::SetUp();
        blow._eSpecialSkill_Effect = kick._eSpecialSkill_Effect = e_StateModifiers::Stun;
        cold._eSpecialSkill_Effect = e_StateModifiers::Freeze;
        // The table keeps pointers to members of this fixture, so they are good only while the
        // test lives.
        TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill = {
            {Blow, &blow}, {Kick, &kick}, {Cold, &cold}};
        one = Make({5, 5}, CharacterType::NPC);
    }
    float SpeedOfBody() const { return one->_ModelSocket->_Model->_Animator->Speed; }

    static constexpr int Blow = 1, Kick = 2, Cold = 3;
    static constexpr float Long = 10; // seconds
    _TextData_SpecialSkill blow, kick, cold;
    Ref<Walker> one;
};

TEST_F(StatesTest, HoldAsLongAsSomethingBringsThem) {
    for (const int skill : {Blow, Kick}) one->DicAddSpecialSkill(skill, Long);
    EXPECT_NE(one->StatesAgainstSkills(), 0);
    EXPECT_EQ(SpeedOfBody(), 0);
    one->DicRemoveSpecialSkillBuff(Blow);
    EXPECT_TRUE(one->HasDebuff(e_StateModifiers::Stun));
    one->DicRemoveSpecialSkillBuff(Kick);
    EXPECT_FALSE(one->HasDebuff(e_StateModifiers::Stun));
    EXPECT_EQ(SpeedOfBody(), 1);
}

TEST_F(StatesTest, WhoIsFrozenKeepsAllTimesThatRunForHim) {
    one->Stiffness();
    one->DicAddSpecialSkill(Cold, Long);
    EXPECT_NE(one->StatesAgainstSkills(), 0);
    // These 2 seconds would be more than enough for the stiffness, which is over 0.6 seconds after
    // the thaw. Frozen, it doesn't run down.
    Pass(2);
    EXPECT_EQ(one->taskQueue.Count(), 1);
    one->DicRemoveSpecialSkillBuff(Cold);
    Pass(0.6);
    EXPECT_TRUE(one->taskQueue.Empty());
}

TEST_F(CharacterTest, ItemBuffsNeverOutlastTheirItem) {
    constexpr int Potion = 50, Unknown = 51, Group = 4, ToldMs = 2500;
    _TextData_ItemInfo_New potion;
    potion.iOverLabGroupNum = Group;
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New = {{Potion, &potion}};
    const Ref<Walker> one = Make({5, 5});
    for (const auto& [itsMs, seconds] : {std::pair{2000, 2.f}, {3000, 2.5f}}) {
        // The table points to this potion, so the next buff reads the new time. The shorter one
        // counts: 2000 ms against the 2500 told give 2 seconds, 3000 give 2.5.
        potion.iItem_DurationTime = itsMs;
        one->DicAddApplyItemBuff(Potion, ToldMs);
        EXPECT_NEAR(one->dicApplyItemBuff[Potion]->fEndTime - Clock::RealTime(), seconds, 1e-3f);
    }
    EXPECT_EQ(one->dicApplyItemBuff[Potion]->iOverLapNum, Group);
    // An item without a row brings no buff. The two rounds with the potion have left one entry,
    // not two.
    one->DicAddApplyItemBuff(Unknown, ToldMs);
    EXPECT_EQ(one->dicApplyItemBuff.Count(), 1);
}

TEST_F(CharacterTest, DiesAndComesBackFromThePool) {
    auto one = Make({5, 5}, CharacterType::NPC);
    one->Move({6, 5}, {}, true);
    one->Die(0.2f, true);
    EXPECT_EQ(one->deadOrAlive, DeadOrAlive::DEAD);
    EXPECT_FALSE(one->_CapsuleCollider->IsEnabled());
    Pass(0.3);
    EXPECT_EQ(StateOf(*one), "Die");
    EXPECT_TRUE(one->taskQueue.Empty());
    EXPECT_TRUE(one->IsStandby()) << "or its steps are still heard";
    one->Stiffness();
    one->MoveFail({0, 0});
    EXPECT_TRUE(one->taskQueue.Empty());
    // The same object begins a new life with another number and tile. The long wait after it would
    // bring to light anything still pending from its death; the idle note must be the only one.
    one->Init({.Tile = {1, 1}, ._fieldUnique = 8, .Kind = CharacterType::NPC, .ClearEffect = true});
    one->Take();
    Pass(4.2);
    EXPECT_EQ(one->Take(), "idle ");
    EXPECT_TRUE(one->_CapsuleCollider->IsEnabled());
    EXPECT_EQ(one->curtilexy, Int3(1, 1));
}
