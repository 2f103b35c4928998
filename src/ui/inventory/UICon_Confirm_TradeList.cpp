/*
 * Runs the window in which many things of the bag, or goods of a store, are chosen for one action.
 * OpenFor shows the window and lets the opener fill it; the Set overloads all end in Begin, which
 * attaches a list object and arranges the window for its purpose. From then on the list object
 * holds the choice and the ticked boxes, while the window passes presses on and draws the result.
 * Close drops the purpose, tells the listeners and removes the ticks from the cells.
 */
#include "ui/inventory/UICon_Confirm_TradeList.h"

#include "engine/TextTools.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/inventory/BulkUse.h"
#include "ui/inventory/ClanArmory.h"
#include "ui/inventory/GuildArmoryAddConfirm.h"
#include "ui/inventory/LiveDataItemList.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/items/ListItem_Item_S.h"

COMPONENT(UICon_Confirm_TradeList, UiCon_Confirm_TradeList_New,
          FIELDS(Text_Weight, Text_price, Text_Confirm, Text_Title, Image_Coin, Image_InvenWeight, KindCheckBox,
                 GradeCheckBox, Rect_BotCon, Text_Rank, _Obj_Check_ExcludeUpgradeItem,
                 _Obj_Check_ExcludeCollectibleItem, ExcludeCon, _Rect_Panel, Veil_Right, Veil_Left, CheckBoxTemplate,
                 Obj_GuildArmoryAddConfirmUI, Button_Confirm, Text_NothingChosen),
          ACTIONS(ClickGrade, ClickKind, Click_ExcludeUpgradeItem, Click_ExcludeCollectibleItem, ClickConfirm))

using Kind = enum_UICon;
using Use = enum_TradeListOpenType;
using Rank = enum_ItemRank_Harvolen;
using Type = enum_Item_EquipType;

// Registered once, during static initialization. The function tests itemList because a window that
// hasn't been filled yet has no list to renew.
static const bool renews = WindowKinds::RefreshesWith<UICon_Confirm_TradeList>(
    Refresh::Items, Kind::UICon_Confirm_TradeList, [](UICon_Confirm_TradeList& window) {
        if (window.itemList) window.itemList->Renew();
    });

// --- Opening and filling

Ref<UICon_Confirm_TradeList> BulkWindow() {
    return UIManager::instance->Find<UICon_Confirm_TradeList>(Kind::UICon_Confirm_TradeList);
}
Ref<UICon_Confirm_TradeList> UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType Type) {
    const bool isOpen = UIManager::instance->IsUIConActive(Kind::UICon_Confirm_TradeList);
    // The purpose is read only after the window is known to be open.
    return isOpen && BulkWindow()->FromWhere() == Type ? BulkWindow() : nullptr;
}
void UICon_Confirm_TradeList::OpenFor(enum_TradeListOpenType Type,
                                      Callback<void(UICon_Confirm_TradeList& window)> fill) {
    UIManager& manager = *UIManager::instance;
    // A request for the purpose that is already open is dropped, which keeps what the player has
    // chosen so far. A request for another purpose goes on and fills the same window anew.
    if (!manager.AllowsUIClick(true) || IsNowOpenedBy_ThisType(Type)) return;
    manager.UIOpen(Kind::UICon_Confirm_TradeList, [fill](Kind) {
        const Ref<UICon_Confirm_TradeList> window = BulkWindow();
        if (!window) return;
        window->Event_Close.RemoveAdded(); // the window may still be open for another action
        fill(*window);
    });
}

void UICon_Confirm_TradeList::Open() {
    WriteRanks();
    Object().SetAsLastSibling();
    UIManager& manager = *UIManager::instance;
    // Details that are still open from before would belong to an item outside this choice, so they
    // are closed before the window appears.
    if (manager.CheckUIActive(Kind::UICon_Item_Detail)) manager.UIClose(Kind::UICon_Item_Detail);
    ShowPart(Obj_GuildArmoryAddConfirmUI, false);
    UICon::Open();
    if (itemList) itemList->ToNUllBackupList();
}

