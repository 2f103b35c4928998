/*
 * Lets the player choose a village from a dropdown and remembers the choice between sessions. The
 * dropdown knows only positions, so its options are added in the order of _warpList, and WarpInfo
 * turns a position back into a village. Each choice is saved and copied to the minimap above this
 * object, whose ClickWarpVillage does the actual asking for both the button here and the key.
 */
#include "ui/maps/VillageQuickWarp.h"

#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Tween.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/maps/UICon_Minimap.h"

COMPONENT(VillageQuickWarp, Component, FIELDS(_dropdown, RoomForKey), ACTIONS(ClickWarpVillage))

static const char* const LastVillage = "LAST_VILLAGE_WARP_INDEX";

void VillageQuickWarp::Created() {
    _warpList = TextDataHolder::GetTextData_WarpInfo().VillageWarpList;
    // Without a saved index, the field's own value stays. If no village in the list has the index,
    // chosen remains 0 and the first one is taken.
    villageIdx = Preferences().GetInt(LastVillage, villageIdx);
    List<std::string> names;
    int chosen = 0;
    for (const _TextData_WarpInfo* village : _warpList) {
        if (village->iWarp_Index == villageIdx) chosen = names.Count();
        // The text says "to the village": the name alone would look like that of the place where the player is.
        names.Add(ReplaceAll(Words("UI.MINIMAP.VILLAGE.WAY"), "{0}", village->GetName()));
    }
    _dropdown->SetOptions(names);
    _dropdown->SetSilently(chosen);
    // The silent choice tells nobody, so the first choice is passed on by hand. The handler is
    // added only afterwards and hears just later changes.
    OnDropdownValueChange();
    _dropdown->OnChanged.Add([this](int) { OnDropdownValueChange(); });
    ShapeDropdown();
}

void VillageQuickWarp::ShapeDropdown() {
    if (const Ref<SceneObject> label = _dropdown->Object().FindChild("Label")) {
        label->Rectangle()->SetOffsetMin({8, 4});
        label->Rectangle()->SetOffsetMax({-30, -4});
    }
    const Ref<SceneObject> arrow = _dropdown->Object().FindChild("Arrow");
    if (!arrow) return;
    arrow->Rectangle()->SetAnchoredPosition({-3, 0});
    // With the pivot in the centre, the arrow turns on the spot instead of swinging around an
    // edge.
    arrow->Rectangle()->SetPivotInPlace({0.5f, 0.5f});
    auto turn = [arrow](float degrees) { Tween::TurnTo(arrow, {0, 0, degrees}, 0.3f).With(Ease::InOutSine); };
    _dropdown->OnListMade.Add([turn](const Ref<SceneObject>&) { turn(180); });
    _dropdown->OnListClosed.Add([turn] { turn(0); });
}

const _TextData_WarpInfo* VillageQuickWarp::WarpInfo() const {
    // Null if the list is empty or the dropdown's value lies outside it.
    return _warpList.Has(_dropdown->Value()) ? _warpList[_dropdown->Value()] : nullptr;
}

void VillageQuickWarp::OnDropdownValueChange() {
    // With no village to read, the former index is kept, saved again and passed on to the minimap.
    if (const _TextData_WarpInfo* village = WarpInfo()) villageIdx = village->iWarp_Index;
    Preferences().SetInt(LastVillage, villageIdx);
    // The key for this leads there, too.
    if (const auto map = Object().GetComponentInParent<UICon_Minimap>()) map->villageIdx = villageIdx;
}

void VillageQuickWarp::ClickWarpVillage() {
    if (const auto map = Object().GetComponentInParent<UICon_Minimap>()) map->ClickWarpVillage();
}
