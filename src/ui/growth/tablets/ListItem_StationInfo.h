// A station: what it takes there for the chosen tablet, and how likely it works.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_StationInfo;
enum class enum_CostType : int32_t;
struct stStationInfo_Client;

class ListItem_StationInfo : public ListItem {
public:
    void SetStationInfo(const stStationInfo_Client& data, int currentMapaeIdx);
    static int GetGrade(int selectMapaeIdx); // the tablet's place in lists by rank
    void SelectStation();

    int iStationIndex = 0;
    Ref<Image> Image_Icon, Image_Cost;
    Ref<Text> Text_Name, Text_Owner, Text_CostTitle, Text_Cost, Text_ChanceTitle, Text_Chance, Text_Ability;
    Ref<SceneObject> Obj_Cost, Obj_Chance; // the lines that only a chosen tablet fills

private:
    void ShowReset();
    void ShowOffer(const _TextData_StationInfo& row, const stStationInfo_Client& data, int tablet);
    void ShowCurrency(enum_CostType currency);
};
