/*
 * Runs the enhancement window, in which each main tab has its own panel while the item list, the
 * list's tabs, the buttons and the checks are shared. _UpgradeConBase is the current panel: it
 * says which shared parts it uses, fills _SeletedUnique with the ids to list, and takes the
 * presses on items and buttons. ClickMainTap changes the panel and ShowBag changes the list. When
 * items change, UpdateUi brings both up to date without choosing a tab anew.
 */
#include "ui/enhancement/UICon_Upgrade.h"

#include "engine/template/Optional.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemReforge.h"
#include "tables/items/TextData_RingWork.h"
#include "ui/enhancement/ItemUpgradeTry_New.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/enhancement/UpgradeCon_Element.h"
#include "ui/enhancement/UpgradeCon_FiveSotrn.h"
#include "ui/enhancement/UpgradeCon_GemCombine.h"
#include "ui/enhancement/UpgradeCon_OptionTrade.h"
#include "ui/enhancement/UpgradeCon_Reforge.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgradeCon_Ring.h"
#include "ui/enhancement/UpgrdeMultiCon.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Upgrade, UICon,
          FIELDS(UpgradeCon, _MultyUpgradeCon, _UpgradeCon_Repair, _UpgradeCon_OptionTrade, _UpgradeCon_Ring,
                 _UpgradeCon_Reforge, _UpgradeCon_FiveSotrn, _UpgradeCon_GemCombine, _UpgradeCon_Element,
                 _InfinitScroll, _Text_Nothing, _MainTabCon, Img_SelectedMain, _Text_MainTap, Img_SelectedInven,
                 _Text_Inven_MainTab, _SubTabCon, BotCon, _MaterialCon, _ItemProtectCon, _RepairCon, _UpgradeCostCon,
                 _ListItem_EnchantMaterial, _ListItem_EnchantLucky, _ListItem_RepairMaterial, ItemProtect_CheckMark,
                 EffSkip_CheckMark, _UpgradeFailExcept_CheckMark, EffSkipCon, EffFailCon, EffStageCon,
                 EffStage_CheckMark, Text_Coin_Need, _Text_Explain, _Text_FuntionButton, _Text_InventoryButton,
                 _Image_UpgradeBtn, _Image_To_OptionTradeTapBtn, _Image_OptionBtn, _Image_OptionChoiceBtn,
                 _Image_OptionCancelBtn, BlockPanel, ItemUpgradeTry),
          ACTIONS(EscapeClose, ClickMainTap, ClickTapInventory, ClickFuntionButton, ClickProtectedCheck, ClickEffSkip,
                  ClickEffStage, ClickOptionTradeButton, ClickButtonInInven, SetMatterItem))
OPTIONAL(UICon_Upgrade, SetMatterItem) // for layouts

using Kind = enum_UICon;

static const bool refreshes = WindowKinds::RefreshesWith<UICon_Upgrade>(
    Refresh::Items, Kind::UICon_Upgrade, [](UICon_Upgrade& window) { window.UpdateUi(); });
// A change of money touches only the price, so the list isn't filled again for it.
static const bool countsCoins =
    WindowKinds::RefreshesWith<UICon_Upgrade>(Refresh::Coins, Kind::UICon_Upgrade, [](UICon_Upgrade& window) {
        if (window._UpgradeConBase) window._UpgradeConBase->ShowCost();
    });

