// Hunting by itself, and what fights and heals without the player.
#include "world/ControlTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Hunting.h"
#include "game/records/Quests.h"
#include "map/MapInfo.h"
#include "protocol/Combat.h"
#include "protocol/World.h"
#include "protocol/enums/LifeActions.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "world/control/Journey.h"

class HuntTest : public ControlTest {
protected:
    void TearDown() override {
        if (quest.iQuest_Index != 0) TextDataHolder::GetTextData_QuestInfo() = {};
        ControlTest::TearDown();
    }
    // Short ones, so that IsTold finds them.
    void ShowMessages() {
        windows->SimpleAlarmManager_ = Templates::Make<SimpleAlarmManager>("SimpleAlarmManager", &windows->Object());
        Game().bsystemmsg = true;
    }
    // Far ways are only found over the tiles of a map; all of these are free.
    static void LoadGround() {
        constexpr int Side = 256;
        Game().AllTiles = List<const Tile*>::Sized(Side * Side);
        Game().BoundSizeX = Side;
    }
    // The story asks for five, who live there.
    QuestData_Main& StoryWantsHares(const List<int>& place) {
        LoadGround();
        own->_Job = JOB_TYPE::SWORDMAN;
        quest.iQuest_Index = 2;
        quest.iQuest_GoalLocationMapIDX = Game().MyMapIndex;
        quest.iQuest_GoalLocation1 = place;
        QuestTargetInfo goal;
        goal.iQuest_Goal_Type = ToInt(GoalType::Kill);
        goal.iQuest_Goal_Target = {2001, 2001, 2001, 2001, 2001, 2001, 2001}; // for each class
        goal.iQuest_Goal_Var = 5;
        quest.List_QuestTarget.Add(goal);
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Set(2, &quest);
        Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = 2;
        return *Game().mainQuest;
    }
    _TextData_QuestInfo_New quest;
};

TEST_F(HuntTest, TheHuntLeadsToTheMonstersOfTheStoryAndPastStrawMen) {
    _TextData_NPCInfo_New strawMan = row;
    strawMan.iNPC_Index = 9998;
    strawMan.iNPC_Type = ToInt(NpcKind::TrainingDummy);
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(9998, &strawMan);
    QuestData_Main& story = StoryWantsHares({130, 100});

    AutoPlay& hunt = *Game().autoPlay;
    Appears(12, {102, 100}, 9998);
    EXPECT_TRUE(hunt.FindTarget_New(true)) << "who trains may strike it";
    story.bProgress = true;
    EXPECT_FALSE(hunt.FindTarget_New(true));
    EXPECT_TRUE(hunt.StartAutoPlay());
    Pass(6);
    EXPECT_EQ(own->curtilexy, Int3(110, 100)) << "on the way to the monsters, which the server has to hear of first";
    story.iGoalCnt1 = 5;
    Hare(13, own->curtilexy.X + 2, 100);
    EXPECT_TRUE(hunt.FindTarget_New(true));
    EXPECT_EQ(control->targetclickable->unique, 13u);
    hunt.StopAutoPlay();
}

TEST_F(HuntTest, TheGrownDontHuntInVillagesUnlessATaskWantsIt) {
    EnterMap().InnerMapInfo_[0].bVillage = true;
    _TextData_LevelPopUp goal;
    goal.iLevel = goal.iDungeon = 1;
    goal.strContent_Name = "하늘 뜰 · 1층";
    auto& goals = TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelPopUp;
    const auto before = std::exchange(goals, {});
    goals.Set(1, &goal);
    const auto hunts = [&](int level) {
        own->level = level;
        Game().autoPlay->StartAutoPlay();
        Pass(1);
        const bool isHunting = Game().autoPlay->autoPlaytoggle;
        Game().autoPlay->StopAutoPlay();
        return isHunting;
    };
    EXPECT_TRUE(hunts(5));
    EXPECT_FALSE(hunts(100));
    Game().listTargetHuntNPCIndexs.Add(2001);
    EXPECT_TRUE(hunts(100));
    Game().listTargetHuntNPCIndexs.Clear();
    goals = before;
}

