// The own character, with everything that the server sends when it begins to play.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "game/Gains.h"
#include "game/GameMain.h"
#include "game/MyCharacterEffect.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/player/StatChanges.h"
#include "game/records/BuffRecords.h"
#include "game/records/Hunting.h"
#include "game/records/MonsterKills.h"
#include "game/records/QuestRecords.h"
#include "game/records/Skills.h"
#include "game/rules/HeldPieces.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/PlacedStones.h"
#include "game/rules/SiegeRules.h"
#include "protocol/Collections.h"
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/Interface.h"
#include "requests/NetworkMain.h"
#include "requests/WebRankings.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "world/Clothes.h"
#include "world/FieldNews.h"
#include "world/InnerFloorDetect.h"
#include "world/PC.h"
#include "world/XrayMaker.h"
#include "world/control/DevMarks.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

namespace {
using Items = Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>>;

// The names of the bag and the storage in reports to the server, and in those of the client.
struct Store {
    const char *ForServer, *ForClient;
};
constexpr Store Bag{"Inventory", "인벤토리"}, Storage{"Warehouse", "창고"};

// An item that is owned twice, here or in the other store, or that the client doesn't know, is left out.
template <typename Records>
void ReadItems(Items& items, const Records& records, const Store& store, const Items* others = nullptr) {
    const TextData_ItemInfo& table = TextDataHolder::GetTextData_ItemInfo();
    // The store is emptied before reading, so each call replaces its content with what the packet
    // holds.
    items.Clear();
    for (const ItemInfo_New& record : records) {
        const uint64_t unique = record.i64unique;
        const int index = record.iIndex;
        // A unique of 0 is passed over without a log line. Once one such record had been added,
        // the next would be reported to the server as a duplicate.
        if (unique == 0) continue;
        // The first record with a unique wins. For the storage, others is the bag: unique 7 in
        // both stays in the bag, and its storage record is only reported, with the position
        // Warehouse.
        if (items.Contains(unique) || (others && others->Contains(unique))) {
            Game().networkMain->ServerLog(
                "Item Unique duplicates",
                fmt::format("Item Unique - {}, Packet - 35, Position - {}", unique, store.ForServer), LogKind::Error);
        } else if (!table.Find(index)) {
            Log::Error("아이템 문서에 없는 아이템 인덱스를 서버에서 {}에 받음 : {}", store.ForClient, index);
        } else
            items.Add(unique, std::make_shared<ItemLiveData_New>(record));
    }
}

// Rebuilds holdSkill from the packed records. An index that the skill table lacks is dropped
// silently, and of two records for one skill the first counts.
void ReadSkills(const SP_MyCharacterInfo_New& info) {
    const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
    GameMain& game = Game();
    game.holdSkill.Clear();
    for (const SkillServerInfo_New& learned : info.Skills) {
        // Index and level share the one number iSkillDetail; proficiency and experience have
        // fields of their own.
        const int index = OwnDetail::Skill.In(learned.iSkillDetail);
        if (!table.m_dicTextData_SKillInfo_New.Contains(index) || game.holdSkill.Contains(index)) continue;
        auto skill = std::make_shared<SkillData>();
        skill->iSkillIndex = index;
        skill->iSkillLevel = OwnDetail::SkillLevel.In(learned.iSkillDetail);
        skill->iSkillProficiencyLevel = learned.i32Proficiency;
        skill->iSkillExp = learned.iSkillExp;
        skill->fEndTime_OwnCool = HeldSkills::JoinCoolDown(index); // it goes on when the character is made again
        game.holdSkill.Add(index, skill);
    }
}

// Fills three collections: the stones held, by index, then the equipped ones and the slot states,
// both in the order of the packet.
void ReadZodiacStones(const SP_MyCharacterInfo_New& info) {
    GameMain& game = Game();
    const auto& known = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo;
    game.Dic_Zodiac_HoldData.Clear();
    for (const ZodiacStone_Info& stone : info.ZodiacStone) {
        const int index = stone.iZodiacIndex;
        if (!known.Contains(index)) continue;
        if (game.Dic_Zodiac_HoldData.Contains(index))
            Log::Error("십이지패 중복 데이터. 인덱스: {}", index);
        else
            SetHeldZodiacStones(index, stone.iZodiacCount);
    }
    game.List_Zodiac_RegistData.Clear();
    // An unknown stone becomes 0 instead of being skipped, so that those behind it keep their
    // place: 5, unknown, 9 is stored as 5, 0, 9. The bonus stone follows as the last entry,
    // without a check against the table.
    for (int stone : info.EquipZodiacStone) game.List_Zodiac_RegistData.Add(known.Contains(stone) ? stone : 0);
    game.List_Zodiac_RegistData.Add(info.BonusZodiacStone);
    game.Zodiac_SlotData.Clear();
    for (int slot : info._i32ZodiacStoneSlotInfo) game.Zodiac_SlotData.Add(slot);
}

void ReadEquipment(const SP_MyCharacterInfo_New& info) {
    GameMain& game = Game();
    game.equipedSet_New.Clear();
    for (int set = 0; set < Limits::Presets; ++set) {
        // Each set gets an entry, even when nothing is worn in it. The reference lets the inner
        // loop fill that entry in place.
        Dictionary<uint64_t, ItemEquipPos_New>& worn = game.equipedSet_New.Add(set, {});
        for (int position = 0; position < EquipPlaces; ++position) {
            // All sets lie one behind the other in one flat array: position 3 of set 2 is at 2 *
            // EquipPlaces + 3. The array must therefore hold Limits::Presets * EquipPlaces
            // uniques.
            const uint64_t unique = info.u64ItemUnique[set * EquipPlaces + position];
            // The unique is the key, so an item has one position in a set, the lowest that names
            // it. The same item may be worn in several sets. 0 marks an empty place.
            if (unique != 0 && !worn.Contains(unique)) worn.Add(unique, static_cast<ItemEquipPos_New>(position));
        }
    }
    game.applyingItemSet = info.applyingItemSet;
    game.equipedItem = game.equipedSet_New.Get(info.applyingItemSet); // a set that doesn't exist is an empty one
}

void ReadQuickSlots(const SP_MyCharacterInfo_New& info) {
    GameMain& game = Game();
    game.quickSlotItem.Clear();
    for (const QuickSlotServerInfo& slot : info.myQuickSlot) {
        auto quick = std::make_shared<QuickSlot_Info>();
        quick->dwItem_Unique = slot.u64ItemUnique;
        quick->iAutoUse = slot.iAutoUse;
        quick->iType = slot.iType;
        quick->iIndex = slot.iSkill_Index;
        // The key is the count so far, which numbers the slots 0, 1, 2 in the order of the packet.
        game.quickSlotItem.Add(game.quickSlotItem.Count(), quick);
    }
    // The server sends what is in these places once the map has loaded.
    HeldSkills::EmptySkillBar();
    game.quickSlotPassiveSkill.Clear();
    // Each place from 0 to PassivePlaces - 1 gets an entry with 0, so that the keys exist before
    // any skill is put there.
    for (int slot = 0; slot < SkillBars::PassivePlaces; ++slot) game.quickSlotPassiveSkill.Add(slot, 0);
}

void ReadClock(const SP_MyCharacterInfo_New& info) {
    GameMain& game = Game();
    // Against the device's own clock: the corrected one would hide the difference.
    game.differTimeStamp = static_cast<int>(info.dwServerTimeStamp - GameMain::GetTimestampNow());
    // Stored as a difference, so that adding the current RealTime gives the server's time again:
    // 1000 at a RealTime of 40 is kept as 960, and at 50 that yields 1010.
    game.realTimeSinceGameStart = game.GetTimestampNow_ByServer() - static_cast<uint32_t>(Clock::RealTime());
}

void ReadMonsterBook(const SP_MyCharacterInfo_New& info) {
    GameMain& game = Game();
    game.monsterDogamGroupInfo.Clear();
    // The first record of a group counts. A real record for group 0 is thus not overwritten by the
    // empty places that follow it.
    for (int state : info._i32MonsterCollectionGroupReward) { // the empty places behind them look like group 0
        const auto word = static_cast<uint32_t>(state);
        const int group = OwnDetail::Group.In(word);
        if (!game.monsterDogamGroupInfo.Contains(group))
            game.monsterDogamGroupInfo.Add(group, OwnDetail::IsGroupPaid.In(word) != 0);
    }
    game._seasonMonsterCollections.Clear(); // the server sends them again, and what it tells first is no news
    // Unlike the groups above, a monster that is named twice keeps its last record, because Set
    // replaces the entry.
    game.monsterProgress.Clear();
    for (uint32_t state : info._ui32MonsterCollection) // the empty places behind them name monster 0
        if (const int monster = OwnDetail::Monster.In(state); monster != 0)
            game.monsterProgress.Set(monster, {.iCollectedCount = OwnDetail::HandedIn.In(state),
                                               .bReceive = OwnDetail::IsPaid.In(state) != 0});
}

// Hands each pool the content packs from which it serves. PCPoolManager is not among them, and
// MakeMyCharacter has already drawn the body from it when this runs.
void ResetPools() {
    GameMain& game = Game();
    DataHolder& data = DataHolder::Instance();
    // A pool that doesn't exist is skipped. The list is a copy of the lambda's own, so it can be
    // moved into the pool.
    const auto serve = [](const Ref<GOPoolManager>& pool, List<std::shared_ptr<ContentPack>> packs) {
        if (pool) pool->_AssetBundles = std::move(packs);
    };
    serve(game.EffectPoolManager, {data.AssetBundle_Prefab_Effect});
    serve(game.ModelPoolManager, {data.AssetBundle_NPCModel, data.AssetBundle_PCModel, data.AssetBundle_PetModel});
    serve(game.HorseModelPoolManager, {data.AssetBundle_HorseModel});
    serve(game.ItemModelPoolManager, {data.AssetBundle_ItemModel});
    serve(game.MapObjectPoolManager, {data.AssetBundle_PoolingObject});
}
} // namespace

