// A row of the older window of losses.
#pragma once

#include "engine/Component.h"

class Text;

class ListItem_Restore : public Component {
public:
    void SetListItem(int tab, uint64_t key, bool bRuby); // 0 experience, 1 an item
    void NoneListItem();

    uint64_t uUnique = 0; // the key of the loss
    Ref<Text> Text_Cost;
};