// Whoever is on the way to the next hare may come past a den of foxes.
TEST_F(HuntTest, AHuntForAQuestKeepsToItsMonsters) {
    _TextData_NPCInfo_New fox = row;
    fox.iNPC_Index = 9998;
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(9998, &fox);
    StoryWantsHares({90, 100}).bProgress = true;
    AutoPlay& hunt = *Game().autoPlay;
    const auto next = [&]() -> uint32_t { return hunt.FindTarget_New(true) ? control->targetclickable->unique : 0; };
    const auto addFox = [](uint32_t unique, int x) { Appears(unique, {x, 100}, 9998); };
    Game().vecSavePos = {95, 100};
    addFox(11, 106);
    EXPECT_EQ(next(), 0u) << "away from where hares live";
    Field().dic_Attacker.Set(11, 1);
    EXPECT_EQ(next(), 11u) << "it bites";
    Field().dic_Attacker.Clear();
    addFox(12, 101);
    EXPECT_EQ(next(), 12u) << "until another hare comes";
    Hare(13, 110, 100);
    EXPECT_EQ(next(), 13u);
    Field().liveFieldDic.Remove(13);
    Field().liveFieldDic.Remove(12);

    Game().vecSavePos = {120, 100};
    EXPECT_EQ(next(), 11u) << "the player has gone elsewhere himself";
    Game().vecSavePos = {95, 100};
    EXPECT_EQ(next(), 0u);
    Game().mainQuest->iGoalCnt1 = 5;
    EXPECT_EQ(next(), 11u) << "there are enough";
}

TEST_F(HuntTest, InADailyDungeonThoseComeFirstWhoWinIt) {
    constexpr int Dungeon = 900, Floor = 1, Fox = 9998;
    _TextData_NPCInfo_New fox = row;
    fox.iNPC_Index = Fox;
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(Fox, &fox);
    _TextData_DailyDungeon floor;
    floor.iDungeon_MapIndex = Game().MyMapIndex;
    floor.ClearType = DailyDungeon_Type::Target_Kill;
    floor.iDungeon_ClearTarget = Fox;
    auto& dungeons = TextDataHolder::GetTextData_DailyDungeon().dic_DailyDungeon;
    dungeons.Ensure(Dungeon).Set(Floor, &floor);
    Game()._ReserchData->dic_AR_TargetingCheck.Set(12, true); // the wanted ones
    Game()._ReserchData->dic_AR_Targeting.Set(13, 0);         // before all others
    Hare(11, 102, 100);
    Appears(12, {106, 100}, Fox);
    for (const auto& [dungeon, first] : {std::pair{0, 11u}, {Dungeon, 12u}}) {
        Game().dungeonCurID = dungeon;
        Game().dungeonCurFloor = Floor;
        EXPECT_TRUE(Game().autoPlay->FindTarget_New(true));
        EXPECT_EQ(control->targetclickable->unique, first);
    }
    dungeons.Remove(Dungeon);
}

TEST_F(HuntTest, AfterASideQuestTheHuntGoesOnForTheStory) {
    StoryWantsHares({140, 100}).bProgress = true;
    _TextData_QuestInfo_New side = quest;
    side.iQuest_Index = 3;
    side.iQuest_GoalLocation1 = {100, 100};
    TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Set(3, &side);
    const auto held = std::make_shared<QuestData_Main>();
    held->iQuestIndex = 3;
    held->bProgress = true;
    Game().dic_RegistSubQuestData.Set(3, held);
    AutoPlay& hunt = *Game().autoPlay;
    Game().vecSavePos = {100, 100};
    EXPECT_EQ(hunt.HuntedFor(), held);
    held->iGoalCnt1 = 5;
    EXPECT_EQ(hunt.HuntedFor(), Game().mainQuest);
    Game().mainQuest->iGoalCnt1 = 5;
    EXPECT_FALSE(hunt.HuntedFor());

    Game().mainQuest->iGoalCnt1 = held->iGoalCnt1 = 0;
    quest.List_QuestTarget[0].iQuest_Goal_Var = 1;
    Game().vecSavePos = {100, 100};
    EXPECT_EQ(hunt.HuntedFor(), held);
    held->iGoalCnt1 = 5;
    EXPECT_FALSE(hunt.HuntedFor()) << "a single foe is the player's own";
    Game().dic_RegistSubQuestData.Clear();
}

TEST_F(HuntTest, SkillsWaitingForEachOtherDontHoldUpAPickUp) {
    _TextData_SKillInfo_New skills[2];
    LearnAttacks(skills);
    Drops(10, {101, 100});
    control->SetClickedTarget(Field().liveFieldDic[10]);
    control->ItemPickUpToggle(true);
    EXPECT_TRUE(HasLogged("CM_FIELD_ITEM_PICKUP : 10"));
    EXPECT_EQ(Game().i32_ToBeUsedAtkSID, 0);
}

TEST_F(HuntTest, WhatIsRarestIsPickedUpFirst) {
    constexpr int Pill = 501, Fan = 502;
    auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    _TextData_ItemInfo_New kinds[2];
    for (const auto& [index, rank] : {std::pair(Pill, 1), {Fan, 5}}) {
        _TextData_ItemInfo_New& kind = kinds[index - Pill];
        kind.iItem_Index = index;
        kind.iItem_ItemRank = rank;
        items.Set(index, &kind);
    }
    Drops(20, {101, 100}, Pill);
    Drops(21, {106, 100}, Fan);
    Pass(1);
    EXPECT_TRUE(Game().autoPlay->AppointItem());
    EXPECT_EQ(control->targetclickable->unique, 21u);
    for (const int index : {Pill, Fan}) items.Remove(index);
}

