// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Growth.h"

static_assert(sizeof(stOfflinePickUpItem) == 8 && offsetof(stOfflinePickUpItem, _i32ItemIndex) == 0 &&
              offsetof(stOfflinePickUpItem, _i32ItemCount) == 4);
static_assert(sizeof(AwakeningData) == 16 && offsetof(AwakeningData, _ui64BegyengIndex) == 0 &&
              offsetof(AwakeningData, _i32Group) == 8 && offsetof(AwakeningData, i32Padding) == 12);
static_assert(sizeof(stTrainingCenterInfo) == 124 && offsetof(stTrainingCenterInfo, Int32TID) == 0 &&
              offsetof(stTrainingCenterInfo, StringOwnerBangpaName) == 4 &&
              offsetof(stTrainingCenterInfo, Int32BangpaMarkID) == 48 &&
              offsetof(stTrainingCenterInfo, UInt32Detail) == 112 &&
              offsetof(stTrainingCenterInfo, UInt32Cost) == 116 &&
              offsetof(stTrainingCenterInfo, UInt32AuctionDate) == 120);
static_assert(sizeof(SinsuInfo) == 44 && offsetof(SinsuInfo, iIndex) == 0 && offsetof(SinsuInfo, iCount) == 4 &&
              offsetof(SinsuInfo, iSinsungStat) == 8 && offsetof(SinsuInfo, iSinsungVar) == 24 &&
              offsetof(SinsuInfo, iItemIndex) == 40);
static_assert(sizeof(TransInfo) == 44 && offsetof(TransInfo, iIndex) == 0 && offsetof(TransInfo, iCount) == 4 &&
              offsetof(TransInfo, iSinsungStat) == 8 && offsetof(TransInfo, iSinsungVar) == 24 &&
              offsetof(TransInfo, iSinsungItemIndex) == 40);
static_assert(sizeof(AwakenData) == 4 && offsetof(AwakenData, iIndex) == 0 && offsetof(AwakenData, _i32AwakeStep) == 2);
static_assert(sizeof(MapaeInfo) == 68 && offsetof(MapaeInfo, _i32Index) == 0 && offsetof(MapaeInfo, _i32Count) == 4 &&
              offsetof(MapaeInfo, _i32Level) == 8 && offsetof(MapaeInfo, _bDecompositionLock) == 12 &&
              offsetof(MapaeInfo, _i32BonusPercent) == 16 && offsetof(MapaeInfo, _i32option) == 20 &&
              offsetof(MapaeInfo, _i32optionValue) == 44);
static_assert(sizeof(STRUCT_REDRAWINFO) == 24 && offsetof(STRUCT_REDRAWINFO, iIndex) == 0 &&
              offsetof(STRUCT_REDRAWINFO, iGrade) == 4 && offsetof(STRUCT_REDRAWINFO, iItemIndex) == 8 &&
              offsetof(STRUCT_REDRAWINFO, iDrawCount) == 12 && offsetof(STRUCT_REDRAWINFO, iTimestamp) == 16 &&
              offsetof(STRUCT_REDRAWINFO, iNew) == 20);
static_assert(sizeof(stFortunePage) == 2056 && offsetof(stFortunePage, _bIsActive) == 0 &&
              offsetof(stFortunePage, _bLock) == 4 && offsetof(stFortunePage, stTab) == 8);
static_assert(sizeof(stFortuneTab) == 256 && offsetof(stFortuneTab, stStep) == 0);
static_assert(sizeof(stFortuneStep) == 64 && offsetof(stFortuneStep, _bIsActive) == 0 &&
              offsetof(stFortuneStep, _i32OptionLock) == 4 && offsetof(stFortuneStep, _i32DataIndex) == 16 &&
              offsetof(stFortuneStep, _i32OptionIndex) == 28 && offsetof(stFortuneStep, _i32OptionValue) == 40 &&
              offsetof(stFortuneStep, _i32TypeIndex) == 52);
static_assert(sizeof(stGem) == 40 && offsetof(stGem, _i64Unique) == 0 && offsetof(stGem, _i32Index) == 8 &&
              offsetof(stGem, _stMainOption) == 12 && offsetof(stGem, _stSubOption) == 16 &&
              offsetof(stGem, _i16Lock) == 32 && offsetof(stGem, _i16Padding) == 34 &&
              offsetof(stGem, _i32Padding) == 36);
static_assert(sizeof(stGemOption) == 4 && offsetof(stGemOption, _ui16Stat) == 0 &&
              offsetof(stGemOption, _ui16Value) == 2);
static_assert(sizeof(stGemEquipSlot) == 64 && offsetof(stGemEquipSlot, _i64EquipUnique) == 0);
static_assert(sizeof(stEmblem) == 8 && offsetof(stEmblem, i32EmblemIndex) == 0 &&
              offsetof(stEmblem, i32EmblemCount) == 4);
static_assert(sizeof(stCloneInfo) == 80 && offsetof(stCloneInfo, i32CurrentHp) == 0 &&
              offsetof(stCloneInfo, i32MaxHp) == 4 && offsetof(stCloneInfo, i32CurrentMp) == 8 &&
              offsetof(stCloneInfo, i32MaxMp) == 12 && offsetof(stCloneInfo, i32CloneArrayToUser) == 16 &&
              offsetof(stCloneInfo, i32SummonStartTimestamp) == 20 &&
              offsetof(stCloneInfo, i32SummonEndTimestamp) == 24 &&
              offsetof(stCloneInfo, i32SummonCoolTimestamp) == 28 && offsetof(stCloneInfo, eCloneSummonState) == 32 &&
              offsetof(stCloneInfo, strCloneName) == 36 && offsetof(stCloneInfo, i16Padding) == 78);
static_assert(sizeof(stCloneSetting) == 16 && offsetof(stCloneSetting, i32PresetNumber) == 0 &&
              offsetof(stCloneSetting, i32CloneType) == 4 && offsetof(stCloneSetting, i32Setting1) == 8 &&
              offsetof(stCloneSetting, i32Setting2) == 12);
static_assert(sizeof(stChangeContent) == 8 && offsetof(stChangeContent, _i32OriginIndex) == 0 &&
              offsetof(stChangeContent, _i32ChangeIndex) == 4);
static_assert(sizeof(stChangeItem) == 40 && offsetof(stChangeItem, _i64OriginUnique) == 0 &&
              offsetof(stChangeItem, _i32OriginIndex) == 8 && offsetof(stChangeItem, _i32ChangeIndex) == 12 &&
              offsetof(stChangeItem, _i32OriginIdentifyList) == 16 &&
              offsetof(stChangeItem, _i32ChangeIdentifyList) == 28);
static_assert(sizeof(stChangeSkill) == 12 && offsetof(stChangeSkill, _i32OriginIndex) == 0 &&
              offsetof(stChangeSkill, _i32ChangeIndex) == 4 && offsetof(stChangeSkill, _i32Proficiency) == 8);
static_assert(sizeof(SP_EightStone) == 20 && offsetof(SP_EightStone, id) == 12 && offsetof(SP_EightStone, cnt) == 16);
static_assert(sizeof(CP_EightStone_Combine) == 172 && offsetof(CP_EightStone_Combine, EightStone_Info) == 12);
static_assert(sizeof(OlderStoneOrder) == sizeof(CP_EightStone_Combine::EightStone_Info) &&
              offsetof(OlderStoneOrder, Kinds) == 0 && offsetof(OlderStoneOrder, Offerings) == 144);
