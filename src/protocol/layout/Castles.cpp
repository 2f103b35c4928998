// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Castles.h"

// Each check stops the build when the compiler lays a struct out differently. The size alone would
// miss two fields of the same width that changed places, so the offsets are compared too. Here a
// number of 4 bytes, two names of 42 bytes and another 4 bytes make 92 without a gap. The second
// name starts at 46, which is no multiple of 4, so its elements must not need more than 2-byte
// alignment.
static_assert(sizeof(MunpaSimpleInfo) == 92 && offsetof(MunpaSimpleInfo, uMUnique) == 0 &&
              offsetof(MunpaSimpleInfo, strName) == 4 && offsetof(MunpaSimpleInfo, strMasterName) == 46 &&
              offsetof(MunpaSimpleInfo, iMarkIDX) == 88);
// Nine fields of 4 bytes fill the first 36 bytes. Two blocks of 92 bytes follow, each the size of
// a MunpaSimpleInfo: 36 + 92 = 128 and 128 + 92 = 220, where uState begins. Whoever makes
// MunpaSimpleInfo longer therefore also moves the second block and uState.
static_assert(sizeof(CastleInfo) == 224 && offsetof(CastleInfo, iCastleID) == 0 &&
              offsetof(CastleInfo, iDefenseSucCnt) == 4 && offsetof(CastleInfo, iTaxRate) == 8 &&
              offsetof(CastleInfo, iTaxRate_Tribute) == 12 && offsetof(CastleInfo, iDistributableTax_Dia) == 16 &&
              offsetof(CastleInfo, iAccumTax_Dia) == 20 && offsetof(CastleInfo, iDistributableTax_Coin) == 24 &&
              offsetof(CastleInfo, iAccumTax_Coin) == 28 && offsetof(CastleInfo, iMyMercenary) == 32 &&
              offsetof(CastleInfo, m_MunpaSimpleInfo) == 36 &&
              offsetof(CastleInfo, m_MunpaSimpleInfo_Challenge) == 128 && offsetof(CastleInfo, uState) == 220);
// The size of 228 is no multiple of 8, so no member may raise the alignment of the struct to 8.
// This matters for _iWinRewardMoney, which has 8 bytes up to the next field: an ordinary 64 bit
// integer there would round the size up to 232. _iGuildSymbolindex has 64 bytes (44 to 108), each
// of the two names 42, and the 12 bytes from _stServerTime to the end are the size of a
// DateTime_2914kM.
static_assert(
    sizeof(CastleInfo_2914kM) == 228 && offsetof(CastleInfo_2914kM, _iCastleIndex) == 0 &&
    offsetof(CastleInfo_2914kM, _iCastleType) == 4 && offsetof(CastleInfo_2914kM, _iTradeTax) == 8 &&
    offsetof(CastleInfo_2914kM, _iRegionTax) == 12 && offsetof(CastleInfo_2914kM, _iTrainingCenterTax) == 16 &&
    offsetof(CastleInfo_2914kM, _iWinRewardGold) == 20 && offsetof(CastleInfo_2914kM, _iWinRewardMoney) == 24 &&
    offsetof(CastleInfo_2914kM, _iContinueConquer) == 32 && offsetof(CastleInfo_2914kM, _ui32GuildUnique) == 36 &&
    offsetof(CastleInfo_2914kM, _iGuildDisposition) == 40 && offsetof(CastleInfo_2914kM, _iGuildSymbolindex) == 44 &&
    offsetof(CastleInfo_2914kM, _strGuildName) == 108 && offsetof(CastleInfo_2914kM, _strOwnerCharName) == 150 &&
    offsetof(CastleInfo_2914kM, _ui32OwnerCharUnique) == 192 &&
    offsetof(CastleInfo_2914kM, _ui32RemainBattleSecond) == 196 &&
    offsetof(CastleInfo_2914kM, _i32DeclareCount) == 200 && offsetof(CastleInfo_2914kM, _ui32DeclareInfo) == 204 &&
    offsetof(CastleInfo_2914kM, _i32DefenceTradeTax) == 208 &&
    offsetof(CastleInfo_2914kM, _i32DefenceRegionTax) == 212 && offsetof(CastleInfo_2914kM, _stServerTime) == 216);
// Six fields of 2 bytes without a gap. If one of them became a 32 bit number, the struct would
// need 4-byte alignment and the fields behind it would move.
static_assert(sizeof(DateTime_2914kM) == 12 && offsetof(DateTime_2914kM, sYear) == 0 &&
              offsetof(DateTime_2914kM, sMonth) == 2 && offsetof(DateTime_2914kM, sDay) == 4 &&
              offsetof(DateTime_2914kM, sHour) == 6 && offsetof(DateTime_2914kM, sMinute) == 8 &&
              offsetof(DateTime_2914kM, sSecond) == 10);
// The block at 4 has the 92 bytes of a MunpaSimpleInfo and ends at 96. The five numbers behind it,
// at 4 bytes each, bring the size to 96 + 20 = 116. SP_CastleChallengeInfo depends on this size,
// because it holds a whole list of such records.
static_assert(sizeof(CastleChallengeInfo) == 116 && offsetof(CastleChallengeInfo, iRank) == 0 &&
              offsetof(CastleChallengeInfo, m_MunpaSimpleInfo) == 4 &&
              offsetof(CastleChallengeInfo, iMunpaMemberCnt) == 96 && offsetof(CastleChallengeInfo, iMunpaExp) == 100 &&
              offsetof(CastleChallengeInfo, iChallengeDeposit_Dia) == 104 &&
              offsetof(CastleChallengeInfo, iChallengeDeposit_Coin) == 108 &&
              offsetof(CastleChallengeInfo, iOccupiedTerritoryCnt) == 112);
// The first 92 bytes are divided as in MunpaSimpleInfo: number, name, name, number at 0, 4, 46 and
// 88. The field at 92 is what makes this record 4 bytes longer, so the two can't stand in for each
// other in a list.
static_assert(sizeof(CastleAllianceInfo) == 96 && offsetof(CastleAllianceInfo, _ui32GuildUnique) == 0 &&
              offsetof(CastleAllianceInfo, _stGuildName) == 4 && offsetof(CastleAllianceInfo, _stMasterName) == 46 &&
              offsetof(CastleAllianceInfo, _i32SYMBOL) == 88 && offsetof(CastleAllianceInfo, _i32AliianceAleady) == 92);
// There are 44 bytes between the start of the name and _ui32MemberInfo. A name of 42 bytes would
// end at 46, and a field that needs 4-byte alignment would still begin at 48, so the offsets can't
// tell a name of 42 bytes from one of 44.
static_assert(sizeof(CastleAllianceMember) == 60 && offsetof(CastleAllianceMember, _ui32CharUnique) == 0 &&
              offsetof(CastleAllianceMember, _strCharName) == 4 &&
              offsetof(CastleAllianceMember, _ui32MemberInfo) == 48 &&
              offsetof(CastleAllianceMember, _i32Myungho) == 52 &&
              offsetof(CastleAllianceMember, _ui32Contribution) == 56);
// The name comes last and has the 44 bytes from 16 to 60. The size must stay a multiple of 4, or
// the numbers of the next record in a list would not be aligned.
static_assert(sizeof(BangpaCastleBossInfo) == 60 && offsetof(BangpaCastleBossInfo, _ui32FiledUnique) == 0 &&
              offsetof(BangpaCastleBossInfo, _i32BossLife) == 4 && offsetof(BangpaCastleBossInfo, _i32HP) == 8 &&
              offsetof(BangpaCastleBossInfo, _i32RegenTime) == 12 &&
              offsetof(BangpaCastleBossInfo, _strCharName) == 16);
