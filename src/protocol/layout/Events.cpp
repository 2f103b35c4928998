// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Events.h"

static_assert(sizeof(stRankingInfo) == 112 && offsetof(stRankingInfo, i32rank) == 0 &&
              offsetof(stRankingInfo, _i32lastrank) == 4 && offsetof(stRankingInfo, dwcharunique) == 8 &&
              offsetof(stRankingInfo, _wUserName) == 12 && offsetof(stRankingInfo, m_byJob) == 54 &&
              offsetof(stRankingInfo, dwGuildunique) == 56 && offsetof(stRankingInfo, _wGuildName) == 60 &&
              offsetof(stRankingInfo, _i32score) == 104 && offsetof(stRankingInfo, _i32lastscore) == 108);
static_assert(sizeof(EventInfo_1) == 32 && offsetof(EventInfo_1, uEUnique) == 0 &&
              offsetof(EventInfo_1, uStartTime) == 4 && offsetof(EventInfo_1, uEndTime) == 8 &&
              offsetof(EventInfo_1, m_byType) == 12 && offsetof(EventInfo_1, dwProgressInfo) == 16 &&
              offsetof(EventInfo_1, dwRewardInfo) == 20 && offsetof(EventInfo_1, iVar1) == 24 &&
              offsetof(EventInfo_1, iVar2) == 28);
static_assert(sizeof(EventInfo_2) == 24 && offsetof(EventInfo_2, uEUnique) == 0 &&
              offsetof(EventInfo_2, m_byType) == 4 && offsetof(EventInfo_2, iVar1) == 8 &&
              offsetof(EventInfo_2, iVar2) == 12 && offsetof(EventInfo_2, iVar3) == 16 &&
              offsetof(EventInfo_2, bReward) == 20);
static_assert(sizeof(EventInfo_3) == 48 && offsetof(EventInfo_3, uEUnique) == 0 &&
              offsetof(EventInfo_3, uStartTime) == 4 && offsetof(EventInfo_3, uEndTime) == 8 &&
              offsetof(EventInfo_3, m_byEventType) == 12 && offsetof(EventInfo_3, iVar1) == 16 &&
              offsetof(EventInfo_3, iVar2) == 20 && offsetof(EventInfo_3, iVar3) == 24 &&
              offsetof(EventInfo_3, iVar4) == 28 && offsetof(EventInfo_3, m_byRewardType) == 32 &&
              offsetof(EventInfo_3, iRewardVar1) == 36 && offsetof(EventInfo_3, iRewardVar2) == 40 &&
              offsetof(EventInfo_3, bReward) == 44);
static_assert(sizeof(EventInfo_4) == 16 && offsetof(EventInfo_4, i16RewardType) == 0 &&
              offsetof(EventInfo_4, i32RewardIndex) == 4 && offsetof(EventInfo_4, i32RewardValue) == 8 &&
              offsetof(EventInfo_4, i16Padding) == 12);
static_assert(sizeof(stEventReward) == 16 && offsetof(stEventReward, i32RewardIndex) == 0 &&
              offsetof(stEventReward, i32RewardItem) == 4 && offsetof(stEventReward, i32RewardValue) == 8 &&
              offsetof(stEventReward, i32RewardState) == 12);
static_assert(sizeof(stPlayYutEventInfo) == 32 && offsetof(stPlayYutEventInfo, _i32Eventunique) == 0 &&
              offsetof(stPlayYutEventInfo, _ui32StartTime) == 4 && offsetof(stPlayYutEventInfo, _ui32EndTime) == 8 &&
              offsetof(stPlayYutEventInfo, _i32CompletedCount) == 12 &&
              offsetof(stPlayYutEventInfo, _i32Progress) == 16 &&
              offsetof(stPlayYutEventInfo, _i32SelectReward) == 20 &&
              offsetof(stPlayYutEventInfo, _i32BasicChallenge) == 24 &&
              offsetof(stPlayYutEventInfo, _i32AddChallenge) == 28);
