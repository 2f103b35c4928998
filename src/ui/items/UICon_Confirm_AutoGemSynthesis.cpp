/*
 * The option counts as on only when the extracted settings value is 1.
 */
#include "ui/items/UICon_Confirm_AutoGemSynthesis.h"

bool UICon_Confirm_AutoGemSynthesis::GetOptionActive() {
    return GameMain::GetOut_InBits(Game().uSettings[6], 1, 11) == 1;
}
