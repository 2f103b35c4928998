// Steps, blows and deaths as the server tells them.
#include "world/FieldManageTest.h"

#include "engine/ui/Image.h"
#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "game/records/Social.h"
#include "map/SimpleShaker.h"
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "requests/NetworkMain.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/UIManager.h"
#include "world/CharacterTask.h"

class Mortal : public Walker {
public:
    void Die(float fDelay, bool b_DieSound) override {
        Delay = fDelay;
        IsHeard = b_DieSound;
    }
    float Delay = -1;
    bool IsHeard = false;
};

// The own character (70) stands on 100, 100 and a hare (8) three tiles beside it.
class CombatTest : public FieldManageTest {
protected:
    void SetUp() override {
        FieldManageTest::SetUp();
        row.iNPC_MoveSpeed = 50;
        row.iNPC_FastMoveSpeed = 100;
        Field().CreateMyCharacter_New(*Record(70));
        own = Field().GetMyPC();
        own->Object().SetActive(true);
        own->Init(100, 100, 70, CharacterType::YOU, DeadOrAlive::ALIVE, 0, false);
        own->SetAtkSpeed(1);
        process = Game().networkProcess.get();
        Appears(8, {103, 100});
        hare = Field().liveFieldDic[8].As<NPC>();
    }
    SP_NPCMove Step(int x, int y, int type = 0, uint32_t state = 0) {
        SP_NPCMove packet;
        packet.dwFieldUnique = 8;
        packet._position = NetworkProcess::CombineXY(x, y);
        packet._i32Type = type;
        packet._NpcState = state;
        return packet;
    }

    Ref<PC> own;
    Ref<NPC> hare;
    NetworkProcess* process = nullptr;
};

TEST_F(CombatTest, OthersWalkOnTheServersWordWhileTheyAreSeen) {
    const auto& tiles = Field()._OccupiedManage._OccupiedTile;
    hare->npcInfo->Move_Timing = 0.5f;
    enum : uint32_t { Walks, Runs, Creeps, Unknown }; // which walks, too
    struct {
        uint32_t State;
        float Animation, Speed; // in seconds for a tile
    } paces[] = {{Walks, 2, 2}, {Runs, 0.5f, 1}, {Creeps, 1.5f, 1.5f}, {Unknown, 2, 2}};
    int x = 104;
    for (const auto& pace : paces) {
        process->ReceiveNPCMove(Step(x, 100, 0, pace.State));
        EXPECT_EQ(hare->liveMoveAniSpeed, pace.Animation) << pace.State;
        EXPECT_EQ(hare->liveSpeed, pace.Speed) << pace.State;
        EXPECT_EQ(hare->finaltilexy, Int3(x, 100));
        EXPECT_TRUE(tiles.contains({x + 1, 100}) && !tiles.contains({x - 2, 100}));
        ++x;
    }
    process->ReceiveNPCMove(Step(x, 100, 2));
    EXPECT_TRUE(HasLogged("Unknown Type : 2"));
    EXPECT_EQ(hare->finaltilexy, Int3(x - 1, 100));
    process->ReceiveNPCMove(Step(140, 100));
    EXPECT_FALSE(Field().liveFieldDic.Contains(8)) << "out of view";
    EXPECT_TRUE(tiles.empty());
    process->ReceiveNPCMove(Step(104, 100));
    EXPECT_TRUE(HasLogged("Unknown move character:8"));
}

TEST_F(CombatTest, AnswersConfirmOrRefuseTheOwnSteps) {
    PlayerControl& control = *Game().playerControl;
    control.networkLock = true;
    SP_Move answer;
    answer.dwFieldUnique = 70;
    answer._poition = NetworkProcess::CombineXY(101, 100);
    answer._result = 0x100; // only the lowest byte counts
    process->ReceiveMove(answer);
    EXPECT_EQ(own->finaltilexy, Int3(101, 100));
    EXPECT_FALSE(control.networkLock);
    EXPECT_EQ(own->sp_MoveCount, 1);

    Game().networkMain->SendMove({102, 100}, {105, 100});
    EXPECT_EQ(control.requestedTile, Int3(102, 100));
    answer._result = 0x10C;
    process->ReceiveMove(answer);
    EXPECT_EQ(control.requestedTile, Int3(101, 100));
    EXPECT_TRUE(HasLogged("[Blocked Tile]"));
}

