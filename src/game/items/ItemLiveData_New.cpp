/*
 * Builds the record of an item either from an ItemInfo_New or from one place of a Mail. Both
 * constructors unpack bit fields and share ReadUniqueEffects and ReadRingWork, which turn small
 * packed numbers into table values. These readers and GetCustumItemRank find the item's row
 * through index, so index has to be set before they run.
 */
#include "game/items/ItemLiveData_New.h"

#include "engine/Log.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "protocol/SocketStone.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_RingWork.h"
#include "tables/items/TextData_SpecialItemCreationInfo.h"

namespace {
bool IsWorn(ItemClassType group) {
    using enum ItemClassType;
    return group == Weapon || group == Armour || group == Accessory;
}
bool TakesRingWork(const _TextData_ItemInfo_New* row) {
    return row && row->iItem_DetailType == ToInt(ItemDetailType::TOSHI);
}
} // namespace

ItemLiveData_New::ItemLiveData_New(const ItemInfo_New& wire) : _ItemInfo_New(wire) {
    index = wire.iIndex;
    unique = wire.i64unique;
    qtx = wire._ui32Count;
    boundType = wire._i32BoundType != 0;
    itemLock = static_cast<ItemLock>(ItemDetail::IsLocked.In(wire.dwDetailTwo));
    bDamage = ItemDetail::IsDamaged.In(wire.dwDetailTwo) == 1;
    reinforcement = ItemDetail::Step.In(wire.dwDetailTwo);
    _ForgeValue = ItemDetail::Forge.In(wire.dwDetailTwo);
    delTimeStemp = wire.endTimeStamp;
    const ItemClassType group{Items().GetItemClassType(index)};
    if (IsWorn(group)) ReadUniqueEffects(wire._ui32Identity);
    _iSoketValue = ItemDetail::Sockets.In(wire._ui32Identity);
    _iQuelity = ItemDetail::Quality.In(wire._ui32Identity);
    // _ui32DetailThree is read in one of two ways, depending on the item: as stones if stones fit
    // its group, otherwise as ring work if its row takes that.
    if (SocketStone::FitInto(group)) {
        int stones = 0;
        const bool hasEmblems = wire.AnyEmblemOpened() && wire.IsValidEmblemData();
        for (int socket = 0; socket < SocketStone::Sockets; ++socket) {
            // With valid, opened emblems the number isn't read as stones, but an entry is still
            // added for every socket, so places in Stones match socket numbers.
            const SocketStone packed = hasEmblems ? SocketStone() : SocketStone::In(wire._ui32DetailThree, socket);
            // Strength counts from one and the rank from zero: strength 3 gives rank 2, the third
            // value of the row. Has guards the read below against a rank outside the row.
            Stone stone{.GemElement = static_cast<uint32_t>(packed.Number),
                        .GemElement_Force_Rank = packed.Strength - 1};
            const auto* row = TextDataHolder::GetTextData_FiveElement().m_dicTextData_FiveElement.Get(stone.GemElement);
            if (row && row->_LstValue.Has(stone.GemElement_Force_Rank))
                stone.GemElement_Force = row->_LstValue[stone.GemElement_Force_Rank];
            Stones.Add(stone);
            if (stone.GemElement != 0) ++stones;
        }
        // This is only a warning; the stones stay in the record.
        if (_iSoketValue < stones) Log::Warning("소켓보다 오행구가 많다");
    } else if (TakesRingWork(Items().Find(index)))
        ReadRingWork(wire._ui32DetailThree);
}

ItemLiveData_New::ItemLiveData_New(const Mail& letter, int place) : index(static_cast<int>(letter.m_dwVar1[place])) {
    const _TextData_ItemInfo_New* row = Items().Find(index);
    const uint32_t MailData1 = letter._ui32Identify[place], MailData2 = letter._ui32Identify2[place],
                   MailData4 = letter._ui32Identify4[place];
    boundType = MailData4 != 0;
    const bool isEquipment = row && row->IsEquipment();
    // The same field of the letter is a step for equipment and a count for other items. A 7 gives
    // equipment qtx 1 and reinforcement 7, and anything else qtx 7 and reinforcement 1. An index
    // without a row counts as not being equipment.
    const int stepOrCount = static_cast<int>(letter.m_dwVar2[place]);
    qtx = isEquipment ? 1 : stepOrCount;
    reinforcement = isEquipment ? stepOrCount : 1;
    if (IsWorn(ItemClassType{Items().GetItemClassType(index)}))
        ReadUniqueEffects(static_cast<uint32_t>(MailedDetail::Options.In(MailData1)));
    _iQuelity = MailedDetail::Quality.In(MailData1);
    _ForgeValue = MailedDetail::Forge.In(MailData1);
    if (TakesRingWork(row)) ReadRingWork(static_cast<uint32_t>(MailedDetail::WorkOfRing.In(MailData2)));
    // The emblem data is kept packed; this constructor doesn't fill Stones from it.
    _ItemInfo_New.dwDetail = letter._ui32EmblemData1[place];
    _ItemInfo_New._ui32DetailThree = letter._ui32EmblemData2[place];
}

// The packed number holds three small indexes; the tables turn them into the keys of effects.
void ItemLiveData_New::ReadUniqueEffects(uint32_t packed) {
    const _TextData_ItemInfo_New* row = Items().Find(index);
    bool isSpecial = row && row->CheckUniqueIndexUseSpecialTextData();
    for (int slot = 0; slot < 3; ++slot) {
        const auto type = static_cast<uint32_t>(ItemDetail::Option(slot).In(packed));
        // The raw index is kept even if the table has no effect for it, in which case the key
        // below becomes 0.
        UniqueEFfBit[slot] = type;
        if (isSpecial) {
            const auto* effect =
                TextDataHolder::GetTextData_SpecialItemCreationInfo().GetData_WithFromServerUnique(index, type);
            _Array_UniqueEffect[slot] = effect ? effect->_i32TransKey : 0;
        } else {
            const auto* effect = TextDataHolder::GetTextData_ItemCreationInfo().GetData(index, type);
            _Array_UniqueEffect[slot] = effect ? effect->iTransIndex : 0;
        }
    }
}

// Reads which ring work was done on the item, and to which step.
void ItemLiveData_New::ReadRingWork(uint32_t packed) {
    const auto id = static_cast<uint32_t>(ItemDetail::RingWork.In(packed));
    const int step = ItemDetail::StepOfRingWork.In(packed);
    const auto* work = TextDataHolder::GetTextData_RingWork().m_dicTextData_RingWork.Get(id);
    // Steps count from one, so step 3 reads _Lst_Value[2]. Step 0 is ruled out before step - 1 is
    // used as an index. If a check fails the value is 0, but id and step are still stored.
    bool gives = work && id != 0 && step != 0 && work->_Lst_Value.Has(step - 1);
    WorkOfRing = RingWork{id, step, gives ? work->_Lst_Value[step - 1] : 0};
}

int ItemLiveData_New::GetCustumItemRank() const {
    const _TextData_ItemInfo_New* row = Items().Find(index);
    if (!row) return 1;
    if (!row->CheckUniqueIndexUseSpecialTextData()) return row->iItem_ItemRank;
    constexpr std::array LastStepOfRank{1, 3, 6, 9}; // above step 9 it's the highest rank
    // The rank is one more than the number of limits passed. Step 5 is above 1 and 3, which gives
    // rank 3; step 9 gives 4 and step 10 gives 5.
    const auto beyond = std::ranges::count_if(LastStepOfRank, [this](int last) { return reinforcement > last; });
    return static_cast<int>(beyond) + 1;
}
