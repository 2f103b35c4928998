// Packet records of events, attendance, the season pass and rankings.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t CM_EVENT_LIST = 232;
constexpr uint16_t SM_EVENT_LIST = 233;
constexpr uint16_t CM_EVENT = 234;
constexpr uint16_t SM_EVENT = 235;
constexpr uint16_t CM_ATTEND = 236;
constexpr uint16_t SM_ATTEND = 237;
constexpr uint16_t SM_EVENT_PROCESS = 238;
constexpr uint16_t CM_RESTORE_EVENT_PROCESS = 444;
constexpr uint16_t SM_RESTORE_EVENT_PROCESS = 445;
constexpr uint16_t SM_RESTORE_EVENT_LIST = 446;
constexpr uint16_t SM_QUIZ_STATE = 447;
constexpr uint16_t CM_QUIZ_MOVE = 448;
constexpr uint16_t SM_QUIZ_MOVE = 449;
constexpr uint16_t SM_QUIZ = 450;
constexpr uint16_t SM_QUIZ_RESULT = 451;
constexpr uint16_t SM_AUCTION_STATE = 459;
constexpr uint16_t CM_AUCTION = 460;
constexpr uint16_t SM_AUCTION = 461;
constexpr uint16_t CM_SEASONPASS_INFO = 1012;
constexpr uint16_t SM_SEASONPASS_INFO = 1013;
constexpr uint16_t CM_SEASONPASS_REWARD = 1014;
constexpr uint16_t SM_SEASONPASS_REWARD = 1015;
constexpr uint16_t CM_SEASONPASS_QUEST_INFO = 1016;
constexpr uint16_t SM_SEASONPASS_QUEST_INFO = 1017;
constexpr uint16_t SM_SEASONPASS_NOTICE = 1018;
constexpr uint16_t CM_SEASONPASS_ALL_REWARD = 1019;
constexpr uint16_t SM_SEASONPASS_ALL_REWARD = 1020;
constexpr uint16_t CM_RANKING = 1026;
constexpr uint16_t SM_RANKING = 1027;
constexpr uint16_t SM_CHECK_REVIEW_REWARD = 1041;
constexpr uint16_t CM_REVIEW_REWARD = 1042;
constexpr uint16_t SM_REVIEW_REWARD = 1043;
constexpr uint16_t SM_OLDER_EVENTS = 1310;
constexpr uint16_t CM_ROCK_PAPER_SCISSORS = 1192;
constexpr uint16_t SM_ROCK_PAPER_SCISSORS = 1193;
constexpr uint16_t SM_ROCK_PAPER_SCISSORS_BROADCAST = 1196;
constexpr uint16_t CM_ROULETTE_PROCESS = 1215;
constexpr uint16_t SM_ROULETTE_PROCESS = 1216;
constexpr uint16_t SM_EVENT_HUNT_RANK = 1221;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct stRankingInfo {
    int i32rank = 0;
    int _i32lastrank = 0; // a week ago, as the score below
    uint32_t dwcharunique = 0;
    WText<21> _wUserName;
    uint8_t m_byJob = 0;
    WireGap<1> gap55;
    uint32_t dwGuildunique = 0;
    WText<21> _wGuildName;
    WireGap<2> gap102;
    int _i32score = 0;
    int _i32lastscore = 0;
};

// An event. game/records/EventValues.h tells what its values mean, kind by kind.
struct EventInfo_1 {
    uint32_t uEUnique = 0;
    uint32_t uStartTime = 0;
    uint32_t uEndTime = 0;
    uint8_t m_byType = 0;
    WireGap<3> gap13;
    uint32_t dwProgressInfo = 0;
    uint32_t dwRewardInfo = 0;
    int iVar1 = 0;
    int iVar2 = 0;
};

// A step with its reward, which the client keeps as an EventData_2.
struct EventInfo_2 {
    uint32_t uEUnique = 0;
    int m_byType = 0; // of the reward: an enum_CoinType
    int iVar1 = 0;    // the item
    int iVar2 = 0;    // how many of it, or how much money
    int iVar3 = 0;    // what it needs: seconds, a level, days in a row or lines
    Bool8 bReward;    // it was given
    WireGap<3> gap21;
};

