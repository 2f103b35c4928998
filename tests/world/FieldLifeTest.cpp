// How players, NPCs, pets and loot appear to others: their plates, bars, marks and mounts.
#include "FieldTest.h"

#include "GivenStats.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "game/state/OperatorModes.h"
#include "game/texts/PlayerText.h"
#include "protocol/PackedDetails.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "world/CharacterTask.h"
#include "world/FieldItem.h"
#include "world/NPC.h"
#include "world/OverheadCanvas.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

// The tests use players and NPCs that the field makes from their templates.
class FieldLifeTest : public FieldTest {
protected:
    // The table of NPC kinds is given the address of row, not a filled copy, so the fixture's
    // member has to outlive whatever still reads this kind. HareKind is both the key and the index
    // within the row; MakeNpc finds the row through it.
    void SetUp() override {
        FieldTest::SetUp();
        AnimationTable::ReadFolder();
        Templates::ReadFolder("content/layout");
        row.iNPC_Index = HareKind;
        row.strNPC_Name = "산토끼";
        row.strNPC_NPCModelName = "Hare";
        row.iNPC_HP = 30;
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(HareKind, &row);
    }
    void TearDown() override {
        // What this fixture read on top of the base goes first, and the base is taken down last,
        // in the reverse order of SetUp.
        AnimationTable::Clear();
        FieldTest::TearDown();
    }

    // Builds an NPC from its template as a hare. The kind is stored in npcInfo before InitLiveData
    // and Init run, and the name is written on the plate by hand at the end. A test that wants two
    // NPCs has to pass a second number, since both would otherwise be 9.
    Ref<NPC> MakeNpc(const Int3& tile, uint32_t unique = 9) {
        Ref<NPC> npc = Templates::Make<NPC>("Tavrin_NPC");
        npc->npcInfo = std::make_shared<NPCInfo>();
        npc->npcInfo->Index = HareKind;
        npc->InitLiveData();
        npc->Init({.Tile = tile, ._fieldUnique = unique, .Kind = CharacterType::NPC});
        npc->Text_Name->SetText(npc->GetName());
        return npc;
    }
    // An archer, unless `detail` says something else.
    Ref<PC> MakePlayer(const char* name, CharacterType type = CharacterType::PC, uint32_t detail = 0) {
        // The player stands on 10, 10 under the number Player. For a second one in the same test,
        // call MakePlayerAt with another number.
        return MakePlayerAt({10, 10}, Player, name, type, detail);
    }
    // The record with name and detail goes in first, then job and gender, and Init places the
    // finished player on the tile. The gender is fixed here, so the body is that of a woman
    // whatever the detail says.
    Ref<PC> MakePlayerAt(const Int3& tile, uint32_t unique, const char* name, CharacterType type, uint32_t detail) {
        Ref<PC> player = Templates::Make<PC>("Tavrin_PC");
        player->InitLiveData();
        PC_Info_New info;
        info.name = name;
        info.dwDetail = detail;
        player->SetPCInfo(info, unique);
        player->SetCharacteInfo(JOB_TYPE::ARCHER, GENDER_TYPE::FEMALE);
        player->Init({.Tile = tile, ._fieldUnique = unique, .Kind = type});
        return player;
    }

    static constexpr int HareKind = 2001, BodyOfArcher = 4; // BodyOfArcher: the body of a woman
    static constexpr uint32_t Player = 7;                   // the id of the first player in the field
    _TextData_NPCInfo_New row;
};

