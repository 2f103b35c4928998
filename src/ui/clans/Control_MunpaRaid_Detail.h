// One boss of the clan's raids: what calling it costs, what it leaves, and how long it stays.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/enums/Clans.h"

class Control_DropItem;
class ItemIcon_New;
class Text;

class Control_MunpaRaid_Detail : public Component {
public:
    // _i32EnterCheck: 1 it can be called, 2 it is there, 3 neither.
    void Setting(int _i32BossIndex, int _i32RemainSummonCnt, int _i32EnterCheck, int iMunpaLv,
                 RaidProcess_SummonCheck _Type);
    void LockCheck(bool bActive);
    void Click_DropList();
    void TimeLimit(); // each second while it is there

    Ref<Text> Text_Name, Text_LimitTime, Text_TargetExpain, Text_ConsumeCoin, Text_ConsumeGold, Text_RemainSummonCnt;
    List<Ref<SceneObject>> ItemIcon_Parents;
    List<Ref<ItemIcon_New>> ItemIcon_News;
    Ref<SceneObject> Button_Summon, Button_Join, Button_Impossible;
    Ref<::Control_DropItem> Control_DropItem;
    Ref<SceneObject> go_Information, go_Lock;
    int i32CurBossIndex = 0;

    Control_MunpaRaid_Detail() : Component(Steps::None) {}

private:
    void Init_Time(RaidProcess_SummonCheck type, uint32_t limit);
    void TimeOut();
    void ButtonState(int _i32EnterCheck);
};
