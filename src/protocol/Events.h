// Packet records of events, attendance, the season pass and rankings.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"
#include "protocol/enums/EventActions.h"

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
    int _i32lastrank = 0; // the rank a week ago, like _i32lastscore below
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

// An event. What the values without a comment mean depends on the kind of event: EventValues.h gives them names.
struct EventInfo_1 {
    uint32_t uEUnique = 0;
    uint32_t uStartTime = 0; // 0: there is no such event now
    uint32_t uEndTime = 0;
    uint8_t m_byType = 0;
    WireGap<3> gap13;
    uint32_t dwProgressInfo = 0;
    uint32_t dwRewardInfo = 0;
    int iVar1 = 0;
    int iVar2 = 0;
};

// One step of an event, and the reward for it.
struct EventInfo_2 {
    uint32_t uEUnique = 0;
    int m_byType = 0; // the kind of reward: an enum_CoinType; for the seven days a WeekReward
    int iVar1 = 0;    // the item that is the reward; 0 for money
    int iVar2 = 0;    // how many of the item, or how much money
    int iVar3 = 0;    // what the step takes: seconds, a level, days in a row or lines, depending on the event
    Bool8 bReward;    // the player has taken the reward
    WireGap<3> gap21;

    int Item() const { return iVar1; }
    int Count() const { return iVar2; }
    int Needs() const { return iVar3; }
};

// An event or a part of one that needs more values: missions, things to exchange, bingo. EventValues.h names them, too.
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

// What a row of wins brings in rock, paper, scissors.
struct EventInfo_4 {
    int16_t i16RewardType = 0; // an enum_CoinType
    WireGap<2> gap2;
    int i32RewardIndex = 0; // the item
    int i32RewardValue = 0; // how many of it, or how much money
    int16_t i16Padding = 0;
    WireGap<2> gap14;
};

// A reward of the hunting event.
struct stEventReward {
    int i32RewardIndex = 0; // its number, with which it is claimed
    int i32RewardItem = 0;
    int i32RewardValue = 0; // how many of the item
    int i32RewardState = 0; // a HuntReward
};

// The board game yut.
struct stPlayYutEventInfo {
    int _i32Eventunique = 0; // clients ignore this value
    uint32_t _ui32StartTime = 0;
    uint32_t _ui32EndTime = 0;
    int _i32CompletedCount = 0; // how many laps are complete
    int _i32Progress = 0;       // the station that the player has reached, numbered as in YutBoard.h
    int _i32SelectReward = 0;   // the reward that he has chosen for this lap; -1: none yet
    int _i32BasicChallenge = 0; // how many throws are left: here the free ones, below the added ones
    int _i32AddChallenge = 0;
};

struct stHuntScoreEvent {       // a place in the ranking of the hunting event
    uint32_t dwID = 0;          // a character or a clan
    uint32_t dwReachedTime = 0; // when the score was reached; clients ignore this value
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
    static constexpr int MostSteps = 32;        // _bReward has no bits for more
    static constexpr uint32_t BitOf(int step) { // steps count from 1
        return step >= 1 && step <= MostSteps ? 1u << (step - 1) : 0;
    }

    Bool32 _i32SeasonPassActive;        // there is such a pass now; clients ignore this value
    int _i32Level = 0;                  // the step that the player has reached
    int _i32Exp = 0;                    // how much he has in that step
    WireArray<Bool32, 3> _bGradeActive; // the reward tracks that the player has bought
    WireArray<uint32_t, 3> _bReward;    // for each track, a bit for each step whose reward was taken
};

struct stSeasonPassQuestSendInfo {
    int _i32QuestIndex = 0;
    int _i32Value = 0; // how far the player has come
    Bool32 _bClear;    // it is done
};

struct CP_EventList : PacketRecord<PROTOCOL::CM_EVENT_LIST, PROTOCOL::SM_EVENT_LIST> {};

