/*
 * Shows key labels over the main screen and lights up a control when its key is pressed. The
 * stored preference decides whether the object is active, and becoming active or inactive in turn
 * switches the slot numbers and the room beside the home button. Refresh writes the chosen keys
 * into the labels, which are found by the number of the shortcut. The menu and the minimap report
 * their state here, because the keys of one hide those of the other.
 */
#include "ui/settings/BaseScreenKeyGuide.h"

#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/player/PlayData.h"
#include "map/MapInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/maps/UICon_Minimap.h"
#include "ui/maps/VillageQuickWarp.h"
#include "ui/settings/keys/KeySetting_Elem.h"
#include "world/FieldNews.h"

COMPONENT(BaseScreenKeyGuide, Component, FIELDS(MenuObject, MinimapObject, QuickWarpObject, PkObject, CoveredObject),
          ACTIONS())

void BaseScreenKeyGuide::Created() {
    // The labels are collected before the object may be switched off by the preference.
    GUI_Elems = KeyLabelsBelow(Object());
    Object().SetActive(GetKeyGuideEnable());
}

// The slots of the shortcuts show their numbers only while their keys aren't shown.
static void NumberPlaces(bool on) {
    if (const Ref<QuickSlotUIContainer> slots = OnScreen(&BaseScreenUI::QuickSlotUIContainer_)) slots->NumberPlaces(on);
}
// The button for going home is wider while its key stands beside the icon.
static void MakeRoomForHomeKey(bool isSeen) {
    const Ref<UICon_Minimap> map = OnScreen(&BaseScreenUI::_UICon_Minimap);
    if (!map) return;
    if (const auto wayHome = map->Object().GetComponentInChildren<VillageQuickWarp>(true))
        ShowPart(wayHome->RoomForKey, isSeen);
}
// Enabled and Disabled mirror each other; what one changes outside this object the other must put
// back.
void BaseScreenKeyGuide::Enabled() {
    NumberPlaces(false);
    MakeRoomForHomeKey(true);
}
void BaseScreenKeyGuide::Disabled() {
    NumberPlaces(true);
    MakeRoomForHomeKey(false);
}

void BaseScreenKeyGuide::Open() {
    Object().SetActive(GetKeyGuideEnable());
}
void BaseScreenKeyGuide::Close() {
    Object().SetActive(false);
}

bool BaseScreenKeyGuide::GetKeyGuideEnable() {
    // A player who has never chosen gets the keys, since a missing value counts as 1.
    return Preferences().GetInt(KEYGUIDE_ENABLE, 1) == 1;
}
void BaseScreenKeyGuide::SetKeyGuideEnable(bool enable) {
    Preferences().SetInt(KEYGUIDE_ENABLE, enable ? 1 : 0);
    Object().SetActive(enable);
}

void BaseScreenKeyGuide::OnMenuActive(bool on) {
    // Must be stored before ShowMinimapKeys, which reads it.
    isMenuOpen = on;
    ShowPart(MenuObject, on);
    ShowPart(CoveredObject, !on);
    ShowMinimapKeys();
}
void BaseScreenKeyGuide::OnMinimapActive(bool on) {
    minimapActivated = on;
    ShowMinimapKeys();
}
void BaseScreenKeyGuide::ShowMinimapKeys() {
    ShowPart(MinimapObject, minimapActivated && !isMenuOpen); // the open menu covers the minimap
}
void BaseScreenKeyGuide::SetQuickWarpEnable(bool on) {
    if (QuickWarpObject) QuickWarpObject->SetActive(on);
}
// Registered once at program start. The component is looked up at each event, so a place entered
// without a main screen is passed over.
static const int quickWarpFollowsPlace = FieldNews::PlaceEntered.Add([](const InnerMapInfo& place) {
    if (const auto keys = OnScreen(&BaseScreenUI::KeyGuide)) keys->SetQuickWarpEnable(place._bCanWarp);
});
void BaseScreenKeyGuide::SetPkEnable(bool on) {
    if (PkObject) PkObject->SetActive(on);
}

void BaseScreenKeyGuide::Refresh() {
    const auto& chosen = Game()._PlayData->_Shortcuts.ShortCutKeys;
    // The place in GUI_Elems is the number of the shortcut, so the list must keep its empty
    // entries; without them all later labels would show the wrong keys.
    for (int i = 0; i < GUI_Elems.Count(); ++i)
        if (GUI_Elems[i]) GUI_Elems[i]->SetCurKeyCode(chosen[i]);
    if (!MenuObject) return;
    // The keys in the menu carry their own shortcut, so their order doesn't matter.
    for (const Ref<MenuKey>& key : MenuObject->GetComponentsInChildren<MenuKey>(true))
        key->SetCurKeyCode(chosen[ToInt(key->ShortcutKey)]);
}

void BaseScreenKeyGuide::OnClickKey(SHORTCUT_KEY shortcutKey) {
    const auto& label = GUI_Elems[ToInt(shortcutKey)];
    // A label that is hidden, be it by itself or by a parent, gives no light: its control isn't to
    // be seen either.
    if (!label || !label->Object().ActiveInHierarchy()) return;
    // Corners 0 and 2 lie opposite each other, so their mean is the centre: (100, 50) and (180,
    // 130) give (140, 90).
    const auto corners = label->Object().Parent()->Rectangle()->WorldCorners(); // of the control that the label is for
    UIManager::instance->BaseScreenUI_->ShowPress(((corners[0] + corners[2]) / 2).XY());
}
