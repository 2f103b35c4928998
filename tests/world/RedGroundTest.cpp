/*
 * Checks which tiles are marked before a skill hits, and when the mark goes away. The tests build
 * a skill with Blow, hand it to Expect with the monster and its target, let time pass and ask
 * IsRed about single tiles. All of them use the one instance behind RedGround::Get(). A mark ends
 * when the blow falls, when its objects are destroyed or when the monster is stunned.
 */
#include "world/control/RedGround.h"
#include "world/ControlTest.h"

#include "protocol/enums/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"

class RedGroundTest : public ControlTest {
protected:
    // A skill that hits two tiles around its user, or around its target.
    static _TextData_SKillInfo_New Blow(Skill_Option_Harvolen around, int afterMs = 2500) {
        _TextData_SKillInfo_New blow;
        // The delay stands with the damage and the reach with the second effect, so both entries
        // are needed to know when and where it hits.
        blow.SkillEffectList.Add({Skill_Option_Harvolen::ADD_DAMAGE, afterMs, "12"});
        blow.SkillEffectList.Add({around, 0, "2"});
        return blow;
    }
    static bool IsRed(int x, int y) { return RedGround::Get().Has({x, y}); }
};

TEST_F(RedGroundTest, LiesWhereASkillWillHitUntilItDoes) {
    using enum Skill_Option_Harvolen;
    const Ref<NPC> hare = Hare(8, 110, 100);
    RedGround::Get().Expect(hare, *own, Blow(ATTACK_RANGE_TARGET, 0));
    EXPECT_FALSE(IsRed(100, 100)) << "the skill hits at once";
    // The same reach has a different centre: the target at 100 in the first case, the hare itself
    // at 110 in the second.
    for (const auto& [around, x] : {std::pair(ATTACK_RANGE_TARGET, 100), {ATTACK_RANGE_MYSELF, 110}}) {
        RedGround::Get().Expect(hare, *own, Blow(around));
        // Two tiles away in both directions is still red, so the area is a square. Three tiles
        // away is outside.
        EXPECT_TRUE(IsRed(x - 2, 102));
        EXPECT_FALSE(IsRed(x - 3, 100));
        // The blow falls after 2.5 seconds: at 2 the ground is still red, at 3 no longer.
        Pass(2);
        EXPECT_TRUE(IsRed(x, 100));
        Pass(1);
        EXPECT_FALSE(IsRed(x, 100));
    }
}

TEST_F(RedGroundTest, IsForgottenWithItsMap) {
    RedGround::Get().Expect(Hare(8, 102, 100), *own, Blow(Skill_Option_Harvolen::ATTACK_RANGE_TARGET));
    for (int shapes = 0; shapes < 2; ++shapes) { // its edge and what fills it
        // Both shapes have the same name, and Find gives one at a time. The pause lets the first
        // one go before the second is looked for.
        SceneObject::Destroy(SceneObject::Find("RedGround"));
        Pass(0.1);
    }
    EXPECT_FALSE(IsRed(100, 100));
}

TEST_F(RedGroundTest, VanishesWhenItsMonsterIsStunned) {
    constexpr int Stun = 10;
    constexpr float Lasts = 10;
    _TextData_SpecialSkill stun;
    stun._eSpecialSkill_Effect = e_StateModifiers::Stun;
    TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill = {{Stun, &stun}};
    const Ref<NPC> hare = Hare(8, 102, 100);
    RedGround::Get().Expect(hare, *own, Blow(Skill_Option_Harvolen::ATTACK_RANGE_TARGET));
    hare->DicAddSpecialSkill(Stun, Lasts);
    // Far less than the 2.5 seconds until the blow, so it is the stun that has removed the mark.
    Pass(0.2);
    EXPECT_FALSE(IsRed(100, 100));
}