static_assert(sizeof(SP_EightStone_Combine) == 56 && offsetof(SP_EightStone_Combine, iResult) == 12 &&
              offsetof(SP_EightStone_Combine, iResultStone) == 16);
static_assert(sizeof(CP_EightStone_Regist) == 80 && offsetof(CP_EightStone_Regist, type) == 12 &&
              offsetof(CP_EightStone_Regist, id) == 16);
static_assert(sizeof(SP_EightStone_Regist) == 344 && offsetof(SP_EightStone_Regist, result) == 12 &&
              offsetof(SP_EightStone_Regist, balanceInfo_New) == 16);
static_assert(sizeof(CP_SinSu_Combine) == 176 && offsetof(CP_SinSu_Combine, SinSu_Index) == 12 &&
              offsetof(CP_SinSu_Combine, iType) == 172);
static_assert(sizeof(SP_SinSu_Combine) == 60 && offsetof(SP_SinSu_Combine, iResult) == 12 &&
              offsetof(SP_SinSu_Combine, iResultSinSu) == 16 && offsetof(SP_SinSu_Combine, iType) == 56);
static_assert(sizeof(SP_SinSu_Appear) == 32 && offsetof(SP_SinSu_Appear, dwOwnerFieldunique) == 12 &&
              offsetof(SP_SinSu_Appear, iSinSuID) == 16 && offsetof(SP_SinSu_Appear, iType) == 20 &&
              offsetof(SP_SinSu_Appear, i32AvatarSkinIndex) == 24 &&
              offsetof(SP_SinSu_Appear, i32AvatarSkinAwake) == 28);
static_assert(sizeof(SP_SinSu_DisAppear) == 24 && offsetof(SP_SinSu_DisAppear, dwOwnerFieldunique) == 12 &&
              offsetof(SP_SinSu_DisAppear, iType) == 16 && offsetof(SP_SinSu_DisAppear, iOriginPcindex) == 20);
static_assert(sizeof(CP_SinSung_Buyeo) == 32 && offsetof(CP_SinSung_Buyeo, iType) == 12 &&
              offsetof(CP_SinSung_Buyeo, iLockBit) == 16 && offsetof(CP_SinSung_Buyeo, iSinsuIndex) == 20 &&
              offsetof(CP_SinSung_Buyeo, u64ItemUnique) == 24);
static_assert(sizeof(SP_SinSung_Buyeo) == 56 && offsetof(SP_SinSung_Buyeo, iResult) == 12 &&
              offsetof(SP_SinSung_Buyeo, iSinsuIndex) == 16 && offsetof(SP_SinSung_Buyeo, dwSinsungInfo) == 20 &&
              offsetof(SP_SinSung_Buyeo, u64ItemUnique) == 40 && offsetof(SP_SinSung_Buyeo, iType) == 48 &&
              offsetof(SP_SinSung_Buyeo, iItemIndex) == 52);
static_assert(sizeof(CP_Apply_SinSung_Buyeo) == 20 && offsetof(CP_Apply_SinSung_Buyeo, iConfirm) == 12 &&
              offsetof(CP_Apply_SinSung_Buyeo, iType) == 16);
static_assert(sizeof(SP_Apply_SinSung_Buyeo) == 44 && offsetof(SP_Apply_SinSung_Buyeo, iResult) == 12 &&
              offsetof(SP_Apply_SinSung_Buyeo, iConfirm) == 16 && offsetof(SP_Apply_SinSung_Buyeo, iSinsuIndex) == 20 &&
              offsetof(SP_Apply_SinSung_Buyeo, dwSinsungInfo) == 24 && offsetof(SP_Apply_SinSung_Buyeo, iType) == 40);
static_assert(sizeof(SP_SinSu_Collect) == 20 && offsetof(SP_SinSu_Collect, iSinsuCollectIndex) == 12 &&
              offsetof(SP_SinSu_Collect, iType) == 16);
static_assert(sizeof(SP_SinSu) == 28 && offsetof(SP_SinSu, iSinsuIndex) == 12 && offsetof(SP_SinSu, iCount) == 16 &&
              offsetof(SP_SinSu, iBroadCast) == 20 && offsetof(SP_SinSu, iType) == 24);
static_assert(sizeof(CP_SinSu_QuickSlot) == 24 && offsetof(CP_SinSu_QuickSlot, iType) == 12 &&
              offsetof(CP_SinSu_QuickSlot, iSlotIndex) == 16 && offsetof(CP_SinSu_QuickSlot, iSinsuIndex) == 20);
static_assert(sizeof(SP_SinSu_QuickSlot) == 56 && offsetof(SP_SinSu_QuickSlot, iResult) == 12 &&
              offsetof(SP_SinSu_QuickSlot, iQuickSinsuList) == 16 &&
              offsetof(SP_SinSu_QuickSlot, iSelectSinSuID) == 52);
static_assert(sizeof(CP_SinSu_Summon) == 20 && offsetof(CP_SinSu_Summon, iType) == 12 &&
              offsetof(CP_SinSu_Summon, iSinsuIndex) == 16);
static_assert(sizeof(SP_SinSu_Summon) == 24 && offsetof(SP_SinSu_Summon, iResult) == 12 &&
              offsetof(SP_SinSu_Summon, iType) == 16 && offsetof(SP_SinSu_Summon, iSelectSinSuID) == 20);
static_assert(sizeof(SP_SinSu_List) == 14420 && offsetof(SP_SinSu_List, stSinsuList) == 12 &&
              offsetof(SP_SinSu_List, stTransformList) == 6612 &&
              offsetof(SP_SinSu_List, stTransformAwakenList) == 13212 &&
              offsetof(SP_SinSu_List, stSinsuAwakenList) == 13812 &&
              offsetof(SP_SinSu_List, i32SinsuSkinIndex) == 14412 &&
              offsetof(SP_SinSu_List, i32AvatarSKinIndex) == 14416);
static_assert(sizeof(CP_GYEONGMAEK_LIST) == 12);
static_assert(sizeof(SP_GYEONGMAEK_LIST) == 96 && offsetof(SP_GYEONGMAEK_LIST, _i32GyeongMaekList) == 12);
static_assert(sizeof(CP_GYEONGMAEK) == 24 && offsetof(CP_GYEONGMAEK, _i32Type) == 12 &&
              offsetof(CP_GYEONGMAEK, _i32Group) == 16 && offsetof(CP_GYEONGMAEK, _i32SubGroup) == 20);
static_assert(sizeof(SP_GYEONGMAEK) == 24 && offsetof(SP_GYEONGMAEK, _i32Type) == 12 &&
              offsetof(SP_GYEONGMAEK, _i32Result) == 16 && offsetof(SP_GYEONGMAEK, _i32OpenCount) == 20);
static_assert(sizeof(SP_RELIC_HUNNAP_POINT) == 16 && offsetof(SP_RELIC_HUNNAP_POINT, iHunnapPoint) == 12);
static_assert(sizeof(SP_HUNNAP) == 20 && offsetof(SP_HUNNAP, iHunnapIndex) == 12 &&
              offsetof(SP_HUNNAP, iHunnapCount) == 16);
static_assert(sizeof(CP_RELIC_HUNNAP) == 44 && offsetof(CP_RELIC_HUNNAP, iMaterialIndex) == 12 &&
              offsetof(CP_RELIC_HUNNAP, iMaterialCount) == 28);
