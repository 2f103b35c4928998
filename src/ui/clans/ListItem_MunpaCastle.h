// A castle, the clan that holds it, and the tariff that it has collected. Its source is MunpaManagementCon_Castles.cpp.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
struct CastleInfoData;

class ListItem_MunpaCastle : public ListItem {
public:
    void SetListItem(const CastleInfoData& data);
    void ClickListItem(); // shows the details of the castle

    Ref<Image> _Image_MarkOut, _Image_MarkIn;
    Ref<Text> _Text_CastleName, _Text_MunpaName, _Text_MunpaMaster, _Text_CastleGold, _Text_CastleDia;
    int _iCastleIndex = 0;
};
