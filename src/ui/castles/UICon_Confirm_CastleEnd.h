// How a siege ended.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_CastleEnd : public UICon {
public:
    void Set(int iType, const std::string& strMsg);
};
