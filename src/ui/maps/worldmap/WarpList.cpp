/*
 * Opens and closes an area by switching its place rows on or off together, then derives the arrow
 * from the rows and has the layout rebuilt last, once their visibility is settled.
 */
#include "ui/maps/worldmap/WarpList.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/Tabs.h"
#include "ui/maps/worldmap/WarpListItem.h"

COMPONENT(WarpList, Component, FIELDS(warpListItem, rect_This, Inner), ACTIONS())

void WarpList::On() {
    Show(true);
}
void WarpList::Off() {
    Show(false);
}
void WarpList::Show(bool on) {
    _IsOn = on;
    for (const Ref<WarpListItem>& row : list_WarpListItem) row->Object().SetActive(on);
    TurnArrow();
    rect_This->RebuildNow();
}
List<Ref<WarpListItem>> WarpList::Rows() const {
    List<Ref<WarpListItem>> rows{warpListItem};
    rows.AddRange(list_WarpListItem);
    return rows;
}
void WarpList::TurnArrow() {
    // Asks the rows instead of _IsOn: with no places any_of yields false, so an empty area counts
    // as closed even after On().
    const bool isOpen =
        std::ranges::any_of(list_WarpListItem, [](const Ref<WarpListItem>& row) { return row->Object().ActiveSelf(); });
    TurnFoldArrow(warpListItem->Arrow, isOpen);
}

Ref<Component> WarpList::Instantiate() {
    return SceneObject::Copy(&Object())->GetComponent<WarpList>();
}
void WarpList::OnPooled() {
    Object().SetActive(false);
}
