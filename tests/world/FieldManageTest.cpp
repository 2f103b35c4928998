// Who is in the field. Characters appear as their records say, and leave nothing behind.
#include "world/FieldManageTest.h"

#include "art/field/Figure.h"
#include "art/field/WorkTool.h"
#include "game/TextManage.h"
#include "game/player/PlayData.h"
#include "game/state/OperatorModes.h"
#include "protocol/Items.h"
#include "protocol/PackedDetails.h"
#include "protocol/World.h"
#include "protocol/enums/Items.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/framework/UIManager.h"
#include "world/Pet.h"
#include "world/field/PetManage.h"

// The tests here act as the server: they hand packets to NetworkProcess, or call its methods
// directly, and then look at what has changed in the field. Characters are found in liveFieldDic
// by their unique number, and their tiles in _OccupiedManage. Their objects come from the pools
// that the fixture hangs under the game. Some tests skip the packets and work on the caches of
// bodies, a pool, the sight check or a character's looks. Rows are given to the tables by pointer,
// so a test may change a row after a character has appeared.
TEST_F(FieldManageTest, NpcsTakeTilesWhileTheyAreThere) {
    constexpr uint32_t First = 8, Dead = 9, Stranger = 10;
    constexpr int AtOnce = 0, UnknownKind = 77; // AtOnce: without fading
    const Int3 tile(20, 20);
    NetworkProcess& process = *Game().networkProcess;
    const auto& tiles = Field()._OccupiedManage._OccupiedTile;
    Appears(First, tile);
    // The fixture's description has TileSize 1, so the hare holds its own tile and the eight
    // around it: 3 x 3 = 9.
    EXPECT_EQ(tiles.size(), 9u) << "those around it, too";
    const Ref<NPC> npc = Field().liveFieldDic[First].As<NPC>();
    Appears(First, {30, 30});
    EXPECT_EQ(npc->finaltilexy, tile) << "it is there already";
    process.ApplyDisappear(First, AtOnce, false);
    EXPECT_TRUE(tiles.empty());
    EXPECT_FALSE(Field().liveFieldDic.Contains(First));
    // The reference still works after the NPC has left, because its object is switched off and
    // kept for the next one instead of being destroyed.
    EXPECT_FALSE(npc->Object().ActiveSelf());

    // A dead NPC is listed in the field like a living one but must not block tiles.
    Appears(Dead, tile, HareKind, AppearDetail::IsDead.Of(1));
    EXPECT_TRUE(tiles.empty());
    EXPECT_EQ(Field().liveFieldDic[Dead], Ref<Clickable>(npc)) << "from the pool";
    Appears(Stranger, tile, UnknownKind);
    EXPECT_TRUE(HasLogged("Unknown NPC index : 77"));
}

// Several kinds may share a description, whose file may name one of them.
TEST_F(FieldManageTest, NpcsKnowTheirOwnRow) {
    constexpr uint32_t Hare = 8;
    Appears(Hare, {20, 20});
    // The shared description says Index 9 while the packet says 2001. The row has to follow the
    // packet's kind.
    EXPECT_EQ(Field().liveFieldDic[Hare].As<NPC>()->Row(), &row);
}

// Blows turn whoever strikes, but gates and towers stay as they were built.
TEST_F(FieldManageTest, GatesDontTurnToWhomTheyStrike) {
    constexpr uint32_t Gate = 8;
    Appears(Gate, {20, 20});
    const Ref<NPC> gate = Field().liveFieldDic[Gate].As<NPC>();
    // Has the gate look at a point beside it and tells whether its model turned. The yaw must
    // change by more than 1, so a rounding error doesn't pass for a turn.
    const auto turns = [&] {
        const auto yaw = [&] { return gate->_ModelSocket->Object().Rotation().EulerAngles().Y; };
        const float before = yaw();
        gate->LookAt(gate->Object().Position() + Vector3(3, 0, -1));
        return std::abs(yaw() - before) > 1;
    };
    // The case without turning has to come first. Once the gate has turned, it faces that point
    // already, and a second look would change nothing whatever the row says.
    row.iNPC_Rotate = 1;
    EXPECT_FALSE(turns());
    row.iNPC_Rotate = 0;
    EXPECT_TRUE(turns());
}

