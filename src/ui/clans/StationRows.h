// Rows of the clan's stations: a station, its income in a season, and what a clan has given for it.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_Station : public ListItem {
public:
    void SetStationInfo(const stStationInfo_Client& station);
    void ClickStation();

    Ref<Text> Text_Name, Text_Grade;
    Ref<Image> Img_MunpaMark, Img_MunpaMarkBg;
    Ref<Text> Text_MunpaName, Text_Exp, Text_AccumulateCoin, Text_AccumulateDiamond;
};

class ListItem_Munpa_SeasonRevenue : public ListItem {
public:
    void SetData(const stStationHistory& data);

    Ref<Text> Text_Season, Text_StationName, Text_Contribute, Text_Coin, Text_Diamond;
};

class ListItem_Munpa_StationRank : public ListItem {
public:
    void SetInfo(int rank, const stStationBidRank& data);

    Ref<Text> Text_Rank, Text_Name, Text_Contribute;
    Ref<SceneObject> OwnGround;
};