static_assert(sizeof(stHuntEventClient) == 80 && offsetof(stHuntEventClient, stReward) == 0 &&
              offsetof(stHuntEventClient, stScore) == 16);
static_assert(sizeof(stHuntScoreEvent) == 64 && offsetof(stHuntScoreEvent, dwID) == 0 &&
              offsetof(stHuntScoreEvent, dwReachedTime) == 4 && offsetof(stHuntScoreEvent, i64Score) == 8 &&
              offsetof(stHuntScoreEvent, wcName) == 16 && offsetof(stHuntScoreEvent, wPadding) == 58 &&
              offsetof(stHuntScoreEvent, dwPadding) == 60);
static_assert(sizeof(stSeasonPassSendInfo) == 36 && offsetof(stSeasonPassSendInfo, _i32SeasonPassActive) == 0 &&
              offsetof(stSeasonPassSendInfo, _i32Level) == 4 && offsetof(stSeasonPassSendInfo, _i32Exp) == 8 &&
              offsetof(stSeasonPassSendInfo, _bGradeActive) == 12 && offsetof(stSeasonPassSendInfo, _bReward) == 24);
static_assert(sizeof(stSeasonPassQuestSendInfo) == 12 && offsetof(stSeasonPassQuestSendInfo, _i32QuestIndex) == 0 &&
              offsetof(stSeasonPassQuestSendInfo, _i32Value) == 4 && offsetof(stSeasonPassQuestSendInfo, _bClear) == 8);
static_assert(sizeof(CP_EventList) == 12);
static_assert(
    sizeof(SP_EventList) == 8576 && offsetof(SP_EventList, m_NewUser7) == 12 &&
    offsetof(SP_EventList, m_NewUser7_Reward) == 44 && offsetof(SP_EventList, m_AccessSum) == 380 &&
    offsetof(SP_EventList, m_AccessSumRewardItemList) == 412 && offsetof(SP_EventList, m_TodaysBuffList) == 700 &&
    offsetof(SP_EventList, m_AttendInfo) == 1020 && offsetof(SP_EventList, m_AttendRewardInfo) == 1052 &&
    offsetof(SP_EventList, m_SevenDayMissionInfo) == 1868 && offsetof(SP_EventList, m_SevenDayMission_Reward) == 1900 &&
    offsetof(SP_EventList, m_SevenDayMission_AchieveReward) == 3580 &&
    offsetof(SP_EventList, m_NewYearBingoInfo) == 3748 && offsetof(SP_EventList, m_NewYearBingoCumuInfo) == 3796 &&
    offsetof(SP_EventList, m_NewYearBingoCellInfo) == 4084 && offsetof(SP_EventList, m_NewYearBingoLineInfo) == 4684 &&
    offsetof(SP_EventList, m_ExchangeEvent) == 4972 && offsetof(SP_EventList, m_ExchangeProductList) == 5004 &&
    offsetof(SP_EventList, m_DrawEvent) == 5724 && offsetof(SP_EventList, m_DrawEventList) == 5756 &&
    offsetof(SP_EventList, m_AccumulatePaymentEvent) == 5900 &&
    offsetof(SP_EventList, m_AccumulatePayment_RewardList) == 5932 &&
    offsetof(SP_EventList, m_AttendanceEvent) == 6172 && offsetof(SP_EventList, m_AttendanceEvent_Reward) == 6204 &&
    offsetof(SP_EventList, m_LevelUpEventData) == 6540 && offsetof(SP_EventList, m_LevelUpEventData_Reward) == 6572 &&
    offsetof(SP_EventList, _wcLevelUpCharName) == 6956 && offsetof(SP_EventList, _padding) == 6998 &&
    offsetof(SP_EventList, stPlayYutEvent) == 7000 && offsetof(SP_EventList, _SpecialAtt7DaysUserInfo) == 7032 &&
    offsetof(SP_EventList, _SpecialAtt7DaysUserRewardItemList) == 7064 &&
    offsetof(SP_EventList, _ReturnUserInfo) == 7400 && offsetof(SP_EventList, _ReturnUserRewardItemList) == 7432 &&
    offsetof(SP_EventList, _RockPaperScissorsUserInfo) == 7768 &&
    offsetof(SP_EventList, _RockPaperScissorsRewardList) == 7800 && offsetof(SP_EventList, _PayBackEventInfo) == 7976 &&
    offsetof(SP_EventList, m_RouletteEventData) == 8008 && offsetof(SP_EventList, _ContributionEventData) == 8040 &&
    offsetof(SP_EventList, _HuntUserReward) == 8072 && offsetof(SP_EventList, _HuntMunpaReward) == 8232 &&
    offsetof(SP_EventList, _HuntServerReward) == 8392 && offsetof(SP_EventList, _i64CharScore) == 8552 &&
    offsetof(SP_EventList, _i64MunpaScore) == 8560 && offsetof(SP_EventList, _i64ServerScore) == 8568);
