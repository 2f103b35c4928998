// Rows about the stations that clans hold: what one brought in a past season, and who has given how much for it.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"

class Text;

class ListItem_Munpa_SeasonRevenue : public ListItem {
public:
    void SetData(const stStationHistory& data); // hidden without a season

    Ref<Text> Text_Season, Text_StationName, Text_Contribute, Text_Coin, Text_Diamond;
};

class ListItem_Munpa_StationRank : public ListItem {
public:
    void SetInfo(int rank, const stStationBidRank& data); // hidden for a clan that has given nothing

    Ref<Text> Text_Rank, Text_Name, Text_Contribute;
};
