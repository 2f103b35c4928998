/*
 * Shows what the character wears, on pages for equipment, jewellery and tablets, and the
 * character's stats in the same window. The tabs go through ShowEquipment or OpenStat, which show
 * one half and hide the other; EquipContainer::EquipOpen then redraws the whole current page from
 * the game's data. Changes of items and stats lead to the same redrawing while the window is seen.
 * Presses on a place go from Button_Equip::ClickSlot to ClickEquipItem, which sends requests and
 * changes no worn item itself. hidesBag links the tabs with the bag, which gives way to the stats.
 */
#include "ui/older/items/EquipStatUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Items.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/items/ShowFuntion.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/skills/StatContainer.h"
#include "world/PC.h"
#include "world/control/Gathering.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Button_Equip, Component, FIELDS(ItemIcon, ItemEquipPos), ACTIONS(ClickSlot))
COMPONENT(EquipContainer, Component,
          FIELDS(Button_1Set, Button_2Set, Image_Char1, Image_Char2, Image_Selected, Page_01, Page_02, Page_Mape,
                 Button_Equip, Text_KillCnt, Text_Elile),
          ACTIONS(GoMapeTab, SetClick))
COMPONENT(EquipStatUIContainer, Component,
          FIELDS(EquipContainer, StatContainer, Button_Equip, Button_Accessories, Button_Stat, Button_Type1_Mape,
                 Image_Tab),
          ACTIONS(Open, OpenEquip, OpenAccessories, OpenStat, Close, CallUIAllOff))

static const bool equipmentFollowsItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    const auto& equipment = windows.EquipStatUIContainer_;
    // A hidden page needs no redrawing, because ShowEquipment calls SetTab, and with it EquipOpen,
    // when it is shown again.
    if (IsShown(equipment) && IsShown(equipment->EquipContainer)) equipment->EquipContainer->EquipOpen();
});

// The value only makes the registration run at the start of the program; the work is done in the
// function that is handed over.
static const bool olderStatsRefresh = News::Hears(Refresh::Stats, [] {
    const auto window = OpenedOlder(&PlayUIManager::EquipStatUIContainer_);
    if (window && IsShown(window->StatContainer)) window->StatContainer->Renew();
});

// --- The window

// This window's place among those of its layer: above the parts of the screen, below the windows that can stay open
// beside it.
static constexpr int OverScreen = 6;

void EquipStatUIContainer::Open() {
    OpenEquip();
}
// Brings back only a bag that OpenStat has hidden; one that the player had closed stays closed.
// The flag is cleared at once, so a second call does nothing.
void EquipStatUIContainer::ShowBagAgain() {
    if (!hidesBag) return;
    hidesBag = false;
    ShowPart(Game().PlayUIManager_->InvenUIContainer_, true);
}
// Details that were opened from another place, with bEquip false, stay open.
static void CloseDetailsOfWorn() {
    const auto& detail = Game().PlayUIManager_->ItemDetailUIContainer_;
    if (IsShown(detail) && detail->bEquip) detail->Close();
}
void EquipStatUIContainer::MarkTab(Tab tab) {
    PaintTabs(Image_Tab, tab);
}
void EquipStatUIContainer::ShowEquipment(::EquipContainer::Page page) {
    // Every page but the jewellery belongs to the first tab, the tablets too.
    const Tab tab = page == ::EquipContainer::Jewellery ? JewelleryTab : EquipmentTab;
    ShowBagAgain();
    Object().SetSiblingIndex(OverScreen);
    MarkTab(tab);
    ShowPart(EquipContainer, true);
    EquipContainer->SetTab(page);
    StatContainer->DetailClose();
    ShowPart(StatContainer, false);
    if (const auto badges = OlderBadges()) badges->CheckPoints(); // what isn't decided is no longer spread
}
void EquipStatUIContainer::OpenEquip() {
    ShowEquipment(::EquipContainer::Equipment);
}
void EquipStatUIContainer::OpenAccessories() {
    ShowEquipment(::EquipContainer::Jewellery);
}
void EquipStatUIContainer::OpenStat() {
    // The stats need the room of the bag and of an item's details.
    const PlayUIManager& windows = *Game().PlayUIManager_;
    if (windows.ItemDetailUIContainer_) windows.ItemDetailUIContainer_->Close();
    // The flag is only ever raised here, not set to what IsShown returns. On a second press on the
    // stats the bag is already hidden, and a plain assignment would forget that it has to come
    // back.
    if (IsShown(windows.InvenUIContainer_)) hidesBag = true;
    ShowPart(windows.InvenUIContainer_, false);
    MarkTab(StatsTab);
    ShowPart(EquipContainer, false);
    ShowPart(StatContainer, true);
    StatContainer->StatOpen();
}
void EquipStatUIContainer::SetTabBtn(bool bMape) {
    ShowPart(Button_Type1_Mape, bMape);
    for (const auto& button : {Button_Equip, Button_Accessories, Button_Stat}) ShowPart(button, !bMape);
}
void EquipStatUIContainer::Close() {
    Object().SetSiblingIndex(OverScreen);
    // CurrentTab keeps its value while the stats are shown, so the page itself must be visible
    // too. On the tablets the first Close goes to the equipment, and the next one closes the
    // window.
    if (IsShown(EquipContainer) && EquipContainer->CurrentTab == ::EquipContainer::Tablets) return OpenEquip();
    ShowBagAgain();
    ShowPart(StatContainer->StatDetailUIContainer, false);
    CloseDetailsOfWorn();
    UICon::GoOutOfView(Object());
}
void EquipStatUIContainer::CallUIAllOff() {
    // The flag is dropped without showing the bag, as all older windows are closing. If it stayed,
    // the next ShowBagAgain would open a bag that nobody asked for.
    hidesBag = false;
    UICon::GoOutOfView(Object());
}

