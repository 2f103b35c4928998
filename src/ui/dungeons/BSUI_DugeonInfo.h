// The panel of the dungeon that the player is in: its remaining time, its floor and goals, and the way out.
//
// Times are stored as the end in the server's clock. Each countdown calls a function of this class once a second, which
// has the same name as the timer.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/Forward.h"

class Image;
class Listitem_BSUI_BossRaidRank;
class Text;
class UICon_Confirm_PartyDungeon_Reward;
enum class Enum_DungeonType : int32_t;
enum class enum_MapType : int32_t;

// The kind of exit button that the minimaps offer on a map.
enum class MapExit { None, Dungeon, TimedDungeon, Alliance };

class BSUI_DugeonInfo : public Component {
public:
    void Stop_DungeonTime();
    void AllOffDungeonCon();

    // Shows the view for the player's map and starts its countdown. Views() has the table of all maps.
    void MapCheck();
    static MapExit ExitOf(enum_MapType type);
    void SetDungeonTime(); // shows the basic time and the charged time of a dungeon

    // --- News from the server. The game's state has the new values already when these are called.
    void MapCheck_Party();       // the time limit of the party dungeon is known now
    void PartyDungeonWon();      // the party has won and leaves in a few seconds
    void TimeDungeonOutResult(); // the player is leaving: stops the countdowns
    void InfinityTowerTimeOff(); // the floor of the tower is won: its countdown stops
    void InfinityDungeonClear(); // the player has seen the floor's reward
    void CastleTimeUpdate();     // the start and the end of the castle battle have changed
    void CastleTimeOff();        // the battle is over: its countdown stops
    void CastleRankingUpdate();
    void MunpaRaidTextSet(int type); // type: as in SP_MUNPA_RAID_TIME_INFO; the clan waits for its boss, or fights it
    void DPSUI_SwitchToState(int state); // state: a value of DamageContest; begins its countdown, unless that runs
    void BossRaidUpdate();               // the times of the raid have changed
    void ShowRaidRanking(const SP_BOSS_RAID_PROCESS& packet);
    void Set_RankingDungeonCurRound();
    void Set_RankingDungeonRemainNPCCount();
    void RankingDungeonIdleTimeCheck(); // starts the countdown to the next wave
    void CooperatePointUpdate(int iMaxPoint, int iCurrentPoint);
    void ShowAnarchyScore(int score, int rank);
    void CooperateBossSummon(int iBossMaxCount, int iBossCurrentCount);
    // What a hunting ground still holds of its money, in percent, and how much of it the player has taken today.
    // iCoinType: a value of enum_CoinType.
    void UpdateWorldHuntRemainCount(int iRemainder, int iCoinType);
    void UpdateWorldHuntLimitCount(int iLimit, int iLimitMax, int iCoinType);
    void UpdateForsakenLand_CurFloorText();
    void Update_ForsakenLand_ScoreText();
    void Update_ForsakenLand_Gauge(float fGaugeFill); // fGaugeFill: from 0 to 1
    struct FloorsBeside {
        int Left, Right; // the floors to which the two buttons lead, counted from 0; -1: none
    };
    static FloorsBeside SetForsakenFloorValue(int iCurFloor); // finds them, and sets nothing; iCurFloor: from 0
    enum LandButton { LeftButton = -1, RightButton = 1 };     // the two buttons that lead to the other floors
    int AskedFloor() const; // the floor to which the button that was pressed last leads

    // --- Buttons
    void ClickTimeDungeonOut();
    // Asks whether to leave the dungeon, before the player enters another place; false when he is in no dungeon.
    static bool AsksToLeave();
    void ClickQuestDungeonOut();
    void ClickNextInfinityDungeon();
    void ClickRetryInfinityDungeon();
    void CastleMapOut();
    void ClickCastleRanking();
    void ClickForsakenLandRanking();
    void ClickForsakenLand_NextFloor(LandButton button);
    void Click_DPSDungeon_RankingList();
    void ClickAnarchyRanking();

    // --- How much time is left: all times of this panel, and of those beside it, are written by WriteTime
    static void WriteTime(const Ref<Text>& label, int64_t seconds, const Color& color = Color::White); // "9분 10초"
    static void WriteTime(const Ref<Text>& label, int64_t seconds, const std::string& text,
                          const Color& color = Color::White);
    static void WriteTimeOrDash(const Ref<Text>& label, int64_t seconds); // a red dash when no time is left
    static void Dash(const Ref<Text>& label) { Write(label, "-", Color::Red); }

