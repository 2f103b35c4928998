// Functions of packet records that need the data tables.
#include "game/items/ItemLiveData_New.h"
#include "protocol/AllRecords.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"

// --- Items

static uint32_t InUpperHalf(int value) {
    return static_cast<uint32_t>(value) << 16;
}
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

// Packs an owned item. Values below 0 can't be packed, and their field then stays 0.
ItemInfo_New::ItemInfo_New(const ItemLiveData_New& LiveData)
    : iIndex(LiveData.index), _i32BoundType(LiveData.boundType), endTimeStamp(LiveData.delTimeStemp),
      i64unique(LiveData.unique) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(iIndex);
    if (!row) return;
    // Arm guards have ring work in place of sockets.
    const bool takesRingWork = ItemDetailType{row->iItem_DetailType} == ItemDetailType::TOSHI;
    _ui32Identity = IdentityOf(LiveData, takesRingWork);
    // dwDetail has its older meaning here. Readers look for emblems there, and find none that is valid.
    constexpr int HitRateDiff = 30; // is added to the hit rate, so that rates a little below 0 can be packed, too
    if (const int hitRate = LiveData.HitRate + HitRateDiff; hitRate >= 0) { // otherwise the record has no count, either
        _ui32Count = LiveData.qtx;
        if (LiveData.qtx >= 0) dwDetail = InUpperHalf(hitRate) | static_cast<uint32_t>(LiveData.qtx);
    }
    if (LiveData.reinforcement >= 0) dwDetailTwo = StateOf(LiveData);
    if (takesRingWork) _ui32DetailThree = RingWorkOf(LiveData);
}

const _TextData_EmblemOption* ItemInfo_New::GetOptionInfo(int slotIdx) const {
    return TextDataHolder::GetTextData_EmblemInfo().GetOptionInfo(
        ToInt(GetEmblemShape(slotIdx)), ToInt(GetEmblemRank(slotIdx)), GetEmblemOptionSubIdx(slotIdx));
}

bool ItemInfo_New::IsValidEmblemData() const {
    for (int slot = 0; slot < Limits::EmblemSlots; ++slot)
        if (GetEmblemOptionSubIdx(slot) != 0 &&
            (!GetOptionInfo(slot) || !TextDataHolder::GetTextData_EmblemInfo().GetEmblemInfo(
                                         ToInt(GetEmblemShape(slot)), ToInt(GetEmblemRank(slot)))))
            return false;
    return true;
}

// --- Others

std::string PC_Info_New::GetNameWithServer() const {
    const _TextData_ChangeServer* server =
        _ServerIdx ? TextDataHolder::GetTextData_ChangeServer().GetTextdata(static_cast<int>(_ServerIdx)) : nullptr;
    return server ? fmt::format("{}[{}]", std::string(name), server->str_ServerName) : std::string(name);
}

static int BossAt(const BossAreaInfo& area, int place) {
    return TextDataHolder::GetTextData_BossArea().TryGetEach_Group_Local_ArrayNum_BossAreaIndex(
        area.i32GroupIndex, area.i32LocalIndex, place);
}
int BossAreaInfo::i32StateIndex() const {
    return BossAt(*this, i32State_ArrayNum);
}
int BossAreaInfo::i32NextIndex() const {
    return BossAt(*this, i32Next_ArrayNum);
}

GachaType SP_Random::GetGachaType(int iCSIndex) {
    if (iCSIndex >= DrawWithoutGoods::First && iCSIndex <= DrawWithoutGoods::Last)
        return DrawWithoutGoods::Kinds[iCSIndex - DrawWithoutGoods::First];
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(iCSIndex);
    return goods ? GachaType{goods->iCashShop_GoodsType} : GachaType::Null;
}