// Each event is followed by its rewards. The comment beside it tells what it is, and which struct of EventValues.h
// names its numbers.
struct SP_EventList : PacketRecord<PROTOCOL::SM_EVENT_LIST> {
    EventInfo_1 m_NewUser7; // attendance of new players: an AttendanceEvent
    WireArray<EventInfo_2, 14> m_NewUser7_Reward;
    EventInfo_1 m_AccessSum; // how long the player has played today: a PlayedTimeEvent
    WireArray<EventInfo_2, 12> m_AccessSumRewardItemList;
    WireArray<EventInfo_1, 10> m_TodaysBuffList; // each a BonusOfToday
    EventInfo_1 m_AttendInfo;                    // attendance on a calendar: a CalendarEvent
    WireArray<EventInfo_2, CalendarRewards::LaterDays + 1> m_AttendRewardInfo;
    EventInfo_1 m_SevenDayMissionInfo;                         // missions for seven days: a SevenDaysEvent
    WireArray<EventInfo_3, 35> m_SevenDayMission_Reward;       // the missions, each a DayMission
    WireArray<EventInfo_2, 7> m_SevenDayMission_AchieveReward; // for points
    EventInfo_3 m_NewYearBingoInfo; // a BingoEvent; its rewards are for all lines so far, for cells, and for each line
    WireArray<EventInfo_2, BingoBoard::Lines> m_NewYearBingoCumuInfo;
    WireArray<EventInfo_2, BingoBoard::Cells> m_NewYearBingoCellInfo;
    WireArray<EventInfo_2, BingoBoard::Lines> m_NewYearBingoLineInfo;
    EventInfo_1 m_ExchangeEvent;                      // collected things are exchanged: an ExchangeEvent
    WireArray<EventInfo_3, 15> m_ExchangeProductList; // for what, each an ExchangeProduct
    EventInfo_1 m_DrawEvent;                          // lots with prizes: a DrawEvent
    WireArray<int, 36> m_DrawEventList;               // the prize under each lot; 0 for a lot that is still covered
    EventInfo_1 m_AccumulatePaymentEvent;             // rewards for what was paid: a PaymentEvent
    WireArray<EventInfo_2, 10> m_AccumulatePayment_RewardList;
    EventInfo_1 m_AttendanceEvent; // attendance of everybody for a fortnight: an AttendanceEvent
    WireArray<EventInfo_2, 14> m_AttendanceEvent_Reward;
    EventInfo_1 m_LevelUpEventData; // rewards for levels: a LevelEvent
    WireArray<EventInfo_2, 16> m_LevelUpEventData_Reward;
    WText<21> _wcLevelUpCharName; // the character that gets the rewards for levels
    int16_t _padding = 0;
    stPlayYutEventInfo stPlayYutEvent;
    EventInfo_1 _SpecialAtt7DaysUserInfo; // attendance of everybody for a week: an AttendanceEvent
    WireArray<EventInfo_2, 14> _SpecialAtt7DaysUserRewardItemList;
    EventInfo_1 _ReturnUserInfo; // attendance of players who were away for long: an AttendanceEvent
    WireArray<EventInfo_2, 14> _ReturnUserRewardItemList;
    EventInfo_1 _RockPaperScissorsUserInfo; // a MatchEvent
    WireArray<EventInfo_4, 11> _RockPaperScissorsRewardList;
    EventInfo_1 _PayBackEventInfo;      // a part of what was paid comes back: a PayBackEvent
    EventInfo_1 m_RouletteEventData;    // a RouletteEvent
    EventInfo_1 _ContributionEventData; // the hunt of all players together: a HuntEvent
    WireArray<stEventReward, 10> _HuntUserReward;
    WireArray<stEventReward, 10> _HuntMunpaReward;
    WireArray<stEventReward, 10> _HuntServerReward;
    // How many monsters of the hunting event the player, his clan and all players together have felled.
    int64_t _i64CharScore = 0;
    int64_t _i64MunpaScore = 0;
    int64_t _i64ServerScore = 0;
};