// The character comes from another server or world and uses the same object again. False if that isn't in the field.
bool FieldObjectManage::TakeOverMyCharacter(uint32_t unique) {
    // myPC must exist, and its unique is still the old one here, the key under which the field
    // knows it.
    if (!liveFieldDic.Contains(myPC->unique)) {
        Log::Error(
            "ReCreateMyCharacter !liveFieldDic.ContainsKey GameMain.instance._FieldObjectManage.GetMyPC().Unique");
        return false;
    }
    // The own character leaves the dictionary before the clear, so that it isn't there when
    // RemoveAllFieldObject runs. Then it returns under the new unique; the key and myPC->unique
    // have to agree, since lookups go by the key.
    liveFieldDic.Remove(myPC->unique);
    RemoveAllFieldObject();
    myPC->unique = unique;
    liveFieldDic.Set(unique, myPC);
    Game().dicChat.Clear();
    // This path reuses the object without InitLiveData, so buffs, item effects and summons of the
    // last stay have to be cleared one by one.
    myPC->ClearApplyBuff();
    myPC->ClearItemEffects();
    myPC->ClearSetSummonSinSu();
    if (!Game().dicPartyMember.Empty()) Game().EndParty();
    return true;
}

// Used while there is no myPC. The body comes from the pool and is entered in the field under the
// packet's unique, but it stays inactive until SetMyAppear.
void FieldObjectManage::MakeMyCharacter(const SP_MyCharacterInfo_New& packet) {
    const Ref<SceneObject> body = PCPoolManager->OutPool("Tavrin_PC", {}, {});
    body->AddComponent<InnerFloorDetect>();
    body->AddComponent<XrayMaker>();
    // The effects object is made once and kept. For a later body it is only attached again, at the
    // body's own origin.
    if (!Game().MyCharacterEff) Game().MyCharacterEff = Templates::Make<MyCharacterEffect>("MyCharacterEffect", body);
    if (Game().MyCharacterEff) {
        SceneObject& effects = Game().MyCharacterEff->Object();
        effects.SetParent(body, Keep::Local);
        effects.SetLocalPosition({});
    }
    myPC = body->GetComponent<PC>();
    myPC->InitLiveData();
    myPC->isFlagOn = packet._bHorseFlag;
    // These are the stats from before this packet. The speed is provisional, because
    // StatUpdate_New sets it again once the packet's balance values are in.
    const int speed = Game()._PlayData->_Stat.AtkSpeed();
    Log::Info(" myPC.AtkSpeed Before /  {} / {}", myPC->atkSpeed, speed);
    myPC->SetAtkSpeed(Game().GetAdjustedAtkSpeed(speed));
    Log::Info(" myPC.AtkSpeed After /  {}", myPC->atkSpeed);
    body->SetActive(false);
    liveFieldDic.Set(packet.dwFieldUnique, myPC);
}

