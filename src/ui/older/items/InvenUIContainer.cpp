/*
 * Lays the player's items out in cells and turns presses on them into choosing, using, wearing or
 * ticking. Open, a press on a tab and news about items or weight end in FillList, which empties
 * the cells and hands them the items of the open tab from the front. Cells are reused and added
 * to, not removed, so a cell tells nothing lasting about an item: the choice is kept as a key in
 * SelectUnique and looked for again after each ItemUpdate. ListType decides whether and what
 * ItemUpdate lists, so it has to be set first. bBundleDeleteState turns a press into a tick, and
 * no item is chosen while it is on.
 */
#include "ui/older/items/InvenUIContainer.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/state/NewItems.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/inventory/ThingsInBag.h"
#include "ui/items/ShowFuntion.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/control/PlayerControl.h"

COMPONENT(InvenUIContainer, Component,
          FIELDS(ScrollRect, Text_Cnt, Text_Weight, Text_Coin, Image_Selected, Text_Selectted, Image_Tab,
                 ListItem_AddInven, Button_Type1_BundleDelete, Button_Type1_BundleDeleteCancel, SortBtnCon,
                 BundleDeleteBg, Image_Checkmark_Grade, Text_BundleDelete_Grade),
          ACTIONS(Open, Close, ItemUpdate, ClickItemAll, ClickItemEquip, ClickItemEtc, ClickItemMaterial, SortClick,
                  ClickInvenIncreace, ClickBundleDelete, ClickBundleDeleteCencel, ClickBundleDeleteGrade))

static const bool bagFollowsItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    // A hidden bag can skip the change, since Open calls ItemUpdate itself.
    if (IsShown(windows.InvenUIContainer_)) windows.InvenUIContainer_->ItemUpdate();
});

// The text and colour of the weight are written in ItemUpdate, so news of the weight runs all of
// it.
static const bool bagFollowsLoad = News::Hears(Refresh::Weight, [] {
    if (const auto bag = OpenedOlder(&PlayUIManager::InvenUIContainer_)) bag->ItemUpdate();
});

static constexpr int MostPlaces = CP_Increace_Inventory::Most[CP_Increace_Inventory::Bag];

// What the player can tick as refuse, besides the grades of equipment, to delete it.
static bool IsRefuse(const OlderItems::Row& row) {
    // These kinds must stay apart from those of the Material list in IsIn: FillList counts on that
    // when it leaves the cells there without ticking.
    const auto kind = static_cast<ItemDetailType>(row.iItem_DetailType);
    return OlderItems::IsMaterial(row) && (kind == ItemDetailType::Product_Item || kind == ItemDetailType::ETC);
}

// ticks is declared after the members that it is given here, so they already exist when it is
// made. Keep that order in the class.
InvenUIContainer::InvenUIContainer()
    : Component(Steps::None),
      ticks(::InvenListItem::Deleting,
            {InvenListItem, Button_Type1_BundleDelete, Image_Checkmark_Grade, Text_BundleDelete_Grade}, IsRefuse) {}

// --- Opening and closing

Ref<InvenListItem> InvenUIContainer::MakeRow() {
    const auto row = Templates::Make<::InvenListItem>("InvenListItem", &ScrollRect->Content->Object());
    // Added here and not in FillList, which uses the same cells again and again: a handler added
    // twice could make one press both choose an item and use it.
    row->OnTap.Add(this, &InvenUIContainer::ClickItem);
    row->ItemInit();
    InvenListItem.Add(row);
    return row;
}

// Brings the number of cells up to the number of places: with 50 cells and 60 places it makes ten.
// Surplus cells are kept and simply stay empty.
void InvenUIContainer::MakePlaces() {
    const int places = Game().inventoryCnt;
    if (places >= MostPlaces) ShowPart(ListItem_AddInven, false);
    if (InvenListItem.Count() >= places) return;
    while (InvenListItem.Count() < places) MakeRow();
    // The new cells were put into the same content after the tile, so it has to move behind them
    // again.
    ListItem_AddInven->SetAsLastSibling();
    // The content needs its new height at once, because Open sets the scroll position right after
    // this.
    Object().Rectangle()->RebuildNow();
}

