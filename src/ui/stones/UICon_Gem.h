// The gems.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Gem : public UICon {
public:
    void RefreshUI();
    void SetMaintabBadge(int tab, bool on);
};
