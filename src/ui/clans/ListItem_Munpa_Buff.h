// A buff of the clan: what it gives now, and the effect and the price of its next level.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class MunpaBuffList;
class Text;
class _TextData_MunpaSpecialBuffInfo;

class ListItem_Munpa_Buff : public ListItem {
public:
    void SetBuff(MunpaBuffList& list, int Key); // Key: the buff
    void ClickUpgrade();                        // asks whether the clan shall buy, rent or raise the buff
    void ClickBuffList();                       // selects the buff in the list of raid buffs

    Ref<Image> Image_Buff;
    Ref<Text> Text_BuffLv, Text_BuffName, Text_BuffEff, Text_BuffNextEff, Text_NeedMunpaLv, Text_NeedGoods, Text_Btn;
    Ref<SceneObject> Text_BuffNextEffT, Text_NeedMunpaLvT; // what the next level gives and needs, with the headings
    Ref<SceneObject> Text_MaxLv;                           // stands in their place at the highest level
    Ref<Image> Image_Goods, Button_Type1_Munpa;
    Ref<SceneObject> Image_InActiveBg, Image_Chosen; // the clan doesn't have the buff; the row is chosen

private:
    // Shows what the next step needs: the clan's level, and its money for the next level or for the rent.
    void ShowPrice(const _TextData_MunpaSpecialBuffInfo& next);

    Ref<MunpaBuffList> owner;
    int ID = 0;     // the buff
    int needLv = 0; // the level that the clan needs to raise the buff
};