// The name again takes 44 bytes, from 4 to 48, and the number of the buff closes the record at 52.
static_assert(sizeof(SinmulBuffInfo) == 52 && offsetof(SinmulBuffInfo, charunique) == 0 &&
              offsetof(SinmulBuffInfo, name) == 4 && offsetof(SinmulBuffInfo, SinmulBuffNumber) == 48);
// The symbol has 64 bytes (8 to 72) and the two names have 42 each (72 to 114 to 156). All other
// fields are 4 bytes wide, even _dateLastBattleTimeStamp, so the time has to fit into 32 bits.
// Four messages below end with a block of exactly these 176 bytes called stSaveData, and a change
// of the size here makes their checks fail too.
static_assert(sizeof(stCastleSaveInfo) == 176 && offsetof(stCastleSaveInfo, _i32CastleIndex) == 0 &&
              offsetof(stCastleSaveInfo, _ui32OwnerClanunique) == 4 && offsetof(stCastleSaveInfo, stClanSimbol) == 8 &&
              offsetof(stCastleSaveInfo, _wcOwnerClanName) == 72 &&
              offsetof(stCastleSaveInfo, _wcOwnerCharName) == 114 &&
              offsetof(stCastleSaveInfo, _i32RelayCount) == 156 && offsetof(stCastleSaveInfo, _i32ServerGroup) == 160 &&
              offsetof(stCastleSaveInfo, _dateLastBattleTimeStamp) == 164 &&
              offsetof(stCastleSaveInfo, _eState) == 168 && offsetof(stCastleSaveInfo, i32BeforeClanUnique) == 172);
// The gaps are fields of their own here, so they have names and can be checked. _i64DeclareCost
// lies at 72, a multiple of 8. Each name has 42 bytes and is followed by 6 bytes of padding: 80 +
// 42 + 6 = 128, and 128 + 42 + 6 = 176. As 176 is a multiple of 8 as well, the cost stays aligned
// in every record of a list.
static_assert(sizeof(stDeclareInfo) == 176 && offsetof(stDeclareInfo, _ui32Clanunique) == 0 &&
              offsetof(stDeclareInfo, _i32Padding) == 4 && offsetof(stDeclareInfo, _stSimbolIndex) == 8 &&
              offsetof(stDeclareInfo, _i64DeclareCost) == 72 && offsetof(stDeclareInfo, _wcMasterName) == 80 &&
              offsetof(stDeclareInfo, _wcPaddingMaster) == 122 && offsetof(stDeclareInfo, _wcClanName) == 128 &&
              offsetof(stDeclareInfo, _wcPaddingClan) == 170);
// Two numbers and a name with 44 bytes, from 8 to 52.
static_assert(sizeof(stCastleRankInfo) == 52 && offsetof(stCastleRankInfo, _i32CastleBattlePoiont) == 0 &&
              offsetof(stCastleRankInfo, _i32MunpaUnique) == 4 && offsetof(stCastleRankInfo, _wcClanName) == 8);
// The name lies between 12 and 56, and three numbers of 4 bytes follow. Both SP_MercenaryList and
// SP_MercenaryRewardList reserve 10200 bytes for their lists, which is 150 times these 68 bytes.
static_assert(sizeof(MercenaryList) == 68 && offsetof(MercenaryList, uUnique) == 0 &&
              offsetof(MercenaryList, iLevel) == 4 && offsetof(MercenaryList, Job) == 8 &&
              offsetof(MercenaryList, strName) == 12 && offsetof(MercenaryList, iContribution) == 56 &&
              offsetof(MercenaryList, iRewardDia) == 60 && offsetof(MercenaryList, iRewardCoin) == 64);
// Six fields of 4 bytes, 6 * 4 = 24. Since they are all of the same width, only the offsets show
// when two of them have changed places.
static_assert(sizeof(MercenaryRecruitList) == 24 && offsetof(MercenaryRecruitList, iCastleID) == 0 &&
              offsetof(MercenaryRecruitList, uMunpaUnique) == 4 && offsetof(MercenaryRecruitList, iMercenaryCnt) == 8 &&
              offsetof(MercenaryRecruitList, iBounty_Dia) == 12 && offsetof(MercenaryRecruitList, iBounty_Coin) == 16 &&
              offsetof(MercenaryRecruitList, iRequestMercenary) == 20);
// Unlike in the other records with a name, the name comes first here and the number of the
// character follows at 44. From _Munpa_Info to the end there are 172 - 56 = 116 bytes, as many as
// a CastleChallengeInfo has, and not the 92 of a MunpaSimpleInfo.
static_assert(sizeof(MercenaryRequest) == 172 && offsetof(MercenaryRequest, name) == 0 &&
              offsetof(MercenaryRequest, charUnique) == 44 && offsetof(MercenaryRequest, job) == 48 &&
              offsetof(MercenaryRequest, level) == 52 && offsetof(MercenaryRequest, _Munpa_Info) == 56);
// Both names have 44 bytes, 12 to 56 and 60 to 104, with iDisPosition between them. SP_CAMP_INFO
// uses this size twice, for its list and for the player's own rank.
static_assert(sizeof(stCampRankInfoRealTime) == 112 && offsetof(stCampRankInfoRealTime, iRank) == 0 &&
              offsetof(stCampRankInfoRealTime, iChangeValue) == 4 && offsetof(stCampRankInfoRealTime, iJob) == 8 &&
              offsetof(stCampRankInfoRealTime, strName) == 12 && offsetof(stCampRankInfoRealTime, iDisPosition) == 56 &&
              offsetof(stCampRankInfoRealTime, strBangpaName) == 60 &&
              offsetof(stCampRankInfoRealTime, iCampGrade) == 104 &&
              offsetof(stCampRankInfoRealTime, iContribution) == 108);
// This record has 60 bytes like stMyCampInfo, but its name lies at 12 and not at 0. Both kinds
// appear in SP_CAMP_LAST_INFO, where the size could not tell them apart.
static_assert(sizeof(stCampRankerInfo) == 60 && offsetof(stCampRankerInfo, iPcIndex) == 0 &&
              offsetof(stCampRankerInfo, iGrade) == 4 && offsetof(stCampRankerInfo, iTitleIndex) == 8 &&
              offsetof(stCampRankerInfo, strName) == 12 && offsetof(stCampRankerInfo, iContribution) == 56);
// The size is 92 as for MunpaSimpleInfo, yet the order differs: here the names come first, at 0
// and 42, and the numbers follow at 84 and 88. Code that reads one kind as the other would take
// letters for numbers.
static_assert(sizeof(stCampRankerBangpaInfo) == 92 && offsetof(stCampRankerBangpaInfo, strName) == 0 &&
              offsetof(stCampRankerBangpaInfo, strMasterName) == 42 &&
              offsetof(stCampRankerBangpaInfo, iContribution) == 84 &&
              offsetof(stCampRankerBangpaInfo, ui32_GuildUnique) == 88);
// The name has 44 bytes at the start, and four numbers of 4 bytes follow: 44 + 16 = 60.
static_assert(sizeof(stMyCampInfo) == 60 && offsetof(stMyCampInfo, strLordName) == 0 &&
              offsetof(stMyCampInfo, iMyGrade) == 44 && offsetof(stMyCampInfo, iMyRank) == 48 &&
              offsetof(stMyCampInfo, iMyContribution) == 52 && offsetof(stMyCampInfo, iDisPosition) == 56);
// Year, month and day have 2 bytes each, so the struct needs no more than 2-byte alignment. That
// lets a name follow it directly at 22 in stWorldCastleArmyHistroyInfo, without padding.
static_assert(sizeof(stWorldBattleDateTime) == 6 && offsetof(stWorldBattleDateTime, wYear) == 0 &&
              offsetof(stWorldBattleDateTime, wMonth) == 2 && offsetof(stWorldBattleDateTime, wDay) == 4);