// The same for what has values of its own: missions, things to exchange, bingo.
struct EventInfo_3 {
    uint32_t uEUnique = 0;
    uint32_t uStartTime = 0;
    uint32_t uEndTime = 0;
    uint8_t m_byEventType = 0;
    WireGap<3> gap13;
    int iVar1 = 0;
    int iVar2 = 0;
    int iVar3 = 0;
    int iVar4 = 0;
    uint8_t m_byRewardType = 0;
    WireGap<3> gap33;
    int iRewardVar1 = 0;
    int iRewardVar2 = 0;
    Bool8 bReward;
    WireGap<3> gap45;
};

struct EventInfo_4 {
    int16_t i16RewardType = 0;
    WireGap<2> gap2;
    int i32RewardIndex = 0;
    int i32RewardValue = 0;
    int16_t i16Padding = 0;
    WireGap<2> gap14;
};

struct stEventReward {
    int i32RewardIndex = 0;
    int i32RewardItem = 0;
    int i32RewardValue = 0;
    int i32RewardState = 0; // a HuntReward
};

// The board game.
struct stPlayYutEventInfo {
    int _i32Eventunique = 0;
    uint32_t _ui32StartTime = 0;
    uint32_t _ui32EndTime = 0;
    int _i32CompletedCount = 0; // laps that are done
    int _i32Progress = 0;       // the station, from 0
    int _i32SelectReward = 0;   // what was chosen for this lap; -1 nothing yet
    int _i32BasicChallenge = 0; // throws that are left: the usual ones, and added ones
    int _i32AddChallenge = 0;
};

struct stHuntScoreEvent {
    uint32_t dwID = 0; // a character or a clan
    uint32_t dwReachedTime = 0;
    int64_t i64Score = 0;
    WText<21> wcName;
    uint16_t wPadding = 0;
    uint32_t dwPadding = 0;
};

struct stHuntEventClient {
    stEventReward stReward;
    stHuntScoreEvent stScore;
};

struct stSeasonPassSendInfo {
    Bool32 _i32SeasonPassActive;
    int _i32Level = 0;
    int _i32Exp = 0;
    WireArray<Bool32, 3> _bGradeActive; // the reward tracks that the player has bought
    WireArray<uint32_t, 3> _bReward;    // a bit for each step of them whose reward he has taken
};

struct stSeasonPassQuestSendInfo {
    int _i32QuestIndex = 0;
    int _i32Value = 0;
    Bool32 _bClear;
};

struct CP_EventList : PacketRecord<PROTOCOL::CM_EVENT_LIST, PROTOCOL::SM_EVENT_LIST> {};

struct SP_EventList : PacketRecord<PROTOCOL::SM_EVENT_LIST> {
    EventInfo_1 m_NewUser7;
    WireArray<EventInfo_2, 14> m_NewUser7_Reward;
    EventInfo_1 m_AccessSum;
    WireArray<EventInfo_2, 12> m_AccessSumRewardItemList;
    WireArray<EventInfo_1, 10> m_TodaysBuffList;
    EventInfo_1 m_AttendInfo;
    WireArray<EventInfo_2, 34> m_AttendRewardInfo;
    EventInfo_1 m_SevenDayMissionInfo;
    WireArray<EventInfo_3, 35> m_SevenDayMission_Reward;
    WireArray<EventInfo_2, 7> m_SevenDayMission_AchieveReward;
    EventInfo_3 m_NewYearBingoInfo;
    WireArray<EventInfo_2, 12> m_NewYearBingoCumuInfo;
    WireArray<EventInfo_2, 25> m_NewYearBingoCellInfo;
    WireArray<EventInfo_2, 12> m_NewYearBingoLineInfo;
    EventInfo_1 m_ExchangeEvent;
    WireArray<EventInfo_3, 15> m_ExchangeProductList;
    EventInfo_1 m_DrawEvent;
    WireArray<int, 36> m_DrawEventList; // what lies under each lot; 0 while it is covered
    EventInfo_1 m_AccumulatePaymentEvent;
    WireArray<EventInfo_2, 10> m_AccumulatePayment_RewardList;
    EventInfo_1 m_AttendanceEvent;
    WireArray<EventInfo_2, 14> m_AttendanceEvent_Reward;
    EventInfo_1 m_LevelUpEventData;
    WireArray<EventInfo_2, 16> m_LevelUpEventData_Reward;
    WText<21> _wcLevelUpCharName;
    int16_t _padding = 0;
    stPlayYutEventInfo stPlayYutEvent;
    EventInfo_1 _SpecialAtt7DaysUserInfo;
    WireArray<EventInfo_2, 14> _SpecialAtt7DaysUserRewardItemList;
    EventInfo_1 _ReturnUserInfo;
    WireArray<EventInfo_2, 14> _ReturnUserRewardItemList;
    EventInfo_1 _RockPaperScissorsUserInfo;
    WireArray<EventInfo_4, 11> _RockPaperScissorsRewardList;
    EventInfo_1 _PayBackEventInfo;
    EventInfo_1 m_RouletteEventData;
    EventInfo_1 _ContributionEventData;
    WireArray<stEventReward, 10> _HuntUserReward;
    WireArray<stEventReward, 10> _HuntMunpaReward;
    WireArray<stEventReward, 10> _HuntServerReward;
    int64_t _i64CharScore = 0;
    int64_t _i64MunpaScore = 0;
    int64_t _i64ServerScore = 0;
};

