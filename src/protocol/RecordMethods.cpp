/*
 * Unpacks numbers that records carry as bits of shared words, and tells which messages answer a
 * request of the player's own. Emblem getters go through SlotOf to GetEmblemValue, which picks
 * word and shift; both attack records share AttackResult. Nearly everything here only reads its
 * record: just SetEmblemChangeType and ToNextBoss change one after it is built. The layouts
 * themselves come from the Detail descriptions in the included headers.
 */
#include "engine/Log.h"
#include "protocol/AllRecords.h"
#include "protocol/Enums.h"
#include "protocol/PackedDetails.h"
#include "protocol/PackedValues.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/PeopleActions.h"
#include "protocol/enums/World.h"

// One number fills both the count and the detail word, so whatever reads dwDetail sees its plain
// bits.
ItemInfo_New::ItemInfo_New(int ItemIndex, int UporCount)
    : iIndex(ItemIndex), _ui32Count(UporCount), dwDetail(static_cast<uint32_t>(UporCount)) {}

// Two slots share a word: 0 and 1 lie in dwDetail, 2 and 3 in _ui32DetailThree. Even slots use
// prevShift, odd ones nextShift, so slot 3 is read from _ui32DetailThree at nextShift.
int ItemInfo_New::GetEmblemValue(int slotIdx, uint32_t bitSize, int prevShift, int nextShift) const {
    uint32_t word = slotIdx < 2 ? dwDetail : _ui32DetailThree;
    const bool isInLowerHalf = slotIdx % 2 == 0;
    return PackedNumber{isInLowerHalf ? prevShift : nextShift, static_cast<int>(bitSize)}.In(word);
}

// All bits of a slot, as ItemDetail::EmblemOption and its neighbours read them.
static uint32_t SlotOf(const ItemInfo_New& item, int slot) {
    // The slot's bits arrive moved down to bit 0, so one set of field descriptions suits all
    // slots.
    return static_cast<uint32_t>(item.GetEmblemValue(slot, ItemDetail::BitsOfEmblem, 0, ItemDetail::BitsOfEmblem));
}

int ItemInfo_New::GetEmblemOptionSubIdx(int slotIdx) const {
    return ItemDetail::EmblemOption.In(SlotOf(*this, slotIdx));
}

EMBLEM_SHAPE_TYPE ItemInfo_New::GetEmblemShape(int slotIdx) const {
    return static_cast<EMBLEM_SHAPE_TYPE>(ItemDetail::EmblemShape.In(SlotOf(*this, slotIdx)));
}

EMBLEM_RANK ItemInfo_New::GetEmblemRank(int slotIdx) const {
    return static_cast<EMBLEM_RANK>(ItemDetail::EmblemRank.In(SlotOf(*this, slotIdx)));
}

// iSubIndex must be the number that the slot holds now, as only the difference is added. Going
// from 5 to 3 adds -2, which wraps around in unsigned arithmetic and lowers the slot by 2. With a
// wrong iSubIndex, a carry could spill into neighbouring bits.
void ItemInfo_New::SetEmblemChangeType(int slotIdx, int iSubIndex, int iChangeIndex) {
    uint32_t& word = slotIdx < 2 ? dwDetail : _ui32DetailThree;
    int shift = slotIdx % 2 == 0 ? 0 : ItemDetail::BitsOfEmblem;
    word += static_cast<uint32_t>(iChangeIndex - iSubIndex) << shift;
}

bool ItemInfo_New::AnyEmblemOpened() const {
    for (int slot = 0; slot < Limits::EmblemSlots; slot++)
        if (GetEmblemShape(slot) != EMBLEM_SHAPE_TYPE::CLOSE) return true;
    return false;
}

// The comparison needs EMBLEM_RANK to number its values from low to high. Closed slots aren't left
// out.
EMBLEM_RANK ItemInfo_New::GetMaxRank() const {
    EMBLEM_RANK highest = GetEmblemRank(0);
    for (int slot = 1; slot < Limits::EmblemSlots; slot++) highest = std::max(highest, GetEmblemRank(slot));
    return highest;
}

