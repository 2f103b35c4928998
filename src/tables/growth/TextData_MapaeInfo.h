// The tablets, which are also the looks of mounts.
#pragma once

#include "engine/Containers.h"

class _TextData_MapaeInfo {
public:
    int iMapae_Index = 0, iMapae_Rank = 0;
    std::string strMapae_Model;              // also of the mount
    List<int> iMapae_Stat, iMapae_StatValue; // what it gives before it grows
    int iRide_DelayTime = 0;                 // milliseconds until who gets on can act
    int iRide_CoolTime = 0;                  // milliseconds until the ride button answers again
    std::string strRideEffName, strGetOffEffName;
};

class TextData_MapaeInfo {
public:
    Dictionary<int, _TextData_MapaeInfo*> m_dicTextData_MapaeInfo_Each; // the first row of each
    Dictionary<std::string, _TextData_MapaeInfo*> m_dicTextData_MapaeInfo_For_ModelName;
};