// Three numbers make 12 bytes, and two names of 42 bytes each fill the rest: 12 + 42 + 42 = 96.
// Because both names together have 84 bytes, a multiple of 4, no padding is needed at the end.
static_assert(sizeof(stWorldCastleArmyUserInfo) == 96 && offsetof(stWorldCastleArmyUserInfo, _i32Job) == 0 &&
              offsetof(stWorldCastleArmyUserInfo, _i32CombatPower) == 4 &&
              offsetof(stWorldCastleArmyUserInfo, _i32CharUnique) == 8 &&
              offsetof(stWorldCastleArmyUserInfo, _wCharName) == 12 &&
              offsetof(stWorldCastleArmyUserInfo, _wCharMunpaName) == 54);
// Built like stWorldCastleArmyUserInfo, but with four numbers in front of the names, so these
// begin at 16 and 58, and the record has 100 bytes. _i32CombatPower is at 0 here and at 4 there.
static_assert(sizeof(stWorldCastleArmySettingInfo) == 100 &&
              offsetof(stWorldCastleArmySettingInfo, _i32CombatPower) == 0 &&
              offsetof(stWorldCastleArmySettingInfo, _i32DistributionTax) == 4 &&
              offsetof(stWorldCastleArmySettingInfo, _i32MunpaCnt) == 8 &&
              offsetof(stWorldCastleArmySettingInfo, _i32ArmyCnt) == 12 &&
              offsetof(stWorldCastleArmySettingInfo, _wCharName) == 16 &&
              offsetof(stWorldCastleArmySettingInfo, _wCharMunpaName) == 58);
// Four numbers take 16 bytes, the date takes the 6 bytes of a stWorldBattleDateTime, and three
// names of 42 bytes follow: 22, 64 and 106. Together that is 16 + 6 + 126 = 148. A date with a
// different size would shift all three names.
static_assert(sizeof(stWorldCastleArmyHistroyInfo) == 148 && offsetof(stWorldCastleArmyHistroyInfo, i32RankNum) == 0 &&
              offsetof(stWorldCastleArmyHistroyInfo, i32PkKill) == 4 &&
              offsetof(stWorldCastleArmyHistroyInfo, i32BattlePercnet) == 8 &&
              offsetof(stWorldCastleArmyHistroyInfo, i32GetDia) == 12 &&
              offsetof(stWorldCastleArmyHistroyInfo, st_WorldCastleBattleTime) == 16 &&
              offsetof(stWorldCastleArmyHistroyInfo, wCharName) == 22 &&
              offsetof(stWorldCastleArmyHistroyInfo, wCharMunpaName) == 64 &&
              offsetof(stWorldCastleArmyHistroyInfo, wJoinCarMunpaName) == 106);
// Three names of 42 bytes end at 126, and the number behind them begins at 128, so 2 bytes lie
// unused between them. The two names after it, at 132 and 174, end exactly at 216.
static_assert(sizeof(WorldBangPa_CurStatus) == 216 && offsetof(WorldBangPa_CurStatus, _strBossKill_ServerName) == 0 &&
              offsetof(WorldBangPa_CurStatus, _strBossKill_BangpaName) == 42 &&
              offsetof(WorldBangPa_CurStatus, _strBossKill_MasterName) == 84 &&
              offsetof(WorldBangPa_CurStatus, _i32BossKill_BangpaIcon_ID) == 128 &&
              offsetof(WorldBangPa_CurStatus, _strRankPlayer_ServerName) == 132 &&
              offsetof(WorldBangPa_CurStatus, _strRankPlayer_Name) == 174);
// The three names begin at 4, 46 and 88 and end at 130. _i32Score needs an offset that is a
// multiple of 4, so it comes at 132 after 2 unused bytes.
static_assert(sizeof(WorldBangPa_Ranking) == 136 && offsetof(WorldBangPa_Ranking, _i32Rank) == 0 &&
              offsetof(WorldBangPa_Ranking, _strPlayerName) == 4 &&
              offsetof(WorldBangPa_Ranking, _strServerName) == 46 &&
              offsetof(WorldBangPa_Ranking, _strBangPaName) == 88 && offsetof(WorldBangPa_Ranking, _i32Score) == 132);
// A message without fields of its own has 12 bytes. In the other messages below, the first field
// checked lies at 12 for the same reason: these bytes come before the contents. If they became
// more or fewer, nearly all the checks from here on would fail at once.
static_assert(sizeof(CP_CastleInfo) == 12);
// _CastleInfo has 228 bytes, the size of a CastleInfo_2914kM, and ends at 244, where _i32Padding
// fills the space up to 248. _i64GuildMoney must lie on a multiple of 8, so it comes at 256,
// though _i32GuildGold before it begins at 248. The last field begins at 264, and the size is
// rounded up to 272, again a multiple of 8.
static_assert(sizeof(SP_CastleInfo) == 272 && offsetof(SP_CastleInfo, iResult) == 12 &&
              offsetof(SP_CastleInfo, _CastleInfo) == 16 && offsetof(SP_CastleInfo, _i32Padding) == 244 &&
              offsetof(SP_CastleInfo, _i32GuildGold) == 248 && offsetof(SP_CastleInfo, _i64GuildMoney) == 256 &&
              offsetof(SP_CastleInfo, _i32CastleEnterType) == 264);
static_assert(sizeof(CP_CastleChallengeInfo) == 16 && offsetof(CP_CastleChallengeInfo, iCastleID) == 12);
// The list has 1180 - 20 = 1160 bytes, room for 10 records of 116 bytes. One more block of 116
// bytes at the end, for the player's own side, makes 1296. Another length of the list would move
// that last block.
static_assert(sizeof(SP_CastleChallengeInfo) == 1296 && offsetof(SP_CastleChallengeInfo, iResult) == 12 &&
              offsetof(SP_CastleChallengeInfo, iCastleID) == 16 &&
              offsetof(SP_CastleChallengeInfo, m_CastleChallengeInfoList) == 20 &&
              offsetof(SP_CastleChallengeInfo, myCastleChallengeInfoList) == 1180);
// _i32CastleIndex begins at 16, and _i64Value1 at 24 and not at 20, since it lies on a multiple of
// 8. The answer has one more number in front, so that both messages keep the three values at 24,
// 32 and 36.
static_assert(sizeof(CP_CastleProcess) == 40 && offsetof(CP_CastleProcess, _i32Type) == 12 &&
              offsetof(CP_CastleProcess, _i32CastleIndex) == 16 && offsetof(CP_CastleProcess, _i64Value1) == 24 &&
              offsetof(CP_CastleProcess, _i32Value2) == 32 && offsetof(CP_CastleProcess, _i32Value3) == 36);
// _i32Result takes the place which the castle has in the request, and the castle moves to 20. That
// fills the gap before _i64Value1, so the first three values lie where CP_CastleProcess has them.
// Two more values follow at 40 and 44.
static_assert(sizeof(SP_CastleProcess) == 48 && offsetof(SP_CastleProcess, _i32Type) == 12 &&
              offsetof(SP_CastleProcess, _i32Result) == 16 && offsetof(SP_CastleProcess, _i32CastleIndex) == 20 &&
              offsetof(SP_CastleProcess, _i64Value1) == 24 && offsetof(SP_CastleProcess, _i32Value2) == 32 &&
              offsetof(SP_CastleProcess, _i32Value3) == 36 && offsetof(SP_CastleProcess, _i32Value4) == 40 &&
              offsetof(SP_CastleProcess, _i32Value5) == 44);
static_assert(sizeof(CP_CastleUpgradeInfo) == 16 && offsetof(CP_CastleUpgradeInfo, iCastleID) == 12);
// iCastleUpgrade has the 40 bytes from 20 to 60, room for ten numbers of 4 bytes.
static_assert(sizeof(SP_CastleUpgradeInfo) == 60 && offsetof(SP_CastleUpgradeInfo, iResult) == 12 &&
              offsetof(SP_CastleUpgradeInfo, iCastleID) == 16 && offsetof(SP_CastleUpgradeInfo, iCastleUpgrade) == 20);