struct CP_Event : PacketRecord<PROTOCOL::CM_EVENT, PROTOCOL::SM_EVENT> {
    int iEventType = 0;    // what the player wants: an EventClaim, or a TodaysBonus
    int iRewardOrder = 0;  // which reward, place or choice he means, see Place
    uint32_t uEUnique = 0; // the number of the event

    int Place() const { return iRewardOrder - EventClaim::FirstOrder(iEventType); }
};

struct SP_Event : PacketRecord<PROTOCOL::SM_EVENT> {
    int iResult = 0;
    int iType = 0;  // an EventAnswer, or the claim that is answered
    int iValue = 0; // the result, depending on iType: a place, what is left, or what was drawn
    uint32_t uEUnique = 0;
};

struct CP_Attend : PacketRecord<PROTOCOL::CM_ATTEND, PROTOCOL::SM_ATTEND> {};

struct SP_Attend : PacketRecord<PROTOCOL::SM_ATTEND> {
    // The player attends for the first time today, or did so earlier; other values: there is no event.
    enum Result { JustNow, Earlier };
    int m_iResult = 0;
    int m_iAttend = 0;                   // how many days the player has attended in all
    int m_iAttend_Continuous = 0;        // how many days in a row
    int m_iAttend_Continuous_Reward = 0; // the last day in a row that had a reward
};

struct SP_Event_Process : PacketRecord<PROTOCOL::SM_EVENT_PROCESS> {
    int iType = 0; // an EventNumber: which number has changed
    int iVar = 0;  // the new number
    uint32_t uEUnique = 0;
};

struct CP_RestoreEvent_Process : PacketRecord<PROTOCOL::CM_RESTORE_EVENT_PROCESS, PROTOCOL::SM_RESTORE_EVENT_PROCESS,
                                              PROTOCOL::SM_RESTORE_EVENT_LIST> {
    enum { BringBack = 2 }; // a value of m_iType; with a RestoreType there, the request lists what was lost
    int m_iType = 0;
    uint16_t m_wCategorie_1 = 0; // a RestoreMainTab
    uint16_t m_wCategorie_2 = 0; // a ReturnKind
    int m_iRequestPageNum = 0;   // the page of the list; for BringBack, the ticket that pays for it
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
    int m_iState = 0;
    uint32_t m_iTime = 0;
};

struct CP_Quiz_Move : PacketRecord<PROTOCOL::CM_QUIZ_MOVE, PROTOCOL::SM_QUIZ_MOVE> {
    enum Way { In = 1, Out };
    int m_iType = 0; // a Way
};

struct SP_Quiz_Move : PacketRecord<PROTOCOL::SM_QUIZ_MOVE> {
    int m_iResult = 0;
    int m_iQuizCount = 0;
};

struct SP_Quiz : PacketRecord<PROTOCOL::SM_QUIZ> {
    int m_iCurrentQuiz = 0;
    int m_iQuizCount = 0;
    uint32_t m_iTime = 0;
    WText<100> m_strQuizContents;
};

struct SP_Quiz_Result : PacketRecord<PROTOCOL::SM_QUIZ_RESULT> {
    int m_iResult = 0;
    uint32_t m_iTime = 0;
};

struct SP_AUCTION_STATE : PacketRecord<PROTOCOL::SM_AUCTION_STATE> {
    int iState = 0; // an AuctionNews
};

struct CP_AUCTION : PacketRecord<PROTOCOL::CM_AUCTION, PROTOCOL::SM_AUCTION> {
    int iAuctionIndex = 0; // the number of the auction, from SP_OLDER_EVENTS
};

struct SP_AUCTION : PacketRecord<PROTOCOL::SM_AUCTION> {
    int iResult = 0; // an AuctionAnswer
};

struct AuctionBuyer {
    uint32_t dwPrizeTime = 0; // when the prize was won; 0: this entry is empty
    WText<21> wcName;
    uint16_t wPadding = 0;
};

