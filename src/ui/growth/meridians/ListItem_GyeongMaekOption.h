// A row that says what one point of a meridian gives.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_GyeongMaekInfo;

class ListItem_GyeongMaekOption : public ListItem {
public:
    void Setting(const _TextData_GyeongMaekInfo& point); // shows this point
    void SetActive(bool bOnOff);                         // bOnOff: the point is open

    Ref<Text> Text_Name, Text_Reward;
    List<Ref<SceneObject>> Obj_Stat;
    List<Ref<Text>> Text_StatName, Text_StatValue;
    Ref<SceneObject> Obj_Reward, OptionList_Active;
    Ref<Image> Image_Reward;

private:
    void RewardCheck(int skill); // skill: the skill that the point gives; 0: none
};
