// Blows as the server tells them.
#include "handlers/CombatTest.h"

#include "engine/ui/Image.h"
#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "map/SimpleShaker.h"
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "requests/NetworkMain.h"
#include "tables/combat/TextData_PCInfo.h"
#include "world/CharacterTask.h"

// The own character strikes three times at the hare with one swing. The second hit misses.
class SwingTest : public CombatTest {
protected:
    void SetUp() override {
        CombatTest::SetUp();
        constexpr int Hits = 3, More = 5; // of the two numbers the smaller one counts
        swing.dwFieldUnique = Own;
        swing.dwFieldUnique_Target = Hare;
        swing._position = PackedValues::CombineXY(103, 100);
        swing._result = HitDetail::LifePercent.Of(50);
        swing._i32AttackCount = static_cast<uint8_t>(HitCount::First.Of(More) | HitCount::Second.Of(Hits));
        swing._ui32Damage[0] = 100;
        // The second damage stays 0, which is the miss.
        swing._ui32Damage[2] = 50;
        sounds.dic_AttackSound.Add(0, "Swish");
        // No hit of this swing is marked as critical, so this sound must not be chosen.
        sounds.strCriticalAttackSound = "Crash";
        // The row is filed under the index of the own character, who therefore has to be in the
        // field already. CombatTest::SetUp sees to that.
        TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Set(own->pcIndex, &sounds);
        Game().gameOption->bSFX = false; // the files of these sounds don't exist
    }

    SP_Attack swing;
    // The table holds the address of this row, so it has to last as long as the test.
    _TextData_PCInfo sounds;
};

TEST_F(SwingTest, TheBarGoesDownWithEachHit) {
    // The packet leaves the hare 50 %, so 30 are to be lost. The two hits that land take 15 each,
    // although their damages are 100 and 50.
    hare->SetNPCHp(80, 0);
    process->ReceiveAttack(swing);
    // The bar goes from 80 % to 50 %: half of that with the first hit, nothing with the miss, the rest with the third
    // hit.
    for (const auto& [seconds, percent] : {std::pair(0.5, 65), {1.0, 65}, {1.0, 50}}) {
        // The seconds are steps and not moments: the bar is read 0.5, 1.5 and 2.5 seconds after
        // the packet.
        Pass(seconds);
        EXPECT_NEAR(hare->Fill_Hp->FillAmount() * 100, percent, 0.01);
    }
}

TEST_F(SwingTest, TheOwnSwingLetsThePlayerGoOn) {
    // Sending locks the player's control until the server answers. The packet below has to release
    // it.
    Game().playerControl->AttackSent();
    process->ReceiveAttack(swing);
    EXPECT_EQ(static_cast<const TaskAttack&>(*own->taskQueue.First())._str_Sound, "Swish") << "none is critical";
    EXPECT_FALSE(Game().playerControl->IsNetworkLock());
    EXPECT_EQ(own->counters.sp_AttackCount, 1);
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
    // The hare is still dead, yet now the message is about the attacker, who isn't in the field.
    swing.dwFieldUnique = Stranger;
    process->ReceiveAttack(swing);
    EXPECT_TRUE(HasLogged("attack out of range & unkown PC(who) : 99"));
}

TEST_F(CombatTest, HitsPushTheBodyAside) {
    SimpleShaker& shaker = *hare->shaker;
    shaker.Reset();
    // The place of the model is read, not that of the character, since only the model is shaken.
    const auto place = [&] { return hare->_ModelSocket->Object().Position(); };
    const Vector3 rest = place();
    shaker.ShakeMe({.Wait = 0.1f,
                    .Tells = SimpleShaker::ReportNumber,
                    .Damage = DamageDetail::Amount.Of(291) | DamageDetail::IsCritical.Of(1),
                    .TellsLife = true,
                    .Attacker = own,
                    .More = {100, 0, 200}});
    // 0.06 seconds are less than the wait of 0.1, so nothing moves yet. With the next step it is
    // 0.16, and the body is on its way.
    Pass(0.06);
    EXPECT_EQ(place(), rest);
    Pass(0.1);
    EXPECT_NE(place().X, rest.X);
    // Stopping in the middle of a push has to put the model back exactly where it was.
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
        // The queue may be empty before the blow arrives, so this is asked before its first task
        // is read.
        return !hare->taskQueue.Empty() && hare->taskQueue.First()->taskType == TaskType::Stiffness;
    };
    // The two steps enclose the delay: no stagger after 0.3 seconds, but one after 0.5.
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
            // Each bite adds a task, so the newest one is at the end of the queue.
            count += static_cast<const TaskAttack&>(*hare->taskQueue.Last())._bAttackSound;
        }
        return count;
    };
    EXPECT_EQ(heard(0), 0);
    // Chance decides here, so the range is wide: 25 to 75 of 100 swings. The usual spread is about
    // 5, which makes a failure by bad luck very unlikely. The parts 0 and 1 leave nothing to
    // chance and are checked exactly.
    EXPECT_NEAR(heard(0.5f), Swings / 2, Swings / 4);
    EXPECT_EQ(heard(1), Swings);
}
