// What a point of a meridian gives.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_GyeongMaekOption : public ListItem {
public:
    // Fills the next line; ActiveSet shows the filled ones.
    void Setting(const std::string& name, const std::string& statName, int statValue, int Reward);
    void ActiveSet();
    void SetActive(bool bOnOff); // the point is open

    Ref<Text> Text_Name, Text_Reward;
    List<Ref<SceneObject>> Obj_Stat;
    List<Ref<Text>> Text_StatName, Text_StatValue;
    Ref<SceneObject> Obj_Reward, OptionList_Active;
    Ref<Image> Image_Reward;

private:
    void RewardCheck();
    int RewardIndex = 0, Cnt = 0, Temp = 0;
};
