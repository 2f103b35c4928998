// Functions of packet records that need the data tables.
#include "protocol/AllRecords.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/shops/TextData_CashShop.h"

// --- Emblems

const _TextData_EmblemOption* ItemInfo_New::GetOptionInfo(int slotIdx) const {
    return TextDataHolder::GetTextData_EmblemInfo().GetOptionInfo(
        ToInt(GetEmblemShape(slotIdx)), ToInt(GetEmblemRank(slotIdx)), GetEmblemOptionSubIdx(slotIdx));
}

// Most stones read like engravings that no table has. Only a single one in the middle socket, of the least strength,
// reads like a slot that is open and not engraved. But such a slot has no rank.
static bool IsOneStone(const ItemInfo_New& item) {
    constexpr int Slot = 2; // the one that the middle socket shares its place with
    return item.dwDetail == 0 && item.GetEmblemOptionSubIdx(Slot) == 0 && ToInt(item.GetEmblemRank(Slot)) != 0;
}

bool ItemInfo_New::IsValidEmblemData() const {
    if (IsOneStone(*this)) return false;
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
