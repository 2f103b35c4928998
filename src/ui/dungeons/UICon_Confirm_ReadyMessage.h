// Asks whether the player is ready for a party dungeon.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_ReadyMessage : public UICon {
public:
    void SendPartyDungeonConfirm(const std::string& charName, int dIndex, int difficulty,
                                 Dele_UICon_Confirm_ReadyMessage dele);
    void Reject(); // answers 1 and closes
};
