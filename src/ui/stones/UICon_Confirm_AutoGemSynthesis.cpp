#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"

#include "world/auto/AutoPlay.h"

bool UICon_Confirm_AutoGemSynthesis::GetOptionActive() {
    return AutoPlay::SettingBits(6, 11, 1) == 1;
}
