// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Clans.h"

// Pins the byte layout of the clan, buff, raid, station and armory records at compile time: each
// static_assert fixes the total size of one struct and, where fields are listed, the offset at
// which they start. Plain records come first, then the CP_ and SP_ packets that embed them, so a
// resized record breaks its own check and those of the packets built on it. Nothing here runs or
// takes space in the program; a mismatch stops the build. The checks see positions and sizes
// alone, so swapping a field's type for another of equal width and alignment still compiles.
static_assert(sizeof(MunpaList) == 200 && offsetof(MunpaList, uMUnique) == 0 && offsetof(MunpaList, name) == 4 &&
              offsetof(MunpaList, masterName) == 46 && offsetof(MunpaList, intro) == 88 &&
              offsetof(MunpaList, markIDX) == 120 && offsetof(MunpaList, exp) == 184 &&
              offsetof(MunpaList, iMunpaCastleExp) == 188 && offsetof(MunpaList, uMunpaInfo) == 192 &&
              offsetof(MunpaList, _i32StationNumber) == 196);
// The shorter record shares its first 88 bytes with MunpaList, but has no intro, so markIDX starts
// at 88 here and at 120 there. The two cannot be cast to one another beyond masterName.
static_assert(sizeof(MunpaList_Simple) == 156 && offsetof(MunpaList_Simple, uMUnique) == 0 &&
              offsetof(MunpaList_Simple, name) == 4 && offsetof(MunpaList_Simple, masterName) == 46 &&
              offsetof(MunpaList_Simple, markIDX) == 88 && offsetof(MunpaList_Simple, i32Type) == 152);
// The name has 44 bytes before uMemberInfo, against 42 in MunpaList. A 42-byte string starting at
// 4 ends at 46, and two filler bytes bring the next four-byte field to 48.
static_assert(sizeof(MunpaMemberList) == 108 && offsetof(MunpaMemberList, uCUnique) == 0 &&
              offsetof(MunpaMemberList, name) == 4 && offsetof(MunpaMemberList, uMemberInfo) == 48 &&
              offsetof(MunpaMemberList, uLastLogOutTimeStamp) == 52 && offsetof(MunpaMemberList, uContribution) == 56 &&
              offsetof(MunpaMemberList, uWeeklyContribution) == 60 && offsetof(MunpaMemberList, RemainAwardCnt) == 64 &&
              offsetof(MunpaMemberList, msg) == 68 && offsetof(MunpaMemberList, _uint32_MyeonghoIndex) == 100 &&
              offsetof(MunpaMemberList, _int32_MapIndex) == 104);
// Here the name starts at 16 and msg follows directly at 58, because two-byte text needs no
// four-byte boundary. The filler comes later: 58 plus 32 bytes of text is 90, and pcindex waits
// until 92.
static_assert(sizeof(MunpaRequestList) == 96 && offsetof(MunpaRequestList, uCUnique) == 0 &&
              offsetof(MunpaRequestList, job) == 4 && offsetof(MunpaRequestList, sex) == 8 &&
              offsetof(MunpaRequestList, lv) == 12 && offsetof(MunpaRequestList, name) == 16 &&
              offsetof(MunpaRequestList, msg) == 58 && offsetof(MunpaRequestList, pcindex) == 92);
static_assert(sizeof(MunpaLog) == 56 && offsetof(MunpaLog, type) == 0 && offsetof(MunpaLog, time) == 4 &&
              offsetof(MunpaLog, var) == 8 && offsetof(MunpaLog, name) == 12);
// A lone 42-byte name needs two filler bytes, as between strMemberName and i32MemberJob at 44. Two
// in a row need none: 48 + 42 = 90 and 90 + 42 = 132, already a multiple of four. Inserting or
// removing one string therefore shifts later fields by more or less than its own length.
static_assert(sizeof(stMunpaKillList) == 208 && offsetof(stMunpaKillList, strMemberName) == 0 &&
              offsetof(stMunpaKillList, i32MemberJob) == 44 && offsetof(stMunpaKillList, strEnemyName) == 48 &&
              offsetof(stMunpaKillList, strEnemyMunpaName) == 90 &&
              offsetof(stMunpaKillList, i32EnemyMunpaSYMBOL) == 132 && offsetof(stMunpaKillList, i32EnemyJob) == 196 &&
              offsetof(stMunpaKillList, i32Type) == 200 && offsetof(stMunpaKillList, ui32TimeStamp) == 204);
static_assert(sizeof(MunpaBuffInfo) == 16 && offsetof(MunpaBuffInfo, iIndex) == 0 &&
              offsetof(MunpaBuffInfo, i32BuffLevel) == 4 && offsetof(MunpaBuffInfo, i32BuffType) == 8 &&
              offsetof(MunpaBuffInfo, ui32_BuffTime) == 12);
// The bid takes the first eight bytes, whatever its prefix suggests, since _i32Buff_Index starts
// at 8. The explicit padding rounds the record to 16, so in an array each following bid stays on
// an eight-byte boundary.
static_assert(sizeof(BangPaBuff_BidList) == 16 && offsetof(BangPaBuff_BidList, _ui32Buff_Bidbond) == 0 &&
              offsetof(BangPaBuff_BidList, _i32Buff_Index) == 8 && offsetof(BangPaBuff_BidList, _i32padding) == 12);
