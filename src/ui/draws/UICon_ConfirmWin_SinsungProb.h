// Chances of divine natures.
#pragma once

#include "ui/framework/UICon.h"

enum class enum_SinsungType : int32_t;

class UICon_ConfirmWin_SinsungProb : public UICon {
public:
    using UICon::Open;
    void Open(enum_SinsungType type);
};
