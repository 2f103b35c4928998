// Makes gems by itself, pass after pass, when the player wishes it.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class UICon_Confirm_AutoGemSynthesis : public UICon {
public:
    static bool GetOptionActive();          // the settings words keep it
    static inline bool AutoConfirm = false; // the player doesn't want to be warned any more, until the client ends
    static inline bool AutoFlag = false;    // it runs
    static void TryAutoSynthesis();
    static void HandleResult(std::span<const int> made);
};
