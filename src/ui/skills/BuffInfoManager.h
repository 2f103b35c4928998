// The bar of buffs on the main screen.
#pragma once

#include "engine/Component.h"

class BuffInfoManager : public Component {
public:
    void RemoveShortIcon(int sid);
    void RemoveItemBuffIcon(int sid);
    void SetPkGrade();
};
