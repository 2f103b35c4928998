// The bar above the field while a castle is fought for.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class CastleTopUICon : public UICon {
public:
    void CastleHPBar(int percent);
    void SetTopMultiBar(std::span<const uint32_t> arry); // the three towers, each with its holder and life
};
