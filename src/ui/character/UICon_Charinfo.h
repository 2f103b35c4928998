// Shows the own character with everything it wears and is.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Charinfo : public UICon {
public:
    void UpdateInfo(bool value);
    void SetTendency();
    void CloseStatCon(); // its list of stats
    void SetCharInfoHp_Mp();
};