static_assert(sizeof(SP_CastleSchedules) == 20 && offsetof(SP_CastleSchedules, uVar) == 12 &&
              offsetof(SP_CastleSchedules, uVarT) == 16);
static_assert(sizeof(SP_Special_Npc_HpBar_UI) == 16 && offsetof(SP_Special_Npc_HpBar_UI, iPer) == 12);
static_assert(sizeof(CP_Request_CastleInfo) == 20 && offsetof(CP_Request_CastleInfo, iCastleIndex) == 12 &&
              offsetof(CP_Request_CastleInfo, iType) == 16);
// Four blocks of 16 bytes, at 12, 28, 44 and 60, each with room for four numbers of 4 bytes. They
// begin at multiples of 4 but not of 8, so 64 bit integers could not lie here with their usual
// alignment.
static_assert(sizeof(SP_Reply_CastleTax) == 76 && offsetof(SP_Reply_CastleTax, iDia) == 12 &&
              offsetof(SP_Reply_CastleTax, iGold) == 28 && offsetof(SP_Reply_CastleTax, iCumulativeDia) == 44 &&
              offsetof(SP_Reply_CastleTax, iCumulativeGold) == 60);
static_assert(sizeof(SP_WorldCastle_Schedule) == 28 && offsetof(SP_WorldCastle_Schedule, iCastleNum) == 12 &&
              offsetof(SP_WorldCastle_Schedule, iStep) == 16 && offsetof(SP_WorldCastle_Schedule, uDetail) == 20 &&
              offsetof(SP_WorldCastle_Schedule, uVarTEnd) == 24);
// The block at 12 has 236 - 12 = 224 bytes. That is the size of a CastleInfo, while
// CastleInfo_2914kM, with 228, would not fit.
static_assert(sizeof(SP_WorldCastleInfo) == 236 && offsetof(SP_WorldCastleInfo, worldCastleInfo) == 12);
// uInfo has 12 bytes, room for three numbers of 4 bytes.
static_assert(sizeof(SP_WorldTower_Info) == 24 && offsetof(SP_WorldTower_Info, uInfo) == 12);
static_assert(sizeof(CP_MercenaryList) == 16 && offsetof(CP_MercenaryList, iCastleID) == 12);
// The list begins at 28, behind the two bounties, and has 10228 - 28 = 10200 bytes: 150 records of
// 68 bytes. The message has a fixed size, so it is this long however few mercenaries there are.
static_assert(sizeof(SP_MercenaryList) == 10228 && offsetof(SP_MercenaryList, iResult) == 12 &&
              offsetof(SP_MercenaryList, iCastleID) == 16 && offsetof(SP_MercenaryList, iBounty_Dia) == 20 &&
              offsetof(SP_MercenaryList, iBounty_Coin) == 24 && offsetof(SP_MercenaryList, m_MercenaryList) == 28);
static_assert(sizeof(CP_MercenaryRecruitList) == 12);
// 112 - 16 = 96 bytes are left for the list, room for 4 records of 24 bytes.
static_assert(sizeof(SP_MercenaryRecruitList) == 112 && offsetof(SP_MercenaryRecruitList, iResult) == 12 &&
              offsetof(SP_MercenaryRecruitList, m_MercenaryRecruitList) == 16);
static_assert(sizeof(CP_MercenaryRewardList) == 16 && offsetof(CP_MercenaryRewardList, iCastleID) == 12);
// The list is as long as in SP_MercenaryList, 150 * 68 = 10200 bytes, but it begins at 20 because
// the bounties come after it here, at 10220 and 10224. iMyReard then ends the message at 10232.
// Code for one of the two messages can't be used for the other unchanged.
static_assert(sizeof(SP_MercenaryRewardList) == 10232 && offsetof(SP_MercenaryRewardList, iResult) == 12 &&
              offsetof(SP_MercenaryRewardList, iCastleID) == 16 &&
              offsetof(SP_MercenaryRewardList, m_MercenaryRewardList) == 20 &&
              offsetof(SP_MercenaryRewardList, iBounty_Dia) == 10220 &&
              offsetof(SP_MercenaryRewardList, iBounty_Coin) == 10224 &&
              offsetof(SP_MercenaryRewardList, iMyReard) == 10228);
static_assert(sizeof(CP_Mercenary_RequestList) == 16 && offsetof(CP_Mercenary_RequestList, iCastleID) == 12);
// No result comes before the castle here, unlike in SP_MercenaryList, so iCastleID lies at 12. The
// list has 8616 - 16 = 8600 bytes, room for 50 records of 172 bytes.
static_assert(sizeof(SP_Mercenary_RequestList) == 8616 && offsetof(SP_Mercenary_RequestList, iCastleID) == 12 &&
              offsetof(SP_Mercenary_RequestList, m_MercenaryRequestList) == 16);
static_assert(sizeof(CP_Tax) == 12);
static_assert(sizeof(SP_Tax) == 16 && offsetof(SP_Tax, uiTax) == 12);
static_assert(sizeof(CP_CAMP_IFNO) == 16 && offsetof(CP_CAMP_IFNO, iPageType) == 12);
// The ranking has 11216 - 16 = 11200 bytes, room for 100 records of 112 bytes. _stMyRanking has
// 112 bytes too and comes after the whole list, so its offset depends on the number of ranks.
static_assert(sizeof(SP_CAMP_INFO) == 11328 && offsetof(SP_CAMP_INFO, iType) == 12 &&
              offsetof(SP_CAMP_INFO, _stRanking) == 16 && offsetof(SP_CAMP_INFO, _stMyRanking) == 11216);
static_assert(sizeof(CP_CAMP_LAST_INFO) == 16 && offsetof(CP_CAMP_LAST_INFO, iType) == 12);
// Four blocks lie behind each other without a gap. The first has 60 bytes, as a stMyCampInfo.
// _stRankers has 600, room for 10 records of 60 bytes. The two lists of Bangpas have 828 each,
// room for 9 records of 92 bytes: 672 + 828 = 1500 and 1500 + 828 = 2328. The timestamp ends the
// message.
static_assert(sizeof(SP_CAMP_LAST_INFO) == 2332 && offsetof(SP_CAMP_LAST_INFO, _stCampInfo) == 12 &&
              offsetof(SP_CAMP_LAST_INFO, _stRankers) == 72 &&
              offsetof(SP_CAMP_LAST_INFO, _stJeongpaRankerBangpas) == 672 &&
              offsetof(SP_CAMP_LAST_INFO, _stSapaRankerBangpas) == 1500 &&
              offsetof(SP_CAMP_LAST_INFO, _ui32InitTimestamp) == 2328);
// The notice has 200 bytes here and also in CP_CAMP, where it begins 4 bytes later, behind iType.
// If the room is changed in one of them, it must be changed in the other, or a long notice no
// longer fits both.
static_assert(sizeof(SP_CAMP_NOTICE_INFO) == 212 && offsetof(SP_CAMP_NOTICE_INFO, strNotice) == 12);
static_assert(sizeof(SP_CAMP_INFO_CHANGE) == 16 && offsetof(SP_CAMP_INFO_CHANGE, iType) == 12);
static_assert(sizeof(CP_CAMP) == 216 && offsetof(CP_CAMP, iType) == 12 && offsetof(CP_CAMP, strNotice) == 16);
static_assert(sizeof(SP_CAMP) == 20 && offsetof(SP_CAMP, iType) == 12 && offsetof(SP_CAMP, iResult) == 16);
static_assert(sizeof(SP_DISPOSITION_APPEAR) == 20 && offsetof(SP_DISPOSITION_APPEAR, _ui32Fieldunique) == 12 &&
              offsetof(SP_DISPOSITION_APPEAR, _i32Disposition) == 16);
