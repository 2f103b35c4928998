// A row for a station: what work on the chosen tablet costs there, and how likely it succeeds.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_StationInfo;
enum class enum_CostType : int32_t;
struct stStationInfo_Client;

class ListItem_StationInfo : public ListItem {
public:
    // currentMapaeIdx: the chosen tablet; 0 for none. toEvolve: the player wants it to evolve, not to grow.
    void SetStationInfo(const stStationInfo_Client& data, int currentMapaeIdx, bool toEvolve);
    // The place of the tablet's grade in the lists of the station table; 0 for no tablet.
    static int GetGrade(int selectMapaeIdx);
    void SelectStation();

    int iStationIndex = 0;
    Ref<Image> Image_Icon, Image_Cost;
    Ref<Text> Text_Name, Text_Owner, Text_CostTitle, Text_Cost, Text_ChanceTitle, Text_Chance, Text_Ability;
    Ref<SceneObject> Obj_Cost, Obj_Chance; // the lines for price and chance, hidden while no tablet is chosen

private:
    void ShowReset();
    void ShowOffer(const _TextData_StationInfo& row, const stStationInfo_Client& data, int tablet, bool evolves);
    void ShowCost(int price, enum_CostType currency);
};
