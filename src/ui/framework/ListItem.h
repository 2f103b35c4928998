// The base of the rows of scroll lists. The window that owns the list fills them.
#pragma once

#include "engine/Component.h"

class RectTransform;

class ListItem : public Component {
public:
    int DataKey = 0; // key of the record that the row shows
    int ListArr = 0; // the row's place in the list's data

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