// The disposition lies at 16 in this message, in its answer and in SP_DISPOSITION_APPEAR. The
// number before it differs: here it is the NPC, in the answer the result.
static_assert(sizeof(CP_DISPOSITION_CHANGE) == 20 && offsetof(CP_DISPOSITION_CHANGE, _ui32TargetNpcFieldUnique) == 12 &&
              offsetof(CP_DISPOSITION_CHANGE, _i32Disposition) == 16);
static_assert(sizeof(SP_DISPOSITION_CHANGE) == 20 && offsetof(SP_DISPOSITION_CHANGE, _i32Result) == 12 &&
              offsetof(SP_DISPOSITION_CHANGE, _i32Disposition) == 16);
static_assert(sizeof(CP_Castle_Tax_UI) == 12);
// The names alone don't give the widths: _i32UsableGoldTax and _i32UsableMoneyTax have 8 bytes
// each up to the next field, just like the two _i64 fields behind them. _i32GuildMembers begins at
// 56, and the size is 64 because a struct with 64 bit integers is rounded up to a multiple of 8.
static_assert(sizeof(SP_Castle_Tax_UI) == 64 && offsetof(SP_Castle_Tax_UI, _i32Owner) == 12 &&
              offsetof(SP_Castle_Tax_UI, _i32TradingTax) == 16 && offsetof(SP_Castle_Tax_UI, _i32RegionTax) == 20 &&
              offsetof(SP_Castle_Tax_UI, _i32UsableGoldTax) == 24 &&
              offsetof(SP_Castle_Tax_UI, _i32UsableMoneyTax) == 32 &&
              offsetof(SP_Castle_Tax_UI, _i64DefenceRewardGold) == 40 &&
              offsetof(SP_Castle_Tax_UI, _i64DefenceRewardMoney) == 48 &&
              offsetof(SP_Castle_Tax_UI, _i32GuildMembers) == 56);
// The name has the last 44 bytes, from 20 to 64.
static_assert(sizeof(SP_CASTLE_UICON) == 64 && offsetof(SP_CASTLE_UICON, iCastleType) == 12 &&
              offsetof(SP_CASTLE_UICON, ui32_StateRemainInSec) == 16 && offsetof(SP_CASTLE_UICON, _strGuildName) == 20);
// Four names of 42 bytes lie directly behind each other from 24 on: 24 + 4 * 42 = 192. They are
// separate fields and not an array, so each has its own offset to check.
static_assert(sizeof(SP_CASTLE_LIVE) == 192 && offsetof(SP_CASTLE_LIVE, _i32RemainSec) == 12 &&
              offsetof(SP_CASTLE_LIVE, _ui32GateAndTowerHpPer) == 16 &&
              offsetof(SP_CASTLE_LIVE, _ui32SinmulHpPer) == 20 &&
              offsetof(SP_CASTLE_LIVE, _wcSinmulCharacterName_1) == 24 &&
              offsetof(SP_CASTLE_LIVE, _wcSinmulCharacterName_2) == 66 &&
              offsetof(SP_CASTLE_LIVE, _wcSinmulCharacterName_3) == 108 &&
              offsetof(SP_CASTLE_LIVE, _wcSinmulCharacterName_4) == 150);
// 1932 - 12 = 1920 bytes, room for 20 records of 96 bytes. No count is checked beside the list.
static_assert(sizeof(SP_CASTLE_ALLIANCE_LIST) == 1932 && offsetof(SP_CASTLE_ALLIANCE_LIST, _stCastleAllanceInfo) == 12);
// The symbols have 64 bytes, from 16 to 80. After _i32Disposition, which begins at 96, the cost
// has to move on to 104 to lie on a multiple of 8. The names at 112 and 154 end at 196, and 4 more
// bytes round the size up to 200. Here the cost comes after the symbols and taxes, so the message
// is no copy of a stDeclareInfo.
static_assert(
    sizeof(SP_CASTLE_DECLARE_INFO) == 200 && offsetof(SP_CASTLE_DECLARE_INFO, _ui32BangPaUnique) == 12 &&
    offsetof(SP_CASTLE_DECLARE_INFO, _i32SymbolsIndex) == 16 && offsetof(SP_CASTLE_DECLARE_INFO, _ipadding) == 80 &&
    offsetof(SP_CASTLE_DECLARE_INFO, _i32TradeTax) == 84 && offsetof(SP_CASTLE_DECLARE_INFO, _i32RegionTax) == 88 &&
    offsetof(SP_CASTLE_DECLARE_INFO, _i32TraningTax) == 92 && offsetof(SP_CASTLE_DECLARE_INFO, _i32Disposition) == 96 &&
    offsetof(SP_CASTLE_DECLARE_INFO, _i64DeclareCost) == 104 &&
    offsetof(SP_CASTLE_DECLARE_INFO, _stMasterName) == 112 && offsetof(SP_CASTLE_DECLARE_INFO, _stGuildName) == 154);
static_assert(sizeof(CP_CastleInfo_Declare_Info) == 16 && offsetof(CP_CastleInfo_Declare_Info, _i32CastleIndex) == 12);
// 3016 - 16 = 3000 bytes for the members, room for 50 records of 60 bytes.
static_assert(sizeof(SP_CASTLE_ALLIANCE_DETAIL) == 3016 &&
              offsetof(SP_CASTLE_ALLIANCE_DETAIL, _ui32GuildUnique) == 12 &&
              offsetof(SP_CASTLE_ALLIANCE_DETAIL, MunpaMemberList) == 16);
// Two names of 42 bytes, 16 to 58 and 58 to 100, without padding.
static_assert(sizeof(SP_CASTLE_SINMUL_BROADCAST) == 100 && offsetof(SP_CASTLE_SINMUL_BROADCAST, _ui32Type) == 12 &&
              offsetof(SP_CASTLE_SINMUL_BROADCAST, _strCharName_1) == 16 &&
              offsetof(SP_CASTLE_SINMUL_BROADCAST, _strCharName_2) == 58);
static_assert(sizeof(CP_CASTLE_WORLDMAPINFO) == 12);
// The buffs have 236 - 28 = 208 bytes, room for 4 records of 52 bytes.
static_assert(sizeof(SP_CASTLE_WORLDMAPINFO) == 236 && offsetof(SP_CASTLE_WORLDMAPINFO, iMapIndex) == 12 &&
              offsetof(SP_CASTLE_WORLDMAPINFO, ui32CastleGate) == 16 &&
              offsetof(SP_CASTLE_WORLDMAPINFO, ui32CastleSinmul) == 20 &&
              offsetof(SP_CASTLE_WORLDMAPINFO, _ui32WarpLimitTick) == 24 &&
              offsetof(SP_CASTLE_WORLDMAPINFO, SinmulBuffInfos) == 28);
// _poition has only 4 bytes, too few for two coordinates of 32 bits each.
static_assert(sizeof(SP_CASTLE_WORLDMAP_POS) == 24 && offsetof(SP_CASTLE_WORLDMAP_POS, Unique) == 12 &&
              offsetof(SP_CASTLE_WORLDMAP_POS, _poition) == 16 && offsetof(SP_CASTLE_WORLDMAP_POS, _mapIndex) == 20);
static_assert(sizeof(CP_CASTLE_WORLDMAPINFO_POS) == 16 && offsetof(CP_CASTLE_WORLDMAPINFO_POS, i32_Unique) == 12);
// The name has 44 bytes, so that the symbols begin at 60. These take 64 bytes as in the other
// records with a symbol, and the second time comes after them at 124, far from the first one at
// 12.
static_assert(sizeof(SP_CASTLE_TIMER) == 128 && offsetof(SP_CASTLE_TIMER, ui32_EndTime) == 12 &&
              offsetof(SP_CASTLE_TIMER, strGuildName) == 16 && offsetof(SP_CASTLE_TIMER, i32Symbols) == 60 &&
              offsetof(SP_CASTLE_TIMER, ui32_MaxEndTime) == 124);
