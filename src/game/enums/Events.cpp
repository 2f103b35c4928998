#include "game/EnumNames.h"

EnumMembers MembersOf(BettingEventCon_STATE) {
    using enum BettingEventCon_STATE;
    static constexpr EnumMember members[] = {{DRAW, "DRAW"}, {WIN, "WIN"}, {DEFEAT, "DEFEAT"}};
    return members;
}

EnumMembers MembersOf(enum_EventType) {
    using enum enum_EventType;
    static constexpr EnumMember members[] = {{BingoRandom, "BingoRandom"},
                                             {BingoChoice, "BingoChoice"},
                                             {BingoReset, "BingoReset"},
                                             {BingoCumReward, "BingoCumReward"},
                                             {BingoLineReward, "BingoLineReward"},
                                             {YutnoriPlay, "YutnoriPlay"},
                                             {YutnoriRewarSelect, "YutnoriRewarSelect"},
                                             {YutnoriProcess, "YutnoriProcess"},
                                             {NPCSummonEvent, "NPCSummonEvent"},
                                             {RockPaperScissors, "RockPaperScissors"},
                                             {NPCContributionEvent, "NPCContributionEvent"}};
    return members;
}

EnumMembers MembersOf(eProcessState) {
    using enum eProcessState;
    static constexpr EnumMember members[] = {
        {Null, "Null"},
        {Idle, "Idle"},
        {AfterGameStart_WaitFixSlotList, "AfterGameStart_WaitFixSlotList"},
        {ServerWait_ForFix_SlotList, "ServerWait_ForFix_SlotList"},
        {FixSlotListAnimation_Wait_ClickSlotSelect, "FixSlotListAnimation_Wait_ClickSlotSelect"},
        {SlotSelectAnimation, "SlotSelectAnimation"},
        {Anim_Result, "Anim_Result"}};
    return members;
}

EnumMembers MembersOf(UpdateType) {
    using enum UpdateType;
    static constexpr EnumMember members[] = {{COMPLETE, "COMPLETE"},
                                             {CHALLENGECOUNT, "CHALLENGECOUNT"},
                                             {SELECTREWARD, "SELECTREWARD"},
                                             {ALL, "ALL"},
                                             {NOTUSABLE, "NOTUSABLE"}};
    return members;
}

EnumMembers MembersOf(NPCContributionType) {
    using enum NPCContributionType;
    static constexpr EnumMember members[] = {{Member_Total, "Member_Total"},
                                             {Server_Total, "Server_Total"},
                                             {Munpa_Total, "Munpa_Total"},
                                             {Member_Ranking, "Member_Ranking"},
                                             {Munpa_Ranking, "Munpa_Ranking"}};
    return members;
}

EnumMembers MembersOf(NPCContribution_MainTabType) {
    using enum NPCContribution_MainTabType;
    static constexpr EnumMember members[] = {
        {TotalReward, "TotalReward"}, {MemberRanking, "MemberRanking"}, {MunpaRanking, "MunpaRanking"}};
    return members;
}