// Again eight bytes are set aside for the bid. The four fields after it fill 8 to 24, a multiple
// of eight, so no padding member is needed.
static_assert(sizeof(BangPaBuff_BidList_Info) == 24 && offsetof(BangPaBuff_BidList_Info, _ui32Buff_Bidbond) == 0 &&
              offsetof(BangPaBuff_BidList_Info, _i32LockState) == 8 &&
              offsetof(BangPaBuff_BidList_Info, _i32BidUserCnt) == 12 &&
              offsetof(BangPaBuff_BidList_Info, _i32BidUsable) == 16 &&
              offsetof(BangPaBuff_BidList_Info, _ui32RemainTime) == 20);
// Two gaps are not named by any field in this check: 52 to 56, which puts the bid on an eight-byte
// boundary, and the last four bytes after a four-byte _i32IsActive at 64, which round the size to
// 72. A sender that fills fields one by one leaves such bytes unset unless it clears the record
// first.
static_assert(sizeof(CoinBangPaBuffI0nfo) == 72 && offsetof(CoinBangPaBuffI0nfo, _strBangpaName) == 0 &&
              offsetof(CoinBangPaBuffI0nfo, _i32BuffIndex) == 44 && offsetof(CoinBangPaBuffI0nfo, _i32Rank) == 48 &&
              offsetof(CoinBangPaBuffI0nfo, _ui32BangpaBid) == 56 && offsetof(CoinBangPaBuffI0nfo, _i32IsActive) == 64);
// _i32Value spans 20 bytes, from 4 to 24, which is room for five four-byte values. The three flags
// after it sit four bytes apart, so they cannot be narrowed to one-byte bools without moving what
// follows.
static_assert(sizeof(MunpaMissionInfo) == 36 && offsetof(MunpaMissionInfo, _i32Index) == 0 &&
              offsetof(MunpaMissionInfo, _i32Value) == 4 && offsetof(MunpaMissionInfo, _bClear) == 24 &&
              offsetof(MunpaMissionInfo, _bReward) == 28 && offsetof(MunpaMissionInfo, _bAccept) == 32);
// The padding member makes the two bytes after the 42-byte name explicit, so _i32Point falls on
// 44.
static_assert(sizeof(stMunpaRaidRankInfo_Client) == 48 && offsetof(stMunpaRaidRankInfo_Client, _wcName) == 0 &&
              offsetof(stMunpaRaidRankInfo_Client, _padding) == 42 &&
              offsetof(stMunpaRaidRankInfo_Client, _i32Point) == 44);
static_assert(sizeof(stGuildArmory) == 16 && offsetof(stGuildArmory, _i32State) == 0 &&
              offsetof(stGuildArmory, _i32Level) == 4 && offsetof(stGuildArmory, _ui32Point) == 8 &&
              offsetof(stGuildArmory, _dwEndTimestamp) == 12);
// The size is 50 entries of the eight-byte stMemeberArmoryScore checked next: 50 * 8 = 400.
// Changing either the entry or the count also changes SP_GUILD_ARMORY_SCORE.
static_assert(sizeof(stGuildArmoryScore) == 400 && offsetof(stGuildArmoryScore, _memberScore) == 0);
static_assert(sizeof(stMemeberArmoryScore) == 8 && offsetof(stMemeberArmoryScore, _dwCharunique) == 0 &&
              offsetof(stMemeberArmoryScore, _i32Score) == 4);
// The 64 bytes from 96 to 160 belong to _i32StationIcon, the same width as markIDX in MunpaList.
// The fields before _i64StationYepjeon add up to 168, a multiple of eight, so it is aligned
// without filler.
static_assert(sizeof(stStationInfo_Client) == 176 && offsetof(stStationInfo_Client, _i32StationIndex) == 0 &&
              offsetof(stStationInfo_Client, _wMunpaName) == 4 &&
              offsetof(stStationInfo_Client, _wTopMunpaName) == 46 &&
              offsetof(stStationInfo_Client, _dwMunpaUnique) == 88 &&
              offsetof(stStationInfo_Client, _i32StationGrade) == 92 &&
              offsetof(stStationInfo_Client, _i32StationIcon) == 96 &&
              offsetof(stStationInfo_Client, _i32StationExp) == 160 &&
              offsetof(stStationInfo_Client, _i32StationDiamond) == 164 &&
              offsetof(stStationInfo_Client, _i64StationYepjeon) == 168);
// Three four-byte fields end at 12, so the padding member is what carries _i64Money to an
// eight-byte boundary at 16.
static_assert(sizeof(stStationDetailInfo) == 24 && offsetof(stStationDetailInfo, _i32Level) == 0 &&
              offsetof(stStationDetailInfo, _i32Exp) == 4 && offsetof(stStationDetailInfo, _i32Diamond) == 8 &&
              offsetof(stStationDetailInfo, _i32Padding) == 12 && offsetof(stStationDetailInfo, _i64Money) == 16);