// A player is bare where he wears nothing. Where the art or the table doesn't know a piece, he has the usual look.
TEST_F(FieldManageTest, PlayersWearWhatTheServerTells) {
    using Shape = WornPiece::Shape;
    using enum ItemEquipPos_New;
    constexpr uint32_t Player = 7;
    constexpr int Hat = 10, OddShield = 11, LostRobe = 12, Unknown = 999, StepOfHat = 11;
    // The table keeps pointers to these rows, so they have to live as long as anything below looks
    // them up.
    _TextData_ItemInfo_New hat, oddShield, lostRobe;
    // The pack has a part for "hat_1" and one for "odd", which names the controller "shield_2",
    // but none for "robe_lost".
    for (const auto& [row, index, place, art] : {std::tuple(&hat, Hat, ITEM_POS_CAP, "hat_1"),
                                                 {&oddShield, OddShield, ITEM_POS_SUB_WEAPON, "odd"},
                                                 {&lostRobe, LostRobe, ITEM_POS_TOP, "robe_lost"}}) {
        row->iItem_EquipLoc = ToInt(place);
        row->strItem_Prefab = art;
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(index, row);
    }
    SP_Appear appear;
    appear.dwFieldUnique = Player;
    appear._position = PackedValues::CombineXY(20, 20);
    Game().networkProcess->ReceiveAppear(appear);
    const Ref<PC> player = Field().liveFieldDic[Player].As<PC>();
    EXPECT_TRUE(player->worn.IsUsual()) << "nobody has told yet";

    SP_AllEquip clothes;
    clothes.uFieldUnique = Player;
    for (const auto& [place, item] : {std::pair(ITEM_POS_CAP, Hat),
                                      {ITEM_POS_SUB_WEAPON, OddShield},
                                      {ITEM_POS_TOP, LostRobe},
                                      {ITEM_POS_SHOES, Unknown}})
        clothes._PcInfo.ItemLiveData[ToInt(place)].index = item;
    clothes._PcInfo.ItemLiveData[ToInt(ITEM_POS_CAP)].reinforcement = StepOfHat;
    Game().networkProcess->ReceiveAllEquip(clothes);
    // The hat and the shield get their own shapes. The robe has a row but no art, and the shoes
    // (999) have no row, so both look as usual. Weapon and gloves were never filled in, so these
    // places are bare.
    for (const auto& [place, shape] : {std::pair{WornPlace::Cap, Shape::ReedHat},
                                       {WornPlace::Shield, Shape::Shield},
                                       {WornPlace::Top, Shape::Usual},
                                       {WornPlace::Shoes, Shape::Usual},
                                       {WornPlace::Weapon, Shape::None},
                                       {WornPlace::Gloves, Shape::None}})
        EXPECT_EQ(player->worn[place].Is, shape) << static_cast<int>(place);
    EXPECT_EQ(player->worn[WornPlace::Cap].Shine, 3) << "as brightly as the step deserves";
    EXPECT_TRUE(HasLogged("robe_lost : PCPart 파일이 없습니다."));

    // Only the item's number is given here, not its place. The cap must go and the shield must
    // stay.
    SP_Dequip off;
    off.dwFieldUnique = Player;
    off.iIndex = Hat;
    Game().networkProcess->ReceiveDequip(off);
    EXPECT_EQ(player->worn[WornPlace::Cap].Is, Shape::None);
    EXPECT_EQ(player->worn[WornPlace::Shield].Is, Shape::Shield);
}

// The change reaches the character who is already in the field: the reference taken before the
// packet shows the new class and sex. The fixture makes no interface, so UIManager is set up here
// before the packet is handled.
TEST_F(FieldManageTest, TheServerGivesACharacterAnotherClass) {
    const Ref<PC> own = PlayerEnters({100, 100});
    UIManager::instance = SceneObject::Create("UIManager")->AddComponent<UIManager>();
    SP_TEST change;
    change.dwFieldunique = Own;
    change.iJob = ToInt(PCJob::Archer);
    change.iGender = ToInt(PCSex::Woman);
    Game().networkProcess->ReceiveTest(change);
    EXPECT_EQ(own->Job(), PCJob::Archer);
    EXPECT_EQ(own->sex, PCSex::Woman);
}

