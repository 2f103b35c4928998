// The missions of the guides for each week. The rows of week 0 are rewards for the points that all missions together
// bring.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"

class _TextData_GuideMissionInfo {
public:
    int iGuideMissionIndex = 0;
    int iGuideMissionGuideType = 0; // a GuideKind
    int iGuideMissionSubIndex = 0;  // the number of the mission in a request for its reward
    int iGuideMissionOpenWeek = 0;  // the week in which it opens, from 1; 0: a reward for points
    int iGuideMissionGoalPoint = 0; // the points that the mission brings
    int iGuideMissionQuestInfo = 0, iGuideMissionQuestTarget = 0; // the kind of mission, and what it is about
    int iGuideMissionQuestValue = 0;                              // in rows of week 0: how many points the reward takes
    int iGuideMissionQuestType = 0, iGuideMissionQuestInclu = 0;  // columns that the client doesn't use
    std::string strGuideMissionName, strGuideMissionDesc;
    int iGuideMissionRewardType1 = 0, iGuideMissionRewardIndex1 = 0, iGuideMissionRewardAmount1 = 0;
    int iGuideMissionRewardType2 = 0, iGuideMissionRewardIndex2 = 0, iGuideMissionRewardAmount2 = 0;
    int iGuideMissionRewardType3 = 0, iGuideMissionRewardIndex3 = 0, iGuideMissionRewardAmount3 = 0;
    int iGuideMissionQuestUIinfo = 0; // the window where the mission is done (enum_UICon); 0: none

    struct Reward {
        int Type, Index, Amount; // Type Item: Index is an item; any other type: Index is an enum_CostType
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
    // For the kind of guide that the player has; null if he has none.
    const Weeks* GetDicTextData_GuideMissionInfoMapping() const;
    static constexpr int ForPoints = 0;       // stands in place of a week for the rewards for points
    const List<Row*>* RowsOf(int week) const; // of that guide; null without any

    Dictionary<int, Row*> m_dicTextData_NormalGuideMissionInfo, m_dicTextData_NewbeGuideMissionInfo,
        m_dicTextData_ReturnGuideMissionInfo;
    Weeks m_dicTextData_NormalGuideMissionInfoMapping, m_dicTextData_NewbeGuideMissionInfoMapping,
        m_dicTextData_ReturnGuideMissionInfoMapping;
};