static_assert(sizeof(CP_CASTLE_ENTER) == 12);
static_assert(sizeof(SP_CASTLE_ENTER) == 16 && offsetof(SP_CASTLE_ENTER, _i32Result) == 12);
static_assert(sizeof(CP_CASTLE_BOSS_INFO) == 12);
// 252 - 12 = 240 bytes, room for 4 records of 60 bytes.
static_assert(sizeof(SP_CASTLE_BOSS_INFO) == 252 && offsetof(SP_CASTLE_BOSS_INFO, bangpaCastleBossInfos) == 12);
static_assert(sizeof(CP_WORLDBANGPA_OPEN) == 12);
// Seven numbers of 4 bytes lead from 12 to 40. The rest, 256 - 40 = 216 bytes, is the size of a
// WorldBangPa_CurStatus.
static_assert(sizeof(SP_WORLDBANGPA_OPEN) == 256 && offsetof(SP_WORLDBANGPA_OPEN, _i32Score) == 12 &&
              offsetof(SP_WORLDBANGPA_OPEN, _i32Ranking) == 16 &&
              offsetof(SP_WORLDBANGPA_OPEN, _i32AllRank_Player) == 20 &&
              offsetof(SP_WORLDBANGPA_OPEN, _i32GradeID) == 24 &&
              offsetof(SP_WORLDBANGPA_OPEN, _ui32BossAppear_TimeStamp) == 28 &&
              offsetof(SP_WORLDBANGPA_OPEN, _ui32Basic_TimeStamp) == 32 &&
              offsetof(SP_WORLDBANGPA_OPEN, _ui32Charge_TimeStamp) == 36 &&
              offsetof(SP_WORLDBANGPA_OPEN, _WorldBangPa_CurStateinfo) == 40);
static_assert(sizeof(CP_WORLDBANGPA_RANKING) == 16 && offsetof(CP_WORLDBANGPA_RANKING, _i32Type) == 12);
// 1372 - 12 = 1360 bytes, room for 10 records of 136 bytes.
static_assert(sizeof(SP_WORLDBANGPA_RANKING) == 1372 && offsetof(SP_WORLDBANGPA_RANKING, _Info_Ranking) == 12);
static_assert(sizeof(CP_WORLDBANGPA_ENTER) == 12);
// The answer has 12 bytes and thus no result: that it arrives is all it can tell.
static_assert(sizeof(SP_WORLDBANGPA_ENTER) == 12);
static_assert(sizeof(CP_WORLDBANGPA_OUT) == 12);
static_assert(sizeof(SP_WORLDBANGPA_OUT) == 12);
static_assert(sizeof(SP_WORLDBANGPA_BOSS_INFO) == 24 && offsetof(SP_WORLDBANGPA_BOSS_INFO, _i32_BossIndex) == 12 &&
              offsetof(SP_WORLDBANGPA_BOSS_INFO, _i32_CurHP) == 16 &&
              offsetof(SP_WORLDBANGPA_BOSS_INFO, _i32_MaxHP) == 20);
static_assert(sizeof(SP_WORLDBANGPA_KILL_PLAYER) == 20 && offsetof(SP_WORLDBANGPA_KILL_PLAYER, _i32Result) == 12 &&
              offsetof(SP_WORLDBANGPA_KILL_PLAYER, _i32Point) == 16);
static_assert(sizeof(SP_WORLDBANGPA_TIMEPROCESS) == 20 &&
              offsetof(SP_WORLDBANGPA_TIMEPROCESS, _ui32BasicTime_EndStamp) == 12 &&
              offsetof(SP_WORLDBANGPA_TIMEPROCESS, _ui32ChargeTime_EndStamp) == 16);
// Three names of 42 bytes begin at 28 and end at 154. The numbers in front give the struct 4-byte
// alignment, so 2 bytes at the end round the size up to 156.
static_assert(sizeof(SP_WORLDBANGPA_NOTICE_BOSSKILL) == 156 &&
              offsetof(SP_WORLDBANGPA_NOTICE_BOSSKILL, _i32Type) == 12 &&
              offsetof(SP_WORLDBANGPA_NOTICE_BOSSKILL, _i32BossIndex) == 16 &&
              offsetof(SP_WORLDBANGPA_NOTICE_BOSSKILL, _i32MapIndex) == 20 &&
              offsetof(SP_WORLDBANGPA_NOTICE_BOSSKILL, _i32RegionIndex) == 24 &&
              offsetof(SP_WORLDBANGPA_NOTICE_BOSSKILL, _strBossKill_PlayerName) == 28 &&
              offsetof(SP_WORLDBANGPA_NOTICE_BOSSKILL, _strBossKill_ServerName) == 70 &&
              offsetof(SP_WORLDBANGPA_NOTICE_BOSSKILL, _strBossKill_BangpaName) == 112);
static_assert(sizeof(SP_WORLDBANGPA_RANK_BUFF) == 16 && offsetof(SP_WORLDBANGPA_RANK_BUFF, _i32BuffRank) == 12);
static_assert(sizeof(SP_WORLDBANGPA_RANK_TITLE) == 20 && offsetof(SP_WORLDBANGPA_RANK_TITLE, _ui32FieldUnique) == 12 &&
              offsetof(SP_WORLDBANGPA_RANK_TITLE, _i32BuffRank) == 16);
static_assert(sizeof(CP_TAVRIN_CASTLE_INFO) == 16 && offsetof(CP_TAVRIN_CASTLE_INFO, i32CastleIndex) == 12);
// Nine numbers of 4 bytes follow the first 12 bytes and end at 12 + 36 = 48, a multiple of 8, so
// the two 64 bit balances follow without padding. One number more or fewer in front would open a
// gap there. stSaveData begins at 64 and has the 176 bytes of a stCastleSaveInfo.
static_assert(sizeof(SP_TAVRIN_CASTLE_INFO) == 240 && offsetof(SP_TAVRIN_CASTLE_INFO, i32Result) == 12 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, ui32BattleStartTimeStmap) == 16 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, ui32BattleEndTimeStmap) == 20 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, ui32DeclareEndTimeStmap) == 24 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, ui32BattleReadyTimeStmap) == 28 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, ui32TariffEndTimeStmap) == 32 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, i32CastleDiaTariff) == 36 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, i32CastleYepjeonTariff) == 40 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, i32CastleBattleType) == 44 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, i64CastleDiaBalance) == 48 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, i64CastleYepjeonBalance) == 56 &&
              offsetof(SP_TAVRIN_CASTLE_INFO, stSaveData) == 64);
static_assert(sizeof(CP_TAVRIN_CASTLE_DECLARE_LIST) == 20 &&
              offsetof(CP_TAVRIN_CASTLE_DECLARE_LIST, i32CastleIndex) == 12 &&
              offsetof(CP_TAVRIN_CASTLE_DECLARE_LIST, I32UIType) == 16);
// The records contain a 64 bit cost, so the list needs a multiple of 8 and begins at 16. It has
// 1760 bytes, room for 10 records of 176 bytes.
static_assert(sizeof(SP_TAVRIN_CASTLE_DECLARE_LIST) == 1776 && offsetof(SP_TAVRIN_CASTLE_DECLARE_LIST, bEnd) == 12 &&
              offsetof(SP_TAVRIN_CASTLE_DECLARE_LIST, stDeclareInfo) == 16);
