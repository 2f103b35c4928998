// Makes gems by itself, pass after pass.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class UICon_Confirm_AutoGemSynthesis : public UICon {
public:
    static inline bool AutoFlag = false; // it runs
    static void TryAutoSynthesis();
    static void HandleResult(std::span<const int> made);
};
