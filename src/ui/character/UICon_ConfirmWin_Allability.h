// One ability whole.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_Allability : public UICon {
public:
    void SetConfirm_Allability(const std::string& strTitle, const std::string& strAbility, int achieve, int total);
};
