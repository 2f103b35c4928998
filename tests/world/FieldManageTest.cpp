// Who is in the field: they come as their records tell, and leave nothing behind.
#include "FieldManageTest.h"

#include "art/field/Figure.h"
#include "art/field/WorkTool.h"
#include "game/PublisherBridge.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "game/state/OperatorModes.h"
#include "net/DEFINE_URL.h"
#include "protocol/Items.h"
#include "protocol/PackedDetails.h"
#include "protocol/World.h"
#include "protocol/enums/GameState.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "ui/books/Control_SeasonMonsterDogam.h"
#include "world/Pet.h"
#include "world/field/PetManage.h"

TEST_F(FieldManageTest, TheRecordOfTheOwnCharacterFillsTheState) {
    auto record = Record(70);
    record->ItemLiveData[0].i64unique = 11;
    record->ItemLiveData[0].iIndex = 5;
    record->ItemLiveData[1] = record->ItemLiveData[0];
    record->ItemLiveData[2].i64unique = 12;
    record->ItemLiveData[2].iIndex = 999; // unknown
    record->ItemWarehouseData[0] = record->ItemLiveData[0];
    record->ItemWarehouseData[1].i64unique = 13;
    record->ItemWarehouseData[1].iIndex = 5;
    record->u64ItemUnique[70] = 11;
    record->applyingItemSet = 2;
    record->dwBitOnOff = 2; // neither losses nor a review
    record->_PC_Info._uCastleWarpDelayTime = 2999;
    _TextData_ZodiacStoneInfo stone;
    auto& stones = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo;
    const auto kept = std::exchange(stones, {});
    stones.Set(101, &stone);
    record->ZodiacStone[0].iZodiacIndex = record->EquipZodiacStone[1] = 101;
    record->ZodiacStone[1].iZodiacIndex = record->EquipZodiacStone[2] = 999;
    std::array<std::string, 6> role;
    PublisherBridge::Current().RoleInfo = [&](const std::array<std::string, 6>& told) { role = told; };
    Game().myChannel = 4;
    record->level = 12;
    Field().CreateMyCharacter_New(*record);
    PublisherBridge::Current().RoleInfo = {};
    stones = kept;
    EXPECT_EQ(role, (std::array<std::string, 6>{"4", "", "홍길동", DEFINE_URL::androidJO_UID, "12", "0"}));

    GameMain& game = Game();
    EXPECT_EQ(game.inventoryItems_New.Keys(), List<uint64_t>({11}));
    EXPECT_EQ(game.warehouseItems_New.Keys(), List<uint64_t>({13})) << "what lies in the bag can't be stored, too";
    EXPECT_EQ(game.equipedItem[11], static_cast<ItemEquipPos_New>(2));
    EXPECT_EQ(game.Dic_Zodiac_HoldData.Keys(), List<int>({101}));
    EXPECT_EQ(game.List_Zodiac_RegistData, (List<int>{0, 101, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0})) << "999 is unknown";
    EXPECT_FALSE(game.restore || game.review);
    EXPECT_EQ(game._uOriginCastleWarpDelayTime, 2u);
    const Ref<PC> own = Field().GetMyPC();
    EXPECT_EQ(own->userName, "홍길동");
    EXPECT_FALSE(own->Object().ActiveSelf()) << "until it appears";

    // Another world gives it another id, and takes everybody else away.
    Appears(8, {20, 20});
    ASSERT_EQ(Field().liveFieldDic.Count(), 2);
    own->DicAddApplyItemBuff(5, 1000);
    Field().CreateMyCharacter_New(*Record(71));
    EXPECT_TRUE(own->dicApplyItemBuff.Empty()) << "what still acts is told again";
    EXPECT_EQ(Field().liveFieldDic.Keys(), List<uint32_t>({71}));
    EXPECT_EQ(Field().GetMyPC(), own);
}

