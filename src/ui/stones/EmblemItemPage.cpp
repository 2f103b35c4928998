/*
 * Lists the player's equipment by kind for the emblem window, and shows one item with its emblem
 * slots. Init builds the tabs, their filters and the dropdowns that group them; Open hands the
 * tabs and dropdowns to the window. A press on a tab stores its number and refreshes the page, and
 * RefreshList picks the items that fit that tab's Kind. Cells keep a reference to their page and
 * pass presses on to it.
 */
#include "ui/stones/EmblemItemPage.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/OpenClasses.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/stones/EmblemIcon.h"
#include "ui/stones/ListItem_Emblem_Equip.h"
#include "ui/stones/UICon_Emblem.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Emblem_Equip, ListItem,
          FIELDS(itemIcon, _Image_Time, _Image_Blur, _Image_Lock, _Text_SuccessionItem), ACTIONS(ClickListItem))
COMPONENT(EmblemItemCon, Component, FIELDS(itemIcon, Text_Item, Obj_Closed, emblemIcons), ACTIONS())
COMPONENT(EmblemItemPage, Control_UI, FIELDS(), ACTIONS())

// --- A cell

void ListItem_Emblem_Equip::Init(const Ref<EmblemItemPage>& page, const std::shared_ptr<ItemLiveData_New>& item) {
    owner = page;
    liveData = item;
    itemIcon->SetItemIcon(item);
    // This page has no use for the cell's timer, blur, lock or succession text, so they are put in
    // their resting state.
    if (_Image_Time) _Image_Time->SetFillAmount(0);
    ShowPart(_Image_Blur, false);
    ShowPart(_Image_Lock, false);
    WriteText(_Text_SuccessionItem, "");
}
void ListItem_Emblem_Equip::ClickListItem() {
    // A cell that Init hasn't given a page yet ignores the press.
    if (owner) owner->ClickListItem(this);
}

// --- An item and its slots

void EmblemItemCon::Show(const std::shared_ptr<ItemLiveData_New>& item, const std::string& nameWithout) {
    itemIcon->SetItemIcon(item);
    // Without an item, or without a table row for it, the row is null and nameWithout takes the
    // place of the name.
    const _TextData_ItemInfo_New* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    Text_Item->SetText(row ? row->GetName(item->boundType) : nameWithout);
    PaintInGrade(Text_Item, row);
    // The slots of other items hold other stones.
    const bool hasEmblems = item && item->_ItemInfo_New.IsValidEmblemData();
    // An item that can hold emblems but has no slot opened yet shows no signs for closed slots
    // either.
    const bool hasPlaces = hasEmblems && item->_ItemInfo_New.AnyEmblemOpened();
    for (int slot = 0; slot < emblemIcons.Count(); ++slot) {
        if (hasEmblems)
            emblemIcons[slot]->SetIcon(item->_ItemInfo_New, slot);
        else
            emblemIcons[slot]->SetIconOff();
        // Reads whether the icon has just been left visible, so it must come after SetIcon or
        // SetIconOff. If two of four slots are open, the other two icons are hidden and get the
        // sign. Obj_Closed needs an entry for each icon.
        ShowPart(Obj_Closed[slot], hasPlaces && !emblemIcons[slot]->Object().ActiveSelf());
    }
}

// --- The page

UICon_Emblem& EmblemItemPage::Window() const {
    // Throws std::bad_cast if the page is opened in a window other than UICon_Emblem.
    return dynamic_cast<UICon_Emblem&>(*owner);
}
EmblemItemPage::Item EmblemItemPage::Owned(uint64_t unique) {
    // 0 stands for no item and isn't looked up.
    return unique == 0 ? nullptr : Game().inventoryItems_New.Get(unique);
}
const _TextData_ItemInfo_New* EmblemItemPage::RowOf(const Item& item) {
    return item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
}

void EmblemItemPage::Init() {
    // Both lists grow together, because the number of a tab is also its index in kinds.
    const auto add = [this](const std::string& name, Kind kind) {
        subtabDatas.Add(std::make_shared<SubTabData>(name));
        kinds.Add(kind);
    };
    const auto places = [&](const std::string& name, ItemClassType group) {
        // Taken before the tabs are added, to know where the group's range starts. If kinds holds
        // 4 entries and the group adds 3, the dropdown covers tabs 4 to 6.
        const int first = kinds.Count();
        for (const GearKind& gear : gearKinds)
            if (const int place = ToInt(gear.Place); gear.Group == group)
                add(Words("ITEM.EQUIP.POS." + std::to_string(place)), {.Place = place});
        dropdownInfos.Add(DropdownInfo::Large(name, first, kinds.Count() - 1));
    };
    // The first tab sets no condition of its own, so it lists equipment of all kinds that has a
    // grade.
    add(Words("Control_Emblem_Equip.Init.166.43"), {});

    const Ref<PC> me = OwnCharacter();
    // The weapons depend on the character's class and are settled here, once per Init. Without a
    // character the swordsman's are used.
    for (ItemDetailType weapon : WeaponsOfClasses(me ? me->Job() : PCJob::SwordsMan))
        add(TextData_ItemInfo::GetString_DetailType(weapon), {.Weapon = ToInt(weapon)});
    // Starts at 1 to leave out the first tab, and must be added before the calls below, which
    // would move the end of the range.
    dropdownInfos.Add(DropdownInfo::Large(Words("Control_Emblem_Equip.Init.190.58"), 1, kinds.Count() - 1));
    places(Words("Control_Emblem_Equip.Init.198.58"), ItemClassType::Armour);
    places(Words("Control_Emblem_Equip.Init.206.58"), ItemClassType::Accessory);
}
void EmblemItemPage::Open(const Ref<UIConBase_Tab>& window) {
    Control_UI::Open(window);
    window->SetSubTab([this](int tab) { OnClickSubtab(tab); }, subtabDatas, dropdownInfos);
}
void EmblemItemPage::OnClickSubtab(int tab) {
    curSubtab = tab;
    RefreshUI();
}
bool EmblemItemPage::Kind::Fits(const _TextData_ItemInfo_New& row) const {
    // These tabs list items of any grade, the others only those that have one.
    if (Place != -1) return row.iItem_EquipLoc == Place;
    // A Weapon of -1 lets every kind through; otherwise the item's detail type must match. Items
    // of grade 0 are left out either way.
    return row.iItem_ItemRank != 0 && (Weapon == -1 || row.iItem_DetailType == Weapon);
}
void EmblemItemPage::RefreshList() {
    itemDatas.Clear();
    // A tab number outside the list falls back to the same filter as the first tab.
    const Kind kind = kinds.Has(curSubtab) ? kinds[curSubtab] : Kind();
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const _TextData_ItemInfo_New* row = RowOf(item);
        if (!row || !row->IsEquipment()) continue; // things that can't be worn have 0 as their place, the same as hats
        if (kind.Fits(*row)) itemDatas.Add(item);
    }
    // The scroll is given inventoryCnt and not the length of itemDatas, so the number of cells
    // doesn't follow how many items the tab lets through.
    Window().infinitScroll->RefillInPlace(Game().inventoryCnt);
}