uint32_t PC_Info_New::GetValue_Bit(Bit_Value bit_Value) const {
    const auto read = [](uint32_t word, PackedNumber part) { return static_cast<uint32_t>(part.In(word)); };
    switch (bit_Value) {
    case Bit_Value::PCSex: return read(dwDetail, PersonDetail::Gender);
    case Bit_Value::PCIndex: return read(dwDetail2, PersonDetail::Body);
    case Bit_Value::TransformIndex: return read(dwDetail3, PersonDetail::Transform);
    case Bit_Value::NoShowTransform: return read(dwDetail, PersonDetail::HidesTransform);
    case Bit_Value::NoShowPet: return read(dwDetail, PersonDetail::HidesGuardian);
    case Bit_Value::AwakeTransIndex: return read(dwDetail4, PersonDetail::Awakening);
    case Bit_Value::HideAwakeTrans: return read(dwDetail4, PersonDetail::HidesAwakening);
    case Bit_Value::AwakeTransAble_NodeOpen: return read(dwDetail4, PersonDetail::CanAwaken);
    case Bit_Value::AwakeTransPageAll_Open: return read(dwDetail4, PersonDetail::HasWholeAwakening);
    }
    // Reached only by a value without a case; callers can't tell this from a field that holds 0.
    return 0;
}

int PC_Info_New::GetOriginPCIndex() const {
    return PersonDetail::Body.In(dwDetail2);
}

void BossAreaInfo::ToNextBoss() {
    // This must come before the next line, which clears the source. With 3 now and 4 next, the
    // call leaves 4 and -1; another call before a new successor is set leaves -1 in both.
    i32State_ArrayNum = i32Next_ArrayNum;
    i32Next_ArrayNum = -1;
    charName = "";
    i32RegenTime = 0;
}

bool SP_Friend::IsAnswer() const {
    return m_iType < FriendNews::Accepted; // later values tell what others did
}

// Any type but Sold counts as an answer, including one that is added later.
bool SP_Trade_Process::IsAnswer() const {
    return m_iType != MarketAction::Sold;
}

bool SP_Munpa::IsAnswer() const {
    // When these succeed, the message tells the player that he himself was expelled or rejected.
    if (iType == ClanAction::Expel || iType == ClanAction::Rejected) return iResult != 0;
    // For all other actions the type alone decides, whatever iResult is.
    return ClanAction::IsAwaited(iType);
}

// SP_Attack and SP_ATTACK_EXTRA pack their _result in the same way. Damage and critical hits have fields of their own.
static uint32_t AttackResult(uint32_t result, SP_Attack_Bit_Value part) {
    using Bit_Value = SP_Attack_Bit_Value;
    switch (part) {
    case Bit_Value::IsMiss: return static_cast<uint32_t>(HitDetail::Outcome.In(result));
    case Bit_Value::HpPer: return static_cast<uint32_t>(HitDetail::LifePercent.In(result));
    // The word is unsigned, so zeros move in from above: 0x00120005 gives 18.
    case Bit_Value::AnimNum: return result >> 16; // HitDetail::Animation and all bits above it
    default: return 0;
    }
}

uint32_t SP_Attack::GetValue_Bit(Bit_Value bit_Value) const {
    return AttackResult(_result, bit_Value);
}

uint32_t SP_ATTACK_EXTRA::GetValue_Bit(Bit_Value bit_Value) const {
    return AttackResult(_result, bit_Value);
}

// Both numbers come from tables and the server; 0 for wrong ones.
int SP_RELICS_LIST::GetClimaxValue(int iRelicIndex, int iClimaxIndex) const {
    // Each index is checked by itself, because a part number that is too large could still hit the
    // array, in the row of the next relic.
    const bool isRelic = iRelicIndex >= 0 && iRelicIndex < Relics;
    const bool isPart = iClimaxIndex >= 0 && iClimaxIndex < PartsOfRelic;
    if (isRelic && isPart) return i16ClimaxIndex[iRelicIndex * PartsOfRelic + iClimaxIndex];
    Log::Error("The relic list has no entry {}, {}", iRelicIndex, iClimaxIndex);
    return 0;
}

detailApart PackedValues::ApartDetail(uint32_t detail) {
    // The initializers must keep the order in which detailApart declares its fields.
    return {.dir = AppearDetail::Direction.In(detail),
            .appearType = AppearDetail::How.In(detail),
            .atkSpeed = AppearDetail::AttackSpeed.In(detail),
            .deadOrAlive = static_cast<DeadOrAlive>(AppearDetail::IsDead.In(detail)),
            .disappearTime = static_cast<uint32_t>(AppearDetail::FadesIn.In(detail)),
            .atkFirst = AppearDetail::AttacksFirst.In(detail) != 0,
            .ourside = AppearDetail::IsOnSide.In(detail) != 0,
            .CastleOutSide = AppearDetail::IsOfClan.In(detail) != 0};
}