// Whoever has played before leaves nothing in it.
TEST_F(FieldManageTest, TheMonsterBookAndSeenOffersAreThoseOfTheCharacter) {
    constexpr int Row = 7, Group = 50;
    _TextData_MonsterDogamInfo monster;
    auto& rows = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo;
    const auto kept = std::exchange(rows, {});
    rows.Add(Row, &monster);
    auto record = Record(70);
    record->_ui32MonsterCollection[0] =
        OwnDetail::Monster.Of(Row) | OwnDetail::IsPaid.Of(1) | OwnDetail::HandedIn.Of(5);
    record->_ui32MonsterCollection[1] = OwnDetail::Monster.Of(99) | OwnDetail::HandedIn.Of(5); // unknown
    const auto group = [](int number, bool isPaid) {
        return static_cast<int>(OwnDetail::Group.Of(number) | OwnDetail::IsGroupPaid.Of(isPaid));
    };
    record->_i32MonsterCollectionGroupReward[0] = group(Group, true);
    record->_i32MonsterCollectionGroupReward[1] = group(0, true); // the empty places behind it have that number, too
    Field().CreateMyCharacter_New(*record);
    EXPECT_EQ(monster.iCollectedCount, 5);
    EXPECT_TRUE(monster.bReceive);
    EXPECT_TRUE(Game().monsterDogamGroupInfo[Group] && Game().monsterDogamGroupInfo[0]);
    Control_SeasonMonsterDogam::_badgeGroups = {Group};
    Game().specialQuest->IsOfferSeen = true;
    Field().CreateMyCharacter_New(*record);
    EXPECT_TRUE(Game().specialQuest->IsOfferSeen) << "the same one comes back";
    record = Record(71);
    record->dwCharacterUnique = 7;
    record->_i32MonsterCollectionGroupReward[0] = group(Group, false);
    Field().CreateMyCharacter_New(*record);
    EXPECT_FALSE(Game().specialQuest->IsOfferSeen);
    EXPECT_EQ(monster.iCollectedCount, 0);
    EXPECT_FALSE(monster.bReceive || Game().monsterDogamGroupInfo[Group]);
    EXPECT_FALSE(Control_SeasonMonsterDogam::HasBadge());
    rows = kept;
}

TEST_F(FieldManageTest, NpcsTakeTilesWhileTheyAreThere) {
    NetworkProcess& process = *Game().networkProcess;
    const auto& tiles = Field()._OccupiedManage._OccupiedTile;
    Appears(8, {20, 20});
    EXPECT_EQ(tiles.size(), 9u);
    const Ref<NPC> npc = Field().liveFieldDic[8].As<NPC>();
    Appears(8, {30, 30});
    EXPECT_EQ(npc->finaltilexy, Int3(20, 20)) << "it is there already";
    process.ApplyDisappear(8, 0x20, false);
    EXPECT_TRUE(tiles.empty());
    EXPECT_FALSE(Field().liveFieldDic.Contains(8));
    EXPECT_FALSE(npc->Object().ActiveSelf());

    process.CreateNPC(9, 20, 20, HareKind, AppearDetail::IsDead.Of(1), 0, 100, 0);
    EXPECT_TRUE(tiles.empty());
    EXPECT_EQ(Field().liveFieldDic[9], Ref<Clickable>(npc)) << "from the pool";
    Appears(10, {20, 20}, 77);
    EXPECT_TRUE(HasLogged("Unknown NPC index : 77"));
}

// Bare where nothing is worn, and the usual look where the art or the table doesn't know the piece.
TEST_F(FieldManageTest, PlayersWearWhatTheServerTells) {
    using Shape = WornPiece::Shape;
    _TextData_ItemInfo_New hat, odd, lost;
    auto& table = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    int index = 10;
    for (const auto& [row, place, art] : {std::tuple{&hat, 0, "hat_1"}, {&odd, 5, "odd"}, {&lost, 1, "robe_lost"}}) {
        row->iItem_EquipLoc = place;
        row->strItem_Prefab = art;
        table.Set(index++, row);
    }
    SP_Appear appear;
    appear.dwFieldUnique = 7;
    appear._position = NetworkProcess::CombineXY(20, 20);
    Game().networkProcess->ReceiveAppear(appear);
    const Ref<PC> player = Field().liveFieldDic[7].As<PC>();
    EXPECT_TRUE(player->worn.IsUsual()) << "nobody has told yet";

    SP_AllEquip clothes;
    clothes.uFieldUnique = 7;
    constexpr int Unknown = 999;
    for (const auto& [place, item, step] :
         {std::tuple{0, 10, 11}, {5, 11, 0}, {1, 12, 0}, {3, Unknown, 0}}) { // as the record has its places
        clothes._PcInfo.ItemLiveData[place].index = item;
        clothes._PcInfo.ItemLiveData[place].reinforcement = step;
    }
    Game().networkProcess->ReceiveAllEquip(clothes);
    for (const auto& [place, shape] : {std::pair{WornPlace::Cap, Shape::ReedHat},
                                       {WornPlace::Shield, Shape::Shield},
                                       {WornPlace::Top, Shape::Usual},
                                       {WornPlace::Shoes, Shape::Usual},
                                       {WornPlace::Weapon, Shape::None},
                                       {WornPlace::Gloves, Shape::None}})
        EXPECT_EQ(player->worn[place].Is, shape) << static_cast<int>(place);
    EXPECT_EQ(player->worn[WornPlace::Cap].Shine, 3);
    EXPECT_TRUE(HasLogged("robe_lost : PCPart 파일이 없습니다."));

    SP_Dequip off;
    off.dwFieldUnique = 7;
    off.iIndex = 10;
    Game().networkProcess->ReceiveDequip(off);
    EXPECT_EQ(player->worn[WornPlace::Cap].Is, Shape::None);
    EXPECT_EQ(player->worn[WornPlace::Shield].Is, Shape::Shield);
}