// Writes "Common" where the texts say "Common item".
void UICon_Confirm_TradeList::WriteRanks() {
    const std::string item = Words("UI.BASIC.ITEM");
    for (int i = 0; i < Text_Rank.Count(); ++i) {
        // Labels are counted by place, and ArrToEnum_Rank turns the place into a rank. A rank text
        // that doesn't contain the word for an item stays whole.
        const int rank = ToInt(ArrToEnum_Rank(i));
        Text_Rank[i]->SetText(
            TextColours::InColourOfRank(rank, ReplaceAll(TextData_ItemInfo::GetRankText(rank), item, "")));
    }
}

void UICon_Confirm_TradeList::Set(const Dictionary<uint64_t, Item>& Dic_Livedata_Origin,
                                  enum_TradeListOpenType FromWhere,
                                  Dele_Confirm_TradeList_LiveData dele_Confirm_TradeList_Livedata,
                                  Dele_Confirm_TradeList_LiveData_Update dele_Confirm_TradeList_Livedata_Update) {
    Begin(std::make_shared<LiveDataItemList>(Dic_Livedata_Origin, std::move(dele_Confirm_TradeList_Livedata),
                                             std::move(dele_Confirm_TradeList_Livedata_Update)),
          FromWhere);
}
void UICon_Confirm_TradeList::Set(const List<uint64_t>& Lst_Unique, enum_TradeListOpenType FromWhere,
                                  const Dele_Confirm_TradeList_Unique& dele_Confirm_TradeList_Unique,
                                  const Dele_Confirm_TradeList_Unique& dele_Confirm_TradeList_Unique_Update) {
    // The list answers with live items, but callers of this overload know things by their unique
    // numbers, so each answer is translated.
    auto byUnique = [](const Dictionary<Item, int>& chosen) {
        Dictionary<uint64_t, int> counts;
        for (const auto& [item, count] : chosen) counts.Add(item->unique, count);
        return counts;
    };
    // The two functions capture the caller's by value, since they are called after this method has
    // returned. An update carries no yes or no, so true is passed, and the purpose that comes with
    // it is dropped.
    Set(
        BulkUse::Of(FromWhere).Items(), FromWhere,
        [=](bool confirm, const auto& chosen) { dele_Confirm_TradeList_Unique(confirm, byUnique(chosen)); },
        [=](const auto& chosen, Use) { dele_Confirm_TradeList_Unique_Update(true, byUnique(chosen)); });
    // Must follow the inner Set, which creates the list. Before it, Things would give the list of
    // the previous action or null.
    Things()->ChooseStacks(Lst_Unique);
}
void UICon_Confirm_TradeList::Set(const std::shared_ptr<BasicItemList>& goods) {
    Begin(goods, Use::NpcShop_Buy);
}

static void Arrange(UICon_Confirm_TradeList& window, const BulkUse& look) {
    window._Rect_Panel->SetAnchoredPosition(look.Place);
    // The place also decides the veil: over the right side or over the left side has its own, and
    // with another place both stay hidden.
    ShowPart(window.Veil_Right, look.Place == BulkUse::OverRight);
    ShowPart(window.Veil_Left, look.Place == BulkUse::OverLeft);
    // A store shows its own kind of money here, and no sum while nothing is chosen.
    window.Image_Coin->SetSprite(UIManager::instance->GetSprite_Goods(enum_CostType::Coin));
    ShowPart(window.Image_Coin, look.HasCoin);
    ShowPart(window.Text_price, true);
    ShowPart(window.ExcludeCon, look.HasExclusions);
    // Where the boxes between them are hidden, these stand directly over those for grades.
    constexpr float OverKinds = 292, OverGrades = 240;
    if (window.ExcludeCon)
        window.ExcludeCon->Rectangle()->SetAnchoredPosition(
            {0, look.Kinds == BulkUse::KindBoxes::None ? OverGrades : OverKinds});
    window.Text_Title->SetText(Words(look.Title));
    window.Text_Confirm->SetText(Words(look.Button));
    window.Text_NothingChosen->SetText(Words(look.Nothing));
}