void InvenUIContainer::Open() {
    MakePlaces();
    const int places = Game().inventoryCnt;
    // Comes before ItemUpdate, since FillList reads the state to decide how the cells treat their
    // items. Ticks left from the last time go, too.
    SetBundleDeleteState(false);
    // A reference, so that setting it to 1 below changes the stored value: the next opening begins
    // at the top unless another start has been stored by then.
    float& start = Game().PlayUIManager_->InvenStartNormalizedPosition; // this start of the list holds only once
    ScrollRect->SetVerticalPosition(start);
    start = 1;
    // Has to be set before ItemUpdate, which fills no list while the type is Close.
    ListType = InvenUIListType::All;
    ItemUpdate();
    // Behind many cells the tile for more places takes a frame until it is in the right place.
    constexpr int Few = 130;
    // With 130 places the tile shows at once; with 131 it is hidden here and ShowAddTile brings it
    // back a frame later, unless no more places can be bought.
    ShowPart(ListItem_AddInven, places <= Few);
    if (places > Few && places < MostPlaces) Start(ShowAddTile());
}
Routine InvenUIContainer::ShowAddTile() {
    co_await NextFrame();
    ShowPart(ListItem_AddInven, true);
}

// The details' Close calls DeSelect on this bag if it is shown. That doesn't lead back here, so
// the two windows can close each other without a loop.
void InvenUIContainer::CloseDetail() {
    if (const auto& detail = Game().PlayUIManager_->ItemDetailUIContainer_) detail->Close();
}
void InvenUIContainer::Close() {
    NewItems::ClearList_InvenBadgeUnique(NewItems::All());
    // From here on an ItemUpdate that still arrives fills no list.
    ListType = InvenUIListType::Close;
    CloseDetail();
    DeSelect();
    UICon::GoOutOfView(Object());
}

// --- Lists

void InvenUIContainer::ItemUpdate() {
    GameMain& game = Game();
    MakePlaces(); // the player may have bought some
    if (ListType != InvenUIListType::Close) FillList(ListType);
    // Has to follow FillList, because it searches the cells for the item and they may hold other
    // items now.
    if (SelectUnique != 0) ChooseAgain();
    // The colour depends on the share of places taken: 45 of 60 gives 0.75. Taking at least 1 as
    // the divisor keeps the share defined when there are no places yet.
    const int held = game.TakenPlaces(), places = game.inventoryCnt;
    Text_Cnt->SetText(Words("InvenUIContainer.ItemUpdate.336.25") + PlacesText(held, places));
    Text_Cnt->SetColor(
        MainUIContainer::GetWeightColor(static_cast<float>(held) / static_cast<float>(std::max(places, 1))));
    const float weight = game.GetInvenWeight(0);
    Text_Weight->SetText(Words("InvenUIContainer.ItemUpdate.341.28") + WeightText(weight, WeightIn::OlderWindow));
    Text_Weight->SetColor(MainUIContainer::GetWeightColor(weight));
}