TEST_F(HuntTest, HuntingTakesTheBestTargetAndLeavesUnreachableOnesAlone) {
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

    row.iNPC_Type = ToInt(NpcKind::Elite);
    Field().dic_Attacker.Clear();
    EXPECT_FALSE(hunt.FindTarget_New(true)) << "who wants to be fought by hand";
    row.iNPC_Type = ToInt(NpcKind::Peaceful);
    EXPECT_FALSE(hunt.FindTarget_New(true)) << "townspeople";
    row.iNPC_Type = ToInt(NpcKind::Tree);
    control->SetClickedTarget(near); // nothing to fight, which must not hold it up
    EXPECT_TRUE(hunt.StartAutoPlay());
    Pass(3);
    EXPECT_NE(own->curtilexy, Int3(100, 100)) << "it wanders";
    EXPECT_TRUE(hunt.StopAutoPlay());
    EXPECT_FALSE(hunt.StopAutoPlay());
    EXPECT_EQ(control->finaldest, Int3());
}

// Also after he has stepped out of a blow, which ends what he did.
TEST_F(HuntTest, WhomThePlayerPressesIsFoughtUntilHeFalls) {
    AutoPlay& hunt = *Game().autoPlay;
    const Ref<NPC> pressed = Hare(8, 108, 100), near = Hare(9, 103, 100);
    const auto next = [&] { return hunt.FindTarget_New(true) ? control->targetclickable : nullptr; };
    EXPECT_EQ(next(), Ref<Clickable>(near));
    control->ProcessObjClick(pressed);
    EXPECT_EQ(next(), Ref<Clickable>(pressed));
    control->ProcessTileClick({101, 100});
    EXPECT_EQ(next(), Ref<Clickable>(pressed));
    control->ProcessObjClick(near);
    EXPECT_EQ(next(), Ref<Clickable>(near));
    control->ProcessObjClick(pressed);
    pressed->deadOrAlive = DeadOrAlive::DEAD;
    EXPECT_EQ(next(), Ref<Clickable>(near));
}