static_assert(sizeof(CP_Event) == 24 && offsetof(CP_Event, iEventType) == 12 &&
              offsetof(CP_Event, iRewardOrder) == 16 && offsetof(CP_Event, uEUnique) == 20);
static_assert(sizeof(SP_Event) == 28 && offsetof(SP_Event, iResult) == 12 && offsetof(SP_Event, iType) == 16 &&
              offsetof(SP_Event, iValue) == 20 && offsetof(SP_Event, uEUnique) == 24);
static_assert(sizeof(CP_Attend) == 12);
static_assert(sizeof(SP_Attend) == 28 && offsetof(SP_Attend, m_iResult) == 12 && offsetof(SP_Attend, m_iAttend) == 16 &&
              offsetof(SP_Attend, m_iAttend_Continuous) == 20 &&
              offsetof(SP_Attend, m_iAttend_Continuous_Reward) == 24);
static_assert(sizeof(SP_Event_Process) == 24 && offsetof(SP_Event_Process, iType) == 12 &&
              offsetof(SP_Event_Process, iVar) == 16 && offsetof(SP_Event_Process, uEUnique) == 20);
static_assert(sizeof(CP_RestoreEvent_Process) == 32 && offsetof(CP_RestoreEvent_Process, m_iType) == 12 &&
              offsetof(CP_RestoreEvent_Process, m_wCategorie_1) == 16 &&
              offsetof(CP_RestoreEvent_Process, m_wCategorie_2) == 18 &&
              offsetof(CP_RestoreEvent_Process, m_iRequestPageNum) == 20 &&
              offsetof(CP_RestoreEvent_Process, u64ItemUnique) == 24);
static_assert(sizeof(SP_RestoreEvent_Process) == 20 && offsetof(SP_RestoreEvent_Process, m_iType) == 12 &&
              offsetof(SP_RestoreEvent_Process, m_iResult) == 16);
static_assert(sizeof(SP_RestoreEvent_List) == 664 && offsetof(SP_RestoreEvent_List, m_iCurPage) == 12 &&
              offsetof(SP_RestoreEvent_List, m_iLastPage) == 16 && offsetof(SP_RestoreEvent_List, ItemLiveData) == 24);
static_assert(sizeof(SP_Quiz_State) == 20 && offsetof(SP_Quiz_State, m_iState) == 12 &&
              offsetof(SP_Quiz_State, m_iTime) == 16);
static_assert(sizeof(CP_Quiz_Move) == 16 && offsetof(CP_Quiz_Move, m_iType) == 12);
static_assert(sizeof(SP_Quiz_Move) == 20 && offsetof(SP_Quiz_Move, m_iResult) == 12 &&
              offsetof(SP_Quiz_Move, m_iQuizCount) == 16);
static_assert(sizeof(SP_Quiz) == 224 && offsetof(SP_Quiz, m_iCurrentQuiz) == 12 &&
              offsetof(SP_Quiz, m_iQuizCount) == 16 && offsetof(SP_Quiz, m_iTime) == 20 &&
              offsetof(SP_Quiz, m_strQuizContents) == 24);