struct CP_Event : PacketRecord<PROTOCOL::CM_EVENT, PROTOCOL::SM_EVENT> {
    int iEventType = 0; // an EventClaim, an enum_EventType, or the EventAnswer that it wants
    int iRewardOrder = 0;
    uint32_t uEUnique = 0; // the event's unique
};

struct SP_Event : PacketRecord<PROTOCOL::SM_EVENT> {
    int iResult = 0;
    int iType = 0;  // an EventAnswer or an enum_EventType
    int iValue = 0; // what came of it, by that type: a place, what is left, or what was drawn
    uint32_t uEUnique = 0;
};

struct CP_Attend : PacketRecord<PROTOCOL::CM_ATTEND, PROTOCOL::SM_ATTEND> {};

struct SP_Attend : PacketRecord<PROTOCOL::SM_ATTEND> {
    enum Result { JustNow, Earlier }; // today; anything else: there is nothing to attend
    int m_iResult = 0;
    int m_iAttend = 0;                   // days in all
    int m_iAttend_Continuous = 0;        // days one after the other
    int m_iAttend_Continuous_Reward = 0; // the last of those that had a reward
};

struct SP_Event_Process : PacketRecord<PROTOCOL::SM_EVENT_PROCESS> {
    int iType = 0; // an EventNumber
    int iVar = 0;  // the number itself
    uint32_t uEUnique = 0;
};

struct CP_RestoreEvent_Process : PacketRecord<PROTOCOL::CM_RESTORE_EVENT_PROCESS, PROTOCOL::SM_RESTORE_EVENT_PROCESS,
                                              PROTOCOL::SM_RESTORE_EVENT_LIST> {
    enum { BringBack = 2 }; // m_iType; a RestoreType lists what was lost
    int m_iType = 0;
    uint16_t m_wCategorie_1 = 0; // a RestoreMainTab
    uint16_t m_wCategorie_2 = 0; // a ReturnKind
    int m_iRequestPageNum = 0;   // the ticket, when something is to be brought back
    uint64_t u64ItemUnique = 0;
};

struct SP_RestoreEvent_Process : PacketRecord<PROTOCOL::SM_RESTORE_EVENT_PROCESS> {
    int m_iType = 0; // as in the request
    int m_iResult = 0;
};

struct SP_RestoreEvent_List : PacketRecord<PROTOCOL::SM_RESTORE_EVENT_LIST> {
    int m_iCurPage = 0;
    int m_iLastPage = 0;
    WireGap<4> gap20;
    WireArray<ItemInfo, 20> ItemLiveData; // the page's items
};

struct SP_Quiz_State : PacketRecord<PROTOCOL::SM_QUIZ_STATE> {
    enum State { Gathers = 1, Asks, Over };
    int m_iState = 0;     // a State
    uint32_t m_iTime = 0; // of the first question; once it was asked, of the end
};

