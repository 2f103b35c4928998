#include "ui/items/detail/PanelLook.h"

PanelLook PanelLook::From(enum_UICon_Item_DetailOpenType type) {
    using enum enum_UICon_Item_DetailOpenType;
    switch (type) {
    case Inventory: return {.Stands = Place::BesideList, .HasLock = true};
    case Inventory_Equip: return {.Stands = Place::BesideBag, .HasLock = true};
    case CharInfo: return {.HasLock = true};
    case Shop_Inventory:
    case Storage_Inven: return {.Stands = Place::BesideList, .HasLock = true, .ShowsEmptyStack = true};
    case Storage_Storage: return {.Stands = Place::BesideList, .ShowsEmptyStack = true};
    case Shop_Shop: return {.Stands = Place::BesideList};
    case Exchange_Index:
    case Exchange_Sale:
    case Exchange_MySale: return {.IsOverMarket = true};
    case Exchange_History: return {.IsOverMarket = true, .Icon = enum_ItemIcon_Type::Exchange_History};
    case Compare:
    case BaseInfo: return {.Icon = enum_ItemIcon_Type::Item_Detail_No_LockImage};
    default: return {};
    }
}
