// What the player does with his character by touches, keys and the stick.
#include "world/ControlTest.h"

#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Toggle.h"
#include "game/rules/SiegeRules.h"
#include "map/StepsBetween.h"
#include "protocol/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "world/PlacesToGo.h"
#include "world/control/Dangers.h"
#include "world/field/ShutGates.h"

TEST_F(ControlTest, ATouchOnTheGroundLeadsThereOrAsNearAsItGoes) {
    WalkTo({104, 101});
    EXPECT_EQ(control->WhyNotAct(), 16) << "it walks";
    Pass(6);
    EXPECT_EQ(own->curtilexy, Int3(104, 101));
    EXPECT_EQ(control->finaldest, Int3());

    for (int x = 106; x <= 108; ++x)
        for (int y = 100; y <= 102; ++y) Wall({x, y});
    WalkTo({107, 101});
    Pass(6);
    EXPECT_TRUE(PlayerControl::CheckDIstance(own->curtilexy, {107, 101}, 2)) << own->curtilexy.X;
    EXPECT_EQ(control->HaveWeActTarget(), PlayerControl::NoTarget) << "it has given up";

    control->SetLock(true);
    const Int3 before = own->curtilexy;
    WalkTo({100, 100});
    Pass(1);
    EXPECT_EQ(own->curtilexy, before);
}

TEST_F(ControlTest, WhoeverPressesAnIconStopsForTheTalk) {
    const Ref<NPC> first = Hare(8, 100, 98), second = Hare(9, 100, 104);
    const auto facing = [&] { return first->_ModelSocket->Object().Rotation().EulerAngles().Y; };
    const float before = facing();
    first->ClickIcon();
    Pass(0.1);
    EXPECT_NE(facing(), before);
    WalkTo({110, 100});
    second->ClickIcon();
    EXPECT_EQ(control->ClickNpc, second);
    Pass(0.1);
    EXPECT_EQ(control->ClickNpc, second) << "no further step ends it";
    EXPECT_EQ(control->finaldest, Int3());
    Pass(1);
    EXPECT_FLOAT_EQ(facing(), before) << "nobody talks to it any more";
}

TEST_F(ControlTest, TheStickSlidesAlongWalls) {
    const struct {
        int Direction;
        std::vector<Int3> Walls;
        Int3 Expected; // none: held against the wall
    } pushes[] = {{0, {}, {101, 101}},
                  {0, {{101, 101}}, {101, 100}},
                  {0, {{101, 101}, {101, 100}}, {100, 101}},
                  {7, {{101, 100}}, {101, 99}},
                  {7, {{101, 100}, {101, 99}}, {101, 101}},
                  {7, {{101, 100}, {101, 99}, {101, 101}}, {}}};
    for (const auto& push : pushes) {
        Field()._OccupiedManage._OccupiedTile.clear();
        for (const Int3& wall : push.Walls) Wall(wall);
        const Int3 next = Character::GetNextTileofDir({100, 100}, push.Direction);
        Int3 found;
        EXPECT_EQ(control->GetFinalJoyTarget(push.Direction, {100, 100}, next, found), push.Expected != Int3());
        EXPECT_EQ(found, push.Expected) << push.Direction << " " << push.Walls.size();
    }
}

TEST_F(ControlTest, KeysPushTheStickAndLetItGo) {
    Input::KeyDown({.Key = KeyCode::W});
    Pass(2);
    EXPECT_EQ(own->curtilexy.X, own->curtilexy.Y) << "straight up on the screen";
    EXPECT_GT(own->curtilexy.X, 101);
    EXPECT_TRUE(control->joystickclicked);
    Input::KeyUp(KeyCode::W);
    Pass(2);
    EXPECT_EQ(control->joystick->Direction(), Vector2());
    const Int3 rests = own->curtilexy;
    Pass(1);
    EXPECT_EQ(own->curtilexy, rests);

    UIManager::instance->UIInvisibleInut(&own->Object()); // as while somebody talks
    Input::KeyDown({.Key = KeyCode::W});
    Pass(1);
    EXPECT_EQ(own->curtilexy, rests);
    Input::KeyUp(KeyCode::W);
    UIManager::instance->UIInvisibleRemove(&own->Object());
}

