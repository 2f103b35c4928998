#include "FieldManageTest.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Toggle.h"
#include "engine/world/Tilemap.h"
#include "game/GameOption.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Hunting.h"
#include "game/records/Quests.h"
#include "game/records/Skills.h"
#include "game/records/Social.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Combat.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/FieldItem.h"
#include "world/auto/AutoManager.h"
#include "world/auto/AutoPlay.h"
#include "world/field/AssetInfos.h"

// The own character (70) stands on 100, 100 with the main screen open.
class ControlTest : public FieldManageTest {
protected:
    void SetUp() override {
        FieldManageTest::SetUp();
        row.iNPC_Type = 1;
        Ref<SceneObject> canvas = SceneObject::Create("Canvas");
        canvas->AddComponent<Canvas>();
        windows = canvas->AddComponent<UIManager>();
        UIManager::instance = windows;
        screen = windows->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", canvas);
        Game().autoPlay = Game().Object().AddComponent<AutoPlay>();
        Game().networkMain->currentOrder = ProcessOrder::regen;
        Field().CreateMyCharacter_New(*Record(70));
        Game().inventoryCnt = 120;
        Game().inventoryLimitWeight = 24000;
        own = Field().GetMyPC();
        own->Object().SetActive(true);
        own->Init(100, 100, 70, CharacterType::YOU, DeadOrAlive::ALIVE, 0, false);
        control = Game().playerControl;
        control->joystick = Templates::Make<Joystick>("Joystick", canvas);
        control->Init();
        control->SetMyPC();
        Pass(0.1);
    }
    void TearDown() override {
        FieldManageTest::TearDown();
        UIManager::instance = nullptr;
    }
    Ref<NPC> Hare(uint32_t unique, int x, int y) {
        Game().networkProcess->CreateNPC(unique, x, y, 2001, 0, 0, 100, 100);
        return Field().liveFieldDic[unique].As<NPC>();
    }
    // On the map, where players may be fought.
    Ref<PC> Stranger(uint32_t unique, int x, int y) {
        Field().CreatePC_New(unique, DeadOrAlive::ALIVE, x, y, {}, 0, 0, 0, 100);
        return Field().liveFieldDic[unique].As<PC>();
    }
    MapInfo& EnterMap() {
        Game().mapManage = Game().Object().AddComponent<MapManage>();
        auto map = std::make_shared<MapInfo>();
        map->InnerMapInfo_ = List<InnerMapInfo>::Sized(1);
        map->InnerMapInfo_[0].PVP = enum_PVP::NormalGround;
        Game().mapManage->mapInfoDic.Set(Game().MyMapIndex = 1, map);
        return *map;
    }
    static void JoinParty(const PC& player) {
        auto member = std::make_shared<PartyMember>();
        member->uFieldUnique = player.unique;
        Game().dicPartyMember.Set(player.unique, member);
    }
    // Attacks that the bar uses automatically.
    void LearnAttacks(std::span<_TextData_SKillInfo_New> skills) {
        for (size_t i = 0; i < skills.size(); ++i) {
            const int index = 11 + static_cast<int>(i);
            skills[i].iSkill_Index = index;
            skills[i].iSkill_Level = 1;
            skills[i].iSkill_Target = 1;
            skills[i].iSkill_Job = -1;
            skills[i]._SkillDetailType = SkillType_New::Attack;
            auto& table = TextDataHolder::GetTextData_SKillInfo();
            table.m_dicTextData_SKillInfo_New.Ensure(index).Add(1, &skills[i]);
            table.m_dicTextData_SKillInfo_FirstLevel.Set(index, 1);
            Learn(index);
            auto slot = std::make_shared<QuickSlot_Info>();
            slot->iType = 2;
            slot->iIndex = index;
            slot->iAutoUse = 1;
            Game().quickSlotItem.Set(static_cast<int>(i), slot);
        }
        Game().AutoManager_ = screen->Object().AddComponent<AutoManager>();
    }
    static void Wall(const Int3& tile) { Field()._OccupiedManage._OccupiedTile.insert(tile); }
    void WalkTo(const Int3& tile) {
        control->_IsTile = true;
        control->ProcessTileClick(tile);
        control->ProcessMouseUp_AfterAct(true);
    }

