/*
 * Lets the player pick a target and a material, shows what the move costs and sends it. Presses in
 * the list fill chosen, and each change ends in RefreshUI, which drops ids that are no longer
 * owned and draws both items, the list and the price again. ClickSuccession checks the choice and
 * the cost, may ask, and starts SuccessionEffectCo, which sends the request once its effect has
 * run. Until then sending is set and ClickListItem ignores presses. SuccessionResult clears the
 * choice and shows the item from the answer.
 */
#include "ui/stones/Control_Emblem_Succession.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/stones/UICon_Emblem.h"

COMPONENT(Control_Emblem_Succession, EmblemItemPage,
          FIELDS(targetCon, materialCon, resultCon, ChosenRows, _ResultCon, _SuccessionEffectCon, _Obj_Block,
                 matSuccessionItemIcon, Text_matSuccessionItemName, Text_matSuccessionItemCount, Button_Reset,
                 Button_Succession),
          ACTIONS(ClickSelectSlot, ClickSelectItemReset, ClickSuccession, ClickReusltClose))

static void Refuse(const std::string& key) {
    // Callers give the end of the key alone: "BOTH_CHOSEN" becomes
    // "SYSTEM.EMBLEM.SUCCESSION.BOTH_CHOSEN".
    ToastWords("SYSTEM.EMBLEM.SUCCESSION." + key);
}
// A missing row counts as rank 0, so the comparisons and the price lookup need no test for null.
static int RankOf(const _TextData_ItemInfo_New* row) {
    return row ? row->iItem_ItemRank : 0;
}

// The old choice goes before the base class opens the page, so that whatever is drawn there
// doesn't start from items of the last visit.
void Control_Emblem_Succession::Open(const Ref<UIConBase_Tab>& window) {
    chosen = {};
    for (const auto& part : {_ResultCon, _SuccessionEffectCon, _Obj_Block}) ShowPart(part, false);
    EmblemItemPage::Open(window);
}

// --- The list

bool Control_Emblem_Succession::IsForOtherPlace(const Item& item) const {
    // The target sets the place to compare with, or the material if the target has been taken out.
    // With neither chosen, or without a table row, nothing is refused here.
    const _TextData_ItemInfo_New* first = RowOf(Owned(chosen[Target]));
    if (!first) first = RowOf(Owned(chosen[Material]));
    const _TextData_ItemInfo_New* row = RowOf(item);
    return first && row && row->iItem_EquipLoc != first->iItem_EquipLoc;
}
// With a target of rank 4, items up to rank 4 fit as material. If just a material of rank 3 is
// left, the next item becomes the target and needs rank 3 or more. With nothing chosen, any rank
// fits.
bool Control_Emblem_Succession::FitsRank(const Item& item) const {
    const int rank = RankOf(RowOf(item));
    if (chosen[Target]) return rank <= RankOf(RowOf(Owned(chosen[Target])));
    return !chosen[Material] || rank >= RankOf(RowOf(Owned(chosen[Material])));
}

