// A tablet in a list: one that the player holds, or a look for the mount.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
struct MapaeData;

class ListItem_Mapae : public ListItem {
public:
    void SetMapaeIcon(const MapaeData& mapae);            // with what the open page of the tablets counts
    void SetMapaeIcon(const MapaeData& mapae, int count); // written from 2 on
    void SetMapaeLevel(int iLevel);
    void SetSkinIcon(int index);
    void ClickMapaeIcon();
    bool IsDimmed() const; // can't be chosen

    int iEachIndex = 0; // the tablet
    int Count = 0;      // as shown
    Ref<Image> Image_Icon, Image_Rank, Image_RankEff;
    Ref<SceneObject> Image_Equip, Image_Filter;
    Ref<Text> Text_Count, Text_Level;

private:
    void ShowPlain(const MapaeData& mapae); // without marks
    bool ShowTablet(int index, int level);  // false when the tables lack it
};