// Past the limit others look like everybody, but never the own character, nor who is known already.
TEST_F(FieldManageTest, OnlySoManyBodiesAreKept) {
    GameMain& game = Game();
    PCManage& bodies = *game.pcManage;
    App::RunFrames(2);
    bodies.ClearDic();
    bodies.strLimit_Man = "man";
    bodies.strLimit_Woman = "woman";
    game.PcInfoLimitedCnt_Total = 3;
    game.PcInfoManaged_Dic = 100;
    const auto ask = [&](const char* name, CharacterType type) {
        App::RunFrame(0.1);
        return bodies.GetPcInfo(name, PCSex::Woman, type);
    };
    for (const char* name : {"a", "b", "c", "d"}) ask(name, CharacterType::YOU);
    EXPECT_EQ(ask("e", CharacterType::PC), ask("woman", CharacterType::PC));
    EXPECT_EQ(ask("a", CharacterType::PC), bodies.pcInforDic["a"].pcinfo);
    EXPECT_EQ(bodies.pcInforDic.Keys(), List<std::string>({"a", "b", "c", "d", "woman"}));

    game.PcInfoManaged_Dic = 5;
    ask("f", CharacterType::YOU);
    EXPECT_EQ(bodies.pcInforDic.Keys(), List<std::string>({"a", "c", "d", "woman", "f"})) << "b was used longest ago";
}

// The same for pets; theirs only go while the own character has one.
TEST_F(FieldManageTest, OnlySoManyPetBodiesAreKept) {
    GameMain& game = Game();
    auto& table = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo;
    const auto kept = std::exchange(table, {});
    std::array<_TextData_SinSuInfo, 4> beasts;
    for (int i = 0; i < 4; ++i) {
        beasts[static_cast<size_t>(i)].iSinSu_Index = 11 + i;
        beasts[static_cast<size_t>(i)].strSinSu_FileName = "beast_" + std::to_string(i);
        table.Set(11 + i, &beasts[static_cast<size_t>(i)]);
    }
    PackWriter writer;
    writer.Add("*", PetInfo::PackType, "{}");
    DataHolder::Instance().AssetBundle_PetInfo = ContentPack::OpenBytes(writer.Bytes());
    PetManage& pets = *(game.petManage = game.Object().AddComponent<PetManage>());
    App::RunFrames(2);
    game.PetInfoLimitedCnt_Total = 1;
    game.PetInfoManaged_Dic = 2;
    const auto ask = [&](int pet, CharacterType type) {
        App::RunFrame(0.1);
        return pets.GetPetInfo(pet, type);
    };
    EXPECT_FALSE(ask(99, CharacterType::YOU));
    ask(12, CharacterType::YOU);
    ask(13, CharacterType::YOU);
    EXPECT_EQ(ask(14, CharacterType::PC), ask(11, CharacterType::PC)) << "the first of the table";
    EXPECT_EQ(pets._i32Limit_Name_Index, 11);
    EXPECT_EQ(pets.petInforDic.Keys(), List<std::string>({"beast_1", "beast_2", "beast_0"}));

    Field().CreateMyCharacter_New(*Record(70));
    Field().GetMyPC()->list_myPet.Add(SceneObject::Create("Pet")->AddComponent<Pet>());
    ask(13, CharacterType::PC);
    EXPECT_EQ(pets.petInforDic.Keys(), List<std::string>({"beast_2", "beast_0"}));
    Field().GetMyPC()->list_myPet.Clear();
    DataHolder::Instance().AssetBundle_PetInfo = nullptr;
    table = kept;
}

// An operator who takes pictures of the screen isn't on them, and neither is what he works with.
TEST_F(FieldManageTest, WhoTakesPicturesIsHidden) {
    constexpr int Fishing = 24;
    Field().CreateMyCharacter_New(*Record(70));
    const Ref<PC> own = Field().GetMyPC();
    own->Object().SetActive(true);
    own->Init(22, 22, 70, CharacterType::YOU, DeadOrAlive::ALIVE, 0, false);
    const auto model = SceneObject::Create("Model")->AddComponent<Model>();
    own->_ModelSocket->SetToolModel(model);
    model->SetFigure(MODEL_TYPE::PC, "Sword_m");
    own->PoseForLifeAction(Fishing);
    const Ref<WorkTool> rod = own->Object().GetComponentInChildren<WorkTool>();
    ASSERT_TRUE(rod);
    for (const bool hides : {true, false}) {
        Game().bOperator[OperatorMode::WithoutHimself] = hides;
        own->Dress();
        EXPECT_EQ(rod->IsActiveAndEnabled(), !hides);
        EXPECT_EQ(model->GetComponent<Figure>()->Tint.A, hides ? 0.f : 1.f);
    }
}

