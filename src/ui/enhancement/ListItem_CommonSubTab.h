// A tab below the main tabs of a window.
#pragma once

#include "ui/framework/ListItem.h"

class Text;

class ListItem_CommonSubTab : public ListItem {
public:
    void SetName(const std::string& name);
    void SetSelect(bool isChosen);
    void SetBadge(bool isThere);
    void ClickSubTab(); // tells the transcendence window

    Ref<SceneObject> _SelectObject, _BadgeObject;
    Ref<Text> _TabName;
    int _iSubTabIndex = 0; // the window's key of it
};