// An empty slot holds 0, so this relies on no item having the id 0.
auto Control_Emblem_Succession::SlotOf(const Item& item) const -> std::optional<Slot> {
    for (Slot slot : {Target, Material})
        if (item->unique == chosen[slot]) return slot;
    return std::nullopt;
}
// The first reason that applies is the one the player reads. These tests hold for both slots; what
// is asked of a material alone is tested in ClickListItem.
const char* Control_Emblem_Succession::WhyNotChoose(const Item& item) const {
    if (item->IsLocked()) return "ITEM_LOCK_ERROR";
    if (!item->_ItemInfo_New.IsValidEmblemData()) return "ITEM_STONE_ERROR";
    if (IsForOtherPlace(item)) return "MATERIAL_EQUIP_TYPE_ERROR";
    if (!FitsRank(item)) return chosen[Target] ? "ITEM_RANK_ERROR_0" : "ITEM_RANK_ERROR_1";
    return nullptr;
}
void Control_Emblem_Succession::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    Control_UI::SetListItem(listArr, listItem, bData, type);
    const auto row = listItem.As<ListItem_Emblem_Equip>();
    if (!row) return;
    const Item item = At(listArr);
    // Comes before the return for a missing item, so that a reused row also loses its former item
    // and its two frames.
    row->Init(this, item);
    const std::optional<Slot> slot = item ? SlotOf(item) : std::nullopt;
    // An empty optional isn't equal to Target, although Target is 0, so a row that isn't chosen
    // gets neither frame.
    Window().SetSelectListItem(row->Object(), slot == Target);
    Window().SetSelectListItem_Second(row->Object(), slot == Material);
    if (!item) return;
    const bool isWorn = chosen[Target] && Game().CheckEquipItem(item->unique); // a worn item can't be the material
    ShowPart(row->_Image_Blur, slot || isWorn || WhyNotChoose(item)); // also dimmed behind the label of a chosen item
    ShowPart(row->_Image_Lock, ShowsLock(*item));
    ShowPart(row->itemIcon->Image_Lock, false); // it would be dimmed; the large one stands in its place
    if (slot)
        WriteText(row->_Text_SuccessionItem, Words(slot == Target ? "UI.EMBLEM.SUCCESSION.TARGET_LISTITEM"
                                                                  : "UI.EMBLEM.SUCCESSION.MATERIAL_LISTITEM"));
}
// The first choice is the target, the next one the material; another press takes either back.
void Control_Emblem_Succession::ClickListItem(const Ref<ListItem>& row) {
    if (sending) return;
    // ChosenRows is in the order of Slot, so the place found is the slot itself. A row of the list
    // isn't in it and gives a negative place.
    if (const int slot = ChosenRows.IndexOf(row.As<ListItem_Emblem_Equip>()); slot >= 0)
        return ClickSelectSlot(static_cast<Slot>(slot));
    const Item item = At(row->ListArr);
    if (!item) return;
    if (const char* why = WhyNotChoose(item)) return Refuse(why);
    if (const std::optional<Slot> slot = SlotOf(item)) return ClickSelectSlot(*slot);
    // If the target was taken out while the material stayed, this fills the target again, and
    // FitsRank has already compared it with that material.
    if (!chosen[Target]) {
        chosen[Target] = item->unique;
    } else if (!chosen[Material]) {
        // Asked of the material alone; a worn item may be the target.
        if (Game().CheckEquipItem(item->unique)) return Refuse("EQUIP_WEARING_ERROR");
        if (!item->_ItemInfo_New.AnyEmblemOpened()) return ToastWords("Control_Emblem_Equip.OnClickSideTab.553.64");
        chosen[Material] = item->unique;
    } else {
        return Refuse("BOTH_CHOSEN");
    }
    RefreshUI();
}
void Control_Emblem_Succession::ClickSelectSlot(Slot slot) {
    chosen[slot] = 0;
    RefreshUI();
}
void Control_Emblem_Succession::ClickSelectItemReset() {
    chosen = {};
    RefreshUI();
}

// --- What is chosen

std::optional<Control_Emblem_Succession::Price> Control_Emblem_Succession::PriceFor(const Item& target) {
    // Held counts both kinds: 4 unbound and 3 bound make 7. If the table names the same item for
    // both, the bound count isn't added again, as it would be counted twice. One bound piece is
    // enough for that kind to be the one shown.
    const auto& prices = TextDataHolder::GetTextData_EmblemSuccessionInfo().m_dicTextData_EmblemSuccessionInfo;
    const auto* row = prices.Get(RankOf(RowOf(target)));
    if (!row) return std::nullopt;
    const int bound = Game().CountToSpend(row->iMaterial_BoundIndex);
    const bool isSame = row->iMaterial_BoundIndex == row->iMaterial_Index;
    return Price{Game().CountToSpend(row->iMaterial_Index) + (isSame ? 0 : bound), row->iMaterial_Value,
                 bound > 0 ? row->iMaterial_BoundIndex : row->iMaterial_Index, bound > 0 && !isSame};
}
// An item can leave the inventory between two refreshes. Its id is cleared first, since the
// button, the rows and the price below take an id other than 0 for an owned item.
void Control_Emblem_Succession::RefreshUI() {
    for (Slot slot : {Target, Material})
        if (!Owned(chosen[slot])) chosen[slot] = 0;
    SetLit(Button_Succession, chosen[Target] && chosen[Material]);
    ShowPart(Button_Reset, chosen[Target] || chosen[Material]);
    RefreshList();
    targetCon->Show(Owned(chosen[Target]), Words("UI.EMBLEM.SUCCESSION.CURRENT_ITEM_NAME_READY"));
    materialCon->Show(Owned(chosen[Material]), Words("UI.EMBLEM.SUCCESSION.MATERIAL_ITEM_NAME_READY"));
    for (Slot slot : {Target, Material}) ChosenRows[slot]->Init(this, Owned(chosen[slot]));
    ShowPrice();
}
// Without a target, or without a price for its rank, the icon is hidden and both texts are
// emptied. A price whose item has no table row still shows its count, but no name.
void Control_Emblem_Succession::ShowPrice() {
    const std::optional<Price> price = chosen[Target] ? PriceFor(Owned(chosen[Target])) : std::nullopt;
    ShowPart(matSuccessionItemIcon, price.has_value());
    const _TextData_ItemInfo_New* row = price ? TextDataHolder::GetTextData_ItemInfo().Find(price->Item) : nullptr;
    Text_matSuccessionItemName->SetText(row ? row->GetName(price->IsBound) : "");
    if (!price) return Text_matSuccessionItemCount->SetText("");
    if (row) PaintInGrade(Text_matSuccessionItemName, row->iItem_ItemRank);
    matSuccessionItemIcon->SetItemIcon(price->Item);
    // Held is passed along because it is the sum of both kinds, while the index names just one of
    // them.
    PriceLook::ShowItemsNeeded(Text_matSuccessionItemCount, price->Needed, price->Item, price->Held);
}