void UICon_Confirm_TradeList::Begin(const std::shared_ptr<BasicItemList>& list, enum_TradeListOpenType FromWhere) {
    // Attached first, because ShowExclusions and ShowConfirm below use itemList without testing
    // it.
    Attach(list, FromWhere,
           {._Price = Text_price,
            ._Weight = Text_Weight,
            ._Image_Price = Image_Coin,
            ._Image_InvenWeight = Image_InvenWeight});
    // The window can already be open for another action. Then only its content changes, and the
    // steps of Open are left out.
    if (!Object().ActiveSelf()) Open();
    // The boxes and the confirm button read this member to find their look, so it is set before
    // they are drawn.
    _enum_TradeListOpenType = FromWhere;
    Arrange(*this, BulkUse::Of(FromWhere));
    SetIsUseCheckBox(true);
    ShowExclusions();
    ShowConfirm();
}
void UICon_Confirm_TradeList::ShowConfirm() {
    const bool isEmpty = itemList->CurCount.Empty();
    ShowPart(Text_NothingChosen, isEmpty);
    // The colour has to be passed with each change, as a purpose that destroys things keeps its
    // red button whenever the button becomes usable again.
    SetUsable(Button_Confirm, !isEmpty,
              BulkUse::Of(_enum_TradeListOpenType).Destroys ? ButtonPicture::Red : ButtonPicture::Golden);
}

void UICon_Confirm_TradeList::Close() {
    _enum_TradeListOpenType = Use::Null; // other windows see by this that nothing is being chosen any more
    Event_Close.Fire();
    Event_Close.RemoveAdded(); // these functions belong to whoever has opened the window this time
    // The ticks sit on cells that outlive this window, so they are taken off here; cells that are
    // gone by now are skipped. CheckOff isn't used, because it would remove entries from the list
    // while the loop walks over it.
    for (const Ref<SceneObject>& cell : tickedCells)
        if (cell) UntickCell(cell);
    tickedCells.Clear();
    UICon::Close();
}

// --- For the cells of the inventory

Ref<SceneObject> UICon_Confirm_TradeList::Check_On_ThisObj(const Ref<SceneObject>& Target) {
    // A cell is remembered once, however often it is ticked, so that a single CheckOff forgets it.
    if (!tickedCells.Contains(Target)) tickedCells.Add(Target);
    return TickCell(Target, CheckBoxTemplate);
}
void UICon_Confirm_TradeList::CheckOff(const Ref<SceneObject>& Target) {
    // Remove tells whether the cell was remembered, so cells that this window hasn't ticked are
    // left alone.
    if (tickedCells.Remove(Target)) UntickCell(Target);
}
bool UICon_Confirm_TradeList::IsHasCheckedObj(const Ref<SceneObject>& Target) {
    return tickedCells.Contains(Target);
}

std::shared_ptr<LiveDataItemList> UICon_Confirm_TradeList::Things() const {
    // Gives null when there is no list or when it is of another type, as a list passed in as plain
    // goods may be. The methods for cells of the bag then do nothing or answer false.
    return std::dynamic_pointer_cast<LiveDataItemList>(itemList);
}
void UICon_Confirm_TradeList::Tap(const Item& livedata) {
    DoublePress::HappensOnce(); // though in the bag a second press would use the thing
    // A tap works as a switch: a thing that is on the list gets the count 0, and any other is
    // added.
    if (IsOnList(livedata)) return ChangeNum(livedata, 0);
    if (const auto things = Things()) things->Add(livedata);
}
void UICon_Confirm_TradeList::ChangeNum(const Item& livedata, int Qtx) {
    if (const auto things = Things(); things && livedata) things->ChangeItem(livedata, Qtx);
}
bool UICon_Confirm_TradeList::IsValid(const Item& livedata, bool tells) {
    const auto things = Things();
    return things && livedata && things->IsValid(livedata, tells);
}
bool UICon_Confirm_TradeList::IsOnList(const Item& livedata) const {
    const auto things = Things();
    return things && livedata && things->IsOn(livedata->unique);
}

// --- Boxes