struct CP_Quiz_Move : PacketRecord<PROTOCOL::CM_QUIZ_MOVE, PROTOCOL::SM_QUIZ_MOVE> {
    enum Way { In = 1, Out };
    int m_iType = 0; // a Way
};

struct SP_Quiz_Move : PacketRecord<PROTOCOL::SM_QUIZ_MOVE> {
    enum { TooLate = -1 }; // otherwise a result code
    int m_iResult = 0;
    int m_iQuizCount = 0;
};

struct SP_Quiz : PacketRecord<PROTOCOL::SM_QUIZ> {
    int m_iCurrentQuiz = 0;
    int m_iQuizCount = 0;
    uint32_t m_iTime = 0; // until then players can change their mind
    WText<100> m_strQuizContents;
};

struct SP_Quiz_Result : PacketRecord<PROTOCOL::SM_QUIZ_RESULT> {
    enum { IsRight = 1, IsYes = 2, Count = 4 }; // the last one for each right answer so far
    int m_iResult = 0;
    uint32_t m_iTime = 0; // of the next question
};

struct SP_AUCTION_STATE : PacketRecord<PROTOCOL::SM_AUCTION_STATE> {
    int iState = 0; // an AuctionNews
};

struct CP_AUCTION : PacketRecord<PROTOCOL::CM_AUCTION, PROTOCOL::SM_AUCTION> {
    int iAuctionIndex = 0;
};

struct SP_AUCTION : PacketRecord<PROTOCOL::SM_AUCTION> {
    int iResult = 0; // result code
};

struct AuctionBuyer {
    uint32_t dwPrizeTime = 0; // 0: nobody
    WText<21> wcName;
    uint16_t wPadding = 0;
};

// What only the older windows have: packages that grow with the character, and the auction. It comes after the list.
struct SP_OLDER_EVENTS : PacketRecord<PROTOCOL::SM_OLDER_EVENTS> {
    // uEUnique: the goods of the shop; dwProgressInfo: whether they are bought; dwRewardInfo: a bit for each step taken
    WireArray<EventInfo_1, 2> m_GrowPackage;
    uint32_t uAuction = 0;                   // 0: there is none
    int iAuctionState = 0;                   // a LuckyAuction
    int iCurrentBuyer = 0, iParticipate = 0; // how many take part, and whether the player does
    uint32_t dwEndTimestamp = 0;
    WireArray<AuctionBuyer, 6> stBuyerInfo; // who has won, the last one at the end
};

struct CP_SEASONPASS_INFO : PacketRecord<PROTOCOL::CM_SEASONPASS_INFO, PROTOCOL::SM_SEASONPASS_INFO> {
    int i32SeasonPassIndex = 0;
};

struct SP_SEASONPASS_INFO : PacketRecord<PROTOCOL::SM_SEASONPASS_INFO> {
    int _i32Result = 0;
    stSeasonPassSendInfo _passInfo;
};

struct CP_SEASONPASS_REWARD : PacketRecord<PROTOCOL::CM_SEASONPASS_REWARD, PROTOCOL::SM_SEASONPASS_REWARD> {
    int _i32SeasonPassIndex = 0;
    int _i32Grade = 0; // reward track of the step
    int _i32Level = 0; // step
};

struct SP_SEASONPASS_REWARD : PacketRecord<PROTOCOL::SM_SEASONPASS_REWARD> {
    int _i32Result = 0;
    int _i32SeasonPassIndex = 0;
    int _i32Grade = 0;
    int _i32Level = 0;
};

struct CP_SEASONPASS_QUEST_INFO : PacketRecord<PROTOCOL::CM_SEASONPASS_QUEST_INFO, PROTOCOL::SM_SEASONPASS_QUEST_INFO> {
    int _i32SeasonPassIndex = 0;
};

struct SP_SEASONPASS_QUEST_INFO : PacketRecord<PROTOCOL::SM_SEASONPASS_QUEST_INFO> {
    int _i32Result = 0;
    WireArray<stSeasonPassQuestSendInfo, 25> _questInfo;
};

