/*
 * Chooses the look by the window from which the details were opened. A case names just what
 * differs from the defaults in PanelLook, in the order of their declaration, as the language
 * demands. A changed default therefore reaches each window that doesn't name that member.
 */
#include "ui/items/detail/PanelLook.h"

PanelLook PanelLook::From(enum_UICon_Item_DetailOpenType type) {
    using enum enum_UICon_Item_DetailOpenType;
    switch (type) {
    case Inventory: return {.StaysLit = Lit::List, .HasLock = true};
    case Inventory_Equip: return {.StaysLit = Lit::Bag, .HasLock = true};
    case CharInfo: return {.HasLock = true};
    case Shop_Inventory:
    case Storage_Inven: return {.StaysLit = Lit::List, .HasLock = true, .ShowsEmptyStack = true};
    case Storage_Storage: return {.StaysLit = Lit::List, .ShowsEmptyStack = true};
    case Shop_Shop: return {.StaysLit = Lit::List};
    case Exchange_Index:
    case Exchange_Sale:
    case Exchange_MySale: return {.FromRight = InMiddle};
    case Exchange_History: return {.FromRight = InMiddle, .Icon = enum_ItemIcon_Type::Exchange_History};
    case Compare:
    case BaseInfo: return {.Icon = enum_ItemIcon_Type::Item_Detail_No_LockImage};
    // Windows without a case stand beside the bag, keep nothing lit and have no lock.
    default: return {};
    }
}
