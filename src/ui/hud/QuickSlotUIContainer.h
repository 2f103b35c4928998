// The bar of item and skill shortcuts on the main screen.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

// One shortcut.
class QuickSlotBtn : public Component {};

class _TextData_SKillInfo_New;

class QuickSlotUIContainer : public Component {
public:
    void SetSlot();
    void SetCool(const _TextData_SKillInfo_New* used = nullptr); // shows the cool-downs
    void SetEmptyCool(const _TextData_SKillInfo_New* used);
    void RegistResult(const SP_QuickSlot& receive);
    // Ends the automatic use of other items of that group.
    void AutoOffGroup(uint64_t unique, int iGroupNum);
    void ClickSlot_Skill(const Ref<::QuickSlotBtn>& slot, bool bUserClick);

    List<Ref<::QuickSlotBtn>> QuickSlotBtn; // by the slot's number
};
