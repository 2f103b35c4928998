// Chances of a synthesis.
#pragma once

#include "ui/framework/UICon.h"

enum class enum_UICon : int32_t;

class UICon_ConfirmWin_SynthesisProb : public UICon {
public:
    using UICon::Open;
    void Open(enum_UICon openUI);
};
