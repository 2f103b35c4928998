// The boss that the clan has summoned: its name, how long it stays, its rewards, and the button that leads to it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class Text;

class Control_MunpaRaid_Detail : public Component {
public:
    // Shows that boss, whose difficulty counts from 1. Hides the panel if the table has no such boss.
    void Setting(int _i32BossIndex, int difficulty);
    void Click_DropList();
    void TimeLimit(); // called every second

    Ref<Text> Text_Name, Text_LimitTime, Text_TargetExpain;
    List<Ref<SceneObject>> ItemIcon_Parents;
    List<Ref<ItemIcon_New>> ItemIcon_News;
    Ref<SceneObject> Button_Join;
    int i32CurBossIndex = 0; // the boss that is shown; 0: none

    Control_MunpaRaid_Detail() : Component(Steps::None) {}

private:
    bool ShowTime(); // false once the time is over
};
