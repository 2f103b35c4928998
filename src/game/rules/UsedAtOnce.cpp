#include "game/rules/UsedAtOnce.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/StackRoom.h"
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

// The free places of the bag after so many pieces of a stack are used: the last one leaves its own.
int FreeAfter(int used, int all) {
    return Game().FreePlaces() + (used == all ? 1 : 0);
}

// What comes out of a package or a draw: the pieces of an item, and the room that the bag has for more of it.
struct UsedContent {
    int Pieces = 0;
    StackRoom Room;
};
int PlacesFor(const List<UsedContent>& contents, int times) {
    int places = 0;
    for (const UsedContent& content : contents) places += content.Room.PlacesFor(int64_t{content.Pieces} * times);
    return places;
}
List<UsedContent> InPackage(int package) { // what it holds for the player's class
    List<UsedContent> contents;
    const auto* row = TextDataHolder::GetTextData_PackageInfo().m_dicTextData_PackageInfo.Get(package);
    const Ref<PC> me = OwnCharacter();
    const int job = me ? ToInt(me->Job()) - 1 : -1;
    if (!row || !row->Package_Item[0].Has(job)) return contents;
    for (const auto& ofJobs : row->Package_Item)
        if (const auto* item = RowOfUsed(ofJobs[job].Item))
            contents.Add({ofJobs[job].Pieces(), Game().RoomFor(*item, ofJobs[job].IsBound)});
    return contents;
}

int MostPackages(int package, int all) {
    const List<UsedContent> contents = InPackage(package);
    int most = all;
    while (most > 0 && PlacesFor(contents, most) > FreeAfter(most, all)) --most;
    return most;
}
// A place for each draw is enough. With fewer there has to be room for all that can come out.
int MostDraws(int group, int all) {
    constexpr int AtOnce = 100;
    List<UsedContent> mayCome;
    if (const auto* draws = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Find(group))
        for (const auto* draw : *draws)
            if (const auto* item = draw->Kind() == GachaRateType::ITEM ? RowOfUsed(draw->iGacha_RandomIDX) : nullptr)
                mayCome.Add({draw->iGacha_UponCnt, Game().RoomFor(*item)});
    int most = std::min(all, AtOnce);
    while (most > 0 && std::min(most, PlacesFor(mayCome, most)) > FreeAfter(most, all)) --most;
    return most;
}
} // namespace

int PlacesForPackages(int package, int count) {
    return PlacesFor(InPackage(package), count);
}

int UsesInOlderBag(const ItemLiveData_New& stack) {
    const _TextData_ItemInfo_New* row = RowOfUsed(stack.index);
    if (!row) return 0;
    switch (ItemDetailType{row->iItem_DetailType}) {
    case ItemDetailType::Package_Item: return row->iSpecialIndex == 0 ? 0 : MostPackages(row->iSpecialIndex, stack.qtx);
    case ItemDetailType::Random_Box: return MostDraws(row->iSpecialIndex, stack.qtx);
    default: return MostBySums(*row, stack.qtx);
    }
}
bool CheckItemUseInventoryCnt(const ItemLiveData_New& stack, int _Count) {
    const _TextData_ItemInfo_New* row = RowOfUsed(stack.index);
    const ItemDetailType kind{row ? row->iItem_DetailType : 0};
    const bool bringsThings = kind == ItemDetailType::Package_Item || kind == ItemDetailType::Random_Box;
    if (!bringsThings || row->iSpecialIndex == 0 || UsesInOlderBag(stack) >= _Count) return true;
    ToastWords("UI.Mail.System.Lacklist");
    return false;
}
int UsesInNewerBag(const ItemLiveData_New& stack) {
    const std::optional<int> boxes = TextDataHolder::GetTextData_GemInfo().CheckGemBoxUseCount(stack.index);
    return boxes ? std::min(stack.qtx, std::max(*boxes, 1)) : stack.qtx;
}
int UsesOfferedFirst(int most) {
    return std::min(most, 1);
}
