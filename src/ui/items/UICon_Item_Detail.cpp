/*
 * Shows an item's details in one or two panels and keeps them in step with the item. Both forms of
 * DetailOpen first go through Prepare, which checks the item table, picks the layer, opens the
 * window and places the panels; then the first panel fills itself. The second panel is filled
 * separately by DetailOpen_Secondn, which has to come afterwards because Prepare closes that
 * panel. The static questions and PressButton look only at the first panel and at the way it was
 * opened. Handlers for news about items refresh the panels or close those whose item is gone.
 */
#include "ui/items/UICon_Item_Detail.h"

#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/items/detail/ItemDetailCon_Button.h"
#include "ui/items/detail/PanelLook.h"
#include "world/FieldNews.h"

COMPONENT(UICon_Item_Detail, UICon, FIELDS(Lst_itemDetailCon_Base, Button_Back), ACTIONS(Close))

using Kind = enum_UICon;
using OpenType = enum_UICon_Item_DetailOpenType;

static const bool refreshes = WindowKinds::RefreshesWith<UICon_Item_Detail>(
    Refresh::Items, Kind::UICon_Item_Detail, [](UICon_Item_Detail& window) { window.UpdateItem(); });

// The player puts an item onto the bar of shortcuts from its details, and then doesn't need them any more.
static const int closesForShortcut = QuickSlotUIContainer::SlotChanged.Add([](const SP_QuickSlot& packet, bool) {
    UIManager& windows = *UIManager::instance;
    // Other changes to the bar, such as clearing a slot, leave the details open.
    if (packet.type == ToInt(CP_QuickSlot_Type::RegistItem) && windows.CheckUIActive(Kind::UICon_Item_Detail))
        windows.UIClose(Kind::UICon_Item_Detail);
});

// In these windows the player needn't press anything while he reads the details.
static bool IsOverMereList() {
    UIManager& windows = *UIManager::instance;
    return windows.IsUIConActive(Kind::UICon_Confirm_Result) ||
           windows.IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox);
}

static bool DarkensRest(OpenType type) {
    using Lit = PanelLook::Lit;
    const Lit lit = PanelLook::From(type).StaysLit;
    // A look that keeps the bag lit darkens the rest only while the bag is closed; with the bag
    // open, the shade would cover it.
    return lit == Lit::Nothing || (lit == Lit::Bag && !UIManager::instance->IsUIConActive(Kind::UICon_Inven));
}
// Moves the details off the cell that was pressed: a second press is meant for that cell, not for a button above it.
static void LeaveInView(RectTransform& panel, const Ref<SceneObject>& pressed) {
    constexpr float Gap = 16;
    if (!pressed || !pressed->Rectangle()) return;
    const Rect own = panel.ScreenBox(), cell = pressed->Rectangle()->ScreenBox();
    // Screen units for each unit of the layout. The boxes are measured on the screen, but the
    // panel is moved in layout units.
    const float scale = own.Width / panel.MeasuredSize().X;
    if (!own.Overlaps(cell) || scale <= 0) return;
    const float covered = cell.X + cell.Width - own.X; // from the panel's left edge to the cell's right one
    // Say the panel starts at 600 on the screen, the cell spans 560 to 640 and the scale is 2.
    // Then 40 are covered, and the panel moves right by 40 / 2 + 16 = 36 layout units, which
    // leaves the gap beside the cell.
    panel.SetAnchoredPosition(panel.AnchoredPosition() + Vector2{covered / scale + Gap, 0});
}

// Dialogs such as rewards and questions lie over all other windows. Opened from one, the details have to lie over it.
void UICon_Item_Detail::RiseOverDialogs() {
    UIManager& windows = *UIManager::instance;
    // Prepare has hidden this window before, so the front window found here is another one.
    const Ref<UICon> front = FrontWindow();
    isOverDialog = front && front->SLayer == enum_SortingLayer::UIHighOver;
    // Worked out anew at each opening, so details that once lay over a dialog return to their own
    // layer the next time.
    const int layer = ToInt(isOverDialog ? enum_SortingLayer::UIHighOver : SLayer);
    if (windows.UIParent.Has(layer) && Object().Parent() != windows.UIParent[layer])
        Object().SetParent(windows.UIParent[layer], Keep::Local);
}
// The second panel stands left of the first one.
void UICon_Item_Detail::Place(OpenType type) {
    // The distance from the right edge, which grows by each panel's width. From 100, with a first
    // panel 300 wide, the panels get x = -100 and x = -400. isOverDialog must already be up to
    // date, so RiseOverDialogs runs first.
    float right = isOverDialog ? PanelLook::InMiddle : PanelLook::From(type).FromRight;
    for (const Ref<ItemDetailCon_Base>& panel : Lst_itemDetailCon_Base) {
        RectTransform& box = *panel->Object().Rectangle();
        box.SetAnchoredPosition({-right, box.AnchoredPosition().Y});
        right += box.MeasuredSize().X;
    }
    // Only a press on a worn item needs this. It comes after the loop, which would otherwise
    // overwrite the shifted position.
    if (type == OpenType::Inventory_Equip)
        LeaveInView(*_ItemDetailCon_Base()->Object().Rectangle(), Pointer::Selected());
}