// Points and other amounts that the player has, and counters about him.
static void ReadAmounts(const SP_MyCharacterInfo_New& packet) {
    GameMain& game = Game();
    PlayData& play = *game._PlayData;
    game.mileage = packet.mileage;
    game.dangun = packet.dangun;
    // Both kinds of hunt coins share one dictionary, with the coin type as the key. Set replaces
    // the old amounts when the character is made again.
    game.Dic_WorldHuntGoods.Set(ToInt(enum_CoinType::WorldHuntGoods), packet.iWorldHuntCost);
    game.Dic_WorldHuntGoods.Set(ToInt(enum_CoinType::IntegrationWorldHuntGoods), packet._i32UnionCost);
    game.zodiac_StoneCost = packet._i32Pading;
    game._iAwakenPoint = packet._i32AwakeningPoint;
    game._iMeditationPoint = packet._i32MeditationPoint;
    play.killCnt = packet.killCnt;
    play.tendency = packet.tendency;
    play.exConvictCnt = packet.exConvictCnt;
}
static void ReadPurse(const SP_MyCharacterInfo_New& packet) {
    GameMain& game = Game();
    // While power saving is on, the player is shown what the character earns, also on other servers.
    if (game.SaveModeCheck) Gains::Coins.Fire(packet.money - game.money);
    // Stored only after the gain above has been worked out from the old amount: 500 before and 800
    // now reports 300. In the other order the gain would be 0.
    game.money = packet.money;
}
static void ReadServer(const SP_MyCharacterInfo_New& packet) {
    GameMain& game = Game();
    game.igroupServerID = packet.iGroupServerID;
    game.iworldCastleBuff = packet.iWorldCastleBuff;
}
// What the account has seen of the game, and how the character plays.
static void ReadHabits(const SP_MyCharacterInfo_New& packet) {
    GameMain& game = Game();
    game.restore = OwnDetail::HasLosses.In(packet.dwBitOnOff) != 0;
    // Set whatever the packet says.
    game.tutorial = true;
    game.mainHpIndex = packet.iPosionQuick[0];
    game.mainMpIndex = packet.iPosionQuick[1];
}

