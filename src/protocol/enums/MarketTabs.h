// Which kinds of items the market lists in the tab of another kind. InnerTabsOf in ui/market/UICon_Exchange_Tabs.cpp
// has the tabs. Many kinds are in none of them, so that only the search finds them.
#pragma once

#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"

#include <utility>

// First a kind without a tab of its own, then the kind in whose tab it is listed.
inline constexpr std::pair<ItemDetailType, ItemDetailType> SharedMarketTabs[]{
    {ItemDetailType::EnchantStorn_Lucky, ItemDetailType::Product_Item},
    {ItemDetailType::EnchantStorn_Element, ItemDetailType::Product_Item},
    {ItemDetailType::StatChange, ItemDetailType::EnchantStorn_Whepone},
    {ItemDetailType::Teleport_Charm, ItemDetailType::STATGAINER},
    {ItemDetailType::Special_Charm, ItemDetailType::STATGAINER},
    {ItemDetailType::TransForm_Charm, ItemDetailType::STATGAINER},
    {ItemDetailType::Sinsu_Charm, ItemDetailType::STATGAINER},
    {ItemDetailType::Sinsu_EngraveMaterial, ItemDetailType::Transform_EngraveMaterial},
    {ItemDetailType::FortuneStone, ItemDetailType::Material_Item},
    {ItemDetailType::SoulFireMaterial, ItemDetailType::Material_Item},
    {ItemDetailType::RelicMaterial, ItemDetailType::Material_Item},
    {ItemDetailType::CloneCharms, ItemDetailType::STATGAINER},
};
