// Every kind of character that the server runs, from merchants to bosses.
#pragma once

#include "engine/Containers.h"
#include "protocol/NpcTypes.h"

class _TextData_NPCInfo_New {
public:
    NpcType Type() const { return static_cast<NpcType>(iNPC_Type); }
    // The name of this kind of monster or person, as all windows and messages write it. Of somebody who stands in the
    // field, NPC::GetName tells it.
    const std::string& GetNPCName() const { return strNPC_Name; }
    // Whether every player may strike it; for guards of a faction see game/rules/AttackRules.h.
    bool IsFightAbleTarget() const;
    bool bIsLifeNPCType() const { return Type() == NpcType::Tree || Type() == NpcType::Ore; }
    bool IsBossType() const;
    bool IsHitBySkills() const; // whether skills can strike it
    bool IsHunted() const;      // whether automatic hunting strikes it; for siege towers see game/rules/AttackRules.cpp
    bool IsFoundBySearch() const; // whether the search for targets near the player lists it
    bool IsShared() const;        // whether everybody can strike it, also after another player was first
    bool CheckType_ShowNPCNameAnyWay() const { return IsBossType(); }
    bool HasFunction() const { return iNPC_Function != 0; }
    bool DoesMoreThanTalk() const; // true for merchants and the like
    bool TurnsToPlayer() const { return iNPC_Rotate == 0; }
    bool HasBossBar() const { return iNPC_HP_BossUI != 0; } // its life is shown in the large bar for bosses

    // In the texts "0" means that there is none.
    int iNPC_Index = 0;
    std::string strNPC_Name;
    std::string strNPC_NPCInfoName;  // the NPCInfo that describes its animations
    std::string strNPC_NPCModelName; // the look
    std::string strNPC_Role;         // the trade that stands above its head
    std::string strNPC_Icon;         // the picture of its service
    std::string strIdle_Image;       // its portrait in books and lists
    std::string strNPC_AttSound, strNPC_DieSound, strNPC_HitSound;
    float strNPC_AttSound_Percent = 0;              // how many of its swings are heard, as a part of 1
    float fNPC_AttackSoundDelay = 0;                // seconds until it growls at a player whom it attacks
    std::string strNPC_IdleTalk1, strNPC_IdleTalk2; // what it says now and then
    // Not used:
    std::string strNPC_WalkTalk1, strNPC_WalkTalk2, strNPC_AtkTalk1, strNPC_AtkTalk2, strNPC_HitTalk1, strNPC_HitTalk2,
        strNPC_DyingTalk1, strNPC_DyingTalk2;
    int iNPC_Type = 0;                           // NpcType
    int iNPC_Function = 0, iNPC_FunctionVar = 0; // enum_NpcFuntion and its parameter
    int iNPC_TalkIndex = 0;                      // the line that it says when a player speaks to it; 0: none
    int iNPCTalkSelect_NpcIndex = 0;             // the line that it says beside the list of answers; 0: none
    // The one of these two with which it greets a player now. All talks ask this. asks: it offers answers.
    int Greeting(bool asks) const { return asks ? iNPCTalkSelect_NpcIndex : iNPC_TalkIndex; }
    // By quest: the lines that it says while the player has that quest.
    Dictionary<int, List<int>> Dic_OnQuest_TalkIndexList;
    float fNPC_Scale = 0;  // how many times the size of its model
    int iNPC_TileSize = 0; // not used
    int iNPC_Level = 0, iNPC_HP = 0;
    int iNPC_MoveSpeed = 0, iNPC_FastMoveSpeed = 0; // walking and running: hundredths of a second for a tile
    // Its list of drops. To the server, a common monster with the list of another one leads that kind of monsters, and
    // counts as one of them for quests.
    int iNPC_DropIndex = 0;
    int iNPC_AtkType = 0, iNPC_BattleIndex = 0, iNPC_AttackIndex = 0; // how it fights; the client doesn't use these
    int iNPC_Rotate = 0;                                              // see TurnsToPlayer
    int iNPC_NameView = 0;                                            // 0: the name of a peaceful NPC is always shown
    int iNPC_HitSize = 0;                                             // not used
    int iNPC_HP_BossUI = 0;                                           // see HasBossBar
    int iWorldHunt_Goods = 0;                                         // not used
};

class TextData_NPCInfo {
public:
    bool ReadTextData(std::string_view text);
    // The text of the button for it in the NPC's dialogue.
    static std::string GetNpcTalkFuntionName(enum_NpcFuntion ENpcFuntion);
    // Null if the table lacks it.
    const _TextData_NPCInfo_New* Find(int index) const { return m_dicTextData_NPCInfo_New.Get(index); }

    Dictionary<int, _TextData_NPCInfo_New*> m_dicTextData_NPCInfo_New;
};
