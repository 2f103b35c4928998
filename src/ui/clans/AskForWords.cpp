/*
 * Opens the input window with a limit read from the message field of CP_Munpa itself, so both
 * change together if the packet does.
 */
#include "ui/clans/AskForWords.h"

#include "protocol/Clans.h"
#include "ui/framework/Launch.h"
#include "ui/hud/dialogs/InputDialogs.h"

void AskForWords(Delegate_ConfirmReceive_Input3 answer, const std::string& title, const std::string& placeholder) {
    Launch<UICon_ConfirmWin_Input>(enum_UICon::UICon_Confirm_Input, [=](UICon_ConfirmWin_Input& window) {
        window.ConfirmWin_Input(answer, title, placeholder, decltype(CP_Munpa::strMsg)::MaxLength);
    });
}
