/*
 * Shows the player's items, the slots of the chosen one, and the page for engraving or for
 * changing slots. The choice consists of an item, a slot, an emblem and a page; the click handlers
 * change these fields and then call RefreshUI, which draws everything from them. The item is
 * remembered by its unique number and looked up anew each time, so one that is gone simply counts
 * as not chosen. Choosing another item drops the slot and the emblem, since they belonged to the
 * item before.
 */
#include "ui/stones/Control_Emblem_Equip.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/stones/EmblemIcon.h"
#include "ui/stones/EmblemProbabilities.h"
#include "ui/stones/ListItem_Emblem_Equip.h"
#include "ui/stones/UICon_Confirm_EmblemSlotChange.h"
#include "ui/stones/UICon_Emblem.h"

COMPONENT(Control_Emblem_Equip, EmblemItemPage,
          FIELDS(itemCon, Text_CostName, emblemInvIcons, RightCon, Obj_ItemLock, Obj_NoSlots, Obj_HasStones,
                 Obj_NoneOpen, Obj_LosesStones, Obj_Engraved, Obj_ChooseEmblem, Obj_NoEmblem, Obj_Replaces,
                 Obj_AutoLock, EmblemSlotEquipCon, EmblemSlotChangeCon, OptionAndEquipCon, Obj_SideTab, Text_SideTab,
                 Text_EmblemName, Text_EmblemOptionList, Text_AutoCancle, Text_Cost, costIcon, Button_Init,
                 Button_Change, Button_AutoChange, confirmOptionProb, confirmSlotProb, confirmSlotChange, Eff_ItemOpen,
                 Eff_OptionChange),
          ACTIONS(OnClickSideTab, OnClickSlot, OnClickTypeEmblem, OnClickEquipButton, OnClickChangeButton,
                  OnClickInitButton, OnClickOptionProbButton, OnClickSlotProbButton, OnClickAutoEquipButton,
                  OnClickAutoChangeButton, OnClickAutoCancle))

// --- Opening and choosing an item

void Control_Emblem_Equip::Init() {
    EmblemItemPage::Init();
    // Must stay the first entry: TryStartAutoEquip reads this tick as additionalStatFilters[0].
    // Its stat is 0 because it stands for no single stat.
    additionalStatFilters.Add(std::make_shared<StatData>(StatData{0, Words("Control_Emblem_Equip.Init.213.59")}));
}
void Control_Emblem_Equip::Open(const Ref<UIConBase_Tab>& window) {
    // The choice is cleared before the base opens the page, so that nothing drawn from there on
    // uses the choice of the last visit.
    curSelectItemUnique = 0;
    curSelectSlotIdx = -1;
    curSelectTypeEmblem = nullptr;
    curTabType = SideTabType::Change;
    for (const Ref<UICon>& dialog :
         {Ref<UICon>(confirmOptionProb), Ref<UICon>(confirmSlotProb), Ref<UICon>(confirmSlotChange)})
        ShowPart(dialog, false);
    EmblemItemPage::Open(window);
}
// The base handles every row first; only rows of type ListItem_Emblem_Equip are filled here. The
// place may have no item: the row is still initialised, but never marked as chosen, even while
// curSelectItemUnique is 0.
void Control_Emblem_Equip::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    Control_UI::SetListItem(listArr, listItem, bData, type);
    const auto row = listItem.As<ListItem_Emblem_Equip>();
    if (!row) return;
    const Item item = At(listArr);
    row->Init(this, item);
    Window().SetSelectListItem(row->Object(), item && item->unique == curSelectItemUnique);
}
void Control_Emblem_Equip::ClickListItem(const Ref<ListItem>& row) {
    const Item item = At(row->ListArr);
    curTabType = SideTabType::Change;
    // A row without an item passes 0, which clears the choice.
    Select(item ? item->unique : 0);
}
// Leaves curTabType as it is, so callers set the page before they call this. The opening effect is
// played only for a real item, not when the choice is cleared.
void Control_Emblem_Equip::Select(uint64_t unique) {
    curSelectItemUnique = unique;
    curSelectSlotIdx = -1;
    curSelectTypeEmblem = nullptr;
    if (unique != 0) Restart(Eff_ItemOpen);
    RefreshUI();
}
void Control_Emblem_Equip::SelectByItemUnique(uint64_t unique) {
    const auto found = std::ranges::find(itemDatas, unique, [](const Item& item) { return item->unique; });
    // An item that is not in the list leaves the present choice untouched.
    if (found == itemDatas.end()) return;
    curTabType = SideTabType::Change;
    Select(unique);
    Window().infinitScroll->Go_ScrollView_Align_For_WantDataCount(static_cast<int>(found - itemDatas.begin()) + 1);
}

