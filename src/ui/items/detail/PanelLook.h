// How the details of an item look, which depends on the window from which they were opened. So do their buttons:
// ItemDetailCon_Button::AddFor.
#pragma once

#include "protocol/enums/Items.h"

struct PanelLook {
    // How far the details stand from the right edge of the screen: left of the place for the bag, which may be closed,
    // or in the middle.
    static constexpr float BesideBag = 834, InMiddle = 690;
    float FromRight = BesideBag;
    // What they don't darken, since the player goes on choosing there. Bag: if it is open.
    enum class Lit { Nothing, List, Bag };
    Lit StaysLit = Lit::Nothing;
    enum_ItemIcon_Type Icon = enum_ItemIcon_Type::Item_Detail;
    bool HasLock = false;         // the player can lock the item here
    bool ShowsEmptyStack = false; // the panel stays open when nothing is left of a stack

    static PanelLook From(enum_UICon_Item_DetailOpenType type);
};
