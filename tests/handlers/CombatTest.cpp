// Blows and deaths as the server tells them.
#include "handlers/CombatTest.h"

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
#include "ui/framework/UIManager.h"
#include "world/CharacterTask.h"

// Doesn't die, but notes how it would.
class Mortal : public Walker {
public:
    void Die(float fDelay, bool b_DieSound) override {
        Delay = fDelay;
        IsHeard = b_DieSound;
    }
    float Delay = -1;
    bool IsHeard = false;
};

// The own character strikes three times at the hare with one swing. The second hit misses.
class SwingTest : public CombatTest {
protected:
    void SetUp() override {
        CombatTest::SetUp();
        constexpr int Hits = 3, More = 5; // of the two numbers the smaller one counts
        swing.dwFieldUnique = Own;
        swing.dwFieldUnique_Target = Hare;
        swing._position = NetworkProcess::CombineXY(103, 100);
        swing._result = HitDetail::LifePercent.Of(50);
        swing._i32AttackCount = static_cast<uint8_t>(HitCount::First.Of(More) | HitCount::Second.Of(Hits));
        swing._ui32Damage[0] = 100;
        swing._ui32Damage[2] = 50;
        sounds.dic_AttackSound.Add(0, "Swish");
        sounds.strCriticalAttackSound = "Crash";
        TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Set(own->pcIndex, &sounds);
        Game().gameOption->bSFX = false; // the files of these sounds don't exist
    }

    SP_Attack swing;
    _TextData_PCInfo sounds;
};

TEST_F(SwingTest, TheBarGoesDownWithEachHit) {
    hare->SetNPCHp(80, 0);
    process->ReceiveAttack(swing);
    // The bar goes from 80 % to 50 %: half of that with the first hit, nothing with the miss, the rest with the third
    // hit.
    for (const auto& [seconds, percent] : {std::pair(0.5, 65), {1.0, 65}, {1.0, 50}}) {
        Pass(seconds);
        EXPECT_NEAR(hare->Fill_Hp->FillAmount() * 100, percent, 0.01);
    }
}

TEST_F(SwingTest, TheOwnSwingLetsThePlayerGoOn) {
    Game().playerControl->networkLock = true;
    process->ReceiveAttack(swing);
    EXPECT_EQ(static_cast<const TaskAttack&>(*own->taskQueue.First())._str_Sound, "Swish") << "none is critical";
    EXPECT_FALSE(Game().playerControl->networkLock);
    EXPECT_EQ(own->sp_AttackCount, 1);
    EXPECT_FLOAT_EQ(Game()._PlayData->_MoveCool, Clock::RealTime() + 0.5f);
}

TEST_F(SwingTest, ARefusedOneIsNotSeen) {
    SP_Attack refused;
    refused.dwFieldUnique = Own;
    refused.dwFieldUnique_Target = Hare;
    refused._result = HitDetail::Outcome.Of(HitDetail::Refused);
    const int tasks = own->taskQueue.Count();
    process->ReceiveAttack(refused);
    EXPECT_TRUE(HasLogged("OnAttackFailed"));
    EXPECT_EQ(own->taskQueue.Count(), tasks);
}

TEST_F(SwingTest, TheDeadAreNotHitAndWhoIsGoneDoesNotHit) {
    hare->deadOrAlive = DeadOrAlive::DEAD;
    process->ReceiveAttack(swing);
    EXPECT_TRUE(HasLogged("Dead NPC or PC attacked : 8"));
    swing.dwFieldUnique = Stranger;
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
                    .TellsLife = true,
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
    own->Move({101, 100}, {101, 100}, false); // that the attacker has walked before doesn't change the delay
    Pass(1);
    SP_STIFFNESS stagger;
    stagger._dwFieldUnique = Hare;
    stagger._dwAttackerFieldUnique = Own;
    process->ReceiveStiffness(stagger);
    const auto staggers = [&] {
        return !hare->taskQueue.Empty() && hare->taskQueue.First()->taskType == TaskType::Stiffness;
    };
    Pass(0.3);
    EXPECT_FALSE(staggers());
    Pass(0.2);
    EXPECT_TRUE(staggers());
}

TEST_F(CombatTest, AMonsterIsHeardAsOftenAsTheTableSays) {
    constexpr int Swings = 100;
    SP_Attack bite;
    bite.dwFieldUnique = Hare;
    bite.dwFieldUnique_Target = Own;
    const auto heard = [&](float part) {
        row.strNPC_AttSound_Percent = part;
        int count = 0;
        for (int i = 0; i < Swings; ++i) {
            process->ReceiveAttack(bite);
            count += static_cast<const TaskAttack&>(*hare->taskQueue.Last())._bAttackSound;
        }
        return count;
    };
    EXPECT_EQ(heard(0), 0);
    EXPECT_NEAR(heard(0.5f), Swings / 2, Swings / 4);
    EXPECT_EQ(heard(1), Swings);
}