    Ref<UIManager> windows;
    Ref<BaseScreenUI> screen;
    Ref<PC> own;
    Ref<PlayerControl> control;
};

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
    Input::KeyDown({KeyCode::W, false, false, false, false});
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
    Input::KeyDown({KeyCode::W, false, false, false, false});
    Pass(1);
    EXPECT_EQ(own->curtilexy, rests);
    Input::KeyUp(KeyCode::W);
    UIManager::instance->UIInvisibleRemove(&own->Object());
}

TEST_F(ControlTest, ATouchPicksWhatThePlayerMostLikelyMeans) {
    const Ref<NPC> hare = Hare(8, 103, 100), other = Hare(9, 106, 100);
    Game().networkProcess->CreateFieldItem(10, 0, 104, 104, 5, false, false, 0, 0);
    const Ref<Clickable> item = Field().liveFieldDic[10];
    const auto pick = [&](const List<Ref<Clickable>>& under) {
        List<RayHit> hits;
        for (const Ref<Clickable>& object : under) {
            RayHit hit;
            hit.Object = &object->Object();
            hits.Add(hit);
        }
        return control->FindRaybyScore(hits, 0, hits.Count());
    };
    EXPECT_EQ(pick({hare, other}), Ref<Clickable>(hare)) << "the first of equals";
    EXPECT_EQ(pick({hare, item}), item);
    EXPECT_FALSE(pick({own}));
    Field().dic_Attacker.Set(9, 1.f);
    EXPECT_EQ(pick({hare, other}), Ref<Clickable>(other)) << "who attacks";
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
    row.iNPC_Type = 0;
    const Ref<NPC> merchant = Hare(11, 101, 100);
    control->SetClickedTarget(merchant);
    EXPECT_FALSE(control->HasFoe());
}

TEST_F(ControlTest, TheHuntLeadsToTheMonstersOfTheStoryAndPastStrawMen) {
    _TextData_NPCInfo_New strawMan = row;
    strawMan.iNPC_Index = 9998;
    strawMan.iNPC_Type = ToInt(NpcKind::TrainingDummy);
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(9998, &strawMan);
    _TextData_QuestInfo_New quest;
    quest.iQuest_Index = 2;
    quest.iQuest_GoalLocationMapIDX = Game().MyMapIndex;
    quest.iQuest_GoalLocation1 = {130, 100};
    QuestTargetInfo goal;
    goal.iQuest_Goal_Type = ToInt(GoalType::Kill);
    goal.iQuest_Goal_Target = {2001};
    goal.iQuest_Goal_Var = 5;
    quest.List_QuestTarget.Add(goal);
    TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Set(2, &quest);
    Game().mainQuest = std::make_shared<QuestData_Main>();
    Game().mainQuest->iQuestIndex = 2;

    AutoPlay& hunt = *Game().autoPlay;
    Game().networkProcess->CreateNPC(12, 102, 100, 9998, 0, 0, 100, 100);
    EXPECT_TRUE(hunt.FindTarget_New(true)) << "who trains may strike it";
    Game().mainQuest->bProgress = true;
    EXPECT_FALSE(hunt.FindTarget_New(true));
    EXPECT_TRUE(hunt.StartAutoPlay());
    Pass(12);
    EXPECT_NEAR(own->curtilexy.X, 130, 15) << "where the monsters are";
    Game().mainQuest->iGoalCnt1 = 5;
    Hare(13, own->curtilexy.X + 2, 100);
    EXPECT_TRUE(hunt.FindTarget_New(true));
    EXPECT_EQ(control->targetclickable->unique, 13u);
    hunt.StopAutoPlay();
    TextDataHolder::GetTextData_QuestInfo() = {};
}

TEST_F(ControlTest, SkillsWaitingForEachOtherDontHoldUpAPickUp) {
    _TextData_SKillInfo_New skills[2];
    LearnAttacks(skills);
    Game().networkProcess->CreateFieldItem(10, 0, 101, 100, 5, false, false, 0, 0);
    control->SetClickedTarget(Field().liveFieldDic[10]);
    control->ItemPickUpToggle(true);
    EXPECT_TRUE(HasLogged("CM_FIELD_ITEM_PICKUP : 10"));
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 0);
}

