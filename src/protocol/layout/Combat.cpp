// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Combat.h"

static_assert(sizeof(KillingBookRecord_New) == 236 && offsetof(KillingBookRecord_New, _ui32DetailInfo) == 0 &&
              offsetof(KillingBookRecord_New, _ui32TimeStamp) == 4 &&
              offsetof(KillingBookRecord_New, m_TargetName) == 8 &&
              offsetof(KillingBookRecord_New, m_TargetMunpaName) == 50 &&
              offsetof(KillingBookRecord_New, _i32Point) == 92 && offsetof(KillingBookRecord_New, _ui32Unique) == 96 &&
              offsetof(KillingBookRecord_New, _i32MunpaIndex) == 100 &&
              offsetof(KillingBookRecord_New, _i32TargetMunpaIndex) == 104 &&
              offsetof(KillingBookRecord_New, _stMunpaSimbolInfo) == 108 &&
              offsetof(KillingBookRecord_New, _stTargetMunpaSimbolInfo) == 172);
static_assert(sizeof(stVillainInfo_Client) == 168 && offsetof(stVillainInfo_Client, _dwCharunique) == 0 &&
              offsetof(stVillainInfo_Client, _ui32MunpaUnique) == 4 &&
              offsetof(stVillainInfo_Client, _i32JobCode) == 8 &&
              offsetof(stVillainInfo_Client, _stMunpaSimbolinfo) == 12 &&
              offsetof(stVillainInfo_Client, _wUserNickName) == 76 &&
              offsetof(stVillainInfo_Client, _wMunpaName) == 118 &&
              offsetof(stVillainInfo_Client, _dwLastLoginTimeStamp) == 160 &&
              offsetof(stVillainInfo_Client, _bIsPlay) == 164);
static_assert(sizeof(stSkill_Info) == 12 && offsetof(stSkill_Info, i32SKillIndex) == 0 &&
              offsetof(stSkill_Info, i32SkillLevel) == 4 && offsetof(stSkill_Info, i32AddLevel) == 8);
static_assert(sizeof(CP_Attack) == 16 && offsetof(CP_Attack, dwFieldUnique) == 12);
static_assert(sizeof(SP_Attack) == 92 && offsetof(SP_Attack, dwFieldUnique) == 12 &&
              offsetof(SP_Attack, dwFieldUnique_Target) == 16 && offsetof(SP_Attack, _position) == 20 &&
              offsetof(SP_Attack, _result) == 24 && offsetof(SP_Attack, _ui32Damage) == 28 &&
              offsetof(SP_Attack, ui32ExtraDamage) == 48 && offsetof(SP_Attack, AttackType) == 68 &&
              offsetof(SP_Attack, _i32AttackCount) == 88 && offsetof(SP_Attack, Critical) == 89 &&
              offsetof(SP_Attack, ExtraCritical) == 90 && offsetof(SP_Attack, TargetType) == 91);
static_assert(sizeof(SP_Miss) == 16 && offsetof(SP_Miss, uTargetUnique) == 12);
static_assert(sizeof(SP_AttackSpeed) == 20 && offsetof(SP_AttackSpeed, uFieldUnique) == 12 &&
              offsetof(SP_AttackSpeed, iDetail) == 16);
static_assert(sizeof(CP_Skill) == 20 && offsetof(CP_Skill, iSkillIndex) == 12 &&
              offsetof(CP_Skill, dwFieldUnique) == 16);
static_assert(sizeof(SP_Skill) == 72 && offsetof(SP_Skill, _result) == 12 && offsetof(SP_Skill, iSkillIndex) == 16 &&
              offsetof(SP_Skill, iSkillLv) == 20 && offsetof(SP_Skill, Type) == 24 &&
              offsetof(SP_Skill, dwFieldUnique1) == 28 && offsetof(SP_Skill, dwFieldUnique2) == 32 &&
              offsetof(SP_Skill, uDamage) == 36 && offsetof(SP_Skill, _ui32Damage) == 40 &&
              offsetof(SP_Skill, _position) == 60 && offsetof(SP_Skill, _i32SkillProficiency) == 64 &&
              offsetof(SP_Skill, _i32TargetType) == 68);
