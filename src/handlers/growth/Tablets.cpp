// Tablets: the player collects copies, puts them into places, improves them and takes them apart. The first tablet (or
// a chosen look) also shows on the mount, together with its flag.
#include "handlers/growth/GrowthPackets.h"

#include "engine/Log.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/RideRules.h"
#include "game/state/Waiting.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/growth/Shared.h"
#include "protocol/Growth.h"
#include "protocol/World.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/growth/tablets/TabletAnswers.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Null if the player has no copy. The returned pointer keeps the data alive even if the entry is
// removed meanwhile.
std::shared_ptr<MapaeData> Held(int index) {
    return Game().dicMapae_HoldData.Get(index);
}

const _TextData_MapaeInfo* RowOf(int index) {
    return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index);
}

// Sets how many copies the player has, and counts those that aren't in a place: only these can be placed or taken
// apart.
void SetCopies(MapaeData& tablet, int count) {
    // The index must already be set, since it is what gets counted in the places. With 3 copies
    // and 2 places that hold this tablet, 1 is free. The result stops at 0, for a count that is
    // lower than the places in use.
    const auto placed = std::ranges::count(Game().listMapae_RegistData, tablet.iMapae_Index);
    tablet.iMapae_Cnt = count;
    tablet.iMapae_RegistCnt = std::max(count - static_cast<int>(placed), 0);
}
// Counts the free copies anew while the totals stay. Has to follow each change of the places, or
// tablets would look free or used when they aren't.
void PlacesChanged() {
    for (const auto& [index, tablet] : Game().dicMapae_HoldData) SetCopies(*tablet, tablet->iMapae_Cnt);
}

// Leaves the number of copies and the lock alone, which Copy also takes over. Grow needs just this
// part.
void CopyGrowth(MapaeData& tablet, const MapaeInfo& wire) {
    tablet.iMapae_Level = wire._i32Level;
    tablet.iMapae_BonusPercent = wire._i32BonusPercent;
    tablet.iMapae_OptionStat = wire._i32option;
    tablet.iMapae_OptionStatValue = wire._i32optionValue;
}

void Copy(MapaeData& tablet, const MapaeInfo& wire) {
    CopyGrowth(tablet, wire);
    SetCopies(tablet, wire._i32Count);
    tablet.bIsLock = wire._bDecompositionLock;
}

// Sets the stats back to those of the table. Options that the row doesn't have become 0, so
// nothing from earlier growth is left.
void CopyBasics(MapaeData& tablet, const _TextData_MapaeInfo& row) {
    for (int i = 0; i < tablet.iMapae_OptionStat.Count(); ++i) {
        tablet.iMapae_OptionStat[i] = row.iMapae_Stat.Has(i) ? row.iMapae_Stat[i] : 0;
        tablet.iMapae_OptionStatValue[i] = row.iMapae_StatValue.Has(i) ? row.iMapae_StatValue[i] : 0;
    }
}

void AddNew(const _TextData_MapaeInfo& row, int count, int level) {
    const auto tablet = std::make_shared<MapaeData>();
    // Before SetCopies, which looks for this index in the places.
    tablet->iMapae_Index = row.iMapae_Index;
    SetCopies(*tablet, count);
    tablet->iMapae_Level = level;
    CopyBasics(*tablet, row);
    Game().dicMapae_HoldData.Add(row.iMapae_Index, tablet);
}

// A tablet of 0 empties the place. A place outside the list is ignored.
void SetPlace(int place, int tablet) {
    List<int>& places = Game().listMapae_RegistData;
    if (places.Has(place)) places[place] = tablet;
}

// If the player is riding, his mount changes its look at once.
void ShowLook(int skin) {
    Game().imapae_Skin = skin;
    const Ref<PC> own = OwnCharacter();
    // The player is already riding; getting on is applied again just to renew the look, with the
    // flag as it is.
    if (own && own->IsHorse())
        Game().networkProcess->ApplyRide(own->unique, RideOrder::GetOn, MountTablet(), WorldPackets::ChosenLook,
                                         own->isFlagOn);
    TabletAnswers::ShowLook(skin);
}

