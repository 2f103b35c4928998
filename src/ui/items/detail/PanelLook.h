// How the details of an item look, which depends on the window from which they were opened. So do their buttons:
// ItemDetailCon_Button::AddFor.
#pragma once

#include "protocol/enums/Items.h"

struct PanelLook {
    // What the details stand beside. There the player goes on choosing, so it isn't darkened.
    enum class Place { Alone, BesideList, BesideBag }; // BesideBag: if the bag is open, otherwise like Alone
    Place Stands = Place::Alone;
    bool IsOverMarket = false;
    enum_ItemIcon_Type Icon = enum_ItemIcon_Type::Item_Detail;
    bool HasLock = false;         // the player can lock the item here
    bool ShowsEmptyStack = false; // the panel stays open when nothing is left of a stack

    static PanelLook From(enum_UICon_Item_DetailOpenType type);
};
