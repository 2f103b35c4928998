// What the guides ask for in each week. The rows of week 0 are the rewards for the points that all missions bring.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"

class _TextData_GuideMissionInfo {
public:
    int iGuideMissionIndex = 0;
    int iGuideMissionGuideType = 0;                               // GuideKind
    int iGuideMissionSubIndex = 0;                                // names it in a claim
    int iGuideMissionOpenWeek = 0;                                // from 1
    int iGuideMissionGoalPoint = 0;                               // what it adds to the points of all
    int iGuideMissionQuestInfo = 0, iGuideMissionQuestTarget = 0; // where in the window to go
    int iGuideMissionQuestValue = 0;                              // of a reward for points: how many it takes
    int iGuideMissionQuestType = 0, iGuideMissionQuestInclu = 0;  // the client doesn't ask for these
    std::string strGuideMissionName, strGuideMissionDesc;
    int iGuideMissionRewardType1 = 0, iGuideMissionRewardIndex1 = 0, iGuideMissionRewardAmount1 = 0;
    int iGuideMissionRewardType2 = 0, iGuideMissionRewardIndex2 = 0, iGuideMissionRewardAmount2 = 0;
    int iGuideMissionRewardType3 = 0, iGuideMissionRewardIndex3 = 0, iGuideMissionRewardAmount3 = 0;
    int iGuideMissionQuestUIinfo = 0; // the window where it is done: enum_UICon; 0 none

    struct Reward {
        int Type, Index, Amount; // enum_CoinType::Item and the item; with any other type the index is an enum_CostType
        bool IsItem() const { return Type == static_cast<int>(enum_CoinType::Item); }
        bool IsThere() const { return Type != 0 || Index != 0 || Amount != 0; }
    };
    std::array<Reward, 3> Rewards() const {
        return {{{iGuideMissionRewardType1, iGuideMissionRewardIndex1, iGuideMissionRewardAmount1},
                 {iGuideMissionRewardType2, iGuideMissionRewardIndex2, iGuideMissionRewardAmount2},
                 {iGuideMissionRewardType3, iGuideMissionRewardIndex3, iGuideMissionRewardAmount3}}};
    }
};

class TextData_GuideMissionInfo {
public:
    using Row = _TextData_GuideMissionInfo;
    using Weeks = Dictionary<int, List<Row*>>;

    bool ReadTextData(std::string_view text);
    const Weeks* GetDicTextData_GuideMissionInfoMapping() const; // of the player's guide; null without one

    Dictionary<int, Row*> m_dicTextData_NormalGuideMissionInfo, m_dicTextData_NewbeGuideMissionInfo,
        m_dicTextData_ReturnGuideMissionInfo;
    Weeks m_dicTextData_NormalGuideMissionInfoMapping, m_dicTextData_NewbeGuideMissionInfoMapping,
        m_dicTextData_ReturnGuideMissionInfoMapping;
};