TEST_F(FieldLifeTest, TheBarOfAnNpcShowsItsLife) {
    auto npc = MakeNpc({10, 10});
    EXPECT_FALSE(npc->HpMpContainer->ActiveSelf());
    npc->ResetHPProcess();
    // The second argument is a delay in seconds. The life is still 100 per cent right after the
    // call and has fallen to 37 after 0.6 seconds.
    npc->SetNPCHp(37, 0.5f);
    EXPECT_EQ(npc->GetHPPer(), 100) << "it waits for the hit";
    Pass(0.6);
    EXPECT_EQ(npc->GetHPPer(), 37);
    // The hare has 30 points of life, and 5 per cent of that is 1.5 points. Kept as whole points,
    // the life would come back as 3 or 6 per cent, so the 5 shows that the percentage itself
    // survives.
    npc->SetNPCHp(5, 0);
    EXPECT_EQ(npc->GetHPPer(), 5) << "no rounding takes a whole per cent";
    EXPECT_TRUE(npc->delayHPBar->Object().ActiveSelf());
    npc->SetHPMP(0);
    EXPECT_TRUE(npc->HpMpContainer->ActiveSelf());
    npc->SetHPMP_Percent();
    // The life is at 0.05 already, but the second bar is caught on its way down at about 0.75. One
    // second later it has caught up, and both it and the whole container are hidden again.
    Pass(0.2, Clock::FixedStep);
    EXPECT_NEAR(npc->delayHPBar->FillAmount(), 0.75f, 0.05f) << "the second bar follows";
    Pass(1, Clock::FixedStep);
    EXPECT_FALSE(npc->delayHPBar->Object().ActiveSelf());
    EXPECT_FALSE(npc->HpMpContainer->ActiveSelf());
}

TEST_F(FieldLifeTest, ADeadNpcLosesItsPlateAndDissolves) {
    auto npc = MakeNpc({10, 10});
    // The stages are checked by the time since this call: at 1.5 seconds the NPC is dead but keeps
    // its plate, at 2 the plate is gone and the dissolving runs, and at 6.6 the dissolving is
    // over.
    npc->Die(0, true);
    Pass(1.5);
    EXPECT_EQ(npc->deadOrAlive, DeadOrAlive::DEAD);
    EXPECT_TRUE(npc->GridLayoutGroup->ActiveSelf());
    Pass(0.5);
    EXPECT_FALSE(npc->GridLayoutGroup->ActiveSelf());
    EXPECT_TRUE(npc->DisAppearRoutine);
    Pass(4.6);
    EXPECT_FALSE(npc->DisAppearRoutine);
}

TEST_F(FieldLifeTest, APlayersRecordMakesItsPlate) {
    // A man of the righteous faction: an archer of grade 3, with tendency 3.
    auto player = MakePlayer("홍길동", CharacterType::PC,
                             PersonDetail::Faction.Of(ToInt(PCPartisan_2914K::Jeongpa)) |
                                 PersonDetail::Job.Of(ToInt(PCJob::Archer)) | PersonDetail::Grade.Of(3) |
                                 PersonDetail::Standing.Of(3));
    EXPECT_EQ(player->Job(), PCJob::Archer);
    EXPECT_EQ(player->partisan_2914K, PCPartisan_2914K::Jeongpa);
    EXPECT_EQ(player->grade_2914K, PCGrade_2914K::GRADE_TYPE_3dan);
    EXPECT_EQ(player->pcIndex, BodyOfArcher);
    EXPECT_EQ(player->Text_Name->GetText(), "홍길동");
    EXPECT_EQ(player->Text_Name->GetColor(), Color::Bytes(255, 255, 0));
    EXPECT_EQ(player->Image_Tendency->SpriteName(), "Icon_Kaotic_Bead_07");
    // The flag is set before SetTendecy, which brings the colour of the name up to date. The red
    // is therefore checked for both together, not for the flag alone.
    player->IsPkOn = true;
    player->SetTendecy(7); // the worst tendency, which has no bead
    EXPECT_EQ(player->Text_Name->GetColor(), Color::Bytes(255, 0, 0x21));
    EXPECT_FALSE(player->Image_Tendency->Object().ActiveSelf());
    player->pc_info_new.name = "<size=99>분신";
    player->SetName();
    EXPECT_EQ(player->Text_Name->GetText(), PlayerText("<size=99>분신")) << "players name their clones";
    player->IsPkOn = false;
    // The bead was switched off for tendency 7 above. This makes sure that a tendency with a bead
    // switches it on again.
    player->SetTendecy(0);
    EXPECT_TRUE(player->Image_Tendency->Object().ActiveSelf());
}