// --- What the character wears

// At which of its three places the worn tablet is shown here; empty for places of other things.
static std::optional<int> TabletPlaceOf(ItemEquipPos place) {
    switch (place) {
    case ItemEquipPos::horse: return 0;
    case ItemEquipPos::sparehorse1: return 1;
    case ItemEquipPos::sparehorse2: return 2;
    default: return {};
    }
}

// The page is stored first because EquipOpen takes it from CurrentTab.
void EquipContainer::SetTab(Page page) {
    CurrentTab = page;
    EquipOpen();
}
void EquipContainer::GoMapeTab() {
    SetTab(Tablets);
}
void EquipContainer::EquipOpen() {
    GameMain& game = Game();
    if (const auto& window = game.PlayUIManager_->EquipStatUIContainer_) window->SetTabBtn(CurrentTab == Tablets);
    const Ref<SceneObject> pages[] = {Page_01, Page_02, Page_Mape};
    // Works because the array has the order of Page: Jewellery is 1, so Page_02 is shown and the
    // other two are hidden.
    for (int i = 0; i < static_cast<int>(std::size(pages)); ++i) ShowPart(pages[i], i == CurrentTab);
    Text_KillCnt->SetText(Words("EquipContainer.EquipOpen.79.29") + ScoreText(game._PlayData->killCnt));
    Text_Elile->SetText(Words("EquipContainer.EquipOpen.80.27") + ScoreText(game._PlayData->exConvictCnt));
    if (const Ref<PC> me = OwnCharacter())
        for (const auto& picture : {Image_Char1, Image_Char2}) ShowOlderFigure(picture, *me);
    // Each redraw forgets the chosen item. After a change of items the next press therefore counts
    // as a first one again.
    DeSelect();
    // A third set, which can exist, has no button here.
    SetChosen(Button_1Set, game.applyingItemSet == 1);
    // The buttons are numbered against the sets: set 0 marks Button_2Set and set 1 marks
    // Button_1Set. The names below follow the same order.
    SetChosen(Button_2Set, game.applyingItemSet == 0);
    WriteText(Button_1Set->Object().GetComponentInChildren<Text>(true), PresetName(1));
    WriteText(Button_2Set->Object().GetComponentInChildren<Text>(true), PresetName(0));
    // Has to run before ShowTablets: it resets the icons of all places, those of the tablets
    // included, and would wipe their pictures.
    ShowWorn();
    ShowTablets();
}
void EquipContainer::ShowWorn() {
    // All places are emptied first, as the loop below touches only those for which a worn item is
    // found.
    for (const auto& slot : Button_Equip) {
        slot->KeyUnique = 0;
        slot->ItemIcon->Init();
    }
    const auto worn = Game().equipedSet_New.Get(Game().applyingItemSet);
    for (int i = 0; i < Button_Equip.Count(); ++i) {
        const ItemEquipPos wanted = Button_Equip[i]->ItemEquipPos;
        for (const auto& [unique, at] : worn) {
            const ItemEquipPos place = OlderItems::PlaceOf(at);
            // A bow is also shown in the place of the shield. This doesn't work the other way
            // round: a place for a bow doesn't take a shield.
            const bool fits = place == wanted || (wanted == ItemEquipPos::shield && place == ItemEquipPos::bow);
            // The search goes on after a hit, so if two worn items fit one place, the later one is
            // shown. An item that can't be found leaves the place empty.
            if (fits && OlderItems::Find(unique)) SetEachItemSlot(i, unique);
        }
    }
}
// Tablets aren't items of the bag; their own window changes them.
void EquipContainer::ShowTablets() {
    const List<int>& worn = Game().listMapae_RegistData;
    for (const auto& slot : Button_Equip) {
        const std::optional<int> place = TabletPlaceOf(slot->ItemEquipPos);
        // Passes over places of other things and tablets that aren't in the list. With two
        // entries, horse and sparehorse1 get a picture and sparehorse2, at 2, stays empty.
        if (!place || !worn.Has(*place)) continue;
        slot->ItemIcon->ButtonCheck();
        ::Tablets::ShowPicture({.Tablet = slot->ItemIcon->Image_ItemIcon}, worn[*place],
                               ::Tablets::LevelOf(worn[*place]));
    }
}
// arr must be a valid place in Button_Equip. KeyUnique is stored along with the picture because
// ClickSlot works with it. The places of the weapon and the shield ask for the big form of the
// icon.
void EquipContainer::SetEachItemSlot(int arr, uint64_t unique) {
    const auto place = Button_Equip[arr]->ItemEquipPos;
    const bool isBig = place == ItemEquipPos::weapon || place == ItemEquipPos::shield;
    Button_Equip[arr]->KeyUnique = unique;
    Button_Equip[arr]->ItemIcon->SetItemIcon(OlderItems::Find(unique), OwnMark::Worn, isBig);
}