TEST_F(CombatTest, TheBarGoesDownWithEachHitOfASwing) {
    hare->Fill_Hp->SetFillAmount(0.8f);
    SP_Attack swing;
    swing.dwFieldUnique = 70;
    swing.dwFieldUnique_Target = 8;
    swing._position = NetworkProcess::CombineXY(103, 100);
    swing._result = HitDetail::LifePercent.Of(50);
    constexpr uint8_t Hits = 3, AtMost = 5;
    swing._i32AttackCount = Hits << 4 | AtMost;
    swing._ui32Damage[0] = 100;
    swing._ui32Damage[2] = 50;
    _TextData_PCInfo sounds;
    sounds.dic_AttackSound.Add(0, "Swish");
    sounds.strCriticalAttackSound = "Crash";
    TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Set(own->pcIndex, &sounds);
    Game().gameOption->bSFX = false; // there are no such files
    Game().playerControl->networkLock = true;
    process->ReceiveAttack(swing);
    EXPECT_EQ(static_cast<const TaskAttack&>(*own->taskQueue.First())._str_Sound, "Swish") << "none is critical";
    EXPECT_FALSE(Game().playerControl->networkLock);
    EXPECT_EQ(own->sp_AttackCount, 1);
    EXPECT_FLOAT_EQ(Game()._PlayData->_MoveCool, Clock::RealTime() + 0.5f);
    for (const auto& [seconds, percent] : {std::pair(0.5, 65), {1.0, 65}, {1.0, 50}}) {
        Pass(seconds);
        EXPECT_NEAR(hare->Fill_Hp->FillAmount() * 100, percent, 0.01);
    }

    SP_Attack refused;
    refused.dwFieldUnique = 70;
    refused.dwFieldUnique_Target = 8;
    refused._result = HitDetail::Outcome.Of(1);
    const int tasks = own->taskQueue.Count();
    process->ReceiveAttack(refused);
    EXPECT_TRUE(HasLogged("OnAttackFailed"));
    EXPECT_EQ(own->taskQueue.Count(), tasks) << "it isn't seen";

    // Whoever is dead isn't hit again, and who is gone doesn't hit.
    hare->deadOrAlive = DeadOrAlive::DEAD;
    process->ReceiveAttack(swing);
    EXPECT_TRUE(HasLogged("Dead NPC or PC attacked : 8"));
    swing.dwFieldUnique = 99;
    process->ReceiveAttack(swing);
    EXPECT_TRUE(HasLogged("attack out of range & unkown PC(who) : 99"));
}

TEST_F(CombatTest, HitsPushTheBodyAside) {
    SimpleShaker& shaker = *hare->shaker;
    shaker.Reset();
    const auto place = [&] { return hare->_ModelSocket->Object().Position(); };
    const Vector3 rest = place();
    shaker.ShakeMe({.Wait = 0.1f,
                    .Tells = SimpleShaker::ReportNumber,
                    .Damage = DamageDetail::Amount.Of(291) | DamageDetail::IsCritical.Of(1),
                    .Life = 40,
                    .Attacker = own,
                    .More = {100, 0, 200}});
    Pass(0.06);
    EXPECT_EQ(place(), rest);
    Pass(0.1);
    EXPECT_NE(place().X, rest.X);
    shaker.StopAllAct();
    EXPECT_EQ(place(), rest);
}

TEST_F(CombatTest, WhoIsStruckStaggersWhenTheBlowHasArrived) {
    own->Move({101, 100}, {101, 100}, false); // where somebody has walked doesn't matter
    Pass(1);
    SP_STIFFNESS stagger;
    stagger._dwFieldUnique = 8;
    stagger._dwAttackerFieldUnique = 70;
    process->ReceiveStiffness(stagger);
    const auto staggers = [&] {
        return !hare->taskQueue.Empty() && hare->taskQueue.First()->taskType == TaskType::Stiffness;
    };
    Pass(0.3);
    EXPECT_FALSE(staggers());
    Pass(0.2);
    EXPECT_TRUE(staggers());
}

TEST_F(CombatTest, DeathWaitsForTheBlow) {
    constexpr uint32_t Own = 70, Stranger = 99, Arrow = 1, Sword = 2, Unknown = 3;
    _TextData_AttackInfo arrow, sword;
    arrow._bAttack_Shot = true;
    arrow._strAttack_EffectDelay = 0.8f;
    arrow._strAttack_HitEffectDelay = 0.5f;
    sword._strAttack_HitEffectDelay = 0.2f;
    auto& attacks = TextDataHolder::GetTextData_AttackInfo()._dicTextData_AttackInfo;
    attacks.Clear(); // of what other tests have read
    attacks.Set(Arrow, &arrow);
    attacks.Set(Sword, &sword);
    // Flying takes 4.5 units / 60, and the slowest attack counts as 0.8 a second.
    constexpr uint32_t HalfAsFast = 50, NinthHit = 9 << 16;
    struct {
        uint32_t Killer, Kind, Detail;
        double Delay;
    } cases[] = {{Own, Arrow, HalfAsFast, 0.075 + 1 + 0.5},
                 {Own, Arrow, HalfAsFast | NinthHit, 0.075 + 6 + 0.5},
                 {Own, Sword, 0, 0.2},
                 {Own, Unknown, 0, 0.6},
                 {Stranger, Arrow, HalfAsFast, 0.6}};
    const Ref<Mortal> victim = Make<Mortal>({103, 100}, CharacterType::NPC, 9);
    Field().liveFieldDic.Set(9, victim);
    for (const auto& death : cases) {
        SP_Die packet;
        packet.dwFieldUnique_kill = death.Killer;
        packet.dwFieldUnique_die = 9;
        packet._ui32AttackIndex = death.Kind;
        packet._ui32AttackAttackDetail = death.Detail;
        process->ReceiveDie(packet);
        EXPECT_NEAR(victim->Delay, death.Delay, 0.01) << death.Killer << " " << death.Kind;
        EXPECT_TRUE(victim->IsHeard);
    }
    attacks.Clear();
}

