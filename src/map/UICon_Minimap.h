// The minimap on the main screen.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Minimap : public UICon {
public:
    void MiniMapUpdate(int PosX, int PosY, bool bQuestWarp); // the own character stands there now
    bool CheckMinimapUseable();                              // the current map has one
    bool ClickRideableCheck();                               // the player may ride here
    void PartyMemberMove(uint32_t unique);                   // nothing unless that one is in the party
    void ResetPartyMemberPos();
};
