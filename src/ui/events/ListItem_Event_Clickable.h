// A day of the daily calendar with its reward. A stamp falls on it when the day is new. Its source is
// LoginCheckCon.cpp.
#pragma once

#include "engine/Component.h"

class ItemIcon_New;
class Text;

class ListItem_Event_Clickable : public Component {
public:
    void StampEffect(bool bEff);
    void EffStart();
    void EffEnd();

    Ref<ItemIcon_New> itemIcon_New;
    Ref<SceneObject> Go_AttainCheck, EFF_Stamp;
    Ref<Text> Text_Days;

    ListItem_Event_Clickable() : Component(Steps::None) {}
};
