/*
 * Runs a window of several pages, of which one is open at a time. Created gathers the pages into
 * one list, and the number of a main tab is the index of its page there, so the order in the
 * layout must match the enum Page. Cells of the list and refreshes go to the page of the current
 * tab. The pages share four frames that mark what is chosen, and these return to the window
 * whenever the tab changes.
 */
#include "ui/stones/UICon_Emblem.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "requests/NetworkMain.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/framework/WindowKinds.h"
#include "ui/stones/Control_Emblem_Equip.h"
#include "ui/stones/Control_Emblem_Succession.h"

COMPONENT(UICon_Emblem, UIConBase_Tab,
          FIELDS(infinitScroll, Eff_ListItemSelect, Eff_ListItemSelect_Second, Eff_CenterSelect, Eff_RightSelect),
          ACTIONS())

static const bool emblemsHaveCome = News::Hears(Refresh::Emblems, [] { // also while power saving hides the window
    if (const auto window = Opened<UICon_Emblem>(enum_UICon::UICon_Emblem)) window->RefreshUI();
});

static const bool emblemsFollowBag = WindowKinds::RefreshesWith<UICon_Emblem>(
    Refresh::Items, enum_UICon::UICon_Emblem, [](UICon_Emblem& window) { window.RefreshUI(); });

void UICon_Emblem::Created() {
    UIConBase_Tab::Created();
    controls = Object().GetComponentsInChildren<Control_UI>(true);
}
void UICon_Emblem::Init() {
    Game().networkMain->RequestEmblemList();
}
void UICon_Emblem::Open() {
    UIConBase_Tab::Open();
    OnMainTabClick(Engraving);
}
void UICon_Emblem::SetMainTab(int tabNum) {
    // Closes every page, even the one about to open, so a page starts afresh each time its tab is
    // set.
    for (const Ref<Control_UI>& page : controls) page->Close();
    // A frame hangs on an object of the page that is closing, so it goes back to the window before
    // the next page opens.
    for (const auto& frame : {Eff_ListItemSelect, Eff_ListItemSelect_Second, Eff_CenterSelect, Eff_RightSelect})
        Frame(frame, nullptr);
    controls[tabNum]->Open(this);
}
void UICon_Emblem::SelectByItemUnique(uint64_t unique) {
    // The page must be open before it can select. If it is open already, it isn't opened again and
    // keeps its state.
    if (curMaintab != Engraving) OnMainTabClick(Engraving);
    if (const auto page = controls[Engraving].As<Control_Emblem_Equip>()) page->SelectByItemUnique(unique);
}
void UICon_Emblem::RefreshUI() {
    controls[curMaintab]->RefreshUI();
}
void UICon_Emblem::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    UIConBase_Tab::SetListItem(listArr, listItem, bData, type);
    controls[curMaintab]->SetListItem(listArr, listItem, bData, type);
}
Ref<Control_Emblem_Succession> UICon_Emblem::GetSuccessionCon() {
    return controls.Has(Succession) ? controls[Succession].As<Control_Emblem_Succession>() : nullptr;
}

// --- Frames

void UICon_Emblem::Frame(const Ref<SceneObject>& frame, const Ref<SceneObject>& target) {
    if (target) return LayFrame(*frame, *target, {4, 4});
    // With the window as its parent again, the frame no longer counts as lying on any cell, which
    // is what FrameCell checks.
    frame->SetParent(&Object(), Keep::Local);
    frame->SetActive(false);
}
// The list uses its cells again for other items, so a cell may still carry the frame of the item
// it showed before. Only the cell that holds the frame may take it off: if the frame lies on cell
// A and cell B is filled with an item that isn't chosen, the parent is A and the frame stays.
void UICon_Emblem::FrameCell(const Ref<SceneObject>& frame, SceneObject& cell, bool isChosen) {
    if (isChosen)
        Frame(frame, &cell);
    else if (frame->Parent().Get() == &cell)
        Frame(frame, nullptr);
}