TEST_F(FieldLifeTest, TheRightOfSelfDefenceEndsByTheClock) {
    auto player = MakePlayer("홍길동");
    auto& rights = Game()._FieldObjectManage->dic_SelfDefense;
    // The dictionary holds the moment at which the right ends, not how long it lasts. The first
    // right ends at 2 seconds, but it is renewed at 1.5 and so runs until 3.5. The mark must still
    // be there at 3 and gone at 4, so a countdown left over from the first call may not remove it.
    rights.Set(Player, Clock::RealTime() + 2);
    player->SetSelfDefenseICon();
    Pass(1.5);
    EXPECT_TRUE(player->SelfDefensemark->ActiveSelf());
    rights.Set(Player, Clock::RealTime() + 2); // as when he is attacked again
    player->SetSelfDefenseICon();
    Pass(1.5);
    EXPECT_TRUE(player->SelfDefensemark->ActiveSelf());
    Pass(1);
    EXPECT_FALSE(player->SelfDefensemark->ActiveSelf());
    EXPECT_FALSE(rights.Contains(Player));
}

TEST_F(FieldLifeTest, PlatesHideWithTheInterface) {
    auto isShown = [](const Ref<PC>& player) { return player->HudCanvas->GetComponent<Canvas>()->IsEnabled(); };
    auto before = MakePlayer("홍길동");
    // Hiding is a state shared by all plates, not a change to those that exist now. A player who
    // is made afterwards has to start hidden as well, which is why the second one enters only
    // after this call.
    OverheadCanvas::HideAll(true);
    auto later = MakePlayerAt({12, 10}, Player + 1, "임꺽정", CharacterType::PC, 0);
    EXPECT_FALSE(isShown(before) || isShown(later));
    OverheadCanvas::HideAll(false);
    EXPECT_TRUE(isShown(before) && isShown(later));
    // The plates are hidden once more so that the new UIManager has something to undo. Adding that
    // component resets the shared state, and the test thus ends with nothing hidden.
    OverheadCanvas::HideAll(true);
    SceneObject::Create("UIManager")->AddComponent<UIManager>();
    EXPECT_TRUE(isShown(before)) << "the interface of the next sign-in hides nothing";
}

// Somebody may stand behind the NPC's plate, so only the mark on it can be pressed.
TEST_F(FieldLifeTest, OnlyTheMarkOverAHeadTakesTouches) {
    const Ref<Camera> camera = CreateFieldCamera();
    Camera::SetMain(camera);
    const Ref<NPC> npc = MakeNpc({10, 10});
    // The camera hangs on a parent that is moved to the NPC, which brings the plate into view.
    // Without that, the points asked for below could lie off the screen.
    camera->Object().Parent()->SetPosition(npc->Object().Position());
    Pass(0.1);
    // Switches the part on, turns the middle of its area into a point on the screen, and returns
    // what a press there would meet. An empty result means that the press goes through the plate.
    const auto under = [](const Ref<SceneObject>& part) {
        part->SetActive(true);
        return Pointer::TopUnder(Placement::Of(*part) * part->Rectangle()->Area().Center());
    };
    EXPECT_FALSE(under(npc->HpMpContainer));
    // The helper switches on just the part it is given, so the container of the mark is switched
    // on here first.
    npc->QuestContainer->SetActive(true);
    EXPECT_TRUE(under(npc->Button_QuestIcon) == npc->Button_QuestIcon);
}

TEST_F(FieldLifeTest, TheNameOfAFoeAtTheUpperEdgeStaysOnTheScreen) {
    const Ref<Camera> camera = CreateFieldCamera();
    Camera::SetMain(camera);
    const Ref<NPC> foe = MakeNpc({10, 10});
    foe->HpMpContainer->SetActive(true);
    const auto heightOf = [](const SceneObject& part) {
        return (Placement::Of(part) * part.Rectangle()->Area().Center()).Y;
    };
    const SceneObject& name = foe->Text_Name->Object();
    const float edge = Input::ScreenSize().Y;
    // The camera comes from beyond the foe, who so goes up on the screen.
    const auto feet = [&] { return camera->WorldToScreen(foe->Object().Position()).Y; };
    // The camera starts 20 units beyond the foe on both axes and comes back by 0.2 on each at a
    // step. The loop ends once the feet reach nine tenths of the screen's height; on a screen 1000
    // high that is 900.
    Vector3 view = foe->Object().Position() + Vector3(20, 0, 20);
    do {
        camera->Object().Parent()->SetPosition(view -= Vector3(0.2f, 0, 0.2f));
        Pass(0.1);
    } while (feet() < edge * 0.9f);
    // If the last step had carried the feet off the screen, the checks of the name would mean
    // nothing, so the test stops here.
    ASSERT_LT(feet(), edge);
    Pass(2); // plates glide to their places
    // The lower limit matters too: a plate that was pushed down to the lower half would stay on
    // the screen, but no longer near its foe.
    EXPECT_GT(heightOf(name), edge * 0.5f);
    EXPECT_LT(heightOf(name), edge);
}