static_assert(sizeof(SP_RELIC_HUNNAP) == 16 && offsetof(SP_RELIC_HUNNAP, iResult) == 12);
static_assert(sizeof(CP_SURYUN_INFO) == 12);
static_assert(sizeof(SP_SURYUN_INFO) == 24 && offsetof(SP_SURYUN_INFO, iCurrentFloor) == 12 &&
              offsetof(SP_SURYUN_INFO, iTryCount) == 16 && offsetof(SP_SURYUN_INFO, iRelayFloor) == 20);
static_assert(sizeof(CP_SURYUN_TRY) == 20 && offsetof(CP_SURYUN_TRY, iType) == 12 &&
              offsetof(CP_SURYUN_TRY, iFloor) == 16);
static_assert(sizeof(SP_SURYUN_TRY) == 28 && offsetof(SP_SURYUN_TRY, iType) == 12 &&
              offsetof(SP_SURYUN_TRY, iResult) == 16 && offsetof(SP_SURYUN_TRY, iFloor) == 20 &&
              offsetof(SP_SURYUN_TRY, dwEndTimestamp) == 24);
static_assert(sizeof(CP_REDRAW) == 24 && offsetof(CP_REDRAW, iActionType) == 12 && offsetof(CP_REDRAW, iType) == 16 &&
              offsetof(CP_REDRAW, iRedrawUnique) == 20);
static_assert(sizeof(SP_REDRAW) == 32 && offsetof(SP_REDRAW, iResult) == 12 && offsetof(SP_REDRAW, iActionType) == 16 &&
              offsetof(SP_REDRAW, iType) == 20 && offsetof(SP_REDRAW, iRedrawIndex) == 24 &&
              offsetof(SP_REDRAW, iItemIndex) == 28);
static_assert(sizeof(CP_REDRAWLIST) == 20 && offsetof(CP_REDRAWLIST, iType) == 12 &&
              offsetof(CP_REDRAWLIST, iStartIndex) == 16);
static_assert(sizeof(SP_REDRAWLIST) == 1172 && offsetof(SP_REDRAWLIST, iType) == 12 &&
              offsetof(SP_REDRAWLIST, iCount) == 16 && offsetof(SP_REDRAWLIST, stRedrawList) == 20);
static_assert(sizeof(CP_FIVE_ELEMENTAL_COMBINE) == 80 && offsetof(CP_FIVE_ELEMENTAL_COMBINE, iPadding) == 12 &&
              offsetof(CP_FIVE_ELEMENTAL_COMBINE, _i64Materialunique) == 16 &&
              offsetof(CP_FIVE_ELEMENTAL_COMBINE, iPadding2) == 56 &&
              offsetof(CP_FIVE_ELEMENTAL_COMBINE, _i32MaterialCount) == 60);
static_assert(sizeof(SP_FIVE_ELEMENTAL_COMBINE) == 1216 && offsetof(SP_FIVE_ELEMENTAL_COMBINE, _i32Result) == 12 &&
              offsetof(SP_FIVE_ELEMENTAL_COMBINE, _i32ResultIndex) == 16 &&
              offsetof(SP_FIVE_ELEMENTAL_COMBINE, _i64ResultUnique) == 416);
static_assert(sizeof(CP_EightStone_Set) == 16 && offsetof(CP_EightStone_Set, iEightStoneSet) == 12);
static_assert(sizeof(SP_EightStone_Set) == 344 && offsetof(SP_EightStone_Set, iEightStoneSet) == 12 &&
              offsetof(SP_EightStone_Set, m_Balance) == 16);
static_assert(sizeof(CP_StatChange_Init) == 12);
static_assert(sizeof(CP_StatChange_Result) == 40 && offsetof(CP_StatChange_Result, i32_Type) == 12 &&
              offsetof(CP_StatChange_Result, ui32_ItemUnique) == 16 &&
              offsetof(CP_StatChange_Result, ui32_MaterialUnique) == 24 &&
              offsetof(CP_StatChange_Result, i32LockArray) == 32);
static_assert(sizeof(SP_StatChange_Result) == 72 && offsetof(SP_StatChange_Result, i32_Result) == 12 &&
              offsetof(SP_StatChange_Result, ui32_ItemUnique) == 16 &&
              offsetof(SP_StatChange_Result, ui32_MaterialUnique) == 24 &&
              offsetof(SP_StatChange_Result, iStatIndex) == 32);
static_assert(sizeof(CP_StatChange_Choice) == 24 && offsetof(CP_StatChange_Choice, iType) == 12 &&
              offsetof(CP_StatChange_Choice, ui32_ItemUnique) == 16);
static_assert(sizeof(SP_StatChange_Choice) == 32 && offsetof(SP_StatChange_Choice, i32_Result) == 12 &&
              offsetof(SP_StatChange_Choice, ui32_ItemUnique) == 16 &&
              offsetof(SP_StatChange_Choice, ui32_MaterialUnique) == 24);
static_assert(sizeof(CP_SINSUSELECT) == 20 && offsetof(CP_SINSUSELECT, i32Type) == 12 &&
              offsetof(CP_SINSUSELECT, i32SinsuIndex) == 16);
static_assert(sizeof(SP_SINSUSELECT) == 20 && offsetof(SP_SINSUSELECT, _i32Result) == 12 &&
              offsetof(SP_SINSUSELECT, _i32UseSinsuId) == 16);
static_assert(sizeof(CP_SINSUSCRAP) == 412 && offsetof(CP_SINSUSCRAP, _i32ArrSinsu_Id) == 12 &&
              offsetof(CP_SINSUSCRAP, _i32ArrSinsu_Count) == 212);
static_assert(sizeof(SP_SINSUSCRAP) == 60 && offsetof(SP_SINSUSCRAP, _i32Result) == 12 &&
              offsetof(SP_SINSUSCRAP, _i32Arr_ItemIndex) == 16 && offsetof(SP_SINSUSCRAP, _i32Arr_ItemCount) == 36 &&
              offsetof(SP_SINSUSCRAP, _i32RewardPetExp) == 56);
static_assert(sizeof(CP_SINSUSOKET) == 28 && offsetof(CP_SINSUSOKET, _i32ArrSinsuId) == 12);
static_assert(sizeof(SP_SINSUSOKET) == 52 && offsetof(SP_SINSUSOKET, _i32Result) == 12 &&
              offsetof(SP_SINSUSOKET, _i32ArrLevel) == 16 && offsetof(SP_SINSUSOKET, _i32ArrSinsuId) == 36);
static_assert(sizeof(CP_SINSUGROW) == 24 && offsetof(CP_SINSUGROW, _i32Type) == 12 &&
              offsetof(CP_SINSUGROW, _i32SinsuId) == 16 && offsetof(CP_SINSUGROW, _i32Exp) == 20);
static_assert(sizeof(SP_SINSUGROW) == 36 && offsetof(SP_SINSUGROW, _i32Result) == 12 &&
              offsetof(SP_SINSUGROW, _i32Type) == 16 && offsetof(SP_SINSUGROW, _i32SinsuId) == 20 &&
              offsetof(SP_SINSUGROW, _i32Exp) == 24 && offsetof(SP_SINSUGROW, _i32Star) == 28 &&
              offsetof(SP_SINSUGROW, _i32PetExp) == 32);
static_assert(sizeof(CP_SINSULIST) == 12);
static_assert(sizeof(SP_SINSULIST) == 6612 && offsetof(SP_SINSULIST, _ArrSinsuId) == 12);
static_assert(sizeof(SP_SinSu_Appear_New) == 28 && offsetof(SP_SinSu_Appear_New, dwOwnerFieldunique) == 12 &&
              offsetof(SP_SinSu_Appear_New, iRealIndex) == 16 && offsetof(SP_SinSu_Appear_New, iSkinIndex) == 20 &&
              offsetof(SP_SinSu_Appear_New, iSkinAwake) == 24);
