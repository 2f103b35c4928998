/*
 * Shows and hides a tab's page, and stores its window before Init, which can therefore use
 * `owner`.
 */
#include "ui/framework/Control_UI.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "ui/framework/ListItem.h"

COMPONENT(Control_UI, Component, FIELDS(), ACTIONS())

void Control_UI::Open(const Ref<UIConBase_Tab>& window) {
    owner = window;
    if (!initted) {
        // Set first, so that an Open from within Init doesn't run Init again.
        initted = true;
        Init();
    }
    Object().SetActive(true);
}
void Control_UI::Close() {
    Object().SetActive(false);
}
void Control_UI::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    listItem->ListArr = listArr;
    ShowPart(listItem, true);
}
