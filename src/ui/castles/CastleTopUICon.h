// The bar above the field while a castle is fought for.
#pragma once

#include "ui/framework/UICon.h"

class CastleTopUICon : public UICon {
public:
    void CastleHPBar(int percent);
};
