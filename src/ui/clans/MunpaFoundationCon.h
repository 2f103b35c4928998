// Founds a clan.
#pragma once

#include "ui/framework/UICon.h"

class MunpaFoundationCon : public UICon {
public:
    void Open() override;
};
