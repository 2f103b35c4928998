// Packet records of attacks, skills, buffs, death and player kills. In names, haksal means players who have killed
// others and are hunted for it.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

enum class SP_Attack_Bit_Value : int32_t;

namespace PROTOCOL {
constexpr uint16_t CM_DIE = 21;
constexpr uint16_t SM_DIE = 22;
constexpr uint16_t CM_ATTACK = 27;
constexpr uint16_t SM_ATTACK = 28;
constexpr uint16_t CM_SKILL = 33;
constexpr uint16_t SM_SKILL = 34;
constexpr uint16_t SM_HP = 92;
constexpr uint16_t SM_MP = 93;
constexpr uint16_t SM_UPDATE_HP_MP_NPC = 97;
constexpr uint16_t SM_UPDATE_MY_HP_MP_PC = 98;
constexpr uint16_t CM_SKILL_LEARN = 110;
constexpr uint16_t SM_SKILL_LEARN = 111;
constexpr uint16_t CM_SKILL_UPGRADE = 112;
constexpr uint16_t SM_SKILL_UPGRADE = 113;
constexpr uint16_t SM_ATTACK_SPEED = 118;
constexpr uint16_t SM_BUFF_OFF = 121;
constexpr uint16_t SM_BUFF_APPEAR = 122;
constexpr uint16_t SM_MISS = 135;
constexpr uint16_t SM_PCKILL = 182;
constexpr uint16_t SM_DEADINFO = 183;
constexpr uint16_t CM_RESURRECTION = 188;
constexpr uint16_t SM_RESURRECTION = 200;
constexpr uint16_t SM_TENDENCY = 208;
constexpr uint16_t SM_SKILLPOINTINIT = 213;
constexpr uint16_t CM_KILLINGBOOK_LIST = 255;
constexpr uint16_t SM_KILLINGBOOK_LIST = 256;
constexpr uint16_t CM_KILLING_MSG = 257;
constexpr uint16_t SM_KILLING_MSG = 258;
constexpr uint16_t CM_REVENGE = 259;
constexpr uint16_t SM_REVENGE = 260;
constexpr uint16_t CM_NPC_BUFF = 441;
constexpr uint16_t SM_NPC_BUFF = 442;
constexpr uint16_t CM_SKILL_SET = 488;
constexpr uint16_t SM_SKILL_SET = 489;
constexpr uint16_t SM_SKILL_EXP = 491;
constexpr uint16_t CM_MAP_HAKSALLIST = 511;
constexpr uint16_t SM_MAP_HAKSALLIST = 512;
constexpr uint16_t CM_PK_MODE = 516;
constexpr uint16_t SM_MY_PK_LIMIT_APPEAR = 521;
constexpr uint16_t SM_SELF_DEFENCE_APPEAR = 522;
constexpr uint16_t CM_WORLD_HAKSALLIST = 523;
constexpr uint16_t SM_WORLD_HAKSALLIST = 524;
constexpr uint16_t SM_MY_PK_GRACE_APPEAR = 525;
constexpr uint16_t CM_MAP_KWANGSAL_WARP = 526;
constexpr uint16_t SM_MAP_KWANGSAL_WARP = 527;
constexpr uint16_t CM_SKILL_UPGRADE2 = 535;
constexpr uint16_t SM_DEBUFF_UPDATE_HP = 537;
constexpr uint16_t SM_DEBUFF = 538;
constexpr uint16_t SM_PK_POINT = 585;
constexpr uint16_t SM_PKCOOL_APPEAR = 637;
constexpr uint16_t SM_SHEILD_SET = 927;
constexpr uint16_t CM_SKILL_EXP_UP = 933;
constexpr uint16_t SM_SKILL_EXP_UP = 934;
constexpr uint16_t SM_SKILL_PROFICIENCY_EXP = 935;
constexpr uint16_t CM_SKILL_PROFICIENCY_RESET = 936;
constexpr uint16_t SM_SKILL_PROFICIENCY_RESET = 937;
constexpr uint16_t SM_SKILL_LEVEL_UPDATE = 1001;
constexpr uint16_t CM_VILLAIN_RANK_LIST = 1049;
constexpr uint16_t SM_VILLAIN_RANK_LIST = 1050;
constexpr uint16_t SM_VILLAIN_APPEAR = 1051;
constexpr uint16_t SM_VILLAIN_POINT_CHANGE = 1052;
constexpr uint16_t SM_VILLAIN_DEBUFF_INFO = 1053;
constexpr uint16_t CM_VILLAIN_WARP = 1054;
constexpr uint16_t SM_VILLAIN_WARP = 1055;
constexpr uint16_t SM_ATTACK_EXTRA = 1131;
constexpr uint16_t SM_SKILL_COOL_TIME = 1132;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct KillingBookRecord_New {
    uint32_t _ui32DetailInfo = 0; // packed as FightDetail says
    uint32_t _ui32TimeStamp = 0;  // when the fight was
    WText<21> m_TargetName;       // the opponent; below, his clan
    WText<21> m_TargetMunpaName;
    int _i32Point = 0;        // what it has brought; below 0 after a defeat
    uint32_t _ui32Unique = 0; // the opponent's character
    int _i32MunpaIndex = 0;   // clients ignore this value and the next
    int _i32TargetMunpaIndex = 0;
    stMunpaSymbolInfo _stMunpaSimbolInfo;       // clients ignore this value
    stMunpaSymbolInfo _stTargetMunpaSimbolInfo; // the mark of the opponent's clan
};

struct stVillainInfo_Client {
    uint32_t _dwCharunique = 0; // 0: this entry is empty
    uint32_t _ui32MunpaUnique = 0;
    int _i32JobCode = 0;
    stMunpaSymbolInfo _stMunpaSimbolinfo;
    WText<21> _wUserNickName;
    WText<21> _wMunpaName;
    uint32_t _dwLastLoginTimeStamp = 0;
    Bool32 _bIsPlay; // he is in the game
};

struct stSkill_Info {
    int i32SKillIndex = 0;
    int i32SkillLevel = 0;
    int i32AddLevel = 0; // levels added by equipment and the like
};

struct CP_Attack : PacketRecord<PROTOCOL::CM_ATTACK> {
    uint32_t dwFieldUnique = 0; // the target's field unique
};

struct SP_Attack : PacketRecord<PROTOCOL::SM_ATTACK> {
    uint32_t dwFieldUnique = 0;             // the attacker
    uint32_t dwFieldUnique_Target = 0;      // the target
    uint32_t _position = 0;                 // the target's tile (packed)
    uint32_t _result = 0;                   // packed as HitDetail says
    WireArray<uint32_t, 5> _ui32Damage;     // damage of hit 1 to 5
    WireArray<uint32_t, 5> ui32ExtraDamage; // extra damage of hit 1 to 5
    WireArray<uint32_t, 5> AttackType;      // how hit 1 to 5 looks and sounds: an AttackRow
    uint8_t _i32AttackCount = 0;            // how many hits are shown: a HitCount
    uint8_t Critical = 0;                   // bit n set: hit n+1 is critical
    uint8_t ExtraCritical = 0;              // bit n set: the extra damage of hit n+1 is critical
    enum : uint8_t { MainTarget = 0, OneBeside = 1 };
    uint8_t TargetType = MainTarget; // OneBeside: another one that the same attack hits

