// Buttons of the main screen for what is open only for some time: sieges, raids, shared hunting grounds and the world
// boss.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"
#include "ui/hud/screen/ScreenPart.h"

class Image;
class SceneObject;
class Text;

class EntranceButtons : public ScreenPart {
public:
    // --- What comes next at the castle
    void SetCastleQuickTime();     // starts the countdown, if a step of the siege is still to come
    void CastleQuickTimeProcess(); // called each second
    void CastleQuickTimeOff();
    void ClickCastleOpen();                        // opens the castle's window that has something to show now
    void CastleOpen(int uicon);                    // opens that window, or the taxes while castles are switched off
    void SetCastleWarpActive(int castle, bool on); // shows or hides the button that leads to that castle

    // --- The banner with the days until a siege: of the castle of the clans, or of that for which servers fight.
    // `on` shows or hides it. It also stays hidden while another button uses its place, or if the siege is over
    void ShowNextSiege(bool on); // of the clans' castle, or else of the other; does nothing if no siege is planned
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
    // Type is the number of the ground, from 1; the times are those of the server's clock.
    void SetUnionEnteranceTime(int type, uint32_t start, uint32_t end);
    void ClickUnionDungeon();
    bool unionCoRunning() const { return unionEntrance.IsRunning(); } // true while the entrance is announced or open

    // --- The boss that the clans of all servers fight, and what the menu can't open on their server
    void OnWorldBossUI(int npcIndex, float maxHp, float curHp);
    void OffWorldBossUI();
    // True if that window works only on the player's own server, and he isn't there.
    static bool StaysBehind(enum_UICon uicon);
    static constexpr Color GreyEntrance{0.6f, 0.6f, 0.6f, 1}; // their icons in the menu there, also for ClosedTile
    void WorldBlockSetting();                                 // finds the buttons of these windows in the menu
    void OnWorldServerUIBlock(bool isWorldServer);            // makes them grey, or bright again

    Ref<SceneObject> Button_CastleOpen, _CastleWarpCon, _WorldCastleDday, Button_BossRaid, Button_Union,
        _Obj_WorldBangPaBoss_HP;
    Ref<Text> _TextCastleQuickTitle, _TextCastleQuickTime, _TextCastleDday_Title, _Text_WorldCastleDday,
        Text_BossRaidTime, Text_UnionText, Text_UnionTime, _Text_BossName, _Text_HP_Per;
    Ref<Image> _Image_WorldBoss_HP;
    Dictionary<int, bool> _Dic_CastleWarp; // by the number of the castle: is the way there offered?
    // Seconds until the next step at the castle, until the next siege, and until the raid can't be entered any more.
    uint32_t _uQuickCastleBaseTime = 0, _WorldCastleDdayT = 0, BossRaidRemainT = 0;
    int unionType = 0; // the number of the hunting ground that the button leads to

private:
    Routine CoUnionEnterance(int type, uint32_t start, uint32_t end);
    RunningRoutine unionEntrance;
};