// Equip and Etc divide all rows between them, while Material picks two kinds. All and Close fall
// to the default, which lets every row through.
static bool IsIn(InvenUIListType list, const OlderItems::Row& row) {
    switch (list) {
    case InvenUIListType::Equip: return row.IsEquipment();
    case InvenUIListType::Etc: return !row.IsEquipment();
    case InvenUIListType::Material: {
        const auto kind = static_cast<ItemDetailType>(row.iItem_DetailType);
        return OlderItems::IsMaterial(row) &&
               (kind == ItemDetailType::EnchantStorn_Whepone || kind == ItemDetailType::Material_Item);
    }
    default: return true;
    }
}
void InvenUIContainer::FillList(InvenUIListType type) {
    SetCoin();
    ListType = type;
    // All cells are emptied first, because the new list may be shorter than the last one and would
    // otherwise leave old items behind its end.
    for (const auto& row : InvenListItem) row->ItemInit();
    // Tabs count from 0 and the types from 1: All (1) lights tab 0, Material (4) lights tab 3.
    // Close would give -1, so it must not be passed in.
    PaintTabs(Image_Tab, ToInt(type) - 1);
    // The list of materials has nothing that counts as refuse (IsRefuse), so nothing can be ticked there.
    const auto use =
        bBundleDeleteState && type != InvenUIListType::Material ? ::InvenListItem::Deleting : ::InvenListItem::TheBag;
    ObjArrayNum = 0;
    // An item whose row is missing from the table still appears under All, but on no other tab.
    const auto isOnTab = [type](const OlderItems::Row* row) {
        return type == InvenUIListType::All || (row && IsIn(type, *row));
    };
    for (const uint64_t unique : ThingsInBag(isOnTab)) {
        // If there are more items than cells, a new cell is made for each of the rest. MakeRow
        // appends it, so its index is again ObjArrayNum.
        const auto cell = InvenListItem.Has(ObjArrayNum) ? InvenListItem[ObjArrayNum] : MakeRow();
        // The count goes up after it has served as the place: three items get the places 0, 1 and
        // 2, and ObjArrayNum ends as 3.
        cell->SetListItem(ObjArrayNum++, unique, use);
    }
    // Waits until the cells hold their new items, since ItemInit has just emptied them.
    if (bBundleDeleteState) ticks.Renew();
    SetCool();
}
void InvenUIContainer::SetCoin() {
    PriceLook::ShowHeld(Text_Coin, enum_CostType::Coin);
}

// A press on the tab that is already open doesn't fill the list again, it just scrolls back to the
// top.
void InvenUIContainer::ChangeList(InvenUIListType type) {
    if (type != ListType) FillList(type);
    ScrollRect->SetVerticalPosition(1);
    if (type != InvenUIListType::Material) CloseDetail();
}
void InvenUIContainer::ClickItemAll() {
    ChangeList(InvenUIListType::All);
}
void InvenUIContainer::ClickItemEquip() {
    ChangeList(InvenUIListType::Equip);
}
void InvenUIContainer::ClickItemEtc() {
    ChangeList(InvenUIListType::Etc);
}
void InvenUIContainer::ClickItemMaterial() {
    ChangeList(InvenUIListType::Material);
}

// Can be called between two fillings, when a cell may still show an item that the player no longer
// has. Such a cell is passed over, as are empty ones.
void InvenUIContainer::SetCool() {
    for (const auto& row : InvenListItem)
        if (IsShown(row->ItemIcon->Image_ItemIcon) && OlderItems::Find(row->KeyUnique)) row->SetCool();
}
// Sends the request and leaves the cells alone; a new order shows with the next ItemUpdate.
void InvenUIContainer::SortClick() {
    Game().networkMain->SendItemSort();
}

// --- Choosing an item, and using it

void InvenUIContainer::ClickItem(const Ref<::InvenListItem>& listItem) {
    const PlayerControl& control = *Game().playerControl;
    const auto item = OlderItems::Find(listItem->KeyUnique);
    // Comes before the ticking, so a locked or stunned player can't tick items either.
    if (control.IsLock() || control.IsStun() || !item) return;
    if (bBundleDeleteState) return ticks.Press(item->unique);
    // Must be asked before ItemSelectSet, which writes the pressed item into SelectUnique: the
    // other way round the first press would already count as the second.
    if (PressUses(item->unique, SelectUnique)) return UseChosen(*item, listItem->Object());
    ItemSelectSet(listItem);
    ShowDetailsOf(item->unique);
}
void InvenUIContainer::ShowDetailsOf(uint64_t unique) {
    const PlayUIManager& windows = *Game().PlayUIManager_;
    // The choice among the worn items is taken back, so that the details belong to one chosen
    // item.
    if (windows.EquipStatUIContainer_) windows.EquipStatUIContainer_->EquipContainer->DeSelect();
    if (!windows.ItemDetailUIContainer_) return;
    UICon::ComeIntoView(windows.ItemDetailUIContainer_->Object());
    windows.ItemDetailUIContainer_->ItemDetailOpen(unique, false);
}
void InvenUIContainer::UseChosen(const ItemLiveData_New& item, SceneObject& cell) {
    const auto* row = OlderItems::RowOf(item.index);
    if (!row) return;
    // The same call serves both ways, as a worn item is listed in the bag as well and can be taken
    // off from there.
    if (row->IsEquipment()) return OlderItems::WearOrTakeOff(item, "InvenUIContainer.ClickItem.550.89");
    // Use is reached for consumables alone, and the effect on the cell plays if it reports
    // success. A second press on other items, such as materials, does nothing.
    const bool isUsed = OlderItems::IsConsumable(*row) && OlderItems::Use(item, "InvenUIContainer.ClickItem.575.85");
    if (isUsed && Game().UIClickEffManager_) Game().UIClickEffManager_->UIEffect(&cell);
}

