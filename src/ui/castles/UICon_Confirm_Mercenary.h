// Hires mercenaries.
#pragma once

#include "ui/framework/UICon.h"

// Offers the inherited Open beside one that takes three settings.
class UICon_Confirm_Mercenary : public UICon {
public:
    using UICon::Open;
    void Open(int iTariff, int iPower, int iAccess);
};