static bool IsInTable(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index) != nullptr;
}

Ref<ItemDetailCon_Base> UICon_Item_Detail::_ItemDetailCon_Base() const {
    return Lst_itemDetailCon_Base.Has(0) ? Lst_itemDetailCon_Base[0] : nullptr;
}

// The first panel, if the details are open and were opened in this way; null otherwise.
static Ref<ItemDetailCon_Base> PanelOpenedAs(OpenType openedAs) {
    const auto window = UIManager::instance->Find<UICon_Item_Detail>(Kind::UICon_Item_Detail);
    // The window may exist while it is closed, and its panel may still remember how it was last
    // opened, so being shown is checked too.
    const auto panel = IsShown(window) ? window->_ItemDetailCon_Base() : nullptr;
    return panel && panel->_enum_LastCallUi == openedAs ? panel : nullptr;
}
bool UICon_Item_Detail::Shows(int item, OpenType openedAs) {
    const auto panel = PanelOpenedAs(openedAs);
    // Compares the index in the table, so another piece of the same kind of item counts as well.
    // Chosen tells single pieces apart.
    return panel && panel->_Iindex() == item;
}
uint64_t UICon_Item_Detail::Chosen(OpenType openedAs) {
    const auto panel = PanelOpenedAs(openedAs);
    const auto shown = panel && panel->itemIcon ? panel->itemIcon->LiveData : nullptr;
    return shown ? shown->unique : 0;
}
bool UICon_Item_Detail::PressButton(uint64_t unique, OpenType openedAs, enum_DetailButton button) {
    const auto panel = PanelOpenedAs(openedAs);
    // Chosen gives 0 when there is no panel. Since 0 is turned away first, an equal id proves that
    // the panel exists, and it can be used without another check.
    if (unique == 0 || Chosen(openedAs) != unique || !panel->_itemDetailCon_Button) return false;
    const ItemDetailButtonSet* found = panel->_itemDetailCon_Button->Find(button);
    if (found && found->_detailButton_Base) found->_detailButton_Base->Click();
    // True even if the panel doesn't have that button: the press did belong to this item, only
    // nothing is clicked.
    return true;
}

// --- Opening

bool UICon_Item_Detail::Prepare(int index, OpenType type) {
    Object().SetActive(false); // what counts below are the other windows, also if other details are open already
    if (!IsInTable(index)) {
        // The object is already hidden, but Close also makes the panels leave and fires AllClosed
        // for those who listen.
        Close();
        return false;
    }
    RiseOverDialogs();
    // Has to be asked before Open, or this window would count as an open one itself.
    const bool isOverField = !UIManager::instance->HasOpenWindow();
    Open();
    // Still shows the comparison for the previous item. DetailOpen_Secondn opens it again if the
    // new item has one.
    if (Lst_itemDetailCon_Base.Has(1) && IsShown(Lst_itemDetailCon_Base[1])) Lst_itemDetailCon_Base[1]->Close();
    ShowPart(Shade, isOverDialog || DarkensRest(type));
    // A press beside the details closes them, unless it may be meant for something that lies there.
    ShowPart(Button_Back, isOverDialog || isOverField || IsOverMereList());
    Place(type);
    return true;
}

void UICon_Item_Detail::DetailOpen(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New, OpenType enum_OpenType) {
    // A null item is looked up as index 0, and the panel is filled only if Prepare finds the index
    // in the table.
    if (Prepare(itemLiveData_New ? itemLiveData_New->index : 0, enum_OpenType))
        _ItemDetailCon_Base()->DetailOpen(itemLiveData_New, enum_OpenType);
}

