// The bar of item and skill shortcuts on the main screen.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class QuickSlotUIContainer : public Component {
public:
    void SetSlot();
    void RegistResult(const SP_QuickSlot& receive);
    // Ends the automatic use of other items of that group.
    void AutoOffGroup(uint64_t unique, int iGroupNum);
};