    using Bit_Value = SP_Attack_Bit_Value;
    uint32_t GetValue_Bit(Bit_Value bit_Value) const;
};

// Clients ignore this message.
struct SP_Miss : PacketRecord<PROTOCOL::SM_MISS> {
    uint32_t uTargetUnique = 0;
};

struct SP_AttackSpeed : PacketRecord<PROTOCOL::SM_ATTACK_SPEED> {
    uint32_t uFieldUnique = 0;
    int iDetail = 0; // hundredths of attacks a second
};

struct CP_Skill : PacketRecord<PROTOCOL::CM_SKILL> {
    // Sent in place of a skill when a strengthened blow pushes the target back.
    static constexpr uint32_t KnockBack = 0x8000'0013;

    uint32_t iSkillIndex = 0;
    uint32_t dwFieldUnique = 0; // the target
};

struct SP_Skill : PacketRecord<PROTOCOL::SM_SKILL> {
    enum Step : int { Begins = 0, Hits = 1, HitsPlainly = 2 }; // HitsPlainly: the skill hits, but no effect is shown
    static constexpr uint32_t IsLearnt = 17; // the whole _result if the character has learnt the skill before

    uint32_t _result = 0; // packed as HitDetail says; its outcome is a SKILL_ACTION_ERROR
    uint32_t iSkillIndex = 0;
    int iSkillLv = 0;
    int Type = 0;                // a Step
    uint32_t dwFieldUnique1 = 0; // who uses the skill
    uint32_t dwFieldUnique2 = 0; // the target of the skill
    uint32_t uDamage = 0;        // of the first hit; below, that of all hits
    WireArray<uint32_t, 5> _ui32Damage;
    uint32_t _position = 0;       // tile position (packed)
    int _i32SkillProficiency = 0; // how far the character has trained the skill
    int _i32TargetType = 0;       // other than 0: no effect is shown
};

struct CP_Skill_Learn : PacketRecord<PROTOCOL::CM_SKILL_LEARN, PROTOCOL::SM_SKILL_LEARN> {
    int iSkillID = 0; // the skill; its row in the table, also below
};

struct SP_Skill_Learn : PacketRecord<PROTOCOL::SM_SKILL_LEARN> {
    int iResult = 0; // result code
    int iSkillID = 0;
};

struct CP_Skill_Upgrade : PacketRecord<PROTOCOL::CM_SKILL_UPGRADE> {
    int iSkillID = 0;
    uint64_t ui64StornUnique = 0; // the stone that raises the skill
    int iUpgradeSkillLevel = 0;   // the level to which the stone should raise it
};

struct SP_Skill_Upgrade : PacketRecord<PROTOCOL::SM_SKILL_UPGRADE> {
    int iResult = 0; // result code
    int iSkillID = 0;
    static constexpr int Removed = -1;
    int iResultSkillLevel = 0; // the new level, or Removed
};

struct SP_BUFF_APPEAR : PacketRecord<PROTOCOL::SM_BUFF_APPEAR> {
    uint32_t uFieldUnique = 0;
    // In place of the caster: the buff began before the player saw who has it, so nothing shows its beginning.
    static constexpr uint32_t BeganBefore = 0;
    uint32_t dwCasterFieldUnique = BeganBefore;
    int iBuffIndex = 0;
    // Milliseconds that the buff still lasts; 0: as long as the table says. If its row HasToldEnd, this is
    // instead the server time at which it ends.
    uint32_t uRemainTime = 0;
};

struct SP_BUFF_OFF : PacketRecord<PROTOCOL::SM_BUFF_OFF> {
    uint32_t uFieldUnique = 0;
    int iBuffIndex = 0;
};

// Clients ignore this message.
struct SP_HP : PacketRecord<PROTOCOL::SM_HP> {
    uint32_t uFieldUnique = 0;
    int iCurHP = 0;
};

// Clients ignore this message.
struct SP_MP : PacketRecord<PROTOCOL::SM_MP> {
    uint32_t uFieldUnique = 0;
    int iCurMP = 0;
};

struct SP_UpdateHP_MP_NPC : PacketRecord<PROTOCOL::SM_UPDATE_HP_MP_NPC> {
    uint32_t uFieldUnique = 0;
    int iCurHP = 0; // the life that is left, in points
};

struct SP_UpdateMyHP_MP_PC : PacketRecord<PROTOCOL::SM_UPDATE_MY_HP_MP_PC> {
    static constexpr int OfPlayer = -1;
    int iType = 0; // OfPlayer, or the number of one of the player's clones
    int iCurHP = 0;
    int iCurMP = 0;
};

// Clients never send this message.
struct CP_Die : PacketRecord<PROTOCOL::CM_DIE> {
    int iItemValue = 0;
};

struct SP_Die : PacketRecord<PROTOCOL::SM_DIE> {
    uint32_t dwFieldUnique_kill = 0; // the killer
    uint32_t dwFieldUnique_die = 0;  // the dead
    enum : uint32_t { ByBlow = 0, BySkill = 1 };
    uint32_t _ui32AttackType = 0;         // one of these values
    uint32_t _ui32AttackIndex = 0;        // the skill, or the AttackRow of the blow
    uint32_t _ui32AttackAttackDetail = 0; // packed as LastBlowDetail says
};

struct SP_PcKill : PacketRecord<PROTOCOL::SM_PCKILL> {
    int iKillCnt = 0;
    int iTendency = 0; // the player's points from fights with other players
};

struct SP_DeadInfos : PacketRecord<PROTOCOL::SM_DEADINFO> {
    uint32_t uKillUnique = 0;              // the killer
    WText<16> strKillMsg;                  // the killer's message
    uint32_t uDeadTime = 0;                // when the player has died
    int iLossExp = 0;                      // experience lost
    WireArray<RestoreItem, 5> restoreItem; // what he has lost, and can get back
    int iLossPkPoint = 0;                  // how many points from fights with other players this has cost; below 0
    int iPkPoint = 0;                      // how many such points the player has now
    int iLossExpType = 0;                  // a StatType2914K
    int iPaddingBeat = 0;
};

struct CP_Resurrection : PacketRecord<PROTOCOL::CM_RESURRECTION, PROTOCOL::SM_RESURRECTION> {
    enum Way { AtSafePlace, OnTheSpot, InCastle };
    static constexpr int PriceOnTheSpot = 100; // in diamonds; the other ways are free

