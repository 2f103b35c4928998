// Makes a new item out of the materials in a jar.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

#include <span>

// A material.
class ListItem_AlchemyList : public ListItem {
public:
    void ShowItemDetail(); // the details of its item have opened
};

class UICon_Alchemy : public UICon {
public:
    void LoadMatterItemList(); // fills the jar
    // What can come out.
    void LoadExpectationItem(bool _bReset, std::span<const int> _iIndex = {});
    void SetExpectationItem(bool _bReset, std::span<const int> _iIndex, const List<bool>& _bBoundType);

    Ref<ListItem_AlchemyList> _ListItem_SelectItem; // whose details are wanted
    Ref<SceneObject> _Image_Lock;                   // shown while an answer is awaited
};
