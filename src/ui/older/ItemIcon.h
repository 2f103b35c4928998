// The icon of an item in the older windows.
#pragma once

#include "engine/Component.h"

class ItemLiveData;

class ItemIcon : public Component {
public:
    void Init(); // empties it
    // iUIType: 1 leaves out the sign that it is worn, 2 that it lies on a quick slot.
    void SetItemIcon(const std::shared_ptr<ItemLiveData>& liveData, int iUIType, bool bBig);
    void SetItemIcon(int index, int upOrCnt, bool bJob);                  // an item of the table
    void SetDirectly(const std::string& sprite, const std::string& text); // any picture
};
