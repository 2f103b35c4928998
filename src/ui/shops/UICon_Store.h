// The store of an NPC: its goods on one side, the player's inventory on the other.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_Store;

class UICon_Store : public UICon {
public:
    using UICon::ClickListItem;
    void ClickListItem(const Ref<ListItem_Store>& row);     // chooses goods
    void ClickShotListItem(const Ref<ListItem_Store>& row); // and buys some at once

    int _iShopType = 0, _iPriceType = 0; // of the NPC that it belongs to
    Ref<SceneObject> _Obj_SelectedList;  // the frame of the chosen row
};
