#pragma once
#include "ui/enhancement/UpgradeCon_Base.h"
class UpgradeCon_OptionTrade : public UpgradeCon_Base {
public:
    void OptionSave(int line);
};