// Events that only the older windows show: packages of the shop whose rewards come with levels, and the auction. This
// message follows SP_EventList.
struct SP_OLDER_EVENTS : PacketRecord<PROTOCOL::SM_OLDER_EVENTS> {
    WireArray<EventInfo_1, 2> m_GrowPackage; // uEUnique is the package in the shop; a PackageEvent names the rest
    uint32_t uAuction = 0;                   // the number of the auction; 0: there is none
    int iAuctionState = 0;                   // a LuckyAuction
    int iCurrentBuyer = 0, iParticipate = 0; // how many take part, and whether the player does
    uint32_t dwEndTimestamp = 0;             // when players can begin to take part, or no longer can
    WireArray<AuctionBuyer, 6> stBuyerInfo;  // who has won the prizes so far, the latest at the end
};

// Here and below, a pass is named by its row in the table.
struct CP_SEASONPASS_INFO : PacketRecord<PROTOCOL::CM_SEASONPASS_INFO, PROTOCOL::SM_SEASONPASS_INFO> {
    int i32SeasonPassIndex = 0;
};

struct SP_SEASONPASS_INFO : PacketRecord<PROTOCOL::SM_SEASONPASS_INFO> {
    int _i32Result = 0;
    stSeasonPassSendInfo _passInfo;
};

struct CP_SEASONPASS_REWARD : PacketRecord<PROTOCOL::CM_SEASONPASS_REWARD, PROTOCOL::SM_SEASONPASS_REWARD> {
    int _i32SeasonPassIndex = 0;
    int _i32Grade = 0; // the track of the reward, counted from 0
    int _i32Level = 0; // the step of the reward, counted from 1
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
    // For each track, a bit for each step whose reward was taken.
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
    int i32UserDecision = 0; // the player's hand (rock, paper or scissors), or a MatchDecision
};

struct SP_ROCK_PAPER_SCISSORS : PacketRecord<PROTOCOL::SM_ROCK_PAPER_SCISSORS> {
    int i32Result = 0;
    int16_t i16UserDecision = 0;   // the player's hand or decision
    int16_t i16ServerDecision = 0; // the server's hand
    int16_t i16GameResult = 0;     // a BettingEventCon_STATE
    int8_t i8WinningStreak = 0;    // how often the player has won in a row
    int8_t i8ProgressState = 0;    // 1 while a game is being played
    int i32RemainPoint = 0;        // the player's points for further games
    int i32RewardIndex = 0;        // the item that he has got; below, how many
    int i32RewardValue = 0;
    int i32RefreshFlag = 0; // 1: the player has lost his row of wins
};

// Tells everybody that a player has won many times in a row.
struct SP_ROCK_PAPER_SCISSORS_BROADCAST : PacketRecord<PROTOCOL::SM_ROCK_PAPER_SCISSORS_BROADCAST> {
    uint32_t i32ServerGroup = 0; // the server of that player
    uint32_t i32WinningCnt = 0;
    WText<21> wcName;
    WireGap<2> gap62;
};

struct CP_ROULETTE_PROCESS : PacketRecord<PROTOCOL::CM_ROULETTE_PROCESS, PROTOCOL::SM_ROULETTE_PROCESS> {
    WireArray<uint32_t, 6> ui32BetCostArr; // how much the player bets on each grade
};

struct SP_ROULETTE_PROCESS : PacketRecord<PROTOCOL::SM_ROULETTE_PROCESS> {
    int i32Result = 0;
    WireArray<int8_t, 18> i8ConfirmedRouletteNumberArr; // the grade of each slot
    int16_t i16SelectedRouletteNumber = 0;              // the slot at which the wheel stops
    int16_t i16FreeTryRemainCount = 0; // how many tries are left: here the free ones, below the bought ones
    int16_t i16PaidTryRemainCount = 0;
    int i32Balance = 0;   // how many beads the player has left to bet
    int i32RewardCnt = 0; // how many beads he has won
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
