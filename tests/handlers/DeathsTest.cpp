// Deaths as the server tells them: when they are seen, and what they cost.
#include "handlers/CombatTest.h"

#include "game/records/SocialRecords.h"
#include "game/rules/GameEffects.h"
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "ui/framework/UIManager.h"

using DeathsTest = CombatTest;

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

TEST_F(DeathsTest, DeathWaitsForTheBlow) {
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
    constexpr double Flight = 3 * 1.5 / FlightSpeed; // over three tiles, each of which is 1.5 units wide
    constexpr double Slowest = 0.8;                  // the speed of slower blows, too
    // Each hit before the deadly one takes a second, but no more than four of them count.
    constexpr double EarlierHits = 4;
    constexpr double Usual = 0.6; // when it isn't known how the blow was dealt
    const uint32_t slow = LastBlowDetail::SpeedPercent.Of(50), ninth = LastBlowDetail::Hit.Of(9);
    const struct {
        const char* By;
        uint32_t Killer, Kind, Detail;
        double Delay;
    } cases[] = {
        {"a slow arrow", Own, Arrow, slow, Flight + Leaves / Slowest + Sinks},
        {"the last of nine", Own, Arrow, slow | ninth, Flight + (EarlierHits + Leaves) / Slowest + Sinks},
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

TEST_F(DeathsTest, WhatDeathsCostIsListedOnce) {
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

    SP_Restore answer;
    for (const uint32_t death : {First, Last}) {
        answer.u64ItemUnique = death;
        process->ReceiveRestore(answer);
    }
    EXPECT_TRUE(Game().dicRestoreExp.Empty());
}
