// The panel of the dungeon that the player is in: its remaining time, its floor and goals, and the way out.
// What all places share comes first. Then each place has a part of its own, which names its source file; the private
// functions follow in the same order.
//
// Times are stored as the end in the server's clock. Each countdown calls a function of this class once a second, which
// has the same name as the timer.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "game/texts/Words.h"
#include "protocol/Forward.h"

class Image;
class Listitem_BSUI_BossRaidRank;
class Text;
class UICon_Confirm_PartyDungeon_Reward;
struct LeavingWay;
enum class Enum_DungeonType : int32_t;
enum class Refresh;
enum class enum_MapType : int32_t;

// The kind of exit button that the minimaps offer on a map.
enum class MapExit { None, Dungeon, TimedDungeon, Alliance };

class BSUI_DugeonInfo : public Component {
public:
    // --- For all places (BSUI_DugeonInfo.cpp)
    // Shows the view for the player's map and starts its countdown. Views() has the table of all maps.
    void MapCheck();
    static MapExit ExitOf(enum_MapType type);
    void Stop_DungeonTime();
    void AllOffDungeonCon();
    // Says what is shown anew with which news, for a static variable beside the part of a place.
    static bool Follows(Refresh what, void (BSUI_DugeonInfo::*refresh)());
    // How much time is left: all times of this panel, and of those beside it, are written by WriteTime.
    static void WriteTime(const Ref<Text>& label, int64_t seconds, const Color& color = Color::White); // "9분"
    static void WriteTime(const Ref<Text>& label, int64_t seconds, const std::string& text,
                          const Color& color = Color::White);
    static void WriteTimeOrDash(const Ref<Text>& label, int64_t seconds); // a red dash when no time is left
    static void Dash(const Ref<Text>& label) { Write(label, NoneText, Color::Red); }

    Ref<SceneObject> DungeonCon, BasicTimeCon, ChargeTimeCon, LimitTimeCon, NoPotionsCon, ExitButton;
    Ref<Text> Text_BasicTimeT, Text_BasicTime, Text_ChargeTime, Text_LimitTimeT, Text_LimitTime;

    // --- Leaving (BSUI_DugeonInfo_Exit.cpp)
    void ClickTimeDungeonOut();
    std::optional<LeavingWay> WayOut(); // how the player's place is left; none if there is nothing to leave
    void TimeDungeonOut();              // asks the server to lead the player out
    void TimeDungeonOutResult();        // he is led out: stops the countdowns

    // --- Quest dungeons (BSUI_DugeonInfo.cpp)
    void ClickQuestDungeonOut();

    Ref<SceneObject> QuestDungeonExitButton;

    // --- Dungeons with a basic and a charged time, such as those of clans (BSUI_DugeonInfo_Times.cpp)
    void SetDungeonTime(); // shows both times
    void DungeonTimeProcess();
    void MunpaDungeonTimeProcess();

    Enum_DungeonType DungeonType{}; // Dungeon or Daily, which share a kind of map

    // --- The daily dungeon (BSUI_DugeonInfo_Times.cpp)
    void IE_DungeonTimeProcess_Daily();
    void TimeDungeonOut_Daily(); // shows that the time is over; the server leads the player out by itself

    // --- The party dungeon (BSUI_DugeonInfo_Runs.cpp)
    void MapCheck_Party();  // its time limit is known now
    void PartyDungeonWon(); // the party has won and leaves in a few seconds
    void PartyDungeonTimeProcess();

    Ref<UICon_Confirm_PartyDungeon_Reward> PartyDungeonReward;

    // --- The tower (BSUI_DugeonInfo_Runs.cpp)
    void InfinityTowerTimeOff(); // the floor is won: its countdown stops
    void InfinityDungeonClear(); // the player has seen the floor's reward
    void InfinityTowerTimeProcess();
    void ClickNextInfinityDungeon();
    void ClickRetryInfinityDungeon();

    Ref<SceneObject> NextButtonCon, RetryButtonCon;

    // --- The lawless zone (BSUI_DugeonInfo_Runs.cpp)
    void ShowAnarchyScore();
    void LawnesslessDungeonTimeProcess();
    void ClickAnarchyRanking();

    Ref<SceneObject> LawnesslessDungeonCon;
    Ref<Text> Text_LawnesslessCurrentScore, Text_LawnesslessCurrentRank;

    // --- Waves (BSUI_DugeonInfo_Runs.cpp)
    void Set_RankingDungeonCurRound();
    void Set_RankingDungeonRemainNPCCount();
    void RankingDungeonIdleTimeCheck(); // starts the countdown to the next wave
    void RankingDungeonTimeProcess();
    void RankingDungeonIdleTimeProcess();

    Ref<SceneObject> RankingDungeonCon, RankingDungeonTimeCon, RankingDungeonMonsterCon;
    Ref<Text> Text_RankingDungeonRound, Text_RankinDungeonTime, Text_RankinDungeonTimeT, Text_RankinDungeonRemainNPC;

