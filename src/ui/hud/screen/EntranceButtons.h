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
    // --- What comes next at the castle
    void SetCastleQuickTime();     // begins to count, when there is something ahead
    void CastleQuickTimeProcess(); // each second
    void CastleQuickTimeOff();
    void ClickCastleOpen();                        // the window that has something to show now
    void CastleOpen(int uicon);                    // that window, or the taxes while castles are switched off
    void SetCastleWarpActive(int castle, bool on); // its button offers the way there

    // --- The days until the next siege: of the own castle, or of the one that servers fight for
    void CastleDday(bool on);
    void CastleDdayProcess();
    void CastleDdayTimeOff();
    void WorldCastleDday(bool on);
    void WorldCastleDdayProcess();
    void WorldCastleDdayTimeOff();
    void ClickWorldCastleDday();

    // --- The raid against a boss
    void Set_BossRaidEnteranceTime();
    void BossRaidEnteranceTimeProcess();
    void BossRaidEnteranceTimeOff();
    void ClickBossRaid();

    // --- Hunting grounds that several servers share
    void SetUnionEnteranceTime(int type, uint32_t start, uint32_t end); // of the ground with that number, from 1
    void ClickUnionDungeon();
    bool unionCoRunning() const { return unionEntrance.IsRunning(); } // its entrance is announced or shown

    // --- The boss that the clans of all servers fight, and what the menu can't open on their server
    void OnWorldBossUI(int npcIndex, float maxHp, float curHp);
    void OffWorldBossUI();
    void WorldBlockSetting(); // finds those entries
    void OnWorldServerUIBlock(bool isWorldServer);
    bool StaysBehind(enum_UICon uicon); // that window works on the player's own server only, and he isn't there

    Ref<SceneObject> Button_CastleOpen, _CastleWarpCon, _WorldCastleDday, Button_BossRaid, Button_Union,
        _Obj_WorldBangPaBoss_HP;
    Ref<Text> _TextCastleQuickTitle, _TextCastleQuickTime, _TextCastleDday_Title, _Text_WorldCastleDday,
        Text_BossRaidTime, Text_UnionText, Text_UnionTime, _Text_BossName, _Text_HP_Per;
    Ref<Image> _Image_WorldBoss_HP;
    Dictionary<int, bool> _Dic_CastleWarp;                                          // by castle: its warp is offered
    uint32_t _uQuickCastleBaseTime = 0, _WorldCastleDdayT = 0, BossRaidRemainT = 0; // seconds until those times
    std::string strCastleQuickTime;                                                 // what the first of them says
    int unionType = 0; // the ground that the button leads to

private:
    Routine CoUnionEnterance(int type, uint32_t start, uint32_t end);
    RunningRoutine unionEntrance;
};