TEST_F(FieldLifeTest, PicturesOfOperatorsHideTheOwnPlate) {
    Camera::SetMain(CreateFieldCamera());
    const Ref<PC> own = MakePlayer("나", CharacterType::YOU);
    const auto opacity = [&] { return CanvasGroup::OpacityOf(own->Text_Name->Object()); };
    // The mode is switched on and then off, so the plate has to come back as well, and the mode is
    // left off at the end.
    for (const bool isOn : {true, false}) {
        Game().bOperator[OperatorMode::WithoutNames] = isOn;
        Pass(0.1);
        EXPECT_EQ(opacity(), isOn ? 0 : 1);
    }
}

TEST_F(FieldLifeTest, LifeAndShieldShareTheBar) {
    auto player = MakePlayer("나", CharacterType::YOU);
    Game()._FieldObjectManage->myPC = player;
    GivenStats::MaxHp() = 100;
    // Life and shield make 130 together, more than the greatest life of 100, so the bar is divided
    // by 130. Life fills 80 / 130, about 0.615, and the shield takes the rest up to 1. Divided by
    // 100, a shield of 50 would find room for only 20.
    player->currentHP = 80;
    player->currentShield = 50;
    player->SetHp();
    EXPECT_NEAR(player->Fill_Hp->FillAmount(), 80 / 130.f, 0.001f);
    EXPECT_NEAR(player->_Rect_Shield->AnchorMin().X, 80 / 130.f, 0.001f);
    EXPECT_NEAR(player->_Rect_Shield->AnchorMax().X, 1, 0.001f);
}

TEST_F(FieldLifeTest, PetsWalkInThePlayersSteps) {
    auto player = MakePlayer("주인");
    for (int slot : {0, 1}) {
        Ref<Pet> pet = Templates::Make<Pet>("Tavrin_Pet");
        pet->_i32DataArr = slot;
        // The current tile, the target and the position in the world are all set to 8, 8, so that
        // the pet doesn't start out with a walk to make up for a difference.
        pet->curTilexy = pet->targetTilexy = {8, 8};
        pet->ForceMove(pet->CelltoWorld({8, 8}));
        player->list_myPet.Add(pet);
    }
    // Each step is handed down the row of pets. After the third one the first pet heads for the
    // newest tile, 12, 10, and the second for the one before it, 11, 10, with its eyes on the pet
    // ahead.
    player->OnMove({10, 10}, 2);
    player->OnMove({11, 10}, 2);
    player->OnMove({12, 10}, 2);
    EXPECT_EQ(player->list_myPet[0]->targetTilexy, Int3(12, 10));
    EXPECT_EQ(player->list_myPet[1]->targetTilexy, Int3(11, 10));
    EXPECT_EQ(player->list_myPet[1]->_Obj_Attaintion, player->list_myPet[0]->centerPos);
    Pass(6);
    EXPECT_EQ(player->list_myPet[1]->CurObjTilexy(), Int3(11, 10));
    EXPECT_EQ(player->list_myPet[1]->_e_State, Pet_enum_State::Idle);
    // The action takes its tile as text. The pet doesn't land on 20, 30 itself but one tile beside
    // it on both axes, at 21, 29.
    player->list_myPet[0]->RunAction("InitTile", std::string("20,30")); // as a clip calls it
    Pass(1);
    EXPECT_EQ(player->list_myPet[0]->CurObjTilexy(), Int3(21, 29));
}