// Past a limit, other players all get the same body. The own character and those who are known already keep theirs.
TEST_F(FieldManageTest, OnlySoManyBodiesAreKept) {
    GameMain& game = Game();
    PCManage& bodies = *game.pcManage;
    App::RunFrames(2);
    // Cleared only after the frames have run, so that no body gathered meanwhile counts towards
    // the limits below.
    bodies.ClearDic();
    bodies.strLimit_Man = "man";
    bodies.strLimit_Woman = "woman";
    game.PcInfoLimitedCnt_Total = 3; // when more bodies are known, new players all get the same one
    game.PcInfoManaged_Dic = 100;    // from this number on, the least used body is dropped
    const auto ask = [&](const char* name, CharacterType type) {
        // Time has to pass between two requests, or it couldn't be told which body was used
        // longest ago.
        App::RunFrame(0.1);
        return bodies.GetPcInfo(name, PCSex::Woman, type);
    };
    // Asked for as the own character, all four are kept, although the limit is 3.
    for (const char* name : {"a", "b", "c", "d"}) ask(name, CharacterType::YOU);
    // Four bodies are known, which is more than 3, so the newcomer "e" gets the shared "woman" and
    // no entry of his own.
    EXPECT_EQ(ask("e", CharacterType::PC), ask("woman", CharacterType::PC));
    EXPECT_EQ(ask("a", CharacterType::PC), bodies.pcInforDic["a"].pcinfo);
    EXPECT_EQ(bodies.pcInforDic.Keys(), List<std::string>({"a", "b", "c", "d", "woman"}));

    // Five bodies are known now, so the next new one pushes another out. Asking for "a" above
    // counted as a use, which leaves "b" as the oldest.
    game.PcInfoManaged_Dic = 5;
    ask("f", CharacterType::YOU);
    EXPECT_EQ(bodies.pcInforDic.Keys(), List<std::string>({"a", "c", "d", "woman", "f"})) << "b was used longest ago";
}

// The same holds for pets. Their bodies are only dropped while the own character has a pet.
TEST_F(FieldManageTest, OnlySoManyPetBodiesAreKept) {
    enum { Dog = 11, Magpie, Crane, Snake, Unknown = 99 };
    GameMain& game = Game();
    _TextData_SinSuInfo dog, magpie, crane, snake;
    for (const auto& [row, index, file] : {std::tuple(&dog, Dog, "dog"),
                                           {&magpie, Magpie, "magpie"},
                                           {&crane, Crane, "crane"},
                                           {&snake, Snake, "snake"}}) {
        row->iSinSu_Index = index;
        row->strSinSu_FileName = file;
        TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Set(index, row);
    }
    PackWriter writer;
    writer.Add("*", PetInfo::PackType, "{}");
    DataHolder::Instance().AssetBundle_PetInfo = ContentPack::OpenBytes(writer.Bytes());
    PetManage& pets = *(game.petManage = game.Object().AddComponent<PetManage>());
    App::RunFrames(2);
    // Both limits are tiny so that a few pets pass them: more than one known body brings the
    // shared one, and two are enough for dropping.
    game.PetInfoLimitedCnt_Total = 1;
    game.PetInfoManaged_Dic = 2;
    const auto ask = [&](int pet, CharacterType type) {
        App::RunFrame(0.1);
        return pets.GetPetInfo(pet, type);
    };
    EXPECT_FALSE(ask(Unknown, CharacterType::YOU));
    ask(Magpie, CharacterType::YOU);
    ask(Crane, CharacterType::YOU);
    EXPECT_EQ(ask(Snake, CharacterType::PC), ask(Dog, CharacterType::PC)) << "the first of the table";
    // Three are kept although the mark is 2, because the own character has no pet yet.
    EXPECT_EQ(pets.petInforDic.Keys(), List<std::string>({"magpie", "crane", "dog"}));

    Field().CreateMyCharacter_New(*Record(Own));
    Field().GetMyPC()->list_myPet.Add(SceneObject::Create("Pet")->AddComponent<Pet>());
    // Crane is known already, so nothing is added, yet the request is enough to drop magpie, the
    // one used longest ago.
    ask(Crane, CharacterType::PC);
    EXPECT_EQ(pets.petInforDic.Keys(), List<std::string>({"crane", "dog"}));
    Field().GetMyPC()->list_myPet.Clear();
    // DataHolder is shared between tests, and this fixture's own TearDown resets only the bundles
    // of NPCs and PCs.
    DataHolder::Instance().AssetBundle_PetInfo = nullptr;
}