// Taking a tablet out writes 0 into its place. Putting tablet 8 where 5 was uses one copy of 8 and
// frees one of 5, so all tablets are counted again, not just the one in the packet.
void ChangePlace(const SP_MAPAE& packet, bool isSet) {
    SetPlace(packet.i32MapaeSlotIndex, isSet ? packet.i32MapaeIndex : 0);
    PlacesChanged(); // also for a tablet whose place was taken
    if (isSet) Game().SoundEffect_Deley("Sound_Twelve_Equip", 0.1f);
    TabletAnswers::ShowPlaces();
}

// One copy of the tablet was taken apart.
void LoseCopy(int index, int pieces) {
    const auto tablet = Held(index);
    if (!tablet) return Log::Error("없는 마패 유니크입니다. 마패 유니크: {}", index);
    SetCopies(*tablet, tablet->iMapae_Cnt - 1);
    // The entry goes with the last copy, so that Held finds nothing from then on. The pieces are
    // only shown here; their total comes with ReceivemapaePiece.
    if (tablet->iMapae_Cnt < 1) Game().dicMapae_HoldData.Remove(index);
    TabletAnswers::ShowScrapped(pieces, index);
}

void Lock(int index, bool isLocked) {
    if (const auto tablet = Held(index)) tablet->bIsLock = isLocked;
    TabletAnswers::ShowLock(isLocked);
}

// Works out the reset values itself, from the table, instead of taking them from the packet. The
// copies and the lock stay as they are.
void ResetGrowth(int index) {
    const _TextData_MapaeInfo* row = RowOf(index);
    const auto tablet = Held(index);
    if (!row || !tablet) return Log::Error("없는 마패를 초기화에 사용했습니다. 인덱스: {}", index);
    ToastWords("NetworkProcess.ReceiveMapaeUpgrade.134.68", true);
    tablet->iMapae_Level = 1;
    tablet->iMapae_BonusPercent = 0;
    CopyBasics(*tablet, *row);
}

void Grow(int index, const MapaeInfo& grown) {
    const int newIndex = grown._i32Index;
    if (!RowOf(newIndex) || !Held(newIndex)) return Log::Error("성장 결과가 없는 마패입니다. 인덱스: {}", newIndex);
    ToastWords("NetworkProcess.ReceiveMapaeUpgrade.115.68", true);
    if (const auto tablet = Held(index)) CopyGrowth(*tablet, grown);
}

// The player gets the new tablet. A better one can still be drawn again, so it comes only when he accepts it.
void GainEvolved(int index) {
    // Without a row in the table the tablet can't be set up, so nothing is added.
    const _TextData_MapaeInfo* row = RowOf(index);
    if (!row) return Log::Info("진화 결과가 문서 상 없는 마패입니다. 인덱스: {}", index);
    if (TextDataHolder::GetTextData_MapaeInfo().IsRedrawRank(index)) return;
    // A tablet that is already held just gets one more copy and keeps its level; a new one begins
    // with one copy at level 1.
    if (const auto tablet = Held(row->iMapae_Index))
        SetCopies(*tablet, tablet->iMapae_Cnt + 1);
    else
        AddNew(*row, 1, 1);
}
} // namespace

void GrowthPackets::ReceivemapaeList(const SP_MAPAE_LIST& packet) {
    GameMain& game = Game();
    game.dicMapae_HoldData.Clear();
    for (const MapaeInfo& wire : packet._mapaeInven) {
        const int index = wire._i32Index;
        // An index of 0 ends the filled part of the inventory. If an index comes twice, the first
        // entry counts.
        if (index == 0) break;
        if (Held(index)) continue;
        const auto tablet = std::make_shared<MapaeData>();
        tablet->iMapae_Index = index;
        Copy(*tablet, wire);
        game.dicMapae_HoldData.Add(index, tablet);
    }
    game.listMapae_RegistData = List<int>(packet._equipSlot.begin(), packet._equipSlot.end());
    // Needed although Copy has counted already: it did so with the old places, which have only now
    // been replaced.
    PlacesChanged();
    game.listMapae_SubSlotData = List<int>(packet._subSlotEnchant.begin(), packet._subSlotEnchant.end());
    game.imapae_Skin = packet._i32SkinMapaeIndex;
    TabletAnswers::ShowList();
}