TEST_F(ControlTest, HuntingTakesTheBestTargetAndLeavesUnreachableOnesAlone) {
    AutoPlay& hunt = *Game().autoPlay;
    const Ref<NPC> far = Hare(8, 108, 100), near = Hare(9, 104, 100);
    EXPECT_TRUE(hunt.FindTarget_New(true));
    EXPECT_EQ(control->targetclickable, Ref<Clickable>(near));
    Field().dic_Attacker.Set(8, 1.f);
    Game()._ReserchData->dic_AR_TargetingCheck.Set(4, true);
    Game()._ReserchData->dic_AR_Targeting.Set(5, 0);
    EXPECT_TRUE(hunt.FindTarget_New(true));
    EXPECT_EQ(control->targetclickable, Ref<Clickable>(far)) << "who attacks comes first";

    Hare(11, 92, 100);
    hunt.PathFailed();
    EXPECT_TRUE(hunt.FindTarget_New(true));
    EXPECT_EQ(control->targetclickable, Ref<Clickable>(near));
    Pass(3.1);
    EXPECT_TRUE(hunt.FindTarget_New(true));
    EXPECT_EQ(control->targetclickable, Ref<Clickable>(far)) << "tried again";

    row.iNPC_Type = 0;
    EXPECT_FALSE(hunt.FindTarget_New(true)) << "townspeople";
    row.iNPC_Type = 3;
    control->SetClickedTarget(near); // nothing to fight, which must not hold it up
    EXPECT_TRUE(hunt.StartAutoPlay());
    Pass(3);
    EXPECT_NE(own->curtilexy, Int3(100, 100)) << "it wanders";
    EXPECT_TRUE(hunt.StopAutoPlay());
    EXPECT_FALSE(hunt.StopAutoPlay());
    EXPECT_EQ(control->finaldest, Int3());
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

TEST_F(ControlTest, HuntingDoesntStandStillBeforeTheOnlyMonster) {
    Hare(8, 106, 100);
    for (int x = 103; x <= 109; ++x)
        for (int y = 97; y <= 103; ++y)
            if (x == 103 || x == 109 || y == 97 || y == 103) Wall({x, y});
    AutoPlay& hunt = *Game().autoPlay;
    EXPECT_TRUE(hunt.StartAutoPlay());
    Pass(2.5);
    EXPECT_NE(own->curtilexy, Int3(100, 100)) << "it looks elsewhere";
    EXPECT_TRUE(hunt.AppointNextTarget(nullptr, true, false)) << "by hand it can be chosen at once";
}

// Nothing would go on after a refused blow, so that the hunt would stand still for minutes.
TEST_F(ControlTest, HuntingGoesOnPastWhoIsSpared) {
    MapInfo& map = EnterMap();
    AutoPlay& hunt = *Game().autoPlay;
    const Ref<NPC> hare = Hare(8, 106, 100);
    const Ref<PC> stranger = Stranger(9, 103, 100);
    const auto hunted = [&] { return hunt.FindTarget_New(true) ? control->targetclickable->unique : 0; };
    own->IsPkOn = true;
    Field().dic_Attacker.Set(9, 1.f);
    EXPECT_EQ(hunted(), 9u) << "who has attacked";
    stranger->munpaInfo = own->munpaInfo = std::make_shared<MunpaInfo>();
    own->munpaInfo->MunpaUnique = 5;
    EXPECT_EQ(hunted(), 8u) << "of the own clan";
    map.MapType = enum_MapType::CastleMap;
    EXPECT_EQ(hunted(), 8u);
    own->munpaInfo = nullptr;
    EXPECT_EQ(hunted(), 9u);
    JoinParty(*stranger);
    EXPECT_EQ(hunted(), 8u) << "of the own party";

    own->IsPkOn = false;
    control->SetClickedTarget(stranger); // by hand
    EXPECT_TRUE(hunt.StartAutoPlay());
    Pass(12);
    EXPECT_EQ(control->targetclickable, Ref<Clickable>(hare));
    EXPECT_TRUE(control->networkLock) << "it has struck";
}

TEST_F(ControlTest, AttackSkillsHitPlayersWhoMayBeFought) {
    InnerMapInfo& place = EnterMap().InnerMapInfo_[0];
    windows->SimpleAlarmManager_ = Templates::Make<SimpleAlarmManager>("SimpleAlarmManager", &windows->Object());
    Game().bsystemmsg = true;
    own->_Job = JOB_TYPE::SWORDMAN;
    own->IsPkOn = true;
    _TextData_SKillInfo_New skill[1];
    skill[0].Skill_RangeTile = 2;
    LearnAttacks(skill);
    const Ref<PC> stranger = Stranger(9, 101, 100);
    // The button is held for a while. It uses the skill automatically.
    const auto attack = [&] {
        Logged.Clear();
        control->AllStateClear();
        control->SetClickedTarget(stranger);
        control->AttackToggle_New(true);
        Pass(2);
    };
    attack();
    EXPECT_TRUE(HasLogged("CM_SKILL : 11 / 9 /"));

    const std::string isSafe = "안전지대에서는 공격 및 디버프 스킬 사용이 불가합니다.";
    Game().i32_ToBeUsedAtkSID = 0;
    place.PVP = enum_PVP::SafeGround;
    attack();
    EXPECT_FALSE(HasLogged("CM_SKILL") || IsTold(isSafe)) << "nobody has pressed it";
    EXPECT_FALSE(Game().networkMain->CheckCanUseSkill(true, 11, true, 1));
    EXPECT_TRUE(IsTold(isSafe));

    place.PVP = enum_PVP::NormalGround;
    JoinParty(*stranger);
    Game().i32_ToBeUsedAtkSID = 11;
    attack();
    EXPECT_TRUE(IsTold(GameMain::GetTranslationFile("SYSTEM.CANT.ATTACK.PARTY")));
    EXPECT_FALSE(HasLogged("CM_SKILL") || HasLogged("CP_ATTACK")) << "nor is the server asked again and again";
}

TEST_F(ControlTest, WhoFightsWithSkillsOnlyWaitsForThem) {
    Game().uSettings = List<uint32_t>::Sized(8);
    const Ref<NPC> hare = Hare(8, 101, 100);
    const auto strikes = [&](PCJob job, bool withSkillsOnly) {
        own->_Job = JOB_TYPE{ToInt(job)};
        Settings::Attack_OnlySkills.Write(withSkillsOnly);
        Logged.Clear();
        control->AllStateClear();
        control->SetClickedTarget(hare);
        control->AttackToggle_New(true);
        Pass(2);
        return HasLogged("CP_ATTACK");
    };
    EXPECT_TRUE(strikes(PCJob::Magician, false));
    EXPECT_FALSE(strikes(PCJob::Magician, true));
    EXPECT_TRUE(strikes(PCJob::Archer, true)) << "whose plain blows are always wanted";
    _TextData_SKillInfo_New skill[1];
    skill[0].Skill_RangeTile = 2;
    LearnAttacks(skill);
    EXPECT_FALSE(strikes(PCJob::Magician, true));
    EXPECT_TRUE(HasLogged("CM_SKILL : 11 / 8 /"));
}

TEST_F(ControlTest, WhatHealsByItselfWaitsForWounds) {
    constexpr int GivesLife = 12, GivesEnergy = 13, OnlyMyself = 2, Party = 8;
    EnterMap();
    own->_Job = JOB_TYPE::DOCTOR;
    Stat& most = Game()._PlayData->_Stat;
    most._i64Hp = most._i64Mp = 100;
    const Ref<PC> companion = Stranger(9, 102, 100);
    JoinParty(*companion);
    const struct {
        int Life, Energy;
        float Companions;
        int Gives, Reaches;
        const char* Cast;
    } cases[] = {
        {100, 100, 1, GivesLife, Party, nullptr},        {90, 10, 0.9f, GivesLife, Party, nullptr},
        {60, 100, 1, GivesLife, Party, "/ 70 /"},        {60, 100, 0.3f, GivesLife, Party, "/ 9 /"},
        {90, 100, 0.3f, GivesLife, OnlyMyself, nullptr}, {60, 100, 1, GivesEnergy, OnlyMyself, nullptr},
        {100, 60, 1, GivesEnergy, OnlyMyself, "/ 70 /"},
    };
    _TextData_SKillInfo_New skill[1];
    skill[0].Skill_RangeTile = 6;
    LearnAttacks(skill);
    skill[0]._SkillDetailType = SkillType_New::Special;
    for (const auto& each : cases) {
        skill[0].iSkill_Target = each.Reaches;
        skill[0].SkillEffectList.Clear();
        skill[0].SkillEffectList.Add({});
        skill[0].SkillEffectList[0]._EffectType = each.Gives;
        own->currentHP = each.Life;
        own->currentMP = each.Energy;
        Game().dicPartyMember[9]->HP = each.Companions;
        Logged.Clear();
        Game().AutoManager_->QuickSlotAuto();
        EXPECT_EQ(HasLogged("CM_SKILL"), each.Cast != nullptr) << each.Life << " " << each.Companions;
        if (each.Cast) {
            EXPECT_TRUE(HasLogged(each.Cast)) << each.Life << " " << each.Companions;
        }
    }
}

TEST_F(ControlTest, WhoReadsWhileSomethingBitesStrikesBack) {
    Game().uSettings = List<uint32_t>::Sized(8);
    own->_Job = JOB_TYPE::SWORDMAN;
    Hare(7, 101, 101);
    Hare(8, 101, 100);
    windows->SimpleAlarmManager_ = Templates::Make<SimpleAlarmManager>("SimpleAlarmManager", &windows->Object());
    Game().bsystemmsg = windows->bHitAlarm_Sound = true;
    SP_Attack bite;
    bite.dwFieldUnique = 8;
    bite.dwFieldUnique_Target = 70;
    bite._ui32Damage[0] = 5;
    bite._i32AttackCount = 0x11;
    const auto fights = [&] {
        Game().networkProcess->ReceiveAttack(bite);
        return control->HaveWeActTarget() == PlayerControl::CharacterTarget;
    };
    EXPECT_FALSE(fights()) << "who looks on decides himself";
    const Ref<Image> window = SceneObject::Create("Window", &windows->Object())->AddComponent<Image>();
    window->SetSpriteName("Panel_Window");
    window->Object().Rectangle()->SetSize({900, 700});
    Pass(0.1);
    EXPECT_TRUE(fights());
    EXPECT_EQ(control->GetClickedTarget()->unique, 8u) << "and not whoever else is near";
}

TEST_F(ControlTest, WhoFightsGathersNoLonger) {
    constexpr int Herbs = 3, Failure = 100;
    Game().uSettings = List<uint32_t>::Sized(8);
    windows->SimpleAlarmManager_ = Templates::Make<SimpleAlarmManager>("SimpleAlarmManager", &windows->Object());
    Game().bsystemmsg = true;
    const std::string failed = GameMain::GetTranslationFile("UI.PlayerControl.ERROR.MSG.1");
    control->LifeActionResultItem(Herbs);
    EXPECT_TRUE(Game().bLifeAction());
    control->SetClickedTarget(Hare(8, 101, 100));
    control->AttackToggle_New(true);
    EXPECT_FALSE(Game().bLifeAction());
    control->LifeActionResultItem(Herbs); // it was under way
    EXPECT_FALSE(Game().bLifeAction());
    control->LifeActionResultItem(Failure);
    EXPECT_FALSE(IsTold(failed)) << "he has gone on to something else";
}

TEST_F(ControlTest, HuntingLeavesRoomInTheBag) {
    Game().uSettings = List<uint32_t>::Sized(8);
    Game().networkProcess->CreateFieldItem(10, 0, 101, 100, 5, false, false, 0, 0);
    EXPECT_TRUE(Game().autoPlay->FindTarget_New(true));
    Game().inventoryCnt = 10;
    windows->SimpleAlarmManager_ = Templates::Make<SimpleAlarmManager>("SimpleAlarmManager", &windows->Object());
    Game().bsystemmsg = true;
    for (int i = 0; i < 3; ++i) EXPECT_FALSE(Game().autoPlay->FindTarget_New(true)) << "nobody fights with a full bag";
    EXPECT_EQ(std::ranges::count(Toasts(), GameMain::GetTranslationFile("UI.AUTOPLAY.LOOT_LEFT.FULL")), 1);
}

TEST_F(ControlTest, PotionsAreDrunkBelowTheChosenPart) {
    auto potion = std::make_shared<ItemLiveData_New>();
    potion->index = 5;
    potion->unique = 33;
    potion->qtx = 2;
    Game().inventoryItems_New.Set(33, potion);
    Game().mainHpIndex = 5;
    Game().uSettings = List<uint32_t>::Sized(8);
    Game().uSettings[0] = 1u << 3 | 127u << 4;
    Game()._PlayData->_Stat._i64Hp = 1000;
    own->currentHP = 509;
    AutoManager& automatic = *screen->Object().AddComponent<AutoManager>();
    automatic.AutoStart();
    EXPECT_EQ(automatic.MainHpItemUnique, 33u);
    Pass(0.4);
    EXPECT_EQ(automatic.curPer, 50);
    EXPECT_EQ(automatic.setPer, 100);
    windows->SimpleAlarmManager_ = Templates::Make<SimpleAlarmManager>("SimpleAlarmManager", &windows->Object());
    Game().bsystemmsg = true;
    item.strItem_Name = "탕약";
    const auto timesTold = [&] {
        return std::ranges::count(Toasts(), GameMain::GetTranslationFile("UI.POTION.GONE", "<ITEM>", "탕약"));
    };
    Game().inventoryItems_New.Remove(33);
    Pass(1);
    EXPECT_EQ(automatic.MainHpItemUnique, 0u);
    EXPECT_EQ(timesTold(), 0) << "the player has put them away";
    potion->qtx = 1;
    Game().inventoryItems_New.Set(33, potion);
    Pass(1);
    Game().inventoryItems_New.Remove(33);
    Pass(1);
    EXPECT_EQ(timesTold(), 1);
}

TEST_F(ControlTest, ACurseOnlyPausesSkillsThatCastThemselves) {
    constexpr int Cursed = 1 << static_cast<int>(e_StateModifiers::Curse) % 32;
    _TextData_SKillInfo_New skills[1];
    LearnAttacks(skills);
    Game().AutoManager_->AutoStart();
    own->Debuff_Bit |= Cursed;
    own->DebuffProces(e_StateModifiers::Curse);
    Pass(0.4);
    EXPECT_EQ(Game().quickSlotItem[0]->iAutoUse, 0);
    own->Debuff_Bit &= ~Cursed; // however it has ended
    Pass(0.4);
    EXPECT_EQ(Game().quickSlotItem[0]->iAutoUse, 1);
}

TEST_F(ControlTest, AFightGoesOnAfterAHold) {
    constexpr int Frozen = 1 << static_cast<int>(e_StateModifiers::Freeze) % 32;
    const auto hold = [&](int bits) {
        own->Debuff_Bit = bits;
        own->DebuffProces(e_StateModifiers::Freeze);
    };
    const auto attack = [&](const Ref<NPC>& hare) {
        for (int presses = 0; presses < 2; ++presses) {
            control->ProcessObjClick(hare);
            control->ProcessMouseUp_AfterAct(true);
        }
    };
    const Ref<NPC> first = Hare(80, 106, 100), second = Hare(81, 100, 106);
    attack(first);
    hold(Frozen);
    EXPECT_FALSE(control->GetClickedTarget());
    hold(0);
    EXPECT_EQ(control->GetClickedTarget(), Ref<Clickable>(first));

    hold(Frozen);
    attack(second); // in vain so far
    Pass(1);
    const Int3 before = own->curtilexy;
    hold(0);
    Pass(6);
    EXPECT_EQ(control->GetClickedTarget(), Ref<Clickable>(second));
    EXPECT_GT(own->curtilexy.Y, before.Y);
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
