// Members of the own clan, and other clans.
#pragma once

#include "engine/Standard.h"
#include "protocol/Structures.h"
#include "protocol/enums/ClanActions.h"

// Another clan, as the lists of friends and enemies show it.
struct MunpaData_Simple {
    int iType = 0; // of a proposal for an alliance: an AllianceProposal; other values: it is under way
    bool IsReceived() const { return iType == AllianceProposal::Received; }
    uint32_t munpaUnique = 0;
    std::string name, masterName;
    stMunpaSymbolInfo markIDX;
};

// A member of the own clan.
struct MunpaMemberData {
    uint32_t uCUnique = 0;
    std::string name;
    int mClass = 0;                               // a value of MunpaMemberClass
    int iPcindex = 0;                             // his model
    int mJob = 0, mSex = 0;                       // a PCJob and a PCSex
    bool bAccess = false;                         // whether he has been online today
    int contribution = 0, WeeklyContribution = 0; // what he has given in all, and this week
    uint32_t uLastLogoutT = 0;                    // server time; 0 while he is online
    std::string msg;                              // his words to the clan; can be empty
    int iMyeonghoIndex = 0;                       // his title, see GameNames::GetMyungho()
    int iMapIndex = 0;                            // where he is; 0: unknown

    bool IsThere() const { return uLastLogoutT == 0; }
};
