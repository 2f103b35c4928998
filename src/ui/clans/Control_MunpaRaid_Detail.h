// The boss that the clan has called: what it is, how long it stays, what it leaves, and the way to it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class Text;

class Control_MunpaRaid_Detail : public Component {
public:
    void Setting(int _i32BossIndex, int difficulty); // shown only for a boss that the table has
    void Click_DropList();
    void TimeLimit(); // each second

    Ref<Text> Text_Name, Text_LimitTime, Text_TargetExpain;
    List<Ref<SceneObject>> ItemIcon_Parents;
    List<Ref<ItemIcon_New>> ItemIcon_News;
    Ref<SceneObject> Button_Join;
    int i32CurBossIndex = 0;

    Control_MunpaRaid_Detail() : Component(Steps::None) {}

private:
    bool ShowTime(); // false when it is over
};