// An operator who takes pictures of the screen must not be seen in them, and neither must his tools.
TEST_F(FieldManageTest, WhoTakesPicturesIsHidden) {
    const Ref<PC> own = PlayerEnters({22, 22});
    const auto model = SceneObject::Create("Model")->AddComponent<Model>();
    own->_ModelSocket->SetToolModel(model);
    model->SetFigure(MODEL_TYPE::PC, "Sword_m");
    own->PoseForLifeAction(ToInt(ItemDetailType::FISHING_ROD));
    const Ref<WorkTool> rod = own->Object().GetComponentInChildren<WorkTool>();
    ASSERT_TRUE(rod);
    // Hidden first and then shown, so Dress must also undo what it did: the alpha goes to 0 and
    // back to 1, and the rod is switched off and on.
    for (const bool hides : {true, false}) {
        Game().bOperator[OperatorMode::WithoutHimself] = hides;
        own->Dress();
        EXPECT_EQ(rod->IsActiveAndEnabled(), !hides);
        EXPECT_EQ(model->GetComponent<Figure>()->Tint.A, hides ? 0.f : 1.f);
    }
}

// Each map gives him another body.
TEST_F(FieldManageTest, WhoIsInvisibleIsPaleInAnotherBody) {
    const Ref<PC> own = PlayerEnters({22, 22});
    const auto model = SceneObject::Create("Model")->AddComponent<Model>();
    own->_ModelSocket->SetToolModel(model);
    for (const bool isInvisible : {true, false}) {
        Game().bInvisibleMode = isInvisible;
        // The body is set anew before each Dress, so the paleness has to come from Dress and can't
        // be left over from an earlier body.
        model->SetFigure(MODEL_TYPE::PC, "Sword_m");
        own->Dress();
        EXPECT_EQ(model->GetComponent<Figure>()->Tint.A < 1, isInvisible);
    }
}

// His transformation may end meanwhile, which gives him another body.
TEST_F(FieldManageTest, WhoIsTurnedToStoneStaysSoInAnotherBody) {
    GOPoolManager& bodies = *Game().ModelPoolManager;
    // Gives the pool a template under the name of a male swordsman's model, from which SetModel
    // can take a body.
    const Ref<SceneObject> body =
        SceneObject::Create(TextManage::GetModelName(JOB_TYPE::SWORDMAN, GENDER_TYPE::MALE), &bodies.Object());
    body->SetActive(false);
    body->AddComponent<Model>();
    bodies.defaultTemplates.Add(body);
    const Ref<PC> own = PlayerEnters({22, 22});
    // Slow is a debuff as well but has no look of its own. It comes after Stone to show that the
    // stone look goes once its bit is gone.
    for (const auto& [state, look] :
         {std::pair{e_StateModifiers::Stone, FigureState::OfStone}, {e_StateModifiers::Slow, FigureState::Usual}}) {
        own->Debuff_Bit = static_cast<int>(_TextData_SpecialSkill::BitOf(state));
        own->SetModel();
        ASSERT_TRUE(own->_ModelSocket->_Model);
        EXPECT_EQ(own->_ModelSocket->_Model->GetComponent<Figure>()->State, look);
    }
}

// An object and all that is below it.
static int CountObjects(const SceneObject& top) {
    // Starts with the object itself, so one with two childless children counts as 3.
    int sum = 1;
    for (int i = 0; i < top.ChildCount(); ++i) sum += CountObjects(*top.Child(i));
    return sum;
}

