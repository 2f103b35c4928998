// A row for a tablet: one that the player has, or a look for his mount.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
enum class Enum_MapaeMainTab : int32_t;
struct MapaeData;
struct STRUCT_REDRAWINFO;

class ListItem_Mapae : public ListItem {
public:
    void SetMapaeIcon(const MapaeData& mapae, Enum_MapaeMainTab page); // as a row of this page's list
    void SetMapaeIcon(const MapaeData& mapae, int count);              // the count is shown from 2 on
    void SetMapaeLevel(int iLevel);
    void SetSkinIcon(int index);
    void SetRedrawIcon(const STRUCT_REDRAWINFO& info); // a drawn tablet that waits; DataKey is the number of its entry
    void ClickMapaeIcon();
    bool IsDimmed() const; // the tablet is darkened and can't be chosen

    int iEachIndex = 0; // the number of the tablet
    int Count = 0;      // the count that is shown
    Ref<Image> Image_Icon, Image_Rank, Image_RankEff;
    Ref<SceneObject> Image_Equip, Image_Filter;
    Ref<Text> Text_Count, Text_Level;

private:
    void ShowPlain(const MapaeData& mapae); // shows the tablet without marks
    void ShowTablet(int index, int level);  // hides the row if the tables don't have the tablet
};
