// Makes items.
#pragma once

#include "ui/framework/UICon.h"

class InfinitScroll;
enum class MakeType : int32_t;

class UICon_Make : public UICon {
public:
    void ItemMakeResultProcess(int index, int success, int fail, int perfect, int total);
    void ClickMainTab(int tab, MakeType _Type);
    void ClickSubTab(int tab);
    using UICon::ClickListItem;
    void ClickListItem(const Ref<SceneObject>& row, int index); // chooses a recipe

    List<int> list_MakeItemID; // the recipes of the tab
    Ref<InfinitScroll> infinitScroll;
    List<Ref<ListItem>> listItem_MakeItemList; // its rows
    bool _bDropDownInit = false;               // the choice of a class follows the chosen recipe
};