static_assert(sizeof(CP_Skill_Learn) == 16 && offsetof(CP_Skill_Learn, iSkillID) == 12);
static_assert(sizeof(SP_Skill_Learn) == 20 && offsetof(SP_Skill_Learn, iResult) == 12 &&
              offsetof(SP_Skill_Learn, iSkillID) == 16);
static_assert(sizeof(CP_Skill_Upgrade) == 28 && offsetof(CP_Skill_Upgrade, iSkillID) == 12 &&
              offsetof(CP_Skill_Upgrade, ui64StornUnique) == 16 &&
              offsetof(CP_Skill_Upgrade, iUpgradeSkillLevel) == 24);
static_assert(sizeof(SP_Skill_Upgrade) == 24 && offsetof(SP_Skill_Upgrade, iResult) == 12 &&
              offsetof(SP_Skill_Upgrade, iSkillID) == 16 && offsetof(SP_Skill_Upgrade, iResultSkillLevel) == 20);
static_assert(sizeof(SP_BUFF_APPEAR) == 28 && offsetof(SP_BUFF_APPEAR, uFieldUnique) == 12 &&
              offsetof(SP_BUFF_APPEAR, dwCasterFieldUnique) == 16 && offsetof(SP_BUFF_APPEAR, iBuffIndex) == 20 &&
              offsetof(SP_BUFF_APPEAR, uRemainTime) == 24);
static_assert(sizeof(SP_BUFF_OFF) == 20 && offsetof(SP_BUFF_OFF, uFieldUnique) == 12 &&
              offsetof(SP_BUFF_OFF, iBuffIndex) == 16);
static_assert(sizeof(SP_HP) == 20 && offsetof(SP_HP, uFieldUnique) == 12 && offsetof(SP_HP, iCurHP) == 16);
static_assert(sizeof(SP_MP) == 20 && offsetof(SP_MP, uFieldUnique) == 12 && offsetof(SP_MP, iCurMP) == 16);
static_assert(sizeof(SP_UpdateHP_MP_NPC) == 20 && offsetof(SP_UpdateHP_MP_NPC, uFieldUnique) == 12 &&
              offsetof(SP_UpdateHP_MP_NPC, iCurHP) == 16);
static_assert(sizeof(SP_UpdateMyHP_MP_PC) == 24 && offsetof(SP_UpdateMyHP_MP_PC, iType) == 12 &&
              offsetof(SP_UpdateMyHP_MP_PC, iCurHP) == 16 && offsetof(SP_UpdateMyHP_MP_PC, iCurMP) == 20);
static_assert(sizeof(CP_Die) == 16 && offsetof(CP_Die, iItemValue) == 12);
static_assert(sizeof(SP_Die) == 32 && offsetof(SP_Die, dwFieldUnique_kill) == 12 &&
              offsetof(SP_Die, dwFieldUnique_die) == 16 && offsetof(SP_Die, _ui32AttackType) == 20 &&
              offsetof(SP_Die, _ui32AttackIndex) == 24 && offsetof(SP_Die, _ui32AttackAttackDetail) == 28);
static_assert(sizeof(SP_PcKill) == 20 && offsetof(SP_PcKill, iKillCnt) == 12 && offsetof(SP_PcKill, iTendency) == 16);
static_assert(sizeof(SP_DeadInfos) == 352 && offsetof(SP_DeadInfos, uKillUnique) == 12 &&
              offsetof(SP_DeadInfos, strKillMsg) == 16 && offsetof(SP_DeadInfos, uDeadTime) == 48 &&
              offsetof(SP_DeadInfos, iLossExp) == 52 && offsetof(SP_DeadInfos, restoreItem) == 56 &&
              offsetof(SP_DeadInfos, iLossPkPoint) == 336 && offsetof(SP_DeadInfos, iPkPoint) == 340 &&
              offsetof(SP_DeadInfos, iLossExpType) == 344 && offsetof(SP_DeadInfos, iPaddingBeat) == 348);
static_assert(sizeof(CP_Resurrection) == 16 && offsetof(CP_Resurrection, iType) == 12);
static_assert(sizeof(SP_Resurrection) == 12);
static_assert(sizeof(SP_SkillPointInit) == 344 && offsetof(SP_SkillPointInit, Padding) == 12 &&
              offsetof(SP_SkillPointInit, balanceInfo) == 16);
