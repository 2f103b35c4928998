// Shows the name of a pressed icon beside it until the press ends. All older windows share this one.
#pragma once

#include "engine/Component.h"

class ItemIcon;
class SuhoIcon;
class Text;

class ItemIconSimpleExplain : public Component {
public:
    void ClickItemIcon(const Ref<ItemIcon>& itemIcon);
    void ClickItemIcon(const Ref<SuhoIcon>& SinSuIcon); // a guardian's icon
    void SimpleExplainOff();

    Ref<SceneObject> SimpleExplain;
    Ref<Text> Text_SimpleExplain;

    ItemIconSimpleExplain() : Component(Steps::None) {}

private:
    Routine SimpleExplainOpen(Ref<ItemIcon> itemIcon);
    Routine SimpleExplainOpen(Ref<SuhoIcon> SinSuIcon);
    void PlaceBeside(const Ref<SceneObject>& icon);
};