// Crowds come and go all day. If each left something behind, the client would run out of memory by the evening.
TEST_F(FieldManageTest, TenThousandComeAndGoWithoutATrace) {
    NetworkProcess& process = *Game().networkProcess;
    PlayerEnters({22, 22});
    // 200 waves of 25 hares and 25 players make the ten thousand. Hares get the numbers 100 to 124
    // and players 200 to 224, so they clash neither with each other nor with the own character's
    // 70.
    constexpr uint32_t OfEachKind = 25, Waves = 200, FirstHare = 100, FirstPlayer = 200;
    const auto come = [&](uint32_t who) { // adds a hare, and a player beside it
        // Twelve stand in a row, and rows are three tiles apart: one for the hare, one for the
        // player, one for the hare's step. Number 13 gives x = 16 + 1 = 17 and y = 18 + 1 * 3 =
        // 21. The division drops the remainder before the 3 is applied.
        const int x = 16 + static_cast<int>(who) % 12, y = 18 + static_cast<int>(who) / 12 * 3;
        Appears(FirstHare + who, {x, y});
        SP_Appear player;
        player.dwFieldUnique = FirstPlayer + who;
        player._position = PackedValues::CombineXY(x, y + 1);
        process.ReceiveAppear(player);
        // The hare also takes a step, so that tiles it has left behind would show up in the count
        // at the end.
        SP_NPCMove step;
        step.dwFieldUnique = FirstHare + who;
        step._position = PackedValues::CombineXY(x, y + 2);
        process.ReceiveNPCMove(step);
    };
    std::vector<int> objects; // how many objects there are after each wave
    for (uint32_t wave = 0; wave < Waves; ++wave) {
        for (uint32_t who = 0; who < OfEachKind; ++who) come(who);
        App::RunFrame(0.1);
        // 25 hares, 25 players and the own character: 51.
        EXPECT_EQ(Field().liveFieldDic.Count(), static_cast<int>(2 * OfEachKind + 1));
        for (uint32_t who = 0; who < OfEachKind; ++who)
            for (const uint32_t first : {FirstHare, FirstPlayer}) process.ApplyDisappear(first + who, 0, false);
        // Another frame runs before the count, so that objects due to be destroyed are gone by
        // then.
        App::RunFrame(0.1);
        int sum = 0;
        for (const SceneObject* root : SceneObject::Roots()) sum += CountObjects(*root);
        objects.push_back(sum);
    }
    // Compared with the second wave, since the first may still create what is later reused. Even
    // one object lost per wave would show as a difference of 198.
    EXPECT_EQ(objects.back(), objects[1]) << "once the pools were filled";
    EXPECT_EQ(Field().liveFieldDic.Count(), 1);
    // The own character is still there and may hold a tile; the crowd must hold none.
    EXPECT_LE(Field()._OccupiedManage._OccupiedTile.size(), 1u);
    EXPECT_EQ(Game().NPCPoolManager->LiveCount, 0);
    EXPECT_EQ(Game().PCPoolManager->LiveCount, 1);
}

// Sight is measured along the tile axes added together, so the view is a diamond on the tile grid,
// with its corners straight ahead on each axis.
TEST_F(FieldManageTest, TheViewIsASquareOnItsCorner) {
    constexpr int Sight = 16, Half = Sight / 2;
    const Int3 middle(100, 100);
    // Pairs on either side of the edge: (16, 0) and (8, 8) both add up to 16 and are seen, while
    // (17, 0) and (9, 8) add up to 17 and are not.
    const std::pair<Int3, bool> steps[] = {
        {{Sight, 0}, true}, {{Sight + 1, 0}, false}, {{Half, Half}, true}, {{Half + 1, Half}, false}};
    for (const auto& [step, isSeen] : steps)
        EXPECT_EQ(FieldObjectManage::CheckIsometricFOV(Sight, middle.X, middle.Y, middle.X + step.X, middle.Y + step.Y),
                  isSeen)
            << step.X << ", " << step.Y;
}

// The steps build on each other: the same object is taken, given back, taken again and at last
// destroyed, while a second one stays out until the end.
TEST_F(FieldManageTest, PoolsReuseForgetAndRefuse) {
    GOPoolManager& pool = *Game().NPCPoolManager;
    EXPECT_FALSE(pool.OutPool("", {}, {}));
    EXPECT_FALSE(pool.OutPool("Nothing", {}, {}));
    // A failed request must not leave an empty entry under that name.
    EXPECT_FALSE(pool.HasData("Nothing")) << "the check of the tables would overlook that it is missing";
    const Ref<SceneObject> first = pool.OutPool("Tavrin_NPC", {1, 2, 3}, {});
    EXPECT_TRUE(first->ActiveInHierarchy());
    // Changed on purpose, to see that the pool restores the scale before it hands the object out
    // again.
    first->SetLocalScale({3, 3, 3});
    pool.Pool(first);
    // The second return must be refused. If the object were stored twice, the next two requests
    // would both get it, which the check for a different object below would catch.
    pool.Pool(first);
    EXPECT_TRUE(HasLogged("given back to its pool already"));
    EXPECT_EQ(pool.OutPool("Tavrin_NPC", {}, {}), first);
    EXPECT_EQ(first->LocalScale(), Vector3::One);
    EXPECT_NE(pool.OutPool("Tavrin_NPC", {}, {}), first);
    EXPECT_EQ(pool.LiveCount, 2);
    // Objects that have lain in the pool for longer than this are destroyed by Refresh, so 0.2 of
    // waiting is enough for the first one.
    pool._destroyTime = 0.1f;
    pool.Pool(first);
    Pass(0.2);
    pool.Refresh();
    // The object is gone only after a frame has run; then the reference to it turns false.
    App::RunFrame(0.02);
    EXPECT_FALSE(first);
    // What remains is the second object, which was never given back.
    EXPECT_EQ(pool.totalCount(), 1);
}
