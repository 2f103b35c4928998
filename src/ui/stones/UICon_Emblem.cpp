#include "ui/stones/UICon_Emblem.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "requests/NetworkMain.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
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
    for (const Ref<Control_UI>& page : controls) page->Close();
    for (const auto& frame : {Eff_ListItemSelect, Eff_ListItemSelect_Second, Eff_CenterSelect, Eff_RightSelect})
        Frame(frame, nullptr);
    controls[tabNum]->Open(this);
}
void UICon_Emblem::SelectByItemUnique(uint64_t unique) {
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
void UICon_Emblem::MarkRow(const Ref<SceneObject>& row, bool isChosen, bool isSecond) {
    for (const auto& [frame, isIts] :
         {std::pair(Eff_ListItemSelect, isChosen), std::pair(Eff_ListItemSelect_Second, isSecond)})
        if (isIts || frame->Parent() == row) Frame(frame, isIts ? row : nullptr);
}
void UICon_Emblem::Frame(const Ref<SceneObject>& frame, const Ref<SceneObject>& target) {
    frame->SetParent(target ? target : Ref<SceneObject>(&Object()), Keep::Local);
    frame->SetAsLastSibling();
    frame->SetActive(target != nullptr);
    if (!target) return;
    RectTransform& rectangle = *frame->Rectangle(); // around all of it
    rectangle.SetAnchors({0, 0}, {1, 1});
    rectangle.SetOffsetMin({-4, -4});
    rectangle.SetOffsetMax({4, 4});
}
