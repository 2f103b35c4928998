// What records look up in the data tables.
#include "game/items/ItemLiveData_New.h"
#include "protocol/AllRecords.h"
#include "protocol/PackedDetails.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"

// --- Items

ItemInfo_New::ItemInfo_New(const ItemLiveData_New& LiveData)
    : iIndex(LiveData.index), _i32BoundType(LiveData.boundType), endTimeStamp(LiveData.delTimeStemp),
      i64unique(LiveData.unique) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(iIndex);
    if (!row) return;
    bool isRing = ItemDetailType{row->iItem_DetailType} == ItemDetailType::TOSHI;
    _ui32Identity = ItemDetail::Quality.Of(LiveData._iQuelity);
    if (!isRing) _ui32Identity |= ItemDetail::Sockets.Of(LiveData._iSoketValue);
    for (int effect = 0; effect < 3; ++effect) _ui32Identity |= LiveData.UniqueEFfBit[effect] << 8 * effect;

    constexpr int HitRateDiff = 30; // lets the word hold hit rates below 0
    if (LiveData.HitRate >= -HitRateDiff) {
        constexpr int Upper = 16;
        _ui32Count = LiveData.qtx;
        if (LiveData.qtx >= 0)
            dwDetail =
                static_cast<uint32_t>(LiveData.HitRate + HitRateDiff) << Upper | static_cast<uint32_t>(LiveData.qtx);
    }
    if (LiveData.reinforcement >= 0)
        dwDetailTwo = ItemDetail::IsLocked.Of(ToInt(LiveData.itemLock)) | ItemDetail::IsDamaged.Of(LiveData.bDamage) |
                      ItemDetail::Step.Of(LiveData.reinforcement) | ItemDetail::Forge.Of(LiveData._ForgeValue);
    if (isRing && LiveData.GemElement_Force_Rank.Has(0) && LiveData.GemElement.Has(0) &&
        LiveData.GemElement_Force_Rank[0] >= 0)
        _ui32DetailThree = static_cast<uint32_t>(LiveData.GemElement_Force_Rank[0]) << 8 | LiveData.GemElement[0];
}

const _TextData_EmblemOption* ItemInfo_New::GetOptionInfo(int slotIdx) const {
    return TextDataHolder::GetTextData_EmblemInfo().GetOptionInfo(
        ToInt(GetEmblemShape(slotIdx)), ToInt(GetEmblemRank(slotIdx)), GetEmblemOptionSubIdx(slotIdx));
}

bool ItemInfo_New::IsValidEmblemData() const {
    for (int slot = 0; slot < 4; ++slot)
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
    int index;
    TextDataHolder::GetTextData_BossArea().TryGetEach_Group_Local_ArrayNum_BossAreaIndex(
        area.i32GroupIndex, area.i32LocalIndex, place, index);
    return index;
}
int BossAreaInfo::i32StateIndex() const {
    return BossAt(*this, i32State_ArrayNum);
}
int BossAreaInfo::i32NextIndex() const {
    return BossAt(*this, i32Next_ArrayNum);
}

GachaType SP_Random::GetGachaType(int iCSIndex) {
    using enum GachaType;
    static constexpr GachaType WithoutGoods[LastWithoutGoods - FirstWithoutGoods + 1]{ZODIAC, SUHO, TRANSFORM,
                                                                                      MAPAE,  GEM,  Emblem};
    if (iCSIndex >= FirstWithoutGoods && iCSIndex <= LastWithoutGoods)
        return WithoutGoods[iCSIndex - FirstWithoutGoods];
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(iCSIndex);
    return goods ? GachaType{goods->iCashShop_GoodsType} : Null;
}