void UICon_Item_Detail::DetailOpen(int iIndex, bool boundType, int iUp, OpenType enum_OpenType) {
    if (Prepare(iIndex, enum_OpenType)) _ItemDetailCon_Base()->DetailOpen(iIndex, boundType, iUp, enum_OpenType);
}

void UICon_Item_Detail::DetailOpen_Secondn(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                                           OpenType enum_OpenType) {
    // Doesn't open the window itself. Without an item, a table row or a second panel in the
    // layout, the first panel simply stands alone.
    if (itemLiveData_New && IsInTable(itemLiveData_New->index) && Lst_itemDetailCon_Base.Has(1))
        Lst_itemDetailCon_Base[1]->DetailOpen(itemLiveData_New, enum_OpenType);
}

void UICon_Item_Detail::Open() {
    UICon::Open();
    // The order among siblings counts within one parent, so this comes after RiseOverDialogs has
    // chosen the parent.
    Object().SetAsLastSibling();
}

// --- Closing

void UICon_Item_Detail::Close() {
    // The panels beside the first one leave before it, and only if they are shown.
    for (int i = 1; i < Lst_itemDetailCon_Base.Count(); ++i)
        if (IsShown(Lst_itemDetailCon_Base[i])) Lst_itemDetailCon_Base[i]->Leave();
    _ItemDetailCon_Base()->Leave();
    UICon::Close();
    // Fired last, so that listeners are called after the window itself has closed.
    ItemDetailCon_Base::AllClosed.Fire(*_ItemDetailCon_Base());
}

// --- After items have changed

List<Ref<ItemDetailCon_Base>> UICon_Item_Detail::PanelsOf(uint64_t unique) const {
    // Gives a list of its own, so callers may close panels while they go through it. Hidden panels
    // are left out, even if they still hold the item.
    List<Ref<ItemDetailCon_Base>> panels;
    for (const Ref<ItemDetailCon_Base>& panel : Lst_itemDetailCon_Base)
        if (IsShown(panel) && panel->itemIcon->LiveData && panel->itemIcon->LiveData->unique == unique)
            panels.Add(panel);
    return panels;
}

void UICon_Item_Detail::UpdateItem() {
    // Goes to hidden panels too, unlike UpdateItemInfo, which reaches only shown panels with that
    // item.
    for (const Ref<ItemDetailCon_Base>& panel : Lst_itemDetailCon_Base) panel->UpdateItem();
}
void UICon_Item_Detail::UpdateItemInfo(uint64_t unique) {
    for (const Ref<ItemDetailCon_Base>& panel : PanelsOf(unique)) panel->UpdateItem();
}
static const int mainPanelRises = ItemDetailCon_Base::PanelCloses.Add([](const ItemDetailCon_Base& panel) {
    const auto window = UIManager::instance->Find<UICon_Item_Detail>(Kind::UICon_Item_Detail);
    const auto main = window ? window->_ItemDetailCon_Base() : nullptr;
    // Only the end of a comparison matters here: the first panel then stands alone and updates its
    // location.
    if (main && panel._enum_LastCallUi == OpenType::Compare) main->UpdateLocation();
});
static const int detailFollowsTool = FieldNews::OwnToolWears.Add([](uint64_t unique) {
    // This news comes from the field, not from a window, so there may be no UIManager at that
    // moment.
    const auto detail = UIManager::instance ? Visible<UICon_Item_Detail>(Kind::UICon_Item_Detail) : nullptr;
    if (detail) detail->UpdateItemInfo(unique);
});
static const int detailLosesItem = ItemRules::ItemGone.Add([](uint64_t unique) {
    const auto detail = UIManager::instance ? Visible<UICon_Item_Detail>(Kind::UICon_Item_Detail) : nullptr;
    // Reaches Close_If_ThisUnique, so the details of an item the player no longer has don't stay
    // open.
    if (detail) detail->UpdateItemForDelete(unique);
});
void UICon_Item_Detail::UpdateItemForDelete(uint64_t unique) {
    Close_If_ThisUnique(unique);
}
void UICon_Item_Detail::Close_If_ThisUnique(uint64_t unique) {
    // Closes single panels, not the window. If just the second one shows the item, the first isn't
    // touched here.
    for (const Ref<ItemDetailCon_Base>& panel : PanelsOf(unique)) panel->Close();
}
