// Castle schedules, and entrances that are open for a time.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "engine/Routine.h"
#include "ui/hud/screen/ScreenPart.h"

class Image;
class SceneObject;
class Text;

class EntranceButtons : public ScreenPart {
public:
    void SetCastleQuickTime();
    void CastleQuickTimeProcess();
    void CastleQuickTimeOff();
    void SetCastleWarpActive(int castle, bool on);
    void CastleDday(bool on);
    void CastleDdayProcess();
    void CastleDdayTimeOff();
    void WorldCastleDday(bool on);
    void WorldCastleDdayProcess();
    void WorldCastleDdayTimeOff();
    void Set_BossRaidEnteranceTime();
    void BossRaidEnteranceTimeProcess();
    void BossRaidEnteranceTimeOff();
    void SetUnionEnteranceTime(int type, uint32_t start, uint32_t end);
    void OnWorldBossUI(int npcIndex, float maxHp, float curHp);
    void OffWorldBossUI();
    void OnWorldServerUIBlock(bool isWorldServer);
    void WorldBlockSetting();
    void ClickCastleOpen();
    void CastleOpen(int uicon);
    void ClickBossRaid();
    void ClickUnionDungeon();
    void ClickWorldCastleDday();

    Ref<SceneObject> Button_CastleOpen, _CastleWarpCon, _WorldCastleDday, Button_BossRaid, Button_Union,
        _Obj_WorldBangPaBoss_HP;
    Ref<Text> _TextCastleQuickTitle, _TextCastleQuickTime, _TextCastleDday_Title, _Text_WorldCastleDday,
        Text_BossRaidTime, Text_UnionText, Text_UnionTime, _Text_BossName, _Text_HP_Per;
    Ref<Image> _Image_WorldBoss_HP;
    Dictionary<int, bool> _Dic_CastleWarp; // by castle: its warp is offered
    uint32_t _uQuickCastleBaseTime = 0, _WorldCastleDdayT = 0, BossRaidRemainT = 0;
    std::string strCastleQuickTime;
    bool unionCoRunning = false;
    int unionType = 0;

private:
    Routine CoUnionEnterance(int type, uint32_t start, uint32_t end);
    RunningRoutine unionEntrance;
};
