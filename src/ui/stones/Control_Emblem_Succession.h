// Moves emblems to another item.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"

class ListItem_Emblem_Equip : public ListItem {
public:
    void ShowItemDetail(); // the details of its item have opened
};

class Control_Emblem_Succession : public Component {
public:
    void SuccessionResult(const SP_EMBLEM_SUCCESSION& answer);

    Ref<ListItem_Emblem_Equip> ListItem_SelectItem; // whose details are wanted
};