namespace {
// These functions say whether a main tab is offered: only if the tables have data for it.
bool Always() {
    return true;
}
bool HasLimit() {
    return TextDataHolder::GetTextData_Define().HasHighSteps();
}
bool HasRings() {
    return !TextDataHolder::GetTextData_RingWork().m_dicTextData_RingWork.Empty();
}
bool HasReforging() {
    return !TextDataHolder::GetTextData_ItemReforgeRate().dic_ReforgeRateData.Empty();
}
bool HasElements() {
    return !TextDataHolder::GetTextData_FiveElement().m_dicTextData_FiveElement.Empty();
}

using Panel = Ref<UpgradeCon_Base>;
using Window = const UICon_Upgrade&;
// A row's place in mainTabs is also the index into _MainTabCon and the place that PaintTabs gets,
// so the rows must keep the order of the layout. PanelIn takes the window as an argument, which
// lets the table be constant.
struct MainTabRow {
    UICon_Upgrade_MainTab Tab;
    Panel (*PanelIn)(Window window);
    bool (*IsOffered)();
};
// The main tabs, in the order in which the layout shows them.
constexpr MainTabRow mainTabs[] = {
    {UICon_Upgrade_MainTab::Upgrade, [](Window in) -> Panel { return in.UpgradeCon; }, Always},
    {UICon_Upgrade_MainTab::MultyUpgrade, [](Window in) -> Panel { return in._MultyUpgradeCon; }, Always},
    {UICon_Upgrade_MainTab::Repair, [](Window in) -> Panel { return in._UpgradeCon_Repair; }, HasLimit},
    {UICon_Upgrade_MainTab::Ring_Enchant, [](Window in) -> Panel { return in._UpgradeCon_Ring; }, HasRings},
    {UICon_Upgrade_MainTab::Reforge, [](Window in) -> Panel { return in._UpgradeCon_Reforge; }, HasReforging},
    {UICon_Upgrade_MainTab::FiveGemUpgrade, [](Window in) -> Panel { return in._UpgradeCon_FiveSotrn; }, HasElements},
    {UICon_Upgrade_MainTab::GemCombine, [](Window in) -> Panel { return in._UpgradeCon_GemCombine; }, HasElements},
    {UICon_Upgrade_MainTab::Element, [](Window in) -> Panel { return in._UpgradeCon_Element; }, HasElements},
    {UICon_Upgrade_MainTab::Options, [](Window in) -> Panel { return in._UpgradeCon_OptionTrade; }, Always},
};
// A tab without a row gives an index one past the end, so a caller that can't be sure of the row
// must check before it reads mainTabs.
int PlaceOf(UICon_Upgrade_MainTab tab) { // the tab's place in mainTabs; their number if the tab isn't there
    return static_cast<int>(std::ranges::find(mainTabs, tab, &MainTabRow::Tab) - mainTabs);
}
} // namespace

// --- Opening and closing

void UICon_Upgrade::Created() {
    // A layout may lack some panels; their rows are passed over here, and OpenWindow doesn't offer
    // their tabs.
    for (const MainTabRow& row : mainTabs)
        if (const Panel panel = row.PanelIn(*this)) panel->Initialize(*this);
}

void UICon_Upgrade::OpenWindow() {
    UICon::Open();
    // The window may be opened while it is already shown, so the panel in use is closed first.
    if (IsShown(_UpgradeConBase)) _UpgradeConBase->Close();
    ShowPart(BlockPanel, false);
    // Without this, ClickMainTap would return at once when the same main tab is chosen again, and
    // the panel just closed would stay closed.
    _iMainTabIndex.reset();
    // A tab needs a row, a panel in the layout and data in the tables. Tabs of the layout beyond
    // the last row are hidden.
    for (int i = 0; i < _MainTabCon.Count(); ++i)
        ShowPart(_MainTabCon[i], i < std::ssize(mainTabs) && mainTabs[i].PanelIn(*this) && mainTabs[i].IsOffered());
}

void UICon_Upgrade::Open() {
    OpenWindow();
    ClickMainTap(MainTab::Upgrade);
}