void UICon_Confirm_TradeList::SetIsUseCheckBox(bool on) {
    const BulkUse::KindBoxes kindBoxes = BulkUse::Of(_enum_TradeListOpenType).Kinds;
    // A purpose without kinds keeps these boxes hidden even when boxes are in use.
    ShowPart(KindCheckBox, on && kindBoxes != BulkUse::KindBoxes::None);
    for (int i = 1; i < KindCheckBox->ChildCount(); ++i) // the first one is for equipment
        KindCheckBox->Child(i)->SetActive(kindBoxes == BulkUse::KindBoxes::All);
    ShowPart(GradeCheckBox, on);
    Rect_BotCon->SetHeight(on ? 160 : 60);
    RankBoxes ranks;
    KindBoxes kinds;
    // Boxes that are shown all start unticked, while boxes that are not in use all count as
    // ticked. With on set to true, each rank and kind is therefore set to false.
    for (int i = 0; i < RankCheck.Count(); ++i) ranks.Set(ArrToEnum_Rank(i), !on);
    for (int i = 0; i < TypeCheck.Count(); ++i) kinds.Set(ArrToEnum_EquipType(i), !on);
    SetCheckBox(kinds, ranks);
}

void UICon_Confirm_TradeList::ClickGrade(enum_ItemRank_Harvolen Rank) {
    if (!itemList) return;
    // The list holds the ticks, so the new state is the opposite of what it reports. After the
    // press the boxes are drawn from the list again and not from this value, so they show what the
    // list has made of the press.
    const bool on = !itemList->TickedRanks().Get(Rank);
    UISoundManager::PlayTick(on);
    itemList->ClickEquipType(on, Rank);
    OnChangeItemList(itemList->TickedRanks(), itemList->TickedKinds());
}
void UICon_Confirm_TradeList::ClickKind(enum_Item_EquipType Kind) {
    if (!itemList) return;
    const bool on = !itemList->TickedKinds().Get(Kind);
    UISoundManager::PlayTick(on);
    // Ranks and kinds go through the same method name; the type of the second argument tells them
    // apart.
    itemList->ClickEquipType(on, Kind);
    OnChangeItemList(itemList->TickedRanks(), itemList->TickedKinds());
}

void UICon_Confirm_TradeList::Click_ExcludeUpgradeItem() {
    if (!itemList) return;
    Play_Sound("Sound_UI_Check");
    // The exclusion is flipped in the list, and the tick is then read back from there, so the
    // window keeps no state of its own for it.
    itemList->ClickExcludeUpgradeItem(!itemList->IsWithoutEnhanced());
    ShowExclusions();
}
void UICon_Confirm_TradeList::Click_ExcludeCollectibleItem() {
    if (!itemList) return;
    Play_Sound("Sound_UI_Check");
    itemList->ClickExcludeCollectibleItem(!itemList->IsWithoutCollectible());
    ShowExclusions();
}
// Needs a list: the two presses test for one before they come here, and Begin has just attached
// it.
void UICon_Confirm_TradeList::ShowExclusions() {
    ShowPart(_Obj_Check_ExcludeUpgradeItem, itemList->IsWithoutEnhanced());
    ShowPart(_Obj_Check_ExcludeCollectibleItem, itemList->IsWithoutCollectible());
}

void UICon_Confirm_TradeList::ClickConfirm(bool bConfirm) {
    // The local copy keeps the list alive while it answers, even if the answer closes the window
    // or attaches another list.
    if (const auto list = itemList) list->ClickConfirm(bConfirm);
}

void UICon_Confirm_TradeList::Step() {
    // The label for an empty choice serves as the memory of what was drawn last. The button is
    // redrawn only when the list has become empty or stopped being empty, not in each step.
    if (itemList && itemList->CurCount.Empty() != IsShown(Text_NothingChosen)) ShowConfirm();
    // Holding a chosen item shows its details.
    if (!BulkUse::Of(_enum_TradeListOpenType).OfBag) return;
    const bool isForArmory = _enum_TradeListOpenType == Use::GuildArmory;
    // While details are open for the armory, the hold is dropped, so that a press that is still
    // going on doesn't open them again.
    if (isForArmory && UIManager::instance->IsUIConActive(Kind::UICon_Item_Detail)) return held.Drop();
    // Followed on the parent and not on this window, so that cells outside the window can be held
    // as well.
    const Ref<ListItem_Item_S> cell = held.Follow(*Object().Parent());
    // Without a held cell, or with one that has no live item, there are no details to open.
    if (!cell || !cell->itemIcon->LiveData) return;
    if (isForArmory)
        ShowArmoryDetails(*cell);
    else
        UIManager::instance->UIOpen_DetailItem(cell->itemIcon->LiveData, enum_UICon_Item_DetailOpenType::BaseInfo);
}