TEST_F(FieldLifeTest, AChangeOfLookWaitsForItsTask) {
    auto player = MakePlayer("변신");
    constexpr int Form = 5, NoForm = 0, UsualSkin = 0, BodyOfForm = 12, BodyAfterwards = 3;
    constexpr bool AtOnce = true;
    using enum PCGrade_2914K;
    // The number in this call is that of another player, so no form may be taken on. The grade is
    // taken over all the same, which the check before it shows.
    player->CharTransform(Form, UsualSkin, Player + 1, BodyOfForm, GRADE_TYPE_5dan, AtOnce);
    EXPECT_EQ(player->grade_2914K, GRADE_TYPE_5dan);
    EXPECT_EQ(player->transformInfo->iTransformID, NoForm) << "it was for somebody else";
    // Without AtOnce the new body is only kept in readiness, so the player still has his old one
    // afterwards. The return below finds no blow under way, changes the body at once and leaves
    // nothing waiting.
    player->CharTransform(NoForm, UsualSkin, Player, BodyOfForm, NULL_, !AtOnce);
    EXPECT_EQ(player->pcIndex, BodyOfArcher);
    player->RevertCharTransform(Player, BodyAfterwards);
    EXPECT_EQ(player->pcIndex, BodyAfterwards);
    EXPECT_FALSE(player->transformReady._b_Ready_Revert());
}

TEST_F(FieldLifeTest, AChangeOfLookDoesntRepeatABlow) {
    auto player = MakePlayer("변신");
    constexpr int BodyAfterwards = 3;
    player->SetAtkSpeed(1);
    player->Attack(std::make_shared<TaskAttack>());
    // The time of the last blow is the evidence: had the change of look started the attack again,
    // a later time would stand here. The return is asked for 0.2 seconds into the blow, so the old
    // body stays until the blow is over.
    const float struck = player->counters.LastAttackCoTime;
    Pass(0.2);
    player->RevertCharTransform(Player, BodyAfterwards);
    EXPECT_EQ(player->counters.LastAttackCoTime, struck);
    EXPECT_EQ(player->pcIndex, BodyOfArcher);
    Pass(2);
    EXPECT_EQ(player->pcIndex, BodyAfterwards);
}

// A quest of the story asks for some hares, and a hare offers a side quest.
class QuestMarkTest : public FieldLifeTest {
protected:
    static auto& Quests() { return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New; }
    // The hare's kind both offers the story and is its prey, so one NPC can show the mark of an
    // offer and the colour of a target. The side quest is filled in but not put into the table; a
    // test that wants it does that itself.
    void SetUp() override {
        FieldLifeTest::SetUp();
        npc = MakeNpc({10, 10});
        story.iQuest_Index = Story;
        story.iQuest_OfferNpcIdx = HareKind;
        QuestTargetInfo kill;
        kill.iQuest_Goal_Type = ToInt(GoalType::Kill);
        kill.iQuest_Goal_Target = {HareKind};
        kill.iQuest_Goal_Var = Wanted;
        story.List_QuestTarget = {kill};
        side.iQuest_Index = Side;
        side.iQuest_Type = ToInt(QuestType_New::Sub);
        side.iQuest_OfferNpcIdx = HareKind;
        Quests().Set(Story, &story);
        Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = Story;
    }
    // The player has accepted the quest of the story, and has slain so many hares.
    static void HuntFor(int felled) {
        // The count is measured against Wanted, which is 3: with 2 the hunt goes on, with 3 it is
        // done.
        Game().mainQuest->bProgress = true;
        Game().mainQuest->iGoalCnt1 = felled;
    }
    bool IsMarked() {
        // The mark and the colour of the name don't follow the quest by themselves here. They are
        // worked out anew by this call, so it has to come after each change to the quests.
        npc->SetNpcQuestUI_New();
        return npc->QuestContainer->ActiveSelf();
    }

    static constexpr int Story = 1, Side = 2, Wanted = 3; // two quests, and how many hares the first one wants
    Ref<NPC> npc;
    _TextData_QuestInfo_New story, side;
};

TEST_F(QuestMarkTest, TheStoryMarksWhomItLeadsTo) {
    EXPECT_TRUE(IsMarked());
    EXPECT_EQ(npc->Image_QuestIcon->SpriteName(), "Icon_Mark1");
    // With 2 of 3 hares slain the offer is gone, and the green name shows that this kind is still
    // hunted. The third one turns it white.
    HuntFor(Wanted - 1);
    EXPECT_FALSE(IsMarked());
    EXPECT_EQ(npc->Text_Name->GetColor(), Color::Green);
    HuntFor(Wanted);
    npc->SetNpcQuestUI_New();
    EXPECT_EQ(npc->Text_Name->GetColor(), Color::White);
}