// The stones and scrolls that are used up here: in which main tab that is, and which tab of the list contains them. To
// add a kind, add a row.
static constexpr struct EnhancingThing {
    ItemDetailType Kind;
    UICon_Upgrade_MainTab Tab;
    UICon_Upgrade::BagTab Listed;
} enhancingThings[]{
    {ItemDetailType::EnchantStorn_Whepone, UICon_Upgrade_MainTab::Upgrade, UICon_Upgrade::Ranked},
    {ItemDetailType::EquipDegrade, UICon_Upgrade_MainTab::Upgrade, UICon_Upgrade::Ranked},
    {ItemDetailType::StatChange, UICon_Upgrade_MainTab::Options, UICon_Upgrade::Ranked},
    {ItemDetailType::EnchantStorn_Ring, UICon_Upgrade_MainTab::Ring_Enchant, UICon_Upgrade::Unranked},
};
static const EnhancingThing* FindThing(const _TextData_ItemInfo_New& row) { // null for others, such as equipment
    const auto* found = std::ranges::find(enhancingThings, ItemDetailType{row.iItem_DetailType}, &EnhancingThing::Kind);
    return found == std::end(enhancingThings) ? nullptr : found;
}
// Is true for the kinds in enhancingThings alone, so equipment gives false although Open accepts
// it too.
bool UICon_Upgrade::UsesUp(const _TextData_ItemInfo_New& row) {
    return FindThing(row) != nullptr;
}
// Opens the window with one item already chosen. The id 0 means no item and opens the first tab;
// an id that isn't in the inventory, or an item without a table row, opens nothing.
void UICon_Upgrade::Open(uint64_t unique) {
    if (unique == 0) return Open();
    const auto item = Game().inventoryItems_New.Get(unique);
    if (!item) return;
    const _TextData_ItemInfo_New* row = ItemRowOf(item);
    if (!row) return;
    OpenWindow();
    const EnhancingThing* thing = FindThing(*row);
    // Reads mainTabs without a check of the place, so every Tab named in enhancingThings must have
    // a row there.
    const bool hasTab = thing && mainTabs[PlaceOf(thing->Tab)].IsOffered();
    // A ring stone leads to Ring_Enchant, but to Upgrade if the tables have no ring work.
    // Equipment has no entry in enhancingThings and also leads to Upgrade.
    ClickMainTap(hasTab ? thing->Tab : MainTab::Upgrade);
    // Must follow ClickMainTap, which chooses a list tab of its own. Equipment goes by its rank: 0
    // is Unranked, anything else Ranked.
    ClickTapInventory(thing ? thing->Listed : row->iItem_ItemRank != 0 ? Ranked : Unranked);
    // The item may have no cell at the moment, for instance because it lies outside the part of
    // the list that is shown. It then goes to the panel directly.
    if (Ref<ListItem_Upgrade> shown = GetListItem(unique))
        shown->ClickListItem();
    else
        ClickListItem(item);
}

// Also closes the animation when a window around it is hidden, as it changes the look and the sounds of the whole
// screen.
void UICon_Upgrade::CloseTry() {
    if (IsShown(ItemUpgradeTry)) ItemUpgradeTry->Close();
}

// Forgets the main tab and returns to the Ranked list tab. _UpgradeConBase keeps pointing to the
// last panel, so code that needs an open panel must ask IsShown and not only test for null.
void UICon_Upgrade::Close() {
    CloseTry();
    _iMainTabIndex.reset();
    inventap = Ranked;
    UICon::Close();
    if (IsShown(_UpgradeConBase)) _UpgradeConBase->Close();
    if (UpgradeCon) UpgradeCon->_bEquipMask = true;
}

void UICon_Upgrade::EscapeClose() {
    // The back key closes only the animation while it is shown; the next press closes the window.
    if (ItemUpgradeTry && ItemUpgradeTry->Object().ActiveInHierarchy()) return ItemUpgradeTry->Close();
    Close();
}

// --- Tabs

bool UICon_Upgrade::IsMultiRunning() const {
    return _MultyUpgradeCon && _MultyUpgradeCon->GetUpgradeBool();
}

