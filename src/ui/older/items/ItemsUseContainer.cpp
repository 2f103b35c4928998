#include "ui/older/items/ItemsUseContainer.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Slider.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "protocol/Limits.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/PackageTables.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ItemsUseContainer, Component, FIELDS(Item, ItemCountSlider, ItemCountField, Button_Less, Button_More),
          ACTIONS(AddItem, MaxItem, SetItemCount, SliderChange, ConfirmButton, CloseButton))

bool ItemsUseContainer::SetItem(int _ItemIndex, uint64_t _ItemUnique) {
    ItemUnique = _ItemUnique;
    ItemCount = 1;
    ItemIndex = _ItemIndex;
    const auto* row = OlderItems::RowOf(ItemIndex);
    const auto item = OlderItems::Find(ItemUnique);
    if (!row || !item) return false;
    ItemAllCount = item->qtx;
    ItemMaxCount = Most(*row);
    if (ItemMaxCount < 2) return false;
    Object().SetActive(true);
    Item->SetItemIcon(ItemIndex, ItemAllCount, true);
    SetData(true);
    return true;
}

// --- How many can be used at once

namespace {
bool IsInBag(int index) {
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item->index == index) return true;
    return false;
}
// How many places of the bag the contents of a package or a draw need.
struct Contents {
    int pieces = 0; // pieces of equipment need a place each
    int stacks = 0; // other items that the bag doesn't hold yet need a place for all of their kind
    void Add(const _TextData_ItemInfo_New* item) {
        if (!item) return;
        if (item->IsEquipment())
            ++pieces;
        else if (!IsInBag(item->iItem_Index))
            ++stacks;
    }
};
} // namespace

int ItemsUseContainer::Most(const _TextData_ItemInfo_New& row) const {
    const int room = Game().inventoryCnt - Game().inventoryItems_New.Count();
    switch (ItemDetailType{row.iItem_DetailType}) {
    case ItemDetailType::Package_Item: return row.iSpecialIndex == 0 ? 0 : MostPackages(row.iSpecialIndex, room);
    case ItemDetailType::Random_Box: return MostDraws(row.iSpecialIndex, room);
    default: return MostBySums(row);
    }
}

// Coins and other amounts have an upper limit, which the items must not exceed.
int ItemsUseContainer::MostBySums(const _TextData_ItemInfo_New& row) const {
    constexpr int MostMoney = 2'000'000'000, MostTendency = 20'000;
    const GameMain& game = Game();
    const auto fits = [&](int64_t free, int each) {
        return each == 0 ? 0 : static_cast<int>(std::min<int64_t>(ItemAllCount, free / each));
    };
    const auto givenBy = [&](int stat) -> std::optional<int> {
        const List<int>* values = row.dicItem_Stats.Find(stat);
        return values && !values->Empty() ? std::optional((*values)[0]) : std::nullopt;
    };
    if (const auto coins = givenBy(OtherStat::Coins)) return fits(MostMoney - int64_t{game.money}, *coins);
    if (const auto energy = givenBy(ToInt(Item_Option::ITO_RELIC_POINT_UP)))
        return fits(MostMoney - int64_t{game.relicEnergy}, *energy);
    if (const auto standing = givenBy(OtherStat::Tendency)) { // the last item may exceed the limit of tendency
        const int whole = *standing == 0 ? 0 : (MostTendency - game._PlayData->tendency) / *standing;
        return std::min(ItemAllCount, whole + 1);
    }
    if (const auto blessing = givenBy(OtherStat::Blessing))
        return fits(Limits::Blessing - int64_t{game.dangun}, *blessing);
    return ItemAllCount;
}

int ItemsUseContainer::MostPackages(int package, int room) const {
    const auto* row = TextDataHolder::GetTextData_PackageInfo().m_dicTextData_PackageInfo.Get(package);
    if (!row) return room < 0 ? 0 : ItemAllCount;
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    const int own = me ? ToInt(me->Job()) - 1 : 0;
    Contents takes;
    for (const auto& ofJobs : row->Package_Item)
        if (const int item = ofJobs[own].Item; item != 0) takes.Add(OlderItems::RowOf(item));
    if (takes.pieces == 0) return room < takes.stacks ? 0 : ItemAllCount;
    return std::min(ItemAllCount, (room - takes.stacks) / takes.pieces);
}
int ItemsUseContainer::MostDraws(int group, int room) const {
    constexpr int AtOnce = 100;
    Contents mayTake; // everything that can come out, since the result is unknown
    if (const auto* draws = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Find(group))
        for (const auto* draw : *draws)
            if (draw->Kind() == GachaRateType::ITEM) mayTake.Add(OlderItems::RowOf(draw->iGacha_RandomIDX));
    const bool hasRoom = mayTake.pieces == 0 && room >= mayTake.stacks;
    return std::min(hasRoom ? ItemAllCount : std::min(room, ItemAllCount), AtOnce);
}

// --- Choosing the count

void ItemsUseContainer::MoveSlider(int count) {
    ItemCountSlider->SetValue(static_cast<float>(count - 1) / static_cast<float>(std::max(ItemAllCount - 1, 1)));
}
void ItemsUseContainer::SetData(bool _bSlider) {
    const int wanted = ItemCount;
    ItemCount = std::max(std::min(wanted, ItemMaxCount), 1);
    if (_bSlider || ItemCount != wanted) MoveSlider(ItemCount);
    ItemCountField->SetText(ToText(ItemCount));
    for (const Ref<Image>& button : Button_Less) SetUsable(button, ItemCount > 1, "UI_Btn1");
    for (const Ref<Image>& button : Button_More) SetUsable(button, ItemCount < ItemMaxCount, "UI_Btn1");
}
// A slider halfway between two counts goes to the even one.
void ItemsUseContainer::SliderChange() {
    const int count = RoundToInt(ItemCountSlider->Value() * static_cast<float>(ItemAllCount - 1)) + 1;
    if (count == ItemCount) return;
    ItemCount = count;
    SetData(false);
}
void ItemsUseContainer::AddItem(int _Count) {
    ItemCount += _Count;
    SetData(true);
}
void ItemsUseContainer::MaxItem() {
    ItemCount = ItemMaxCount;
    SetData(true);
}
void ItemsUseContainer::SetItemCount() {
    const std::optional<int> typed = ParseNumber<int>(ItemCountField->GetText());
    if (typed) ItemCount = *typed;
    SetData(true); // if the field is empty, this writes the present count into it
}

void ItemsUseContainer::ConfirmButton() {
    const auto item = OlderItems::Find(ItemUnique);
    Game().networkMain->SendItemUse_New(ItemIndex, ItemUnique, item && item->boundType, ItemCount);
    Object().SetActive(false);
}
void ItemsUseContainer::CloseButton() {
    Object().SetActive(false);
}