static_assert(sizeof(SP_CHARACTER_UPGRADE) == 32 && offsetof(SP_CHARACTER_UPGRADE, _ui32Fieldunique) == 12 &&
              offsetof(SP_CHARACTER_UPGRADE, _i32GradeJob) == 16 && offsetof(SP_CHARACTER_UPGRADE, _i32PcIndex) == 20 &&
              offsetof(SP_CHARACTER_UPGRADE, _i32OriginPcIndex) == 24 &&
              offsetof(SP_CHARACTER_UPGRADE, _i32AwakeTransIndex) == 28);
static_assert(sizeof(CP_Training) == 40 && offsetof(CP_Training, Int32Type) == 12 &&
              offsetof(CP_Training, Int32TID) == 16 && offsetof(CP_Training, Int64BuyCost) == 24 &&
              offsetof(CP_Training, Int32BuyTime) == 32);
static_assert(sizeof(SP_Training) == 24 && offsetof(SP_Training, Int32Type) == 12 &&
              offsetof(SP_Training, Int32TID) == 16 && offsetof(SP_Training, Int32Result) == 20);
static_assert(sizeof(CP_Training_List) == 12);
static_assert(sizeof(SP_Training_List) == 3484 && offsetof(SP_Training_List, _stTrainingCenterInfo) == 12);
static_assert(sizeof(CP_Training_Detail) == 16 && offsetof(CP_Training_Detail, Int32TID) == 12);
static_assert(sizeof(SP_Training_Detail) == 384 && offsetof(SP_Training_Detail, Int32TID) == 12 &&
              offsetof(SP_Training_Detail, StringOwnerBangpaName) == 16 &&
              offsetof(SP_Training_Detail, Int32BangpaMarkID) == 60 &&
              offsetof(SP_Training_Detail, UInt32Detail1) == 124 &&
              offsetof(SP_Training_Detail, UInt32Detail2) == 128 && offsetof(SP_Training_Detail, UInt32Cost) == 132 &&
              offsetof(SP_Training_Detail, UInt32UseRemainSec) == 136 &&
              offsetof(SP_Training_Detail, UInt32AuctionDate) == 140 &&
              offsetof(SP_Training_Detail, UInt32Exp) == 144 && offsetof(SP_Training_Detail, UInt32LvDownExp) == 148 &&
              offsetof(SP_Training_Detail, Int64Money) == 152 && offsetof(SP_Training_Detail, StringIntro) == 160 &&
              offsetof(SP_Training_Detail, UInt32UpgradeCost) == 360 &&
              offsetof(SP_Training_Detail, UInt32CostChangeTimeStamp) == 364 &&
              offsetof(SP_Training_Detail, Int64PreviousAuctionWinningBid) == 368 &&
              offsetof(SP_Training_Detail, Int32UseTrainingID) == 376 &&
              offsetof(SP_Training_Detail, UInt32UseTrainingRemainT) == 380);
static_assert(sizeof(CP_Training_Auction) == 16 && offsetof(CP_Training_Auction, Int32TID) == 12);
static_assert(sizeof(SP_Training_Auction) == 64 && offsetof(SP_Training_Auction, Int32TID) == 12 &&
              offsetof(SP_Training_Auction, Int64PreviousAuctionWinningBid) == 16 &&
              offsetof(SP_Training_Auction, Int64MyAuctionBid) == 24 &&
              offsetof(SP_Training_Auction, Int32AuctionBiddersCnt) == 32 &&
              offsetof(SP_Training_Auction, Int64HighestBidAuctionBid) == 40 &&
              offsetof(SP_Training_Auction, UInt32RemainSec) == 48 &&
              offsetof(SP_Training_Auction, Int64HoldBangPaCoin) == 56);
static_assert(sizeof(CP_Training_Setting) == 32 && offsetof(CP_Training_Setting, Int32Type) == 12 &&
              offsetof(CP_Training_Setting, Int64Value) == 16 && offsetof(CP_Training_Setting, Int32TID) == 24);
static_assert(sizeof(SP_Training_Setting) == 20 && offsetof(SP_Training_Setting, Int32Type) == 12 &&
              offsetof(SP_Training_Setting, Int32Result) == 16);
static_assert(sizeof(CP_Training_Setting_Intro) == 212 && offsetof(CP_Training_Setting_Intro, StringIntro) == 12);
static_assert(sizeof(SP_Training_Setting_Intro) == 216 && offsetof(SP_Training_Setting_Intro, Int32Result) == 12 &&
              offsetof(SP_Training_Setting_Intro, StringIntro) == 16);
static_assert(sizeof(CP_Auto_Client) == 20 && offsetof(CP_Auto_Client, Int32Type) == 12 &&
              offsetof(CP_Auto_Client, _i32Etc) == 16);
static_assert(sizeof(SP_Auto_Client) == 24 && offsetof(SP_Auto_Client, Int32Type) == 12 &&
              offsetof(SP_Auto_Client, Int32Result) == 16 && offsetof(SP_Auto_Client, UInt32Var) == 20);
static_assert(sizeof(SP_Auto_Info) == 3240 && offsetof(SP_Auto_Info, _i32Notice) == 12 &&
              offsetof(SP_Auto_Info, _i32PlaySec) == 16 && offsetof(SP_Auto_Info, _i32RemainSecond) == 20 &&
              offsetof(SP_Auto_Info, _ui32Money) == 24 && offsetof(SP_Auto_Info, _ui32ExpPer) == 28 &&
              offsetof(SP_Auto_Info, _ui64Exp) == 32 && offsetof(SP_Auto_Info, m_stItemList) == 40);
static_assert(sizeof(CP_SYNTHESIS_FULLSTACK_REQUSET) == 20 &&
              offsetof(CP_SYNTHESIS_FULLSTACK_REQUSET, i32RewardType) == 12 &&
              offsetof(CP_SYNTHESIS_FULLSTACK_REQUSET, i32RewardGrade) == 16);
static_assert(sizeof(SP_SYNTHESIS_FULLSTACK_REQUSET) == 20 &&
              offsetof(SP_SYNTHESIS_FULLSTACK_REQUSET, i32Result) == 12 &&
              offsetof(SP_SYNTHESIS_FULLSTACK_REQUSET, i32Type) == 16);
static_assert(sizeof(CP_SYNTHESIS_FULLSTACK_COUNT) == 16 && offsetof(CP_SYNTHESIS_FULLSTACK_COUNT, i32Type) == 12);
static_assert(sizeof(SP_SYNTHESIS_FULLSTACK_COUNT) == 40 && offsetof(SP_SYNTHESIS_FULLSTACK_COUNT, i32Type) == 12 &&
              offsetof(SP_SYNTHESIS_FULLSTACK_COUNT, i32Count) == 16 &&
              offsetof(SP_SYNTHESIS_FULLSTACK_COUNT, i32TradeCount) == 28);
static_assert(sizeof(CP_AVATAR_ENGRAVE) == 24 && offsetof(CP_AVATAR_ENGRAVE, _i32AvatarIndex) == 12 &&
              offsetof(CP_AVATAR_ENGRAVE, _i32MaterialUnique) == 16);
static_assert(sizeof(SP_AVATAR_ENGRAVE) == 24 && offsetof(SP_AVATAR_ENGRAVE, _i32Result) == 12 &&
              offsetof(SP_AVATAR_ENGRAVE, _i32AvatarIndex) == 16 &&
              offsetof(SP_AVATAR_ENGRAVE, _i32EngraveOption) == 20);