TEST_F(CombatTest, DeathWaitsForTheBlow) {
    constexpr uint32_t Victim = 9, Arrow = 1, Sword = 2, Unknown = 3; // the latter: rows of the table of attacks
    // All times are in seconds: until the arrow leaves the bow, until it is in after its flight, until the sword cuts.
    constexpr float Leaves = 0.8f, Sinks = 0.5f, Cuts = 0.2f;
    _TextData_AttackInfo arrow, sword;
    arrow._bAttack_Shot = true;
    arrow._strAttack_EffectDelay = Leaves;
    arrow._strAttack_HitEffectDelay = Sinks;
    sword._strAttack_HitEffectDelay = Cuts;
    auto& attacks = TextDataHolder::GetTextData_AttackInfo()._dicTextData_AttackInfo;
    attacks.Set(Arrow, &arrow);
    attacks.Set(Sword, &sword);
    constexpr double Flight = 4.5 / 60; // over three tiles
    constexpr double Slowest = 0.8;     // the speed of slower blows, too
    constexpr int MostEarlierHits = 4;  // of those before the ninth only so many add to the delay
    constexpr double Usual = 0.6;       // when it isn't known how the blow was dealt
    const uint32_t slow = LastBlowDetail::SpeedPercent.Of(50), ninth = LastBlowDetail::Hit.Of(9);
    const struct {
        const char* By;
        uint32_t Killer, Kind, Detail;
        double Delay;
    } cases[] = {
        {"a slow arrow", Own, Arrow, slow, Flight + Leaves / Slowest + Sinks},
        {"the last of nine", Own, Arrow, slow | ninth, Flight + (MostEarlierHits + Leaves) / Slowest + Sinks},
        {"a sword", Own, Sword, 0, Cuts},
        {"what the table doesn't know", Own, Unknown, 0, Usual},
        {"somebody who isn't there", Stranger, Arrow, slow, Usual},
    };
    const Ref<Mortal> victim = Make<Mortal>({103, 100}, CharacterType::NPC, Victim);
    Field().liveFieldDic.Set(Victim, victim);
    for (const auto& death : cases) {
        SP_Die packet;
        packet.dwFieldUnique_kill = death.Killer;
        packet.dwFieldUnique_die = Victim;
        packet._ui32AttackIndex = death.Kind;
        packet._ui32AttackAttackDetail = death.Detail;
        process->ReceiveDie(packet);
        EXPECT_NEAR(victim->Delay, death.Delay, 0.01) << death.By;
        EXPECT_TRUE(victim->IsHeard);
    }
}

TEST_F(CombatTest, WhatDeathsCostIsListedOnce) {
    UIManager::instance = SceneObject::Create("UIManager")->AddComponent<UIManager>();
    enum : uint32_t { First = 1, Free, Expired, Last };
    constexpr uint32_t Later = 5;
    const struct {
        uint32_t Death;
        int64_t Loss;
        uint32_t Until;
    } losses[] = {{First, 10, Later}, {First, 20, Later}, {Free, 0, Later}, {Expired, 30, 0}, {Last, 40, Later}};
    auto list = std::make_unique<SP_RestoreInfo>();
    int place = 0;
    for (const auto& loss : losses) {
        auto& told = list->restoreExp[place++];
        told.uUid = loss.Death;
        told.iLossExp = loss.Loss;
        told.iLimitTime = loss.Until;
    }
    process->ReceiveRestoreInfo(*list);
    EXPECT_EQ(Game().dicRestoreExp.Keys(), (List<uint32_t>{First, Last}));
    EXPECT_EQ(Game().dicRestoreExp[First]->iLossExp, 10);

    Game().restore = true;
    SP_Restore answer;
    for (const uint32_t death : {First, Last}) {
        EXPECT_TRUE(Game().restore);
        answer.u64ItemUnique = death;
        process->ReceiveRestore(answer);
    }
    EXPECT_FALSE(Game().restore) << "nothing is left";
}

TEST_F(CombatTest, TheServerGivesACharacterAnotherClass) {
    UIManager::instance = SceneObject::Create("UIManager")->AddComponent<UIManager>();
    SP_TEST change;
    change.dwFieldunique = Own;
    change.iJob = ToInt(PCJob::Archer);
    change.iGender = ToInt(PCSex::Woman);
    process->ReceiveTest(change);
    EXPECT_EQ(own->Job(), PCJob::Archer);
    EXPECT_EQ(own->sex, PCSex::Woman);
}
