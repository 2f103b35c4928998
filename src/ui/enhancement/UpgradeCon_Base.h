// The base of the panels of the enhancement window.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ListItem_EnchantMaterial;

class UpgradeCon_Base : public Component {
public:
    List<uint64_t> List_Equips; // what is to be enhanced
    Ref<ListItem_EnchantMaterial> _ListItem_EnchantLucky;
    bool bIsProtectedItem = false; // a failure won't cost steps
};