static_assert(sizeof(SP_Quiz_Result) == 20 && offsetof(SP_Quiz_Result, m_iResult) == 12 &&
              offsetof(SP_Quiz_Result, m_iTime) == 16);
static_assert(sizeof(SP_AUCTION_STATE) == 16 && offsetof(SP_AUCTION_STATE, iState) == 12);
static_assert(sizeof(CP_AUCTION) == 16 && offsetof(CP_AUCTION, iAuctionIndex) == 12);
static_assert(sizeof(SP_AUCTION) == 16 && offsetof(SP_AUCTION, iResult) == 12);
static_assert(sizeof(AuctionBuyer) == 48 && offsetof(AuctionBuyer, dwPrizeTime) == 0 &&
              offsetof(AuctionBuyer, wcName) == 4 && offsetof(AuctionBuyer, wPadding) == 46);
static_assert(sizeof(SP_OLDER_EVENTS) == 384 && offsetof(SP_OLDER_EVENTS, m_GrowPackage) == 12 &&
              offsetof(SP_OLDER_EVENTS, uAuction) == 76 && offsetof(SP_OLDER_EVENTS, iAuctionState) == 80 &&
              offsetof(SP_OLDER_EVENTS, iCurrentBuyer) == 84 && offsetof(SP_OLDER_EVENTS, iParticipate) == 88 &&
              offsetof(SP_OLDER_EVENTS, dwEndTimestamp) == 92 && offsetof(SP_OLDER_EVENTS, stBuyerInfo) == 96);
static_assert(sizeof(CP_SEASONPASS_INFO) == 16 && offsetof(CP_SEASONPASS_INFO, i32SeasonPassIndex) == 12);
static_assert(sizeof(SP_SEASONPASS_INFO) == 52 && offsetof(SP_SEASONPASS_INFO, _i32Result) == 12 &&
              offsetof(SP_SEASONPASS_INFO, _passInfo) == 16);
static_assert(sizeof(CP_SEASONPASS_REWARD) == 24 && offsetof(CP_SEASONPASS_REWARD, _i32SeasonPassIndex) == 12 &&
              offsetof(CP_SEASONPASS_REWARD, _i32Grade) == 16 && offsetof(CP_SEASONPASS_REWARD, _i32Level) == 20);
static_assert(sizeof(SP_SEASONPASS_REWARD) == 28 && offsetof(SP_SEASONPASS_REWARD, _i32Result) == 12 &&
              offsetof(SP_SEASONPASS_REWARD, _i32SeasonPassIndex) == 16 &&
              offsetof(SP_SEASONPASS_REWARD, _i32Grade) == 20 && offsetof(SP_SEASONPASS_REWARD, _i32Level) == 24);
static_assert(sizeof(CP_SEASONPASS_QUEST_INFO) == 16 && offsetof(CP_SEASONPASS_QUEST_INFO, _i32SeasonPassIndex) == 12);
static_assert(sizeof(SP_SEASONPASS_QUEST_INFO) == 316 && offsetof(SP_SEASONPASS_QUEST_INFO, _i32Result) == 12 &&
              offsetof(SP_SEASONPASS_QUEST_INFO, _questInfo) == 16);
static_assert(sizeof(SP_SEASONPASS_NOTICE) == 16 && offsetof(SP_SEASONPASS_NOTICE, _i32SeasonPassIndex) == 12);
static_assert(sizeof(CP_SEASONPASS_ALL_REWARD) == 16 && offsetof(CP_SEASONPASS_ALL_REWARD, _i32SeasonPassIndex) == 12);
static_assert(sizeof(SP_SEASONPASS_ALL_REWARD) == 32 && offsetof(SP_SEASONPASS_ALL_REWARD, _i32Result) == 12 &&
              offsetof(SP_SEASONPASS_ALL_REWARD, _i32SeasonPassIndex) == 16 &&
              offsetof(SP_SEASONPASS_ALL_REWARD, _bReward) == 20);
