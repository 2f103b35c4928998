/*
 * Sends the player's new fight texts and switches, and keeps a copy in NetworkMain for the time
 * when the answer comes.
 */
#include "requests/FightTexts.h"

#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"

bool SendFightWords(uint32_t switches, const std::string& win, const std::string& lose, const std::string& mockery) {
    // The answer doesn't say for which texts it is.
    if (MustWaitFor(CP_KillingBook_Msg::ProtocolId)) return false;
    // Filled only when no answer is missing, or the pending one would be matched with these newer
    // texts. networkMain must exist by now.
    NetworkMain& asked = *Game().networkMain;
    asked.strModifyKillingWinMsg = win;
    asked.strModifyKillingLoseMsg = lose;
    asked.strModifyKillingMonkeyMsg = mockery;
    asked.uModifyOnOff = switches;
    CP_KillingBook_Msg packet;
    packet.m_dwMsgOnOff = switches;
    packet.strWinMsg = win;
    packet.strLoseMsg = lose;
    packet.strMonkeyMsg = mockery;
    return Requests::Send(packet, UILock::SetPKMsg, "CM_KILLING_MSG : {} / {} / {}", win, lose, mockery);
}