void GrowthPackets::ReceiveMapae(const SP_MAPAE& packet) {
    using enum ENUM_MAPAE_REQUEST_TYPE;
    const int index = packet.i32MapaeIndex;
    if (TellIfRefused(packet.i32Result)) return;
    // Only reached if the server accepted the request. The type decides which fields of the packet
    // are read; a type without a case changes nothing.
    switch (ENUM_MAPAE_REQUEST_TYPE{packet.i32RequestType}) {
    case ENUM_MAPAE_EQUIP: ChangePlace(packet, true); break;
    case ENUM_MAPAE_UNEQUIP: ChangePlace(packet, false); break;
    case ENUM_MAPAE_DECOMPOSITION: LoseCopy(index, packet.i32DecompositionCount); break;
    case ENUM_MAPAE_LOCK: Lock(index, packet.bLock); break;
    case ENUM_MAPAE_EQUIP_SKIN: ShowLook(index); break;
    case ENUM_MAPAE_UNEQUIP_SKIN: ShowLook(0); break;
    }
}

void GrowthPackets::ReceiveMapaeUpgrade(const SP_MAPAE_UPGRADE& packet) {
    const int result = packet.i32Result;
    // Bad luck is an answer of its own, not a refusal: it changes nothing on the tablet here, but
    // the window is still told at the end. The request type matters only after a success, where
    // anything but Grow is a reset.
    if (result != SUCCESS && result != packet.NoLuck) return TabletAnswers::RefuseGrowth(result);
    if (result == packet.NoLuck)
        ToastWords("NetworkProcess.ReceiveMapaeUpgrade.100.60");
    else if (packet.i32RequestType == TabletGrowth::Grow)
        Grow(packet.i32MapaeIndex, packet.NewMapae);
    else
        ResetGrowth(packet.i32MapaeIndex);
    TabletAnswers::ShowGrown(result);
}

static void KeepMaterials(std::span<const MapaeInfo> materials) {
    for (const MapaeInfo& material : materials)
        if (const auto tablet = Held(material._i32Index)) Copy(*tablet, material);
}
void GrowthPackets::ReceiveMapaeEvolution(const SP_MAPAE_EVOLUTION& packet) {
    const bool hasEvolved = packet._bEvlolution;
    const bool isRefused = !hasEvolved && packet._i32Result != 0; // an attempt that just had bad luck has the result 0
    if (isRefused) {
        // The general message is the fallback, for codes that RefuseEvolution doesn't deal with
        // itself.
        if (!TabletAnswers::RefuseEvolution(packet._i32Result)) TellRefusal(packet._i32Result);
        return;
    }
    if (hasEvolved) {
        GainEvolved(packet._i32NewMapaeIndex);
    } else {
        ToastWords("NetworkProcess.ReceiveMapaeEvolution.156.60");
        Game().networkMain->Request_Synthesis_FullStack_Count(ToInt(RewardType::Mapae));
    }
    // Runs after bad luck too, as the attempt may have used up materials. It comes after
    // GainEvolved, so if the new tablet is also a material, the count in the packet replaces the
    // one added there. Materials that the player doesn't hold are skipped.
    KeepMaterials(packet._stMapaeinfo);
    TabletAnswers::ShowEvolved(hasEvolved, packet._i32NewMapaeIndex);
}

// The answer contains how many copies of each tablet are left.
void GrowthPackets::ReceiveMapaeAuto(const SP_MAPAE_AUTO& packet) {
    if (const int result = packet.i32Result; TellIfRefused(result))
        return Log::Error("마패 일괄분해 result: {}", result);
    // The 0 stands where LoseCopy names a tablet: here the pieces come from many.
    TabletAnswers::ShowScrapped(packet.i32PieceCount, 0);
    const int count = std::min<int>(packet.i32ScrapCount, packet.i32MapaeDecompositionIndex.Count());
    for (int i = 0; i < count && packet.i32MapaeDecompositionIndex[i] != 0; ++i) {
        // The number is what is left, not what was taken: 0 removes the tablet, 2 leaves two
        // copies, from which SetCopies works out the free ones.
        const int index = packet.i32MapaeDecompositionIndex[i], left = packet.i32MapaeDecompositionCount[i];
        if (left == 0)
            Game().dicMapae_HoldData.Remove(index);
        else if (const auto tablet = Held(index))
            SetCopies(*tablet, left);
    }
    TabletAnswers::ShowPlaces();
}