// What the client has noted for one character by itself, and no record of the next one replaces.
static void ForgetLastCharacter() {
    GameMain& game = Game();
    game.dic_event_AttendReward.Clear(); // each has a calendar of its own
    game.specialQuest->IsOfferSeen = false;
    game._rankupGroups.Clear();
    game._badgeGroups.Clear();
    MonsterKills::Forget();
    WebRankings::Forget();
}
// Which character plays, and for how long he has today.
static void ReadWhoPlays(const SP_MyCharacterInfo_New& packet) {
    GameMain& game = Game();
    PlayData& play = *game._PlayData;
    // The sum so far and the moment of its arrival are noted together, so that the time since then
    // can be added to it.
    game.accessTime = packet.dwEventAccessSumTime;
    game.accessTimeGetTimeStamp = game.GetTImestampNowRealTime();
    // The comparison needs the old CharUnique, so it has to come before the next line overwrites
    // it.
    if (play.CharUnique != packet.dwCharacterUnique) ForgetLastCharacter();
    play.CharUnique = packet.dwCharacterUnique;
    play._VillainDebuff->_i32Index = 0; // the server sends it again
}
static void ReadPossessions(const SP_MyCharacterInfo_New& packet) {
    GameMain& game = Game();
    // The bag has to be read before the storage, whose duplicate check looks into the finished
    // bag. With the order turned round, it would compare against the items of the last packet.
    ReadItems(game.inventoryItems_New, packet.ItemLiveData, Bag);
    game.inventoryCnt = packet.InvenCnt;
    game.wherehouseCnt = packet.WherehoureCnt;
    TextDataHolder::GetTextData_NPCShopInfo().SetPurchases(
        {packet.NpcShopInfo_LimitData.begin(), packet.NpcShopInfo_LimitData.end()});
    ReadItems(game.warehouseItems_New, packet.ItemWarehouseData, Storage, &game.inventoryItems_New);
    ReadSkills(packet);
    ReadZodiacStones(packet);
    ReadEquipment(packet);
}
// Limited to their maximum, which is known by now.
static void ReadLifeAndEnergy(PC& own, const SP_MyCharacterInfo_New& packet) {
    const Stat& most = Game()._PlayData->_Stat;
    // std::min needs both arguments in one type, hence the explicit int64_t. With a maximum of
    // 1000, a sent value of 1200 becomes 1000; there is no lower limit.
    own.currentHP = std::min<int64_t>(most.MaxHp(), packet._PC_Info._Character_Info.currentHP);
    own.currentMP = std::min<int64_t>(most.MaxMp(), packet._PC_Info._Character_Info.currentMP);
}

