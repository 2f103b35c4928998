// The members of the clan, in its window.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class MemberListCon : public UICon {
public:
    // --- Answers of the server. The members themselves are kept by the game's state.
    void SetMunpaMemberListData(std::span<const MunpaMemberList> _List);
    void Update_CharContribute(uint32_t charUnique, uint32_t newContribute, uint32_t newWeekContribute);
    void SetWeeklyReward(uint32_t CurArchivement); // what the clan has reached
    void ClassChangeResult();
    void MsgSetResult();
    void ExileResult();
    void RequestResult(int result); // 100 somebody was let in, 101 not

    bool bNeed_MunpaContributeUpdate = false; // asks for the contributions when it is seen next
    float fRequestCheckTime = 0;              // when the list was last asked for; 0 asks again
};
