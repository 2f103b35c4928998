/*
 * A press climbs to the EightStoneUIContainer above and hands it the row or place itself, with its
 * ID; what the press means is decided there, so these components work only inside that window.
 */
#include "ui/older/stones/EightStoneRows.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/stones/EightStoneIcon.h"

COMPONENT(ListItem_ESHold, Component, FIELDS(EightStoneIcon, Text_Cnt, Image_Badge), ACTIONS(ClickListItem))
COMPONENT(ListItem_ESRegist, Component, FIELDS(Image_Loc, EightStoneIcon, ItemCover), ACTIONS(ClickListItem))

void ListItem_ESHold::ClickListItem() {
    Object().GetComponentInParent<EightStoneUIContainer>()->HoldListItemClick(this);
}
void ListItem_ESRegist::ClickListItem() {
    Object().GetComponentInParent<EightStoneUIContainer>()->RegistListItemClick(this);
}
