// The relics and their parts.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class UICon_Relics : public UICon {
public:
    void ReceiveEnchantResult(const SP_RELICS_OPEN& result, int iOldOption); // 0: the part had none
};