// --- Moving

void Control_Emblem_Succession::ClickSuccession() {
    // Looked up anew at the press, so an item that has gone since the last refresh is refused
    // here.
    const Item to = Owned(chosen[Target]), from = Owned(chosen[Material]);
    if (!to || !from) return Refuse("SELECT_ITEM_ERROR");
    const std::optional<Price> price = PriceFor(to);
    if (price && price->Held < price->Needed) return Refuse("MATERIAL_ITEM_COUNT");
    // A material below Hero starts the move at once; from Hero upwards the player is asked first.
    if (from->GetCustumItemRank() < ToInt(enum_ItemRank_Harvolen::Hero)) return Start(sending, SuccessionEffectCo());
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn,
                                          {this, OnYes([this] { Start(sending, SuccessionEffectCo()); })},
                                          Words("UI.EMBLEM.SUCCESSION.WARNNING_CONTET"));
}
void Control_Emblem_Succession::ShowSending(bool on) {
    ShowPart(_SuccessionEffectCon, on);
    ShowPart(_Obj_Block, on);
}
// The ids are read after the wait, so the choice must stay as it is while the effect runs; the
// test of sending in ClickListItem and the block over the page serve that. Once sending is
// cleared, the list takes presses again.
Routine Control_Emblem_Succession::SuccessionEffectCo() {
    constexpr float EffectLength = 2.5f;
    ShowSending(true);
    co_await Seconds(EffectLength);
    ShowSending(false);
    sending = {};
    Game().networkMain->SendEmblemSuccession(chosen[Target], chosen[Material]);
}
void Control_Emblem_Succession::Disabled() {
    Stop(sending); // nothing is sent if the player leaves before the effect ends
    sending = {};
    // A stopped routine no longer reaches its own call for this, and the block would still lie
    // over the page at the next visit.
    ShowSending(false);
}
// The reset also draws the list and the price again. The result is built from the item in the
// answer, so it doesn't depend on what the inventory holds at this moment.
void Control_Emblem_Succession::SuccessionResult(const SP_EMBLEM_SUCCESSION& answer) {
    ClickSelectItemReset();
    ShowPart(_ResultCon, true);
    resultCon->Show(std::make_shared<ItemLiveData_New>(answer.stIteminfo));
}
void Control_Emblem_Succession::ClickReusltClose() {
    ShowPart(_ResultCon, false);
}

// --- Details of an item that is held down

void Control_Emblem_Succession::Step() {
    // The constructor asks for a step in every frame, so this also runs while no window is set,
    // and there are no rows to follow then.
    if (!owner) return;
    ListItem_SelectItem = held.Follow(owner->Object());
    if (ListItem_SelectItem && ListItem_SelectItem->liveData)
        UIManager::instance->UIOpen_EmblemDetailItem_liveData(ListItem_SelectItem->liveData,
                                                              enum_UICon_Item_DetailOpenType::BaseInfo);
}
