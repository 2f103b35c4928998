// A thing that the item book gives for so many registered entries; grey until then.
#pragma once

#include "engine/Component.h"

class ItemIcon_New;
class Text;

class ListItem_Dogam_Reward : public Component {
public:
    void SetListItem(int drid);   // by its row in the table; hidden without one
    static int Registered();      // entries of the item book
    static void Tell(int before); // shows what has come for those that were registered since then

    Ref<ItemIcon_New> Icon;
    Ref<SceneObject> Image_InActive, Image_Taken;
    Ref<Text> Text_AchiveCnt;

    int iRewardItemID = 0;

    ListItem_Dogam_Reward() : Component(Steps::None) {}
};
