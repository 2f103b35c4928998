/*
 * Paints the parts of a tab and passes a press on to the window through OnClick. A press changes
 * nothing in the tab itself, so the window has to call SetSelect.
 */
#include "ui/enhancement/ListItem_CommonSubTab.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/Tabs.h"

COMPONENT(ListItem_CommonSubTab, ListItem, FIELDS(_SelectObject, _BadgeObject, _TabName, _iSubTabIndex),
          ACTIONS(ClickSubTab))

void ListItem_CommonSubTab::SetName(const std::string& name) {
    WriteText(_TabName, name);
}
void ListItem_CommonSubTab::SetSelect(bool isChosen) {
    PaintTab(_TabName, isChosen);
    ShowPart(_SelectObject, isChosen);
}
void ListItem_CommonSubTab::SetBadge(bool isThere) {
    ShowPart(_BadgeObject, isThere);
}
void ListItem_CommonSubTab::ClickSubTab() {
    if (OnClick) OnClick(this);
}