// Unlike stStationDetailInfo, this record keeps its eight-byte field off an eight-byte boundary:
// _i64Coin starts at 20. Natural eight-byte alignment would move it to 24 and grow the record to
// 32, so the declaration depends on tighter packing, and dropping that would fail this check.
static_assert(sizeof(stStationHistory) == 28 && offsetof(stStationHistory, _dwSaveTimeStamp) == 0 &&
              offsetof(stStationHistory, _i32StationIndex) == 4 && offsetof(stStationHistory, _i32BidCost) == 8 &&
              offsetof(stStationHistory, _i32Diamond) == 12 && offsetof(stStationHistory, _i32Padding) == 16 &&
              offsetof(stStationHistory, _i64Coin) == 20);
// The name runs from 8 to 50, and two bytes of padding bring the record to 52, keeping the next
// array element's four-byte fields aligned.
static_assert(sizeof(stStationBidRank) == 52 && offsetof(stStationBidRank, _dwMunpaUnique) == 0 &&
              offsetof(stStationBidRank, _dwPoint) == 4 && offsetof(stStationBidRank, _wMunpaName) == 8 &&
              offsetof(stStationBidRank, _bPadding) == 50);
// Packet fields start at 12 here and in the packets below; the bytes before them are the common
// header. The search text gets 44 bytes, 42 for a name and two of filler before iType at 56.
static_assert(sizeof(CP_Munpa_List) == 64 && offsetof(CP_Munpa_List, strSearch) == 12 &&
              offsetof(CP_Munpa_List, iType) == 56 && offsetof(CP_Munpa_List, iSetting) == 60);
// The second argument of offsetof is the member called MunpaList, not the record type of that
// name. It has 6020 - 20 = 6000 bytes, which holds 30 records of 200 bytes. The packet has this
// full size however few entries are in use.
static_assert(sizeof(SP_Munpa_List) == 6020 && offsetof(SP_Munpa_List, iResult) == 12 &&
              offsetof(SP_Munpa_List, iType) == 16 && offsetof(SP_Munpa_List, MunpaList) == 20);
static_assert(sizeof(CP_Munpa_Info) == 16 && offsetof(CP_Munpa_Info, iType) == 12);
// Text sizes follow from neighbouring offsets: both names have 42 bytes, the notice 600 (104 to
// 704) and the intro 200 (704 to 904). MunpaList keeps just 32 bytes for its intro, so the full
// text cannot be copied there without being cut. uMunpaCoin takes eight bytes, 920 to 928.
static_assert(sizeof(SP_Munpa_Info) == 1008 && offsetof(SP_Munpa_Info, iResult) == 12 &&
              offsetof(SP_Munpa_Info, uMyMunpaUnique) == 16 && offsetof(SP_Munpa_Info, strName) == 20 &&
              offsetof(SP_Munpa_Info, strMasterName) == 62 && offsetof(SP_Munpa_Info, strNotice) == 104 &&
              offsetof(SP_Munpa_Info, strIntro) == 704 && offsetof(SP_Munpa_Info, iExp) == 904 &&
              offsetof(SP_Munpa_Info, uMunpaInfo1) == 908 && offsetof(SP_Munpa_Info, uMunpaInfo2) == 912 &&
              offsetof(SP_Munpa_Info, uMunpaDia) == 916 && offsetof(SP_Munpa_Info, uMunpaCoin) == 920 &&
              offsetof(SP_Munpa_Info, iDisposition) == 928 && offsetof(SP_Munpa_Info, iMunpaMark) == 932 &&
              offsetof(SP_Munpa_Info, _i32StationNumber) == 996 &&
              offsetof(SP_Munpa_Info, _dwStationResetTime) == 1000 && offsetof(SP_Munpa_Info, iPadding) == 1004);
static_assert(sizeof(CP_Munpa_Intro) == 16 && offsetof(CP_Munpa_Intro, uUnique) == 12);
// The intro begins at 58, right after the 42-byte name. With the same 200 bytes as in
// SP_Munpa_Info it ends at 258, and two bytes of filler round the packet to 260.
static_assert(sizeof(SP_Munpa_Intro) == 260 && offsetof(SP_Munpa_Intro, iResult) == 12 &&
              offsetof(SP_Munpa_Intro, strName) == 16 && offsetof(SP_Munpa_Intro, strIntro) == 58);
// A size of 12 is the bare header: the request carries no fields of its own, and its meaning lies
// in which packet it is. The same holds for the other 12-byte CP_ packets below.
static_assert(sizeof(CP_Munpa_Member_List) == 12);
// 5416 - 16 = 5400 bytes, or 50 member records of 108 bytes.
static_assert(sizeof(SP_Munpa_Member_List) == 5416 && offsetof(SP_Munpa_Member_List, iResult) == 12 &&
              offsetof(SP_Munpa_Member_List, MunpaMemberList) == 16);
static_assert(sizeof(CP_Munpa_Request_List) == 12);
// 1936 - 16 = 1920 bytes, or 20 request records of 96 bytes.
static_assert(sizeof(SP_Munpa_Request_List) == 1936 && offsetof(SP_Munpa_Request_List, iResult) == 12 &&
              offsetof(SP_Munpa_Request_List, MunpaRequestList) == 16);
static_assert(sizeof(CP_Munpa_Log) == 12);
// Two arrays share this packet. The first fills 16 to 5616, that is 5600 bytes or 100 MunpaLog
// records of 56; the second fills the remaining 8320 bytes, or 40 stMunpaKillList records of 208.
// Changing the first array's length moves killLog as well.
static_assert(sizeof(SP_Munpa_Log) == 13936 && offsetof(SP_Munpa_Log, iResult) == 12 &&
              offsetof(SP_Munpa_Log, MunpaLog) == 16 && offsetof(SP_Munpa_Log, killLog) == 5616);
