// The places that the player has saved, to which a charm can take the character.
#pragma once

#include "ui/framework/UICon.h"

class UICon_MapSave : public UICon {
public:
    void UpdateUI(int type);

    // --- The server's answers. Only on 0 the list changes.
    void ServerRespons_SaveCurruntPos(int iResult);
    void ServerRespons_Deleted(int iResult, int type);
    void ServerRespons_NameChange(int iResult);
};
