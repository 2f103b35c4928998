// Chances of the options of a gem.
#pragma once

#include "ui/framework/UICon.h"

class _TextData_Gem;

class UICon_ConfirmWin_GemOptionProb : public UICon {
public:
    using UICon::Open;
    void Open(const _TextData_Gem* gemInfo, bool isMainOption);
};