static_assert(sizeof(CP_Munpa) == 60 && offsetof(CP_Munpa, uUnique) == 12 && offsetof(CP_Munpa, iType) == 16 &&
              offsetof(CP_Munpa, iVar1) == 20 && offsetof(CP_Munpa, iVar2) == 24 && offsetof(CP_Munpa, strMsg) == 28);
// _Munpa_Info occupies 136 - 20 = 116 bytes. SP_Munpa_Make and SP_Munpa_Appear leave the same 116
// bytes after offset 16, so a change to that block must be matched in all three checks.
static_assert(sizeof(SP_Munpa) == 136 && offsetof(SP_Munpa, iResult) == 12 && offsetof(SP_Munpa, iType) == 16 &&
              offsetof(SP_Munpa, _Munpa_Info) == 20);
// The notice starts at 258 and needs 600 bytes, ending at 858; two filler bytes then bring
// iMarkIDX to 860. The mark spans 64 bytes up to iSetting at 924.
static_assert(sizeof(CP_Munpa_Make) == 928 && offsetof(CP_Munpa_Make, partisan) == 12 &&
              offsetof(CP_Munpa_Make, strName) == 16 && offsetof(CP_Munpa_Make, strIntro) == 58 &&
              offsetof(CP_Munpa_Make, strNotice) == 258 && offsetof(CP_Munpa_Make, iMarkIDX) == 860 &&
              offsetof(CP_Munpa_Make, iSetting) == 924);
static_assert(sizeof(SP_Munpa_Make) == 132 && offsetof(SP_Munpa_Make, iResult) == 12 &&
              offsetof(SP_Munpa_Make, _Munpa_Info) == 16);
// The text area is 616 - 16 = 600 bytes, the notice size used in SP_Munpa_Info.
static_assert(sizeof(CP_Munpa_Set_Str) == 616 && offsetof(CP_Munpa_Set_Str, iType) == 12 &&
              offsetof(CP_Munpa_Set_Str, strNotice) == 16);
// Here the type comes before the result, the reverse of SP_Munpa_List and SP_Munpa.
// SP_BANGPA_BUFF_BID and SP_MUNPA_NAME_CHANGE also put the type first, so code cannot read the
// result of an arbitrary reply at offset 12.
static_assert(sizeof(SP_Munpa_Set_Str) == 20 && offsetof(SP_Munpa_Set_Str, iType) == 12 &&
              offsetof(SP_Munpa_Set_Str, iResult) == 16);
static_assert(sizeof(SP_Munpa_Appear) == 132 && offsetof(SP_Munpa_Appear, uUnique) == 12 &&
              offsetof(SP_Munpa_Appear, _Munpa_Info) == 16);
// The buff records fill 12 to 652, 640 bytes or 40 entries of 16. iBuffActive has the last 160
// bytes, which is four bytes for each of those 40 slots.
static_assert(sizeof(SP_Munpa_Buff_Appear) == 812 && offsetof(SP_Munpa_Buff_Appear, BangPaBuffInfo) == 12 &&
              offsetof(SP_Munpa_Buff_Appear, iBuffActive) == 652);
static_assert(sizeof(CP_Munpa_Buff) == 16 && offsetof(CP_Munpa_Buff, iBuffIndex) == 12);
// uMunpaCoin has eight bytes yet starts at 20, so it is not on an eight-byte boundary and relies
// on packing. Aligning it naturally would push it to 24 and the size to 32.
static_assert(sizeof(SP_Munpa_Buff) == 28 && offsetof(SP_Munpa_Buff, iResult) == 12 &&
              offsetof(SP_Munpa_Buff, uMunpaDia) == 16 && offsetof(SP_Munpa_Buff, uMunpaCoin) == 20);
static_assert(sizeof(CP_Munpa_Alliance) == 64 && offsetof(CP_Munpa_Alliance, iType) == 12 &&
              offsetof(CP_Munpa_Alliance, uTargetUnique) == 16 && offsetof(CP_Munpa_Alliance, strName) == 20);
// IDisposition spans 64 bytes, 108 to 172, whereas iDisposition in SP_Munpa_Info takes just four.
// The two fields differ in more than the case of a letter.
static_assert(sizeof(SP_Munpa_Alliance) == 176 && offsetof(SP_Munpa_Alliance, iResult) == 12 &&
              offsetof(SP_Munpa_Alliance, iType) == 16 && offsetof(SP_Munpa_Alliance, uTargetUnique) == 20 &&
              offsetof(SP_Munpa_Alliance, name) == 24 && offsetof(SP_Munpa_Alliance, masterName) == 66 &&
              offsetof(SP_Munpa_Alliance, IDisposition) == 108 && offsetof(SP_Munpa_Alliance, broadcast) == 172);
// Three arrays of equal length follow the header: 3132 - 12, 6252 - 3132 and 9372 - 6252 are each
// 3120 bytes, or 20 MunpaList_Simple records of 156. Growing one record by four bytes moves the
// second array by 80 and the third by 160.
static_assert(sizeof(SP_Munpa_AllianceInfo) == 9372 && offsetof(SP_Munpa_AllianceInfo, MunpaList_Alliance) == 12 &&
              offsetof(SP_Munpa_AllianceInfo, MunpaList_Enemy) == 3132 &&
              offsetof(SP_Munpa_AllianceInfo, MunpaList_Request) == 6252);
