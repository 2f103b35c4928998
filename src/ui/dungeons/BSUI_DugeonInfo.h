// The panel of the dungeon that the player is in: its time, floor, goals, and the way out.
//
// Times are ends by the server's clock. Each countdown is a repeating call of the operation that carries its name.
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

// The way out that minimaps offer.
enum class MapExit { None, Dungeon, TimedDungeon, Alliance };

class BSUI_DugeonInfo : public Component {
public:
    void Stop_DungeonTime();
    void AllOffDungeonCon();

    // Shows the view of the map that the player is on, and counts its time. (Views has the table.)
    void MapCheck();
    static MapExit ExitOf(enum_MapType type);
    void SetDungeonTime(); // the basic and the charged time of a dungeon

    // --- What the server tells in between. The game's state has the new values already.
    void MapCheck_Party();       // the limit of its dungeon is known now
    void PartyDungeonWon();      // all leave in a moment
    void TimeDungeonOutResult(); // the player is out: nothing counts down any more
    void InfinityTowerTimeOff(); // the floor is won: its time stands still
    void InfinityDungeonClear(); // and its reward was seen
    void CastleTimeUpdate();     // the times of the battle have changed
    void CastleTimeOff();
    void CastleRankingUpdate();
    void MunpaRaidTextSet(int type);     // a clan waits for its boss, or fights it: SP_MUNPA_RAID_TIME_INFO
    void DPSUI_SwitchToState(int state); // DamageContest
    void BossRaidUpdate();               // its times have changed
    void ShowRaidRanking(const SP_BOSS_RAID_PROCESS& packet);
    void Set_RankingDungeonCurRound();
    void Set_RankingDungeonRemainNPCCount();
    void RankingDungeonIdleTimeCheck(); // counts down to the next wave
    void CooperatePointUpdate(int iMaxPoint, int iCurrentPoint);
    void ShowAnarchyScore(int score, int rank);
    void CooperateBossSummon(int iBossMaxCount, int iBossCurrentCount);
    void UpdateWorldHuntRemainCount(int iRemainder, int iCoinType); // percent
    void UpdateWorldHuntLimitCount(int iLimit, int iLimitMax, int iCoinType);
    void UpdateForsakenLand_CurFloorText();
    void Update_ForsakenLand_ScoreText();
    void Update_ForsakenLand_Gauge(float fGaugeFill);
    struct FloorsBeside {
        int Left, Right; // behind these buttons, from 0; -1 for none
    };
    static FloorsBeside SetForsakenFloorValue(int iCurFloor);
    enum LandButton { LeftButton = -1, RightButton = 1 }; // to the floors beside
    int AskedFloor() const;                               // behind the button that was pressed last

    // --- Buttons
    void ClickTimeDungeonOut();
    static bool AsksToLeave(); // before another place can be entered; false when the player is in none
    void ClickQuestDungeonOut();
    void ClickNextInfinityDungeon();
    void ClickRetryInfinityDungeon();
    void CastleMapOut();
    void ClickCastleRanking();
    void ClickForsakenLandRanking();
    void ClickForsakenLand_NextFloor(LandButton button);
    void Click_DPSDungeon_RankingList();
    void ClickAnarchyRanking();

    // --- Each second of a countdown
    void DungeonTimeProcess();
    void MunpaDungeonTimeProcess();
    void IE_DungeonTimeProcess_Daily(); // each frame
    void PartyDungeonTimeProcess();
    void InfinityTowerTimeProcess();
    void LawnesslessDungeonTimeProcess();
    void RankingDungeonTimeProcess();
    void RankingDungeonIdleTimeProcess();
    void CooperateDungeonTimeProcess();
    void DPSDungeonTimeProcess_IDLE();
    void DPSDungeonTimeProcess_Progressing();
    void DPSDungeonQuitTimeProcess_Progressing();
    void BossRaidDungeonTimeProcess();
    void BossRaidTimeProcess();
    void BossRaidExitTimeProcess();
    void MunpaRaidTimeProcess();
    void MunpaRaidDungeonTimeProcess();
    void CastleTimeProcess();
    void ForsakenLandDungeonTimeProcess();

    // --- Ways out
    void TimeDungeonOut();
    void TimeDungeonOut_Daily(); // only ends the counting: the server takes the player out

    Ref<SceneObject> DungeonCon, BasicTimeCon, ChargeTimeCon, LimitTimeCon, NoPotionsCon, NextButtonCon, RetryButtonCon;
    Ref<Text> Text_BasicTimeT, Text_BasicTime, Text_ChargeTime, Text_LimitTimeT, Text_LimitTime;
    // Seconds that are left.
    uint32_t basicRemainT = 0, chargeRemainT = 0, BossRaidRemainT = 0, DPSRemainT = 0, WaveDungeonIdleT = 0;
    uint32_t endTimeStamp = 0;  // of the floor of the tower
    uint32_t partyEnd = 0;      // 0: not known yet
    int iDailyTimer = 0;        // milliseconds
    bool InfinityClear = false; // the floor of the tower is won
    Enum_DungeonType DungeonType{};

    Ref<UICon_Confirm_PartyDungeon_Reward> PartyDungeonReward;