static_assert(sizeof(SP_Tendency) == 28 && offsetof(SP_Tendency, dwFieldUnique) == 12 &&
              offsetof(SP_Tendency, dwCastleTeamUnique) == 16 && offsetof(SP_Tendency, tendency) == 20 &&
              offsetof(SP_Tendency, pkMode) == 24);
static_assert(sizeof(CP_KillingBook_List) == 16 && offsetof(CP_KillingBook_List, i32Page) == 12);
static_assert(sizeof(SP_KillingBook_List) == 11920 && offsetof(SP_KillingBook_List, m_KillingBookList) == 12 &&
              offsetof(SP_KillingBook_List, m_dwMsgOnOff) == 11812 &&
              offsetof(SP_KillingBook_List, strWinMsg) == 11816 && offsetof(SP_KillingBook_List, strLoseMsg) == 11848 &&
              offsetof(SP_KillingBook_List, strMonkeyMsg) == 11880 &&
              offsetof(SP_KillingBook_List, i32CurrentPage) == 11912 &&
              offsetof(SP_KillingBook_List, i32PageEnd) == 11916);
static_assert(sizeof(CP_KillingBook_Msg) == 112 && offsetof(CP_KillingBook_Msg, m_dwMsgOnOff) == 12 &&
              offsetof(CP_KillingBook_Msg, strWinMsg) == 16 && offsetof(CP_KillingBook_Msg, strLoseMsg) == 48 &&
              offsetof(CP_KillingBook_Msg, strMonkeyMsg) == 80);
static_assert(sizeof(SP_KillingBook_Msg) == 16 && offsetof(SP_KillingBook_Msg, iResult) == 12);
static_assert(sizeof(CP_Revenge) == 24 && offsetof(CP_Revenge, _i32Type) == 12 &&
              offsetof(CP_Revenge, _ui32RecordTimestamp) == 16 && offsetof(CP_Revenge, _ui32RecordCharUnique) == 20);
static_assert(sizeof(SP_Revenge) == 16 && offsetof(SP_Revenge, iResult) == 12);
static_assert(sizeof(CP_Npc_Buff) == 20 && offsetof(CP_Npc_Buff, dwFieldUnique) == 12 &&
              offsetof(CP_Npc_Buff, iNpcID) == 16);
static_assert(sizeof(SP_Npc_Buff) == 24 && offsetof(SP_Npc_Buff, iResult) == 12 &&
              offsetof(SP_Npc_Buff, dwFieldUnique) == 16 && offsetof(SP_Npc_Buff, iNpcID) == 20);
static_assert(sizeof(CP_SKILL_SET) == 20 && offsetof(CP_SKILL_SET, _iPreset) == 12 &&
              offsetof(CP_SKILL_SET, _iType) == 16);
static_assert(sizeof(SP_SKILL_SET) == 24 && offsetof(SP_SKILL_SET, _iResult) == 12 &&
              offsetof(SP_SKILL_SET, _iPreset) == 16 && offsetof(SP_SKILL_SET, _iType) == 20);
static_assert(sizeof(SP_SKILL_EXP) == 20 && offsetof(SP_SKILL_EXP, i32SkillIndex) == 12 &&
              offsetof(SP_SKILL_EXP, i32Exp) == 16);
static_assert(sizeof(CP_Skill_Upgrade2) == 20 && offsetof(CP_Skill_Upgrade2, iSkillID) == 12 &&
              offsetof(CP_Skill_Upgrade2, iUpgradeSkillLevel) == 16);
static_assert(sizeof(CP_PK_MODE) == 16 && offsetof(CP_PK_MODE, i32Mode) == 12);
static_assert(sizeof(SP_MY_PK_LIMIT_APPEAR) == 16 && offsetof(SP_MY_PK_LIMIT_APPEAR, _ui32LimitTick) == 12);
static_assert(sizeof(SP_Self_Defence_Appear) == 20 && offsetof(SP_Self_Defence_Appear, _uin32FieldUnique) == 12 &&
              offsetof(SP_Self_Defence_Appear, _uin32ResetSecond) == 16);