// Fits the shared parts to the current panel. It reads everything from _UpgradeConBase, so it has
// to run after the panel has been changed.
void UICon_Upgrade::ShowSharedParts() {
    if (!_UpgradeConBase) return;
    const UpgradeCon_Base& panel = *_UpgradeConBase;
    const UpgradeCon_Base::Parts parts = panel.UsedParts();
    ShowPart(BotCon, true);
    // The index in _SubTabCon is the BagTab value. Any place other than Ranked is treated as the
    // unranked tab.
    for (int tab = 0; tab < _SubTabCon.Count(); ++tab)
        ShowPart(_SubTabCon[tab], tab == Ranked ? panel.ListsRanked() : panel.ListsUnranked());
    if (_Text_Inven_MainTab.Has(Unranked))
        _Text_Inven_MainTab[Unranked]->SetText(
            Words(panel.ListsMaterials() ? "UI.UICon.Upgrade.Tab.Material" : "UI.UICon.Upgrade.Tab.Costume"));
    ShowPart(_UpgradeCostCon, panel.HasPrice());
    constexpr Vector2 BesideOneButton{-330, 30}, BesideTwoButtons{-705, 30};
    // The price stands beside the buttons, so it moves further left, from -330 to -705, when the
    // panel doesn't use the single button.
    _UpgradeCostCon->GetComponent<RectTransform>()->SetAnchoredPosition(parts.Button ? BesideOneButton
                                                                                     : BesideTwoButtons);
    ShowPart(_MaterialCon, parts.Material);
    ShowPart(_RepairCon, parts.Repair);
    ShowPart(_Image_UpgradeBtn, parts.Button);
    ShowPart(_Image_To_OptionTradeTapBtn, parts.ToOptions);
    // Change is the key of the button's words; null means that the panel has no such button.
    ShowWithBox(_Text_InventoryButton, parts.Change != nullptr);
    if (parts.Change) WriteText(_Text_InventoryButton, Words(parts.Change));
    // The panel's parts decide first whether a check is offered; its state is set afterwards.
    // Skip, stage and spared failures all follow this order.
    SetEffectSkip_Funtion_OnOff(parts.Skip);
    SetEffectSkip_From_PlayerPrefs();
    stage.Offer(parts.Stage);
    stage.Restore();
    SetEffectFail_Funtion_OnOff(parts.SpareFailed);
    SetEffectFail_From_PlayerPrefs();
}

