// The base of the rows in scroll lists. The window that contains the list fills the rows.
#pragma once

#include "engine/Component.h"

class RectTransform;

class ListItem : public Component {
public:
    int DataKey = 0; // the key of the record that the row shows
    int ListArr = 0; // the index of the entry in the list's data

    virtual void ClickListItem() {}
    virtual void DeSelectListItem() {}
    virtual void SelectListItem() {}

    RectTransform& _RectOwn();

protected:
    ListItem() : Component(Steps::None) {}
    explicit ListItem(Steps steps) : Component(steps) {}

private:
    Ref<RectTransform> rectTransform;
};
