// Buttons of the main screen for what is open only for some time: sieges, raids, shared hunting grounds and the world
// boss.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "engine/Routine.h"
#include "ui/hud/screen/ScreenPart.h"

class Image;
class SceneObject;
class Text;
struct SiegeBanner;

class EntranceButtons : public ScreenPart {
public:
    // --- What comes next at the castle
    void SetCastleQuickTime();     // starts the countdown, if a step of the siege is still to come
    void CastleQuickTimeProcess(); // called each second, until the last step is over
    void CastleQuickTimeOff();
    void ClickCastleOpen();                        // opens the castle's window that has something to show now
    void CastleOpen(int uicon);                    // opens that window, or the taxes while castles are switched off
    void SetCastleWarpActive(int castle, bool on); // shows or hides the button that leads to that castle

    // --- The banner with the days until a siege: of the castle of the clans, or else of that for which servers fight
    // Decides whether it is shown: only if a siege is planned, and neither the way to a castle nor a raid is offered.
    void ShowNextSiege();
    void CastleDdayProcess();      // called each second while the banner is about the clans' castle
    void WorldCastleDdayProcess(); // the same for the other
    void ClickWorldCastleDday();   // tells more of the siege that the banner is about

    // --- The raid against a boss
    void ShowBossRaid(bool isOpen); // its button, to which the banner gives way
    void Set_BossRaidEnteranceTime();
    void BossRaidEnteranceTimeProcess();
    void BossRaidEnteranceTimeOff();
    void ClickBossRaid();

    // --- Hunting grounds that several servers share
    // Type is the number of the ground, from 1; the times are those of the server's clock.
    void SetUnionEnteranceTime(int type, uint32_t start, uint32_t end);
    void ClickUnionDungeon();
    bool unionCoRunning() const { return unionEntrance.IsRunning(); } // true while the entrance is announced or open

    // --- The boss that the clans of all servers fight
    void OnWorldBossUI(int npcIndex, float maxHp, float curHp);
    void OffWorldBossUI();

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
    void ShowWayToCastle(); // if it is offered for any castle, and the player isn't there already
    // The banner for each of the two castles, and the end of its countdown.
    void CastleDday(bool on);
    void CastleDdayTimeOff();
    void WorldCastleDday(bool on);
    void WorldCastleDdayTimeOff();
    void ShowDday(const SiegeBanner& siege, bool on);
    bool CountDday(const SiegeBanner& siege); // writes the time that is left; false if there is none
    const SiegeBanner* shownSiege = nullptr;  // what the banner is about, once it has been shown

    Routine CoUnionEnterance(int type, uint32_t start, uint32_t end);
    RunningRoutine unionEntrance;
};