static_assert(sizeof(SP_Munpa_Storage) == 24 && offsetof(SP_Munpa_Storage, uMunpaDia) == 12 &&
              offsetof(SP_Munpa_Storage, uMunpaCoin) == 16);
static_assert(sizeof(CP_BANGPA_BUFF) == 20 && offsetof(CP_BANGPA_BUFF, iIndex) == 12 &&
              offsetof(CP_BANGPA_BUFF, iDay) == 16);
static_assert(sizeof(SP_BANGPA_BUFF) == 24 && offsetof(SP_BANGPA_BUFF, iResult) == 12 &&
              offsetof(SP_BANGPA_BUFF, iIndex) == 16 && offsetof(SP_BANGPA_BUFF, ui32_BuffTime) == 20);
static_assert(sizeof(CP_BANGPA_BUFF_INFO) == 12);
// The same 640 bytes of buff records as in SP_Munpa_Buff_Appear, but starting at 16 because a
// result comes first.
static_assert(sizeof(SP_BANGPA_BUFF_INFO) == 656 && offsetof(SP_BANGPA_BUFF_INFO, iResult) == 12 &&
              offsetof(SP_BANGPA_BUFF_INFO, bangPaBuffInfo) == 16);
static_assert(sizeof(CP_MUNPACONTRIBUTE) == 12);
// The four fields lie four bytes apart and the packet ends at 28, so each one is four bytes wide
// despite the _ui64 prefix. Widening one to match its name would move everything after it.
static_assert(sizeof(SP_MUNPACONTRIBUTE) == 28 && offsetof(SP_MUNPACONTRIBUTE, _ui64MunpaContribute) == 12 &&
              offsetof(SP_MUNPACONTRIBUTE, _ui64CharUnique) == 16 &&
              offsetof(SP_MUNPACONTRIBUTE, _ui64CharContribute) == 20 &&
              offsetof(SP_MUNPACONTRIBUTE, _ui64CharWeekContribute) == 24);
static_assert(sizeof(CP_BANGPA_BUFF_BIDLIST) == 12);
// i32padding fills 12 to 16 so that the bid records, which begin with an eight-byte value, start
// on a multiple of eight. The remaining 80 bytes hold five records of 16.
static_assert(sizeof(SP_BANGPA_BUFF_BIDLIST) == 96 && offsetof(SP_BANGPA_BUFF_BIDLIST, i32padding) == 12 &&
              offsetof(SP_BANGPA_BUFF_BIDLIST, st_BidList) == 16);
static_assert(sizeof(CP_BANGPA_BUFF_BIDLIST_INFO) == 16 && offsetof(CP_BANGPA_BUFF_BIDLIST_INFO, _i32BuffIndex) == 12);
// One 24-byte BangPaBuff_BidList_Info follows the padding: 16 + 24 = 40.
static_assert(sizeof(SP_BANGPA_BUFF_BIDLIST_INFO) == 40 && offsetof(SP_BANGPA_BUFF_BIDLIST_INFO, _i32padding) == 12 &&
              offsetof(SP_BANGPA_BUFF_BIDLIST_INFO, st_BidListInfo) == 16);
// _i32BuffIndex ends at 20 and the bid starts at 24. The four bytes between are not covered by a
// listed field and keep the eight-byte bid aligned.
static_assert(sizeof(CP_BANGPA_BUFF_BID) == 32 && offsetof(CP_BANGPA_BUFF_BID, _i32Type) == 12 &&
              offsetof(CP_BANGPA_BUFF_BID, _i32BuffIndex) == 16 && offsetof(CP_BANGPA_BUFF_BID, _ui32Bidbond) == 24);
static_assert(sizeof(SP_BANGPA_BUFF_BID) == 20 && offsetof(SP_BANGPA_BUFF_BID, iType) == 12 &&
              offsetof(SP_BANGPA_BUFF_BID, iResult) == 16);
static_assert(sizeof(CP_BANGPA_MISSION_LIST) == 12);
// 200 - 20 = 180 bytes, or five MunpaMissionInfo records of 36.
static_assert(sizeof(SP_MUNPA_MISSION_LIST) == 200 && offsetof(SP_MUNPA_MISSION_LIST, _i32ResetCount) == 12 &&
              offsetof(SP_MUNPA_MISSION_LIST, _i32ClearCount) == 16 &&
              offsetof(SP_MUNPA_MISSION_LIST, _MunpaMissionList) == 20);
static_assert(sizeof(CP_BANGPA_MISSION_REWARD) == 16 && offsetof(CP_BANGPA_MISSION_REWARD, _i32RewardIndex) == 12);
static_assert(sizeof(SP_BANGPA_MISSION_REWARD) == 20 && offsetof(SP_BANGPA_MISSION_REWARD, _i32Result) == 12 &&
              offsetof(SP_BANGPA_MISSION_REWARD, _i32RewardIndex) == 16);