static_assert(sizeof(CP_TryAwake) == 20 && offsetof(CP_TryAwake, _i32TryPage) == 12 &&
              offsetof(CP_TryAwake, _i32SelectedItemIndex) == 16);
static_assert(sizeof(SP_TryAwake) == 20 && offsetof(SP_TryAwake, _i32Result) == 12 &&
              offsetof(SP_TryAwake, _i32Awakening_NodeIndex) == 16);
static_assert(sizeof(CP_AllAwakeningData) == 12);
static_assert(sizeof(SP_AllAwakeningData) == 1616 && offsetof(SP_AllAwakeningData, _i32padding) == 12 &&
              offsetof(SP_AllAwakeningData, _awakeningDatas) == 16);
static_assert(sizeof(CP_Awake_Trans) == 16 && offsetof(CP_Awake_Trans, _i32Job) == 12);
static_assert(sizeof(SP_Awake_Trans) == 32 && offsetof(SP_Awake_Trans, _i32Result) == 12 &&
              offsetof(SP_Awake_Trans, _i32type) == 16 && offsetof(SP_Awake_Trans, _i32Awake) == 20 &&
              offsetof(SP_Awake_Trans, _RemainTime) == 24 &&
              offsetof(SP_Awake_Trans, _i32Origin_Total_UseableTime) == 28);
static_assert(sizeof(SP_AwakeTimeUpdate) == 24 && offsetof(SP_AwakeTimeUpdate, _i32Job) == 12 &&
              offsetof(SP_AwakeTimeUpdate, _i32RemainTime) == 16 &&
              offsetof(SP_AwakeTimeUpdate, _i32Origin_Total_UseableTime) == 20);
static_assert(sizeof(SP_AWAKE_APPEAR) == 32 && offsetof(SP_AWAKE_APPEAR, _dwOwnerFieldunique) == 12 &&
              offsetof(SP_AWAKE_APPEAR, _dwDetail1) == 16 && offsetof(SP_AWAKE_APPEAR, _dwDetail2) == 20 &&
              offsetof(SP_AWAKE_APPEAR, _dwDetail3) == 24 && offsetof(SP_AWAKE_APPEAR, _dwDetail4) == 28);
static_assert(sizeof(SP_SOULFIRE_INFO) == 296 && offsetof(SP_SOULFIRE_INFO, _i32SoulFireCount) == 12 &&
              offsetof(SP_SOULFIRE_INFO, _i32SoulFireList) == 16 &&
              offsetof(SP_SOULFIRE_INFO, _ui8SoulFireEnchantList) == 56);
static_assert(sizeof(SP_SOULFIRE_COUNT) == 16 && offsetof(SP_SOULFIRE_COUNT, _i32SoulFireCount) == 12);
static_assert(sizeof(CP_SOULFIRE_ENFORCE) == 24 && offsetof(CP_SOULFIRE_ENFORCE, _i32Type) == 12 &&
              offsetof(CP_SOULFIRE_ENFORCE, _i32SoulFireNumber) == 16 &&
              offsetof(CP_SOULFIRE_ENFORCE, _i32EnforceNumber) == 20);
static_assert(sizeof(SP_SOULFIRE_ENFORCE) == 32 && offsetof(SP_SOULFIRE_ENFORCE, _i32Type) == 12 &&
              offsetof(SP_SOULFIRE_ENFORCE, _i32Result) == 16 &&
              offsetof(SP_SOULFIRE_ENFORCE, _i32SoulFireNumber) == 20 &&
              offsetof(SP_SOULFIRE_ENFORCE, _i32EnforceNumber) == 24 &&
              offsetof(SP_SOULFIRE_ENFORCE, _i32EnchantResult) == 28);
static_assert(sizeof(CP_SOULFIRE_ONOFF) == 16 && offsetof(CP_SOULFIRE_ONOFF, _i32Type) == 12);
static_assert(sizeof(SP_SOULFIRE_ONOFF) == 20 && offsetof(SP_SOULFIRE_ONOFF, _i32Result) == 12 &&
              offsetof(SP_SOULFIRE_ONOFF, _i32Type) == 16);
static_assert(sizeof(SP_RELICS_LIST) == 6256 && offsetof(SP_RELICS_LIST, i32RelicsIndexList) == 12 &&
              offsetof(SP_RELICS_LIST, m_iPadding) == 492 && offsetof(SP_RELICS_LIST, i64RelicsList) == 496 &&
              offsetof(SP_RELICS_LIST, i16ClimaxIndex) == 1456);
static_assert(sizeof(SP_RELICS_STRENGTH) == 16 && offsetof(SP_RELICS_STRENGTH, i32RelicsStrength) == 12);
static_assert(sizeof(CP_RELICS_OPEN) == 24 && offsetof(CP_RELICS_OPEN, i32RelicsIndex) == 12 &&
              offsetof(CP_RELICS_OPEN, i32MaterialIndex) == 16 && offsetof(CP_RELICS_OPEN, i32Type) == 20);
static_assert(sizeof(SP_RELICS_OPEN) == 28 && offsetof(SP_RELICS_OPEN, i32Result) == 12 &&
              offsetof(SP_RELICS_OPEN, i32RelicsIndex) == 16 && offsetof(SP_RELICS_OPEN, i32RelicsOption) == 20 &&
              offsetof(SP_RELICS_OPEN, i32Type) == 24);
static_assert(sizeof(SP_ZODIACSTONE) == 20 && offsetof(SP_ZODIACSTONE, i32Index) == 12 &&
              offsetof(SP_ZODIACSTONE, i32Count) == 16);
static_assert(sizeof(CP_ZODIACSTONE_COMBINE) == 172 && offsetof(CP_ZODIACSTONE_COMBINE, i32CombineIndex) == 12);
static_assert(sizeof(SP_ZODIACSTONE_COMBINE) == 56 && offsetof(SP_ZODIACSTONE_COMBINE, i32Result) == 12 &&
              offsetof(SP_ZODIACSTONE_COMBINE, i32CombineIndex) == 16);
static_assert(sizeof(CP_EQUIP_ZODIACSTONE) == 20 && offsetof(CP_EQUIP_ZODIACSTONE, i32EquipType) == 12 &&
              offsetof(CP_EQUIP_ZODIACSTONE, i32EquipZodiacStone) == 16);
static_assert(sizeof(SP_EQUIP_ZODIACSTONE) == 68 && offsetof(SP_EQUIP_ZODIACSTONE, i32Result) == 12 &&
              offsetof(SP_EQUIP_ZODIACSTONE, i32EquipZodiacStone) == 16 &&
              offsetof(SP_EQUIP_ZODIACSTONE, i32BonusZodiacStone) == 64);
static_assert(sizeof(CP_FORTUNE) == 40 && offsetof(CP_FORTUNE, i32RequestType) == 12 &&
              offsetof(CP_FORTUNE, i32PageIndex) == 16 && offsetof(CP_FORTUNE, i32TabIndex) == 20 &&
              offsetof(CP_FORTUNE, i32StepIndex) == 24 && offsetof(CP_FORTUNE, i32Padding) == 28 &&
              offsetof(CP_FORTUNE, i64UseItemUnique) == 32);
static_assert(sizeof(SP_FORTUNE) == 6220 && offsetof(SP_FORTUNE, i32Result) == 12 &&
              offsetof(SP_FORTUNE, i32RequestType) == 16 && offsetof(SP_FORTUNE, stFortuneList) == 20 &&
              offsetof(SP_FORTUNE, i32fortureActive) == 6188);
