// The boss that the clan has summoned: its name, how long it stays, its rewards, and the button that leads to it. It
// can also show a boss that may still be summoned, with the price.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class Text;
class _TextData_BangpaRaid;

class Control_MunpaRaid_Detail : public Component {
public:
    // Shows that boss, whose difficulty counts from 1. Hides the panel if the table has no such boss.
    void Setting(int _i32BossIndex, int difficulty);
    // The same for one that isn't summoned. _i32RemainSummonCnt: how often the clan can summon a boss today;
    // _i32EnterCheck: a ClanRaidState.
    void Setting(int _i32BossIndex, int _i32RemainSummonCnt, int _i32EnterCheck);
    void LockCheck(bool bActive); // lays a lock over the panel
    void Click_DropList();
    void TimeLimit(); // called every second

    Ref<Text> Text_Name, Text_LimitTime, Text_TargetExpain;
    List<Ref<SceneObject>> ItemIcon_Parents;
    List<Ref<ItemIcon_New>> ItemIcon_News;
    Ref<SceneObject> Button_Join;
    // --- Only for a boss that isn't summoned; PriceCon holds the three texts
    Ref<SceneObject> PriceCon, Button_Summon, Button_Impossible;
    Ref<Text> Text_ConsumeCoin, Text_ConsumeGold, Text_RemainSummonCnt;
    Ref<SceneObject> go_Information, go_Lock; // all of the panel, and what LockCheck shows in its place
    int i32CurBossIndex = 0;                  // the boss that is shown; 0: none

    Control_MunpaRaid_Detail() : Component(Steps::None) {}

private:
    // Describes the boss, or hides the panel if there is no such one and returns null.
    const _TextData_BangpaRaid* Show(int boss, int difficulty);
    void Init_Time(bool isSummoned, uint32_t limit); // limit: how many seconds a boss stays
    void ButtonState(int _i32EnterCheck);
    bool ShowTime(); // false once the time is over
};