TEST_F(QuestMarkTest, SideQuestsAreOfferedAsLongAsThereIsRoom) {
    // The story's hunt is finished first, so that the mark checked next comes from the side quest.
    HuntFor(Wanted);
    Quests().Set(Side, &side);
    EXPECT_TRUE(IsMarked());
    // The three quests held have numbers other than Side, which is 2. The mark therefore goes
    // because the list is full, and not because this quest has been accepted already.
    for (const int held : {3, 4, 5}) Game().dic_RegistSubQuestData.Set(held, std::make_shared<QuestData_Main>());
    EXPECT_FALSE(IsMarked()) << "there is no room for more";
    EXPECT_TRUE(npc->Button_Icon->ActiveSelf());
}

TEST_F(FieldLifeTest, AMountCarriesItsRider) {
    auto player = MakePlayer("기수");
    _TextData_MapaeInfo mount;
    mount.strMapae_Model = "Horse_Black";
    constexpr int Tablet = 4;
    TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Set(Tablet, &mount);
    // The tablet is the key under which the mount's model is found. Riding lifts the body by 1 and
    // makes the collider grow from 2 to 3 by the same amount; getting off has to undo both.
    player->SetRide(Character::Rides, Tablet);
    EXPECT_EQ(player->horseModelName, "Horse_Black");
    EXPECT_EQ(player->bodyTr2->LocalPosition().Y, 1);
    EXPECT_EQ(player->_CapsuleCollider->Height, 3) << "a press on the rider's head is one on him";
    // The rider is turned before the flag appears, since the flag takes its angle from him at that
    // moment.
    player->_ModelSocket->Object().SetRotation(Quaternion::Euler(0, 90, 0));
    player->isFlagOn = true;
    player->munpaInfo->MunpaUnique = 5;
    player->horseSkinIndex = Tablet;
    player->FlagAppear();
    EXPECT_NEAR(player->_FlagModelSocket->GetModelAngle().Y, 90, 0.01f) << "it looks where he does";
    // The flag gets a model by hand, so that there is something to take away when the clan
    // changes. The fresh MunpaInfo replaces the one with number 5, and SetMunpaMark has to notice
    // that.
    player->_FlagModelSocket->SetToolModel(SceneObject::Create("Flag")->AddComponent<Model>());
    player->munpaInfo = std::make_shared<MunpaInfo>();
    player->SetMunpaMark();
    EXPECT_FALSE(player->_FlagModelSocket->_Model) << "it was that of a clan that he has left";
    player->SetRide(Character::OnFoot, 0);
    EXPECT_EQ(player->_CapsuleCollider->Height, 2);
    EXPECT_EQ(player->bodyTr2->LocalPosition().Y, 0);
}

TEST_F(FieldLifeTest, LootFliesToItsTile) {
    auto item = Templates::Make<FieldItem>("Tavrin_FieldItem");
    EXPECT_TRUE(item->_ModelSocket->Object().ActiveInHierarchy());
    _TextData_ItemInfo_New sword;
    sword.strItem_Name = "녹슨 검";
    constexpr int Sword = 100;
    constexpr uint32_t Unique = 30;
    const Int3 tile(12, 10);
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Sword, &sword);
    item->Init(tile.X, tile.Y, Unique, Sword, false);
    // Init has already given the item its tile, 12, 10, and the flight starts two tiles away.
    // After 0.7 seconds it is still smaller than full size, and after 1.2 it lies on its tile.
    item->DoDropEffect({10, 10}); // the item flies from the place where somebody fell
    Pass(0.7);
    EXPECT_LT(item->Object().LocalScale().X, 0.9f);
    Pass(0.5);
    constexpr float Ground = 2; // the height of the ground
    // Only X and Z are taken from the middle of the tile; the height has to be that of the ground,
    // so an item left hanging in its arc would fail here.
    const Vector3 middle = item->CelltoWorld(tile);
    EXPECT_EQ(item->Object().Position(), Vector3(middle.X, Ground, middle.Z));
    EXPECT_EQ(item->Object().LocalScale(), Vector3::One);
    EXPECT_EQ(item->Text_Name->GetText(), "녹슨 검");
}