static_assert(sizeof(CP_FORTUNE_LOCK) == 28 && offsetof(CP_FORTUNE_LOCK, i32PageIndex) == 12 &&
              offsetof(CP_FORTUNE_LOCK, i32TabIndex) == 16 && offsetof(CP_FORTUNE_LOCK, i32StepIndex) == 20 &&
              offsetof(CP_FORTUNE_LOCK, i32OptionIndex) == 24);
static_assert(sizeof(SP_FORTUNE_LOCK) == 32 && offsetof(SP_FORTUNE_LOCK, i32Result) == 12 &&
              offsetof(SP_FORTUNE_LOCK, i32PageIndex) == 16 && offsetof(SP_FORTUNE_LOCK, i32TabIndex) == 20 &&
              offsetof(SP_FORTUNE_LOCK, i32StepIndex) == 24 && offsetof(SP_FORTUNE_LOCK, i32OptionIndex) == 28);
static_assert(sizeof(CP_MAPAE) == 24 && offsetof(CP_MAPAE, i32RequestType) == 12 &&
              offsetof(CP_MAPAE, i32MapaeIndex) == 16 && offsetof(CP_MAPAE, i32MapaeSlotIndex) == 20);
static_assert(sizeof(SP_MAPAE) == 36 && offsetof(SP_MAPAE, i32Result) == 12 &&
              offsetof(SP_MAPAE, i32RequestType) == 16 && offsetof(SP_MAPAE, i32MapaeIndex) == 20 &&
              offsetof(SP_MAPAE, i32MapaeSlotIndex) == 24 && offsetof(SP_MAPAE, i32DecompositionCount) == 28 &&
              offsetof(SP_MAPAE, bLock) == 32);
static_assert(sizeof(CP_MAPAE_UPGRADE) == 24 && offsetof(CP_MAPAE_UPGRADE, i32RequestType) == 12 &&
              offsetof(CP_MAPAE_UPGRADE, i32MapaeIndex) == 16 && offsetof(CP_MAPAE_UPGRADE, i32StationIndex) == 20);
static_assert(sizeof(SP_MAPAE_UPGRADE) == 92 && offsetof(SP_MAPAE_UPGRADE, i32Result) == 12 &&
              offsetof(SP_MAPAE_UPGRADE, i32MapaeIndex) == 16 && offsetof(SP_MAPAE_UPGRADE, i32RequestType) == 20 &&
              offsetof(SP_MAPAE_UPGRADE, NewMapae) == 24);
static_assert(sizeof(CP_MAPAE_AUTO) == 216 && offsetof(CP_MAPAE_AUTO, i32MapaeDecompositionIndex) == 12 &&
              offsetof(CP_MAPAE_AUTO, i32ScrapCount) == 212);
static_assert(sizeof(SP_MAPAE_AUTO) == 424 && offsetof(SP_MAPAE_AUTO, i32Result) == 12 &&
              offsetof(SP_MAPAE_AUTO, i32PieceCount) == 16 &&
              offsetof(SP_MAPAE_AUTO, i32MapaeDecompositionIndex) == 20 &&
              offsetof(SP_MAPAE_AUTO, i32MapaeDecompositionCount) == 220 &&
              offsetof(SP_MAPAE_AUTO, i32ScrapCount) == 420);
static_assert(sizeof(SP_MAPAE_GET) == 28 && offsetof(SP_MAPAE_GET, _i32MapaeDataIndex) == 12 &&
              offsetof(SP_MAPAE_GET, _i32MapaeCount) == 16 && offsetof(SP_MAPAE_GET, _i32MapaeLevel) == 20 &&
              offsetof(SP_MAPAE_GET, _i32MapaeCollectionCount) == 24);
static_assert(sizeof(SP_MAPAE_LIST) == 5508 && offsetof(SP_MAPAE_LIST, _mapaeInven) == 12 &&
              offsetof(SP_MAPAE_LIST, _equipSlot) == 5452 && offsetof(SP_MAPAE_LIST, _subSlotEnchant) == 5484 &&
              offsetof(SP_MAPAE_LIST, _i32SkinMapaeIndex) == 5504);
static_assert(sizeof(SP_MAPAE_PIECE) == 16 && offsetof(SP_MAPAE_PIECE, _i32MapaePiece) == 12);
static_assert(sizeof(SP_MAPAE_COLLECTION) == 652 && offsetof(SP_MAPAE_COLLECTION, _i32CollectionIndex) == 12 &&
              offsetof(SP_MAPAE_COLLECTION, _i32CollectionCount) == 332);
static_assert(sizeof(CP_SKIN_EQUIP) == 20 && offsetof(CP_SKIN_EQUIP, i32Type) == 12 &&
              offsetof(CP_SKIN_EQUIP, i32Index) == 16);
static_assert(sizeof(SP_SKIN_EQUIP) == 24 && offsetof(SP_SKIN_EQUIP, i32Result) == 12 &&
              offsetof(SP_SKIN_EQUIP, i32Type) == 16 && offsetof(SP_SKIN_EQUIP, i32Index) == 20);
static_assert(sizeof(CP_MAPAE_EVOLUTION) == 36 && offsetof(CP_MAPAE_EVOLUTION, _i32MainMapeIndex) == 12 &&
              offsetof(CP_MAPAE_EVOLUTION, _i32MaterialIndex) == 16 &&
              offsetof(CP_MAPAE_EVOLUTION, _i32StationIndex) == 32);
static_assert(sizeof(SP_MAPAE_EVOLUTION) == 432 && offsetof(SP_MAPAE_EVOLUTION, _i32Result) == 12 &&
              offsetof(SP_MAPAE_EVOLUTION, _bEvlolution) == 16 &&
              offsetof(SP_MAPAE_EVOLUTION, _i32NewMapaeIndex) == 20 &&
              offsetof(SP_MAPAE_EVOLUTION, _stMapaeinfo) == 24);
static_assert(sizeof(CP_ALL_EQUIP_ZODIACSTONE) == 60 && offsetof(CP_ALL_EQUIP_ZODIACSTONE, i32EquipZodiacStone) == 12);
static_assert(sizeof(SP_ALL_EQUIP_ZODIACSTONE) == 60 && offsetof(SP_ALL_EQUIP_ZODIACSTONE, i32EquipZodiacStone) == 12);
static_assert(sizeof(CP_CLONE_SUMMON_PROCESS) == 24 && offsetof(CP_CLONE_SUMMON_PROCESS, i32Padding) == 12 &&
              offsetof(CP_CLONE_SUMMON_PROCESS, i32RequestType) == 16 &&
              offsetof(CP_CLONE_SUMMON_PROCESS, i32CloneIndex) == 20);
static_assert(sizeof(SP_CLONE_SUMMON_PROCESS) == 24 && offsetof(SP_CLONE_SUMMON_PROCESS, i32Result) == 12 &&
              offsetof(SP_CLONE_SUMMON_PROCESS, i32Type) == 16 &&
              offsetof(SP_CLONE_SUMMON_PROCESS, ui32FieldUnique) == 20);
