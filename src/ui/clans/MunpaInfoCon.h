// The page of the clan's window about the own clan: who it is, its notice, money, history and relations to others.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class Control_Management;

class MunpaInfoCon : public UICon {
public:
    // --- Answers of the server
    void MunpaInfoResult(const SP_Munpa_Info& info);
    void AttendanceResult();
    void DonateResult();
    void MunpaNoticeModifyResult();
    void HistoryResult(std::span<const MunpaLog> log, std::span<const stMunpaKillList> killLog);
    void MunpaMarkUpdate(const SP_MUNPA_SYMBOL_CHANGE& mark);
    void GoobsUpdate(); // the clan's money has changed

    // --- Allies and enemies
    void UpdateAllianceTab(); // draws the list anew
    void SetAlliance();       // and brings it back to where it stood

    Ref<::Control_Management> Control_Management;
};
