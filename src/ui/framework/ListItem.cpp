/*
 * Gives rows their RectTransform, which is looked up at the first use and then kept.
 */
#include "ui/framework/ListItem.h"

#include "engine/ui/RectTransform.h"

COMPONENT(ListItem, Component, FIELDS(), ACTIONS(ClickListItem, SelectListItem, DeSelectListItem))

RectTransform& ListItem::_RectOwn() {
    if (!rectTransform) rectTransform = GetComponent<RectTransform>();
    return *rectTransform;
}