// Crowds come and go all day; what they leave behind would end the client in the evening.
TEST_F(FieldManageTest, TenThousandComeAndGoWithoutATrace) {
    NetworkProcess& process = *Game().networkProcess;
    const std::function<int(const SceneObject&)> count = [&](const SceneObject& object) {
        int sum = 1;
        for (int i = 0; i < object.ChildCount(); ++i) sum += count(*object.Child(i));
        return sum;
    };
    Field().CreateMyCharacter_New(*Record(1));
    const Ref<PC> own = Field().GetMyPC();
    own->Object().SetActive(true);
    own->Init(22, 22, 1, CharacterType::YOU, DeadOrAlive::ALIVE, 0, false);
    constexpr uint32_t Half = 25, Waves = 200;
    std::vector<int> objects;
    for (uint32_t wave = 0; wave < Waves; ++wave) {
        for (uint32_t who = 0; who < Half; ++who) {
            const int x = 16 + static_cast<int>(who) % 12, y = 18 + static_cast<int>(who) / 12 * 3;
            Appears(100 + who, {x, y});
            SP_Appear player;
            player.dwFieldUnique = 200 + who;
            player._position = NetworkProcess::CombineXY(x, y + 1);
            process.ReceiveAppear(player);
            SP_NPCMove step;
            step.dwFieldUnique = 100 + who;
            step._position = NetworkProcess::CombineXY(x, y + 2);
            process.ReceiveNPCMove(step);
        }
        App::RunFrame(0.1);
        EXPECT_EQ(Field().liveFieldDic.Count(), static_cast<int>(2 * Half + 1));
        for (uint32_t who = 0; who < Half; ++who) {
            process.ApplyDisappear(100 + who, 0, false);
            process.ApplyDisappear(200 + who, 0, false);
        }
        App::RunFrame(0.1);
        int sum = 0;
        for (const SceneObject* root : SceneObject::Roots()) sum += count(*root);
        objects.push_back(sum);
    }
    EXPECT_EQ(objects.back(), objects[1]);
    EXPECT_EQ(Field().liveFieldDic.Count(), 1);
    EXPECT_LE(Field()._OccupiedManage._OccupiedTile.size(), 1u);
    EXPECT_EQ(Game().NPCPoolManager->LiveCount, 0);
    EXPECT_EQ(Game().PCPoolManager->LiveCount, 1);
}

TEST_F(FieldManageTest, TheViewIsASquareOnItsCorner) {
    const std::pair<Int3, bool> tiles[] = {
        {{116, 100}, true}, {{117, 100}, false}, {{108, 108}, true}, {{109, 108}, false}};
    for (const auto& [tile, isSeen] : tiles)
        EXPECT_EQ(FieldObjectManage::CheckIsometricFOV(16, 100, 100, tile.X, tile.Y), isSeen)
            << tile.X << " " << tile.Y;
}

TEST_F(FieldManageTest, PoolsReuseForgetAndRefuse) {
    GOPoolManager& pool = *Game().NPCPoolManager;
    EXPECT_FALSE(pool.OutPool("", {}, {}));
    EXPECT_FALSE(pool.OutPool("Nothing", {}, {}));
    const Ref<SceneObject> first = pool.OutPool("Tavrin_NPC", {1, 2, 3}, {});
    EXPECT_TRUE(first->ActiveInHierarchy());
    first->SetLocalScale({3, 3, 3});
    pool.Pool(first);
    pool.Pool(first);
    EXPECT_TRUE(HasLogged("given back to its pool already"));
    EXPECT_EQ(pool.OutPool("Tavrin_NPC", {}, {}), first);
    EXPECT_EQ(first->LocalScale(), Vector3::One);
    EXPECT_NE(pool.OutPool("Tavrin_NPC", {}, {}), first);
    EXPECT_EQ(pool.LiveCount, 2);
    pool._destroyTime = 0.1f;
    pool.Pool(first);
    Pass(0.2);
    pool.Refresh();
    App::RunFrame(0.02);
    EXPECT_FALSE(first);
    EXPECT_EQ(pool.totalCount, 1);
}