static_assert(sizeof(CP_RANKING) == 16 && offsetof(CP_RANKING, _iType) == 12);
static_assert(sizeof(SP_RANKING) == 11328 && offsetof(SP_RANKING, _iType) == 12 &&
              offsetof(SP_RANKING, _myRank) == 16 && offsetof(SP_RANKING, _powerRankList) == 128);
static_assert(sizeof(CP_ROCK_PAPER_SCISSORS) == 16 && offsetof(CP_ROCK_PAPER_SCISSORS, i32UserDecision) == 12);
static_assert(sizeof(SP_ROCK_PAPER_SCISSORS) == 40 && offsetof(SP_ROCK_PAPER_SCISSORS, i32Result) == 12 &&
              offsetof(SP_ROCK_PAPER_SCISSORS, i16UserDecision) == 16 &&
              offsetof(SP_ROCK_PAPER_SCISSORS, i16ServerDecision) == 18 &&
              offsetof(SP_ROCK_PAPER_SCISSORS, i16GameResult) == 20 &&
              offsetof(SP_ROCK_PAPER_SCISSORS, i8WinningStreak) == 22 &&
              offsetof(SP_ROCK_PAPER_SCISSORS, i8ProgressState) == 23 &&
              offsetof(SP_ROCK_PAPER_SCISSORS, i32RemainPoint) == 24 &&
              offsetof(SP_ROCK_PAPER_SCISSORS, i32RewardIndex) == 28 &&
              offsetof(SP_ROCK_PAPER_SCISSORS, i32RewardValue) == 32 &&
              offsetof(SP_ROCK_PAPER_SCISSORS, i32RefreshFlag) == 36);
static_assert(sizeof(SP_ROCK_PAPER_SCISSORS_BROADCAST) == 64 &&
              offsetof(SP_ROCK_PAPER_SCISSORS_BROADCAST, i32ServerGroup) == 12 &&
              offsetof(SP_ROCK_PAPER_SCISSORS_BROADCAST, i32WinningCnt) == 16 &&
              offsetof(SP_ROCK_PAPER_SCISSORS_BROADCAST, wcName) == 20);
static_assert(sizeof(CP_ROULETTE_PROCESS) == 36 && offsetof(CP_ROULETTE_PROCESS, ui32BetCostArr) == 12);
static_assert(sizeof(SP_ROULETTE_PROCESS) == 48 && offsetof(SP_ROULETTE_PROCESS, i32Result) == 12 &&
              offsetof(SP_ROULETTE_PROCESS, i8ConfirmedRouletteNumberArr) == 16 &&
              offsetof(SP_ROULETTE_PROCESS, i16SelectedRouletteNumber) == 34 &&
              offsetof(SP_ROULETTE_PROCESS, i16FreeTryRemainCount) == 36 &&
              offsetof(SP_ROULETTE_PROCESS, i16PaidTryRemainCount) == 38 &&
              offsetof(SP_ROULETTE_PROCESS, i32Balance) == 40 && offsetof(SP_ROULETTE_PROCESS, i32RewardCnt) == 44);
static_assert(sizeof(SP_EVENT_HUNT_RANK) == 3216 && offsetof(SP_EVENT_HUNT_RANK, i32Result) == 12 &&
              offsetof(SP_EVENT_HUNT_RANK, stCharRankList) == 16 &&
              offsetof(SP_EVENT_HUNT_RANK, stMunpaRankList) == 2416);
static_assert(sizeof(SP_CHECK_REVIEW_REWARD) == 16 && offsetof(SP_CHECK_REVIEW_REWARD, _i32RewardResult) == 12);
static_assert(sizeof(CP_REVIEW_REWARD) == 12);
static_assert(sizeof(SP_REVIEW_REWARD) == 16 && offsetof(SP_REVIEW_REWARD, _i32Result) == 12);