// Also runs from ChooseAgain for an item that was chosen before, so it must stay repeatable:
// opening the details or using the item doesn't belong here.
void InvenUIContainer::ItemSelectSet(const Ref<::InvenListItem>& listItem) {
    const uint64_t unique = listItem->KeyUnique;
    const auto item = OlderItems::Find(unique);
    const auto* row = item ? OlderItems::RowOf(item->index) : nullptr;
    SelectUnique = unique;
    // One mark serves all cells. It becomes a child of the chosen one, and the zero position then
    // lays it exactly over that cell.
    Image_Selected->SetParent(&listItem->Object(), Keep::Local);
    Image_Selected->SetLocalPosition(Vector3::Zero);
    Image_Selected->SetActive(true);
    std::string action;
    if (row && row->IsEquipment())
        action = OlderItems::IsWorn(unique) ? Words("InvenUIContainer.ItemSelectSet.717.43")
                                            : Words("InvenUIContainer.ItemSelectSet.721.43");
    else if (row && OlderItems::IsConsumable(*row))
        action = Words("InvenUIContainer.ItemSelectSet.726.39");
    Text_Selectted->SetText(action);
    // Passing the item as both pressed and chosen asks what a second press would do. The label is
    // hidden if that wouldn't use the item or if there is no word for it.
    ShowWithBox(Text_Selectted, !action.empty() && PressUses(unique, unique));
    // TheBag is right here even though the list can be in use for deleting: the choice is cleared
    // when ticking begins, and ClickItem returns earlier while it lasts.
    listItem->SetListItem(listItem->ObjArray, unique, ::InvenListItem::TheBag);
}
// The chosen item may be in another cell now, or gone.
void InvenUIContainer::ChooseAgain() {
    // SelectUnique must not be 0 here, or the first empty cell would match; ItemUpdate checks
    // that. An item that the open tab doesn't list is dropped from the choice, too, even if the
    // player still has it.
    for (const auto& row : InvenListItem)
        if (row->KeyUnique == SelectUnique) return ItemSelectSet(row);
    DeSelect();
}
void InvenUIContainer::DeSelect() {
    SelectUnique = 0;
    const auto& screen = UIManager::instance->BaseScreenUI_;
    if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetSlotStatus(0);
    MoveMark(Image_Selected, nullptr, &Object());
}

// --- Buying more places

void InvenUIContainer::ClickInvenIncreace() {
    const int places = Game().inventoryCnt;
    // Asked again at the press, because the number of places may have reached the limit since the
    // tile was last shown or hidden.
    if (places >= MostPlaces) {
        ShowPart(ListItem_AddInven, false);
        return OlderNotice(Words("InvenUIContainer.ClickInvenIncreace.782.74"));
    }
    using Buying = CP_Increace_Inventory;
    // The price covers the step from the present places to the next bundle: with 60 places and a
    // bundle of 10 it is the price from 60 to 70.
    OlderDialog().SetConfirm_Cost(
        {.Kind = CostType::Dia,
         .strCostT = Words("InvenUIContainer.ClickInvenIncreace.786.75"),
         .cost = Buying::PriceOf(Buying::Bag, places, places + Buying::NextBundle(Buying::Bag, places)),
         .strMyCoin = Words("InvenUIContainer.ClickInvenIncreace.786.160")},
        [](bool bConfirm) {
            // The answer captures nothing of the window, so it doesn't matter whether the bag is
            // still open. The new cells come from MakePlaces once inventoryCnt has grown.
            if (bConfirm) Game().networkMain->IncreaceInven(Buying::Bag);
        },
        Words("InvenUIContainer.ClickInvenIncreace.786.147"));
}