// Two lists of equal size: 376 - 16 and 736 - 376 are both 360 bytes, or five CoinBangPaBuffI0nfo
// records of 72. The padding at 12 starts the first list at 16, and since 72 is a multiple of
// eight the bids in both lists stay aligned.
static_assert(sizeof(SP_BANGPA_AUCTION_BUFF_APPEAR) == 736 &&
              offsetof(SP_BANGPA_AUCTION_BUFF_APPEAR, i32padding) == 12 &&
              offsetof(SP_BANGPA_AUCTION_BUFF_APPEAR, _stWeekCoinBuffList) == 16 &&
              offsetof(SP_BANGPA_AUCTION_BUFF_APPEAR, _stLastWeekCoinBangpaList) == 376);
static_assert(sizeof(CP_MUNPA_RAID_INFO) == 20 && offsetof(CP_MUNPA_RAID_INFO, _i32RaidIndex) == 12 &&
              offsetof(CP_MUNPA_RAID_INFO, _i32Raiddiff) == 16);
static_assert(sizeof(SP_MUNPA_RAID_INFO) == 32 && offsetof(SP_MUNPA_RAID_INFO, _i32BossIndex) == 12 &&
              offsetof(SP_MUNPA_RAID_INFO, _i32Raiddiff) == 16 && offsetof(SP_MUNPA_RAID_INFO, _i32SummonCnt) == 20 &&
              offsetof(SP_MUNPA_RAID_INFO, _i32State) == 24 && offsetof(SP_MUNPA_RAID_INFO, _i32CurrentPoint) == 28);
static_assert(sizeof(CP_MUNPA_RAID_PROCESS) == 24 && offsetof(CP_MUNPA_RAID_PROCESS, _i32BossIndex) == 12 &&
              offsetof(CP_MUNPA_RAID_PROCESS, _i32Raiddiff) == 16 && offsetof(CP_MUNPA_RAID_PROCESS, _i32Type) == 20);
// The reply repeats the request's three fields at the same offsets, 12, 16 and 20, and appends the
// result at 24 instead of placing it first.
static_assert(sizeof(SP_BANGPA_RAID_PROCESS) == 32 && offsetof(SP_BANGPA_RAID_PROCESS, _i32BossIndex) == 12 &&
              offsetof(SP_BANGPA_RAID_PROCESS, _i32Raiddiff) == 16 &&
              offsetof(SP_BANGPA_RAID_PROCESS, _i32Type) == 20 && offsetof(SP_BANGPA_RAID_PROCESS, _i32Result) == 24 &&
              offsetof(SP_BANGPA_RAID_PROCESS, _ui32RemainTime) == 28);
static_assert(sizeof(SP_BANGPA_RAID_MESSAGE) == 16 && offsetof(SP_BANGPA_RAID_MESSAGE, _i32Type) == 12);
static_assert(sizeof(CP_MUNPA_BUFF_UPGRADE) == 16 && offsetof(CP_MUNPA_BUFF_UPGRADE, _i32BuffIndex) == 12);
static_assert(sizeof(SP_MUNPA_BUFF_UPGRADE) == 24 && offsetof(SP_MUNPA_BUFF_UPGRADE, _i32Result) == 12 &&
              offsetof(SP_MUNPA_BUFF_UPGRADE, _i32BuffIndex) == 16 &&
              offsetof(SP_MUNPA_BUFF_UPGRADE, _i32BuffLevel) == 20);
static_assert(sizeof(CP_MUNPA_QUEST_RESET) == 12);
static_assert(sizeof(SP_MUNPA_QUEST_RESET) == 16 && offsetof(SP_MUNPA_QUEST_RESET, _i32Result) == 12);
static_assert(sizeof(CP_MUNPA_QUEST_ACCEPT) == 20 && offsetof(CP_MUNPA_QUEST_ACCEPT, _i32Index) == 12 &&
              offsetof(CP_MUNPA_QUEST_ACCEPT, _i32Type) == 16);
static_assert(sizeof(SP_MUNPA_QUEST_ACCEPT) == 16 && offsetof(SP_MUNPA_QUEST_ACCEPT, _i32Result) == 12);
// Padding at 20 puts the eight-byte cost on 24. SP_STATION_DISTRIBUTION needs none, because its
// three four-byte fields already reach 24.
static_assert(sizeof(CP_STATION_OBLATION) == 32 && offsetof(CP_STATION_OBLATION, _i32StationIndex) == 12 &&
              offsetof(CP_STATION_OBLATION, _i32CostType) == 16 && offsetof(CP_STATION_OBLATION, _i32Padding) == 20 &&
              offsetof(CP_STATION_OBLATION, _i64Cost) == 24);
static_assert(sizeof(SP_STATION_OBLATION) == 20 && offsetof(SP_STATION_OBLATION, _i32Result) == 12 &&
              offsetof(SP_STATION_OBLATION, _i32AddPoint) == 16);
static_assert(sizeof(CP_STATION_OBLATION_RANK) == 16 && offsetof(CP_STATION_OBLATION_RANK, _i32StationIndex) == 12);
// 536 - 16 = 520 bytes, or ten stStationBidRank records of 52.
static_assert(sizeof(SP_STATION_OBLATION_RANK) == 536 && offsetof(SP_STATION_OBLATION_RANK, _i32Result) == 12 &&
              offsetof(SP_STATION_OBLATION_RANK, _stStationBidRank) == 16);
