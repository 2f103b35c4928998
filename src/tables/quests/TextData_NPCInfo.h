// Every kind of NPC: what it is called, how it looks and sounds, what it says and does, how strong it is.
#pragma once

#include "engine/Containers.h"

enum class enum_NpcFuntion : int32_t;

class _TextData_NPCInfo_New {
public:
    const std::string& GetNPCName() const { return strNPC_Name; }
    // Whether the own character may attack it. Soldiers of a faction count only with bCheckMyPartisan.
    bool IsFightAbleTarget(bool bCheckMyPartisan) const;
    bool bIsLifeNPCType() const { return iNPC_Type == 3 || iNPC_Type == 4; }
    bool IsBossType() const;
    bool CheckType_ShowNPCNameAnyWay() const { return IsBossType(); }
    bool CheckType_ShowNPC_HPAnyWay() const { return IsBossType(); }

    int iNPC_Index = 0;
    std::string strNPC_Name;
    std::string strNPC_NPCInfoName, strNPC_NPCModelName; // its description and its model in the content packs
    std::string strNPC_Role, strNPC_Icon, strIdle_Image; // "0" for none
    std::string strNPC_AttSound;
    float strNPC_AttSound_Percent = 0; // how often it is heard, 1 for always
    float fNPC_AttackSoundDelay = 0;
    std::string strNPC_DieSound, strNPC_HitSound;
    std::string strNPC_IdleTalk1, strNPC_IdleTalk2, strNPC_WalkTalk1, strNPC_WalkTalk2, strNPC_AtkTalk1,
        strNPC_AtkTalk2, strNPC_HitTalk1, strNPC_HitTalk2, strNPC_DyingTalk1, strNPC_DyingTalk2;
    int iNPC_Type = 0;
    int iNPC_Function = 0, iNPC_FunctionVar = 0; // enum_NpcFuntion
    int iNPC_TalkIndex = 0, iNPCTalkSelect_NpcIndex = 0;
    Dictionary<int, List<int>> Dic_OnQuest_TalkIndexList; // what it says during a quest
    float fNPC_Scale = 0;
    int iNPC_TileSize = 0, iNPC_Level = 0, iNPC_AtkType = 0, iNPC_HP = 0, iNPC_MoveSpeed = 0, iNPC_FastMoveSpeed = 0,
        iNPC_DropIndex = 0, iNPC_BattleIndex = 0;
    int iNPC_Rotate = 0;   // 0: turns to who talks to it
    int iNPC_NameView = 0; // 0: its name is shown
    int iNPC_AttackIndex = 0, iNPC_HitSize = 0, iNPC_HP_BossUI = 0, iWorldHunt_Goods = 0;
};

class TextData_NPCInfo {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_NPCInfo_New* Find(int index) const { return m_dicTextData_NPCInfo_New.Get(index); }
    static std::string GetNpcTalkFuntionName(enum_NpcFuntion ENpcFuntion); // on the button of a talk

    Dictionary<int, _TextData_NPCInfo_New*> m_dicTextData_NPCInfo_New;
};
