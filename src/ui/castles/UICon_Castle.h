// The castles: who holds them, who has declared to attack, and the armies that servers raise.
#pragma once

#include "ui/framework/UICon.h"

class MercenaryCon;

class UICon_Castle : public UICon {
public:
    // After the server has told: the castle, who attacks it, the armies, when their settings can change.
    void SettingCastleInfo();
    void SettingDeClareList();
    void SettingArmyList();
    void SetArmyChangeTime();
    void ReceiveProclamation(int iCurrentCount, int iMaxCount); // asks what the player's clan offers

    Ref<MercenaryCon> _MercenaryCon;
};