static_assert(sizeof(CP_TAVRIN_CASTLE_DECLARE_UI) == 16 && offsetof(CP_TAVRIN_CASTLE_DECLARE_UI, i32CastleIndex) == 12);
// The result comes last here, at 20, whereas most answers in this group have it at 12.
static_assert(sizeof(SP_TAVRIN_CASTLE_DECLARE_UI) == 24 &&
              offsetof(SP_TAVRIN_CASTLE_DECLARE_UI, i32CurretDeclareCnt) == 12 &&
              offsetof(SP_TAVRIN_CASTLE_DECLARE_UI, i32MaxDeclareCnt) == 16 &&
              offsetof(SP_TAVRIN_CASTLE_DECLARE_UI, i32Result) == 20);
// The cost has 4 bytes in this request but 8 in stDeclareInfo, so a sum that fits the record need
// not fit here.
static_assert(sizeof(CP_TAVRIN_CASTLE_DECLARE) == 24 && offsetof(CP_TAVRIN_CASTLE_DECLARE, i32CastleIndex) == 12 &&
              offsetof(CP_TAVRIN_CASTLE_DECLARE, i32DeclareCost) == 16 &&
              offsetof(CP_TAVRIN_CASTLE_DECLARE, i32Type) == 20);
// The result at 12 fills the space up to 16, where the 64 bit number can begin without padding.
static_assert(sizeof(SP_TAVRIN_CASTLE_DECLARE) == 24 && offsetof(SP_TAVRIN_CASTLE_DECLARE, i32Result) == 12 &&
              offsetof(SP_TAVRIN_CASTLE_DECLARE, i64MunpaCoin) == 16);
static_assert(sizeof(CP_TAVRIN_CASTLE_BATTLEMAP) == 24 && offsetof(CP_TAVRIN_CASTLE_BATTLEMAP, i32CastleIndex) == 12 &&
              offsetof(CP_TAVRIN_CASTLE_BATTLEMAP, i32Type) == 16 &&
              offsetof(CP_TAVRIN_CASTLE_BATTLEMAP, i32WarpIndex) == 20);
// byDoorNpcHPpercent has the 16 bytes from 40 to 56. It has as many in
// SP_TAVRIN_CASTLE_NPC_HP_BROADCAST and SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST, so a change of
// its length concerns all three.
static_assert(sizeof(SP_TAVRIN_CASTLE_BATTLEMAP) == 56 && offsetof(SP_TAVRIN_CASTLE_BATTLEMAP, i32Result) == 12 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLEMAP, i32Type) == 16 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLEMAP, i32CastleIndex) == 20 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLEMAP, ui32BattleStartTimeStmap) == 24 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLEMAP, ui32BattleEndTimeStmap) == 28 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLEMAP, i32CastWarpCoolTime) == 32 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLEMAP, ui32CastleTopDestroyTime) == 36 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLEMAP, byDoorNpcHPpercent) == 40);
// The name has 44 bytes, 24 to 68, while the same field has 42 in stCastleSaveInfo, where another
// name follows directly.
static_assert(sizeof(SP_TAVRIN_MESSAGE_BROADCAST) == 68 &&
              offsetof(SP_TAVRIN_MESSAGE_BROADCAST, i32CastleIndex) == 12 &&
              offsetof(SP_TAVRIN_MESSAGE_BROADCAST, i32Type) == 16 &&
              offsetof(SP_TAVRIN_MESSAGE_BROADCAST, ui32BattleEndTimeStmap) == 20 &&
              offsetof(SP_TAVRIN_MESSAGE_BROADCAST, _wcOwnerClanName) == 24);
static_assert(sizeof(SP_TAVRIN_CASTLE_NPC_HP_BROADCAST) == 28 &&
              offsetof(SP_TAVRIN_CASTLE_NPC_HP_BROADCAST, byDoorNpcHPpercent) == 12);
static_assert(sizeof(SP_TAVRIN_CASTLE_BATTLE_END) == 104 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLE_END, i32CastleBattleRanking) == 12 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLE_END, i32CastleIndex) == 16 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLE_END, _wcOwnerClanName) == 20 &&
              offsetof(SP_TAVRIN_CASTLE_BATTLE_END, _wcOwnerCharName) == 62);
static_assert(sizeof(SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST) == 64 &&
              offsetof(SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST, i32Type) == 12 &&
              offsetof(SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST, i32NpcIndex) == 16 &&
              offsetof(SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST, _wcOwnerClanName) == 20);
// 432 - 16 = 416 bytes, room for 8 records of 52 bytes.
static_assert(sizeof(SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST) == 432 &&
              offsetof(SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST, i32CurrentMasterMunpa) == 12 &&
              offsetof(SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST, CastleRankInfo) == 16);
static_assert(sizeof(CP_MUNPA_CASTLE_INFO) == 12);
// The size and the offset of stSaveData are the same as in SP_TAVRIN_CASTLE_INFO, but what lies
// between 12 and 64 is not. Here one number at 12 is followed at once by the balances at 16 and
// 24, and the tariffs come after them. Only the separate offsets keep the two apart.
static_assert(sizeof(SP_MUNPA_CASTLE_INFO) == 240 && offsetof(SP_MUNPA_CASTLE_INFO, ui32BattleStartTimeStmap) == 12 &&
              offsetof(SP_MUNPA_CASTLE_INFO, i64CastleDiaBalance) == 16 &&
              offsetof(SP_MUNPA_CASTLE_INFO, i64CastleYepjeonBalance) == 24 &&
              offsetof(SP_MUNPA_CASTLE_INFO, i32CastleDiaTariff) == 32 &&
              offsetof(SP_MUNPA_CASTLE_INFO, i32CastleYepjeonTariff) == 36 &&
              offsetof(SP_MUNPA_CASTLE_INFO, i32TempCastleDiaTariff) == 40 &&
              offsetof(SP_MUNPA_CASTLE_INFO, i32TempCastleYepjeonTariff) == 44 &&
              offsetof(SP_MUNPA_CASTLE_INFO, i64UseDiaBalance) == 48 &&
              offsetof(SP_MUNPA_CASTLE_INFO, i64UseYepjeonBalance) == 56 &&
              offsetof(SP_MUNPA_CASTLE_INFO, stSaveData) == 64);
static_assert(sizeof(CP_MUNPA_SETTING_CASTLE_TARIFF) == 24 &&
              offsetof(CP_MUNPA_SETTING_CASTLE_TARIFF, i32CastleIndex) == 12 &&
              offsetof(CP_MUNPA_SETTING_CASTLE_TARIFF, i32Type) == 16 &&
              offsetof(CP_MUNPA_SETTING_CASTLE_TARIFF, i32Value) == 20);
static_assert(sizeof(SP_MUNPA_SETTING_CASTLE_TARIFF) == 16 &&
              offsetof(SP_MUNPA_SETTING_CASTLE_TARIFF, i32Reuslt) == 12);
static_assert(sizeof(CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION) == 20 &&
              offsetof(CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION, i32CastleIndex) == 12 &&
              offsetof(CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION, i32Type) == 16);
static_assert(sizeof(SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION) == 16 &&
              offsetof(SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION, i32Reuslt) == 12);
static_assert(sizeof(CP_MUNPA_CASTLE_RAID_DUNGEON_START) == 16 &&
              offsetof(CP_MUNPA_CASTLE_RAID_DUNGEON_START, i32DungeonIndex) == 12);
static_assert(sizeof(SP_MUNPA_CASTLE_RAID_DUNGEON_START) == 20 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_START, i32Reuslt) == 12 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_START, i32DungeonIndex) == 16);
static_assert(sizeof(CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER) == 24 &&
              offsetof(CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER, i32DungeonIndex) == 12 &&
              offsetof(CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER, i32DungeonFloor) == 16 &&
              offsetof(CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER, i32Type) == 20);
