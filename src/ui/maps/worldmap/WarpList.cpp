#include "ui/maps/worldmap/WarpList.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "ui/maps/worldmap/WarpListItem.h"

COMPONENT(WarpList, Component, FIELDS(warpListItem, rect_This), ACTIONS())

void WarpList::On() {
    Show(true);
}
void WarpList::Off() {
    Show(false);
}
void WarpList::Show(bool on) {
    _IsOn = on;
    for (const Ref<WarpListItem>& row : list_WarpListItem) row->Object().SetActive(on);
    rect_This->RebuildNow();
}

Ref<Component> WarpList::Instantiate() {
    return SceneObject::Copy(&Object())->GetComponent<WarpList>();
}
void WarpList::OnPooled() {
    Object().SetActive(false);
}