static_assert(sizeof(SP_MY_PK_GRACE_APPEAR) == 20 && offsetof(SP_MY_PK_GRACE_APPEAR, _i32PKGraceInfo) == 12 &&
              offsetof(SP_MY_PK_GRACE_APPEAR, _i32PKGradeGrace) == 16);
static_assert(sizeof(stHaksalPlayerInfo) == 52 && offsetof(stHaksalPlayerInfo, _ui32Unique) == 0 &&
              offsetof(stHaksalPlayerInfo, _ui32Position) == 4 && offsetof(stHaksalPlayerInfo, _wcName) == 8);
static_assert(sizeof(stServerHaksalPlayerInfo) == 104 && offsetof(stServerHaksalPlayerInfo, _ui32CharUnique) == 0 &&
              offsetof(stServerHaksalPlayerInfo, _ui32Detail) == 4 &&
              offsetof(stServerHaksalPlayerInfo, _ui32KillDeath) == 8 &&
              offsetof(stServerHaksalPlayerInfo, _wcName) == 12 &&
              offsetof(stServerHaksalPlayerInfo, _wcGuildName) == 54 &&
              offsetof(stServerHaksalPlayerInfo, _ui32LastLoginTime) == 96 &&
              offsetof(stServerHaksalPlayerInfo, _ui32ExpectReward) == 100);
static_assert(sizeof(CP_MAP_HAKSALLIST) == 16 && offsetof(CP_MAP_HAKSALLIST, _i32MapIndex) == 12);
static_assert(sizeof(SP_MAP_HAKSALLIST) == 536 && offsetof(SP_MAP_HAKSALLIST, _32Page) == 12 &&
              offsetof(SP_MAP_HAKSALLIST, _stHaksalPlayerInfo) == 16);
static_assert(sizeof(CP_WORLD_HAKSALLIST) == 16 && offsetof(CP_WORLD_HAKSALLIST, _i32Page) == 12);
static_assert(sizeof(SP_WORLD_HAKSALLIST) == 1056 && offsetof(SP_WORLD_HAKSALLIST, _32Page) == 12 &&
              offsetof(SP_WORLD_HAKSALLIST, _stHaksalPlayerInfo) == 16);
static_assert(sizeof(CP_MAP_KWANGSAL_WARP) == 16 && offsetof(CP_MAP_KWANGSAL_WARP, _i32TargetUnique) == 12);
static_assert(sizeof(SP_MAP_KWANGSAL_WARP) == 16 && offsetof(SP_MAP_KWANGSAL_WARP, _32Result) == 12);
static_assert(sizeof(SP_Debuff_UpdateHP) == 28 && offsetof(SP_Debuff_UpdateHP, Ui32_FieldUnique) == 12 &&
              offsetof(SP_Debuff_UpdateHP, iCurHP) == 16 && offsetof(SP_Debuff_UpdateHP, iDamage) == 20 &&
              offsetof(SP_Debuff_UpdateHP, DebuffType) == 24);
static_assert(sizeof(SP_DEBUFF) == 24 && offsetof(SP_DEBUFF, i32Debuff) == 12 &&
              offsetof(SP_DEBUFF, uFieldUnique) == 16 && offsetof(SP_DEBUFF, uRemainTime) == 20);
static_assert(sizeof(SP_PK_POINT) == 16 && offsetof(SP_PK_POINT, _i32_Pk_Point) == 12);
static_assert(sizeof(SP_PKCool_Appear) == 20 && offsetof(SP_PKCool_Appear, _ui32TimeTick) == 12 &&
              offsetof(SP_PKCool_Appear, _ui32OriginTimeTick) == 16);
static_assert(sizeof(SP_SHEILD_SET) == 20 && offsetof(SP_SHEILD_SET, i32Type) == 12 &&
              offsetof(SP_SHEILD_SET, i32Sheild) == 16);
static_assert(sizeof(CP_SKILL_EXP_UP) == 20 && offsetof(CP_SKILL_EXP_UP, i32SkillID) == 12 &&
              offsetof(CP_SKILL_EXP_UP, i32SkillExp) == 16);