TEST_F(HuntTest, HuntingDoesntStandStillBeforeTheOnlyMonster) {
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

TEST_F(HuntTest, AHuntOnHorsebackGetsOffForItsPrey) {
    Hare(8, 104, 100);
    Game().listMapae_RegistData = {1};
    own->SetRide(1, 1);
    EXPECT_TRUE(Game().autoPlay->StartAutoPlay());
    Pass(0.5);
    EXPECT_FALSE(control->AttackButtonStatus());
    Game().networkProcess->ReceiveMyRide(SP_MyRide()); // it stands beside its mount
    Pass(2);
    EXPECT_FALSE(own->IsHorse());
    EXPECT_TRUE(AutoPlay::IsOn() && control->AttackButtonStatus());
    Game().autoPlay->StopAutoPlay();
}

TEST_F(HuntTest, AWalkGoesOnAfterAFightDuringWhichItsPlayerRead) {
    LoadGround();
    const auto walk = [this](int seconds) {
        constexpr int Tenths = 10;
        for (int i = 0; i < seconds * Tenths; ++i) {
            Pass(1.f / Tenths);
            own->SetServerPosition(own->curtilexy); // as the server confirms each step
        }
    };
    bool isReading = false, hasArrived = false;
    ASSERT_TRUE(Journey::To(
        {120, 100}, [&] { hasArrived = true; }, [&] { return isReading; }));
    walk(1);
    isReading = true;
    walk(12);
    EXPECT_EQ(own->curtilexy, Int3(110, 100));
    Hare(8, 110, 104);
    control->SetClickedTarget(Field().liveFieldDic[8]); // whoever bites is struck
    isReading = false;
    walk(2);
    EXPECT_EQ(own->curtilexy, Int3(110, 100));
    control->CheckAndRemoveTarget(8);
    walk(12);
    EXPECT_TRUE(hasArrived);
}

// Nothing would go on after a refused blow, so that the hunt would stand still for minutes.
TEST_F(HuntTest, HuntingGoesOnPastWhoIsSpared) {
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

TEST_F(HuntTest, AttackSkillsHitPlayersWhoMayBeFought) {
    InnerMapInfo& place = EnterMap().InnerMapInfo_[0];
    ShowMessages();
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

TEST_F(HuntTest, WhoFightsWithSkillsOnlyWaitsForThem) {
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

TEST_F(HuntTest, WhatHealsByItselfWaitsForWounds) {
    constexpr int GivesLife = ToInt(Skill_Option_Harvolen::RECOVERY_HP),
                  GivesEnergy = ToInt(Skill_Option_Harvolen::RECOVERY_MP), OnlyMyself = ToInt(SkillTarget::OnlyMyself),
                  Party = ToInt(SkillTarget::Party);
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

TEST_F(HuntTest, WhoReadsWhileSomethingBitesStrikesBack) {
    Game().uSettings = List<uint32_t>::Sized(8);
    own->_Job = JOB_TYPE::SWORDMAN;
    Hare(7, 101, 101);
    Hare(8, 101, 100);
    ShowMessages();
    windows->bHitAlarm_Sound = true;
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

TEST_F(HuntTest, WhoFightsGathersNoLonger) {
    using LifeStep::Herbs, LifeStep::Failed;
    Game().uSettings = List<uint32_t>::Sized(8);
    ShowMessages();
    const std::string inVain = GameMain::GetTranslationFile("UI.PlayerControl.ERROR.MSG.1");
    control->LifeActionResultItem(Herbs);
    EXPECT_TRUE(Game().bLifeAction());
    control->SetClickedTarget(Hare(8, 101, 100));
    control->AttackToggle_New(true);
    EXPECT_FALSE(Game().bLifeAction());
    control->LifeActionResultItem(Herbs); // it was under way
    EXPECT_FALSE(Game().bLifeAction());
    control->LifeActionResultItem(Failed);
    EXPECT_FALSE(IsTold(inVain)) << "he has gone on to something else";
}

TEST_F(HuntTest, HuntingLeavesRoomInTheBag) {
    Game().uSettings = List<uint32_t>::Sized(8);
    Drops(10, {101, 100});
    EXPECT_TRUE(Game().autoPlay->FindTarget_New(true));
    Game().inventoryCnt = 10;
    ShowMessages();
    for (int i = 0; i < 3; ++i) EXPECT_FALSE(Game().autoPlay->FindTarget_New(true)) << "nobody fights with a full bag";
    EXPECT_EQ(std::ranges::count(Toasts(), GameMain::GetTranslationFile("UI.AUTOPLAY.LOOT_LEFT.FULL")), 1);
}

TEST_F(HuntTest, PotionsAreDrunkBelowTheChosenPart) {
    auto potion = std::make_shared<ItemLiveData_New>();
    potion->index = 5;
    potion->unique = 33;
    potion->qtx = 2;
    Game().inventoryItems_New.Set(33, potion);
    Game().mainHpIndex = 5;
    Game().uSettings = List<uint32_t>::Sized(8);
    Settings::Convenience_HpPotionAutoUse.Write(true);
    Settings::Convenience_HpPotionPercent.Write(127); // as high as its bits go
    Game()._PlayData->_Stat._i64Hp = 1000;
    own->currentHP = 509;
    AutoManager& automatic = *screen->Object().AddComponent<AutoManager>();
    automatic.AutoStart();
    EXPECT_EQ(automatic.MainHpItemUnique, 33u);
    Pass(0.4);
    EXPECT_EQ(automatic.curPer, 50);
    EXPECT_EQ(automatic.setPer, 100);
    ShowMessages();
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
    item.iItem_ReuseTime = 3000;
    Game().inventoryItems_New.Remove(33);
    Pass(1);
    EXPECT_EQ(timesTold(), 0) << "the last one went into the storage";
    Game().inventoryItems_New.Set(33, potion);
    Pass(1);
    Game().ItemCoolRegist(5);
    Game().inventoryItems_New.Remove(33);
    Pass(1);
    EXPECT_EQ(timesTold(), 1);
}

TEST_F(HuntTest, EnergyDoesNotRunOutWithoutAWord) {
    _TextData_SKillInfo_New skills[1];
    LearnAttacks(skills);
    auto pills = std::make_shared<ItemLiveData_New>();
    pills->index = 5;
    pills->unique = 33;
    pills->qtx = 20;
    Game().inventoryItems_New.Set(33, pills);
    Game().mainMpIndex = 5;
    Game().uSettings = List<uint32_t>::Sized(8);
    Game()._PlayData->_Stat._i64Mp = 100;
    ShowMessages();
    const auto isTold = [] { return IsTold(GameMain::GetTranslationFile("UI.ENERGY.EMPTY_AUTO_OFF")); };
    Game().AutoManager_->AutoStart();
    own->currentMP = 60;
    Pass(1);
    EXPECT_FALSE(isTold());
    Settings::Convenience_MpPotionAutoUse.Write(true);
    own->currentMP = 5;
    Pass(1);
    EXPECT_FALSE(isTold()) << "it is drunk for";
    Settings::Convenience_MpPotionAutoUse.Write(false);
    Pass(1);
    EXPECT_TRUE(isTold());
}

TEST_F(HuntTest, ACurseOnlyPausesSkillsThatCastThemselves) {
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

TEST_F(HuntTest, AFightGoesOnAfterAHold) {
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
