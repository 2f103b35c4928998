// Ground that somebody is about to hit, and embers that must be trodden out. A player who watches them gets away.
#include "world/ControlTest.h"

#include "game/state/HitsUntilGone.h"
#include "game/state/OwnState.h"
#include "map/StepsBetween.h"
#include "protocol/enums/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "world/PlacesToGo.h"
#include "world/control/Dangers.h"

class DangersTest : public ControlTest {
protected:
    void SetUp() override {
        ControlTest::SetUp();
        ember = row;
        ember.iNPC_Index = EmberInField;
        ember.iNPC_Type = ToInt(NpcType::Peaceful);
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(EmberInField, &ember);
        kindles.Skill_Name = "불씨";
        kindles.SkillEffectList.Add({Skill_Option_Harvolen::ADD_DAMAGE, 14'000, "34"});
    }
    // A skill that hits so many tiles on each side of its target, after this time.
    static _TextData_SKillInfo_New Blow(int tiles, int afterMs = 2500) {
        _TextData_SKillInfo_New blow;
        blow.SkillEffectList.Add({Skill_Option_Harvolen::ADD_DAMAGE, afterMs, "12"});
        blow.SkillEffectList.Add({Skill_Option_Harvolen::ATTACK_RANGE_TARGET, 0, std::to_string(tiles)});
        return blow;
    }
    static Dangers& All() { return Dangers::Get(); }

    _TextData_SKillInfo_New kindles; // the skill with which a boss leaves embers
    _TextData_NPCInfo_New ember;
};

// A blow with two areas hits everybody around the monster, but nobody near its target: a torch, or the monster itself.
TEST_F(DangersTest, TheOrderOfItsAreasDoesNotDecideWhomABlowSpares) {
    const SkillEffect struck{Skill_Option_Harvolen::ATTACK_RANGE_MYSELF, 1000, "6"};
    const SkillEffect spared{Skill_Option_Harvolen::ATTACK_RANGE_TARGET, 0, "1"};
    const Ref<NPC> hare = Hare(8, 103, 100);
    for (const auto& areas : {List<SkillEffect>{struck, spared}, List<SkillEffect>{spared, struck}}) {
        _TextData_SKillInfo_New blow;
        blow.SkillEffectList = areas;
        All().Expect(hare, hare, blow);
        EXPECT_TRUE(All().IsThreatened());
        EXPECT_FALSE(All().IsMarked(hare->finaltilexy));
        Pass(2);
    }
}

// A press on something that must be trodden out or stood beside leads there, instead of selecting it.
TEST_F(DangersTest, APressOnAnEmberLeadsThere) {
    constexpr uint32_t Unique = 9;
    const Int3 at(106, 100);
    Appears(Unique, at, EmberInField);
    const Ref<Clickable> pressed = Field().liveFieldDic[Unique];
    control->ProcessObjClick_FromOut(pressed);
    Pass(12);
    EXPECT_LE(StepsBetween(own->curtilexy, at), 1 + pressed.As<NPC>()->tileSize);
    EXPECT_FALSE(control->GetClickedTarget());
}

TEST_F(DangersTest, EmbersAreCountedWhileTheyAreTroddenOut) {
    constexpr uint32_t First = 20, Second = 21, Third = 22;
    for (const auto& [unique, x] : {std::pair(First, 100), {Second, 101}, {Third, 102}})
        Appears(unique, {x, 104}, EmberInField);
    All().Expect(Hare(8, 103, 100), own, kindles);
    Pass(0.1);
    EXPECT_EQ(All().What(), "불씨 0/3");
    Field().RemoveFieldObject(Second);
    Pass(0.1);
    EXPECT_EQ(All().What(), "불씨 1/3");
    EXPECT_EQ(All().Embers().Count(), 2);
}

TEST_F(DangersTest, VisitorsTellHowManyHitsTheyStayFor) {
    constexpr uint32_t Visitor = 8;
    OwnState<HitsUntilGone>() = {Visitor, 2};
    All().Expect(Hare(Visitor, 103, 100), own, kindles);
    EXPECT_EQ(All().What(), "불씨 · 2번 맞으면 놓침");
}

TEST_F(DangersTest, OnSafeGroundTheWayAsideLeadsFromEmberToEmber) {
    const Ref<NPC> boss = Hare(8, 100, 102);
    const std::map<uint32_t, Int3> embers{{20, {104, 97}}, {21, {104, 92}}}; // the first ember is nearer
    for (const auto& [unique, at] : embers) Appears(unique, at, EmberInField);
    // The test's embers are hares, which take up more room than a real ember.
    Field()._OccupiedManage._OccupiedTile.clear();
    All().Expect(boss, own, kindles);
    ChooseToFight(boss);
    for (const auto& [next, at] : embers) {
        Pass(0.1);
        ASSERT_TRUE(All().escape.OffersEmber());
        control->AttackAnswered(); // no answer to his blow comes here
        All().escape.StepAside();
        Pass(4);
        EXPECT_LE(StepsBetween(own->curtilexy, at), 1) << next;
        Field().RemoveFieldObject(next);
    }
    Pass(0.1);
    EXPECT_FALSE(All().escape.OffersEmber());
}

// A player who presses when he sees the danger gets away, even if he has pressed once too early. A player who presses
// all the time is out of breath when it counts.
TEST_F(DangersTest, SteppingAsideWantsALookFirst) {
    const Ref<NPC> hare = Hare(8, 103, 100);
    for (const int tooEarly : {0, 1, 4}) {
        Pass(4);
        for (int moment = 0; moment < 4; moment++) {
            if (moment < tooEarly) All().escape.StepAside();
            Pass(0.5);
        }
        All().Expect(hare, own, Blow(1));
        EXPECT_TRUE(All().IsThreatened());
        All().escape.StepAside();
        EXPECT_EQ(All().escape.AwaitsBlow(), tooEarly <= 1) << tooEarly;
        All().escape.LetGo();
    }
}

TEST_F(DangersTest, WhoHasSteppedAsideCanDoSoAgainWhenTheNextBlowIsAnnounced) {
    const Ref<NPC> boss = Hare(8, 103, 100);
    row.iNPC_Type = ToInt(NpcType::FieldBoss);
    for (int blows = 0; blows < 3; blows++) {
        All().Expect(boss, own, Blow(1, 1000));
        ASSERT_TRUE(All().IsThreatened());
        EXPECT_EQ(All().escape.ReadyIn(), 0);
        All().escape.StepAside();
        EXPECT_TRUE(All().escape.AwaitsBlow());
        Pass(1.5);
    }
}

TEST_F(DangersTest, AnOrderToFightKeepsOutOfAnnouncedGround) {
    const struct {
        const char* When;
        uint32_t Foe;
        int StepsToFoe;
        bool IsAtPlayer; // whether the blow is aimed at the player, or else at the foe
        int Tiles;
    } cases[] = {{"he stands on it himself", 8, 3, true, 1}, {"it lies around his foe", 9, 12, false, 7}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.When);
        const Ref<NPC> hare = Hare(each.Foe, own->finaltilexy.X + each.StepsToFoe, 100);
        const Ref<Character> hit = each.IsAtPlayer ? Ref<Character>(own) : Ref<Character>(hare);
        const Int3 marked = hit->finaltilexy;
        All().Expect(hare, hit, Blow(each.Tiles));
        Pass(0.2);
        All().escape.StepAside();
        PlayerControl::Pressed.Fire(); // a press on the button for the attack
        ChooseToFight(hare);
        control->ProcessMouseUp_AfterAct(false);
        Pass(2);
        EXPECT_GT(StepsBetween(own->curtilexy, marked), each.Tiles);
        control->ClearAllAction();
        Pass(4);
        control->AttackAnswered(); // no answer to his blow comes here
    }
}

TEST_F(DangersTest, GroundIsNoLongerMarkedForWhoHasBeenMadeDizzy) {
    constexpr int Dizzy = 10;
    constexpr float Lasts = 10;
    _TextData_SpecialSkill dizzy;
    dizzy._eSpecialSkill_Effect = e_StateModifiers::Stun;
    TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill = {{Dizzy, &dizzy}};
    const Ref<NPC> hare = Hare(8, 102, 100), other = Hare(9, 98, 100);
    All().Expect(hare, own, Blow(3, 7000));
    other->DicAddSpecialSkill(Dizzy, Lasts);
    Pass(0.2);
    EXPECT_TRUE(All().IsThreatened());
    hare->DicAddSpecialSkill(Dizzy, Lasts);
    Pass(0.2);
    EXPECT_FALSE(All().IsThreatened());
}

TEST_F(DangersTest, ABossFightEndsAlsoWhileCommonMonstersAnnounceMoves) {
    const Ref<NPC> hare = Hare(8, 103, 100);
    row.iNPC_Type = ToInt(NpcType::FieldBoss);
    All().Expect(hare, own, Blow(1));
    EXPECT_TRUE(All().IsBossFight());
    row.iNPC_Type = ToInt(NpcType::Monster);
    for (int moves = 0; moves < 4; moves++) {
        All().Expect(hare, own, Blow(1));
        Pass(4);
    }
    EXPECT_FALSE(All().IsBossFight());
}

TEST_F(DangersTest, ABossThatAnnouncesNothingIsFoughtAsSoonAsItIsStruck) {
    constexpr int Struck = 60; // per cent of its life are left
    const Ref<NPC> fox = Hare(8, 103, 100);
    row.iNPC_HP_BossUI = 1;
    fox->SetNPCHp(Struck, 0);
    Pass(0.1);
    EXPECT_FALSE(All().IsBossFight()) << "others have struck it";
    control->SetClickedTarget_New(fox);
    Pass(0.1);
    EXPECT_TRUE(All().IsBossFight());
}