static_assert(sizeof(CP_STATION_LIST) == 12);
// 1424 - 16 = 1408 bytes, or eight stStationInfo_Client records of 176. Starting them at 16 keeps
// their eight-byte last field aligned, as 16 + 168 = 184.
static_assert(sizeof(SP_STATION_LIST) == 1424 && offsetof(SP_STATION_LIST, _i32Padding) == 12 &&
              offsetof(SP_STATION_LIST, _stStationInfoList) == 16);
static_assert(sizeof(CP_STATION_INFO) == 12);
// One 24-byte detail record fills 16 to 40, then 560 bytes hold 20 history records of 28. Because
// 28 is not a multiple of eight, the alignment of _i64Coin changes from entry to entry.
static_assert(sizeof(SP_STATION_INFO) == 600 && offsetof(SP_STATION_INFO, dwEndDate) == 12 &&
              offsetof(SP_STATION_INFO, _stStationDetailInfo) == 16 &&
              offsetof(SP_STATION_INFO, _stStationHistory) == 40);
static_assert(sizeof(CP_STATION_DISTRIBUTION) == 32 && offsetof(CP_STATION_DISTRIBUTION, _i32DistributionType) == 12 &&
              offsetof(CP_STATION_DISTRIBUTION, _i32Diamond) == 16 &&
              offsetof(CP_STATION_DISTRIBUTION, _i32Padding) == 20 &&
              offsetof(CP_STATION_DISTRIBUTION, _i64Yepjeon) == 24);
static_assert(sizeof(SP_STATION_DISTRIBUTION) == 32 && offsetof(SP_STATION_DISTRIBUTION, _i32Result) == 12 &&
              offsetof(SP_STATION_DISTRIBUTION, _i32Type) == 16 &&
              offsetof(SP_STATION_DISTRIBUTION, _i32Diamond) == 20 &&
              offsetof(SP_STATION_DISTRIBUTION, _i64Yepjeon) == 24);
static_assert(sizeof(CP_MUNPA_SYMBOL_CHANGE) == 28 && offsetof(CP_MUNPA_SYMBOL_CHANGE, _i32SymbolIndex) == 12 &&
              offsetof(CP_MUNPA_SYMBOL_CHANGE, _i32borderIndex) == 16 &&
              offsetof(CP_MUNPA_SYMBOL_CHANGE, _i32Color) == 20 &&
              offsetof(CP_MUNPA_SYMBOL_CHANGE, _i32borderColor) == 24);
// The reply has the request's four fields in the same order, each four bytes later to make room
// for the result at 12. Copying the request over it from offset 12 would put the symbol index into
// the result.
static_assert(sizeof(SP_MUNPA_SYMBOL_CHANGE) == 32 && offsetof(SP_MUNPA_SYMBOL_CHANGE, _i32Result) == 12 &&
              offsetof(SP_MUNPA_SYMBOL_CHANGE, _i32SymbolIndex) == 16 &&
              offsetof(SP_MUNPA_SYMBOL_CHANGE, _i32borderIndex) == 20 &&
              offsetof(SP_MUNPA_SYMBOL_CHANGE, _i32Color) == 24 &&
              offsetof(SP_MUNPA_SYMBOL_CHANGE, _i32borderColor) == 28);
// The symbol block has 80 - 16 = 64 bytes, the width of markIDX in the list records.
static_assert(sizeof(SP_MUNPA_SYMBOL_APPEAR) == 80 && offsetof(SP_MUNPA_SYMBOL_APPEAR, _dwFieldUnique) == 12 &&
              offsetof(SP_MUNPA_SYMBOL_APPEAR, _stSymbolInfo) == 16);
static_assert(sizeof(CP_MUNPA_CUSTUM_SYMBOL_CHECK) == 12);
// The text at 16 has 100 bytes, including whatever terminator it carries.
static_assert(sizeof(SP_MUNPA_CUSTUM_SYMBOL_CHECK) == 116 && offsetof(SP_MUNPA_CUSTUM_SYMBOL_CHECK, _i32Result) == 12 &&
              offsetof(SP_MUNPA_CUSTUM_SYMBOL_CHECK, _wUrl) == 16);
static_assert(sizeof(CP_MUNPA_NAME_CHANGE) == 60 && offsetof(CP_MUNPA_NAME_CHANGE, _i32Type) == 12 &&
              offsetof(CP_MUNPA_NAME_CHANGE, _wcChangeName) == 16);
// The name area stays 44 bytes as in the request, but starts at 20 instead of 16, since the result
// is inserted after the type.
static_assert(sizeof(SP_MUNPA_NAME_CHANGE) == 64 && offsetof(SP_MUNPA_NAME_CHANGE, _i32Type) == 12 &&
              offsetof(SP_MUNPA_NAME_CHANGE, _i32Result) == 16 && offsetof(SP_MUNPA_NAME_CHANGE, _wcChangeName) == 20);
static_assert(sizeof(SP_MUNPA_RAID_TIME_INFO) == 20 && offsetof(SP_MUNPA_RAID_TIME_INFO, _i32Type) == 12 &&
              offsetof(SP_MUNPA_RAID_TIME_INFO, _dwRaidTime) == 16);