    // --- Called every second by a countdown
    void DungeonTimeProcess();
    void MunpaDungeonTimeProcess();
    void IE_DungeonTimeProcess_Daily();
    void PartyDungeonTimeProcess();
    void InfinityTowerTimeProcess();
    void LawnesslessDungeonTimeProcess();
    void RankingDungeonTimeProcess();
    void RankingDungeonIdleTimeProcess();
    void CooperateDungeonTimeProcess();
    void DPSDungeonTimeProcess_IDLE();
    void DPSDungeonTimeProcess_Progressing();
    void DPSDungeonQuitTimeProcess_Progressing();
    void BossRaidDungeonTimeProcess(); // all phases of the raid
    void MunpaRaidTimeProcess();
    void MunpaRaidDungeonTimeProcess();
    void CastleTimeProcess();
    void ForsakenLandDungeonTimeProcess();

    // --- Leaving a dungeon
    void TimeDungeonOut();
    void TimeDungeonOut_Daily(); // the time is over: only ends the countdown, as the server moves the player out

    Ref<SceneObject> DungeonCon, BasicTimeCon, ChargeTimeCon, LimitTimeCon, NoPotionsCon, NextButtonCon, RetryButtonCon;
    Ref<Text> Text_BasicTimeT, Text_BasicTime, Text_ChargeTime, Text_LimitTimeT, Text_LimitTime;
    bool InfinityClear = false;     // the tower's floor is won
    Enum_DungeonType DungeonType{}; // Dungeon or Daily, which share a kind of map

    Ref<UICon_Confirm_PartyDungeon_Reward> PartyDungeonReward;

    Ref<SceneObject> CooperateDungeonCon, CooperateGageCon, CooperateBossCon;
    Ref<Image> Image_CooperateGage;
    Ref<Text> Text_CooperateBossCount, Text_CooperateComment;
    bool _bCooperateClear = false; // all bosses of the cooperative dungeon are dead

    Ref<SceneObject> LawnesslessDungeonCon;
    Ref<Text> Text_LawnesslessCurrentScore, Text_LawnesslessCurrentRank;

    Ref<SceneObject> MunpaRaidCon;
    Ref<Text> Text_MunpaRaidTimeTitle, Text_MunpaRaidTime, Text_MunpaRaidGoal;

    Ref<SceneObject> BossRaidDungeonCon;
    // Its lines: a victory, the time, the number of players, the rule, and the titles of the ranks.
    Ref<SceneObject> Line_RaidWon, Line_RaidTime, Line_RaidCount, Line_RaidRule, Line_RaidOwn, Line_RaidOthers;
    Ref<Text> Text_BossRaidRemainTimeT, Text_BossRaidRemainTime, Text_BossRaidHeadCount;
    Ref<Text> Text_BossRaidRule;                          // the special rule on this floor of the raid
    List<Ref<Listitem_BSUI_BossRaidRank>> _ListItem_Rank; // the player's own rank comes first

    Ref<SceneObject> DPSDungeonCon;
    Ref<Text> Text_Score;

    Ref<SceneObject> RankingDungeonCon, RankingDungeonTimeCon, RankingDungeonMonsterCon;
    Ref<Text> Text_RankingDungeonRound, Text_RankinDungeonTime, Text_RankinDungeonTimeT, Text_RankinDungeonRemainNPC;

    Ref<SceneObject> ExitButton, QuestDungeonExitButton;

    Ref<SceneObject> _CastleCon, _CastleDefenseCon, _CastlePointCon, _CastleRankingCon, _CastleRankingViewBtn;
    Ref<Text> _Text_CastleLimitTimeT, _Text_CastleLimitTime, _Text_CastleDefenseT, _Text_CastleDefense,
        _Text_CastlePointT, _Text_CastlePoint, _Text_CastleRankingT, _Text_CastleRanking;
    // These announcements before the battle still have to be made.
    bool _bFirstCastleAlarm = false, _bSecondCastleAlarm = false;

    Ref<SceneObject> _WorldHuntGoodsInfoCon;
    Ref<Image> _Image_Remainder, _Image_Limit;
    Ref<Text> _Text_Remainder, _Text_Limit;

