// Tells of a clan's raid, and of the dungeon that it opens.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class Control_MunpaRaid_Info : public UICon {
public:
    using UICon::Open;
    void Open(int iRaidID, int remainCnt);
    void SetLVData(int index, int diff); // draws that difficulty
    void ClickMunpaDungeon();            // asks for the dungeon's state
    void ClickDungeonResult(const SP_MUNPA_RAID_DUNGEON_INFO& info);
    void ClickMunpaRankingResult(const SP_MUNPA_RAID_RANK_INFO& ranking);
};