static_assert(sizeof(CP_MUNPA_RAID_DUNGEON_START) == 16 && offsetof(CP_MUNPA_RAID_DUNGEON_START, _i3RaidIndex) == 12);
static_assert(sizeof(SP_MUNPA_RAID_DUNGEON_START) == 20 && offsetof(SP_MUNPA_RAID_DUNGEON_START, _i32Result) == 12 &&
              offsetof(SP_MUNPA_RAID_DUNGEON_START, _i3RaidIndex) == 16);
static_assert(sizeof(CP_MUNPA_RAID_DUNGEON_ENTER) == 16 && offsetof(CP_MUNPA_RAID_DUNGEON_ENTER, _i3RaidIndex) == 12);
static_assert(sizeof(SP_MUNPA_RAID_DUNGEON_ENTER) == 20 && offsetof(SP_MUNPA_RAID_DUNGEON_ENTER, _i32Result) == 12 &&
              offsetof(SP_MUNPA_RAID_DUNGEON_ENTER, _i3RaidIndex) == 16);
static_assert(sizeof(CP_MUNPA_RAID_DUNGEON_INFO) == 16 && offsetof(CP_MUNPA_RAID_DUNGEON_INFO, _i3RaidIndex) == 12);
static_assert(sizeof(SP_MUNPA_RAID_DUNGEON_INFO) == 32 && offsetof(SP_MUNPA_RAID_DUNGEON_INFO, _i32Result) == 12 &&
              offsetof(SP_MUNPA_RAID_DUNGEON_INFO, _i3RaidIndex) == 16 &&
              offsetof(SP_MUNPA_RAID_DUNGEON_INFO, _i32OpenCount) == 20 &&
              offsetof(SP_MUNPA_RAID_DUNGEON_INFO, _i32ButtonType) == 24 &&
              offsetof(SP_MUNPA_RAID_DUNGEON_INFO, _ui32DungeonTimeSec) == 28);
static_assert(sizeof(CP_MUNPA_RAID_RANK_INFO) == 16 && offsetof(CP_MUNPA_RAID_RANK_INFO, _i32RaidIndex) == 12);
// The player-side entry is a single 48-byte record, 24 to 72. The two lists after it take 240
// bytes each, five stMunpaRaidRankInfo_Client records of 48, so one more entry in the first list
// would move _i32BeforeRankInfo from 312 to 360.
static_assert(sizeof(SP_MUNPA_RAID_RANK_INFO) == 552 && offsetof(SP_MUNPA_RAID_RANK_INFO, _i32Result) == 12 &&
              offsetof(SP_MUNPA_RAID_RANK_INFO, _i3RaidIndex) == 16 &&
              offsetof(SP_MUNPA_RAID_RANK_INFO, _i32MyRank) == 20 &&
              offsetof(SP_MUNPA_RAID_RANK_INFO, _i32MyRankInfo) == 24 &&
              offsetof(SP_MUNPA_RAID_RANK_INFO, _i32RankInfo) == 72 &&
              offsetof(SP_MUNPA_RAID_RANK_INFO, _i32BeforeRankInfo) == 312);
static_assert(sizeof(SP_MUNPA_RAID_DUNGEON_TIME) == 16 && offsetof(SP_MUNPA_RAID_DUNGEON_TIME, _ui32DungeonTime) == 12);
static_assert(sizeof(CP_GUILD_ARMORY) == 20 && offsetof(CP_GUILD_ARMORY, _ui32Type) == 12 &&
              offsetof(CP_GUILD_ARMORY, _ui32ArmoryIndex) == 16);
// 104 - 24 = 80 bytes, or five stGuildArmory records of 16.
static_assert(sizeof(SP_GUILD_ARMORY) == 104 && offsetof(SP_GUILD_ARMORY, _ui32Result) == 12 &&
              offsetof(SP_GUILD_ARMORY, _ui32Type) == 16 && offsetof(SP_GUILD_ARMORY, _ui32ArmoryIndex) == 20 &&
              offsetof(SP_GUILD_ARMORY, _stAmoryList) == 24);
// 1616 - 16 = 1600 bytes, or 200 eight-byte values. With one four-byte index after the 12-byte
// header, the list starts at 16 and needs no padding.
static_assert(sizeof(CP_GUILD_ARMORY_REGIST) == 1616 && offsetof(CP_GUILD_ARMORY_REGIST, _ui32ArmoryIndex) == 12 &&
              offsetof(CP_GUILD_ARMORY_REGIST, _ui64RegistList) == 16);
static_assert(sizeof(SP_GUILD_ARMORY_REGIST) == 24 && offsetof(SP_GUILD_ARMORY_REGIST, _ui32Result) == 12 &&
              offsetof(SP_GUILD_ARMORY_REGIST, _ui32ArmoryIndex) == 16 &&
              offsetof(SP_GUILD_ARMORY_REGIST, _ui32AddPoint) == 20);
static_assert(sizeof(CP_GUILD_ARMORY_SCORE) == 12);
// 2016 - 16 = 2000 bytes, or five stGuildArmoryScore blocks of 400, matching the five records in
// SP_GUILD_ARMORY. A larger stMemeberArmoryScore is multiplied by 250 here: four more bytes per
// entry would add 1000 to this packet.
static_assert(sizeof(SP_GUILD_ARMORY_SCORE) == 2016 && offsetof(SP_GUILD_ARMORY_SCORE, _ui32Result) == 12 &&
              offsetof(SP_GUILD_ARMORY_SCORE, _ScoreList) == 16);