    // --- The cooperative dungeon (BSUI_DugeonInfo_Runs.cpp)
    void ShowCommonGauge(); // calls the next two
    void CooperatePointUpdate(int iMaxPoint, int iCurrentPoint);
    void CooperateBossSummon(int iBossMaxCount, int iBossCurrentCount);
    void CooperateDungeonTimeProcess();

    Ref<SceneObject> CooperateDungeonCon, CooperateGageCon, CooperateBossCon;
    Ref<Image> Image_CooperateGage;
    Ref<Text> Text_CooperateBossCount, Text_CooperateComment;

    // --- The damage contest (BSUI_DugeonInfo_Fights.cpp)
    void DPSUI_SwitchToState(int state); // state: a value of DamageContest; begins its countdown, unless that runs
    void DPSDungeonTimeProcess_IDLE();
    void DPSDungeonTimeProcess_Progressing();
    void DPSDungeonQuitTimeProcess_Progressing();
    void Click_DPSDungeon_RankingList();

    Ref<SceneObject> DPSDungeonCon;
    Ref<Text> Text_Score;

    // --- The boss raid (BSUI_DugeonInfo_Fights.cpp)
    void BossRaidUpdate(); // its times have changed
    void ShowRaidRanking(const SP_BOSS_RAID_PROCESS& packet);
    void BossRaidDungeonTimeProcess(); // shows the time of the raid's phase: each has a function below

    Ref<SceneObject> BossRaidDungeonCon;
    // Its lines: a victory, the time, the number of players, and the titles of the ranks.
    Ref<SceneObject> Line_RaidWon, Line_RaidTime, Line_RaidCount, Line_RaidOwn, Line_RaidOthers;
    Ref<Text> Text_BossRaidRemainTimeT, Text_BossRaidRemainTime, Text_BossRaidHeadCount;
    List<Ref<Listitem_BSUI_BossRaidRank>> _ListItem_Rank; // the player's own rank comes first

    // --- Clan raids (BSUI_DugeonInfo_Fights.cpp)
    void MunpaRaidTextSet(int type); // type: as in SP_MUNPA_RAID_TIME_INFO; the clan waits for its boss, or fights it
    void MunpaRaidTimeProcess();
    void MunpaRaidDungeonTimeProcess();

    Ref<SceneObject> MunpaRaidCon;
    Ref<Text> Text_MunpaRaidTimeTitle, Text_MunpaRaidTime, Text_MunpaRaidGoal;

    // --- Castle battles (BSUI_DugeonInfo_Sieges.cpp)
    void CastleTimeUpdate(); // the start and the end of the battle have changed
    void CastleTimeOff();    // the battle is over: its countdown stops
    void CastleRankingUpdate();
    void CastleTimeProcess();
    void CastleMapOut();
    void ClickCastleRanking();

    Ref<SceneObject> _CastleCon, _CastleDefenseCon, _CastlePointCon, _CastleRankingCon, _CastleRankingViewBtn;
    Ref<Text> _Text_CastleLimitTimeT, _Text_CastleLimitTime, _Text_CastleDefenseT, _Text_CastleDefense,
        _Text_CastlePointT, _Text_CastlePoint, _Text_CastleRankingT, _Text_CastleRanking;
    // These announcements before the battle still have to be made.
    bool _bFirstCastleAlarm = false, _bSecondCastleAlarm = false;

    // --- The forsaken land (BSUI_DugeonInfo_Lands.cpp)
    void UpdateForsakenLand_CurFloorText();
    void Update_ForsakenLand_ScoreText();
    void Update_ForsakenLand_Gauge(float fGaugeFill); // fGaugeFill: from 0 to 1
    void ForsakenLandDungeonTimeProcess();
    void ClickForsakenLandRanking();
    struct FloorsBeside {
        int Left, Right; // the floors to which the two buttons lead, counted from 0; -1: none
    };
    static FloorsBeside SetForsakenFloorValue(int iCurFloor); // finds them, and sets nothing; iCurFloor: from 0
    enum LandButton { LeftButton = -1, RightButton = 1 };     // the two buttons that lead to the other floors
    void ClickForsakenLand_NextFloor(LandButton button);

    Ref<SceneObject> _ForsakenLandInfoCon, _ForsakenLandMoveFloorButtonCon;
    Ref<Text> Text_ForsakenLand_Score, Text_ForsakenLand_CurFloor_Title, Text_ForsakenLand_InfoDesc,
        Text_ForsakenLand_NextFloor_Left, Text_ForsakenLand_NextFloor_Right, Text_ForsakenLand_Floor;
    Ref<Image> Image_ForsakenLand_Gauge;

    // --- Hunting grounds shared by several servers (BSUI_DugeonInfo_Lands.cpp)
    // What the ground still holds of its tokens, in percent, and how many of them the player has earned today. He is
    // told when there are no more for him. iCoinType: a value of enum_CoinType.
    void ShowGroundTokens(); // calls the next one
    void UpdateWorldHuntRemainCount(int iRemainder, int iCoinType);
    void ShowTokensToday(); // calls the next one
    void UpdateWorldHuntLimitCount(int iLimit, int iLimitMax, int iCoinType);

    Ref<SceneObject> _WorldHuntGoodsInfoCon;
    Ref<Image> _Image_Remainder, _Image_Limit;
    Ref<Text> _Text_Remainder, _Text_Limit;

