// A day with its reward on the page of the attendance calendar. A new day gets a stamp. Its source is
// LoginCheckCon.cpp.
#pragma once

#include "engine/Component.h"

class ItemIcon_New;
class Text;

class ListItem_Event_Clickable : public Component {
public:
    void StampEffect(bool bEff); // true: stamps the day after a moment; false: ends a stamp that is being shown

    Ref<ItemIcon_New> itemIcon_New;
    Ref<SceneObject> Go_AttainCheck, EFF_Stamp;
    Ref<Text> Text_Days;

    ListItem_Event_Clickable() : Component(Steps::None) {}
};
