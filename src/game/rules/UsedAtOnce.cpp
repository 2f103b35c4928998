#include "game/rules/UsedAtOnce.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "protocol/Limits.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/PackageTables.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
const _TextData_ItemInfo_New* RowOfUsed(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}

// Coins and other amounts have an upper limit, which the items must not exceed.
int MostBySums(const _TextData_ItemInfo_New& row, int all) {
    const GameMain& game = Game();
    const auto fits = [&](int64_t free, int each) {
        return each == 0 ? 0 : static_cast<int>(std::min<int64_t>(all, free / each));
    };
    const auto givenBy = [&](int stat) -> std::optional<int> {
        const List<int>* values = row.dicItem_Stats.Find(stat);
        return values && !values->Empty() ? std::optional((*values)[0]) : std::nullopt;
    };
    if (const auto coins = givenBy(OtherStat::Coins)) return fits(Limits::Money - int64_t{game.money}, *coins);
    if (const auto energy = givenBy(ToInt(Item_Option::ITO_RELIC_POINT_UP)))
        return fits(Limits::Money - int64_t{game.relicEnergy}, *energy);
    if (const auto standing = givenBy(OtherStat::Tendency)) { // the last one may give too much, to reach the limit
        const int whole = *standing == 0 ? 0 : (Limits::Tendency - game._PlayData->tendency) / *standing;
        return std::min(all, whole + 1);
    }
    if (const auto blessing = givenBy(OtherStat::Blessing))
        return fits(Limits::Blessing - int64_t{game.dangun}, *blessing);
    return all;
}

int MostPackages(int package, int room, int all) {
    const PlacesTaken takes = PlacesTaken::ByPackage(package);
    if (takes.pieces == 0) return room < takes.stacks ? 0 : all;
    return std::min(all, (room - takes.stacks) / takes.pieces);
}
int MostDraws(int group, int room, int all) {
    constexpr int AtOnce = 100;
    PlacesTaken mayTake; // everything that can come out, since the result is unknown
    if (const auto* draws = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Find(group))
        for (const auto* draw : *draws)
            if (draw->Kind() == GachaRateType::ITEM) mayTake.Add(RowOfUsed(draw->iGacha_RandomIDX));
    const bool hasRoom = mayTake.pieces == 0 && room >= mayTake.stacks;
    return std::min(hasRoom ? all : std::min(room, all), AtOnce);
}
} // namespace

void PlacesTaken::Add(const _TextData_ItemInfo_New* item) {
    if (!item) return;
    if (item->IsEquipment())
        ++pieces;
    else if (!Game().CheckInvenItem(item->iItem_Index))
        ++stacks;
}
PlacesTaken PlacesTaken::ByPackage(int package) {
    PlacesTaken takes;
    const auto* row = TextDataHolder::GetTextData_PackageInfo().m_dicTextData_PackageInfo.Get(package);
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    const int job = me ? ToInt(me->Job()) - 1 : -1;
    if (!row || !row->Package_Item[0].Has(job)) return takes;
    for (const auto& ofJobs : row->Package_Item) takes.Add(RowOfUsed(ofJobs[job].Item));
    return takes;
}

int UsesInOlderBag(const ItemLiveData_New& stack) {
    const _TextData_ItemInfo_New* row = RowOfUsed(stack.index);
    if (!row) return 0;
    const int room = Game().FreePlaces();
    switch (ItemDetailType{row->iItem_DetailType}) {
    case ItemDetailType::Package_Item:
        return row->iSpecialIndex == 0 ? 0 : MostPackages(row->iSpecialIndex, room, stack.qtx);
    case ItemDetailType::Random_Box: return MostDraws(row->iSpecialIndex, room, stack.qtx);
    default: return MostBySums(*row, stack.qtx);
    }
}
int UsesInNewerBag(const ItemLiveData_New& stack) {
    const std::optional<int> boxes = TextDataHolder::GetTextData_GemInfo().CheckGemBoxUseCount(stack.index);
    return boxes ? std::min(stack.qtx, std::max(*boxes, 1)) : stack.qtx;
}
int UsesOfferedFirst(int most) {
    return std::min(most, 1);
}
