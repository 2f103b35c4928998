// Packs an owned item for a link in the chat, the only message that carries an item as a client has packed it. Links
// have an older packing: dwDetail holds the count and the hit rate, where other messages have slots of an emblem.
#include "game/items/ItemLiveData_New.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

static uint32_t IdentityOf(const ItemLiveData_New& item, bool takesRingWork) {
    uint32_t word = ItemDetail::Quality.Of(item._iQuelity);
    if (!takesRingWork) word |= ItemDetail::Sockets.Of(item._iSoketValue);
    for (int line = 0; line < item.UniqueEFfBit.Count(); ++line)
        word |= ItemDetail::Option(line).Of(static_cast<int>(item.UniqueEFfBit[line]));
    return word;
}
static uint32_t StateOf(const ItemLiveData_New& item) {
    return ItemDetail::IsLocked.Of(ToInt(item.itemLock)) | ItemDetail::IsDamaged.Of(item.bDamage) |
           ItemDetail::Step.Of(item.reinforcement) | ItemDetail::Forge.Of(item._ForgeValue);
}
static uint32_t RingWorkOf(const ItemLiveData_New& item) {
    const auto& work = item.WorkOfRing;
    if (!work) return 0;
    return ItemDetail::RingWork.Of(static_cast<int>(work->Row)) | ItemDetail::StepOfRingWork.Of(work->Step);
}

// Values below 0 can't be packed, and their field then stays 0.
ItemInfo_New::ItemInfo_New(const ItemLiveData_New& LiveData)
    : iIndex(LiveData.index), _i32BoundType(LiveData.boundType), endTimeStamp(LiveData.delTimeStemp),
      i64unique(LiveData.unique) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(iIndex);
    if (!row) return;
    // Arm guards have ring work in place of sockets.
    const bool takesRingWork = ItemDetailType{row->iItem_DetailType} == ItemDetailType::TOSHI;
    _ui32Identity = IdentityOf(LiveData, takesRingWork);
    constexpr PackedNumber Count{0, 16}, HitRate{16, 16};
    constexpr int HitRateDiff = 30; // is added to the hit rate, so that rates a little below 0 can be packed, too
    if (const int hitRate = LiveData.HitRate + HitRateDiff; hitRate >= 0) { // otherwise the record has no count, either
        _ui32Count = LiveData.qtx;
        if (LiveData.qtx >= 0) dwDetail = Count.Of(LiveData.qtx) | HitRate.Of(hitRate);
    }
    if (LiveData.reinforcement >= 0) dwDetailTwo = StateOf(LiveData);
    if (takesRingWork) _ui32DetailThree = RingWorkOf(LiveData);
}