    Ref<SceneObject> CooperateDungeonCon, CooperateGageCon, CooperateBossCon;
    Ref<Image> Image_CooperateGage;
    Ref<Text> Text_CooperateBossCount, Text_CooperateComment;
    bool _bCooperateClear = false; // all bosses are dead

    Ref<SceneObject> LawnesslessDungeonCon;
    Ref<Text> Text_LawnesslessCurrentScore, Text_LawnesslessCurrentRank;

    Ref<SceneObject> MunpaRaidCon;
    Ref<Text> Text_MunpaRaidTimeTitle, Text_MunpaRaidTime, Text_MunpaRaidGoal;

    Ref<SceneObject> BossRaidDungeonCon;
    Ref<Text> Text_BossRaidRemainTimeT, Text_BossRaidRemainTime, Text_BossRaidHeadCount;
    Ref<Text> Text_BossRaidRule;                          // what is different on that step
    List<Ref<Listitem_BSUI_BossRaidRank>> _ListItem_Rank; // the player first

    Ref<SceneObject> DPSDungeonCon;
    Ref<Text> Text_Score;

    Ref<SceneObject> RankingDungeonCon, RankingDungeonTimeCon, RankingDungeonMonsterCon;
    Ref<Text> Text_RankingDungeonRound, Text_RankinDungeonTime, Text_RankinDungeonTimeT, Text_RankinDungeonRemainNPC;

    Ref<SceneObject> ExitButton, QuestDungeonExitButton;

    Ref<SceneObject> _CastleCon, _CastleDefenseCon, _CastlePointCon, _CastleRankingCon, _CastleRankingViewBtn;
    Ref<Text> _Text_CastleLimitTimeT, _Text_CastleLimitTime, _Text_CastleDefenseT, _Text_CastleDefense,
        _Text_CastlePointT, _Text_CastlePoint, _Text_CastleRankingT, _Text_CastleRanking;
    bool _bFirstCastleAlarm = false, _bSecondCastleAlarm = false; // still to be given

    Ref<SceneObject> _WorldHuntGoodsInfoCon;
    Ref<Image> _Image_Remainder, _Image_Limit;
    Ref<Text> _Text_Remainder, _Text_Limit;

    Ref<SceneObject> _ForsakenLandInfoCon, _ForsakenLandMoveFloorButtonCon;
    Ref<Text> Text_ForsakenLand_Score, Text_ForsakenLand_CurFloor_Title, Text_ForsakenLand_InfoDesc,
        Text_ForsakenLand_NextFloor_Left, Text_ForsakenLand_NextFloor_Right, Text_ForsakenLand_Floor;
    Ref<Image> Image_ForsakenLand_Gauge;
    LandButton iClick_ForsakenLand_NextFloorType = RightButton; // that was pressed last
    bool bIsOpenNextMoveBtn_Left = false, bIsOpenNextMoveBtn_Right = false;

    double dailyEnd = 0;         // of the daily dungeon, in real time
    int _idleLastShown = -1;     // the last second of waiting that was shown; -1 none
    bool _quitZeroShown = false; // the time to leave has shown its zero

    BSUI_DugeonInfo() : Component(Steps::None) {}

private:
    // All that a kind of map has here.
    struct View {
        void (BSUI_DugeonInfo::*Show)() = nullptr; // with its time
        MapExit Exit = MapExit::None;
        const char* Question = nullptr;             // before the player leaves; none where Leave asks by itself
        void (BSUI_DugeonInfo::*Leave)() = nullptr; // what the button for the way out does
    };
    static const std::map<enum_MapType, View>& Views();
    static const View* ViewOf(enum_MapType type);
    static const View* WayOut(); // of the map where the player is; null where there is nothing to leave

    static uint32_t Left(uint32_t end); // seconds; 0 when it has passed
    static std::string TimeText(uint32_t seconds);
    static void Write(const Ref<Text>& label, const std::string& text, const Color& color = Color::White);
    static void Dash(const Ref<Text>& label) { Write(label, "-", Color::Red); }

    void Begin(Enum_DungeonType type, std::initializer_list<Ref<SceneObject>> parts); // shows only these
    void StartTimer(std::string_view process, float first = 0);
    void EndTimer(std::string_view process, const Ref<Text>& label);
    // Starts the countdown to an end, unless it has come.
    void CountTo(uint32_t end, std::string_view process, const Ref<Text>& label);
    // A second of it. False when it is over.
    bool Tick(uint32_t end, std::string_view process, const Ref<Text>& label);
    // Before the player leaves. The first one waits for the server to let him go, and then he goes on to where he
    // wanted.
    void Ask(const std::string& text, void (BSUI_DugeonInfo::*agreed)(), const std::string& notes = "");
    void AskWhether(const std::string& text, const std::function<void()>& agreed, const std::string& notes = "");

    // --- The views, each with its time
    void ShowBossArea(); // in a panel beside this one, as the next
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

    bool KnowsDungeon() const; // among those with a basic time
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

    void ShowHeadCount(const char* unitKey);
    void BossRaidTimeOff();
    void DPSTimeOff();
    void ShowScore();
    bool ShowCastlePhase();
    void ArmCastleAlarms();
    void ShowWorldHuntMessage(const char* key, int coinType);
};