// Changes the panel in a fixed order: close the old one, set the new one, fit the shared parts,
// open it, then fill the list. The list comes last because the panel decides what is in it.
void UICon_Upgrade::ClickMainTap(MainTab _index) {
    if (_UpgradeConBase && _index == _iMainTabIndex) return;
    // Stands before the first change, so a refused press leaves the running series with its panel,
    // tabs and list.
    if (IsMultiRunning()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    if (IsShown(_UpgradeConBase)) _UpgradeConBase->Close();
    const int place = PlaceOf(_index);
    // PlaceOf gives the number of rows for an unknown tab, which must not be used as an index.
    // Without a panel for the tab, the former one stays in _UpgradeConBase.
    if (place < static_cast<int>(std::size(mainTabs)))
        if (const Panel panel = mainTabs[place].PanelIn(*this)) _UpgradeConBase = panel;
    ShowSharedParts();
    // An item opened this tab, so it is shown even if it isn't offered.
    if (_MainTabCon.Has(place)) ShowPart(_MainTabCon[place], true);
    PaintTabs(_Text_MainTap, Img_SelectedMain, place);
    if (_UpgradeConBase) _UpgradeConBase->Open();
    // Set only after the panel's Open, so during that call _iMainTabIndex still has the former
    // tab, or nothing just after the window was opened.
    _iMainTabIndex = _index;
    UpgradeCon->SetOptionStatText();
    // Ranked comes first when the panel lists both kinds; a panel with unranked items alone starts
    // with those.
    const BagTab firstTab = !_UpgradeConBase || _UpgradeConBase->ListsRanked() ? Ranked : Unranked;
    ShowBag(firstTab, true); // true also for the same tab, as another panel lists other items
}

void UICon_Upgrade::ClickTapInventory(BagTab tab) {
    const bool isAnother = tab != inventap;
    // Only a change of tab is refused during a series. A press on the current tab goes on and just
    // fills the list again.
    if (isAnother && IsMultiRunning()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    ShowBag(tab, isAnother);
}

// Shows a tab of the list. With startsAnew the panel is told of the change and the scroll is set
// up from the beginning; otherwise the cells only get a new count.
void UICon_Upgrade::ShowBag(BagTab tab, bool startsAnew) {
    // Set before FillList and TellNothing, which both read inventap.
    inventap = tab;
    PaintTabs(_Text_Inven_MainTab, Img_SelectedInven, tab);
    FillList();
    if (const auto panel = PanelWithCharms()) panel->ShowCharms(panel->ChosenStone(), 0);
    if (startsAnew && _UpgradeConBase) _UpgradeConBase->OtherInventoryTab(tab);
    CheckItemProtectBlockBySpecialIndex();
    TellNothing();
    if (startsAnew)
        _InfinitScroll->ScrollListSet(Cells());
    else
        _InfinitScroll->ChangeDataCnt(Cells());
    // Comes after the scroll calls, as the mark of the chosen item sits on a cell and the cells
    // may just have got other items.
    if (_UpgradeConBase) _UpgradeConBase->ShowSelecedListItem();
}

// --- The list of items. It has as many cells as the inventory.

void UICon_Upgrade::FillList() {
    // Without a panel nobody can say what fits, so the former ids stay.
    if (!_UpgradeConBase) return;
    if (inventap == Unranked)
        _UpgradeConBase->SetListItemCash(_SeletedUnique);
    else
        _UpgradeConBase->SetListItemEquip(_SeletedUnique);
}

int UICon_Upgrade::Cells() const {
    // With room for 100 items and 12 that fit, the list has 100 cells and places 12 to 99 are
    // empty. If nothing fits there are no cells at all, which leaves room for the text of
    // TellNothing.
    return _SeletedUnique.Empty() ? 0 : Game().inventoryCnt;
}
void UICon_Upgrade::TellNothing() {
    ShowPart(_Text_Nothing, _SeletedUnique.Empty());
    if (!_SeletedUnique.Empty()) return;
    // Only the unranked tab can name what is missing, as the names come from the panel's
    // materials. An empty answer gives the general text.
    const std::string needed = inventap == Unranked && _UpgradeConBase ? _UpgradeConBase->MaterialNames() : "";
    _Text_Nothing->SetText(needed.empty() ? Words("UI.UICon.Upgrade.Nothing")
                                          : Words("UI.UICon.Upgrade.Needed") + needed);
}

void UICon_Upgrade::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int) {
    Ref<ListItem_Upgrade> row = listItem.As<ListItem_Upgrade>();
    if (!row) return;
    row->ListArr = listArr;
    // Places behind the last id get 0. They are then handled like an id whose item has left the
    // inventory: the cell is shown empty.
    const uint64_t unique = _SeletedUnique.Has(listArr) ? _SeletedUnique[listArr] : 0;
    const auto item = Game().inventoryItems_New.Get(unique);
    if (!item) {
        row->ItemIcon->SetItemIcon(nullptr);
        // The cell may have shown an item before, so its blur, check and frame must be taken off
        // as well as the icon.
        row->Blur(false);
        row->ActiveCheck(false);
        UIManager::instance->FrameListItem(&row->Object(), false);
        return;
    }
    if (!ItemRowOf(item)) return;
    row->ItemIcon->SetItemIcon(item, enum_ItemIcon_Type::Equip);
    // Cleared before the panel gets the cell, so what the panel sets for this item stands.
    row->Blur(false);
    if (_UpgradeConBase) _UpgradeConBase->SetListItem(listArr, row, bData);
}

void UICon_Upgrade::ClickListItem(const Ref<SceneObject>& listItem) {
    Ref<ListItem_Upgrade> row = listItem ? listItem->GetComponent<ListItem_Upgrade>() : nullptr;
    if (!row) return;
    const std::shared_ptr<ItemLiveData_New> item = row->ItemIcon->LiveData;
    // An item that doesn't fit is never passed on from here; the player reads the panel's reason,
    // or a general one if there is no panel or item.
    if (row->IsGrey())
        return ToastWords(_UpgradeConBase && item ? _UpgradeConBase->WhyGrey(*item) : "UI.UpgradeCon.Unfit");
    // Another press takes a thing out again, while stones to be joined are laid in one by one.
    if (_iMainTabIndex != MainTab::GemCombine) DoublePress::HappensOnce();
    ClickListItem(item);
}
void UICon_Upgrade::ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) {
    // The cell's LiveData can outlive the item, so the id is looked up in the inventory too. An
    // empty cell arrives here with null and ends in the log.
    if (!item || !Game().inventoryItems_New.Contains(item->unique) || !ItemRowOf(item)) {
        Log::Error("ItemUpgradeUI Error : 없는 아이템을 열었다?..");
        return;
    }
    if (_UpgradeConBase) _UpgradeConBase->ClickListItem(item);
    UpgradeCon->SetOptionStatText();
}