    Ref<SceneObject> _ForsakenLandInfoCon, _ForsakenLandMoveFloorButtonCon;
    Ref<Text> Text_ForsakenLand_Score, Text_ForsakenLand_CurFloor_Title, Text_ForsakenLand_InfoDesc,
        Text_ForsakenLand_NextFloor_Left, Text_ForsakenLand_NextFloor_Right, Text_ForsakenLand_Floor;
    Ref<Image> Image_ForsakenLand_Gauge;
    LandButton iClick_ForsakenLand_NextFloorType = RightButton; // the button that was pressed last

    std::optional<int> _prevDpsState; // the state of the damage contest that is shown; none: the next one is shown anew
    int _idleLastShown = -1;          // the last number of waiting seconds that was shown; -1: none yet
    bool _quitZeroShown = false;      // the countdown to leaving has shown 0

    BSUI_DugeonInfo() : Component(Steps::None) {}

private:
    // What the panel needs for one kind of map.
    struct View {
        void (BSUI_DugeonInfo::*Show)() = nullptr; // shows the view and starts its countdown
        MapExit Exit = MapExit::None;
        const char* Question = nullptr; // the key of the question before leaving; null if Leave asks for itself
        void (BSUI_DugeonInfo::*Leave)() = nullptr; // called by the exit button
    };
    static const std::map<enum_MapType, View>& Views();
    static const View* ViewOf(enum_MapType type);
    static const View* WayOut(); // the view of the player's map; null if there is nothing to leave

    static uint32_t Left(uint32_t end); // the remaining seconds until that time; 0 when it has passed
    static void Write(const Ref<Text>& label, const std::string& text, const Color& color = Color::White);

    void ShowPanel();                                          // with a note where potions can't be drunk
    void Begin(std::initializer_list<Ref<SceneObject>> parts); // shows only these parts
    void StartTimer(std::string_view process, float first = 0);
    void EndTimer(std::string_view process, const Ref<Text>& label);
    // Shows the next second of a countdown. False when it has ended.
    bool Tick(uint32_t end, std::string_view process, const Ref<Text>& label);
    // Ask and AskWhether ask before the player leaves. Ask then waits for the server's answer and leads the player on
    // to the place where he wanted to go.
    void Ask(const std::string& text, void (BSUI_DugeonInfo::*agreed)(), const std::string& notes = "");
    void AskWhether(const std::string& text, const std::function<void()>& agreed, const std::string& notes = "");

    // --- The views of the maps, each with its countdown
    void ShowBossArea(); // this view and the next one are shown in the panel BSUI_TimeOut
    void ShowClanWar();
    void ShowTraining();
    void ShowTimeDungeon();
    void ShowPartyDungeon();
    void MapCheck_Daliy();
    void ShowQuestDungeon();
    void ShowClanDungeon();
    void MapCheck_Infinity();
    void MapCheck_CooperateDungeon();
    void MapCheck_LawnesslessDungeon();
    void MapCheck_MunpaRaid();
    void MapCheck_BossRaidDungeon();
    void MapCheck_DPSDungeon();
    void MapCheck_CastleMap();
    void MapCheck_RankingDungeon();
    void MapCheck_MunpaRaidDungeon();
    void MapCheck_WorldHunting();
    void MapCheck_ForsakenLand();

    bool KnowsDungeon() const; // whether the table of dungeons with a basic time contains this one
    static bool HasTimeLeft(); // of the basic or the charged time
    void ShowDungeonTime();
    void CountDungeon(void (BSUI_DugeonInfo::*timeOff)());
    void TimeOff();
    void MunpaDungeonTimeOff();
    void TimeDungeonOutResult_Daily();
    void AskForTimeDungeon();
    void AskForParty();
    void AskForTower();
    void AskForCastle();
    void AskForCooperateDungeon();
    void AskForBossRaid();
    void ConfirmDailyOut();
    void PlayerDungeonOut_Daily();
    void PartyOut();
    void EnterTower(int action); // TowerAction
    void TowerOut();
    void ClanRaidOut();
    void BossRaidOut();
    void MunpaDungeonOut();
    void CastleOut();
    void WorldHuntOut();
    void QuestDungeonOut();

    // --- The boss raid: one countdown runs through its phases, and each phase says when the next one begins
    enum class RaidPhase { Gathers, Fights, Leaves } raidPhase{};
    void StartRaidTime();
    void ShowGathering(); // the time until the boss comes
    void BossRaidTimeProcess();
    void BossRaidExitTimeProcess();
    void ShowRaidLines(const char* unitKey); // unitKey: of the word behind the number of players
    void BossRaidTimeOff();
    void DPSTimeOff();
    void ShowScore();
    void ShowWorldHuntMessage(const char* key, int coinType);
};
