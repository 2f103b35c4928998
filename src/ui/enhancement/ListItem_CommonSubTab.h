// A tab below the main tabs of the transcendence window.
#pragma once

#include "ui/framework/ListItem.h"

class Text;

class ListItem_CommonSubTab : public ListItem {
public:
    void SetName(const std::string& name);
    void SetSelect(bool isChosen);
    void SetBadge(bool isThere);
    void ClickSubTab(); // tells the transcendence window that the tab was pressed

    Ref<SceneObject> _SelectObject, _BadgeObject;
    Ref<Text> _TabName;
    int _iSubTabIndex = 0; // the number with which the window finds the tab's recipes
};