    int iType = AtSafePlace; // a Way
};

// This answer only ends the request.
struct SP_Resurrection : PacketRecord<PROTOCOL::SM_RESURRECTION> {};

struct SP_SkillPointInit : PacketRecord<PROTOCOL::SM_SKILLPOINTINIT> {
    int Padding = 0;
    BalanceInfo balanceInfo; // the stats after all skills were forgotten
};

struct SP_Tendency : PacketRecord<PROTOCOL::SM_TENDENCY> {
    uint32_t dwFieldUnique = 0;
    uint32_t dwCastleTeamUnique = 0; // the clan for which the character fights in a siege
    int tendency = 0;                // the character's grade, from great hero (0) to great killer (6)
    Bool8 pkMode;                    // he is ready to fight other players
    WireGap<3> gap25;
};

struct CP_KillingBook_List : PacketRecord<PROTOCOL::CM_KILLINGBOOK_LIST, PROTOCOL::SM_KILLINGBOOK_LIST> {
    uint32_t i32Page = 0; // the page of the list, counted from 0
};

struct SP_KillingBook_List : PacketRecord<PROTOCOL::SM_KILLINGBOOK_LIST> {
    WireArray<KillingBookRecord_New, 50> m_KillingBookList;
    uint32_t m_dwMsgOnOff = 0; // which words are said after a fight, see FightWords
    WText<16> strWinMsg;
    WText<16> strLoseMsg;
    WText<16> strMonkeyMsg;
    uint32_t i32CurrentPage = 0;
    uint32_t i32PageEnd = 0; // the last page; both are counted from 0
};

struct CP_KillingBook_Msg : PacketRecord<PROTOCOL::CM_KILLING_MSG, PROTOCOL::SM_KILLING_MSG> {
    uint32_t m_dwMsgOnOff = 0; // which words are said after a fight, see FightWords
    WText<16> strWinMsg;       // what the player says after a win
    WText<16> strLoseMsg;      // what the player says after a defeat
    WText<16> strMonkeyMsg;    // how the player mocks whom he has beaten, see KillReplies.h
};

struct SP_KillingBook_Msg : PacketRecord<PROTOCOL::SM_KILLING_MSG> {
    int iResult = 0;
};

struct CP_Revenge : PacketRecord<PROTOCOL::CM_REVENGE, PROTOCOL::SM_REVENGE> {
    int _i32Type = 0;                   // how the player answers the fight: a KillReply
    uint32_t _ui32RecordTimestamp = 0;  // the time of that fight, as in the book of fights
    uint32_t _ui32RecordCharUnique = 0; // the other player's character
};

struct SP_Revenge : PacketRecord<PROTOCOL::SM_REVENGE> {
    int iResult = 0;
};

struct CP_Npc_Buff : PacketRecord<PROTOCOL::CM_NPC_BUFF, PROTOCOL::SM_NPC_BUFF> {
    uint32_t dwFieldUnique = 0; // the NPC's field unique
    int iNpcID = 0;             // the NPC's id
};

struct SP_Npc_Buff : PacketRecord<PROTOCOL::SM_NPC_BUFF> {
    int iResult = 0;
    uint32_t dwFieldUnique = 0;
    int iNpcID = 0;
};

struct CP_SKILL_SET : PacketRecord<PROTOCOL::CM_SKILL_SET, PROTOCOL::SM_SKILL_SET> {
    int _iPreset = 0; // the page or set to use, counted from 0
    int _iType = 0;   // SkillBars::PageOfBar; any other value means the passive skills
};

struct SP_SKILL_SET : PacketRecord<PROTOCOL::SM_SKILL_SET> {
    int _iResult = 0; // result code (0 success)
    int _iPreset = 0;
    int _iType = 0; // as in CP_SKILL_SET
};

struct SP_SKILL_EXP : PacketRecord<PROTOCOL::SM_SKILL_EXP> {
    int i32SkillIndex = 0;
    int i32Exp = 0; // what the skill has in its level
};

struct CP_Skill_Upgrade2 : PacketRecord<PROTOCOL::CM_SKILL_UPGRADE2, PROTOCOL::SM_SKILL_UPGRADE> {
    int iSkillID = 0;
    static constexpr int OneMoreByStone = 0;
    int iUpgradeSkillLevel = 0; // the level to which points should raise the skill, or OneMoreByStone
};

struct CP_PK_MODE : PacketRecord<PROTOCOL::CM_PK_MODE> {
    int i32Mode = 0; // 1 switch PK mode on, 0 off
};

struct SP_MY_PK_LIMIT_APPEAR : PacketRecord<PROTOCOL::SM_MY_PK_LIMIT_APPEAR> {
    uint32_t _ui32LimitTick = 0; // milliseconds until the player's villainy falls by one step
};

struct SP_Self_Defence_Appear : PacketRecord<PROTOCOL::SM_SELF_DEFENCE_APPEAR> {
    // Who has attacked the player; the player may strike back without becoming a villain.
    uint32_t _uin32FieldUnique = 0;
    uint32_t _uin32ResetSecond = 0; // for how many milliseconds the player may do so
};

struct SP_MY_PK_GRACE_APPEAR : PacketRecord<PROTOCOL::SM_MY_PK_GRACE_APPEAR> {
    uint32_t _i32PKGraceInfo = 0;  // the player's villainy has fallen by one step: milliseconds until the next one
    uint32_t _i32PKGradeGrace = 0; // the step that he has now; clients ignore this value
};

struct stHaksalPlayerInfo {
    uint32_t _ui32Unique = 0;
    uint32_t _ui32Position = 0; // his tile; 0: nobody
    WText<21> _wcName;
    WireGap<2> gap50;
};

struct stServerHaksalPlayerInfo {
    uint32_t _ui32CharUnique = 0; // 0: this entry is empty
    uint32_t _ui32Detail = 0;     // packed as HuntedDetail says, like the next word
    uint32_t _ui32KillDeath = 0;
    WText<21> _wcName;
    WText<21> _wcGuildName;
    uint32_t _ui32LastLoginTime = 0; // when he was last in the game
    uint32_t _ui32ExpectReward = 0;  // the coins for whoever defeats him
};

// The hunted players on a map. The answer comes as several messages, a page each; pages are counted from 1.
struct CP_MAP_HAKSALLIST : PacketRecord<PROTOCOL::CM_MAP_HAKSALLIST, PROTOCOL::SM_MAP_HAKSALLIST> {
    int _i32MapIndex = 0;
};

struct SP_MAP_HAKSALLIST : PacketRecord<PROTOCOL::SM_MAP_HAKSALLIST> {
    int _32Page = 0;
    WireArray<stHaksalPlayerInfo, 10> _stHaksalPlayerInfo;
};

// The hunted players of the server, by the coins for whoever defeats them. Pages are counted from 1.
struct CP_WORLD_HAKSALLIST : PacketRecord<PROTOCOL::CM_WORLD_HAKSALLIST, PROTOCOL::SM_WORLD_HAKSALLIST> {
    int _i32Page = 0;
};

struct SP_WORLD_HAKSALLIST : PacketRecord<PROTOCOL::SM_WORLD_HAKSALLIST> {
    int _32Page = 0;
    WireArray<stServerHaksalPlayerInfo, 10> _stHaksalPlayerInfo;
};

struct CP_MAP_KWANGSAL_WARP : PacketRecord<PROTOCOL::CM_MAP_KWANGSAL_WARP, PROTOCOL::SM_MAP_KWANGSAL_WARP> {
    uint32_t _i32TargetUnique = 0; // the chased player's key
};

struct SP_MAP_KWANGSAL_WARP : PacketRecord<PROTOCOL::SM_MAP_KWANGSAL_WARP> {
    int _32Result = 0; // result code, always shown with the text of its error
};

struct SP_Debuff_UpdateHP : PacketRecord<PROTOCOL::SM_DEBUFF_UPDATE_HP> {
    uint32_t Ui32_FieldUnique = 0; // who suffers from it
    int iCurHP = 0;
    uint32_t iDamage = 0;
    int DebuffType = 0; // the debuff's number in the table of buffs
};

struct SP_DEBUFF : PacketRecord<PROTOCOL::SM_DEBUFF> {
    int i32Debuff = 0; // the state: a row of the table Harvolen_SpecialSkill
    uint32_t uFieldUnique = 0;
    uint32_t uRemainTime = 0; // milliseconds that the debuff still lasts; 0: it is over
};

struct SP_PK_POINT : PacketRecord<PROTOCOL::SM_PK_POINT> {
    int _i32_Pk_Point = 0; // the player's points from fights with other players, after a lost one
};

struct SP_PKCool_Appear : PacketRecord<PROTOCOL::SM_PKCOOL_APPEAR> {
    uint32_t _ui32TimeTick = 0;       // milliseconds until the player can switch off fights with other players
    uint32_t _ui32OriginTimeTick = 0; // how long that wait takes as a whole, in milliseconds
};

struct SP_SHEILD_SET : PacketRecord<PROTOCOL::SM_SHEILD_SET> {
    enum : int { Holds = 1, Gone = 3 };
    int i32Type = 0;   // one of these values
    int i32Sheild = 0; // how much damage the shield still takes
};

struct CP_SKILL_EXP_UP : PacketRecord<PROTOCOL::CM_SKILL_EXP_UP, PROTOCOL::SM_SKILL_EXP_UP> {
    int i32SkillID = 0;
    int i32SkillExp = 0; // how much experience the player gives it
};

struct SP_SKILL_EXP_UP : PacketRecord<PROTOCOL::SM_SKILL_EXP_UP> {
    int i32Result = 0;
    int i32SkillID = 0;
    int i32SkillExp = 0;         // what the skill has in its stage
    int i32SkillProficiency = 0; // the stage that it has reached
    int i32UserSkillExp = 0;     // what the player has left for all skills
};

struct SP_SKILL_PROFICIENCY_EXP : PacketRecord<PROTOCOL::SM_SKILL_PROFICIENCY_EXP> {
    int i32SkillExp = 0; // what the player has for all skills
};

struct CP_SKILL_PROFICIENCY_RESET
    : PacketRecord<PROTOCOL::CM_SKILL_PROFICIENCY_RESET, PROTOCOL::SM_SKILL_PROFICIENCY_RESET> {
    int i32SkillID = 0;
};

struct SP_SKILL_PROFICIENCY_RESET : PacketRecord<PROTOCOL::SM_SKILL_PROFICIENCY_RESET> {
    int i32Result = 0;
    int i32SkillID = 0;
    int i32SkillExp = 0; // as in SP_SKILL_EXP_UP, like the stage below
    int i32SkillProficiency = 0;
};

struct SP_SKILL_LEVEL_UPDATE : PacketRecord<PROTOCOL::SM_SKILL_LEVEL_UPDATE> {
    WireArray<stSkill_Info, 100> _stSkillInfo;
};

struct CP_VILLAIN_RANK_LIST : PacketRecord<PROTOCOL::CM_VILLAIN_RANK_LIST, PROTOCOL::SM_VILLAIN_RANK_LIST> {};

struct SP_VILLAIN_RANK_LIST : PacketRecord<PROTOCOL::SM_VILLAIN_RANK_LIST> {
    int _i32MyRank = 0; // the player's place, which may be behind the end of the list
    WireArray<stVillainInfo_Client, 100> _aVillainRankList;
};

struct SP_VILLAIN_APPEAR : PacketRecord<PROTOCOL::SM_VILLAIN_APPEAR> {
    int _i32Type = 0;            // a VillainNews
    uint32_t _dwFieldUnique = 0; // field id of the character
    WText<21> _wUserNickName;
    WireGap<2> gap62;
};

struct SP_VILLAIN_POINT_CHANGE : PacketRecord<PROTOCOL::SM_VILLAIN_POINT_CHANGE> {
    int _i32UpPoint = 0;      // above 0: the player has become a worse villain
    int _i32CurrentPoint = 0; // the step of his villainy now
};

struct SP_VILLAIN_DEBUFF_INFO : PacketRecord<PROTOCOL::SM_VILLAIN_DEBUFF_INFO> {
    int _i32VillainDeBuffIndex = 0; // the step of villainy that weakens the player now; 0: none
};

struct CP_VILLAIN_WARP : PacketRecord<PROTOCOL::CM_VILLAIN_WARP, PROTOCOL::SM_VILLAIN_WARP> {
    static constexpr int Price = 30; // diamonds