static_assert(sizeof(CP_CLONE_INFO_LIST) == 16 && offsetof(CP_CLONE_INFO_LIST, i32Padding) == 12);
static_assert(sizeof(SP_CLONE_INFO_LIST) == 412 && offsetof(SP_CLONE_INFO_LIST, stCloneList) == 12);
static_assert(sizeof(CP_CLONE_INVEN_TRADE_ITEM) == 12);
static_assert(sizeof(SP_CLONE_INVEN_TRADE_ITEM) == 16 && offsetof(SP_CLONE_INVEN_TRADE_ITEM, i32Result) == 12);
static_assert(sizeof(CP_UPDATE_CLONE_INVEN) == 12);
static_assert(sizeof(SP_UPDATE_CLONE_INVEN) == 4024 && offsetof(SP_UPDATE_CLONE_INVEN, i32Coin) == 12 &&
              offsetof(SP_UPDATE_CLONE_INVEN, i32Exp) == 16 && offsetof(SP_UPDATE_CLONE_INVEN, i32Padding) == 20 &&
              offsetof(SP_UPDATE_CLONE_INVEN, stCloneItemList) == 24);
static_assert(sizeof(CP_USER_PRESET) == 16 && offsetof(CP_USER_PRESET, i32PresetNumber) == 12);
static_assert(sizeof(SP_USER_PRESET) == 1272 && offsetof(SP_USER_PRESET, padding) == 12 &&
              offsetof(SP_USER_PRESET, myQuickSlot) == 16 && offsetof(SP_USER_PRESET, EquipZodiacStone) == 1216 &&
              offsetof(SP_USER_PRESET, BonusZodiacStone) == 1264 && offsetof(SP_USER_PRESET, i32PresetNumber) == 1268);
static_assert(sizeof(CP_USER_PRESET_OPEN) == 12);
static_assert(sizeof(SP_USER_PRESET_OPEN) == 20 && offsetof(SP_USER_PRESET_OPEN, i32Reset) == 12 &&
              offsetof(SP_USER_PRESET_OPEN, i32PresetCount) == 16);
static_assert(sizeof(SP_INSERT_CLONE_INVEN) == 56 && offsetof(SP_INSERT_CLONE_INVEN, iPadding) == 12 &&
              offsetof(SP_INSERT_CLONE_INVEN, stCloneItemList) == 16);
static_assert(sizeof(SP_UPDATE_CLONE_EXPCOIN) == 20 && offsetof(SP_UPDATE_CLONE_EXPCOIN, i32Exp) == 12 &&
              offsetof(SP_UPDATE_CLONE_EXPCOIN, i32Coin) == 16);
static_assert(sizeof(CP_UPDATE_CLONE_NAME) == 60 && offsetof(CP_UPDATE_CLONE_NAME, i32CloneIndex) == 12 &&
              offsetof(CP_UPDATE_CLONE_NAME, strName) == 16 && offsetof(CP_UPDATE_CLONE_NAME, i16Padding) == 58);
static_assert(sizeof(SP_UPDATE_CLONE_NAME) == 64 && offsetof(SP_UPDATE_CLONE_NAME, i32Result) == 12 &&
              offsetof(SP_UPDATE_CLONE_NAME, i32CloneIndex) == 16 && offsetof(SP_UPDATE_CLONE_NAME, strName) == 20 &&
              offsetof(SP_UPDATE_CLONE_NAME, i16Padding) == 62);
static_assert(sizeof(CP_UPDATE_CLONE_SETTING_INFO) == 12);
static_assert(sizeof(SP_UPDATE_CLONE_SETTING_INFO) == 92 &&
              offsetof(SP_UPDATE_CLONE_SETTING_INFO, stCloneSetting) == 12);
static_assert(sizeof(CP_UPDATE_CLONE_SETTING) == 32 && offsetof(CP_UPDATE_CLONE_SETTING, i32CloneIndex) == 12 &&
              offsetof(CP_UPDATE_CLONE_SETTING, stCloneSetting) == 16);
static_assert(sizeof(SP_UPDATE_CLONE_SETTING) == 36 && offsetof(SP_UPDATE_CLONE_SETTING, i32Result) == 12 &&
              offsetof(SP_UPDATE_CLONE_SETTING, i32CloneIndex) == 16 &&
              offsetof(SP_UPDATE_CLONE_SETTING, stCloneSetting) == 20);
static_assert(sizeof(CP_OPEN_CLONE_COUNT) == 12);
static_assert(sizeof(SP_OPEN_CLONE_COUNT) == 16 && offsetof(SP_OPEN_CLONE_COUNT, i32Result) == 12);
static_assert(sizeof(SP_USER_CONTENTS_POWER) == 76 && offsetof(SP_USER_CONTENTS_POWER, i32ContentsPower) == 12);
static_assert(sizeof(CP_GEM_LIST) == 12);
static_assert(sizeof(SP_GEM_LIST) == 24016 && offsetof(SP_GEM_LIST, dwPadding) == 12 &&
              offsetof(SP_GEM_LIST, stGemList) == 16);
static_assert(sizeof(SP_GEM_GET) == 24 && offsetof(SP_GEM_GET, i32GemIndex) == 12 &&
              offsetof(SP_GEM_GET, i64GemUnique) == 16);
static_assert(sizeof(CP_GEM_EQUIP) == 32 && offsetof(CP_GEM_EQUIP, i32Type) == 12 &&
              offsetof(CP_GEM_EQUIP, i32Page) == 16 && offsetof(CP_GEM_EQUIP, i32Slot) == 20 &&
              offsetof(CP_GEM_EQUIP, i64GemUnique) == 24);
static_assert(sizeof(SP_GEM_EQUIP) == 208 && offsetof(SP_GEM_EQUIP, i32Result) == 12 &&
              offsetof(SP_GEM_EQUIP, stEquipList) == 16);
static_assert(sizeof(CP_GEM_COMBINE) == 336 && offsetof(CP_GEM_COMBINE, i32Type) == 12 &&
              offsetof(CP_GEM_COMBINE, i64UniqueList) == 16);
static_assert(sizeof(SP_GEM_COMBINE) == 144 && offsetof(SP_GEM_COMBINE, i32Result) == 12 &&
              offsetof(SP_GEM_COMBINE, i32Type) == 16 && offsetof(SP_GEM_COMBINE, i32Padding) == 20 &&
              offsetof(SP_GEM_COMBINE, i32CombineList) == 24 && offsetof(SP_GEM_COMBINE, i64UniqueList) == 64);
static_assert(sizeof(CP_GEM_LOCK) == 24 && offsetof(CP_GEM_LOCK, i32Type) == 12 &&
              offsetof(CP_GEM_LOCK, i64GemUnique) == 16);
static_assert(sizeof(SP_GEM_LOCK) == 20 && offsetof(SP_GEM_LOCK, i32Type) == 12 &&
              offsetof(SP_GEM_LOCK, i32Result) == 16);
static_assert(sizeof(CP_EMBLEM_LIST) == 12);
static_assert(sizeof(SP_EMBLEM_LIST) == 1612 && offsetof(SP_EMBLEM_LIST, _EmblemDataList) == 12);
static_assert(sizeof(SP_EMBLEM) == 20 && offsetof(SP_EMBLEM, i32EmblemIndex) == 12 &&
              offsetof(SP_EMBLEM, i32EmblemCount) == 16);
static_assert(sizeof(CP_EMBLEM_SLOT_OPEN) == 24 && offsetof(CP_EMBLEM_SLOT_OPEN, i32Type) == 12 &&
              offsetof(CP_EMBLEM_SLOT_OPEN, i64ItemUnique) == 16);
static_assert(sizeof(SP_EMBLEM_SLOT_OPEN) == 56 && offsetof(SP_EMBLEM_SLOT_OPEN, i16Type) == 12 &&
              offsetof(SP_EMBLEM_SLOT_OPEN, i16Result) == 14 && offsetof(SP_EMBLEM_SLOT_OPEN, stIteminfo) == 16);