// Slots depend on the item's detail type and rank, not on the single item. ShowWhatItTakes also
// passes an empty item and relies on null for it, because it reads the item as soon as the answer
// is not null.
const _TextData_EmblemSlot* Control_Emblem_Equip::SlotsOf(const Item& item) {
    const _TextData_ItemInfo_New* row = RowOf(item);
    return row ? TextDataHolder::GetTextData_EmblemInfo().GetSlotInfo(row->iItem_DetailType, row->iItem_ItemRank)
               : nullptr;
}
void Control_Emblem_Equip::RefreshUI() {
    RefreshList();
    const Item item = Selected();
    // The chosen item may be gone. Forgetting its number keeps the choice in step with what is
    // shown.
    if (!item) curSelectItemUnique = 0;
    itemCon->Show(item);
    Window().SetSelectCenter(item && curSelectSlotIdx >= 0 ? &itemCon->emblemIcons[curSelectSlotIdx]->Object()
                                                           : nullptr);
    ShowWhatItTakes(item);
    // Done before the return below, so that the lock of the automatic mode is also updated when
    // the item is gone or has no slots to show.
    RefreshLockUI();
    if (!item || !item->_ItemInfo_New.IsValidEmblemData()) return;
    RefreshSlotEquip(item);
    RefreshSlotChange(item);
    PaintTabs(Text_SideTab, Obj_SideTab, ToInt(curTabType));
}
// At most one of the four parts is shown. A lock goes before everything else: a locked item shows
// only Obj_ItemLock, whatever its slots hold. Without an item all four are hidden.
void Control_Emblem_Equip::ShowWhatItTakes(const Item& item) {
    const bool isLocked = item && item->IsLocked();
    const bool canHaveSlots = SlotsOf(item) != nullptr,
               hasStones = canHaveSlots && !item->_ItemInfo_New.IsValidEmblemData(); // both are kept in one place
    ShowPart(RightCon, canHaveSlots && !hasStones && !isLocked);
    ShowPart(Obj_NoSlots, item && !canHaveSlots && !isLocked);
    ShowPart(Obj_HasStones, hasStones && !isLocked);
    ShowPart(Obj_ItemLock, isLocked);
}
void Control_Emblem_Equip::RefreshLockUI() {
    ShowPart(Obj_AutoLock, automatic.IsRunning());
}
void Control_Emblem_Equip::GlowNewSlots(const Item& item) {
    for (int slot = 0; slot < Eff_OptionChange.Count(); ++slot) {
        // Shapes count from 1 and Colors from 0, so shape 1 takes Colors[0]. A shape without a
        // colour, such as 0, which gives -1, does not glow.
        const int shape = ToInt(item->_ItemInfo_New.GetEmblemShape(slot)) - 1;
        if (!EmblemSlotIcon::Colors.Has(shape)) continue;
        Eff_OptionChange[slot]->SetColor(EmblemSlotIcon::Colors[shape]);
        Restart(&Eff_OptionChange[slot]->Object());
    }
}
// The first open slot of the item, or -1.
static int FirstOpenSlot(const ItemInfo_New& item) {
    for (int slot = 0; slot < EmblemSlots; ++slot)
        if (item.GetEmblemShape(slot) != EMBLEM_SHAPE_TYPE::CLOSE) return slot;
    return -1;
}
// The page for engraving needs a slot, so the first open one is chosen: with slots 0 and 1 closed
// and 2 open, that is 2. If none is open, the player is told so and the page stays as it was. The
// other page works on the whole item and has no chosen slot.
void Control_Emblem_Equip::OnClickSideTab(int tab) {
    const Item item = Selected();
    if (!item) return;
    const bool engraves = tab == ToInt(SideTabType::Equip);
    const int slot = engraves ? FirstOpenSlot(item->_ItemInfo_New) : -1;
    if (engraves && slot < 0) return ToastWords("Control_Emblem_Equip.OnClickSideTab.553.64");
    curSelectSlotIdx = slot;
    curTabType = static_cast<SideTabType>(tab);
    RefreshUI();
}
void Control_Emblem_Equip::OnClickSlot(int slot) {
    const Item item = Selected();
    const bool isOpen = item && item->_ItemInfo_New.GetEmblemShape(slot) != EMBLEM_SHAPE_TYPE::CLOSE;
    // -1 also covers a click without an item; RefreshUI then marks no slot.
    curSelectSlotIdx = isOpen ? slot : -1;
    curTabType = isOpen ? SideTabType::Equip : SideTabType::Change; // on that page a closed slot may open
    RefreshUI();
}

// --- Chances

void Control_Emblem_Equip::OnClickOptionProbButton() {
    if (curSelectTypeEmblem) confirmOptionProb->Open(*curSelectTypeEmblem);
}
void Control_Emblem_Equip::OnClickSlotProbButton() {
    // The chances are looked up by the same two values as the slots in SlotsOf, so an item without
    // a table row opens nothing.
    if (const _TextData_ItemInfo_New* row = RowOf(Selected()))
        confirmSlotProb->Open(row->iItem_DetailType, row->iItem_ItemRank);
}
