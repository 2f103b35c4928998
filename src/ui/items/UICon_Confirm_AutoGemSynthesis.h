// Whether drawn gems are joined by themselves, and which. The settings words keep it.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_AutoGemSynthesis : public UICon {
public:
    static bool GetOptionActive();
    static inline bool AutoConfirm = false; // the player doesn't want to be warned any more, until the client ends
};