static_assert(sizeof(SP_SKILL_EXP_UP) == 32 && offsetof(SP_SKILL_EXP_UP, i32Result) == 12 &&
              offsetof(SP_SKILL_EXP_UP, i32SkillID) == 16 && offsetof(SP_SKILL_EXP_UP, i32SkillExp) == 20 &&
              offsetof(SP_SKILL_EXP_UP, i32SkillProficiency) == 24 && offsetof(SP_SKILL_EXP_UP, i32UserSkillExp) == 28);
static_assert(sizeof(SP_SKILL_PROFICIENCY_EXP) == 16 && offsetof(SP_SKILL_PROFICIENCY_EXP, i32SkillExp) == 12);
static_assert(sizeof(CP_SKILL_PROFICIENCY_RESET) == 16 && offsetof(CP_SKILL_PROFICIENCY_RESET, i32SkillID) == 12);
static_assert(sizeof(SP_SKILL_PROFICIENCY_RESET) == 28 && offsetof(SP_SKILL_PROFICIENCY_RESET, i32Result) == 12 &&
              offsetof(SP_SKILL_PROFICIENCY_RESET, i32SkillID) == 16 &&
              offsetof(SP_SKILL_PROFICIENCY_RESET, i32SkillExp) == 20 &&
              offsetof(SP_SKILL_PROFICIENCY_RESET, i32SkillProficiency) == 24);
static_assert(sizeof(SP_SKILL_LEVEL_UPDATE) == 1212 && offsetof(SP_SKILL_LEVEL_UPDATE, _stSkillInfo) == 12);
static_assert(sizeof(CP_VILLAIN_RANK_LIST) == 12);
static_assert(sizeof(SP_VILLAIN_RANK_LIST) == 16816 && offsetof(SP_VILLAIN_RANK_LIST, _i32MyRank) == 12 &&
              offsetof(SP_VILLAIN_RANK_LIST, _aVillainRankList) == 16);
static_assert(sizeof(SP_VILLAIN_APPEAR) == 64 && offsetof(SP_VILLAIN_APPEAR, _i32Type) == 12 &&
              offsetof(SP_VILLAIN_APPEAR, _dwFieldUnique) == 16 && offsetof(SP_VILLAIN_APPEAR, _wUserNickName) == 20);
static_assert(sizeof(SP_VILLAIN_POINT_CHANGE) == 20 && offsetof(SP_VILLAIN_POINT_CHANGE, _i32UpPoint) == 12 &&
              offsetof(SP_VILLAIN_POINT_CHANGE, _i32CurrentPoint) == 16);
static_assert(sizeof(SP_VILLAIN_DEBUFF_INFO) == 16 && offsetof(SP_VILLAIN_DEBUFF_INFO, _i32VillainDeBuffIndex) == 12);
static_assert(sizeof(CP_VILLAIN_WARP) == 16 && offsetof(CP_VILLAIN_WARP, _dwCharunique) == 12);
static_assert(sizeof(SP_VILLAIN_WARP) == 20 && offsetof(SP_VILLAIN_WARP, _i32Result) == 12 &&
              offsetof(SP_VILLAIN_WARP, _dwCharunique) == 16);
static_assert(sizeof(SP_ATTACK_EXTRA) == 72 && offsetof(SP_ATTACK_EXTRA, dwFieldUnique) == 12 &&
              offsetof(SP_ATTACK_EXTRA, dwFieldUnique_Target) == 16 && offsetof(SP_ATTACK_EXTRA, _position) == 20 &&
              offsetof(SP_ATTACK_EXTRA, _result) == 24 && offsetof(SP_ATTACK_EXTRA, _ui32Damage) == 28 &&
              offsetof(SP_ATTACK_EXTRA, _ui32AttackType) == 48 && offsetof(SP_ATTACK_EXTRA, _i32AttackCount) == 68 &&
              offsetof(SP_ATTACK_EXTRA, i32Critical) == 69);
static_assert(sizeof(SP_SKILL_COOL_TIME) == 20 && offsetof(SP_SKILL_COOL_TIME, _i32SKillidx) == 12 &&
              offsetof(SP_SKILL_COOL_TIME, _i32CoolTime) == 16);