void GrowthPackets::ReceiveMapaeGet(const SP_MAPAE_GET& packet) {
    const int index = packet._i32MapaeDataIndex, count = packet._i32MapaeCount;
    if (const auto tablet = Held(index)) {
        // The count is the new total, so it isn't added to the old one. Level and stats stay.
        SetCopies(*tablet, count);
    } else {
        const _TextData_MapaeInfo* row = RowOf(index);
        if (!row) return Log::Error("문서 상 없는 마패 인덱스를 받았습니다. 인덱스: {}", index);
        // The level comes from the packet, the stats from the table.
        AddNew(*row, count, packet._i32MapaeLevel);
        Waiting::Set(enum_UICon::UICon_Mapae, true); // shares its dot with draws that can be repeated
    }
    // Kept apart from the copies, so it remains when the tablet itself is taken apart.
    if (index >= 1) Game().dicMapae_CollectionData.Set(index, packet._i32MapaeCollectionCount);
    TabletAnswers::ShowCollected();
}

void GrowthPackets::ReceivemapaePiece(const SP_MAPAE_PIECE& packet) {
    Game().mapaePiece = packet._i32MapaePiece;
    News::Tell(Refresh::Coins);
}

void GrowthPackets::ReceivemapaeCollection(const SP_MAPAE_COLLECTION& packet) {
    // Ends at the first index of 0. Nothing is cleared before, so tablets that the packet doesn't
    // name keep their count.
    for (int i = 0; i < packet._i32CollectionIndex.Count() && packet._i32CollectionIndex[i] != 0; ++i)
        Game().dicMapae_CollectionData.Set(packet._i32CollectionIndex[i], packet._i32CollectionCount[i]);
}

void GrowthPackets::ReceiveMapaeSlotEnchant(const SP_MAPAE_SLOT_ENCHANT& packet) {
    List<int>& steps = Game().listMapae_SubSlotData;
    const auto slot = static_cast<int>(packet.i32SubSlotIndex);
    // The step changes only after a success and for a slot that exists, but the answer below is
    // shown for any result.
    if (packet.i32Result == 0 && steps.Has(slot)) steps[slot] = static_cast<int>(packet.i32SubSlotStep);
    TabletAnswers::ShowEngraved(packet.i32Result);
}

// --- The flag of the mount

void GrowthPackets::ReceiveHorseFlagAvailable(const SP_HORSE_FLAG& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    if (const Ref<PC> own = OwnCharacter()) {
        // Has to be set before FlagAppear, which gets no argument and so depends on the state of
        // the character.
        own->isFlagOn = packet._i32Type == SP_HORSE_FLAG_APPEAR::Shows;
        own->FlagAppear();
    }
    TabletAnswers::ShowFlag();
}

void GrowthPackets::ReceiveHorseFlagAppear(const SP_HORSE_FLAG_APPEAR& packet) {
    // The object may have left the field already or be something other than a player; then there
    // is no flag to show.
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(packet._dwFieldUnique);
    const Ref<PC> player = object ? object.As<PC>() : nullptr;
    if (!player) return;
    player->isFlagOn = packet._i32Type == packet.Shows;
    player->FlagAppear();
}

static const Receives<
    &GrowthPackets::ReceivemapaeList, &GrowthPackets::ReceiveMapae, &GrowthPackets::ReceiveMapaeUpgrade,
    &GrowthPackets::ReceiveMapaeEvolution, &GrowthPackets::ReceiveMapaeAuto, &GrowthPackets::ReceiveMapaeGet,
    &GrowthPackets::ReceivemapaePiece, &GrowthPackets::ReceivemapaeCollection, &GrowthPackets::ReceiveMapaeSlotEnchant,
    &GrowthPackets::ReceiveHorseFlagAvailable, &GrowthPackets::ReceiveHorseFlagAppear>
    tabletsMessages;
