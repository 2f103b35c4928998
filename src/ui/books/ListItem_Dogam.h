// Rows of an earlier item book: an entry, and a reward for having registered enough of them.
#pragma once

#include "engine/Component.h"

class Image;
class ItemIcon;
class Text;

class ListItem_Dogam : public Component {
public:
    void SetListItem(int dogamID);

    Ref<Image> ListItem_Dogam_Image;
    Ref<::ItemIcon> ItemIcon;
    Ref<SceneObject> Image_InActive, Image_Badge_Dogam;
    Ref<Text> Text_Cnt;
    int iDogamID = 0;

    ListItem_Dogam() : Component(Steps::None) {}
};

class ListItem_Dogam_Reward : public Component {
public:
    void SetListItem(int drid);

    Ref<::ItemIcon> ItemIcon;
    Ref<SceneObject> Image_InActive;
    Ref<Text> Text_RewardCnt, Text_AchiveCnt; // how many are given, and asked for
    int iRewardItemID = 0;

    ListItem_Dogam_Reward() : Component(Steps::None) {}
};