// Gets a body first, new or taken over, then reads the packet into the game's state, and last
// builds the figure from it. Several steps rely on earlier ones, so their order matters.
void FieldObjectManage::CreateMyCharacter_New(const SP_MyCharacterInfo_New& packet) {
    GameMain& game = Game();
    PlayData& play = *game._PlayData;
    const uint32_t unique = packet.dwFieldUnique;
    // Only a warning: the unique may already be in the field when the character comes again, and
    // the work goes on.
    if (liveFieldDic.Contains(unique))
        Log::Warning("ReCreateMyCharacter liveFieldDic.ContainsKey _Info.dwFieldUnique : Ignore when getting into "
                     "World Castle ");
    game.bInit = false;
    play._iPresetCount = packet.i32PresetCount;
    play._iPresetNumber = packet.applyingItemSet;
    // Without a body, one is made; otherwise the present one is taken over. If that fails, the
    // method ends with bInit false and only the preset values taken from the packet.
    if (!myPC)
        MakeMyCharacter(packet);
    else if (!TakeOverMyCharacter(unique))
        return;
    game.playerControl->AllStateClear();
    ResetPools();

    // Goes before the other readers, so that the notes of another character are gone before the
    // records of this one arrive.
    ReadWhoPlays(packet);
    ReadPurse(packet);
    const PC_Info_New& info = packet._PC_Info;
    myPC->SetPCInfo(info, unique);

    ReadPossessions(packet);
    myPC->level = packet.level;
    play._Stat._expPoint = static_cast<float>(packet.expPoint);
    myPC->SetKWANGSALIcon(info._bVillain);
    SiegeRules::StartWarpDelay(info._uCastleWarpDelayTime);
    // The maximum life and energy come from these balance values, so this has to precede
    // ReadLifeAndEnergy. False means that the player gets no alarm about the changed stats.
    StatUpdate_New(packet.balanceInfo, false);

    ReadAmounts(packet);
    ReadServer(packet);
    ReadHabits(packet);
    ReadQuickSlots(packet);
    ReadLifeAndEnergy(*myPC, packet);

    myPC->unique = unique;
    // The type has to be set before SetPlayerController, which chooses the body by it. MoveFailPC
    // also recognises the own character by this type.
    myPC->myType = CharacterType::YOU;
    myPC->userName = info.name;
    game.SetMyOriginPcIndex(info.GetOriginPCIndex());
    Log::Info("Create my character");
    DevMarks::Get().CreateFOVDebug();
    myPC->ShowEquipment(Clothes::Own());
    // Finds the character in liveFieldDic by this unique, which works because both ways of getting
    // a body have entered it there.
    SetPlayerController(unique);
    myPC->SetHp();
    myPC->SetMp();
    play._SoulFireOn = false;
    ReadClock(packet);
    game.autoDecompData = AutoDecompData::Load();
    game.dic_GyeongMaek.Clear();
    // With transformations hidden, the figure goes back to the look without one, whose index was
    // stored above from GetOriginPCIndex.
    if (!myPC->showTrans) RevertCharTransform(unique, game.MyOriginPcIndex());
    if (!myPC->showSinsu) myPC->ClearSetSummonSinSu();
    ReadMonsterBook(packet);
    PlacedStones::Recall();
    Log::Info("CreateMyCharacter_New 정상종료");
    // Fired last, so that listeners find the character and the data of the packet in place.
    FieldNews::OwnCharacterCame.Fire(packet.dwBadgeInfo);
}

// Takes over new stats, then applies what depends on them: the weight limit and the own
// character's attack speed. Without an own character the stats are still taken over, and only the
// speed is left out.
void FieldObjectManage::StatUpdate_New(const BalanceInfo& balanceInfo, bool NeedAlram) {
    StatChanges::StatsCame(balanceInfo, NeedAlram, false);
    Game().ApplyWeightLimit();
    if (const Ref<PC> own = GetMyPC()) {
        const int speed = Game()._PlayData->_Stat.AtkSpeed();
        // The stat is in hundredths: 150 becomes 1.5. The cast comes before the division, which
        // would otherwise cut 150 / 100 down to 1.
        own->SetAtkSpeed(static_cast<float>(speed) / 100);
        Log::Info("MyPC : AtkSpeed / {} / BalanceInfoSpeed / {}", own->atkSpeed, speed);
    }
}

// Shows the body that MakeMyCharacter left inactive. If the character or the camera is missing, it
// logs an error and changes nothing, so the controls keep their lock.
void FieldObjectManage::SetMyAppear() {
    const double start = Clock::ExactRealTime();
    if (!myPC || !Game().basicCameraFollow) return Log::Error("Error SetMyAppear");
    PlayerControl& control = *Game().playerControl;
    control.SetLock(false, "SetMyAppear");
    myPC->Object().SetActive(true);
    control.SetMyPC();
    // The clock counts in seconds: 0.25 is logged as 250ms.
    Log::Info("SetMyAppear : {}ms", static_cast<int>((Clock::ExactRealTime() - start) * 1000));
}
