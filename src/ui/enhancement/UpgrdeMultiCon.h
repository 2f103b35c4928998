// Enhances many items by many steps, one attempt after the other.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"

class UpgrdeMultiCon : public UpgradeCon_Base {
public:
    bool GetUpgradeBool() const { return m_bUpgrade; } // it is at work
    void ListClear();                                  // forgets the chosen items
    void PhaseStepUpdate(int tab);                     // offers the steps that the items of an inventory tab can reach
    void ItemMultiUpgradeResult(int result, const List<uint64_t>& uniques, const List<int>& results,
                                const List<int>& details);

    bool m_bUpgrade = false;
};
