// What the server has told last about the player's own clan. Its level, its money and the player's rank in it stand in
// ClanState.
#pragma once

#include "engine/Handlers.h"
#include "game/state/OwnState.h"
#include "protocol/Forward.h"
#include "protocol/Structures.h"
#include "protocol/enums/ClanActions.h"

struct OwnClanData {
    std::string name, masterName, intro; // intro: how the clan introduces itself to others
    stMunpaSymbolInfo markIDX;
    int exp = 0, memberCnt = 0;
    int iMunpaStation = 0;                      // the station that the clan holds; 0: none
    int iRemainDonateCnt = 0;                   // how often the player can still give something today
    int iYesterdayAttCnt = 0, iTodayAttCnt = 0; // how many members were in the game on that day

    // How others join, as the server keeps it. In spite of its name, iMunpaRecruit is 1 while nobody can;
    // iMunpaJoinMethod, AtOnce or ByApplication, then waits until the clan takes members again.
    int iMunpaJoinMethod = ClanJoining::AtOnce, iMunpaRecruit = 0;
    int Joining() const { return iMunpaRecruit != 0 ? int{ClanJoining::Nobody} : iMunpaJoinMethod; } // a ClanJoining
    void SetJoining(int joining) {
        iMunpaRecruit = joining == ClanJoining::Nobody;
        if (joining != ClanJoining::Nobody) iMunpaJoinMethod = joining;
    }

    // Raised when the server has told until when the season of the stations lasts, and what the clan's has brought in.
    static inline constinit Handlers<const SP_STATION_INFO&> SeasonTold;
};

inline OwnClanData& MyMunpaData() {
    return OwnState<OwnClanData>();
}
