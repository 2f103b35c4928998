// The store of an NPC: its goods on one side, the player's inventory on the other.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_Store;

class UICon_Store : public UICon {
public:
    using UICon::ClickListItem;
    void ClickListItem(const Ref<ListItem_Store>& row);     // chooses goods
    void ClickShotListItem(const Ref<ListItem_Store>& row); // and buys some at once
    void ClickShopItem(int npcShopInfoIndex);               // asks how many of these goods, and buys them
    void ClickBuy(int ProductId, int Qtx);
    void ChangeShopState(bool bState);                          // false: what is gathered will be sold
    void DeadItemAdd(int iAddType, int index, uint64_t unique); // gathers that many of an own item

    int _iShopType = 0, _iPriceType = 0; // of the NPC that it belongs to
    int _iShopIndex = 0;                 // the chosen goods
    Ref<SceneObject> _Obj_SelectedList;  // the frame of the chosen row
};
