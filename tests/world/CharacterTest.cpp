// How characters walk, strike and stand, one task after another.
#include "FieldTest.h"

#include "engine/world/AnimationTable.h"
#include "game/records/AppliedStates.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/CharacterTask.h"

COMPONENT(Walker, Character, FIELDS(), ACTIONS())

class CharacterTest : public FieldTest {
protected:
    void SetUp() override {
        FieldTest::SetUp();
        AnimationTable::ReadFolder();
        TextDataHolder::GetTextData_Define()._fStandbyDelta = -1;
    }
    void TearDown() override {
        TextDataHolder::GetTextData_Define()._fStandbyDelta = -1;
        AnimationTable::Clear();
        FieldTest::TearDown();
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
    EXPECT_EQ(walker->Object().Position(), Vector3(15.75f, 2, 15.75f));
    walker->Take();
    walker->liveSpeed = 2;
    walker->Move({11, 10}, {}, true);
    EXPECT_EQ(walker->finaltilexy, Int3(11, 10));
    EXPECT_EQ(walker->curtilexy, Int3(10, 10));
    EXPECT_TRUE(walker->IsMoving());
    Pass(0.26);
    EXPECT_NEAR(walker->Object().Position().X, 15.75f + 0.78f, 0.07f);
    EXPECT_EQ(StateOf(*walker), "Run");
    EXPECT_NEAR(walker->_ModelSocket->GetModelAngle().Y, 90, 0.01f);
    Pass(0.28);
    EXPECT_EQ(walker->Object().Position(), Vector3(17.25f, 2, 15.75f));
    EXPECT_EQ(walker->curtilexy, Int3(11, 10));
    EXPECT_EQ(walker->Take(), "almost standby arrived ");
    EXPECT_TRUE(walker->IsStandby());
    EXPECT_EQ(walker->QMoveQueueCount, 0);
    Pass(0.3);
    EXPECT_EQ(StateOf(*walker), "Stand");

    // A step that comes early finds the last one finished at once.
    walker->Move({12, 10}, {}, true);
    walker->Move({12, 11}, {}, true);
    EXPECT_EQ(walker->curtilexy, Int3(12, 10));
    EXPECT_EQ(walker->Object().Position(), Vector3(18.75f, 2, 15.75f));
    EXPECT_EQ(walker->taskQueue.Count(), 1);
    walker->MoveFail({10, 10});
    EXPECT_EQ(walker->Object().Position(), Vector3(15.75f, 2, 15.75f));
    EXPECT_TRUE(walker->Take().ends_with("failed "));
}

TEST_F(CharacterTest, OthersHoldTheLastStepForOnePass) {
    auto other = Make({0, 0}, CharacterType::PC);
    other->liveSpeed = 2;
    other->Move({1, 0}, {}, true);
    int frames = 0;
    while (other->_IsMoveDelay && ++frames < 100) App::RunFrame(0.02);
    EXPECT_EQ(other->taskQueue.Count(), 1);
    App::RunFrame(0.02);
    EXPECT_EQ(other->taskQueue.Count(), 0);
}

TEST_F(CharacterTest, RidesAnArcOfTheSameLength) {
    auto rider = Make({0, 0}, CharacterType::YOU);
    rider->SetRide(3, 0);
    rider->liveSpeed = 5;
    rider->Move({1, 1}, {}, true);
    EXPECT_NEAR(rider->MoveEndTime, 1.5f * std::sqrt(2.f) / 7.5f, 1e-4f);
    Pass(0.32);
    EXPECT_EQ(rider->curtilexy, Int3(1, 1));
    EXPECT_EQ(rider->Object().Position(), Vector3(2.25f, 2, 2.25f));
}

// What waits at the head decides what becomes of the next task.
TEST_F(CharacterTest, TheQueueKeepsItsRules) {
    auto fill = [&](TaskType head) {
        auto one = Make({5, 5}, CharacterType::PC);
        switch (head) {
        case TaskType::Move: one->Move({6, 5}, {}, true); break;
        case TaskType::Stiffness: one->Stiffness(); break;
        case TaskType::Attack: one->Attack(BlowAt<TaskAttack>({6, 5})); break;
        case TaskType::UseSkill: one->Skill(BlowAt<TaskSkill>({6, 5})); break;
        default: break;
        }
        return one;
    };
    struct Case {
        TaskType Head;
        int AfterMove, AfterStiffness, AfterAttack, AfterPause;
    };
    for (const Case& each :
         {Case{TaskType::none, 1, 1, 1, 0}, Case{TaskType::Move, 1, 2, 2, 1}, Case{TaskType::Stiffness, 1, 1, 1, 1},
          Case{TaskType::Attack, 2, 1, 2, 2}, Case{TaskType::UseSkill, 2, 1, 2, 1}}) {
        SCOPED_TRACE(static_cast<int>(each.Head));
        auto one = fill(each.Head);
        one->Move({6, 6}, {}, true);
        EXPECT_EQ(one->taskQueue.Count(), each.AfterMove);
        one = fill(each.Head);
        one->Stiffness();
        EXPECT_EQ(one->taskQueue.Count(), each.AfterStiffness);
        one = fill(each.Head);
        one->Attack(BlowAt<TaskAttack>({6, 5}));
        EXPECT_EQ(one->taskQueue.Count(), each.AfterAttack);
        one = fill(each.Head);
        one->AttackDelay(1);
        EXPECT_EQ(one->taskQueue.Count(), each.AfterPause);
    }
    // A push drops everything but what changes the character for good.
    auto pushed = fill(TaskType::Attack);
    pushed->taskQueue.Add(std::make_shared<TaskRide>(3, 1, 0));
    pushed->PushMove({8, 5});
    EXPECT_EQ(pushed->_HorseIndex, 3);
    EXPECT_EQ(pushed->taskQueue.Count(), 1);
    EXPECT_EQ(pushed->QAttackQueueCount, 0);
    Pass(3);
    EXPECT_EQ(pushed->curtilexy, Int3(8, 5));
    // Nobody but players is transformed; the task doesn't block the rest.
    auto npc = Make({5, 5}, CharacterType::NPC);
    npc->taskQueue.Add(std::make_shared<TaskTrans>(nullptr));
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
    Pass(0.44);
    EXPECT_EQ(one->taskQueue.Count(), 1);
    Pass(0.1);
    EXPECT_TRUE(one->taskQueue.Empty());
    EXPECT_EQ(one->Take(), "standby released attacked ");
    EXPECT_EQ(one->_ModelSocket->_Model->_Animator->Speed, 1);
    for (auto [asked, kept] : {std::pair{0.1f, 0.27f}, {0.27f, 0.27f}, {10.f, 10.f}, {12.f, 10.f}}) {
        Logged.Clear();
        one->SetAtkSpeed(asked);
        EXPECT_EQ(one->atkSpeed, kept);
        EXPECT_EQ(HasLogged("attack speed exceeded limits"), asked != kept);
    }
}

TEST_F(CharacterTest, StandsAtEaseAfterTheDelay) {
    TextDataHolder::GetTextData_Define()._fStandbyDelta = 0.3f;
    auto npc = Make({0, 0}, CharacterType::NPC), own = Make({0, 0}, CharacterType::YOU);
    for (const Ref<Walker>& each : {own, npc}) {
        Pass(0.4);
        each->SetCurMovementStep(MovementStep::Moving);
        each->StanbyDelay();
    }
    EXPECT_TRUE(npc->IsMoving());
    EXPECT_TRUE(own->IsStandby());
    Pass(0.34);
    EXPECT_TRUE(npc->IsStandby());
}

TEST_F(CharacterTest, DirectionsGoRoundTheScreen) {
    EXPECT_EQ(Character::DirectionTo8({0, 0}, 8), -1);
    const std::pair<Vector2, int> ways[] = {{{0, 1}, 0},  {{-1, 1}, 1}, {{-1, 0}, 2}, {{-1, -1}, 3},
                                            {{0, -1}, 4}, {{1, -1}, 5}, {{1, 0}, 6},  {{1, 1}, 7}};
    for (const auto& [way, direction] : ways) EXPECT_EQ(Character::DirectionTo8(way, 8), direction);
    auto one = Make({5, 5});
    for (int direction = 0; direction < 8; ++direction)
        EXPECT_EQ(one->GetNdirFromTile(Character::GetNextTileofDir({5, 5}, direction)), direction);
    EXPECT_EQ(Character::GetNextTileofDir({5, 5}, 8), Int3(6, 6));
}

TEST_F(CharacterTest, StatesHoldAsLongAsSomethingBringsThem) {
    _TextData_SpecialSkill blow, kick, cold;
    blow._eSpecialSkill_Effect = kick._eSpecialSkill_Effect = e_StateModifiers::Stun;
    cold._eSpecialSkill_Effect = e_StateModifiers::Freeze;
    auto& rows = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill;
    rows = {{1, &blow}, {2, &kick}, {3, &cold}};
    auto one = Make({5, 5}, CharacterType::NPC);
    one->DicAddSpecialSkill(1, 10);
    one->DicAddSpecialSkill(2, 10);
    EXPECT_NE(one->WhyNotUseSkill(), 0);
    EXPECT_EQ(one->_ModelSocket->_Model->_Animator->Speed, 0);
    one->DicRemoveSpecialSkillBuff(1);
    EXPECT_TRUE(one->HasDebuff(e_StateModifiers::Stun));
    one->DicRemoveSpecialSkillBuff(2);
    EXPECT_FALSE(one->HasDebuff(e_StateModifiers::Stun));
    EXPECT_EQ(one->_ModelSocket->_Model->_Animator->Speed, 1);

    // Who is frozen keeps all times that run for him.
    one->Stiffness();
    one->DicAddSpecialSkill(3, 10);
    EXPECT_NE(one->WhyNotUseSkill(), 0);
    Pass(2);
    EXPECT_EQ(one->taskQueue.Count(), 1);
    one->DicRemoveSpecialSkillBuff(3);
    Pass(0.6);
    EXPECT_TRUE(one->taskQueue.Empty());
    rows.Clear();
}

TEST_F(CharacterTest, ItemBuffsNeverOutlastTheirItem) {
    _TextData_ItemInfo_New potion;
    potion.iOverLabGroupNum = 4;
    auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    items = {{50, &potion}};
    auto one = Make({5, 5});
    for (auto [lasts, seconds] : {std::pair{2000, 2.f}, {3000, 2.5f}}) {
        potion.iItem_DurationTime = lasts;
        one->DicAddApplyItemBuff(50, 2500);
        EXPECT_NEAR(one->dicApplyItemBuff[50]->fEndTime - Clock::RealTime(), seconds, 1e-3f);
    }
    EXPECT_EQ(one->dicApplyItemBuff[50]->iOverLapNum, 4);
    one->DicAddApplyItemBuff(51, 2500);
    EXPECT_EQ(one->dicApplyItemBuff.Count(), 1);
    items.Clear();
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
    one->Stiffness();
    one->MoveFail({0, 0});
    EXPECT_TRUE(one->taskQueue.Empty());
    one->Init(1, 1, 8, CharacterType::NPC, DeadOrAlive::ALIVE, 0, true);
    one->Take();
    Pass(4.2);
    EXPECT_EQ(one->Take(), "idle ");
    EXPECT_TRUE(one->_CapsuleCollider->IsEnabled());
    EXPECT_EQ(one->curtilexy, Int3(1, 1));
}
