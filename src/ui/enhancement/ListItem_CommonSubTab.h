// A tab at the left edge of a window.
#pragma once

#include "ui/framework/ListItem.h"

#include <functional>

class Text;

class ListItem_CommonSubTab : public ListItem {
public:
    void SetName(const std::string& name);
    void SetSelect(bool isChosen);
    void SetBadge(bool isThere);
    void ClickSubTab();
    std::function<void(const Ref<ListItem_CommonSubTab>& tab)> OnClick; // the window's answer to a press

    Ref<SceneObject> _SelectObject, _BadgeObject;
    Ref<Text> _TabName;
    int _iSubTabIndex = 0; // the number with which the transcendence window finds the tab's recipes
};