    uint32_t _dwCharunique = 0; // the villain's character
};

struct SP_VILLAIN_WARP : PacketRecord<PROTOCOL::SM_VILLAIN_WARP> {
    int _i32Result = 0;
    uint32_t _dwCharunique = 0;
};

// Extra blows that a hit has caused.
struct SP_ATTACK_EXTRA : PacketRecord<PROTOCOL::SM_ATTACK_EXTRA> {
    uint32_t dwFieldUnique = 0;             // field id of the attacker
    uint32_t dwFieldUnique_Target = 0;      // field id of the target
    uint32_t _position = 0;                 // tile position (packed)
    uint32_t _result = 0;                   // packed as HitDetail says
    WireArray<uint32_t, 5> _ui32Damage;     // damage of hit i in entry i
    WireArray<uint32_t, 5> _ui32AttackType; // an AttackRow for each hit
    uint8_t _i32AttackCount = 0;            // how many hits there are; clients show each one that has damage
    uint8_t i32Critical = 0;                // bit i set when hit i is critical
    WireGap<2> gap70;

    using Bit_Value = SP_Attack_Bit_Value;
    uint32_t GetValue_Bit(Bit_Value bit_Value) const;
};

struct SP_SKILL_COOL_TIME : PacketRecord<PROTOCOL::SM_SKILL_COOL_TIME> {
    int _i32SKillidx = 0;
    int _i32CoolTime = 0; // milliseconds
};

#pragma pack(pop)