// Only sends the wish. applyingItemSet isn't changed here, so the marks on the buttons stay until
// a later EquipOpen finds another set.
void EquipContainer::SetClick(int iset) {
    Game().networkMain->SendEquipSetChange(iset);
}

void Button_Equip::ClickSlot() {
    // Tablets are asked for first, since ShowTablets gives their places no KeyUnique and the check
    // of the item below isn't meant for them.
    if (TabletPlaceOf(ItemEquipPos)) {
        Game().PlayUIManager_->AllUIOff();
        return UIManager::instance->UIOpen(enum_UICon::UICon_Mapae);
    }
    const auto& window = Game().PlayUIManager_->EquipStatUIContainer_;
    if (window && OlderItems::Find(KeyUnique) && IsShown(ItemIcon->Image_ItemIcon))
        window->EquipContainer->ClickEquipItem(this);
}
void EquipContainer::ClickEquipItem(const Ref<::Button_Equip>& slot) {
    const PlayUIManager& windows = *Game().PlayUIManager_;
    const uint64_t unique = slot->KeyUnique;
    // PressUses gets the pressed and the chosen item and tells whether this press takes the item
    // off. If not, the item becomes the chosen one and its details open.
    if (!PressUses(unique, SelectUnique)) {
        SelectUnique = unique;
        MoveMark(Image_Selected, &slot->Object(), &Object());
        // The bag gives up its own choice, so that no item is chosen in both windows.
        if (windows.InvenUIContainer_) windows.InvenUIContainer_->DeSelect();
        if (!windows.ItemDetailUIContainer_) return;
        UICon::ComeIntoView(windows.ItemDetailUIContainer_->Object());
        return windows.ItemDetailUIContainer_->ItemDetailOpen(unique, true);
    }
    const auto item = OlderItems::Find(unique);
    const auto* row = item ? OlderItems::RowOf(item->index) : nullptr;
    // Checked again at this press, because the item may have been lost or taken off since it was
    // chosen. Nothing is sent then.
    if (!row || !row->IsEquipment() || !OlderItems::IsWorn(unique)) return;
    Game().networkMain->SendDequip_New(item->index, unique);
    Gathering::Get().LifeActionCancel();
}
void EquipContainer::DeSelect() {
    // With 0 here, the item that was chosen before has lost its first press.
    SelectUnique = 0;
    MoveMark(Image_Selected, nullptr, &Object());
}