    BSUI_DugeonInfo() : Component(Steps::None) {}

private:
    // --- For all places
    // What the panel needs for one kind of map.
    struct View {
        void (BSUI_DugeonInfo::*Show)() = nullptr; // shows the view and starts its countdown
        MapExit Exit = MapExit::None;
        const char* Question = nullptr;                 // the key of the question before leaving
        void (BSUI_DugeonInfo::*Leave)() = nullptr;     // asks the server to lead the player out
        LeavingWay (BSUI_DugeonInfo::*Way)() = nullptr; // in place of these two, where more has to be said
        void (BSUI_DugeonInfo::*Gone)() = nullptr;      // ends what is left of it; called on all maps of other kinds
    };
    static const std::map<enum_MapType, View>& Views();
    static const View* ViewOf(enum_MapType type);

    static uint32_t Left(uint32_t end); // the remaining seconds until that time; 0 when it has passed
    static void Write(const Ref<Text>& label, const std::string& text, const Color& color = Color::White);
    void ShowPanel();                                          // with a note where potions can't be drunk
    void Begin(std::initializer_list<Ref<SceneObject>> parts); // shows only these parts
    void StartTimer(std::string_view process, float first = 0);
    void EndTimer(std::string_view process, const Ref<Text>& label);
    // Shows the next second of a countdown. False when it has ended.
    bool Tick(uint32_t end, std::string_view process, const Ref<Text>& label);

    // --- Leaving
    LeavingWay WayBy(const std::string& question, void (BSUI_DugeonInfo::*leave)());

    // --- Places whose time is shown elsewhere, or that have none, such as quest dungeons
    void ShowBossArea(); // this view and the next one are shown in the panel BSUI_TimeOut
    void ShowClanWar();
    void ShowTraining();
    void ShowQuestDungeon();
    void QuestDungeonOut();

    // --- Dungeons with a basic and a charged time
    void ShowTimeDungeon();
    void ShowClanDungeon();
    bool KnowsDungeon() const; // whether the table of these dungeons contains this one
    static bool HasTimeLeft(); // of the basic or the charged time
    void ShowDungeonTime();
    void CountDungeon(void (BSUI_DugeonInfo::*timeOff)());
    void TimeOff();             // the time is over: the player goes out in a moment
    void MunpaDungeonTimeOff(); // the same, but the server leads him out
    LeavingWay WayOutOfTimeDungeon();
    void MunpaDungeonOut();

    // --- The daily dungeon
    void MapCheck_Daliy();
    void TimeDungeonOutResult_Daily(); // only stops the countdown
    void PlayerDungeonOut_Daily();     // the player wants to go: asks the server to lead him out

    // --- The party dungeon
    void ShowPartyDungeon();
    LeavingWay WayOutOfParty();
    void PartyOut();
    void ForgetPartyTime();

    // --- The tower
    void MapCheck_Infinity();
    bool InfinityClear = false;  // the floor is won
    void EnterTower(int action); // TowerAction
    LeavingWay WayOutOfTower();
    void TowerOut();

    // --- The lawless zone, waves, and the cooperative dungeon
    void MapCheck_LawnesslessDungeon();
    void MapCheck_RankingDungeon();
    void MapCheck_CooperateDungeon();
    LeavingWay WayOutOfCooperateDungeon();
    bool _bCooperateClear = false; // all bosses are dead

    // --- The damage contest
    void MapCheck_DPSDungeon();
    void ShowScore();
    void DPSTimeOff();
    void ContestOut();
    void CloseStartOfContest();       // the question whether to begin
    std::optional<int> _prevDpsState; // the state that is shown; none: the next one is shown anew
    int _idleLastShown = -1;          // the last number of waiting seconds that was shown; -1: none yet
    bool _quitZeroShown = false;      // the countdown to leaving has shown 0

    // --- The boss raid
    void MapCheck_BossRaidDungeon();
    void ShowGathering();           // the time until the boss comes
    void BossRaidTimeProcess();     // the time of the fight
    void BossRaidExitTimeProcess(); // after the fight: the time until everybody must leave
    void ShowRaidLines();
    void WriteRaidCount(const char* unitKey); // how many players fight; each of the first two phases has its own word
    void BossRaidTimeOff();
    LeavingWay WayOutOfBossRaid();
    void BossRaidOut();

    // --- Clan raids
    void MapCheck_MunpaRaid();
    void MapCheck_MunpaRaidDungeon();
    void ClanRaidOut();

    // --- Castle battles
    void MapCheck_CastleMap();
    LeavingWay WayOutOfCastle();
    void CastleOut();

    // --- The forsaken land, and hunting grounds shared by several servers
    void MapCheck_ForsakenLand();
    void AskForLandResult();                                    // if the player has just left the land with points
    void ShowWaysToFloors();                                    // the buttons to the floors that are open
    LandButton iClick_ForsakenLand_NextFloorType = RightButton; // the button that was pressed last
    int AskedFloor() const;                                     // the floor to which it leads
    void MapCheck_WorldHunting();
    void WorldHuntOut();
};
