// The stations in the clan's window: who holds them, what they bring in, who gave how much.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class StationCon : public UICon {
public:
    void SetStationList(); // from the stations that are known now
    void SetRevenue(const SP_STATION_INFO& info);
    void SetPrepareResult(int type, int64_t coin, int diamond);
    void CloseOblationPopup();
    void SetContribute(const SP_STATION_OBLATION_RANK& ranking);
};