// Searches the cells, not the ids in _SeletedUnique. Null can therefore also mean that the item is
// listed but has no cell now, and callers must allow for that.
Ref<ListItem_Upgrade> UICon_Upgrade::GetListItem(uint64_t unique) const {
    for (const Ref<ListItem>& listItem : _InfinitScroll->list_ListItem)
        if (Ref<ListItem_Upgrade> row = listItem.As<ListItem_Upgrade>(); row && row->Holds(unique)) return row;
    return nullptr;
}
// Null or the id 0 takes the selection away. An item without a cell changes nothing, so the former
// selection stays.
void UICon_Upgrade::Seleted_LiveData(const std::shared_ptr<ItemLiveData_New>& item) {
    if (!item || item->unique == 0) return UIManager::instance->Select_ListItem(nullptr);
    if (Ref<ListItem_Upgrade> row = GetListItem(item->unique)) UIManager::instance->Select_ListItem(&row->Object());
}
// Takes the checks off the cells alone; what the panel has chosen isn't touched.
void UICon_Upgrade::CheckClear() {
    for (const Ref<ListItem>& listItem : _InfinitScroll->list_ListItem)
        if (Ref<ListItem_Upgrade> row = listItem.As<ListItem_Upgrade>()) row->ActiveCheck(false);
}

void UICon_Upgrade::UpdateUi() {
    if (!_UpgradeConBase) return;
    // The panel goes first, because the ids, the text for an empty list and the cells below are
    // all built from its state.
    _UpgradeConBase->UpdateUi();
    FillList();
    TellNothing();
    // The count is passed again, as the list may just have become empty, or have got its first
    // item, and Cells then changes between 0 and the size of the inventory.
    _InfinitScroll->RefreshListItem(Cells(), true);
    _UpgradeConBase->ShowSelecedListItem();
}

// --- Buttons

void UICon_Upgrade::ClickFuntionButton() {
    // The buttons belong to the window and are shared by the panels, so each press is handed to
    // the panel in use.
    if (_UpgradeConBase) _UpgradeConBase->ClickFuntion();
}
void UICon_Upgrade::ClickButtonInInven() {
    if (_UpgradeConBase) _UpgradeConBase->ClickChgButton();
}
void UICon_Upgrade::MiniInvenOpen() {
    if (_UpgradeConBase) _UpgradeConBase->MiniInvenOpen();
}
void UICon_Upgrade::ClickProtectedCheck() {
    // Not every panel takes charms; if PanelWithCharms gives null, the press does nothing.
    if (const auto panel = PanelWithCharms()) panel->ClickProtectedCheck();
}
void UICon_Upgrade::ClickEffSkip() {
    if (_UpgradeConBase) _UpgradeConBase->ClickEffSkip();
}
