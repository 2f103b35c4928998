// The requests of local boards: small tasks that a region offers.
#pragma once

#include "engine/Containers.h"

struct RequestData;
enum class JOB_TYPE : int32_t;
enum class enum_RequestState : int32_t;

class _TextData_Request {
public:
    bool IsNeedActivityAutoFight() const { return true; } // all are fought for

    int _i32Index = 0;
    int _i32Local = 0;         // the region
    int _i32Limit_Myungho = 0; // the rank from which on it is offered
    int _i32Grade = 0;
    int _i32Type = 0;        // 1 and 3: defeats; 2: items that are dropped
    int _i32Targetindex = 0; // an NPC; 0 none
    int _i32TargetValue = 0; // how many
    int _i32DropItem = 0;
    bool _bDropItemBoundType = false;
    std::string _StrTitle, _StrDetailExplain, _StrExplain, _StrGoal;
    int _i32_WarpInfoIndex = 0; // leads to its place; 0 none
    int _i32MoveCost = 0;
    int i32Reward_Exp = 0, i32Reward_Coin = 0;
    Dictionary<JOB_TYPE, int> _Dic_Job_RewardItem; // 0: no item
    Dictionary<JOB_TYPE, bool> _Dic_Job_RewardItemBoundType;
    int i32Reward_ItemCount = 0;
};

class TextData_Request {
public:
    static enum_RequestState GetQuestState(const RequestData& questData);

    Dictionary<int, _TextData_Request*> m_dicTextData_Request;
};
