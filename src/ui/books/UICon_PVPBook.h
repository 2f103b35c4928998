// The book of fights between players: the own kills and deaths, and the wanted villains.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class PVPBookCon_Record : public UICon {
public:
    void SetMsg(uint32_t onOff, const std::string& win, const std::string& lose, const std::string& monkey);
    void RevengeResult(bool Result);
};

class PVPBookCon_Villain : public UICon {
public:
    void ReceiveList(); // the list has come

    float VillainListRequestTime = 0; // of the last request; 0 asks anew at the next opening
};

class UICon_PVPBook : public UICon {
public:
    void SetHakSalList(int page, std::span<const stServerHaksalPlayerInfo> players);
    void SetKillingBookData(const SP_KillingBook_List& packet);
    void Update_UI();

    Ref<PVPBookCon_Record> pVPBookCon_Record;
    Ref<PVPBookCon_Villain> pVPBookCon_Villain;
};