TEST_F(CombatTest, WhatDeathsCostIsListedOnce) {
    UIManager::instance = SceneObject::Create("UIManager")->AddComponent<UIManager>();
    auto packet = std::make_unique<SP_RestoreInfo>();
    struct {
        int64_t Loss;
        uint32_t Until, Id;
    } losses[] = {{10, 5, 1}, {20, 5, 1}, {0, 5, 2}, {30, 0, 3}, {40, 5, 4}};
    for (int i = 0; i < 5; ++i) {
        packet->restoreExp[i].iLossExp = losses[i].Loss;
        packet->restoreExp[i].iLimitTime = losses[i].Until;
        packet->restoreExp[i].uUid = losses[i].Id;
    }
    process->ReceiveRestoreInfo(*packet);
    EXPECT_EQ(Game().dicRestoreExp.Keys(), List<uint32_t>({1, 4}));
    EXPECT_EQ(Game().dicRestoreExp[1]->iLossExp, 10);
    Game().restore = true;
    SP_Restore answer;
    for (uint32_t id : {1u, 4u}) {
        EXPECT_TRUE(Game().restore);
        answer.u64ItemUnique = id;
        process->ReceiveRestore(answer);
    }
    EXPECT_FALSE(Game().restore) << "nothing is left";
}

TEST_F(CombatTest, SkillsOfAKindCoolDownTogether) {
    TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
    _TextData_SKillInfo_New rows[3];
    for (int i = 0; i < 3; ++i) {
        rows[i].iSkill_Index = i + 1;
        rows[i].iSkill_Level = rows[i].iSkill_Target = 1;
        rows[i].Skill_CoolType = i == 2 ? 7 : 5;
        rows[i].Skill_Own_CoolTime = 8000;
        rows[i].Skill_Type_CoolTime = 3000;
        table.m_dicTextData_SKillInfo_New.Ensure(i + 1).Set(1, &rows[i]);
        table.m_dicTextData_SKillInfo_FirstLevel.Set(i + 1, 1);
        Learn(i + 1);
    }
    rows[0].SkillEffectList.Add({ToInt(Skill_Option_Harvolen::PUSH), 5000, "2"});
    SP_Skill cast;
    cast.iSkillIndex = 1;
    cast.iSkillLv = 1;
    cast.dwFieldUnique1 = cast.dwFieldUnique2 = 70;
    process->ReceiveSkill(cast);
    EXPECT_EQ(Game().networkMain->TimeStampKnockback, Game().GetTImestampNowRealTime() + 5)
        << "until then a blow pushes away whom it hits";
    const float now = Clock::RealTime();
    const auto held = [](int skill) { return *Game().holdSkill[skill]; };
    EXPECT_FLOAT_EQ(held(1).fEndTime_OwnCool, now + 8);
    EXPECT_FLOAT_EQ(held(2).fEndTime_TypeCool, now + 3);
    EXPECT_FLOAT_EQ(held(3).fEndTime_WholeCool, now + 1);
    EXPECT_EQ(held(3).fEndTime_TypeCool, 0);

    SP_SKILL_COOL_TIME set;
    set._i32SKillidx = 2;
    set._i32CoolTime = 5000;
    process->ReceiveSkillCoolTime(set);
    EXPECT_FLOAT_EQ(held(2).fEndTime_OwnCool, now + 5);

    // Items raise it beyond the last level of the table.
    Game().holdSkill[1]->fEndTime_OwnCool = 0;
    Game().holdSkill[1]->iSkillAddLevel = 2;
    process->ReceiveSkill(cast);
    EXPECT_FLOAT_EQ(held(1).fEndTime_OwnCool, now + 8);
}

TEST_F(CombatTest, TheServerGivesACharacterAnotherClass) {
    UIManager::instance = SceneObject::Create("UIManager")->AddComponent<UIManager>();
    SP_TEST change;
    change.dwFieldunique = 70;
    change.iJob = ToInt(PCJob::Archer);
    change.iGender = ToInt(PCSex::Woman);
    process->ReceiveTest(change);
    EXPECT_EQ(own->Job(), PCJob::Archer);
    EXPECT_EQ(own->sex, PCSex::Woman);
}