struct SP_SEASONPASS_NOTICE : PacketRecord<PROTOCOL::SM_SEASONPASS_NOTICE> {
    int _i32SeasonPassIndex = 0;
};

struct CP_SEASONPASS_ALL_REWARD : PacketRecord<PROTOCOL::CM_SEASONPASS_ALL_REWARD, PROTOCOL::SM_SEASONPASS_ALL_REWARD> {
    int _i32SeasonPassIndex = 0;
};

struct SP_SEASONPASS_ALL_REWARD : PacketRecord<PROTOCOL::SM_SEASONPASS_ALL_REWARD> {
    int _i32Result = 0;
    int _i32SeasonPassIndex = 0;
    // one word per reward track, bit n set when step n's reward of that track was received
    WireArray<uint32_t, 3> _bReward;
};

struct CP_RANKING : PacketRecord<PROTOCOL::CM_RANKING> {
    int _iType = 0; // an enum_RankingType
};

struct SP_RANKING : PacketRecord<PROTOCOL::SM_RANKING> {
    int _iType = 0; // as in the request
    stRankingInfo _myRank;
    WireArray<stRankingInfo, 100> _powerRankList;
};

struct CP_ROCK_PAPER_SCISSORS : PacketRecord<PROTOCOL::CM_ROCK_PAPER_SCISSORS, PROTOCOL::SM_ROCK_PAPER_SCISSORS> {
    int i32UserDecision = 0; // a hand, or a MatchDecision
};

struct SP_ROCK_PAPER_SCISSORS : PacketRecord<PROTOCOL::SM_ROCK_PAPER_SCISSORS> {
    int i32Result = 0;
    int16_t i16UserDecision = 0;   // the answered one
    int16_t i16ServerDecision = 0; // the server's hand
    int16_t i16GameResult = 0;     // a BettingEventCon_STATE
    int8_t i8WinningStreak = 0;
    int8_t i8ProgressState = 0; // whether a game runs
    int i32RemainPoint = 0;
    int i32RewardIndex = 0;
    int i32RewardValue = 0;
    int i32RefreshFlag = 0; // the row is lost
};

struct SP_ROCK_PAPER_SCISSORS_BROADCAST : PacketRecord<PROTOCOL::SM_ROCK_PAPER_SCISSORS_BROADCAST> {
    uint32_t i32ServerGroup = 0;
    uint32_t i32WinningCnt = 0;
    WText<21> wcName;
    WireGap<2> gap62;
};

struct CP_ROULETTE_PROCESS : PacketRecord<PROTOCOL::CM_ROULETTE_PROCESS, PROTOCOL::SM_ROULETTE_PROCESS> {
    WireArray<uint32_t, 6> ui32BetCostArr; // bet per grade, entry g for grade g
};

struct SP_ROULETTE_PROCESS : PacketRecord<PROTOCOL::SM_ROULETTE_PROCESS> {
    int i32Result = 0;
    WireArray<int8_t, 18> i8ConfirmedRouletteNumberArr; // the grade of each slot
    int16_t i16SelectedRouletteNumber = 0;              // the slot at which it stops
    int16_t i16FreeTryRemainCount = 0;
    int16_t i16PaidTryRemainCount = 0;
    int i32Balance = 0;   // what the player has left to bet
    int i32RewardCnt = 0; // what he has won
};

struct SP_EVENT_HUNT_RANK : PacketRecord<PROTOCOL::SM_EVENT_HUNT_RANK> {
    int i32Result = 0;
    WireArray<stHuntEventClient, 30> stCharRankList;
    WireArray<stHuntEventClient, 10> stMunpaRankList;
};

// Clients ignore this message.
struct SP_CHECK_REVIEW_REWARD : PacketRecord<PROTOCOL::SM_CHECK_REVIEW_REWARD> {
    int _i32RewardResult = 0;
};

// Clients never send this message.
struct CP_REVIEW_REWARD : PacketRecord<PROTOCOL::CM_REVIEW_REWARD> {};

// Clients ignore this message.
struct SP_REVIEW_REWARD : PacketRecord<PROTOCOL::SM_REVIEW_REWARD> {
    int _i32Result = 0;
};

#pragma pack(pop)