TEST_F(ControlTest, ATouchPicksWhatThePlayerMostLikelyMeans) {
    const Ref<NPC> hare = Hare(8, 103, 100), other = Hare(9, 106, 100);
    Drops(10, {104, 104});
    const Ref<Clickable> item = Field().liveFieldDic[10];
    const auto pick = [&](const List<Ref<Clickable>>& under) {
        List<RayHit> hits;
        for (const Ref<Clickable>& object : under) {
            RayHit hit;
            hit.Object = &object->Object();
            hits.Add(hit);
        }
        return control->FindRaybyScore(hits);
    };
    EXPECT_EQ(pick({hare, other}), Ref<Clickable>(hare)) << "the first of equals";
    EXPECT_EQ(pick({hare, item}), item);
    EXPECT_FALSE(pick({own}));
    Field().dic_Attacker.Set(9, 1.f);
    EXPECT_EQ(pick({hare, other}), Ref<Clickable>(other)) << "who attacks";
    EnterMap().MapType = enum_MapType::CastleMap;
    other->isOurSide = true;
    EXPECT_EQ(pick({other, hare}), Ref<Clickable>(hare)) << "behind an own soldier";
    hare->deadOrAlive = DeadOrAlive::DEAD;
    EXPECT_FALSE(pick({hare}));
}

TEST_F(ControlTest, TheFirstTouchSelectsTheSecondAttacks) {
    const Ref<NPC> hare = Hare(8, 106, 100);
    control->ProcessObjClick(hare);
    control->ProcessMouseUp_AfterAct(true);
    EXPECT_EQ(control->targetclickable, Ref<Clickable>(hare));
    EXPECT_FALSE(control->AttackButtonStatus());
    Pass(1);
    EXPECT_EQ(own->curtilexy, Int3(100, 100));

    control->ProcessObjClick(hare);
    EXPECT_TRUE(control->AttackButtonStatus());
    control->ProcessMouseUp_AfterAct(true);
    Pass(6);
    EXPECT_TRUE(control->networkLock) << "it has come near and struck";
    EXPECT_TRUE(PlayerControl::CheckDIstance(own->curtilexy, {106, 100}, own->GetAttackRange() + hare->bodySize));

    Field().RemoveFieldObject(8);
    EXPECT_FALSE(control->targetclickable);
    EXPECT_EQ(control->HaveWeActTarget(), PlayerControl::NoTarget);
}

// What wants to be trodden out or stood beside is a place to go to, not somebody to select.
TEST_F(ControlTest, APressOnAnEmberLeadsThere) {
    constexpr int Ember = 3064;
    _TextData_NPCInfo_New ember;
    ember.iNPC_Index = Ember;
    ember.strNPC_NPCInfoName = ember.strNPC_NPCModelName = "Hare";
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(Ember, &ember);
    Appears(9, {106, 100}, Ember);
    control->ProcessObjClick(Field().liveFieldDic[9]);
    control->ProcessMouseUp_AfterAct(true);
    Pass(12);
    const int beside = 1 + Field().liveFieldDic[9].As<NPC>()->tileSize;
    EXPECT_TRUE(PlayerControl::CheckDIstance(own->curtilexy, {106, 100}, beside));
    EXPECT_FALSE(control->targetclickable);
    Field().RemoveFieldObject(9);
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Remove(Ember);
}

