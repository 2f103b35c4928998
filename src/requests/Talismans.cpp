/*
 * Sends the server the wish as 1 or 0, without changing IsAutomatic.
 */
#include "requests/Talismans.h"

#include "net/Requests.h"
#include "protocol/Items.h"

void TalismanUse::BujeogAutoUse(bool isOn) {
    CP_BujeogAuto packet;
    packet.iOnOff = isOn;
    Requests::Send(packet, UILock::BujeouAutoUse, "CM_BUJEOG_AUTO : {}", isOn);
}
