/*
 * Decides which marks an item's icon has and writes its corner number. ItemMarks::Show remembers
 * the item, sets the marks for damage and class, and leaves level and siege to ShowUseSign. That
 * one runs again through CheckUseSign when the level changes or the component is enabled, using
 * the remembered item. The functions for lock, new items and ticks keep no state here: they ask
 * the bag or NewItems, or look for the tick among the cell's children.
 */
#include "ui/items/ItemMarks.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/state/NewItems.h"
#include "game/texts/CountTexts.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

COMPONENT(ItemMarks, Component, FIELDS(_Image_Damage, Image_Ristricted, Image_NotWearable, Obj_UseLevel, Text_UseLevel),
          ACTIONS())

std::string NumberInCorner(const _TextData_ItemInfo_New& item, const ItemLiveData_New& owned, CornerOf icon) {
    return NumberInCorner(&item, item.IsEquipment() ? owned.reinforcement : owned.qtx, icon);
}
// A null item is treated as a count. An empty number stays empty, without colour tags around
// nothing.
std::string NumberInCorner(const _TextData_ItemInfo_New* item, int64_t stepOrCount, CornerOf icon) {
    const bool isStep = item && item->IsEquipment();
    const std::string number = isStep ? PlusText(stepOrCount) : CountInCorner(stepOrCount, icon);
    return number.empty() ? "" : "<color=#FFFFFF>" + number + "</color>";
}

bool ShowsLock(const ItemLiveData_New& item) {
    const auto carried = Game().inventoryItems_New.Get(item.unique);
    return carried && carried->IsLocked();
}

void ItemMarks::Show(const _TextData_ItemInfo_New* item, const ItemLiveData_New* owned) {
    // Only the pointer is kept, and CheckUseSign reads it later, so the item must live as long as
    // it is shown here.
    shown = item;
    isOwned = owned != nullptr;
    ShowPart(_Image_Damage, item && owned && owned->bDamage);
    // Hidden first, or an item that nobody owns would keep the mark of the one before it.
    ShowPart(Image_Ristricted, false);
    if (isOwned) ShowIfForOthers();
    ShowUseSign();
}
void ItemMarks::ShowIfForOthers() {
    ShowPart(Image_Ristricted, shown && !shown->IsForOwnClass());
}
void ItemMarks::HideWearMarks() {
    ShowPart(Image_Ristricted, false);
    ShowPart(Image_NotWearable, false);
}

// --- The sign that the player can't use the item yet, or not here

void ItemMarks::ShowUseSign() {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const bool isTooEarly = shown && shown->IsAboveOwnLevel();
    // Only what the player owns gets the sign for sieges; the level counts for offers and rewards
    // too.
    const bool isForSieges = shown && isOwned && items.IsKeptForSiege(shown->iItem_Index);
    ShowPart(Image_NotWearable, isTooEarly || isForSieges);
    ShowPart(Obj_UseLevel, isTooEarly);
    if (isTooEarly) WriteText(Text_UseLevel, OpensAtText(shown->iItem_UseLimitLevel));
}
void ItemMarks::CheckUseSign() {
    if (shown && IsShown(Image_NotWearable)) ShowUseSign(); // some windows have hidden it
}
// This reaches the icons that the player sees; hidden ones check their sign when they are shown again.
static const bool useSignsFollowLevel = News::Hears(Refresh::Level, [] {
    for (const SceneObject* root : SceneObject::Roots())
        for (const Ref<ItemMarks>& marks : root->GetComponentsInChildren<ItemMarks>()) marks->CheckUseSign();
});
void ItemMarks::Enabled() {
    CheckUseSign();
}

void ShowNewMark(const Ref<Image>& mark, uint64_t item) {
    ShowPart(mark, NewItems::IsContainsItem_Inven(item));
}

static const std::string TickName = "CheckBox";

// The tick is found again by its name, so no other child of the cell may be called TickName.
Ref<SceneObject> TickCell(const Ref<SceneObject>& cell, const Ref<SceneObject>& pattern) {
    Ref<SceneObject> tick = cell->FindChild(TickName);
    if (!tick) {
        tick = SceneObject::Copy(pattern, cell);
        tick->SetName(TickName);
        tick->Rectangle()->Stretch();
    }
    // Repeated at each tick, since the cell may have got other children after the copy was made.
    tick->SetAsLastSibling();
    tick->SetActive(true);
    return tick;
}
void UntickCell(const Ref<SceneObject>& cell) {
    ShowPart(cell->FindChild(TickName), false);
}