static_assert(sizeof(CP_EMBLEM_OPTION_GACHA) == 32 && offsetof(CP_EMBLEM_OPTION_GACHA, i32Slot) == 12 &&
              offsetof(CP_EMBLEM_OPTION_GACHA, i32EmblemIndex) == 16 &&
              offsetof(CP_EMBLEM_OPTION_GACHA, i32Padding) == 20 &&
              offsetof(CP_EMBLEM_OPTION_GACHA, i64ItemUnique) == 24);
static_assert(sizeof(SP_EMBLEM_OPTION_GACHA) == 64 && offsetof(SP_EMBLEM_OPTION_GACHA, i32EmblemIndex) == 12 &&
              offsetof(SP_EMBLEM_OPTION_GACHA, i32EmblemCount) == 16 &&
              offsetof(SP_EMBLEM_OPTION_GACHA, i32Result) == 20 && offsetof(SP_EMBLEM_OPTION_GACHA, stIteminfo) == 24);
static_assert(sizeof(CP_EMBLEM_COMBINE) == 172 && offsetof(CP_EMBLEM_COMBINE, i32EmblemCombineIndex) == 12);
static_assert(sizeof(SP_EMBLEM_COMBINE) == 176 && offsetof(SP_EMBLEM_COMBINE, i32Result) == 12 &&
              offsetof(SP_EMBLEM_COMBINE, i32EmblemCombineList) == 16);
static_assert(sizeof(CP_EMBLEM_SUCCESSION) == 32 && offsetof(CP_EMBLEM_SUCCESSION, iPadding) == 12 &&
              offsetof(CP_EMBLEM_SUCCESSION, i64TargetItemUnique) == 16 &&
              offsetof(CP_EMBLEM_SUCCESSION, i64MaterialItemUnique) == 24);
static_assert(sizeof(SP_EMBLEM_SUCCESSION) == 56 && offsetof(SP_EMBLEM_SUCCESSION, i32Result) == 12 &&
              offsetof(SP_EMBLEM_SUCCESSION, stIteminfo) == 16);
static_assert(sizeof(CP_FORTUNE_PRESET_INFO) == 12);
static_assert(sizeof(SP_FORTUNE_PRESET_INFO) == 108 && offsetof(SP_FORTUNE_PRESET_INFO, _i32FortunePreset) == 12);
static_assert(sizeof(CP_FORTUNE_PRESET) == 108 && offsetof(CP_FORTUNE_PRESET, _i32FortunePreset) == 12);
static_assert(sizeof(SP_FORTUNE_PRESET) == 112 && offsetof(SP_FORTUNE_PRESET, _i32Result) == 12 &&
              offsetof(SP_FORTUNE_PRESET, _i32FortunePreset) == 16);
static_assert(sizeof(CP_MAPAE_SLOT_ENCHANT) == 16 && offsetof(CP_MAPAE_SLOT_ENCHANT, i32SubSlotIndex) == 12);
static_assert(sizeof(SP_MAPAE_SLOT_ENCHANT) == 24 && offsetof(SP_MAPAE_SLOT_ENCHANT, i32Result) == 12 &&
              offsetof(SP_MAPAE_SLOT_ENCHANT, i32SubSlotIndex) == 16 &&
              offsetof(SP_MAPAE_SLOT_ENCHANT, i32SubSlotStep) == 20);
static_assert(sizeof(CP_ZODIAC_UPGRADE) == 16 && offsetof(CP_ZODIAC_UPGRADE, _i32UpgradeSlot) == 12);
static_assert(sizeof(SP_ZODIAC_UPGRADE) == 24 && offsetof(SP_ZODIAC_UPGRADE, _i32Result) == 12 &&
              offsetof(SP_ZODIAC_UPGRADE, _i32UpgradeSlot) == 16 &&
              offsetof(SP_ZODIAC_UPGRADE, _i32UpogradeLevel) == 20);
static_assert(sizeof(CP_AWAKENING_TRY) == 20 && offsetof(CP_AWAKENING_TRY, i32Type) == 12 &&
              offsetof(CP_AWAKENING_TRY, i32Index) == 16);
static_assert(sizeof(SP_AWAKENING_TRY) == 28 && offsetof(SP_AWAKENING_TRY, i32Type) == 12 &&
              offsetof(SP_AWAKENING_TRY, i32Index) == 16 && offsetof(SP_AWAKENING_TRY, i32Result) == 20 &&
              offsetof(SP_AWAKENING_TRY, i32Step) == 24);
static_assert(sizeof(SP_AWAKENING_POINT) == 16 && offsetof(SP_AWAKENING_POINT, i32AwakenPoint) == 12);
static_assert(sizeof(SP_MEDITATION_POINT) == 16 && offsetof(SP_MEDITATION_POINT, i32MeditationPoint) == 12);
static_assert(sizeof(CP_MEDITATION_TRY) == 16 && offsetof(CP_MEDITATION_TRY, i32Meditation_Tap) == 12);
static_assert(sizeof(SP_MEDITATION_TRY) == 24 && offsetof(SP_MEDITATION_TRY, i32Meditation_Tap) == 12 &&
              offsetof(SP_MEDITATION_TRY, i32MeditationStep) == 16 && offsetof(SP_MEDITATION_TRY, i32Result) == 20);
static_assert(sizeof(CP_SOULFIRE_DETAIL_ONOFF) == 16 &&
              offsetof(CP_SOULFIRE_DETAIL_ONOFF, _bSoulFireDetailOnOff) == 12);
static_assert(sizeof(SP_SOULFIRE_DETAIL_ONOFF) == 20 && offsetof(SP_SOULFIRE_DETAIL_ONOFF, _i32Result) == 12 &&
              offsetof(SP_SOULFIRE_DETAIL_ONOFF, _bSoulFireDetailOnOff) == 16);
static_assert(sizeof(CP_REDRAWSELECT) == 32 && offsetof(CP_REDRAWSELECT, i32Type) == 12 &&
              offsetof(CP_REDRAWSELECT, i32RedrawUnique) == 16 && offsetof(CP_REDRAWSELECT, i32SelectedUnique) == 20);
static_assert(sizeof(CP_CHANGE_JOB) == 16272 && offsetof(CP_CHANGE_JOB, _i32ChangeJobCode) == 12 &&
              offsetof(CP_CHANGE_JOB, _i32Type) == 16 && offsetof(CP_CHANGE_JOB, _i32ChangeGender) == 20 &&
              offsetof(CP_CHANGE_JOB, _i64UseItemUnique) == 24 && offsetof(CP_CHANGE_JOB, _stSkillList) == 32 &&
              offsetof(CP_CHANGE_JOB, _dwSujibList) == 1232 && offsetof(CP_CHANGE_JOB, _dwChangeSujibList) == 2832 &&
              offsetof(CP_CHANGE_JOB, _dwDogamList) == 4432 && offsetof(CP_CHANGE_JOB, _dwChangeDogamList) == 4832 &&
              offsetof(CP_CHANGE_JOB, _stItemList) == 5232 && offsetof(CP_CHANGE_JOB, _stAvatarList) == 13232 &&
              offsetof(CP_CHANGE_JOB, _stSinsuList) == 14432 && offsetof(CP_CHANGE_JOB, _stMapaeList) == 15632);
static_assert(sizeof(SP_CHANGE_JOB) == 20 && offsetof(SP_CHANGE_JOB, _i32Type) == 12 &&
              offsetof(SP_CHANGE_JOB, _i32Result) == 16);