TEST_F(ControlTest, EmbersAreCountedWhileTheyAreTroddenOut) {
    _TextData_NPCInfo_New ember = row;
    ember.iNPC_Index = EmberInField;
    ember.iNPC_Type = ToInt(NpcKind::Peaceful);
    auto& kinds = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New;
    kinds.Set(EmberInField, &ember);
    _TextData_SKillInfo_New kindles;
    kindles.Skill_Name = "불씨";
    kindles.SkillEffectList.Add({1, 14'000, "34"});
    for (const uint32_t unique : {20, 21, 22}) Appears(unique, {80 + static_cast<int>(unique), 104}, EmberInField);
    Dangers& dangers = Dangers::Get();
    dangers.Expect(Hare(8, 103, 100), own, kindles);
    Pass(0.1);
    EXPECT_EQ(dangers.What(), "불씨 0/3");
    Field().RemoveFieldObject(21);
    Pass(0.1);
    EXPECT_EQ(dangers.What(), "불씨 1/3");
    EXPECT_EQ(dangers.Embers().Count(), 2);
    for (const uint32_t left : {20, 22}) Field().RemoveFieldObject(left);
    kinds.Remove(EmberInField);
}

TEST_F(ControlTest, OnSafeGroundTheWayAsideLeadsFromEmberToEmber) {
    _TextData_NPCInfo_New ember = row;
    ember.iNPC_Index = EmberInField;
    ember.iNPC_Type = ToInt(NpcKind::Peaceful);
    auto& kinds = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New;
    kinds.Set(EmberInField, &ember);
    _TextData_SKillInfo_New kindles;
    kindles.SkillEffectList.Add({1, 14'000, "34"});
    const Ref<NPC> boss = Hare(8, 100, 102);
    const std::map<uint32_t, Int3> places{{20, {104, 97}}, {21, {104, 92}}};
    for (const auto& [unique, at] : places) Appears(unique, at, EmberInField);
    Field()._OccupiedManage._OccupiedTile.clear(); // an ember is smaller than the hare that stands for it
    Dangers& dangers = Dangers::Get();
    dangers.Expect(boss, own, kindles);
    control->SetClickedTarget_New(boss, false);
    control->SetClickedTarget_New(boss, true); // he is in a fight
    for (const uint32_t next : {20, 21}) {
        Pass(0.1);
        ASSERT_TRUE(dangers.OffersEmber());
        control->networkLock = false; // nobody answers his blow
        dangers.StepAside();
        Pass(4);
        EXPECT_LE(StepsBetween(own->curtilexy, places.at(next)), 1) << next;
        Field().RemoveFieldObject(next);
    }
    Pass(0.1);
    EXPECT_FALSE(dangers.OffersEmber());
    kinds.Remove(EmberInField);
}

// The quest's button, a siege's and whatever held the player choose a foe without a touch on him.
TEST_F(ControlTest, WhoeverHasWalkedBeforeReachesTheFoeThatIsChosenForHim) {
    WalkTo({101, 100});
    Pass(2);
    const Ref<NPC> hare = Hare(8, 106, 100);
    control->SetClickedTarget_New(hare, false);
    control->SetClickedTarget_New(hare, true);
    control->ProcessMouseUp_AfterAct(false);
    Pass(6);
    EXPECT_TRUE(control->networkLock) << "it has come near and struck";
}

TEST_F(ControlTest, ByHandTheNearestIsFoughtWithoutBeingChosen) {
    control->AttackToggle_New(true);
    EXPECT_FALSE(control->targetclickable) << "nobody is there";
    const Ref<NPC> far = Hare(8, 106, 100), near = Hare(9, 97, 100);
    Hare(10, 140, 100);
    control->AttackToggle_New(true);
    EXPECT_EQ(control->targetclickable, Ref<Clickable>(near));
    EXPECT_TRUE(control->AttackButtonStatus());
    control->ClearAllAction();
    Field().dic_Attacker.Set(8, 1.f);
    EXPECT_TRUE(control->SelectNearest());
    EXPECT_EQ(control->targetclickable, Ref<Clickable>(far)) << "who strikes the player comes first";

    far->deadOrAlive = near->deadOrAlive = DeadOrAlive::DEAD;
    control->ClearAllAction();
    EXPECT_FALSE(control->SelectNearest()) << "the third is out of sight";
    row.iNPC_Type = ToInt(NpcKind::Peaceful);
    const Ref<NPC> merchant = Hare(11, 101, 100);
    control->SetClickedTarget(merchant);
    EXPECT_FALSE(control->HasFoe());
}

// Down on the middle of a tile, where nobody is hit.
TEST_F(ControlTest, APressBesideTheChosenOneIsMeantForIt) {
    const auto press = [this](const Int3& tile) {
        const Vector3 place = Game().CelltoWorld(tile);
        control->ProcessMouseUp(Ray({place.X, 50, place.Z}, {0, -1, 0}), {});
    };
    const Ref<NPC> hare = Hare(8, 104, 100);
    Pass(0.1);
    control->SetClickedTarget_New(hare, false);
    press({106, 101}); // it has hopped away
    EXPECT_EQ(control->targetclickable, hare);
    EXPECT_TRUE(control->AttackButtonStatus());
    press({106, 101});
    EXPECT_FALSE(control->targetclickable) << "whoever fights steps aside";
    EXPECT_EQ(control->finaldest, Int3(106, 101));

    control->SetClickedTarget_New(hare, false);
    Pass(4);
    press({103, 101});
    EXPECT_FALSE(control->targetclickable) << "that was no second press";

    control->SetClickedTarget_New(hare, false);
    hare->ownerUnique = 99;
    Game().autoPlay->manner = true;
    press({106, 101});
    EXPECT_EQ(control->finaldest, Int3(106, 101)) << "it is left to somebody else, and the way is free";
}

// The end of one row of tiles is the beginning of the next.
TEST_F(ControlTest, BeyondTheEdgeOfTheMapThereIsNowhereToGo) {
    constexpr int Side = 10, Last = Side - 1;
    Game().AllTiles = List<const Tile*>::Sized(Side * Side);
    Game().BoundSizeX = Side;
    for (const auto& [tile, isThere] : std::vector<std::pair<Int3, bool>>{{{0, 0}, true},
                                                                          {{Last, Last}, true},
                                                                          {{-1, 5}, false},
                                                                          {{Side, 5}, false},
                                                                          {{5, -1}, false},
                                                                          {{5, Side}, false}})
        EXPECT_EQ(Game().IsTileAvailable(tile), isThere) << tile.X << ", " << tile.Y;
}

TEST_F(ControlTest, SkillsKeepWithinWhatTheTableKnows) {
    _TextData_SKillInfo_New levels[2];
    for (int i = 0; i < 2; ++i) {
        levels[i].iSkill_Index = 20;
        levels[i].iSkill_Level = i + 1;
        levels[i].iSkill_Exp = 500;
        TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Ensure(20).Add(i + 1, &levels[i]);
    }
    TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_FirstLevel.Set(20, 1);
    NetworkProcess& process = *Game().networkProcess;
    SP_Skill_Upgrade answer;
    answer.iSkillID = 20;
    answer.iResultSkillLevel = 1;
    process.ReceiveSkillUpgrade(answer);
    ASSERT_TRUE(Game().holdSkill.Contains(20));
    answer.iResultSkillLevel = 2;
    process.ReceiveSkillUpgrade(answer);
    EXPECT_EQ(Game().holdSkill[20]->iSkillLevel, 2);
    answer.iResultSkillLevel = 3;
    process.ReceiveSkillUpgrade(answer);
    EXPECT_EQ(Game().holdSkill[20]->iSkillLevel, 2);
    EXPECT_TRUE(HasLogged("없는 스킬 레벨 받음"));

    SP_SKILL_EXP told;
    told.i32SkillIndex = 20;
    for (const auto& [sent, kept] : {std::pair(-5, 0u), {300, 300u}, {9000, 500u}}) {
        told.i32Exp = sent;
        process.ReceiveSkillExp(told);
        EXPECT_EQ(Game().holdSkill[20]->iSkillExp, kept);
    }
    told.i32SkillIndex = 21;
    process.ReceiveSkillExp(told);
    EXPECT_TRUE(HasLogged("SkillExpUp Setting Error"));
}

// North is the upper side of each square of tiles, and the character stands in its middle.
TEST_F(ControlTest, FishesTowardsTheWater) {
    const Tile* const water = Tile::Named("Fishing");
    const struct {
        const char* Tiles;
        int Faces;
    } cases[] = {{"~.. ... ...", 2}, {".~. ... ...", 1}, {"... ..~ ...", 7}, {"... ... ~..", 4}, {"~~~ ... ...", 1},
                 {"~.. ~.. ~..", 3}, {"... ~.. ~~~", 3}, {"... ... .~~", 5}, {"~~~ ~.~ ~~~", 1}, {"... ... ...", -1}};
    for (const auto& [tiles, faces] : cases) {
        Game().BoundSizeX = 3;
        Game().AllTiles = List<const Tile*>::Sized(9);
        for (int x = 0; x < 3; ++x)
            for (int y = 0; y < 3; ++y)
                if (tiles[(2 - y) * 4 + x] == '~') Game().AllTiles[y * 3 + x] = water;
        control->CheckWaterTile({1, 1}, false);
        EXPECT_EQ(control->iSaveDirIndex, faces) << tiles;
        Pass(0.5);
        const Vector3 corner = screen->Toggle_LifeAction->Object().Rectangle()->WorldCorners()[0];
        EXPECT_EQ(corner.X < Input::ScreenSize().X, faces != -1)
            << "where there is water the button slides in: " << tiles;
    }
}

TEST_F(ControlTest, DevelopersLetTheCharacterWalkByItself) {
    control->TestMoveUp();
    EXPECT_EQ(control->finaldest, Int3(100, 101));
    control->TestMoveDown();
    Pass(0.2);
    EXPECT_EQ(control->finaldest, Int3(100, 99));
    control->TestMoveStop();
    control->ClearAllAction();
    Pass(0.2);
    EXPECT_EQ(control->finaldest, Int3());
}

// Otherwise a hunter near it would go to and fro for good: towards the gate while he doesn't see it, and back.
TEST_F(ControlTest, AGateThatWasSeenBarsTheWayUntilItFalls) {
    constexpr int Gate = 993;
    _TextData_NPCInfo_New gate = row;
    gate.iNPC_Index = Gate;
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(Gate, &gate);
    const auto appears = [] { Appears(8, {108, 100}, Gate); };
    const Int3 inGate(108, 101);
    appears();
    ASSERT_FALSE(Game().IsTileAvailable(inGate));
    own->finaltilexy = {60, 100};
    Field().FOVProcess();
    ASSERT_FALSE(Field().liveFieldDic.Contains(8));
    EXPECT_FALSE(Game().IsTileAvailable(inGate));
    ShutGates::Fall(SiegeRules::SouthGate); // another one
    Field().RefreshOccupiedBlocks();
    EXPECT_FALSE(Game().IsTileAvailable(inGate));
    appears();
    EXPECT_FALSE(Game().IsTileAvailable(inGate));
    Field().FOVProcess();
    ShutGates::Fall(Gate);
    Field().RefreshOccupiedBlocks();
    EXPECT_TRUE(Game().IsTileAvailable(inGate)) << "it fell while nobody saw it";
    appears();
    Field().RemoveFieldObject(8);
    Field().RefreshOccupiedBlocks();
    EXPECT_TRUE(Game().IsTileAvailable(inGate));
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Remove(Gate);
}

// Whoever presses when he sees what comes gets away; whoever presses all the time has no breath left for it.
TEST_F(ControlTest, SteppingAsideWantsALookFirst) {
    _TextData_SKillInfo_New leap;
    leap.SkillEffectList.Add({1, 2500, "12"});
    leap.SkillEffectList.Add({ToInt(Skill_Option_Harvolen::ATTACK_RANGE_TARGET), 0, "1"});
    const Ref<NPC> hare = Hare(8, 103, 100);
    Dangers& dangers = Dangers::Get();
    for (const bool isHasty : {false, true}) {
        Pass(4);
        for (int presses = 0; presses < 4; presses++, Pass(0.5))
            if (isHasty) dangers.StepAside();
        dangers.Expect(hare, own, leap);
        EXPECT_TRUE(dangers.IsThreatened());
        dangers.StepAside();
        EXPECT_EQ(dangers.IsStandingAside(), !isHasty);
        dangers.LetGo();
    }
}

TEST_F(ControlTest, AnOrderToFightKeepsOutOfAnnouncedGround) {
    for (const bool isOnIt : {true, false}) {
        const int tiles = isOnIt ? 1 : 7;
        _TextData_SKillInfo_New leap;
        leap.SkillEffectList.Add({1, 2500, "12"});
        leap.SkillEffectList.Add({ToInt(Skill_Option_Harvolen::ATTACK_RANGE_TARGET), 0, std::to_string(tiles)});
        const Ref<NPC> hare = Hare(isOnIt ? 8 : 9, own->finaltilexy.X + (isOnIt ? 3 : 12), 100);
        const Int3 marked = isOnIt ? own->finaltilexy : hare->finaltilexy;
        if (isOnIt)
            Dangers::Get().Expect(hare, own, leap);
        else
            Dangers::Get().Expect(hare, hare, leap);
        Pass(0.2);
        Dangers::Get().StepAside();
        PlayerControl::Pressed.Fire(); // on the button for the attack
        control->SetClickedTarget_New(hare, false);
        control->SetClickedTarget_New(hare, true);
        control->ProcessMouseUp_AfterAct(false);
        Pass(2);
        EXPECT_GT(StepsBetween(own->curtilexy, marked), tiles) << isOnIt;
        control->ClearAllAction();
        Pass(4);
        control->networkLock = false; // nobody answers his blow
    }
}

TEST_F(ControlTest, GroundIsNoLongerMarkedForWhoHasBeenMadeDizzy) {
    _TextData_SpecialSkill dizzy;
    dizzy._eSpecialSkill_Effect = e_StateModifiers::Stun;
    auto& states = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill;
    states = {{10, &dizzy}};
    _TextData_SKillInfo_New quake;
    quake.SkillEffectList.Add({1, 7000, "12"});
    quake.SkillEffectList.Add({ToInt(Skill_Option_Harvolen::ATTACK_RANGE_TARGET), 0, "3"});
    const Ref<NPC> hare = Hare(8, 102, 100), other = Hare(9, 98, 100);
    Dangers::Get().Expect(hare, own, quake);
    other->DicAddSpecialSkill(10, 10);
    Pass(0.2);
    EXPECT_TRUE(Dangers::Get().IsThreatened());
    hare->DicAddSpecialSkill(10, 10);
    Pass(0.2);
    EXPECT_FALSE(Dangers::Get().IsThreatened());
    states.Clear();
}

TEST_F(ControlTest, WhoStrikesFromTheSaddleGetsOffFirst) {
    Hare(8, 102, 100);
    own->SetRide(1, 1);
    ASSERT_TRUE(own->IsHorse());
    control->AttackToggle_New(true);
    EXPECT_FALSE(control->AttackButtonStatus());
    own->SetRide(0, 0);
    Pass(0.1);
    EXPECT_TRUE(control->AttackButtonStatus());
}

TEST_F(ControlTest, ABossFightEndsAlsoWhileCommonMonstersAnnounceMoves) {
    _TextData_SKillInfo_New leap;
    leap.SkillEffectList.Add({1, 2500, "12"});
    leap.SkillEffectList.Add({ToInt(Skill_Option_Harvolen::ATTACK_RANGE_TARGET), 0, "1"});
    const Ref<NPC> hare = Hare(8, 103, 100);
    row.iNPC_Type = ToInt(NpcKind::FieldBoss);
    Dangers::Get().Expect(hare, own, leap);
    EXPECT_TRUE(Dangers::Get().IsBossFight());
    row.iNPC_Type = ToInt(NpcKind::Monster);
    for (int moves = 0; moves < 4; moves++, Pass(4)) Dangers::Get().Expect(hare, own, leap);
    EXPECT_FALSE(Dangers::Get().IsBossFight());
}
