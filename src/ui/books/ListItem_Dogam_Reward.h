// A reward for a certain number of registered entries in the item book. It is grey until the player has reached that
// number.
#pragma once

#include "engine/Component.h"

class ItemIcon_New;
class Text;

class ListItem_Dogam_Reward : public Component {
public:
    void SetListItem(int drid); // drid: the reward's index in the table; an unknown one hides it

    Ref<ItemIcon_New> Icon;
    Ref<SceneObject> Image_InActive, Image_Taken;
    Ref<Text> Text_AchiveCnt;

    ListItem_Dogam_Reward() : Component(Steps::None) {}
};