// The answer puts its result first and then repeats the three numbers of the request in the same
// order. Each therefore lies 4 bytes later than there, the dungeon at 16 instead of 12.
static_assert(sizeof(SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER) == 28 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER, i32Reuslt) == 12 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER, i32DungeonIndex) == 16 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER, i32DungeonFloor) == 20 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER, i32Type) == 24);
static_assert(sizeof(CP_MUNPA_CASTLE_RAID_DUNGEON_INFO) == 16 &&
              offsetof(CP_MUNPA_CASTLE_RAID_DUNGEON_INFO, i32DungeonIndex) == 12);
static_assert(sizeof(SP_MUNPA_CASTLE_RAID_DUNGEON_INFO) == 36 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, i32Reuslt) == 12 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, i32DungeonIndex) == 16 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, _i32OpenCount) == 20 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, _i32ButtonType) == 24 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, _ui32DungeonTimeSec) == 28 &&
              offsetof(SP_MUNPA_CASTLE_RAID_DUNGEON_INFO, _i32OpenType) == 32);
static_assert(sizeof(SP_MUNPA_CASTLERAID_DUNGEON_TIME) == 16 &&
              offsetof(SP_MUNPA_CASTLERAID_DUNGEON_TIME, _ui32DungeonTimeSec) == 12);
static_assert(sizeof(CP_WORLD_TAVRIN_ARMY_SETTING_CLICK) == 12);
static_assert(sizeof(SP_WORLD_TAVRIN_ARMY_SETTING_CLICK) == 24 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_SETTING_CLICK, i32RewardPercent) == 12 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_SETTING_CLICK, i32CombatPower) == 16 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_SETTING_CLICK, i32JoinType) == 20);
// The three settings have the same offsets as in SP_WORLD_TAVRIN_ARMY_SETTING_CLICK, 12, 16 and
// 20. If their order changes in one message, it must change in the other.
static_assert(sizeof(CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE) == 24 &&
              offsetof(CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE, i32RewardPercent) == 12 &&
              offsetof(CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE, i32CombatPower) == 16 &&
              offsetof(CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE, i32JoinType) == 20);
static_assert(sizeof(SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE) == 20 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE, i32Result) == 12 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE, i32NextSettingTimeStamp) == 16);
// The list has 312 - 12 = 300 bytes, room for 3 records of 100 bytes. The two numbers behind it
// move when a record becomes longer.
static_assert(sizeof(SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO) == 320 &&
              offsetof(SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO, stWorldSettingInfoList) == 12 &&
              offsetof(SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO, i32UserType) == 312 &&
              offsetof(SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO, i32ServerNum) == 316);
static_assert(sizeof(CP_WORLD_TAVRIN_ARMY_LIST_JOIN) == 16 && offsetof(CP_WORLD_TAVRIN_ARMY_LIST_JOIN, i32Type) == 12);
static_assert(sizeof(SP_WORLD_TAVRIN_ARMY_LIST_JOIN) == 20 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_LIST_JOIN, _i32Type) == 12 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_LIST_JOIN, _i32Result) == 16);
static_assert(sizeof(CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS) == 20 &&
              offsetof(CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS, i32Type) == 12 &&
              offsetof(CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS, i32CharUnique) == 16);
// 9620 - 20 = 9600 bytes for the list, room for 100 records of 96 bytes.
static_assert(sizeof(SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS) == 9620 &&
              offsetof(SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS, i32Result) == 12 &&
              offsetof(SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS, i32Type) == 16 &&
              offsetof(SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS, stWorldArmyList) == 20);
static_assert(sizeof(CP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK) == 12);
// The list has the same name as in SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS but is shorter: 2880 bytes,
// room for 30 records of 96 bytes. A loop over it must not take the length from there.
static_assert(sizeof(SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK) == 2892 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK, stWorldArmyList) == 12);
static_assert(sizeof(CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK) == 12);
// 1492 - 12 = 1480 bytes, room for 10 records of 148 bytes.
static_assert(sizeof(SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK) == 1492 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK, stArmyWorldBattleHistoryData) == 12);
static_assert(sizeof(CP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK) == 12);
// The field has the same name as in the history message above, but 4440 bytes, room for 30 records
// of 148 bytes.
static_assert(sizeof(SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK) == 4452 &&
              offsetof(SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK, stArmyWorldBattleHistoryData) == 12);
static_assert(sizeof(CP_MUNPA_WORLD_CASTLE_INFO) == 12);
// All offsets and the size agree with SP_MUNPA_CASTLE_INFO. Nothing ties the two structs together,
// though, so a field added to one has to be added to the other by hand if they are to remain
// alike.
static_assert(sizeof(SP_MUNPA_WORLD_CASTLE_INFO) == 240 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, ui32BattleStartTimeStmap) == 12 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, i64CastleDiaBalance) == 16 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, i64CastleYepjeonBalance) == 24 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, i32CastleDiaTariff) == 32 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, i32CastleYepjeonTariff) == 36 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, i32TempCastleDiaTariff) == 40 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, i32TempCastleYepjeonTariff) == 44 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, i64UseDiaBalance) == 48 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, i64UseYepjeonBalance) == 56 &&
              offsetof(SP_MUNPA_WORLD_CASTLE_INFO, stSaveData) == 64);
static_assert(sizeof(CP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST) == 16 &&
              offsetof(CP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST, i32TabType) == 12);
// The 16 bytes of percentages end at 28, and the timestamp follows them.
static_assert(sizeof(SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST) == 32 &&
              offsetof(SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST, byDoorNpcHPpercent) == 12 &&
              offsetof(SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST, i32BuffNpcDeadTimestamp) == 28);
// i32MunpaEnter and i32ArmyEnter have 12 bytes each, room for three numbers, as there are three
// names. The names begin at 36, 78 and 120 and end at 162, and 2 bytes of padding bring the size
// to 164.
static_assert(sizeof(SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST) == 164 &&
              offsetof(SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST, i32MunpaEnter) == 12 &&
              offsetof(SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST, i32ArmyEnter) == 24 &&
              offsetof(SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST, _strMunpaName_1) == 36 &&
              offsetof(SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST, _strMunpaName_2) == 78 &&
              offsetof(SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST, _strMunpaName_3) == 120);
// Five numbers lead up to 32, and the three names end at 158. With 2 bytes of padding the size is
// 160, a multiple of 4.
static_assert(sizeof(SP_WORLD_TAVRIN_CASTLE_BATTLE_END) == 160 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_BATTLE_END, _i32Type) == 12 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_BATTLE_END, _i32TowerPercent_1) == 16 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_BATTLE_END, _i32TowerPercent_2) == 20 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_BATTLE_END, _i32TowerPercent_3) == 24 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_BATTLE_END, _i32WinerServer) == 28 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_BATTLE_END, _strMunpaName_1) == 32 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_BATTLE_END, _strMunpaName_2) == 74 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_BATTLE_END, _strMunpaName_3) == 116);
// Eleven numbers of 4 bytes end at 12 + 44 = 56, so the balances lie on multiples of 8 without a
// gap. The two extra numbers, compared with SP_TAVRIN_CASTLE_INFO, move stSaveData from 64 to 72,
// and with its 176 bytes the message has 248.
static_assert(sizeof(SP_WORLD_TAVRIN_CASTLE_INFO) == 248 && offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, i32Result) == 12 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, ui32BattleStartTimeStmap) == 16 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, ui32ArmySettingStartTimeStmap) == 20 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, ui32ArmySettingEndTimeStmap) == 24 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, ui32ArmyListEndTimeStmap) == 28 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, ui32BattleEnterTimeStmap) == 32 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, ui32BattleEndTimeStmap) == 36 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, ui32TariffEndTimeStmap) == 40 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, i32CastleDiaTariff) == 44 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, i32CastleYepjeonTariff) == 48 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, i32CastleBattleType) == 52 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, i64CastleDiaBalance) == 56 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, i64CastleYepjeonBalance) == 64 &&
              offsetof(SP_WORLD_TAVRIN_CASTLE_INFO, stSaveData) == 72);
